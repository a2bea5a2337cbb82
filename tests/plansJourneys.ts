/*
 * Holds the records and page steps from which a test of buying a plan is put together. signIn
 * stores the buyer and signs in, and openPlans stores the package and its film, opens the film's
 * page and presses play. After that, chooseRegion, press, fillAddress and total work inside the
 * Payment dialog, which is looked up afresh for each use. They find nothing before openPlans has
 * run.
 */
import type { Page } from '@playwright/test';
import { signInAs, type Demo } from './app';

/**
 * Pads on the left to 24 characters, so id(3) is 23 times b followed by 3.
 */
export const id = (number: number) => String(number).padStart(24, 'b');
const donor = { _id: id(1), username: 'donor@example.com', name: 'Asha Verrin', password: 'secret1', verified: true, status: 1 };

export const film = { _id: id(2), title: 'The Last Ferry', type: 'video', isVideoFree: false, SVOD: true, packageIds: [id(3)] };
const regions = [
  { regionId: 'in', regionName: 'India', regionType: 'country', countries: ['India'], currency: 'INR', value: 499, usdValue: 9 },
  { regionId: 'all', regionName: 'Everywhere', regionType: 'global', countries: [], currency: 'INR', price: 999, usdValue: 19 },
];
export const world = {
  _id: id(3),
  name: 'World',
  validity: 30,
  price: 499,
  currency: 'INR',
  status: 1,
  isGeoRestricted: true,
  payments: regions,
};

export async function signIn(page: Page, demo: Demo, more: object = {}) {
  await demo.put('users', donor._id, { ...donor, ...more });
  await signInAs(page, demo, donor.username, donor.password);
}

export const says = (page: Page, text: string) => page.getByRole('alert').filter({ hasText: text });
export const checkout = (page: Page) => page.getByRole('dialog', { name: 'Payment' });
export const press = (page: Page, name: string) => checkout(page).getByRole('button', { name, exact: true }).click();

/** From the page of a film that nobody has paid for. */
export async function openPlans(page: Page, demo: Demo) {
  await demo.put('packages', world._id, world);
  await demo.put('content', film._id, film);
  await page.goto(`/content/x/v-${film._id}-x`);
  await page.getByRole('button', { name: 'Play video' }).click();
}

export async function chooseRegion(page: Page, name: string) {
  // The button is found whether it still asks for a region or already shows the name of one.
  await checkout(page)
    .getByRole('button', { name: /^(Select Region|India|Everywhere)$/ })
    .click();
  await checkout(page).getByRole('radio', { name }).click();
}

/**
 * Steps up from the label to its parent, so the text holds label and sum together, as in "TotalINR
 * 1179".
 */
export const total = (page: Page) => checkout(page).getByText('Total').locator('..');

/**
 * Reads the payments once and does not wait, so call it after the page has confirmed the purchase.
 */
export const charges = async (demo: Demo) => (await demo.payments()).map(({ amount, currency }) => `${currency} ${amount}`);

export const atGateway = (page: Page, answer: 'Pay' | 'Close') =>
  page
    .getByRole('dialog', { name: /checkout$/ })
    .getByRole('button', { name: answer })
    .click();

export async function fillAddress(page: Page, address: Record<string, string>) {
  for (const [hint, value] of Object.entries(address)) await checkout(page).getByPlaceholder(hint, { exact: true }).fill(value);
}
