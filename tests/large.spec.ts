/*
 * Checks long lists against a demo server started with `--large`: what is asked for, what is drawn
 * and where the reader stands. The server belongs to the worker, and the tests read its log of
 * requests to see how much the app fetched. They clear that log with `demo.forget()` before the
 * step they want to measure, so counts begin at zero there. Scrolling goes on until a condition
 * holds, and positions are measured in the page itself.
 */
import type { Page } from '@playwright/test';
import { Demo, expect, scrollUntil, signInAs, test as base } from './app';
import { startServer } from './startServer';

/** A customer whose catalogue has no end. */
const test = base.extend<object, { server: Demo }>({
  server: [
    async ({ device }, use) => {
      // What stands before `use` sets the server up, and what follows it runs when the worker is
      // done. With worker scope one server serves several tests in turn.
      const { origin, stop } = await startServer(device, '--large');
      await use(new Demo(origin));
      stop();
    },
    { scope: 'worker' },
  ],
});

/**
 * Only the event is sent and the tab stays visible all the while, so a listener finds the state of
 * a tab that has just come back.
 */
const returnToTab = (page: Page) => page.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')));

test('whoever keeps 1,500 titles waits for those that show', async ({ desktop: page, demo }) => {
  // The two counts differ by one sign in the path: `watch_later` with an underscore is the newest
  // part, `watch-later` with a hyphen the whole list.
  const asked = async () => {
    const paths = (await demo.requests()).map(({ path }) => path);
    return {
      newest: paths.filter((path) => path.includes('watch_later')).length,
      all: paths.filter((path) => /watch-later/.test(path)).length,
    };
  };
  const [asha] = await demo.records<{ watchLater: string[] }>('users');
  const titles = new Map((await demo.records<{ _id: string; title: string }>('content')).map(({ _id, title }) => [_id, title]));
  // `last` is the oldest kept title, at the end of the list. `far` is the 401st, deep enough that
  // it has to be scrolled to.
  const [last, far] = [asha!.watchLater.at(-1)!, asha!.watchLater[400]!];
  // The exact name keeps a title apart from a longer one that begins with the same words.
  const tile = (id: string) => page.getByRole('button', { name: `Video tile${titles.get(id)}`, exact: true });

  await signInAs(page, demo);
  await page.goto('/');
  await expect(page.getByLabel('Playlist name').filter({ hasText: 'My List' })).toBeVisible();
  await returnToTab(page);
  // Opening the home screen and coming back to the tab may ask for the newest titles, but neither
  // may fetch the whole list.
  await expect.poll(asked).toEqual({ newest: 2, all: 0 });

  await demo.forget();
  await page.goto('/my-list');
  await expect(tile(asha!.watchLater[0]!)).toBeVisible();
  await scrollUntil(page, 500, () => tile(far).isVisible());
  // With some 1,500 titles kept, fewer than 1,000 elements in all means that tiles far from the
  // window are not in the document.
  expect(await page.locator('*').count()).toBeLessThan(1000);
  expect(await asked()).toEqual({ newest: 1, all: 1 });
  await tile(far).click();
  await expect(page).toHaveURL(/\/content\//);
  await page.goBack();
  await expect(tile(far)).toBeInViewport();

  // Its page knows that it is kept, though it is the oldest one.
  await page.goto(`/content/-/v-${last}-x`);
  await expect(page.getByRole('button', { name: 'My List', pressed: true }).first()).toBeVisible();
});

/** Which of such things the window shows, and the longest stretch in it without a picture. */
const shown = (page: Page, things: string) =>
  page.evaluate((things) => {
    // The upper 80 pixels count as covered, so things that end there are not seen.
    const bar = 80;
    const seen = (selector: string) =>
      [...document.querySelectorAll<HTMLElement>(selector)]
        .map((one) => ({ name: `${one.ariaLabel} ${one.innerText}`, ...(one.getBoundingClientRect().toJSON() as DOMRect) }))
        .filter(({ top, bottom }) => bottom > bar && top < innerHeight)
        .sort((a, b) => a.top - b.top);
    // Sweeps down the pictures, sorted by their top. In a window 900 high, pictures at 100–300 and
    // 350–600 leave gaps of 20, 50 and 300, so `hole` is 300. The entry at `innerHeight` closes
    // the last gap, and the larger `end` is kept because pictures stand side by side.
    let [end, hole] = [bar, 0];
    for (const { top, bottom } of [...seen('img'), { top: innerHeight, bottom: innerHeight }]) {
      hole = Math.max(hole, top - end);
      end = Math.max(end, bottom);
    }
    return { things: seen(things), hole };
  }, things);

test('whatever becomes of a window, it is full, and of what somebody looked at', async ({ desktop: page, demo }) => {
  await signInAs(page, demo);
  for (const [address, things] of [
    ['/my-list', '[aria-label^="Video tile"]'],
    ['/', '[aria-label="Playlist name"]'],
  ] as const) {
    // Starting at a height of 420 makes the step to 1600 reveal much space that needed no pictures
    // before.
    await page.setViewportSize({ width: 1280, height: 420 });
    await page.goto(address);
    await expect(page.getByRole('button', { name: /^Video tile/ }).first()).toBeVisible();
    // Until then it looks for what is near anyway.
    await page.waitForTimeout(2000);
    // Set at the first size, after scrolling, and looked for at the three sizes that follow.
    let looked: string | undefined;
    for (const [name, width, height] of [
      ['higher', 1280, 1600],
      ['narrower', 700, 900],
      ['a phone', 390, 844],
      ['turned', 844, 390],
    ] as const) {
      await page.setViewportSize({ width, height });
      // Under 120 pixels leaves room for a row's heading or margin, but not for a missing row.
      await expect.poll(async () => (await shown(page, things)).hole, `${address} ${name}`).toBeLessThan(120);
      if (looked)
        await expect.poll(async () => (await shown(page, things)).things.map(({ name }) => name), `${address} ${name}`).toContain(looked);
      if (looked) continue;
      // Every element is asked, so the test need not know which one scrolls.
      const hasGone = () => page.evaluate(() => [...document.querySelectorAll('*')].some(({ scrollTop }) => scrollTop > 4000));
      await scrollUntil(page, 400, hasGone);
      // A card under it stands a little higher than its row.
      await page.mouse.move(1, 1);
      await page.waitForTimeout(500);
      // The list also holds things partly under the bar. The first one that begins below it is
      // what the reader has in view.
      looked = (await shown(page, things)).things.find(({ top }) => top > 80)!.name;
    }
  }
  // Another channel begins with its beginning. Under the mouse the side menu may have opened.
  await page.mouse.move(600, 300);
  await page.getByRole('tab', { name: 'Series', exact: true }).first().click();
  await expect(page.getByRole('tab', { name: 'Series', selected: true }).first()).toBeVisible();
  await expect.poll(() => page.evaluate(() => Math.max(...[...document.querySelectorAll('*')].map(({ scrollTop }) => scrollTop)))).toBe(0);
});

test('whoever comes back to the middle of a long list finds that up to date, and the rest when they come to it', async ({
  desktop: page,
  demo,
}) => {
  // The page numbers in the order they were asked for, since the log was last cleared.
  const pages = async () =>
    (await demo.requests()).filter(({ path }) => path.includes('push-notifications')).map(({ query }) => Number(query.pageNum));
  const [newest] = await demo.records<{ _id: string; createdAt: string }>('notifications');
  await signInAs(page, demo);
  await page.goto('/notifications');
  await expect(page.getByText('Heist on Marine Drive is in the cinema').first()).toBeVisible();
  await scrollUntil(page, 1500, async () => (await pages()).length > 12);
  // Whoever comes back while the next page is on its way is answered by that one.
  let count = 0;
  // The left `count` is read before the assignment replaces it, so this compares two readings 500
  // ms apart and is true once no request came between them.
  await expect.poll(async () => count === (count = (await pages()).length), { intervals: [500] }).toBe(true);

  // The newest notice changes, which stands at the top while the reader is more than a dozen pages
  // down.
  await demo.put('notifications', newest!._id, { title: 'Said in another way.', createdAt: new Date().toISOString() });
  await demo.forget();
  await returnToTab(page);
  await expect.poll(pages).not.toEqual([]);
  // Gives further requests time to arrive, or the upper bound below would prove little.
  await page.waitForTimeout(1500);
  const again = await pages();
  expect(again.length).toBeLessThan(6);
  // The refresh begins where the reader stands, beyond page 5, and not at the first page.
  expect(again[0]).toBeGreaterThan(5);

  // A negative step scrolls up. The new words appear once the reader gets to the top.
  await scrollUntil(page, -3000, () => page.getByText('Said in another way.').isVisible());
});
