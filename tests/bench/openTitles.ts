import type { Browser } from '@playwright/test';
import { openPage } from './openPage';

/** Opens one title after the other from home and goes back each time. Tells how much more the page holds after it. */
export async function openTitles(browser: Browser, address: string, count: number) {
  const { page, measure, close } = await openPage(browser);
  await page.goto(address);
  const cards = page.getByRole('button', { name: /^Video tile/ });
  await cards.first().waitFor();
  const visit = async (index: number) => {
    await cards.nth(index % 6).click();
    await page.waitForURL(/\/(content|music)\//);
    await page.waitForTimeout(600);
    await page.goBack();
    await cards.first().waitFor();
    await page.waitForTimeout(400);
  };
  /** The engine may keep one screen, whose sizes it was told last, until it hears of others: what stays for good is the least. */
  const visits = async (times: number) => {
    let least = { elements: Infinity, memory: Infinity };
    for (let index = 0; index < times; index += 1) {
      await visit(index);
      if (index < times - 3) continue;
      const { elements, memory } = await measure();
      least = { elements: Math.min(least.elements, elements), memory: Math.min(least.memory, memory) };
    }
    return least;
  };
  // What every title needs stays from the first ones on.
  const before = await visits(6);
  const after = await visits(count);
  await close();
  return { elements: after.elements / before.elements - 1, memory: after.memory / before.memory - 1 };
}
