import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../../base/PlatformUtility';
import { SWITCHER_ICON } from '../../../choices/switchers/switcherIcon';
import { SwitchersMenuMobile, useSwitcherSize } from '../../../choices/switchers/SwitchersMenuMobile';
import { SwitcherUtility } from '../../../choices/switchers/SwitcherUtility';
import { Icon } from '../../../component/UI/icon/Icon';
import { Touchable } from '../../../component/UI/Touchable';
import { useAlias, useColorPalette, useThemeConfig, useUserAuthenticated } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { Picture } from '../../../platform/picture';
import { pose } from '../../../playback/usePose';
import { RouteNames, type RouteName } from '../../../routes/RouteNames';
import { CityButton } from '../CityButton';
import { HEADER_LOGO } from '../headerLogo';
import type { HeaderProps } from '../HeaderProps';
import { ProfileIconNative } from '../ProfileIconNative';
import { Tabs } from '../Tabs';

const GREY = '#939598';

/** A phone's top bar of an app that can be switched. A press on the logo ends the choice. */
export function Header7Phone({ navigation, showChannelTabs, changeChannel, saveHomeChannelId }: HeaderProps) {
  const { deselectSwitcher } = SwitcherUtility();
  const size = useSwitcherSize();
  const { citiesSelection } = useThemeConfig();
  const [signedIn] = useUserAuthenticated();
  const more = useAlias()('moreSwitcherText', 'More');

  useEffect(() => {
    pose.turn('portrait');
    return navigation.addListener('focus', () => pose.turn('portrait'));
  }, [navigation]);

  // Each press opens a page of its own on top of this one.
  const open = (name: RouteName) => () => (navigation as unknown as { push(name: string): void }).push(name);

  return (
    <View style={styles.header}>
      <View style={styles.top}>
        <View style={styles.switchers}>
          <SwitchersMenuMobile />
          <Touchable small onPress={open(RouteNames.MORE)} style={{ width: size.width }}>
            <Text bold numberOfLines={1} style={styles.name}>
              {more}
            </Text>
            <Picture uri={SWITCHER_ICON} fit="contain" style={size} />
          </Touchable>
        </View>
        <View style={styles.icons}>
          {!PlatformUtility.isWeb() && (
            <LabelledIcon label="SAVED" glyph="file-download" onPress={open(RouteNames.OFFLINE_VIDEOS)} />
          )}
          <LabelledIcon label="FIND" glyph="search" onPress={open(RouteNames.SEARCH)} />
          {signedIn && citiesSelection && (
            <View style={styles.icon}>
              <Label text="LOCATE" />
              <CityButton iconSize={20} />
            </View>
          )}
          <ProfileIconNative onPress={open(signedIn ? RouteNames.PROFILE : RouteNames.LOGIN)} />
        </View>
        <Touchable accessibilityLabel="Show everything" onPress={() => void deselectSwitcher()} style={styles.logo}>
          <Picture uri={HEADER_LOGO} fit="contain" style={styles.picture} />
        </Touchable>
      </View>
      {showChannelTabs && <Tabs changeChannel={changeChannel} saveHomeChannelId={saveHomeChannelId} />}
    </View>
  );
}

function Label({ text }: { text: string }) {
  const { textColor } = useColorPalette();
  return <Text style={[styles.label, { color: textColor }]}>{text}</Text>;
}

function LabelledIcon({ label, glyph, onPress }: { label: string; glyph: string; onPress: () => void }) {
  return (
    <Touchable small accessibilityLabel={label.toLowerCase()} onPress={onPress} style={styles.icon}>
      <Label text={label} />
      <Icon iconType="MaterialIcons" iconName={glyph} size={20} color={GREY} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  header: { backgroundColor: 'transparent', paddingTop: 8 },
  top: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', paddingHorizontal: 8, paddingBottom: 8, minHeight: 64 },
  switchers: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  name: { fontSize: 11, textAlign: 'center' },
  icons: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  icon: { alignItems: 'center', gap: 4 },
  label: { fontSize: 9, textAlign: 'center' },
  logo: { width: '14%' },
  picture: { width: '100%', height: 56 },
});
