import { PlatformUtility } from '../../base/PlatformUtility';
import { SDK } from '../base/SDK';
import type { ContentRecord, DonationEntry, OrderRecord, OrderType, PackageRecord, UserRecord } from '../records';
import { listedOrder, type ListedOrder } from '../shape/orders';
import { list } from '../shape/readers';
import { storedUser } from '../store/session';

/** An order as it is sent; the back end works out what is to be paid. */
export type NewOrder = Omit<Partial<OrderRecord>, 'transaction'> & { senderId: string; transaction?: object };

/** Money calls go out once: an answer that was lost does not tell what was done. */
const ONCE = { retries: 0 };

export interface DonationRequest {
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

export interface RentalStatus {
  isPurchased: boolean;
  expiresAt?: string;
  expiration?: string;
}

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
      return await this.write<OrderRecord>({
        verb: 'post',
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

  getOrderDetailsById = (id: string) => this.read<OrderRecord>({ path: [id] });

  /** What the gateway has reported about an order so far. */
  getMoreInfo = (hrId: string) =>
    this.read<Pick<OrderRecord, 'transaction'>>({ path: [hrId, 'moreInfo'], query: { hrId: true } });

  getInvoiceUrl = (hrId: string) => this.read<string>({ path: [hrId, 'invoice', ''], query: { hrId: true } });

  /** Whether the user's rental of the item still runs. */
  async isAlreadyPurchasedVideo(videoId: string, validity?: string | number): Promise<RentalStatus> {
    if (!(await storedUser())) return { isPurchased: false };
    return (await this.read<RentalStatus>({ path: ['video', videoId], query: { validity } })) ?? { isPurchased: false };
  }

  /** Ten orders a page, and how many there are in all. An empty type lists every kind. */
  async getUserOrderDetails(page = 0, type: OrderType | '' = '') {
    const path = [(await buyer())._id, 'getOrdersByOttUser'];
    const data = await this.read<{ orders: ListedOrder[]; count: number }>({ path, query: { pagesize: 10, currentpage: page, type } });
    return data && { orders: list(listedOrder)(data.orders) ?? [], count: Number(data.count) || 0 };
  }

  async inAppPurchase(product: PackageRecord) {
    const { _id: senderId } = await buyer();
    const { validity } = product;
    const body = { appId: this.appId, senderId, currency: 'INR', validity, products: [product] };
    return this.write<OrderRecord>({ verb: 'post', query: { inapp: true }, body });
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
    return this.write<OrderRecord>({ verb: 'post', path: 'donation', body });
  }

  /** Oldest first. */
  getUsersDonatedOnVideoById = (videoId: string) => this.read<DonationEntry[]>({ path: ['video', videoId, 'getUsers'] });
}
