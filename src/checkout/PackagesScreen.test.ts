/*
 * Drives the packages screen through reading, buying, cancelling and deactivating, with the clock
 * stopped. `open` sets up the answers, opens the page and lets time pass with `later`, after which
 * a test presses buttons by their full label and reads lines, bills and messages. The answers and
 * the owned packages are handed back, so that a test can change them and see what the next read
 * makes of it. The clock, the query cache and the data store are shared by the tests, so they are
 * set up again before each one.
 */
import { NavigationRouteContext } from '@react-navigation/core';
import { createElement, useState } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { openScreen } from '../../tests/unit/screen';
import { later, stopTime } from '../../tests/unit/time';
import { beViewer } from '../../tests/unit/viewer';
import { dataStore } from '../core/context/dataStore';
import { queryClient } from '../core/data/client';
import { completeTheme } from '../core/theme/deriveTheme';
import { NativeStorage } from '../services/store/NativeStorage';
import PackagesScreen from './PackagesScreen';

/**
 * A function, so that the day is counted from the clock at the time of the call: 86400000 ms are
 * 24 hours, which keeps a held package from having run out.
 */
const tomorrow = () => new Date(Date.now() + 86400000).toISOString();
const HELD = 'GET ott/users/asha/packages';
const held = (pkgId: string, more: object = {}) => ({ pkgId, expiresAt: tomorrow(), ...more });
/**
 * `more` is spread last and can replace any field, the payments included. An undefined `value`
 * makes a package without a price.
 */
const pack = (_id: string, name: string, value: number | undefined, more: object = {}) => ({
  _id,
  name,
  validity: 30,
  status: 1,
  payments: [{ currency: 'INR', value }],
  ...more,
});

interface Given {
  params?: object;
  answers?: Record<string, unknown>;
  owned?: object[];
  patience?: number;
}

/**
 * Entries in `answers` win over the defaults, as they are spread last. The defaults cover the
 * cases of the list: `old` has status 0 and is not offered, and `orderIndex` puts Day before Gold
 * and Euro although Gold is given first.
 */
async function open({ params, answers: given, owned = [], patience = 5000 }: Given = {}, screen = PackagesScreen) {
  const answers: Record<string, unknown> = {
    'GET packages': [
      pack('gold', 'gold', 499, { description: 'films\n\nseries\nsongs\nbooks', orderIndex: 2, maxDevices: 4, autoPayment: true }),
      pack('day', 'day', 0, { validity: 1, orderIndex: 1, maxDevices: 1 }),
      pack('old', 'old', 9, { status: 0 }),
      pack('euro', 'euro', undefined, { orderIndex: 3, validity: 0, days: 7 }),
    ],
    'GET payment/currency/get-local-currency': { currency: 'INR' },
    // Holds the very array that is returned, so a later `push` or `pop` changes what the next read
    // finds.
    [HELD]: () => [{ packages: owned }],
    ...given,
  };
  const sent = await answerWith(answers);
  const page = openScreen(screen, params, 390);
  await later(patience);
  return { page, answers, sent, owned };
}

// The clock is stopped first, so that timers started by the later steps already run on it.
beforeEach(async () => {
  stopTime();
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  queryClient.clear();
  dataStore.mount();
  dataStore.set({ configuration: { _id: 'app', gatewayName: 'Razorpay' } as never, themeConfig: completeTheme() });
  await beViewer('asha');
});
afterEach(() => void vi.useRealTimers());

// The short patience leaves the page at a moment when the packages are there but what the viewer
// holds is not yet known.
it('packages are read and bought one at a time, once it is known what their viewer has', async () => {
  const { page, owned } = await open({ owned: [held('day')], patience: 100 });
  page.press('GoldINR 499/30 DaysFilmsSeriesSongs');
  // Nobody buys what they may have.
  expect(page.buttons()).not.toContain('Buy Now');
  await later(5000);
  // The title is cut off by `slice(1)`. The blank line of the description is gone, and its fourth
  // entry, Books, waits behind `More`. A `validity` of 0 gives way to `days`, hence 7 Days for
  // Euro.
  expect(page.lines().slice(1).join(' ')).toBe(
    'Day Purchased Free/ 1 day Gold INR 499/ 30 Days Films Series Songs More Euro Not available/ 7 Days Buy Now',
  );
  page.press('More');
  // The last four lines are Euro, its price, its time and the label of the bar; the three before
  // them end Gold's card.
  expect(page.lines().slice(-7, -4)).toEqual(['Songs', 'Books', 'Less']);
  page.press('Less');
  expect(page.lines()).not.toContain('Books');
  page.press('Buy Now');
  await later();
  expect(page.bill()).toMatchObject({ visible: true, selectedItem: 'gold' });
  expect(page.buttons()).not.toContain('Buy Now');
  // The purchase shows in two steps: the back end now holds Gold, and the invalidated queries make
  // the page read that.
  owned.push(held('gold'));
  page.endPaying();
  void queryClient.invalidateQueries();
  await later(5000);
  for (const [name, label] of [
    ['EuroNot available/7 Days', 'Buy Now'],
    ['DayPurchasedFree/1 day', 'Purchased'],
    ['GoldPurchasedINR 499/30 DaysFilmsSeriesSongs', 'Purchased'],
  ] as const) {
    page.press(name);
    // A label that can't be pressed is no button, yet it must still be the last line. Euro has no
    // price, and the other two are held already.
    expect(page.buttons().filter((button) => /^(Buy Now|Purchased|Deactivate)$/.test(button))).toEqual([]);
    expect(page.lines().at(-1)).toBe(label);
  }
});

// The gateway's words count as well as its status: an error saying that the subscription is in
// cancelled status is told as cancelled already. Whatever does not confirm the end is told as not
// cancelled.
it.each([
  ['cancelled', { status: 'cancelled' }, 'Your subscription has been cancelled'],
  ['cancelled before', 'The subscription is not cancellable in cancelled status.', 'Your subscription is already cancelled'],
  ['still active', { status: 'active' }, 'Your subscription has not been cancelled. Please try again later.'],
  ['on its way', { status: 'pending' }, 'Your subscription has not been cancelled. Please try again later.'],
  ['no word of it', 'The bank does not answer', 'Your subscription has not been cancelled. Please try again later.'],
  ['no answer', 400, 'Your subscription has not been cancelled. Please try again later.'],
])('a package that renews itself is cancelled, and the gateway says: %s', async (_what, answer, told) => {
  // Both packages carry a subscription id, so the `sub_2` expected below shows that the id belongs
  // to Gold, the one that renews itself.
  const owned = [held('day', { rzp_subscription_id: 'sub_1' }), held('gold', { rzp_subscription_id: 'sub_2' })];
  const answers = {
    'GET packages': [pack('day', 'day', 0), pack('gold', 'gold', 499, { autoPayment: true })],
    'GET payment/credentials': { credentials: { Razorpay: { APIKEY: 'rzp_1' } } },
    'POST payment/razorpay/v2/cancelRzpAutopaySubscription': answer,
  };
  const { page, sent } = await open({ owned, answers });
  page.press('Cancel Subscription');
  expect(page.lines()).toContain('Do you want to Cancel your Subscription?');
  page.press('Ok');
  // No time has passed since the press, so this is what stands there while the gateway is being
  // asked.
  expect(page.lines()).toContain('Please wait...');
  await later(5000);
  expect(sent.at(-1)!.body).toMatchObject({ subscriptionId: 'sub_2', KEY: 'rzp_1' });
  expect([page.told, page.buttons().includes('Cancel Subscription')]).toEqual([[told], true]);
});

// Both answers arrive with status 200, so it is the `code` in the body that decides. After a
// failure the package stays selected and can be deactivated again at once.
it('a subscription by mobile number ends where its gateway says so', async () => {
  const row = { currency: 'INR', value: 5, gateway: 'Tangerine' };
  const END = 'DELETE payment/tangerine/subscription/delete';
  const { page, answers, sent, owned } = await open({
    owned: [held('gold')],
    answers: {
      'GET packages': [pack('gold', 'gold', 5, { payments: [row] })],
      [END]: Response.json({ code: 'FAILED', message: 'Not today' }),
    },
  });
  page.press('GoldPurchasedINR 5/30 Days');
  page.press('Deactivate');
  expect(page.buttons()).not.toContain('Deactivate');
  await later(1000);
  expect(page.told).toEqual(['Failed to delete subscription: Not today']);
  answers[END] = Response.json({ code: 'SUCCESS' });
  // Taken away before the press, because the page reads what is held again as soon as the deletion
  // has succeeded.
  owned.pop();
  page.press('Deactivate');
  await later(5000);
  expect([page.told.at(-1), sent.at(-1)!.name]).toEqual(['Subscription deactivated successfully', HELD]);
  // Success has cleared the selection, so the package must be picked again before it can be
  // bought.
  page.press('GoldINR 5/30 Days');
  expect(page.buttons()).toContain('Buy Now');
});

// Four visits with one difference at a time: a plain guest, a pending user who only looks, the
// same one sent by the device limit, and that one where codes are the way in. Only the third gets
// to pay.
it('a guest signs in first; whoever is held up by their devices buys room for another one', async () => {
  await beViewer();
  const guest = await open({ params: { id: 'gold' } });
  guest.page.press('Buy Now');
  await later();
  expect([guest.page.bill().visible, guest.page.went]).toEqual([false, [['navigate', 'login']]]);

  await NativeStorage.setItem('pendingUser', { userId: 'ravi' });
  const looking = await open({ params: { id: 'gold' } });
  // What gives room for no other device is sold to whoever only looks.
  expect(looking.page.lines()).toContain('Day');
  looking.page.press('Buy Now');
  await later();
  expect(looking.page.went).toEqual([['navigate', 'login']]);
  // The limit is 1 now. Day also allows 1 and drops out, while Gold allows 4 and stays.
  const answers = { 'GET ott/users/ravi/packages/max-device-quality': { maxDevices: 1 } };
  const { page } = await open({ params: { id: 'gold', forDevices: true }, answers });
  expect(page.lines()).not.toContain('Day');
  page.press('Buy Now');
  await later();
  expect([page.bill().selectedItem, page.went]).toEqual(['gold', []]);
  // Where codes alone let people in, nobody is known before that.
  dataStore.set({ themeConfig: { ...completeTheme(), loginMethod: 'loginWithOTP' } });
  const byCode = await open({ params: { id: 'gold', forDevices: true }, answers });
  byCode.page.press('Buy Now');
  await later();
  expect(byCode.page.bill().visible).toBe(false);
});

it('a link picks its package, also after another one was picked by hand', async () => {
  let follow = (_id: string) => {};
  // Gives the screen its route through the context, so that `follow` can change the id while the
  // same screen stays mounted. Opening it anew would lose the choice made by hand, which is the
  // point here.
  function Linked() {
    const [id, setId] = useState('gold');
    follow = setId;
    return createElement(
      NavigationRouteContext,
      { value: { key: 'page', name: 'packages', params: { id } } },
      createElement(PackagesScreen),
    );
  }
  const { page } = await open({}, Linked);
  const picked = () => page.buttons().filter((name) => page.part(name)['aria-pressed']);
  expect(picked()).toEqual(['GoldINR 499/30 DaysFilmsSeriesSongs']);
  page.press('DayFree/1 day');
  expect(picked()).toEqual(['DayFree/1 day']);
  follow('euro');
  await later();
  expect(picked()).toEqual(['EuroNot available/7 Days']);
});

it('what the last one has bought is still for sale to the next', async () => {
  const { page } = await open({ owned: [held('day')] });
  expect(page.lines()).toContain('Purchased');
  page.leave();
  await beViewer('ravi');
  // No time passes after opening, so this looks at the first drawing, before an answer for the new
  // viewer can have come.
  expect(openScreen(PackagesScreen, {}, 390).lines()).not.toContain('Purchased');
});

it('says what there is not, and leads on', async () => {
  const { page, answers } = await open({ answers: { 'GET packages': 500 } });
  // A read that fails takes longer to be given up than one that succeeds, hence the extra time.
  await later(20000);
  expect(page.lines()).toEqual(['Subscriptions', 'The subscriptions could not be loaded.', 'Try again']);
  answers['GET packages'] = [];
  page.press('Try again');
  await later(1000);
  expect(page.lines()).toEqual(['Subscriptions', 'There are no subscriptions at the moment.', 'Go to Home']);
  dataStore.set({ themeConfig: { ...completeTheme(), screens: { subscriptions: false } as never } });
  expect((await open()).page.went).toEqual([['navigate', 'home']]);
});

// Without a button in the bar, the last button on the page is the card itself, which is why the
// second row expects the card's label.
it.each([
  ['sold by region needs no price of its own', { isGeoRestricted: true }, 'Buy Now'],
  ['without a price can not be bought', {}, 'WorldNot available/30 Days'],
])('a package %s', async (_what, more, lastButton) => {
  const { page } = await open({ answers: { 'GET packages': [pack('world', 'world', undefined, more)] }, params: { id: 'world' } });
  expect(page.buttons().at(-1)).toBe(lastButton);
});
