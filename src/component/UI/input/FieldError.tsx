import { StyleSheet, type StyleProp, type TextStyle } from 'react-native';
import { BgColorTool, readableOn, SMALL_TEXT_CONTRAST } from '../../../base/colours';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';

const RED = { '#ffffff': '#ff6b6b', '#000000': '#a31515' };

/** What is wrong with a field, right beside it. It has its place from the start, so that nothing moves. */
export function FieldError({ text, style }: { text?: string; style?: StyleProp<TextStyle> }) {
  const { backgroundColor } = useColorPalette();
  const color = readableOn(backgroundColor, RED[BgColorTool(backgroundColor)], SMALL_TEXT_CONTRAST);
  return (
    <Text accessibilityRole={text ? 'alert' : undefined} style={[styles.text, { color }, style]}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { fontSize: 14, minHeight: 20 } });
