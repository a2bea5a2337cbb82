/*
 * Sends addresses through the check to a mocked browser. A refused address and a rejected opening
 * both end in a warning, and the promise still resolves.
 */
import { expect, it, vi } from 'vitest';
import { openExternal } from './openExternal';

/**
 * Hoisted because `vi.mock` is moved above the imports, and its factory needs this object by then.
 */
const browser = vi.hoisted(() => ({ open: vi.fn(async (_address: string) => undefined) }));
vi.mock('../platform/browser', () => ({ browser }));

it('what leads out of the app opens there, what would run a script does not, and neither fails', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  for (const address of ['www.example.com/offer', 'javascript:harm()', undefined]) await openExternal(address);
  expect(browser.open.mock.calls).toEqual([['https://www.example.com/offer']]);
  browser.open.mockRejectedValue(new Error('No app for that'));
  await openExternal('tel:123');
  expect(warn).toHaveBeenLastCalledWith('The address could not be opened:', expect.any(Error));
});
