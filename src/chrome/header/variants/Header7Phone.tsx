/*
 * Draws a bar of up to three layers: a fixed row of actions, a row of switchers that scrolls
 * sideways, and the channel strip when it is asked for. The actions push pages through one helper,
 * except for the cities, which open through the shared data context, and the logo, which clears
 * the chosen switcher. While it is mounted, the bar also turns the screen to portrait whenever its
 * page gains focus.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { SWITCHER_ICON } from '../../../choices/switchers/switcherIcon';
import { ITEM_PICTURE, SwitcherItem } from '../../../choices/switchers/SwitcherItem';
import { SwitchersMenuMobile } from '../../../choices/switchers/SwitchersMenuMobile';
import { SwitcherUtility } from '../../../choices/switchers/SwitcherUtility';
import { useOffers } from '../../../choices/useOffers';
import { Icon } from '../../../component/UI/icon/Icon';
import { Touchable } from '../../../component/UI/Touchable';
import { DataContext } from '../../../core/context/DataContext';
import { measures } from '../../../core/form';
import { useAlias, useColorPalette, useUserAuthenticated } from '../../../core/hooks/ThemeHooks';
import { Picture } from '../../../platform/picture';
import { pose } from '../../../playback/usePose';
import { RouteNames, type RouteName } from '../../../routes/RouteNames';
import { HEADER_LOGO } from '../headerLogo';
import type { HeaderProps } from '../HeaderProps';
import { ProfileIconNative } from '../ProfileIconNative';
import { Tabs } from '../Tabs';

/**
 * A phone's top bar of an app that can be switched. What everybody needs always shows; the switchers have a row that scrolls,
 * however many there are. A press on the logo ends the choice.
 */
export function Header7Phone({ navigation, showChannelTabs, changeChannel, saveHomeChannelId }: HeaderProps) {
  const { deselectSwitcher } = SwitcherUtility();
  // Decides where the profile icon leads: to the profile for a signed-in viewer, to the sign-in
  // for anybody else.
  const [signedIn] = useUserAuthenticated();
  const hasCities = useOffers('cities');
  const more = useAlias()('moreSwitcherText', 'More');

  // The first call covers the mount. The listener covers the way back, because a page below others
  // in the stack stays mounted and the effect wouldn't run again after a page above had turned the
  // screen. addListener returns its own unsubscribe function, which React calls on unmount or when
  // navigation changes; without that return, listeners would pile up.
  useEffect(() => {
    pose.turn('portrait');
    return navigation.addListener('focus', () => pose.turn('portrait'));
  }, [navigation]);

  // Each press opens a page of its own on top of this one.
  const open = (name: RouteName) => () => (navigation as unknown as { push(name: string): void }).push(name);

  // The row spreads its items with space-between, so an item that is left out, such as the
  // downloads in a browser or the cities where none are offered, leaves no hole.
  return (
    <View style={styles.header}>
      <View style={styles.top}>
        <SwitcherItem label={more} onPress={open(RouteNames.MORE)}>
          <Picture uri={SWITCHER_ICON} fit="contain" style={ITEM_PICTURE} />
        </SwitcherItem>
        {!PlatformUtility.isWeb() && <IconItem label="SAVED" glyph="file-download" onPress={open(RouteNames.OFFLINE_VIDEOS)} />}
        <IconItem label="FIND" glyph="search" onPress={open(RouteNames.SEARCH)} />
        {hasCities && (
          <IconItem label="LOCATE" name="Choose your cities" glyph="place" onPress={() => DataContext.get().setOpenCity(true)} />
        )}
        <ProfileIconNative onPress={open(signedIn ? RouteNames.PROFILE : RouteNames.LOGIN)} />
        <Touchable small accessibilityLabel="Show everything" onPress={() => void deselectSwitcher()}>
          <Picture uri={HEADER_LOGO} fit="contain" style={styles.logo} />
        </Touchable>
      </View>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.switchers}>
        <SwitchersMenuMobile />
      </ScrollView>
      {showChannelTabs && <Tabs changeChannel={changeChannel} saveHomeChannelId={saveHomeChannelId} />}
    </View>
  );
}

/**
 * Wraps a glyph in the same SwitcherItem that the first entry uses, so the icons of the top row
 * share one layout.
 */
function IconItem({
  label,
  name = label.toLowerCase(),
  glyph,
  onPress,
}: {
  label: string;
  /**
   * Falls back to the label in lower case, so "SAVED" is named "saved". The default reads label,
   * which therefore has to stand before it in the destructuring. "LOCATE" passes a name of its
   * own.
   */
  name?: string;
  glyph: string;
  onPress: () => void;
}) {
  const { iconColor } = useColorPalette();
  return (
    <SwitcherItem label={label} name={name} onPress={onPress}>
      <Icon iconType="MaterialIcons" iconName={glyph} size={26} color={iconColor} />
    </SwitcherItem>
  );
}

/**
 * Measured once, when the module loads, with false for a form that isn't a desktop's. The top row
 * and the switchers use the same edge and so begin on one line.
 */
const { edge } = measures(false);
const styles = StyleSheet.create({
  header: { backgroundColor: 'transparent', paddingTop: 8 },
  top: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: edge },
  switchers: { gap: 16, paddingHorizontal: edge, paddingVertical: 8 },
  logo: { width: 40, height: 40 },
});
