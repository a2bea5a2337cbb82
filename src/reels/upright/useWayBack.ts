import { useEffect } from 'react';
import { useIsSeen } from '../../core/data/useIsSeen';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { backKey } from '../../platform/backKey';
import { useAppNavigation } from '../../routes/navigation';

/** A phone's back key leads home from a screen that a link has opened, where it would otherwise end the app. */
export function useWayBack() {
  const navigation = useAppNavigation();
  const isSeen = useIsSeen();
  useEffect(() => {
    if (!isSeen) return;
    return backKey.listen(() => {
      NavigationUtility.goBack(navigation);
      return true;
    });
  }, [isSeen, navigation]);
}
