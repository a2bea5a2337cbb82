import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

const DARK = 'rgba(0,0,0,0.7)';

/** Words on the foot of a picture: dark enough to read them under every theme, and the rest of the picture stays clear. */
export const PictureFoot = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={styles.foot}>
    <LinearGradient colors={['rgba(0,0,0,0)', DARK]} style={styles.edge} />
    <View style={[styles.words, style]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  foot: { marginTop: 'auto' },
  edge: { height: 64 },
  words: { paddingHorizontal: 20, paddingBottom: 20, backgroundColor: DARK },
});
