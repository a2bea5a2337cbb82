/*
 * Shows a single option in full, with its price, its length, a coupon field and the button to buy.
 * The look decides what is drawn and where. CouponInput feeds two states: the record it found,
 * from which the shown price and the coupon for onPurchase derive, and whether it is still
 * looking, which holds the button. Each way out of the card also logs a cart event: arrow and
 * cross a removal, the button the start of the checkout.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { shorten } from '../../base/shorten';
import { Icon } from '../../component/UI/icon/Icon';
import { FormScroll } from '../../component/UI/page/FormScroll';
import { Touchable } from '../../component/UI/Touchable';
import { useColorPalette, useScreenEnabled } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { applyCoupon, takesCoupons } from '../../payments/coupons';
import { isRental, type PurchaseOption } from '../../payments/PurchaseOption';
import type { CouponRecord } from '../../services/records';
import { CouponInput } from '../CouponInput';
import { BuyButton } from './BuyButton';
import { sendCartEvent } from './cartEvents';
import type { DesignProps } from './Design';
import { OptionPicture } from './OptionPicture';
import { headingOf, nameOf, priceText, validityOf } from './optionTexts';
import type { CardLook } from './pickDesign';

interface Props {
  option: PurchaseOption;
  look: CardLook;
  onPurchase: DesignProps['onPurchase'];
  onClose: () => void;
  /** Leads to the other options. */
  onBack?: () => void;
}

/** One option with all that there is to know before it is bought. */
export function OptionCard({ option, look, onPurchase, onClose, onBack }: Props) {
  const { textColor } = useColorPalette();
  const [given, setCoupon] = useState<CouponRecord>();
  const [isLooking, setLooking] = useState(false);
  const coupon = applyCoupon(given, option.priceDetails);
  // useScreenEnabled has to run in each render, so it comes before the test of the option that
  // might cut the condition short.
  const hasCoupons = useScreenEnabled('coupons') && takesCoupons(option);
  const price = priceText(option, coupon);
  const isBeside = look.coupon === 'beside';
  // A rental goes by the title of its video, except with a "Next" button, where nameOf calls it
  // "TVOD"; a subscription goes by its own name in both.
  const title = isRental(option) && look.button !== 'Next' ? option.videoDetails.title : nameOf(option);
  const picture = isRental(option) ? option.videoDetails.horizontalThumbnail : option.thumbnail;

  // Makes a press handler out of a way off the card. The option is caught in the closure, so the
  // event still names it although the way has just asked for the card to be taken down.
  const leave = (way: () => void) => () => {
    way();
    sendCartEvent('remove_from_cart', option);
  };
  const proceed = () => {
    onPurchase(option, coupon);
    sendCartEvent('begin_checkout', option);
  };

  // False where coupons are off, which React draws as nothing; the button then has the row to
  // itself.
  const couponField = hasCoupons && (
    // Under its own name it is still the same field where a window of another width has it elsewhere.
    <View key="coupon" style={isBeside && styles.half}>
      <CouponInput option={option} onCoupon={setCoupon} onLooking={setLooking} />
    </View>
  );
  // "Buy ticket for " ends in a space, so that "INR 449" follows as "Buy ticket for INR 449".
  // "Next" stays without the price, which such a look shows under the title.
  const button = (
    <View style={isBeside && styles.half}>
      <BuyButton
        option={option}
        coupon={coupon}
        isWaiting={isLooking}
        titleOf={(shown) => (look.button === 'Next' ? look.button : look.button + shown)}
        titleSize={18}
        onPress={proceed}
      />
    </View>
  );

  return (
    <>
      <View style={styles.header}>
        {onBack ? (
          <Touchable small accessibilityLabel="Back to all options" onPress={leave(onBack)} style={styles.corner}>
            <Icon iconType="FontAwesome5" iconName="arrow-left" size={25} color={textColor} />
          </Touchable>
        ) : (
          <View style={styles.corner} />
        )}
        {look.picture && (
          <Text bold accessibilityRole="header" style={styles.heading}>
            {headingOf(option)}
          </Text>
        )}
        <Touchable small accessibilityLabel="Close" onPress={leave(onClose)} style={styles.corner}>
          <Icon iconType="Entypo" iconName="cross" size={34} color={textColor} />
        </Touchable>
      </View>
      <FormScroll contentContainerStyle={styles.body}>
        {look.picture && <OptionPicture uri={picture} />}
        <View style={styles.about}>
          <Text bold style={[styles.title, isBeside && styles.large]}>
            {title}
          </Text>
          {look.price && (
            <Text bold style={styles.title}>
              {price}
            </Text>
          )}
          <Fact hasDot={look.dots}>
            <Text quiet style={styles.validity}>
              {validityOf(option)}
            </Text>
          </Fact>
        </View>
        {option.description && (
          <Fact hasDot={look.dots}>
            <Description text={option.description} folds={look.folds} />
          </Fact>
        )}
        <View style={isBeside ? styles.beside : styles.actions}>
          {look.coupon !== 'below' && couponField}
          {button}
          {look.coupon === 'below' && couponField}
        </View>
      </FormScroll>
    </>
  );
}

/** However many lines it has, none begins under the dot. */
const Fact = ({ hasDot, children }: { hasDot: boolean; children: ReactNode }) =>
  hasDot ? (
    <View style={styles.fact}>
      <Text style={styles.dot}>•</Text>
      {children}
    </View>
  ) : (
    children
  );

const SHORT = 50;

/**
 * The text is its own switch: a press folds or unfolds it. Where the look doesn't fold, or the
 * text has 50 characters or fewer, it stands whole and can't be pressed; 51 are enough to fold it.
 */
function Description({ text, folds }: { text: string; folds: boolean }) {
  const [isWhole, setIsWhole] = useState(false);
  if (!folds || text.length <= SHORT) return <Text style={styles.description}>{text}</Text>;
  return (
    <Text accessibilityRole="button" onPress={() => setIsWhole(!isWhole)} style={styles.description}>
      {isWhole ? `${text}...    See Less` : `${shorten(text, SHORT)}    See More`}
    </Text>
  );
}

/**
 * Two halves of 240 and the gap of 24 need a row of 504; in a narrower one the button wraps below
 * the coupon field.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8, padding: 16, paddingBottom: 4 },
  corner: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center' },
  heading: { flex: 1, minWidth: 0, fontSize: 20, textAlign: 'center' },
  body: { gap: 16, padding: 20, paddingTop: 8, paddingBottom: 12 },
  about: { gap: 4 },
  title: { fontSize: 18 },
  large: { fontSize: 32, lineHeight: 40 },
  fact: { flexDirection: 'row', gap: 8 },
  validity: { fontSize: 16 },
  dot: { fontSize: 15, lineHeight: 22 },
  description: { flexShrink: 1, minWidth: 0, fontSize: 15, lineHeight: 22 },
  actions: { gap: 16 },
  beside: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-start', columnGap: 24, rowGap: 16 },
  // Below each other where both would be squeezed.
  half: { flexGrow: 1, flexBasis: 240 },
});
