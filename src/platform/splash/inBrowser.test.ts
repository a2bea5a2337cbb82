/*
 * Runs the fade on fake time, with an element that never fires `transitionend`, so that only the
 * timeout can remove it.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { splash } from '.';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

it('the page’s splash fades once, and goes also where nothing moves', () => {
  vi.useFakeTimers();
  const element = Object.assign(new EventTarget(), { dataset: {}, style: {} as CSSStyleDeclaration, remove: vi.fn() });
  // One entry for each call of `hide`: no element first, then the same one twice.
  const found = [null, element, element];
  vi.stubGlobal('document', { getElementById: () => found.shift() });
  // A page may come without one.
  splash.hide();
  splash.hide();
  // A mark that a second fade would overwrite.
  element.style.opacity = 'fading';
  splash.hide();
  expect([element.style.opacity, element.style.pointerEvents]).toEqual(['fading', 'none']);
  vi.advanceTimersByTime(600);
  expect(element.remove).not.toHaveBeenCalled();
  vi.advanceTimersByTime(200);
  expect(element.remove).toHaveBeenCalledTimes(1);
});
