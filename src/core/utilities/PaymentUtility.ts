import type { ContentRecord, PriceRow, TitleRental } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { currentUserId } from '../../services/store/session';
import { rentalRow } from './priceRows';
import { isContentPurchased, isTVOD } from './purchaseStatus';

/** A rental as the purchase screens list it beside the packages. */
export interface RentalOption extends Partial<TitleRental>, Partial<Omit<PriceRow, keyof TitleRental>> {
  _id: 'tvod';
  contentType: 'book' | 'album' | 'series' | 'video';
  videoDetails: ContentRecord;
  /** Prices by region. */
  payments?: PriceRow[];
}

type Content = ContentRecord | null | undefined;

const create: SDKFactory['create'] = (key) => new SDKFactory().create(key);
const isFilled = (list: unknown): list is unknown[] => Array.isArray(list) && list.length > 0;

const isSVOD = (content: Content) => Boolean(content?.SVOD && isFilled(content.packageIds));

function contentTypeOf({ type, seasons }: ContentRecord): RentalOption['contentType'] {
  if (type === 'book') return 'book';
  if (type === 'album') return 'album';
  return seasons ? 'series' : 'video';
}

async function getTvod(content: ContentRecord): Promise<RentalOption> {
  const { TVOD, tvodPayments, geoTvodPayments } = content;
  const row = isFilled(tvodPayments) ? rentalRow(tvodPayments, await create('location-currency').getCurrency()) : undefined;
  return {
    ...TVOD,
    contentType: contentTypeOf(content),
    videoDetails: { ...content },
    ...row,
    // A row names its amount by either name; without one it would be sold at the base price in the row's currency.
    ...(row && { price: row.price ?? row.value }),
    ...(isFilled(geoTvodPayments) && { payments: geoTvodPayments }),
    _id: 'tvod',
  };
}

/** How an item is sold, and whether it was bought. */
export const PaymentUtility = {
  isSVOD,
  isTVOD,
  getTvod,
  isContentPurchased,

  isContentPaid: async (content: Content) => !(content?.isMediaFree || content?.isVideoFree) && (isSVOD(content) || isTVOD(content)),

  /** What the item can be bought by: its packages, by id alone, and its rental. */
  async getPurchaseList(content: ContentRecord): Promise<({ _id: string } | RentalOption)[]> {
    const packages = (content.packageIds ?? []).map((_id) => ({ _id }));
    return isTVOD(content) ? [...packages, await getTvod(content)] : packages;
  },

  async isContentPurchasedByContentId(id: string) {
    const content = await create('drives').getVideoById(id);
    return content ? isContentPurchased(content) : false;
  },

  async isUserPurchasedMaxGlobalPackage() {
    return create('user').isMaxGlobalPackagePurchased((await currentUserId()) ?? '');
  },
};
