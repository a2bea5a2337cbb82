/*
 * Takes viewers through signing in by password and by code, and through the detours: a full device
 * list, a forgotten password, a new account, a reload, a failed request. Shared steps fill in the
 * forms, while `demo` sets up records, settings and faults and gives back the requests that were
 * made. Results are checked on the page and often also in the stored user or the back end's
 * records. Faults and settings have to be in place before the step that meets them, and a fault
 * with `times: 1` is used up by the first matching request.
 */
import { DESKTOP, expect, PHONE, signInAs, test } from './app';
import { loseAnswer } from './buyingJourneys';
import {
  alert,
  asha,
  cody,
  device,
  field,
  giveCode,
  giveName,
  givePassword,
  lena,
  prepare,
  sent,
  storedUser,
  type Account,
} from './signInSteps';

test.beforeEach(prepare);

// `as const` keeps each entry a pair of name and viewport. The name goes into the title of the
// group, which keeps the titles of the repeated tests apart.
for (const [name, viewport] of [
  ['phone', PHONE],
  ['desktop', DESKTOP],
] as const) {
  test.describe(`on a ${name}`, () => {
    test.use({ viewport });

    test('a name and a password lead back to where the viewer was', async ({ page, demo }) => {
      const film = (await demo.records<{ _id: string; type: string }>('content')).find(({ type }) => type === 'video')!;
      const address = `/content/film/v-${film._id}-list`;
      // A locator looks for its element anew at each use, so this one still works after the trip
      // through the sign-in pages.
      const wanted = page.getByRole('button', { name: 'My List' }).first();
      await page.goto(address);
      await wanted.click();
      await expect(field(page)).toHaveAttribute('autocomplete', 'username');
      await giveName(page, asha);

      const password = page.getByLabel('Enter Password', { exact: true });
      await expect(password).toHaveAttribute('autocomplete', 'current-password');
      // A password manager needs the name in the same form as the password to know which account
      // it is saving or filling.
      await expect(page.locator('form input[autocomplete="username"]')).toHaveValue(asha.username);
      await givePassword(page, 'wrong password');
      await expect(alert(page, 'Invalid credentials')).toBeVisible();
      // Not said a second time above it. Counted now: a toast would soon have gone.
      expect(await page.getByText('Invalid username or password').count()).toBe(0);
      await expect(password).toHaveValue('wrong password');

      await givePassword(page);
      await expect(page.getByText('Login Successfully')).toBeVisible();
      await expect(page).toHaveURL(address);
      // The first click, made while signed out, led to the sign-in. The same button now has to do
      // its own work.
      await wanted.click();
      await expect(page.getByText('Added to My List')).toBeVisible();
      await page.goto('/more');
      await expect(page.getByRole('button', { name: 'Logout' }).last()).toBeVisible();
    });

    test('at the device limit another device makes room for the same person', async ({ page, demo }) => {
      await page.goto('/login');
      // Somebody else began here before.
      await giveName(page, asha);
      // Going back leaves a first name behind. The steps after it must belong to lena alone, which
      // is why her name is looked for on the code page further down.
      await page.getByRole('button', { name: 'Back' }).last().click();
      await giveName(page, lena);
      await givePassword(page);
      await expect(page.getByText('Maximum device limit reached. Logout one of your devices').first()).toBeVisible();
      await page.getByRole('button', { name: 'Log out Old phone' }).click();

      await expect(page.getByText(lena.username)).toBeVisible();
      await giveCode(page);
      await page.keyboard.press('Enter');
      // The stored user appears some time after the key press, so it is polled for and not read
      // once.
      await expect.poll(async () => (await storedUser(page))?._id).toBe(lena._id);
      await expect(page).toHaveURL(/\/$/);
      const [account] = (await demo.records<typeof lena & { devices: object[] }>('users')).filter(({ _id }) => _id === lena._id);
      // One device left, and not the old phone, means that the new sign-in took the freed place
      // and was not merely added to the list.
      expect(account!.devices).toHaveLength(1);
      expect(account!.devices).not.toMatchObject([{ deviceName: 'Old phone' }]);
    });
  });
}

test('a page that was reloaded on the way still leads back, and nobody else goes on with it', async ({ desktop: page, demo, context }) => {
  const film = (await demo.records<{ _id: string; type: string }>('content')).find(({ type }) => type === 'video')!;
  await page.goto(`/content/film/v-${film._id}-list`);
  await page.getByRole('button', { name: 'My List' }).first().click();
  await giveName(page, asha);
  await expect(page.getByLabel('Enter Password', { exact: true })).toBeVisible();
  // The step has to survive a reload in its own tab, but a second tab must not find the name.
  // Pages of one context share localStorage and cookies, while sessionStorage belongs to a single
  // tab.
  await page.reload();
  await expect(page.getByLabel('Enter Password', { exact: true })).toBeVisible();
  // Whoever comes to the computer after them finds the address of that step in its history.
  const other = await context.newPage();
  await other.goto('/set-password');
  await expect(field(other)).toHaveValue('');
  await page.bringToFront();
  await givePassword(page);
  await expect(page).toHaveURL(`/content/film/v-${film._id}-list`);
});

test('a code signs in after wrong ones, until another is needed', async ({ phone: page, demo }) => {
  await page.goto('/login');
  await giveName(page, cody);
  await expect(page.getByLabel('Digit 1')).toHaveAttribute('autocomplete', 'one-time-code');
  await expect(page.getByText(/^Resend OTP in 0:0[5-9] seconds$/)).toBeVisible();
  // The same digit in the same place leads on like any other.
  await giveCode(page, '1243');
  // The boxes already hold 1243. Typing 1244 over them repeats the first two digits, and the focus
  // must move on although those values do not change. If it stayed, the last 4 would not reach the
  // fourth box.
  await page.getByLabel('Digit 1').click();
  await page.keyboard.type('1244');
  await expect(page.getByLabel('Digit 4')).toHaveValue('4');
  await expect(page.getByLabel('Digit 3')).toHaveValue('4');
  // Five wrong codes in all: the first round sends the 1244 that is already typed, the other four
  // enter 1243. Waiting for the empty last box keeps a new code from being typed before the old
  // one is cleared.
  for (let wrong = 0; wrong < 5; wrong += 1) {
    if (wrong) await giveCode(page, '1243');
    await page.keyboard.press('Enter');
    await expect(page.getByLabel('Digit 4')).toHaveValue('');
  }
  await expect(alert(page, 'Ask for another one')).toBeVisible();

  // Giving the name has already caused requests to this address, so the resend is measured as one
  // more than before and not as a fixed number.
  const before = (await sent(demo, 'v2/auth')).length;
  // The longer timeout lets the countdown run out before the button has to be clickable.
  await page.getByRole('button', { name: 'Resend' }).click({ timeout: 15000 });
  await expect.poll(async () => (await sent(demo, 'v2/auth')).length).toBe(before + 1);
  await expect(page.getByText(/^Resend OTP in 0:0[5-9] seconds$/)).toBeVisible();
  await giveCode(page, '1243');
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('Digit 4')).toHaveValue('');
  // A code that signs in may do so once: whoever never heard that it did needs another.
  await page.route('**/otp/login*', loseAnswer, { times: 1 });
  await giveCode(page);
  await page.keyboard.press('Enter');
  await expect(page.getByText('Unknown Error')).toBeVisible();
  // The same code goes out again, this time with its answer let through, because the route was set
  // for one request. The refusal shows that the lost attempt had used the code up.
  await page.keyboard.press('Enter');
  await expect(alert(page, 'Ask for another one')).toBeVisible();
  await page.goto('/login');
  await giveName(page, cody);
  // From an empty box a slip is taken back as in any other field.
  await giveCode(page, '19');
  // After 19 the focus is on the empty third box. Backspace must reach back and remove the 9, so
  // that 1 followed by 234 makes 1234.
  await page.keyboard.press('Backspace');
  await page.keyboard.type('234');
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await storedUser(page))?._id).toBe(cody._id);
});

test('at the device limit the code alone gets in whose sign-in was lost with the page', async ({ phone: page, demo }) => {
  // One allowed device and one already listed put the account exactly at its limit before the
  // first sign-in.
  await demo.put('users', cody._id, { ...cody, maxDevices: 1, devices: [device(8, 'Television')] });
  await page.goto('/login');
  await giveName(page, cody);
  await giveCode(page);
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Log out Television' }).click();
  await giveCode(page);
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await storedUser(page))?._id).toBe(cody._id);

  // The same with a password, which no page keeps.
  await page.goto('/login');
  await giveName(page, lena);
  await givePassword(page);
  await page.getByRole('button', { name: 'Log out Old phone' }).click();
  await expect(page).toHaveURL(/otpAlreadySent/);
  // Giving the names has asked for codes before this point. Starting the record afresh makes the
  // empty list below speak for the reload alone.
  await demo.forget();
  await page.reload();
  await giveCode(page);
  // The code that is read elsewhere is still the one.
  expect(await sent(demo, 'v2/auth')).toEqual([]);
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await storedUser(page))?._id).toBe(lena._id);
  await expect(page).toHaveURL(/\/$/);
  // Going back after the sign-in must not bring up the device list again, since that step is over.
  await page.goBack();
  await expect(page.getByText('Maximum device limit reached')).toHaveCount(0);
  // Whoever was here before has left the device, also for the back end.
  const before = (await demo.records<Account & { devices: object[] }>('users')).find(({ _id }) => _id === cody._id)!;
  expect(before.devices).toEqual([]);
});

test('a forgotten password is replaced by a code and a new one', async ({ phone: page, demo }) => {
  await page.goto('/login');
  await giveName(page, asha);
  await page.getByText('Forget Password?').click();
  await giveCode(page, '9999');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Wrong OTP')).toBeVisible();
  await expect(page.getByLabel('Digit 1')).toHaveValue('');
  await giveCode(page);
  // An answer that is none says nothing of the code: the same one is tried again.
  for (const path of [`ott/users/${asha._id}/verifyOtp`, 'ott/users/resetPswd']) {
    await demo.fault({ path, body: '<html>Sign in to the hotel</html>', times: 1 });
    await page.keyboard.press('Enter');
    await expect(alert(page, 'OTP Verification Failed')).toBeVisible();
    await expect(page.getByLabel('Digit 4')).toHaveValue('4');
    // The message has to go before the next round, or the old one would pass for the answer to the
    // new attempt.
    await expect(alert(page, 'OTP Verification Failed')).toHaveCount(0);
  }
  await page.keyboard.press('Enter');

  const [password, confirmation] = [page.getByLabel('Enter Password'), page.getByLabel('Confirm Password')];
  // The code is taken by a request to the same address.
  await expect(confirmation).toBeVisible();
  // Set only once the password fields are visible. Any earlier, the single fault would be spent on
  // the request that takes the code and not on the one that carries the new password.
  await demo.fault({
    path: 'ott/users/resetPswd',
    body: { status: { code: 400, message: 'Your code has expired' }, data: { verified: false } },
    times: 1,
  });
  await password.fill('newer1');
  await confirmation.fill('newer1');
  await page.keyboard.press('Enter');
  await expect(alert(page, 'Your code has expired')).toBeVisible();
  await page.getByText('Get another code').click();
  await giveCode(page);
  await page.keyboard.press('Enter');
  // The pairs follow the order of the checks. A missing second entry is reported first, although
  // "new" is also too short; then comes the length, and only "newer1" against "newer2" gets as far
  // as the comparison.
  for (const [first, second, problem] of [
    ['new', '', 'Please enter both fields'],
    ['new', 'new', 'Password is too short'],
    ['newer1', 'newer2', 'Passwords do not match'],
  ] as const) {
    await password.fill(first);
    await confirmation.fill(second);
    await page.keyboard.press('Enter');
    await expect(alert(page, problem)).toBeVisible();
  }
  await confirmation.fill('newer1');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Password Changed Successfully')).toBeVisible();
  expect((await storedUser(page))?._id).toBe(asha._id);
  // The latest sign-in request carries the new password, so the viewer is signed in with it and
  // need not type it again.
  expect((await sent(demo, 'users/login')).at(-1)!.body).toMatchObject({ username: asha.username, password: 'newer1' });
});

test('a newcomer proves the address and chooses a password', async ({ desktop: page }) => {
  await page.goto('/login');
  await giveName(page, { _id: '', username: 'New.Comer@example.com' });
  await giveCode(page);
  await page.keyboard.press('Enter');
  await expect(page.getByLabel('Confirm Password')).toBeVisible();
  // Loaded anew, the page has lost what proved the address; a password is still to be chosen, and not asked for.
  await page.reload();
  await giveCode(page);
  await page.keyboard.press('Enter');
  await page.getByLabel('Enter Password').fill('secret2');
  await page.getByLabel('Confirm Password').fill('secret2');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Signup Successful')).toBeVisible();
  // The address was typed with capitals and is stored in lower case.
  expect(await storedUser(page)).toMatchObject({ username: 'new.comer@example.com' });
});

test('a number is found with the 0 that its account keeps', async ({ phone: page, demo }) => {
  // Only the id, the name and the number differ from asha, so the steps that work for her password
  // work here too.
  const kept = { ...asha, _id: 'f'.repeat(24), username: '09090955555', mobile: '09090955555' };
  await demo.put('users', kept._id, kept);
  await page.goto('/login');
  // Without its space, 090909 55555 is 09090955555, the form in which the account was stored. The
  // reload that follows must not lose the form that was found.
  await giveName(page, { ...kept, username: '090909 55555' });
  await expect(page.getByLabel('Enter Password', { exact: true })).toBeVisible();
  await page.reload();
  await givePassword(page);
  await expect(page.getByText('Login Successfully')).toBeVisible();
  expect((await storedUser(page))?._id).toBe(kept._id);

  // Nobody has the next one, with or without it: whoever is new begins under the bare number.
  await page.evaluate(() => localStorage.clear());
  await page.goto('/login');
  await giveName(page, { ...kept, username: '09090966666' });
  await giveCode(page);
  await expect(page.getByText('9090966666', { exact: true })).toBeVisible();
  // These are the names for which a code was requested. The newcomer's number may appear there
  // only without its leading 0, as the page shows it.
  const asked = (await sent(demo, 'v2/auth')).map(({ body }) => (body as Account).username);
  expect(asked).not.toContain('09090966666');

  // Where codes sign in, every name is answered alike.
  await demo.configure({ theme: { loginMethod: 'loginWithOTP' } });
  await page.goto('/login');
  // No password step comes between name and code here, yet the account stored with the 0 must
  // still be the one that signs in.
  await giveName(page, { ...kept, username: '09090955555' });
  await giveCode(page);
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await storedUser(page))?._id).toBe(kept._id);
});

test('the sign-in shows the ways that the customer offers, also while its picture does not come', async ({ phone: page, demo }) => {
  const offer = (loginConfiguration: object) => demo.configure({ backgroundImage: '/media/late.webp', theme: { loginConfiguration } });
  // The handler neither answers nor aborts, so the picture stays pending for the whole test.
  await page.route(/late\.webp/, () => undefined);
  await offer({ hideLoginFields: true, hideSocialLogin: false });
  await page.goto('/login');
  const google = page.getByRole('button', { name: 'Sign In With Google' });
  // Playwright counts a fully transparent element as visible. This check also looks at opacity, so
  // buttons still waiting to fade in do not pass.
  await expect.poll(() => google.evaluate((button) => button.checkVisibility({ opacityProperty: true }))).toBe(true);
  await expect(field(page)).toHaveCount(0);
  // The narrowest phone has room for them.
  await page.setViewportSize({ width: 320, height: 568 });
  // The right margin must be at least as wide as the left one. With x at 16, the block may be 288
  // wide: 16 + 288 = 304 = 320 - 16.
  const { x, width } = (await page.getByText('Or use one of the following options').locator('..').boundingBox())!;
  expect(x + width).toBeLessThanOrEqual(320 - x);
  await offer({ hideLoginFields: false, hideSocialLogin: true });
  await page.reload();
  await expect(field(page)).toBeVisible();
  await expect(google).toHaveCount(0);
});

test('the terms are accepted first, and reading them keeps what was typed', async ({ phone: page, demo }) => {
  await demo.configure({ termsAndConditions: '<p>Be kind.</p>', theme: { signUpTandC: true, screens: { termsAndCondition: true } } });
  await page.goto('/login');
  await giveName(page, asha);
  await expect(alert(page, 'Please accept terms and conditions.')).toBeVisible();
  await page.getByRole('link', { name: 'Terms & Conditions' }).click();
  await expect(page).toHaveURL(/\/terms-and-conditions$/);
  await page.goBack();
  await expect(field(page)).toHaveValue(asha.username);
  // No line of this test ticks the box itself. It has to be found checked on the return from the
  // terms, so that Next goes through.
  await expect(page.getByRole('checkbox')).toBeChecked();
  await page.getByRole('button', { name: 'Next' }).last().click();
  await expect(page.getByLabel('Enter Password', { exact: true })).toBeVisible();
});

test('a name that can be none says so beside the field, and trouble keeps what was typed', async ({ phone: page, demo }) => {
  await page.goto('/login');
  // The second entry has ten digits but starts with 5, which no Indian mobile number does. The
  // third has too few digits after the country code.
  for (const [typed, problem] of [
    ['', 'Please fill in the field'],
    ['5123456789', 'Invalid email or phone number'],
    ['+919090', 'Invalid email or phone number'],
  ] as const) {
    await field(page).fill(typed);
    await page.keyboard.press('Enter');
    await expect(alert(page, problem)).toBeVisible();
  }
  // Both spellings come down to 9090123456: the first loses +91, the space and the hyphen, the
  // second its leading 0 and the space.
  for (const written of ['+91 90901-23456', '090901 23456']) {
    await field(page).fill(written);
    await page.keyboard.press('Enter');
    await expect(page.getByText('9090123456', { exact: true })).toBeVisible();
    await page.getByText('Change').click();
  }
  // Spaces before and inside the address vanish in the field itself, before anything is sent.
  await field(page).fill(' asha.test@ example.com');
  await expect(field(page)).toHaveValue(asha.username);

  await demo.fault({ path: 'ott/users/v2/auth', status: 500, times: 1 });
  await page.keyboard.press('Enter');
  await expect(alert(page, 'Something went wrong. Try again.')).toBeVisible();
  await expect(field(page)).toHaveValue(asha.username);
  await page.keyboard.press('Enter');

  await demo.fault({ path: 'ott/users/login', status: 500, times: 1 });
  await givePassword(page);
  await expect(alert(page, 'Login failed. Try again.')).toBeVisible();
  await expect(page.getByText('Login Successfully')).toHaveCount(0);
  // Enter alone is enough, because the failed attempt left the password in its field.
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await storedUser(page))?._id).toBe(asha._id);
});

test('a code that could not be sent is not taken for that of the account before', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { loginMethod: 'loginWithOTP' } });
  await page.goto('/login');
  await giveName(page, cody);
  await expect(page.getByText('Your OTP was sent to')).toBeVisible();
  // Set after cody's code went out and without a `times` limit, so the request for asha fails, and
  // so does a later attempt in this test.
  await demo.fault({ path: 'ott/users/v2/auth', status: 500 });
  await page.getByText('Change').click();
  await giveName(page, asha);
  await giveCode(page);
  await page.keyboard.press('Enter');
  await expect(alert(page, 'Something went wrong. Try again.')).toBeVisible();
  // The digits typed could only belong to cody's code. No sign-in request may leave the page until
  // a code has been sent for asha.
  expect(await sent(demo, 'otp/login')).toEqual([]);
});

test('what was chosen elsewhere counts after a password too, before home asks', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { screens: { languages: true } } });
  const [, chosen] = await demo.records<{ _id: string }>('languages');
  // The language is in the account before the sign-in, as if it had been chosen on another device.
  await demo.put('users', asha._id, { languages: [chosen!._id] });
  await page.goto('/login');
  await giveName(page, asha);
  await givePassword(page);
  await expect(page).toHaveURL(/\/$/);
  // The first check only shows that home was reached. Once the network is quiet, a late move to
  // the language page would have changed the address.
  await page.waitForLoadState('networkidle');
  await expect(page).toHaveURL(/\/$/);
  expect(await page.evaluate(() => localStorage.getItem('vantor:languages'))).toBe(JSON.stringify([chosen!._id]));
  const [user] = (await demo.records<Account>('users')).filter(({ _id }) => _id === asha._id);
  // The account must still hold the same list: the sign-in copies the choice to the phone and does
  // not overwrite it with an empty one.
  expect(user!.languages).toEqual([chosen!._id]);
});

test('the page of a code, opened by hand, sends nobody one', async ({ phone: page, demo }) => {
  await signInAs(page, demo, asha.username);
  // A signed-in viewer is sent home from this address, and opening it must not cause a request for
  // a code.
  await page.goto('/otp');
  await expect(page).toHaveURL(/\/$/);
  expect(await sent(demo, 'v2/auth')).toEqual([]);
});
