import { platformName } from '../platform/target';
import { clock } from '../services/base/clock';
import type { CouponRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { storeProductId } from './chooseGateway';
import type { PriceDetails, PurchaseOption } from './PurchaseOption';

/** Until a coupon ends, in milliseconds. */
export const timeLeft = ({ validity }: Pick<CouponRecord, 'validity'>): number =>
  validity ? new Date(validity).getTime() - clock.now() : Infinity;

function refusal(coupon: CouponRecord, option: Partial<PurchaseOption>) {
  const { purchaseType, noOfUse = 0, noOfTimesUsed = 0 } = coupon;
  if (timeLeft(coupon) <= 0) return 'It has expired.';
  const kind = 'videoDetails' in option && option.videoDetails ? 'TVOD' : 'SVOD';
  if (purchaseType.length === 1 && purchaseType[0] !== kind) return `It is not for ${kind}.`;
  return noOfUse > 0 && noOfUse <= noOfTimesUsed ? 'Expired Coupon!' : undefined;
}

/** The coupon with this code, when it may be used for the option. It never fails. */
export async function getCoupon(code: string, option: Partial<PurchaseOption> = {}): Promise<CouponRecord | null> {
  try {
    const coupon = await new SDKFactory().create('coupon').getCouponByName(code);
    const reason = coupon && refusal(coupon, option);
    if (reason) throw new Error(reason);
    return coupon ?? null;
  } catch (error) {
    console.error('Coupon error ::', error);
    return null;
  }
}

/** What is left to pay, in whole units; less than one is nothing. It fails for a coupon without its discount. */
export function getDiscountPrice({ type, discount }: CouponRecord, { currency = '', value = 0 }: PriceDetails): string {
  const flat = currency.toUpperCase() === 'INR' ? discount.rupee : discount.dollar;
  const off = type === 1 ? flat : discount.percent === undefined ? undefined : Math.ceil((discount.percent * value) / 100);
  const rest = value - (off ?? NaN);
  if (Number.isNaN(rest)) throw new Error('The coupon has no discount in this currency.');
  return String(rest < 1 ? 0 : Math.round(rest));
}

/** A coupon with what is left to pay for the option that it was checked for. */
export type AppliedCoupon = CouponRecord & { couponDiscount: string };

/** The coupon at the price of now; nothing for one without a discount in its currency. */
export function applyCoupon(coupon: CouponRecord | undefined, price: PriceDetails): AppliedCoupon | undefined {
  try {
    return coupon && { ...coupon, couponDiscount: getDiscountPrice(coupon, price) };
  } catch (error) {
    console.error('applyCoupon: ', error);
    return undefined;
  }
}

/** The phone's store has its own fixed price. */
export const takesCoupons = (option: PurchaseOption): boolean => !storeProductId(option, platformName);
