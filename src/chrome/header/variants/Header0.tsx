/*
 * Lays out a top bar with the logo on one side and a row of icon buttons on the other, inside
 * HeaderFrame. Navigation is taken out of the props for the search, bell and profile buttons, and
 * the remaining props go on to the frame unchanged. Colours come from the header palette, so the
 * search icon is coloured to be readable on the bar's ground.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../component/UI/icon/Icon';
import { Touchable } from '../../../component/UI/Touchable';
import { useOnButtonColour } from '../../../core/hooks/ThemeHooks';
import { RouteNames } from '../../../routes/RouteNames';
import { CityButton } from '../CityButton';
import { HeaderFrame } from '../HeaderFrame';
import { HeaderLogo } from '../HeaderLogo';
import { useHeaderPalette } from '../headerPalette';
import type { HeaderProps } from '../HeaderProps';
import { NotificationIcon } from '../NotificationIcon';
import { ProfileButton } from '../ProfileButton';
import { useLogos } from '../useLogos';

/** Logo at the left; city, search, bell and profile at the right. */
export default function Header0({ navigation, ...rest }: HeaderProps) {
  // The choice below uses ||, so an empty insideAppLogo also gives way to logoUrl.
  const { insideAppLogo, logoUrl } = useLogos();
  const { iconColor, buttonColor } = useHeaderPalette();
  // The profile icon stands on a small box filled with buttonColor, not on the bar itself, and so
  // needs a colour of its own instead of iconColor.
  const onButton = useOnButtonColour();
  return (
    <HeaderFrame {...rest} black="poster">
      <View style={styles.bar}>
        <HeaderLogo uri={insideAppLogo || logoUrl} shape={styles.logo} label="App logo" />
        <View style={styles.icons}>
          <CityButton />
          <Touchable accessibilityLabel="Search" onPress={() => navigation.navigate(RouteNames.SEARCH)} style={styles.icon}>
            <Icon iconType="EvilIcons" iconName="search" size={30} color={iconColor} />
          </Touchable>
          <NotificationIcon navigation={navigation} iconType="EvilIcons" style={styles.icon} />
          <ProfileButton navigation={navigation} style={styles.icon}>
            <View style={[styles.picture, { backgroundColor: buttonColor }]}>
              <Icon iconType="FontAwesome" iconName="user" size={16} color={onButton} />
            </View>
          </ProfileButton>
        </View>
      </View>
    </HeaderFrame>
  );
}

/**
 * Each icon cell is 40 by 50, larger than the 30 or 16 of the icons drawn in it, which leaves more
 * room to press.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', marginVertical: 8 },
  logo: { width: 66.6, height: 53.3 },
  icons: { flexDirection: 'row', alignItems: 'center' },
  icon: { width: 40, height: 50, alignItems: 'center', justifyContent: 'center' },
  picture: { width: 25, height: 25, borderRadius: 4, alignItems: 'center', justifyContent: 'center' },
});
