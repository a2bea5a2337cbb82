import { PlatformUtility } from '../../base/PlatformUtility';
import { SDK, type SDKRequest } from '../base/SDK';
import type { ContentRecord, OrderRecord, OrderType, PackageRecord, UserRecord } from '../records';
import { zero } from '../records/content';
import { donationEntry, listedOrder, order as readOrder, transaction } from '../records/orders';
import { flag, list, moment, orElse, record, text, type Read } from '../records/readers';
import { storedUser } from '../store/session';

/** An order as it is sent; the back end works out what is to be paid. */
export type NewOrder = Omit<Partial<OrderRecord>, 'transaction'> & { senderId: string; transaction?: object };

/** Money calls go out once: an answer that was lost does not tell what was done. */
const ONCE = { retries: 0 };

interface DonationRequest {
  name?: string;
  description?: string;
  imageurl?: string;
  videoId: string;
  gateway: string;
  type: string;
  /** As it was typed, or a preset. */
  amount: number | string;
  /** Rupees by default. */
  currency?: string;
}

const rentalStatus = record({ isPurchased: orElse(flag, () => false), expiresAt: moment, expiration: moment });
export type RentalStatus = Read<typeof rentalStatus>;

const orderPage = record({ orders: orElse(list(listedOrder), () => []), count: zero });

async function buyer(): Promise<UserRecord> {
  const user = await storedUser();
  if (!user) throw new Error('No User Data!');
  return user;
}

export class Orders extends SDK {
  constructor() {
    super('orders');
  }

  /** The order that a gateway then pays. `inApp`: it is bought through the phone's store. */
  async createOrvaneOrder(order: NewOrder, isRental: boolean, inApp = false, appVersion = ''): Promise<OrderRecord> {
    try {
      return await this.place({
        path: isRental ? 'ppv' : '',
        query: { inapp: inApp || undefined },
        body: order,
        headers: PlatformUtility.isNative() ? { 'App-Version': appVersion } : undefined,
      });
    } catch (error) {
      console.error('Error in creating order !!!', error);
      throw new Error('Error in creating order !!!', { cause: error });
    }
  }

  updateOrder = (fields: Partial<OrderRecord>, id: string) =>
    this.write<OrderRecord>({ verb: 'put', path: [id], body: fields, sending: ONCE });

  getOrderDetailsById = (id: string) => this.read({ path: [id] }, listedOrder);

  /** What the gateway has reported about an order so far. */
  getMoreInfo = (hrId: string) => this.read({ path: [hrId, 'moreInfo'], query: { hrId: true } }, record({ transaction }));

  getInvoiceUrl = (hrId: string) => this.read({ path: [hrId, 'invoice', ''], query: { hrId: true } }, text);

  /** Whether the user's rental of the item still runs. */
  async isAlreadyPurchasedVideo(videoId: string, validity?: string | number): Promise<RentalStatus> {
    if (!(await storedUser())) return { isPurchased: false };
    return (await this.read({ path: ['video', videoId], query: { validity } }, rentalStatus)) ?? { isPurchased: false };
  }

  /** Ten orders a page, and how many there are in all. An empty type lists every kind. */
  async getUserOrderDetails(page = 0, type: OrderType | '' = '') {
    const path = [(await buyer())._id, 'getOrdersByOttUser'];
    return this.read({ path, query: { pagesize: 10, currentpage: page, type } }, orderPage);
  }

  async inAppPurchase(product: PackageRecord) {
    const { _id: senderId } = await buyer();
    const { validity } = product;
    const body = { appId: this.appId, senderId, currency: 'INR', validity, products: [product] };
    return this.place({ query: { inapp: true }, body });
  }

  async donationInAppPurchase(donation: DonationRequest, products: ContentRecord | ContentRecord[]) {
    const { _id: senderId } = await buyer();
    const { name, description, imageurl, videoId, gateway, type, amount, currency = 'INR' } = donation;
    const body = {
      appId: this.appId,
      senderId,
      currency,
      name,
      description,
      image: imageurl || 'assets/images/logo.png',
      donationId: videoId,
      gateway,
      products,
      type,
      amount,
    };
    return this.place({ path: 'donation', body });
  }

  /** Fails unless there is an order that can be paid. */
  private async place(request: Omit<SDKRequest, 'verb'>): Promise<OrderRecord> {
    const order = readOrder(await this.write({ ...request, verb: 'post' }));
    if (!order) throw new Error('The back end has made no order.');
    return order;
  }

  /** Oldest first. */
  getUsersDonatedOnVideoById = (videoId: string) => this.read({ path: ['video', videoId, 'getUsers'] }, list(donationEntry));
}
