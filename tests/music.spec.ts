/*
 * Follows the music player through a whole app: albums, lists, episodes, the bar at the foot, the
 * full view, payment, lost connections and a second tab. The catalogue and the hooks into the page
 * come from the shared journeys, which must be registered before the tests run. A song is
 * recognised by the number of its sound file, and since the files repeat after four songs, the bar
 * or the title is checked too where two songs share one.
 */
import { DESKTOP, expect, PHONE, test } from './app';
import {
  bar,
  button,
  filmPage,
  gold,
  heard,
  hears,
  journeys,
  listPage,
  morning,
  pageOf,
  player,
  press,
  pressMediaKey,
  signIn,
  weather,
} from './musicJourneys';

// Registers the beforeEach that fills the back end and keeps hold of the audio element. Without it
// heard and player find nothing in the page.
journeys();

test('an album plays, and everything is in reach', async ({ phone: page, demo }) => {
  await page.goto(pageOf(morning));
  await press(page, 'Play');
  await hears(page, 1);
  await expect(bar(page)).toContainText('Dawn Raga');
  // Forgets what was asked for while the page was loading, so that the check below concerns only
  // the press on the second song.
  await demo.forget();
  await press(page, 'Dusk Raga');
  await hears(page, 3);
  await expect(bar(page)).toContainText('Dusk Raga');
  // The page has its list already.
  expect((await demo.requests()).filter(({ path }) => path.startsWith('zemblo/'))).toEqual([]);

  await bar(page).getByRole('button', { name: 'Show Dusk Raga' }).click();
  await expect(bar(page)).toHaveCount(0);
  const place = page.getByRole('slider', { name: 'Place in the track' });
  const box = (await place.boundingBox())!;
  // The track lasts about 60 seconds, so a drag to the middle lands near 30. Going back 15 seconds
  // gives about 15, and the limit of 22 leaves room for what plays meanwhile.
  await page.mouse.move(box.x + 10, box.y + box.height / 2);
  await page.mouse.down();
  await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2, { steps: 5 });
  await page.mouse.up();
  await expect.poll(() => player(page, 'currentTime')).toBeGreaterThan(28);
  await press(page, 'Back 15 seconds');
  await expect.poll(() => player(page, 'currentTime')).toBeLessThan(22);

  // The button bears the present speed and a press moves on by a half: 1 becomes 1.5, 3.5 becomes
  // 4, and 4 returns to 1. The loop thus ends at the speed it began with.
  for (const speed of [1, 1.5, 2, 2.5, 3, 3.5, 4]) {
    await press(page, `Speed ${speed}x`);
    expect(await player(page, 'playbackRate')).toBe(speed === 4 ? 1 : speed + 0.5);
  }

  // The last track is followed by the first, unless one is repeated.
  await press(page, 'Next');
  // Dusk Raga is the third of four, so the first press led to Night Raga and this one wraps round
  // to Dawn Raga.
  await press(page, 'Next');
  await hears(page, 1);
  await press(page, 'Repeat this track');
  await place.press('End');
  // Song 1 was playing before as well, so its name alone would prove nothing. The time falling
  // back to the start shows that the track was repeated.
  await expect.poll(() => player(page, 'currentTime')).toBeLessThan(5);
  await hears(page, 1);
  await press(page, 'Repeat this track');
  await place.press('End');
  await hears(page, 2);
  await press(page, 'Back to the list');
  await expect(bar(page)).toContainText('Noon Raga');

  // The browser's way back closes the full view, and nothing else.
  await bar(page).getByRole('button', { name: 'Show Noon Raga' }).click();
  await expect(bar(page)).toHaveCount(0);
  await press(page, 'Next');
  await press(page, 'Next');
  await hears(page, 4);
  // The fourth entry of the album is Night Raga, whose id has to stand last in the address, before
  // _ap.
  const isOfNight = (url: URL) => url.pathname.endsWith(`${morning.content[3]}_ap`);
  await expect(page).toHaveURL(isOfNight);
  // The address is the same before and after, because going back takes away the full view and not
  // the choice of song.
  await page.goBack();
  await expect(bar(page)).toContainText('Night Raga');
  await expect(page).toHaveURL(isOfNight);
});

test('music goes on while one looks around, and stops for a film', async ({ phone: page }) => {
  await page.goto(pageOf(morning));
  await press(page, 'Noon Raga');
  await hears(page, 2);
  // Kept for the comparisons below. A player that was built anew on another page would begin at
  // zero and fall behind this time.
  const before = await player(page, 'currentTime');
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page).not.toHaveURL(/music/);
  await page.getByText('See more').filter({ visible: true }).first().click();
  await expect(page).toHaveURL(/browse/);
  expect(await player(page, 'currentTime')).toBeGreaterThan(before);
  await hears(page, 2);
  // The bar has another form on a wide window. Changing there and back must neither stop the song
  // nor start it over.
  await page.setViewportSize(DESKTOP);
  await expect(bar(page).getByRole('button', { name: 'Forward 15 seconds' })).toBeVisible();
  await page.setViewportSize(PHONE);
  await hears(page, 2);
  expect(await player(page, 'currentTime')).toBeGreaterThan(before);

  await bar(page).getByRole('button', { name: 'Show Noon Raga' }).click();
  await expect(page).toHaveURL(/music/);
  await expect(page.getByRole('heading', { name: 'Morning Ragas' })).toBeVisible();

  // A real page load would end the music by itself and prove nothing. The address is therefore
  // changed in place, and since pushState fires no popstate, the event is sent by hand to make the
  // app look at it.
  await page.evaluate((path) => history.pushState(null, '', path), filmPage);
  await page.evaluate(() => dispatchEvent(new PopStateEvent('popstate')));
  await hears(page, undefined);
  await expect(bar(page)).toHaveCount(0);
});

test('the song that was pressed last is the one that plays, on its own page', async ({ desktop: page, demo }) => {
  await page.goto(pageOf(morning));
  await press(page, 'Noon Raga');
  await hears(page, 2);
  await page.goto(listPage());
  await expect(button(page, 'Rain Song')).toBeVisible();

  // Each of these waits for word whether it may play; the first hears it last.
  await demo.fault({ path: 'zemblo/drives/videos/v-', delay: 1500, times: 1 });
  // The delay is spent on this first press, so the answer for Dusk Raga comes about 1.5 seconds
  // after the press, when Wind Song has long been chosen.
  await press(page, 'Dusk Raga');
  await press(page, 'Wind Song');
  await hears(page, 2);
  // Two seconds outlast the delay of 1.5, so the late answer has come by the next check. Noon Raga
  // and Wind Song both play slow-tide-2, which is why the bar and the title are looked at as well.
  await page.waitForTimeout(2000);
  await hears(page, 2);
  await expect(bar(page)).toContainText('Wind Song');
  await expect(page).toHaveTitle(/Wind Song/);

  await demo.fault({ path: 'zemblo/drives/videos/v-', delay: 1500, times: 1 });
  await press(page, 'Dusk Raga');
  // Closed while the answer is still on its way. When it comes, it must not bring the player back.
  await press(page, 'Close the player');
  await page.waitForTimeout(2000);
  expect(await heard(page)).toBeUndefined();
  await expect(bar(page)).toHaveCount(0);
});

test('beside its songs an album’s picture plays, and the keyboard moves only the row that it is in', async ({ desktop: page }) => {
  await page.goto(pageOf(weather));
  const song = button(page, 'Wind Song');
  // It waits until nothing lies over the page any more.
  await song.hover();
  // A click on the picture itself, not on a row. Rain Song is track 5 and plays file 1, so hearing
  // 1 means that the album began with its first song.
  await page.mouse.click(250, 250);
  await hears(page, 1);

  const others = page.getByRole('button', { name: /^Video tile/ });
  // The place of the song row is kept to be compared exactly at the end. Tabbing through the tiles
  // has to scroll their row, and would shift this one if the whole page moved sideways.
  const { x } = (await song.boundingBox())!;
  await others.nth(2).focus();
  for (const index of [3, 4, 5]) {
    await page.keyboard.press('Tab');
    await expect(others.nth(index)).toBeFocused();
    await expect(others.nth(index)).toBeInViewport({ ratio: 0.99 });
  }
  expect((await song.boundingBox())!.x).toBe(x);
});

test('paused stays paused', async ({ desktop: page }) => {
  await page.goto(pageOf(weather));
  await press(page, 'Wind Song');
  await expect(bar(page)).toContainText('Wind Song');
  await hears(page, 2);
  // The row that was clicked has the focus, and must not start again.
  await page.keyboard.press('Space');
  await hears(page, undefined);
  // What is shared is the song whose menu it was.
  await page.evaluate(() =>
    Object.assign(navigator.clipboard, { writeText: async (text: string) => void Object.assign(window, { copied: text }) }),
  );
  // Wind Song is in the player, so Rain Song's menu is the one that can tell the two apart: its
  // link must end with the first id of the album.
  await page.getByRole('button', { name: 'More about Rain Song' }).click();
  await page.getByRole('dialog', { name: 'Rain Song' }).getByRole('button', { name: 'Share' }).click();
  await expect.poll(() => page.evaluate(() => (window as { copied?: string }).copied)).toContain(`-${weather.content[0]}_ap`);
  await page.keyboard.press('Escape');
  await page.getByRole('slider', { name: 'Place in the track' }).press('PageUp');
  await expect.poll(() => player(page, 'currentTime')).toBeGreaterThan(45);
  // Pretends that the viewer left the tab and came back. A paused song must not take that as a
  // reason to go on.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.waitForTimeout(500);
  expect(await heard(page)).toBeUndefined();
  // The slider still has the focus and would receive the key itself. Without focus the Space goes
  // to the page.
  await page.evaluate(() => (document.activeElement as HTMLElement).blur());
  await page.keyboard.press('Space');
  await hears(page, 2);
  expect(await player(page, 'currentTime')).toBeGreaterThan(45);

  expect(await page.evaluate(() => navigator.mediaSession.metadata?.title)).toBe('Wind Song');
  // Calls the handler that the app registered, as the system would. The song that was paused this
  // way must also be resumable this way.
  await pressMediaKey(page, 'pause');
  await expect(bar(page).getByRole('button', { name: 'Play', exact: true })).toBeVisible();
  await pressMediaKey(page, 'play');
  await hears(page, 2);
});

test('what has to be bought is offered, and the page stays as it was', async ({ phone: page, demo }) => {
  await page.goto(pageOf(gold));
  // The album is not free, though the song in it is marked so. Without a session the press leads
  // to the login, and with one to the payment dialog.
  await press(page, 'Play');
  await expect(page).toHaveURL(/login/);
  expect(await heard(page)).toBeUndefined();

  await signIn(page, demo);
  await page.goto(pageOf(gold));
  await press(page, 'Play');
  const payment = page.getByRole('dialog', { name: 'Payment' });
  await expect(payment).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(payment).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Play', exact: true })).toBeVisible();
  await expect(bar(page)).toHaveCount(0);
});

test('a song that fails says so, and a lost connection is waited for', async ({ phone: page }) => {
  // Only the first file is missing, so the album's next song can still show that the player
  // recovers.
  await page.route('**/slow-tide-1.m4a', (route) => route.fulfill({ status: 404, body: '' }));
  await page.goto(pageOf(morning));
  await press(page, 'Play');
  await expect(bar(page)).toContainText('can’t be played');
  await expect(page.getByRole('button', { name: 'Pause', exact: true })).toHaveCount(0);
  await bar(page).getByRole('button', { name: 'Next' }).click();
  await hears(page, 2);

  await page.context().setOffline(true);
  await press(page, 'Dusk Raga');
  await expect(bar(page)).toContainText('No connection');
  await bar(page).getByRole('button', { name: 'Show Dusk Raga' }).click();
  // Pressed while nothing has been loaded. The jump must be remembered, for a song that began at
  // zero after the connection came back could not reach 15 seconds within the 5 that the last
  // check allows.
  await press(page, 'Forward 15 seconds');
  await page.context().setOffline(false);
  await hears(page, 3);
  await expect.poll(() => player(page, 'currentTime'), { timeout: 5000 }).toBeGreaterThanOrEqual(15);
});

test('signing out in another tab silences it', async ({ phone: page, demo, context }) => {
  await signIn(page, demo);
  await page.goto(pageOf(morning));
  await press(page, 'Play');
  await hears(page, 1);
  const other = await context.newPage();
  // Any address of the same origin will do, as its storage is shared. Browsers send the storage
  // event to the other tabs and not to the one that made the change, so the clearing has to happen
  // here.
  await other.goto('/sitemap.xml');
  await other.evaluate(() => localStorage.clear());
  await hears(page, undefined);
  await expect(bar(page)).toHaveCount(0);
  await expect(page).toHaveURL(/music/);
});

test('an episode has a page of its own', async ({ phone: page, demo }) => {
  // Four times the same sentence, which is long enough for the row to show one of them and offer
  // to see more.
  const words = 'Nobody speaks before ten in the morning. '.repeat(4);
  const [, second] = morning.content;
  await demo.put('content', second!, { description: words, createdAt: '2024-03-05T10:00:00Z' });
  await demo.configure({ theme: { newPodcastUI: true } });
  await page.goto(pageOf(morning));
  await expect(page.getByText('Nobody speaks before ten in the morning.  ...see more')).toBeVisible();
  await page.getByRole('button', { name: /^Noon Raga Nobody speaks/ }).click();
  await expect(page).toHaveURL(/podcast/);
  await expect(page.getByText('2024', { exact: true })).toBeVisible();
  await press(page, '...see less');
  // Only the full text of four sentences must be gone. The shortened one may stay in sight.
  await expect(page.getByText(words.trim()).filter({ visible: true })).toHaveCount(0);
  await press(page, 'Play');
  await hears(page, 2);
  await press(page, 'Pause');
  await hears(page, undefined);
});
