import { DataContext } from '../core/context/DataContext';
import { PaymentUtility } from '../core/utilities/PaymentUtility';
import { listOf } from '../services/base/reply';
import type { ContentRecord, PackageRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { getPriceDetails } from './prices';
import { isRental, type PackageOption, type PurchaseOption, type TitleRentalOption } from './PurchaseOption';

const create: SDKFactory['create'] = (key) => new SDKFactory().create(key);
const alias = () => DataContext.get().themeConfig?.alias ?? {};

/** The viewer's currency, by the time zone of the device. */
export const getCurrency = () => create('location-currency').getCurrency();

const isOnSale = ({ status }: PackageRecord) => status === 1;
const isGlobal = ({ contentAccessType }: PackageRecord) => contentAccessType === 0;

/** Packages that open everything come first. */
export const sortGlobalAndRegularPkgs = <Item extends PackageRecord>(packages: Item[]): Item[] => [
  ...packages.filter(isGlobal),
  ...packages.filter((item) => !isGlobal(item)),
];

const toOption = (item: PackageRecord, currency: string): PackageOption => ({
  ...item,
  heading: alias().svodHeading ?? '',
  ...getPriceDetails(item, currency),
});

const LIFETIME = 36500;

/** "2.5.30" or 2 as words: days, hours and minutes that a rental lasts. */
export function getValidity(validity: string | number | undefined): string {
  const { days = 'Days', hours = 'Hours', minutes = 'Mins.' } = alias();
  const [day = 0, hour = 0, minute = 0] = String(validity ?? '')
    .split('.')
    .map(Number);
  const parts = [
    day === LIFETIME ? 'Lifetime' : day > 0 && `${day} ${days}`,
    hour > 0 && `${hour} ${hours}`,
    minute > 0 && `${minute} ${minutes}`,
  ];
  return parts.filter(Boolean).join(' ');
}

async function rentalOption(content: ContentRecord, currency: string): Promise<TitleRentalOption> {
  const rental = await PaymentUtility.getTvod(content);
  const { tvodHeading = '', tvodDescription = '' } = alias();
  return {
    ...rental,
    heading: tvodHeading,
    description: tvodDescription,
    validity: getValidity(rental.validity),
    ...getPriceDetails(rental, currency),
  };
}

/** All ways to buy a title: the packages that hold it, and last its rental. It fails when the back end can't be asked. */
export async function getOptionsList(content: ContentRecord): Promise<PurchaseOption[]> {
  const { _id, packageIds = [] } = content;
  const [packages, byFolder, byTag, currency] = await Promise.all([
    create('packages').getPkgs('all'),
    create('drives').getAllPackageIdByContent(_id),
    create('drives').getAllPackageIdByTag(_id),
    getCurrency(),
  ]);
  const named = [listOf(byFolder), packageIds, listOf(byTag)].flatMap((ids) => packages.filter((item) => ids.includes(item._id)));
  const offered = sortGlobalAndRegularPkgs([...new Set(named)].filter(isOnSale)).map((item) => toOption(item, currency));
  return PaymentUtility.isTVOD(content) ? [...offered, await rentalOption(content, currency)] : offered;
}

/** Every package on sale. It fails when the back end can't be asked. */
export async function getAllPackages(): Promise<PackageOption[]> {
  const [packages, currency] = await Promise.all([create('packages').getPkgs('all'), getCurrency()]);
  return packages.filter(isOnSale).map((item) => toOption(item, currency));
}

const isGeoRestricted = (option: PurchaseOption) =>
  isRental(option) ? Boolean(option.videoDetails.geoTvodPayments?.length) : Boolean(option.isGeoRestricted);

/** Options whose price depends on where the title will be watched. */
export const getGeoRestrictedPackages = (options: PurchaseOption[]) => options.filter(isGeoRestricted);
