/*
 * Tests of the reels feed and of short series, which play one film at a time and move on by key,
 * wheel or swipe. The tests read the records first and derive from their order what has to play;
 * films then looks at the video elements of the page, and plays waits until exactly the expected
 * one runs. Reels without a stream run in an iframe, out of reach of films, and are read through a
 * frame locator. Faults, held requests and changed records show how the feed behaves when answers
 * fail, come late or have become outdated.
 */
import type { Page } from '@playwright/test';
import { expect, PHONE, signInAs, test, type Demo } from './app';

interface Reel {
  _id: string;
  title: string;
  isReel?: boolean;
  reelViews: number;
  webhookResponse?: { accessUrl?: string };
}

/**
 * A missing isReel counts as no. The order of the collection is kept, and the tests take it for
 * the order of the feed.
 */
const reelsOf = async (demo: Demo) => (await demo.records<Reel>('content')).filter(({ isReel }) => isReel);

/** Every film of the page: those that play, those that can be heard, and how many there are. */
const films = (page: Page) =>
  page.evaluate(() => {
    const all = [...document.querySelectorAll('video')];
    const playing = all.filter(({ paused }) => !paused);
    // Films are named by their title attribute. A paused film is not counted as heard, even when
    // it isn't muted.
    return { playing: playing.map(({ title }) => title), heard: playing.filter(({ muted }) => !muted).length, all: all.length };
  });
/**
 * Comparing with a list of one says two things: this film plays, and no other does. It is polled
 * because a change of reel takes time.
 */
const plays = (page: Page, title: string) => expect.poll(async () => (await films(page)).playing).toEqual([title]);

/** What can be pressed now: the pages above and below are out of reach. Some say after their name how many there are. */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name: typeof name === 'string' ? new RegExp(`^${name}(, \\d.*)?$`) : name });

test('a link opens its reel, and the feed goes on behind it, one reel a gesture', async ({ desktop: page, demo }) => {
  const reels = await reelsOf(demo);
  const seventh = reels[6]!;
  // The linked reel comes first and is left out of the rest, so that it doesn't appear a second
  // time at its usual place.
  const order = [seventh, ...reels.filter((reel) => reel !== seventh)].map(({ title }) => title);
  await page.goto(`/reels/x/${seventh._id}`);
  await plays(page, seventh.title);
  // The x of the link was not needed to find the reel; the page replaces it with a longer part of
  // its own.
  await expect(page).toHaveURL(/\/reels\/[a-z-]{5,}\/\w+$/);

  await button(page, 'Turn sound on').click();
  await page.mouse.move(640, 300);
  const gestures = [
    () => page.keyboard.press('ArrowDown'),
    () => page.mouse.wheel(0, 100),
    // A trackpad's flick sends many events.
    () =>
      page.evaluate(() => {
        const place = document.elementFromPoint(640, 300)!;
        // Six events that together make one movement: the feed has to go on by one reel, not by
        // six.
        for (const deltaY of [20, 60, 40, 20, 8, 3])
          place.dispatchEvent(new WheelEvent('wheel', { deltaY, bubbles: true, cancelable: true }));
      }),
  ];
  // Starts at 1, so the wheel comes first, then the flick, then the key. Nine steps use each of
  // them three times.
  for (let index = 1; index <= 9; index += 1) {
    await gestures[index % gestures.length]!();
    await plays(page, order[index]!);
    // The next gesture begins when the hand has rested: until then the wheel only runs out.
    await page.waitForTimeout(400);
  }
  await page.keyboard.press('ArrowUp');
  await plays(page, order[8]!);
  const views = (await demo.requests()).filter(({ method, path }) => method === 'PUT' && path.endsWith('/patch'));
  // One for the linked reel, nine for the steps down and one for the step back up: a reel that is
  // seen again counts again.
  expect(views).toHaveLength(11);
  expect(views[0]!.body).toEqual({ reelViews: seventh.reelViews + 1 });

  // Here nothing waits for a film to start. Even in the middle of the rush at most one may be
  // heard, and no more than three video elements may exist.
  for (let step = 0; step < 25; step += 1) {
    await page.keyboard.press('ArrowDown');
    const { heard, all } = await films(page);
    expect(heard).toBeLessThanOrEqual(1);
    expect(all).toBeLessThanOrEqual(3);
  }
  // When the rush is over, it must have settled on a single film.
  await expect.poll(async () => (await films(page)).playing.length).toBe(1);
});

// Safari's rules: only a press allows a page to copy, and a film to sound. A viewer who swipes doesn't press.
test('what a browser allows during a press alone is done then', async ({ phone: page, demo }) => {
  await page.addInitScript(() => {
    let isPressed = false;
    // The capture phase sets the flag before handlers on the pressed element run, and the timer
    // clears it in a later task. Work done directly in the press is therefore allowed, while
    // anything that waited for a timer or an answer comes too late.
    document.addEventListener('click', () => (setTimeout(() => (isPressed = false)), (isPressed = true)), { capture: true });
    const refuse = () => Promise.reject(new DOMException('', 'NotAllowedError'));
    const copied: string[] = [];
    Object.assign(window, { copied });
    // Texts are collected in a list on the window, where the test can read them, and the real
    // clipboard is left alone.
    navigator.clipboard.writeText = (text) => (isPressed ? Promise.resolve(void copied.push(text)) : refuse());

    const allowed = new WeakSet<HTMLMediaElement>();
    // The original is kept, because the replacement below still has to start the film.
    const { play } = HTMLMediaElement.prototype;
    const muted = Object.getOwnPropertyDescriptor(HTMLMediaElement.prototype, 'muted')!;
    Object.defineProperty(HTMLMediaElement.prototype, 'muted', {
      ...muted,
      // Setting muted during a press, to either value, allows that element for good. An element
      // that no press has touched may play only while it is muted.
      set(this: HTMLMediaElement, isMuted) {
        if (isPressed) allowed.add(this);
        muted.set!.call(this, isMuted);
      },
    });
    HTMLMediaElement.prototype.play = function () {
      return this.muted || allowed.has(this) ? play.call(this) : refuse();
    };
  });
  const reels = await reelsOf(demo);
  await page.goto('/reels');
  await plays(page, reels[0]!.title);
  await button(page, 'Turn sound on').click();
  // No press happens in this loop. The sound goes on only if the one press above also reached the
  // elements in which the later reels play.
  for (const { title } of reels.slice(1, 6)) {
    await page.mouse.wheel(0, 100);
    await plays(page, title);
    expect((await films(page)).heard).toBe(1);
    await page.waitForTimeout(400);
  }
  await button(page, 'Share').click();
  await page.getByRole('button', { name: 'Copy' }).click();
  await expect(page.getByRole('button', { name: 'Copied' })).toBeVisible();
  expect(await page.evaluate(() => (window as unknown as { copied: string[] }).copied)).toEqual([expect.stringContaining(reels[5]!._id)]);
  // What opens over a reel pauses it.
  expect((await films(page)).playing).toEqual([]);
  // Drags the sheet down by 60 pixels, in three moves, taking hold of it at its heading. It has to
  // close, and the reel has to go on.
  const { x, y } = (await page.getByText('*Share').boundingBox())!;
  await page.mouse.move(x, y);
  await page.mouse.down();
  await page.mouse.move(x, y + 60, { steps: 3 });
  await page.mouse.up();
  await plays(page, reels[5]!.title);

  const series = await demo.records<{ _id: string; isShortReel?: boolean }>('series');
  await page.goto(`/shorts-reels/${series.find(({ isShortReel }) => isShortReel)!._id}`);
  await expect(page.getByText('Tap for sound')).toBeVisible();
  await button(page, 'Hide controls').click({ position: { x: 60, y: 300 } });
  await expect(page.getByText('Tap for sound')).toHaveCount(0);
  // A press on the film itself was enough to bring the sound, without the button for it.
  await expect.poll(async () => (await films(page)).heard).toBe(1);
});

test('a single reel is the whole feed, and its buttons lie on the film, as does what they open', async ({ page, demo }) => {
  const [only, ...others] = await reelsOf(demo);
  // Leaves a feed of one, so there is nothing above or below to go to.
  for (const { _id } of others) await demo.remove('content', _id);
  await page.setViewportSize({ width: 820, height: 1180 });
  await page.goto('/reels');
  await plays(page, only!.title);
  await page.keyboard.press('ArrowDown');
  // Gives a wrong movement the time to happen; without the pause, the next check could pass before
  // it.
  await page.waitForTimeout(600);
  await plays(page, only!.title);
  await expect(page.getByText('could not be loaded')).toHaveCount(0);
  const shape = await page.locator('video').boundingBox();
  // One digit of precision allows a difference of less than 0.05, so the film stands upright at
  // about 1.78 times its width.
  expect(shape!.height / shape!.width).toBeCloseTo(16 / 9, 1);
  await page.keyboard.press('Space');
  await expect.poll(async () => (await films(page)).playing).toEqual([]);
  await page.keyboard.press('Space');
  await plays(page, only!.title);
  await button(page, 'Share').click();
  const option = await button(page, 'Whatsapp').boundingBox();
  // The window is wider than the film. The option's middle may differ from the film's by less than
  // half a pixel, so the sheet has to lie on the film and not across the window.
  expect(option!.x + option!.width / 2).toBeCloseTo(shape!.x + shape!.width / 2, 0);
});

test('a phone that turns keeps what a reel has opened, and what was typed there', async ({ phone: page, demo }) => {
  await signInAs(page, demo);
  await page.goto('/reels');
  await button(page, 'Comments').click();
  const field = page.getByRole('dialog').getByPlaceholder('Comment');
  await field.fill('Sound on!');
  // Width and height change places, as when a phone is turned.
  await page.setViewportSize({ width: PHONE.height, height: PHONE.width });
  // The missing tab shows that the other layout is in place, so the text is checked after the
  // change and not before it.
  await expect(page.getByRole('tab', { name: 'More' })).toHaveCount(0);
  await expect(field).toHaveValue('Sound on!');
  await page.setViewportSize(PHONE);
  // The dialog is still open and may hide the tabs from roles, so hidden ones are counted too.
  await expect(page.getByRole('tab', { name: 'More', includeHidden: true })).toHaveCount(1);
  await expect(field).toHaveValue('Sound on!');
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page).toHaveURL(/reels/);
});

test('whoever is faster than the next reels waits for them at their place', async ({ desktop: page, demo }) => {
  const reels = await reelsOf(demo);
  await page.goto('/reels');
  await plays(page, reels[0]!.title);
  let send = () => {};
  // The promise runs its function at once, so send is already the real resolver when it is used
  // below.
  const isSent = new Promise<void>((resolve) => (send = resolve));
  // Set up after the first reel plays, so the first reels came unhindered. Later requests are held
  // until send is called.
  await page.route(/reels=true/, (route) => isSent.then(() => route.continue()));
  // Two presses that are closer than the movement of the first are two steps.
  for (const pause of [100, 700, 100, 700, 0]) {
    await page.keyboard.press('ArrowDown');
    await page.waitForTimeout(pause);
  }
  // The place reached has no reel yet: nothing may play there, and the feed must not jump back to
  // one it knows.
  await expect.poll(async () => (await films(page)).playing).toEqual([]);
  send();
  // Five presses from the first reel lead to the sixth, although its record came only now.
  await plays(page, reels[5]!.title);
  // The page behind that one is asked for at once.
  await page.waitForTimeout(1500);
  // Looks again after further reels had time to arrive, because adding them must not move the
  // viewer.
  await plays(page, reels[5]!.title);

  // A page above the reels scrolls by the same keys.
  await page.setViewportSize(PHONE);
  await plays(page, reels[5]!.title);
  await page.getByRole('tab', { name: 'More' }).click();
  await expect.poll(async () => (await films(page)).playing).toEqual([]);
  const arrow = () => document.body.dispatchEvent(new KeyboardEvent('keydown', { key: 'ArrowDown', bubbles: true, cancelable: true }));
  // dispatchEvent gives false when a listener has prevented the default. True means that the
  // covered reels left the key to the page above.
  expect(await page.evaluate(arrow)).toBe(true);
  await page.goBack();
  await plays(page, reels[5]!.title);
});

test('a reel without a stream plays in the hosted player, and does as the feed says', async ({ phone: page, demo }) => {
  const [first, reel] = await reelsOf(demo);
  const film = (await demo.records<{ _id: string; isReel?: boolean; isVideoFree?: boolean; webhookResponse?: object }>('content')).find(
    ({ isReel, isVideoFree, webhookResponse }) => !isReel && isVideoFree && webhookResponse,
  )!;
  // With no stream but a player's address, the reel has to be shown in an iframe. The film named
  // there is free, and is no reel itself.
  await demo.put('content', reel!._id, { webhookResponse: { accessUrl: null, playerUrl: `/embed6?video=${film._id}` } });
  await page.goto('/reels');
  await plays(page, first!.title);
  await page.keyboard.press('ArrowDown');
  const video = page.frameLocator(`iframe[title="${reel!.title}"]`).locator('video');
  const state = () => video.evaluate(({ paused, muted, volume }: HTMLVideoElement) => ({ paused, isHeard: !muted && volume > 0 }));
  // A film can claim to play and still stand still, so the time has to pass one second.
  const runs = () => expect.poll(() => video.evaluate(({ currentTime }: HTMLVideoElement) => currentTime)).toBeGreaterThan(1);
  await runs();
  expect(await state()).toEqual({ paused: false, isHeard: false });
  // The keys still belong to the feed.
  await page.keyboard.press('ArrowUp');
  await plays(page, first!.title);
  await page.keyboard.press('ArrowDown');
  await runs();
  await button(page, 'Turn sound on').click();
  await expect.poll(state).toEqual({ paused: false, isHeard: true });
  await button(page, 'Pause').click();
  // Pausing must not take the sound away: the two are separate states of the player.
  await expect.poll(state).toEqual({ paused: true, isHeard: true });
  await page.keyboard.press('ArrowUp');
  await plays(page, first!.title);
  // Leaving the reel takes the hosted player out of the page altogether.
  await expect(page.locator('iframe')).toHaveCount(0);
});

test('reels that were loaded long ago are asked for anew when their addresses have run out', async ({ phone: page, demo }) => {
  const [first, , old, ...others] = await reelsOf(demo);
  // More than one within a minute.
  const hosted = others.slice(0, 2);
  const film = (await demo.records<{ _id: string; isReel?: boolean; isVideoFree?: boolean; webhookResponse?: object }>('content')).find(
    ({ isReel, isVideoFree, webhookResponse }) => !isReel && isVideoFree && webhookResponse,
  )!;
  await demo.put('content', old!._id, { webhookResponse: { accessUrl: null }, url: '/media/run-out/playlist.m3u8' });
  for (const { _id } of hosted)
    await demo.put('content', _id, { webhookResponse: { accessUrl: null, playerUrl: '/embed6?video=run-out' } });
  // Answers for the hosted player with a page that does nothing but tell its parent that the film
  // is refused.
  await page.route('**/embed6?video=run-out*', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<script>parent.postMessage({ refused: true }, "*")</script>' }),
  );
  await page.goto('/reels');
  await plays(page, first!.title);

  // Borrows the working stream of the first reel, with the demo's origin cut off so that the
  // address is relative.
  const accessUrl = first!.webhookResponse!.accessUrl!.replace(demo.origin, '');
  // The feed already holds the old addresses. These new ones are found only if the page asks again
  // when an old one fails.
  await demo.put('content', old!._id, { url: null, webhookResponse: { accessUrl } });
  for (const { _id } of hosted) await demo.put('content', _id, { webhookResponse: { playerUrl: `/embed6?video=${film._id}` } });
  await page.keyboard.press('ArrowDown');
  await page.waitForTimeout(700);
  await page.keyboard.press('ArrowDown');
  await plays(page, old!.title);
  await expect(page.getByText('This video can’t be played right now.')).toHaveCount(0);
  // Two hosted reels follow each other, so renewing one must not use up the chance of the next.
  for (const { title } of hosted) {
    await page.keyboard.press('ArrowDown');
    const video = page.frameLocator(`iframe[title="${title}"]`).locator('video');
    await expect.poll(() => video.evaluate(({ currentTime }: HTMLVideoElement) => currentTime)).toBeGreaterThan(0.5);
    await expect(page.getByText('This video can’t be played right now.')).toHaveCount(0);
  }
});

test('likes, saves and comments count, and go back when the back end refuses', async ({ phone: page, demo, context }) => {
  const [reel] = await reelsOf(demo);
  await demo.put('content', reel!._id, { likes: 3 });
  // Its own record counts, whatever another service says.
  await demo.fault({ path: `kesp/likes/${reel!._id}/users`, body: { data: 900 } });
  await page.goto('/reels');
  // Pressed as a guest, so it leads to the sign-in, which has to return to the same reel.
  await button(page, 'Like').click();
  await page.getByLabel('Enter Phone Number or Email ID').fill('asha@example.com');
  await page.keyboard.press('Enter');
  await page.getByLabel('Enter Password').fill('secret1');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(new RegExp(`/reels/.*${reel!._id}`));
  await plays(page, reel!.title);
  // Keeps the digits of the button's text alone; a button without any counts as 0.
  const count = async (name: string) => Number(((await button(page, name).textContent()) ?? '').replace(/\D/g, ''));
  const likes = await count('Like');
  // Still the 3 of the record: the press that led to the sign-in was not a like.
  expect(likes).toBe(3);
  await button(page, 'Like').click();
  await expect.poll(() => count('Unlike')).toBe(likes + 1);
  // The count rises in the page at once, so the log is asked whether the like was sent, and sent
  // once.
  await expect
    .poll(async () => (await demo.requests()).filter(({ method, path }) => method === 'POST' && path === 'kesp/likes').length)
    .toBe(1);
  await demo.fault({ method: 'DELETE', path: 'kesp/likes', status: 403 });
  await button(page, 'Unlike').click();
  await expect(button(page, 'Unlike')).toBeVisible();
  // The refused removal has to be undone: 4 again, and neither 3 nor 5.
  await expect.poll(() => count('Unlike')).toBe(likes + 1);

  // Refuses once. The button has to return to Save, and the second press then works.
  await demo.fault({ method: 'POST', path: 'ott/watch-later', status: 403, times: 1 });
  await button(page, 'Save').click();
  await expect(button(page, 'Save')).toBeVisible();
  await button(page, 'Save').click();
  await expect(page.getByText('Saved reel')).toBeVisible();

  const said = await count('Comments');
  await button(page, 'Comments').click();
  // It hears the keys once it has slid into its place.
  await expect(page.getByRole('dialog')).toBeVisible();
  // Eight repetitions make the comment long enough to be cut short, so that more and less appear.
  await page.getByPlaceholder('Comment').fill(`Sound on! ${'And once more. '.repeat(8)}The end.`);
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('Comments').getByText('Sound on!')).toBeVisible();
  await page.getByRole('button', { name: 'more', exact: true }).first().click();
  await expect(page.getByLabel('Comments').getByText('The end. less')).toBeVisible();

  // One whose answer was lost is there already when it is sent again.
  await page.route(
    /kesp\/comments/,
    async (route) => {
      // The request does reach the back end, where the comment is stored; abort then makes it fail
      // for the page alone.
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );
  await page.getByPlaceholder('Comment').fill('Lost?');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Your comment could not be posted. Try again.')).toBeVisible();
  // Nothing is typed again, so the text must have stayed in the field after the failure.
  await page.getByPlaceholder('Comment').press('Enter');
  await expect(page.getByLabel('Comments').getByText('Lost?')).toBeVisible();
  expect((await demo.records<{ message: string }>('comments')).filter(({ message }) => message === 'Lost?')).toHaveLength(1);

  await page.keyboard.press('Escape');
  // Two more than before, for the long comment and for Lost?, which was sent twice and counts
  // once.
  await expect.poll(() => count('Comments')).toBe(said + 2);

  // From the reels themselves, over the menu.
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Saved Reels').click();
  await page.getByRole('link', { name: reel!.title }).click();
  await plays(page, reel!.title);
  // A second tab shows the list while the reel is taken off it in the first, and has to follow
  // without a reload.
  const other = await context.newPage();
  await other.goto('/saved-reels');
  await expect(other.getByRole('link', { name: reel!.title })).toBeVisible();
  await button(page, 'Unsave').click();
  await expect(page.getByText('Unsaved')).toBeVisible();
  await expect(other.getByText('No Content Available')).toBeVisible();
  await page.goBack();
  await expect(page).toHaveURL(/saved-reels/);
  await expect(page.getByText('No Content Available')).toBeVisible();
});

test('a broken stream says so, and the next reel plays; a feed that did not come can be asked for again', async ({ phone: page, demo }) => {
  const [broken, next] = await reelsOf(demo);
  await demo.put('content', broken!._id, { url: '/media/none/playlist.m3u8' });
  // Without a count, the fault also meets any repeated request, so the message has to come in the
  // end.
  await demo.fault({ path: 'drives', status: 503 });
  await page.goto('/reels');
  await expect(page.getByText('The reels could not be loaded.')).toBeVisible({ timeout: 30000 });
  await demo.heal();
  await button(page, 'Try again').click();
  await expect(page.getByText('This video can’t be played right now.')).toBeVisible();
  await page.keyboard.press('ArrowDown');
  await plays(page, next!.title);

  // The next visit finds what there is by then.
  const open = (name: string) => page.getByRole('tab', { name, exact: true }).click();
  await page.goto('/');
  await open('Reels');
  await expect(page.getByText('This video can’t be played right now.')).toBeVisible();
  // A feed kept from the last visit would still begin with this reel; only one that is asked for
  // anew begins with the next.
  await demo.remove('content', broken!._id);
  await open('Home');
  await expect(page).toHaveURL(/\/$/);
  await open('Reels');
  await plays(page, next!.title);
});

test('a short series opens at any of its episodes and goes on by itself', async ({ desktop: page, demo }) => {
  const series = await demo.records<{ _id: string; title: string; isShortReel?: boolean; seasons: { content: string[] }[] }>('series');
  // Forty-five episodes give three tabs in the list, 1-20, 21-40 and 41-45, the last of them not
  // full.
  const { _id, title, seasons } = series.find(({ isShortReel, seasons }) => isShortReel && seasons[0]!.content.length === 45)!;
  const streams: string[] = [];
  // Collects the addresses of the playlists; their last entry tells which quality was asked for
  // most recently.
  page.on('request', (request) => request.url().endsWith('.m3u8') && streams.push(request.url()));
  await page.goto(`/shorts-reels/${seasons[0]!.content[6]}`);
  await expect(page.getByRole('heading', { name: `${title} Ep.7` })).toBeVisible();
  // It has its sound already.
  await expect(page.getByText('Tap for sound')).toHaveCount(0);

  // Another quality goes on at the same second.
  const second = () => page.evaluate(() => [...document.querySelectorAll('video')].find(({ paused }) => !paused)?.currentTime ?? 0);
  await expect.poll(second).toBeGreaterThan(2);
  await button(page, 'Quality').click();
  await page.getByRole('radio', { name: '480p' }).click();
  await expect.poll(() => streams.at(-1)).toMatch(/480p-plain/);
  // A stream that had started over would stand near 0 here.
  expect(await second()).toBeGreaterThan(2);
  await button(page, 'Settings').click();
  await page.getByText('Playback Speed').click();
  await page.getByRole('radio', { name: '1.5x' }).click();
  const speed = () => page.evaluate(() => [...document.querySelectorAll('video')].find(({ paused }) => !paused)?.playbackRate);
  await expect.poll(speed).toBe(1.5);

  // The one that already shows: the next gesture counts all the same.
  await button(page, 'Episodes, Ep 7/45').click();
  await page.getByText(/^Episode 7 :/).click();
  await page.keyboard.press('ArrowDown');
  await expect(page.getByRole('heading', { name: `${title} Ep.8` })).toBeVisible();

  await button(page, 'Episodes, Ep 8/45').click();
  expect((await films(page)).playing).toEqual([]);
  await expect(page.getByRole('tab', { name: '1-20' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: '21-40' }).click();
  await page.getByText(/^Episode 21 :/).click();
  await expect(page.getByRole('heading', { name: `${title} Ep.21` })).toBeVisible();
  // The quality chosen at episode 7 still holds for an episode from another tab of the list.
  await expect.poll(() => streams.at(-1)).toMatch(/480p-plain/);

  const end = () =>
    page.waitForFunction(() => {
      // The duration is not a number until the film's data has come. The function is therefore
      // tried again until a playing film has one, and then jumps to 0.3 seconds before the end, so
      // that the film ends by itself.
      const film = [...document.querySelectorAll('video')].find(({ paused, duration }) => !paused && duration);
      if (film) film.currentTime = film.duration - 0.3;
      return film;
    });
  await end();
  await expect(page.getByRole('heading', { name: `${title} Ep.22` })).toBeVisible();
  await button(page, 'Episodes, Ep 22/45').click();
  await expect(page.getByRole('tab', { name: '21-40' })).toHaveAttribute('aria-selected', 'true');
  await page.getByRole('tab', { name: '41-45' }).click();
  await page.getByText(/^Episode 45 :/).click();
  await end();
  // Nothing follows the last episode: it stops there, neither beginning anew nor leaving its
  // place.
  await expect(button(page, 'Play')).toBeVisible();
  await expect(page.getByRole('heading', { name: `${title} Ep.45` })).toBeVisible();

  // A phone's browser drops pages that it doesn't show.
  await page.reload();
  await expect(page.getByRole('heading', { name: `${title} Ep.45` })).toBeVisible();

  await signInAs(page, demo);
  await page.goto(`/shorts-reels/${seasons[0]!.content[6]}`);
  await button(page, 'Add to My List').click();
  const kept = async () => JSON.stringify((await demo.requests()).filter(({ path }) => path === 'ott/watch-later').map(({ body }) => body));
  // Added while episode 7 showed, but the entry carries the id of the series.
  await expect.poll(kept).toContain(`"videoId":"${_id}"`);

  // A card's address names the series, until one of its episodes shows.
  await page.goto(`/shorts-reels/${_id}`);
  await expect(page.getByRole('heading', { name: `${title} Ep.1` })).toBeVisible();
  // The address now holds the id of the first episode in place of the series' own.
  await expect(page).toHaveURL(new RegExp(seasons[0]!.content[0]!));
});
