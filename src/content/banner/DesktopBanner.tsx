import { StyleSheet, View, type ViewStyle } from 'react-native';
import { fading } from '../../component/UI/gradient/fading';
import { useDimensionsContext } from '../../core/providers/DimensionsProvider';
import { Likes } from '../../reactions/Likes';
import { ShareButton } from '../../reactions/share/ShareButton';
import type { PieceProps } from './BannerProps';
import { Details } from './Details';
import { Poster } from './Poster';
import { RestrictedVideo } from './RestrictedVideo';

/** A window narrower than this has the picture above the words, and not beside them. */
const NARROW = 900;

/** Beside each other: the words, and the picture that they are about. */
export function DesktopBanner(props: PieceProps) {
  const { content, contentId, layout } = props;
  const { width = 0, height = 0 } = useDimensionsContext() ?? {};
  const hasPoster = layout.picture === 'vertical';
  const isStacked = !hasPoster && width < NARROW;
  const stage = Math.max(360, Math.min(width * 0.32, height * 0.78));
  const { restricted } = content;
  const details = (hasPoster && layout.besidePoster) || layout.details;

  return (
    <View style={[styles.banner, { minHeight: stage }]}>
      {hasPoster ? !restricted && <Ambience {...props} /> : <Stage {...props} height={stage} isStacked={isStacked} />}
      <View style={[styles.content, { paddingTop: isStacked ? 0 : hasPoster ? 40 : stage * 0.08 }]}>
        {hasPoster && (
          <View style={styles.poster}>{restricted ? <RestrictedVideo /> : <Poster content={content} shape="vertical" />}</View>
        )}
        <View style={[styles.details, !hasPoster && !isStacked && { maxWidth: width * 0.36 }]}>
          <Details {...props} details={details} />
        </View>
      </View>
      {layout.sharesOnPicture && !restricted && (
        <View style={styles.corner}>
          {!layout.likesBelow && (
            <View style={styles.likes}>
              <Likes content={content} />
            </View>
          )}
          <ShareButton cornerShare isVideo content={content} contentId={contentId} />
        </View>
      )}
    </View>
  );
}

/** The wide picture, whole, so that a title that is part of it never lies under the words. */
function Stage({ content, height, isStacked }: PieceProps & { height: number; isStacked: boolean }) {
  const place = isStacked ? styles.above : [styles.beside, { height }];
  if (content.restricted) {
    return (
      <View style={[styles.stage, place]}>
        <RestrictedVideo fontSize={15} />
      </View>
    );
  }
  const down = 'linear-gradient(to top, transparent, black 22%)';
  const masks = isStacked ? [down] : [down, 'linear-gradient(to right, transparent, black 20%)'];
  return (
    <View style={[styles.stage, place, fading(...masks)]}>
      <Poster content={content} shape="horizontal" />
    </View>
  );
}

/** The colours of the picture behind its poster and the words. */
function Ambience({ content }: PieceProps) {
  return (
    <View style={[StyleSheet.absoluteFill, styles.ambience, fading('linear-gradient(to top, transparent, black 60%)')]}>
      <Poster content={content} shape="horizontal" />
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { overflow: 'hidden' },
  stage: { aspectRatio: 16 / 9 },
  beside: { position: 'absolute', top: 0, right: 0 },
  above: { width: '100%' },
  ambience: { opacity: 0.35, filter: 'blur(48px)', transform: [{ scale: 1.15 }] } as ViewStyle,
  content: { flexDirection: 'row', gap: 40, paddingHorizontal: 24, paddingBottom: 32 },
  poster: { width: 290, aspectRatio: 620 / 877, alignSelf: 'flex-start', borderRadius: 14, overflow: 'hidden' },
  details: { flex: 1, maxWidth: 680, alignItems: 'flex-start', gap: 14 },
  likes: { position: 'absolute', top: 0, right: 56, borderRadius: 22, backgroundColor: '#00000073' },
  corner: { position: 'absolute', top: 16, right: 16, width: 56, height: 56 },
});
