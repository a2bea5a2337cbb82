/*
 * Draws one hero slide as layers over each other: the picture with its shade, the facts at the top
 * and the creator's line at the foot. The picture takes the presses that the upper layers let
 * through, and opens the item. In the creator's line the face leads to the creator, while the
 * words open the item as well.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useWindowWidth } from '../../core/providers/DimensionsProvider';
import { ContentDetailOverlay } from '../badges/ContentDetailOverlay';
import { heroPicture } from '../card/cardPicture';
import { CreatorLine } from '../card/creator/CreatorLine';
import { imageButton } from '../card/imageButton';
import { slideFrame } from './slideFrame';
import type { SlideProps } from './SlidesHero';

/** A tall poster with whoever made it at its foot. */
export function CreatorSlide({ item, hero, open }: SlideProps) {
  const { cardType } = useThemeConfig();
  const width = useWindowWidth();
  const frame = slideFrame(cardType, useColorPalette());
  const { uri, blurhash } = heroPicture(item, false);
  // All children are positioned absolutely and give the slide no height, so it needs the aspect
  // ratio to be seen at all. The facts ignore touches altogether. The creator's box ignores them
  // only for itself, so its line can still be pressed.
  return (
    <View style={frame.box}>
      <View style={[styles.slide, { aspectRatio: hero.ratio }, frame.button]}>
        <Touchable
          accessibilityRole={imageButton}
          accessibilityLabel={`Video thumbnail ${item.title}`}
          accessibilityValue={{ text: item.title }}
          pressedOpacity={1}
          onPress={open}
          style={StyleSheet.absoluteFill}
        >
          <ImageComponent source={{ uri }} shownWidth={width} blurhash={blurhash} upright style={StyleSheet.absoluteFill} />
          <LinearGradient colors={['#00000000', '#000000']} style={styles.shade} />
        </Touchable>
        <View pointerEvents="none" style={styles.facts}>
          <ContentDetailOverlay content={item} />
        </View>
        <View pointerEvents="box-none" style={styles.creator}>
          <CreatorLine item={item} open={open} toCreator="face" size={38} color="#ffffff" titleSize={15} nameSize={13} />
        </View>
      </View>
    </View>
  );
}

/**
 * The shade darkens towards black at the foot, which is what keeps the fixed white words readable
 * on any picture and in any theme.
 */
const styles = StyleSheet.create({
  slide: { width: '100%', borderRadius: 8, overflow: 'hidden' },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '60%' },
  facts: { position: 'absolute', top: 10, left: 10, right: 10, alignItems: 'flex-end' },
  creator: { position: 'absolute', left: 12, right: 12, bottom: 14 },
});
