import type { Browser, Page } from '@playwright/test';
import { gzipSync } from 'node:zlib';
import { openPage } from './openPage';

/** Bytes, gzipped. */
export const MOST_CODE = 212_000;

/** Notes when the name of a row can first be seen, with nothing lying over it. */
function watchForRow() {
  const look = () => {
    const name = document.querySelector('[aria-label="Playlist name"]');
    const box = name?.getBoundingClientRect();
    const top = box && document.elementFromPoint(box.left + 5, box.top + box.height / 2);
    if (top && name?.contains(top)) performance.mark('first row');
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

const rowTime = (page: Page) =>
  page.waitForFunction(() => performance.getEntriesByName('first row')[0]?.startTime).then((time) => time.jsonValue());

/**
 * A visit with an empty cache: how long until the first row, and how many bytes of code came before it. Icons travel in
 * scripts too, but no row waits for them: whether they come before it is up to the network.
 */
export async function visit(browser: Browser, address: string, { slowed = 1, slow4G = false, html = '' } = {}) {
  const { page, slowDown, useSlow4G, close } = await openPage(browser);
  await page.addInitScript(watchForRow);
  if (html) await page.route(address, (route) => route.fulfill({ contentType: 'text/html', body: html }));
  const scripts: Promise<number>[] = [];
  page.on('response', (response) => {
    if (!response.url().endsWith('.js')) return;
    scripts.push(
      response.body().then(
        (script) => (script.includes('data:font/') ? 0 : gzipSync(script).length),
        () => 0,
      ),
    );
  });
  await slowDown(slowed);
  if (slow4G) await useSlow4G();
  await page.goto(address, { waitUntil: 'commit' });
  const time = (await rowTime(page))!;
  const code = (await Promise.all(scripts)).reduce((sum, size) => sum + size, 0);
  await close();
  return { time, code };
}
