/*
 * Draws a sliding switch that keeps its own copy of the state, so a press shows before the owner
 * has answered. A press and a change of `isOn` both go through one function, which sets that state
 * and starts the animation. One animated value between 0 and 1 then drives the knob's place, its
 * slight swelling and the track's colour together.
 */
import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from './Touchable';

/**
 * Each height is the knob plus `INSET` above and below: for medium 26 + 2 * 2 = 30.
 */
const SIZES = {
  small: { width: 40, height: 24, knob: 20 },
  medium: { width: 50, height: 30, knob: 26 },
  large: { width: 60, height: 36, knob: 32 },
};
const INSET = 2;

export interface ToggleButtonProps {
  isOn?: boolean;
  onToggle?: (on: boolean) => void;
  size?: keyof typeof SIZES | (string & {});
  onColor?: string;
  offColor?: string;
  thumbColor?: string;
  disabled?: boolean;
  animationDuration?: number;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

/** A switch that moves at once; its owner's value counts again when that changes. */
export function ToggleButton({
  isOn = false,
  onToggle,
  size = 'medium',
  onColor = '#4CAF50',
  offColor = '#CCCCCC',
  thumbColor = '#FFFFFF',
  disabled = false,
  animationDuration = 250,
  style,
  accessibilityLabel,
}: ToggleButtonProps) {
  const [on, setOn] = useState(isOn);
  // Made once and kept: a new value at a later render would lose the place of a running slide.
  const [position] = useState(() => new Animated.Value(isOn ? 1 : 0));
  // An unknown size name gets the medium measures.
  const { width, height, knob } = SIZES[size as keyof typeof SIZES] ?? SIZES.medium;

  // Renewed at each render, so that the effect below calls it with the latest duration.
  const slide = useRef((_on: boolean) => {});
  slide.current = (next) => {
    setOn(next);
    // The track's colour moves with the knob, and colours can't be left to the native side.
    Animated.timing(position, { toValue: next ? 1 : 0, duration: animationDuration, useNativeDriver: false }).start();
  };
  // Runs on mount too, when the knob already stands at its goal. An owner that leaves `isOn` as it
  // was after a press causes no slide back.
  useEffect(() => slide.current(isOn), [isOn, animationDuration]);

  // Takes colours as well as distances. The medium knob goes from 2 to 50 - 26 - 2 = 22.
  const between = <Value extends string | number>(off: Value, atOn: Value) =>
    position.interpolate({ inputRange: [0, 1], outputRange: [off, atOn] as string[] });
  return (
    <Touchable
      small
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={on}
      disabled={disabled}
      pressedOpacity={0.8}
      onPress={() => {
        slide.current(!on);
        // `on` is still the value of this render, so the owner hears the same state that the slide
        // was given.
        onToggle?.(!on);
      }}
      style={[styles.centre, style, { opacity: disabled ? 0.5 : 1 }]}
    >
      <Animated.View
        style={[styles.track, { width, height, borderRadius: height / 2, backgroundColor: between(offColor, onColor) }]}
      >
        <Animated.View
          style={[
            styles.knob,
            {
              width: knob,
              height: knob,
              borderRadius: knob / 2,
              backgroundColor: thumbColor,
              transform: [
                { translateX: between(INSET, width - knob - INSET) },
                { scale: position.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.1, 1] }) },
              ],
            },
          ]}
        />
      </Animated.View>
    </Touchable>
  );
}

const shadow: ViewStyle = {
  shadowColor: '#000',
  shadowOffset: { width: 0, height: 2 },
  shadowOpacity: 0.25,
  shadowRadius: 3.84,
  elevation: 5,
};
const styles = StyleSheet.create({
  centre: { alignItems: 'center', justifyContent: 'center' },
  track: { justifyContent: 'center', ...shadow },
  knob: { position: 'absolute', ...shadow },
});
