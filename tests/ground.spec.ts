/*
 * Browser tests of the frame around the content: colours and tab texts from the configuration, the
 * hosts a first visit needs, dead addresses, a lost connection, foreign markup and frames, and the
 * end of a server. Nearly all of them prepare the back end through `demo`, then open a page and
 * look at what a viewer sees. A fault has to stand before the request that it is meant to meet,
 * and `heal` has to come before the retry. The last test starts a server of its own, because it
 * stops it.
 */
import { Demo, expect, test, scrollUntil } from './app';
import { startServer } from './startServer';

/**
 * Begins with the topmost element at the centre of the window and climbs through its parents to
 * the first one that paints a ground. The function runs inside the page, so it can use nothing
 * from the test around it.
 */
const background = (page: import('@playwright/test').Page) =>
  page.evaluate(() => {
    // The colour that a viewer sees in the middle of the page, whatever element paints it.
    let element = document.elementFromPoint(innerWidth / 2, innerHeight / 2) as Element | null;
    while (element) {
      const colour = getComputedStyle(element).backgroundColor;
      // An alpha of exactly 0 is passed over: `rgba(0, 0, 0, 0)` sends the search on to the
      // parent, while `rgba(0, 0, 0, 0.5)` would be returned.
      if (!/rgba\(.*, 0\)|transparent/.test(colour)) return colour;
      element = element.parentElement;
    }
    return '';
  });

test('the app takes its colours and texts from the configuration, and a changed one shows after a reload', async ({
  phone: page,
  demo,
}) => {
  // Between the two calls the second palette entry and the name of the home tab change. The entry
  // is expected as the ground of the page: `#102030` is 16, 32 and 48 in decimal.
  const patch = (ground: string, home: string) => ({
    theme: { palette: ['#9c0a00', ground, '#fefefe', '#ababab', '#06B2FF', '#fffefe'], iconText: { home, search: '' } },
  });
  await demo.configure(patch('#102030', 'Start'));
  await page.goto('/more');
  await expect(page.getByRole('tab', { name: 'Start' })).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Search' })).toBeVisible();
  await expect.poll(() => background(page)).toBe('rgb(16, 32, 48)');

  // Both text and colour differ from the first round, so neither check can pass on what was left
  // from before the reload.
  await demo.configure(patch('#203040', 'Home'));
  await page.reload();
  // Playwright refuses to judge a locator that matches several elements, so `last` settles on one
  // where more tabs bear the name.
  await expect(page.getByRole('tab', { name: 'Home' }).last()).toBeVisible();
  await expect.poll(() => background(page)).toBe('rgb(32, 48, 64)');
});

test('without a theme the built-in one shows', async ({ phone: page, demo }) => {
  await demo.configure({ theme: null });
  await page.goto('/more');
  for (const name of ['Home', 'Search', 'Reels', 'More']) await expect(page.getByRole('tab', { name })).toBeVisible();
  await expect.poll(() => background(page)).toBe('rgb(0, 0, 0)');
});

for (const timezoneId of ['Europe/Paris', 'America/New_York']) {
  test.describe(() => {
    // `test.use` holds for the whole block that it stands in, which is why each time zone gets a
    // block of its own.
    test.use({ timezoneId });
    test(`a first visit from ${timezoneId} needs no host but the one that serves the app`, async ({ phone: page, demo }) => {
      const hosts = new Set<string>();
      // Listening begins before the navigation, so that the very first request is counted too.
      page.on('request', (request) => void hosts.add(new URL(request.url()).host));
      await demo.forget();
      await page.goto('/');
      await expect(page.getByRole('tab', { name: 'Home' }).last()).toBeVisible();
      // Requests can follow after the tab is drawn, so the hosts are read once the network has
      // gone quiet.
      await page.waitForLoadState('networkidle');
      // Addresses such as `data:` have an empty host and are left out, as they ask nobody.
      expect([...hosts].filter((host) => host && host !== new URL(demo.origin).host)).toEqual([]);

      const asked = (await demo.requests()).filter(({ headers }) => headers['x-consumer'] === 'phone');
      // Without this check an empty list would skip the loop below and pass.
      expect(asked.length).toBeGreaterThan(0);
      for (const { headers, query } of asked) {
        expect(query.appId).toMatch(/^[0-9a-f]{24}$/);
        // Other headers may be there too. The id has to be the same in the header and in the
        // query.
        expect(headers).toMatchObject({ 'app-id': query.appId, 'x-platform': 'web', 'x-client-timestamp': expect.any(String) });
      }
    });
  });
}

test('a back end without channels, or in trouble, leaves the app usable', async ({ phone: page, demo }) => {
  // One round has a good answer with an empty list, the other a plain failure. Each round heals
  // its fault before the next is set.
  for (const fault of [{ body: { status: { code: 200, message: 'OK' }, data: [] } }, { status: 500 }]) {
    await demo.fault({ path: 'channels', ...fault });
    await page.goto('/');
    await page.getByRole('tab', { name: 'More' }).click({ timeout: 20000 });
    await expect(page).toHaveURL(/\/more$/);
    await demo.heal();
  }
});

test('an address that leads nowhere says so and leads home', async ({ desktop: page, demo }) => {
  // A page that the customer has and hasn't written yet is no such address.
  await demo.configure({ aboutUs: null });
  await page.goto('/about-us');
  await expect(page.getByText('No Content Available')).toBeVisible();
  for (const address of ['/not-found', '/no/such/page', '/nonsense']) {
    await page.goto(address);
    // The address is handed over as a message, so that a failure tells which of the three it was.
    await expect(page.getByText('404'), address).toBeVisible();
    await expect(page.getByText('Page Not Found')).toBeVisible();
    await expect(page).toHaveURL(new RegExp(`${address}$`));
  }
  await page.getByRole('button', { name: 'Go to Home' }).click();
  await expect(page).toHaveURL(/\/$/);
});

test('a lost connection shows, and its return brings the page from before back', async ({ phone: page, context }) => {
  await page.goto('/more');
  await expect(page.getByRole('tab', { name: 'More' })).toBeVisible();

  // A break of one second may leave no trace. `toHaveCount(0)` passes as soon as nothing is there,
  // so the fixed wait gives a late notice time to appear first.
  await context.setOffline(true);
  await page.waitForTimeout(1000);
  await context.setOffline(false);
  await page.waitForTimeout(3000);
  await expect(page.getByText('No Internet !')).toHaveCount(0);
  await expect(page.getByText('You are back online')).toHaveCount(0);

  // This time the connection stays away until the notice is there.
  await context.setOffline(true);
  await expect(page.getByText('You are not connected to internet')).toBeVisible();
  await expect(page.getByText('No Internet !')).toBeVisible();
  await context.setOffline(false);
  await expect(page.getByText('You are back online')).toHaveCount(1);
  await expect(page.getByText('No Internet !')).toBeHidden();
  await expect(page).toHaveURL(/\/more$/);

  // On home too the viewer finds what they had chosen there.
  await page.getByRole('tab', { name: 'Home' }).click();
  await page.getByLabel('Channels').getByText('Kids', { exact: true }).click();
  const row = page.getByText('Stories with animals');
  await expect(row).toBeVisible();
  // The notice has no tabs, and home would have more room under it than it can fill at its end.
  const place = async () => (await row.boundingBox())!.y;
  const start = await place();
  // Scrolls until the row stands higher than at the start and half a second moves it no further,
  // which is taken as the end of home.
  await scrollUntil(page, 500, async () => {
    const before = await place();
    await page.waitForTimeout(500);
    return before < start && (await place()) === before;
  });
  const end = await place();
  await context.setOffline(true);
  await expect(page.getByText('No Internet !')).toBeVisible();
  // Leaves time for a late shift before the place is measured, here and again after the return.
  await page.waitForTimeout(500);
  expect(await place()).toBe(end);
  await context.setOffline(false);
  await expect(page.getByText('No Internet !')).toBeHidden();
  await page.waitForTimeout(500);
  expect(await place()).toBe(end);
});

test('what a configuration says can not become markup of the page', async ({ phone: page, demo }) => {
  // The name tries to close a script element and a quoted attribute. Taken as markup, either part
  // could set `harmed` on the window.
  await demo.configure({ displayAppName: '</script><script>window.harmed=1</script>"><img src=x onerror="harmed=1">' });
  await page.goto('/more');
  await expect(page.getByRole('tab', { name: 'More' })).toBeVisible();
  expect(await page.evaluate(() => (window as { harmed?: number }).harmed)).toBeUndefined();
});

test('an app whose configuration does not come says so, and can be had again', async ({ phone: page, demo }) => {
  await demo.fault({ path: 'yox-config', status: 503 });
  // Under its usual name the page server remembers the app's last configuration.
  await page.goto(demo.otherOrigin);
  const again = page.getByRole('button', { name: 'Try again' });
  await expect(again).toBeVisible();
  await demo.heal();
  await again.click();
  await expect(page.getByRole('tab', { name: 'Home' }).last()).toBeVisible();
});

test("a customer's own page is fetched when it opens, and runs apart from the app", async ({ phone: page, demo }) => {
  // Reading `localStorage` throws in a frame without an origin of its own to share. "Few"
  // therefore turns into "many" only if the script runs and is kept apart from the app's storage.
  const script = 'try { localStorage; } catch { document.querySelector("b").textContent = "many"; }';
  await demo.configure({ aboutUs: `<p style="background: white; color: rgb(1, 2, 3)">We are <b>few</b></p><script>${script}</script>` });
  await page.goto('/more');
  // The app is open already, so this fault meets the request that opening the page makes.
  await demo.fault({ path: 'yox-config', status: 503 });
  await page.getByText('About Us').click();
  await expect(page.getByText('This page could not be loaded.')).toBeVisible();
  await demo.heal();
  await page.getByRole('button', { name: 'Try again' }).click();
  const said = page.frameLocator('iframe').getByText('We are many');
  await expect(said).toBeVisible();
  // It was written for another ground.
  await expect(said).not.toHaveCSS('color', 'rgb(1, 2, 3)');
  await expect(said).toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
});

test('what stands in a frame stays there, and nobody else puts the app in one', async ({ desktop: page, demo, context }) => {
  // Answers for the outside host within the test. Its button tries to send the whole window
  // elsewhere.
  await context.route('https://outside.example/**', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: '<button onclick="try { top.location = `https://evil.example/` } catch {}">Win</button>',
    }),
  );
  await demo.configure({ theme: { screens: { iframe: true }, urls: { iframe: 'https://outside.example/' }, iframeScreenConfig: null } });
  await page.goto('/~/thirdParty');
  await page.frameLocator('iframe').getByRole('button', { name: 'Win' }).click();
  // A navigation that got through would need a moment to change the address.
  await page.waitForTimeout(500);
  expect(page.url()).toBe(`${demo.origin}/~/thirdParty`);

  await page.goto(`${demo.otherOrigin}/hosted/about`);
  // The wait is set up before the frame is added, or the browser's message could be missed.
  const refused = page.waitForEvent('console', (message) => message.text().includes('frame-ancestors'));
  await page.evaluate(
    (address) => document.body.append(Object.assign(document.createElement('iframe'), { src: address })),
    `${demo.origin}/more`,
  );
  await refused;
});

test('a server that is told to end sends first what it has been asked for', async () => {
  const { origin, stop } = await startServer();
  // The configuration takes 1000 ms and `stop` comes after about 300, so the page is still being
  // prepared when the server is told to end.
  await new Demo(origin).fault({ path: 'yox-config', delay: 1000 });
  const asked = fetch(origin);
  await new Promise((resolve) => setTimeout(resolve, 300));
  stop();
  const page = await asked;
  expect([page.status, await page.text()]).toEqual([200, expect.stringContaining('__CONFIG__')]);
  // A refused connection makes `fetch` reject, which is turned into a value that can be polled
  // for.
  await expect.poll(() => fetch(origin).catch(() => 'gone')).toBe('gone');
});
