/*
 * Drives the app on an emulated Android phone through its embedded frames: the quiz, the film
 * player and the live stream, with a short last test for the leaderboard. The film tests first put
 * a record into the demo back end and then open the address that carries its id, since the page is
 * built from that record. What goes on inside a frame is checked from within, by messages noted
 * there or by the state of its video element.
 */
import { expect, signInAs, test } from './app';

test.use({ device: 'android' });

const id = 'e'.repeat(24);

test('the quiz learns who plays, and nobody else does', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { screens: { quiz: true } } });
  // An init script runs in every frame before the page's own scripts. The quiz's frame therefore
  // notes messages from the first one on, and starts with an empty list after each navigation.
  await page.addInitScript(() => {
    const heard: unknown[] = [];
    Object.assign(window, { heard });
    addEventListener('message', ({ data }) => heard.push(data));
  });
  await signInAs(page, demo);
  await page.goto('/');
  await page.getByRole('tab', { name: 'Quiz', exact: true }).click();
  const quiz = page.frameLocator('iframe[title="Quiz"]');
  await expect(quiz.getByText(/^Good luck, /)).toBeVisible();
  const heard = () => quiz.locator('body').evaluate(() => JSON.stringify((window as unknown as { heard: unknown[] }).heard));
  expect(await heard()).toContain('authorization');

  await quiz.getByRole('link', { name: 'About this quiz' }).click();
  await expect(quiz.getByText('outside of the reader')).toBeVisible();
  // Nothing can be polled for when nothing should come, so a late message gets half a second to
  // arrive.
  await page.waitForTimeout(500);
  expect(await heard()).not.toContain('authorization');
});

test('the bridge in the player asks for the whole screen and tells where the film stands', async ({ phone: page, demo }) => {
  const webhookResponse = { sourceUrl: '/media/films/dusk.mp4', duration: 48 };
  await demo.put('content', id, {
    title: 'The Rain',
    type: 'video',
    isNews: true,
    isVideoFree: true,
    description: '<p>It rained.</p>',
    webhookResponse,
  });
  await page.goto(`/news/the-rain/v-${id}-x`);
  await page.getByRole('button', { name: 'Play video' }).click();
  const player = page.frameLocator('iframe[src*="embed6"]');
  const corner = player.locator('body > div[style*="z-index: 100"]');
  await expect(corner).toBeVisible({ timeout: 15000 });
  await expect.poll(() => player.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(4);
  // The address must carry a time whose first digit is 3 to 9, so the corner is clicked soon after
  // the film has passed its fourth second.
  await corner.click();
  await expect(page).toHaveURL(/NewsFullScreen.*currentTime=[3-9]/);
  await page.evaluate(() => history.back());
  await expect(page).toHaveURL(/news\/the-rain/);
});

test('a stream that its viewer has muted stays so after a donation', async ({ phone: page, demo }) => {
  const webhookResponse = { sourceUrl: '/media/films/dusk.mp4', duration: 48 };
  await demo.put('content', id, {
    title: 'The Harbour, live',
    type: 'video',
    live: true,
    isVideoFree: true,
    donation: [{ _id: 'd', amount: 51 }],
    webhookResponse,
  });
  await signInAs(page, demo);
  await page.goto(`/live-stream?id=v-${id}-x`);
  const film = page.frameLocator('iframe[src*="embed6"]').locator('video');
  await expect.poll(() => film.evaluate(({ currentTime }: HTMLVideoElement) => currentTime)).toBeGreaterThan(3);
  // Both states are needed. The payment dialog mutes the film in either case, and only the round
  // with false shows that the sound comes back.
  for (const isMuted of [true, false]) {
    await film.evaluate(
      (_video, wanted) => (window as unknown as { player: { muted(isMuted: boolean): void } }).player.muted(wanted),
      isMuted,
    );
    await page.getByRole('button', { name: 'Show Your Appreciation' }).click();
    await expect(film).toHaveJSProperty('muted', true);
    await page.getByRole('dialog', { name: 'Payment' }).getByRole('button', { name: 'Back' }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);
    await expect(film).toHaveJSProperty('muted', isMuted);
  }
});

test('the leaderboard leads home', async ({ phone: page, demo }) => {
  // Playwright sets up a fixture only for a test that names it, and void counts as its use.
  void demo;
  await page.goto('/leaderboard');
  await expect(page.getByText('Quiz is over.')).toBeVisible();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect(page).toHaveURL(/\/$/);
});
