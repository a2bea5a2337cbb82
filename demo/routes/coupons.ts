import { found } from '../http/reply';
import type { Routes } from '../http/router';

export const coupons: Routes = {
  'GET coupons/code ?code': ({ state, query }) => {
    const coupon = state.records.coupons.find(({ code }) => code === query.get('code'));
    if (!coupon) return undefined;
    const { code: _code, ...record } = coupon;
    return record;
  },
  // Uses are counted when an order with the coupon is settled, so that nobody can use one up from outside.
  'PUT coupons/:id/useCoupon userId': (call) => {
    call.selfAtTheDoor(call.body.userId);
    const { _id, noOfTimesUsed = 0 } = found(call.state.find('coupons', call.params.id));
    return { _id, noOfTimesUsed };
  },
};
