import { beforeEach, expect, it, vi } from 'vitest';

const phone = vi.hoisted(() => ({ platformName: '', end: undefined as object | undefined }));
vi.mock('../target', () => phone);
vi.mock('react-native-razorpay', () => ({
  default: { open: async () => (phone.end ? Promise.reject(phone.end) : { razorpay_payment_id: 'p1' }) },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

beforeEach(() => void vi.resetModules());

it.each([
  ['android', undefined, 'paid'],
  ['ios', undefined, 'paid'],
  // Each phone's checkout has a number of its own for a buyer who thinks better of it.
  ['android', 0, 'closed'],
  ['ios', 2, 'closed'],
  ['android', 2, 'refused'],
  ['ios', 0, 'refused'],
])('on %s, a checkout that ends with %s is %s', async (platformName, code, result) => {
  Object.assign(phone, { platformName, end: code === undefined ? undefined : { code, description: 'The bank said no' } });
  const { razorpay } = (await import(PHONE)) as typeof import('./index');
  expect(await razorpay.pay({} as never, undefined as never)).toEqual({
    result,
    ...(result === 'refused' && { reason: 'The bank said no' }),
  });
});
