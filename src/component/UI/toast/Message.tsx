/*
 * Draws one toast as a coloured bar with its text and a cross that closes it. The message's type
 * chooses the ground, and the colour of text and cross is worked out from that ground. The bar
 * hangs in a box as tall as the window less the system's insets, at the share of it that
 * `toastTop` gives. No time or state is kept here: `onClose` leaves it to the owner to take the
 * message away.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { readableOn, SMALL_TEXT_CONTRAST } from '../../../base/colours';
import type { ToastType } from '../../../base/Toast';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { KeyboardRoom } from '../page/KeyboardRoom';
import { Touchable } from '../Touchable';
import { toastTop } from './toastTop';

/**
 * A type without an entry here, whatever its name, gets `OTHER_COLOUR`: a `Map` finds nothing but
 * what was put in.
 */
const COLOURS = new Map(Object.entries({ success: '#75bb10', error: '#ef4c18' }));
const OTHER_COLOUR = '#0077ed';

export interface Toast {
  text: string;
  type: ToastType;
  position: string | undefined;
}

/** One message, in what somebody sees of the window: between the system's bars, and above the keyboard. */
export function Message({ text, type, position, onClose }: Toast & { onClose: () => void }) {
  const { textColor } = useColorPalette();
  const { height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const ground = COLOURS.get(type) ?? OTHER_COLOUR;
  // The palette's text colour was chosen for another ground than these.
  const color = readableOn(ground, textColor || '#ffffff', SMALL_TEXT_CONTRAST);
  // Asked for a height of 100, `toastTop` answers in percent: 'bottom' gives 70, so the bar starts
  // 70% down the room.
  return (
    <KeyboardRoom style={[styles.sight, { top, height: height - top - bottom }]}>
      <View style={styles.room}>
        <View style={[styles.frame, { top: `${toastTop(position, 100)}%` }]}>
          <View style={[styles.message, { backgroundColor: ground }]}>
            <Text bold accessibilityRole="alert" style={[styles.text, { color }]}>
              {text}
            </Text>
            <Touchable small accessibilityLabel="Close" onPress={onClose} style={styles.close}>
              {/* Drawn, since a toast may be the first to need the icon font, and be about a lost connection. */}
              {['45deg', '-45deg'].map((rotate) => (
                <View key={rotate} style={[styles.stroke, { backgroundColor: color, transform: [{ rotate }] }]} />
              ))}
            </Touchable>
          </View>
        </View>
      </View>
    </KeyboardRoom>
  );
}

/**
 * The layers around the bar are `box-none`: they take no touch themselves, so the screen below can
 * still be used while a message shows.
 */
const styles = StyleSheet.create({
  sight: { position: 'absolute', left: 0, right: 0, zIndex: 100, pointerEvents: 'box-none' },
  room: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' },
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: 8,
    paddingHorizontal: 8,
    pointerEvents: 'box-none',
  },
  message: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    padding: 12,
    marginHorizontal: 15,
    borderRadius: 8,
  },
  text: { flex: 1, fontSize: 16 },
  close: { width: 24, height: 24, marginLeft: 8, alignItems: 'center', justifyContent: 'center' },
  stroke: { position: 'absolute', width: 18, height: 2 },
});
