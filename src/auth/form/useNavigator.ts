import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';
import { useMemo } from 'react';
import type { SignInNavigator } from '../session/Navigator';

type StackNavigation = NavigationProp<ParamListBase> & { replace(name: string, params?: object): void };

/**
 * The way on from this screen. Once the viewer has left it, an answer that comes late moves them nowhere; and
 * a screen that lies further back is returned to, not opened a second time.
 */
export function useNavigator(): Required<SignInNavigator> {
  const navigation = useNavigation<StackNavigation>();
  return useMemo(() => {
    const whileHere = <Given extends unknown[]>(step: (...given: Given) => void) =>
      (...given: Given) => {
        if (navigation.isFocused()) step(...given);
      };
    const isBehind = (name: string) => navigation.getState().routes.some((route) => route.name === name);
    return {
      navigate: whileHere((name, params) => navigation.navigate(name, params)),
      replace: whileHere((name, params) =>
        isBehind(name) ? navigation.navigate(name, params) : navigation.replace(name, params),
      ),
      reset: whileHere((state) => navigation.reset(state as never)),
      goBack: whileHere(() => navigation.goBack()),
      canGoBack: () => navigation.canGoBack(),
    };
  }, [navigation]);
}
