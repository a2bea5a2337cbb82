import type { ContentRecord } from '../../services/records';
import type { BannerName } from '../banner/chooseBanner';

export type ButtonName = 'TrailerButton' | 'WatchLaterButton' | 'ShareButton' | 'Donation';

export interface ButtonRowState {
  content: ContentRecord;
  layout: BannerName;
}

interface Row {
  name: ButtonName;
  /** Layouts that draw the button in another place. */
  notIn?: readonly BannerName[];
  shows?: (state: ButtonRowState) => boolean;
}

/** Layouts whose picture carries the share button. */
const WITH_SHARING_PICTURE: readonly BannerName[] = ['Banner1', 'Banner2', 'Banner3'];

/** The small buttons of a page, in order. */
const BUTTONS: readonly Row[] = [
  { name: 'TrailerButton', notIn: ['Banner3', 'Banner4'], shows: ({ content }) => Boolean(content.trailerUrl) },
  { name: 'WatchLaterButton', shows: ({ content, layout }) => layout === 'Banner4' || Boolean(content.title) },
  { name: 'ShareButton', notIn: WITH_SHARING_PICTURE },
  { name: 'Donation', shows: ({ content }) => Boolean(content.donation?.length) },
];

/** Which small buttons an item's page has. */
export const buttonRow = (state: ButtonRowState): ButtonName[] =>
  BUTTONS.filter(({ notIn, shows }) => !notIn?.includes(state.layout) && (shows?.(state) ?? true)).map(({ name }) => name);
