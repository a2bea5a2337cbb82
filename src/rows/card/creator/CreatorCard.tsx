import type { DrawnCardProps } from '../CardProps';
import { FramedCard } from '../Card';
import { CreatorDetails } from './CreatorDetails';

/** A creator's film on a phone. */
export const CreatorCard = (props: DrawnCardProps) => (
  <FramedCard
    {...props}
    frame="CardType4"
    details={<CreatorDetails content={props.content} open={props.open} isLarge={props.horizontal && props.numberOfCards === 1} />}
  />
);
