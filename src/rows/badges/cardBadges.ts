import type { ViewStyle } from 'react-native';
import type { ContentRecord, ThemeConfig } from '../../services/records';

export interface CardBadge {
  name: 'news' | 'tvod' | 'svod' | 'series' | 'audio';
  text: string | undefined;
  /** Null when the theme has no picture for it: the words are drawn. */
  uri: string | null | undefined;
  place: ViewStyle;
  /** Read out to whoever can't see the card. */
  spoken?: string;
}

type Rule = Omit<CardBadge, 'text' | 'uri'> & {
  picture: string;
  label: string;
  applies: (item: ContentRecord) => unknown;
  /** The kit has a picture of its own for this one. */
  hasOwnPicture?: boolean;
};

/** For those who pay for a package. Its badge stands at the card's foot. */
export const isPaid = ({ SVOD, isFolderPaid, isTagPaid }: ContentRecord) => Boolean(SVOD || isFolderPaid || isTagPaid);

const RULES: Rule[] = [
  {
    name: 'news',
    picture: 'news',
    label: 'newsArticles',
    applies: ({ isNews }) => isNews,
    place: { top: 5, left: 0, margin: 3 },
    spoken: 'news',
    hasOwnPicture: true,
  },
  {
    name: 'tvod',
    picture: 'tvod',
    label: 'tvod',
    applies: ({ TVOD, geoTvodPayments }) => TVOD?.price || geoTvodPayments?.length,
    place: { top: 5, right: 0, margin: 2 },
    spoken: 'tvod',
  },
  {
    name: 'svod',
    picture: 'svod',
    label: 'svod',
    applies: isPaid,
    place: { bottom: 2, right: 0, margin: 3 },
    spoken: 'svod',
  },
  {
    name: 'series',
    picture: 'series',
    label: 'series',
    applies: ({ seasons }) => seasons,
    place: { top: 2, left: 2, margin: 2 },
  },
  {
    name: 'audio',
    picture: 'podcasts',
    label: 'Podcast',
    applies: ({ isAudio }) => isAudio,
    place: { top: 2, left: 0, margin: 3 },
    spoken: 'audio',
  },
];

/** Right of the badges that say what a card costs: a wide hero's slide ends before its box does. */
const HERO_RIGHT = 12;

/** What marks a card, and where on it. */
export function cardBadges(
  item: ContentRecord,
  { badges = {}, iconText = {} }: Pick<ThemeConfig, 'badges' | 'iconText'>,
  onWideHero = false,
): CardBadge[] {
  return RULES.filter(({ applies }) => applies(item)).map(({ name, picture, label, place, spoken, hasOwnPicture }) => ({
    name,
    text: iconText[label],
    uri: badges[picture] ?? (hasOwnPicture ? undefined : null),
    place: onWideHero && place.right === 0 ? { ...place, right: HERO_RIGHT } : place,
    spoken,
  }));
}
