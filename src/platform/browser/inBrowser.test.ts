/*
 * Checks which of the browser's two ways an address takes.
 */
import { expect, it, vi } from 'vitest';
import { browser } from '.';

it.each([
  ['https://shop.example/', ['a tab', 'https://shop.example/', '_blank', 'noopener,noreferrer']],
  ['mailto:help@example.com', ['this one', 'mailto:help@example.com']],
])('%s opens where it leaves no empty tab behind', async (address, opened) => {
  // Both ways report to one mock under their own label, so a single comparison also shows that the
  // other was not used.
  const done = vi.fn();
  Object.assign(window, { open: (...given: string[]) => done('a tab', ...given) });
  Object.assign(window.location, { assign: (given: string) => done('this one', given) });
  await browser.open(address);
  expect(done.mock.calls).toEqual([opened]);
});
