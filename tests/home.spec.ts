/*
 * Browser tests of home and of the ways that lead from it: rows, channels, heroes, cards and the
 * lists behind them. Many of them make films and rows with `film` and `row`, store them through
 * `openWith` and only then open the page. The others work on the demo's own records. Rows hold
 * nothing but the ids of their films, so the films must be handed to `openWith` as well. Delays
 * and failures are brought in with `demo.fault` or a route, set before the request they should
 * meet.
 */
import type { Locator, Page } from '@playwright/test';
import { askAsApp, expect, signInAs, test, type Demo } from './app';

/** Ids of the demo's records are 24 hex digits. */
const idOf = (letter: string, number: number) => letter.padEnd(20, '0') + String(number).padStart(4, '0');

/**
 * `film(7)` has the title "Film 7" and an id of `c`, 19 zeros and `0007`. `more` is spread last,
 * so it can replace any of the defaults, the title and type included.
 */
const film = (number: number, more: object = {}) => ({
  _id: idOf('c', number),
  title: `Film ${number}`,
  type: 'video',
  horizontalThumbnail: '/pictures/placeholder-horizontal.webp',
  verticalThumbnail: '/pictures/placeholder-vertical.webp',
  ...more,
});

/**
 * Keeps the ids of its content in the given order. The row's own id comes from `number`, so two
 * rows of one test need different numbers, or the later one is stored under the id of the earlier.
 */
const row = (number: number, name: string, content: { _id: string }[], more: object = {}) => ({
  _id: idOf('b', number),
  name,
  content: content.map(({ _id }) => _id),
  ...more,
});

/**
 * The label joins its two parts without a space. `exact` keeps "Film 1" from matching "Film 10" as
 * well.
 */
const tile = (page: Page, title: string): Locator => page.getByRole('button', { name: `Video tile${title}`, exact: true });
/**
 * A string fits every title that contains it, in capitals or not, so names within a test shouldn't
 * contain each other.
 */
const rowNamed = (page: Page, name: string | RegExp) => page.getByLabel('Playlist name').filter({ hasText: name });

/** Puts a channel in front of the demo's own ones, so that home opens with it. */
async function openWith(demo: Demo, channels: { name: string; rows: ReturnType<typeof row>[] }[], items: { _id: string }[]) {
  // Items go in first, then rows, then channels, so that nothing is stored before what it refers
  // to.
  for (const item of items) await demo.put('content', item._id, item);
  for (const list of channels.flatMap(({ rows }) => rows)) await demo.put('playlists', list._id, list);
  // The channels that were there are taken out, which leaves home with the given ones alone.
  for (const { _id } of await demo.records<{ _id: string }>('channels')) await demo.remove('channels', _id);
  for (const [index, { name, rows }] of channels.entries()) {
    // The place in the list makes the id, so a test can reach its second channel as `idOf('a',
    // 1)`.
    const channel = { _id: idOf('a', index), name, showOnAppTopBar: true, playlists: rows.map(({ _id }) => _id) };
    await demo.put('channels', channel._id, channel);
  }
}

test.beforeEach(({ demo }) => demo.configure({ theme: { screens: { languages: false } } }));

for (const size of ['phone', 'desktop'] as const) {
  test(`home opens with its hero and rows, and nothing moves while pictures arrive: ${size}`, async ({ phone, desktop, demo }) => {
    const page = size === 'phone' ? phone : desktop;
    await demo.configure({ theme: { iconText: { svod: 'Paid', tvod: 'Rent', series: 'Series', newsArticles: 'News' } } });
    await page.addInitScript(() => {
      // `buffered` also hands over shifts from before the observer began. Each one is kept on the
      // window as its time and its size, to be read by the test later.
      new PerformanceObserver((list) => {
        for (const entry of list.getEntries() as (PerformanceEntry & { value: number })[]) {
          const record = window as unknown as { moved?: [number, number][] };
          (record.moved ??= []).push([entry.startTime, entry.value]);
        }
      }).observe({ type: 'layout-shift', buffered: true });
    });
    // Holding each poster back for 400 ms gives the rows time to stand first, so that a shift
    // caused by a picture falls into the measured time.
    await page.route('**/media/posters/**', async (route) => {
      await new Promise((resolve) => setTimeout(resolve, 400));
      await route.continue();
    });
    await page.goto('/');
    await expect(page.getByText('Heist on Marine Drive').first()).toBeVisible();
    await expect(rowNamed(page, 'New this month')).toBeVisible();
    // `performance.now()` and the `startTime` of the entries run on one clock, so they can be
    // compared below.
    const drawn = await page.evaluate(() => performance.now());
    const picture = page.locator('img[src*="posters"]').first();
    await expect(picture).toHaveCSS('opacity', '1');
    await page.waitForTimeout(500);
    const moved = await page.evaluate(() => (window as unknown as { moved?: [number, number][] }).moved ?? []);
    // Shifts up to `drawn` belong to the building of the page and don't count. Later ones are
    // added up: 0.004 and 0.003 pass, two of 0.006 make 0.012 and fail.
    const after = moved.filter(([time]) => time > drawn).reduce((sum, [, value]) => sum + value, 0);
    expect(after).toBeLessThan(0.01);

    // The customer's own signs, in place of words.
    await expect(page.locator('img[src*="badge-s"]').first()).toBeVisible();

    // Rows are built as the viewer comes near them.
    await expect(rowNamed(page, 'The whole shelf')).toHaveCount(0);
    // One turn of the wheel may not reach the row, so the block scrolls again until it shows. The
    // short limit of 300 ms keeps a vain look from using up the time.
    await expect(async () => {
      await page.mouse.move(300, 500);
      await page.mouse.wheel(0, 1500);
      await expect(rowNamed(page, 'The whole shelf')).toBeVisible({ timeout: 300 });
    }).toPass();
    // A browser keeps them: it would cost more to build them again.
    await expect(rowNamed(page, 'New this month')).toHaveCount(1);
  });
}

test('the rows below a viewer’s own lists stay where they are, however late the lists come', async ({ desktop: page, demo }) => {
  await signInAs(page, demo);
  const next = rowNamed(page, 'New this month');
  const own = rowNamed(page, /Continue Watching|My List/);
  // Rounded to whole pixels, so that fractions of one don't count as movement.
  const top = async () => Math.round((await next.boundingBox())!.y);
  await page.goto('/');
  await expect(own).toHaveCount(2);
  const place = await top();

  let arrive = () => {};
  // The promise hands out its `resolve` at once, so `arrive` is set before any request comes. All
  // held requests wait for the same promise, and one call lets them go together.
  const held = new Promise<void>((resolve) => (arrive = resolve));
  await page.route(/\/(ott\/(continue-watching|watch-later)|zemblo\/drives\/videos)\//, async (route) => {
    await held;
    await route.continue();
  });
  await page.reload();
  await expect(next).toBeVisible();
  // The lists are still missing here, yet the next row has to stand where it stood with them:
  // their room is kept free from the start.
  await expect(own).toHaveCount(0);
  expect(await top()).toBe(place);
  arrive();
  await expect(own).toHaveCount(2);
  expect(await top()).toBe(place);
});

test('titles and cards begin at one line, in a window of any width', async ({ desktop: page, demo }) => {
  await signInAs(page, demo);
  const lists = await demo.records<{ _id: string; name: string }>('playlists');
  const whole = lists.find(({ name }) => name === 'Free, all of it')!._id;
  const leftOf = async (one: Locator) => Math.round((await one.boundingBox())!.x);
  for (const width of [700, 1440]) {
    await page.setViewportSize({ width, height: 900 });
    for (const address of ['/', `/browse/free/${whole}`, '/my-list']) {
      await page.goto(address);
      const card = page.getByRole('button', { name: /^Video tile/ }).first();
      await expect(card).toBeVisible();
      // On home the titles of rows are headings of the second level, on the other two screens the
      // title is the first.
      const title = page.getByRole('heading', { level: address === '/' ? 2 : 1 }).first();
      expect([await leftOf(title), await leftOf(card)], `${address} at ${width}`).toEqual([80, 80]);
    }
  }
});

test('the bottom bar shows its tabs when it knows all of them', async ({ phone, demo }) => {
  // Without this delay the channels could be there before the bar is drawn, and the test would
  // prove nothing.
  await demo.fault({ path: 'channels', delay: 1200, times: 9 });
  await phone.goto('/');
  const home = phone.getByRole('tablist', { name: 'Sections' }).getByRole('tab');
  await expect(home.first()).toBeVisible();
  // `count` reads once and doesn't wait. A bar that filled up bit by bit would fail here, while
  // `toHaveCount` would let it pass.
  expect(await home.count()).toBe(7);
});

test('a row of 60 titles shows them all, also when a page of them failed', async ({ demo, phone }) => {
  const films = Array.from({ length: 60 }, (_none, index) => film(index));
  await openWith(demo, [{ name: 'Main', rows: [row(0, 'First', films.slice(0, 3)), row(1, 'Sixty', films)] }], films);
  await phone.goto('/');
  await phone.getByRole('button', { name: 'More from Sixty' }).click();
  await expect(phone).toHaveURL(/\/browse\/sixty\//);
  await expect(tile(phone, 'Film 0').last()).toBeVisible();
  // Set once the first tiles are there, so that the single failure meets a later page of the list.
  await demo.fault({ method: 'POST', path: 'zemblo/drives/videos', status: 500, times: 1 });

  // Tiles are built on the way, so they are counted down and up again.
  const tiles = phone.getByLabel('Sixty Playlist').getByRole('button', { name: /^Video tile/ });
  // The same tile is read many times on the way, and a set counts it once.
  const seen = new Set<string>();
  await phone.mouse.move(200, 500);
  // Each round notes the tiles that exist at the moment and then turns the wheel. It goes down
  // until Film 59 has been seen, then up again for those that were missed, and ends when all 60
  // names are known.
  await expect(async () => {
    const names = await tiles.evaluateAll((shown) => shown.map((one) => one.getAttribute('aria-label') ?? ''));
    names.forEach((name) => seen.add(name));
    await phone.mouse.wheel(0, seen.has('Video tileFilm 59') ? -300 : 300);
    expect(seen.size).toBe(60);
  }).toPass({ intervals: [150] });
  const failed = (await demo.requests()).filter(
    ({ path, body }) => path.startsWith('zemblo/drives') && (body as { pageNumber?: number })?.pageNumber === 1,
  );
  // More than one request for page 1 shows that it was asked for again after the failure.
  expect(failed.length).toBeGreaterThan(1);
});

test('an answer without a list is the end of it', async ({ demo, desktop: page }) => {
  const films = [0, 1, 2].map((index) => film(index));
  await openWith(demo, [{ name: 'Main', rows: [row(0, 'Three', films)] }], films);
  let asked = 0;
  await page.route('**/zemblo/drives/videos/**', async (route) => {
    // Requests with page number 0 or none go on to the demo. Later pages get a good status with
    // `null` in place of the list, and are counted.
    if (!route.request().postDataJSON()?.pageNumber) return route.continue();
    asked += 1;
    return route.fulfill({ json: { status: { code: 200, message: 'OK' }, data: { content: null, recommendations: {} } } });
  });
  await page.goto(`/browse/three/${row(0, 'Three', films)._id}`);
  await expect(tile(page, 'Film 2')).toBeVisible();
  await expect.poll(() => asked).toBe(1);
  // One that had failed would be asked for again by then.
  await page.waitForTimeout(3500);
  expect(asked).toBe(1);
});

test('each kind of item opens its own screen with its own key', async ({ demo, phone }) => {
  // The id of the row "Mixed" below, which has the number 1. Most of the expected addresses carry
  // it after the id of the item.
  const list = idOf('b', 1);
  // Pairs an item with the end of its address. The flags count as well as the type: Film 3 is a
  // `video`, but `isAudio` leads it to `/music/` with the letter `a`.
  const cases: [item: ReturnType<typeof film>, address: RegExp][] = [
    [film(0), new RegExp(`/content/film-0/v-${idOf('c', 0)}-${list}$`)],
    [film(1, { type: 'series' }), new RegExp(`/content/film-1/s-${idOf('c', 1)}-${list}$`)],
    [film(2, { type: 'album' }), new RegExp(`/music/film-2/m-${idOf('c', 2)}-${list}_ap$`)],
    [film(3, { isAudio: true }), new RegExp(`/music/film-3/a-${idOf('c', 3)}-${list}_ap$`)],
    [film(4, { type: 'book' }), new RegExp(`/book/film-4/b-${idOf('c', 4)}-${list}$`)],
    [film(5, { isGenre: true, name: 'Action Movies!' }), new RegExp(`/browse/action-movies/${idOf('c', 5)}_gn$`)],
    [film(6, { isReel: true }), new RegExp(`/reels/.*${idOf('c', 6)}$`)],
    [film(7, { live: true }), new RegExp(`/content/film-7/v-${idOf('c', 7)}-${list}$`)],
    [film(8, { isReel: true, isShortReel: true }), new RegExp(`/shorts-reels/${idOf('c', 8)}$`)],
  ];
  const items = cases.map(([item]) => item);
  const mixed = row(1, 'Mixed', items, { numberOfCardsForApp: 8 });
  await openWith(demo, [{ name: 'Main', rows: [row(0, 'First', items.slice(0, 1)), mixed] }], items);
  await demo.configure({ theme: { portraitPlay: false } });
  await phone.goto('/');
  for (const [{ title }, address] of cases) {
    const name = new RegExp(`^Video tile${title}$`);
    // Film 0 stands in both rows. `last` takes the one in "Mixed", whose id the address has to
    // name.
    await phone.getByRole('button', { name }).last().click();
    await expect(phone, title).toHaveURL(address);
    await phone.goBack();
    await expect(phone).toHaveURL(/\/$/);
  }
});

test('whoever goes back at once finds home as it was, however often', async ({ demo, phone }) => {
  const items = [film(0), film(1, { type: 'series' }), film(2, { type: 'album' }), film(3, { isGenre: true, name: 'Action' })];
  await openWith(demo, [{ name: 'Main', rows: [row(0, 'First', items)] }], items);
  const session = await phone.context().newCDPSession(phone);
  // A processor slowed to a quarter stretches the time between a change of address and the
  // finished screen, which is where going back at once can do harm.
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await phone.goto('/');
  // `time % 4` goes through the four films in turn, so each kind of screen is opened six times.
  for (let time = 0; time < 24; time += 1) {
    await phone.getByRole('button', { name: `Video tileFilm ${time % 4}`, exact: true }).click();
    // Waits for the address alone and not for the screen, so that the way back begins while the
    // new page may still be building.
    await phone.waitForURL(/\/(content|music|browse)\//);
    await phone.goBack();
    await phone.waitForURL(/\/$/);
  }
});

test('a card with a link asks before it leaves the app, and never runs a script', async ({ demo, phone }) => {
  const adverts = [
    film(0, { link: 'https://festival.example/evenings' }),
    film(1, { link: 'javascript:document.title=1' }),
    film(2, { link: '' }),
    film(3),
  ];
  await openWith(demo, [{ name: 'Main', rows: [row(0, 'First', adverts.slice(3)), row(1, 'Adverts', adverts)] }], adverts);
  // A record that was put in loses its nulls, an answer keeps them.
  const path = `zemblo/channels/${idOf('a', 0)}`;
  // Takes the demo's own answer as text, so that the changed one differs from it in nothing but
  // the added `link`.
  const channel = await (await askAsApp(demo, 'GET', `${path}?delta=0&limit=35&primary=true`)).text();
  // Film 3 is in both rows and may be in the answer twice, hence `replaceAll`.
  await demo.fault({ path, body: JSON.parse(channel.replaceAll('"title":"Film 3"', '"title":"Film 3","link":null')) });
  // The route belongs to the context, because the link opens in a second page that a route on
  // `phone` would not cover.
  await phone.context().route('https://festival.example/**', (route) => route.fulfill({ body: 'Festival' }));
  await phone.goto('/');
  await tile(phone, 'Film 0').click();
  await expect(phone.getByText('https://festival.example/...')).toBeVisible();
  // The wait for the new page begins together with the click. Begun after it, it could miss the
  // event.
  const [opened] = await Promise.all([phone.waitForEvent('popup'), phone.getByRole('button', { name: 'Yes' }).click()]);
  await expect(opened).toHaveURL('https://festival.example/evenings');
  await opened.close();

  await tile(phone, 'Film 1').click();
  await phone.getByRole('button', { name: 'Yes' }).click();
  // The question was answered with "Yes" and still no second page has opened.
  expect(phone.context().pages()).toHaveLength(1);
  await tile(phone, 'Film 2').click();
  await expect(phone.getByRole('button', { name: 'Yes' })).toHaveCount(0);
  await expect(phone).toHaveURL(/\/$/);
  await tile(phone, 'Film 3').last().click();
  await expect(phone).toHaveURL(/\/content\/film-3\//);
});

test('only the channel that was pressed last shows its rows, and a failed one gets another chance', async ({ demo, phone }) => {
  const films = [film(0), film(1), film(2)];
  const channel = (name: string, number: number) => ({
    name,
    rows: [row(number * 2, `${name} first`, films), row(number * 2 + 1, `${name} rows`, films)],
  });
  await openWith(demo, [channel('Main', 0), channel('Slow', 1), channel('Quick', 2), channel('Broken', 3)], films);
  await phone.goto('/');
  await expect(rowNamed(phone, 'Main rows')).toBeVisible();

  // A single slow answer, which is still on its way when the next channel is pressed.
  await demo.fault({ path: `zemblo/channels/${idOf('a', 1)}`, delay: 1500, times: 1 });
  await phone.getByText('Slow', { exact: true }).click();
  await phone.getByText('Quick', { exact: true }).click();
  await expect(rowNamed(phone, 'Quick rows')).toBeVisible();
  // Longer than the delay of 1500 ms, so the late answer has had time to arrive and to do its
  // damage.
  await phone.waitForTimeout(1800);
  await expect(rowNamed(phone, 'Slow rows')).toHaveCount(0);
  await expect(rowNamed(phone, 'Quick rows')).toBeVisible();

  // The app asks four times before it gives up.
  await demo.fault({ path: `zemblo/channels/${idOf('a', 3)}`, status: 500, times: 4 });
  await phone.getByText('Broken', { exact: true }).click();
  await expect(phone.getByText('No Data Available')).toBeVisible();
  await phone.getByText('Broken', { exact: true }).click();
  await expect(rowNamed(phone, 'Broken rows')).toBeVisible();
});

test('home stays with the channel that was chosen last, in a window that becomes a phone too', async ({ demo, desktop: page }) => {
  const films = [film(0), film(1)];
  // The number serves the row, and `openWith` gives the channel the same one: "Nature" is channel
  // 2.
  const channels = ['Main', 'Kids', 'Nature'].map((name, number) => ({ name, rows: [row(number, `${name} films`, films)] }));
  await openWith(demo, channels, films);
  await page.goto('/');
  // Left out, `selected` plays no part in the search. With `true`, only a chosen tab is found.
  const tab = (name: string, selected?: boolean) => page.getByRole('tab', { name, exact: true, selected });
  await tile(page, 'Film 0').click();
  await expect(page).toHaveURL(/\/content\//);
  await tab('Kids').click();
  await expect(tab('Kids', true)).toBeVisible();
  await tab('Nature').click();
  await expect(tab('Nature', true)).toBeVisible();
  await page.setViewportSize({ width: 390, height: 844 });
  // The bar of phones has come, and whatever it is going to choose.
  await expect(page.getByRole('tablist', { name: 'Sections' })).toBeVisible();
  await page.waitForTimeout(500);
  await expect(tab('Nature', true)).toBeVisible();
  await expect(rowNamed(page, 'Nature films')).toBeVisible();

  // Whoever comes back after a while to a channel that is gone begins anew.
  await demo.remove('channels', idOf('a', 2));
  // Sets the clock of the page 600000 ms ahead, which is ten minutes, and then acts out leaving
  // and coming back. The clock has to move first, since the app may compare times as soon as it
  // hears the event.
  await page.evaluate(() => {
    const later = Date.now() + 600000;
    Date.now = () => later;
    for (const value of ['hidden', 'visible']) {
      // Without `configurable` the second round of the loop could not define the property again
      // and would throw.
      Object.defineProperty(document, 'visibilityState', { configurable: true, value });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
  await expect(tab('Nature')).toHaveCount(0);
  await expect(tab('Main', true)).toBeVisible();
  await expect(rowNamed(page, 'Main films')).toBeVisible();
});

test('a record that can not be drawn costs its own row, not the page', async ({ phone: page, demo }) => {
  // The second title is an object where the other records have a string.
  const films = [film(1), film(2, { title: { en: 'Film 2' } })];
  // The damaged row stands between two good ones, so seeing "Sound" proves that drawing went on
  // after it.
  const rows = [row(1, 'Opening', [films[0]!]), row(2, 'Broken', [films[1]!]), row(3, 'Sound', [films[0]!])];
  await openWith(demo, [{ name: 'Damaged', rows }], films);
  await page.goto('/');
  await expect(rowNamed(page, 'Sound')).toBeVisible();
});

test('a hero that moves by itself stays with the keyboard, and can be stopped', async ({ desktop: page, demo }) => {
  const films = [0, 1, 2, 3].map((number) => film(number));
  await openWith(demo, [{ name: 'Main', rows: [row(0, 'Moving', films, { type: 'hero', autoMove: true, delay: 1 })] }], films);
  await page.goto('/');
  const slide = (number: number) => page.getByRole('button', { name: `Film ${number}`, exact: true });
  // Film 1 is the second slide, and nobody has touched the page: the hero has moved by itself.
  await expect(slide(1)).toBeInViewport({ ratio: 0.9 });
  const stop = page.getByRole('button', { name: 'Stop the slides' });
  await stop.focus();
  // Steps back from the button to the slide before it in the order of focus, as a viewer with a
  // keyboard would.
  await page.keyboard.press('Shift+Tab');
  const focused = page.locator(':focus');
  await expect(focused).toHaveAccessibleName(/^Film/);
  // Time for a hero that ignores the focus to carry the slide away.
  await page.waitForTimeout(2500);
  await expect(focused).toBeInViewport({ ratio: 0.9 });

  const slides = page.getByRole('button', { name: /^Film/ });
  // Compares the horizontal place of every slide with the one 2500 ms later. The match is exact,
  // so a slide caught in the middle of its way fails too.
  const staysStill = async () => {
    const places = () => slides.evaluateAll((all) => all.map((each) => each.getBoundingClientRect().x));
    const before = await places();
    await page.waitForTimeout(2500);
    expect(await places()).toEqual(before);
  };
  // Takes the focus away, so that from here on the mouse over the hero is what holds it still.
  await page.evaluate(() => (document.activeElement as HTMLElement).blur());
  await page.mouse.move(400, 250);
  // Lets a movement that had already begun come to its end before the places are noted.
  await page.waitForTimeout(500);
  await staysStill();

  await stop.click();
  // Moves the mouse off the hero, which leaves the pressed button as the reason for standing
  // still.
  await page.mouse.move(5, 5);
  await staysStill();
  await page.getByRole('button', { name: 'Let the slides move' }).click();

  // Who wants less motion has none to stop.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.reload();
  await expect(slide(0)).toBeInViewport({ ratio: 0.9 });
  await staysStill();
  await expect(stop).toHaveCount(0);
});

test('each dot of a hero leads to its slide', async ({ phone: page, demo }) => {
  const films = [0, 1, 2, 3, 4, 5].map((number) => film(number));
  await openWith(demo, [{ name: 'Main', rows: [row(0, 'Slides', films, { type: 'hero', heroPlaylistType: 'tinder' })] }], films);
  await page.goto('/');
  // The dots count from 1 and the films from 0, so the sixth dot belongs to Film 5.
  await page.getByRole('button', { name: 'Slide 6 of 6' }).click();
  await expect(page.getByRole('button', { name: 'Video thumbnail Film 5' })).toBeInViewport({ ratio: 0.9 });
});

test('one notch of the wheel turns a page of the hero', async ({ desktop: page, demo }) => {
  const article = { isNews: true, newsSummary: 'It rained.', description: '<p>All of it</p>' };
  const films = [film(0, article), film(1), film(2)];
  await openWith(demo, [{ name: 'Main', rows: [row(0, 'Pages', films, { type: 'hero', showDescription: true })] }], films);
  // A busy device, which hears nothing of the page for a while just before it stands.
  await page.addInitScript(() => {
    let half = 0;
    // Blocks the page for 150 ms each time a scroll passes the middle of the way to a further
    // slide. `half` remembers the furthest slide so far, so each one causes a single stall.
    const stall = ({ target }: Event) => {
      const { scrollLeft, clientWidth } = target as Element;
      // The nearest slide: in a box 1000 wide, 499 gives 0 and 500 gives 1.
      const now = Math.floor(scrollLeft / clientWidth + 0.5);
      // Written as a negation so that `NaN` is turned away too. It arises when the document itself
      // scrolls, which has neither of the two sizes.
      if (!(now > half)) return;
      half = now;
      const end = performance.now() + 150;
      while (performance.now() < end);
    };
    // A scroll event of an element doesn't bubble, so the window hears it only while it is being
    // captured.
    addEventListener('scroll', stall, { capture: true });
  });
  await page.goto('/');
  await expect(page.getByText(article.newsSummary).first()).toBeVisible();
  for (const number of [0, 1, 2]) {
    const slide = page.getByRole('button', { name: new RegExp(`^Film ${number}`) });
    // Each round expects the next film, almost whole. A notch that turned two slides, or stopped
    // between them, would fail here.
    await expect(slide).toBeInViewport({ ratio: 0.99 });
    // The wheel acts on whatever lies under the mouse, so the mouse has to be on the slide first.
    await slide.hover();
    await page.waitForTimeout(300);
    await page.mouse.wheel(100, 0);
  }
});

test('the keyboard opens a short list by its title, and sees each card whole', async ({ desktop: page, demo }) => {
  const films = Array.from({ length: 12 }, (_none, number) => film(number));
  await openWith(
    demo,
    [{ name: 'Main', rows: [row(0, 'First', films), row(1, 'Long', films), row(2, 'Short', films.slice(0, 4))] }],
    films,
  );
  await page.goto('/');
  // Climbs three elements up from the title to one that holds the cards of the row as well. A
  // search of the whole page would also find the same films in "First".
  const cards = rowNamed(page, 'Long')
    .locator('xpath=../../..')
    .getByRole('button', { name: /^Video tile/ });
  await cards.first().focus();
  for (let step = 0; step < 8; step += 1) {
    await page.keyboard.press('ArrowRight');
    // The focus starts on Film 0, so after the first press it is on Film 1, and after eight on
    // Film 8.
    await expect(page.locator(':focus')).toHaveAccessibleName(`Video tileFilm ${step + 1}`);
    // Gives the row time to finish scrolling before the card is measured.
    await page.waitForTimeout(500);
    await expect(page.locator(':focus')).toBeInViewport({ ratio: 0.99 });
  }
  await page.getByRole('button', { name: 'Short', exact: true }).press('Enter');
  await expect(page).toHaveURL(/\/browse\/short\//);
});

test('a double click opens a card, and does nothing to the page that comes', async ({ desktop: page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Heist on Marine Drive' }).first().dblclick({ delay: 60 });
  await expect(page.getByRole('button', { name: 'Play video' })).toBeVisible();
  // A second click that landed on the new page could select a word there, so the selected text is
  // read once that page stands.
  expect(await page.evaluate(() => String(getSelection()))).toBe('');
});
