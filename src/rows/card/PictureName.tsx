import { StyleSheet } from 'react-native';
import { Text } from '../../core/text/Text';

interface Props {
  name: string | undefined;
  /** What else stands on the picture leaves its upper edge free, or its foot but for a badge. */
  place?: 'top' | 'aboveBadge';
}

/** Tells whose picture is missing: the app's own, which stands in for it, is the same for all. */
export const PictureName = ({ name, place }: Props) => (
  <Text
    bold
    numberOfLines={4}
    style={[styles.name, place === 'top' ? styles.top : styles.foot, place === 'aboveBadge' && styles.aboveBadge]}
  >
    {name}
  </Text>
);

const styles = StyleSheet.create({
  name: {
    position: 'absolute',
    left: 0,
    right: 0,
    padding: 10,
    fontSize: 13,
    lineHeight: 17,
    color: '#ffffff',
    backgroundColor: 'rgba(0,0,0,0.72)',
  },
  top: { top: 0 },
  foot: { bottom: 0 },
  aboveBadge: { paddingBottom: 32 },
});
