/*
 * Provides the films, the viewer and the steps for tests of the player, together with a set of
 * tests that a spec file registers by calling journeys. The app's page and the player's frame are
 * reached separately: playing finds the frame, hears reads what the player has been told, ask
 * calls into it, and moves proves that the film runs. On the other side, kept turns the recorded
 * requests into short lines about the viewer's list. The stored records come from a hook inside
 * journeys, so a spec file that uses them has to call it.
 */
import type { FrameLocator, Page } from '@playwright/test';
import { DESKTOP, expect, PHONE, signInAs, test, type Demo } from './app';

const id = (number: number) => String(number).padStart(24, 'b');
const asha = { _id: id(1), username: 'asha.player@example.com', name: 'Asha', password: 'secret1', verified: true, status: 1 };

const stream = '/media/streams/quiet-orbit/hls/playlist.m3u8';
/**
 * The rest is spread last, so it can override the defaults, as paid does to stop being free.
 */
const film = (number: number, title: string, rest: object = {}) => ({
  _id: id(number),
  title,
  type: 'video',
  isVideoFree: true,
  webhookResponse: { accessUrl: stream },
  ...rest,
});
export const harbour = film(2, 'The Harbour');
export const paid = film(3, 'Behind the Wall', { isVideoFree: false, SVOD: true, trailerUrl: '/media/films/dusk.mp4' });
const lanterns = film(5, 'Lanterns');
const adult = film(4, 'After Midnight', { isAdultContent: true });
/**
 * The numbers become id(11) and id(12), apart from the films' 2 to 5 and the series' 20 and 21.
 */
export const episodes = [1, 2].map((number) => film(10 + number, `Episode ${number}`));
export const series = {
  _id: id(20),
  title: 'Two Rivers',
  seasons: [{ _id: id(21), title: 'Season 1', content: episodes.map(({ _id }) => _id) }],
};

export const keyOf = ({ _id }: { _id: string }) => `v-${_id}-x`;
/** The player's page. */
export const playing = (page: Page) => page.frameLocator('iframe[title]');

/** Waits until the player has heard all of this; `query` is the address that it was opened by. */
export const hears = (page: Page, words: Record<string, unknown>) =>
  expect
    .poll(async () => JSON.parse((await playing(page).locator('#told').textContent()) || '{}') as Record<string, unknown>)
    .toMatchObject(words);
/** Waits until the film moves. */
export async function moves(page: Page) {
  const place = () =>
    playing(page)
      .locator('video')
      .evaluate(({ currentTime }: HTMLVideoElement) => currentTime);
  // Compares with the place at the time of the call: from 12.0 the film has to get past 12.2. A
  // film that stands still fails when the poll runs out, so call this only when it should be
  // playing.
  const before = await place();
  await expect.poll(place).toBeGreaterThan(before + 0.2);
}
const opened = (query: RegExp) => ({ query: expect.stringMatching(query) });
/** The page's door for tests: it reaches any moment of the film and says anything to the app. */
export const ask = (player: FrameLocator, what: 'seek' | 'send', value: unknown) =>
  player
    .locator('body')
    .evaluate(
      (_body, [name, given]) => (window as unknown as Record<'demo', Record<string, (value: unknown) => void>>).demo[name]!(given),
      [what, value] as const,
    );
/**
 * Presses Back inside the player's frame, not a button of the app around it.
 */
export const leave = (player: FrameLocator) => player.getByRole('button', { name: 'Back', exact: true }).click();
/**
 * Reading the list does not count; only requests that change it are kept, in the order in which
 * they were recorded.
 */
const listChanges = async (demo: Demo) =>
  (await demo.requests()).filter(({ method, path }) => method !== 'GET' && path.startsWith('ott/continue-watching'));
/** What the back end was told of the viewer's list. */
export const kept = async (demo: Demo) =>
  (await listChanges(demo)).map(({ method, body }) => {
    // A request may have no body, as a removal needs none, so an empty object stands in before the
    // fields are taken out.
    const { videoId, video } = (body ?? {}) as { videoId?: string; video?: { currentTime: number } };
    return method === 'DELETE' ? 'removed' : `${videoId} at ${video?.currentTime}`;
  });

async function fill(demo: Demo) {
  for (const item of [harbour, lanterns, paid, adult, ...episodes]) await demo.put('content', item._id, item);
  await demo.put('series', series._id, series);
  // The viewer starts out having left harbour at 300 seconds, which the resume tests rely on.
  await demo.put('users', asha._id, { ...asha, continueWatching: [{ videoId: harbour._id, currentTime: 300 }] });
}

export const signIn = (page: Page, demo: Demo) => signInAs(page, demo, asha.username, asha.password);

/** What a viewer does in the player, in a browser as on a phone. */
export function journeys() {
  // Runs for each test of the calling file, also for those written outside this function.
  test.beforeEach(({ demo }) => fill(demo));

  for (const [name, viewport] of [
    ['phone', PHONE],
    ['desktop', DESKTOP],
  ] as const) {
    test(`a film goes on where it was left, on a ${name}`, async ({ page, demo }) => {
      await page.setViewportSize(viewport);
      await signIn(page, demo);
      await page.goto(`/content/the-harbour/${keyOf(harbour)}`);
      await page.getByRole('button', { name: 'Play video' }).click();
      // The ampersand closes the number, so that 3000 would not pass for 300.
      await hears(page, { ...opened(/startTime=300&/), userId: asha._id, videoId: harbour._id });
      await expect(page).toHaveTitle(/^The Harbour/);

      await moves(page);
      await ask(playing(page), 'seek', 61);
      // Its page knows the place before the back end has told it.
      await demo.fault({ path: 'zemblo/drives/videos', delay: 8000, times: 1 });
      await leave(playing(page));
      await expect(page).toHaveURL(/\/content\//);
      // Sought was 61, and the film may have played on a little: 60 to 79 pass, as whole seconds
      // only, because the pattern ends right after two digits.
      await expect.poll(() => kept(demo)).toEqual([expect.stringMatching(`${harbour._id} at [67]\\d$`)]);

      await page.getByRole('button', { name: 'Play video' }).click();
      // The slowed answer must not bring back the old 300; the new place is already in the address
      // that opens the player.
      await hears(page, opened(/startTime=[67]\d&/));

      // Loaded anew in the middle, it goes on from there, and not from where it was opened.
      await moves(page);
      await ask(playing(page), 'seek', 200);
      await moves(page);
      await page.reload();
      await hears(page, opened(/startTime=2\d\d&/));
    });
  }

  test('one film after the other plays, also after a reload', async ({ phone: page, demo }) => {
    await signIn(page, demo);
    // Coming back to the first film shows that the player takes up each new film, even one that it
    // has played before.
    for (const item of [harbour, lanterns, harbour]) {
      await page.goto(`/content/title/${keyOf(item)}`);
      await page.getByRole('button', { name: 'Play video' }).click();
      await hears(page, { videoId: item._id });
      await moves(page);
    }
    await page.reload();
    await moves(page);
  });

  test('closing a film before its player has said anything leaves the old place', async ({ phone: page, demo }) => {
    await signIn(page, demo);
    await page.goto(`/content/the-harbour/${keyOf(harbour)}`);
    // An empty page stands in for the player, so the app never gets a place from it that could
    // replace the stored 300.
    await page.route('**/embed6?**', (route) => route.fulfill({ contentType: 'text/html', body: '<title>Empty</title>' }));
    await page.getByRole('button', { name: 'Play video' }).click();
    await expect(playing(page).locator('body')).toBeAttached();
    await page.goBack();
    await expect(page).toHaveURL(/\/content\//);
    // The list of changes is empty from the start, so a wrong request is given time to arrive
    // before the check.
    await page.waitForTimeout(1500);
    expect(await listChanges(demo)).toEqual([]);
  });

  test('a film that the back end could not tell of is there at the next try', async ({ phone: page, demo }) => {
    await signIn(page, demo);
    await page.goto(`/content/the-harbour/${keyOf(harbour)}`);
    await expect(page.getByText('Resume')).toBeVisible();
    // No number of times is given, so the fault is lifted by heal before the second try.
    await demo.fault({ path: 'zemblo/drives/videos', status: 500 });
    await page.getByRole('button', { name: 'Play video' }).click();
    const again = page.getByRole('button', { name: 'Try again' });
    await expect(again).toBeVisible();
    await demo.heal();
    await again.click();
    await hears(page, { videoId: harbour._id });
  });

  test('after an episode the next one waits in the list', async ({ phone: page, demo }) => {
    await signIn(page, demo);
    await page.goto(`/watch/two-rivers/e-${episodes[0]!._id}-${id(21)}-${series._id}-x`);
    await hears(page, { videoId: episodes[0]!._id });
    await moves(page);
    const length = await playing(page)
      .locator('video')
      .evaluate(({ duration }: HTMLVideoElement) => duration);
    // Twenty seconds before the end already count as having finished the episode.
    await ask(playing(page), 'seek', length - 20);
    await leave(playing(page));
    // The finished episode is removed first, and then the next one is entered at 0.1 seconds, so
    // that it waits in the list almost unplayed.
    await expect.poll(() => kept(demo)).toEqual(['removed', `${episodes[1]!._id} at 0.1`]);
  });

  test('who may not watch is led to the sign-in and back out of it, yet sees the trailer', async ({ phone: page }) => {
    await page.goto('/more');
    await expect(page.getByRole('tab', { name: 'More' })).toBeVisible();
    await page.goto(`/watch/behind-the-wall/${keyOf(paid)}`);
    await expect(page).toHaveURL(/\/login$/);
    // One step back has to pass over both the sign-in and the film that led to it; otherwise the
    // viewer would be sent to the sign-in again.
    await page.goBack();
    await expect(page).not.toHaveURL(/\/(watch|login)/);

    await page.goto(`/content/behind-the-wall/${keyOf(paid)}`);
    await page.getByRole('button', { name: 'Trailer' }).first().click();
    await hears(page, opened(/hide=pip,play,full_screen/));
    await moves(page);
  });

  test('a film for adults waits for the viewer to agree, and back leads to its page', async ({ phone: page, demo }) => {
    await page.goto('/more');
    await page.goto(`/content/after-midnight/${keyOf(adult)}`);
    const play = page.getByRole('button', { name: 'Play video' });
    // Both ways out of the question are tried in turn, and each must leave the film's page ready
    // for the next press.
    for (const leaveIt of [() => page.goBack(), () => page.getByRole('button', { name: 'Cancel' }).click()]) {
      await play.click();
      await expect(page.getByText('Maturity 18+')).toBeVisible();
      await leaveIt();
      await expect(page).toHaveURL(/\/content\//);
      await expect(page.getByText('Maturity 18+')).toHaveCount(0);
    }
    await play.click();
    // The box is not ticked yet. Forcing skips the wait for an enabled button, so the press is
    // really tried, and no player may open.
    await page.getByRole('button', { name: 'Ok' }).click({ force: true });
    await expect(page.locator('iframe')).toHaveCount(0);
    await page.getByRole('checkbox').click();
    await page.getByRole('button', { name: 'Ok' }).click();
    await expect(page.locator('iframe')).toBeVisible();

    // Some apps are for adults as a whole.
    await demo.configure({ theme: { adultAppConfig: { enabled: true } } });
    // This film carries no mark for adults, so the question can come only from the setting.
    await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
    await expect(page.getByText('Maturity 18+')).toBeVisible();
    await expect(page.locator('iframe')).toHaveCount(0);
  });
}
