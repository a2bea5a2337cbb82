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

// Whatever still moves or listens keeps the whole screen that it stood on.
test('titles that were opened and closed leave nothing behind', async ({ browser, demo }) => {
  const { elements } = await openTitles(browser, `${demo.origin}/`, 14);
  expect(elements).toBeLessThan(0.1);
});
