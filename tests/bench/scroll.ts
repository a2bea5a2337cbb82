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
 * Scrolls a page down and up again. Tells how long frames took and how many seconds its main thread worked. With
 * `html` it is that page in place of the app's.
 */
export async function scroll(browser: Browser, address: string, { slowed = 1, html = '' } = {}) {
  const { page, slowDown, measure, close } = await openPage(browser);
  if (html) await page.route(address, (route) => route.fulfill({ contentType: 'text/html', body: html }));
  await page.goto(address);
  await page.getByLabel('Playlist name').first().waitFor();
  await page.waitForTimeout(2000);
  await page.mouse.move(640, 600);
  const height = await page.evaluate(() => Math.max(...Array.from(document.querySelectorAll('*'), ({ scrollHeight }) => scrollHeight)));

  const before = await measure();
  await slowDown(slowed);
  await page.evaluate(timeFrames);
  for (const direction of [1, -1]) {
    for (let done = 0; done < height; done += STEP) {
      await page.mouse.wheel(0, direction * STEP);
      await page.waitForTimeout(PAUSE);
    }
    await page.waitForTimeout(500);
  }
  const frames = await page.evaluate(() => (window as unknown as Timed).endFrames());
  await slowDown(1);
  const { work } = await measure();
  await close();
  return { frames, work: work - before.work };
}
