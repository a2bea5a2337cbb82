/*
 * Tests that run with the android device setting: a birthday picker, the older sign-in screens,
 * and an offered update. The older screens are reached through the preview parameter of the login
 * address, and the theme decides which steps they have. Settings and session entries must
 * therefore be in place before goto loads the page. Results are read from the page, from the back
 * end's records or, after signing in, from the user that the browser stores.
 */
import { expect, signInAs, test } from './app';
import { openProvider, storedUser } from './signInSteps';

test.use({ device: 'android' });

test('a birthday is chosen from day, month and year', async ({ phone: page, demo }) => {
  await signInAs(page, demo);
  await page.goto('/profile');
  await page.getByRole('button', { name: 'D.O.B' }).click();
  await page.getByRole('button', { name: 'Year 1993' }).click();
  await page.getByRole('button', { name: 'Month Jan' }).click();
  await page.getByRole('button', { name: 'Day 31' }).click();
  // That month has no such day.
  await page.getByRole('button', { name: 'Month Feb' }).click();
  // The 31 chosen under January is carried into February, and 1993 was no leap year, so the picker
  // has to settle on 28. Plain date arithmetic would roll 31 February over to 3 March.
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await page.getByRole('button', { name: 'Save', exact: true }).click();
  await page.getByRole('button', { name: 'Yes', exact: true }).click();
  await expect(page.getByText('Profile Updated Successfully')).toBeVisible();
  const asha = (await demo.records<{ username: string; dob: string }>('users')).find(({ username }) => username === 'asha@example.com')!;
  expect(asha.dob).toBe('1993-02-28T00:00:00.000Z');
});

test('the older sign-in leads through its steps on one screen', async ({ phone: page, demo }) => {
  // The list of adverts is empty while adverts are switched on, and the test advert is expected
  // all the same.
  await demo.configure({ adMobs: [], theme: { screens: { admobAds: true } } });
  await page.goto('/login?preview=older-login');
  await expect(page.getByText('Test advert')).toBeVisible();
  const field = page.getByPlaceholder(/email/i);
  await page.getByRole('button', { name: 'Next' }).last().click();
  await expect(page.getByRole('alert').filter({ hasText: 'Provide Email' })).toBeVisible();
  await field.fill('asha@example.com');
  await page.keyboard.press('Enter');
  await expect(page.getByText('asha....@example.com')).toBeVisible();

  const password = page.getByLabel('Password', { exact: true });
  await password.fill('wrong password');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('alert').filter({ hasText: 'Wrong Password!' })).toBeVisible();
  await page.getByRole('button', { name: 'Forgot Password' }).click();
  // Filled but not sent. The next fill replaces the whole value, so letters from this try must not
  // disturb the code 1234.
  await page.getByPlaceholder('Enter OTP').fill('12a');
  await page.getByPlaceholder('Enter OTP').fill('1234');
  await page.keyboard.press('Enter');
  await page.getByPlaceholder('New Password').fill('newer1');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Password updated successfully!')).toBeVisible();
  await expect(page).toHaveURL(/\/$/);
});

test('the older sign-in takes a code alone', async ({ phone: page, demo }) => {
  // With this method no password is asked for: the code follows directly after the address.
  await demo.configure({ theme: { loginMethod: 'loginWithOTP' } });
  await page.goto('/login?preview=older-login');
  await page.getByPlaceholder(/email/i).fill('asha@example.com');
  await page.keyboard.press('Enter');
  const code = page.getByPlaceholder('Enter OTP');
  for (const [typed, answer] of [
    ['', 'OTP is required!'],
    ['9999', 'Wrong OTP'],
  ]) {
    await code.fill(typed!);
    // Pressed on the field itself, which gives it the focus first, also when it was left empty.
    await code.press('Enter');
    await expect(page.getByRole('alert').filter({ hasText: answer }).first()).toBeVisible();
  }
  await code.fill('1234');
  await code.press('Enter');
  // The user is stored some time after the key was pressed, so the check is repeated until it
  // holds.
  await expect.poll(() => storedUser(page)).toMatchObject({ username: 'asha@example.com' });
});

test('the other older sign-in screens still open', async ({ phone: page }) => {
  await page.goto('/login?preview=older-otp');
  await expect(page.getByText('Account Verification')).toBeVisible();
  // Accepts 50 to 59 seconds, which leaves a slow run ten seconds to catch the countdown.
  await expect(page.getByText(/^Resend OTP in 5\d seconds$/)).toBeVisible();
  await page.goto('/login?preview=fixed-login');
  await expect(page.getByText("Let's Get Started")).toBeVisible();
  await expect(page.getByRole('button', { name: 'Sign In With Google' })).toContainText('Sign In...');
  await expect(await openProvider(page, 'Google')).toHaveURL(/google/i);
});

test('an update that is offered lies over the app until it is answered', async ({ phone: page, demo }) => {
  await demo.configure({ theme: { inAppUpdate: true } });
  // Runs before the page's own scripts, so the entry exists when the app first looks for it.
  await page.addInitScript(() => sessionStorage.setItem('vantor:update', '1'));
  await page.goto('/more');
  const offer = page.getByRole('dialog', { name: 'Time to Update' });
  await expect(offer).toBeFocused();
  for (let press = 0; press < 4; press += 1) {
    await page.keyboard.press('Tab');
    expect(await offer.evaluate((node) => [node, document.body].some((place) => place.contains(document.activeElement)))).toBe(true);
    await expect(page.getByRole('tab', { name: 'Home' })).not.toBeFocused();
  }
  // Going back answers the offer and nothing more: the address stays at /more.
  await page.goBack();
  await expect(offer).toHaveCount(0);
  await expect(page).toHaveURL(/\/more$/);
});
