/*
 * Presses what stands near the edges of a phone's window and checks that the press gets through.
 * In many steps the click itself is the check: Playwright waits until the control would receive
 * it, and fails if something keeps covering the spot. Groups choose their edges or window with
 * test.use, and those that lie down also resize the page before they open it. The last test turns
 * to the way back through screens, where a menu left open has to be found again.
 */
import { expect, PHONE, signInAs, test } from './app';

test.use({ device: 'android' });

const FILM = '/content/film/v-efd86ebe5d275c65631845ed-x';
const SERIES = '/content/series/s-d1ebb1b60a890156e52aa14a-x';
const CHAPTER = '/chapter/book/b-b9259b04b184469d8ed455cd-x/1';
const LYING = { width: 852, height: 393 };

test('the foot of a sheet stands on Android’s three buttons', async ({ phone: page, demo }) => {
  await signInAs(page, demo);
  await page.goto('/');
  await page.getByRole('button', { name: 'Choose your cities' }).click();
  const cities = page.getByRole('dialog', { name: 'Cities' });
  await cities.getByText('Jaipur').click();
  await cities.getByRole('button', { name: 'Save' }).click();
  // That the sheet goes away shows that the press on Save arrived.
  await expect(cities).toHaveCount(0);

  await page.goto(SERIES);
  await page.getByRole('button', { name: 'Season 1' }).click();
  const seasons = page.getByRole('dialog', { name: 'Seasons' });
  await seasons.getByText('Season 2').click();
  await expect(seasons).toHaveCount(0);

  await page.goto('/reels');
  await page.getByRole('button', { name: /^Comments/ }).click();
  const comments = page.getByRole('dialog', { name: 'Comments' });
  await comments.getByRole('textbox').fill('Rain!');
  // Whatever is said then can be read, and put away, above the sheet.
  await demo.fault({ method: 'POST', path: 'kesp/comments', status: 500 });
  await comments.getByRole('button', { name: 'Post' }).click();
  await expect(page.getByRole('alert')).toHaveText('Your comment could not be posted. Try again.');
  // Close stands beside the alert and not in it, so the search starts from the alert's parent.
  await page.getByRole('alert').locator('xpath=..').getByRole('button', { name: 'Close' }).click();
});

test.describe('on an iPhone', () => {
  test.use({ edges: 'iphone' });

  test('what reaches the top of the window can be left below the clock', async ({ phone: page, demo }) => {
    await signInAs(page, demo);
    await page.goto(FILM);
    await page.getByRole('button', { name: /^Arvind Tolay/ }).click();
    await page.getByRole('button', { name: 'Close Arvind Tolay' }).click();
    await expect(page.getByRole('dialog')).toHaveCount(0);

    await page.getByRole('tab', { name: 'Reels' }).click();
    await page.getByRole('button', { name: /^Comments/ }).click();
    const comments = page.getByRole('dialog', { name: 'Comments' });
    const title = comments.getByRole('heading', { name: 'Comments' });
    // Up to its whole height, and down again to close it.
    for (const way of [-60, 200]) {
      await page.waitForTimeout(500);
      // Measured anew in each turn, because the first drag moves the sheet. The half second before
      // lets it come to rest, or the press could land where the heading no longer is.
      const { x, y } = (await title.boundingBox())!;
      await page.mouse.move(x + 10, y - 8);
      await page.mouse.down();
      await page.mouse.move(x + 10, y + way, { steps: 5 });
      await page.mouse.up();
    }
    await expect(comments).toHaveCount(0);
  });

  test('a picture lies behind a see-through status bar, and nothing that is pressed', async ({ phone: page, demo }) => {
    await signInAs(page, demo);
    await demo.configure({ theme: { transparentStatusBar: true } });
    // A press that finds the opening video in its way would try again with the page scrolled up, under the clock.
    await page.addLocatorHandler(page.locator('video[src*="/splash"]'), async () => undefined);
    // The handler above can be empty, because Playwright itself waits for the video to be hidden
    // once the handler has run. It is registered before the first page is opened, so it holds for
    // each one after it.
    await page.goto(FILM);
    await page.getByRole('button', { name: 'Back' }).click();
    await page.getByRole('button', { name: 'Choose your cities' }).click();
    await page.goto('/search');
    await page.getByRole('textbox').click();
  });
});

test.describe('on an iPhone that lies down', () => {
  test.use({ edges: 'iphoneLying' });

  test('what stands at the side of a sheet or of a book is pressed beside the camera', async ({ page, demo }) => {
    await signInAs(page, demo);
    await page.setViewportSize(LYING);
    await page.goto('/reels');
    await page.getByRole('button', { name: /^Comments/ }).click();
    const comments = page.getByRole('dialog', { name: 'Comments' });
    await comments.getByRole('textbox').fill('Rain!');
    await comments.getByRole('button', { name: 'Post' }).click();
    await expect(comments.getByText('Rain!')).toBeVisible();

    await page.goto(CHAPTER);
    await page.getByRole('button', { name: 'Go back' }).click();
    await expect(page).not.toHaveURL(/chapter/);
  });

  test('the controls of a film keep clear of the camera', async ({ page, demo }) => {
    await signInAs(page, demo);
    await page.setViewportSize(LYING);
    await page.goto(FILM);
    await page.getByRole('button', { name: 'Download' }).click();
    // The download has to be finished before the offline page is opened, or there might be no film
    // to play there. That can take far longer than other steps, hence the long timeout.
    await expect(page.getByText('Downloaded').first()).toBeVisible({ timeout: 40000 });
    await page.goto('/offline-videos');
    await page.getByRole('button', { name: /^Play / }).click();
    await page.getByRole('button', { name: 'Pause film' }).click();
    await page.getByRole('button', { name: 'Speed' }).click();
    await page.getByRole('button', { name: 'Back', exact: true }).click();
    await expect(page).toHaveURL(/offline-videos/);
  });
});

test.describe('in half of the screen', () => {
  // Only the window is 420 high. The screen keeps the phone's full size, so the page can tell the
  // two apart, as when two apps share the screen.
  test.use({ viewport: { ...PHONE, height: 420 }, contextOptions: { screen: PHONE } });

  test('a message is seen', async ({ page, demo }) => {
    // Naming demo among the parameters is what makes Playwright set it up; the test has no other
    // use for it.
    void demo;
    await page.goto(FILM);
    await page.getByRole('button', { name: 'My List' }).click();
    // Nobody is signed in, so the press brings this message. A ratio of 1 asks for the whole of it
    // inside the low window.
    await expect(page.getByText('You need to login first')).toBeInViewport({ ratio: 1 });
  });
});

test('a filter that was left open waits under the next screen', async ({ phone: page, demo }) => {
  await signInAs(page, demo, 'meera@example.com');
  await page.goto('/transactions');
  await page.getByRole('button', { name: 'Filter' }).click();
  await expect(page.getByRole('menu')).toBeVisible();
  // A key goes to the tab through focus and needs no free spot to hit, so the open menu can't get
  // in its way as it could with a click.
  await page.getByRole('tab', { name: 'More' }).press('Enter');
  await expect(page).toHaveURL(/\/more$/);
  // What opens there and closes again leaves a step of its own, which is no way back to the filter.
  await page.getByRole('button', { name: 'Logout' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'No' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  // A single step back has to pass over the closed dialog and reach the transactions, with the
  // menu still open.
  await page.goBack();
  await expect(page).toHaveURL(/\/transactions$/);
  await expect(page.getByRole('menu')).toBeVisible();
});
