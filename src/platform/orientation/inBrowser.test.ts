/*
 * Resizes the test's window and checks which sizes count as a turn.
 */
import { expect, it, vi } from 'vitest';
import { orientation } from '.';

it('a window says when it has turned, and not each time that it is drawn larger', async () => {
  const resize = (innerWidth: number, innerHeight: number) => {
    Object.assign(window, { innerWidth, innerHeight });
    window.dispatchEvent(new Event('resize'));
  };
  resize(390, 800);
  const hear = vi.fn();
  const end = orientation.watch(hear);
  // At a height of 800 only 900 and the final 390 change the orientation: 400 and 1000 lie as the
  // width before them did.
  for (const width of [400, 900, 1000, 390]) resize(width, 800);
  expect(hear.mock.calls).toEqual([['landscape'], ['portrait']]);
  end();
  resize(900, 800);
  expect([hear.mock.calls.length, await orientation.current()]).toEqual([2, 'landscape']);
});
