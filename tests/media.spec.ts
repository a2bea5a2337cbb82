/*
 * Checks the screens that show films, texts, books and outside pages in frames. The tests write
 * records into the demo server with `demo.put`, open the address built from the same number, and
 * look into the frame by its title or source. Several change something while the screen is open,
 * such as the connection, the window's size, the clock or the server's records, and then check
 * that playing goes on or that the new state arrives. Where time matters, the page's clock is
 * installed before the screen under test is opened, so hours can be skipped.
 */
import type { Page, WebSocketRoute } from '@playwright/test';
import { io } from 'socket.io-client';
import { DESKTOP, expect, signInAs, test, type Demo } from './app';

// The guide names the clocks that differ from the viewer's own.
test.use({ timezoneId: 'Europe/London' });

/**
 * Fills up to 24 characters, all of them hexadecimal digits: `id(12)` is 22 times `e` and then
 * `12`.
 */
const id = (number: number) => String(number).padStart(24, 'e');
/**
 * The form in which addresses carry a record: the kind, the id and a closing part, as in `v-` +
 * `id(4)` + `-x`.
 */
const keyOf = (kind: string, number: number) => `${kind}-${id(number)}-x`;

const file = { sourceUrl: '/media/films/dusk.mp4', duration: 48 };
/**
 * The angle brackets in the title must come out as text. The script in the description writes down
 * whether it could read the app's storage, and the block of 3,000 pixels puts the end out of
 * sight, so the link has to scroll there.
 */
const article = {
  title: 'Budget <2026>',
  type: 'video',
  isNews: true,
  isVideoFree: true,
  webhookResponse: file,
  description: `<p id="told">Nothing</p><script>
    try { document.getElementById('told').textContent = localStorage.length + ' entries'; }
    catch { document.getElementById('told').textContent = 'Nobody reads the app'; }
  </script><p><a href="#end">To the end</a></p><div style="height: 3000px"></div><p id="end">The end</p>`,
};
/**
 * The id is the name in small letters, spaces included, which is why a chapter's address below
 * ends in `the%20end`.
 */
const chapter = (name: string, pages: string[]) => ({ _id: name.toLowerCase(), title: name, pages: pages.map((text) => ({ text })) });
/**
 * The middle chapter has no `pages` at all. It still gets a row, a place in the page count and a
 * lock when the book is sold.
 */
const book = {
  title: 'The Long Road',
  type: 'book',
  isMediaFree: true,
  content: [chapter('Beginnings', ['One', 'Two']), { _id: 'empty', title: 'An empty room' }, chapter('The end', ['Three', 'Four'])],
};
const stream = { title: 'The Harbour, live', type: 'video', live: true, isVideoFree: true, webhookResponse: file };

const frameOf = (page: Page, title: string) => page.frameLocator(`iframe[title="${title}"]`);
const isEmpty = (page: Page) => page.getByText('No Content Available');
const tryAgain = (page: Page) => page.getByRole('button', { name: 'Try again' }).click();

/** Fails for good: the app tries each request several times before it gives up. */
const breakDown = (demo: Demo, path: string) => demo.fault({ path, status: 500, times: 50 });

test('an article is read as it was written, and its film goes on where it was', async ({ phone: page, demo }) => {
  await demo.put('content', id(1), article);
  await breakDown(demo, 'zemblo/drives/videos');
  await page.goto(`/news/budget/${keyOf('v', 1)}`);
  // The app repeats the failed request before it shows this, hence the longer time limit.
  await expect(isEmpty(page)).toBeVisible({ timeout: 30000 });
  await demo.heal();
  await tryAgain(page);

  const text = frameOf(page, article.title);
  await expect(text.getByRole('heading')).toHaveText('Budget <2026>');
  await expect(text.getByText('Nobody reads the app')).toBeVisible();
  await text.getByRole('link', { name: 'To the end' }).click();
  await expect(text.getByText('The end', { exact: true })).toBeInViewport();

  // Finds the frame anew at each call, so it reads the small player and the full screen one alike.
  const now = () =>
    page
      .frameLocator('iframe[src*="embed6"]')
      .locator('video')
      .evaluate((video: HTMLVideoElement) => video.currentTime);
  await page.getByRole('button', { name: 'Play video' }).click();
  await expect.poll(now).toBeGreaterThan(3);
  // The mark for the rest of the test. If it is 3.4 seconds, the full screen address must start
  // later than 2.4 and its film must get past 5.4.
  const before = await now();
  await page.getByRole('button', { name: 'Full screen', exact: true }).click();
  await expect(page).toHaveURL(/NewsFullScreen/);
  // It would come there by itself as well.
  const begins = async () => Number(/startTime=([\d.]+)/.exec((await page.locator('iframe[src*="embed6"]').getAttribute('src'))!)?.[1]);
  await expect.poll(begins).toBeGreaterThan(before - 1);
  await expect.poll(now).toBeGreaterThan(before + 2);
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await expect(page).toHaveURL(/news\/budget/);
  // The way back takes over the time played in full screen too: with 3.4 before, the start must
  // now be later than 4.4, so the old position would not do.
  await expect.poll(begins).toBeGreaterThan(before + 1);
  // Whoever looks at something else and comes back finds the picture, and silence.
  await page.getByRole('tab', { name: 'Search', exact: true }).click();
  await expect(page.locator('iframe[src*="embed6"]')).toHaveCount(0);
});

test('a book opens at its chapter, and gives its pages to the reader alone', async ({ phone: page, demo }) => {
  await demo.put('content', id(2), book);
  // The same chapters, but not free, so this book can be compared with the open one.
  await demo.put('content', id(3), { ...book, title: 'The Locked Road', isMediaFree: false, SVOD: true });
  // Runs in every frame before its own scripts, so each new document in the reader's frame starts
  // with an empty `heard` and notes whatever is posted to it.
  await page.addInitScript(() => {
    const heard: unknown[] = [];
    Object.assign(window, { heard });
    addEventListener('message', ({ data }) => heard.push(data));
  });
  await page.goto(`/book/the-long-road/${keyOf('b', 2)}`);
  const row = (name: string) => page.getByRole('button', { name });
  await expect(row('Beginnings')).toContainText('1');
  // Rows show the page on which a chapter begins. Beginnings has pages 1 and 2, so the empty room
  // stands at 3.
  await expect(row('An empty room')).toContainText('3');
  const locks = page.getByLabel('Locked');
  await expect(locks).toHaveCount(0);
  await page.getByRole('button', { name: 'Search chapters' }).click();
  // Capitals find `The end` as well, and Beginnings drops out because it lacks the letters.
  await page.getByLabel('Search Chapters', { exact: true }).fill('THE');
  await expect(row('Beginnings')).toHaveCount(0);
  await row('The end').click();

  const reader = frameOf(page, book.title);
  await expect(reader.getByText('Three')).toBeVisible();
  await page.keyboard.press('ArrowRight');
  await expect(reader.getByText('Four')).toBeVisible();
  await reader.getByRole('button', { name: 'Previous page' }).click();
  await expect(reader.getByText('Three')).toBeVisible();
  // The link puts another document into the frame that the book's pages were sent to.
  await reader.getByRole('link', { name: 'About this reader' }).click();
  await expect(reader.getByText('outside of the reader')).toBeVisible();
  // A message that came late would be missed without this pause, and the empty list would say
  // nothing.
  await page.waitForTimeout(500);
  expect(await reader.locator('body').evaluate(() => (window as unknown as { heard: unknown[] }).heard)).toEqual([]);

  // A direct link to a chapter of a book that is not free ends at the book's own screen, with its
  // three chapters locked and no reader opened.
  await page.goto(`/chapter/x/${keyOf('b', 3)}/the%20end`);
  await expect(page).toHaveURL(/\/book\//);
  await expect(page.getByText('The Locked Road')).toBeVisible();
  await expect(locks).toHaveCount(3);
  await expect(page.locator('iframe')).toHaveCount(0);
  await row('Beginnings').click();
  await expect(page).toHaveURL(/\/login/);
});

test('donations appear for everybody, also after a lost connection', async ({ phone: page, demo }) => {
  const connections: WebSocketRoute[] = [];
  // Read by the handler below at each new connection, so the test can change what happens to the
  // next one.
  let way: 'short' | 'none' | 'long' = 'short';
  await page.routeWebSocket(/msockets/, async (connection) => {
    if (way === 'none') return connection.close();
    // The stream is back on the screen before its news can come.
    if (way === 'long') await page.waitForTimeout(1000);
    connection.connectToServer();
    // Kept so that the test can cut the connections later on.
    connections.push(connection);
  });
  await demo.put('content', id(4), stream);
  // The number also serves as the seconds of the time, so it needs two digits below 60, and a
  // higher number is a newer donation.
  const give = (number: number, amount: number) =>
    demo.put('orders', id(number), {
      donationId: id(4),
      amount,
      status: 'payment_verified',
      senderId: 'nobody',
      hrId: `D-${number}`,
      createdAt: `2026-01-01T00:00:${number}Z`,
    });
  await give(10, 51);
  await page.goto(`/live-stream?id=${keyOf('v', 4)}`);
  const given = page.getByText(/^Donated/);
  await expect(given).toHaveText(['Donated Rs.51']);

  // This client runs in the test's own process. Neither the route above nor the page's offline
  // state touches it.
  const donor = io(demo.origin, { path: '/msockets/' });
  try {
    await give(11, 101);
    // Writing the order does not tell the open page. This message does, and the newer gift then
    // comes first.
    donor.emit('send_update_donation_request', { contentId: id(4) });
    await expect(given).toHaveText(['Donated Rs.101', 'Donated Rs.51']);

    // While another screen says that there is no connection, nobody is in the room.
    await give(12, 501);
    // Set before the connections are closed, or a quick attempt to connect again would get
    // through. `splice(0)` also empties the list, so it can gather the new ones.
    way = 'none';
    for (const connection of connections.splice(0)) await connection.close();
    await page.context().setOffline(true);
    await expect(page.getByText('No Internet !')).toBeVisible();
    way = 'long';
    await page.context().setOffline(false);
    // Nobody announced this gift, so the page must have fetched it by itself on coming back.
    await expect(given.first()).toHaveText('Donated Rs.501');
    // By then it hears of what is new again.
    await page.waitForTimeout(2000);
    await give(13, 11);
    // This one is announced, which shows that the page has joined the room again after the break.
    donor.emit('send_update_donation_request', { contentId: id(4) });
    await expect(given.first()).toHaveText('Donated Rs.11');
  } finally {
    // Also when a check fails, as an open socket would go on reconnecting and keep the process
    // busy.
    donor.close();
  }

  await page.getByRole('button', { name: 'Full screen', exact: true }).click();
  await expect(page).toHaveURL(/LiveFullScreen/);
  await page.getByRole('button', { name: 'Leave full screen' }).click();
  await expect(given.first()).toBeVisible();
});

test('giving leaves the sound as it was, and a stream that is over says so', async ({ desktop: page, demo }) => {
  await signInAs(page, demo);
  await demo.put('content', id(4), { ...stream, donation: [{ _id: 'd', amount: 51 }] });
  await page.goto(`/live-stream?id=${keyOf('v', 4)}`);
  const player = frameOf(page, stream.title);
  const film = player.locator('video');
  const loudness = () => film.evaluate(({ volume, muted, paused }: HTMLVideoElement) => ({ volume, muted, paused }));
  // The film must really be running first, or `paused: false` below could not be expected.
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(2.5);
  // The slider goes to 100, so 30 is the volume of 0.3 that has to come back.
  await player.getByRole('slider', { name: 'Volume' }).fill('30');
  await page.getByRole('button', { name: 'Show Your Appreciation' }).click();
  // While the payment dialog is open the film runs on at volume 0. It is not muted, so the
  // viewer's own mute setting stays untouched.
  await expect.poll(loudness).toEqual({ volume: 0, muted: false, paused: false });
  await page.getByRole('dialog', { name: 'Payment' }).getByRole('button', { name: 'Back' }).click();
  await expect.poll(loudness).toEqual({ volume: 0.3, muted: false, paused: false });

  // Evaluated on the film, so `window` is the one of the player's frame, where `demo` lives.
  await film.evaluate(() => (window as unknown as { demo: { finish(): void } }).demo.finish());
  await expect(page.getByText('This live stream is over.')).toBeVisible();
  await page.getByRole('button', { name: 'Watch again' }).click();
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0.5);
});

test('what plays goes on when the window becomes a desktop’s, and back', async ({ phone: page, demo }) => {
  await signInAs(page, demo);
  const lines = Array.from({ length: 60 }, (_none, number) => `<p>Line ${number}. ${'It rained, and nobody minded. '.repeat(9)}</p>`);
  await demo.put('content', id(1), { ...article, description: lines.join('') });
  await demo.put('content', id(4), stream);
  await demo.put('content', id(2), book);
  // Leaves a mark on the frame's body and tells whether it was there before. A frame that was
  // loaded again or replaced has a new body without it. A film must also be playing, while the
  // reader has none and needs the mark alone.
  const mark = (source: string) =>
    page
      .frameLocator(`iframe[src*="${source}"]`)
      .locator('body')
      .evaluate((body: HTMLElement) => {
        const film = document.querySelector('video');
        const wasHere = body.title;
        body.title = 'here';
        return wasHere && (!film || (!film.paused && film.currentTime > 0));
      });
  const staysIn = async (source: string) => {
    // The first call finds no mark and gives an empty string, so the poll has to ask at least
    // twice.
    await expect.poll(() => mark(source)).toBe(true);
    // 900 wide brings the desktop's layout, 390 the phone's again. The frame must live through
    // both changes.
    for (const width of [900, 390]) {
      await page.setViewportSize({ width, height: 844 });
      await page.waitForTimeout(500);
      expect(await mark(source)).toBe(true);
    }
  };
  await page.goto(`/live-stream?id=${keyOf('v', 4)}`);
  await staysIn('embed6');
  await page.goto('/epg');
  await staysIn('embed6');
  await page.goto(`/news/budget/${keyOf('v', 1)}`);
  // Looked up anew at each use, so the text's frame has to stay the last one after the player's
  // has joined it.
  const line = page.locator('iframe').last().contentFrame().getByText('Line 30.');
  await line.evaluate((element) => element.scrollIntoView());
  await page.getByRole('button', { name: 'Play video' }).click();
  await staysIn('embed6');
  await expect(line).toBeInViewport();
  await page.setViewportSize(DESKTOP);
  await expect(line).toBeInViewport();
  // A chapter without pages opens the reader too, and that frame has to stay as well.
  await page.goto(`/chapter/x/${keyOf('b', 2)}/empty`);
  await staysIn('reader');
});

test('a stream opened by its link gets its sound with the first touch, and another address after hours', async ({ phone: page, demo }) => {
  await signInAs(page, demo);
  // Installed before the page opens, so its timers can be moved on by hours further down.
  await page.clock.install();
  // Whatever a test asks of a page counts as a touch.
  await page.addInitScript(() => {
    // Stands in for the browser's own record of touches and stays false until a pointer goes down.
    // Listening in the capture phase sets it before the handlers of the element that was touched.
    const userActivation = { hasBeenActive: false };
    Object.defineProperty(navigator, 'userActivation', { value: userActivation });
    addEventListener('pointerdown', () => (userActivation.hasBeenActive = true), { capture: true });
  });
  await demo.put('content', id(4), { ...stream, webhookResponse: { ...file, playerUrl: `/embed6?video=${id(4)}` } });
  await demo.put('content', id(5), stream);
  await page.goto(`/live-stream?id=${keyOf('v', 4)}`);
  const player = frameOf(page, stream.title);
  // The player writes the last command it got into `#told` as JSON. Before the first one the text
  // is empty, and `{}` then gives no command.
  const heard = async () => (JSON.parse((await player.locator('#told').textContent()) || '{}') as { command?: string }).command;
  await expect.poll(() => player.locator('video').evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(3);
  expect(await heard()).toBe('play');
  // The heading has nothing to do with the player: a touch anywhere on the page is enough to bring
  // the sound.
  await page.getByRole('heading', { name: stream.title }).click();
  await expect.poll(heard).toBe('unmute');

  await page.getByRole('tab', { name: 'More' }).click();
  await expect(page.locator('iframe')).toHaveCount(0);
  await page.clock.fastForward('07:00:00');
  // Only the player's address changes, from the one with `id(4)` to the one with `id(5)`, as if
  // the first had run out after seven hours.
  await demo.put('content', id(4), { webhookResponse: { ...file, playerUrl: `/embed6?video=${id(5)}` } });
  const opened: string[] = [];
  page.on('request', (request) => request.url().includes('/embed6?') && opened.push(request.url()));
  await page.goBack();
  await expect(player.locator('video')).toBeVisible();
  // One entry in all: the old address was not tried before the new one.
  expect(opened).toEqual([expect.stringContaining(`video=${id(5)}`)]);
});

test('a stream that must be bought shows its picture, and leads a guest to the sign-in and back', async ({ phone: page, demo }) => {
  await demo.put('content', id(5), { ...stream, title: 'The Concert', isVideoFree: false, SVOD: true });
  await page.goto(`/live-stream?id=${keyOf('v', 5)}`);
  await expect(page.getByRole('img', { name: 'Video thumbnail' })).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);
  // Both buttons send a guest to the sign-in, and going back must give the stream's screen again
  // for the second round.
  for (const name of ['Play video', 'Show Your Appreciation']) {
    await page.getByRole('button', { name }).click();
    await expect(page).toHaveURL(/login/);
    await page.goBack();
  }
  // An article that is sold is not read by its link either.
  await demo.put('content', id(1), { ...article, isVideoFree: false, SVOD: true });
  await page.goto(`/news/budget/${keyOf('v', 1)}`);
  await expect(page).not.toHaveURL(/news/);
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('the guide shows what is on by the clock of each place, and every channel once', async ({ phone: page, demo }) => {
  await page.goto('/epg');
  // A guest who opens the guide lands on the home screen, so signing in comes next.
  await expect(page).toHaveURL(/\/$/);
  await signInAs(page, demo);
  // The viewer's own clock is an hour ahead.
  await page.clock.install({ time: Date.now() + 3600000 });
  // Gives the wall clock of a place as if it were UTC. The Swedish format reads `2026-01-31
  // 17:30:00`, which needs just a `T` and a `Z`: noon UTC in Kolkata comes out as 17:30Z.
  const clock = (zone: string) => Date.parse(`${new Date().toLocaleString('sv-SE', { timeZone: zone }).replace(' ', 'T')}Z`);
  await demo.remove('epg', '');
  const zones = ['Asia/Kolkata', 'Europe/London', 'America/New_York'];
  for (let number = 0; number < 25; number += 1) {
    // The zones take turns, so channels 2 and 23 are both in New York, since each leaves 2 when
    // divided by 3.
    const timezone = zones[number % 3]!;
    const hours = (from: number) => new Date(clock(timezone) + from * 3600000).toISOString();
    // Three shows of an hour and a half without a gap, from -2, -0.5 and 1 hours. The middle one
    // is on now by the channel's own clock, and an hour's error would still be inside it or just
    // at its end.
    await demo.put('epg', id(100 + number), {
      title: `Channel ${number}`,
      timezone,
      videos: [-2, -0.5, 1].map((from) => ({ _id: `${from}`, title: `Show ${from}`, startAt: hours(from), endAt: hours(from + 1.5) })),
    });
  }
  await page.goto('/epg');
  await expect(page.getByText('Streaming Now')).toBeVisible();
  await expect(page.locator('iframe')).toHaveAttribute('title', 'Channel 0');
  await expect(page.getByRole('button', { name: 'Channel 2 New York time' })).toBeVisible();
  const seen = new Set<string>();
  // The wheel turns whatever lies under the mouse, so it has to stand over the list first.
  await page.mouse.move(200, 600);
  for (let turns = 0; turns < 40 && !seen.has('Channel 24'); turns += 1) {
    const names = await page
      .getByRole('button', { name: /^Channel \d+/ })
      .evaluateAll((rows) => rows.map((row) => (row as HTMLElement).innerText.split('\n')[0]!));
    // The rows in the document are read at each turn, and no channel may be among them twice.
    expect(new Set(names).size).toBe(names.length);
    names.forEach((name) => seen.add(name));
    await page.mouse.wheel(0, 300);
    await page.waitForTimeout(100);
  }
  // All 25 came by while scrolling, so none was skipped.
  expect(seen.size).toBe(25);
  await page.getByRole('button', { name: 'Channel 23' }).click();
  await expect(page.locator('iframe')).toHaveAttribute('title', 'Channel 23');

  // It still stands open after midnight, and goes on with what is on.
  const hour = (from: number) => new Date(clock(zones[2]!) + from * 3600000).toISOString();
  // Half-hour shows, the first from 15 minutes ago to 15 minutes ahead. After 11 minutes `Late 0`
  // is still on. Two hours more make about 2.18 hours, which falls to `Late 4`, from 1.75 to 2.25.
  const night = Array.from({ length: 9 }, (_none, half) => ({
    _id: `late ${half}`,
    title: `Late ${half}`,
    startAt: hour(half / 2 - 0.25),
    endAt: hour(half / 2 + 0.25),
  }));
  // The record of channel 23, which is playing, so its times have to follow the New York clock
  // used above.
  await demo.put('epg', id(123), { videos: night });
  for (const [later, title] of [
    ['11:00', 'Late 0'],
    ['02:00:00', 'Late 4'],
  ] as const) {
    await page.clock.fastForward(later);
    // At least nine tenths of the row must be in the window, so the list has to move along with
    // the time.
    await expect(page.getByRole('button', { name: new RegExp(`^Streaming Now ${title}`) })).toBeInViewport({ ratio: 0.9 });
  }
  await expect(page.locator('iframe')).toHaveAttribute('title', 'Channel 23');

  // Also on a phone that lies down the film is large enough for its buttons.
  await page.setViewportSize({ width: 844, height: 390 });
  await expect.poll(async () => (await page.locator('iframe').boundingBox())!.height).toBeGreaterThan(160);
});

test('what plays in the guide goes on, wherever the next answer puts it', async ({ phone: page, demo }) => {
  await signInAs(page, demo);
  // Replaces the guide by these channels in the order given.
  const list = async (...numbers: number[]) => {
    await demo.remove('epg', '');
    for (const number of numbers) await demo.put('epg', id(100 + number), { title: `Channel ${number}`, videos: [] });
  };
  await list(1, 2);
  await page.clock.install();
  await page.goto('/epg');
  await expect(page.locator('iframe')).toHaveAttribute('title', 'Channel 1');
  // Channel 1 moves from the first place to the last and a new one takes its place, so a player
  // tied to a position would change channels.
  await list(3, 2, 1);
  // Eleven minutes are enough for the guide to ask again.
  await page.clock.fastForward('11:00');
  await expect(page.getByRole('button', { name: /^Channel \d$/ })).toHaveText(['Channel 3', 'Channel 2', 'Channel 1']);
  await expect(page.locator('iframe')).toHaveAttribute('title', 'Channel 1');
});

test('pages from outside open when the viewer agrees, and only when they are pages', async ({ phone: page, demo }) => {
  // Two pages share a name, one address is a script and no page, one entry has status 0 and stays
  // out of the list, and one without a title is shown as `Page`.
  const pages = [
    { title: 'Shop', url: '/hosted/quiz', status: 1 },
    { title: 'Shop', url: '/hosted/about', status: 1 },
    { title: 'Trick', url: 'javascript:parent.document.title="caught"', status: 1 },
    { title: 'Hidden', url: '/hosted/quiz', status: 0 },
    { url: '/hosted/about', thumbnail: '/media/none.webp', status: 1 },
  ];
  await demo.remove('multiIframes', '');
  await demo.put('multiIframes', id(6), { title: 'Partners', iframes: pages });
  await page.goto('/');
  await page.goto('/multi-iframe');
  await expect(page.getByText('Partners')).toBeVisible();
  await expect(page.getByText('Hidden')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Page', exact: true })).toBeVisible();

  const question = page.getByText('URL Redirection');
  await page.getByRole('button', { name: 'Shop' }).first().click();
  await expect(question).toBeVisible();
  // A refusal leaves the viewer on the list.
  await page.getByRole('button', { name: 'No', exact: true }).click();
  await expect(question).toHaveCount(0);
  await expect(page).toHaveURL(/multi-iframe/);

  // Another page of the same name.
  await page.getByRole('button', { name: 'Shop' }).last().click();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  // These words are on the second Shop page, so the choice went by the entry and not by its name.
  await expect(frameOf(page, 'Shop').getByText('outside of the reader')).toBeVisible();

  // This address is in none of the entries above, so the viewer gets no question and no frame.
  await page.goto('/third-party-multi/Shop?iframeUrl=/hosted/reader');
  await expect(page.getByText('No content available')).toBeVisible();
  // This one is in the list, so the question comes. Even after a Yes nothing is framed, because
  // the address does not lead to a page.
  await page.goto(`/third-party-multi/Trick?iframeUrl=${encodeURIComponent(pages[2]!.url)}`);
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  await expect(page.locator('iframe')).toHaveCount(0);

  // The theme's own page is asked about at each visit.
  await demo.configure({
    theme: { urls: { iframe: '/hosted/about' }, iframeScreenConfig: { iframeModel: true }, alias: { redirectionTitle: 'Club' } },
  });
  // Waits for the question and then for the page, so calling it a second time fails if the earlier
  // answer was remembered.
  const agree = async () => {
    await page.getByRole('button', { name: 'Yes', exact: true }).click();
    await expect(frameOf(page, 'Club').getByText('outside of the reader')).toBeVisible();
  };
  await page.goto('/~/club');
  await agree();
  // Leaves for another screen and waits until it is there, so that going back is a new visit.
  await page.getByRole('tab', { name: 'More' }).click();
  await expect(page).toHaveURL(/more/);
  await page.goBack();
  await agree();
});
