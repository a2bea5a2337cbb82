import type { Browser } from '@playwright/test';
import { openPage } from './openPage';

/** Milliseconds that somebody watches each. */
const WATCHED = 400;

/**
 * Goes through the reels. Tells how long each takes from the end of the gesture until its picture moves, and how much
 * more the page holds in the end than after the first ten.
 */
export async function watchReels(browser: Browser, address: string, count: number) {
  const { page, measure, close } = await openPage(browser);
  await page.goto(address);
  await page.waitForFunction(() => document.querySelector('video')?.currentTime);

  const next = () =>
    page.evaluate(async () => {
      const hasArrived = new Promise((resolve) => document.addEventListener('scrollend', resolve, { capture: true, once: true }));
      document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowDown', bubbles: true }));
      await hasArrived;
      const arrived = performance.now();
      const moves = () => [...document.querySelectorAll('video')].some(({ paused, currentTime }) => !paused && currentTime > 0);
      while (!moves()) await new Promise(requestAnimationFrame);
      return performance.now() - arrived;
    });

  const waits: number[] = [];
  let early: Awaited<ReturnType<typeof measure>> | undefined;
  for (let at = 1; at < count; at += 1) {
    waits.push(await next());
    await page.waitForTimeout(WATCHED);
    if (at === 10) early = await measure();
  }
  const late = await measure();
  await close();
  return { waits, memory: late.memory / early!.memory - 1, elements: late.elements / early!.elements - 1 };
}
