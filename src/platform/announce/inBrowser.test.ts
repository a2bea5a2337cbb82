/*
 * Checks when `announce.screen` moves the focus to a screen's title, with a faked `document` that
 * says what has the focus.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { announce } from '.';

const body = {};
const titled = () => ({ tabIndex: 0, focus: vi.fn() });
const stands = (activeElement: unknown) => vi.stubGlobal('document', { body, activeElement });
afterEach(() => void vi.unstubAllGlobals());

it('whoever comes to a screen begins at its title, but not on a new page, nor where they are at something', () => {
  const titles = [titled(), titled(), titled(), titled()];
  // The order matters, as the module remembers whether a screen came before. In turn: a new page,
  // focus lost to the body, focus on something usable, focus inside an inert part.
  for (const [place, focused] of [body, body, { closest: () => null }, { closest: () => body }].entries()) {
    stands(focused);
    announce.screen(titles[place] as never, 'Home');
  }
  expect(titles.map(({ focus }) => focus.mock.calls.length)).toEqual([0, 1, 0, 1]);
  // Else it could not have the keyboard.
  expect(titles[1]!.tabIndex).toBe(-1);
});
