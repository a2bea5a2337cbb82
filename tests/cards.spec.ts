/*
 * Sets up rows of film cards and checks where a press leads, what a card goes on showing and where
 * a row stands after it moves or is built again. Most of it rests on twelve numbered films, so
 * that a card can be found by its number and its address checked by the id of the same number.
 * Where openWith is used, it fills the demo first and loads the home page last; films or settings
 * changed after it need a reload to show.
 */
import type { Page } from '@playwright/test';
import { askAsApp, DESKTOP, expect, PHONE, signInAs, test, type Demo } from './app';

/**
 * Makes ids of 24 characters that differ by kind and number: id('c', 7) is a c, nineteen zeros and
 * 0007. The letter keeps films, lists, channels and creators apart even where their numbers are
 * equal.
 */
const id = (letter: string, number: number) => letter.padEnd(20, '0') + String(number).padStart(4, '0');
const maker = { _id: id('d', 1), name: 'Lamplight', subscriberIds: [] };
const films = Array.from({ length: 12 }, (_none, number) => ({
  _id: id('c', number),
  title: `Film ${number}`,
  type: 'video',
  isVideoFree: true,
  horizontalThumbnail: '/pictures/placeholder-horizontal.webp',
  verticalThumbnail: '/pictures/placeholder-vertical.webp',
  // The second one has been made by nobody.
  ...(number !== 1 && { creatorId: maker._id }),
}));

/** Home with one row of these films. */
async function openWith(page: Page, demo: Demo, row: object, theme: object) {
  await demo.put('creators', maker._id, maker);
  for (const film of films) await demo.put('content', film._id, film);
  // The channels that the demo came with go before the new one is put, so that the row below is
  // the only one on the home page. Done later, this would remove the new channel as well.
  for (const { _id } of await demo.records<{ _id: string }>('channels')) await demo.remove('channels', _id);
  // The row is spread last, so a test can replace the name or the films as well as add settings.
  // The theme below works alike, and a test that passes screens replaces that object whole.
  const list = { _id: id('b', 1), name: 'The row', content: films.map(({ _id }) => _id), ...row };
  await demo.put('playlists', list._id, list);
  await demo.put('channels', id('a', 1), { _id: id('a', 1), name: 'Home', showOnAppTopBar: true, playlists: [list._id] });
  await demo.configure({ theme: { screens: { languages: false }, ...theme } });
  await page.goto('/');
}

test('a film’s name leads to the film, and its creator’s face to them', async ({ page, demo }) => {
  const hero = { type: 'hero', showHorizontal: true };
  const places = [
    { window: DESKTOP, row: { showHorizontal: true }, faceLeads: true },
    { window: PHONE, row: hero, faceLeads: true },
    // A phone's small card has no room for two places to press: its whole line is the creator's, if it has one.
    { window: PHONE, row: { showHorizontal: true, numberOfCardsForApp: 2 }, faceLeads: false },
  ];
  for (const { window, row, faceLeads } of places) {
    // Each place starts from a fresh demo, because the settings and records of the one before
    // would otherwise mix with its own.
    await demo.reset();
    await page.setViewportSize(window);
    await openWith(page, demo, row, { creatorMode: true, creatorType: 0 });
    // Film 1 is the one without a creator. Its line has to lead to the film in all three places,
    // also on the small card where the line would otherwise belong to the creator.
    await page.getByText('Film 1', { exact: true }).click();
    await expect(page, 'without a creator').toHaveURL(new RegExp(`/content/.*${films[1]!._id}`));
    await page.goBack();
    await page.getByText('Film 0', { exact: true }).click();
    await expect(page).toHaveURL(faceLeads ? new RegExp(`/content/.*${films[0]!._id}`) : /\/creator/);
    // On the small card the name has just led to the creator, and there is no separate face left
    // to press.
    if (!faceLeads) continue;
    await page.goBack();
    // Eleven of the twelve films have the same creator, so the name stands on many cards and the
    // first is taken.
    await page.getByRole('button', { name: 'Lamplight', exact: true }).first().click();
    await expect(page).toHaveURL(/\/creator/);
  }
});

test('a film that plays on its card goes on saying its name', async ({ desktop: page, demo }) => {
  await openWith(page, demo, { type: 'hero' }, { videoCards: { playContentOnHome: true } });
  // Comes after openWith, which would write the film again without its trailer. The reload then
  // makes the open page read the changed record.
  await demo.put('content', films[0]!._id, { ...films[0], trailerUrl: `${demo.origin}/media/films/bright.mp4` });
  await page.reload();
  const card = page.getByRole('button', { name: 'Film 0', exact: true });
  await expect(card.locator('iframe')).toBeVisible();
  // The picture that covers it has gone.
  await expect(card.locator('img')).toHaveCount(0);
  await expect(card.getByText('Film 0', { exact: true })).toBeVisible();
});

test('whoever pushes on at the end of a row comes round to its first card', async ({ page, demo }) => {
  await page.setViewportSize(DESKTOP);
  await openWith(page, demo, {}, {});
  // The label runs straight from the tile's name into the title. Without the exact match, number 1
  // would also find Film 10 and Film 11.
  const card = (number: number) => page.getByRole('button', { name: `Video tileFilm ${number}`, exact: true });
  await card(0).hover();
  const next = page.getByRole('button', { name: 'Next', exact: true });
  // On a desktop one press is enough to bring the last of the twelve cards into view, so the
  // second press is the one that has to come round.
  await next.click();
  await expect(card(11)).toBeInViewport({ ratio: 0.9 });
  // It stays there for as long as somebody looks.
  await page.waitForTimeout(500);
  await expect(card(11)).toBeInViewport({ ratio: 0.9 });
  await next.click();
  await expect(card(0)).toBeInViewport({ ratio: 0.9 });
});

test('a row of cards goes on where its list does, whatever comes and goes in it', async ({ page, demo }) => {
  await page.setViewportSize({ width: 1280, height: 1100 });
  for (const film of films) await demo.put('content', film._id, film);
  const [asha] = await demo.records<{ _id: string }>('users');
  // My List is built from the user's own record, so the three films are put there and no playlist
  // is needed. The films themselves have to exist first.
  await demo.put('users', asha!._id, { ...asha, watchLater: [0, 1, 2].map((number) => films[number]!._id) });
  await signInAs(page, demo);
  // The token is stored as JSON and has to be parsed, or its quotes would be sent along. It can be
  // read only after signInAs has finished.
  const token = await page.evaluate(() => JSON.parse(localStorage.getItem('vantor-secure:authorization')!) as string);
  // Climbs three elements from the heading to the whole row, so that cards and the Next button are
  // looked for in this row alone.
  const row = page.getByLabel('Playlist name').filter({ hasText: 'My List' }).locator('xpath=../../..');
  const card = (number: number) => row.getByRole('button', { name: `Video tileFilm ${number}`, exact: true });
  const next = row.getByRole('button', { name: 'Next', exact: true });
  /** In another tab. */
  const change = async (method: 'POST' | 'DELETE', numbers: number[]) => {
    // One request after the other, because the order in which they arrive can decide the order of
    // the list.
    for (const number of numbers) {
      const videoId = films[number]!._id;
      if (method === 'DELETE') await askAsApp(demo, method, `ott/watch-later/${asha!._id}/video/${videoId}`, { token });
      else await askAsApp(demo, method, 'ott/watch-later', { token, body: { userId: asha!._id, videoId, status: 1, isSavedReel: false } });
    }
    // The requests above go past the page, which hears of them through this message. A new channel
    // object also reaches the app's own channel within the same page.
    await page.evaluate(() => new BroadcastChannel('vantor').postMessage(null));
  };

  await page.goto('/');
  await expect(card(2)).toBeVisible();
  await change('POST', [11, 10, 9, 8, 7, 6, 5, 4, 3]);
  await card(3).hover();
  await next.click();
  await expect(card(2)).toBeInViewport({ ratio: 0.9 });

  // Built anew it begins where it stood, and at its first card when that one has gone.
  const all = films.map((_film, number) => number);
  await page.waitForTimeout(500);
  await change('DELETE', all);
  // The row must really have gone before films are added again; otherwise it would only be changed
  // and not built anew.
  await expect(row).toHaveCount(0);
  await change('POST', [2, 1, 0, 11, 10, 9, 8, 7, 6, 5, 4, 3]);
  await expect(card(2)).toBeInViewport({ ratio: 0.9 });
  await expect(card(3)).not.toBeInViewport();
  await change('DELETE', all);
  await expect(row).toHaveCount(0);
  await change('POST', [5, 4]);
  await expect(card(4)).toBeInViewport({ ratio: 0.9 });
});

test('a picture keeps its blur until it can be drawn', async ({ phone: page }) => {
  // A large picture that has come is still to be unpacked, which takes a slow phone a while.
  await page.addInitScript(() => {
    // The function that ends the waiting is hung on the window, so the test can let the pictures
    // be unpacked at a moment of its choosing.
    const unpacked = new Promise<void>((resolve) => Object.assign(window, { unpack: resolve }));
    HTMLImageElement.prototype.decode = () => unpacked;
  });
  await page.goto('/');
  const hero = page.getByLabel('Video thumbnail').first().locator('img').last();
  // The picture has arrived in full here, so a blur that is still there afterwards can only be
  // waiting for the unpacking.
  await expect.poll(() => hero.evaluate((picture: HTMLImageElement) => picture.complete)).toBe(true);
  // Gives the page time to drop the blur too early. Without the pause the next check could pass
  // before that had a chance to happen.
  await page.waitForTimeout(100);
  await expect(hero).toHaveCSS('background-image', /^url/);
  await page.evaluate(() => (window as unknown as { unpack: () => void }).unpack());
  await expect(hero).toHaveCSS('background-image', 'none');
});
