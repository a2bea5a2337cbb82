/*
 * Runs the browser's watcher against a bare EventTarget in the document's place, with a visibility
 * that the test sets by hand.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { background } from '.';

afterEach(() => void vi.unstubAllGlobals());

it('who watches hears that the page goes out of sight, and not that it comes back', () => {
  const page = Object.assign(new EventTarget(), { visibilityState: 'hidden' });
  vi.stubGlobal('document', page);
  const hear = vi.fn();
  const end = background.watch(hear);
  // Two of the three changes are to "hidden", hence two calls; after end() a further one adds
  // nothing.
  for (const state of ['hidden', 'visible', 'hidden']) {
    page.visibilityState = state;
    page.dispatchEvent(new Event('visibilitychange'));
  }
  expect(hear).toHaveBeenCalledTimes(2);
  end();
  page.dispatchEvent(new Event('visibilitychange'));
  expect(hear).toHaveBeenCalledTimes(2);
});
