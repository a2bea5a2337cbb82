/*
 * Walks a buyer from a list of plans through region, billing address and coupon to an order
 * summary, then hands the finished order to the caller. One Choice object holds the current step
 * and what has been picked; the pages below report through callbacks that merge into it, and the
 * step decides which page is drawn. Currency, address and tax area come from hooks and are joined
 * with the choice into a purchase, which the summary is priced from. Payment needs both a plan and
 * a region, and going back follows stepBack until it has no earlier step to give.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { PictureButton } from '../../component/UI/button/PictureButton';
import { FormScroll } from '../../component/UI/page/FormScroll';
import { useColumn } from '../../component/UI/useColumn';
import { COLUMN, useIsDesktop, useMeasures } from '../../core/form';
import type { PaymentRequest } from '../../core/providers/PaymentContext';
import { Text } from '../../core/text/Text';
import type { AppliedCoupon } from '../../payments/coupons';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import type { GeoRestrictedData } from '../../services/records';
import { sendCartEvent } from '../designs/cartEvents';
import { OrderSummary } from './OrderSummary';
import { PlanList } from './PlanList';
import { titleOf } from './planTexts';
import { PlanTitles } from './PlanTitles';
import { PlaybackRegions } from './PlaybackRegions';
import { priceSummary, ROUNDING, toGeoRestrictedData, type Purchase } from './priceSummary';
import { SelectedPlan } from './SelectedPlan';
import { begin, refresh, START, stepBack, type Choice, type Step } from './steps';
import { useBillingAddress, useBuyersCountry, useTaxArea } from './usePlanFlow';

interface Props {
  /** Only plans whose price depends on where their titles will be watched. */
  optionsList: PurchaseOption[];
  picked?: PaymentRequest['picked'];
  onPurchase(plan: PurchaseOption, coupon: AppliedCoupon | undefined, order: GeoRestrictedData): void;
  onCancel(): void;
}

/** What stands side by side needs more than a column. */
const WIDE = 1100;
/** The title of a page that reaches the window's edge keeps clear of the way back. */
const BACK = 64;
const CLOSE = { iconType: 'Ionicons', iconName: 'close' } as const;
const ARROW = { iconType: 'Ionicons', iconName: 'arrow-back' } as const;

/**
 * An empty title means that the page names the plan itself, as SelectedPlan does on a desktop, or
 * that no plan is chosen. The header role is dropped with it, so that a screen reader does not
 * announce an empty heading.
 */
const TITLES: Record<Step, (plan: PurchaseOption | undefined, isDesktop: boolean) => string> = {
  plans: () => 'Choose Your Plan',
  titles: (plan) => (plan ? titleOf(plan) : ''),
  plan: (plan, isDesktop) => (plan && !isDesktop ? titleOf(plan) : ''),
  regions: (plan, isDesktop) => (plan && isDesktop ? titleOf(plan) : 'Playback Restrictions'),
  summary: () => 'Order Summary',
};

/** Sells plans by region: the plan, where it shall play, who gets the invoice, what it comes to with tax. */
export default function PaymentScreen3({ optionsList, picked, onPurchase, onCancel }: Props) {
  const isDesktop = useIsDesktop();
  // A phone's list of one plan would be a page with nothing to choose.
  const only = !isDesktop && optionsList.length === 1 ? optionsList[0] : undefined;
  // The initializer runs on the first render only, so a later change of picked does not restart
  // the flow. What begin returns comes first, then a phone's only plan, then START.
  const [chosen, setChoice] = useState<Choice>(() => begin(optionsList, picked) ?? (only ? { step: 'plan', selectedPlan: only } : START));
  // Everything below reads the refreshed choice, while change still merges into the stored one.
  const choice = refresh(chosen, optionsList);
  const { userCountry, currency } = useBuyersCountry();
  // The rest of the hook's result is spread into SelectedPlan, which takes saveAddress and
  // isSaving from it.
  const { userAddress, ...saving } = useBillingAddress();
  const area = useTaxArea(userAddress?.zipCode);
  const { edge, right } = useMeasures();
  const { width } = useWindowDimensions();
  const { step, selectedPlan, selectedRegion, coupon } = choice;
  const maxWidth = step === 'titles' || step === 'plan' ? WIDE : COLUMN;
  const column = useColumn(maxWidth);
  // Merges into the latest state, not the one this render saw, so two calls before the next render
  // both count. An explicit undefined overwrites: change({ coupon: undefined }) removes the
  // coupon.
  const change = (changed: Partial<Choice>) => setChoice((before) => ({ ...before, ...changed }));

  const select = (plan: PurchaseOption) => {
    change({ step: 'plan', selectedPlan: plan });
    if (!isDesktop) sendCartEvent('add_to_cart', plan);
  };

  // An effect event may read only without being a dependency, so the effect can run on mount
  // alone. It stands in for the event that select sends, since a plan opened directly is never
  // pressed.
  const tellFirst = useEffectEvent(() => only && sendCartEvent('add_to_cart', only));
  // void drops the return value, because React takes whatever an effect returns for its cleanup
  // function.
  useEffect(() => void tellFirst(), []);

  // On a phone, leaving the plan step takes back the add_to_cart sent on entering it. When
  // stepBack gives nothing, the whole flow is cancelled.
  const goBack = () => {
    const before = stepBack(choice);
    if (step === 'plan' && selectedPlan && !isDesktop) sendCartEvent('remove_from_cart', selectedPlan);
    if (before) setChoice(before);
    else onCancel();
  };

  // Stays undefined until a region is chosen, and the summary with it; pay checks for both.
  const purchase: Purchase | undefined = selectedRegion && { region: selectedRegion, currency, area, coupon };
  const summary = purchase && priceSummary(purchase, isDesktop ? ROUNDING.desktop : ROUNDING.phone);
  const pay = () => {
    if (!selectedPlan || !purchase || !summary) return;
    // The order's coupon carries the summary's total as text in couponDiscount. Spreading makes a
    // copy, so the coupon kept in the state is unchanged.
    const applied = coupon && { ...coupon, couponDiscount: String(summary.total) };
    onPurchase(selectedPlan, applied, toGeoRestrictedData(summary, purchase, userAddress ?? {}));
  };

  // Free space beside the centred column, which already holds part of the title clear of the
  // button. With a maxWidth of 1100, a window of 1180 leaves 40, so the title needs 64 - 40 = 24
  // more; at 1440 the margin is 170 and only edge counts.
  const margin = Math.max(0, (width - maxWidth) / 2);
  const title = TITLES[step](selectedPlan, isDesktop);
  // The plan and regions steps share one FormScroll key, so SelectedPlan stays mounted between
  // them and is merely hidden. Any other change of step changes the key and mounts a new scroll
  // view.
  return (
    <View style={styles.fill}>
      <View style={[column.content, styles.header, { paddingRight: right, paddingLeft: Math.max(edge, BACK - margin) }]}>
        <Text bold accessibilityRole={title ? 'header' : undefined} numberOfLines={2} style={styles.title}>
          {title}
        </Text>
      </View>
      <PictureButton
        accessibilityLabel={step === 'plans' ? 'Close' : 'Back'}
        icon={step === 'plans' ? CLOSE : ARROW}
        onPress={goBack}
        style={styles.back}
      />
      <FormScroll
        key={step === 'regions' ? 'plan' : step}
        style={column.list}
        contentContainerStyle={[column.content, styles.page, { paddingLeft: edge, paddingRight: right }]}
      >
        {step === 'plans' && (
          <PlanList plans={optionsList} onSelect={select} onTitles={(plan) => change({ step: 'titles', selectedPlan: plan })} />
        )}
        {step === 'titles' && selectedPlan && <PlanTitles planId={selectedPlan._id} />}
        {(step === 'plan' || step === 'regions') && selectedPlan && (
          // What was typed and opened is still there after a look at the regions.
          <View style={step === 'regions' && styles.hidden}>
            <SelectedPlan
              plan={selectedPlan}
              region={selectedRegion}
              userCountry={userCountry}
              currency={currency}
              userAddress={userAddress}
              {...saving}
              onRegion={(region) => change({ selectedRegion: region })}
              onCoupon={(applied) => change({ coupon: applied })}
              onMoreInfo={() => change({ step: 'regions' })}
              onProceed={() => change({ step: 'summary' })}
            />
          </View>
        )}
        {step === 'regions' && <PlaybackRegions regions={selectedPlan?.payments ?? []} />}
        {step === 'summary' && <OrderSummary summary={summary} currency={currency} onPay={pay} />}
      </FormScroll>
    </View>
  );
}

/**
 * display none also takes the hidden plan out of the layout, so the regions start at the top of
 * the page.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  header: { minHeight: 64, justifyContent: 'center' },
  back: { position: 'absolute', top: 12, left: 12 },
  title: { fontSize: 24, lineHeight: 30 },
  page: { flexGrow: 1, paddingTop: 4, paddingBottom: 40 },
  hidden: { display: 'none' },
});
