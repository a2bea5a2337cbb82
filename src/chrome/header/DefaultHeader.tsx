/*
 * Lays out a desktop's top bar: a strip of channel tabs that takes the free width, then search,
 * notifications, cities and the download button. `useTopChannels` supplies the channels and the
 * active id, and a press on a tab goes back to it through `select`. The same active id goes to
 * `useStrip`, to which each tab also reports its layout. The bar's view is put into the data
 * context's `headerRef`, where code outside this component can reach it.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { openExternal } from '../../base/openExternal';
import { CitiesPopUp } from '../../choices/cities/CitiesPopUp';
import { loadedPart } from '../../component/UI/loadedScreen';
import { TabStrip } from '../../component/UI/TabStrip';
import { Touchable } from '../../component/UI/Touchable';
import { useStrip } from '../../component/UI/useStrip';
import { DataContext } from '../../core/context/DataContext';
import { measures } from '../../core/form';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { edgeOf } from '../../core/theme/edgeOf';
import { NotificationDropdown } from '../../notifications/NotificationDropdown';
import { useAppAddress } from '../useAppAddress';
import type { HeaderProps } from './HeaderProps';
import { customWebLogo } from './LogoConfigUtility';
import { useTopChannels } from './useTopChannels';

/** Fetched only for customers who want it there: the rail has a way to the search already. */
const SearchBar = loadedPart(() => import('./SearchBar'));

/**
 * Kept outside the component so that every render passes the same array to the hook.
 */
const OVER_ON = ['LOGIN', 'LOGOUT'] as const;

/** In a narrower window the channels need the room. */
const WITH_ROOM = 900;

/** A desktop's top bar beside the rail: the channels by name, and what belongs to the viewer. */
export default function DefaultHeader({ changeChannel, saveHomeChannelId }: HeaderProps) {
  // Both callbacks of the caller are only handed on here; the bar itself calls neither of them.
  const { channels, activeId, select } = useTopChannels(OVER_ON, { changeChannel, saveHomeChannelId });
  const { bgGradient, headerSearch, logoConfig, showDownloadButton } = useThemeConfig();
  const palette = useColorPalette();
  const { backgroundColor, buttonColor, textColor } = palette;
  // `keepPlace` is given each tab's `_id` and `useStrip` the active one, so both must go on using
  // the same kind of id.
  const { strip, keepPlace } = useStrip(activeId);
  // Read anew when the window is resized. At 900 wide the gap is 32 and the search may show; at
  // 899 the gap is 16 and the search is gone, whatever the theme says.
  const hasRoom = useWindowDimensions().width >= WITH_ROOM;
  // The rail's logo reaches into the bar when the customer has one for the web.
  const start = customWebLogo(logoConfig) ? 110 : measures(true).edge;
  // With a gradient in the theme the bar paints no ground of its own, so that what lies behind it
  // stays visible.
  return (
    <View
      ref={DataContext.get().headerRef}
      style={[styles.bar, { gap: hasRoom ? 32 : 16, backgroundColor: bgGradient?.length ? 'transparent' : backgroundColor }]}
    >
      <TabStrip strip={strip} label="Channels" style={styles.channels} contentStyle={[styles.list, { paddingLeft: start }]}>
        {channels.map((channel, index) => {
          // The active tab is filled with the button colour, and its name takes a colour that can
          // be read on that fill. A channel without a name keeps its place in the strip at zero
          // opacity.
          const active = channel._id === activeId;
          return (
            <Touchable
              key={channel._id}
              testID={channel._id}
              accessibilityLabel={channel.name}
              accessibilityRole="tab"
              aria-selected={active}
              row={!active}
              onPress={() => select(channel, index)}
              onLayout={keepPlace(channel._id)}
              style={[
                styles.channel,
                active && [{ backgroundColor: buttonColor }, edgeOf(palette, buttonColor)],
                !channel.name && styles.nameless,
              ]}
            >
              <Text
                bold
                numberOfLines={1}
                style={[styles.name, active && { color: readableOn(buttonColor, textColor, SMALL_TEXT_CONTRAST) }]}
              >
                {channel.name}
              </Text>
            </Touchable>
          );
        })}
      </TabStrip>
      {headerSearch && hasRoom && <SearchBar />}
      <NotificationDropdown />
      <CitiesPopUp />
      {showDownloadButton.top && <DownloadAppButton />}
    </View>
  );
}

/**
 * The theme's switch alone does not bring the button up: without an address for the app it draws
 * nothing.
 */
function DownloadAppButton() {
  const address = useAppAddress();
  const { buttonColor } = useColorPalette();
  if (!address) return null;
  return (
    <Touchable onPress={() => void openExternal(address)} style={[styles.download, { borderColor: buttonColor }]}>
      <Text bold style={styles.name}>
        Download App
      </Text>
    </Touchable>
  );
}

/**
 * These styles are made once, when the module loads, so `measures` is asked for the desktop's
 * values outright.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 64,
    paddingVertical: 12,
    paddingRight: measures(true).right,
    zIndex: 2,
  },
  channels: { flex: 1 },
  list: { alignItems: 'center', gap: 4 },
  channel: { maxWidth: 256, paddingHorizontal: 20, paddingVertical: 8, borderRadius: 8 },
  nameless: { opacity: 0 },
  name: { fontSize: 16, textAlign: 'center' },
  download: { width: 160, paddingVertical: 8, borderWidth: 2, borderRadius: 8 },
});
