/*
 * Checks when the browser's version takes the page's address for a launch link: only with a device
 * set and off the root path.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';

beforeEach(() => void vi.resetModules());
afterEach(() => {
  window.location.href = 'http://localhost:4000/';
  vi.unstubAllEnvs();
});

it.each([
  ['a browser', '', '/reels', null],
  ['a phone’s app by hand', 'android', '/', null],
  ['a phone’s app by a link', 'android', '/reels', 'http://localhost:4000/reels'],
])('whoever opens %s has come by that link or by none', async (_what, device, path, address) => {
  // Device and address go before the import, as the module decides once while it loads.
  vi.stubEnv('VANTOR_DEVICE', device);
  window.location.href = `http://localhost:4000${path}`;
  const { launchAddress } = await import('.');
  expect(await launchAddress.read()).toBe(address);
});
