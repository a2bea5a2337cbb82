/*
 * Tests how code that is loaded late behaves when it arrives, fails, or is no longer wanted. A
 * fake loader fails a set number of times, and a fake clock lets retries that take seconds pass at
 * once.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { Contained } from './Contained';
import { loadedPart, loadedScreen, MissingCode } from './loadedScreen';

// The clock must be faked before a test draws anything, or the pauses would run in real time.
beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});
afterEach(() => void vi.useRealTimers());

/** Code that comes at this try, the first being 0. */
const comesAt = (success: number) => {
  // Counted separately for each loader: with comesAt(1) the first call throws and the second
  // delivers, and with Infinity none does.
  let tries = 0;
  return vi.fn(async () => {
    if (tries++ < success) throw new Error('no connection');
    return { default: 'Films' as never };
  });
};
/**
 * The extra 20 ms let even moment() move the clock, and the async form also lets pending promises
 * settle on the way.
 */
const moment = (seconds = 0) => vi.advanceTimersByTimeAsync(seconds * 1000 + 20);

it('a screen’s code is fetched once for all who draw it, before it is needed where somebody thinks of it', async () => {
  const load = comesAt(0);
  const Screen = loadedScreen<{ name: string }>(load);
  const first = createDrawing<{ name: string }, object>(Screen);
  expect(first.draw({ name: 'a' })).toBeUndefined();
  await moment();
  expect(first.draw({ name: 'a' })).toEqual({ name: 'a' });
  expect(createDrawing<{ name: string }, object>(Screen).draw({ name: 'b' })).toEqual({ name: 'b' });
  expect(load).toHaveBeenCalledTimes(1);
});

it('a screen whose code does not come says so, and how to ask again', async () => {
  const Screen = loadedScreen(comesAt(1));
  let missing: unknown;
  const onFailure = (error: unknown) => void (missing = error);
  createDrawing(() => createElement(Contained, { onFailure } as never, createElement(Screen))).draw({});
  await moment();
  expect(missing).toBeInstanceOf(MissingCode);
  expect(await (missing as MissingCode).retry()).toBe('Films');
});

// With comesAt(3) three calls fail and the fourth delivers, which makes four calls, all within the
// 10.02 seconds that pass.
it('a part that a page can do without comes later, and is asked for by nobody who has left', async () => {
  const load = comesAt(3);
  const Part = loadedPart<object>(load);
  const { draw } = createDrawing<object, object | undefined>(Part);
  expect(draw({})).toBeUndefined();
  await moment(10);
  expect(draw({})).toEqual({});
  expect(load).toHaveBeenCalledTimes(4);

  const never = comesAt(Infinity);
  const left = createDrawing(loadedPart<object>(never));
  left.draw({});
  await moment(2);
  left.leave();
  // Counted after leaving, so that any later call would show up in the 100 seconds that follow.
  const tries = never.mock.calls.length;
  await moment(100);
  expect(never).toHaveBeenCalledTimes(tries);
});
