import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useDataContext } from '../../core/context/DataContext';
import { bottomChannels } from '../../core/data/channels';
import { useRecord } from '../../core/data/useRecord';
import { useIsDesktop } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { publishTabs } from './bottomTabs';
import { configureScreens, type Tab } from './configureScreens';

const NO_TABS: Tab[] = [];
/** After this, a bar that may still grow is better than none. */
const PATIENCE = 4000;

/**
 * The tabs, kept in step with theme, session and bottom channels. None on a desktop. They are `settled` when the channels
 * are known: tabs that came between others would move those under a finger.
 */
export function useBottomTabs(): { tabs: readonly Tab[]; settled: boolean } {
  const isDesktop = useIsDesktop();
  const theme = useThemeConfig();
  const isUserAuthorized = useDataContext((data) => data.isUserAuthorized);
  const { data: channels, state } = useRecord(isDesktop ? undefined : bottomChannels);
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), PATIENCE);
    return () => clearTimeout(timer);
  }, []);

  const tabs = useMemo(
    () =>
      !isDesktop
        ? configureScreens({ theme, bottomChannels: channels ?? [], isUserAuthorized, isNative: PlatformUtility.isNative() })
        : NO_TABS,
    [theme, channels, isUserAuthorized, isDesktop],
  );
  useLayoutEffect(() => publishTabs(tabs), [tabs]);
  return { tabs, settled: isLate || state !== 'loading' };
}
