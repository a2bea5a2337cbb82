/*
 * Follows orders through a real `Shop` and `DemoState`, from opening to refusal or payment. The
 * gateways start without a delay, so `charge` has reported to the shop before it returns, and the
 * results can be read at once.
 */
import { expect, it } from 'vitest';
import { DemoState } from '../state';
import { ids, tinySeed } from '../tinySeed';
import { Shop } from './shop';

const DAY = 24 * 60 * 60 * 1000;

it('a refused payment ends its order, and the next one is paid', () => {
  const state = new DemoState(tinySeed);
  const shop = new Shop(state);
  const order = () => shop.orderPackage(state.find('users', ids.asha)!, { products: [{ _id: ids.monthly }] });
  const refused = order();
  // The same object comes back while the first order is still unpaid.
  expect(order()).toBe(refused);
  shop.refuse(refused.hrId);
  expect(() => shop.charge({ hrId: refused.hrId })).toThrow('This order has ended');
  const next = order();
  shop.charge({ hrId: next.hrId });
  expect([refused.status, next.status]).toEqual(['failed', 'payment_verified']);
});

it('a payment opens what it bought once, however often it is told', () => {
  const state = new DemoState(tinySeed);
  const shop = new Shop(state);
  const buyer = state.find('users', ids.asha)!;
  const { validity } = state.find('packages', ids.monthly)!;
  const buy = () => shop.orderPackage(buyer, { products: [{ _id: ids.monthly }] });
  const daysHeld = () => state.packagesOf(buyer).map(({ expiresAt }) => Math.round((Date.parse(expiresAt!) - Date.now()) / DAY));

  const order = buy();
  const payment = shop.charge({ hrId: order.hrId });
  // The order is paid by now, so this call and both `verify` calls must add no days.
  shop.settle(order);
  expect([shop.verify(order.hrId, payment), shop.verify(order.hrId)]).toEqual([true, true]);
  expect(daysHeld()).toEqual([validity]);

  // A second purchase lengthens the first.
  shop.charge({ hrId: buy().hrId });
  // The new term starts at the end of the running one.
  expect(daysHeld()).toEqual([2 * validity]);
});
