import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useEffect } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { RouteNames } from '../../base/RouteNames';
import { DataContext } from '../../core/context/DataContext';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { BOTTOM_TAB_SCREENS } from '../../navigation/tabs/bottomTabs';
import type { ChoiceRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';

type Navigation = NavigationProp<ParamListBase>;

const drives = () => new SDKFactory().create('drives');

/** An app without a home screen opens with its first channel, else with its first tab. False when there is neither. */
async function leaveForFirstTab(navigation: Navigation): Promise<boolean> {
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

/** Whether the back end has something to choose from; an empty list is reported as a failure of its own. */
const hasAny = (list: Promise<ChoiceRecord[]>) =>
  list.then(
    ({ length }) => length > 0,
    (error: unknown) => {
      if (error instanceof Error && /^No \w+ fetched$/.test(error.message)) return false;
      throw error;
    },
  );

async function checkForLanguageAvailability(navigation: Navigation) {
  if (!DataContext.get().themeConfig?.screens?.languages) return NativeStorage.removeItem('languages');
  const isAvailable = await hasAny(drives().getAllLanguages());
  if (!isAvailable) {
    await Promise.all([NativeStorage.setItem('languageAvailable', false), NativeStorage.removeItem('languages')]);
    return;
  }
  const [wasAsked, chosen] = await NativeStorage.getItems<[boolean, string[]]>(['languagePageShown', 'languages']);
  if (!wasAsked && !chosen?.length) navigation.navigate(RouteNames.LANGUAGES, { popup: true });
  await NativeStorage.setItem('languageAvailable', true);
}

async function checkForSwitcherAvailability() {
  if (!DataContext.get().themeConfig?.switchers) return NativeStorage.removeItem('switchers');
  const isAvailable = await hasAny(drives().getAllSwitchers());
  await Promise.all([
    NativeStorage.setItem('switcherAvailable', isAvailable),
    isAvailable ? undefined : NativeStorage.removeItem('switchers'),
  ]);
}

function checkForUserName(navigation: Navigation) {
  const { themeConfig, user } = DataContext.get();
  const asks = themeConfig?.screens?.tellUsMore && PlatformUtility.isMobile();
  if (asks && user && !user.name) navigation.navigate(RouteNames.TELL_US_MORE);
}

/**
 * What the app finds out when it opens at home: where to go when home is switched off, and which questions
 * the viewer still has to answer. `onHomeless` hears that there is no other screen to open with.
 */
export function useHomeEffects(onHomeless: () => void) {
  const navigation = useNavigation<Navigation>();
  useEffect(() => {
    const isOff = PlatformUtility.isMobile() && !DataContext.get().themeConfig?.screens?.home;
    if (isOff) {
      leaveForFirstTab(navigation).then(
        (left) => left || onHomeless(),
        (error) => console.error('error while getting the bottom channels: ', error),
      );
    }
    Promise.all([checkForLanguageAvailability(navigation), checkForSwitcherAvailability()]).then(
      () => checkForUserName(navigation),
      (error) => console.error('Error in useHomeEffects:', error),
    );
    // Once, when the app opens.
    // oxlint-disable-next-line react/exhaustive-deps
  }, []);
}
