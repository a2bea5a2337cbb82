import type { ViewStyle } from 'react-native';
import type { ColorPalette } from '../../core/context/dataStore';
import type { BannerName } from './chooseBanner';

/** Everything that a banner can say or offer about its item. */
export type PieceName =
  | 'play'
  | 'playAndTrailer'
  | 'trailer'
  | 'buttons'
  | 'title'
  | 'description'
  | 'attachments'
  | 'includedWith'
  | 'ageRating'
  | 'ageAndYear'
  | 'ageAndDuration'
  | 'rating'
  | 'genres'
  | 'genreChips'
  | 'rateAndViews'
  | 'duration'
  | 'yearAndExtent'
  | 'yearAndDuration'
  // Of pages in a catalogue that is made by its creators.
  | 'widePlay'
  | 'creator'
  | 'creatorActions'
  | 'creatorPills'
  | 'watchRow'
  | 'shortDescription'
  | 'ageViewsAndLength'
  | 'previews'
  | 'castStrip';

/** A piece on a line of its own, or short ones that share a line while there is room. */
export type Detail = PieceName | readonly PieceName[];

export interface BannerLayout {
  /** Which of the item's pictures leads the page. */
  picture: 'vertical' | 'horizontal';
  /** The picture sinks into the page's ground, and the details begin inside it. */
  sinks?: boolean;
  /** How far the details reach up over the picture on a phone. */
  overlap: number;
  /** Further pictures of the item stand around the first. One that is filmed upright has an upright first picture too. */
  previews?: boolean;
  /** The share button lies on the picture. */
  sharesOnPicture?: boolean;
  /** The likes stand among the details, and not on the picture. */
  likesBelow?: boolean;
  /** On a phone the buttons and figures stand in the middle. */
  centred?: boolean;
  boxedAgeRating?: boolean;
  /** The button row. */
  face: (palette: ColorPalette) => ViewStyle;
  showTitle: boolean;
  /** What is said about the item, from top to bottom. */
  details: readonly Detail[];
  /** The same beside a poster, on a desktop: what it is comes before what one can do. */
  besidePoster?: readonly Detail[];
}

const side = { width: 50, height: 50 };
const disc = ({ buttonColor }: ColorPalette): ViewStyle => ({
  ...side,
  borderRadius: 25,
  borderWidth: 1,
  borderColor: '#00000030',
  backgroundColor: buttonColor,
});

const Banner4: BannerLayout = {
  picture: 'vertical',
  sinks: true,
  overlap: 200,
  centred: true,
  face: ({ primaryColor }) => ({ ...side, borderRadius: 25, backgroundColor: primaryColor }),
  showTitle: false,
  details: [
    'play',
    'genreChips',
    'rateAndViews',
    'duration',
    'trailer',
    'title',
    'ageRating',
    'rating',
    'description',
    'buttons',
    'attachments',
  ],
  besidePoster: [
    'title',
    'rateAndViews',
    'genreChips',
    'ageAndDuration',
    'rating',
    'description',
    'playAndTrailer',
    'buttons',
    'attachments',
  ],
};

/**
 * The tops of a content page. A new place for something on the page is a word in `details`. What a card doesn't
 * know stands last, so that nothing moves when it comes.
 */
export const LAYOUTS: Record<BannerName, BannerLayout> = {
  Banner0: {
    picture: 'vertical',
    overlap: 16,
    face: () => side,
    showTitle: true,
    details: ['play', 'ageAndYear', 'title', 'description', 'rating', 'genres', 'buttons', 'attachments'],
    besidePoster: ['title', 'ageAndYear', 'rating', 'genres', 'description', 'play', 'buttons', 'attachments'],
  },
  Banner1: {
    picture: 'horizontal',
    overlap: 0,
    sharesOnPicture: true,
    boxedAgeRating: true,
    face: ({ buttonColor }) => ({ ...side, borderRadius: 5, borderWidth: 1, borderColor: '#00000030', backgroundColor: buttonColor }),
    showTitle: true,
    details: ['ageRating', 'title', ['yearAndExtent', 'rating'], 'genres', 'description', 'play', 'buttons', 'attachments'],
  },
  Banner2: {
    picture: 'horizontal',
    overlap: 0,
    sharesOnPicture: true,
    face: disc,
    showTitle: true,
    details: ['title', 'includedWith', 'play', 'buttons', 'description', 'genres', ['ageRating', 'rating', 'yearAndExtent'], 'attachments'],
  },
  Banner3: {
    picture: 'horizontal',
    overlap: 0,
    sharesOnPicture: true,
    boxedAgeRating: true,
    face: disc,
    showTitle: true,
    details: ['ageRating', 'title', ['yearAndDuration', 'rating'], 'genres', 'description', 'playAndTrailer', 'buttons', 'attachments'],
  },
  Banner4,
  CreatorBanner0: {
    picture: 'horizontal',
    overlap: 0,
    sharesOnPicture: true,
    likesBelow: true,
    face: () => side,
    showTitle: true,
    details: ['title', 'widePlay', 'creator', 'creatorActions', 'description', 'genres', 'yearAndDuration'],
  },
  CreatorBanner1: {
    picture: 'horizontal',
    previews: true,
    overlap: 0,
    likesBelow: true,
    face: () => side,
    showTitle: true,
    details: ['title', 'ageViewsAndLength', 'watchRow', 'creator', 'creatorPills', 'shortDescription', 'previews', 'castStrip'],
  },
};
