import type { Browser } from '@playwright/test';
import { openPage } from './openPage';

const STEP = 240;
const PAUSE = 32;

/** Scrolls home down and up again, twice. Tells how long frames took and how much memory stayed in use. */
export async function scroll(browser: Browser, address: string, slowed: number) {
  const { page, session, slowDown, close } = await openPage(browser);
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

  await page.evaluate(() => {
    const frames: number[] = ((window as unknown as { frames: number[] }).frames = []);
    let last = performance.now();
    const next = (now: number) => {
      frames.push(now - last);
      last = now;
      requestAnimationFrame(next);
    };
    requestAnimationFrame(next);
  });
  const height = await page.evaluate(() => Math.max(...Array.from(document.querySelectorAll('div'), ({ scrollHeight }) => scrollHeight)));
  const pass = async () => {
    await scrollBy(height);
    await scrollBy(-height);
    return memory();
  };
  const [first, second] = [await pass(), await pass()];
  const frames = await page.evaluate(() => (window as unknown as { frames: number[] }).frames);
  await close();
  return { frames, growth: second / first - 1 };
}
