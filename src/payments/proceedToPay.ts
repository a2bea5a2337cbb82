import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { appVersion } from '../platform/appVersion';
import { platformName } from '../platform/target';
import type { NewOrder } from '../services/clients/Orders';
import { Refusal } from '../services/base/reply';
import type { ContentRecord, GeoRestrictedData, OrderRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { currentUserId } from '../services/store/session';
import { announcePurchase } from './announcePurchase';
import { storeProductId } from './chooseGateway';
import type { AppliedCoupon } from './coupons';
import { findOrder, givePackage, settleFree } from './freeOrders';
import { donationCurrency, type Money } from './money';
import { keptPayments } from './keptPayments';
import { orderOnce, type Ordered } from './orderOnce';
import { isRental, type PurchaseOption } from './PurchaseOption';
import { toGift } from './toGift';
import { toThing } from './toThing';

const create: SDKFactory['create'] = (key) => new SDKFactory().create(key);

export interface Purchase {
  option: PurchaseOption;
  coupon?: AppliedCoupon;
  /** Region, address and tax, where the price depends on them. Its currency is the one that is paid in. */
  geoData?: GeoRestrictedData;
  /** The buyer says that nothing was paid for an earlier order at another price. */
  isAnew?: boolean;
}

/**
 * What became of a purchase. "due": a gateway has to collect the order's amount. "paid": nothing is owed any more. Of
 * that, and of a refusal, the buyer has been told.
 */
export type ProceedToPayResult = Ordered<OrderRecord> | { state: 'refused' };

/** Names who is to collect the money; the order keeps it for those who read it later. */
function selectedGateway(currency: string, item: object): string | undefined {
  if (storeProductId(item, platformName)) return 'InAppPurchase';
  const { configuration } = DataContext.get();
  return currency.toUpperCase() === 'INR' ? configuration?.gatewayName : configuration?.internationalGatewayName;
}

function getVersionNumber(): string {
  const build = PlatformUtility.isAndroid() ? appVersion.build : undefined;
  return build ?? DataContext.get().configuration?.androidAppVersion ?? '';
}

const currencyOf = ({ option, geoData }: Purchase) => geoData?.currency ?? option.priceDetails.currency ?? 'INR';

function packageOrder({ option, coupon, geoData = {} }: Purchase, currency: string): Partial<NewOrder> {
  const { appId } = option as { appId?: string };
  const product = { ...option, geoRestrictedData: geoData, locationCurrency: currency };
  return {
    receiverId: appId,
    appId,
    products: [{ ...product, ...(coupon && { coupon, afterCouponPrice: coupon.couponDiscount }) } as object],
  };
}

function rentalOrder({ option, coupon, geoData = {} }: Purchase): Partial<NewOrder> {
  if (!isRental(option)) return {};
  const { _id, appId, userId } = option.videoDetails;
  return {
    amount: option.price,
    receiverId: appId,
    appId,
    videoId: _id,
    contentType: option.contentType,
    contentUserId: userId,
    transaction: {},
    type: 'ppv',
    status: 'initial',
    geoRestrictedData: geoData,
    ...(coupon && { coupon }),
  };
}

/** Fails unless the back end has made one. */
async function createOrder(purchase: Purchase): Promise<OrderRecord> {
  const { option, coupon } = purchase;
  const currency = currencyOf(purchase);
  const gateway = selectedGateway(currency, option);
  const isFreeRental = isRental(option) && coupon?.couponDiscount === '0';
  const order = {
    ...(isRental(option) ? rentalOrder(purchase) : packageOrder(purchase, currency)),
    senderId: (await currentUserId()) ?? '',
    currency,
    gateway,
  };
  return create('orders').createOrvaneOrder(order, isRental(option), gateway !== 'Razorpay' || isFreeRental, getVersionNumber());
}

const refuse = (text: string): ProceedToPayResult => {
  Toast.showWarning(text);
  return { state: 'refused' };
};

async function settle(order: OrderRecord, purchase: Purchase): Promise<ProceedToPayResult> {
  const { option, coupon, geoData } = purchase;
  const buyer = await currentUserId();
  const hasLeft = async () => (await currentUserId()) !== buyer;
  // Whoever closes the page now has it when they are back.
  const kept = (await keptPayments.list()).find(({ orderId }) => orderId === order._id);
  if (kept) await keptPayments.keep({ ...kept, state: 'taken', time: Date.now() });
  const verdict = await settleFree(order);
  // Whoever has come meanwhile is given nothing, and told nothing.
  if (await hasLeft()) return { state: 'refused' };
  if (verdict !== 'paid') {
    if (kept && verdict) await keptPayments.keep(kept);
    return refuse('This purchase could not be confirmed. Please try again.');
  }
  if (coupon) void create('coupon').useCoupon(coupon._id);
  // Before that, whatever is read anew would say that it still has to be bought.
  if (!isRental(option)) await givePackage(order, geoData && (geoData.regionId ?? 'global'));
  await keptPayments.forget(order._id);
  if (await hasLeft()) return { state: 'refused' };
  await announcePurchase(`${toThing(option).name}: Purchase Successful!!`);
  return { state: 'paid' };
}

/** The order of a purchase, new or begun before. One that owes nothing is settled. It never fails. */
export async function proceedToPay(purchase: Purchase): Promise<ProceedToPayResult> {
  const { option, geoData, isAnew } = purchase;
  try {
    const ordered = await orderOnce({
      ...toThing(option, geoData),
      price: shownPrice(purchase),
      make: () => createOrder(purchase),
      read: findOrder,
      isAnew,
    });
    if (ordered.state !== 'due') return ordered;
    const { order } = ordered;
    if (order.status === 'payment_verified') {
      await announcePurchase(
        order.isGeoRestricted ? 'You have already bought this region !!' : `${toThing(option).name}: Purchase Successful!!`,
      );
      return { state: 'paid' };
    }
    return order.amount === 0 ? await settle(order, purchase) : ordered;
  } catch (error) {
    console.error('error :: ', error);
    // The same again would be refused again.
    const isByCoupon = purchase.coupon && (error as Error).cause instanceof Refusal;
    return refuse(
      isByCoupon
        ? 'The order could not be placed with this coupon. Please try again without it.'
        : 'The order could not be placed. Please try again.',
    );
  }
}

/** The order of a gift to whoever made a title; it always has to be paid. It fails unless there is one. */
export async function orderDonation(content: ContentRecord, amount: number | string, isAnew = false): Promise<Ordered<OrderRecord>> {
  const { _id, title, description, horizontalThumbnail } = content;
  const currency = donationCurrency(content);
  const donation = {
    videoId: _id,
    name: title,
    description,
    imageurl: horizontalThumbnail,
    gateway: selectedGateway(currency, {}) ?? '',
    type: 'donation',
    amount,
    currency,
  };
  return orderOnce({
    ...toGift('donation', { _id, name: title }, amount),
    price: { amount: Number(amount), currency },
    make: () => create('orders').donationInAppPurchase(donation, content),
    read: findOrder,
    isAnew,
  });
}

/** What the buyer was shown, in the currency that it is paid in. */
export function shownPrice({ option, coupon, geoData }: Purchase): Money {
  const { value = NaN } = option.priceDetails;
  const amount = geoData?.total ?? (coupon ? Number(coupon.couponDiscount) : value);
  return { amount, currency: currencyOf({ option, geoData }) };
}
