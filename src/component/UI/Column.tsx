import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { COLUMN } from '../../core/form';

/**
 * What is read or filled in, with the header above it: in the middle of a wide window, and as wide on every screen. Both
 * begin at the same left edge.
 */
export const Column = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[styles.column, style]}>{children}</View>
);

const styles = StyleSheet.create({ column: { flex: 1, width: '100%', maxWidth: COLUMN, alignSelf: 'center' } });
