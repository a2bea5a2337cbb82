/*
 * Turns the names that buttonRow picks for an item, a layout and a viewer into one row of buttons.
 * The order of the names is the order on the screen. Centred layouts and desktops get a plain row,
 * and other phones a strip that scrolls sideways, where slotWidth gives each button its share.
 */
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { measures, useIsDesktop } from '../../core/form';
import { useColorPalette, useConfiguration, useThemeConfig, useUserAuthenticated } from '../../core/hooks/ThemeHooks';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import type { ButtonConfig } from '../../reactions/BaseButton';
import { ShareButton } from '../../reactions/share/ShareButton';
import { buttonRow, type ButtonName } from '../buttons/buttonRow';
import { FeedbackComponent } from '../buttons/FeedbackComponent';
import { OfflineVideoButton } from '../buttons/OfflineVideoButton';
import { RatingButton } from '../buttons/RatingButton';
import { TrailerButton } from '../buttons/TrailerButton';
import { WatchLaterButton } from '../buttons/WatchLaterButton';
import { ChromecastButton } from '../cast/ChromecastButton';
import { Donation } from '../details/Donation';
import type { PieceProps } from './BannerProps';
import { slotWidth } from './slotWidth';

type RowButtonProps = ButtonConfig & { routeParams?: object; isVideo?: boolean };

/**
 * Typed by ButtonName, so a new name in buttonRow doesn't compile until it has a component here.
 * All of them get the same props, whether they use them or not.
 */
const BUTTONS: Record<ButtonName, ComponentType<RowButtonProps>> = {
  TrailerButton,
  WatchLaterButton,
  RatingButton,
  OfflineVideoButton,
  ShareButton,
  FeedbackComponent,
  Donation,
  ChromecastButton,
};

/** The small buttons of the page, beside each other. */
export function ButtonRow({ content, contentId, routeParams, banner, layout }: PieceProps) {
  const isDesktop = useIsDesktop();
  const palette = useColorPalette();
  // Without known dimensions the width counts as 0. It matters to the scrolling strip alone.
  const { width = 0 } = useDimensionsContext() ?? {};
  const theme = useThemeConfig();
  const [isUser] = useUserAuthenticated();
  const viewer = { theme, isUser, isNative: PlatformUtility.isNative(), chromeCast: useConfiguration()?.chromeCast };
  // The name serves as the key, so buttonRow must not give a name twice.
  const buttons = buttonRow({ content, layout: banner, viewer }).map((name) => {
    const Button = BUTTONS[name];
    return (
      <Button
        key={name}
        isVideo
        content={content}
        contentId={contentId}
        routeParams={routeParams}
        buttonStyles={layout.face(palette)}
        showTitle={layout.showTitle}
      />
    );
  });

  if (layout.centred || isDesktop) {
    return <View style={[styles.row, isDesktop ? styles.start : styles.spread]}>{buttons}</View>;
  }
  // Slots share the window while they fit: 5 buttons in 360 get 72 each, which fills it exactly.
  // With 8 they get about 94.7 each, some 758 together, and the strip scrolls. The wrapper takes
  // over the button's key because it is now the outermost element of the list.
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip} contentContainerStyle={styles.slots}>
      {buttons.map((button) => (
        <View key={button.key} style={[styles.slot, { width: slotWidth(width, buttons.length) }]}>
          {button}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * These are the phone's measures, as the strip isn't drawn on a desktop. Its negative margin
 * cancels the side padding that MobileBanner gives its details, so both must use the same edge.
 */
const { edge } = measures(false);
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start', marginTop: 8, marginBottom: 16 },
  spread: { width: '92%', alignSelf: 'center', justifyContent: 'space-evenly' },
  start: { gap: 24 },
  // The strip scrolls from edge to edge of the screen.
  strip: { alignSelf: 'stretch', marginHorizontal: -edge },
  slots: { paddingVertical: 8 },
  // A long title breaks before it touches its neighbour or the screen's edge.
  slot: { paddingHorizontal: 4 },
});
