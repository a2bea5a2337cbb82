import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { useColumn } from './useColumn';

/**
 * What is read or filled in, with the header above it: in the middle of a wide window, and as wide on every screen. Both
 * begin at the same left edge. Where most of it scrolls, `useColumn` lets the whole window do so.
 */
export const Column = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[{ flex: 1 }, useColumn().content, style]}>{children}</View>
);
