/*
 * Lays out a top bar with a centred logo whose size follows the window, and with the city and bell
 * buttons laid over its right side. HeaderFrame paints a gradient from the primary to the
 * background colour, unless the configured background gradient is long enough to show through.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useIsDesktop } from '../../../core/form';
import { useColorPalette, useConfiguration, useScreenEnabled } from '../../../core/hooks/ThemeHooks';
import { CityButton } from '../CityButton';
import { HeaderFrame } from '../HeaderFrame';
import { HeaderLogo } from '../HeaderLogo';
import type { HeaderProps } from '../HeaderProps';
import { NotificationIcon } from '../NotificationIcon';
import { useLogos } from '../useLogos';

/** Logo in the middle, on a ground of its own unless the app's background is a gradient. */
export default function Header2({ navigation, ...rest }: HeaderProps) {
  const isDesktop = useIsDesktop();
  const { logoUri } = useLogos();
  const { primaryColor, backgroundColor } = useColorPalette();
  // A width of 390 gives a logo 78 wide, 1280 is held to 120 and 200 is raised to 55. Height has a
  // lower limit only: 800 gives 55, 1000 gives 56.
  const { width, height } = useWindowDimensions();
  // A fifth of a phone's width; a desktop's logo stays a logo.
  const size = { width: Math.min(Math.max(width * 0.2, 55), 120), height: Math.max(height * 0.056, 55) };
  // A desktop's stands beside the profile icon.
  const hasBell = useScreenEnabled('notifications') && !isDesktop;
  // A missing configuration, theme or gradient counts as length 0, so the bar then paints its own
  // ground.
  const showsThrough = (useConfiguration()?.theme?.bgGradient?.length ?? 0) >= 5;
  return (
    <HeaderFrame {...rest} gradient={showsThrough ? undefined : [primaryColor, backgroundColor]}>
      <View style={styles.bar}>
        <HeaderLogo uri={logoUri} shape={[styles.logo, size]} brandingStyle={styles.branding} />
        <CityButton style={[styles.city, { right: hasBell ? 53 : 9 }]} />
        <NotificationIcon navigation={navigation} iconType="MaterialCommunityIcons" style={styles.bell} />
      </View>
    </HeaderFrame>
  );
}

/**
 * City and bell are positioned absolutely and take no room in the row, so the logo stays centred
 * with or without them. The city button moves from 9 to 53 off the right edge to clear the bell.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', minHeight: 72, width: '100%' },
  logo: { borderRadius: 10, margin: 4 },
  branding: { marginTop: 8 },
  city: { position: 'absolute', top: 0, bottom: 0 },
  bell: { position: 'absolute', top: 0, bottom: 0, right: 8, justifyContent: 'center' },
});
