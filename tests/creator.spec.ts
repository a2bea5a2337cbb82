/*
 * Follows what viewers do around a film's creator, cast, price, pictures and reviews, and checks
 * both what the pages say and what the demo back end was asked for or has kept. The records share
 * ids built from numbers, so an address can be worked out before its page is opened. The helper
 * that opens the first film stores the records, signs in and only then loads the page. Refusals
 * and delays are laid on the back end before the step that should meet them.
 */
import type { Page, Route } from '@playwright/test';
import { expect, signInAs, test, type Demo } from './app';

/**
 * Fills up to 24 characters with sevens: 125 becomes 21 sevens and then 125. Numbers that differ
 * only in leading sevens, such as 7 and 77, give the same id, so they can't stand for two records
 * in one test.
 */
const id = (number: number) => String(number).padStart(24, '7');
const maker = { _id: id(1), name: 'Lamplight', userName: 'lamplight', description: 'Films after dark.', subscriberIds: [] };
const person = { _id: id(2), name: 'Pia Sunderan', about: 'She started as a stunt rider.' };
/**
 * Film ids start above 100, clear of the creator's and the person's: film(25) is id(125). What is
 * given as rest is spread last and replaces the defaults.
 */
const film = (number: number, rest: object = {}) => ({
  _id: id(100 + number),
  title: `Night ${number}`,
  type: 'video',
  creatorId: maker._id,
  casts: [person._id],
  isVideoFree: true,
  webhookResponse: { accessUrl: '/media/streams/quiet-orbit/hls/playlist.m3u8' },
  ...rest,
});
const first = film(1);
const pathOf = ({ _id }: { _id: string }) => `/content/night/v-${_id}-x`;
const says = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

/**
 * The films must include film(1), since its page is the one opened at the end. Settings and
 * records come before that, so that the page finds them in its first answers.
 */
async function open(page: Page, demo: Demo, creatorType: number, films: object[]) {
  await demo.configure({ theme: { creatorMode: true, creatorType, likes: true } });
  await demo.put('creators', maker._id, maker);
  await demo.put('casts', person._id, person);
  for (const each of films) await demo.put('content', (each as typeof first)._id, each);
  await signInAs(page, demo);
  await page.goto(pathOf(first));
}

test('a creator is followed on a film’s page and on their own, and neither says more than is true', async ({ desktop: page, demo }) => {
  await open(
    page,
    demo,
    0,
    Array.from({ length: 25 }, (_none, index) => film(index + 1)),
  );
  // The creator starts without subscribers and two clicks land here. The "1 Subscribers" further
  // down shows that they counted as one.
  await page.getByRole('button', { name: 'Subscribe', exact: true }).dblclick();
  await expect(says(page, 'You subscribed Lamplight')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Subscribed' })).toBeVisible();

  await page.getByRole('button', { name: 'Lamplight' }).first().click();
  const own = page.getByLabel('Creator page');
  await expect(own).toContainText('1 Subscribers  •  25 videos');
  // This refusal has no limit of times, so it stands until heal() below, after which the same
  // button succeeds.
  await demo.fault({ method: 'PUT', path: 'creator/unsubscribe', status: 400 });
  await own.getByRole('button', { name: 'Subscribed' }).click();
  await expect(says(page, 'Something went wrong')).toBeVisible();
  // The button must be idle again first: while the request is still under way, a missing message
  // would prove nothing. The count below is tried again until it is zero, so its short timeout
  // keeps a wrong message from passing just because it fades.
  await expect(own.getByRole('button', { name: 'Subscribed' })).toHaveAttribute('aria-busy', 'false');
  await expect(says(page, 'You unsubscribed')).toHaveCount(0, { timeout: 500 });

  await own.getByText('Night 25').scrollIntoViewIfNeeded();
  // The wheel turns what lies under the pointer, so the pointer is put over the page first.
  await page.mouse.move(700, 500);
  await page.mouse.wheel(0, 5000);
  const sizes = (await demo.requests())
    .filter(({ path, query }) => path === 'drives/videos' && query.creatorId)
    .map(({ query }) => query.pageSize);
  // Each request asks for ten more than the one before. With 25 films, a page of 30 already holds
  // them all, so the long turn of the wheel must not bring a fourth request.
  expect(sizes).toEqual(['10', '20', '30']);
  const last = own.getByRole('button', { name: /^Video \w+Night 25$/ });
  await last.press('Enter');
  // id(125) is film(25), the last on the page, and the creator's id follows it in the address.
  await expect(page).toHaveURL(new RegExp(`v-${id(125)}-${maker._id}_cr`));
  // The keyboard is where it was left.
  await page.goBack();
  await expect(last).toBeFocused();
  await demo.heal();
  await own.getByRole('button', { name: 'Subscribed' }).click();
  await expect(own).toContainText('0 Subscribers');
});

// Ten films fill no wide window: it stays as high as it was, and nobody can scroll.
test('all of a creator’s films come to a wide window', async ({ desktop: page, demo }) => {
  await open(
    page,
    demo,
    0,
    Array.from({ length: 25 }, (_none, index) => film(index + 1)),
  );
  await page.setViewportSize({ width: 1600, height: 1100 });
  await demo.fault({ path: 'drives/videos', delay: 1000, times: 1 });
  await page.goto(`/creator?creatorId=${maker._id}`);
  const own = page.getByLabel('Creator page');
  // Being attached is enough, wherever the film lies on the page. The test never scrolls, so the
  // films after the first ten have to be fetched without it.
  await expect(own.getByText('Night 25')).toBeAttached();
  await expect(own.getByRole('progressbar')).toHaveCount(0);
  await expect(page).toHaveTitle('Lamplight - Verandah');

  // What its card knew shows at once.
  await demo.fault({ path: 'zemblo', delay: 5000, times: 5 });
  await own
    .getByRole('button', { name: /Night 3/ })
    .first()
    .click();
  // The delay laid on zemblo is five seconds and the wait here only three, so a title seen in time
  // can't have come with a delayed answer.
  await expect(page.getByLabel('Video content page').getByText('Night 3')).toBeVisible({ timeout: 3000 });
});

test('nothing moves on a creator’s page while their films arrive', async ({ desktop: page, demo }) => {
  await demo.put('creators', maker._id, maker);
  for (let number = 1; number <= 25; number += 1) await demo.put('content', id(100 + number), film(number));
  // Has to be added before goto, as it runs in a new document ahead of the page's own scripts.
  // With buffered, shifts from before the observer was set up are delivered too. The scores are
  // summed on window, where the test reads them at the end.
  await page.addInitScript(() => {
    const seen = Object.assign(window, { moved: 0 });
    new PerformanceObserver((list) => {
      for (const entry of list.getEntries()) seen.moved += (entry as PerformanceEntry & { value: number }).value;
    }).observe({ type: 'layout-shift', buffered: true });
  });
  await page.goto(`/creator?creatorId=${maker._id}`);
  // Without exact, Night 10 to Night 19 would match as well.
  await expect(page.getByLabel('Creator page').getByText('Night 1', { exact: true })).toBeVisible();
  // Shifts that come a little after the first film still have to get into the sum.
  await page.waitForTimeout(500);
  expect(await page.evaluate(() => (window as unknown as { moved: number }).moved)).toBeLessThan(0.002);
});

test('a series without words below its picture names its creator on it', async ({ phone: page, demo }) => {
  await open(page, demo, 0, [film(1)]);
  const [series] = await demo.records<{ _id: string; title: string }>('series');
  await demo.put('series', series!._id, { ...series, creatorId: maker._id });
  await demo.put('playlists', id(900), { _id: id(900), name: 'Shelf', showHorizontal: false, content: [series!._id, first._id] });
  await page.goto(`/browse/shelf/${id(900)}`);
  await page.getByRole('button', { name: `${series!.title} by Lamplight` }).click();
  await expect(page.getByLabel('Creator page')).toBeVisible();

  // Another back end may know neither its maker nor an episode yet.
  const content = { _id: id(902), title: 'Lamplight', type: 'series', playable: true, seasons: [] };
  const data = { content, recommendations: { playlist: { _id: id(901), content: [] } } };
  // id(902) is stored nowhere, so the page knows it only through this answer. The answer calls the
  // series playable but gives it neither a creator nor seasons: there must be no button to
  // subscribe, and playing has to end in a message.
  await demo.fault({ path: 'zemblo/drives/videos', body: { status: { code: 200, message: 'OK' }, data } });
  await page.goto(`/content/x/s-${id(902)}-${id(900)}`);
  await expect(page.getByText('Unknown Creator')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Subscribe' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Play now' }).click();
  await expect(says(page, 'There is nothing to play here yet')).toBeVisible();
});

test('a rental shows its price, its pictures and its people', async ({ phone: page, demo }) => {
  const pictures = [1, 2, 3, 4].map((number) => `/media/preview${number}.webp`);
  const rental = {
    isVideoFree: false,
    TVOD: { price: 99, currency: 'INR', validity: 2 },
    isPortrait: true,
    verticalPreviewThumbnails: pictures,
  };
  const [series] = await demo.records<{ _id: string; title: string }>('series');
  await demo.put('series', series!._id, { casts: [person._id] });
  // A person's list doesn't always say what its items are.
  const untyped = async (route: Route) => {
    // The real answer is fetched and passed on with its type fields cut out. The comma behind the
    // value goes too, so the rest stays valid JSON: {"type":"video","title":"x"} becomes
    // {"title":"x"}.
    const response = await route.fetch();
    await route.fulfill({ response, body: (await response.text()).replace(/"type":"(series|video)",/g, '') });
  };
  // A page that is left takes its answers along.
  await page.route(/_cp\b/, (route) => untyped(route).catch(() => undefined));
  await open(page, demo, 1, [film(1, rental), film(2)]);
  await expect(page.getByRole('button', { name: 'Buy ticket @ INR 99' })).toBeVisible();
  await page.getByRole('button', { name: '0 likes' }).click();
  await expect(page.getByRole('button', { name: '1 likes' })).toBeVisible();

  const thumbnails = page.getByRole('button', { name: 'Preview picture' });
  // Four pictures were given, but only three buttons are expected.
  await expect(thumbnails).toHaveCount(3);
  // nth counts from zero, so this is the second button, and the address must name preview2.
  await thumbnails.nth(1).click();
  await expect(page.getByRole('img', { name: 'Preview' })).toBeVisible();
  await expect(page).toHaveURL(/preview=.*preview2/);
  await page.goBack();
  await expect(page.getByRole('img', { name: 'Preview' })).toHaveCount(0);
  // Going back closes the picture alone: the film's page stays, and just the preview leaves its
  // address.
  await expect(page).toHaveURL((address) => address.pathname.startsWith('/content/') && !address.search.includes('preview'));

  await page.getByRole('button', { name: person.name }).click();
  const cast = page.getByLabel('Cast page');
  await expect(page.getByText(person.about)).toBeVisible();
  // The look was made for a light ground; this one is dark.
  await expect(cast.getByText('Night 2', { exact: true }).first()).toHaveCSS('color', 'rgb(255, 255, 255)');
  await cast.getByLabel('Video tileNight 2').first().click();
  // The list no longer says that this is a film, yet its address must begin with v-, and that of
  // the series below with s-.
  await expect(page).toHaveURL(new RegExp(`v-${id(102)}-${id(102)}_cp`));
  await page.goBack();
  await cast.getByRole('button', { name: series!.title }).first().click();
  await expect(page).toHaveURL(new RegExp(`/s-${series!._id}`));
});

test('a film’s further pictures keep clear of its large one', async ({ desktop: page, demo }) => {
  const horizontalPreviewThumbnails = Array.from({ length: 12 }, (_none, index) => `/media/preview${index}.webp`);
  // The extra tenth of a day keeps the age clear of the edge between 2d and 3d while the test
  // runs. createdAt lies years back, so an age taken from it could not read 3d.
  const goLiveTime = new Date(Date.now() - 3.1 * 86400000).toISOString();
  await open(page, demo, 1, [film(1, { horizontalPreviewThumbnails, videoviews: 4321, createdAt: '2020-01-01', goLiveTime })]);
  await expect(page.getByText('4321')).toBeVisible();
  // It is as old as viewers know it.
  await expect(page.getByText('3d', { exact: true })).toBeVisible();
  const picture = page.getByRole('img', { name: 'Video thumbnail' }).first();
  const thumbnails = page.getByRole('button', { name: 'Preview picture' });
  await expect(thumbnails).toHaveCount(12);
  for (const width of [1280, 820]) {
    await page.setViewportSize({ width, height: 1000 });
    // The page follows its window a moment later.
    await expect(async () => {
      // A picture that isn't laid out has no box. Reading from it then throws, and toPass tries
      // the whole block again, as it does after a failed expect.
      const large = (await picture.boundingBox())!;
      for (const thumbnail of await thumbnails.all()) {
        const { x, y, width: own } = (await thumbnail.boundingBox())!;
        expect(x + own).toBeLessThanOrEqual(width);
        // Either wholly left of the large picture or wholly below its top edge plus height. With a
        // large one at x 400, y 100 and 500 high, a thumbnail from 280 to 380 may stand at any
        // height, while one that reaches to 450 needs a y of at least 600.
        expect(x + own <= large.x || y >= large.y + large.height).toBe(true);
      }
    }).toPass();
  }
});

test('a review is kept whole, or says what was not', async ({ phone: page, demo }) => {
  await open(page, demo, 0, [first]);
  // Another viewer's review of the same film, which has to outlast all that is done below.
  const other = { videoId: first._id, userId: id(3), userName: 'Ravi', message: 'Dull', createdAt: '2026-01-01T00:00:00.000Z' };
  await demo.put('comments', id(4), other);
  await page.goto(`/user-feedback?id=v-${first._id}-x`);
  const words = page.getByLabel('Review', { exact: true });
  const post = page.getByRole('button', { name: 'POST' });
  const remove = page.getByRole('button', { name: 'DELETE' });
  await expect(remove).toBeDisabled();
  await page.getByRole('radio', { name: '4 stars' }).click();
  // Blanks alone count as no comment, even when stars were given.
  await words.fill('   ');
  await post.click();
  await expect(says(page, 'Please give rating and comment')).toBeVisible();

  await words.fill(' Nice ');
  // Only the first POST is refused. The box must then still hold the text exactly as typed, blanks
  // included; what is kept in the end is the trimmed "Nice".
  await demo.fault({ method: 'POST', path: 'comments-v2', status: 400, times: 1 });
  await post.click();
  await expect(says(page, 'Your comment could not be saved')).toBeVisible();
  await expect(words).toHaveValue(' Nice ');
  // After the failure the button may bear either name.
  await post.or(page.getByRole('button', { name: 'UPDATE' })).click();
  await expect(says(page, 'Review submitted successfully!')).toBeVisible();

  // Loading the page again shows what the back end has kept. It also clears away the old message
  // of success, so the next one belongs to the update.
  await page.goto(`/user-feedback?id=v-${first._id}-x`);
  await expect(words).toHaveValue('Nice');
  await expect(page.getByRole('radio', { name: '4 stars' })).toBeChecked();
  await expect(remove).toHaveCount(0);
  await words.fill('Very nice');
  await page.getByRole('button', { name: 'UPDATE' }).click();
  await expect(says(page, 'Review submitted successfully!')).toBeVisible();
  const comments = (await demo.records<{ videoId: string; message: string }>('comments')).filter(({ videoId }) => videoId === first._id);
  // Sorted, since the order of the records doesn't matter. Two of them mean that the update
  // changed the viewer's review and didn't add a third.
  expect(comments.map(({ message }) => message).sort()).toEqual(['Dull', 'Very nice']);
});
