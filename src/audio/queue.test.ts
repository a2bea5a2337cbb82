/*
 * Checks the order in which a queue plays: round in a circle, at random, and when shuffling is
 * switched midway. Each step returns a queue to go on from, so tests walk along by keeping the
 * latest one.
 */
import { describe, expect, it } from 'vitest';
import { currentOf, queueOf, step, withShuffle, type Queue } from './queue';

const letters = [...'abcdefghij'];
/**
 * Joins the tracks reached after each step; the one it starts on is not included.
 */
const follow = (queue: Queue<string>, steps: number[]) => {
  let now = queue;
  return steps.map((by) => currentOf((now = step(now, by)))).join('');
};

it.each([
  ['goes on in order, and from the last to the first', letters, 7, [1, 1, 1, 1], 'ijab'],
  ['goes back, and from the first to the last', letters, 1, [-1, -1, -1], 'aji'],
  ['plays a single track again', ['a'], 0, [1, -1], 'aa'],
])('%s', (_what, tracks, start, steps, played) => {
  expect(follow(queueOf(tracks, start, false), steps)).toBe(played);
});

it('has nothing to play in an empty list, or beyond its end', () => {
  expect(currentOf(queueOf([], 0, false))).toBeUndefined();
  expect(currentOf(queueOf([], 0, true))).toBeUndefined();
  expect(currentOf(step(queueOf([], 0, false), 1))).toBeUndefined();
  expect(currentOf(queueOf(['a'], 4, false))).toBeUndefined();
});

describe('in a random order', () => {
  // As many steps as tracks: the last one comes back to the pressed track, which completes the
  // set.
  const round = Array.from({ length: letters.length }, () => 1);

  it('plays the track that was pressed, and then every other one once', () => {
    for (let pressed = 0; pressed < letters.length; pressed += 1) {
      const queue = queueOf(letters, pressed, true);
      expect(currentOf(queue)).toBe(letters[pressed]);
      expect([...follow(queue, round)].sort()).toEqual(letters);
    }
  });

  it('keeps what plays when it is turned on and off, and then follows the list', () => {
    const list = queueOf(letters, 3, false);
    // A fixed number in place of chance, or the shuffled order might now and then equal the
    // list's.
    const shuffled = withShuffle(list, true, () => 0);
    expect([currentOf(shuffled), shuffled.at]).toEqual(['d', 3]);
    expect(follow(shuffled, round)).not.toBe(follow(list, round));
    const later = step(shuffled, 1);
    const back = withShuffle(later, false);
    expect(currentOf(back)).toBe(currentOf(later));
    // The remainder covers j, which a follows.
    expect(follow(back, [1])).toBe(letters[(letters.indexOf(currentOf(later)!) + 1) % letters.length]);
  });
});
