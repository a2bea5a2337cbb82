import type { PurchaseOption } from '../../payments/PurchaseOption';
import type { CouponRecord, PriceRow } from '../../services/records';

export type Step = 'plans' | 'titles' | 'plan' | 'regions' | 'summary';

/** Where the buyer is, and what is chosen so far. */
export interface Choice {
  step: Step;
  selectedPlan?: PurchaseOption;
  selectedRegion?: PriceRow;
  coupon?: CouponRecord;
}

export const START: Choice = { step: 'plans' };

/** Where the buyer was before they had to sign in again. */
export function begin(plans: PurchaseOption[], picked?: { _id: string; regionId?: string }): Choice | undefined {
  const selectedPlan = plans.find(({ _id }) => _id === picked?._id);
  const selectedRegion = selectedPlan?.payments?.find(({ regionId }) => regionId && regionId === picked?.regionId);
  return selectedPlan && { step: 'plan', selectedPlan, selectedRegion };
}

/** The same at the prices of now: the buyer may have thought for a while. */
export function refresh(choice: Choice, plans: PurchaseOption[]): Choice {
  const selectedPlan = plans.find(({ _id }) => _id === choice.selectedPlan?._id) ?? choice.selectedPlan;
  const rows = selectedPlan?.payments ?? [];
  const { selectedRegion: region } = choice;
  const isIt = (row: PriceRow) => row === region || (Boolean(region?.regionId) && row.regionId === region?.regionId);
  return { ...choice, selectedPlan, selectedRegion: rows.find(isIt) ?? region };
}

/** One step back; nothing from where the flow began. What was chosen on the step that is left goes with it. */
export function stepBack({ step, ...chosen }: Choice): Choice | undefined {
  switch (step) {
    case 'plans':
      return undefined;
    case 'titles':
      return { ...chosen, step: 'plans' };
    case 'regions':
      return { ...chosen, step: 'plan' };
    case 'plan':
      return { ...chosen, step: 'plans', selectedRegion: undefined, coupon: undefined };
    case 'summary':
      return { ...chosen, step: 'plan', coupon: undefined };
  }
}
