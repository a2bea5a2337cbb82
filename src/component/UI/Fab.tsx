/*
 * Draws a round, raised button that is pinned to the lower right of its container and shows the
 * icon it is given.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Touchable } from './Touchable';

interface FabProps {
  icon?: ReactNode;
  onPress?: () => void;
  /**
   * White unless given.
   */
  backgroundColor?: string;
  /**
   * Also tints the border, with `20` appended as a hex alpha of about 13 %, so it should be a
   * six-digit hex colour. Left out, the border gets no colour from here.
   */
  shadowColor?: string;
  accessibilityLabel?: string;
}

/** The round button that floats over a screen's lower right corner. */
export function Fab({ icon, onPress, backgroundColor = '#ffffff', shadowColor, accessibilityLabel }: FabProps) {
  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[styles.button, { backgroundColor, shadowColor, borderColor: shadowColor && `${shadowColor}20` }]}
    >
      <Text>{icon}</Text>
    </Touchable>
  );
}

/**
 * `elevation` gives the shadow on Android, the `shadow` values on iOS. Any radius from 28, half
 * the width, makes it a circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    bottom: 40,
    right: 12,
    width: 56,
    height: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 500,
    borderWidth: 0.5,
    shadowOffset: { width: 1, height: 1 },
    shadowOpacity: 1,
    shadowRadius: 1,
    elevation: 6,
  },
});
