import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sizedPicture } from '../../base/sizedPicture';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { Text } from '../../core/text/Text';
import { Video } from '../../platform/video';
import type { VideoHandle, VideoMoment, VideoProps } from '../../platform/video/contract';

interface Props extends Pick<VideoProps, 'title' | 'loops' | 'speed' | 'fit' | 'buffer' | 'onEnd' | 'onSilenced' | 'onMoment'> {
  source?: string;
  /** The same stream on this device; if that fails, the film comes from its source. */
  copy?: string;
  /** Stands there until the viewer comes, and the film has a picture to show. */
  still?: string;
  /** The viewer is at this one. The others wait at their beginning, ready to play. */
  isCurrent: boolean;
  isPlaying: boolean;
  isMuted: boolean;
}

/** The width of a phone, and about that of a desktop's frame. */
export const STILL = 430;

/** Milliseconds before a stream that failed is tried again. */
const PAUSES = [1000, 2000, 3000];

/** Counts the players that a film has had: another one comes after a failure, and when the viewer comes back to a dead one. */
function useAttempts(isCurrent: boolean) {
  const [attempt, setAttempt] = useState(0);
  const [hasFailed, setHasFailed] = useState(false);
  const failures = useRef(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const tryIn = (pause: number) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => setAttempt((before) => before + 1), pause);
  };
  useEffect(() => {
    if (!isCurrent || failures.current < PAUSES.length) return;
    failures.current = 0;
    tryIn(0);
  }, [isCurrent]);

  return {
    attempt,
    hasFailed,
    fail() {
      setHasFailed(true);
      const pause = PAUSES[failures.current++];
      if (pause) tryIn(pause);
    },
    succeed() {
      failures.current = 0;
      setHasFailed(false);
    },
  };
}

/** The film of one page. It gets ready behind its still before the viewer comes to it, and is rewound once they have gone on. */
export function Film({ source, copy, still, isCurrent, isPlaying, isMuted, onMoment, onEnd, ...rest }: Props) {
  const film = useRef<VideoHandle>(null);
  const place = useRef(0);
  /** The player that has something to show: another quality or another attempt begins with nothing. */
  const [seen, setSeen] = useState('');
  const { attempt, hasFailed, fail, succeed } = useAttempts(isCurrent);
  // A film that has begun keeps its player when a copy arrives.
  const [local] = useState(copy);
  const address = attempt ? source : (local ?? source);
  const player = `${attempt} ${address}`;
  const runs = isCurrent && isPlaying;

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
          startAt={place.current}
          waits
          moves
          muted={isMuted || !isCurrent}
          onMoment={follow}
          onPicture={() => {
            succeed();
            setSeen(player);
          }}
          onEnd={() => {
            film.current?.seek(0);
            onEnd?.();
          }}
          onFailure={fail}
        />
      )}
      {(seen !== player || !isCurrent) && (
        <ImageComponent upright source={{ uri: sizedPicture(still, STILL) }} resizeMode={rest.fit} style={styles.still} />
      )}
      {(hasFailed || !address) && (
        <View pointerEvents="none" style={styles.middle}>
          <Text accessibilityRole="alert" style={styles.failure}>
            This video can’t be played right now.
          </Text>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  // The film below may have another form.
  still: { ...StyleSheet.absoluteFill, backgroundColor: '#000000' },
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center', padding: 32 },
  failure: {
    // Below the button in the middle.
    marginTop: 144,
    paddingVertical: 12,
    paddingHorizontal: 20,
    borderRadius: 24,
    overflow: 'hidden',
    backgroundColor: 'rgba(0,0,0,0.75)',
    color: '#ffffff',
    fontSize: 15,
    textAlign: 'center',
  },
});
