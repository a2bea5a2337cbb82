import { expect, it } from 'vitest';
import { DemoState } from '../state';
import { ids, tinySeed } from '../tinySeed';
import { Shop } from './shop';

const DAY = 24 * 60 * 60 * 1000;

it('a payment opens what it bought once, however often it is told', () => {
  const state = new DemoState(tinySeed);
  const shop = new Shop(state);
  const buyer = state.find('users', ids.asha)!;
  const { validity } = state.find('packages', ids.monthly)!;
  const buy = () => shop.orderPackage(buyer, { products: [{ _id: ids.monthly }] });
  const daysHeld = () => state.packagesOf(buyer).map(({ expiresAt }) => Math.round((Date.parse(expiresAt!) - Date.now()) / DAY));

  const order = buy();
  const payment = shop.charge({ hrId: order.hrId });
  shop.settle(order);
  expect([shop.verify(order.hrId, payment), shop.verify(order.hrId)]).toEqual([true, true]);
  expect(daysHeld()).toEqual([validity]);

  // A second purchase lengthens the first.
  shop.charge({ hrId: buy().hrId });
  expect(daysHeld()).toEqual([2 * validity]);
});
