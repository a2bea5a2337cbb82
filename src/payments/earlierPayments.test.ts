import { beforeEach, expect, it, vi } from 'vitest';
import { readEarlierPayments, resumePayments, settleSoldBefore } from './earlierPayments';
import type { KeptPayment } from './keptPayments';

/** What the device keeps, and what is done about it. */
const kept = vi.hoisted(() => ({ open: [] as Partial<KeptPayment>[], steps: [] as string[] }));
vi.mock('./keptPayments', async (original) => ({
  ...(await original<typeof import('./keptPayments')>()),
  keptPayments: { list: async () => kept.open },
}));
vi.mock('./recallPayments', () => ({ recallPayments: async () => undefined }));
vi.mock('./confirmPayment', () => ({
  async verdictOn({ orderId }: KeptPayment) {
    kept.steps.push(`${orderId} is asked about`);
    return orderId === 'paid' || orderId === 'refused' ? orderId : undefined;
  },
  confirmPayment: async ({ orderId }: KeptPayment) => void kept.steps.push(`${orderId} is waited for`),
  finish: async ({ orderId }: KeptPayment) => void kept.steps.push(`the store is told of ${orderId}`),
}));
beforeEach(() => void (kept.steps = []));

it.each<[string, Partial<KeptPayment>, { isBought: boolean; waits: boolean }]>([
  ['one that has come through', { orderId: 'paid', state: 'taken' }, { isBought: true, waits: false }],
  ['one that only the store has not heard of', { orderId: 'paid', state: 'granted', productId: 'g' }, { isBought: false, waits: false }],
  ['one that the buyer is told of at this moment', { orderId: 'paid', state: 'granted' }, { isBought: true, waits: false }],
  ['one that is still on its way', { orderId: 'late', state: 'taken' }, { isBought: false, waits: true }],
  ['one that the back end has refused', { orderId: 'refused', state: 'taken' }, { isBought: false, waits: false }],
  ['one that was left at its gateway', { orderId: 'late', state: 'left' }, { isBought: false, waits: false }],
  ['one that buys something else', { orderId: 'paid', state: 'taken', buys: 'silver' }, { isBought: false, waits: false }],
])('%s', async (_what, payment, expected) => {
  kept.open = [{ buys: 'gold', ...payment }];
  const { isBought, waiting } = await readEarlierPayments(({ buys }) => buys === 'gold');
  expect({ isBought, waits: Boolean(waiting) }).toEqual(expected);
});

it('a store sells a product again when it has heard what became of the last one', async () => {
  const sold = (orderId: string, state: KeptPayment['state'], productId = 'film.99') => ({ orderId, state, productId });
  kept.open = [sold('new', 'ordered'), sold('granted', 'granted'), sold('late', 'taken'), sold('another', 'taken', 'film.49')];
  await settleSoldBefore('film.99', 'new');
  expect(kept.steps).toEqual(['the store is told of granted', 'late is asked about']);
});

it('an app that starts again waits for money that may be on its way, and asks once about the rest', async () => {
  const now = Date.now();
  kept.open = [
    { orderId: 'taken', state: 'taken', time: now - 3600000 },
    { orderId: 'left', state: 'left', time: now - 60000 },
    { orderId: 'given up', state: 'left', time: now - 3600000 },
  ];
  await resumePayments();
  expect(kept.steps).toEqual(['taken is waited for', 'left is waited for', 'given up is asked about']);
});
