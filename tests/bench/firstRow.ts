import type { Browser, Page } from '@playwright/test';
import { gzipSync } from 'node:zlib';
import { openPage, type Visitor } from './openPage';

/** Bytes, gzipped. */
export const MOST_CODE = 225_000;

const ROW = '[aria-label="Playlist name"]';

/** Notes when such an element is drawn, and when it can be seen: the logo lies over it for half a second at least. */
function watchFor(selector: string) {
  const look = () => {
    const name = document.querySelector(selector);
    if (name && !performance.getEntriesByName('drawn').length) performance.mark('drawn');
    const box = name?.getBoundingClientRect();
    const top = box && document.elementFromPoint(box.left + 5, box.top + box.height / 2);
    if (top && name?.contains(top)) performance.mark('seen');
    else requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

const timeSeen = (page: Page) =>
  page.waitForFunction(() => performance.getEntriesByName('seen')[0]?.startTime).then((time) => time.jsonValue());

interface Visit {
  slowed?: number;
  slow4G?: boolean;
  /** In place of the app's page. */
  html?: string;
  wanted?: string;
  visitor?: Visitor;
}

/**
 * A visit with an empty cache: how long until the first row, or whatever else is `wanted`, and how many bytes of code came
 * before it. Icons travel in scripts too, but nothing waits for them: whether they come before it is up to the network.
 */
export async function visit(
  browser: Browser,
  address: string,
  { slowed = 1, slow4G = false, html = '', wanted = ROW, visitor }: Visit = {},
) {
  const { page, slowDown, useSlow4G, close } = await openPage(browser, visitor);
  await page.addInitScript(watchFor, wanted);
  if (html) await page.route(address, (route) => route.fulfill({ contentType: 'text/html', body: html }));
  /** By its address: late code is fetched before it is imported, and travels once. */
  const scripts = new Map<string, Promise<number>>();
  page.on('response', (response) => {
    if (!response.url().endsWith('.js') || scripts.has(response.url())) return;
    const size = response.body().then(
      (script) => (script.includes('data:font/') ? 0 : gzipSync(script).length),
      () => 0,
    );
    scripts.set(response.url(), size);
  });
  await slowDown(slowed);
  if (slow4G) await useSlow4G();
  await page.goto(address, { waitUntil: 'commit' });
  const time = (await timeSeen(page))!;
  // What comes under the logo, or at the same moment as the row, was not waited for.
  const waitedFor = await page.evaluate(() => {
    const drawn = performance.getEntriesByName('drawn')[0]!.startTime;
    const loaded = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    return loaded.filter(({ responseEnd }) => responseEnd <= drawn).map(({ name }) => name);
  });
  const sizes = await Promise.all([...new Set(waitedFor)].map((name) => scripts.get(name)));
  const code = sizes.reduce<number>((sum, size = 0) => sum + size, 0);
  await close();
  return { time, code };
}
