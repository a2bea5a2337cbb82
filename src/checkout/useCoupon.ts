import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { getCoupon, getDiscountPrice, type AppliedCoupon } from '../payments/coupons';
import type { PurchaseOption } from '../payments/PurchaseOption';

const LONGEST = 10;

interface Entry {
  code: string;
  /** Nothing until the code as it stands has been looked up. */
  answer?: 'accepted' | 'refused';
  isBusy?: boolean;
}

async function look(code: string, option: PurchaseOption): Promise<AppliedCoupon | undefined> {
  const coupon = await getCoupon(code, option);
  if (!coupon) return undefined;
  try {
    return { ...coupon, couponDiscount: getDiscountPrice(coupon, option.priceDetails) };
  } catch (error) {
    console.error('applyCoupon: ', error);
    return undefined;
  }
}

/** A coupon code while it is typed and looked up. `onCoupon` hears of each change of what counts, and never of an old code's. */
export function useCoupon(option: PurchaseOption, onCoupon: (coupon: AppliedCoupon | undefined) => void) {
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
      onCoupon(undefined);
    },

    async apply() {
      const { code } = entry;
      setEntry({ code, isBusy: true });
      const coupon = await look(code, option);
      if (current.current !== code) return;
      setEntry({ code, answer: coupon ? 'accepted' : 'refused' });
      onCoupon(coupon);
      Keyboard.dismiss();
    },
  };
}
