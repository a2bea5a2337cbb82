/*
 * Checks how a choice survives new prices, a step back and a forced sign-in. The same plan at two
 * prices, `before` and `now`, shows whether a result holds the old record or the new one.
 */
import { expect, it } from 'vitest';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import type { CouponRecord } from '../../services/records';
import { begin, refresh, stepBack, type Choice } from './steps';

const plan = (value: number) =>
  ({
    _id: 'world',
    payments: [
      { regionId: 'in', value },
      { regionId: 'all', value: 999 },
    ],
  }) as unknown as PurchaseOption;
const coupon = { _id: 'c' } as CouponRecord;
const [before, now] = [plan(499), plan(599)];
const chosen: Choice = { step: 'summary', selectedPlan: before, selectedRegion: before.payments![0], coupon };

it('a buyer who has thought for a while pays the price of now for the region that they chose', () => {
  // The new row is another object, so it is found by its `regionId`: 499 becomes 599, and the
  // coupon stays.
  expect(refresh(chosen, [now])).toMatchObject({ selectedPlan: now, selectedRegion: { regionId: 'in', value: 599 }, coupon });
  // What has left the shop stays in sight until they turn back.
  expect(refresh(chosen, [])).toEqual(chosen);
});

it('what is typed anew on the way back does not count meanwhile', () => {
  const onPlan = stepBack(chosen)!;
  expect(onPlan).toEqual({ ...chosen, step: 'plan', coupon: undefined });
  // A coupon entered again on the plan step is dropped too, along with the region. `toEqual`
  // passes over keys that are undefined.
  expect(stepBack({ ...onPlan, coupon })).toEqual({ step: 'plans', selectedPlan: before });
});

it('whoever had to sign in goes on with their plan and its region, as long as it is sold', () => {
  const picked = { _id: 'world', regionId: 'all' };
  // 'all' is the second row, so 999 proves a match by id, not by position.
  expect(begin([now], picked)).toMatchObject({ step: 'plan', selectedPlan: now, selectedRegion: { value: 999 } });
  expect(begin([], picked)).toBeUndefined();
});
