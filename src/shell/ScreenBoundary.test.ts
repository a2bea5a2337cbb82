/*
 * These tests drive the real ScreenBoundary around a child that throws MissingCode until its code
 * is said to be there, with fake timers standing for the five-second pause between looks. `open`
 * holds the one flag that both the child and its fetch read, so `comes` mends both at once. The
 * page renewal is replaced by a spy that answers false, which leaves the boundary to carry on in
 * its place.
 */
import { createElement } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../tests/unit/draw';
import { MissingCode } from '../component/UI/loadedScreen';
import { ScreenBoundary } from './ScreenBoundary';

/**
 * Hoisted, since the mock factory below is lifted above the imports and would otherwise read this
 * before it exists. False sends a second press on to draw again.
 */
const page = vi.hoisted(() => ({ renew: vi.fn(async (_how?: { byItself: boolean }) => false) }));
vi.mock('../services/environment/renewPage', () => ({ renewPage: page.renew }));
vi.mock('../component/UI/page/Notice', () => ({ Notice: 'Notice' }));

/** A screen whose code comes or not. */
function open(shown = true) {
  let isThere = false;
  const fetchCode = vi.fn(async () => {
    if (!isThere) throw new Error('no connection');
  });
  // It throws while rendering, as an error boundary doesn't catch what is rejected in a promise.
  const Screen = () => {
    if (!isThere) throw new MissingCode('no connection', fetchCode);
    return createElement('Films');
  };
  const { draw, leave } = createDrawing<object, { text?: string; retry?: () => Promise<void> } | undefined>(() =>
    createElement(ScreenBoundary, { shown } as never, createElement(Screen)),
  );
  const first = draw({});
  return {
    first,
    leave,
    fetchCode,
    comes: () => void (isThere = true),
    // The async advance also lets the promises between timers settle, so the drawing that follows
    // shows their outcome.
    after: async (seconds: number) => {
      await vi.advanceTimersByTimeAsync(seconds * 1000);
      return draw({});
    },
  };
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // The spy is shared by the tests, and its calls would add up.
  page.renew.mockClear();
});
afterEach(() => void vi.useRealTimers());

it('a screen whose code is missing comes with the connection, by itself', async () => {
  const screen = open();
  // Most often it is there in a moment.
  expect(screen.first).toBeUndefined();
  expect(await screen.after(1)).toMatchObject({ text: 'This page could not be opened' });
  // It may be of an earlier release, which only another page helps.
  expect(page.renew.mock.calls).toEqual([[{ byItself: true }]]);
  screen.comes();
  // Seven seconds after the start, so the look at five has found the code and stopped the
  // interval.
  expect(await screen.after(6)).toEqual({});
  const tries = screen.fetchCode.mock.calls.length;
  await screen.after(30);
  expect(screen.fetchCode).toHaveBeenCalledTimes(tries);
});

it('no page is loaded anew for a screen that nobody sees, nor asked for by one that has gone', async () => {
  const screen = open(false);
  // Time for looks at 0, 5 and 10 seconds, each of which fails and could have renewed the page.
  await screen.after(12);
  expect(page.renew).not.toHaveBeenCalled();
  const tries = screen.fetchCode.mock.calls.length;
  screen.leave();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(screen.fetchCode).toHaveBeenCalledTimes(tries);
});

it('a press tries in its place first, and then with another page', async () => {
  const screen = open();
  const press = async () => (await screen.after(1))!.retry!();
  await press();
  expect(page.renew).toHaveBeenCalledTimes(1);
  await press();
  expect(page.renew.mock.lastCall).toEqual([]);
});
