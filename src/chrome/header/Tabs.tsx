/*
 * Draws the top channels as a horizontal strip of tabs and marks the active one. useTopChannels
 * supplies the list, the active id and the select function that a press calls with the channel and
 * its index. The theme picks a look, which tabLook turns into functions for the active tab's box
 * and text, and these are called with the header palette. The strip is told the active id and gets
 * each tab's layout through keepPlace.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { quietOn } from '../../base/colours';
import { PlatformUtility } from '../../base/PlatformUtility';
import { TabStrip } from '../../component/UI/TabStrip';
import { Touchable } from '../../component/UI/Touchable';
import { useStrip } from '../../component/UI/useStrip';
import { subscriberEventEmitConfig } from '../../core/data/channels';
import { useIsDesktop, useMeasures } from '../../core/form';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useHeaderPalette } from './headerPalette';
import type { HeaderProps } from './HeaderProps';
import { CREATOR_LOOK, tabLook } from './tabLooks';
import { useTopChannels } from './useTopChannels';

/**
 * Made once for the module, because useTopChannels has the list among an effect's dependencies: a
 * new array on each render would end and renew its event subscriptions every time.
 */
const OVER_ON = ['LOGIN', 'LOGOUT', ...Object.values(subscriberEventEmitConfig)] as const;

/** Inner space and distance of the tabs. */
function spacing(isNarrowLook: boolean, creatorMode: boolean, isDesktop: boolean): ViewStyle {
  // The first match wins, so the order counts. Creator mode on a desktop gets 2; off the desktop
  // the creator look gets 3, also when the theme's own mobileTabs is 6; other narrow browser
  // windows get 6. Native apps and ordinary desktops share the last case, the only one with a
  // margin between tabs.
  if (isDesktop && creatorMode) return { paddingHorizontal: 2 };
  if (isNarrowLook && !isDesktop) return { paddingHorizontal: 3 };
  return PlatformUtility.isWeb() && !isDesktop ? { paddingHorizontal: 6 } : { paddingHorizontal: 15, marginRight: 12 };
}

/** The strip of channel names under or beside the logo. */
export function Tabs(callbacks: Pick<HeaderProps, 'changeChannel' | 'saveHomeChannelId'>) {
  const isDesktop = useIsDesktop();
  const { channels, isKnown, activeId, select } = useTopChannels(OVER_ON, callbacks);
  const { mobileTabs, webTabs, creatorMode = false, velunorHeader } = useThemeConfig();
  const colours = useHeaderPalette();
  const { edge } = useMeasures();
  const { strip, keepPlace } = useStrip(activeId);
  // What stands below would move down when they come.
  if (!channels.length) return isKnown ? null : <View style={styles.place} />;

  // Creator mode overrides both of the theme's numbers. A missing number, or one without a look,
  // ends as the plain look.
  const look = creatorMode ? CREATOR_LOOK : isDesktop ? webTabs : mobileTabs;
  const texts = tabLook(look);
  const quiet = quietOn(colours.backgroundColor, colours.textColor);
  // Over a poster no box may hide the picture.
  const boxes = velunorHeader && PlatformUtility.isNative() ? tabLook(undefined) : texts;

  return (
    <View style={isDesktop ? styles.desktop : styles.full}>
      <TabStrip strip={strip} label="Channels" contentStyle={[styles.list, { paddingHorizontal: edge }, isDesktop && styles.centred]}>
        {channels.map((channel, index) => {
          const active = channel._id === activeId;
          // Each channel yields a pair: a dividing line, or false for the first channel, and then
          // the tab. Three channels in creator mode thus have two lines. The "before" in the
          // line's key keeps it apart from the key of its own tab.
          return [
            creatorMode && index > 0 && (
              <View key={`before ${channel._id}`} style={[styles.line, { backgroundColor: colours.textColor }]} />
            ),
            <Touchable
              key={channel._id}
              accessibilityRole="tab"
              aria-selected={active}
              row={!active}
              onPress={() => select(channel, index)}
              onLayout={keepPlace(channel._id)}
              style={[styles.tab, spacing(look === CREATOR_LOOK, creatorMode, isDesktop), active && boxes.active(colours)]}
            >
              <Text
                bold
                numberOfLines={1}
                style={[
                  styles.name,
                  { color: texts.quiet && !active ? quiet : colours.textColor },
                  active && texts.activeText?.(colours),
                  isDesktop && creatorMode && styles.large,
                ]}
              >
                {channel.name}
              </Text>
            </Touchable>,
          ];
        })}
      </TabStrip>
    </View>
  );
}

/**
 * Shared by the tabs' least height and the empty place held while channels load: 40 + 8 = 48.
 * Changing a number in just one of the styles would make the content below jump.
 */
const HEIGHT = 40;
const UNDER = 8;

const styles = StyleSheet.create({
  place: { height: HEIGHT + UNDER },
  full: { width: '100%', paddingBottom: UNDER },
  desktop: { flex: 3, minWidth: 0, paddingBottom: UNDER },
  list: { alignItems: 'center' },
  centred: { flexGrow: 1, justifyContent: 'center' },
  tab: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: HEIGHT,
    maxWidth: 256,
    paddingVertical: 9,
    borderRadius: 7,
  },
  name: { flexShrink: 1, fontSize: 15 },
  large: { fontSize: 24 },
  line: { width: 1, height: '40%' },
});
