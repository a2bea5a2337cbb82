/*
 * Draws the button that starts a purchase and, under it, the reason when the payment side holds it
 * back. The price text comes first: an empty one means not sold, and then no barrier is looked up.
 * A price, no barrier and no waiting together let the button be pressed.
 */
import { StyleSheet, View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { Text } from '../../core/text/Text';
import { barrierTo } from '../../payments/barrierTo';
import type { AppliedCoupon } from '../../payments/coupons';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import { useSignals } from '../useSignals';
import { NOT_SOLD, priceText } from './optionTexts';

interface Props {
  option: PurchaseOption;
  coupon?: AppliedCoupon;
  titleOf: (price: string) => string;
  titleSize?: number;
  /** Its price is about to change. */
  isWaiting: boolean;
  onPress: () => void;
}

/** Buys an option, or says why that can't be done. What costs nothing needs no gateway. */
export function BuyButton({ option, coupon, titleOf, titleSize, isWaiting, onPress }: Props) {
  const { bad } = useSignals();
  const price = priceText(option, coupon);
  // couponDiscount is read as the sum left to pay, as priceText does: "0" makes the option free
  // and skips barrierTo, while a missing value gives NaN and is not free.
  const isFree = Number(coupon?.couponDiscount ?? option.priceDetails.value) === 0;
  const barrier = price && !isFree ? barrierTo({ item: option, currency: option.priceDetails.currency ?? 'INR' }) : undefined;
  const canBuy = Boolean(price) && !barrier && !isWaiting;
  return (
    <View style={styles.place}>
      <Button
        title={price ? titleOf(price) : NOT_SOLD}
        titleSize={titleSize}
        type={canBuy ? undefined : 'disabled'}
        disabled={!canBuy}
        onPress={onPress}
      />
      {barrier && <Text style={[styles.barrier, { color: bad }]}>{barrier}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { gap: 8 },
  barrier: { fontSize: 14, textAlign: 'center' },
});
