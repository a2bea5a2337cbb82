/*
 * Plays streams of timed wheel events to a new reader and joins the turns it answers with. Events
 * that turn nothing drop out, so "1 1 -1" means three gestures, the last one backwards.
 */
import { expect, it } from 'vitest';
import { createWheelReader } from './createWheelReader';

/** `count` events, `every` so many milliseconds, each `fading` times as strong as the one before. */
const roll = (from: number, count: number, every: number, delta: number, fading = 1) =>
  Array.from({ length: count }, (_none, at) => [from + at * every, delta * fading ** at] as const);

// The wheel that goes on rolling turns at 0, then at 650 and 1300, the first events more than 600
// ms after the turn before. The resting finger moves 4 points in all, under the 10 that count.
it.each([
  ['one notch of a mouse', roll(0, 1, 0, 100), '1'],
  ['three notches in one go', roll(0, 3, 40, 100), '1'],
  ['notches with a pause between them', [...roll(0, 1, 0, 100), ...roll(300, 1, 0, 100), ...roll(600, 1, 0, -100)], '1 1 -1'],
  ['a wheel that goes on rolling', roll(0, 30, 50, 100), '1 1 1'],
  ['a flick on a trackpad with its long end', [...roll(0, 6, 16, 8, 1.5), ...roll(96, 60, 16, 60, 0.93)], '1'],
  ['a second flick while the first still fades', [...roll(0, 30, 16, 60, 0.9), ...roll(480, 40, 16, 60, 0.9)], '1 1'],
  ['a flick back', [...roll(0, 10, 16, 60, 0.9), ...roll(160, 20, 16, -60, 0.9)], '1 -1'],
  ['a finger that only rests', roll(0, 4, 16, 1), ''],
])('%s', (_name, events, turns) => {
  const read = createWheelReader();
  expect(
    events
      .map(([time, delta]) => read(time, delta))
      .filter(Boolean)
      .join(' '),
  ).toBe(turns);
});
