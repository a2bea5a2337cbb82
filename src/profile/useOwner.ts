import { useEffect } from 'react';
import { useDataContext } from '../core/context/DataContext';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { storedUser } from '../services/store/session';

/** Whose profile the screen shows. Nobody stays there signed out, in whatever visit it is. */
export function useOwner(visit = 0) {
  const navigation = useAppNavigation();
  const user = useDataContext((data) => data.user);
  const isSignedIn = useDataContext(({ isUserAuthorized }) => isUserAuthorized);
  useEffect(() => {
    if (isSignedIn) return;
    // The context learns of a stored session a moment after the start.
    void storedUser().then((stored) => {
      if (!stored && navigation.isFocused()) navigation.replace(RouteNames.LOGIN);
    });
  }, [isSignedIn, navigation, visit]);
  return user;
}
