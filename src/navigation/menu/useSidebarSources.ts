/*
 * Gathers what the side menu is built from into one object: the theme, two flags of the session
 * and one flag from storage. The hooks give the first parts during the render, while the stored
 * flag follows in a later one.
 */
import { useEffect, useState } from 'react';
import { useDataContext } from '../../core/context/DataContext';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { NativeStorage } from '../../services/store/NativeStorage';
import type { SidebarSources } from './sidebarOptions';

/** What the side menu's entries depend on. The stored part is read again whenever `moment` changes. */
export function useSidebarSources(moment?: unknown): SidebarSources {
  const theme = useThemeConfig();
  const session = useDataContext(({ isUserAuthorized, restrictionEnabled }) => ({ isUserAuthorized, restrictionEnabled }));
  // False until storage has answered; a value that was never stored ends as false too.
  const [languageAvailable, setLanguageAvailable] = useState(false);
  useEffect(() => {
    void NativeStorage.getItem<boolean>('languageAvailable').then((available) => setLanguageAvailable(Boolean(available)));
  }, [moment]);
  return { theme, ...session, languageAvailable };
}
