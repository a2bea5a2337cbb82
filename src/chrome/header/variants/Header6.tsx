/*
 * Draws a black bar with the logo at the left and the bell over the right end, and hands the
 * channel props on to the frame.
 */
import { StyleSheet, View } from 'react-native';
import { HeaderFrame } from '../HeaderFrame';
import { HeaderLogo } from '../HeaderLogo';
import type { HeaderProps } from '../HeaderProps';
import { NotificationIcon } from '../NotificationIcon';
import { useLogos } from '../useLogos';

/** Always black, with the channels inside the bar. */
export default function Header6({ navigation, ...rest }: HeaderProps) {
  const { insideAppLogo, logoUrl } = useLogos();
  return (
    <HeaderFrame {...rest} black>
      <View style={styles.bar}>
        <View style={styles.logoBox}>
          <HeaderLogo uri={insideAppLogo || logoUrl} shape={styles.logo} />
        </View>
        <NotificationIcon navigation={navigation} iconType="MaterialCommunityIcons" style={styles.bell} />
      </View>
    </HeaderFrame>
  );
}

/**
 * The bar is as high as logoBox, the one child in its flow. The logo's 100% is therefore 55, and
 * the bell, stretched from top to bottom, centres on the same line.
 */
const styles = StyleSheet.create({
  bar: { alignItems: 'center' },
  logoBox: { width: '100%', height: 55, alignItems: 'flex-start', justifyContent: 'center' },
  logo: { width: 65, height: '100%' },
  bell: { position: 'absolute', top: 0, bottom: 0, right: 8, justifyContent: 'center' },
});
