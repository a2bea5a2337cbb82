import { Asset } from 'expo-asset';
import { useEffect, useImperativeHandle, useRef } from 'react';
import type { VideoFailure, VideoProps, VideoView } from './contract';

const HLS = 'application/vnd.apple.mpegurl';
const isStream = (address: string) => /\.m3u8(\?|$)/.test(address);

const FAILURES: Record<number, VideoFailure> = { 2: 'unreachable', 3: 'unplayable', 4: 'unplayable' };
const ofStatus = (status = 0): VideoFailure => ([401, 403, 410].includes(status) ? 'refused' : 'unreachable');

/** Lets the element play the address. What ends that comes back. */
function load(element: HTMLVideoElement, address: string, onFailure: (failure: VideoFailure) => void): () => void {
  if (!isStream(address) || element.canPlayType(HLS)) {
    element.src = address;
    return () => {
      // Without this the browser goes on loading a film that nobody sees.
      element.removeAttribute('src');
      element.load();
    };
  }
  let end: (() => void) | undefined;
  let isGone = false;
  import('hls.js/light').then(
    ({ default: Hls }) => {
      if (isGone) return;
      const stream = new Hls();
      end = () => stream.destroy();
      stream.on(Hls.Events.ERROR, (_event, { fatal, type, response }) => {
        if (fatal) onFailure(type === Hls.ErrorTypes.NETWORK_ERROR ? ofStatus(response?.code) : 'unplayable');
      });
      stream.loadSource(address);
      stream.attachMedia(element);
    },
    () => onFailure('unreachable'),
  );
  return () => {
    isGone = true;
    end?.();
  };
}

/** A browser lets nothing sound before the visitor has touched the page: then it begins without sound. */
async function play(element: HTMLVideoElement) {
  try {
    await element.play();
  } catch (error) {
    if ((error as Error).name !== 'NotAllowedError' || element.muted) return;
    element.muted = true;
    await element.play().catch(() => undefined);
  }
}

export const Video = (({
  ref,
  source,
  waits = false,
  muted = false,
  loops = false,
  startAt = 0,
  fit = 'contain',
  controls = false,
  title,
  ...events
}: VideoProps) => {
  const view = useRef<HTMLVideoElement>(null);
  const latest = useRef(events);
  latest.current = events;
  const start = useRef({ waits, startAt });
  const address = typeof source === 'string' ? source : Asset.fromModule(source).uri;

  useImperativeHandle(
    ref,
    () => ({
      play: () => view.current && void play(view.current),
      pause: () => view.current?.pause(),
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
    const element = view.current!;
    const end = load(element, address, (failure) => latest.current.onFailure?.(failure));
    if (start.current.startAt) element.currentTime = start.current.startAt;
    if (!start.current.waits) void play(element);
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
      onPlay={() => latest.current.onPlaying?.(true)}
      onPause={() => latest.current.onPlaying?.(false)}
      onWaiting={() => latest.current.onWaiting?.(true)}
      onPlaying={() => latest.current.onWaiting?.(false)}
      onTimeUpdate={tellMoment}
      onProgress={tellMoment}
      onEnded={() => latest.current.onEnd?.()}
      onError={({ currentTarget: { error } }) => {
        if (error) latest.current.onFailure?.(FAILURES[error.code] ?? 'unplayable');
      }}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: fit, background: 'none' }}
    />
  );
}) satisfies VideoView;
