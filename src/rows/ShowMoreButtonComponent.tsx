/*
 * Draws the label at the end of a row's title bar that opens the whole list, or nothing when
 * `showMore` is off. Theme settings decide its height in the bar, and the accessible name says
 * which list it leads to.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Touchable } from '../component/UI/Touchable';
import { useAlias, useIconText, useThemeConfig, useTitleColour } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';

interface Props {
  showMore?: boolean;
  onPress?: () => void;
  playlistTitle?: string;
  /** The row lies over a picture. */
  isOverlayPlaylist?: boolean;
}

/**
 * Any other value falls back to 'flex-start', the top of the bar; a theme that sets none gets
 * 'center'.
 */
const PLACES = new Map<string, ViewStyle['justifyContent']>(Object.entries({ bottom: 'flex-end', center: 'center' }));

/** Opens the whole list of a row. */
export function ShowMoreButtonComponent({ showMore, onPress, playlistTitle = '', isOverlayPlaylist }: Props) {
  const { playlistConfiguration = {} } = useThemeConfig();
  const label = useIconText('moreButton');
  const moreFrom = useAlias()('moreFromPlaylist');
  const color = useTitleColour();
  // Only after the hooks, whose order must not change when `showMore` does.
  if (!showMore) return null;
  const { seeMore = 'center' } = playlistConfiguration;
  // A title 'New films' is read as 'More from New films'. One that already begins with the theme's
  // own wording is read unchanged.
  return (
    <Touchable
      // The row below a title is called so itself.
      accessibilityLabel={moreFrom && playlistTitle.startsWith(moreFrom) ? playlistTitle : `More from ${playlistTitle}`}
      accessibilityValue={{ text: label }}
      pressedOpacity={0.9}
      onPress={onPress}
      style={styles.button}
    >
      <View style={[styles.place, { justifyContent: PLACES.get(seeMore) ?? 'flex-start' }]}>
        <Text style={[styles.text, { color }, isOverlayPlaylist && styles.overlay]}>{label}</Text>
      </View>
    </Touchable>
  );
}

/**
 * Both full heights are needed, or `justifyContent` has no room to move the label. `overlay` is
 * applied last, so its white wins over the title colour.
 */
const styles = StyleSheet.create({
  button: { height: '100%', minWidth: 44, alignItems: 'flex-end' },
  place: { height: '100%' },
  text: { fontSize: 12 },
  overlay: { color: '#ffffff', backgroundColor: 'rgba(0,0,0,0.5)', borderRadius: 5, paddingHorizontal: 8, paddingVertical: 4 },
});
