/*
 * Browser tests of the profile page and of what lies around it, down to the application form for
 * partners. A test prepares records, faults or settings through demo, signs in where it needs an
 * account, and works the page by labels and roles. It then compares what the page shows with the
 * back end's record, read by userOf, and with the browser's own copy of the user, read by stored.
 * The log behind sent shows what the page alone can't prove. Order counts: a fault is set just
 * before the action that has to meet it.
 */
import type { Page } from '@playwright/test';
import { expect, signInAs, test, type Demo } from './app';
import { loseAnswer } from './buyingJourneys';
import { PIXEL } from './pixel';

/**
 * Fields beyond these two, such as dob or img, come through the index signature as unknown, so
 * tests hand them to a matcher and don't use them as typed values.
 */
interface User {
  _id: string;
  username: string;
  [field: string]: unknown;
}

/**
 * Reads the whole collection anew at each call, so a check sees the record of that moment. The
 * exclamation mark speaks to the compiler alone: for a deleted account the result is undefined,
 * and the deletion test counts on it.
 */
const userOf = async (demo: Demo, username: string) => (await demo.records<User>('users')).find((user) => user.username === username)!;
/**
 * The method must be equal, but the path need only contain the given piece, so an id is enough.
 * The order of the log is kept, and callers take the last entry as the latest.
 */
const sent = async (demo: Demo, method: string, path: string) =>
  (await demo.requests()).filter((request) => request.method === method && request.path.includes(path));
/**
 * A missing entry becomes the text null, which parses to null, so a signed-out browser can be
 * checked with toBeNull.
 */
const stored = (page: Page) => page.evaluate(() => JSON.parse(localStorage.getItem('vantor-secure:user') ?? 'null') as User | null);
/**
 * Without exact, No would fit any button whose name contains those two letters, in either case.
 */
const answer = (page: Page, text: 'Yes' | 'No') => page.getByRole('button', { name: text, exact: true }).click();
/**
 * Gives the locator and doesn't press it, because a test also checks that the button is hidden.
 */
const save = (page: Page) => page.getByRole('button', { name: 'Save', exact: true });

/** One red point. */
const BMP = Buffer.from(
  '424d3a0000000000000036000000280000000100000001000000010018000000000004000000130b0000130b000000000000000000000000ff00',
  'hex',
);

/**
 * The wait for the chooser starts before the press and is awaited after it; started later, it
 * could miss an event that the press has already caused. The file exists in memory alone.
 */
async function choose(page: Page, press: () => Promise<void>, name: string, mimeType: string, buffer = PIXEL) {
  const chooser = page.waitForEvent('filechooser');
  await press();
  await (await chooser).setFiles({ name, mimeType, buffer });
}

test('a number is refused in place, then by the back end, and locked once it is saved', async ({ phone: page, demo, context }) => {
  const { _id } = await userOf(demo, 'asha@example.com');
  // A saved number would be locked, as the end of this test shows, so the record must start
  // without one.
  await demo.put('users', _id, { mobile: null });
  await signInAs(page, demo);
  await page.goto('/profile');
  const number = page.getByLabel('Phone number');
  await expect(page.getByLabel('Email')).not.toBeEditable();
  await expect(save(page)).toBeHidden();

  await number.fill('12');
  await save(page).click();
  await expect(page.getByRole('alert').filter({ hasText: 'invalid mobile number' })).toBeVisible();
  // No PUT with her id in its path was sent, so 12 was stopped in the page and never reached the
  // back end.
  expect(await sent(demo, 'PUT', _id)).toEqual([]);

  await number.fill('9191919191');
  await save(page).click();
  // No has to leave both the typed number and the Save button in place, or the next press would
  // find nothing.
  await answer(page, 'No');
  await save(page).click();
  await answer(page, 'Yes');
  await expect(page.getByText('Email/Mobile already exists!')).toBeVisible();
  await expect(number).toHaveValue('9191919191');

  // A second tab of the same context shares the session. It is opened before the save, so that the
  // new number has to arrive there without a reload.
  const beside = await context.newPage();
  await beside.goto('/profile');
  await expect(beside.getByLabel('Phone number')).toHaveValue('');
  await page.bringToFront();
  // On another device, since this page was opened.
  await demo.put('users', _id, { cities: ['elsewhere'] });
  await number.fill('9876501234');
  await save(page).click();
  await answer(page, 'Yes');
  await expect(page.getByText('Profile Updated Successfully')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
  await expect(beside.getByLabel('Phone number')).toHaveValue('9876501234');
  // A successful save has led away to the home page, so the profile is opened again to see the
  // number locked.
  await page.goto('/profile');
  await expect(number).toHaveValue('9876501234');
  await expect(number).not.toBeEditable();
  // A save that sent back every field as this page had loaded it would have overwritten the cities
  // that were changed meanwhile.
  expect((await userOf(demo, 'asha@example.com')).cities).toEqual(['elsewhere']);
});

// One zone lies ahead of UTC and one behind it. Midnight UTC on 1 March 1990 is 05:30 that day in
// Kolkata but 19:00 on 28 February in New York, so a page that read the date in local time would
// show the wrong day in the second.
for (const timezoneId of ['Asia/Kolkata', 'America/New_York']) {
  test.describe(timezoneId, () => {
    // This holds for the whole enclosing block, which is why each zone gets a describe of its own.
    test.use({ timezoneId });
    test('a birthday is the same day before and after it is saved', async ({ desktop: page, demo }) => {
      const { _id } = await userOf(demo, 'asha@example.com');
      await demo.put('users', _id, { dob: '1990-03-01T00:00:00.000Z' });
      await signInAs(page, demo);
      await page.goto('/profile');
      // Narrows the label to the native date input. The same day also stands in another input as
      // 1/3/1990, day first and without leading zeros.
      const day = page.getByLabel('D.O.B').and(page.locator('[type=date]'));
      await expect(day).toHaveValue('1990-03-01');
      await expect(page.locator('input[value="1/3/1990"]')).toBeVisible();
      await day.fill('1991-02-28');
      await save(page).click();
      await answer(page, 'Yes');
      await expect(page).toHaveURL(/\/$/);
      // Local midnight of that day in Kolkata would be 18:30 UTC on 27 February, so the saved
      // value must come from the calendar day and not from a local instant.
      expect((await userOf(demo, 'asha@example.com')).dob).toBe('1991-02-28T00:00:00.000Z');
      await page.goto('/profile');
      await expect(page.locator('input[value="28/2/1991"]')).toBeVisible();
    });
  });
}

test('a picture is replaced and deleted, and what was typed meanwhile stays', async ({ phone: page, demo }) => {
  await signInAs(page, demo);
  await page.goto('/profile');
  // Typed and not saved: the text has to outlast every upload below, failed or not, and is checked
  // after the last of them.
  await page.getByLabel('Name', { exact: true }).fill('Asha V');
  const edit = () => page.getByRole('button', { name: 'Edit' }).click();
  // Nobody but some phones could show it.
  await choose(page, edit, 'me.heic', 'image/heic', Buffer.from('ftypheic'));
  await expect(page.getByText('Failed to update profile picture')).toBeVisible();
  // The next failure brings the same words. Unless the first message has gone, it would satisfy
  // that check by itself.
  await expect(page.getByText('Failed to update profile picture')).toBeHidden();
  // One failure only, so the same file goes through when it is chosen again.
  await demo.fault({ path: 'file-upload', status: 500, times: 1 });
  await choose(page, edit, 'me.png', 'image/png');
  await expect(page.getByText('Failed to update profile picture')).toBeVisible();
  await choose(page, edit, 'me.png', 'image/png');
  await expect(page.getByText('Profile picture updated successfully')).toBeVisible();
  const { _id, img } = await userOf(demo, 'asha@example.com');
  expect(img).toMatch(/\/uploads\/.*profileimg\d+\.png$/);
  // Two people's pictures lie in two folders.
  expect(JSON.stringify((await sent(demo, 'POST', 'file-upload')).at(-1))).toContain(`/${_id}/`);
  // What this browser draws and others may not is drawn for them.
  await expect(page.getByText('Profile picture updated successfully')).toBeHidden();
  await choose(page, edit, 'me.bmp', 'image/bmp', BMP);
  await expect(page.getByText('Profile picture updated successfully')).toBeVisible();
  // The file went in as .bmp and its stored address ends in .jpg, while the PNG above kept its
  // ending.
  expect((await userOf(demo, 'asha@example.com')).img).toMatch(/\/uploads\/.*profileimg\d+\.jpg$/);
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Asha V');

  // Strict matching would stop at two buttons of this name; last takes the one that stands latest
  // in the document.
  await page.getByRole('button', { name: 'Delete', exact: true }).last().click();
  await expect(page.getByText('Profile picture deleted successfully')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Edit' })).toBeVisible();
  // Deleting doesn't leave the field empty: the record then points to a placeholder.
  expect((await userOf(demo, 'asha@example.com')).img).toContain('placeholder-person');

  // Another visit begins with what is stored.
  await page.getByRole('tab', { name: 'Search' }).click();
  await page.goBack();
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Asha Verrin');
});

test('an account is gone only when the back end says so', async ({ desktop: page, demo }) => {
  await signInAs(page, demo);
  await page.goto('/profile');
  const remove = async () => {
    await page.getByRole('button', { name: 'Delete account' }).click();
    await expect(page.getByText('Do you wish to delete your account?')).toBeVisible();
    await answer(page, 'Yes');
  };
  // The refusal is told in the body, as a status code of 400, and the fault sets no HTTP status of
  // its own.
  await demo.fault({ method: 'PUT', path: 'ott/users/auth', body: { status: { code: 400, message: 'Not now' } }, times: 1 });
  await remove();
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
  // A refused deletion must leave the viewer signed in.
  expect((await stored(page))?.username).toBe('asha@example.com');

  // Asked again after an answer that got lost, the back end knows nobody of that name.
  await page.route('**/ott/users/auth*', loseAnswer, { times: 1 });
  await remove();
  await expect(page.getByText('User has been deleted successfully')).toBeVisible();
  // The second request's answer, that there is no such user, must not surface as an error or as an
  // ended session.
  await expect(page.getByText(/went wrong|logged out|session/)).toHaveCount(0);
  await expect(page).toHaveURL(/\/$/);
  expect(await stored(page)).toBeNull();
  expect(await userOf(demo, 'asha@example.com')).toBeUndefined();
  // A guest has no profile, and finds the way in.
  await page.goto('/profile');
  await expect(page).toHaveURL(/\/login$/);
});

test('the password is changed from the profile, once a code could be sent', async ({ desktop: page, demo }) => {
  const { _id } = await userOf(demo, 'asha@example.com');
  // Whoever has this number never heard of her.
  await demo.put('users', _id, { mobile: '9876501234' });
  await signInAs(page, demo);
  await page.goto('/profile');
  const change = page.getByRole('button', { name: 'Change password' });
  await demo.fault({ path: 'ott/users/v2/auth', status: 500, times: 1 });
  await change.click();
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
  // Without a code there is nothing to enter, so a failed send must not lead on to the next
  // screen.
  await expect(page).toHaveURL(/\/profile$/);
  await change.click();
  await expect(page.getByText('Your OTP was sent to')).toBeVisible();
  await page.getByLabel('Digit 1').click();
  // The keys go to whatever has the focus, so after the first digit the boxes have to pass it on
  // by themselves.
  await page.keyboard.type('1234');
  await page.keyboard.press('Enter');
  await page.getByLabel('Enter Password').fill('newer1');
  await page.getByLabel('Confirm Password').fill('newer1');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Password Changed Successfully')).toBeVisible();
  expect((await stored(page))?._id).toBe(_id);
  // Two requests, the failed one and the one that worked, and each names the account by its
  // username and nothing else: the number from the profile must not be among them.
  expect((await sent(demo, 'POST', 'v2/auth')).map(({ body }) => body)).toEqual(Array(2).fill({ username: 'asha@example.com' }));
});

test('a back end that names no account by itself sends the code to its own number or address', async ({ phone: page, demo }) => {
  const { _id } = await userOf(demo, 'asha@example.com');
  await demo.put('users', _id, { mobile: null });
  await signInAs(page, demo);
  await page.goto('/profile');
  // Written into a profile, a number proves nothing: it leads to whoever it belongs to.
  await page.getByLabel('Phone number').fill('09876501234');
  await save(page).click();
  await answer(page, 'Yes');
  // The leading zero is dropped: 09876501234 is stored as 9876501234. Polling is needed because
  // answer returns after the press, not after the save.
  await expect.poll(async () => (await userOf(demo, 'asha@example.com')).mobile).toBe('9876501234');
  await demo.put('users', _id, { username: null });
  await page.goto('/profile');
  // The next step works with the browser's copy of the user, so the test waits until the username
  // has gone from there too.
  await expect.poll(() => stored(page)).not.toHaveProperty('username');
  await page.getByRole('button', { name: 'Change password' }).click();
  await expect(page.getByText('Your OTP was sent to')).toBeVisible();
  // A reload clears what the page held in memory, and the address that got the code must still be
  // known.
  await page.reload();
  await expect(page.getByText('asha@example.com')).toBeVisible();
});

test('a viewer without a name is asked for it once, or signs out for good', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { screens: { tellUsMore: true } } });
  const { _id } = await userOf(demo, 'asha@example.com');
  await demo.put('users', _id, { name: null });
  await signInAs(page, demo);
  await page.goto('/');
  await expect(page.getByText('Tell us more about you')).toBeVisible();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByRole('alert').filter({ hasText: 'Please enter your name.' })).toBeVisible();
  // Sends one key at a time, so the spaces pass through the field as a hand would type them. The
  // trailing one must not double: Mary Ann and O'Li are stored with a single space between them.
  await page.getByLabel('First Name').pressSequentially('Mary Ann ');
  await page.getByLabel('Last Name').fill("O'Li");
  // Has no count, so every such request fails until heal is called.
  await demo.fault({ method: 'PUT', path: 'ott/users', status: 500 });
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
  await demo.heal();
  await page.getByRole('button', { name: 'Save' }).click();
  await expect(page.getByText('Profile Updated Successfully')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
  expect((await userOf(demo, 'asha@example.com')).name).toBe("Mary Ann O'Li");
  await page.goto('/profile');
  // A field that let only plain Latin letters through would change this value: it has Devanagari,
  // an accent and a hyphen.
  await page.getByLabel('Name', { exact: true }).fill('आशा José-Ann');
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('आशा José-Ann');

  // Takes the name away again, so that the question returns and can be left by signing out.
  await demo.put('users', _id, { name: null });
  await signInAs(page, demo);
  await page.goto('/');
  await page.getByRole('button', { name: 'Log Out' }).click();
  // A second press is needed to confirm, on the button of that name that stands latest in the
  // document.
  await page.getByRole('button', { name: 'Log Out' }).last().click();
  await expect(page.getByText('User Logged Out Successfully')).toBeVisible();
  await expect(page.getByText('Tell us more about you')).toBeHidden();
  expect(await stored(page)).toBeNull();
});

test('the wheel turns a page beside its column as well as on it', async ({ desktop: page, demo }) => {
  await demo.configure({ termsAndConditions: `${'<p>One of many lines.</p>'.repeat(60)}<p>The last line.</p>` });
  await signInAs(page, demo);
  // So low a window makes both pages longer than it, and leaves something to scroll.
  await page.setViewportSize({ width: 1280, height: 400 });
  // As const keeps each pair a tuple; otherwise address could also be a locator for the compiler,
  // and goto would not take it.
  for (const [address, last] of [
    ['/profile', page.getByRole('button', { name: 'Delete account' })],
    ['/terms-and-conditions', page.frameLocator('iframe').getByText('The last line.')],
  ] as const) {
    await page.goto(address);
    await expect(last).toBeAttached();
    // Without this, a page that fits into the window would pass with no scrolling at all.
    await expect(last).not.toBeInViewport();
    await page.mouse.move(1200, 200);
    // The logo may still lie over the page.
    await expect(async () => {
      await page.mouse.wheel(0, 4000);
      // The short limit lets a failed try end soon, and toPass then turns the wheel again.
      await expect(last).toBeInViewport({ timeout: 300 });
    }).toPass();
  }
});

test('a partner applies: each step is checked, a refusal keeps everything, and the form forgets it afterwards', async ({
  desktop: page,
  demo,
}) => {
  await page.goto('/');
  const link = page.getByRole('button', { name: 'Publish with us' });
  const open = async () => {
    // The wheel acts on what lies under the pointer, so the pointer is first brought over the
    // page.
    await page.mouse.move(700, 500);
    // The page's end comes once its rows have been passed.
    await expect(async () => {
      await page.mouse.wheel(0, 4000);
      await expect(link).toBeInViewport({ timeout: 300 });
    }).toPass();
    await link.click();
  };
  const next = () => page.getByRole('dialog').getByRole('button', { name: 'Next' }).click();
  await open();
  await next();
  // As many complaints as there are things to give below: a logo, three names, and two contacts to
  // verify.
  await expect(page.getByRole('alert')).toHaveCount(6);

  // These are the same bytes as in logo.png further down, so the refusal rests on the name or type
  // of the file.
  await choose(page, () => page.getByRole('button', { name: 'Upload channel logo' }).click(), 'logo.gif', 'image/gif');
  await expect(page.getByText('Please upload a valid image (PNG/JPEG/JPG).')).toBeVisible();
  const upload = () => choose(page, () => page.getByRole('button', { name: 'Upload channel logo' }).click(), 'logo.png', 'image/png');
  await demo.fault({ path: 'file-upload', status: 500, times: 1 });
  await upload();
  await expect(page.getByText('The logo could not be uploaded. Try again.')).toBeVisible();
  await upload();
  await expect(page.getByAltText('Channel Logo')).toBeVisible();
  for (const [label, text] of [
    ['Name', 'Noor'],
    ['Channel Name', 'Noor Films'],
    ['Channel Username', 'noorfilms'],
  ] as const) {
    await page.getByLabel(label, { exact: true }).fill(text);
  }
  for (const [label, address, code] of [
    ['Email Address', 'noor@films.example', 'EMAIL OTP'],
    ['Phone Number', '+91 98123 45678', 'PHONE OTP'],
  ] as const) {
    await page.getByLabel(label).fill(address);
    // Leaves out any Verify button that is marked as disabled; click needs exactly one to remain.
    await page.getByRole('button', { name: 'Verify' }).and(page.locator(':not([aria-disabled=true])')).click();
    await page.getByLabel(code).fill('9999');
    await page.getByRole('button', { name: 'Submit OTP' }).click();
    await expect(page.getByText('Invalid OTP.')).toBeVisible();
    await page.getByLabel(code).fill('1234');
    await page.getByRole('button', { name: 'Submit OTP' }).click();
    await expect(page.getByLabel(code)).toBeHidden();
  }
  await next();
  await page.getByLabel('Legal Company/Individual Name').fill('Noor Sabine');
  await page.getByLabel('Company/Individual Address').fill('14 Lamp Street, Kochi');
  await page.getByLabel('PAN Number').fill('ABCDE1234F');
  await next();
  for (const label of ['Type of Content', 'Amount of Content', 'Content Language']) await page.getByLabel(label).fill('Films');
  await next();
  const submit = () => page.getByRole('button', { name: 'Submit', exact: true }).click();
  await submit();
  await expect(page.getByText('*Please accept all above conditions')).toBeVisible();
  // The list is taken at once, without waiting. The message awaited above makes sure that this
  // step is already drawn.
  for (const box of await page.getByRole('checkbox').all()) await box.click();
  await demo.fault({ path: 'users/org', status: 400, body: { message: 'We are full.' }, times: 1 });
  await submit();
  await expect(page.getByRole('alert').filter({ hasText: 'We are full.' }).first()).toBeVisible();
  // What nobody has written is no part of it.
  expect((await sent(demo, 'POST', 'content-partner')).at(-1)!.body).not.toHaveProperty('otherInformation');
  await page.getByLabel('Is there any other information').fill('We also have a boat.');
  // Nothing but the extra field was filled in again, so this works only if the refusal left the
  // earlier steps as they were.
  await submit();
  await expect(page.getByText('content partner form submitted Successfully !!')).toBeVisible();
  // The number was typed as +91 98123 45678 and arrives without country code and spaces. Fields
  // that aren't named here are not compared.
  expect((await sent(demo, 'POST', 'content-partner')).at(-1)!.body).toMatchObject({
    phone: '9812345678',
    otherInformation: 'We also have a boat.',
    termsAgreed: true,
  });
  await open();
  await expect(page.getByLabel('Channel Name')).toHaveValue('');
});
