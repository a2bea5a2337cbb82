/*
 * Draws a bar with the logo centred and the city button and the bell laid over its right end. Both
 * are positioned absolutely, so they take no width from the logo and can't push it off centre.
 */
import { StyleSheet, View } from 'react-native';
import { useIsDesktop } from '../../../core/form';
import { useScreenEnabled } from '../../../core/hooks/ThemeHooks';
import { CityButton } from '../CityButton';
import { HeaderFrame } from '../HeaderFrame';
import { HeaderLogo } from '../HeaderLogo';
import type { HeaderProps } from '../HeaderProps';
import { NotificationIcon } from '../NotificationIcon';
import { useLogos } from '../useLogos';

/** Logo in the middle, as wide as it is drawn. */
export default function Header4({ navigation, ...rest }: HeaderProps) {
  const isDesktop = useIsDesktop();
  const { insideAppLogo, logoUrl } = useLogos();
  // A desktop's stands beside the profile icon.
  const hasBell = useScreenEnabled('notifications') && !isDesktop;
  // The shape follows the same test as the address, so a missing or empty insideAppLogo gives
  // logoUrl at 65 by 55. With a bell the city button moves from 8 to 48 off the right edge, which
  // leaves the bell 40 of its own.
  return (
    <HeaderFrame {...rest} black="poster">
      <View style={styles.bar}>
        <HeaderLogo uri={insideAppLogo || logoUrl} shape={insideAppLogo ? styles.wide : styles.logo} />
        <CityButton style={[styles.city, { right: hasBell ? 48 : 8 }]} />
        <NotificationIcon navigation={navigation} iconType="MaterialCommunityIcons" style={styles.bell} />
      </View>
    </HeaderFrame>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', justifyContent: 'center', minHeight: 55, marginVertical: 8 },
  wide: { width: '30%', height: 55 },
  logo: { width: 65, height: 55 },
  city: { position: 'absolute', top: 0, bottom: 0 },
  bell: { position: 'absolute', top: 0, bottom: 0, right: 8, justifyContent: 'center' },
});
