/*
 * Draws a wrapping row of switchers, channels, labelled actions and the logo. The window's width
 * decides whether the channels share the first line or take one of their own. Search navigates
 * directly, while the cities and the notifications hand their opening callbacks to render
 * functions, so their triggers look like the search entry beside them. The logo clears the chosen
 * switcher.
 */
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { CitiesPopUp } from '../../../choices/cities/CitiesPopUp';
import { SwitcherUtility } from '../../../choices/switchers/SwitcherUtility';
import { Icon } from '../../../component/UI/icon/Icon';
import { Touchable } from '../../../component/UI/Touchable';
import { measures } from '../../../core/form';
import { useColorPalette, useConfiguration, useThemeConfig } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { Picture } from '../../../platform/picture';
import { RouteNames } from '../../../routes/RouteNames';
import { ProfileIcon } from '../../menu/ProfileIcon';
import { HEADER_LOGO } from '../headerLogo';
import type { HeaderProps } from '../HeaderProps';
import { SwitchersMenuWeb } from '../SwitchersMenuWeb';
import { Tabs } from '../Tabs';

/** A narrower window has its channels below the rest of the bar. */
const ONE_LINE = 1200;

/** A desktop's top bar of an app that can be switched. A press on the logo ends the choice. */
export function Header7Web({ navigation, changeChannel, saveHomeChannelId }: HeaderProps) {
  const { deselectSwitcher } = SwitcherUtility();
  const { bgGradient } = useThemeConfig();
  const { backgroundColor } = useColorPalette();
  // The limit itself still counts as wide: 1200 keeps one line, 1199 moves the channels below. The
  // hook follows the window, so a resize changes the layout at once.
  const isNarrow = useWindowDimensions().width < ONE_LINE;
  // Nothing is drawn until there is a configuration. This return has to stay below the other
  // hooks, since React needs the same hooks in the same order on every render.
  if (!useConfiguration()) return null;
  // With a gradient the bar is transparent, so that whatever lies behind shows through. A missing
  // or empty bgGradient falls back to the palette's plain colour.
  return (
    <View style={[styles.bar, { backgroundColor: bgGradient?.length ? 'transparent' : backgroundColor }]}>
      <SwitchersMenuWeb />
      <View style={isNarrow ? styles.below : styles.channels}>
        <Tabs changeChannel={changeChannel} saveHomeChannelId={saveHomeChannelId} />
      </View>
      <View style={styles.items}>
        <Item label="SEARCH" glyph="search" onPress={() => navigation.navigate(RouteNames.SEARCH)} />
        <CitiesPopUp customCity={(toggle) => <Item label="LOCATION" glyph="place" onPress={toggle} />} />
        <ProfileIcon
          customNotification={(open) => <Item label="INBOX" glyph="notifications-none" onPress={open} />}
          customPortalStyles={styles.notifications}
        />
      </View>
      <Touchable accessibilityLabel="Show everything" onPress={() => void deselectSwitcher()}>
        <Picture uri={HEADER_LOGO} fit="contain" style={styles.logo} />
      </Touchable>
    </View>
  );
}

/**
 * One action with its name above its glyph. It knows nothing of what it opens: onPress is a
 * navigation for the search, and the callback handed over by the pop-up for the other two.
 */
function Item({ label, glyph, onPress }: { label: string; glyph: string; onPress: () => void }) {
  const { iconColor } = useColorPalette();
  return (
    <Touchable onPress={onPress} style={styles.item}>
      <Text style={styles.label}>{label}</Text>
      <Icon iconType="MaterialIcons" iconName={glyph} size={24} color={iconColor} />
    </Touchable>
  );
}

const { edge, right } = measures(true);
/**
 * The row wraps, and that is what makes `below` work: order 1 puts the channels after their
 * siblings, whose order is 0, and a width of 100% forces them onto a line of their own. Without
 * flexWrap they would be squeezed into the first line.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    alignContent: 'center',
    columnGap: 16,
    rowGap: 4,
    minHeight: 105,
    paddingVertical: 8,
    paddingLeft: edge,
    paddingRight: right,
    zIndex: 2,
  },
  channels: { flex: 1, minWidth: 0, maxWidth: '60%' },
  // The same strip, so that a window which is drawn wider keeps its channel.
  below: { order: 1, width: '100%' } as ViewStyle,
  items: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  item: { alignItems: 'center', gap: 4 },
  label: { fontSize: 12 },
  logo: { width: 74, height: 74 },
  notifications: { position: 'fixed' as 'absolute', top: 75, right: 15 },
});
