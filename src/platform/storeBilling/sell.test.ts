import { expect, it, vi } from 'vitest';
import { sell } from './sell';

/** A store that says what it is told to, to whoever still listens. */
function createStore() {
  const heard = { update: new Set<(purchase: object) => void>(), error: new Set<(error: object) => void>() };
  const listen = (name: keyof typeof heard) => (listener: (news: object) => void) => {
    heard[name].add(listener);
    return { remove: () => heard[name].delete(listener) };
  };
  const billing = {
    purchaseUpdatedListener: listen('update'),
    purchaseErrorListener: listen('error'),
    requestPurchase: async () => null,
    isUserCancelledError: ({ code }: { code?: string }) => code === 'user-cancelled',
  };
  return {
    billing: billing as never,
    update: (purchaseState: string) => heard.update.forEach((listener) => listener({ productId: 'gold', id: 't1', purchaseState })),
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
  const sold = sell(store.billing, 'gold');
  defer(store);
  const { approval } = (await sold) as { approval: Promise<void> };

  const approved = vi.fn();
  void approval.then(approved);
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
])('%s', async (_how, happen, end) => {
  const store = createStore();
  const sold = sell(store.billing, 'gold');
  happen(store);
  expect(await sold).toEqual(end);
  expect(store.listeners()).toBe(0);
});
