import { useEffect } from 'react';
import { backKey } from '../../platform/backKey';
import { useAppNavigation } from '../../routes/navigation';
import { useIsSeen } from '../data/useIsSeen';
import { NavigationUtility } from '../utilities/NavigationUtility';

/** A phone's back key leads home from a screen that a link or a notification has opened, where it would otherwise end the app. */
export function useWayBack() {
  const navigation = useAppNavigation();
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    return backKey.listen(() => {
      // The stack itself takes the key where there is a screen below.
      if (navigation.canGoBack()) return false;
      NavigationUtility.goBack(navigation);
      return true;
    });
  }, [isSeen, navigation]);
}
