/*
 * Follows a title's own page from the card or link that opens it to playing, sharing, listing,
 * liking and reviewing it, in several layouts and window sizes. Before each test the same films
 * and one series are written to the demo, and a test then changes single fields of them. A change
 * made before the page is opened sets the scene, while one made with the page open checks that the
 * page takes notice. Faults slow or break the requests for details, so that the order of arrival
 * can be tested.
 */
import type { Page } from '@playwright/test';
import { expect, signInAs, test, type Demo } from './app';

/**
 * Fills up to 24 characters with the letter c, so id(2) and id(1000) have the same length. Numbers
 * must not repeat across kinds: episodes take 100 and up, seasons 1000 and 2000, reviews 700 and
 * their writers 800.
 */
const id = (number: number) => String(number).padStart(24, 'c');
const asha = { _id: id(1), username: 'asha.content@example.com', name: 'Asha', password: 'secret1', verified: true, status: 1 };

/**
 * The rest is spread last and so wins over the defaults: a film is free to watch unless a test
 * says otherwise.
 */
const film = (number: number, title: string, rest: object = {}) => ({
  _id: id(number),
  title,
  type: 'video',
  isVideoFree: true,
  webhookResponse: { accessUrl: '/media/streams/quiet-orbit/hls/playlist.m3u8' },
  ...rest,
});
const about = 'A town waits for its last ship.';
const free = film(2, 'The Harbour', { description: about, genres: ['Drama'] });
const paid = film(3, 'Behind the Wall', { isVideoFree: false, SVOD: true });
/**
 * A title with a colon and letters outside the Latin alphabet, which pathOf puts into the address
 * as they are. The test of shared links uses it for that.
 */
const bulletin = film(4, 'बारिश: The Rain', { isNews: true, newsSummary: 'It rained.' });

/**
 * season(1, 12) gives Chapter 1.1 to Chapter 1.12 with the ids 100 to 111, and a record with the
 * id 1000 that holds only the ids of its episodes. The episodes are returned beside it, as they
 * have to be stored as content of their own.
 */
const season = (number: number, count: number) => {
  const episodes = Array.from({ length: count }, (_none, index) => film(number * 100 + index, `Chapter ${number}.${index + 1}`));
  return { episodes, record: { _id: id(number * 1000), title: `Season ${number}`, content: episodes.map(({ _id }) => _id) } };
};
const seasons = [season(1, 12), season(2, 6)];
const series = { _id: id(9), title: 'Two Rivers', seasons: seasons.map(({ record }) => record) };

/**
 * For the free film this gives /content/the-harbour/v-, its id and -x. The letter tells a single
 * title from a series, for which the callers pass s. The name in the address is only for show, as
 * the test of the layouts opens the same film under x.
 */
const pathOf = ({ _id, title }: { _id: string; title: string }, kind = 'v') =>
  `/content/${title.toLowerCase().replaceAll(' ', '-')}/${kind}-${_id}-x`;

const row = { _id: id(8), name: 'Tonight', status: 1, showHorizontal: true, content: [free._id, paid._id] };

/**
 * Writes the account before signing in, so that a watch list or a position in a film is already
 * there when the first page loads. Without extra fields it is the plain account.
 */
async function signIn(page: Page, demo: Demo, more: object = {}) {
  await demo.put('users', asha._id, { ...asha, ...more });
  await signInAs(page, demo, asha.username, asha.password);
}

/**
 * Finds the button by its label, which stays the same while its text changes between Start
 * Watching and Resume. Pages that were left can remain below the current one, so tests that have
 * opened several take the last match.
 */
const play = (page: Page) => page.getByRole('button', { name: 'Play video' });
const title = (page: Page) => page.getByLabel('Video content page').getByLabel('Video title');
/**
 * Looks only at alerts, so the same words elsewhere on the page do not count as a message.
 */
const says = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

test.beforeEach(async ({ demo }) => {
  // The series record carries only the ids of its episodes. They are put here one by one, or its
  // seasons would point to nothing.
  for (const item of [free, paid, bulletin, ...seasons.flatMap(({ episodes }) => episodes)]) await demo.put('content', item._id, item);
  await demo.put('series', series._id, series);
  await demo.configure({
    appUrl: demo.origin,
    theme: {
      playerPage: 1,
      playerPageForWeb: 1,
      alias: { startWatching: null, loginFirstToaster: null },
      screens: { languages: null, tellUsMore: null },
    },
  });
});

test('a word longer than its line breaks, takes no other text out of sight, and opens where it is an address', async ({
  phone: page,
  demo,
  context,
}) => {
  // The address ends in eighty letters without a place to break. The sentence repeated ten times
  // pushes the last words beyond what is shown at first.
  await demo.put('content', free._id, { description: `See https://harbour.test/${'town'.repeat(20)} ${about.repeat(10)} The end.` });
  await page.goto(pathOf(free));
  const { x, width } = (await page.getByLabel('Video description').boundingBox())!;
  expect(x + width).toBeLessThanOrEqual(390);

  const description = page.getByLabel('Video description');
  await expect(description).not.toContainText('The end.');
  await page.getByRole('button', { name: '... More' }).click();
  await expect(description).toContainText('The end.');
  // Set on the context and not on the page, because the link opens in a new page, which a route of
  // the first page would not cover.
  await context.route('https://harbour.test/**', (route) => route.fulfill({ body: 'The town' }));
  const opened = context.waitForEvent('page');
  await description.getByRole('link').click({ position: { x: 9, y: 9 } });
  await expect((await opened).getByText('The town')).toBeVisible();
});

test('a film can be started without scrolling in the browser of a phone that lies down', async ({ page, demo }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  // A long title, an age rating and a long description together take the most room above or beside
  // the button, in a window only 390 high.
  await demo.put('content', free._id, {
    title: 'The Harbour, and Everything That Came After',
    ageRating: '13+',
    description: about.repeat(8),
  });
  for (const layout of [1, 4]) {
    await demo.configure({ theme: { playerPageForWeb: layout } });
    await page.goto(pathOf(free));
    // The check does not scroll by itself, so the whole button has to be visible just as the page
    // opens.
    await expect(play(page)).toBeInViewport({ ratio: 1 });
  }
});

test('a card opens its page at once, and the details move nothing that shows', async ({ phone: page, demo }) => {
  await demo.put('playlists', row._id, row);
  // Every channel gets this row as its only one, so it does not matter which of them the home page
  // shows.
  for (const { _id } of await demo.records<{ _id: string }>('channels')) await demo.put('channels', _id, { playlists: [row._id] });
  await page.goto('/');
  // Set only after the home page has loaded. The title and description seen during the delay must
  // therefore come from what the card already knew.
  await demo.fault({ path: 'zemblo/drives/videos', delay: 4000 });
  await page
    .getByRole('button', { name: `Video tile${free.title}` })
    .first()
    .click();

  await expect(title(page)).toHaveText(free.title);
  await expect(page.getByText(about)).toBeVisible();
  const more = page.getByRole('button', { name: `Video tile${paid.title}` }).last();
  // Measured while the details are still on their way, which the visible loading sign on the next
  // line confirms. The same box has to come out once they have arrived.
  const before = await play(page).boundingBox();
  await expect(page.getByLabel('Loading').last()).toBeVisible();

  await expect(page.getByLabel('Loading')).toHaveCount(0, { timeout: 15000 });
  await expect(more).toBeVisible();
  expect(await play(page).boundingBox()).toEqual(before);
  await expect(page).toHaveTitle(/^The Harbour/);

  // A press that comes before the details counts once they are here, and fetches nobody back who has left.
  const open = async () => {
    // Only the next request is slow, so later visits to the same page are not held up.
    await demo.fault({ path: 'zemblo/drives/videos', delay: 1500, times: 1 });
    await more.click();
    await expect(title(page).last()).toHaveText(paid.title);
  };
  await open();
  await play(page).last().click();
  await page.getByRole('tab', { name: 'Search' }).click();
  // Longer than the delay of 1500, so the details arrive while Search is open. The press made
  // before leaving must not take the visitor away from there.
  await page.waitForTimeout(2500);
  await expect(page).toHaveURL(/\/search$/);
  await page.goBack();
  await expect(page.getByLabel('Loading')).toHaveCount(0);
  // Leaves time for a forgotten press to act late. The address must still be that of the film
  // afterwards.
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(new RegExp(paid._id));
  await page.goBack();
  await open();
  // The same early press, but this time the visitor stays. Once the details show that the film is
  // not free, it leads a guest to the sign-in.
  await play(page).last().click();
  await expect(page).toHaveURL(/\/login$/);
});

test('whoever comes by the link of a title asks for it once, as a guest and signed in', async ({ desktop: page, demo }) => {
  // The server of the page asks in its own name, for the title.
  const asked = async () =>
    (await demo.requests()).filter(({ path, headers }) => path.startsWith(`zemblo/drives/videos/v-${free._id}`) && headers.referer);
  // The ways to enter are functions, so that the account is signed in only when its turn comes and
  // the first round really runs as a guest.
  for (const enter of [() => demo.forget(), () => signIn(page, demo)]) {
    await enter();
    await page.goto(pathOf(free));
    await expect(page.getByText(about)).toBeVisible();
    // A second request could follow after the text is already visible. Counting waits until the
    // network is quiet, so that it would be seen.
    await page.waitForLoadState('networkidle');
    expect(await asked()).toHaveLength(1);
  }
});

test('a phone that lies down shows what can be done, and not a picture alone', async ({ page }) => {
  await page.setViewportSize({ width: 844, height: 390 });
  await page.goto(pathOf(free));
  await expect(play(page)).toBeInViewport({ ratio: 0.5 });
});

test('Play starts a film, or leads to what has to come first', async ({ phone: page, demo }) => {
  // Many pages, one after the other.
  test.slow();
  await page.goto(pathOf(free));
  await expect(play(page)).toHaveText(/Start Watching/);
  await play(page).click();
  await expect(page).toHaveURL(new RegExp(`/watch/the-harbour/v-${free._id}-x`));

  // Both layouts have to refuse a blocked film. The loop ends with layout 1, the one that every
  // test starts from, and the rest of this test goes on with it.
  for (const playerPage of [0, 1]) {
    await demo.configure({ theme: { playerPage } });
    await demo.put('content', free._id, { restricted: true });
    await page.goto(pathOf(free));
    await expect(play(page)).toBeDisabled();
  }
  await demo.put('content', free._id, { restricted: false });

  await page.goto(pathOf(paid));
  await play(page).click();
  await expect(says(page, 'You need to login first')).toBeVisible();
  await expect(page).toHaveURL(/\/login$/);

  // The position kept in the account turns the button into Resume, and the same 754 has to reach
  // the address of the player.
  await signIn(page, demo, { continueWatching: [{ videoId: free._id, currentTime: 754 }] });
  await page.goto(pathOf(free));
  await expect(play(page)).toHaveText(/Resume/);
  await play(page).click();
  await expect(page).toHaveURL(/currentTime=754/);

  // What was bought meanwhile shows as soon as the payment is over.
  await page.goto(pathOf(paid));
  await expect(play(page)).toHaveText(/Start Watching/);
  // The record becomes free while the open page still takes the film for a paid one. The next
  // press therefore opens the payment once more, and closing that makes the page look again.
  await demo.put('content', paid._id, { isVideoFree: true });
  await play(page).click();
  // The whole block is repeated until it passes: close the payment, press, look at the address.
  // The short limits inside let a failed round end quickly and leave time for the next one.
  await expect(async () => {
    // The payment has opened over the page.
    await page.keyboard.press('Escape');
    await play(page).click({ timeout: 1000 });
    await expect(page).toHaveURL(/\/watch\//, { timeout: 1000 });
  }).toPass();
});

test('a series shows its episodes five by five, each under its own season', async ({ phone: page, demo }) => {
  const episodes = () => page.getByRole('button', { name: /^Play S\dE\d+/ });
  const names = () => episodes().evaluateAll((buttons) => buttons.map((button) => button.ariaLabel ?? ''));
  // Takes the part such as Chapter 1.5 out of each label. A label without it gives undefined,
  // which makes the comparison fail instead of passing over it.
  const numbers = async () => (await names()).map((name) => /Chapter \d\.\d+/.exec(name)?.[0]);
  const all = (number: number, count: number) => Array.from({ length: count }, (_none, index) => `Chapter ${number}.${index + 1}`);
  // The button that names the current season opens the choice. The wanted season is then looked
  // for only inside the dialog, as the same name can also stand on the page behind it.
  const choose = async (name: string) => {
    await page
      .getByRole('button', { name: /^Season \d/ })
      .first()
      .click();
    await page.getByRole('dialog').getByRole('button', { name }).click();
  };
  await page.goto(pathOf(series, 's'));
  await expect(episodes()).toHaveCount(5);

  // A page that fails comes with the next press.
  await demo.fault({ path: 'series/v2', status: 500, times: 4 });
  await page.getByRole('button', { name: 'View More' }).click();
  await expect(says(page, 'Something went wrong')).toBeVisible();
  await page.getByRole('button', { name: 'View More' }).click();
  await expect(episodes()).toHaveCount(10);
  await page.getByRole('button', { name: 'View More' }).click();
  // Twelve episodes come as five, five and two, so the last step adds less than a full page. The
  // numbers are compared afterwards to rule out gaps, repeats and a wrong order.
  await expect(episodes()).toHaveCount(12);
  expect(await numbers()).toEqual(all(1, 12));
  await page.getByRole('button', { name: 'View Less' }).click();
  await expect(episodes()).toHaveCount(5);

  await choose('Season 2');
  // The next page of Season 2 is held back and the season changed before it arrives. When it does
  // come it must not be added to Season 1, which has to show its own first five alone.
  await demo.fault({ path: 'series/v2', delay: 1500, times: 1 });
  await page.getByRole('button', { name: 'View More' }).click();
  await choose('Season 1');
  await page.waitForTimeout(2500);
  expect(await numbers()).toEqual(all(1, 5));

  await choose('Season 2');
  await episodes().nth(1).click();
  // Chapter 2.2 becomes chapter-22, as the dot is dropped. Behind it stand the ids of the episode,
  // its season and the series, so the player can tell where the episode belongs.
  await expect(page).toHaveURL(new RegExp(`/watch/chapter-22/e-${seasons[1]!.episodes[1]!._id}-${seasons[1]!.record._id}-${series._id}-x`));
  await page.goBack();
  // Coming back has to keep the chosen season; a page that started afresh would show Chapter 1.1.
  await expect(episodes().first()).toHaveAccessibleName(/Chapter 2\.1/);
});

test('an episode that has to be bought leads to that, and a guest to the sign-in', async ({ phone: page, demo }) => {
  // The episodes themselves are free, so it is the series alone that asks for payment here.
  await demo.put('series', series._id, { SVOD: true });
  const episode = page.getByRole('button', { name: /^Play S1E3/ });
  await page.goto(pathOf(series, 's'));
  await episode.click();
  await expect(page).toHaveURL(/\/login$/);
  await signIn(page, demo);
  await page.goto(pathOf(series, 's'));
  await episode.click();
  const checkout = page.getByRole('dialog', { name: 'Payment', exact: true });
  await expect(checkout).toBeVisible();
  // The series becomes free while the payment is open. Closing it has to make the page read the
  // series again, because the last press follows without a reload.
  await demo.put('series', series._id, { SVOD: false });
  await page.keyboard.press('Escape');
  await expect(checkout).toHaveCount(0);
  await episode.click();
  await expect(page).toHaveURL(new RegExp(`/watch/.*${seasons[0]!.episodes[2]!._id}`));
});

test('a film’s papers open by their names, each its own', async ({ desktop: page, demo }) => {
  // The test presses the second of the two, so a page that opened the first for every name would
  // deliver script.pdf.
  const attachments = ['script.pdf', 'map.pdf'].map((name) => ({ _id: name, url: `${demo.origin}/papers/${name}` }));
  await demo.put('content', free._id, { attachments });
  await page.route('**/papers/*', (route) => route.fulfill({ contentType: 'application/pdf', body: '%PDF-1.4' }));
  await page.goto(pathOf(free));
  await page.getByRole('button', { name: 'Attachments' }).click();
  const kept = page.waitForEvent('download');
  await page.getByRole('button', { name: 'map.pdf' }).click();
  expect((await kept).suggestedFilename()).toBe('map.pdf');
});

test('a shared link leads to what was shared', async ({ desktop: page, context }) => {
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  const other = await context.newPage();
  for (const isSafe of [true, false]) {
    // Of a page that came by no safe road, as from a computer at home, browsers keep this back.
    if (!isSafe) await page.addInitScript(() => Object.defineProperty(navigator, 'clipboard', { value: undefined }));
    // The two rounds share different titles. If copying failed in the second one, the clipboard
    // would still hold the first address and the wrong title would open.
    const item = isSafe ? bulletin : free;
    // Browsers give the clipboard only to a page that has the focus, so each tab is brought to the
    // front before its turn.
    await page.bringToFront();
    await page.goto(pathOf(item));
    await expect(title(page)).toHaveText(item.title);
    await page.getByRole('button', { name: 'Share' }).click();
    await expect(says(page, 'Link copied')).toBeVisible();
    await other.bringToFront();
    // Takes the tab to a page of the app from which the clipboard can be read, and away from the
    // title that the round before left open.
    await other.goto('/more');
    await other.goto(await other.evaluate(() => navigator.clipboard.readText()));
    await expect(title(other)).toHaveText(item.title);
  }
});

test('My List takes an item in and gives it back, and keeps its word when the back end refuses', async ({ phone: page, demo }) => {
  const button = page.getByRole('button', { name: 'My List' }).first();
  // The attribute holds text, so the boolean is turned into 'true' or 'false' before it is
  // compared.
  const isIn = (listed: boolean) => expect(button).toHaveAttribute('aria-pressed', String(listed));
  await demo.configure({ theme: { iconText: { myList: 'My List' } } });
  await page.goto(pathOf(free));
  await button.click();
  await expect(page).toHaveURL(/\/login$/);
  // The address of the title is kept when a guest is sent to sign in, so that the way back to it
  // is not lost.
  expect(await page.evaluate(() => localStorage.getItem('vantor:lastTempUrl'))).toContain(free._id);

  await signIn(page, demo);
  await page.goto(pathOf(free));
  await isIn(false);
  // Only the adding fails; reading the list goes on working. The button therefore has to return to
  // what the back end still holds.
  await demo.fault({ path: 'ott/watch-later', method: 'POST', status: 500 });
  await button.click();
  await expect(says(page, 'Something went wrong')).toBeVisible();
  await isIn(false);
  await expect(page).toHaveURL(/\/content\//);

  await demo.heal();
  await button.click();
  await expect(says(page, 'Added to My List')).toBeVisible();
  // After a reload the button shows what the back end has stored and not what the page remembered
  // from the press.
  await page.reload();
  await isIn(true);
  await button.click();
  await expect(says(page, 'Removed from My List')).toBeVisible();
  await isIn(false);

  // A stream has no later, and what is blocked here can not be played.
  await demo.put('content', free._id, { live: true, restricted: true });
  await page.reload();
  await expect(play(page)).toBeDisabled();
  await button.click();
  await expect(page.getByText("Live Streaming Can't be added to Watch Later")).toBeVisible();
  await isIn(false);
});

test('two tabs beside each other agree', async ({ desktop: page, demo, context }) => {
  // One film is in the list from the start. Seeing it tells that the other tab has loaded, so the
  // film added afterwards must reach a page that is already open.
  await signIn(page, demo, { watchLater: [paid._id] });
  const other = await context.newPage();
  await Promise.all([page.goto(pathOf(free)), other.goto('/my-list')]);
  const press = (name: string) => page.getByRole('button', { name }).first().click();
  const kept = ({ title }: { title: string }) => other.getByRole('button', { name: title });

  await expect(kept(paid)).toBeVisible();
  await press('My List');
  await expect(kept(free)).toBeVisible();

  await other.goto(pathOf(free));
  // Waits for the other tab to show no likes before one is given. Otherwise it might simply load
  // the finished state and prove nothing about the tabs agreeing.
  await expect(other.getByRole('button', { name: 'Like, 0' })).toBeVisible();
  await press('Like, 0');
  await expect(other.getByRole('button', { name: 'Unlike' })).toBeVisible();
  // The feedback page takes the last part of the title's path, with the letter and the ending
  // around the id.
  await page.goto(`/user-feedback?id=${pathOf(free).split('/').at(-1)}`);
  await press('DELETE');
  await expect(other.getByRole('button', { name: 'Like, 0' })).toBeVisible();
});

test('a genre leads to its titles, and one that the customer does not list is searched for', async ({ phone: page, demo }) => {
  // Only Harbours is listed as a genre, so it has an id to browse by. Lighthouses is known from
  // the film alone and can only be searched for.
  await demo.put('genres', id(7), { name: 'Harbours' });
  await demo.put('content', free._id, { genres: ['Harbours', 'Lighthouses'] });
  for (const [genre, address] of [
    ['Harbours', new RegExp(`/browse/.*${id(7)}`)],
    ['Lighthouses', /\/search/],
  ] as const) {
    await page.goto(pathOf(free));
    await page.getByRole('button', { name: `Video genre ${genre}` }).click();
    await expect(page).toHaveURL(address);
    // The page that was left lies below, unseen.
    await expect(page.getByRole('button', { name: free.title }).first()).toBeVisible();
  }
});

test('a page that can not be had says so, comes with the next try, and then stays', async ({ phone: page, demo }) => {
  // No number of times is given, so the fault lasts until heal is called, through any tries the
  // page makes by itself.
  await demo.fault({ path: 'zemblo/drives/videos', status: 500 });
  await page.goto(pathOf(free));
  await expect(page.getByText('No Content Available')).toBeVisible();
  await demo.heal();
  await page.getByText('Try again').click();
  await expect(title(page)).toHaveText(free.title);

  // Whoever comes back while it can't be read again finds all of it, and can play.
  for (const answer of [{ status: 500 }, { body: { data: null } }]) {
    await page.getByRole('button', { name: 'Drama' }).click();
    await expect(page).not.toHaveURL(/\/content\//);
    // Set while the visitor is on another page, so that it meets the reading that follows the way
    // back. One round answers with an error, the other with success but no data, and neither may
    // wipe out what was there.
    await demo.fault({ path: 'zemblo/drives/videos', ...answer });
    // Begins to listen before going back, as the answer could otherwise arrive unnoticed and the
    // wait would never end.
    const answered = page.waitForResponse(/zemblo\/drives\/videos/);
    await page.goBack();
    await answered;
    // Until it has given up asking.
    await page.waitForTimeout(2500);
    await expect(page.getByText('No comments here.')).toBeVisible();
    await demo.heal();
  }
  await play(page).click();
  await expect(page).toHaveURL(/\/watch\//);
});

test('every layout keeps within a narrow and a wide window', async ({ demo, page }) => {
  // Many pages, one after the other.
  test.slow();
  // The first word has 45 letters and no place to break, which is what could push a narrow layout
  // beyond its edge.
  const long = 'Pneumonoultramicroscopicsilicovolcanoconiosis and the Very Long Winter of the Lighthouse';
  await demo.put('content', free._id, {
    title: long,
    genres: ['Drama', 'Mystery', 'Documentary', 'Science Fiction'],
    trailerUrl: '/media/none.mp4',
    ageRating: '13+',
  });
  const windows = [
    { width: 360, layouts: [0, 1, 2, 3, 4] },
    { width: 700, layouts: [0, 3, 4] },
    { width: 1920, layouts: [0, 1] },
  ];
  const trailer = page.getByRole('button', { name: 'Trailer' }).first();
  for (const { width, layouts } of windows) {
    await page.setViewportSize({ width, height: 900 });
    for (const layout of layouts) {
      // The layout is set for phone and web alike, so it applies whichever of the two a given
      // width counts as.
      await demo.configure({ theme: { playerPage: layout, playerPageForWeb: layout } });
      await page.goto(`/content/x/v-${free._id}-x`);
      for (const piece of [title(page), play(page), page.getByText('Documentary').first(), trailer]) {
        const box = (await piece.boundingBox())!;
        // A piece that begins at 20 and is 330 wide ends at 350 and fits into 360. Both sides are
        // compared at once, so a failure shows which edge was crossed.
        expect([box.x >= 0, box.x + box.width <= width], `layout ${layout} at ${width}`).toEqual([true, true]);
      }
    }
  }
});

test('a film can be liked in every layout, on a phone and on a desktop', async ({ demo, page }) => {
  for (const width of [390, 1280]) {
    await page.setViewportSize({ width, height: 900 });
    for (const layout of [0, 1, 2, 3, 4]) {
      await demo.configure({ theme: { likes: true, playerPage: layout, playerPageForWeb: layout } });
      await page.goto(pathOf(free));
      // Exactly one button: a layout fails when it has none, and also when it shows a second one.
      await expect(page.getByRole('button', { name: /^Like/ }), `layout ${layout} at ${width}`).toHaveCount(1);
    }
  }
});

test('a press on a review opens all of them', async ({ demo, phone: page }) => {
  await demo.configure({ theme: { interaction: true, commentSection: true } });
  const createdAt = '2026-01-01T00:00:00.000Z';
  const long = 'What a night at sea. '.repeat(8);
  // Three reviews, of which the second runs to 168 characters and is the one that gets a See More
  // button. The third is looked for in the dialog at the end.
  for (const [index, message] of ['Salt in the air', long, 'The third'].entries()) {
    const review = { _id: id(700 + index), videoId: free._id, userId: id(800 + index), userName: `Guest ${index}`, message, createdAt };
    await demo.put('comments', review._id, review);
  }
  await page.goto(pathOf(free));
  const all = page.getByRole('dialog', { name: 'Comments' });
  // What is in it keeps its own press.
  await page.getByRole('button', { name: 'See More', exact: true }).click();
  await expect(page.getByRole('button', { name: 'See Less', exact: true })).toBeVisible();
  await expect(all).toHaveCount(0);
  await page.getByText('Salt in the air').click();
  await expect(all.getByText('The third')).toBeVisible();
});

test('a title in Arabic begins where the line below it does, and dots stand between its genres', async ({ desktop: page, demo }) => {
  const [episode] = seasons[0]!.episodes;
  // Only this title becomes Arabic. The line below it, which begins with S1E1, stays as it was and
  // gives the edge to compare with.
  await demo.put('content', episode!._id, { ...episode, title: 'رسائل الريح' });
  await page.goto(pathOf(series, 's'));
  const startOf = (text: string | RegExp) =>
    page
      .getByText(text)
      .first()
      .evaluate((element) => {
        // Measures the words and not the element around them. That element can be as wide as the
        // page and would begin at the same place even if its text stood at the far right.
        const words = document.createRange();
        words.selectNodeContents(element);
        return Math.round(words.getBoundingClientRect().left);
      });
  expect(await startOf('رسائل الريح')).toBe(await startOf(/^S1E1/));

  await demo.put('content', free._id, { genres: ['دراما', 'غموض'] });
  await page.goto(pathOf(free));
  const genre = page.getByRole('button', { name: 'Video genre دراما' });
  const left = async (text: string) => (await genre.getByText(text, { exact: true }).boundingBox())!.x;
  // The genres follow one another from left to right, so the dot behind the first has the greater
  // distance from the left. If the button took its direction from the Arabic word, the dot would
  // end up on the other side.
  expect(await left('•')).toBeGreaterThan(await left('دراما'));
});
