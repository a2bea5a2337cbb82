import type { RentalOption } from '../core/utilities/PaymentUtility';
import type { PackageRecord, PriceRow } from '../services/records';

/** The price that a viewer sees and pays; without currency and value there is none for them. */
export type PriceDetails = Partial<PriceRow>;

interface Offer {
  /** What the purchase is called: "What you get in subscription". */
  heading: string;
  priceDetails: PriceDetails;
  /** "INR 499". */
  priceString: string;
}

export type PackageOption = PackageRecord & Offer;
/** Its validity is a finished text. */
export type TitleRentalOption = Omit<RentalOption, 'validity'> & Offer & { validity: string; description: string };

/** One choice of a purchase screen: a package, or the rental (`_id` "tvod") of the title that it was opened for. */
export type PurchaseOption = PackageOption | TitleRentalOption;

export const isRental = (option: { _id: string }): option is TitleRentalOption => option._id === 'tvod';
