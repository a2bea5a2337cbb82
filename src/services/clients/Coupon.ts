import type { Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import type { CouponRecord } from '../records';
import { currentUserId } from '../store/session';

export class Coupon extends SDK {
  constructor() {
    super('coupons');
  }

  /** Nothing when no coupon has the code. */
  getCouponByName = async (code: string) => (await this.read<CouponRecord>({ path: 'code', query: { code } })) ?? undefined;

  async useCoupon(id: string): Promise<Reply> {
    const body = { userId: await currentUserId() };
    // Sent again after a lost answer, it would count twice.
    return this.request({ verb: 'put', path: [id, 'useCoupon'], body, sending: { retries: 0 } });
  }
}
