import type { Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import { coupon } from '../records/orders';
import { currentUserId } from '../store/session';

export class Coupon extends SDK {
  constructor() {
    super('coupons');
  }

  /** Nothing when no coupon has the code. */
  getCouponByName = (code: string) => this.read({ path: 'code', query: { code } }, coupon);

  async useCoupon(id: string): Promise<Reply> {
    const body = { userId: await currentUserId() };
    // Sent again after a lost answer, it would count twice.
    return this.request({ verb: 'put', path: [id, 'useCoupon'], body, sending: { retries: 0 } });
  }
}
