import { Pressable, StyleSheet, View } from 'react-native';
import { useColorPalette, useNavigate } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import { RouteNames } from '../routes/RouteNames';

/** For an address that leads nowhere. */
export default function NotFoundScreen() {
  const navigate = useNavigate();
  const { textColor } = useColorPalette();
  return (
    <View style={styles.screen}>
      <Text bold style={styles.code} accessibilityRole="header">
        404
      </Text>
      <Text style={styles.title}>Page Not Found</Text>
      <Pressable
        accessibilityRole="button"
        onPress={() => navigate(RouteNames.HOME)}
        style={({ pressed }) => [styles.button, { borderColor: textColor, opacity: pressed ? 0.6 : 1 }]}
      >
        <Text>Go to Home</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8, padding: 24 },
  code: { fontSize: 48 },
  title: { fontSize: 24 },
  button: { marginTop: 24, minHeight: 48, paddingHorizontal: 24, justifyContent: 'center', borderWidth: 1, borderRadius: 8 },
});
