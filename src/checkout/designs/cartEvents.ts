import { PlatformUtility } from '../../base/PlatformUtility';
import { isRental, type PurchaseOption } from '../../payments/PurchaseOption';
import { analytics } from '../../platform/analytics';

/** Counts the steps on the way to a purchase. The value is always the option's own, also with a coupon. */
export function sendCartEvent(name: 'add_to_cart' | 'remove_from_cart' | 'begin_checkout', option: PurchaseOption) {
  if (PlatformUtility.isIOS()) return;
  const { currency, value } = option.priceDetails;
  const title = isRental(option) ? undefined : option.name;
  const item = { item_id: option._id, item_name: title || 'TVOD', item_category: title ? 'SVOD' : 'TVOD', quantity: 1 };
  analytics.log(name, { currency, value, items: [item] }).catch((error) => console.error(`Failed to log ${name}`, error));
}
