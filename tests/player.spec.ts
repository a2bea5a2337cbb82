/*
 * Drives the player in its frame through what can happen to a film in a browser: closed tabs,
 * refused autoplay, outages, lost access, foreign messages. The tests open a film by its address
 * or its play button, wait with hears or moves until the player is really at work, and only then
 * disturb it. What came of it is read from the page, from the frame or from the requests that the
 * demo back end has recorded. Checks that something does not happen wait a fixed time first, since
 * an absence would hold at once.
 */
import { expect, test } from './app';
import { ask, episodes, harbour, hears, journeys, kept, keyOf, leave, moves, paid, playing, series, signIn } from './playerJourneys';

// Registers the shared tests here, and with them the hook that stores the films and the viewer
// before each test in this file. Without this call harbour and the other records would not be in
// the demo.
journeys();

test('a closed tab keeps the place too, and no older one', async ({ desktop: page, demo }) => {
  await signIn(page, demo);
  await page.goto(`/content/the-harbour/${keyOf(harbour)}`);
  // The first round is left by the Back button at about 100 seconds; the second is still playing
  // at about 200 when the tab closes. That gives two places, in this order.
  for (const place of [100, 200]) {
    await page.getByRole('button', { name: 'Play video' }).click();
    await hears(page, { videoId: harbour._id });
    await moves(page);
    await ask(playing(page), 'seek', place);
    if (place === 100) await leave(playing(page));
  }
  // With this option the page's unload handlers run as they do when a user closes a tab, but the
  // call does not wait for the closing to finish. The result is therefore polled.
  await page.close({ runBeforeUnload: true });
  // Gives patterns for 100 to 109 and for 200 to 209, because the film plays on for a moment after
  // each seek.
  const places = [1, 2].map((hundreds) => expect.stringMatching(`${harbour._id} at ${hundreds}0\\d`));
  await expect.poll(() => kept(demo)).toEqual(places);
  // Once both places have arrived, a late third request would still be wrong, so the list is read
  // again after half a second.
  await new Promise((resolve) => setTimeout(resolve, 500));
  expect(await kept(demo)).toEqual(places);
});

test('so it does in an episode, which is kept under the name of its series', async ({ desktop: page, demo }) => {
  const [episode] = episodes;
  await signIn(page, demo);
  await page.goto(`/watch/episode/e-${episode!._id}-${series.seasons[0]!._id}-${series._id}-x`);
  await hears(page, { videoId: episode!._id });
  await moves(page);
  await ask(playing(page), 'seek', 200);
  await page.close({ runBeforeUnload: true });
  // The one entry carries the episode's id, while the title sent along with it is that of the
  // series.
  await expect.poll(() => kept(demo)).toEqual([expect.stringMatching(`${episode!._id} at 20[0-3]`)]);
  expect((await demo.requests()).at(-1)!.body).toMatchObject({ video: { title: series.title } });
});

test('a film that a browser has let begin in silence alone sounds with the first press, and stops with the next', async ({
  desktop: page,
}) => {
  // Imitates a browser's autoplay rule: play is refused with NotAllowedError unless the video is
  // muted or a click has come before. The script runs in each frame before the frame's own code,
  // so the player's frame keeps its own isPressed.
  await page.addInitScript(() => {
    let isPressed = false;
    // Listening in the capture phase sets the flag before the player's handlers further down see
    // the click, so a play that they start is already allowed.
    document.addEventListener('click', () => (isPressed = true), { capture: true });
    const { play } = HTMLMediaElement.prototype;
    HTMLMediaElement.prototype.play = function () {
      return this.muted || isPressed ? play.call(this) : Promise.reject(new DOMException('', 'NotAllowedError'));
    };
  });
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  const video = playing(page).locator('video');
  const now = () => video.evaluate(({ muted, paused }: HTMLVideoElement) => ({ muted, paused }));
  await moves(page);
  expect(await now()).toEqual({ muted: true, paused: false });
  // A double click is one press too.
  await page.mouse.dblclick(300, 300);
  // If both clicks of the pair counted, the first would give sound and the second would stop the
  // film, and paused would be true here.
  await expect.poll(now).toEqual({ muted: false, paused: false });
  await page.mouse.click(300, 300);
  await expect.poll(now).toEqual({ muted: false, paused: true });
  // A key that is held is one press.
  for (let times = 0; times < 4; times += 1) await page.keyboard.down('Space');
  await page.keyboard.up('Space');
  // The film was paused before. Four presses taken one by one would leave it paused again, so only
  // a single toggle ends in playing.
  await expect.poll(now).toEqual({ muted: false, paused: false });
});

test('a film fills a desktop’s screen by a double click or a key, until it ends', async ({ desktop: page }) => {
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await moves(page);
  // Asks the document inside the player's frame, not the app's page around it.
  const fills = () =>
    playing(page)
      .locator('body')
      .evaluate(() => Boolean(document.fullscreenElement));
  await page.mouse.dblclick(300, 300);
  await expect.poll(fills).toBe(true);
  await page.keyboard.press('Escape');
  await expect.poll(fills).toBe(false);
  // Escape may end the full screen only; the viewer stays in the film.
  await expect(page).toHaveURL(/\/watch\//);
  await page.keyboard.press('f');
  await expect.poll(fills).toBe(true);
  await playing(page)
    .locator('body')
    .evaluate(() => (window as unknown as { demo: { finish(): void } }).demo.finish());
  await expect.poll(fills).toBe(false);
});

test('a film whose address has run out goes on from its place with another', async ({ desktop: page }) => {
  // Not from the one that its link names.
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}?currentTime=60`);
  await moves(page);
  // Refuses the pieces of the stream while the rest of the app still answers. The seek to 3700
  // then needs a piece that cannot be had.
  await page.route('**/*.mpegts', (route) => route.fulfill({ status: 403 }));
  await ask(playing(page), 'seek', 3700);
  const again = playing(page).getByRole('button', { name: 'Try again' });
  await expect(again).toBeVisible();
  await page.unroute('**/*.mpegts');
  await again.click();
  await hears(page, { query: expect.stringContaining('startTime=3700') });
  await moves(page);
  // A start from the link's 60 seconds would fall far short of this bound, which leaves one second
  // of play below 3700.
  expect(
    await playing(page)
      .locator('video')
      .evaluate(({ currentTime }: HTMLVideoElement) => currentTime),
  ).toBeGreaterThan(3699);
});

test('a film goes on by itself after an outage of which the browser knows nothing', async ({ desktop: page }) => {
  // The clock is installed before the page loads, so that the timers of page and player are the
  // ones that runFor moves on.
  await page.clock.install();
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await moves(page);
  // Aborted requests fail without the browser going offline, so no online event will later tell
  // the player to try again.
  await page.route('**/*.mpegts', (route) => route.abort());
  await ask(playing(page), 'seek', 3700);
  // For half a minute the stream asks again by itself.
  for (let times = 0; times < 6; times += 1) {
    // Six rounds make 54 seconds of page time. The short real wait in each lets the failed
    // requests come back before the clock moves on.
    await page.clock.runFor(9000);
    await page.waitForTimeout(300);
  }
  await expect(playing(page).getByRole('button', { name: 'Try again' })).toBeVisible();
  await page.unroute('**/*.mpegts');
  // Nobody presses the button: nine more seconds of page time have to be enough for the player to
  // try again.
  await page.clock.runFor(9000);
  await moves(page);
});

test('a rental that ends in the middle of its film says so, and leads back to its page', async ({ desktop: page, demo }) => {
  await signIn(page, demo);
  await page.goto(`/content/the-harbour/${keyOf(harbour)}`);
  await page.getByRole('button', { name: 'Play video' }).click();
  await moves(page);
  // The film is turned into a paid one while it plays, and this viewer has bought nothing.
  await demo.put('content', harbour._id, { ...harbour, isVideoFree: false, SVOD: true });
  // The viewer has looked at another tab.
  await page.evaluate(() => void document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('Your access to this title has ended')).toBeVisible();
  await expect(page).toHaveURL(/\/content\//);
});

test('what follows a film has to be wanted, and bought; nothing follows a trailer, whose place nobody keeps', async ({
  desktop: page,
  demo,
}) => {
  // The id is a 1 and 23 times b, so it cannot meet one of the films' ids, which begin with b. In
  // this list harbour is followed by the paid film, and the paid film by harbour, so something
  // could follow in either case.
  const list = { _id: 'b'.repeat(23).padStart(24, '1'), name: 'Tonight', status: 1, content: [harbour._id, paid._id, harbour._id] };
  await demo.put('playlists', list._id, list);
  const watch = (film: { _id: string }, query = '') => page.goto(`/watch/film/v-${film._id}-${list._id}${query}`);
  const finish = async () => {
    await moves(page);
    await playing(page)
      .locator('body')
      .evaluate(() => (window as unknown as { demo: { finish(): void } }).demo.finish());
  };
  const offer = page.getByRole('alert', { name: /^Next: / });
  await signIn(page, demo);
  await watch(paid, '?trailer=true');
  await finish();
  // An offer needs time to appear, so the count of zero means something only after this wait.
  await page.waitForTimeout(1500);
  await expect(offer).toHaveCount(0);
  await leave(playing(page));
  await expect(page).not.toHaveURL(/\/watch\//);
  await page.waitForTimeout(500);
  expect(await kept(demo)).toEqual([]);

  await watch(harbour);
  await finish();
  await expect(offer).toHaveAccessibleName('Next: Behind the Wall');
  await page.getByRole('button', { name: 'Play Now' }).click();
  // The next film is not paid for, so the offer leads to its own page and not into the player.
  await expect(page).toHaveURL(/\/content\//);

  // The same film in the same list now offers nothing, which shows that the setting alone decides.
  await demo.configure({ theme: { autoplay: false } });
  await watch(harbour);
  await finish();
  await page.waitForTimeout(1500);
  await expect(offer).toHaveCount(0);
});

test('a player that refuses by itself is loaded anew once, and then when its viewer wants it', async ({ desktop: page }) => {
  let loads = 0;
  // Replaces the player with a page that reports a refusal as soon as it loads, and counts how
  // often it is asked for.
  await page.route('**/embed6?**', (route) => {
    loads += 1;
    return route.fulfill({ contentType: 'text/html', body: '<script>parent.postMessage({ refused: true }, "*")</script>' });
  });
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}?currentTime=1200`);
  const again = page.getByRole('button', { name: 'Try again' });
  await expect(again).toBeVisible();
  await page.waitForTimeout(2000);
  // One load is the opening and one is the retry made without the viewer. In the two seconds
  // before, a further retry would have raised the count.
  expect(loads).toBe(2);
  await page.unroute('**/embed6?**');
  await again.click();
  // The place from the link has to survive both refused loads and the press.
  await hears(page, { query: expect.stringContaining('startTime=1200') });
  await moves(page);
});

test('a server’s error in the player’s place can be left', async ({ phone: page }) => {
  await page.route('**/embed6?**', (route) => route.fulfill({ status: 502, contentType: 'text/html', body: 'Bad gateway' }));
  await page.goto(`/content/the-harbour/${keyOf(harbour)}`);
  await page.getByRole('button', { name: /^Play video/ }).click();
  await expect(page.frameLocator('iframe').getByText('Bad gateway')).toBeVisible();
  // The error page in the frame has no button, so this one belongs to the app around it. The
  // filter passes over Back buttons that are in the page but hidden, and the long timeout allows
  // for one that comes late.
  await page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true }).click({ timeout: 15000 });
  await expect(page).toHaveURL(/\/content\//);
});

test('a film in store plays on without a connection, and whoever leaves it hears of that', async ({ desktop: page, context }) => {
  await page.goto(`/content/title/${keyOf(harbour)}`);
  await page.getByRole('button', { name: 'Play video' }).click();
  await moves(page);
  await context.setOffline(true);
  // The notice comes after three seconds.
  await page.waitForTimeout(4000);
  // The film has to move on although the time for the notice has passed; the notice is looked for
  // only after leaving.
  await moves(page);
  await leave(playing(page));
  await expect(page.getByText('No Internet !')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByRole('button', { name: 'Play video' })).toBeVisible();
});

test('the first row plays by itself and in silence: trailers to a guest, films to whom they are open', async ({ desktop: page, demo }) => {
  const hero = { _id: 'b'.repeat(24), name: 'Tonight', status: 1, type: 'hero', showHorizontal: true, content: [paid._id, harbour._id] };
  await demo.put('playlists', hero._id, hero);
  // Each channel gets the hero as its playlist, so it does not matter which channel the home page
  // shows.
  for (const { _id } of await demo.records<{ _id: string }>('channels')) await demo.put('channels', _id, { playlists: [hero._id] });
  await demo.configure({ theme: { videoCards: { playContentOnHome: true }, trailerCarousel: false } });
  // Loads the home page anew each time, so that changes to the records and the sign-in take
  // effect, then checks what the frame was opened with and that it is muted.
  const plays = async (address: RegExp) => {
    await page.goto('/');
    await moves(page);
    await expect(page.locator('iframe[title]')).toHaveAttribute('src', address);
    expect(
      await playing(page)
        .locator('video')
        .evaluate(({ muted }: HTMLVideoElement) => muted),
    ).toBe(true);
  };
  const trailer = /sourceUrl=.*dusk\.mp4/;
  await plays(trailer);
  await signIn(page, demo);
  // Signing in alone opens nothing: the first film is still unpaid, so its trailer plays. Only
  // when it is made free does the film itself take the trailer's place.
  await plays(trailer);
  await demo.put('content', paid._id, { isVideoFree: true });
  await plays(new RegExp(`video=${paid._id}`));
  const { x, y, width, height } = (await page.locator('iframe[title]').boundingBox())!;
  // Clicks by coordinates, so the press lands on whatever lies uppermost over the middle of the
  // player.
  await page.mouse.click(x + width / 2, y + height / 2);
  await expect(page).toHaveURL(/\/watch\//);
});

test('only the player itself is listened to', async ({ desktop: page, demo }) => {
  // Puts a page into the history, so that a Back message wrongly obeyed would have somewhere to
  // lead and would change the address.
  await page.goto('/more');
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await hears(page, { videoId: harbour._id });
  await page.evaluate(() => {
    // Two senders that are not the player's frame: first the app's own window, then a frame added
    // beside the player.
    window.postMessage({ backButtonClick: true }, '*');
    const stranger = document.body.appendChild(document.createElement('iframe'));
    stranger.srcdoc = '<script>parent.postMessage({ backButtonClick: true }, "*")</script>';
  });
  await page.waitForTimeout(1000);
  // Nor is a page to which it has led.
  const elsewhere = `${demo.otherOrigin}/elsewhere`;
  const said = '<script>parent.postMessage({ backButtonClick: true }, "*")</script>Elsewhere';
  await page.route(elsewhere, (route) => route.fulfill({ contentType: 'text/html', body: said }));
  // Here the frame is the player's own, but its document now comes from another origin. A check of
  // the sending window alone would accept this message.
  await playing(page)
    .locator('body')
    .evaluate((_body, address) => void (location.href = address), elsewhere);
  await expect(playing(page).getByText('Elsewhere')).toBeVisible();
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/watch\//);
});

test('a player address that is a script is not opened', async ({ desktop: page, demo }) => {
  // The closing slashes turn anything appended to the address into a comment, so the script would
  // still run if it were opened, and would set harmed on the app's window.
  await demo.put('content', harbour._id, { webhookResponse: { playerUrl: 'javascript:parent.harmed=1//' } });
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  expect(await page.evaluate(() => (window as { harmed?: number }).harmed)).toBeUndefined();
});

test('a film that starts in a short outage goes on by itself', async ({ desktop: page }) => {
  await page.route('**/drives/videos/**', (route) => route.abort());
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  await expect(page.getByText('This video can’t be played right now.')).toBeVisible({ timeout: 20000 });
  await page.unroute('**/drives/videos/**');
  // No button is pressed after the requests are let through again; the film has to appear without
  // help.
  await expect(playing(page).locator('video')).toBeVisible();
  await moves(page);
});
