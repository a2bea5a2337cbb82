/*
 * Checks how one gets about in the app: tabs, channels, the rail, switchers, notifications,
 * history, shared links, and what happens when requests or code fail to arrive. Before each test
 * the same films, rows, users, channels, cities and theme are put into the demo back end, and a
 * test then changes only what it needs before it opens a page. Failures are staged through
 * demo.fault and taken back with demo.heal, or made in the browser with routes and the offline
 * switch. The ids are fixed, so addresses can be foretold.
 */
import type { Page } from '@playwright/test';
import { expect, PHONE, scrollUntil, signInAs, test, type Demo } from './app';

/**
 * Fills up to 24 characters with 7. The tens keep the kinds apart: films from 1, channels from 10,
 * rows from 20, cities from 60.
 */
const id = (number: number) => String(number).padStart(24, '7');

/**
 * Two titles are there for their addresses. The Hindi one has no Latin letter and becomes a single
 * hyphen, and Tom & Jerry becomes tom--jerry.
 */
const titles = ['Night Train', 'बारिश', 'The Lighthouse', 'Tom & Jerry'];
const films = titles.map((title, index) => ({
  _id: id(index + 1),
  title,
  type: 'video',
  description: `All about ${title}.`,
  horizontalThumbnail: '/media/logo.png',
  webhookResponse: { sourceUrl: '/media/clip.mp4' },
}));
/**
 * Twelve rows make home long enough to scroll. They share the same four films, so a title alone
 * finds many cards.
 */
const rows = Array.from({ length: 12 }, (_none, index) => ({
  _id: id(20 + index),
  name: `Row ${index + 1}`,
  content: films.map((film) => film._id),
}));
/**
 * Every channel has the same rows, and differs by its name and by what rest adds, such as its bar,
 * cities or switchers.
 */
const channel = (number: number, name: string, rest: object) => ({ _id: id(number), name, playlists: rows.map(({ _id }) => _id), ...rest });
const top = { showOnAppTopBar: true };
const bottom = { showOnAppBottomBar: true };
const asha = { _id: id(90), username: 'asha.nav@example.com', name: 'Asha Rao', password: 'secret1', verified: true, status: 1 };
/**
 * Has the same password as the other user but no cities, which the test about cities relies on.
 */
const ravi = { ...asha, _id: id(91), username: 'ravi.nav@example.com', name: 'Ravi', cities: [] };
const cities = ['Pune', 'Mumbai', 'Delhi'].map((name, index) => ({ _id: id(60 + index), name }));

const screens = {
  home: true,
  reels: true,
  search: true,
  more: true,
  notifications: true,
  languages: null,
  tellUsMore: null,
  iframe: null,
  multiIframes: null,
  epg: null,
  quiz: null,
};

/** In place of the catalogue: what a test names, it has put in itself. */
async function fill(demo: Demo, collection: string, records: { _id: string }[]) {
  // The old records go first, so that a channel or a notification of the demo's own cannot turn up
  // among the expected ones.
  for (const { _id } of await demo.records<{ _id: string }>(collection)) await demo.remove(collection, _id);
  for (const record of records) await demo.put(collection, record._id, record);
}

test.beforeEach(async ({ demo }) => {
  for (const film of films) await demo.put('content', film._id, film);
  for (const row of rows) await demo.put('playlists', row._id, row);
  for (const user of [asha, ravi]) await demo.put('users', user._id, user);
  await fill(demo, 'channels', [
    channel(10, 'Home channel', top),
    channel(11, 'Films', top),
    channel(12, 'News', bottom),
    channel(13, 'Kids', bottom),
  ]);
  await fill(demo, 'cities', cities);
  await demo.configure({
    appName: 'Lumen',
    displayAppName: null,
    theme: {
      sidebar: true,
      switchers: null,
      citiesSelection: null,
      mobileHeader: 1,
      webHeader: null,
      logoConfig: null,
      controlBar: 3,
      bottomNavigation: null,
      showDownloadButton: { top: true, bottom: false },
      screens,
      iconText: {
        home: 'Home',
        reels: 'Reels',
        search: 'Search',
        more: 'More',
        notifications: 'Notifications',
        ThirdPartyIframe: 'IFrame',
        MultiIframes: 'Games',
      },
    },
  });
});

const signIn = (page: Page, demo: Demo, { username, password } = asha) => signInAs(page, demo, username, password);

/**
 * The channels at the top are tabs as well, so the search is kept to the list called Sections.
 */
const tab = (page: Page, name: string) => page.getByRole('tablist', { name: 'Sections' }).getByRole('tab', { name, exact: true });
/**
 * Joined in the order of the page, so that a comparison checks the order as well as the names.
 */
const tabNames = (page: Page) =>
  page
    .getByRole('tablist', { name: 'Sections' })
    .getByRole('tab')
    .evaluateAll((tabs) => tabs.map((each) => each.getAttribute('aria-label')).join(', '));
/**
 * A film may be drawn as a button or as a link, and stands in several rows, of which the first is
 * taken.
 */
const card = (page: Page, title: string) =>
  page
    .getByRole('button', { name: title })
    .or(page.getByRole('link', { name: title }))
    .first();
/**
 * The path must begin with the given words, so channels does not find zemblo/channels. Whoever
 * means both has to ask twice.
 */
const asked = async (demo: Demo, path: string) => (await demo.requests()).filter((request) => request.path.startsWith(path));

test('the bars follow the theme, the channels and the session', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { screens: { epg: true, quiz: true, iframe: true, multiIframes: true } } });
  await signIn(page, demo);
  await page.goto('/more');
  await expect.poll(() => tabNames(page)).toBe('Home, News, Kids, Reels, EPG, IFrame, Games, Search, More');
  // More than fit: whoever comes to a page sees where they are.
  await expect(tab(page, 'More')).toBeInViewport({ ratio: 0.99 });
  await tab(page, 'Home').click();
  const bell = page.getByRole('button', { name: 'Notifications' });
  await expect(bell).toBeVisible();

  await tab(page, 'More').click();
  await page.getByRole('button', { name: 'Logout' }).last().click();
  const yes = page.getByRole('button', { name: 'Yes' });
  // The question is answered only if it is there. isVisible does not wait, so a sign-out without a
  // question goes straight on.
  if (await yes.isVisible().catch(() => false)) await yes.click();
  // Signing out takes away EPG and leaves the other eight in their order.
  await expect.poll(() => tabNames(page)).toBe('Home, News, Kids, Reels, IFrame, Games, Search, More');
  await tab(page, 'Home').click();
  await expect(page.getByRole('tab', { name: 'Films' })).toBeVisible();
  await expect(bell).toHaveCount(0);
});

test('home is as it was left, and the browser goes back as the app did', async ({ phone: page, demo }) => {
  // The clock must be in place before the page loads, or the page would keep the real one and not
  // notice the two hours that pass further down.
  await page.clock.install();
  await page.goto('/');
  const last = page.getByText('Row 7', { exact: true });
  await expect(page.getByText('Row 1', { exact: true })).toBeVisible();
  // Rows are drawn when the viewer comes near them.
  await page.mouse.move(200, 500);
  // The seventh row does not exist until one comes near it, so it cannot be scrolled to directly.
  // Each step of 400 pixels is followed by a pause in which new rows can be drawn.
  while (!(await last.isVisible())) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(200);
  }
  await last.scrollIntoViewIfNeeded();
  await expect(last).toBeInViewport();
  // The exact height at which the row stands is compared after the return.
  const place = await last.boundingBox();
  await expect(page.locator('#app-loader')).toHaveCount(0);

  // A click on another card would scroll to it first.
  const cards = await page.getByRole('button', { name: 'Night Train' }).all();
  const boxes = await Promise.all(cards.map((each) => each.boundingBox()));
  // Takes a card that lies wholly between the bar at the top and the tabs at the foot. A click by
  // coordinates would otherwise hit whatever covers it.
  const box = boxes.find((each) => each && each.y > 150 && each.y + each.height < PHONE.height - 80)!;
  await page.mouse.click(box.x + box.width / 2, box.y + box.height / 2);
  await expect(page).toHaveURL(/\/content\/night-train\/v-/);
  await expect(tab(page, 'Home')).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'Search').click();
  await expect(page).toHaveURL(/\/search$/);
  await expect(page).toHaveTitle('Search - Lumen');
  await demo.forget();

  await tab(page, 'Home').click();
  await expect(page).toHaveURL(/\/$/);
  await expect(last).toBeInViewport();
  // A precision of -1 allows less than 5 pixels of difference, enough for rounding but not for a
  // list that began at the top again.
  expect((await last.boundingBox())?.y).toBeCloseTo(place!.y, -1);
  // Home was kept and not built anew, so coming back may not ask for the channels under either
  // path.
  expect(await asked(demo, 'zemblo/channels')).toEqual([]);
  expect(await asked(demo, 'channels')).toEqual([]);
  // Pressed once more, it leads to the top.
  await tab(page, 'Home').click();
  await expect(page.getByText('Row 1', { exact: true })).toBeInViewport();

  // Forward leads to the film, which shows that the tab went back to the first entry of the
  // history. Had it added a new one, there would be nothing ahead.
  await page.goForward();
  await expect(page).toHaveURL(/\/content\/night-train\/v-/);
  // A film is long, and the back end may be down at its end.
  await page.clock.fastForward('02:00:00');
  // After two hours what was loaded may count as old, and asking again fails with 503. The rows
  // from before must still be shown.
  await demo.fault({ path: 'zemblo/channels', status: 503 });
  await page.goBack();
  await expect(page).toHaveURL(/\/$/);
  await expect(page).toHaveTitle(/^Lumen/);
  await expect(page.getByText('Row 1', { exact: true })).toBeInViewport();
});

test('an address opens its page again, also for a title without Latin letters', async ({ phone: page }) => {
  await page.goto('/');
  await card(page, 'बारिश').click();
  // Nothing of the title is left in the address but a hyphen, so the film has to be found by its
  // id when the page is loaded again.
  await expect(page).toHaveURL(/\/content\/-\/v-/);
  const address = page.url();
  await page.reload();
  await expect(tab(page, 'Home')).toBeVisible();
  await expect(page).toHaveURL(address);
  // An address that belongs to no page shows home.
  await page.goto('/login1');
  await expect(page.getByText('Row 1', { exact: true })).toBeVisible();
});

test('an app without a home opens with its first bottom channel', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { screens: { home: false } } });
  await page.goto('/');
  // News and Kids stand in the bottom bar, and News comes first. Its address is made of the name
  // in small letters and the id.
  await expect(page).toHaveURL(new RegExp(`/channel/news/${id(12)}$`));
  await expect(tab(page, 'News')).toHaveAttribute('aria-selected', 'true');
  await tab(page, 'Kids').click();
  await expect(page).toHaveURL(new RegExp(`/channel/kids/${id(13)}$`));
  await expect(tab(page, 'Kids')).toHaveAttribute('aria-selected', 'true');
  await expect(tab(page, 'News')).toHaveAttribute('aria-selected', 'false');
});

test('a window that becomes a phone or a desktop has what belongs to it', async ({ desktop: page, demo }) => {
  await demo.configure({ logoUrl: '/media/logo.png', theme: { screens: { home: false } } });
  await page.goto('/');
  const logos = page.getByRole('img', { name: /^app logo$/i }).filter({ visible: true });
  await expect(page.getByRole('tab', { name: 'Films', exact: true })).toBeVisible();
  await expect(logos).toHaveCount(1);
  const toTheApp = page.getByRole('button', { name: 'Download App' });
  await expect(toTheApp).toBeVisible();
  // A phone of this customer has no home.
  await page.setViewportSize(PHONE);
  await expect(page).toHaveURL(new RegExp(`/channel/news/${id(12)}$`));
  await expect(page.getByText('Row 1', { exact: true })).toBeVisible();

  // Without any address of an app there is nothing to download, so the button must be missing at
  // every width below.
  const noApp = { androidApp: null, appPlayStoreUrl: null, appStoreUrl: null };
  await demo.configure({ ...noApp, theme: { screens: { home: true }, showDownloadButton: null } });
  await page.goto('/');
  // 500 and 499 lie next to each other, so the window passes from one to the other by a single
  // pixel. At each width the News tab and the logo must be there once, neither doubled by two bars
  // nor dropped by both.
  for (const width of [390, 500, 499, 1280]) {
    await page.setViewportSize({ width, height: 844 });
    await expect(page.getByRole('tab', { name: 'News', exact: true }), `at ${width}`).toHaveCount(1);
    await expect(logos, `at ${width}`).toHaveCount(1);
    await expect(toTheApp, `at ${width}`).toHaveCount(0);
  }

  // With the bottom bar turned off, a phone still shows its rows but has no list of sections.
  await demo.configure({ theme: { bottomNavigation: false } });
  await page.setViewportSize(PHONE);
  await page.reload();
  await expect(page.getByText('Row 1', { exact: true })).toBeVisible();
  await expect(page.getByRole('tablist', { name: 'Sections' })).toHaveCount(0);
});

test('what no longer exists hides nothing, and a link to it leads home', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { citiesSelection: true, screens: { languages: true } } });
  await fill(demo, 'channels', [channel(10, 'Everywhere', top), channel(11, 'Of Pune', { ...top, cities: [cities[0]!._id] })]);
  // Written before the app starts, as if left from an earlier visit. The stored city is not among
  // the records, and a filter that took it seriously would hide the channel of Pune. The second
  // entry keeps the language page from stepping in.
  await page.addInitScript((gone) => {
    localStorage.setItem('vantor:cities', JSON.stringify([gone]));
    localStorage.setItem('vantor:languagePageShown', 'true');
  }, id(99));
  // No channel has this id, so the link must end at home with the first channel chosen.
  await page.goto(`/channel/closed/${id(98)}`);
  await expect(page).toHaveURL(/\/$/);
  await expect(page.getByRole('tab', { name: 'Of Pune' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Everywhere', selected: true })).toBeVisible();
});

test('a back end that fails every channel is asked a few times, and again at a press on the tab', async ({ phone: page, demo }) => {
  // Channels are asked for under two paths, and both have to fail for the page to stay without
  // data.
  await demo.fault({ path: 'channels', status: 500 });
  await demo.fault({ path: 'zemblo/channels', status: 500 });
  await page.goto('/');
  await expect(page.getByText('No Data Available')).toBeVisible({ timeout: 30000 });
  const tries = async () => (await asked(demo, 'channels')).length;
  // Counts the requests made within two seconds. Polling for zero waits until the page has given
  // up trying, and the total is checked after that.
  const newTries = async () => {
    const before = await tries();
    await page.waitForTimeout(2000);
    return (await tries()) - before;
  };
  await expect.poll(newTries).toBe(0);
  expect(await tries()).toBeLessThan(20);

  await demo.heal();
  // The page is not loaded again. The press on the tab alone has to bring the channels back, above
  // and below.
  await tab(page, 'Home').click();
  await expect(page.getByText('Row 1', { exact: true })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Films' })).toBeVisible();
  await expect(tab(page, 'News')).toBeVisible();
});

test('a shared link to a channel shows it on a desktop, whose bar leads on from there', async ({ desktop: page, demo }) => {
  await demo.put('playlists', rows[0]!._id, { ...rows[0], type: 'top 10' });
  await demo.configure({ theme: { trailerCarousel: null } });
  await page.goto(`/channel/kids/${id(13)}`);
  // Looks for a tab that bears the name and is selected, so one check covers both.
  const chosen = (name: string) => page.getByRole('tab', { name, exact: true, selected: true });
  await expect(chosen('Kids')).toBeVisible();
  // A channel's own page begins with a stage, home with a row.
  const stage = page.getByRole('button', { name: `Play ${titles[0]}` }).filter({ visible: true });
  await expect(stage).toHaveCount(1);
  await page.getByRole('tab', { name: 'Films', exact: true }).click();
  await expect(page).toHaveURL(/\/$/);
  await expect(chosen('Films')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Row 1', exact: true })).toBeVisible();
  await expect(stage).toHaveCount(0);
  // The address of the channel's page has to choose Kids again, although Films was the last
  // choice.
  await page.goBack();
  await expect(chosen('Kids')).toBeVisible();
});

test('every top bar fits a narrow phone, with a logo and without', async ({ phone: page, demo }) => {
  // Triples the time allowed, because the page is loaded anew for each of the seven headers.
  test.slow();
  await page.setViewportSize({ width: 360, height: PHONE.height });
  await demo.configure({ insideAppLogo: null, theme: { citiesSelection: true } });
  await signIn(page, demo);
  // Each header comes with a logo, with none, or with one that cannot be loaded. Only an address
  // with the word logo in it is expected as a picture. For null and for gone.png the name Lumen
  // must appear instead.
  for (const [mobileHeader, logoUrl] of [
    [null, '/media/logo.png'],
    [1, null],
    [2, '/media/logo.png'],
    [3, null],
    [4, '/media/gone.png'],
    [5, '/media/logo.png'],
    [9, null],
  ]) {
    await demo.configure({ logoUrl, theme: { mobileHeader } });
    await page.goto('/');
    // The name stands in for a picture that is missing or gone. The screen's title, which nobody sees, says the same.
    const brand = String(logoUrl).includes('logo')
      ? page.getByRole('img', { name: /^app logo$/i })
      : page.getByText('Lumen', { exact: true }).and(page.locator(':not(h1)'));
    await expect(brand.first(), `header ${mobileHeader}`).toBeVisible();
    await expect(page.getByRole('tab', { name: 'Films' })).toBeVisible();
    // Looks at buttons that end within the upper 80 pixels and counts those that reach past the
    // right edge or lie over another. Up to 4 pixels of overlap are allowed: 100 to 140 and 138 to
    // 180 pass, 100 to 140 and 130 to 170 do not.
    const badlyPlaced = await page.getByRole('button').evaluateAll((buttons) => {
      const boxes = buttons.map((each) => each.getBoundingClientRect()).filter(({ bottom }) => bottom < 80);
      const isOver = (one: DOMRect, other: DOMRect) => one !== other && one.left < other.right - 4 && other.left < one.right - 4;
      return boxes.filter((box) => box.right > innerWidth + 1 || boxes.some((other) => isOver(box, other))).length;
    });
    expect(badlyPlaced, `header ${mobileHeader}`).toBe(0);
  }
});

test('notifications: page by page, a coupon to copy, links inside and outside', async ({ phone: page, demo, context }) => {
  // The test reads the clipboard to see the coupon, and the browser would otherwise refuse or ask.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  // Each notice is an hour older than the one before, so Notice 1 reads 1 hour ago. The first has
  // a coupon, the second a link into the app and the third a link to the outside.
  await fill(
    demo,
    'notifications',
    Array.from({ length: 40 }, (_none, index) => ({
      _id: id(100 + index),
      createdAt: new Date(Date.now() - (index + 1) * 3600000).toISOString(),
      heading: `Notice ${index + 1}`,
      title: 'Something new',
      ...(index === 0 && { coupon: 'HALF' }),
      ...(index === 1 && { redirectionURL: `${demo.origin}/packages?id=5` }),
      ...(index === 2 && { redirectionURL: 'https://shop.example/offer' }),
    })),
  );
  // Set on the context and not on the page, because the link opens a page of its own that must be
  // answered as well.
  await context.route('https://shop.example/**', (route) => route.fulfill({ body: 'shop' }));
  await signIn(page, demo);
  await page.goto('/');
  await page.getByRole('button', { name: 'Notifications' }).click();
  await expect(page).toHaveURL(/\/notifications$/);
  await expect(page.getByText('Notice 1', { exact: true })).toBeVisible();
  await expect(page.getByText('1 hour ago')).toBeVisible();

  await page.getByRole('button', { name: 'Copy Coupon' }).click();
  await expect(page.getByRole('button', { name: 'Copied' })).toBeVisible();
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe('HALF');

  // The waiting starts before the click. Started after it, the new page could already have opened
  // unnoticed.
  const popup = context.waitForEvent('page');
  await page.getByRole('link', { name: /Notice 3/ }).click();
  await (await popup).waitForURL('https://shop.example/offer');
  await (await popup).close();

  await scrollUntil(page, 300, () => page.getByText('Notice 31', { exact: true }).isVisible());
  const pages = async () => (await asked(demo, 'push-notification-configs')).map(({ query }) => query.pageNum).join();
  // Each part of the list is asked for once and in order. A part loaded twice would give something
  // like 0,1,1,2.
  await expect.poll(pages).toBe('0,1,2');

  // The pattern also fits Notice 20 to Notice 29. The newest stand first, so the first match is
  // the one with the link.
  const link = page.getByRole('link', { name: /Notice 2/ }).first();
  await scrollUntil(page, -600, () => link.isVisible());
  await link.click();
  // The notice holds a full address with id=5 in its query. As it belongs to the app's own origin,
  // it opens in the same page under the app's own form of address.
  await expect(page).toHaveURL(/\/packages\/5$/);

  // Some browsers copy nothing, and nobody may think that they have.
  await page.goto('/notifications');
  await expect(page.getByRole('button', { name: 'Copy Coupon' })).toBeVisible();
  await page.evaluate(() => {
    // Takes away both ways to copy, the modern one and the old command, so that the app has to
    // admit failure.
    Object.defineProperty(navigator, 'clipboard', { value: undefined });
    document.execCommand = () => false;
  });
  // The complaint in the console may come right at the click, so the waiting begins before it.
  const complaint = page.waitForEvent('console', (message) => message.text().includes('not copied'));
  await page.getByRole('button', { name: 'Copy Coupon' }).click();
  await complaint;
  await expect(page.getByRole('button', { name: 'Copied' })).toHaveCount(0);
});

test('notifications that fail to load end their spinner and come at the next visit', async ({ phone: page, demo }) => {
  await signIn(page, demo);
  await fill(demo, 'notifications', [
    { _id: id(100), createdAt: new Date().toISOString(), heading: 'Notice', title: 'New' } as { _id: string },
  ]);
  await demo.fault({ path: 'push-notification-configs', status: 400 });
  await page.goto('/notifications');
  await expect(page.getByText('Notifications could not be loaded.')).toBeVisible();
  await demo.heal();
  // Goes to another screen and back without a reload. The failure must not be remembered, and the
  // list has to be asked for again.
  await tab(page, 'Search').click();
  await page.goBack();
  await expect(page.getByText('Notice', { exact: true })).toBeVisible();
});

test('the channels follow the cities that a viewer picks, and another viewer has none of them', async ({ phone: page, demo, context }) => {
  await demo.configure({ theme: { citiesSelection: true } });
  // One channel has no city and is for everybody, the other two belong to Pune and Delhi. Mumbai
  // has none, which matters near the end.
  await fill(demo, 'channels', [
    channel(10, 'Everywhere', top),
    channel(11, 'Of Pune', { ...top, cities: [cities[0]!._id] }),
    channel(12, 'Of Delhi', { ...top, cities: [cities[2]!._id] }),
  ]);
  await signIn(page, demo);
  await page.goto('/');
  const choose = page.getByRole('button', { name: 'Choose your cities' });
  const city = (name: string) => page.getByRole('checkbox', { name });
  await choose.click();
  // With nothing chosen there is nothing to save.
  await expect(page.getByRole('button', { name: 'Save' })).toBeDisabled();
  await city('Pune').click();
  await city('Mumbai').click();
  // A lost connection covers what was chosen, and takes nothing of it away.
  await context.setOffline(true);
  await expect(page.getByText('No Internet !')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('No Internet !')).toBeHidden();
  await expect(city('Pune')).toBeChecked();

  // Saving writes to the user's record. When that fails, the choice must stay open with its button
  // ready for a second try.
  await demo.fault({ path: 'ott/users', method: 'PUT', status: 500 });
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Save' })).toBeEnabled();
  await demo.heal();
  await page.getByRole('button', { name: 'Save' }).click();
  // The checkboxes go away only after a save that worked, so their absence shows that the dialog
  // has closed.
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Of Pune' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Of Delhi' })).toHaveCount(0);
  await choose.click();
  await expect(city('Pune')).toBeChecked();
  await expect(city('Delhi')).not.toBeChecked();

  // Where there is nothing in a city, the way to the others is in sight.
  await demo.remove('channels', id(10));
  // Taking Pune away leaves Mumbai. With the channel for everybody removed, no channel is left for
  // this choice.
  await city('Pune').click();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('There may be more in other cities.')).toBeVisible();
  await page.getByText('Choose your cities').click();
  await expect(city('Mumbai')).toBeChecked();

  await demo.put('channels', id(10), channel(10, 'Everywhere', top));
  // Ends the session and drops what the browser had kept, so nothing of the first viewer's choice
  // may reach the second.
  await page.evaluate(() => localStorage.clear());
  await signIn(page, demo, ravi);
  await page.goto('/');
  await choose.click();
  // Waits for the list itself. Before it is drawn, a count of no ticked boxes would hold without
  // meaning anything.
  await expect(city('Pune')).toBeVisible();
  await expect(page.getByRole('checkbox', { checked: true })).toHaveCount(0);
});

test('a visitor picks a language before home shows its channels, and reads on from its foot', async ({ desktop: page, demo, context }) => {
  const [hindi, tamil] = ['Hindi', 'Tamil'].map((name, index) => ({ _id: id(80 + index), name }));
  await fill(demo, 'languages', [hindi!, tamil!]);
  await fill(demo, 'channels', [channel(10, 'Everywhere', top), channel(11, 'In Tamil', { ...top, languages: [tamil!._id] })]);
  // The title is also the host, so shop leads to shop.example. Links with a false status have to
  // stay out of the foot.
  const link = (title: string, status: boolean) => ({ title, status, url: `https://${title}.example/` });
  const ownPage = (key: string, title: string, status: boolean) => ({ key, title, status });
  await demo.configure({
    appPlayStoreUrl: 'https://play.example/lumen',
    appStoreUrl: 'https://apps.example/lumen',
    theme: {
      footer: 1,
      screens: { languages: true },
      usefullLinks: { status: true, links: [link('shop', true), link('old', false)] },
      footerLinks: [ownPage('aboutUs', 'About Us', true), ownPage('faqs', 'FAQs', false)],
    },
  });
  await context.route(/\.example\//, (route) => route.fulfill({ body: 'shop' }));
  await page.goto('/');
  await page.getByRole('checkbox', { name: 'Hindi' }).click();
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page).toHaveURL('/');
  const tabs = page.getByRole('tablist', { name: 'Channels' }).getByRole('tab');
  // The first tab must be there before the next line looks for a missing one, since an empty bar
  // would pass that check too.
  await expect(tabs.first()).toBeVisible();
  await expect(tabs.filter({ hasText: 'In Tamil' })).toHaveCount(0);

  const foot = page.getByRole('contentinfo');
  // Rows are added as one scrolls, so the foot is sought step by step.
  await scrollUntil(page, 900, () => foot.isVisible());
  for (const off of ['old', 'FAQs']) await expect(foot.getByRole('link', { name: off })).toHaveCount(0);
  const popup = context.waitForEvent('page');
  await foot.getByRole('link', { name: 'shop' }).click();
  await (await popup).waitForURL('https://shop.example/');
  const store = context.waitForEvent('page');
  await foot.getByRole('link', { name: 'App Store' }).click();
  await (await store).waitForURL('https://apps.example/lumen');
  // The page about the app opens in place, whereas the shop and the store open pages of their own.
  await foot.getByRole('link', { name: 'About Us' }).click();
  await expect(page).toHaveURL(/\/about-us$/);
});

test('a switcher shows its channels, a failed one gives way, the logo shows everything again', async ({ phone: page, demo }) => {
  // Six of them are more than a phone has room for, which puts the fixed buttons of the bar to the
  // test.
  const switchers = ['Cinema', 'Learning', 'Music', 'Sport', 'Travel', 'Kitchen'].map((name, index) => ({ _id: id(70 + index), name }));
  await fill(demo, 'switchers', switchers);
  await fill(demo, 'channels', [
    channel(10, 'Everything', top),
    channel(11, 'Lessons', { ...top, switchers: [switchers[1]!._id] }),
    channel(12, 'Premieres', { ...top, switchers: [switchers[0]!._id] }),
  ]);
  await demo.configure({ theme: { switchers: true, citiesSelection: true } });
  await signIn(page, demo);
  await page.goto('/');
  const learning = page.getByRole('button', { name: 'Learning' });
  // However many there are, the rest of the bar stays in sight.
  for (const name of ['More', 'find', 'Choose your cities', 'Go to Profile', 'Show everything']) {
    await expect(page.getByRole('button', { name, exact: true })).toBeInViewport({ ratio: 1 });
  }
  // The choice of a switcher is saved with the user. If saving fails, the button must not stay
  // pressed as though it had worked.
  await demo.fault({ path: 'ott/users', method: 'PUT', status: 500 });
  await learning.click();
  await expect(page.getByRole('alert')).toBeVisible();
  await expect(learning).toHaveAttribute('aria-pressed', 'false');
  await demo.heal();

  await learning.click();
  // Premieres belongs to Cinema and goes, Lessons belongs to Learning and stays.
  await expect(page.getByRole('tab', { name: 'Premieres' })).toHaveCount(0);
  await expect(page.getByRole('tab', { name: 'Lessons' })).toBeVisible();
  await expect(learning).toHaveAttribute('aria-pressed', 'true');
  await page.getByRole('button', { name: 'Show everything' }).click();
  await expect(page.getByRole('tab', { name: 'Premieres' })).toBeVisible();
  await page.getByRole('button', { name: 'Go to Profile' }).click();
  await expect(page).toHaveURL(/\/profile$/);
});

test('a desktop with switchers has all ways in its bar', async ({ desktop: page, demo }) => {
  const switchers = ['Cinema', 'Learning'].map((name, index) => ({ _id: id(70 + index), name }));
  await fill(demo, 'switchers', switchers);
  await fill(demo, 'channels', [
    channel(10, 'Everything', top),
    channel(11, 'Lessons', { ...top, switchers: [switchers[1]!._id] }),
    channel(12, 'Premieres', { ...top, switchers: [switchers[0]!._id] }),
  ]);
  // Without the rail the ways that it would offer have to be found in the bar, so this test turns
  // it off.
  await demo.configure({ theme: { sidebar: false, switchers: true, citiesSelection: true, screens: { notifications: true } } });
  await signIn(page, demo);
  await page.goto('/');
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Learning').click();
  await expect(page.getByRole('tab', { name: 'Premieres' })).toHaveCount(0);
  await page.getByRole('tab', { name: 'Lessons' }).click();
  await expect(button('Learning')).toHaveAttribute('aria-pressed', 'true');
  await button('Show everything').click();
  await expect(page.getByRole('tab', { name: 'Premieres' })).toBeVisible();
  await expect(button('Learning')).toHaveAttribute('aria-pressed', 'false');

  await button('LOCATION').click();
  // Within this test the name means the dialog and hides the list of city records above.
  const cities = page.getByRole('dialog', { name: 'Select your preferred location' });
  await expect(cities.getByText('Mumbai')).toBeVisible();
  await cities.getByRole('button', { name: 'Close' }).click();
  await expect(cities).toHaveCount(0);
  await button('INBOX').click();
  await expect(page.getByRole('dialog', { name: 'Notifications' })).toBeVisible();
  // Opening the menu has to close the panel with the notifications, so that the two do not lie
  // over each other.
  await button('More').click();
  await expect(page.getByRole('dialog', { name: 'Notifications' })).toHaveCount(0);
  await page.getByRole('menuitem', { name: 'My List' }).click();
  await expect(page).toHaveURL(/\/my-list/);
  await page.goBack();
  await button('SEARCH').click();
  await expect(page).toHaveURL(/\/search$/);
});

test('a desktop has a rail of links beside every page', async ({ desktop: page, demo }) => {
  await page.goto('/');
  const rail = page.getByRole('navigation', { name: 'Main' });
  await expect(rail.getByRole('link', { name: 'Home' }).last()).toHaveAttribute('aria-current', 'page');
  await expect(page.getByRole('tablist', { name: 'Sections' })).toHaveCount(0);
  const search = rail.getByRole('link', { name: 'Search' });
  await expect(search).toHaveAttribute('href', '/search');
  await search.focus();
  // The name is in the page even while the rail is narrow, so its presence proves nothing. Its
  // opacity tells whether it can be read.
  await expect(rail.getByText('Search')).toHaveCSS('opacity', '1');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/\/search$/);
  await expect(search).toHaveAttribute('aria-current', 'page');
  // The logo beside it is a way home too.
  await page.getByRole('link', { name: 'Home' }).and(page.locator(':not(nav *)')).click();
  await expect(page).toHaveURL('/');
  await rail.getByRole('link', { name: 'Login' }).click();
  await expect(page).toHaveURL(/\/login$/);

  // Without the rail a menu takes over. By keyboard, Enter opens it, Tab reaches its first entry,
  // and Escape closes it and gives the focus back to the button.
  await demo.configure({ theme: { sidebar: false } });
  await page.goto('/');
  const menu = page.getByRole('button', { name: 'Menu' });
  await menu.focus();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await expect(page.getByRole('menuitem', { name: 'Home' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(menu).toBeFocused();
  await menu.hover();
  const login = page.getByRole('menuitem', { name: 'Login' });
  await expect(login).toBeVisible();
  // Moves the mouse away from both the button and its menu, which must close by itself and open
  // again at the next hover.
  await page.mouse.move(300, 600);
  await expect(login).toHaveCount(0);
  await menu.hover();
  await login.click();
  await expect(page).toHaveURL(/\/login$/);
});

test.describe(() => {
  // Touch is a setting of the browser context, so it is given to a group of its own and does not
  // reach the other desktop tests.
  test.use({ hasTouch: true });
  test('a finger sees the names in the rail before it chooses one', async ({ desktop: page, demo }) => {
    await signIn(page, demo);
    await page.goto('/');
    const rail = page.getByRole('navigation', { name: 'Main' });
    const entry = rail.getByRole('button', { name: 'Logout' });
    // Where its icon is.
    const tap = () => entry.tap({ position: { x: 30, y: 20 } });
    await tap();
    await expect(rail.getByText('Logout')).toHaveCSS('opacity', '1');
    // The first tap has only opened the rail. A tap elsewhere closes it, and the viewer must still
    // be signed in.
    await page.touchscreen.tap(700, 600);
    await expect(rail.getByText('Logout')).toHaveCSS('opacity', '0');
    await expect(page).toHaveURL('/');

    // Another channel than the first is chosen, so that the return to the first one after signing
    // out can be seen.
    await page.getByRole('tab', { name: 'Films' }).click();
    await expect(page.getByRole('tab', { name: 'Films', selected: true })).toBeVisible();
    await tap();
    await expect(rail.getByText('Logout')).toHaveCSS('opacity', '1');
    // The names are in sight now, so the second tap on the same entry carries it out.
    await tap();
    await expect(rail.getByRole('link', { name: 'Login' })).toBeVisible();
    // For whoever comes next, home begins at its first channel.
    await expect(page.getByRole('tab', { name: 'Home channel', selected: true })).toBeVisible();
  });
});

test('what the mouse has opened in passing goes with its page', async ({ desktop: page, demo }) => {
  await signInAs(page, demo);
  await page.goto('/');
  const panel = page.getByRole('dialog', { name: 'Notifications' });
  const film = page.getByRole('button', { name: /^Video tile/ }).first();
  // The film must be there before the panel opens, so that the click can follow at once while the
  // panel is still open.
  await film.waitFor();
  await page.getByRole('button', { name: 'Notifications' }).hover();
  await expect(panel).toBeVisible();
  // Sooner than it closes by itself.
  await film.click();
  await expect(page).toHaveURL(/\/content\//);
  await expect(panel).toHaveCount(0);
  // A film that fills the window has nothing beside it.
  await page.getByRole('button', { name: 'Play video' }).click();
  await expect(page).toHaveURL(/\/watch\//);
  await expect(page.getByRole('navigation', { name: 'Main' })).toHaveCount(0);
  // Two steps back, from the film that fills the window to its page and from there to home. The
  // panel must not come back with it.
  await page.goBack();
  await page.goBack();
  await expect(film).toBeVisible();
  await expect(panel).toHaveCount(0);
});

test('a shared link tells what it leads to, and the site map lists addresses that open', async ({ desktop: page, demo }) => {
  // The ampersand, the quotes and the angle brackets have a meaning in HTML. Written unescaped
  // into a tag, they would cut the text short or change it.
  await demo.configure({ seoConfig: { home: { title: 'Films & more', description: 'The "best" <films>' } } });
  const meta = (name: string) => page.locator(`meta[property="${name}"], meta[name="${name}"]`).first();
  await page.goto('/search');
  await expect(meta('og:title')).toHaveAttribute('content', 'Films & more');
  await expect(meta('description')).toHaveAttribute('content', 'The "best" <films>');

  await page.goto(`/content/tom--jerry/v-${id(4)}-${id(20)}`);
  await expect(meta('og:title')).toHaveAttribute('content', 'Tom & Jerry');
  await expect(meta('og:description')).toHaveAttribute('content', 'All about Tom & Jerry.');
  // The record holds a path without a host, whereas whoever reads the shared link needs the full
  // address.
  await expect(meta('og:image')).toHaveAttribute('content', `${demo.origin}/media/logo.png`);

  // Its one address for search engines opens it too, and is not said of the page after it.
  const canonical = page.locator('link[rel=canonical]');
  await page.goto((await canonical.getAttribute('href'))!);
  await expect(page.getByRole('heading', { name: 'Tom & Jerry' })).toBeVisible();
  await page.getByRole('link', { name: 'Search' }).click();
  await expect(page).toHaveURL(/search$/);
  // The screen changed without a page load, so the film's tag would still be there if nobody had
  // removed it.
  await expect(canonical).toHaveCount(0);

  // The site map is asked for under the demo's other origin, and its addresses must bear that
  // origin too.
  const map = await (await page.request.get(`${demo.otherOrigin}/sitemap.xml`)).text();
  const addresses = [...map.matchAll(/<loc>(.*?)<\/loc>/g)].map(([, address]) => address!);
  expect(addresses).toContain(`${demo.otherOrigin}/content/tom--jerry/v-${id(4)}-${id(20)}`);
  await page.goto(addresses[1]!);
  // The address must stay as it was listed, so a redirect to another one fails here.
  await expect(page).toHaveURL(addresses[1]!);
});

test('a page whose code does not arrive says so, and opens as soon as it can be had', async ({ phone: page }) => {
  const failed = page.getByText('This page could not be opened');
  const opened = page.getByRole('button', { name: 'Login' }).last();
  // The first line is the code of the screen, the second the address itself. With both cut,
  // loading the page again cannot help either.
  const lines = ['**/MoreScreen-*.js', '**/more'];
  const cut = () => Promise.all(lines.map((line) => page.route(line, (route) => route.abort())));
  const mend = () => Promise.all(lines.map((line) => page.unroute(line)));
  let loads = 0;
  page.on('load', () => (loads += 1));

  await page.goto('/');
  await expect(tab(page, 'More')).toBeVisible();
  await cut();
  await tab(page, 'More').click();
  await expect(failed).toBeVisible();
  await expect(tab(page, 'Home')).toBeVisible();
  await mend();
  await expect(opened).toBeVisible();
  await expect(page).toHaveURL(/\/more$/);
  // The one load is that of the first visit. The screen came in once the lines were mended,
  // without a new load of the page.
  expect(loads).toBe(1);

  // Loaded anew a moment ago, the page leaves the next time to the viewer.
  await page.goBack();
  await page.reload();
  await expect(tab(page, 'More')).toBeVisible();
  await cut();
  await tab(page, 'More').click();
  await expect(failed).toBeVisible();
  await mend();
  // This time the page does not try by itself alone to get out of it: the viewer has a button, and
  // pressing it has to be enough.
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(opened).toBeVisible();
});

test('what a page can do without takes only itself away, and comes with the connection', async ({ desktop: page, demo, context }) => {
  await signIn(page, demo);
  await fill(demo, 'notifications', [
    { _id: id(100), createdAt: new Date().toISOString(), heading: 'Notice', title: 'New' } as { _id: string },
  ]);
  await page.goto('/');
  const row = page.getByText('Row 1', { exact: true });
  const bell = page.getByRole('button', { name: 'Notifications' });
  await expect(row).toBeVisible();
  await expect(bell).toBeVisible();
  // The connection goes before the panel is opened for the first time, so whatever it still needs
  // cannot be fetched.
  await context.setOffline(true);
  await bell.hover();
  // Gives a failure time to spread. The rows behind the panel must outlive it.
  await page.waitForTimeout(500);
  await expect(row).toBeVisible();
  // The mouse still rests on the bell, and nothing is pressed. The connection alone has to bring
  // the panel and its notice.
  await context.setOffline(false);
  await expect(page.getByRole('dialog', { name: 'Notifications' }).getByText('Notice', { exact: true })).toBeVisible();
});

test('a screen’s shapes stand for it until its code has come, under the same bar', async ({ desktop: page }) => {
  // The promise hands over its resolve function at once, so arrive releases the held request
  // whenever the test calls it.
  let arrive = () => {};
  const held = new Promise<void>((resolve) => (arrive = resolve));
  await page.route('**/ContentScreen-*.js', async (route) => {
    await held;
    await route.continue();
  });
  // Waiting starts before the page is opened, because the shapes may be fetched early. The click
  // comes only after they have arrived, or there would be nothing to show in the meantime.
  const shapes = page.waitForResponse('**/shapes-*.js');
  await page.goto('/');
  const bar = page.getByRole('tablist', { name: 'Channels' });
  const place = await bar.boundingBox();
  await shapes;
  await page
    .getByRole('button', { name: /^Video tile/ })
    .first()
    .click();
  await expect(page.getByRole('progressbar', { name: 'Loading' })).toBeVisible();
  // The whole box is compared, so the bar may neither move nor change its size while the shapes
  // stand below it, nor when the screen replaces them.
  expect(await bar.boundingBox()).toEqual(place);
  arrive();
  await expect(page.getByRole('button', { name: 'Play video' })).toBeVisible();
  expect(await bar.boundingBox()).toEqual(place);
});

/** Notes the names of buttons and tabs whose icon has not come when they are first drawn. */
function watchIcons() {
  // The function is sent to the page as text and runs there. It can use nothing from around it,
  // and its result is left on window for the test to fetch.
  const record = window as unknown as { bare?: string[] };
  const seen = new Set<Element>();
  const look = () => {
    for (const element of document.querySelectorAll('[role=tab], [role=button]')) {
      // An element is judged once, in the first frame in which it has text. One that is still
      // empty is looked at again later, and an icon that comes afterwards does not undo the entry.
      if (seen.has(element) || !element.textContent) continue;
      seen.add(element);
      // A part whose whole text is a zero-width space holds the place of an icon that has not been
      // drawn.
      if ([...element.querySelectorAll('*')].some(({ textContent }) => textContent === '\u200B')) {
        (record.bare ??= []).push(element.ariaLabel ?? element.textContent);
      }
    }
    // Looks again before every frame, so that a gap lasting a single one is noticed too.
    requestAnimationFrame(look);
  };
  requestAnimationFrame(look);
}

test('icons come with the tabs and buttons that they stand on', async ({ phone: page, demo }) => {
  await page.addInitScript(watchIcons);
  // On a fast connection nothing else would be late.
  await demo.fault({ path: 'channels', delay: 1500, times: 9 });
  await demo.fault({ path: 'zemblo', delay: 1500, times: 9 });
  const bare = () => page.evaluate(() => (window as unknown as { bare?: string[] }).bare ?? []);
  await page.goto('/');
  await expect(tab(page, 'Search')).toBeVisible();
  expect(await bare()).toEqual([]);

  // A new document starts with a new list, so what is found below belongs to the film's page.
  await page.goto(`/content/tom--jerry/v-${id(4)}-${id(20)}`);
  const own = page.getByRole('button', { name: 'My List' });
  await expect(own).toBeVisible();
  expect(await bare()).not.toContain(await own.getAttribute('aria-label'));
});

test('a plain mouse gets to the last of many channels', async ({ desktop: page, demo }) => {
  const [home] = await demo.records<{ playlists: string[] }>('channels');
  // Copies the first channel thirty times under new ids and names, Number 0 to Number 29, so the
  // copies show up wherever it does.
  for (let number = 0; number < 30; number += 1) {
    await demo.put('channels', id(700 + number), { ...home, _id: id(700 + number), name: `Number ${number}` });
  }
  // Runs once with the theme as it stands and once with another header, as each has its own strip
  // of channels.
  for (const theme of [{}, { sidebar: false, headers: 1, webTabs: 1 }]) {
    await demo.configure({ theme });
    await page.goto('/');
    const strip = page.getByRole('tablist', { name: 'Channels' });
    const last = strip.getByRole('tab', { name: 'Number 29' });
    await strip.hover();
    // A plain wheel turns only up and down, and the strip has to take that as a move sideways.
    // 9000 pixels are meant to reach the end in one go.
    await page.mouse.wheel(0, 9000);
    await expect(last).toBeInViewport({ ratio: 0.99 });
    await page.mouse.wheel(0, -9000);
    await expect(strip.getByRole('tab').first()).toBeInViewport({ ratio: 0.99 });

    const next = strip.locator('..').getByRole('button', { name: 'Next' });
    // One press moves the strip by a part of its length, so it is pressed until the last tab is in
    // sight. The button may be gone once the end is reached, and such a failed click is ignored.
    await expect(async () => {
      await next.click({ timeout: 500 }).catch(() => undefined);
      await expect(last).toBeInViewport({ ratio: 0.99, timeout: 700 });
    }).toPass();
    await last.click();
    await expect(last).toHaveAttribute('aria-selected', 'true');
  }
});

test('the chosen channel is in sight, wherever it was chosen', async ({ desktop: page, demo }) => {
  const [home] = await demo.records<object>('channels');
  for (let number = 0; number < 20; number += 1) {
    await demo.put('channels', id(700 + number), { ...home, _id: id(700 + number), name: `Number ${number}` });
  }
  const bar = page.getByRole('tablist', { name: 'Channels' });
  const [tabs, chosen] = [bar.getByRole('tab'), bar.getByRole('tab', { selected: true })];
  // Home is not there yet when one of its channels is chosen.
  await page.goto(`/content/tom--jerry/v-${id(4)}-${id(20)}`);
  // The bar also stands over a film. Choosing there opens home, which must then be built with the
  // last channel chosen and scrolled into sight.
  await tabs.last().click();
  await expect(page).toHaveURL('/');
  await expect(tabs.last()).toHaveAttribute('aria-selected', 'true');
  await expect(chosen).toBeInViewport({ ratio: 0.99 });
  // The link in the rail returns to the first channel, so the strip has to scroll all the way
  // back.
  await page.getByRole('navigation', { name: 'Main' }).getByRole('link', { name: 'Home' }).click();
  await expect(tabs.first()).toHaveAttribute('aria-selected', 'true');
  await expect(chosen).toBeInViewport({ ratio: 0.99 });
});

test('a finger that swipes across a page stays on it', async ({ phone: page, context }) => {
  await page.goto('/search');
  // Home is visited and left again, so that the history has an entry ahead to which a swipe could
  // lead.
  await page.getByRole('tab', { name: 'Home' }).click();
  await expect(page).toHaveURL('/');
  await page.goBack();
  await expect(page).toHaveURL('/search');

  // Playwright's own touchscreen only taps. A swipe has to be put together from single touch
  // events through the protocol of Chromium.
  const device = await context.newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove', x: number) =>
    device.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 30 }] });
  await touch('touchStart', 340);
  // Seven moves from 300 down to 60, in steps of 40, make a steady swipe to the left across most
  // of the screen.
  for (let x = 300; x >= 60; x -= 40) await touch('touchMove', x);
  await device.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
  // A change of page would follow the swipe with some delay, so the address is checked a second
  // later.
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL('/search');
});
