/*
 * Draws a black panel with a sign and the theme's restriction text, the sign at twice the size of
 * the text. It fills its parent, which must therefore have a size of its own.
 */
import { StyleSheet, View } from 'react-native';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';

/** Takes the picture's place where the item may not be shown. */
export function RestrictedVideo({ fontSize = 20 }: { fontSize?: number }) {
  // The built-in sentence steps in only for a missing text; an empty one from the theme stays
  // empty.
  const text = useThemeConfig().alias.geoRestrictionText ?? 'This content is restricted';
  return (
    <View style={styles.panel}>
      <Text bold style={[styles.text, { fontSize: fontSize * 2 }]}>
        ⓘ
      </Text>
      <Text bold style={[styles.text, { fontSize }]}>
        {text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24, backgroundColor: '#000000' },
  text: { color: '#ffffff', textAlign: 'center' },
});
