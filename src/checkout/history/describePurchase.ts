import { validityParts, validUntil } from '../../base/validity';
import type { ListedOrder } from '../../services/records';
import { dateText, type HistoryEntry, type HistoryStatus } from './HistoryEntry';

/** What a history has to know beside its orders. */
export interface PurchaseContext {
  /** The name of the app, as its customers know it. */
  appName: string;
  logo?: string;
  symbolOf(currency: string | undefined): string | undefined;
  /** Packages that can be bought now; missing until they are known, and then nothing counts as withdrawn. */
  offered?: ReadonlySet<string>;
  /** Packages that the viewer has. */
  held?: ReadonlySet<string>;
  /** Orders whose payment is being confirmed. */
  waiting?: ReadonlySet<string>;
  now: number;
}

const LABELS: Record<HistoryStatus, string> = {
  purchased: 'Transaction Purchased',
  expired: 'Transaction Expired',
  waiting: 'Being confirmed',
  failed: 'Transaction Failed',
};
const LIFETIME_DAYS = 36500;

const isDonation = ({ type }: ListedOrder) => type === 'donation';
const isRental = ({ type }: ListedOrder) => type === 'ppv-credit';

function validityOf(order: ListedOrder) {
  if (isRental(order)) return order.videoDetails?.TVOD?.validity || 1;
  const { validity, days } = order.products?.[0] ?? {};
  return validity || days;
}

export function endOf(order: ListedOrder): Date | undefined {
  if (isDonation(order) || order.status !== 'payment_verified') return undefined;
  return validUntil(order.updatedAt ?? order.createdAt, validityOf(order));
}

function statusOf(order: ListedOrder, end: Date | undefined, { now, waiting }: PurchaseContext): HistoryStatus {
  if (order.status !== 'payment_verified') return waiting?.has(order._id) ? 'waiting' : 'failed';
  return !end || now < end.getTime() ? 'purchased' : 'expired';
}

function contentTypeOf({ contentType, videoDetails }: ListedOrder): string {
  if (contentType === 'album') return 'Album';
  if (contentType === 'book') return 'Book';
  if (videoDetails?.isAudio) return 'Audio';
  if (videoDetails?.isNews) return 'News Article';
  return contentType === 'series' ? 'Series' : 'Video';
}

const removedText = (what: 'content' | 'package', appName: string) =>
  `This ${what} is no longer available because the ${what} has been terminated by ${appName}`;

export function describePurchase(order: ListedOrder, context: PurchaseContext): HistoryEntry {
  const { appName, logo, symbolOf, offered, held } = context;
  const { _id, hrId = '', videoDetails, transaction, createdAt } = order;
  const product = order.products?.[0];
  const region = product?.geoRestrictedData?.regionName;
  const inRegion = (name: string) => (region ? `${name} (${region})` : name);
  const [donation, rental] = [isDonation(order), isRental(order)];

  const end = endOf(order);
  const status = statusOf(order, end, context);
  const isLifetime = rental && validityParts(validityOf(order))[0] === LIFETIME_DAYS;
  const endText = end && (isLifetime ? 'Lifetime' : dateText(end));

  const isWithdrawn = !donation && !rental && Boolean(product?._id && offered && !offered.has(product._id));
  const isRemoved = isWithdrawn || (rental && !videoDetails);
  const name = donation ? 'Donation' : rental ? (videoDetails?.title ?? '') : product?.name || 'Package';
  const contentType = contentTypeOf(order);
  const canOpen = !isRemoved && !donation && !(rental && contentType === 'Audio');

  const currency = product?.locationCurrency ?? product?.currency ?? order.currency;
  const amount = order.amount ?? transaction?.callbackResponse?.amount;

  return {
    _id,
    hrId,
    status,
    label: LABELS[status],
    isRemoved,
    title: isRemoved ? removedText(rental ? 'content' : 'package', appName) : inRegion(name),
    picture: rental ? videoDetails?.horizontalThumbnail : logo,
    isLogo: !rental,
    validUpto: status === 'purchased' && !isRemoved ? endText : undefined,
    details: donation
      ? [
          { label: 'Type', value: 'Donation' },
          { label: status === 'failed' ? 'Donation Failed' : 'Donated At', value: dateText(createdAt) },
        ]
      : [
          { label: 'Type', value: rental ? 'TVOD' : 'SVOD' },
          rental ? { label: 'Content Type', value: contentType } : { label: 'Package Name', value: inRegion(product?.name ?? '') },
          { label: 'Purchased At', value: dateText(createdAt) },
          { label: 'Valid Upto', value: endText ?? '---' },
        ],
    amount: [symbolOf(currency) ?? currency, amount].join(' '),
    opens: !canOpen ? undefined : rental ? { title: videoDetails! } : product?._id ? { package: product._id } : undefined,
    renews: !order.type && status === 'expired' && !isWithdrawn && !held?.has(product?._id ?? '') ? product?._id : undefined,
  };
}
