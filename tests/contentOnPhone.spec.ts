/*
 * Opens films on a phone and in windows of tablet and lying-phone size, and checks that sharing,
 * playing and appreciating are within reach. Each test puts its film under the same id before it
 * opens that film's address. Sharing goes full circle: the link is read out of the sheet's text
 * and then opened like any address.
 */
import { expect, test } from './app';

test.use({ device: 'android' });

const id = 'd'.repeat(24);

test('a phone shares through its own sheet, and the link opens what was shared', async ({ phone: page, demo }) => {
  await demo.put('content', id, { title: 'The Rain', type: 'video', isNews: true, newsSummary: 'It rained.' });
  await demo.configure({ appUrl: demo.origin, theme: { playerPage: 4, shareOnlyUrl: null } });
  await page.goto(`/content/the-rain/v-${id}-x`);
  await page.getByRole('button', { name: 'Share' }).click();
  const sheet = page.getByRole('dialog', { name: 'Share sheet' });
  await expect(sheet).toContainText('The Rain. ');
  // Takes the first run without blanks from "http" on in the sheet's last paragraph. As appUrl is
  // the demo's own origin, the link can be opened here.
  const link = /http\S+/.exec((await sheet.locator('p').last().textContent()) ?? '')?.[0] ?? '';
  await sheet.getByRole('button', { name: 'Cancel' }).click();
  await expect(sheet).toHaveCount(0);
  await page.goto(link);
  await expect(page.getByText('It rained.')).toBeVisible();
});

test('a tablet and a phone that lies down show what can be done, and not a picture alone', async ({ page, demo }) => {
  await demo.put('content', id, { title: 'The Rain', type: 'video', isVideoFree: true });
  for (const layout of [0, 4]) {
    await demo.configure({ theme: { playerPage: layout } });
    for (const viewport of [
      { width: 820, height: 1180 },
      { width: 844, height: 390 },
    ]) {
      await page.setViewportSize(viewport);
      // Loaded anew for each size, so two layouts and two windows make four visits.
      await page.goto(`/content/the-rain/v-${id}-x`);
      await expect(page.getByRole('button', { name: 'Play video' })).toBeInViewport({ ratio: 0.5 });
    }
  }
});

test('a tablet that lies down shows home’s first row, and what can be done under a live stream', async ({ page, demo }) => {
  await page.setViewportSize({ width: 1180, height: 820 });
  await page.goto('/');
  await expect(page.getByRole('heading', { name: 'New this month' })).toBeInViewport();

  const webhookResponse = { sourceUrl: '/media/films/dusk.mp4', duration: 48 };
  await demo.put('content', id, { title: 'The Rain, live', type: 'video', live: true, isVideoFree: true, webhookResponse });
  await page.goto(`/live-stream?id=v-${id}-x`);
  await page.getByRole('button', { name: 'Show Your Appreciation' }).click();
  // Nobody has signed in, so the press has to lead to the login page.
  await expect(page).toHaveURL(/\/login/);
});
