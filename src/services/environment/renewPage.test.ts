/*
 * Checks when renewPage reloads the page and when it leaves it alone. Each row sets how the page
 * was loaded, its age, who asks and what the server answers; the result and the number of reloads
 * must then agree.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { renewPage } from './renewPage';

// Without this, renewPage could return false before it asks the server.
vi.mock('../../platform/target', async (load) => ({ ...(await load<object>()), inBrowser: true }));
afterEach(() => void vi.unstubAllGlobals());

const MINUTE = 60000;
// An age of 5000 lies within the pause of 60000 and 2 * MINUTE, 120000, beyond it. A status of
// undefined makes fetch fail.
it.each([
  ['whose code did not come is loaded anew', 'navigate', 5000, true, 200, true],
  ['that is none any more too: it says so', 'navigate', 5000, true, 404, true],
  ['stays while its server is in trouble', 'navigate', 5000, true, 503, false],
  ['stays without a connection', 'navigate', 5000, false, undefined, false],
  ['that this has not mended is not loaded for ever', 'reload', 5000, true, 200, false],
  ['is tried again after a while', 'reload', 2 * MINUTE, true, 200, true],
  ['is loaded anew whenever its viewer asks', 'reload', 5000, false, 200, true],
])('a page %s', async (_what, type, age, byItself, status, isRenewed) => {
  const reload = vi.fn();
  vi.stubGlobal('window', { location: { href: 'https://lumen.example/search', reload } });
  vi.stubGlobal('performance', { now: () => age, getEntriesByType: () => [{ type }] });
  vi.stubGlobal('fetch', async () => {
    if (!status) throw new TypeError('Failed to fetch');
    return new Response('', { status });
  });
  expect(await renewPage({ byItself })).toBe(isRenewed);
  expect(reload).toHaveBeenCalledTimes(Number(isRenewed));
});
