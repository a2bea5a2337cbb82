import { expect, test } from './app';
import { MOST_CODE, visit } from './bench/firstRow';
import { openTitles } from './bench/openTitles';

// Here everything travels packed, as it does to a viewer.
test.use({ extraHTTPHeaders: {} });

// One import too high up in the app brings a whole library in front of everybody's first row.
test('home shows its first row before too much code has been loaded', async ({ browser, demo }) => {
  const { code } = await visit(browser, `${demo.origin}/`);
  expect(code).toBeGreaterThan(0);
  expect(code).toBeLessThan(MOST_CODE);
});

// On a slow phone the rest takes as long again.
test('what a visitor comes for is drawn before what lies below it', async ({ desktop: page, demo }) => {
  const [title] = /(?<=<loc>)[^<]+\/content\/[^<]+/.exec(await (await fetch(`${demo.origin}/sitemap.xml`)).text())!;
  await page.addInitScript(() => {
    const count = (selector: string) => document.querySelectorAll(selector).length;
    // Is told after each drawing.
    const watch = new MutationObserver(() => {
      const rows = count('[aria-label="Playlist name"]');
      if (!rows && !count('[aria-label="Video title"]')) return;
      watch.disconnect();
      Object.assign(window, { rowsAtFirst: rows });
    });
    watch.observe(document, { childList: true, subtree: true });
  });
  const rowsAtFirst = () => page.evaluate(() => (window as unknown as { rowsAtFirst: number }).rowsAtFirst);
  const rows = page.getByLabel('Playlist name');
  for (const [address, expected] of [
    ['/', 1],
    [title, 0],
  ] as const) {
    await page.goto(address);
    await expect(rows.nth(expected)).toBeVisible();
    expect(await rowsAtFirst()).toBe(expected);
  }
});

// Whatever still moves or listens keeps the whole screen that it stood on.
test('titles that were opened and closed leave nothing behind', async ({ browser, demo }) => {
  const { elements } = await openTitles(browser, `${demo.origin}/`, 14);
  expect(elements).toBeLessThan(0.1);
});
