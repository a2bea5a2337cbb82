/*
 * Watches which video plays in a page set up as an Android phone, and what stops it: a hidden page
 * or the share sheet. Both tests ask the page itself, through a helper that returns the first
 * unpaused video, or an empty result when nothing plays. A second helper fakes hiding and showing,
 * so no real switch of apps is needed. Playback is confirmed before the page is hidden, or the
 * pause would prove nothing.
 */
import type { Page } from '@playwright/test';
import { expect, test } from './app';

test.use({ device: 'android' });

const film = (page: Page) =>
  page.evaluate(() => {
    // With every video paused, `find` gives undefined and the empty object steps in. The fields
    // are then undefined, which `toEqual({})` ignores.
    const { title, muted, src } = [...document.querySelectorAll('video')].find(({ paused }) => !paused) ?? {};
    return { title, muted, src: src?.split(':')[0] };
  });

/** What a page hears when the viewer leaves the browser, and comes back. */
const setHidden = (page: Page, isHidden: boolean) =>
  page.evaluate((isHidden) => {
    // This own property covers the browser's getter. It must be configurable, or the second call
    // would throw.
    Object.defineProperty(document, 'visibilityState', { configurable: true, get: () => (isHidden ? 'hidden' : 'visible') });
    document.dispatchEvent(new Event('visibilitychange'));
  }, isHidden);

test('a phone readies the first reels, plays them with sound, and waits for whoever has left the app', async ({ phone: page, demo }) => {
  const [first, second] = (await demo.records<{ title: string; isReel?: boolean }>('content')).filter(({ isReel }) => isReel);
  await page.goto('/');
  const ready = () => page.evaluate(() => Object.keys(JSON.parse(localStorage.getItem('vantor:reels') ?? '{}')).length);
  await expect.poll(ready, { timeout: 40000 }).toBeGreaterThan(9);
  await page.getByRole('tab', { name: 'Reels' }).click();
  // From the playlist that lies on the phone.
  await expect.poll(() => film(page)).toEqual({ title: first!.title, muted: false, src: 'blob' });

  await setHidden(page, true);
  await expect.poll(() => film(page)).toEqual({});
  await setHidden(page, false);
  // A poll would pass at once, since the film is already paused. The wait leaves time for an
  // unwanted restart to show.
  await page.waitForTimeout(500);
  expect(await film(page)).toEqual({});
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await expect.poll(() => film(page)).toMatchObject({ title: first!.title });

  await page.getByRole('button', { name: 'Share' }).click();
  await page.getByText('More Options').click();
  const sheet = page.getByRole('dialog', { name: 'Share sheet' });
  await expect(sheet).toContainText(`${first!.title}. `);
  await sheet.getByRole('button', { name: 'Cancel' }).click();
  expect(await film(page)).toEqual({});
  await page.keyboard.press('Escape');

  await page.getByRole('tab', { name: 'Search' }).click();
  await page.goBack();
  await expect.poll(() => film(page)).toMatchObject({ title: first!.title });
  await page.keyboard.press('ArrowDown');
  await expect.poll(() => film(page)).toMatchObject({ title: second!.title });
});

test('an episode goes on from its place after another app', async ({ phone: page, demo }) => {
  const series = await demo.records<{ _id: string; isShortReel?: boolean }>('series');
  await page.goto(`/shorts-reels/${series.find(({ isShortReel }) => isShortReel)!._id}`);
  // The furthest position among all videos counts. Without a video it is minus infinity, so the
  // poll goes on.
  const second = () => page.evaluate(() => Math.max(...[...document.querySelectorAll('video')].map(({ currentTime }) => currentTime)));
  await expect.poll(second).toBeGreaterThan(2);
  await setHidden(page, true);
  await expect.poll(() => film(page)).toEqual({});
  await page.waitForTimeout(500);
  await setHidden(page, false);
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await expect.poll(() => film(page)).not.toEqual({});
  expect(await second()).toBeGreaterThan(2);
});
