/*
 * Builds tiles from the toolkit's own view and button.
 */
import { Pressable, View } from 'react-native';
import type { TileBoxProps, TileButtonProps } from './contract';

export const TileBox = (props: TileBoxProps) => <View {...props} />;

/**
 * `lifts` is taken out here so that it does not reach `Pressable`; `presses` carries the press
 * handlers.
 */
export const TileButton = ({ label, value, lifts: _mouseOnly, style, children, ...presses }: TileButtonProps) => (
  <Pressable
    accessibilityRole="imagebutton"
    accessibilityLabel={label}
    accessibilityValue={{ text: value }}
    style={({ pressed }) => [style, pressed && { opacity: 0.8 }]}
    {...presses}
  >
    {children}
  </Pressable>
);
