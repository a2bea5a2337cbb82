/*
 * Drives `sell` against a hand-made store whose news the tests send themselves. `sell` adds its
 * listeners before it first waits, so a test can call `update` or `fail` right after it and await
 * the result later. Several tests end by counting listeners, since one left behind would still
 * hear the news of later sales.
 */
import { expect, it, vi } from 'vitest';
import { sell } from './sell';

/** Says what it is told to, to whoever still listens. What it hands out at once was sold before, for another order or this one. */
function createStore(sold: object | null = null) {
  const heard = { update: new Set<(purchase: object) => void>(), error: new Set<(error: object) => void>() };
  // The name picks the set; the function returned has the shape of the library's own listener
  // methods, down to the `remove` that `sell` calls.
  const listen = (name: keyof typeof heard) => (listener: (news: object) => void) => {
    heard[name].add(listener);
    return { remove: () => heard[name].delete(listener) };
  };
  const billing = {
    purchaseUpdatedListener: listen('update'),
    purchaseErrorListener: listen('error'),
    // With null, `sell` makes an empty list of the answer and goes on waiting for its listeners.
    requestPurchase: async () => sold,
    isUserCancelledError: ({ code }: { code?: string }) => code === 'user-cancelled',
  };
  return {
    billing: billing as never,
    update: (purchaseState: string, obfuscatedAccountIdAndroid = 'order-1') =>
      heard.update.forEach((listener) => listener({ productId: 'gold', id: 't1', purchaseState, obfuscatedAccountIdAndroid })),
    fail: (code: string) => heard.error.forEach((listener) => listener({ code })),
    listeners: () => heard.update.size + heard.error.size,
  };
}
type Store = ReturnType<typeof createStore>;

it.each<[string, (store: Store) => void]>([
  ['as iPhones tell it', (store) => store.fail('deferred-payment')],
  ['as Android tells it', (store) => store.update('pending')],
])('what a parent has to allow is neither refused nor paid, and is heard of when they do: %s', async (_how, defer) => {
  const store = createStore();
  const sold = sell(store.billing, 'gold', 'order-1');
  defer(store);
  // The sale is answered with a promise alone, while the listeners stay on for the purchase that
  // may follow.
  const { approval } = (await sold) as { approval: Promise<void> };

  const approved = vi.fn();
  void approval.then(approved);
  // Gives `approved` its turn in case the approval has been settled too early. Without this wait
  // the check below would pass either way.
  await Promise.resolve();
  expect(approved).not.toHaveBeenCalled();
  store.update('purchased');
  await approval;
  expect(store.listeners()).toBe(0);
});

it.each<[string, (store: Store) => void, unknown]>([
  ['paid', (store) => store.update('purchased'), expect.objectContaining({ transactionId: 't1' })],
  ['closed', (store) => store.fail('user-cancelled'), 'closed'],
  ['refused', (store) => store.fail('network-error'), 'refused'],
  ['not sold before the last one is finished', (store) => store.fail('already-owned'), 'occupied'],
  [
    'closed, after an old purchase of the same was told of',
    (store) => {
      // 'order-0' is not the token of this sale, 'order-1', so `sell` passes over it and ends with
      // the cancellation that follows.
      store.update('purchased', 'order-0');
      store.fail('user-cancelled');
    },
    'closed',
  ],
])('%s', async (_how, happen, end) => {
  const store = createStore();
  const sold = sell(store.billing, 'gold', 'order-1');
  happen(store);
  expect(await sold).toEqual(end);
  expect(store.listeners()).toBe(0);
});

interface Wanted {
  apple: { appAccountToken?: string };
  google: { obfuscatedAccountId?: string };
}

it.each([
  ['an iPhone', ({ apple }: Wanted) => ({ appAccountToken: apple.appAccountToken })],
  ['Android', ({ google }: Wanted) => ({ obfuscatedAccountIdAndroid: google.obfuscatedAccountId })],
])('what %s has sold says for which order', async (_phone, sign) => {
  // Hands back the token from that platform's part of the request, in the field that its purchases
  // carry. If `sell` left it out of either part, `token` would be undefined here.
  const requestPurchase = async ({ request }: { request: Wanted }) => ({
    productId: 'gold',
    id: 't1',
    purchaseState: 'purchased',
    ...sign(request),
  });
  const billing = { ...(createStore().billing as object), requestPurchase };
  expect(await sell(billing as never, 'gold', 'order-1')).toMatchObject({ transactionId: 't1', token: 'order-1' });
});

// `sell` compares tokens in small letters: 'ORDER-1' becomes 'order-1' and matches, while
// 'ORDER-0' does not and ends as 'occupied'. The listeners are told nothing here, so the request's
// own answer has to end the sale.
it.each([
  [
    'of this order is handed out again and told to nobody else',
    'ORDER-1',
    expect.objectContaining({ transactionId: 't0', token: 'order-1' }),
  ],
  ['of another order does not pay for this one', 'ORDER-0', 'occupied'],
])('what an iPhone has not finished, %s', async (_what, appAccountToken, end) => {
  const store = createStore({ productId: 'gold', id: 't0', purchaseState: 'purchased', appAccountToken });
  expect(await sell(store.billing, 'gold', 'order-1')).toEqual(end);
  expect(store.listeners()).toBe(0);
});
