/*
 * Follows the end of a session from all sides: asked for by the viewer, without a connection, by a
 * closed account, from another tab and from another device. Tabs of one context share their
 * storage and stand for one device, while a context of its own stands for another. The tests
 * compare what the page shows, what its storage keeps and which requests the back end has had.
 * Several of them break the back end with demo.fault and mend it with demo.heal, so the order of
 * these calls decides what is tested.
 */
import type { Browser, Page } from '@playwright/test';
import { DESKTOP, expect, PHONE, signInAs, test } from './app';
import { asha, device, prepare, sent, signIn, storedUser } from './signInSteps';

test.beforeEach(prepare);

test('signing out asks first, says so once, and leaves nothing of the user', async ({ phone: page, demo }) => {
  await signIn(page, asha);
  // The device is the viewer's own, whatever the back end makes of it.
  await demo.fault({ method: 'DELETE', path: 'ott/users/devices', status: 500 });
  await page.getByRole('button', { name: 'Logout' }).last().click();
  await expect(page.getByText('Are you sure you want to logout')).toBeVisible();
  // The question alone must change nothing: after No the user is still stored.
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
  // Sets the record of requests back, so that the counts below tell of the new visit and not of
  // the refused attempts.
  await demo.forget();
  await page.goto('/more');
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();
  await expect.poll(async () => (await sent(demo, 'ott/users/devices')).length).toBe(1);
  await page.waitForLoadState('networkidle');
  // Of all requests in that visit, just the sign-out of the device may still carry the former
  // user's authorization.
  const named = (await demo.requests()).filter(({ headers }) => headers.authorization);
  expect(named.map(({ method }) => method)).toEqual(['DELETE']);
  // Both storages as one text: a trace of the id would be found under whatever key it lies.
  const left = await page.evaluate(() => JSON.stringify({ ...localStorage, ...sessionStorage }));
  expect(left).not.toContain(asha._id);
});

test('signing out needs no connection, not even in the first moments', async ({ phone: page, context }) => {
  await signIn(page, asha);
  // With 'commit' the reload returns as soon as the new document begins to arrive, so the press
  // falls into the app's first moments.
  await page.reload({ waitUntil: 'commit' });
  await page.getByRole('button', { name: 'Logout' }).last().click();
  // Cut off between the question and the answer: all that Yes needs has to be there already.
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect.poll(() => storedUser(page)).toBeNull();
  await context.setOffline(false);
  // Online again, the app must not bring the user back.
  await page.goto('/more');
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();
});

test('trouble of the back end signs nobody out; an account that is closed is', async ({ phone: page, demo }) => {
  await signIn(page, asha);
  await demo.fault({ method: 'GET', path: `ott/users/${asha._id}`, status: 500 });
  await page.reload();
  await expect(page.getByRole('button', { name: 'Logout' }).last()).toBeVisible();
  // Lets the failed request and whatever follows it come to rest, since a user signed out late
  // would otherwise be missed.
  await page.waitForLoadState('networkidle');
  expect(await storedUser(page)).not.toBeNull();

  await demo.heal();
  // The other accounts of these journeys have status 1. This time the back end answers properly,
  // and its answer ends the session.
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
  // The other tab tells the back end, and may do so last.
  await expect.poll(async () => (await demo.requests()).some(({ method }) => method === 'DELETE')).toBe(true);
  // Must come after the DELETE has been seen. That request carries an authorization, and arriving
  // later it would spoil the last check.
  await demo.forget();
  await page.bringToFront();
  // Makes this tab ask for something. One request has to be there before the check, as a silent
  // tab would pass it too.
  await page.getByRole('tab', { name: 'Kids' }).click();
  await expect.poll(async () => (await demo.requests()).length).toBeGreaterThan(0);
  expect((await demo.requests()).filter(({ headers }) => headers.authorization)).toEqual([]);
});

/**
 * A new context has a storage of its own and so counts as another device. Being made by hand, it
 * needs the base address for paths such as /more, and the caller has to close it.
 */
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
  // Room for both devices; this test is not about the limit.
  await demo.put('users', asha._id, { maxDevices: 5 });
  await signIn(page, asha);
  // Breaks the connection once, so that the news of the sign-out has to come by one made
  // afterwards.
  await context.setOffline(true);
  await context.setOffline(false);

  const other = await anotherBrowser(browser, demo.origin);
  await signIn(other, asha);
  await other.getByRole('button', { name: 'User Devices' }).last().click();
  await expect(other.getByText('Current device')).toHaveCount(1);
  // A click needs exactly one match, so this also shows that the current device has no such button
  // of its own.
  await other.getByRole('button', { name: /^Log out/ }).click();
  await expect(other.getByRole('button', { name: /^Log out/ })).toHaveCount(0);

  // Nobody has touched this page since: it has to learn of its sign-out by itself.
  await expect(page.getByText('User Logged Out Successfully')).toHaveCount(1);
  await expect(page).toHaveURL(/\/$/);
  expect(await storedUser(page)).toBeNull();
  await other.context().close();
});

test('a refused sign-out of another device leaves it in the list; where there are none, nothing has failed', async ({
  desktop: page,
  demo,
  context,
}) => {
  // Two devices to be listed, and one with status 0 that must not appear.
  await demo.put('users', asha._id, {
    maxDevices: 5,
    devices: [device(9, 'Tablet'), device(8, 'Television'), { ...device(7, 'Sold laptop'), status: 0 }],
  });
  await signIn(page, asha);
  await page.goto('/devices-list');
  // A second tab that is not reloaded: Television has to vanish there as well when the first tab
  // removes it.
  const beside = await context.newPage();
  await beside.goto('/devices-list');
  await expect(beside.getByText('Television')).toBeVisible();
  await expect(beside.getByText('Sold laptop')).toHaveCount(0);
  await page.getByRole('button', { name: 'Log out Television' }).click();
  await expect(beside.getByText('Television')).toHaveCount(0);
  await expect(page.getByText('Television')).toHaveCount(0);
  await expect(beside.getByText('Tablet')).toBeVisible();
  await beside.close();

  // Refuses one request only. The device must stay in the list, as the back end still has it.
  await demo.fault({ method: 'DELETE', path: 'ott/users/devices', status: 403, times: 1 });
  const remove = page.getByRole('button', { name: 'Log out Tablet' });
  // A window in which the list has little room beside the menu.
  await page.setViewportSize({ width: 820, height: 1180 });
  // A ratio of 1 asks for the whole button; one that is partly cut off would fail.
  await expect(remove).toBeInViewport({ ratio: 1 });
  await remove.click();
  await expect(page.getByText('Something went wrong. Try again.')).toBeVisible();
  await expect(page.getByText('Tablet')).toBeVisible();

  await demo.fault({ path: 'ott/users/devices/user', status: 500 });
  await page.reload();
  await expect(page.getByText('The devices could not be loaded.')).toBeVisible();
  await demo.heal();
  // An answer with an empty list, in contrast to the failure before it: the viewer is told that
  // there are no devices, not that loading went wrong. The heal above takes the failure away
  // first.
  await demo.fault({ path: 'ott/users/devices/user', body: { status: { code: 200, message: 'OK' }, data: [] } });
  await page.reload();
  await expect(page.getByText('No devices here')).toBeVisible();
});

test('whoever comes back to a tab finds what they have done in another one', async ({ desktop: page, demo, context }) => {
  const film = (await demo.records<{ _id: string; isReel?: boolean; type?: string }>('content')).find(
    ({ isReel, type }) => !isReel && type === 'video',
  )!;
  const address = `/content/-/v-${film._id}-x`;
  await signInAs(page, demo, asha.username);
  await page.goto(address);
  // Both buttons in the state they have after the press, so finding them means that the mark has
  // been taken over.
  const marks = (tab: Page) => [tab.getByRole('button', { name: 'My List', pressed: true }), tab.getByRole('button', { name: /^Unlike/ })];
  await expect(page.getByRole('button', { name: /^Like/ })).toBeVisible();
  /** The browser of the tests shows all of its tabs at once. */
  const turn = (state: string) =>
    page.evaluate((visibilityState) => {
      // Without configurable the second call, for 'visible', would throw. The event is sent by
      // hand because setting the property raises none.
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await turn('hidden');

  const other = await context.newPage();
  await other.goto(address);
  await other.getByRole('button', { name: 'My List' }).last().click();
  await other.getByRole('button', { name: /^Like/ }).click();
  for (const button of marks(other)) await expect(button.last()).toBeVisible();
  // The page is not reloaded: its return to view is what makes it catch up.
  await turn('visible');
  for (const button of marks(page)) await expect(button.last()).toBeVisible();
});

test('a page that the browser has kept comes back as it was, for whoever is signed in by then', async ({ playwright, demo }) => {
  // The browser of the other journeys keeps none.
  const browser = await playwright.chromium.launch({
    executablePath: process.env.CHROMIUM_PATH,
    ignoreDefaultArgs: ['--disable-back-forward-cache'],
    args: ['--no-sandbox'],
  });
  const context = await browser.newContext({ viewport: PHONE, baseURL: demo.origin });
  const page = await context.newPage();
  // Leaves for another origin, lets something happen meanwhile and goes back. The mark on the body
  // is set once, by script, so it is there afterwards only if the very same document returns. The
  // timeout lets evaluate finish before the navigation takes its page away.
  const leaveAnd = async (meanwhile?: () => Promise<void>) => {
    await page.goto(`${demo.otherOrigin}/sitemap.xml`);
    await meanwhile?.();
    await page.evaluate(() => void setTimeout(() => history.back()));
    await expect(page.locator('body')).toHaveAttribute('data-left', 'once');
  };
  const logout = (tab: Page) => tab.getByRole('button', { name: 'Logout' }).last();
  await signInAs(page, demo, asha.username);
  // Listens before the page is opened, so that the line cannot be missed. The page is thus left
  // with its socket already connected.
  const connected = page.waitForEvent('console', (line) => line.text().includes('socket connected'));
  await page.goto('/more');
  await connected;
  await page.evaluate(() => void (document.body.dataset.left = 'once'));
  await leaveAnd();
  await expect(logout(page)).toBeVisible();

  // The kept page still shows Asha signed in when it returns, and has to notice that the storage
  // says otherwise.
  await leaveAnd(async () => {
    const other = await context.newPage();
    await other.goto('/more');
    await logout(other).click();
    await other.getByRole('button', { name: 'Yes', exact: true }).click();
    await expect.poll(() => storedUser(other)).toBeNull();
    await other.close();
  });
  await expect(page.getByRole('button', { name: 'Login' }).last()).toBeVisible();

  // The tab opened here stays open; closing the browser ends it.
  await leaveAnd(async () => signInAs(await context.newPage(), demo, asha.username));
  await expect(logout(page)).toBeVisible();
  await browser.close();
});
