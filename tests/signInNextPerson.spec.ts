/*
 * Checks that what one person has begun on a device does not reach the next one: the late answer
 * to a sign-in, an upload, chosen switchers, a comment, an unsaved profile. Delays are made on
 * purpose, by demo.fault or by a held route, so that the change of person falls into the gap. Tabs
 * of one browser context share localStorage, and elsewhere uses this to change who is signed in
 * beneath an open page. Results are read from that storage and from the back end's records.
 */
import type { Page } from '@playwright/test';
import { expect, PHONE, signInAs, test, type Demo } from './app';
import { PIXEL } from './pixel';
import {
  asha,
  ben,
  chooseAt,
  cody,
  forgetLogin,
  giveCode,
  giveName,
  givePassword,
  prepare,
  sent,
  storedUser,
  type Account,
} from './signInSteps';
import { fill, harbour, keyOf, pageOf } from './titleRecords';

test.beforeEach(prepare);

/**
 * Reads the records anew at each call, so that calls before and after a step can be compared. The
 * username has to exist: otherwise the result is undefined in spite of its type.
 */
const recordOf = async (demo: Demo, { username }: Pick<Account, 'username'>) =>
  (await demo.records<Account & { devices?: object[] }>('users')).find((user) => user.username === username)!;

/** Somebody signs in, or out, in another tab of the same browser. */
async function elsewhere(page: Page, work: (other: Page) => Promise<void>) {
  // A page of the same context, not a new context, which would have a storage of its own and leave
  // the first tab unaware.
  const other = await page.context().newPage();
  await other.setViewportSize(PHONE);
  await work(other);
  await other.close();
}
const signInThere = (page: Page, demo: Demo, { username }: Account) => elsewhere(page, (other) => signInAs(other, demo, username));
const signOut = async (page: Page) => {
  await page.goto('/more');
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect.poll(() => storedUser(page)).toBeNull();
};

/**
 * In milliseconds: time enough to give up the first attempt and let ben begin before its answer
 * comes.
 */
const LATE = 4000;
/**
 * Each begin sends a sign-in whose answer is held back. Once it returns, the test goes on with
 * ben's name in the same page.
 */
const ATTEMPTS = [
  {
    by: 'a password',
    account: asha,
    async begin(page: Page, demo: Demo) {
      await giveName(page, asha);
      // Set before the password is sent, and used up by that one request: ben signs in with a
      // password too and must not be delayed.
      await demo.fault({ path: 'ott/users/login', delay: LATE, times: 1 });
      await givePassword(page);
      await page.getByRole('button', { name: 'Back' }).last().click();
    },
  },
  {
    by: 'a code',
    account: cody,
    async begin(page: Page, demo: Demo) {
      await giveName(page, cody);
      await giveCode(page);
      await demo.fault({ path: `ott/users/${cody._id}/otp/login`, delay: LATE, times: 1 });
      await page.keyboard.press('Enter');
      await page.getByText('Change').click();
    },
  },
  {
    by: 'another account',
    account: { username: 'meera@example.com' },
    async begin(page: Page, demo: Demo) {
      await demo.fault({ path: 'ott/users/v2/auth', delay: LATE, times: 1 });
      await chooseAt(page, 'Google', /meera@example\.com/);
      // Without this wait ben could begin before the request has been sent, and there would be no
      // late login to give back.
      await expect.poll(async () => (await sent(demo, 'v2/auth')).length).toBe(1);
    },
  },
];

for (const { by, account, begin } of ATTEMPTS) {
  test(`a sign-in by ${by} that was given up takes the device from nobody`, async ({ phone: page, demo }) => {
    // Compared with the count at the end, not with zero, as an account may own devices already.
    // Asha has none, so for her it is 0 before and 0 after.
    const before = (await recordOf(demo, account)).devices?.length ?? 0;
    await page.goto('/login');
    await begin(page, demo);
    await giveName(page, ben);
    await givePassword(page);
    await expect.poll(async () => (await storedUser(page))?._id).toBe(ben._id);

    // The late login is given back.
    await expect.poll(async () => (await sent(demo, 'users/devices')).filter(({ method }) => method === 'DELETE').length).toBe(1);
    // Means something only after the DELETE above: before it, the late login may not have arrived
    // at all.
    expect((await recordOf(demo, account)).devices ?? []).toHaveLength(before);
    expect((await storedUser(page))?._id).toBe(ben._id);
  });
}

test('a picture that is still on its way, and what was chosen, go to nobody else', async ({ phone: page, demo }) => {
  const switcher = { _id: '5'.repeat(24), name: 'Cinema' };
  await demo.put('switchers', switcher._id, switcher);
  await demo.configure({ theme: { switchers: true } });
  await demo.put('users', asha._id, { switchers: [switcher._id] });
  await demo.put('users', ben._id, { switchers: [] });
  await page.goto('/login');
  await giveName(page, asha);
  await givePassword(page);
  const chosen = () => page.evaluate(() => localStorage.getItem('vantor:switchers'));
  await expect.poll(chosen).toBe(JSON.stringify([switcher._id]));

  await page.goto('/profile');
  // Takes the promise's resolve out, so that the test itself decides when the upload may go on.
  let arrive = () => {};
  const arrival = new Promise<void>((resolve) => (arrive = resolve));
  await page.route('**/uploads/**', async (route) => {
    await arrival;
    await route.continue().catch(() => undefined);
  });
  // Listens before the click, or the chooser could open unnoticed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Edit' }).click();
  await (await chooser).setFiles({ name: 'me.png', mimeType: 'image/png', buffer: PIXEL });
  // The disabled button tells that the upload is under way; only then may the person change.
  await expect(page.getByRole('button', { name: 'Edit' })).toBeDisabled();
  await elsewhere(page, async (other) => {
    await signOut(other);
    await other.goto('/login');
    await giveName(other, ben);
    await givePassword(other);
    await expect.poll(async () => (await storedUser(other))?._id).toBe(ben._id);
  });
  arrive();
  // What follows checks that things are absent, so a late effect needs time to show.
  await page.waitForTimeout(2000);
  await expect(page.getByText('Failed to update profile picture')).toHaveCount(0);
  expect(await recordOf(demo, ben)).toMatchObject({ switchers: [] });
  // Asha's record stays without the picture as well: her session was over before it arrived.
  expect([(await recordOf(demo, asha)).img, (await recordOf(demo, ben)).img]).toEqual([undefined, undefined]);
  expect(await chosen()).toBeNull();
});

test('words wait for whoever wrote them when their session ends, and nobody else sees them', async ({ phone: page, demo }) => {
  await fill(demo);
  await signInAs(page, demo, asha.username);
  await page.goto(pageOf(harbour));
  const words = page.getByPlaceholder('Write a comment...');
  const post = page.getByRole('button', { name: 'Post' });
  await words.fill('What a harbour');

  // The page still believes in its login. The refused post is what tells it otherwise.
  await forgetLogin(page, demo);
  await post.click();
  await expect.poll(() => storedUser(page)).toBeNull();
  await expect(words).toHaveValue('What a harbour');

  await signInThere(page, demo, ben);
  await expect(words).toHaveValue('');
  // Left unsent, to see that these words do not turn up in Asha's field afterwards.
  await words.fill('Not for me');
  await signInThere(page, demo, asha);
  await expect(words).toHaveValue('What a harbour');
  await post.click();
  await expect(page.getByRole('button', { name: 'Comments 1' })).toContainText('What a harbour');
  const comments = await demo.records<{ videoId: string; message: string; userId: string }>('comments');
  // An array has to match in length too, so this also proves that ben's words were not posted.
  expect(comments.filter(({ videoId }) => videoId === harbour._id)).toMatchObject([{ message: 'What a harbour', userId: asha._id }]);
});

test('a profile whose session has ended comes back with what was to be saved, or lets its viewer out', async ({ phone: page, demo }) => {
  await signInAs(page, demo, asha.username);
  const name = page.getByLabel('Name', { exact: true });
  // Enters the profile from /more, which puts that page into the history for the way back. The
  // login is forgotten after the name is typed, so that the save is what meets the refusal.
  const saveInVain = async () => {
    await page.goto('/more');
    // Whatever is still asked for would tell of the lost login first.
    await page.waitForLoadState('networkidle');
    await page.getByRole('button', { name: 'My Profile' }).last().click();
    await name.fill('Asha of the Hills');
    await forgetLogin(page, demo);
    await page.getByRole('button', { name: 'Save', exact: true }).click();
    await page.getByRole('button', { name: 'Yes', exact: true }).click();
    await expect(page).toHaveURL(/\/login$/);
  };
  await saveInVain();
  await giveName(page, asha);
  await givePassword(page);
  await expect(page.getByText('Your changes are not saved yet.')).toBeVisible();
  await expect(name).toHaveValue('Asha of the Hills');

  await saveInVain();
  // Back from the login leads past the profile to where the viewer came from.
  await page.goBack();
  await expect(page).toHaveURL(/\/more$/);
});

test('a film plays on while somebody signs in in another tab', async ({ desktop: page, demo }) => {
  await fill(demo);
  await page.goto(`/watch/the-harbour/${keyOf(harbour)}`);
  const film = page.frameLocator('iframe[title]').locator('body');
  // A mark on the film's own document. If the frame were loaded again or replaced, it would be
  // gone.
  await film.evaluate((body) => void (body.dataset.opened = 'once'));
  // Whether she may see it is asked anew, in her name.
  const asked = page.waitForResponse((reply) => reply.url().includes(harbour._id) && Boolean(reply.request().headers().authorization));
  // The listener above is set already and lets pass just a reply whose request carried an
  // authorization, not one from before the sign-in.
  await signInThere(page, demo, asha);
  await asked;
  await page.waitForLoadState('networkidle');
  await expect(film).toHaveAttribute('data-opened', 'once');
});
