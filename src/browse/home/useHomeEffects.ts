import { useEffect } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { options } from '../../choices/options';
import { BOTTOM_TAB_SCREENS } from '../../chrome/tabs/bottomTabs';
import { DataContext } from '../../core/context/DataContext';
import { readRecord } from '../../core/data/useRecord';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { useAppNavigation, type AppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { isOffered } from '../../services/choice';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';

/** An app without a home screen opens with its first channel, else with its first tab. False when there is neither. */
async function leaveForFirstTab(navigation: AppNavigation): Promise<boolean> {
  const [channel] = await new SDKFactory().create('channel').getBottomChannels();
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

/** The first visit begins with the question for languages, where there are any to choose from. */
async function askForLanguages(navigation: AppNavigation) {
  if (!isOffered('languages', DataContext.get().themeConfig)) return;
  if (!(await readRecord(options('languages')))?.length) return;
  const [wasAsked, chosen] = await NativeStorage.getItems<[boolean, string[]]>(['languagePageShown', 'languages']);
  if (!wasAsked && !chosen?.length) navigation.navigate(RouteNames.LANGUAGES, { popup: true });
}

function checkForUserName(navigation: AppNavigation) {
  const { themeConfig, user } = DataContext.get();
  const asks = themeConfig?.screens?.tellUsMore && PlatformUtility.isMobile();
  if (asks && user && !user.name) navigation.navigate(RouteNames.TELL_US_MORE);
}

/**
 * What the app finds out when it opens at home: where to go when home is switched off, and which questions
 * the viewer still has to answer. `onHomeless` hears that there is no other screen to open with.
 */
export function useHomeEffects(onHomeless: () => void) {
  const navigation = useAppNavigation();
  useEffect(() => {
    const isOff = PlatformUtility.isMobile() && !DataContext.get().themeConfig?.screens?.home;
    if (isOff) {
      leaveForFirstTab(navigation).then(
        (left) => left || onHomeless(),
        (error) => console.error('error while getting the bottom channels: ', error),
      );
    }
    askForLanguages(navigation).then(
      () => checkForUserName(navigation),
      (error) => console.error('Error in useHomeEffects:', error),
    );
    // Once, when the app opens.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
}
