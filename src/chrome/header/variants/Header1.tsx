/*
 * Lays out a top bar with a logo on one side and the city, bell and profile buttons on the other,
 * inside HeaderFrame. Navigation goes to the bell and the profile button, while the other props
 * pass through to the frame.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../component/UI/icon/Icon';
import { CityButton } from '../CityButton';
import { HeaderFrame } from '../HeaderFrame';
import { HeaderLogo } from '../HeaderLogo';
import { useHeaderPalette } from '../headerPalette';
import type { HeaderProps } from '../HeaderProps';
import { NotificationIcon } from '../NotificationIcon';
import { ProfileButton } from '../ProfileButton';
import { useLogos } from '../useLogos';

/** Logo at the left; city, bell and profile at the right. */
export default function Header1({ navigation, ...rest }: HeaderProps) {
  // Takes logoUri alone; there is no fallback to logoUrl or insideAppLogo here.
  const { logoUri } = useLogos();
  const { iconColor } = useHeaderPalette();
  return (
    <HeaderFrame {...rest} black="poster">
      <View style={styles.bar}>
        <HeaderLogo uri={logoUri} shape={styles.logo} />
        <View style={styles.icons}>
          <CityButton style={styles.city} />
          <NotificationIcon navigation={navigation} iconType="MaterialCommunityIcons" />
          <ProfileButton navigation={navigation} style={styles.profile}>
            <Icon iconType="FontAwesome" iconName="user-circle-o" size={30} color={iconColor} />
          </ProfileButton>
        </View>
      </View>
    </HeaderFrame>
  );
}

/**
 * The row is at least 54 high, just enough for the logo's 53.3, and its margins bring the bar to
 * 74 or more.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 54, marginVertical: 10 },
  logo: { width: 66.6, height: 53.3, borderRadius: 10 },
  icons: { flexDirection: 'row', alignItems: 'center' },
  city: { marginRight: 12 },
  profile: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center' },
});
