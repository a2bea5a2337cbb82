import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import { pause } from '../base/pause';
import { analytics } from '../platform/analytics';
import { stay } from '../services/base/stay';
import { order as readOrder } from '../services/records/orders';
import { SocketUtility } from '../services/socket/SocketUtility';
import { NativeStorage } from '../services/store/NativeStorage';
import { PAYMENTS_KEY } from '../services/store/storageKeys';
import type { GatewayName } from './chooseGateway';
import { readEarlierPayments, resumePayments } from './earlierPayments';
import { PaymentFailure, type DuePayment, type GatewayAdapter, type GatewayEnd, type Stage } from './gateways/GatewayAdapter';
import { keptPayments } from './keptPayments';
import { runPayment } from './runPayment';

const told = vi.hoisted(() => [] as string[]);
const gateway = vi.hoisted(
  () => ({ says: { unprepared: 'Not now', refused: 'Refused', closed: '' } }) as unknown as GatewayAdapter<unknown>,
);
vi.mock('./gateways', () => ({ GATEWAYS: { Razorpay: gateway, Store: gateway } }));
vi.mock('./chooseGateway', async (original) => ({
  ...(await original<typeof import('./chooseGateway')>()),
  storeProductId: () => 'film.99',
}));
vi.mock('./announcePurchase', () => ({ announcePurchase: async (text: string) => void told.push(text) }));
vi.mock('./signInFirst', () => ({ signInFirst: async (text: string) => void told.push(text) }));
vi.mock('../base/Toast', () => ({
  Toast: { showWarning: (text: string) => told.push(text), showInfo: (text: string) => told.push(text) },
}));

const order = (_id: string, status = 'initial') => ({
  _id,
  hrId: 'ORD-1',
  amount: 499,
  status,
  senderId: 'asha',
  products: [{ _id: 'gold', name: 'Gold' }],
});
const PAID = 'payment_verified';

/** Nobody is thanked twice for one order: each payment has its own. */
let count = 0;
let id = '';
const answerOrder = (status?: string) => answerWith({ [`GET orders/${id}`]: () => order(id, status) });

/** The gateway's pages that the buyer has seen. */
const shown: string[] = [];

/** Takes the order through a gateway that ends so. */
function pay(
  end: GatewayEnd | Promise<GatewayEnd>,
  more: Partial<GatewayAdapter<unknown>> = {},
  signal = new AbortController().signal,
  due: Partial<DuePayment> = {},
  name: GatewayName = 'Razorpay',
) {
  const prepare = async () => `page ${shown.length + 1}`;
  const usual = { endsUnseen: false, proof: undefined, verdictOn: undefined, every: undefined, late: undefined, finish: undefined };
  Object.assign(gateway, { ...usual, prepare, open: async (page: string) => (shown.push(page), end), ...more });
  const item = { _id: 'gold', name: 'Gold' } as DuePayment['item'];
  const payment = { order: readOrder(order(id))!, item, isContribution: false, amount: 499, currency: 'INR', user: null, ...due };
  return runPayment(name, payment, { show: () => undefined, signal }, () => undefined);
}
const HALF_A_MINUTE = 32000;

beforeEach(async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  told.length = shown.length = 0;
  id = `o${(count += 1)}`;
  await beSignedIn('asha');
});
afterEach(() => void vi.useRealTimers());

const THANKS = 'Gold: Purchase Successful !!';
const REFUSED = 'Gold: Error in Purchase, try again!';
const ASKED_BACK = 'Your payment for Gold is confirmed as soon as you have signed in again.';
const LATE = 'Your payment for Gold is still being confirmed. Please look again in a few minutes.';

it.each<[string, GatewayEnd, string | undefined, { end: string; kept: string[]; says: string[] }]>([
  ['is made when the back end says so', { result: 'paid' }, PAID, { end: 'paid', kept: [], says: [THANKS] }],
  ['is late when the back end says nothing', { result: 'paid' }, undefined, { end: 'unconfirmed', kept: ['taken'], says: [LATE] }],
  ['may have been made without an answer', { result: 'unanswered' }, undefined, { end: 'unconfirmed', kept: ['taken'], says: [LATE] }],
  ['is not made by who closes the page', { result: 'closed' }, undefined, { end: 'failed', kept: ['ordered'], says: [] }],
  ['is refused in words', { result: 'refused' }, undefined, { end: 'failed', kept: ['ordered'], says: ['Refused'] }],
  [
    'is refused in the words of its gateway',
    { result: 'refused', reason: 'No' },
    undefined,
    { end: 'failed', kept: ['ordered'], says: ['No'] },
  ],
  ['is refused for what was paid elsewhere', { result: 'refused' }, PAID, { end: 'paid', kept: [], says: [THANKS] }],
  ['is refused, and its order with it', { result: 'refused' }, 'failed', { end: 'failed', kept: [], says: ['Refused'] }],
  ['is taken, and the back end refuses it', { result: 'paid' }, 'failed', { end: 'failed', kept: [], says: [REFUSED] }],
])('a payment %s', async (_what, end, status, expected) => {
  await answerOrder(status);
  const ended = pay(end);
  await vi.advanceTimersByTimeAsync(HALF_A_MINUTE);
  const kept = (await keptPayments.list()).map(({ state }) => state);
  expect({ end: await ended, kept, says: told }).toEqual(expected);
});

it('a gateway that can not be opened takes no money, and says why where it knows', async () => {
  await answerOrder();
  const fail = (error: Error) => pay({ result: 'paid' }, { prepare: () => Promise.reject(error) });
  expect([await fail(new PaymentFailure('No key')), await fail(new Error('500')), ...told]).toEqual([
    'failed',
    'failed',
    'No key',
    'Not now',
  ]);
  expect(await keptPayments.list()).toEqual([]);

  told.length = 0;
  const open = () => Promise.reject(new Error('No sheet'));
  expect([await pay({ result: 'paid' }, { open }), ...told]).toEqual(['failed', 'Not now']);
  expect(await keptPayments.list()).toMatchObject([{ state: 'ordered' }]);
});

it('whoever leaves while a gateway is being opened is not shown it', async () => {
  await answerOrder();
  const left = new AbortController();
  const end = await pay({ result: 'paid' }, { prepare: async () => left.abort() }, left.signal);
  expect([end, shown, told, await keptPayments.list()]).toEqual(['failed', [], [], []]);
});

it('what a parent has to allow is bought when they have', async () => {
  let status = 'initial';
  await answerWith({ [`GET orders/${id}`]: () => order(id, status) });
  let allow = () => {};
  const approval = new Promise<void>((resolve) => (allow = resolve));
  const end = await pay({ result: 'awaited', approval });
  expect([end, ...told]).toEqual(['unconfirmed', 'Gold has to be approved first. It is yours as soon as that has happened.']);
  await vi.advanceTimersByTimeAsync(3600000);
  status = PAID;
  allow();
  await vi.advanceTimersByTimeAsync(100);
  expect(told.slice(1)).toEqual([THANKS]);
});

it('money that comes minutes later opens what it has paid for by itself; until then it is asked about rarely', async () => {
  let status = 'initial';
  const sent = await answerWith({ [`GET orders/${id}`]: () => order(id, status) });
  void pay({ result: 'paid' });
  await vi.advanceTimersByTimeAsync(HALF_A_MINUTE);
  expect([sent.length > 10, ...told]).toEqual([true, LATE]);
  sent.length = 0;
  await vi.advanceTimersByTimeAsync(400000);
  expect(sent.length).toBeLessThan(25);
  status = PAID;
  await vi.advanceTimersByTimeAsync(20000);
  expect(told).toEqual([LATE, THANKS]);
});

it.each([
  ['receipt', 'receipt'],
  [undefined, 'order'],
])(
  'a gateway that ends with the proof "%s" is asked about by "%s", as often as it wants, and late in its own words',
  async (proof, known) => {
    await answerOrder();
    const proofs: unknown[] = [];
    void pay(
      { result: 'paid', proof },
      {
        proof: () => 'order',
        verdictOn: async (payment) => void proofs.push(payment.proof),
        every: 10000,
        late: () => void told.push('Look again'),
      },
    );
    await vi.advanceTimersByTimeAsync(HALF_A_MINUTE);
    expect([proofs.length < 7, new Set(proofs), told]).toEqual([true, new Set([known]), ['Look again']]);
  },
);

it('a store is told what became of its last sale before it sells the same again', async () => {
  await answerOrder();
  const film = { kind: 'purchase', buys: 'film', name: 'Night Ferry', amount: 99, currency: 'INR' } as const;
  const sold = { gateway: 'Store', productId: 'film.99', state: 'taken', time: Date.now() } as const;
  await keptPayments.keep({ ...film, ...sold, orderId: 'last', hrId: 'last', userId: 'asha' });
  const steps: string[] = [];
  const verdictOn: GatewayAdapter['verdictOn'] = async ({ orderId }) => void steps.push(orderId);
  await pay({ result: 'unavailable' }, { verdictOn, prepare: async () => void steps.push('opened') }, undefined, {}, 'Store');
  expect(steps).toEqual(['last', 'opened']);
});

it('what a store could not be told of is kept as bought, and told when there is time', async () => {
  await answerOrder(PAID);
  const store = { verdictOn: async () => 'paid' as const, finish: () => Promise.reject(new Error('No store')) };
  const ended = pay({ result: 'paid' }, store, undefined, {}, 'Store');
  await vi.advanceTimersByTimeAsync(HALF_A_MINUTE);
  expect([await ended, told]).toEqual(['paid', [THANKS]]);
  expect(await keptPayments.list()).toMatchObject([{ orderId: id, state: 'granted' }]);
});

it('nobody goes on asking about a page that has been closed', async () => {
  const sent = await answerWith({ [`GET orders/${id}`]: () => order(id) });
  await pay({ result: 'closed' }, { endsUnseen: true });
  sent.length = 0;
  await vi.advanceTimersByTimeAsync(60000);
  expect(sent).toEqual([]);
});

it.each<[string, Partial<DuePayment>, string, string[]]>([
  [
    'a gift to who is live',
    { item: { _id: 'film', title: 'Night Ferry', live: true } as DuePayment['item'] },
    'Night Ferry: Donated Successfully!!!',
    ['film'],
  ],
  [
    'a gift for a film',
    { item: { _id: 'film', title: 'Night Ferry', live: false } as DuePayment['item'] },
    'Night Ferry: Donated Successfully!!!',
    [],
  ],
  [
    'a gift to live news, which nobody watches together',
    { item: { _id: 'film', title: 'Night Ferry', live: true, isNews: true } as DuePayment['item'] },
    'Night Ferry: Donated Successfully!!!',
    [],
  ],
  ['a contribution', { isContribution: true }, 'Payment Successfully Done', []],
])('%s is thanked for, counted, and shown to whoever watches', async (_what, due, thanks, shownTo) => {
  const emit = vi.spyOn(SocketUtility, 'emit').mockReset();
  const count = vi.spyOn(analytics, 'log').mockReset().mockResolvedValue(undefined);
  const paid = order(id, PAID);
  const sent = await answerWith({ [`GET orders/${id}`]: paid, [`GET temple/orders/${id}`]: paid, [`PUT temple/orders/${id}`]: {} });
  expect(await pay({ result: 'paid' }, {}, undefined, { order: { ...readOrder(paid)!, type: 'donation' }, ...due })).toBe('paid');
  expect(told).toEqual([thanks]);
  expect(emit.mock.calls).toEqual(shownTo.map((contentId) => ['send_update_donation_request', { contentId }]));
  expect(count.mock.calls).toEqual([['purchase', { value: 499, currency: 'INR' }]]);
  if (due.isContribution) expect(sent[0]).toMatchObject({ body: { status: PAID, donorId: 'asha' } });
});

it('who pays with a second card has paid, although the back end still speaks of the first', async () => {
  let status = 'failed';
  await answerWith({ [`GET orders/${id}`]: () => order(id, status) });
  const ended = pay({ result: 'paid' });
  await vi.advanceTimersByTimeAsync(5000);
  status = PAID;
  await vi.advanceTimersByTimeAsync(5000);
  expect([await ended, ...told]).toEqual(['paid', THANKS]);
});

it('an answer about the first card does not end the order that a second one has paid meanwhile', async () => {
  let status = 'failed';
  await answerWith({
    async [`GET orders/${id}`]() {
      const then = order(id, status);
      status = 'initial';
      await pause(1000);
      return then;
    },
  });
  void pay(
    pause(4500).then(() => ({ result: 'paid' })),
    { endsUnseen: true },
  );
  await vi.advanceTimersByTimeAsync(6000);
  expect((await keptPayments.list()).map(({ state }) => state)).toEqual(['taken']);
});

it.each([
  [PAID, 'paid', THANKS],
  ['failed', 'failed', 'Refused'],
])('a page that never says how it ended is left when the order is "%s", at once when it speaks', async (decision, end, says) => {
  let status = 'initial';
  const sent = await answerWith({ [`GET orders/${id}`]: () => order(id, status) });
  let stage: Stage | undefined;
  const open: GatewayAdapter['open'] = (_session, _payment, given) => {
    stage = given;
    return new Promise(() => {});
  };
  const ended = pay({ result: 'closed' }, { endsUnseen: true, open });
  await vi.advanceTimersByTimeAsync(5000);
  expect(sent).toHaveLength(1);
  status = decision;
  stage!.ask();
  await vi.advanceTimersByTimeAsync(100);
  expect([await ended, ...told]).toEqual([end, says]);
});

/** Opens the gateway, and goes back. */
async function payAndLeave() {
  const left = new AbortController();
  const ended = pay(new Promise((end) => left.signal.addEventListener('abort', () => end({ result: 'closed' }))), {}, left.signal);
  await vi.advanceTimersByTimeAsync(100);
  left.abort();
  return ended;
}

it('a payment that was left in the middle still counts when it has gone through', async () => {
  let status = 'initial';
  await answerWith({ [`GET orders/${id}`]: () => order(id, status) });
  expect([await payAndLeave(), ...told]).toEqual(['failed']);
  status = PAID;
  await vi.advanceTimersByTimeAsync(HALF_A_MINUTE);
  expect(told).toEqual([THANKS]);
});

it('whoever comes back within minutes finds the page that they left, and another one when that has run out', async () => {
  await answerOrder();
  await payAndLeave();
  await payAndLeave();
  vi.setSystemTime(Date.now() + 1260000);
  await payAndLeave();
  // Another gateway's page is none of this one's.
  const [left] = await keptPayments.list();
  await keptPayments.keep({ ...left!, gateway: 'PayU' });
  await payAndLeave();
  expect(shown).toEqual(['page 1', 'page 1', 'page 3', 'page 4']);
});

it('a page that its buyer has closed themselves is not opened again', async () => {
  await answerOrder();
  await payAndLeave();
  await pay({ result: 'closed' });
  await payAndLeave();
  expect(shown).toEqual(['page 1', 'page 1', 'page 3']);
});

it('whoever comes back to such a payment and makes it hears of a refusal, once', async () => {
  let status = 'initial';
  await answerWith({ [`GET orders/${id}`]: () => order(id, status) });
  await payAndLeave();
  const ended = pay({ result: 'paid' });
  await vi.advanceTimersByTimeAsync(14500);
  status = 'failed';
  // They press for the same once more meanwhile.
  await readEarlierPayments(() => true);
  await vi.advanceTimersByTimeAsync(HALF_A_MINUTE);
  expect([await ended, ...told]).toEqual(['failed', REFUSED]);
});

it('whoever comes back after a while and pays is waited for as long as others', async () => {
  let status = 'initial';
  await answerWith({ [`GET orders/${id}`]: () => order(id, status) });
  await payAndLeave();
  await vi.advanceTimersByTimeAsync(25000);
  const ended = pay({ result: 'paid' });
  await vi.advanceTimersByTimeAsync(20000);
  status = PAID;
  await vi.advanceTimersByTimeAsync(HALF_A_MINUTE);
  expect([await ended, ...told]).toEqual(['paid', THANKS]);
});

it('of a payment whose buyer has gone a browser keeps the order alone, and it is confirmed when they are back', async () => {
  let tell = (_status: string) => {};
  const status = new Promise<string>((resolve) => (tell = resolve));
  await answerWith({ [`GET orders/${id}`]: async () => order(id, await status) });
  const comeAndGo = async (user?: string) => {
    await beSignedIn(user);
    stay.end();
    await keptPayments.forgetStrangers();
    await resumePayments();
    await vi.advanceTimersByTimeAsync(HALF_A_MINUTE);
  };
  void pay({ result: 'paid' });
  await vi.advanceTimersByTimeAsync(100);
  // The answer comes when nobody is there any more.
  tell(PAID);
  await comeAndGo();
  const trace = { orderId: id, state: 'taken', time: expect.any(Number) };
  expect([await NativeStorage.getItem(PAYMENTS_KEY), told]).toEqual([[trace], [ASKED_BACK]]);
  await comeAndGo('ravi');
  expect([await NativeStorage.getItem(PAYMENTS_KEY), told]).toEqual([[trace], [ASKED_BACK]]);
  vi.setSystemTime(Date.now() + 2 * 86400000);
  await comeAndGo('asha');
  expect([await NativeStorage.getItem(PAYMENTS_KEY), told]).toEqual([null, [ASKED_BACK, THANKS]]);
});
