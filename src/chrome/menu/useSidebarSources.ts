/*
 * Gathers the theme, two session flags, the language offer and the host's part in signing in into
 * the one object that the menu's entries are chosen from.
 */
import { useOffers } from '../../choices/useOffers';
import { useDataContext } from '../../core/context/DataContext';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useHostSignsIn } from '../../core/hooks/useHostSignsIn';
import type { SidebarSources } from './sidebarOptions';

/** What the side menu's entries depend on. */
export function useSidebarSources(): SidebarSources {
  const theme = useThemeConfig();
  const session = useDataContext(({ isUserAuthorized, restrictionEnabled }) => ({ isUserAuthorized, restrictionEnabled }));
  // A nullish answer from `useHostSignsIn` counts as yes, and `getRailOptions` then leaves off its
  // last entry, login or logout.
  return { theme, ...session, languageAvailable: useOffers('languages'), inIframe: useHostSignsIn() ?? true };
}
