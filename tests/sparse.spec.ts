/*
 * Walks the main paths, from watching to paying, with the fixture's sparse option on, so that the
 * app has to manage with little. There is no prepare here: the accounts, theme and labels are
 * those of the demo itself, which is why the login form is filled in by other names than in
 * signInSteps.
 */
import { expect, test } from './app';

// A customer who has switched nothing on, with a back end that leaves out whatever it may.
test.use({ sparse: true });

test('from home to a film, to what is like it, and into the player', async ({ desktop: page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Sunday Aunties' }).first().click();
  await expect(page.getByRole('heading', { name: 'Sunday Aunties' })).toBeVisible();
  await expect(page.getByRole('heading', { name: /^More from/ })).toBeVisible();
  await page.getByRole('button', { name: 'Play video' }).click();
  await expect(page).toHaveURL(/\/watch\/sunday-aunties\//);
  const film = page.frameLocator('iframe').locator('video');
  // A time above 0.5 seconds that the video reaches by itself shows that it plays and has not
  // merely loaded.
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0.5);
});

test('news have a small sign where the customer has none of its own', async ({ phone: page, demo }) => {
  const news = (await demo.records<{ _id: string; name: string }>('playlists')).find(({ name }) => name === 'Live, and this morning')!;
  // Puts every channel on this one playlist, so that its news cards are what the home page has to
  // show.
  for (const { _id } of await demo.records<{ _id: string }>('channels')) await demo.put('channels', _id, { playlists: [news._id] });
  await page.goto('/');
  // The first cards are of what is live.
  await page.getByRole('button', { name: /Film festival moves/ }).scrollIntoViewIfNeeded();
  const sign = page.getByLabel('Video badge').last();
  await expect(sign).toBeVisible();
  // In pixels. The sign must stay small although no size or picture comes from the customer.
  expect((await sign.boundingBox())!.height).toBeLessThan(30);
});

test('somebody signs in, buys a package and writes a name', async ({ phone: page, demo }) => {
  await page.goto('/login');
  const next = page.getByRole('button', { name: 'Next', exact: true });
  await page.getByPlaceholder('Email/Phone').fill('asha@example.com');
  await next.click();
  await page.getByRole('textbox', { name: 'Password' }).fill('secret1');
  await next.click();
  // Either home or a channel's page will do as the place after the sign-in.
  await expect(page).toHaveURL(/\/(channel\/.*)?$/);

  await page.goto('/packages');
  await page.getByText('Weekend Pass').click();
  await page.getByRole('button', { name: 'Buy Now' }).click();
  await page.getByRole('button', { name: /^Buy now for/ }).click();
  await page.getByRole('dialog', { name: 'checkout' }).getByRole('button', { name: 'Pay', exact: true }).click();
  // The payment is awaited at the back end first, then the button that follows from it.
  await expect.poll(async () => (await demo.payments()).length).toBe(1);
  await expect(page.getByRole('button', { name: 'Purchased', exact: true })).toBeVisible();

  await page.goto('/profile');
  const name = page.getByLabel('Name', { exact: true });
  await name.fill('Asha of the Sea');
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect(page.getByText('Profile Updated Successfully')).toBeVisible();
  // Loads the profile anew, so the name has to come from what was saved and not from the field
  // just filled.
  await page.goto('/profile');
  await expect(name).toHaveValue('Asha of the Sea');
});
