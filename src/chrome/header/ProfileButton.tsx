/*
 * Wraps whatever content a bar gives it in a touchable that opens the profile, and drops that
 * content altogether on a desktop or for a visitor.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { RouteNames } from '../../routes/RouteNames';
import type { HeaderProps } from './HeaderProps';

interface Props extends Pick<HeaderProps, 'navigation'> {
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** Leads those who are signed in to their profile. A desktop's header ends with the profile icon instead. */
export function ProfileButton({ navigation, style, children }: Props) {
  const isDesktop = useIsDesktop();
  const [signedIn] = useUserAuthenticated();
  if (isDesktop || !signedIn) return null;
  // The profile is nested in the `MORE` route, so the press names that route and passes the inner
  // screen as a parameter.
  return (
    <Touchable
      small
      accessibilityLabel="Go to Profile"
      onPress={() => navigation.navigate(RouteNames.MORE, { screen: RouteNames.PROFILE })}
      style={style}
    >
      {children}
    </Touchable>
  );
}
