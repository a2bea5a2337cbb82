/*
 * Draws a message between two thin lines in the palette's text colour; the lines share whatever
 * width the text leaves free.
 */
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

interface Props {
  message: string;
  visible?: boolean;
  style?: StyleProp<ViewStyle>;
  fontStyle?: StyleProp<TextStyle>;
  isScreenTitle?: boolean;
}

export function MessageDivider({ message, visible = true, style, fontStyle, isScreenTitle }: Props) {
  const { textColor } = useColorPalette();
  // Hiding comes after the palette hook, because React needs the same hooks in the same order at
  // each render.
  if (!visible) return null;
  // An element is just a description, so the same one can stand on both sides.
  const line = <View style={[styles.line, { backgroundColor: textColor }]} />;
  return (
    <View style={[styles.row, style]}>
      {line}
      <Text isScreenTitle={isScreenTitle} style={[styles.message, fontStyle]}>
        {message}
      </Text>
      {line}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', width: '100%' },
  line: { flex: 1, height: 1 },
  message: { marginHorizontal: 6, fontSize: 16, textAlign: 'center', flexShrink: 1 },
});
