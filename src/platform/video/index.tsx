import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView as ExpoVideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle } from 'react';
import { StyleSheet } from 'react-native';
import { applyRate } from './applyRate';
import type { VideoProps, VideoView } from './contract';
import { failureOf } from './failureOf';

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
  speed = 1,
  startAt = 0,
  fit = 'contain',
  buffer,
  controls = false,
  moves = false,
  onPicture,
  onPlaying,
  onWaiting,
  onMoment,
  onEnd,
  onFailure,
}: VideoProps) => {
  const player = useVideoPlayer(source, (created) => {
    created.loop = loops;
    created.timeUpdateEventInterval = 0.25;
    if (buffer) {
      const { ahead, first, isEager = false } = buffer;
      created.bufferOptions = { preferredForwardBufferDuration: ahead, minBufferForPlayback: first, waitsToMinimizeStalling: !isEager };
    }
    if (startAt) created.currentTime = startAt;
    setSound(created, muted);
    if (!waits) created.play();
  });
  useEffect(() => setSound(player, muted), [player, muted]);
  useEffect(() => applyRate(player, speed), [player, speed]);
  useEffect(() => void (player.loop = loops), [player, loops]);
  useImperativeHandle(
    ref,
    () => ({
      play: () => player.play(),
      pause: () => player.pause(),
      seek: (position) => void (player.currentTime = position),
    }),
    [player],
  );
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    onPlaying?.(isPlaying);
    if (isPlaying) applyRate(player, speed);
  });
  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ status, error }) => {
    onWaiting?.(status === 'loading');
    if (status === 'error') onFailure?.(failureOf(error?.message));
  });
  useEventListener(player, 'timeUpdate', ({ currentTime, bufferedPosition }) =>
    onMoment?.({ position: currentTime, duration: player.duration || 0, buffered: Math.max(bufferedPosition, 0) }),
  );
  return (
    <ExpoVideoView
      player={player}
      style={StyleSheet.absoluteFill}
      contentFit={fit}
      nativeControls={controls}
      // Android's other surface stays behind when the view around it moves.
      surfaceType={moves ? 'textureView' : 'surfaceView'}
      onFirstFrameRender={onPicture}
    />
  );
}) satisfies VideoView;
