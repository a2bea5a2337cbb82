import type { AppliedCoupon } from '../../payments/coupons';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import type { PriceRow } from '../../services/records';

export type Step = 'plans' | 'titles' | 'plan' | 'regions' | 'summary';

/** Where the buyer is, and what is chosen so far. */
export interface Choice {
  step: Step;
  selectedPlan?: PurchaseOption;
  selectedRegion?: PriceRow;
  coupon?: AppliedCoupon;
}

export const START: Choice = { step: 'plans' };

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
