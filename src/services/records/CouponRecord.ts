export interface CouponRecord {
  _id: string;
  /** Void from this moment on. */
  validity: string;
  /** A single entry restricts the coupon to rentals or to packages. */
  purchaseType: ('TVOD' | 'SVOD')[];
  /** How often it can be used in all; 0 = without limit. */
  noOfUse?: number;
  noOfTimesUsed?: number;
  /** 1 = a flat discount, otherwise a percentage. */
  type: number;
  discount: { rupee?: number; dollar?: number; percent?: number };
  /** The price after the coupon, added by the checkout. */
  couponDiscount?: string;
}
