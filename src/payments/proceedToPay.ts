import { PlatformUtility } from '../base/PlatformUtility';
import { Toast } from '../base/Toast';
import { DataContext } from '../core/context/DataContext';
import { appEvents } from '../platform/appEvents';
import { appVersion } from '../platform/appVersion';
import { platformName } from '../platform/target';
import type { NewOrder } from '../services/clients/Orders';
import type { ContentRecord, GeoRestrictedData, OrderRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { currentUserId } from '../services/store/session';
import { storeProductId } from './chooseGateway';
import { announcePurchase } from './confirmPayment';
import type { AppliedCoupon } from './coupons';
import { donationCurrency, type Money } from './money';
import { isRental, type PurchaseOption } from './PurchaseOption';

const create: SDKFactory['create'] = (key) => new SDKFactory().create(key);

export interface Purchase {
  option: PurchaseOption;
  coupon?: AppliedCoupon;
  /** Region, address and tax, where the price depends on them. Its currency is the one that is paid in. */
  geoData?: GeoRestrictedData;
}

/**
 * What became of a purchase. "due": a gateway has to collect the order's amount. "settled": nothing was owed, and the
 * back end has confirmed it. "refused": nothing was bought, and the buyer has been told.
 */
export type ProceedToPayResult = { state: 'due'; order: OrderRecord } | { state: 'settled' } | { state: 'refused' };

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

/** The back end checks for itself that the order owes nothing; what it doesn't confirm is not bought. */
async function isSettled({ _id }: OrderRecord): Promise<boolean> {
  const order = await create('orders').updateOrder({ status: 'payment_verified' }, _id).catch(() => undefined);
  return order?.status === 'payment_verified';
}

function assignPackageToUser({ products = [] }: OrderRecord, { geoData }: Purchase) {
  const { _id: pkgId = '', days, validity = 0, price = 0, currency = 'INR' } = products[0] ?? {};
  const region = geoData && { regionId: geoData.regionId ?? 'global' };
  void create('user').setUserPackage({ pkgId, validity: days || Number(validity), ...region });
  if (!PlatformUtility.isIOS()) appEvents.purchase(price, currency).catch((error) => console.error('Error in assignPackageToUser', error));
}

const refuse = (text: string): ProceedToPayResult => {
  Toast.showWarning(text);
  return { state: 'refused' };
};

/** Has the back end create the order, and settles it when it owes nothing. It never fails. */
export async function proceedToPay(purchase: Purchase): Promise<ProceedToPayResult> {
  const { option, coupon } = purchase;
  try {
    const order = await createOrder(purchase);
    if (!order?._id) throw new Error('There is no order.');

    if (order.status === 'payment_verified') {
      await announcePurchase();
      Toast.showInfo(order.isGeoRestricted ? 'You have already bought this reigon !!' : 'Purchase Successful!!');
      return { state: 'settled' };
    }
    if (order.amount !== 0) return { state: 'due', order };

    if (!(await isSettled(order))) return refuse('This purchase could not be confirmed. Please try again.');
    if (coupon) void create('coupon').useCoupon(coupon._id);
    if (!isRental(option)) assignPackageToUser(order, purchase);
    await announcePurchase();
    Toast.showInfo('Purchase Successful!!');
    return { state: 'settled' };
  } catch (error) {
    console.error('error :: ', error);
    return refuse('The order could not be placed. Please try again.');
  }
}

/** The order of a gift to whoever made a title; it always has to be paid. */
export async function createDonation(content: ContentRecord, amount: number | string): Promise<OrderRecord | undefined> {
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
  const order = await create('orders').donationInAppPurchase(donation, content);
  return order?._id ? order : undefined;
}

/** What the buyer was shown, in the currency that it is paid in. */
export function shownPrice({ option, coupon, geoData }: Purchase): Money {
  const { value = NaN } = option.priceDetails;
  const amount = geoData?.total ?? (coupon ? Number(coupon.couponDiscount) : value);
  return { amount, currency: currencyOf({ option, geoData }) };
}
