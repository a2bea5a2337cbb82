import { PlatformUtility } from '../base/PlatformUtility';
import type { ThemeConfig } from '../services/records';

/** What a row keeps clear on its left. */
export function rowIndent({ sidebar }: Pick<ThemeConfig, 'sidebar'>): number {
  if (!PlatformUtility.isDesktopWeb()) return 0;
  return sidebar ? 8 : 16;
}
