import { useEffect } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { forgetLostChoices } from '../../choices/forgetLostChoices';
import { options } from '../../choices/options';
import { DataContext } from '../../core/context/DataContext';
import { readRecord } from '../../core/data/useRecord';
import { useAppNavigation, type AppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { isOffered } from '../../services/choice';
import { NativeStorage } from '../../services/store/NativeStorage';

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

/** What the app finds out when it opens at home: which questions the viewer still has to answer, and which answers are void. */
export function useHomeEffects() {
  const navigation = useAppNavigation();
  useEffect(() => {
    forgetLostChoices()
      .then(() => askForLanguages(navigation))
      .then(
        () => checkForUserName(navigation),
        (error) => console.error('Error in useHomeEffects:', error),
      );
  }, [navigation]);
}
