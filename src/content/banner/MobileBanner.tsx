/*
 * Draws the banner for phones as a column: a picture or its replacement, then the details. The
 * picture's part is a moving preview, a restriction panel or a poster, and a restricted item gets
 * the panel even where the layout has previews. usePhoneStage gives the height and the overlap by
 * which the details climb onto the picture.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { fading } from '../../component/UI/gradient/fading';
import { useDataContext } from '../../core/context/DataContext';
import { measures } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import type { PieceProps } from './BannerProps';
import { PreviewPoster } from './creator/PreviewPoster';
import { Details } from './Details';
import { OnPicture } from './OnPicture';
import { Poster } from './Poster';
import { RestrictedVideo } from './RestrictedVideo';
import { usePhoneStage } from './stage';

const { edge } = measures(false);
/**
 * Counted from the bottom: in a picture 500 high, the lowest 110 are transparent and everything
 * from 290 up is full.
 */
const SINKING = fading('linear-gradient(to top, transparent 22%, black 58%)');

/** Under each other: the picture, as wide as the screen, then everything else. */
export function MobileBanner(props: PieceProps) {
  const { content, layout } = props;
  const { backgroundColor } = useColorPalette();
  // The gradient over a sinking picture ends in this colour, so it has to be the one the page
  // shows beneath.
  const ground = useDataContext(({ bgGradient }) => bgGradient?.[1]) ?? backgroundColor;
  const { restricted } = content;
  const { shape, height, overlap } = usePhoneStage(layout);
  // The buttons on the picture are raised by the overlap, or the details would cover them. With an
  // overlap of 0 the details keep a gap of 12, and below a restriction panel one of 24, with no
  // climbing.
  return (
    <>
      {layout.previews && !restricted ? (
        <PreviewPoster content={content} />
      ) : (
        <View style={[{ height }, layout.sinks && !restricted && SINKING]}>
          {restricted ? (
            <RestrictedVideo fontSize={layout.showTitle && layout.picture === 'vertical' ? 20 : 15} />
          ) : (
            <Poster content={content} shape={shape} />
          )}
          {layout.sinks && !restricted && (
            <LinearGradient
              colors={['rgba(0,0,0,0.2)', 'rgba(0,0,0,0.2)', ground]}
              locations={[0, 0.5, 1]}
              pointerEvents="none"
              style={StyleSheet.absoluteFill}
            />
          )}
          {!layout.sinks && !restricted && <OnPicture {...props} style={[styles.foot, { bottom: edge + overlap }]} />}
        </View>
      )}
      <View style={[styles.details, { marginTop: restricted ? 24 : overlap ? -overlap : 12 }]}>
        <Details {...props} details={layout.details} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  foot: { left: edge, right: edge },
  details: { paddingHorizontal: edge, paddingBottom: 24, gap: 12, alignItems: 'flex-start' },
});
