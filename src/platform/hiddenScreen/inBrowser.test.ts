/*
 * Tries when a screen that shows again takes the focus back. Each row tells whether the place was
 * inside the screen, whether it is a text field, and whether the focus is free by then.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { hiddenScreen } from '.';

afterEach(() => void vi.unstubAllGlobals());

it.each([
  ['a button of the screen has the keyboard back', true, false, true, 1],
  ['a field would bring up a phone’s own', true, true, true, 0],
  ['what stands elsewhere has kept it', false, false, true, 0],
  ['whoever is at something by then stays there', true, false, false, 0],
])('when a hidden screen shows again, %s', (_what, isInside, isField, isFree, times) => {
  const body = {};
  const place = { focus: vi.fn(), matches: () => isField };
  const page = { body, activeElement: place as object };
  vi.stubGlobal('document', page);
  const giveBack = hiddenScreen.holdFocus({ contains: () => isInside } as never);
  // The browser puts the focus on the body when nothing else has it.
  page.activeElement = isFree ? body : {};
  giveBack();
  expect(place.focus).toHaveBeenCalledTimes(times);
});
