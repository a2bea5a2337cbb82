import { DataContext } from '../../core/context/DataContext';
import type { RecordQuery } from '../../core/data/useRecord';
import { isByNumber } from '../../payments/chooseGateway';
import { getCurrency } from '../../payments/options';
import { getPriceDetails } from '../../payments/prices';
import type { PriceDetails } from '../../payments/PurchaseOption';
import { platformName } from '../../platform/target';
import type { PackageRecord, UserPackage } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';

export interface OfferedPackage extends PackageRecord {
  priceDetails: PriceDetails;
  /** Its subscription is charged through a mobile number, and ends there. */
  isTangerine: boolean;
}

const SOURCES = { android: 'source=android', ios: 'source=ios', web: undefined } as const;

const offer = (item: PackageRecord, currency: string): OfferedPackage => ({
  ...item,
  priceDetails: getPriceDetails(item, currency).priceDetails,
  isTangerine: isByNumber(item, currency),
});

/** What this platform sells, in the viewer's currency. */
export const packagesOnOffer: RecordQuery<OfferedPackage[]> = {
  key: ['packages on offer'],
  async read() {
    const [packages, currency] = await Promise.all([new SDKFactory().create('packages').getPkgs(SOURCES[platformName]), getCurrency()]);
    return packages
      .filter(({ status }) => status === 1)
      .sort((one, other) => (one.orderIndex ?? 0) - (other.orderIndex ?? 0))
      .map((item) => offer(item, currency));
  },
};

/** What the signed-in user holds now. */
export const userPackages = (): RecordQuery<UserPackage[]> => ({
  key: ['user packages', DataContext.get().user?._id],
  read: () => new SDKFactory().create('user').getUserPackages(),
});

/** A package that is sold by region is bought once there is no region of it left to buy. */
export function isPurchased({ _id, isGeoRestricted, payments = [] }: PackageRecord, held: UserPackage[]): boolean {
  const same = held.filter(({ pkgId }) => pkgId === _id);
  if (!isGeoRestricted) return same.length > 0;
  return same.length > 0 && payments.every(({ regionId }) => regionId && same.some((one) => one.regionId === regionId));
}
