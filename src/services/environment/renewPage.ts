import { inBrowser } from '../../platform/target';
import { reloadPage } from './pageConfiguration';

const PATIENCE = 3000;
/** What a new page has not mended waits so long for the next one, unless the viewer asks for it. */
const PAUSE = 60000;

const wasJustRenewed = () =>
  performance.now() < PAUSE &&
  (performance.getEntriesByType('navigation')[0] as PerformanceNavigationTiming | undefined)?.type === 'reload';

/**
 * Loads the page anew, at the same place, if its server answers; false when nothing came of it. It helps where code has
 * not arrived: a release may have taken it away, and Firefox never asks again for a file that failed with its page.
 */
export async function renewPage({ byItself = false } = {}): Promise<boolean> {
  if (!inBrowser || (byItself && wasJustRenewed())) return false;
  const question = fetch(window.location.href, { method: 'HEAD', cache: 'no-store', signal: AbortSignal.timeout(PATIENCE) });
  const isServed = await question.then(({ status }) => status < 500).catch(() => false);
  if (isServed) reloadPage();
  return isServed;
}
