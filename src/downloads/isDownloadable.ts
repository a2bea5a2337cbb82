import type { ContentRecord, ThemeConfig } from '../services/records';

export interface Viewer {
  theme: Pick<ThemeConfig, 'screens'>;
  isUser: boolean;
  /** On a phone: a browser keeps no films. */
  isNative: boolean;
}

type Item = Pick<ContentRecord, 'isDownloadble' | 'playable' | 'live' | 'seasons'>;

/** Whether this viewer may take the item along. Of a series, that is asked for each episode. */
export const isDownloadable = (item: Item, { theme, isUser, isNative }: Viewer) =>
  Boolean(
    isNative && isUser && theme.screens?.downloadScreen && item.isDownloadble && item.playable && !item.live && !item.seasons?.length,
  );
