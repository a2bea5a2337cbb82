import { randomBytes } from 'node:crypto';
import type {
  ContributionOrder,
  GeoRestrictedData,
  OrderRecord,
  PackageRecord,
  PriceRow,
  UserPackage,
} from '../../src/services/records';
import { RequestError, found } from '../http/reply';
import { newId } from '../newId';
import { afterCoupon, isUsable, packagePrice, regionAfterCoupon, regionPrice, rentalPrice, type Price } from './prices';
import type { SeedCoupon, SeedUser } from '../seed';
import type { DemoState } from '../state';

/** What a payment gateway takes in one go. */
const mostGiven = 1_000_000;
const day = 24 * 60 * 60 * 1000;

type Claim = Record<string, unknown>;

/**
 * Orders, what they cost and what they open. Bodies only say what somebody wants to buy: amounts are
 * worked out here, and nothing opens before its order is paid.
 */
export class Shop {
  /** Payments that a gateway has taken and no order has used yet. */
  private charges = new Map<string, { productId?: string }>();
  private payKeys = new Map<string, string>();

  constructor(private readonly state: DemoState) {}

  reset(): void {
    this.charges.clear();
    this.payKeys.clear();
  }

  orderPackage(buyer: SeedUser, claim: Claim): OrderRecord {
    const wanted = asRecord(asList(claim.products)[0]);
    const item = this.state.find('packages', wanted._id as string);
    if (!item || item.status !== 1) throw new RequestError(404, 'This package is not on sale');
    const geo = asRecord(wanted.geoRestrictedData) as GeoRestrictedData;
    const isGeoRestricted = Boolean(geo.regionId);
    const price = isGeoRestricted
      ? this.priceOfRegion(item.payments, geo)
      : packagePrice(item, String(claim.currency ?? wanted.locationCurrency ?? 'INR'));
    const { amount, coupon } = this.discounted(price, wanted.coupon, 'SVOD', isGeoRestricted);
    const product = {
      ...item,
      geoRestrictedData: geo,
      locationCurrency: price!.currency,
      ...(coupon && { coupon, afterCouponPrice: String(amount) }),
    };
    const order = this.open(buyer, claim, { amount, currency: price!.currency, coupon, isGeoRestricted, products: [product] });
    if (isGeoRestricted && this.holds(buyer, item, geo.regionId)) order.status = 'payment_verified';
    return order;
  }

  orderRental(buyer: SeedUser, claim: Claim): OrderRecord {
    const id = claim.videoId as string;
    const title = found(this.state.find('content', id) ?? this.state.find('series', id));
    const geo = asRecord(claim.geoRestrictedData) as GeoRestrictedData;
    const price = geo.regionId
      ? this.priceOfRegion(title.geoTvodPayments, geo)
      : rentalPrice(title, String(claim.currency ?? 'INR'));
    const { amount, coupon } = this.discounted(price, claim.coupon, 'TVOD', Boolean(geo.regionId));
    const { currency } = price!;
    return this.open(buyer, claim, {
      type: 'ppv-credit',
      videoId: id,
      contentType: claim.contentType as OrderRecord['contentType'],
      contentUserId: title.userId,
      amount,
      currency,
      coupon,
      isGeoRestricted: Boolean(geo.regionId),
      geoRestrictedData: geo,
      products: [{ name: title.title, validity: parseFloat(String(title.TVOD?.validity ?? 1)), currency, locationCurrency: currency }],
    });
  }

  orderDonation(donor: SeedUser, claim: Claim): OrderRecord {
    const amount = amountOf(claim.amount);
    const title = found(this.state.find('content', claim.donationId as string));
    return this.open(donor, claim, {
      type: 'donation',
      donationId: title._id,
      name: title.title,
      description: title.description,
      image: title.horizontalThumbnail,
      amount,
      currency: 'INR',
      products: [{ name: title.title, currency: 'INR', locationCurrency: 'INR' }],
    });
  }

  contribute(donor: SeedUser, receiverId: string, given: unknown, currency: string): ContributionOrder {
    const amount = amountOf(given);
    const receiver = found(this.state.find('contributions', receiverId));
    const order: ContributionOrder = {
      _id: newId(),
      hrId: this.state.nextOrderNumber(),
      status: 'initial',
      yoxId: this.state.records.configuration._id,
      type: 'templeDonation',
      amount,
      currency,
      userId: donor._id,
      contributionContent: receiver,
      gateway: receiver.gateway,
      createdAt: new Date().toISOString(),
    };
    this.state.contributionOrders.unshift(order);
    return order;
  }

  orderNumbered(hrId: unknown): OrderRecord | ContributionOrder | undefined {
    return [...this.state.records.orders, ...this.state.contributionOrders].find((order) => order.hrId === hrId);
  }

  /** Orders may be opened with a coupon again and again while none is settled; then only the first gets it. */
  isCouponSpent({ coupon, type }: OrderRecord): boolean {
    const kept = this.state.find('coupons', coupon?._id);
    return Boolean(coupon) && !(kept && isUsable(kept, type ? 'TVOD' : 'SVOD'));
  }

  /** Marks an order paid and opens what it bought. Paying twice opens nothing twice. */
  settle(order: OrderRecord | ContributionOrder): void {
    if (order.status === 'payment_verified') return;
    order.status = 'payment_verified';
    if (order.type === 'templeDonation') return;
    const paid = order as OrderRecord;
    paid.updatedAt = new Date().toISOString();
    paid.transaction = {
      ...paid.transaction,
      callbackResponse: { amount: paid.amount },
      webhooks: [
        { webhookType: 'CHARGE', webhookData: { status: 'SUCCESS' } },
        { webhookType: 'ACTIVATE', webhookData: { action: 'ACTIVATED' } },
      ],
    };
    const coupon = this.state.find('coupons', paid.coupon?._id);
    if (coupon) coupon.noOfTimesUsed = (coupon.noOfTimesUsed ?? 0) + 1;
    const item = paid.type ? undefined : this.state.find('packages', paid.products?.[0]?._id);
    const buyer = this.state.find('users', paid.senderId);
    if (item && buyer) this.grant(buyer, item, paid.products?.[0]?.geoRestrictedData?.regionId);
  }

  /** A gateway reports money: for an order it settles it, for a store product it waits to be claimed. */
  charge({ hrId, productId }: { hrId?: unknown; productId?: unknown }): string {
    const id = `pay_${randomBytes(12).toString('hex')}`;
    const order = hrId === undefined ? undefined : found(this.orderNumbered(hrId));
    if (order) this.settle(order);
    else this.charges.set(id, { productId: productId === undefined ? undefined : String(productId) });
    return id;
  }

  /** Whether an order is paid, after trying the payment that the caller names. */
  verify(hrId: unknown, paymentId?: unknown): boolean {
    const order = this.orderNumbered(hrId);
    if (!order) return false;
    const charge = this.charges.get(String(paymentId));
    const product = 'products' in order ? order.products?.[0] : undefined;
    const sold = [product?.productIdAndroid, product?.productIdIos];
    if (charge && sold.includes(charge.productId)) {
      this.charges.delete(String(paymentId));
      this.settle(order);
    }
    return order.status === 'payment_verified';
  }

  /** Lets whoever was shown the payment page of an order pay it. */
  payKey(order: { hrId: string }): string {
    const key = randomBytes(16).toString('hex');
    this.payKeys.set(key, order.hrId);
    return key;
  }

  payWith(key: string): void {
    const hrId = this.payKeys.get(key);
    if (!hrId) throw new RequestError(403, 'This payment page has expired');
    this.payKeys.delete(key);
    this.charge({ hrId });
  }

  private holds(user: SeedUser, item: PackageRecord, regionId?: string): boolean {
    return this.state.packagesOf(user).some((held) => held.pkgId === item._id && (!regionId || held.regionId === regionId));
  }

  private grant(user: SeedUser, item: PackageRecord, regionId?: string): void {
    const validity = item.days ?? item.validity;
    const same = (held: UserPackage) => held.pkgId === item._id && held.regionId === regionId;
    const running = this.state.packagesOf(user).find(same);
    const from = running?.expiresAt ? Date.parse(running.expiresAt) : Date.now();
    const held: UserPackage = { pkgId: item._id, validity, regionId, expiresAt: new Date(from + validity * day).toISOString() };
    user.packages = [...(user.packages ?? []).filter((other) => !same(other)), held];
  }

  private priceOfRegion(rows: PriceRow[] | undefined, geo: GeoRestrictedData): Price | undefined {
    const pincode = geo.billingAddress?.zipCode ?? geo.pincode ?? '';
    return regionPrice(rows ?? [], geo, this.state.records.pincodes[pincode]);
  }

  private discounted(
    price: Price | undefined,
    claimed: unknown,
    purchase: 'TVOD' | 'SVOD',
    isRegion: boolean,
  ): { amount: number; coupon?: SeedCoupon } {
    if (!price) throw new RequestError(400, 'This has no price in your currency');
    const couponId = asRecord(claimed)._id;
    if (!couponId) return { amount: price.amount };
    const coupon = this.state.find('coupons', String(couponId));
    if (!coupon || !isUsable(coupon, purchase)) throw new RequestError(400, 'Invalid coupon');
    return { amount: (isRegion ? regionAfterCoupon : afterCoupon)(price, coupon), coupon };
  }

  private open(buyer: SeedUser, claim: Claim, order: Partial<OrderRecord> & Price): OrderRecord {
    const now = new Date().toISOString();
    const opened: OrderRecord = {
      ...order,
      _id: newId(),
      hrId: this.state.nextOrderNumber(),
      status: 'initial',
      senderId: buyer._id,
      receiverId: this.state.records.configuration._id,
      appId: this.state.records.configuration._id,
      gateway: typeof claim.gateway === 'string' ? claim.gateway : undefined,
      transaction: { payment: { orderId: `order_${randomBytes(8).toString('hex')}` }, webhooks: [] },
      createdAt: now,
      updatedAt: now,
    };
    this.state.records.orders.push(opened);
    return opened;
  }
}

function amountOf(given: unknown): number {
  const amount = Number(given);
  if (!(amount > 0 && amount <= mostGiven)) throw new RequestError(400, 'This is no amount that can be given');
  return amount;
}

function asRecord(value: unknown): Record<string, unknown> {
  return value && typeof value === 'object' && !Array.isArray(value) ? (value as Record<string, unknown>) : {};
}

function asList(value: unknown): unknown[] {
  return Array.isArray(value) ? value : [value];
}
