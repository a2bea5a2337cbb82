import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { shorten } from '../../base/shorten';
import { Text } from '../../core/text/Text';

/** A longer one begins cut to so much, and opens to no more than leaves the picture free. */
const LONG = 40;
const CUT = 38;
const MOST = 65;

/** What the maker says about a reel. A press opens a long one, another closes it. */
export function ReelDescription({ description = '' }: { description?: string }) {
  const [isWhole, setIsWhole] = useState(false);
  if (!description) return null;
  if (description.length <= LONG) return <Text style={styles.text}>{description}</Text>;
  return (
    <Text accessibilityRole="button" aria-expanded={isWhole} onPress={() => setIsWhole(!isWhole)} style={[styles.text, styles.pressed]}>
      {isWhole ? shorten(description, MOST, ' ...') : `${shorten(description, CUT, ' ...')} more`}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { color: '#ffffff', fontSize: 14, lineHeight: 20 },
  // As high as a thumb, and in no other place for it.
  pressed: { paddingVertical: 12, marginVertical: -12 },
});
