import { StyleSheet, View } from 'react-native';
import { Text } from '../../core/text/Text';

interface Props {
  name: string | undefined;
  /** What else stands on the picture leaves its upper edge free, or its foot but for a badge. */
  place?: 'top' | 'aboveBadge';
}

/** Tells whose picture is missing: the app's own, which stands in for it, is the same for all. */
export const PictureName = ({ name, place }: Props) => (
  // Around the text, not in it: a browser would show half of the next line there.
  <View style={[styles.ground, place === 'top' ? styles.top : styles.foot, place === 'aboveBadge' && styles.aboveBadge]}>
    <Text bold numberOfLines={4} style={styles.name}>
      {name}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  ground: { position: 'absolute', left: 0, right: 0, padding: 10, backgroundColor: 'rgba(0,0,0,0.72)' },
  name: { fontSize: 13, lineHeight: 17, color: '#ffffff' },
  top: { top: 0 },
  foot: { bottom: 0 },
  aboveBadge: { paddingBottom: 32 },
});
