import { useEffect, useEffectEvent, useRef } from 'react';
import { useDataContext } from '../core/context/DataContext';
import { NavigationUtility } from '../core/utilities/NavigationUtility';
import { useAppNavigation } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import { storedUser } from '../services/store/session';

/**
 * Whose profile the screen shows. Nobody stays there signed out: a guest gets the sign-in in its place, and whose session has
 * ended meanwhile gets it over the screen, to go on where they were.
 */
export function useOwner() {
  const navigation = useAppNavigation();
  const user = useDataContext((data) => data.user);
  const isSignedIn = useDataContext(({ isUserAuthorized }) => isUserAuthorized);
  const state = useRef<'new' | 'owned' | 'left'>('new');

  const look = useEffectEvent(async () => {
    // The context learns of a stored session a moment after the start.
    if (isSignedIn || (await storedUser()) || !navigation.isFocused()) return;
    if (state.current === 'new') navigation.replace(RouteNames.LOGIN);
    else if (state.current === 'left') NavigationUtility.goBack(navigation);
    else {
      state.current = 'left';
      navigation.navigate(RouteNames.LOGIN);
    }
  });
  useEffect(() => {
    if (isSignedIn) state.current = 'owned';
    else void look();
  }, [isSignedIn]);
  useEffect(() => navigation.addListener('focus', () => void look()), [navigation]);
  return user;
}
