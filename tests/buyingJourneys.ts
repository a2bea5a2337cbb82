import type { Page, Route } from '@playwright/test';
import { DESKTOP, expect, PHONE, signInAs, type Demo } from './app';

const id = (number: number) => String(number).padStart(24, 'c');
const pack = (number: number, name: string, value: number, more: object = {}) => ({
  _id: id(number),
  name,
  description: 'Everything\nAt once',
  validity: 30,
  days: 30,
  status: 1,
  // What counts is the row.
  price: 0,
  payments: [
    { currency: 'INR', value },
    { currency: 'USD', value: 9, country: 'others' },
  ],
  ...more,
});
export const gold = pack(1, 'Gold', 499);
export const silver = pack(2, 'Silver', 199);
export const film = {
  _id: id(9),
  title: 'The Locked Room',
  type: 'video',
  SVOD: true,
  packageIds: [gold._id, silver._id],
  videoMetadata: { duration: 600 },
  webhookResponse: { accessUrl: '/media/streams/quiet-orbit/hls/playlist.m3u8' },
};

export const SIZES = { phone: PHONE, desktop: DESKTOP };

/** Two packages, a film that only they open, and a viewer who has neither. */
export async function openShop(page: Page, demo: Demo, configuration: { gatewayName?: string; theme?: object } = {}) {
  for (const { _id } of await demo.records<{ _id: string }>('packages')) await demo.remove('packages', _id);
  for (const item of [gold, silver]) await demo.put('packages', item._id, item);
  await demo.put('content', film._id, film);
  await demo.configure({ gatewayName: 'Razorpay', internationalGatewayName: 'Razorpay', ...configuration });
  await signInAs(page, demo);
}

const playButton = (page: Page) => page.getByRole('button', { name: 'Play video' });
export const checkout = (page: Page) => page.getByRole('dialog', { name: 'Payment', exact: true });

export async function openCheckout(page: Page) {
  await page.goto(`/content/the-locked-room/v-${film._id}-x`);
  await playButton(page).click();
  await expect(checkout(page)).toBeVisible();
}

/** From the theme's usual list of options to the gateway. */
export async function buy(page: Page, name = 'Gold') {
  await openCheckout(page);
  await choose(page, name);
}

export async function choose(page: Page, name: string) {
  await page.getByRole('button', { name }).click();
  await page.getByRole('button', { name: 'Buy ticket for' }).click();
}

/** The back end does what it was asked to, and the connection breaks before it can say so. */
export async function loseAnswer(route: Route) {
  await route.fetch();
  await route.abort();
}

/** On the gateway's own sheet; a message of the app may have a "Close" too. */
export const press = (page: Page, name: 'Pay' | 'Refuse' | 'Close') =>
  page.getByRole('dialog', { name: 'checkout' }).getByRole('button', { name, exact: true }).click();

/** Who has the package. */
export async function holdersOf(demo: Demo, { _id }: { _id: string }) {
  const accounts = await demo.records<{ username: string; packages?: { pkgId: string }[] }>('users');
  return accounts.filter(({ packages }) => packages?.some(({ pkgId }) => pkgId === _id)).map(({ username }) => username);
}

/** The film plays, and exactly this was paid for it. */
export async function expectBought(page: Page, demo: Demo, charge: { gateway?: string; amount: number; currency?: string }) {
  await expect(page.getByText(/^(Gold|Silver|The Locked Room): Purchase Successful ?!!$/)).toBeVisible();
  await expect(checkout(page)).toBeHidden();
  expect(await demo.payments()).toMatchObject([charge]);
  await playButton(page).click();
  const bought = page.frameLocator('iframe[title]').locator('video');
  await expect.poll(() => bought.evaluate(({ currentTime }: HTMLVideoElement) => currentTime)).toBeGreaterThan(0);
}

/** No word of success, nothing in the way, and the film still has to be bought. */
export async function expectNothingBought(page: Page) {
  await expect(checkout(page)).toBeHidden();
  await expect(page.getByText(/Successful/)).toBeHidden();
  await playButton(page).click();
  await expect(checkout(page)).toBeVisible();
  await expect(page.getByRole('button', { name: 'Gold' })).toBeVisible();
}
