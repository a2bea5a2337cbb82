import { useRef, useState } from 'react';
import { StyleSheet, View, type GestureResponderEvent, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import { readableOn, VISIBLE_CONTRAST } from '../../../base/colours';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';

interface Props {
  /** What it sets, for a screen reader. */
  label: string;
  value: number;
  max: number;
  /** The value in words. */
  valueText?: string;
  /** How far one press of an arrow key goes. */
  step?: number;
  /** While the thumb is dragged. */
  onSlide?: (value: number) => void;
  /** The thumb was let go, or a key pressed. */
  onChange: (value: number) => void;
  /** Colour of the way that has been covered. */
  color?: string;
  style?: StyleProp<ViewStyle>;
}

const KEYS = new Map(
  Object.entries({
    ArrowRight: 1,
    ArrowUp: 1,
    ArrowLeft: -1,
    ArrowDown: -1,
    PageUp: 10,
    PageDown: -10,
    Home: -Infinity,
    End: Infinity,
  }),
);

/** A place between 0 and `max`, set by touch, mouse or keys. While it is dragged it stays under the finger, whatever `value` becomes. */
export function Slider({ label, value, max, valueText, step = 5, onSlide, onChange, color, style }: Props) {
  const { buttonColor, backgroundColor } = useColorPalette();
  const track = useRef<View>(null);
  const box = useRef({ left: 0, width: 1 });
  const isHeld = useRef(false);
  const [dragged, setDragged] = useState<number>();
  const covered = color ?? readableOn(backgroundColor, buttonColor, VISIBLE_CONTRAST);
  const shown = dragged ?? value;
  const share = max > 0 ? Math.min(Math.max(shown / max, 0), 1) : 0;

  const valueAt = ({ nativeEvent }: GestureResponderEvent) =>
    Math.min(Math.max((nativeEvent.pageX - box.current.left) / box.current.width, 0), 1) * max;
  const slide = (event: GestureResponderEvent) => {
    const next = valueAt(event);
    setDragged(next);
    onSlide?.(next);
  };
  const move = (by: number) => onChange(Math.min(Math.max(value + by, 0), max));

  const letGo = () => {
    isHeld.current = false;
    setDragged(undefined);
  };

  const isUsable = max > 0;
  const gestures: ViewProps = {
    onStartShouldSetResponder: () => isUsable,
    onMoveShouldSetResponder: () => isUsable,
    // A list around it would scroll away with the finger.
    onResponderTerminationRequest: () => false,
    onLayout({ nativeEvent }) {
      box.current.width = nativeEvent.layout.width || 1;
    },
    onResponderGrant(event) {
      isHeld.current = true;
      // Measured now: what lies above may have moved since it was laid out.
      const { pageX, locationX } = event.nativeEvent;
      box.current.left = pageX - locationX;
      track.current?.measureInWindow((left, _top, width) => {
        // A browser tells it later, and a short press is over by then.
        if (!isHeld.current) return;
        box.current = { left, width: width || 1 };
        slide(event);
      });
    },
    onResponderMove: slide,
    onResponderRelease(event) {
      onChange(valueAt(event));
      letGo();
    },
    // A call, or another window: nobody waits for a finger that won't come back.
    onResponderTerminate() {
      if (dragged !== undefined) onChange(dragged);
      letGo();
    },
  };
  const keys = {
    tabIndex: 0,
    onKeyDown(event: { key: string; preventDefault(): void }) {
      const steps = KEYS.get(event.key);
      if (!steps || !isUsable) return;
      event.preventDefault();
      move(steps * step);
    },
  } as ViewProps;

  return (
    <View
      ref={track}
      {...gestures}
      {...keys}
      accessible
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={Math.round(max)}
      aria-valuenow={Math.round(shown)}
      aria-valuetext={valueText}
      accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
      onAccessibilityAction={({ nativeEvent }) => move(nativeEvent.actionName === 'increment' ? step : -step)}
      style={[styles.place, style]}
    >
      {/* Touches are told by where they lie in the place, not in its parts. */}
      <View style={[styles.line, { backgroundColor: `${covered}50` }]}>
        <View style={[styles.covered, { width: `${share * 100}%`, backgroundColor: covered }]} />
      </View>
      <View style={[styles.thumb, { left: `${share * 100}%`, backgroundColor: covered }, dragged !== undefined && styles.held]} />
    </View>
  );
}

const THUMB = 14;
const styles = StyleSheet.create({
  place: { height: 44, justifyContent: 'center', cursor: 'pointer', userSelect: 'none', touchAction: 'none' } as ViewStyle,
  line: { height: 4, borderRadius: 2, overflow: 'hidden', pointerEvents: 'none' },
  covered: { height: '100%' },
  thumb: { position: 'absolute', width: THUMB, height: THUMB, marginLeft: -THUMB / 2, borderRadius: THUMB / 2, pointerEvents: 'none' },
  held: { transform: [{ scale: 1.4 }] },
});
