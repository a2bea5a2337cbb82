/*
 * Checks downloads, the phone's own player, televisions and adverts with the device set to
 * Android. A small film server, started by the first test, hands out pieces at a pace that the
 * test changes through the shared `control` object, so a download can be held, released and
 * watched. What the device does is read from session storage, from images and dialogs on the page
 * and from the video element. Cutting the connection with `setOffline` shows that a stored film
 * needs none.
 */
import { readFile } from 'node:fs/promises';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { expect, signInAs, test } from './app';
import { asha, fill, films, harbour, pageOf, ravi, says, series } from './titleRecords';

test.use({ device: 'android' });
test.beforeEach(({ demo }) => fill(demo));

/** Serves a film from any byte on, as slowly as the test wants. */
async function startFilmServer() {
  const film = await readFile('demo/media/files/films/night.mp4');
  // Shared with the test, which changes it while replies are running. `pause` is in milliseconds,
  // and `begunAt` collects the first byte of each request in the order of arrival.
  const control = { pause: 400, begunAt: [] as number[] };
  const server = createServer(async ({ headers }, response) => {
    // `bytes=65536-` gives 65536, and a request without a range gives 0. The end of a range is not
    // looked at: a reply runs to the end of the film.
    const from = Number(/bytes=(\d+)/.exec(headers.range ?? '')?.[1] ?? 0);
    control.begunAt.push(from);
    // A start past 0 is answered as a partial reply, and the length counts what is left: from byte
    // 65536 of 100000 that is 34464. The server has a port of its own, so the app's page needs the
    // open origin header to read the answer.
    response.writeHead(from ? 206 : 200, { 'Access-Control-Allow-Origin': '*', 'Content-Length': film.length - from });
    for (let at = from; at < film.length && !response.destroyed; at += 65536) {
      response.write(film.subarray(at, at + 65536));
      // The pause is read when a wait begins. A wait of 60000 already under way is not cut short
      // by a lower value, which counts from the next piece or request on.
      await new Promise((resolve) => setTimeout(resolve, control.pause));
    }
    response.end();
  });
  await new Promise<void>((resolve) => server.listen(0, resolve));
  const address = `http://localhost:${(server.address() as AddressInfo).port}/film.mp4`;
  const stop = () => {
    // `close` refuses new connections but lets running replies go on, so the slow ones have to be
    // ended separately.
    server.close();
    server.closeAllConnections();
  };
  return { control, address, stop };
}

test('films are taken along one after the other, over a reload, and for nobody else', async ({ phone: page, demo, context }) => {
  const { control, address, stop } = await startFilmServer();
  for (const film of films) await demo.put('content', film._id, { webhookResponse: { sourceUrl: address } });
  await signInAs(page, demo, asha);
  const download = page.getByRole('button', { name: 'Download' });
  // The first one hardly moves while the others are chosen.
  control.pause = 60000;
  for (const film of films) {
    await page.goto(pageOf(film));
    await download.click();
    // Gives the choice time to be recorded before the next `goto` takes the page away.
    await page.waitForTimeout(500);
  }
  control.pause = 400;
  await page.goto('/offline-videos');
  const bars = page.getByRole('progressbar', { name: /^Download of/ });
  const percent = async () => Number(await bars.first().getAttribute('aria-valuenow'));
  await expect(bars).toHaveCount(3);
  await expect.poll(percent).toBeGreaterThan(20);
  // The first film is past 20 percent and slowed down again, so it doesn't finish while the other
  // two must still stand at 0.
  control.pause = 60000;
  await expect(page.getByText('Download Queued 0%')).toHaveCount(2);
  await page.getByRole('button', { name: 'Options of Lanterns' }).click();
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect(bars).toHaveCount(2);
  // A fresh list makes entry 0 the first request from here on. It has to start past 60000, just
  // under one piece of 65536, where a download begun anew would start at 0.
  Object.assign(control, { begunAt: [], pause: 400 });
  await page.reload();
  await expect.poll(() => control.begunAt[0]).toBeGreaterThan(60000);
  control.pause = 0;

  await expect(page.getByText('Download complete')).toHaveCount(2);
  await page.getByRole('button', { name: 'Options of Salt' }).click();
  await page.getByRole('button', { name: 'Delete download' }).click();
  await expect(bars).toHaveCount(1);

  await page.getByRole('button', { name: 'Play The Harbour' }).click();
  // A `blob:` address means that the film comes from data held in the browser and not straight
  // from the server.
  await expect(page.locator('video')).toHaveAttribute('src', /^blob:/);
  const place = () => page.locator('video').evaluate((film: HTMLVideoElement) => film.currentTime);
  await expect.poll(place).toBeGreaterThan(0.5);
  // The connection goes and comes, and the film doesn't care.
  await context.setOffline(true);
  await expect.poll(place).toBeGreaterThan(5);
  await context.setOffline(false);
  await page.waitForTimeout(1000);
  // Read once and not polled, because polling would forgive a film that jumped back to 0 and
  // played up to 5 again.
  expect(await place()).toBeGreaterThan(5);
  await page.goBack();

  await page.goto('/more');
  await expect(page.getByRole('tab', { name: 'More' })).toBeVisible();
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Go to Downloads' }).click();
  await page.getByRole('button', { name: 'Play The Harbour' }).click();
  await expect.poll(place).toBeGreaterThan(0.5);
  await context.setOffline(false);
  await expect.poll(place).toBeGreaterThan(4);
  // The notice that lies under the list has gone with its reason.
  await page.goBack();
  await page.goBack();
  await expect(page.getByRole('tab', { name: 'More' })).toBeVisible();
  await expect(page.getByText('No Internet !')).toBeHidden();
  stop();

  // The browser and its storage are the same as before, so Ravi would see Asha's remaining film if
  // the list didn't go by user.
  await signInAs(page, demo, ravi);
  await page.goto('/offline-videos');
  await expect(page.getByText('No Videos Found')).toBeVisible();
});

test('the phone’s own player does what people expect of one', async ({ phone: page, demo, context }) => {
  await signInAs(page, demo, asha);
  await page.goto(pageOf(harbour));
  await page.getByRole('button', { name: 'Download' }).click();
  await says(page, 'The Harbour Downloaded');
  await page.getByRole('button', { name: 'Download' }).click();
  // The first film that is played here needs no connection either.
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Play The Harbour' }).click();
  const turnedTo = () => page.evaluate(() => sessionStorage.getItem('vantor:turned'));
  await expect.poll(turnedTo).toBe('landscape');

  const film = page.locator('video');
  // The inner function runs in the browser and can't see `name`, so it is handed over as an
  // argument. The value is read afresh on each call, which lets `expect.poll` repeat it.
  const state = (name: 'paused' | 'currentTime' | 'playbackRate' | 'muted') =>
    film.evaluate((video: HTMLVideoElement, key) => video[key], name);
  await expect.poll(() => state('currentTime')).toBeGreaterThan(0);
  await page.keyboard.press(' ');
  await expect.poll(() => state('paused')).toBe(true);
  // A film that waits can be moved, and waits on.
  await page.keyboard.press('ArrowRight');
  // The film stood a little past 0, so more than 9 takes a real step forward, and less than 9
  // after ArrowLeft a step back.
  await expect.poll(() => state('currentTime')).toBeGreaterThan(9);
  await page.keyboard.press('ArrowLeft');
  await expect.poll(() => state('currentTime')).toBeLessThan(9);
  await page.getByRole('slider').press('PageUp');
  await expect.poll(() => state('currentTime')).toBeGreaterThan(9);
  expect(await state('paused')).toBe(true);
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await expect.poll(() => state('paused')).toBe(false);

  // The press that brings the faded controls back leaves them there.
  const shade = film.locator('xpath=../following-sibling::*').last();
  await expect(shade).toHaveCSS('opacity', '0', { timeout: 10000 });
  // `force` skips the check that the video itself would receive the press, which elements above it
  // could fail. The wait that follows gives the same press time to hide the controls again, if it
  // did.
  await film.click({ position: { x: 40, y: 200 }, force: true });
  await page.waitForTimeout(400);
  await expect(shade).toHaveCSS('opacity', '1');

  const normal = page.getByRole('button', { name: /^Speed ?Normal/ });
  await page.getByRole('button', { name: 'Speed' }).click();
  await expect(normal).toBeVisible();
  await page.goBack();
  await expect(normal).toHaveCount(0);
  await page.getByRole('button', { name: 'Speed' }).click();
  await normal.click();
  await page.getByRole('radio', { name: '1.5x' }).click();
  await expect.poll(() => state('playbackRate')).toBe(1.5);

  const place = page.getByRole('slider');
  const box = (await place.boundingBox())!;
  await page.mouse.move(box.x + 2, box.y + box.height / 2);
  await page.mouse.down();
  // Half of the bar is half of the 40 seconds, 00:20, while the record says 600, so the length
  // comes from the film itself. The mouse button is still down: the film waits until it is let go,
  // and the check for more than 19 leaves room for a pixel or two.
  await page.mouse.move(box.x + box.width / 2, box.y + box.height / 2, { steps: 4 });
  await expect.poll(() => state('paused')).toBe(true);
  await expect(page.getByText(/^00:20 \/ 00:40$/)).toBeVisible();
  await page.mouse.up();
  await expect.poll(() => state('paused')).toBe(false);
  expect(await state('currentTime')).toBeGreaterThan(19);

  const repeat = page.getByRole('button', { name: 'Repeat' });
  await repeat.click();
  await expect(repeat).toHaveAttribute('aria-pressed', 'true');
  // End goes to the last moment. With repeat on, the film must be back in its first 5 seconds and
  // playing; with it off, it offers Replay.
  await place.press('End');
  await expect.poll(() => state('currentTime')).toBeLessThan(5);
  expect(await state('paused')).toBe(false);
  await repeat.click();
  await place.press('End');
  await expect(page.getByRole('button', { name: 'Replay' })).toBeVisible();
  await page.getByRole('button', { name: 'Replay' }).click();
  await expect(page.getByRole('button', { name: 'Pause', exact: true })).toBeVisible();
  await expect.poll(() => state('currentTime')).toBeGreaterThan(0.3);

  // From its own page it plays as well while the back end can't be reached.
  await context.setOffline(false);
  await page.goto(pageOf(harbour));
  await expect(page.getByRole('button', { name: 'Like' })).toBeVisible();
  // The note from the first film could still say landscape, so it goes before the second one is
  // played.
  await page.evaluate(() => sessionStorage.removeItem('vantor:turned'));
  await demo.fault({ path: 'zemblo', status: 500 });
  await page.getByRole('button', { name: 'Play video' }).click();
  await expect.poll(() => state('currentTime')).toBeGreaterThan(0.3);
  expect(await turnedTo()).toBe('landscape');
  await page.goBack();
  await expect.poll(turnedTo).toBe('portrait');
});

test('a television plays what is pressed', async ({ phone: page, demo }) => {
  await signInAs(page, demo, asha);
  await page.goto(pageOf(harbour));
  const open = page.getByRole('button', { name: 'Chrome Cast' });
  const dialog = page.getByRole('dialog');
  await open.click();
  await dialog.getByRole('button', { name: 'Living room (Connect)' }).click();
  await dialog.getByRole('button', { name: 'Play', exact: true }).click();
  await expect(page.getByRole('img', { name: 'Living room: The Harbour' })).toBeVisible();
  await expect(dialog.getByText('Living room')).toBeVisible();
  await dialog.getByRole('button', { name: 'Stop Casting' }).click();
  await expect(page.getByRole('img', { name: /^Living room:/ })).toHaveCount(0);
  await dialog.getByRole('button', { name: 'close' }).click();

  // The television is still chosen after Stop Casting, so Play video goes there and the address
  // stays that of the title.
  await page.getByRole('button', { name: 'Play video' }).click();
  await expect(page.getByRole('img', { name: 'Living room: The Harbour' })).toBeVisible();
  await expect(page).toHaveURL(/\/content\//);
  // It plays on when the app is gone, and the next one can still stop it.
  await page.reload();
  await page.getByRole('button', { name: 'Playing on Living room' }).click();
  await dialog.getByRole('button', { name: 'Stop Casting' }).click();
  await dialog.getByRole('button', { name: 'close' }).click();
  await expect(page.getByText('Playing on')).toHaveCount(0);

  await page.evaluate(() => sessionStorage.setItem('vantor:cast', 'refuses'));
  await page.getByRole('button', { name: 'Play video' }).click();
  await says(page, 'can not be played on chromecast');
});

test('a series starts on the television with its episode', async ({ phone: page, demo }) => {
  await signInAs(page, demo, asha);
  await page.goto(`/content/two-rivers/s-${series._id}-x`);
  await page.getByRole('button', { name: 'Chrome Cast' }).click();
  await page.getByRole('button', { name: 'Bedroom (Connect)' }).click();
  await page.getByRole('button', { name: 'Play', exact: true }).click();
  await expect(page.getByRole('img', { name: 'Bedroom: Two Rivers' })).toBeVisible();
  await page.getByRole('dialog').getByRole('button', { name: 'close' }).click();
  await page.getByRole('button', { name: /^Play S1E2/ }).click();
  await expect(page.getByRole('img', { name: 'Bedroom: Episode 1.2' })).toBeVisible();
  // It goes with its viewer, also out of a new run of the app that has not looked for televisions.
  await page.goto('/more');
  // Session storage outlives a page load in the same tab, so this still shows what is on air after
  // the app has started anew.
  const onAir = () => page.evaluate(() => sessionStorage.getItem('vantor:television'));
  expect(await onAir()).toContain('Episode 1.2');
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect.poll(onAir).toBeNull();
});

test('a page and a film wait for their adverts, and none follows whoever has left', async ({ phone: page, demo }) => {
  await demo.put('content', harbour._id, { AVOD: true });
  const adMobs = [{ type: 'banner', platform: 'android', adUnitId: 'under-the-title' }];
  await demo.configure({ adMobs, adMobAdInterval: 4, theme: { screens: { admobAds: true } } });
  await signInAs(page, demo, asha);
  await page.goto(pageOf(harbour));
  await page.locator('[data-kind=interstitial]').getByRole('button').click();
  await expect(page.getByTestId('advert-under-the-title')).toBeVisible();
  await page.getByRole('button', { name: 'Play video' }).click();
  // Both conditions are needed to tell the film's advert from the one that opened with the page,
  // which has another kind.
  const advert = page.getByRole('dialog', { name: 'Advert' }).and(page.locator('[data-kind=rewarded]'));
  const player = page.frameLocator('iframe[title]');
  const isPaused = () => player.locator('video').evaluate((film: HTMLVideoElement) => film.paused);
  const press = () => player.locator('body').press('k');
  await expect.poll(() => player.locator('video').evaluate((film: HTMLVideoElement) => film.currentTime)).toBeGreaterThan(1);
  await press();
  // The interval is 4, and 6 seconds pass here with the film paused at little more than 1. No
  // advert may come, so paused time doesn't count.
  await page.waitForTimeout(6000);
  expect([await isPaused(), await advert.count()]).toEqual([true, 0]);
  await press();
  await expect(advert).toBeVisible();
  await expect.poll(isPaused).toBe(true);
  await advert.getByRole('button').click();
  await expect.poll(isPaused).toBe(false);
  await page.goto('/more');
  // Gives an advert that was still due time to show, if leaving the film had not called it off.
  await page.waitForTimeout(4000);
  await expect(advert).toHaveCount(0);
});
