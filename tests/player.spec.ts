import type { FrameLocator, Page } from '@playwright/test';
import { DESKTOP, expect, PHONE, test, type Demo } from './app';

const id = (number: number) => String(number).padStart(24, 'b');
const asha = { _id: id(1), username: 'asha.player@example.com', name: 'Asha', password: 'secret1', verified: true, status: 1 };

/** Without a file that plays, the player runs a clock of this length. */
const film = (number: number, title: string, rest: object = {}) => ({
  _id: id(number),
  title,
  type: 'video',
  isVideoFree: true,
  videoMetadata: { duration: 600 },
  webhookResponse: { playerUrl: `/embed6?video=${id(number)}`, duration: 600 },
  ...rest,
});
const harbour = film(2, 'The Harbour');
const paid = film(3, 'Behind the Wall', { isVideoFree: false, SVOD: true, trailerUrl: '/media/none.mp4' });
const adult = film(4, 'After Midnight', { isAdultContent: true });
const episodes = [1, 2].map((number) => film(10 + number, `Episode ${number}`));
const series = { _id: id(20), title: 'Two Rivers', seasons: [{ _id: id(21), title: 'Season 1', content: episodes.map(({ _id }) => _id) }] };

const keyOf = ({ _id }: { _id: string }) => `v-${_id}-x`;
const playing = (page: Page) => page.frameLocator('iframe[title]');
/** The place that the page was told to begin at, and what else its address says. */
const told = async (player: FrameLocator) => JSON.parse((await player.locator('#told').textContent()) ?? '{}') as Record<string, unknown>;
const demoOf = (player: FrameLocator, script: string) => player.locator('body').evaluate((_body, code) => void eval(code), script);
const leave = (player: FrameLocator) => player.getByRole('button', { name: 'Back', exact: true }).click();
const listChanges = async (demo: Demo) =>
  (await demo.requests()).filter(({ method, path }) => method !== 'GET' && path.startsWith('ott/continue-watching'));
const kept = async (demo: Demo) =>
  (await listChanges(demo)).map(({ method, body }) => {
    const { videoId, video } = (body ?? {}) as { videoId?: string; video?: { currentTime: number } };
    return method === 'DELETE' ? 'removed' : `${videoId} at ${video?.currentTime}`;
  });

test.beforeEach(async ({ demo }) => {
  for (const item of [harbour, paid, adult, ...episodes]) await demo.put('content', item._id, item);
  await demo.put('series', series._id, series);
  await demo.put('users', asha._id, { ...asha, continueWatching: [{ videoId: harbour._id, currentTime: 300 }] });
});

async function signIn(page: Page, demo: Demo) {
  const reply = await fetch(`${demo.origin}/api/ott/users/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ username: asha.username, password: asha.password }),
  });
  const { data } = (await reply.json()) as { data: { _id: string; token: string; deviceId: string } };
  await page.goto('/sitemap.xml');
  await page.evaluate((user) => {
    const entries = { 'vantor-secure:user': user, 'vantor-secure:authorization': user.token, 'vantor:deviceId': user.deviceId, 'vantor:userId': user._id };
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, JSON.stringify(value));
  }, data);
  await demo.forget();
}

function journeys() {
  for (const [name, viewport] of [['phone', PHONE], ['desktop', DESKTOP]] as const) {
    test(`a film goes on where it was left, on a ${name}`, async ({ page, demo }) => {
      await page.setViewportSize(viewport);
      await signIn(page, demo);
      await page.goto(`/content/the-harbour/${keyOf(harbour)}`);
      await page.getByRole('button', { name: /Resume/ }).click();
      await expect.poll(() => told(playing(page))).toMatchObject({ query: expect.stringContaining('startTime=300'), userId: asha._id, videoId: harbour._id });
      await expect(page).toHaveTitle(/^The Harbour/);

      await demoOf(playing(page), 'demo.seek(61)');
      await leave(playing(page));
      await expect(page).toHaveURL(/\/content\//);
      await expect.poll(() => kept(demo)).toEqual([expect.stringMatching(`${harbour._id} at 6[1-3]`)]);

      await page.getByRole('button', { name: /Resume/ }).click();
      await expect.poll(async () => (await told(playing(page))).query).toMatch(/startTime=6[1-3]&/);
    });
  }

  test('closing a film before its player has said anything leaves the old place', async ({ phone: page, demo }) => {
    await signIn(page, demo);
    await page.goto(`/content/the-harbour/${keyOf(harbour)}`);
    await page.route('**/embed6?**', (route) => route.fulfill({ contentType: 'text/html', body: '<title>Empty</title>' }));
    await page.getByRole('button', { name: /Resume/ }).click();
    await expect(playing(page).locator('body')).toBeAttached();
    await page.goBack();
    await expect(page).toHaveURL(/\/content\//);
    await page.waitForTimeout(1500);
    expect(await listChanges(demo)).toEqual([]);
  });

  test('after an episode the next one waits in the list', async ({ phone: page, demo }) => {
    await signIn(page, demo);
    await page.goto(`/watch/two-rivers/e-${episodes[0]!._id}-${id(21)}-${series._id}-x`);
    await expect.poll(() => told(playing(page))).toMatchObject({ videoId: episodes[0]!._id });
    await demoOf(playing(page), 'demo.seek(580)');
    await leave(playing(page));
    await expect.poll(() => kept(demo)).toEqual(['removed', `${episodes[1]!._id} at 0.1`]);
  });

  test('who may not watch is led to the sign-in and back out of it, yet sees the trailer', async ({ phone: page }) => {
    await page.goto('/more');
    await expect(page.getByRole('tab', { name: 'More' })).toBeVisible();
    await page.goto(`/watch/behind-the-wall/${keyOf(paid)}`);
    await expect(page).toHaveURL(/\/login$/);
    await page.getByRole('button', { name: 'Back' }).last().click();
    await expect(page).not.toHaveURL(/\/(watch|login)/);

    await page.goto(`/watch/behind-the-wall/${keyOf(paid)}?trailer=true`);
    await expect.poll(async () => (await told(playing(page))).query).toContain('hide=pip,play,full_screen');
  });

  test('a film for adults waits for the viewer to agree', async ({ phone: page }) => {
    await page.goto(`/watch/after-midnight/${keyOf(adult)}`);
    await expect(page.getByText('Maturity 18+')).toBeVisible();
    await page.getByRole('button', { name: 'Ok' }).click({ force: true });
    await expect(page.locator('iframe')).toHaveCount(0);
    await page.getByRole('checkbox').click();
    await page.getByRole('button', { name: 'Ok' }).click();
    await expect(page.locator('iframe')).toBeVisible();
  });
}

test.describe('in a browser', () => {
  journeys();

  test('only the player itself is listened to', async ({ desktop: page }) => {
    await page.goto('/more');
    await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
    await expect.poll(() => told(playing(page))).toMatchObject({ videoId: harbour._id });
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
    await expect.poll(() => told(playing(page))).toMatchObject({ videoId: harbour._id });
  });
});

test.describe('on an Android phone', () => {
  test.use({ device: 'android' });
  journeys();

  test('brightness, volume and the small window follow the player', async ({ phone: page }) => {
    await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
    const player = playing(page);
    await expect.poll(() => told(player)).toMatchObject({ query: expect.stringContaining('cpip=1'), videoId: harbour._id });
    const dimming = () => page.evaluate(() => document.documentElement.style.filter);

    await demoOf(player, 'demo.send({ currentBrightnes: 0.5, currentVolume: 0.4 })');
    await expect.poll(dimming).toBe('brightness(0.6)');
    expect(await page.evaluate(() => sessionStorage.getItem('vantor:volume'))).toBe('0.4');
    await page.evaluate(() => window.dispatchEvent(new CustomEvent('vantor:volume', { detail: 0.8 })));
    await expect.poll(() => told(player)).toMatchObject({ setVolume: '0.8' });

    await player.getByRole('button', { name: 'Picture in picture' }).click();
    await page.getByRole('button', { name: 'Back to the whole screen' }).click();
    await leave(player);
    await expect.poll(dimming).toBe('');
  });
});
