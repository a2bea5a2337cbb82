import { useNavigation, useRoute, type NavigationProp } from '@react-navigation/native';
import { useEffect } from 'react';
import type { RouteParams, ScreenName } from './RouteParams';

/** A route with what it takes: what every link, menu entry and notification comes to. */
export type Target = { [Name in ScreenName]: { name: Name; params?: RouteParams[Name] } }[ScreenName];

type Given<Name> = Name extends ScreenName
  ? undefined extends RouteParams[Name]
    ? [name: Name, params?: RouteParams[Name]]
    : [name: Name, params: RouteParams[Name]]
  : never;

/** Goes to a route; the compiler checks what it is given. */
export type Go = <Name extends ScreenName>(...target: Given<Name>) => void;

/** The navigation of any screen of the app's one stack. */
export type AppNavigation = Omit<NavigationProp<RouteParams>, 'navigate'> & Record<'navigate' | 'push' | 'replace', Go>;

export const useAppNavigation = () => useNavigation<AppNavigation>();

/** What the screen was opened with. A link typed by hand may lack any of it. */
export const useRouteParams = <Name extends ScreenName>(_name: Name) =>
  (useRoute().params ?? {}) as Partial<NonNullable<RouteParams[Name]>>;

/** Names the browser's tab after what the screen shows, once that is known. */
export function useScreenTitle(title: string | undefined) {
  const navigation = useAppNavigation();
  useEffect(() => {
    if (title) navigation.setOptions({ title });
  }, [navigation, title]);
}

/** The same for a target that was chosen before, out of several. */
export const open = (navigation: { navigate: unknown } | null | undefined, { name, params }: Target) =>
  (navigation?.navigate as ((name: string, params?: object) => void) | undefined)?.(name, params);
