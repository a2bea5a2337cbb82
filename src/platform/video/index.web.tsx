import { Asset } from 'expo-asset';
import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoProps, VideoView } from './contract';
import { elementFailure, loadMedia } from './loadMedia';

/** A browser lets nothing sound before the visitor has touched the page: then it begins without sound. */
async function play(element: HTMLVideoElement, onSilenced?: () => void) {
  try {
    await element.play();
  } catch (error) {
    if ((error as Error).name !== 'NotAllowedError' || element.muted) return;
    element.muted = true;
    onSilenced?.();
    await element.play().catch(() => undefined);
  }
}

export const Video = (({
  ref,
  source,
  waits = false,
  muted = false,
  loops = false,
  speed = 1,
  startAt = 0,
  fit = 'contain',
  controls = false,
  title,
  moves: _moves,
  buffer: _buffer,
  ...events
}: VideoProps) => {
  const view = useRef<HTMLVideoElement>(null);
  const latest = useRef(events);
  latest.current = events;
  const start = useRef({ startAt });
  const isWanted = useRef(!waits);
  const address = typeof source === 'string' ? source : Asset.fromModule(source).uri;

  const playWanted = () => isWanted.current && view.current && void play(view.current, latest.current.onSilenced);
  useImperativeHandle(
    ref,
    () => ({
      play() {
        isWanted.current = true;
        playWanted();
      },
      pause() {
        isWanted.current = false;
        view.current?.pause();
      },
      seek(position) {
        if (view.current) view.current.currentTime = position;
      },
    }),
    [],
  );
  useEffect(() => {
    if (view.current) view.current.muted = muted;
  }, [muted]);
  useEffect(() => {
    // A new film falls back to the default.
    if (view.current) view.current.playbackRate = view.current.defaultPlaybackRate = speed;
  }, [speed]);
  useEffect(() => {
    const element = view.current!;
    const end = loadMedia(element, address, (failure) => latest.current.onFailure?.(failure));
    if (start.current.startAt) element.currentTime = start.current.startAt;
    playWanted();
    return end;
  }, [address]);

  const tellMoment = ({ currentTarget: { currentTime, duration, buffered } }: { currentTarget: HTMLVideoElement }) =>
    latest.current.onMoment?.({
      position: currentTime,
      duration: Number.isFinite(duration) ? duration : 0,
      buffered: buffered.length ? buffered.end(buffered.length - 1) : 0,
    });
  return (
    <video
      ref={view}
      title={title}
      playsInline
      loop={loops}
      controls={controls}
      preload="auto"
      // A stream that is attached late interrupts a film that was told to play before.
      onLoadedMetadata={playWanted}
      onLoadedData={() => latest.current.onPicture?.()}
      onPlay={() => latest.current.onPlaying?.(true)}
      onPause={() => latest.current.onPlaying?.(false)}
      onWaiting={() => latest.current.onWaiting?.(true)}
      onPlaying={() => latest.current.onWaiting?.(false)}
      onTimeUpdate={tellMoment}
      onProgress={tellMoment}
      onEnded={() => latest.current.onEnd?.()}
      onError={({ currentTarget: { error } }) => {
        if (error) latest.current.onFailure?.(elementFailure(error));
      }}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: fit, background: 'none' }}
    />
  );
}) satisfies VideoView;
