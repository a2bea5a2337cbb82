import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../../tests/unit/draw';
import { useSnapping } from './useSnapping';

const WIDTH = 100;
/** Somewhere in the middle of a page. */
const finger = (pageX: number, down = 0) => ({ pageX, pageY: 300 + down });

/** Three slides, one of which fills the window. */
function showSlides(autoplay = 0) {
  // Replaced at each drawing, because the hook's functions hold the ends known at that drawing;
  // does() thus reaches the newest ones.
  let carousel!: ReturnType<typeof useSnapping>;
  const rested: number[] = [];
  const options = {
    count: 3,
    itemWidth: WIDTH,
    inView: 1,
    whole: 1,
    lastOffset: 200,
    furthest: 2,
    firstItem: 0,
    comesRound: true,
    autoplay,
  };
  const { draw, leave } = createDrawing(() => {
    carousel = useSnapping({ ...options, onSnapToItem: (index) => void rested.push(index) });
    return null;
  });
  draw({});
  let offset = 0;
  const scrollTo = ({ x }: { x: number }) => carousel.follow({ contentOffset: { x: (offset = x) } } as never);
  carousel.scroller.current = { scrollTo } as never;
  return {
    leave,
    rested,
    scrollTo,
    does: (act: (now: typeof carousel) => void) => act(carousel),
    // The offset is read after the time has passed, and divided by the width: 200 gives slide 2.
    after: async (seconds: number) => (await vi.advanceTimersByTimeAsync(seconds * 1000), offset / WIDTH),
  };
}

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('slides move by themselves and begin anew at their end, but under nobody’s hand', async () => {
  const { after, does, leave, rested, scrollTo } = showSlides(5000);
  // The extra half second puts each reading after the step and its 100 ms of rest, so the rests
  // are complete too.
  expect([await after(5.5), await after(5), await after(5)]).toEqual([1, 2, 0]);
  expect(rested).toEqual([1, 2, 0]);

  const ways: [string, (isThere: boolean) => void][] = [
    ['a mouse', (isThere) => does(({ hover }) => hover(isThere))],
    ['the keyboard', (isThere) => does(({ focus }) => focus(isThere ? 0 : undefined))],
    ['a finger', (isThere) => does(({ hold }) => hold(isThere, finger(0)))],
  ];
  // The timer runs on while somebody is there, but its steps are skipped; the next one after they
  // leave moves the row.
  for (const [name, come] of ways) {
    come(true);
    expect(await after(20), name).toBe(0);
    come(false);
  }
  expect(await after(5)).toBe(1);

  // Moved by hand, they stay a little longer.
  scrollTo({ x: 0 });
  // A move by hand puts the next step off to 3 + 5 = 8 seconds: none after 7, one by 9.
  expect([await after(7), await after(2)]).toEqual([0, 1]);
  leave();
  expect(await after(20)).toBe(1);
});

it('a push beyond the last slide comes round to the first, and no other movement does', async () => {
  const { after, does, scrollTo } = showSlides();
  const swipe = async (from: ReturnType<typeof finger>, to: typeof from) => {
    scrollTo({ x: 200 });
    await after(1);
    does(({ hold }) => hold(true, from));
    does(({ hold }) => hold(false, to));
    return after(1);
  };
  // To count, a push must go left by more than 8 and by more than it goes up or down. These fail
  // in turn: to the right, 20 left against 90 down, and 5 left. The last goes 80 left against 10.
  expect(await swipe(finger(200), finger(300))).toBe(2);
  expect(await swipe(finger(200), finger(180, 90))).toBe(2);
  expect(await swipe(finger(200), finger(195))).toBe(2);
  expect(await swipe(finger(200), finger(120, 10))).toBe(0);
});
