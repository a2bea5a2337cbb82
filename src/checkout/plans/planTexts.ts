import { AppConstants } from '../../base/AppConstants';
import { isRental, type PurchaseOption } from '../../payments/PurchaseOption';

/** A rental goes by the title that it opens. */
export const titleOf = (plan: PurchaseOption): string => (isRental(plan) ? plan.videoDetails.title : plan.name) ?? '';

export const pictureOf = (plan: PurchaseOption): string =>
  (isRental(plan) ? plan.videoDetails.horizontalThumbnail : plan.thumbnail) || AppConstants.defaultHorizontalThumbnail;
