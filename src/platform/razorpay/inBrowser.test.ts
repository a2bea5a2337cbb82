/*
 * Plays through the ways a checkout in a page can end, with a false document and a false
 * `window.Razorpay`. Modules and the global constructor are cleared before each test, so that
 * nothing loaded in one is found by the next.
 */
import { beforeEach, expect, it, vi } from 'vitest';

/** What the page's checkout is given, and what it is told to do. */
interface Checkout {
  handler(): void;
  modal: { ondismiss(): void };
  refuse(): void;
}

beforeEach(() => {
  vi.resetModules();
  Reflect.deleteProperty(window, 'Razorpay');
});
const pay = async (signal: AbortSignal) => (await import('.')).razorpay.pay({} as never, signal);

it('a checkout that does not come is told of, and asked for again at the next press', async () => {
  // The script fails only after `append` has returned, as a real one does.
  const asked = vi.fn((script: { onerror(): void }) => void setImmediate(() => script.onerror()));
  vi.stubGlobal('document', { createElement: () => ({ remove: () => undefined }), body: { append: asked } });
  // The second round must append a second script: a failed load may not be remembered.
  for (const times of [1, 2]) {
    expect(await pay(new AbortController().signal)).toMatchObject({
      result: 'refused',
      reason: expect.stringContaining('online'),
    });
    expect(asked).toHaveBeenCalledTimes(times);
  }
});

// Each row holds what the buyer does, how it is played, and the expected end. A refusal alone
// settles nothing; the closing or paying after it decides.
it.each<[string, (checkout: Checkout, stop: () => void) => void, object]>([
  ['pays', (checkout) => checkout.handler(), { result: 'paid' }],
  ['closes it', (checkout) => checkout.modal.ondismiss(), { result: 'closed' }],
  ['is refused and closes it', (checkout) => (checkout.refuse(), checkout.modal.ondismiss()), { result: 'refused', reason: 'No funds' }],
  ['is refused and pays by another card', (checkout) => (checkout.refuse(), checkout.handler()), { result: 'paid' }],
  ['goes back in the browser', (_checkout, stop) => stop(), { result: 'closed' }],
])('whoever %s', async (_what, happen, end) => {
  const control = new AbortController();
  const close = vi.fn();
  const listeners = new Map<string, (failure: object) => void>();
  let checkout: Checkout | undefined;
  const script = {} as { onload(): void };
  vi.stubGlobal('document', { createElement: () => script, body: { append: () => setImmediate(() => script.onload()) } });
  Object.assign(window, {
    Razorpay: class {
      constructor(options: Checkout) {
        // Keeps the options, whose callbacks the rows call, and adds a way to set off the listener
        // for failed payments.
        checkout = { ...options, refuse: () => listeners.get('payment.failed')!({ error: { description: 'No funds' } }) };
      }
      on = (name: string, listener: () => void) => listeners.set(name, listener);
      close = close;
      /**
       * Waits a turn, so that the buyer acts after `open` has returned.
       */
      open = () => setImmediate(() => happen(checkout!, () => control.abort()));
    },
  });
  expect(await pay(control.signal)).toEqual(end);
  // The page closes the checkout itself only on an abort.
  expect(close).toHaveBeenCalledTimes(control.signal.aborted ? 1 : 0);
});
