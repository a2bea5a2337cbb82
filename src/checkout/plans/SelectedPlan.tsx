/*
 * Shows the chosen plan beside or above a form for region, billing address and coupon, and lets
 * the buyer proceed once these allow it. Region and coupon belong to the parent and come and go
 * through props and callbacks; only the error message and whether a coupon is being looked up are
 * kept here. The region sets the price that the coupon field works on. Proceeding passes two
 * gates: the button is disabled while something blocks the sale or is still under way, and a press
 * then checks that address and region are there.
 */
import { useState, type ReactNode } from 'react';
import { View } from 'react-native';
import { Button } from '../../component/UI/button/Button';
import { Icon } from '../../component/UI/icon/Icon';
import { ImageComponent } from '../../component/UI/image/ImageComponent';
import { ToggleButton } from '../../component/UI/toggle/ToggleButton';
import { Touchable } from '../../component/UI/Touchable';
import { useDataContext } from '../../core/context/DataContext';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette, useScreenEnabled } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { barrierTo } from '../../payments/barrierTo';
import { takesCoupons } from '../../payments/coupons';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import type { BillingAddress, CouponRecord, PriceRow } from '../../services/records';
import { CouponInput } from '../CouponInput';
import { validityOf } from '../designs/optionTexts';
import { useSignals } from '../useSignals';
import type { AddressText } from './address';
import { BillingDetails } from './BillingDetails';
import { ChooseRegion } from './ChooseRegion';
import { pictureOf, titleOf } from './planTexts';
import { netPrice, type FlowCurrency } from './priceSummary';

interface Props {
  plan: PurchaseOption;
  region?: PriceRow;
  /**
   * Used only in the sentence about the buyer's location; prices go by currency.
   */
  userCountry: string;
  /** What the buyer pays in. */
  currency: FlowCurrency;
  userAddress?: BillingAddress;
  saveAddress(address: AddressText): Promise<boolean>;
  /** The order takes the address that is on its way. */
  isSaving: boolean;
  onRegion(region: PriceRow): void;
  /**
   * Called with undefined when no coupon applies, which clears the one the parent holds.
   */
  onCoupon(coupon: CouponRecord | undefined): void;
  onMoreInfo(): void;
  /**
   * Called only when both an address and a region are present, so the next step can count on them.
   */
  onProceed(): void;
}

const WORDS = {
  phone: { time: 'Unlimited Watch Time', coupon: 'Have a Coupon?', code: 'Add your code for instant discount:' },
  desktop: { time: 'Unlimited Watch time', coupon: 'Have a coupon ?', code: 'Add your code for an instant discount' },
};

/** The chosen plan, and everything that its price hangs on: region, billing address and coupon. */
export function SelectedPlan({
  plan,
  region,
  userCountry,
  currency,
  userAddress,
  saveAddress,
  isSaving,
  onRegion,
  onCoupon,
  onMoreInfo,
  onProceed,
}: Props) {
  const isDesktop = useIsDesktop();
  const words = WORDS[isDesktop ? 'desktop' : 'phone'];
  const styles = useStyles();
  const { bad } = useSignals();
  const logo = useDataContext(({ logoUri }) => logoUri);
  // The hook stands on the left so that it runs on every render. The other way round, || would
  // skip it on a desktop and change the order of hooks when the window is resized.
  const offersCoupons = useScreenEnabled('coupons') || isDesktop;
  // Set only by a press on the button, and cleared as soon as the region or address fields are
  // touched, so an old complaint does not outlast the attempt to answer it.
  const [error, setError] = useState('');
  // CouponInput switches this on and off. Proceeding waits for it, so an order does not leave
  // without a coupon that is still being looked up.
  const [isLooking, setLooking] = useState(false);
  // A coupon takes something off a region's price, which the plan itself does not have.
  const [first = { currency, value: 0 }] = plan.payments ?? [];
  // A copy for CouponInput, with the plan left as it is. The price is that of the chosen region,
  // before a choice that of the first one, and 0 in the buyer's currency if the plan has no
  // regions at all.
  const priced = { ...plan, priceDetails: { currency, value: netPrice(region ?? first, currency) } };
  const clearError = () => setError('');
  // A barrier concerns the plan and currency, nothing the form can change, so it is shown ahead of
  // an error and keeps the button disabled.
  const barrier = barrierTo({ item: plan, currency });
  // A missing address or region does not disable the button, since the press is what tells the
  // buyer what is lacking.
  const canProceed = !barrier && !isLooking && !isSaving;

  // Reports one thing at a time, the address first: with both missing, the region is asked for
  // only on the next press after an address is saved.
  const proceed = () => {
    if (!userAddress) setError('Please add billing address to proceed');
    else if (!region) setError('Please select a playback region to proceed');
    else onProceed();
  };

  // The regions, the region's price and the coupon field follow in the order they depend on each
  // other; the price appears only once a region is chosen.
  return (
    <View style={styles.page}>
      <View style={styles.about}>
        {isDesktop && logo && <ImageComponent source={{ uri: logo }} resizeMode="contain" style={styles.logo} />}
        <ImageComponent source={{ uri: pictureOf(plan) }} borderRadius={12} style={styles.picture} />
        <View style={styles.facts}>
          {isDesktop && (
            <Text bold style={styles.name}>
              {titleOf(plan) || 'No Plan Selected'}
            </Text>
          )}
          <Fact icon="checkmark-circle-outline">{validityOf(plan)}</Fact>
          <Fact icon="checkmark-circle-outline">{words.time}</Fact>
          <Touchable onPress={onMoreInfo} style={styles.more}>
            <Fact icon="information-circle-outline">More info</Fact>
          </Touchable>
        </View>
      </View>
      <View style={styles.form}>
        <ChooseRegion
          allRegions={plan.payments ?? []}
          selectedRegion={region}
          onTouch={clearError}
          onChoose={(chosen) => {
            // Choosing a region may be the answer to the message on show, so that goes before the
            // parent is told.
            clearError();
            onRegion(chosen);
          }}
        />
        {region && <RegionPrice region={region} userCountry={userCountry} />}
        <BillingDetails userAddress={userAddress} saveAddress={saveAddress} isSaving={isSaving} onTouch={clearError} />
        {offersCoupons && takesCoupons(plan) && (
          <View style={styles.coupon}>
            <Text bold style={styles.question}>
              {words.coupon}
            </Text>
            <Text quiet style={styles.hint}>
              {words.code}
            </Text>
            <CouponInput option={priced} onCoupon={onCoupon} onLooking={setLooking} />
          </View>
        )}
        {Boolean(barrier || error) && (
          <Text accessibilityRole="alert" style={{ color: bad }}>
            {barrier || error}
          </Text>
        )}
        <Button
          title={isDesktop ? 'Proceed To Payment' : 'Proceed to Payment'}
          type={canProceed ? undefined : 'disabled'}
          disabled={!canProceed}
          onPress={proceed}
        />
      </View>
    </View>
  );
}

/**
 * Calls useStyles itself because it stands outside SelectedPlan. The More info link wraps one as
 * well, which keeps its icon and text in line with the facts above.
 */
const Fact = ({ icon, children }: { icon: string; children: ReactNode }) => {
  const styles = useStyles();
  return (
    <View style={styles.fact}>
      <Icon iconType="Ionicons" iconName={icon} size={20} />
      <Text style={styles.factText}>{children}</Text>
    </View>
  );
};

/** What the region costs before tax. The switch only shows it in dollars: what is paid follows the buyer's country. */
function RegionPrice({ region, userCountry }: { region: PriceRow; userCountry: string }) {
  const styles = useStyles();
  const isDesktop = useIsDesktop();
  const { iconColor } = useColorPalette();
  // Local to the display: neither the currency nor the purchase reads it, so switching cannot
  // change what is charged.
  const [isUSD, setUSD] = useState(false);
  // The switch needs a dollar price; a usdValue of 0 still counts as one, as only undefined hides
  // it. The rupee amount is asked for as 'INR' whatever the buyer's currency, with a dash when
  // netPrice has none.
  return (
    <View style={styles.price}>
      <Text quiet style={styles.sentence}>
        Your current Geo location is {userCountry} and playback region is {region.regionName}. Read playback restrictions for more
        information.
      </Text>
      {region.usdValue !== undefined && (
        <View style={[styles.row, isDesktop && styles.switch]}>
          <Text style={styles.factText}>{isDesktop ? '₹' : 'Currency USD:'}</Text>
          <ToggleButton isOn={isUSD} onToggle={setUSD} onColor={iconColor} thumbColor="#8a8a8a" accessibilityLabel="Currency USD" />
          {isDesktop && <Text style={styles.factText}>USD</Text>}
        </View>
      )}
      <View style={styles.row}>
        <Text style={styles.factText}>Amount:</Text>
        <Text bold style={styles.amount}>
          {isUSD ? `$ ${region.usdValue}` : `₹ ${netPrice(region, 'INR') ?? '–'}`}
        </Text>
      </View>
    </View>
  );
}

/**
 * On a desktop the plan takes 34% and the form what is left: of 1000, that is 340, a gap of 48 and
 * 612. The switch style comes after row in its list, so its flex-start wins over space-between and
 * keeps both currency signs next to the toggle.
 */
const useStyles = formStyles((isDesktop) => ({
  page: isDesktop ? { flexDirection: 'row', alignItems: 'flex-start', gap: 48 } : { gap: 20 },
  about: isDesktop ? { width: '34%', gap: 24 } : { flexDirection: 'row', alignItems: 'center', gap: 16 },
  logo: { width: '76%', aspectRatio: 2.24 },
  picture: { width: isDesktop ? '100%' : '38%', aspectRatio: 16 / 9 },
  facts: { flexShrink: 1, gap: 4 },
  name: { fontSize: 28, lineHeight: 34, marginBottom: 8 },
  fact: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 28 },
  factText: { flexShrink: 1, minWidth: 0, fontSize: 15 },
  more: { minHeight: 44, justifyContent: 'center' },
  form: { gap: 16, ...(isDesktop && { flex: 1 }) },
  price: { gap: 8 },
  sentence: { fontSize: 14, lineHeight: 21 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 32 },
  switch: { justifyContent: 'flex-start', gap: 10 },
  amount: { fontSize: 22 },
  coupon: { gap: 8 },
  question: { fontSize: 18 },
  hint: { fontSize: 14 },
}));
