import { PlatformUtility } from '../base/PlatformUtility';
import type { ThemeConfig } from '../services/records';

/** What a row keeps clear on its left. */
export function rowIndent({ sidebar }: Pick<ThemeConfig, 'sidebar'>): number {
  if (!PlatformUtility.isDesktopWeb()) return 0;
  return sidebar ? 8 : 16;
}

const isDesktop = PlatformUtility.isDesktopWeb();
/** Cards begin a little inside their places, and so does everything that stands in one line with them. */
export const CARD_INSET = isDesktop ? 3 : 8;
/** What a hero, a banner and a row's title keep clear on their right. */
export const RIGHT_EDGE = isDesktop ? 24 : 8;
