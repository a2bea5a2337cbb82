import type { Browser, Page } from '@playwright/test';
import { DESKTOP, expect, PHONE, test, type Demo } from './app';

const CODE = '1234';
const id = (number: number) => String(number).padStart(24, 'a');

interface Account {
  _id: string;
  username: string;
  [field: string]: unknown;
}

const asha: Account = { _id: id(1), username: 'asha.test@example.com', name: 'Asha', password: 'secret1', verified: true, status: 1 };
/** Has never chosen a password. */
const cody: Account = { _id: id(2), username: 'cody@example.com', name: 'Cody', verified: true, status: 1 };
const device = (number: number, deviceName: string) =>
  ({ _id: id(number), deviceName, deviceType: 'Android', createdAt: '2026-01-05T10:00:00.000Z', status: 1 });
const lena: Account = { ...asha, _id: id(3), username: 'lena@example.com', name: 'Lena', maxDevices: 1, devices: [device(7, 'Old phone')] };

test.beforeEach(async ({ demo }) => {
  await demo.configure({ theme: { loginMethod: 'loginWithPassword', signUpTandC: false, iconText: { myList: 'My List' }, screens: { more: true, home: true, myList: true, languages: null, tellUsMore: null } } });
  for (const account of [asha, cody, lena]) await demo.put('users', account._id, account);
});

const field = (page: Page) => page.getByLabel('Enter Phone Number or Email ID');
const alert = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

async function giveName(page: Page, { username }: Account) {
  await field(page).fill(username);
  await page.keyboard.press('Enter');
}

async function givePassword(page: Page, password = 'secret1') {
  await page.getByLabel('Enter Password', { exact: true }).fill(password);
  await page.keyboard.press('Enter');
}

/** As a phone does it: the first box has the focus, and each digit leads to the next one. */
const giveCode = async (page: Page, code = CODE) => {
  await expect(page.getByLabel('Digit 1')).toBeFocused();
  await page.keyboard.type(code);
};

async function signIn(page: Page, account: Account) {
  await page.goto('/more');
  await page.getByRole('button', { name: 'Login' }).last().click();
  await giveName(page, account);
  await givePassword(page);
  await expect(page.getByRole('button', { name: 'Logout' }).last()).toBeVisible();
}

const storedUser = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('vantor-secure:user') ?? 'null') as { _id: string } | null);
const sent = async (demo: Demo, path: string) => (await demo.requests()).filter((request) => request.path.includes(path));

for (const [name, viewport] of [['phone', PHONE], ['desktop', DESKTOP]] as const) {
  test.describe(`on a ${name}`, () => {
    test.use({ viewport });

    test('a name and a password lead back to where the viewer was', async ({ page, demo }) => {
      const film = (await demo.records<{ _id: string; type: string }>('content')).find(({ type }) => type === 'video')!;
      const address = `/content/film/v-${film._id}-list`;
      const wanted = page.getByRole('button', { name: 'My List' }).first();
      await page.goto(address);
      await wanted.click();
      await expect(field(page)).toHaveAttribute('autocomplete', 'username');
      await giveName(page, asha);

      const password = page.getByLabel('Enter Password', { exact: true });
      await expect(password).toHaveAttribute('autocomplete', 'current-password');
      await expect(page.locator('form input[autocomplete="username"]')).toHaveValue(asha.username);
      await givePassword(page, 'wrong password');
      await expect(alert(page, 'Invalid credentials')).toBeVisible();
      await expect(password).toHaveValue('wrong password');

      await givePassword(page);
      await expect(page.getByText('Login Successfully')).toBeVisible();
      await expect(page).toHaveURL(address);
      await wanted.click();
      await expect(page.getByText('Added to My List')).toBeVisible();
      await page.goto('/more');
      await expect(page.getByRole('button', { name: 'Logout' }).last()).toBeVisible();
    });

    test('at the device limit another device makes room for the same person', async ({ page, demo }) => {
      await page.goto('/login');
      // Somebody else began here before.
      await giveName(page, asha);
      await page.getByRole('button', { name: 'Back' }).last().click();
      await giveName(page, lena);
      await givePassword(page);
      await expect(page.getByText('Maximum device limit reached. Logout one of your devices').first()).toBeVisible();
      await page.getByRole('button', { name: 'Log out Old phone' }).click();

      await expect(page.getByText(lena.username)).toBeVisible();
      await giveCode(page);
      await page.keyboard.press('Enter');
      await expect.poll(async () => (await storedUser(page))?._id).toBe(lena._id);
      await expect(page).toHaveURL(/\/$/);
      const [account] = (await demo.records<typeof lena & { devices: object[] }>('users')).filter(({ _id }) => _id === lena._id);
      expect(account!.devices).toHaveLength(1);
      expect(account!.devices).not.toMatchObject([{ deviceName: 'Old phone' }]);
    });
  });
}

test('a page that was reloaded on the way still leads back', async ({ desktop: page, demo }) => {
  const film = (await demo.records<{ _id: string; type: string }>('content')).find(({ type }) => type === 'video')!;
  await page.goto(`/content/film/v-${film._id}-list`);
  await page.getByRole('button', { name: 'My List' }).first().click();
  await giveName(page, asha);
  await expect(page.getByLabel('Enter Password', { exact: true })).toBeVisible();
  await page.reload();
  await givePassword(page);
  await expect(page).toHaveURL(`/content/film/v-${film._id}-list`);
});

test('a code signs in: a wrong one stays to be corrected, and another can be asked for', async ({ phone: page, demo }) => {
  await page.goto('/login');
  await giveName(page, cody);
  await expect(page.getByLabel('Digit 1')).toHaveAttribute('autocomplete', 'one-time-code');
  await expect(page.getByText(/^Resend OTP in 0:0[5-9] seconds$/)).toBeVisible();
  await giveCode(page, '1235');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Wrong OTP')).toBeVisible();
  await expect(page.getByLabel('Digit 4')).toHaveValue('5');

  const before = (await sent(demo, 'v2/auth')).length;
  await page.getByRole('button', { name: 'Resend' }).click({ timeout: 15000 });
  await expect(page.getByText(/^Resend OTP in/)).toBeVisible();
  await expect.poll(async () => (await sent(demo, 'v2/auth')).length).toBe(before + 1);

  await page.getByLabel('Digit 4').press('4');
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await storedUser(page))?._id).toBe(cody._id);
});

test('a code user at the device limit gets in with the code alone', async ({ phone: page, demo }) => {
  await demo.put('users', cody._id, { ...cody, maxDevices: 1, devices: [device(8, 'Television')] });
  await page.goto('/login');
  await giveName(page, cody);
  await giveCode(page);
  await page.keyboard.press('Enter');
  await page.getByRole('button', { name: 'Log out Television' }).click();
  await giveCode(page);
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await storedUser(page))?._id).toBe(cody._id);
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
  await page.keyboard.press('Enter');

  const [password, confirmation] = [page.getByLabel('Enter Password'), page.getByLabel('Confirm Password')];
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
  expect((await sent(demo, 'users/login')).at(-1)!.body).toMatchObject({ username: asha.username, password: 'newer1' });
});

test('a newcomer proves the address and chooses a password', async ({ desktop: page }) => {
  await page.goto('/login');
  await giveName(page, { _id: '', username: 'New.Comer@example.com' });
  await giveCode(page);
  await page.keyboard.press('Enter');
  await page.getByLabel('Enter Password').fill('secret2');
  await page.getByLabel('Confirm Password').fill('secret2');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Signup Successful')).toBeVisible();
  expect(await storedUser(page)).toMatchObject({ username: 'new.comer@example.com' });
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
  await expect(page.getByRole('checkbox')).toBeChecked();
  await page.getByRole('button', { name: 'Next' }).last().click();
  await expect(page.getByLabel('Enter Password', { exact: true })).toBeVisible();
});

test('a name that can be none says so beside the field, and trouble keeps what was typed', async ({ phone: page, demo }) => {
  await page.goto('/login');
  for (const [typed, problem] of [
    ['', 'Please fill in the field'],
    ['5123456789', 'Invalid email or phone number'],
    ['+919090909090', 'Invalid email or phone number'],
  ] as const) {
    await field(page).fill(typed);
    await page.keyboard.press('Enter');
    await expect(alert(page, problem)).toBeVisible();
  }
  await field(page).pressSequentially('');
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
  await page.keyboard.press('Enter');
  await expect.poll(async () => (await storedUser(page))?._id).toBe(asha._id);
});

test('a code that could not be sent is not taken for that of the account before', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { loginMethod: 'loginWithOTP' } });
  await page.goto('/login');
  await giveName(page, cody);
  await expect(page.getByText('Your OTP was sent to')).toBeVisible();
  await demo.fault({ path: 'ott/users/v2/auth', status: 500 });
  await page.getByText('Change').click();
  await giveName(page, asha);
  await giveCode(page);
  await page.keyboard.press('Enter');
  await expect(alert(page, 'Something went wrong. Try again.')).toBeVisible();
  expect(await sent(demo, 'otp/login')).toEqual([]);
});

test('signing out asks first, says so once, and leaves nothing of the user', async ({ phone: page, demo }) => {
  await signIn(page, asha);
  // The device is the viewer's own, whatever the back end makes of it.
  await demo.fault({ method: 'DELETE', path: 'ott/users/devices', status: 500 });
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await expect(page.getByText('Are you sure you want to logout')).toBeVisible();
  await page.getByRole('button', { name: 'No', exact: true }).click();
  await expect(page.getByText('Are you sure you want to logout')).toBeHidden();
  expect(await storedUser(page)).not.toBeNull();

  await page.getByRole('button', { name: 'Logout' }).last().click();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect(page.getByText('User Logged Out Successfully')).toHaveCount(1);
  await expect(page).toHaveURL(/\/login$/);
  expect(await storedUser(page)).toBeNull();

  // Only the back end's own word is still out: in the name of its former user, the device goes with the next visit.
  // Away from the app first, which goes on trying.
  await page.goto('/sitemap.xml');
  await demo.heal();
  await demo.forget();
  await page.goto('/more');
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();
  await expect.poll(async () => (await sent(demo, 'ott/users/devices')).length).toBe(1);
  await page.waitForLoadState('networkidle');
  const named = (await demo.requests()).filter(({ headers }) => headers.authorization);
  expect(named.map(({ method }) => method)).toEqual(['DELETE']);
  const left = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  expect(left).not.toContain(asha._id);
});

test('signing out needs no connection', async ({ phone: page, context }) => {
  await signIn(page, asha);
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect.poll(() => storedUser(page)).toBeNull();
  await context.setOffline(false);
  await page.goto('/more');
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();
});

test('trouble of the back end signs nobody out; an account that is closed is', async ({ phone: page, demo }) => {
  await signIn(page, asha);
  await demo.fault({ method: 'GET', path: `ott/users/${asha._id}`, status: 500 });
  await page.reload();
  await expect(page.getByRole('button', { name: 'Logout' }).last()).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect(await storedUser(page)).not.toBeNull();

  await demo.heal();
  await demo.put('users', asha._id, { status: 0 });
  await page.reload();
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();
});

test('every tab of a browser goes along with a sign-in and a sign-out', async ({ phone: page, demo, context }) => {
  const other = await context.newPage();
  await other.goto('/more');
  await expect(other.getByRole('button', { name: 'Login' }).last()).toBeVisible();
  await page.bringToFront();
  await signIn(page, asha);
  await expect(other.getByRole('button', { name: 'Logout' }).last()).toBeVisible();

  await other.bringToFront();
  await other.getByRole('button', { name: 'Logout' }).last().click();
  await other.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();
  await demo.forget();
  await page.bringToFront();
  await page.getByRole('tab', { name: 'Kids' }).click();
  await expect.poll(async () => (await demo.requests()).length).toBeGreaterThan(0);
  expect((await demo.requests()).filter(({ headers }) => headers.authorization)).toEqual([]);
});

async function anotherBrowser(browser: Browser, origin: string) {
  const context = await browser.newContext({ viewport: DESKTOP, baseURL: origin });
  return context.newPage();
}

test('a device that is signed out elsewhere says so once and goes home, also after a lost connection', async ({
  phone: page,
  demo,
  browser,
  context,
}) => {
  await demo.put('users', asha._id, { maxDevices: 5 });
  await signIn(page, asha);
  await context.setOffline(true);
  await context.setOffline(false);

  const other = await anotherBrowser(browser, demo.origin);
  await signIn(other, asha);
  await other.getByRole('button', { name: 'User Devices' }).last().click();
  await expect(other.getByText('Current device')).toHaveCount(1);
  await other.getByRole('button', { name: /^Log out/ }).click();
  await expect(other.getByRole('button', { name: /^Log out/ })).toHaveCount(0);

  await expect(page.getByText('User Logged Out Successfully')).toHaveCount(1);
  await expect(page).toHaveURL(/\/$/);
  expect(await storedUser(page)).toBeNull();
  await other.context().close();
});

test('a refused sign-out of another device leaves it in the list', async ({ desktop: page, demo }) => {
  await demo.put('users', asha._id, { maxDevices: 5, devices: [device(9, 'Tablet')] });
  await signIn(page, asha);
  await page.goto('/devices-list');
  await demo.fault({ method: 'DELETE', path: 'ott/users/devices', status: 403, times: 1 });
  await page.getByRole('button', { name: 'Log out Tablet' }).click();
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
  await expect(page.getByText('Tablet')).toBeVisible();
});

/** The provider's window, with an account or another answer chosen in it. */
async function chooseAt(page: Page, provider: 'Google' | 'Facebook', choice: string | RegExp) {
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: `Sign In With ${provider}` }).click();
  await (await opened).getByRole('button', { name: choice }).click();
}

test('Google and Facebook: given up, failed, a newcomer, a full account, and the next one on the same device', async ({ phone: page, demo }) => {
  await page.goto('/login');
  await chooseAt(page, 'Google', 'Cancel');
  await expect(page.getByRole('button', { name: 'Sign In With Google' })).toBeEnabled();
  await expect(page.getByText('Something Went Wrong')).toHaveCount(0);
  await chooseAt(page, 'Google', 'Fail');
  await expect(page.getByText('Something Went Wrong')).toBeVisible();
  expect(await storedUser(page)).toBeNull();

  await chooseAt(page, 'Google', /noor@example\.com/);
  await expect(page).toHaveURL(/\/$/);
  await expect.poll(() => storedUser(page)).toMatchObject({ username: 'noor@example.com', name: 'Noor Sabine' });

  await page.goto('/login');
  await chooseAt(page, 'Facebook', /full@example\.com/);
  await expect(page.getByText('Maximum device limit reached. Logout one of your devices').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Log out Old phone' })).toBeVisible();

  await page.goto('/login');
  await chooseAt(page, 'Facebook', /meera@example\.com/);
  await expect.poll(() => storedUser(page)).toMatchObject({ username: 'meera@example.com' });
  const meera = (await demo.records<Account>('users')).find(({ username }) => username === 'meera@example.com')!;
  await expect.poll(() => page.evaluate(() => JSON.parse(localStorage.getItem('vantor:userId') ?? 'null') as string)).toBe(meera._id);
});

test('a page around the app hands over its visitor, any other page nobody', async ({ desktop: page, demo }) => {
  const reply = await fetch(`${demo.origin}/hosted/sso`, { method: 'POST', body: JSON.stringify({ username: 'meera@example.com', password: 'secret1' }) });
  const { refreshToken } = (await reply.json()) as { refreshToken: string };
  const frameIn = async (origin: string) => {
    await page.goto(`${origin}/hosted/about`);
    await page.evaluate(
      ([app, value]) => {
        const frame = Object.assign(document.createElement('iframe'), { src: `${app}/?ssoEnabled=1` });
        document.body.replaceChildren(frame);
        setInterval(() => frame.contentWindow!.postMessage({ key: 'message', value }, '*'), 300);
      },
      [demo.origin, refreshToken] as const,
    );
  };
  await frameIn(demo.otherOrigin);
  await page.frameLocator('iframe').getByRole('button', { name: /home/i }).first().waitFor();
  await page.waitForTimeout(2000);
  expect(await sent(demo, 'sso/keycloak')).toEqual([]);

  // Its own page does, to which the app itself leads.
  await demo.configure({ ssoLogin: { status: true, keycloak: { status: true } }, theme: { loginConfiguration: { hideSSOLogin: false } } });
  await page.goto('/login');
  await page.getByRole('button', { name: 'SSO Login' }).click();
  await page.getByLabel('E-mail or phone number').fill('meera@example.com');
  await page.getByLabel('Password').fill('secret1');
  await page.getByRole('button', { name: 'Sign in' }).click();
  await expect.poll(() => storedUser(page), { timeout: 20000 }).toMatchObject({ username: 'meera@example.com' });
  const left = (await sent(demo, 'refreshToken/login')).length;
  await page.waitForTimeout(2500);
  // It has been heard, and says no more.
  expect(await sent(demo, 'refreshToken/login')).toHaveLength(left);
});

test('the page may name whom its own server has signed in; a bare name signs nobody in', async ({ desktop: page, demo }) => {
  await page.route('**/more', async (route) => {
    const html = await (await route.fetch()).text();
    await route.fulfill({ contentType: 'text/html', body: html.replace('<body>', '<body><div id="url-login" data-username="meera@example.com"></div>') });
  });
  await page.goto('/more');
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect(await sent(demo, 'login/v2')).toEqual([]);
  expect(await storedUser(page)).toBeNull();

  await page.goto('/hosted/portal');
  await page.getByLabel('E-mail or phone number').fill('meera@example.com');
  await page.getByLabel('Password').fill('secret1');
  await page.getByRole('button', { name: 'Sign in' }).click();
  await expect.poll(() => storedUser(page), { timeout: 15000 }).toMatchObject({ username: 'meera@example.com' });
  await expect(page).toHaveURL(/\/$/);
});
