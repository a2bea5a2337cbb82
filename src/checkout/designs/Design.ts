import type { AppliedCoupon } from '../../payments/coupons';
import type { PurchaseOption } from '../../payments/PurchaseOption';
import type { ContentRecord, GeoRestrictedData } from '../../services/records';

/** What every purchase design is given. */
export interface DesignProps {
  optionsList: PurchaseOption[];
  /** What the options open, when they were asked for by a title. */
  content?: ContentRecord;
  onPurchase: (option: PurchaseOption, coupon?: AppliedCoupon, geoData?: GeoRestrictedData) => void;
  onCancel: () => void;
}
