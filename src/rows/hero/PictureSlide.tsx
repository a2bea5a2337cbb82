/*
 * Draws one slide of a hero as a pressable picture with badges, and puts the item's details below
 * it when the hero's layout asks for them. The layout decides between a wide and an upright
 * picture, while the theme's card type decides the frame around it. The same `open` callback goes
 * to the picture and to the details.
 */
import { View } from 'react-native';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useWindowWidth } from '../../core/providers/DimensionsProvider';
import { BadgesComponent } from '../badges/BadgesComponent';
import { isPaid } from '../badges/cardBadges';
import { heroPicture } from '../card/cardPicture';
import { ContentDetails } from '../card/ContentDetails';
import { imageButton } from '../card/imageButton';
import { PictureName } from '../card/PictureName';
import { slideFrame } from './slideFrame';
import type { SlideProps } from './SlidesHero';

/** The picture of an item, framed as the theme's cards are, and the words about it below. */
export function PictureSlide({ item, playlist, hero, open }: SlideProps) {
  const theme = useThemeConfig();
  const palette = useColorPalette();
  const width = useWindowWidth();
  const { horizontal } = hero;
  const { uri, blurhash } = heroPicture(item, horizontal);
  // Asks for the item's own thumbnail in the hero's direction, not for `uri`. Without one, and
  // without details below, the name is written on the picture, so that the slide still says what
  // it is.
  const hasPicture = horizontal ? item.horizontalThumbnail : item.verticalThumbnail;
  // Both parts of the frame may be undefined: card type 1 fills only `box`, types 0, 2, 3 and 4
  // only `button`, and an unknown type neither.
  const frame = slideFrame(theme.cardType, palette);

  // A series without a season has nothing behind it. Its place stays, and so does its dot.
  if (horizontal && item.seasons?.length === 0) return null;
  return (
    <>
      <View style={frame.box}>
        <Touchable
          accessibilityRole={imageButton}
          accessibilityLabel={`Video thumbnail ${item.title}`}
          accessibilityValue={{ text: item.title }}
          pressedOpacity={0.9}
          onPress={open}
          style={frame.button}
        >
          <BadgesComponent content={item} theme={theme} playlistType={playlist.type} horizontalHero={horizontal} />
          <ImageComponent
            source={{ uri }}
            shownWidth={width}
            blurhash={blurhash}
            resizeMode="stretch"
            upright={!horizontal}
            borderRadius={10}
            style={{ width: '100%', aspectRatio: hero.ratio, backgroundColor: `${palette.textColor}1a` }}
          />
          {!hasPicture && !hero.details && (
            <PictureName name={item.title || item.seriesName} place={isPaid(item) ? 'aboveBadge' : undefined} />
          )}
        </Touchable>
      </View>
      {hero.details && (
        <View style={{ marginTop: 8 }}>
          <ContentDetails isHero content={item} playlist={playlist} numOfLinesForTitle={horizontal ? 1 : undefined} open={open} />
        </View>
      )}
    </>
  );
}
