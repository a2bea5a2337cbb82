import type { Browser } from '@playwright/test';
import { openPage, type Visitor } from './openPage';

const PAGES = 50;
/** Milliseconds after which nothing else is going to be asked for. */
const QUIET = 3000;

/**
 * Goes far down the notifications, and comes back to their tab on slow 4G. Tells how long the list goes on reading, during
 * which it grows no further, and how many requests it makes.
 */
export async function comeBack(browser: Browser, origin: string, visitor: Visitor) {
  const { page, useSlow4G, close } = await openPage(browser, visitor);
  const isOfList = (url: string) => url.includes('/push-notifications');
  let asked = 0;
  let answered = 0;
  let last = 0;
  page.on('request', (request) => {
    if (isOfList(request.url())) asked += 1;
  });
  page.on('requestfinished', (request) => {
    if (!isOfList(request.url())) return;
    answered += 1;
    last = Date.now();
  });
  const settle = async () => {
    while (answered < asked || Date.now() - last < QUIET) await page.waitForTimeout(50);
  };

  await page.goto(`${origin}/notifications`);
  await page.mouse.move(640, 500);
  while (asked < PAGES) {
    await page.mouse.wheel(0, 2000);
    await page.waitForTimeout(50);
  }
  await settle();

  await useSlow4G();
  asked = answered = 0;
  const start = Date.now();
  last = start;
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await settle();
  await close();
  return { time: last - start, requests: asked };
}
