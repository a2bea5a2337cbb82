/*
 * Signs people in by way of somebody else's page: the popup of Google or Facebook, a page that
 * frames the app, a name written into the app's own HTML, and the single sign-on reached directly.
 * The accounts and the theme come from prepare before each test. Outcomes are read from two sides:
 * storedUser tells whom the page has written down in localStorage, sent tells which requests have
 * reached the demo back end. Where a request must not have been sent, the test first waits,
 * because an empty list would also be found too early.
 */
import { expect, PHONE, test } from './app';
import { chooseAt, lena, openProvider, prepare, sent, storedUser, type Account } from './signInSteps';

test.beforeEach(prepare);

test('Google and Facebook: given up, failed, a newcomer, a full account, and the next one on the same device', async ({
  phone: page,
  demo,
}) => {
  await page.goto('/login');
  const google = page.getByRole('button', { name: 'Sign In With Google' });
  const left = await openProvider(page, 'Google');
  await left.getByRole('button', { name: 'Cancel' }).waitFor();
  // Its window can't be seen from here any more, and whoever is in it takes their time.
  await page.waitForTimeout(2000);
  await expect(google).toBeDisabled();
  await left.close();
  // openProvider has made document.hasFocus answer false from the press on, and closing the popup
  // does not undo that. This line plays the viewer's return; the button is expected to come back
  // only after it.
  await page.evaluate(() => void (document.hasFocus = () => true));
  await expect(google).toBeEnabled();

  // Cancelling is no error, failing is. The button is awaited before the message is counted, since
  // a count of zero would hold at once, even with the answer still under way.
  await chooseAt(page, 'Google', 'Cancel');
  await expect(google).toBeEnabled();
  await expect(page.getByText('Something Went Wrong')).toHaveCount(0);
  await chooseAt(page, 'Google', 'Fail');
  await expect(page.getByText('Something Went Wrong')).toBeVisible();
  expect(await storedUser(page)).toBeNull();

  // Whoever looks back at the page may try anew, or go on where they were.
  const late = await openProvider(page, 'Google');
  await late.getByRole('button', { name: 'Cancel' }).waitFor();
  await page.evaluate(() => void (document.hasFocus = () => true));
  await expect(google).toBeEnabled();
  await page.waitForTimeout(2000);
  // By now the page has had the focus back for two seconds and has offered the button again. The
  // choice in the old popup must still count.
  await late.getByRole('button', { name: /noor@example\.com/ }).click();
  await expect(page).toHaveURL(/\/$/);
  await expect.poll(() => storedUser(page)).toMatchObject({ username: 'noor@example.com', name: 'Noor Sabine' });
  await page.goto('/profile');
  await expect(page.getByLabel('Name', { exact: true })).toHaveValue('Noor Sabine');
  // Nobody can change a password that they don't have.
  await expect(page.getByRole('button', { name: 'Change password' })).toHaveCount(0);

  await page.goto('/login');
  await chooseAt(page, 'Facebook', /full@example\.com/);
  await expect(page.getByText('Maximum device limit reached. Logout one of your devices').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Log out Old phone' })).toBeVisible();

  // A fresh start at the login: the account refused for its devices must not stand in the way of
  // the next one on this device.
  await page.goto('/login');
  await chooseAt(page, 'Facebook', /meera@example\.com/);
  await expect.poll(() => storedUser(page)).toMatchObject({ username: 'meera@example.com' });
  const meera = (await demo.records<Account>('users')).find(({ username }) => username === 'meera@example.com')!;
  // The stored value is JSON, hence the parse. A missing key becomes 'null' and so null, which the
  // poll tries again instead of failing on it.
  await expect
    .poll(() => page.evaluate(() => JSON.parse(sessionStorage.getItem('vantor-secure:userId') ?? 'null') as string))
    .toBe(meera._id);
});

test('a page around the app hands over its visitor, any other page nobody', async ({ desktop: page, demo }) => {
  // Asked from the test process and not from the page, so the browser's storage stays untouched
  // and just the token is taken along.
  const reply = await fetch(`${demo.origin}/hosted/sso`, {
    method: 'POST',
    body: JSON.stringify({ username: 'meera@example.com', password: 'secret1' }),
  });
  const { refreshToken } = (await reply.json()) as { refreshToken: string };
  // The server lets no other page frame the app. Who got around that would still not be heard.
  await page.route(/ssoEnabled/, async (route) => {
    // The headers given to fulfill replace those of the fetched reply. Nothing but the content
    // type is left, so the frame loads and the test can look at the messages themselves.
    const page = await route.fetch();
    await route.fulfill({ response: page, headers: { 'content-type': 'text/html' } });
  });
  // Opens a plain page of the given origin, puts the app into a frame there and posts the token
  // every 300 ms. One post would not do: it could come before the app listens.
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
  // Home in the frame shows that the app has started. The two seconds after it leave room for
  // about six more posts (2000 / 300), so the empty list means that they went unheeded.
  await page.frameLocator('iframe').getByText('Home', { exact: true }).first().waitFor();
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
  // How many logins there were does not matter here, just that the number stops growing.
  const left = (await sent(demo, 'refreshToken/login')).length;
  await page.waitForTimeout(2500);
  // It has been heard, and says no more.
  expect(await sent(demo, 'refreshToken/login')).toHaveLength(left);

  // The page around it signs in and out: the app offers neither, nor another password.
  const app = page.frames()[1]!;
  // frames()[0] is the page itself, so app is the frame within it. A goto on it moves the frame
  // alone and leaves the page around it standing.
  await app.goto('/more');
  const menu = app.getByRole('list', { name: 'More Section' });
  // Subscriptions has to be there first: in a menu that is not drawn yet, the count of zero below
  // would prove nothing.
  await expect(menu.getByRole('button', { name: 'Subscriptions' })).toBeVisible();
  await expect(menu.getByRole('button', { name: /^Log(in|out)$/ })).toHaveCount(0);
  const rail = app.getByRole('navigation', { name: 'Main' });
  await expect(rail.getByRole('link', { name: 'Subscriptions' })).toBeVisible();
  await expect(rail.getByText(/^Log(in|out)$/)).toHaveCount(0);
  await app.goto('/profile');
  await expect(app.getByRole('button', { name: 'Delete account' })).toBeVisible();
  await expect(app.getByRole('button', { name: 'Change password' })).toHaveCount(0);

  // Outside its frame the app is left like any other, and remembers nothing.
  await page.setViewportSize(PHONE);
  await page.goto('/more');
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect.poll(() => storedUser(page)).toBeNull();
  expect(await page.evaluate(() => localStorage.getItem('vantor:ssoEnabled'))).toBeNull();
});

test('the page may name whom its own server has signed in; a bare name signs nobody in', async ({ desktop: page, demo }) => {
  // Names a user in the HTML without any sign-in at the server before it.
  await page.route('**/more', async (route) => {
    const html = await (await route.fetch()).text();
    await route.fulfill({
      contentType: 'text/html',
      body: html.replace('<body>', '<body><div id="url-login" data-username="meera@example.com"></div>'),
    });
  });
  await page.goto('/more');
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect(await sent(demo, 'login/v2')).toEqual([]);
  expect(await storedUser(page)).toBeNull();

  const signInThere = async (username: string) => {
    await page.goto('/hosted/portal');
    await page.getByLabel('E-mail or phone number').fill(username);
    await page.getByLabel('Password').fill('secret1');
    await page.getByRole('button', { name: 'Sign in' }).click();
  };
  // Lena may have one device and Old phone already takes that place, so she is shown what to log
  // out instead of being let in.
  await signInThere(lena.username);
  await page.getByRole('button', { name: 'Log out Old phone' }).waitFor();
  await signInThere('meera@example.com');
  await expect.poll(() => storedUser(page), { timeout: 15000 }).toMatchObject({ username: 'meera@example.com' });
  await expect(page).toHaveURL(/\/$/);
});

test('the direct way to the single sign-on is none back, and a code leads in from there once', async ({ desktop: page, demo }) => {
  const loginConfiguration = { directSsoLogin: true };
  await demo.configure({ ssoLogin: { status: true, keycloak: { status: true } }, theme: { loginConfiguration } });
  // Gives the history an entry before the login. Going back from the sign-on has to end here, not
  // at /login, which would lead forward again.
  await page.goto('/search');
  await page.goto('/login');
  await expect(page.getByRole('button', { name: 'Sign in' })).toBeVisible();
  // Read while the sign-on's address is still open; comeBack has to bring the same state along
  // with the code.
  const state = new URL(page.url()).searchParams.get('state');
  await page.goBack();
  await expect(page).toHaveURL(/\/search$/);

  const reply = await fetch(`${demo.origin}/hosted/sso`, {
    method: 'POST',
    body: JSON.stringify({ username: 'meera@example.com', password: 'secret1' }),
  });
  const { refreshToken } = (await reply.json()) as { refreshToken: string };
  const comeBack = () => page.goto(`/search?code=${refreshToken}&state=${state}`);
  await comeBack();
  await expect.poll(() => storedUser(page)).toMatchObject({ username: 'meera@example.com' });
  await expect(page).toHaveURL(/\/search$/);
  // The app would write down again who is here.
  await page.goto('/sitemap.xml');
  // The sitemap has the app's origin and so its localStorage, but runs no app.
  await page.evaluate(() => localStorage.clear());
  // The same code and state a second time. With the storage emptied, a stored user could come from
  // this attempt alone.
  await comeBack();
  await expect(page.getByText('Unable to Login via SSO')).toBeVisible();
  expect(await storedUser(page)).toBeNull();
});
