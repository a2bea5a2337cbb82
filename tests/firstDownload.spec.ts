import { expect, test } from './app';
import { MOST_CODE, visit } from './bench/firstRow';

// One import too high up in the app brings a whole library in front of everybody's first row.
test('home shows its first row before too much code has been loaded', async ({ browser, demo }) => {
  const { code } = await visit(browser, `${demo.origin}/`);
  expect(code).toBeGreaterThan(0);
  expect(code).toBeLessThan(MOST_CODE);
});
