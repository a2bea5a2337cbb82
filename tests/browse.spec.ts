/*
 * Walks through browsing as a viewer would, from search and lists to banners, trailers, following
 * and head tags, against a demo back end. Where a test needs certain data, settings or failures,
 * it arranges them through `demo` before the step that depends on them, then drives a `phone` or
 * `desktop` page and checks what is visible. Some tests also read the requests that arrived, to
 * prove what was or wasn't asked. Fixed pauses mostly stand before checks that something late has
 * not spoiled the screen, as such a check would otherwise pass too early.
 */
import type { Page } from '@playwright/test';
import { expect, signInAs, test, type Demo } from './app';

/**
 * Found by role inside the search region, so the same helper serves the search page and the field
 * in the header.
 */
const field = (page: Page) => page.getByRole('search').getByRole('textbox');
/**
 * Without `exact` a name also matches as a part of a longer one and in any case: "Paper" would
 * find "Paper & Thread".
 */
const result = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/**
 * `fill` replaces what the field held, so one search can follow another without clearing it first.
 */
async function search(page: Page, text: string) {
  await field(page).fill(text);
  await field(page).press('Enter');
}

/** What the app has searched for, page by page. */
const asked = async (demo: Demo, text: string) =>
  (await demo.requests()).filter(({ path, query }) => path.startsWith('drives') && query.search === text).map(({ query }) => query.pageNum);

/**
 * The id is always 24 characters for the numbers used here: 7 becomes "c", 22 zeros and "7".
 * `more` is spread last, so it can replace the title or any other default.
 */
const film = (number: number, more: object = {}) => ({
  _id: `c${String(number).padStart(23, '0')}`,
  title: `Rainfall ${number}`,
  type: 'video',
  horizontalThumbnail: '/pictures/placeholder-horizontal.webp',
  ...more,
});

test('a search finds every kind, page after page, and says when there is nothing', async ({ demo, phone }) => {
  for (let number = 0; number < 40; number += 1) await demo.put('content', film(number)._id, film(number));
  // Its title lacks "Rainfall", so the search for that word still has exactly 40 films to find.
  // `isNews` is what lets the News tab show it while Videos has nothing.
  await demo.put('content', film(40)._id, film(40, { title: 'Learn C++ by lamplight', isNews: true }));
  await phone.goto('/');
  // The way to search may be a link or a tab, depending on the layout; `or` takes whichever is
  // there.
  await phone
    .getByRole('link', { name: 'Search' })
    .or(phone.getByRole('tab', { name: 'Search' }))
    .click();
  await expect(phone.getByRole('heading', { name: 'Trending' })).toBeVisible();

  // The plus signs have a meaning in patterns. The message must repeat the text as it was typed,
  // while the request checked below carries it escaped, as `c\+\+`.
  await search(phone, 'c++');
  await expect(phone.getByText('No Content available for "c++" in videos')).toBeVisible();
  await phone.getByRole('tab', { name: 'News' }).click();
  await expect(result(phone, 'Learn C++ by lamplight')).toBeVisible();
  expect(await asked(demo, 'c\\+\\+')).not.toHaveLength(0);

  // The slower answer belongs to a search that nobody waits for any more.
  await phone.getByRole('tab', { name: 'Videos' }).click();
  // `times: 1` holds back only the next request, which is the one for "heist". The search for
  // "rainfall" overtakes it.
  await demo.fault({ path: 'drives', delay: 800, times: 1 });
  await search(phone, 'heist');
  await search(phone, 'rainfall');
  await expect(result(phone, 'Rainfall 0')).toBeVisible();
  // Longer than the 800 ms of delay, so the late answer has arrived by now and would show if the
  // app still accepted it.
  await phone.waitForTimeout(900);
  await expect(result(phone, 'Heist on Marine Drive')).toHaveCount(0);

  // Names are gathered over all rounds, so it doesn't matter whether tiles that were scrolled past
  // stay in the page.
  const seen: string[] = [];
  await phone.mouse.move(200, 600);
  // Each failed round is run again after 150 ms and scrolls 700 pixels further, until all 40 names
  // have been met.
  await expect(async () => {
    await phone.mouse.wheel(0, 700);
    seen.push(
      ...(await phone
        .getByRole('button', { name: /^Rainfall \d+$/ })
        .evaluateAll((all) => all.map((one) => one.getAttribute('aria-label')!))),
    );
    expect(new Set(seen).size).toBe(40);
  }).toPass({ intervals: [150] });
  const shown = await phone.getByRole('button', { name: /^Rainfall \d+$/ }).allTextContents();
  // Between rounds repeats were expected; within one moment they are not. A page of results added
  // twice would make the set smaller than the list.
  expect(new Set(shown).size).toBe(shown.length);
  // Nearer to the end it looks whether there are more.
  await expect(async () => {
    await phone.mouse.wheel(0, 700);
    // Sets ignore order and repeats, so asking twice for a page is allowed, but asking for a page
    // "4" would fail.
    expect(new Set(await asked(demo, 'rainfall'))).toEqual(new Set(['0', '1', '2', '3']));
  }).toPass();
});

test('a search that failed is made again by a press, and by sending it again', async ({ demo, phone }) => {
  await phone.goto('/search');
  // No `times` here: the failure lasts until `heal`, so the repeated search below meets it too.
  await demo.fault({ path: 'drives', status: 500 });
  await search(phone, 'heist');
  await expect(phone.getByText('The search failed.')).toBeVisible();
  await field(phone).press('Enter');
  await expect(phone.getByText('The search failed.')).toBeVisible();
  await demo.heal();
  // The text is the same as before, so sending it unchanged must still start a new search.
  await field(phone).press('Enter');
  await expect(result(phone, 'Heist on Marine Drive')).toBeVisible();
});

test('a search page without anything to recommend says so', async ({ demo, phone }) => {
  // The answers succeed and are merely empty, which has to lead to the message for no content and
  // not to one about a failure.
  for (const path of ['kesp/trendings', 'drives', 'genre'])
    await demo.fault({ path, body: { status: { code: 200, message: 'OK' }, data: [] } });
  await phone.goto('/search');
  await expect(phone.getByText('No Content Available')).toBeVisible();
  await expect(phone.getByText('Recommended Videos')).toBeHidden();
});

test('results stay for who comes back at once; a new text always searches', async ({ demo, desktop: page }) => {
  await demo.configure({ theme: { trailerCarousel: false } });
  await page.goto('/');
  await page.getByRole('link', { name: 'Search' }).click();
  await expect(field(page)).toBeFocused();
  // The field has the focus already, so the keys reach it without a click. The spaces around the
  // word are there to be trimmed: the request for the details is later expected to carry "heist"
  // alone.
  await page.keyboard.type(' heist ');
  await page.keyboard.press('Enter');
  await result(page, 'Heist on Marine Drive').click();
  await expect(page).toHaveURL(/\/content\/heist-on-marine-drive\/v-\w+-\w+_vsp$/);
  await page.goBack();
  // The viewer came back at once. The pause is spent on the search page, to show that the results
  // aren't cleared afterwards either.
  await page.waitForTimeout(1200);
  await expect(result(page, 'Heist on Marine Drive')).toBeVisible();

  await result(page, 'Heist on Marine Drive').click();
  await expect(page).toHaveURL(/\/content\//);
  // This time the pause is spent away from the search page, and going back is then expected to
  // give a fresh page with an empty field.
  await page.waitForTimeout(1200);
  const details = (await demo.requests()).find(({ path }) => path.includes('_vsp'));
  expect(details?.body).toMatchObject({ search: 'heist' });
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'Trending' })).toBeVisible();
  await expect(field(page)).toHaveValue('');

  // `%20` is a space, so the address is trimmed as typed text is.
  await page.goto('/search?SearchedText=%20tiger%20');
  await expect(field(page)).toHaveValue('tiger');
  await expect(result(page, 'Tiger Hour')).toBeVisible();

  // A tunnel is no visit elsewhere.
  await page.context().setOffline(true);
  await expect(page.getByText('No Internet !')).toBeVisible();
  // As long as the absence that emptied the search above, but being offline must not count as one.
  await page.waitForTimeout(1200);
  await page.context().setOffline(false);
  await expect(result(page, 'Tiger Hour')).toBeVisible();
  await expect(field(page)).toHaveValue('tiger');

  // With this setting the field is on home as well, and a search sent from there has to lead to
  // the search page.
  await demo.configure({ theme: { headerSearch: true } });
  await page.goto('/');
  await search(page, ' heist ');
  await expect(page).toHaveURL(/\/search/);
  await expect(field(page)).toHaveValue('heist');
  await expect(result(page, 'Heist on Marine Drive')).toBeVisible();

  // The list begins at its top again, which must not take the keyboard out of the field.
  await search(page, 'a');
  await expect(result(page, 'Kite Season')).toBeVisible();
  // The wheel acts on what lies under the pointer. Scrolling down first gives the next search a
  // list that really has to return to its top.
  await page.mouse.move(700, 500);
  await page.mouse.wheel(0, 600);
  await page.waitForTimeout(300);
  await search(page, 'tiger');
  await expect(result(page, 'Tiger Hour')).toBeVisible();
  // Leaves time for a late scroll to take the focus away before that is checked.
  await page.waitForTimeout(300);
  await expect(field(page)).toBeFocused();
});

test('genres and people are found by their faces', async ({ phone }) => {
  await phone.goto('/search');
  await result(phone, 'Comedy').click();
  await expect(phone.getByRole('heading', { name: 'Comedy', exact: true })).toBeVisible();
  await expect(result(phone, 'Heist on Marine Drive')).toBeVisible();

  await phone.getByRole('tab', { name: 'Casts' }).click();
  // Part of a name in lower case is enough to find the person.
  await search(phone, 'marwen');
  await expect(phone.getByRole('heading', { name: 'Dev Marwen' })).toBeVisible();
  await expect(result(phone, 'Dev Marwen')).toBeInViewport();
  // As a pattern a dot would match every name. Finding nobody shows that it is taken as a plain
  // character.
  await search(phone, '.');
  await expect(phone.getByText('No Content available for "." in casts')).toBeVisible();
});

test('names of genres and people are never cut', async ({ desktop: page }) => {
  /** Those of the texts that end in dots. */
  const cut = (texts: string[]) =>
    page.evaluate((wanted) => {
      const all = [...document.querySelectorAll<HTMLElement>('[dir=auto]')].filter(({ innerText }) => wanted.includes(innerText));
      // An empty list means that nothing is cut, so names that haven't been drawn yet must not
      // produce one. This text makes the caller try again.
      if (all.length < wanted.length) return ['Not all of them are there.'];
      // A text is cut when its content is larger than its box. One pixel of height is let pass, as
      // these sizes are rounded.
      return all
        .filter((text) => text.scrollWidth > text.clientWidth || text.scrollHeight > text.clientHeight + 1)
        .map(({ innerText }) => innerText);
    }, texts);
  await page.setViewportSize({ width: 700, height: 900 });
  await page.goto('/');
  await page.mouse.move(400, 600);
  // The genres may stand further down on home, so each round scrolls a little before it looks for
  // them.
  await expect(async () => {
    await page.mouse.wheel(0, 300);
    expect(await cut(['Drama', 'Comedy', 'Thriller'])).toEqual([]);
  }).toPass();

  await page.goto('/search?SearchedText=the');
  await expect.poll(() => cut(['Science Fiction', 'Adventure'])).toEqual([]);
  await page.getByRole('tab', { name: 'Casts' }).click();
  await expect.poll(() => cut(['Anaya Rathorne', 'Rukmini Dassar'])).toEqual([]);
});

test('the head of the page follows the viewer, each tag once', async ({ demo, desktop: page }) => {
  const seoConfig = {
    home: { title: 'Verandah at home', description: 'Films for the evening', imageUrl: '/media/cover.jpg' },
    packages: { title: 'Packages', description: 'For a weekend or a year' },
  };
  await demo.configure({ seoConfig });
  // A tag may carry its key as `name` or as `property`. The checks on this locator fail when it
  // matches two elements, which is how a tag left over from the page before would be noticed.
  const head = (name: string) => page.locator(`meta[name="${name}"], meta[property="${name}"]`);
  await page.goto('/');
  await expect(head('og:site_name')).toHaveAttribute('content', 'Verandah');
  await expect(head('description')).toHaveAttribute('content', 'Films for the evening');
  await expect(head('og:image')).toHaveAttribute('content', /cover\.jpg$/);

  await page.getByRole('button', { name: 'Video tileSaturn Return' }).first().click();
  await expect(head('description')).toHaveAttribute('content', /sealed box/);
  await expect(head('og:image')).toHaveAttribute('content', /posters/);
  // After a reload the description has to come from the content page itself, with no visit to home
  // before it.
  await page.reload();
  await expect(head('description')).toHaveAttribute('content', /sealed box/);

  await page.getByRole('link', { name: 'Subscriptions' }).click();
  await expect(head('description')).toHaveAttribute('content', 'For a weekend or a year');
  await expect(head('og:title')).toHaveAttribute('content', 'Packages');
});

test('a stage of trailers plays one at a time, without sound until it is asked for', async ({ demo, desktop: page }) => {
  await demo.configure({ theme: { trailerCarousel: true } });
  await page.goto('/');
  const title = page.getByRole('heading', { level: 2 }).first();
  // Reads every video in the page and is compared as a whole list, so a second player fails the
  // test even when it is paused. Only three plain values are picked, since elements themselves
  // can't be handed back from the browser.
  const films = () =>
    page
      .locator('video')
      .evaluateAll((all) =>
        all.map((film) => ({ ...(({ title, muted, paused }) => ({ title, muted, paused }))(film as HTMLVideoElement) })),
      );
  await expect(title).toHaveText('Heist on Marine Drive');
  await expect.poll(films).toEqual([{ title: 'Heist on Marine Drive', muted: true, paused: false }]);

  // The choice has to outlast the trailer: the next one is expected with `muted: false`.
  await page.getByRole('button', { name: 'Sound on' }).click();
  await page
    .getByRole('button', { name: /^Video tile/ })
    .nth(2)
    .click();
  await expect(title).toHaveText('Saturn Return');
  // The press may have brought its card to the top of the window, and the stage out of it.
  await page.mouse.move(700, 300);
  await page.mouse.wheel(0, -700);
  await expect.poll(films).toEqual([{ title: 'Saturn Return', muted: false, paused: false }]);

  // Nobody hears a trailer that has been scrolled away.
  await page.mouse.wheel(0, 700);
  // An empty list asks for more than a pause: no video element may be left once the stage is out
  // of sight.
  await expect.poll(films).toEqual([]);
  await page.mouse.wheel(0, -700);
  await expect.poll(films).toHaveLength(1);

  await page.getByRole('button', { name: 'Play Saturn Return' }).click();
  await expect(page).toHaveURL(/\/content\/saturn-return\//);
  await expect.poll(films).toEqual([]);
});

test('creators are followed from their row, and only once the back end has taken it', async ({ demo, phone }) => {
  await demo.configure({ theme: { creatorMode: true, creatorPlaylist: true } });
  // Home is cut down to its first playlist and the one with creators, which keeps that row close
  // to the top. The spread carries the channel's other fields along.
  const [channel] = (await demo.records<{ _id: string; name: string; playlists: string[] }>('channels')).filter(
    ({ name }) => name === 'Home',
  );
  const makers = (await demo.records<{ _id: string; name: string }>('playlists')).find(({ name }) => name === 'Makers to follow')!;
  await demo.put('channels', channel!._id, { ...channel, playlists: [channel!.playlists[0], makers._id] });

  await phone.goto('/');
  // A locator looks its element up anew at each use, so this one still works after signing in and
  // loading home again. It stops matching once the name says "Subscribed to".
  const follow = phone.getByRole('button', { name: 'Subscribe to Paper & Thread' });
  await follow.click();
  await expect(phone.getByText('You need to login first')).toBeVisible();
  await expect(phone).toHaveURL(/\/login/);
  // Signed out, the press must lead to the login without sending anything about the subscription.
  expect((await demo.requests()).filter(({ path }) => path.startsWith('creator/subscribe'))).toEqual([]);

  await signInAs(phone, demo);
  await phone.goto('/');
  // The failure stands in the body, under `status.code`, so the app has to read the answer before
  // it shows the creator as followed.
  await demo.fault({ method: 'PUT', path: 'creator/subscribe', body: { status: { code: 500, message: 'Not now' } } });
  await follow.click();
  await expect(phone.getByText('Something went wrong. Try again.')).toBeVisible();
  await expect(follow).toBeVisible();
  await demo.heal();
  await follow.click();
  await expect(phone.getByText('You subscribed Paper & Thread')).toBeVisible();
  await expect(phone.getByRole('button', { name: 'Subscribed to Paper & Thread' })).toBeVisible();

  // Channels may depend on whom the viewer follows: whoever comes back from a creator finds them up to date.
  await phone.getByRole('button', { name: 'Paper & Thread', exact: true }).click();
  await expect(phone.getByRole('heading', { name: 'Paper & Thread' })).toBeVisible();
  // Only requests after this point may count, as home has asked for its channels before.
  await demo.forget();
  await phone.goBack();
  await expect.poll(async () => (await demo.requests()).filter(({ path }) => path === 'channels').length).toBe(1);
});

test('an app for adults asks once, and takes no answer without the tick', async ({ demo, phone }) => {
  await demo.configure({ theme: { adultAppConfig: { enabled: true, contentMessage: 'I am eighteen' } } });
  // A connection that breaks for a moment spares nobody the question.
  await phone.route('**/AdultContentModal-*.js', (route) => route.abort(), { times: 1 });
  await phone.goto('/search');
  await phone.getByRole('tab', { name: 'Home' }).click();
  const question = phone.getByRole('heading', { name: 'Maturity 18+' });
  // The first load of the question's code was broken off on purpose, so seeing it here means that
  // the app tried once more.
  await expect(question).toBeVisible();
  await expect(phone.getByRole('button', { name: 'Ok' })).toBeDisabled();
  // Refusing leads back to search and must not be remembered as an answer: the next press on Home
  // asks again.
  await phone.getByRole('button', { name: 'Cancel' }).click();
  await expect(phone).toHaveURL(/\/search/);
  await expect(question).toHaveCount(0);

  await phone.getByRole('tab', { name: 'Home' }).click();
  await phone.getByRole('checkbox', { name: 'I am eighteen' }).click();
  await phone.getByRole('button', { name: 'Ok' }).click();
  await expect(question).toHaveCount(0);
  await phone.reload();
  // Waits for home's cards first. On a page that is still blank the check for no question would
  // pass without proving anything.
  await expect(phone.getByRole('button', { name: /^Video/ }).first()).toBeVisible();
  await expect(question).toHaveCount(0);
});

test('what was begun leaves its row when the back end has taken it out', async ({ demo, phone }) => {
  await signInAs(phone, demo);
  await phone.goto('/');
  await expect(phone.getByRole('progressbar', { name: /last watched/ }).first()).toHaveAttribute('aria-valuenow', /^\d+$/);
  await phone.goto('/browse/continue/continue_watching_cw');
  const tiles = phone.getByRole('button', { name: /^Video tile/ });
  await expect(tiles.first()).toBeVisible();
  // The name is kept because `tiles.first()` would point to another tile as soon as this one is
  // gone.
  const name = (await tiles.first().getAttribute('aria-label'))!;
  const device = await phone.context().newCDPSession(phone);
  // A touch doesn't wait for the logo to go, as a click would.
  await expect(phone.locator('#app-loader')).toHaveCount(0);
  // Plays a long press: the finger goes down, stays until the offer opens, and is lifted only
  // then. The tile's place is measured on each call, since the list may have moved, and the touch
  // lands 20 pixels inside its corner.
  const remove = async () => {
    const { x, y } = (await phone.getByRole('button', { name, exact: true }).boundingBox())!;
    await device.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x: x + 20, y: y + 20 }] });
    // What opens under the finger is still there when that is lifted.
    const offer = phone.getByRole('button', { name: 'Remove from continue watching' });
    await expect(offer).toBeVisible();
    await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    await phone.waitForTimeout(300);
    await offer.click();
  };

  // When the back end refuses, the offer closes but the tile stays and no success is announced.
  // The second `remove` then runs the same steps with the fault lifted.
  await demo.fault({ method: 'DELETE', path: 'ott/continue-watching', status: 400 });
  await remove();
  await expect(phone.getByRole('button', { name: 'Remove from continue watching' })).toHaveCount(0);
  await expect(phone.getByRole('button', { name, exact: true })).toBeVisible();
  await expect(phone.getByText('Removed from continue watching')).toHaveCount(0);
  await demo.heal();
  await remove();
  await expect(phone.getByText('Removed from continue watching')).toBeVisible();
  await expect(phone.getByRole('button', { name, exact: true })).toHaveCount(0);
});

test('banners ask before they lead out of the app, and a link finds the whole of a list', async ({ demo, phone }) => {
  type Row = { _id: string; name: string; content: string[] };
  const rows = await demo.records<Row>('playlists');
  // The pair comes out in the order of the names asked for, not in that of the records.
  const [notices, newest] = ['Notices', 'New this month'].map((wanted) => rows.find(({ name }) => name === wanted)!);
  const banners = [
    film(1, { title: 'Festival', link: 'https://festival.example/evenings' }),
    film(2, { title: 'Script', link: 'javascript:document.title=1' }),
    film(3, { title: 'Quiz', isQuiz: true }),
  ];
  for (const banner of banners) await demo.put('content', banner._id, banner);
  // `autoMove` is off so that slides change only when the test presses for it.
  await demo.put('playlists', notices!._id, { ...notices, autoMove: false, content: banners.map(({ _id }) => _id) });
  // Set on the context, since the link opens in a new page that a route on `phone` alone wouldn't
  // cover. The answer is made up here, so no network is needed.
  await phone.context().route('https://festival.example/**', (route) => route.fulfill({ body: 'Festival' }));

  await phone.goto('/');
  const festival = phone.getByRole('button', { name: 'Video thumbnail Festival' });
  // Three banners were put but two slides are expected: the quiz, which has no link, gets none.
  await expect(phone.getByRole('button', { name: 'Slide 2 of 2' })).toBeAttached();
  await festival.click();
  await expect(phone.getByText('Clicking on the link will redirect you to')).toBeVisible();
  await phone.getByRole('button', { name: 'No' }).click();
  await festival.click();
  // The wait for the popup has to begin before the press, or a quick popup could open unnoticed.
  const [opened] = await Promise.all([phone.waitForEvent('popup'), phone.getByRole('button', { name: 'Yes' }).click()]);
  await expect(opened).toHaveURL('https://festival.example/evenings');
  await opened.close();
  await phone.getByRole('button', { name: 'Slide 2 of 2' }).click();
  const script = phone.getByRole('button', { name: 'Video thumbnail Script' });
  // The slide must have nearly finished moving in before it is pressed.
  await expect(script).toBeInViewport({ ratio: 0.9 });
  await script.click();
  await phone.getByRole('button', { name: 'Yes' }).click();
  // Even after "Yes" the script link must open no page: `phone` is still the only one, as the
  // festival's was closed above.
  expect(phone.context().pages()).toHaveLength(1);

  // The word in the address doesn't matter; the heading has to come from the list with this id.
  await phone.goto(`/browse/anything/${newest!._id}`);
  await expect(phone.getByRole('heading', { name: 'New this month' })).toBeVisible();
  await phone.goto('/browse/anything/000000000000000000000000');
  await expect(phone.getByText('No Content Available')).toBeVisible();
});

test('a long list shows that more is coming, until all of it is there', async ({ demo, phone }) => {
  const films = Array.from({ length: 70 }, (_none, number) => film(number, { verticalThumbnail: '/pictures/placeholder-vertical.webp' }));
  for (const each of films) await demo.put('content', each._id, each);
  // As long as the ids from `film`, but with another first letter, so it can't equal one of them.
  const shelf = 'd'.repeat(24);
  await demo.put('playlists', shelf, { _id: shelf, name: 'Shelf', content: films.map(({ _id }) => _id) });
  await phone.goto(`/browse/shelf/${shelf}`);
  // Without `exact`, number 6 would also match 60 to 69.
  const tile = (number: number) => phone.getByRole('button', { name: `Video tileRainfall ${number}`, exact: true });
  await expect(tile(0)).toBeVisible();
  // Set only once the first tiles are there, so that they come quickly. Later pages then take long
  // enough for the loading bar to be caught on screen.
  await demo.fault({ path: 'zemblo/drives/videos', delay: 1500 });
  await phone.mouse.move(200, 600);
  // A fast machine turns the wheel before the list can be scrolled.
  await expect(async () => {
    await phone.mouse.wheel(0, 20000);
    await expect(phone.getByRole('progressbar', { name: 'Loading' })).toBeInViewport({ timeout: 500 });
  }).toPass();
  // Nobody scrolls meanwhile: the list goes on by itself.
  await demo.heal();
  // No wheel is turned before this check, so the bar can only go once the list has fetched the
  // rest by itself.
  await expect(phone.getByRole('progressbar', { name: 'Loading' })).toHaveCount(0);
  // A slow one may have drawn a part of it only.
  await expect(async () => {
    await phone.mouse.wheel(0, 20000);
    // Films are numbered from 0, so 69 is the last of the 70.
    await expect(tile(69)).toBeInViewport({ timeout: 500 });
  }).toPass();
});
