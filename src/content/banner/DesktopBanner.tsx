/*
 * Lays out the banner for desktops in one of three ways. An upright poster stands left of the
 * words over a blurred copy of the wide picture; a wide picture lies behind the right part with
 * the words at the left; in a narrow window the wide picture goes above the words. DesktopBanner
 * decides this from the layout and useStage, Stage and Ambience draw the backgrounds, and Details
 * writes the words. A restricted item gets a panel in the picture's place, with no ambience and no
 * buttons on it.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { fading, softly } from '../../component/UI/gradient/fading';
import { measures } from '../../core/form';
import type { PieceProps } from './BannerProps';
import { Details } from './Details';
import type { Detail } from './layouts';
import { OnPicture } from './OnPicture';
import { Poster } from './Poster';
import { RestrictedVideo } from './RestrictedVideo';
import { ABOVE, BELOW, BESIDE, SHAPES, useStage } from './stage';

const STACKED = fading(softly('top', 40));
const BESIDE_WORDS = fading(softly('top', 40), softly('right', 40));

/** In a low window, as of a phone lying down, what one came to do stands before what is said about it. */
function withPlayFirst(details: readonly Detail[]): readonly Detail[] {
  // Only the top level is searched, so a play button inside a nested line leaves the list as it
  // is.
  const play = details.find((detail) => detail === 'play' || detail === 'playAndTrailer');
  if (!play) return details;
  // The list title, x, play becomes title, play, x. A 'title' at the top level is needed, since
  // play is put back only behind it. Each other entry is wrapped in a list because flatMap would
  // otherwise break a nested line into its parts.
  return details.filter((detail) => detail !== play).flatMap<Detail>((detail) => (detail === 'title' ? [detail, play] : [detail]));
}

/** Beside each other: the words, and the picture that they are about. */
export function DesktopBanner(props: PieceProps) {
  const { content, layout } = props;
  const { width, height: stage, top, isLow, isNarrow, posterWidth } = useStage();
  const hasPoster = layout.picture === 'vertical';
  const isStacked = !hasPoster && isNarrow;
  const { restricted } = content;
  const details = (hasPoster && layout.besidePoster) || layout.details;
  // Over a poster this goes inside the poster's frame. Over a wide picture it is drawn last,
  // because the block of words spans the whole banner and would lie on top of it.
  const onPicture = !layout.sinks && !restricted && <OnPicture {...props} style={hasPoster ? styles.foot : styles.corner} />;

  // A wide picture beside the words is positioned absolutely and takes up no room, so the minimum
  // height keeps the banner as tall as the picture. The words then get 36% of the width, which is
  // 540 in a window of 1500.
  return (
    <View style={[styles.banner, !hasPoster && { minHeight: stage }]}>
      {hasPoster ? !restricted && <Ambience {...props} /> : <Stage {...props} height={stage} isStacked={isStacked} />}
      <View style={[styles.content, { paddingTop: isStacked ? 0 : hasPoster ? ABOVE : top }]}>
        {hasPoster && (
          <View style={[styles.poster, { width: posterWidth }]}>
            {restricted ? <RestrictedVideo /> : <Poster content={content} shape="vertical" />}
            {onPicture}
          </View>
        )}
        <View style={[styles.details, !hasPoster && !isStacked && { maxWidth: width * 0.36 }]}>
          <Details {...props} details={isLow ? withPlayFirst(details) : details} />
        </View>
      </View>
      {!hasPoster && onPicture}
    </View>
  );
}

/** The wide picture, whole, so that a title that is part of it never lies under the words. */
function Stage({ content, height, isStacked }: PieceProps & { height: number; isStacked: boolean }) {
  // Stacked, the picture stays in the flow and pushes the words down, which is why they need no
  // padding above. Beside them, its width follows from the height and the ratio.
  const place = isStacked ? styles.above : [styles.beside, { height }];
  if (content.restricted) {
    return (
      <View style={[styles.stage, place]}>
        <RestrictedVideo fontSize={15} />
      </View>
    );
  }
  return (
    <View style={[styles.stage, place, isStacked ? STACKED : BESIDE_WORDS]}>
      <Poster content={content} shape="horizontal" />
    </View>
  );
}

/** The colours of the picture behind its poster and the words. */
function Ambience({ content }: PieceProps) {
  // The enlarged scale moves the blurred rim outside the banner, whose hidden overflow cuts it
  // off.
  return (
    <View style={[StyleSheet.absoluteFill, styles.ambience, fading('linear-gradient(to top, transparent, black 60%)')]}>
      <Poster content={content} shape="horizontal" />
    </View>
  );
}

const { edge, right } = measures(true);
const styles = StyleSheet.create({
  banner: { overflow: 'hidden' },
  stage: { aspectRatio: SHAPES.horizontal },
  beside: { position: 'absolute', top: 0, right: 0 },
  above: { width: '100%' },
  ambience: { opacity: 0.35, filter: 'blur(48px)', transform: [{ scale: 1.15 }] } as ViewStyle,
  content: { flexDirection: 'row', gap: BESIDE, paddingLeft: edge, paddingRight: right, paddingBottom: BELOW },
  poster: { aspectRatio: SHAPES.vertical, alignSelf: 'flex-start', borderRadius: 14, overflow: 'hidden' },
  details: { flex: 1, maxWidth: 680, alignItems: 'flex-start', gap: 14 },
  corner: { top: 16, right },
  foot: { bottom: 12, left: 12, right: 12 },
});
