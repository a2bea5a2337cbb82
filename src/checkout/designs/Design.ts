import type { PaymentRequest } from '../../core/providers/PaymentContext';
import type { AppliedCoupon } from '../../payments/coupons';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import type { ContentRecord, GeoRestrictedData } from '../../services/records';

/** What every purchase design is given. */
export interface DesignProps {
  optionsList: PurchaseOption[];
  /** What the options open, when they were asked for by a title. */
  content?: ContentRecord;
  /** What the buyer had picked before they had to sign in again. */
  picked?: PaymentRequest['picked'];
  onPurchase: (option: PurchaseOption, coupon?: AppliedCoupon, geoData?: GeoRestrictedData) => void;
  onCancel: () => void;
}
