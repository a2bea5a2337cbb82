/*
 * Draws a row with the logo at one end and a group of actions at the other. The theme hooks supply
 * the logo's address and the colour of the profile glyph, while navigation is taken out of the
 * props for the bell and the profile button and the rest goes on to the frame.
 */
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { Icon } from '../../../component/UI/icon/Icon';
import { useIconColour } from '../../../core/hooks/ThemeHooks';
import { CityButton } from '../CityButton';
import { HeaderFrame } from '../HeaderFrame';
import type { HeaderProps } from '../HeaderProps';
import { Logo } from '../Logo';
import { NotificationIcon } from '../NotificationIcon';
import { ProfileButton } from '../ProfileButton';
import { useLogos } from '../useLogos';
import { DownloadAppButton } from './DownloadAppButton';

/** Logo at the left whatever the theme's logo type; in a browser with the offer of the phone app. */
export default function Header5({ navigation, ...rest }: HeaderProps) {
  const { insideAppLogo, logoUrl } = useLogos();
  const iconColor = useIconColour();
  // An empty insideAppLogo counts as missing, for the address and for the width alike: 110 with
  // it, 66.6 with logoUrl. The height stays 53.3, so the bar doesn't jump between the two.
  return (
    <HeaderFrame {...rest}>
      <View style={styles.bar}>
        <Logo uri={insideAppLogo || logoUrl} style={insideAppLogo ? styles.wide : styles.logo} label="App logo" />
        <View style={styles.icons}>
          {PlatformUtility.isWeb() && <DownloadAppButton />}
          <CityButton style={styles.city} />
          <NotificationIcon navigation={navigation} iconType="MaterialCommunityIcons" style={styles.bell} />
          <ProfileButton navigation={navigation} style={styles.profile}>
            <Icon iconType="FontAwesome5" iconName="user-circle" size={33} color={iconColor} />
          </ProfileButton>
        </View>
      </View>
    </HeaderFrame>
  );
}

/**
 * The profile box measures at least 50 by 50 around a glyph of 33, which leaves a finger more room
 * than the picture shows.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginTop: 10, marginBottom: 8, minHeight: 54 },
  logo: { width: 66.6, height: 53.3 },
  wide: { width: 110, height: 53.3 },
  icons: { flexDirection: 'row', alignItems: 'center' },
  city: { marginRight: 20 },
  bell: { marginRight: 8 },
  profile: { minWidth: 50, minHeight: 50, alignItems: 'center', justifyContent: 'center' },
});
