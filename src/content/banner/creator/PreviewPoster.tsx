/*
 * Surrounds a poster with thumbnails that enlarge when pressed, and with a logo that resets the
 * navigation to the home page. An upright item gets its thumbnails in a column beside the poster,
 * any other a scrolling strip above it. The desktop variant draws the same list as a wrapping row
 * without poster or logo. Both choose their pictures through one helper and hand the `open` of
 * usePreview to the thumbnails, so each needs the preview element somewhere in its tree.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { ImageComponent } from '../../../component/UI/image/ImageComponent';
import { Touchable } from '../../../component/UI/Touchable';
import { resetTo } from '../../../core/context/resetTo';
import { measures, useIsDesktop } from '../../../core/form';
import { useConfiguration } from '../../../core/hooks/ThemeHooks';
import { RouteNames } from '../../../routes/RouteNames';
import { ContentDetailOverlay } from '../../../rows/badges/ContentDetailOverlay';
import type { ContentRecord } from '../../../services/records';
import type { PieceProps } from '../BannerProps';
import { Poster } from '../Poster';
import { usePreview } from './Preview';

/**
 * Width divided by height: a thumbnail 110 high comes out about 81 wide.
 */
const TALL = 0.74;
/**
 * The same for pictures that lie on their side: 60 high gives about 92 wide.
 */
const WIDE = 1.54;
/** As many as stand beside a tall picture. */
const BESIDE = 3;

/**
 * Blank entries are dropped before the cut, so ['a', '', 'b', 'c'] still fills all three places.
 * The cut is for upright items alone, as the other list can scroll or wrap. A missing list counts
 * as an empty one.
 */
const previewsOf = ({ isPortrait, horizontalPreviewThumbnails, verticalPreviewThumbnails }: ContentRecord) =>
  isPortrait ? (verticalPreviewThumbnails ?? []).filter(Boolean).slice(0, BESIDE) : (horizontalPreviewThumbnails ?? []).filter(Boolean);

/** A phone's poster with further pictures of the film around it, and the way home. */
export function PreviewPoster({ content }: Pick<PieceProps, 'content'>) {
  const { isPortrait } = content;
  // Stands before the branch because a hook must run on each render. One window serves all
  // thumbnails and takes their ratio, so a picture keeps its shape when it grows.
  const [open, preview] = usePreview(isPortrait ? TALL : WIDE);
  const previews = previewsOf(content);
  if (isPortrait) {
    return (
      <View style={styles.beside}>
        <View style={styles.tallPoster}>
          <Poster content={content} shape="vertical" />
          <Facts content={content} />
        </View>
        <View style={styles.column}>
          <Logo />
          {previews.map((uri) => (
            <Thumbnail key={uri} uri={uri} ratio={TALL} onPress={open} />
          ))}
        </View>
        {preview}
      </View>
    );
  }
  // The strip stays even without previews, since it also holds the logo; the empty scroll view
  // still takes the free width and keeps the logo at the end.
  return (
    <View>
      <View style={styles.strip}>
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.thumbnails} contentContainerStyle={styles.line}>
          {previews.map((uri) => (
            <Thumbnail key={uri} uri={uri} ratio={WIDE} height={60} onPress={open} />
          ))}
        </ScrollView>
        <Logo />
      </View>
      <View style={styles.widePoster}>
        <Poster content={content} shape="horizontal" />
        <Facts content={content} />
      </View>
      {preview}
    </View>
  );
}

/** The same pictures in a row, for a desktop, whose page has room for them below the words. */
export function Previews({ content }: PieceProps) {
  const isDesktop = useIsDesktop();
  const [open, preview] = usePreview(content.isPortrait ? TALL : WIDE);
  const previews = previewsOf(content);
  // This return has to follow the hooks above, whose order must not change when the window turns
  // from one form into the other.
  if (!isDesktop || !previews.length) return null;
  return (
    <View style={[styles.line, styles.wrapped]}>
      {previews.map((uri) => (
        <Thumbnail key={uri} uri={uri} ratio={content.isPortrait ? TALL : WIDE} height={content.isPortrait ? 110 : 60} onPress={open} />
      ))}
      {preview}
    </View>
  );
}

/** And what a phone writes on the poster. */
export const DesktopFacts = ({ content }: PieceProps) => useIsDesktop() && <ContentDetailOverlay below content={content} fontSize={14} />;

interface ThumbnailProps {
  uri: string;
  ratio: number;
  /** Without one, it is as wide as its column. */
  height?: number;
  /**
   * Receives the thumbnail's own address, so the `open` of usePreview fits here without a wrapper.
   */
  onPress: (uri: string) => void;
}

/**
 * One of the two sides comes from outside, the height by prop or the width by the column, and
 * aspectRatio supplies the other.
 */
const Thumbnail = ({ uri, ratio, height, onPress }: ThumbnailProps) => (
  <Touchable
    accessibilityLabel="Preview picture"
    onPress={() => onPress(uri)}
    style={[styles.thumbnail, { aspectRatio: ratio }, height ? { height } : undefined]}
  >
    <ImageComponent source={{ uri }} style={StyleSheet.absoluteFill} />
  </Touchable>
);

/**
 * The configuration may be undefined; the empty object keeps the destructuring from throwing, and
 * the image then simply has no address.
 */
function Logo() {
  const { logoUrl } = useConfiguration() ?? {};
  return (
    <Touchable accessibilityLabel="Home" onPress={() => resetTo({ name: RouteNames.HOME })} style={styles.logo}>
      <ImageComponent source={{ uri: logoUrl }} resizeMode="contain" style={styles.mark} />
    </Touchable>
  );
}

/**
 * Drawn after the poster so that it is painted on top, and transparent to touches so that presses
 * still reach the poster.
 */
const Facts = ({ content }: Pick<PieceProps, 'content'>) => (
  <View pointerEvents="none" style={styles.facts}>
    <ContentDetailOverlay content={content} fontSize={11} />
  </View>
);

const styles = StyleSheet.create({
  beside: { width: '100%', maxWidth: 480, alignSelf: 'center', flexDirection: 'row', gap: 8, paddingHorizontal: measures(false).edge },
  tallPoster: { flex: 1, aspectRatio: 0.705, borderRadius: 12, overflow: 'hidden' },
  column: { width: '19.5%', gap: 8 },
  widePoster: { aspectRatio: 16 / 9 },
  strip: { height: 72, flexDirection: 'row', alignItems: 'center', gap: 8, paddingLeft: 60, paddingRight: measures(false).edge },
  thumbnails: { flex: 1 },
  line: { flexDirection: 'row', gap: 8 },
  wrapped: { flexWrap: 'wrap' },
  thumbnail: { borderRadius: 8, overflow: 'hidden' },
  logo: { width: 52, height: 52, alignSelf: 'center' },
  mark: { width: '100%', height: '100%' },
  facts: { position: 'absolute', left: 8, bottom: 10 },
});
