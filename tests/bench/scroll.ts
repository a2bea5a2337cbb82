import type { Browser } from '@playwright/test';
import { openPage } from './openPage';

const STEP = 240;
const PAUSE = 32;

type Timed = { endFrames: () => number[] };

/** Runs in the browser. */
function timeFrames() {
  const frames: number[] = [];
  let last = performance.now();
  let request = 0;
  const next = (now: number) => {
    frames.push(now - last);
    last = now;
    request = requestAnimationFrame(next);
  };
  request = requestAnimationFrame(next);
  (window as unknown as Timed).endFrames = () => {
    cancelAnimationFrame(request);
    return frames;
  };
}

/**
 * Scrolls a page down and up again, twice. Tells how long frames took and how much memory stayed in use. With `html`
 * it is that page in place of the app's.
 */
export async function scroll(browser: Browser, address: string, { slowed = 1, html = '' } = {}) {
  const { page, session, slowDown, close } = await openPage(browser);
  if (html) await page.route(address, (route) => route.fulfill({ contentType: 'text/html', body: html }));
  await page.goto(address);
  await page.getByLabel('Playlist name').first().waitFor();
  await page.waitForTimeout(2000);
  await session.send('Performance.enable');
  await slowDown(slowed);
  await page.mouse.move(640, 600);

  const memory = async () => {
    await session.send('HeapProfiler.collectGarbage');
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find(({ name }) => name === 'JSHeapUsedSize')!.value;
  };
  const scrollBy = async (distance: number) => {
    for (let done = 0; done < Math.abs(distance); done += STEP) {
      await page.mouse.wheel(0, Math.sign(distance) * STEP);
      await page.waitForTimeout(PAUSE);
    }
    await page.waitForTimeout(500);
  };

  const height = await page.evaluate(() => Math.max(...Array.from(document.querySelectorAll('*'), ({ scrollHeight }) => scrollHeight)));
  const frames: number[] = [];
  const pass = async () => {
    // Counting memory stops the page for a while, so only the scrolling is timed.
    await page.evaluate(timeFrames);
    await scrollBy(height);
    await scrollBy(-height);
    frames.push(...(await page.evaluate(() => (window as unknown as Timed).endFrames())));
    return memory();
  };
  const [first, second] = [await pass(), await pass()];
  await close();
  return { frames, growth: second / first - 1 };
}
