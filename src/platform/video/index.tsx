import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView as ExpoVideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';
import type { VideoFailure, VideoProps, VideoView } from './contract';

/** The system's players tell a failure in words only. */
function failureOf(message = ''): VideoFailure {
  if (/\b(401|403|410)\b|forbidden|unauthori[sz]ed/i.test(message)) return 'refused';
  return /\b(404|5\d\d)\b|network|connect|host|timed? ?out|offline|internet/i.test(message) ? 'unreachable' : 'unplayable';
}

const setSound = (player: VideoPlayer, muted: boolean) => {
  player.muted = muted;
  // A film with sound gives way to a phone call, and other apps to it; a silent one disturbs nobody.
  player.audioMixingMode = muted ? 'mixWithOthers' : 'doNotMix';
};

export const Video = (({
  ref,
  source,
  waits = false,
  muted = false,
  loops = false,
  startAt = 0,
  fit = 'contain',
  controls = false,
  onPlaying,
  onWaiting,
  onMoment,
  onEnd,
  onFailure,
}: VideoProps) => {
  const player = useVideoPlayer(source, (created) => {
    created.loop = loops;
    created.timeUpdateEventInterval = 0.25;
    if (startAt) created.currentTime = startAt;
    setSound(created, muted);
    if (!waits) created.play();
  });
  useEffect(() => setSound(player, muted), [player, muted]);
  useImperativeHandle(
    ref,
    () => ({
      play: () => player.play(),
      pause: () => player.pause(),
      seek: (position) => void (player.currentTime = position),
    }),
    [player],
  );
  useEventListener(player, 'playingChange', ({ isPlaying }) => onPlaying?.(isPlaying));
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ status, error }) => {
    onWaiting?.(status === 'loading');
    if (status === 'error') onFailure?.(failureOf(error?.message));
  });
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) =>
    onMoment?.({ position: currentTime, duration: player.duration || 0, buffered: Math.max(bufferedPosition, 0) }),
  );
  return <ExpoVideoView player={player} style={StyleSheet.absoluteFill} contentFit={fit} nativeControls={controls} />;
}) satisfies VideoView;
