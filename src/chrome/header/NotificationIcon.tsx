/*
 * Draws a bell that leads to the notifications screen, but only off the desktop, for a signed-in
 * viewer, and with that screen switched on. Its colour comes from the header palette, so it
 * follows the ground of the bar around it.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { useIsDesktop } from '../../core/form';
import { useIconText, useScreenEnabled, useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import type { IconFamily } from '../../platform/iconFonts';
import { RouteNames } from '../../routes/RouteNames';
import { useHeaderPalette } from './headerPalette';
import type { HeaderProps } from './HeaderProps';

interface Props extends Pick<HeaderProps, 'navigation'> {
  /** Icon family. */
  iconType: IconFamily;
  /**
   * Measures the glyph alone; the room around it is a matter for `style`.
   */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

/** The bell, for those who are signed in. On a desktop it stands beside the profile icon. */
export function NotificationIcon({ navigation, iconType, size = 30, style }: Props) {
  const isDesktop = useIsDesktop();
  const [signedIn] = useUserAuthenticated();
  const switchedOn = useScreenEnabled('notifications');
  const label = useIconText('notifications');
  const { iconColor } = useHeaderPalette();
  // This must stay below the hooks: React needs them to run in the same order on every render,
  // also when nothing is drawn.
  if (isDesktop || !signedIn || !switchedOn) return null;
  return (
    <Touchable small accessibilityLabel={label} onPress={() => navigation.navigate(RouteNames.NOTIFICATIONS)} style={style}>
      <Icon iconType={iconType} name="notifications" size={size} color={iconColor} />
    </Touchable>
  );
}
