import type { ReactNode } from 'react';
import { View, type StyleProp, type ViewStyle } from 'react-native';

/** Around the shapes of what is being loaded: says so to whoever can't see them. */
export const Loading = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View accessibilityRole="progressbar" accessibilityLabel="Loading" style={[{ overflow: 'hidden' }, style]}>
    {children}
  </View>
);
