import { StyleSheet, TextInput, View, type TextStyle } from 'react-native';
import { addAlpha, readableOn, SMALL_TEXT_CONTRAST } from '../base/colours';
import { PlatformUtility } from '../base/PlatformUtility';
import { Touchable } from '../component/UI/Touchable';
import { useIsDesktop } from '../core/form';
import { useAlias, useColorPalette, useTextStyles } from '../core/hooks/ThemeHooks';
import { Text } from '../core/text/Text';
import type { AppliedCoupon } from '../payments/coupons';
import type { PurchaseOption } from '../payments/PurchaseOption';
import { useCoupon } from './useCoupon';

interface Props {
  /** What the coupon shall be used for. */
  option: PurchaseOption;
  /** Comes with each change: an edited code takes its coupon back. */
  onCoupon: (coupon: AppliedCoupon | undefined) => void;
  textSize?: number;
}

const ANSWERS = {
  accepted: { text: 'Coupon Applied Succesfully', border: 'green', color: '#66FF00' },
  refused: { text: 'Invalid coupon', border: 'red', color: '#ff5c5c' },
};

/** Takes a coupon code and says whether it counts. */
export function CouponInput({ option, onCoupon, textSize = 14 }: Props) {
  const isDesktop = useIsDesktop();
  const { code, answer, canApply, isBusy, type, apply } = useCoupon(option, onCoupon);
  const { textColor, buttonColor, buttonTextColor, backgroundColor } = useColorPalette();
  const alias = useAlias();
  const textStyle = useTextStyles();
  const shown = answer && ANSWERS[answer];
  const label = isDesktop ? alias('checkCoupon') || 'Check' : alias('applyCoupon') || 'Apply';
  const placeholder = alias('couponPlaceholder') || 'Coupon';

  return (
    <View style={styles.field}>
      <View style={[styles.box, { borderColor: shown?.border ?? textColor }]}>
        <TextInput
          accessibilityLabel={placeholder}
          placeholder={placeholder}
          placeholderTextColor={addAlpha(textColor, 0.65)}
          autoCapitalize="characters"
          autoCorrect={false}
          value={code}
          onChangeText={type}
          onSubmitEditing={() => canApply && void apply()}
          style={[textStyle, styles.code, { fontSize: textSize }, isDesktop && styles.centred]}
        />
        <Touchable
          disabled={!canApply}
          aria-busy={isBusy}
          onPress={() => void apply()}
          style={[styles.button, { backgroundColor: buttonColor }, !canApply && styles.off]}
        >
          <Text style={{ color: readableOn(buttonColor, buttonTextColor || textColor) }}>{label}</Text>
        </Touchable>
      </View>
      {/* Keeps its place, so that nothing moves under the finger. */}
      <Text accessibilityRole="alert" style={[styles.answer, { color: readableOn(backgroundColor, shown?.color ?? textColor, SMALL_TEXT_CONTRAST) }]}>
        {shown?.text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  field: { alignSelf: 'stretch', gap: 4 },
  box: { flexDirection: 'row', alignItems: 'center', borderWidth: 1, borderStyle: 'dashed', borderRadius: 5, padding: 2 },
  code: {
    flex: 1,
    minWidth: 0,
    height: 44,
    paddingHorizontal: 12,
    ...(PlatformUtility.isWeb() && ({ outlineStyle: 'none' } as unknown as TextStyle)),
  },
  centred: { textAlign: 'center' },
  button: { minHeight: 44, minWidth: 88, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16, borderRadius: 4 },
  off: { opacity: 0.5 },
  answer: { minHeight: 20, fontSize: 14 },
});
