import { useMemo } from 'react';
import { open, useAppNavigation, type Go, type Target } from '../../routes/navigation';
import type { ScreenName } from '../../routes/RouteParams';
import type { SignInNavigator } from '../../session/Navigator';

/**
 * The way on from this screen. Once the viewer has left it, an answer that comes late moves them nowhere; and
 * a screen that lies further back is returned to, not opened a second time.
 */
export function useNavigator(): Required<SignInNavigator> {
  const navigation = useAppNavigation();
  return useMemo(() => {
    const whileHere =
      <Given extends unknown[]>(step: (...given: Given) => void) =>
      (...given: Given) => {
        if (navigation.isFocused()) step(...given);
      };
    const goTo = (name: ScreenName, params?: object) => open(navigation, { name, params } as Target);
    const isBehind = (name: string) => navigation.getState().routes.some((route) => route.name === name);
    return {
      navigate: whileHere(goTo) as Go,
      replace: whileHere((name: ScreenName, params?: object) =>
        isBehind(name) ? goTo(name, params) : open({ navigate: navigation.replace }, { name, params } as Target),
      ) as Go,
      reset: whileHere((state) => navigation.reset(state as never)),
      goBack: whileHere(() => navigation.goBack()),
      canGoBack: () => navigation.canGoBack(),
      isFocused: () => navigation.isFocused(),
    };
  }, [navigation]);
}
