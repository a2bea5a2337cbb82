/*
 * Draws a screen with no content of its own: the route it is mounted under gives the name, so one
 * component can serve several routes. The theme's text for that name comes first, and one made
 * from the name itself where there is none.
 */
import { useRoute } from '@react-navigation/native';
import { Pressable, StyleSheet, View } from 'react-native';
import { useColorPalette, useIconText } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { useAppNavigation } from '../../../routes/navigation';

/**
 * For example my-downloads becomes My downloads: the first letter alone is raised, and hyphens
 * become spaces.
 */
const toTitle = (name: string) => (name.charAt(0).toUpperCase() + name.slice(1)).replaceAll('-', ' ');

/** Stands where a screen is still to come: says its name and offers the way back. */
export default function PlannedScreen() {
  const navigation = useAppNavigation();
  const { name } = useRoute();
  const { primaryColor, iconColor } = useColorPalette();
  // With || an empty text gives way to the name too.
  const title = useIconText(name) || toTitle(name);
  // The way back needs a step in the history to return to, or no button is drawn.
  return (
    <View style={styles.screen}>
      <View style={[styles.mark, { backgroundColor: primaryColor }]} />
      <Text bold accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <Text style={{ color: iconColor }}>This part of the app opens soon.</Text>
      {navigation.canGoBack() && (
        <Pressable accessibilityRole="button" onPress={() => navigation.goBack()} style={styles.back}>
          <Text>Go back</Text>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 24 },
  mark: { width: 32, height: 4, borderRadius: 2 },
  title: { fontSize: 24 },
  back: { marginTop: 12, minHeight: 44, justifyContent: 'center', paddingHorizontal: 16 },
});
