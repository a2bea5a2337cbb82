import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { fading } from '../../component/UI/gradient/fading';
import { useDataContext } from '../../core/context/DataContext';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Likes } from '../../reactions/Likes';
import { ShareButton } from '../../reactions/share/ShareButton';
import type { PieceProps } from './BannerProps';
import { PreviewPoster } from './creator/PreviewPoster';
import { Details } from './Details';
import { Poster } from './Poster';
import { RestrictedVideo } from './RestrictedVideo';

const SHAPES = { vertical: 620 / 877, horizontal: 16 / 9 };

const SINKING = fading('linear-gradient(to top, transparent 22%, black 58%)');

/** Under each other: the picture, as wide as the screen, then everything else. */
export function MobileBanner(props: PieceProps) {
  const { content, contentId, layout } = props;
  const { backgroundColor } = useColorPalette();
  const ground = useDataContext(({ bgGradient }) => bgGradient?.[1]) ?? backgroundColor;
  const { restricted } = content;
  return (
    <>
      {layout.previews && !restricted ? (
        <PreviewPoster content={content} />
      ) : (
        <View style={[{ aspectRatio: SHAPES[layout.picture] }, layout.sinks && !restricted && SINKING]}>
          {restricted ? <RestrictedVideo fontSize={layout.showTitle && layout.picture === 'vertical' ? 20 : 15} /> : <Poster content={content} shape={layout.picture} />}
          {layout.sinks && !restricted && (
            <LinearGradient
              colors={['rgba(0,0,0,0.2)', 'rgba(0,0,0,0.2)', ground]}
              locations={[0, 0.5, 1]}
              pointerEvents="none"
              style={StyleSheet.absoluteFill}
            />
          )}
          {!layout.sinks && !layout.likesBelow && !restricted && (
            <View style={[styles.likes, { bottom: 4 + layout.overlap }]}>
              <Likes content={content} />
            </View>
          )}
          {layout.sharesOnPicture && !restricted && <ShareButton cornerShare isVideo content={content} contentId={contentId} />}
        </View>
      )}
      <View style={[styles.details, { marginTop: restricted ? 24 : layout.overlap ? -layout.overlap : 12 }]}>
        <Details {...props} details={layout.details} />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  // Readable on any picture.
  likes: { position: 'absolute', left: 10, marginBottom: 4, borderRadius: 22, backgroundColor: '#00000073' },
  details: { paddingHorizontal: 10, paddingBottom: 24, gap: 12, alignItems: 'flex-start' },
});
