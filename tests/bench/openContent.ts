/*
 * Times a card's press from inside the page: a click listener notes the event's time stamp, frames
 * are then checked until the title stands visible under `/content/`, and the span is left as a
 * `performance` measure. The listener has to be in place before the click, and the code outside
 * waits for the measure to appear.
 */
import type { Browser } from '@playwright/test';
import { openPage } from './openPage';

/** Presses a card on home. Tells how long after the press the content page shows its title. */
export async function openContent(browser: Browser, address: string, slowed: number) {
  const { page, slowDown, close } = await openPage(browser);
  await page.goto(address);
  const card = page.getByRole('button', { name: /^Video tile/ }).first();
  const title = (await card.getAttribute('aria-label'))!.replace('Video tile', '');
  // The code of the likely next screens comes once home is there.
  await page.waitForTimeout(7000);
  await slowDown(slowed);
  await page.evaluate((title) => {
    const shows = () => {
      const texts = document.evaluate(`//*[text()=${JSON.stringify(title)}]`, document, null, XPathResult.ORDERED_NODE_SNAPSHOT_TYPE);
      for (let at = 0; at < texts.snapshotLength; at += 1) {
        // `offsetParent` is null inside anything with `display: none`, so a title that is only
        // kept hidden doesn't count.
        if ((texts.snapshotItem(at) as HTMLElement).offsetParent) return true;
      }
      return false;
    };
    document.addEventListener(
      'click',
      ({ timeStamp }) => {
        const look = () => {
          if (window.location.pathname.startsWith('/content/') && shows()) performance.measure('title', { start: timeStamp });
          else requestAnimationFrame(look);
        };
        requestAnimationFrame(look);
      },
      { capture: true, once: true },
    );
  }, title);
  await card.click();
  // Without an entry `?.duration` is undefined, which keeps the wait going.
  const time = await page.waitForFunction(() => performance.getEntriesByName('title')[0]?.duration);
  const duration = (await time.jsonValue())!;
  await close();
  return duration;
}
