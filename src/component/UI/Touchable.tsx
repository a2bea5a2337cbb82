import type { ReactNode, Ref } from 'react';
import { Pressable, StyleSheet, View, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';

export interface TouchableProps extends Omit<PressableProps, 'style' | 'children'> {
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** Opacity while pressed. */
  pressedOpacity?: number;
  /** For things that are drawn smaller than a thumb: takes presses in 44 points around their middle. */
  small?: boolean;
}

/** Anything that can be pressed: it dims at once, and the browser's focus ring and keyboard work on it. */
export function Touchable({ style, children, pressedOpacity = 0.6, small, ...rest }: TouchableProps) {
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      style={({ pressed }) => [style, pressed && { opacity: pressedOpacity }]}
    >
      {children}
      {small && <View style={styles.room} />}
    </Pressable>
  );
}

const ROOM = 44;
const styles = StyleSheet.create({
  room: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: ROOM,
    height: ROOM,
    marginTop: -ROOM / 2,
    marginLeft: -ROOM / 2,
  },
});
