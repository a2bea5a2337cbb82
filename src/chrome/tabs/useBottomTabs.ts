import { useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { eventBus } from '../../base/eventBus';
import { PlatformUtility } from '../../base/PlatformUtility';
import { useDataContext } from '../../core/context/DataContext';
import { useIsDesktop } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Channel } from '../../services/clients/Channel';
import type { ChannelRecord } from '../../services/records';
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
  const [bottomChannels, setBottomChannels] = useState<ChannelRecord[]>([]);
  const [settled, setSettled] = useState(false);

  useEffect(() => {
    if (isDesktop) return;
    let answeredNone = false;
    const load = async () => {
      const found = await new Channel().getBottomChannels();
      answeredNone = !found.length;
      if (found.length) setBottomChannels(found);
      setSettled(true);
    };
    void load();
    const timer = setTimeout(() => setSettled(true), PATIENCE);
    // None may also mean a back end that was down. The channels on top are asked for again then; so are these.
    const end = eventBus.on('CHANNELS', () => void (answeredNone && load()));
    return () => {
      clearTimeout(timer);
      end();
    };
  }, [isDesktop]);

  const tabs = useMemo(
    () => (!isDesktop ? configureScreens({ theme, bottomChannels, isUserAuthorized, isNative: PlatformUtility.isNative() }) : NO_TABS),
    [theme, bottomChannels, isUserAuthorized, isDesktop],
  );
  useLayoutEffect(() => publishTabs(tabs), [tabs]);
  return { tabs, settled };
}
