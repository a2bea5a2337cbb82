import { useEffect, useState } from 'react';
import { KeyboardAvoidingView, ScrollView, View } from 'react-native';
import { readableOn } from '../../base/colours';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Icon } from '../../component/UI/icon/Icon';
import { Touchable } from '../../component/UI/Touchable';
import { formStyles, useIsDesktop } from '../../core/form';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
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
import { START, stepBack, type Choice, type Step } from './steps';
import { useBillingAddress, useBuyersCountry, useTaxArea } from './usePlanFlow';

interface Props {
  /** Only plans whose price depends on where their titles will be watched. */
  optionsList: PurchaseOption[];
  onPurchase(plan: PurchaseOption, coupon: AppliedCoupon | undefined, order: GeoRestrictedData): void;
  onCancel(): void;
}

const TITLES: Record<Step, (plan: PurchaseOption | undefined, isDesktop: boolean) => string> = {
  plans: () => 'Choose Your Plan',
  titles: (plan) => (plan ? titleOf(plan) : ''),
  plan: (plan, isDesktop) => (plan && !isDesktop ? titleOf(plan) : ''),
  regions: () => 'Playback Restrictions',
  summary: () => 'Order Summary',
};

/** Sells plans by region: the plan, where it shall play, who gets the invoice, what it comes to with tax. */
export default function PaymentScreen3({ optionsList, onPurchase, onCancel }: Props) {
  const isDesktop = useIsDesktop();
  const styles = useStyles();
  // A phone's list of one plan would be a page with nothing to choose.
  const only = !isDesktop && optionsList.length === 1 ? optionsList[0] : undefined;
  const [choice, setChoice] = useState<Choice>(only ? { step: 'plan', selectedPlan: only } : START);
  const { userCountry, currency } = useBuyersCountry();
  const { userAddress, saveAddress } = useBillingAddress();
  const area = useTaxArea(userAddress?.zipCode);
  const { buttonColor, buttonTextColor } = useColorPalette();
  const { step, selectedPlan, selectedRegion, coupon } = choice;
  const change = (changed: Partial<Choice>) => setChoice((before) => ({ ...before, ...changed }));

  const select = (plan: PurchaseOption) => {
    change({ step: 'plan', selectedPlan: plan });
    if (!isDesktop) sendCartEvent('add_to_cart', plan);
  };

  useEffect(() => {
    if (only) sendCartEvent('add_to_cart', only);
  }, [only]);

  const goBack = () => {
    const before = stepBack(choice);
    if (step === 'plan' && selectedPlan && !isDesktop) sendCartEvent('remove_from_cart', selectedPlan);
    if (before) setChoice(before);
    else onCancel();
  };

  const purchase: Purchase | undefined = selectedRegion && { region: selectedRegion, currency, area, coupon };
  const summary = purchase && priceSummary(purchase, isDesktop ? ROUNDING.desktop : ROUNDING.phone);
  const pay = () => {
    if (!selectedPlan || !purchase || !summary) return;
    const applied = coupon && { ...coupon, couponDiscount: String(summary.total) };
    onPurchase(selectedPlan, applied, toGeoRestrictedData(summary, purchase, userAddress ?? {}));
  };

  return (
    <KeyboardAvoidingView behavior={PlatformUtility.isIOS() ? 'padding' : undefined} style={styles.fill}>
      <View style={styles.header}>
        <Touchable accessibilityLabel={step === 'plans' ? 'Close' : 'Back'} onPress={goBack} style={[styles.back, { backgroundColor: buttonColor }]}>
          <Icon iconType="Ionicons" iconName={step === 'plans' ? 'close' : 'arrow-back'} size={24} color={readableOn(buttonColor, buttonTextColor)} />
        </Touchable>
        <Text bold accessibilityRole="header" numberOfLines={2} style={styles.title}>
          {TITLES[step](selectedPlan, isDesktop)}
        </Text>
      </View>
      <ScrollView key={step === 'regions' ? 'plan' : step} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.page}>
        {step === 'plans' && <PlanList plans={optionsList} onSelect={select} onTitles={(plan) => change({ step: 'titles', selectedPlan: plan })} />}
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
              saveAddress={saveAddress}
              onRegion={(region) => change({ selectedRegion: region })}
              onCoupon={(applied) => change({ coupon: applied })}
              onMoreInfo={() => change({ step: 'regions' })}
              onProceed={() => change({ step: 'summary' })}
            />
          </View>
        )}
        {step === 'regions' && <PlaybackRegions regions={selectedPlan?.payments ?? []} />}
        {step === 'summary' && <OrderSummary summary={summary} currency={currency} onPay={pay} />}
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const useStyles = formStyles((isDesktop) => ({
  fill: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 16 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  title: { flex: 1, fontSize: 24, lineHeight: 30 },
  page: { flexGrow: 1, width: '100%', maxWidth: 1100, alignSelf: 'center', paddingHorizontal: 16, paddingBottom: 40, paddingTop: isDesktop ? 24 : 4 },
  hidden: { display: 'none' },
}));
