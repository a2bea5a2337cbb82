/*
 * Sends key and pointer events to the window, and tells from `dispatchEvent` whether a press was
 * taken: it returns false once a listener has called `preventDefault`, which works only on a
 * cancelable event.
 */
import { expect, it, vi } from 'vitest';
import { spaceKey } from '.';

it('the space bar pauses a film, unless somebody types, or walks through the buttons with the keyboard', () => {
  let isField = false;
  vi.stubGlobal('document', { activeElement: { matches: () => isField } });
  const toggle = vi.fn();
  const end = spaceKey.listen(toggle);
  const tell = (name: string, key?: string, repeat = false) =>
    window.dispatchEvent(Object.assign(new Event(name, { cancelable: true }), { key, repeat }));
  /** Whether the button that has the focus, or the page's scrolling, is left out. */
  const isTaken = (repeat?: boolean) => !tell('keydown', ' ', repeat);

  expect([isTaken(), isTaken(true)]).toEqual([true, false]);
  isField = true;
  expect(isTaken()).toBe(false);
  isField = false;
  tell('keydown', 'Tab');
  expect(isTaken()).toBe(false);
  tell('pointerdown');
  expect(isTaken()).toBe(true);
  end();
  expect(isTaken()).toBe(false);
  // The two are the very first press and the one after the pointer was used; the others left
  // `toggle` alone.
  expect(toggle).toHaveBeenCalledTimes(2);
});
