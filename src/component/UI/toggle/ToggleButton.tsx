/*
 * Keeps a switch's value itself, so that a press shows before the owner has answered. A press
 * turns the kept value and tells the owner; a changed `isOn` overrides it on the next render.
 * `ToggleTrack` only draws the outcome.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Touchable } from '../Touchable';
import { ToggleTrack } from './ToggleTrack';

const SIZES = {
  small: { width: 40, height: 24, knob: 20 },
  medium: { width: 50, height: 30, knob: 26 },
  large: { width: 60, height: 36, knob: 32 },
};

interface ToggleButtonProps {
  isOn?: boolean;
  onToggle?: (on: boolean) => void;
  /**
   * Any string is accepted, while editors still suggest the known sizes; an unknown one is drawn
   * as medium.
   */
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
  const [ownersValue, setOwnersValue] = useState(isOn);
  // Set while rendering, not in an effect: React renders again at once, and the outdated value
  // never reaches the screen.
  if (isOn !== ownersValue) {
    setOwnersValue(isOn);
    setOn(isOn);
  }

  return (
    <Touchable
      small
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      aria-checked={on}
      disabled={disabled}
      pressedOpacity={0.8}
      onPress={() => {
        // `on` is still this render's value in both calls, so the switch and its owner get the
        // same new one.
        setOn(!on);
        onToggle?.(!on);
      }}
      style={[styles.centre, style, { opacity: disabled ? 0.5 : 1 }]}
    >
      <ToggleTrack
        {...(SIZES[size as keyof typeof SIZES] ?? SIZES.medium)}
        {...{ on, onColor, offColor, thumbColor }}
        duration={animationDuration}
      />
    </Touchable>
  );
}

const styles = StyleSheet.create({ centre: { alignItems: 'center', justifyContent: 'center' } });
