/*
 * Runs the transactions screen as a viewer uses it, against a back end of canned answers and a
 * clock that moves when a test lets it. `open` lays down four orders, starts the screen and lets
 * time pass until the answers are in; the tests then press buttons, read lines and look at the
 * requests that went out. The back end reads the same `answers` object that `open` gives back, so
 * a test changes the next answer by writing to it. The dates expected are in local time, an hour
 * ahead of UTC in winter.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import { openScreen } from '../../../tests/unit/screen';
import { later, stopTime } from '../../../tests/unit/time';
import { beViewer } from '../../../tests/unit/viewer';
import { wear } from '../../../tests/unit/wear';
import { dataStore } from '../../core/context/dataStore';
import { queryClient } from '../../core/data/client';
import { keptPayments } from '../../payments/keptPayments';
import { documents } from '../../platform/documents';
import TransactionsScreen from './TransactionsScreen';

const DAY = 86400000;
/**
 * Counts back from the stopped clock: with now at 1 March 2030, 10:00 UTC, `ago(2)` is 27
 * February, 10:00 UTC, which the screen writes as 11:00 am.
 */
const ago = (days: number) => new Date(Date.now() - days * DAY).toISOString();
const ORDERS = 'GET orders/asha/getOrdersByOttUser';
const gold = { _id: 'gold', name: 'Gold', validity: 30, price: 499, status: 1 };

async function open(given: Record<string, unknown> = {}) {
  // `more` is spread last, so an order can replace the status or the amount given here.
  const order = (_id: string, days: number, more: object) => ({
    _id,
    hrId: `H-${_id}`,
    status: 'payment_verified',
    amount: 499,
    currency: 'INR',
    createdAt: ago(days),
    updatedAt: ago(days),
    ...more,
  });
  // The first runs for 30 days and was bought 2 days ago; the second, bought 40 days ago, ended 10
  // days ago; the third is a rental of 2 days with one left; the fourth is a donation that failed.
  const orders = [
    order('1', 2, { products: [gold] }),
    order('2', 40, { products: [gold] }),
    order('3', 1, {
      type: 'ppv-credit',
      amount: 99,
      videoId: 'film',
      videoDetails: { _id: 'film', title: 'Night Ferry', type: 'video', TVOD: { price: 99, validity: '2' } },
    }),
    order('4', 1, { type: 'donation', status: 'failed', amount: 50 }),
  ];
  const answers: Record<string, unknown> = {
    [ORDERS]: { orders, count: 4 },
    'GET packages': [gold],
    'GET ott/users/asha/packages': [{ packages: [] }],
    ...given,
  };
  // The answers have to be in place before the screen opens, because it asks for its records as it
  // starts.
  const sent = await answerWith(answers);
  const page = openScreen(TransactionsScreen, {}, 390);
  await later(5000);
  return { page, answers, sent };
}

beforeEach(async () => {
  stopTime();
  vi.setSystemTime('2030-03-01T10:00:00.000Z');
  for (const level of ['log', 'warn', 'error'] as const) vi.spyOn(console, level).mockImplementation(() => undefined);
  // The tests share this client, and what one of them left in its cache could be shown in the
  // next.
  queryClient.clear();
  wear({}, { displayAppName: 'Harbour TV' });
  await beViewer('asha');
  dataStore.set({ user: { _id: 'asha', name: 'Asha' } as never });
});
afterEach(() => void vi.useRealTimers());

const INVOICE = 'GET orders/H-1/invoice';
/**
 * A row is one button, named by its texts run together. Order 2 holds the same package but has
 * ended and shows no date, so this name finds order 1.
 */
const WITH_GOLD = 'GoldValid upto : 29 Mar 30, 11:00 amTransaction Purchased';

it('an order is told in full, and what was bought opens, is paid for again, or has its invoice', async () => {
  const { page, answers, sent } = await open({ [INVOICE]: 'https://back.end/papers/INV-1.pdf' });
  expect(page.lines().slice(0, 6).join(' | ')).toBe(
    'My Transactions | All (4) | Filter | Gold | Valid upto : 29 Mar 30, 11:00 am | Transaction Purchased',
  );
  // H-2 keeps its end date here, though a row shows none once the purchase has ended, and it alone
  // can be renewed. The failed donation has neither an end nor an invoice.
  const details = [
    [
      'H-1',
      'Transaction Purchased',
      'SVOD Package Name Gold Purchased At 27 Feb 30, 11:00 am Valid Upto 29 Mar 30, 11:00 am Amount ₹ 499 Download Invoice',
    ],
    [
      'H-2',
      'Transaction Expired',
      'SVOD Package Name Gold Purchased At 20 Jan 30, 11:00 am Valid Upto 19 Feb 30, 11:00 am Amount ₹ 499 Download Invoice Renew Package',
    ],
    [
      'H-3',
      'Transaction Purchased',
      'TVOD Content Type Video Purchased At 28 Feb 30, 11:00 am Valid Upto 2 Mar 30, 11:00 am Amount ₹ 99 Download Invoice',
    ],
    ['H-4', 'Transaction Failed', 'Donation Donation Failed 28 Feb 30, 11:00 am Amount ₹ 50'],
  ];
  for (const [id, status, text] of details) {
    // The window's lines come after those of the page: whatever lies beyond the old length belongs
    // to it, and closing it must bring that length back.
    const before = page.lines().length;
    page.press(`Details of ${id}`);
    expect(page.lines().slice(before).join(' ')).toBe(`${status} From Asha Transaction Id ${id} Type ${text}`);
    page.press('close');
    expect(page.lines()).toHaveLength(before);
  }

  const show = vi.spyOn(documents, 'open').mockResolvedValue(true);
  page.press('Details of H-1');
  page.press('Download Invoice');
  expect(page.lines()).toContain('Opening…');
  await later();
  expect(show.mock.calls).toEqual([['https://back.end/papers/INV-1.pdf', 'INV-1.pdf']]);
  // The window stays for who wants it once more.
  answers[INVOICE] = 404;
  page.press('Download Invoice');
  await later(10000);
  // A failure is told and closes the window, whereas the success above left it open.
  expect([page.told, page.buttons().includes('Download Invoice')]).toEqual([['Failed to download the file'], false]);
  expect(sent.find(({ name }) => name === INVOICE)!.query.hrId).toBe('true');

  page.press('Details of H-2');
  page.press('Renew Package');
  expect(page.buttons()).not.toContain('Renew Package');
  page.press(WITH_GOLD);
  page.press('Night FerryValid upto : 2 Mar 30, 11:00 amTransaction Purchased');
  await later();
  // Renewing order 2 and pressing the row of order 1 both lead to the package; the rental leads to
  // its title.
  expect(page.went.map(([way, name, params]) => [way, name, Object.values(params as object)[0]])).toEqual([
    ['push', 'packages', 'gold'],
    ['push', 'packages', 'gold'],
    ['push', 'content', 'night-ferry'],
  ]);
});

it('orders of one kind are listed until their viewer leaves', async () => {
  const { page, sent } = await open();
  page.press('Filter');
  page.press('Donation');
  expect(page.lines().slice(1)).toEqual(['Donation', 'Filter']);
  await later(1000);
  // The choice has no number while its orders are loading. The canned answer is the same for every
  // kind, hence 4 donations.
  expect([sent.at(-1)!.query.type, page.lines()[1]]).toEqual(['donation', 'Donation (4)']);
  page.press('Filter');
  page.back();
  expect(page.buttons()).not.toContain('Rent');
  page.press('Filter');
  // The menu's name is again its texts run together. A letter leaves it open, Escape closes it.
  page.happen('Donation (4)FilterAllSubscriptionRentDonation', 'onKeyDown', { key: 'a' });
  expect(page.buttons()).toContain('Rent');
  page.happen('Donation (4)FilterAllSubscriptionRentDonation', 'onKeyDown', { key: 'Escape' });
  expect(page.buttons()).not.toContain('Rent');
  // Covering the page takes the focus from it, which sets the filter back to the first.
  page.cover();
  page.uncover();
  await later(1000);
  expect(page.lines()[1]).toBe('All (4)');
});

const GONE = 'This package is no longer available because the package has been terminated by Harbour TV';

it('a kind of which there is nothing leads back to the others', async () => {
  const { page, answers, sent } = await open();
  answers[ORDERS] = { orders: [], count: 0 };
  for (const [name, type] of [
    ['Rent', 'ppv-credit'],
    ['Subscription', 'svod'],
  ] as const) {
    page.press('Filter');
    page.press(name);
    await later(1000);
    // A kind without orders keeps the filter in sight, so the next round can choose another from
    // here.
    expect([sent.at(-1)!.query.type, page.lines().slice(1, 4)]).toEqual([type, [`${name} (0)`, 'Filter', 'No Transaction Found']]);
  }
});

it('what was paid for and not confirmed has not failed, and what is sold no more says so', async () => {
  const thing = { kind: 'purchase', buys: 'gold', name: 'Gold', hrId: 'H-5', userId: 'asha', amount: 499, currency: 'INR' } as const;
  // 'taken' counts as under way and 'ordered' does not. The back end calls both orders 'initial',
  // so these kept payments alone make 5 "Being confirmed" and 6 failed.
  for (const [orderId, state] of [
    ['5', 'taken'],
    ['6', 'ordered'],
  ] as const)
    await keptPayments.keep({ ...thing, orderId, state, time: Date.now() });
  const orders = ['5', '6', '7'].map((_id) => ({ _id, hrId: _id, status: 'initial', amount: 499, createdAt: ago(0), products: [gold] }));
  // Paid for, but its package 'old' is not among those on offer, where there is just 'gold'.
  const withdrawn = { ...orders[2], status: 'payment_verified', products: [{ ...gold, _id: 'old' }] };
  // Nobody has asked this buyer for a name.
  dataStore.set({ user: { _id: 'asha', mobile: '9812345678' } as never });
  const { page } = await open({ [ORDERS]: { orders: [...orders.slice(0, 2), withdrawn], count: 3 } });
  expect(page.lines().slice(3)).toEqual(['Gold', 'Being confirmed', 'Gold', 'Transaction Failed', GONE]);
  page.press('Details of 5');
  expect(page.lines()).toContain('9812345678');
});

it('nobody sees the orders of the last one, be it for a moment', async () => {
  const { page } = await open();
  page.leave();
  await beViewer('ravi');
  const next = openScreen(TransactionsScreen, {}, 390);
  // No time passes between opening and looking, so this is what stands there before any answer.
  // The orders are cached under the viewer's id, which keeps Asha's from Ravi.
  expect(next.lines()).not.toContain('Gold');
});

it('says what there is not, and leads on', async () => {
  const { page, answers } = await open({ [ORDERS]: 500 });
  await later(20000);
  expect(page.lines().slice(1)).toEqual(['Your transactions could not be loaded.', 'Try again']);
  answers[ORDERS] = { orders: [], count: 0 };
  page.press('Try again');
  await later(1000);
  // With no kind chosen and no orders there is no filter either, just the way out.
  expect(page.lines().slice(1)).toEqual(['No Transaction Found', 'Go to Home']);
  await beViewer();
  const guest = await open();
  expect(guest.page.buttons()).toEqual(['Go back', 'Login']);
  // Without a viewer the list is empty before the back end is asked.
  expect(guest.sent.map(({ name }) => name)).not.toContain(ORDERS);
});
