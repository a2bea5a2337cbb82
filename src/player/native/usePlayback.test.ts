/*
 * Checks `usePlayback` against a fake film that notes each call instead of playing. The fake
 * reports nothing by itself, so a test plays its part by calling the handlers in `playback.video`.
 * State is read after a redraw, which `tell` adds to each report.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { drawHook } from '../../../tests/unit/draw';
import type { VideoHandle } from '../../platform/video/contract';
import { usePlayback } from './usePlayback';

/**
 * Hoisted, because the mock below is moved above the imports and needs the list by then.
 */
const sounds = vi.hoisted(() => [] as boolean[]);
vi.mock('../../playback/useSound', () => ({ useSound: () => (isHeard: boolean) => void sounds.push(isHeard) }));

const done: string[] = [];
const film: VideoHandle = {
  play: () => void done.push('play'),
  pause: () => void done.push('pause'),
  seek: (to) => void done.push(`seek ${to}`),
};

function open() {
  const { now: playback, draw } = drawHook(() => usePlayback());
  draw({});
  // The hook reaches the film through this ref; while it is null, `play`, `pause` and `seek` would
  // do nothing.
  playback.video.ref.current = film;
  const tell = (news: (video: (typeof playback)['video']) => void) => {
    news(playback.video);
    draw({});
  };
  return { playback, tell };
}

// Both lists are emptied in place, since the mocks hold on to these very arrays.
beforeEach(() => {
  done.length = sounds.length = 0;
});

it('a film is moved within its length, and from where it stands', () => {
  const { playback, tell } = open();
  tell((video) => video.onMoment({ position: 95.7, duration: 100.2, buffered: 0 }));
  expect([playback.position, playback.duration]).toEqual([95, 100]);
  // 95 + 10 is 105, cut to the length of 100; further down 4 - 10 is -6, raised to 0.
  playback.leap(10);
  tell((video) => video.onMoment({ position: 4, duration: 100, buffered: 0 }));
  playback.leap(-10);
  expect(done).toEqual(['seek 100', 'seek 0']);
});

it('one press pauses, the next goes on, whoever has paused it', () => {
  const { playback, tell } = open();
  tell((video) => video.onPlaying(true));
  playback.toggle();
  // Something else has begun to sound.
  tell((video) => video.onPlaying(false));
  // The pause came from outside, yet this press plays: `toggle` goes by what the film last
  // reported, not by the last press.
  playback.toggle();
  expect([done, sounds]).toEqual([
    ['pause', 'play'],
    [true, false],
  ]);
});

it('at its end it waits at its beginning, unless it is to be repeated', () => {
  const { playback, tell } = open();
  tell((video) => video.onEnd());
  expect([playback.hasEnded, done.splice(0)]).toEqual([true, ['pause', 'seek 0']]);
  tell(() => playback.toggle());
  expect(playback.hasEnded).toBe(false);
  // The toggle above has left a call in the list, which must not count for the repeated film.
  done.length = 0;
  tell(() => playback.setLoops(true));
  tell((video) => video.onEnd());
  expect([playback.hasEnded, done]).toEqual([false, []]);
});
