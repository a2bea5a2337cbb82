import { useEffect, useState } from 'react';
import { BOTTOM_TAB_SCREENS } from '../../chrome/tabs/bottomTabs';
import { useIsSeen } from '../../core/data/useIsSeen';
import { useIsDesktop } from '../../core/form';
import { useScreenEnabled } from '../../core/hooks/ThemeHooks';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation, type AppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { SDKFactory } from '../../services/SDKFactory';

/** Whether this window has a home screen: a desktop always does, on a phone the customer may have switched it off. */
export function useHasHome(): boolean {
  const isHomeOn = useScreenEnabled('home');
  return useIsDesktop() || isHomeOn;
}

/** Puts the first channel with a tab in place of home, else the first tab. False when there is neither. */
async function leave(navigation: AppNavigation): Promise<boolean> {
  const [channel] = await new SDKFactory().create('channel').getBottomChannels();
  if (!navigation.isFocused()) return true;
  if (channel) {
    const title = ContentUtility.getUrlTitle(channel.name);
    NavigationUtility.replaceScreen(navigation, RouteNames.CHANNEL, { channelId: channel._id, title });
    return true;
  }
  const name = BOTTOM_TAB_SCREENS[0]?.name;
  if (!name || name === RouteNames.HOME) return false;
  NavigationUtility.replaceScreen(navigation, name);
  return true;
}

/**
 * An app without a home opens with its first tab. The customer may switch home off while the app runs, and a narrowed window
 * becomes a phone: true while home gives way. An app without any other screen keeps it.
 */
export function useFirstTab(): boolean {
  const navigation = useAppNavigation();
  const isOff = !useHasHome();
  const isSeen = useIsSeen();
  const [isOnlyScreen, setIsOnlyScreen] = useState(false);
  const leaves = isOff && !isOnlyScreen;
  useEffect(() => {
    if (!leaves || !isSeen) return;
    leave(navigation).then(
      (left) => left || setIsOnlyScreen(true),
      (error) => {
        console.error('error while getting the bottom channels: ', error);
        setIsOnlyScreen(true);
      },
    );
  }, [leaves, isSeen, navigation]);
  return leaves;
}
