/*
 * Draws the coupon field, its button and the line with the answer, while `useCoupon` keeps the
 * code, the answer and the right to apply. Typing goes to `type`; the button, the return key and
 * the form's submit end in `apply`. The answer that comes back picks a text and a colour from a
 * fixed table.
 */
import { StyleSheet, View } from 'react-native';
import { readableOn } from '../base/colours';
import { Input } from '../component/UI/input/Input';
import { Touchable } from '../component/UI/Touchable';
import { useIsDesktop } from '../core/form';
import { useAlias, useColorPalette } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import type { PurchaseOption } from '../payments/PurchaseOption';
import { Form, onReturn } from '../platform/form';
import { useCoupon, type CouponListeners } from './useCoupon';
import { useSignals } from './useSignals';

interface Props extends CouponListeners {
  /** What the coupon shall be used for. */
  option: PurchaseOption;
}

/**
 * The keys are the answers `useCoupon` can give, and `signal` names a colour in what `useSignals`
 * returns. A new answer needs an entry here, or nothing is shown for it.
 */
const ANSWERS = {
  accepted: { text: 'Coupon Applied Succesfully', signal: 'good' },
  refused: { text: 'Invalid coupon', signal: 'bad' },
  barred: { text: 'You have a bigger package. This one can be bought when that has ended.', signal: 'bad' },
} as const;

/** Takes a coupon code and says whether it counts. */
export function CouponInput({ option, ...listeners }: Props) {
  const isDesktop = useIsDesktop();
  const { code, answer, canApply, isBusy, type, apply } = useCoupon(option, listeners);
  const { textColor, buttonColor, buttonTextColor } = useColorPalette();
  const signals = useSignals();
  const alias = useAlias();
  // Without an answer this stays empty, and the line below the field has neither text nor colour.
  const shown = answer && ANSWERS[answer];
  const label = isDesktop ? alias('checkCoupon') || 'Check' : alias('applyCoupon') || 'Apply';
  // The button is disabled by itself, but the return key and the form are not, so they have to ask
  // `canApply` here.
  const submit = () => canApply && void apply();

  return (
    <Form onSubmit={submit}>
      <View style={styles.field}>
        <View style={styles.row}>
          <View style={styles.code}>
            <Input
              placeholder={alias('couponPlaceholder') || 'Coupon'}
              autoCapitalize="characters"
              autoComplete="off"
              autoCorrect={false}
              value={code}
              onChangeText={type}
              onSubmitEditing={onReturn(submit)}
            />
          </View>
          <Touchable
            disabled={!canApply}
            aria-busy={isBusy}
            onPress={() => void apply()}
            style={[styles.button, { backgroundColor: buttonColor }, !canApply && styles.off]}
          >
            <Text bold style={{ color: readableOn(buttonColor, buttonTextColor || textColor) }}>
              {label}
            </Text>
          </Touchable>
        </View>
        {/* Keeps its place, so that nothing moves under the finger. */}
        <Text accessibilityRole="alert" style={[styles.answer, shown && { color: signals[shown.signal] }]}>
          {shown?.text}
        </Text>
      </View>
    </Form>
  );
}

/**
 * `minWidth: 0` lets the input shrink beside the button in a narrow window. `minHeight` on the
 * answer holds its line open while it is empty.
 */
const styles = StyleSheet.create({
  field: { alignSelf: 'stretch', gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  code: { flex: 1, minWidth: 0 },
  button: { minHeight: 48, minWidth: 88, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 10 },
  off: { opacity: 0.5 },
  answer: { minHeight: 20, fontSize: 14 },
});
