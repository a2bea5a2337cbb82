import { expect, test } from './app';
import { ask, harbour, hears, journeys, kept, keyOf, playing, signIn } from './playerJourneys';

journeys();

test('a closed tab keeps the place too', async ({ desktop: page, demo }) => {
  await signIn(page, demo);
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await hears(page, { videoId: harbour._id });
  await ask(playing(page), 'seek', 200);
  await page.close({ runBeforeUnload: true });
  await expect.poll(() => kept(demo)).toEqual([expect.stringMatching(`${harbour._id} at 20[0-3]`)]);
});

test('only the player itself is listened to', async ({ desktop: page }) => {
  await page.goto('/more');
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await hears(page, { videoId: harbour._id });
  await page.evaluate(() => {
    window.postMessage({ backButtonClick: true }, '*');
    const stranger = document.body.appendChild(document.createElement('iframe'));
    stranger.srcdoc = '<script>parent.postMessage({ backButtonClick: true }, "*")</script>';
  });
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/\/watch\//);
});

test('a player address that is a script is not opened', async ({ desktop: page, demo }) => {
  await demo.put('content', harbour._id, { webhookResponse: { playerUrl: 'javascript:parent.harmed=1//' } });
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  expect(await page.evaluate(() => (window as { harmed?: number }).harmed)).toBeUndefined();
});

test('a lost connection can be tried again', async ({ desktop: page }) => {
  await page.route('**/drives/videos/**', (route) => route.abort());
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await expect(page.getByText('This video can’t be played right now.')).toBeVisible({ timeout: 20000 });
  await page.unroute('**/drives/videos/**');
  await page.getByRole('button', { name: 'Try again' }).click();
  await hears(page, { videoId: harbour._id });
});
