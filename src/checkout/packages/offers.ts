import { DataContext } from '../../core/context/DataContext';
import type { RecordQuery } from '../../core/data/useRecord';
import { isByNumber } from '../../payments/chooseGateway';
import { getCurrency } from '../../payments/options';
import { getPriceDetails } from '../../payments/prices';
import type { PriceDetails } from '../../payments/PurchaseOption';
import { platformName } from '../../platform/target';
import { dataOf } from '../../services/base/reply';
import type { PackageRecord, UserPackage } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { pendingUserId, storedUser } from '../../services/store/session';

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

/** How many devices an account has whose owner may not come in before there is room for another; nothing for everybody else. */
async function devicesAtLimit(): Promise<number> {
  if ((await storedUser()) || !(await pendingUserId())) return 0;
  return dataOf(await new SDKFactory().create('user').getQualityMaxDevicesAndLimits())?.maxDevices ?? 0;
}

/** What this platform sells, in the viewer's currency. Whoever needs room for a device is sold nothing that gives none. */
export const packagesOnOffer = (forDevices: boolean): RecordQuery<OfferedPackage[]> => ({
  key: ['packages on offer', forDevices],
  async read() {
    const [packages, currency, devices] = await Promise.all([
      new SDKFactory().create('packages').getPkgs(SOURCES[platformName]),
      getCurrency(),
      forDevices ? devicesAtLimit() : 0,
    ]);
    return packages
      .filter(({ status, maxDevices = Infinity }) => status === 1 && maxDevices > devices)
      .sort((one, other) => (one.orderIndex ?? 0) - (other.orderIndex ?? 0))
      .map((item) => offer(item, currency));
  },
});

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
