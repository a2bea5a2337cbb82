/*
 * Draws a title that is announced as a header, and lets it shrink so a long one wraps in a row.
 */
import { View } from 'react-native';
import { Text } from '../../../core/text/Text';

interface Props {
  title?: string;
  size?: 'md' | (string & {});
}

export function Heading({ title, size }: Props) {
  return (
    <View style={{ flexShrink: 1 }}>
      <Text bold accessibilityRole="header" style={{ fontSize: size === 'md' ? 24 : 28 }}>
        {title}
      </Text>
    </View>
  );
}
