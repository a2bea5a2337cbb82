/*
 * Shows a film with the phone's own player. The player gets its settings when it is made, and
 * effects carry later changes of sound, speed and looping over to it. Its events go out through
 * the callbacks in the props, an error as the failure that its words point to. isWanted says
 * whether the film is meant to play: the handle and the film's end write it, and on iOS playOn
 * reads it before it starts a film again.
 */
import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView as ExpoVideoView, type VideoPlayer } from 'expo-video';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import { platformName } from '../target';
import { applyRate } from './applyRate';
import type { VideoProps, VideoView } from './contract';
import { failureOf } from './failureOf';
import { playOn } from './playOn';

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
  // A ref, so that playOn reads the present value when an event comes, and a change redraws
  // nothing.
  const isWanted = useRef(!waits);
  const player = useVideoPlayer(source, (created) => {
    created.loop = loops;
    created.preservesPitch = true;
    // Android's keeps the screen lit from its making on, also one that only waits.
    created.keepScreenOnWhilePlaying = false;
    created.timeUpdateEventInterval = 0.25;
    if (buffer) {
      const { ahead, first, isEager = false } = buffer;
      created.bufferOptions = { preferredForwardBufferDuration: ahead, minBufferForPlayback: first, waitsToMinimizeStalling: !isEager };
    }
    setSound(created, muted);
    if (!waits) created.play();
  });
  useEffect(() => setSound(player, muted), [player, muted]);
  useEffect(() => applyRate(player, speed), [player, speed]);
  useEffect(() => void (player.loop = loops), [player, loops]);
  useImperativeHandle(
    ref,
    () => ({
      play() {
        isWanted.current = true;
        player.play();
      },
      pause() {
        // Otherwise playOn would start the film again as soon as it is ready.
        isWanted.current = false;
        player.pause();
      },
      seek: (position) => void (player.currentTime = position),
    }),
    [player],
  );
  useEffect(() => (platformName === 'ios' ? playOn(player, isWanted) : undefined), [player]);
  useEventListener(player, 'playingChange', ({ isPlaying }) => {
    player.keepScreenOnWhilePlaying = isPlaying;
    onPlaying?.(isPlaying);
    // The effect passes over a player that stands still, so a film that waited with speed 1.5 gets
    // it only here.
    if (isPlaying) applyRate(player, speed);
  });
  useEventListener(player, 'playToEnd', () => {
    // A film that loops goes on after its end. Any other is done, and must not start again when
    // the app comes back.
    isWanted.current = loops;
    onEnd?.();
  });
  useEventListener(player, 'statusChange', ({ status, error }) => {
    // An error counts as no longer waiting, so false is told before the failure.
    onWaiting?.(status === 'loading');
    if (status === 'error') onFailure?.(failureOf(error?.message));
  });
  // A length of NaN becomes 0, and so does a buffered position of -1.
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
