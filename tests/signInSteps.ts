import type { Page } from '@playwright/test';
import { askAsApp, expect, type Demo } from './app';

const CODE = '1234';
const id = (number: number) => String(number).padStart(24, 'a');

export interface Account {
  _id: string;
  username: string;
  [field: string]: unknown;
}

export const asha: Account = {
  _id: id(1),
  username: 'asha.test@example.com',
  name: 'Asha',
  password: 'secret1',
  verified: true,
  status: 1,
};
/** Has never chosen a password. */
export const cody: Account = { _id: id(2), username: 'cody@example.com', name: 'Cody', verified: true, status: 1 };
export const device = (number: number, deviceName: string) => ({
  _id: id(number),
  deviceName,
  deviceType: 'Android',
  createdAt: '2026-01-05T10:00:00.000Z',
  status: 1,
});
export const lena: Account = {
  ...asha,
  _id: id(3),
  username: 'lena@example.com',
  name: 'Lena',
  maxDevices: 1,
  devices: [device(7, 'Old phone')],
};
/** Comes after the others. */
export const ben: Account = { ...asha, _id: id(4), username: 'ben@example.com', name: 'Ben' };

/** What each journey begins with: these people, and a theme that asks them nothing else. */
export async function prepare({ demo }: { demo: Demo }) {
  await demo.configure({
    theme: {
      loginMethod: 'loginWithPassword',
      signUpTandC: false,
      iconText: { myList: 'My List' },
      screens: { more: true, home: true, myList: true, languages: null, tellUsMore: null },
    },
  });
  for (const account of [asha, cody, lena, ben]) await demo.put('users', account._id, account);
}

export const field = (page: Page) => page.getByLabel('Enter Phone Number or Email ID');
export const alert = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });

export async function giveName(page: Page, { username }: Account) {
  await field(page).fill(username);
  await page.keyboard.press('Enter');
}

export async function givePassword(page: Page, password = 'secret1') {
  await page.getByLabel('Enter Password', { exact: true }).fill(password);
  await page.keyboard.press('Enter');
}

/** As a phone does it: the first box has the focus, and each digit leads to the next one. */
export const giveCode = async (page: Page, code = CODE) => {
  await expect(page.getByLabel('Digit 1')).toBeFocused();
  await page.keyboard.type(code);
};

export async function signIn(page: Page, account: Account) {
  await page.goto('/more');
  await page.getByRole('button', { name: 'Login' }).last().click();
  await giveName(page, account);
  await givePassword(page);
  await expect(page.getByRole('button', { name: 'Logout' }).last()).toBeVisible();
  // The page is back before its address is: a reload in between would load another one.
  await expect(page).toHaveURL(/\/more$/);
}

/** The provider's window. The browser of the tests thinks that each of its pages has the focus: this one loses it by the press. */
export async function openProvider(page: Page, provider: 'Google' | 'Facebook') {
  await page.evaluate(() => addEventListener('click', () => void (document.hasFocus = () => false), { capture: true, once: true }));
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: `Sign In With ${provider}` }).click();
  return opened;
}

export async function chooseAt(page: Page, provider: 'Google' | 'Facebook', choice: string | RegExp) {
  await (await openProvider(page, provider)).getByRole('button', { name: choice }).click();
}

export const storedUser = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('vantor-secure:user') ?? 'null') as { _id: string } | null);

/** The back end has forgotten the login. */
export async function forgetLogin(page: Page, demo: Demo) {
  const [device, user, token] = await page.evaluate(() =>
    ['vantor:deviceId', 'vantor-secure:user', 'vantor-secure:authorization'].map((key) => JSON.parse(localStorage.getItem(key)!)),
  );
  await askAsApp(demo, 'DELETE', `ott/users/devices/${device}/user/${user._id}`, { token });
}
export const sent = async (demo: Demo, path: string) => (await demo.requests()).filter((request) => request.path.includes(path));
