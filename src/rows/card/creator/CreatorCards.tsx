import type { ComponentType } from 'react';
import type { DrawnCardProps } from '../CardProps';
import type { CreatorCardName } from '../chooseCard';
import { CreatorCard } from './CreatorCard';
import { CreatorCard2 } from './CreatorCard2';
import { CreatorCardType0 } from './CreatorCardType0';
import { TrendingCreatorCard } from './TrendingCreatorCard';

const CARDS: Record<CreatorCardName, ComponentType<DrawnCardProps>> = { CreatorCard, CreatorCard2, CreatorCardType0, TrendingCreatorCard };

/** The cards of a catalogue that is made by its creators. They are fetched together, and only by apps that have such. */
export default function CreatorCards({ kind, ...card }: DrawnCardProps & { kind: CreatorCardName }) {
  const Card = CARDS[kind];
  return <Card {...card} />;
}
