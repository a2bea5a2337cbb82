/*
 * Shows a film in a browser with an element that is borrowed from a pool and put into a div by
 * hand, so that React neither makes nor drops it. The first effect takes the element and fills
 * view; those below it set looks, sound and speed and load the address, so they have to stay
 * below. The listeners find the callbacks through latest. isWanted keeps whether the film is to
 * play, and playWanted acts on it after a load, on new metadata and when the handle says play.
 */
import { useCallback, useEffect, useImperativeHandle, useRef } from 'react';
import { useNewest } from '../../base/useNewest';
import type { VideoProps, VideoView } from './contract';
import { films } from './films';
import { elementFailure, loadMedia } from './loadMedia';

/** A browser lets nothing sound before the visitor has touched the page: then it begins without sound. */
async function play(element: HTMLVideoElement, onSilenced?: () => void) {
  try {
    await element.play();
  } catch (error) {
    // A play that another address interrupts fails too, with another name, and must not cost the
    // film its sound. One that is muted already has nothing left to give up.
    if ((error as Error).name !== 'NotAllowedError' || element.muted) return;
    element.muted = true;
    onSilenced?.();
    // A second refusal is dropped: the film stands still and no failure is told.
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
  fit = 'contain',
  controls = false,
  title,
  moves: _moves,
  buffer: _buffer,
  ...events
}: VideoProps) => {
  const box = useRef<HTMLDivElement>(null);
  const view = useRef<HTMLVideoElement>(null);
  const latest = useNewest(events);
  const isWanted = useRef(!waits);
  // In browsers a film that comes with the app is named by its address too.
  const address = String(source);

  const playWanted = useCallback(() => {
    if (isWanted.current && view.current) void play(view.current, latest.current.onSilenced);
  }, [latest]);
  useImperativeHandle(
    ref,
    () => ({
      play() {
        isWanted.current = true;
        playWanted();
      },
      pause() {
        // Metadata that comes after this leaves the film paused.
        isWanted.current = false;
        view.current?.pause();
      },
      seek(position) {
        if (view.current) view.current.currentTime = position;
      },
    }),
    [playWanted],
  );
  useEffect(() => {
    // Taken in an effect and not while drawing, so that each take has its giveBack in the cleanup.
    const film = (view.current = films.take());
    const tellMoment = () =>
      latest.current.onMoment?.({
        position: film.currentTime,
        duration: Number.isFinite(film.duration) ? film.duration : 0,
        buffered: film.buffered.length ? film.buffered.end(film.buffered.length - 1) : 0,
      });
    // The cleanup goes by these names. A handler that is set elsewhere would stay on the element
    // for its next film.
    const listeners = {
      // A stream that is attached late interrupts a film that was told to play before.
      onloadedmetadata: playWanted,
      onloadeddata: () => latest.current.onPicture?.(),
      onplay: () => latest.current.onPlaying?.(true),
      onpause: () => latest.current.onPlaying?.(false),
      onwaiting: () => latest.current.onWaiting?.(true),
      onplaying: () => latest.current.onWaiting?.(false),
      ontimeupdate: tellMoment,
      onprogress: tellMoment,
      onended: () => latest.current.onEnd?.(),
      onerror: () => film.error && latest.current.onFailure?.(elementFailure(film.error)),
    };
    Object.assign(film, listeners, { playsInline: true, preload: 'auto', volume: 1 });
    Object.assign(film.style, { position: 'absolute', inset: 0, width: '100%', height: '100%', background: 'none' });
    box.current!.append(film);
    return () => {
      // Before the element goes back, or its late events would reach the callbacks of a film that
      // was left.
      for (const name of Object.keys(listeners)) Object.assign(film, { [name]: null });
      films.giveBack(film);
    };
  }, [latest, playWanted]);
  useEffect(() => {
    // The element may have served another film, so a missing title is written as '' to clear the
    // old one.
    Object.assign(view.current!, { title: title ?? '', loop: loops, controls });
    view.current!.style.objectFit = fit;
  }, [title, loops, controls, fit]);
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
    // A file has its address by now. A stream gets its own only after an import, and then
    // onloadedmetadata asks once more.
    playWanted();
    return end;
  }, [address, latest, playWanted]);

  return <div ref={box} style={{ position: 'absolute', inset: 0 }} />;
}) satisfies VideoView;
