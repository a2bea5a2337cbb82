import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { pause } from '../base/pause';
import { applyCoupon, getCoupon, timeLeft } from '../payments/coupons';
import type { PurchaseOption } from '../payments/PurchaseOption';
import type { CouponRecord } from '../services/records';
import { canPurchase } from './eligibility';

const LONGEST = 10;
const DAY = 86400000;

interface Entry {
  code: string;
  /** Nothing until the code as it stands has been looked up. "barred": what it is for can't be bought by this buyer. */
  answer?: 'accepted' | 'refused' | 'barred';
  isBusy?: boolean;
}

async function look(code: string, option: PurchaseOption): Promise<{ answer: Entry['answer']; coupon?: CouponRecord }> {
  const [coupon, isAllowed] = await Promise.all([getCoupon(code, option), canPurchase(option).catch(() => undefined)]);
  if (!coupon || !applyCoupon(coupon, option.priceDetails)) return { answer: 'refused' };
  return isAllowed === false ? { answer: 'barred' } : { answer: 'accepted', coupon };
}

export interface CouponListeners {
  /** Comes with each change: an edited code takes its coupon back. */
  onCoupon: (coupon: CouponRecord | undefined) => void;
  /** Whether a code is being looked up. Nobody pays the full price meanwhile. */
  onLooking: (isLooking: boolean) => void;
}

/** A coupon code while it is typed and looked up. Its listeners never hear of an old code's answer. */
export function useCoupon(option: PurchaseOption, { onCoupon, onLooking }: CouponListeners) {
  const [entry, setEntry] = useState<Entry>({ code: '' });
  const current = useRef('');
  useEffect(() => () => void (current.current = ''), []);

  return {
    ...entry,
    canApply: Boolean(entry.code) && !entry.answer && !entry.isBusy,

    type(text: string) {
      const code = text.slice(0, LONGEST);
      current.current = code;
      setEntry({ code });
      onLooking(false);
      onCoupon(undefined);
    },

    async apply() {
      const { code } = entry;
      setEntry({ code, isBusy: true });
      onLooking(true);
      const { answer, coupon } = await look(code, option);
      if (current.current !== code) return;
      setEntry({ code, answer });
      onLooking(false);
      onCoupon(coupon);
      Keyboard.dismiss();
      // Somebody may think it over until the coupon has ended. Timers of many days are beyond a browser.
      const left = coupon && timeLeft(coupon);
      if (!left || !(left < DAY)) return;
      await pause(left);
      if (current.current !== code) return;
      setEntry({ code, answer: 'refused' });
      onCoupon(undefined);
    },
  };
}
