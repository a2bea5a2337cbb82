import { validityParts, validUntil } from '../../base/validity';
import type { ListedOrder } from '../../services/records';
import { dateText, paymentStatus, type HistoryEntry, type HistoryStatus } from './HistoryEntry';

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

/** What an order is for. Packages, rentals and gifts each tell it in a way of their own. */
interface Bought {
  type: 'SVOD' | 'TVOD' | 'Donation';
  name: string;
  picture?: string;
  /** Days, or days, hours and minutes joined by dots. A gift has none, and never ends. */
  validity?: string | number;
  /** It can't be had any more: what its buyer reads that it was. */
  gone?: 'content' | 'package';
  /** Told beside the type. */
  detail?: HistoryEntry['details'][number];
  opens?: HistoryEntry['opens'];
  /** The package to buy again when it has ended. */
  again?: string;
}

const inRegion = (name: string, { products: [product] = [] }: ListedOrder) => {
  const region = product?.geoRestrictedData?.regionName;
  return region ? `${name} (${region})` : name;
};

function packageIn(order: ListedOrder, { logo, offered, held }: PurchaseContext): Bought {
  const { _id = '', name, validity, days } = order.products?.[0] ?? {};
  const isWithdrawn = Boolean(_id && offered && !offered.has(_id));
  const id = isWithdrawn ? undefined : _id || undefined;
  return {
    type: 'SVOD',
    name: name || 'Package',
    picture: logo,
    validity: validity || days,
    gone: isWithdrawn ? 'package' : undefined,
    detail: { label: 'Package Name', value: inRegion(name ?? '', order) },
    opens: id ? { package: id } : undefined,
    again: held?.has(_id) ? undefined : id,
  };
}

function contentTypeOf({ contentType, videoDetails }: ListedOrder): string {
  if (contentType === 'album') return 'Album';
  if (contentType === 'book') return 'Book';
  if (videoDetails?.isAudio) return 'Audio';
  if (videoDetails?.isNews) return 'News Article';
  return contentType === 'series' ? 'Series' : 'Video';
}

function rentalIn(order: ListedOrder): Bought {
  const { videoDetails: title } = order;
  const contentType = contentTypeOf(order);
  return {
    type: 'TVOD',
    name: title?.title ?? '',
    picture: title?.horizontalThumbnail,
    validity: title?.TVOD?.validity || 1,
    gone: title ? undefined : 'content',
    detail: { label: 'Content Type', value: contentType },
    opens: title && contentType !== 'Audio' ? { title } : undefined,
  };
}

function boughtBy(order: ListedOrder, context: PurchaseContext): Bought {
  if (order.type === 'donation') return { type: 'Donation', name: 'Donation', picture: context.logo };
  return order.type === 'ppv-credit' ? rentalIn(order) : packageIn(order, context);
}

export const endOf = ({ updatedAt, createdAt }: Pick<ListedOrder, 'updatedAt' | 'createdAt'>, validity: Bought['validity']): Date =>
  validUntil(updatedAt ?? createdAt, validity);

function amountOf({ products: [product] = [], currency, amount, transaction }: ListedOrder, symbolOf: PurchaseContext['symbolOf']): string {
  const code = product?.locationCurrency ?? product?.currency ?? currency;
  return [symbolOf(code) ?? code, amount ?? transaction?.callbackResponse?.amount].join(' ');
}

export function describePurchase(order: ListedOrder, context: PurchaseContext): HistoryEntry {
  const { _id, hrId = '', createdAt } = order;
  const { type, name, picture, validity, gone, detail, opens, again } = boughtBy(order, context);
  const isGift = type === 'Donation';
  const payment = paymentStatus(order, context.waiting);
  const end = isGift || payment !== 'purchased' ? undefined : endOf(order, validity);
  const status = end && end.getTime() <= context.now ? 'expired' : payment;
  const isForEver = type === 'TVOD' && validityParts(validity)[0] === LIFETIME_DAYS;
  const endText = end && (isForEver ? 'Lifetime' : dateText(end));
  return {
    _id,
    hrId,
    status,
    label: LABELS[status],
    isRemoved: Boolean(gone),
    title: gone
      ? `This ${gone} is no longer available because the ${gone} has been terminated by ${context.appName}`
      : inRegion(name, order),
    picture,
    isLogo: type !== 'TVOD',
    validUpto: status === 'purchased' && !gone ? endText : undefined,
    details: [
      { label: 'Type', value: type },
      ...(detail ? [detail] : []),
      { label: !isGift ? 'Purchased At' : status === 'failed' ? 'Donation Failed' : 'Donated At', value: dateText(createdAt) },
      ...(isGift ? [] : [{ label: 'Valid Upto', value: endText ?? '---' }]),
    ],
    amount: amountOf(order, context.symbolOf),
    opens,
    renews: status === 'expired' && !order.type ? again : undefined,
  };
}
