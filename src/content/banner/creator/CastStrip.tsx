/*
 * Shows an item's cast as a heading over a strip of tiles that scrolls sideways. Pressing a tile
 * opens that person's page with castId, and contentId tells it which item the viewer came from.
 * Names and roles are shortened before they are drawn, and an item without cast leaves no trace,
 * not even the heading.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { shortenName } from '../../../base/shorten';
import { Touchable } from '../../../component/UI/Touchable';
import { useColorPalette } from '../../../core/hooks/ThemeHooks';
import { Text } from '../../../core/text/Text';
import { useAppNavigation } from '../../../routes/navigation';
import { RouteNames } from '../../../routes/RouteNames';
import { Portrait } from '../../../rows/people/Portrait';
import type { PieceProps } from '../BannerProps';

/**
 * Handed to shortenName for both the name and the role; the limit to one line still cuts what is
 * too wide for the tile.
 */
const LONGEST = 12;

/** Who is in the film. Each has a page of their own. */
export function CastStrip({ content: { casts }, contentId }: PieceProps) {
  const navigation = useAppNavigation();
  const { textColor } = useColorPalette();
  // Covers a missing list and an empty one. It has to stay below the hooks, which must run on
  // every render.
  if (!casts?.length) return null;
  // A tile with a name or a role is read out by its own texts, and the label steps in when both
  // are missing. The 14 added to the text colour is a hexadecimal opacity, 20 of 255 or about 8%,
  // so that colour has to be a six-digit hex value.
  return (
    <View style={styles.section}>
      <Text bold accessibilityRole="header" style={styles.heading}>
        Cast
      </Text>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.people}>
        {casts.map(({ _id, name, designation, image }) => (
          <Touchable
            key={_id}
            accessibilityLabel={name || designation ? undefined : 'Cast member'}
            onPress={() => navigation.push(RouteNames.CAST, { castId: _id, contentId })}
            style={[styles.tile, { backgroundColor: `${textColor}14` }]}
          >
            <Portrait image={image} size={32} style={styles.picture} />
            <Text bold numberOfLines={1} style={styles.name}>
              {shortenName(name, LONGEST)}
            </Text>
            {designation && (
              <Text quiet numberOfLines={1} style={styles.role}>
                {shortenName(designation, LONGEST)}
              </Text>
            )}
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { alignSelf: 'stretch', gap: 8 },
  heading: { fontSize: 16 },
  people: { gap: 8 },
  tile: { width: 96, borderRadius: 10, overflow: 'hidden', paddingBottom: 8 },
  picture: { width: 96, height: 96, marginBottom: 6 },
  name: { paddingHorizontal: 6, fontSize: 12 },
  role: { paddingHorizontal: 6, fontSize: 11 },
});
