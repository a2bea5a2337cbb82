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
  // What every title needs stays from the first ones on.
  for (let index = 0; index < 6; index += 1) await visit(index);
  const before = await measure();
  for (let index = 0; index < count; index += 1) await visit(index);
  const after = await measure();
  await close();
  return { elements: after.elements / before.elements - 1, memory: after.memory / before.memory - 1 };
}
