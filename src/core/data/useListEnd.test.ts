/*
 * Draws a component around useListEnd() and counts how often it asks for more, by scrolling and by
 * its own timer. Fake time lets each drawing settle: 500 ms outlast the 100 that the hook waits.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createDrawing } from '../../../tests/unit/draw';
import { useListEnd, type ListRest } from './useListEnd';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('a list goes on while its end is near, also when nobody can scroll any more, and rests after a failure', async () => {
  const more = vi.fn(async () => true);
  const see = vi.fn();
  let tell!: ReturnType<typeof useListEnd>;
  const { draw, leave } = createDrawing((rest: ListRest) => {
    tell = useListEnd(rest, ({ offset, window, content }) => content - offset - window < window);
    return null;
  });
  const rest = { hasMore: true, isReading: false, moreFailed: false, more, see };
  const asked = async (change: Partial<ListRest> = {}) => {
    draw({ ...rest, ...change });
    await vi.advanceTimersByTimeAsync(500);
    // Taking the calls out also sets the count back for the next drawing.
    return more.mock.calls.splice(0).length;
  };
  expect(await asked()).toBe(0);
  tell({ window: 100, content: 1000 });
  expect(more).not.toHaveBeenCalled();
  // 1000 - 850 - 100 leaves 50 below the window, less than one window.
  tell({ offset: 850 });
  expect(more).toHaveBeenCalledTimes(1);
  // From (850 - 100) / 1000 to (850 + 200) / 1000.
  expect(see).toHaveBeenLastCalledWith(0.75, 1.05);
  more.mockClear();
  // The next page comes, and it is short.
  expect(await asked({ isReading: true })).toBe(0);
  expect(await asked()).toBe(1);
  expect(await asked({ moreFailed: true })).toBe(0);
  tell({ offset: 860 });
  expect(more).not.toHaveBeenCalled();
  expect(await asked({ hasMore: false })).toBe(0);
  draw({ ...rest, isReading: true });
  draw(rest);
  // The last drawing has started a timer, which must end with the list.
  leave();
  await vi.advanceTimersByTimeAsync(500);
  expect(more).not.toHaveBeenCalled();
});
