/*
 * Draws one slide as a full-width poster with two shades over it and a row of two buttons near its
 * foot. The play button calls the `open` it was given, and the other one switches the item's place
 * in the viewer's list. The poster itself has no press handler, so a touch elsewhere does nothing
 * here.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useIconText, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useWindowWidth } from '../../core/providers/DimensionsProvider';
import { Text } from '../../core/text/Text';
import { ContentUtility } from '../../core/utilities/ContentUtility';
import { useWatchLaterToggle } from '../../reactions/useWatchLaterToggle';
import { heroPicture } from '../card/cardPicture';
import type { SlideProps } from './SlidesHero';

/** Falls off quickly, so that a title at the poster's edge stays bright. */
const SHADE = ['#000000', '#00000050', '#00000000'] as const;

/** A poster as wide as the window, which runs out into black. Only its two buttons can be pressed. */
export function PosterSlide({ item, playlist, hero, open }: SlideProps) {
  // Only card type 3 changes this slide, by a border in the primary colour.
  const { cardType } = useThemeConfig();
  const width = useWindowWidth();
  const { primaryColor } = useColorPalette();
  // An empty text falls back to 'My List' too, so the icon-only button keeps a spoken name.
  const listName = useIconText('myList') || 'My List';
  // The id is made from the item and this playlist together. `isListed` picks the icon and the
  // selected state, so both follow the toggle.
  const [isListed, toggle] = useWatchLaterToggle(ContentUtility.getContentId(item._id, 'video', playlist._id), item);
  // Asks for the upright picture whatever `hero.horizontal` says.
  const { uri, blurhash } = heroPicture(item, false);

  // Later children lie over earlier ones: picture, shades, then buttons. The shades let touches
  // through. The lower shade is the upper one mirrored: its colours are reversed, so the middle
  // stop moves from 0.4 to 0.6, and black meets the poster's bottom edge.
  return (
    <View
      accessibilityLabel={`Video thumbnail ${item.title}`}
      style={[styles.poster, { aspectRatio: hero.ratio }, cardType === 3 && { borderWidth: 2, borderColor: primaryColor }]}
    >
      <ImageComponent
        source={{ uri }}
        shownWidth={width}
        blurhash={blurhash}
        resizeMode="stretch"
        upright
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient pointerEvents="none" colors={SHADE} locations={[0, 0.4, 1]} style={[styles.shade, { top: 0 }]} />
      <LinearGradient
        pointerEvents="none"
        colors={[...SHADE].reverse() as unknown as typeof SHADE}
        locations={[0, 0.6, 1]}
        style={[styles.shade, { bottom: 0 }]}
      />
      <View style={styles.buttons}>
        <Touchable accessibilityLabel={`Play ${item.title}`} onPress={open} style={[styles.button, styles.play]}>
          <Text bold style={styles.playText}>
            ▶ Play
          </Text>
        </Touchable>
        <Touchable
          accessibilityLabel={listName}
          accessibilityState={{ selected: isListed }}
          aria-pressed={isListed}
          onPress={toggle}
          style={[styles.button, styles.keep]}
        >
          <Icon iconType="MaterialIcons" iconName={isListed ? 'check' : 'add'} size={25} color="#ffffff" />
        </Touchable>
      </View>
    </View>
  );
}

/**
 * `shade` names neither top nor bottom, as each gradient adds its own. At 35% of the height, the
 * upper shade reaches its middle colour 14% down the poster (0.4 × 35). The buttons take 120 + 12
 * + 120 = 252 of the width, centred.
 */
const styles = StyleSheet.create({
  poster: { width: '100%', overflow: 'hidden', backgroundColor: '#000000' },
  shade: { position: 'absolute', left: 0, right: 0, height: '35%' },
  buttons: { position: 'absolute', left: 0, right: 0, bottom: 20, flexDirection: 'row', justifyContent: 'center', gap: 12 },
  button: { width: 120, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 5 } as ViewStyle,
  play: { backgroundColor: 'rgba(255,255,255,0.85)' },
  playText: { fontSize: 16, color: '#000000' },
  keep: { backgroundColor: 'rgba(90,90,90,0.7)' },
});
