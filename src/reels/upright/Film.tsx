import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sizedPicture } from '../../base/sizedPicture';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Spinner } from '../../component/UI/spinner/Spinner';
import { Video } from '../../platform/video';
import type { VideoHandle, VideoMoment, VideoProps } from '../../platform/video/contract';
import { Unplayable } from './Unplayable';
import { useAttempts } from './useAttempts';

interface Props extends Pick<VideoProps, 'title' | 'loops' | 'speed' | 'fit' | 'buffer' | 'onEnd' | 'onSilenced' | 'onMoment'> {
  source?: string;
  /** The same stream on this device; if that fails, the film comes from its source. */
  copy?: string;
  /** Which of its streams the viewer has chosen. While that is the same, a film that shows keeps its player, whatever its record says. */
  stream?: number;
  /** Reads its record again, and never fails: a source that came long ago may have run out. */
  renew: () => Promise<unknown>;
  /** Stands there until the viewer comes, and the film has a picture to show. */
  still?: string;
  /** And before that picture has come. */
  blurhash?: string;
  /** The viewer is at this one. The others wait at their beginning, ready to play. */
  isCurrent: boolean;
  isPlaying: boolean;
  isMuted: boolean;
}

/** The width of a phone, and about that of a desktop's frame. */
export const STILL = 430;

/** The film of one page. It gets ready behind its still before the viewer comes to it, and is rewound once they have gone on. */
export function Film({ source, copy, stream = 0, renew, still, blurhash, isCurrent, isPlaying, isMuted, onMoment, onEnd, ...rest }: Props) {
  const film = useRef<VideoHandle>(null);
  const place = useRef(0);
  const runs = isCurrent && isPlaying;
  const { attempt, hasFailed, fail, succeed } = useAttempts(runs, renew);
  const [local] = useState(copy);
  /** What has a picture to show. Another stream or another attempt begins with nothing. */
  const [seen, setSeen] = useState<{ try: string; address?: string }>();
  const current = `${attempt} ${stream}`;
  const isSeen = seen?.try === current;
  const [isWaiting, setIsWaiting] = useState(false);
  const address = isSeen ? seen.address : attempt ? source : (local ?? source);
  const player = `${current} ${address}`;

  // Another player goes on where the last one was.
  useEffect(() => {
    if (place.current) film.current?.seek(place.current);
  }, [player]);
  useEffect(() => {
    if (runs) film.current?.play();
    else film.current?.pause();
  }, [runs, player]);
  useEffect(() => {
    if (isCurrent) return;
    place.current = 0;
    film.current?.seek(0);
  }, [isCurrent]);

  const follow = (moment: VideoMoment) => {
    if (!isCurrent) return;
    place.current = moment.position;
    onMoment?.(moment);
  };
  return (
    <>
      {address && (
        <Video
          {...rest}
          key={player}
          ref={film}
          source={address}
          waits
          moves
          muted={isMuted || !isCurrent}
          onMoment={follow}
          onWaiting={setIsWaiting}
          onPicture={() => {
            succeed();
            setSeen({ try: current, address });
          }}
          onEnd={() => {
            film.current?.seek(0);
            onEnd?.();
          }}
          onFailure={fail}
        />
      )}
      {(!isSeen || !isCurrent) && (
        <ImageComponent
          upright
          source={{ uri: sizedPicture(still, STILL) }}
          blurhash={blurhash}
          resizeMode={rest.fit}
          style={styles.still}
        />
      )}
      {hasFailed || !address ? (
        <Unplayable />
      ) : (
        // On a slow line its still would pass for all there is.
        runs &&
        (!isSeen || isWaiting) && (
          <View pointerEvents="none" style={styles.coming}>
            <Spinner visible color="#ffffff" />
          </View>
        )
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // It is white, and so may the picture be.
  coming: { ...StyleSheet.absoluteFill, filter: 'drop-shadow(0 0 3px #000000)' },
  // The film below may have another form.
  still: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
});
