import type { createPlatformUtility } from '../base/PlatformUtility';
import type { ThemeConfig } from '../services/records';

const TABS = ['videos', 'series', 'reels', 'audios', 'casts', 'news', 'books', 'shortReel'] as const;

/** The kinds of result that have a tab. */
export type TabName = (typeof TABS)[number];

/** Of the tabs that the app's own texts leave without one. */
const LABELS: Partial<Record<TabName, string>> = { books: 'Books', shortReel: 'Short series' };

/** The tabs that the theme shows, in their order, each with its label. */
export function searchTabs(
  { searchTabs: shown = {}, iconText = {} }: Pick<ThemeConfig, 'searchTabs' | 'iconText'>,
  platform: Pick<ReturnType<typeof createPlatformUtility>, 'isNative'>,
): { name: TabName; label: string }[] {
  return TABS.filter((name) => shown[name] && (name !== 'shortReel' || platform.isNative())).map((name) => ({
    name,
    label: iconText[`${name}Tab`] || LABELS[name] || '',
  }));
}
