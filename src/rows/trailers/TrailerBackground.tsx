/*
 * Stacks a looping trailer and a still picture in one filled area. The film reports back through
 * two callbacks: `onPicture` sets `moves`, which takes the picture away, and `onFailure` clears
 * it, which brings the picture back.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { loadedPart } from '../../component/UI/loadedScreen';
import { useWindowWidth } from '../../core/providers/DimensionsProvider';
import type { ContentRecord } from '../../services/records';

/**
 * The dynamic import lets the video module load apart from this one. The named `Video` is handed
 * over as `default`, the shape a lazily loaded component has.
 */
const Video = loadedPart(async () => ({ default: (await import('../../platform/video')).Video }));

interface Props {
  content: ContentRecord;
  muted: boolean;
  /**
   * When false, the film is not merely paused but unmounted, and the picture shows whatever
   * `moves` says.
   */
  plays: boolean;
}

/** An item's trailer, which begins again for as long as it shows. Its picture lies over it until it moves, and stays without one. */
export function TrailerBackground({ content, muted, plays }: Props) {
  const { trailerUrl, horizontalThumbnail, blurHash } = content;
  const width = useWindowWidth();
  const [moves, setMoves] = useState(false);
  // The picture comes after the film among the children, so it is painted on top.
  return (
    <View style={StyleSheet.absoluteFill}>
      {trailerUrl && plays && (
        <Video
          source={trailerUrl}
          title={content.title}
          muted={muted}
          loops
          fit="cover"
          onPicture={() => setMoves(true)}
          onFailure={() => setMoves(false)}
        />
      )}
      {!(plays && moves) && (
        <ImageComponent
          source={{ uri: horizontalThumbnail }}
          shownWidth={width}
          blurhash={horizontalThumbnail ? blurHash?.horizontal : undefined}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );
}
