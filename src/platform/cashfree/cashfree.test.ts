/*
 * Runs the phone's payment against made-up Cashfree libraries that keep one callback and end each
 * payment as the test has chosen. The environment travels from isTest through the session and the
 * payment to doPayment, where a wrong one turns the end into a refusal.
 */
import { expect, it, vi } from 'vitest';

type Callback = Record<'onVerify' | 'onError', () => void>;
/** Its test environment takes no real payment, and the real one none of a test. */
const gateway = vi.hoisted(() => ({ callback: undefined as Callback | undefined, environment: '', end: '' as keyof Callback }));
vi.mock('react-native-cashfree-pg-sdk', () => ({
  CFPaymentGatewayService: {
    setCallback: (callback: Callback) => void (gateway.callback = callback),
    removeCallback: () => void (gateway.callback = undefined),
    // The end comes a turn later and looks the callback up only then, as a real payment ends long
    // after it began.
    doPayment: ({ environment }: { environment: string }) =>
      void setImmediate(() => gateway.callback?.[environment === gateway.environment ? gateway.end : 'onError']()),
  },
}));
vi.mock('cashfree-pg-api-contract', () => {
  // Each method gives back the same builder and build() an empty object, so chains of any length
  // work.
  const builder: object = new Proxy({}, { get: (_target, name) => () => (name === 'build' ? {} : builder) });
  const Builder = function () {
    return builder;
  };
  return {
    CFEnvironment: { SANDBOX: 'test', PRODUCTION: 'real' },
    CFPaymentModes: {},
    CFPaymentComponentBuilder: Builder,
    CFThemeBuilder: Builder,
    CFSession: class {
      constructor(
        _session: string,
        _order: string,
        readonly environment: string,
      ) {}
    },
    CFDropCheckoutPayment: class {
      environment: string;
      constructor(session: { environment: string }) {
        this.environment = session.environment;
      }
    },
  };
});

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

it.each([
  ['real', 'onVerify', 'paid'],
  ['test', 'onVerify', 'paid'],
  ['real', 'onError', 'refused'],
] as const)('a %s payment that ends with %s is %s, and nobody listens to it any more', async (environment, end, result) => {
  // Set before pay(), since the gateway compares the environment with this one.
  Object.assign(gateway, { environment, end });
  const { cashfree } = (await import(PHONE)) as typeof import('./index');
  // pay() takes no notice of its second argument here, so undefined will do.
  expect(await cashfree.pay({ sessionId: 's1', orderId: 'o1', isTest: environment === 'test' }, undefined as never)).toEqual({ result });
  expect(gateway.callback).toBeUndefined();
});
