/*
 * Works the app by keyboard and checks after each step which element has the focus. The tests sign
 * in where a screen needs it, open an address, press keys and then ask for the focused element,
 * the visible dialog or the requests the demo server has noted. One test instead walks through a
 * table of addresses and runs a check inside the page on the controls found there. Expectations on
 * locators retry until they hold, while values read by `evaluate` are taken once, so the page has
 * to be settled before those.
 */
import type { Page } from '@playwright/test';
import { expect, signInAs, test } from './app';

/** As long as a key is down, the system goes on pressing it. */
async function hold(page: Page, key: string) {
  // Playwright marks a further `down` of a key that is still down as a repeat. Twelve of them 50
  // ms apart make about 600 ms of holding, and the one `up` comes last.
  for (let press = 0; press < 12; press++) {
    await page.keyboard.down(key);
    await page.waitForTimeout(50);
  }
  await page.keyboard.up(key);
}

const inUse = (page: Page) => page.locator(':focus');

test('a key that is held down opens a question and does not answer it', async ({ desktop: page, demo }) => {
  await signInAs(page, demo);
  await page.goto('/profile');
  const question = page.getByRole('dialog', { name: /delete/i });
  // Browsers click a focused button when Enter goes down but when the space bar comes up, so a
  // held key can go wrong in two ways and both are tried.
  for (const key of ['Enter', ' ']) {
    await page.getByRole('button', { name: 'Delete account' }).focus();
    await hold(page, key);
    await expect(question).toBeVisible();
    await expect(inUse(page)).toHaveText('No');
    // The focus is on No, so a fresh press closes the question with a refusal.
    await page.keyboard.press(key);
    await expect(question).toHaveCount(0);
  }
  // A closed dialog alone would not tell No from Yes. The noted requests do: nothing but GET may
  // have gone to a path with `users`.
  expect((await demo.requests()).filter(({ method, path }) => method !== 'GET' && path.includes('users'))).toEqual([]);
  await expect(page.getByRole('button', { name: 'Delete account' })).toBeFocused();
});

test('the space bar presses tabs and menus, and Escape leaves them', async ({ desktop: page, demo }) => {
  await signInAs(page, demo, 'meera@example.com');
  await page.goto('/');
  const series = page.getByRole('tab', { name: 'Series' });
  await series.focus();
  await page.keyboard.press(' ');
  await expect(series).toHaveAttribute('aria-selected', 'true');

  await page.goto('/transactions');
  const filter = page.getByRole('button', { name: 'Filter' });
  const rent = page.getByRole('menuitem', { name: 'Rent' });
  await filter.focus();
  await page.keyboard.press(' ');
  await rent.focus();
  await page.keyboard.press('Escape');
  await expect(rent).toHaveCount(0);
  await expect(filter).toBeFocused();
  await page.keyboard.press('Enter');
  await rent.focus();
  await page.keyboard.press(' ');
  await expect(page.getByText(/^Rent \(\d+\)$/)).toBeVisible();
  await expect(filter).toBeFocused();
});

test('a new screen begins at its title, and the way back where one was', async ({ desktop: page }) => {
  await page.goto('/');
  // The second tile is taken, because a focus that merely fell on the first one would otherwise
  // pass as a return.
  const card = page.getByRole('button', { name: /^Video tile/ }).nth(1);
  const title = page.getByRole('heading', { level: 1 });
  // The label is `Video tile` with the title directly behind it, so what is left is the heading to
  // expect.
  const name = (await card.getAttribute('aria-label'))!.replace('Video tile', '');
  await expect(inUse(page)).toHaveCount(0);
  await card.press('Enter');
  await expect(title).toHaveText(name);
  await expect(title).toBeFocused();
  await expect(title).toHaveCSS('outline-style', 'none');
  await page.goBack();
  await expect(card).toBeFocused();

  // A field that waits for words keeps the focus.
  await page.getByRole('link', { name: 'Search' }).press('Enter');
  await expect(page.getByRole('searchbox').or(page.getByRole('textbox')).first()).toBeFocused();
});

/** Controls within others, and names without words that are seen on them: nobody could press those by voice. */
function unreachable(): string[] {
  // Case, spaces and punctuation do not count in the comparison: `Rent (12)` becomes `rent12`.
  const plain = (text: string) => text.toLowerCase().replace(/[^\p{L}\p{N}]/gu, '');
  const controls = [...document.querySelectorAll<HTMLElement>('button, a, [role=button]')];
  // A control without a label is named by its own text and passes. With the label `Country code,
  // +358`, a line `+358` passes because it has no letter, while a line `Finland` fails because the
  // label lacks it.
  const isNamed = ({ ariaLabel, innerText }: HTMLElement) =>
    !ariaLabel || innerText.split('\n').every((line) => !/\p{L}/u.test(line) || plain(ariaLabel).includes(plain(line)));
  // This runs in the browser, so it may use nothing from outside its own body, and it returns
  // markup as strings because elements cannot be handed back to the test.
  return controls.filter((one) => !isNamed(one) || one.querySelector('button, a, input, [role=button]')).map(({ outerHTML }) => outerHTML);
}

test('every screen has one main part and one title, and buttons that can be named', async ({ desktop: page, demo }) => {
  await signInAs(page, demo, 'meera@example.com');
  const records = await demo.records<{ _id: string; type?: string }>('content');
  const [film, album] = [records[0], records.find(({ type }) => type === 'album')];
  const [series] = await demo.records<{ _id: string }>('series');
  const titles = {
    '/': 'Verandah',
    '/search': 'Search',
    '/more': 'More',
    '/login': 'Login',
    '/my-list': 'My List',
    '/transactions': 'My Transactions',
    '/packages': 'Subscriptions',
    '/profile': 'My Profile',
    [`/music/x/m-${album!._id}-x`]: 'Slow Tide',
    [`/content/x/s-${series!._id}-x`]: 'The Ninth Platform',
    [`/content/x/v-${film!._id}-x`]: 'The Keeper of Pamban',
    [`/watch/x/v-${film!._id}-x`]: 'The Keeper of Pamban',
    '/no/such/page': 'Page Not Found',
  };
  for (const [address, title] of Object.entries(titles)) {
    await page.goto(address);
    // An array asks for exactly as many headings as it has entries, so a second title on the
    // screen fails too.
    await expect(page.getByRole('heading', { level: 1 }), address).toHaveText([title]);
    await expect(page.getByRole('main'), address).toHaveCount(1);
    // The check below does not retry. Without this wait it could look at a screen that is still
    // loading and find few controls to judge.
    await expect(page.getByRole('progressbar', { name: 'Loading' }), address).toHaveCount(0);
    expect(await page.evaluate(unreachable), address).toEqual([]);
  }
});

test('an offer that is closed gives the focus back, and typing finds a country', async ({ desktop: page, demo }) => {
  await signInAs(page, demo);
  const film = (await demo.records<{ _id: string; title: string }>('content')).find(({ title }) => title === 'Saturn Return')!;
  await page.goto(`/content/x/v-${film._id}-x`);
  const play = page.getByRole('button', { name: /^Play video/ });
  await play.press('Enter');
  await expect(page.getByRole('dialog', { name: 'Payment' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(play).toBeFocused();

  await page.goto('/profile');
  const code = page.getByRole('button', { name: /^Country code/ });
  await code.press('Enter');
  await expect(page.getByRole('textbox', { name: 'Search' })).toBeFocused();
  await page.keyboard.type('fin');
  // Only the country buttons have a plus sign and a digit in their names. The array demands that
  // Finland is the one left.
  await expect(page.getByRole('dialog').getByRole('button', { name: /\+\d/ })).toHaveText(['🇫🇮 (+358) Finland']);
  await page.keyboard.press('Enter');
  await expect(code).toHaveAccessibleName('Country code, +358');
  await expect(code).toBeFocused();
});
