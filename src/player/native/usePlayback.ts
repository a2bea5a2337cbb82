import { useRef, useState } from 'react';
import type { VideoFailure, VideoHandle, VideoMoment } from '../../platform/video/contract';
import { useSound } from '../../playback/useSound';

export type Playback = ReturnType<typeof usePlayback>;

/** How far one press of the 10-second buttons goes. */
export const LEAP = 10;

/** A film in the device's own player: what it is doing, and everything that a viewer can do to it. */
export function usePlayback() {
  const film = useRef<VideoHandle>(null);
  const [isPaused, setIsPaused] = useState(false);
  const [isWaiting, setIsWaiting] = useState(true);
  const [hasEnded, setHasEnded] = useState(false);
  const [failure, setFailure] = useState<VideoFailure>();
  const [{ position, duration }, setMoment] = useState({ position: 0, duration: 0 });
  const [muted, setMuted] = useState(false);
  const [loops, setLoops] = useState(false);
  const [speed, setSpeed] = useState(1);
  const tellSound = useSound(() => film.current?.pause());

  const play = () => film.current?.play();
  const pause = () => film.current?.pause();
  const seek = (to: number) => {
    const place = Math.round(Math.min(Math.max(to, 0), duration));
    setHasEnded(false);
    setMoment({ position: place, duration });
    film.current?.seek(place);
  };

  return {
    isPaused,
    isWaiting: isWaiting && !hasEnded,
    hasEnded,
    failure,
    position,
    duration,
    muted,
    loops,
    speed,

    play,
    pause,
    seek,
    leap: (by: number) => seek(position + by),
    toggle() {
      setHasEnded(false);
      if (isPaused) play();
      else pause();
    },
    setMuted,
    setLoops,
    setSpeed,

    /** For the film itself. */
    video: {
      ref: film,
      muted,
      loops,
      speed,
      onPlaying(isPlaying: boolean) {
        setIsPaused(!isPlaying);
        tellSound(isPlaying);
      },
      onWaiting: setIsWaiting,
      onFailure: setFailure,
      /** Whole seconds are what shows; the moments between them draw nothing. */
      onMoment(moment: VideoMoment) {
        const now = { position: Math.floor(moment.position), duration: Math.floor(moment.duration) };
        setMoment((shown) => (shown.position === now.position && shown.duration === now.duration ? shown : now));
      },
      onEnd() {
        if (loops) return;
        setHasEnded(true);
        film.current?.pause();
        film.current?.seek(0);
      },
    },
  };
}
