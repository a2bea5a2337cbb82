import { isDownloadable, type Viewer as DownloadViewer } from '../../downloads/isDownloadable';
import { hasTrailer } from '../../playback/hosted/embedAddress';
import type { ContentRecord, ThemeConfig } from '../../services/records';
import type { BannerName } from '../banner/chooseBanner';

export type ButtonName =
  | 'TrailerButton'
  | 'WatchLaterButton'
  | 'RatingButton'
  | 'OfflineVideoButton'
  | 'ShareButton'
  | 'FeedbackComponent'
  | 'Donation'
  | 'ChromecastButton';

/** Who looks at the page, and on what. */
export interface Viewer extends DownloadViewer {
  theme: Pick<ThemeConfig, 'screens' | 'rating' | 'likes' | 'feedback'>;
  /** The customer's app speaks with televisions. */
  chromeCast?: boolean;
}

export interface ButtonRowState {
  content: ContentRecord;
  layout: BannerName;
  viewer?: Viewer;
}

interface Row {
  name: ButtonName;
  /** Layouts that draw the button in another place, or not at all. */
  notIn?: readonly BannerName[];
  onlyIn?: BannerName;
  shows?: (state: ButtonRowState) => boolean | undefined;
}

/** Layouts whose picture carries the share button. */
const WITH_SHARING_PICTURE: readonly BannerName[] = ['Banner1', 'Banner2', 'Banner3'];

/** The small buttons of a page, in order. */
const BUTTONS: readonly Row[] = [
  { name: 'TrailerButton', notIn: ['Banner3', 'Banner4'], shows: ({ content }) => hasTrailer(content) },
  { name: 'WatchLaterButton', shows: ({ content, layout }) => layout === 'Banner4' || Boolean(content.title) },
  { name: 'ShareButton', onlyIn: 'Banner4' },
  { name: 'RatingButton', notIn: ['Banner4'], shows: ({ viewer }) => viewer && viewer.theme.rating !== false },
  { name: 'OfflineVideoButton', shows: ({ content, viewer }) => viewer && isDownloadable(content, viewer) },
  // Elsewhere in this layout, a star among the facts stands for the rating unless likes take its place.
  { name: 'RatingButton', onlyIn: 'Banner4', shows: ({ viewer }) => Boolean(viewer?.theme.likes && viewer.theme.rating) },
  { name: 'ShareButton', notIn: [...WITH_SHARING_PICTURE, 'Banner4'] },
  { name: 'FeedbackComponent', shows: ({ content, viewer }) => Boolean(viewer?.theme.feedback && content.feedbackFormLink) },
  { name: 'Donation', shows: ({ content }) => Boolean(content.donation?.length) },
  {
    name: 'ChromecastButton',
    notIn: ['Banner4'],
    shows: ({ content, viewer }) => Boolean(viewer?.isNative && viewer.isUser && viewer.chromeCast && content.playable),
  },
];

/** Which small buttons an item's page has. */
export const buttonRow = (state: ButtonRowState): ButtonName[] =>
  BUTTONS.filter(
    ({ notIn, onlyIn, shows }) => !notIn?.includes(state.layout) && (!onlyIn || onlyIn === state.layout) && (!shows || shows(state)),
  ).map(({ name }) => name);
