import type { GeoRestrictedData } from '../services/records';
import type { OrderedThing } from './keptPayments';
import { isRental, type PurchaseOption } from './PurchaseOption';

/** What an option sells: a rented title goes by its own id. Each region of a plan is bought by itself. */
export const toThing = (option: PurchaseOption, { regionId, billingAddress }: GeoRestrictedData = {}): OrderedThing => ({
  kind: 'purchase',
  buys: isRental(option) ? option.videoDetails._id : option._id,
  name: isRental(option) ? option.videoDetails.title : option.name,
  terms: regionId,
  papers: billingAddress && JSON.stringify(billingAddress),
});
