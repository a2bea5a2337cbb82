/*
 * Turns requests to buy into priced orders, and opens the bought package when a gateway reports
 * the money. Packages, rentals and donations pass through `open`, which stores the order and lays
 * a bill for it at the gateway; a contribution does the same on a list of its own. Payment comes
 * back through the two callbacks given to `Gateways`: one can refuse a charge before it is booked,
 * the other settles the order. Orders, coupons and held packages live in the shared `DemoState`,
 * so the order of steps in `settle` and `open` matters to whoever reads that state next.
 */
import { randomBytes } from 'node:crypto';
import { memberOf } from '../../src/base/memberOf';
import { validUntil } from '../../src/base/validity';
import type {
  ContributionDetails,
  ContributionOrder,
  GeoRestrictedData,
  OrderRecord,
  PackageRecord,
  PriceRow,
  UserPackage,
} from '../../src/services/records';
import { RequestError, found } from '../http/reply';
import { newId } from '../newId';
import { Gateways, type Bill, type Charge } from './gateways';
import { afterCoupon, isUsable, packagePrice, regionAfterCoupon, regionPrices, rentalPrice, type Price } from './prices';
import type { SeedCoupon, SeedUser } from '../seed';
import { mostAdded, type DemoState } from '../state';

/** What a payment gateway takes in one go. */
const mostGiven = 1_000_000;
/** Letters. With more in each, those of one buyer would fill the memory, and keep everybody waiting while they are compared. */
const longestOrder = 10_000;

/**
 * An unchecked request body. Its values have to be converted or tested before they are used.
 */
type Claim = Record<string, unknown>;

/**
 * Orders, what they cost and what they open. Bodies only say what somebody wants to buy: amounts are
 * worked out here, and nothing opens before its order is paid.
 */
export class Shop {
  /**
   * The first callback runs after a charge is booked, the second before, and a text from it makes
   * `take` answer 409. A subscription must match an order by sum and package here already, or it
   * would be charged again and again and open nothing.
   */
  readonly gateways = new Gateways(
    (charge, bill) => this.receive(charge, bill),
    (charge, bill) =>
      bill?.packageId && !this.orderFor(charge, bill) ? 'Nobody has ordered this' : this.faultOf(this.orderNumbered(charge.hrId)),
  );

  constructor(private readonly state: DemoState) {}

  /**
   * The orders stay, since they belong to `state`, which has a reset of its own.
   */
  reset(): void {
    this.gateways.reset();
  }

  orderPackage(buyer: SeedUser, claim: Claim): OrderRecord {
    // Just the first product is ordered. The two helpers turn a missing or odd list into an empty
    // record, so reading `_id` from it can't throw.
    const wanted = asRecord(asList(claim.products)[0]);
    const item = this.state.find('packages', wanted._id as string);
    if (!item || item.status !== 1) throw new RequestError(404, 'This package is not on sale');
    const geo = asRecord(wanted.geoRestrictedData) as GeoRestrictedData;
    const isGeoRestricted = Boolean(geo.regionId);
    const price = isGeoRestricted
      ? this.priceOfRegion(item.payments, geo, wanted.coupon)
      : packagePrice(item, String(claim.currency ?? wanted.locationCurrency ?? 'INR'));
    // This must come before `price!` is read: `discounted` throws when there is no price.
    const { amount, coupon } = this.discounted(price, wanted.coupon, 'SVOD', isGeoRestricted);
    const product = {
      ...item,
      geoRestrictedData: geo,
      locationCurrency: price!.currency,
      ...(coupon && { coupon, afterCouponPrice: String(amount) }),
    };
    const order = { amount, currency: price!.currency, coupon, isGeoRestricted, products: [product] };
    // Nothing is sold, and nothing is to be kept of it.
    if (isGeoRestricted && this.holds(buyer, item, geo.regionId))
      return { ...this.create(buyer, claim, order), status: 'payment_verified' };
    // A package without a region is sold again even to somebody who holds it; `grant` then
    // lengthens the running term.
    return this.open(buyer, claim, order);
  }

  orderRental(buyer: SeedUser, claim: Claim): OrderRecord {
    const id = claim.videoId as string;
    // One id serves both kinds: films are tried first, then series.
    const title = found(this.state.find('content', id) ?? this.state.find('series', id));
    const geo = asRecord(claim.geoRestrictedData) as GeoRestrictedData;
    const price = geo.regionId
      ? this.priceOfRegion(title.geoTvodPayments, geo, claim.coupon)
      : rentalPrice(title, String(claim.currency ?? 'INR'));
    const { amount, coupon } = this.discounted(price, claim.coupon, 'TVOD', Boolean(geo.regionId));
    const { currency } = price!;
    // The `type` has effects later: `settle` looks for a package to grant just where it is
    // missing, and `isCouponSpent` takes an order that has one for a TVOD purchase.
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
      products: [
        {
          name: title.title,
          validity: parseFloat(String(title.TVOD?.validity ?? 1)),
          currency,
          locationCurrency: currency,
          productIdAndroid: title.TVOD?.productIdAndroid,
          productIdIos: title.TVOD?.productIdIos,
        },
      ],
    });
  }

  /**
   * The donor names the sum, so it is checked against limits instead of being worked out from a
   * price.
   */
  orderDonation(donor: SeedUser, claim: Claim): OrderRecord {
    const amount = amountOf(claim.amount);
    const title = found(this.state.find('content', claim.donationId as string));
    const currency = title.locationCurrency ?? title.currency ?? 'INR';
    return this.open(donor, claim, {
      type: 'donation',
      donationId: title._id,
      name: title.title,
      description: title.description,
      image: title.horizontalThumbnail,
      amount,
      currency,
      products: [{ name: title.title, currency, locationCurrency: currency }],
    });
  }

  contribute(donor: SeedUser, claimed: ContributionDetails, currency: string): ContributionOrder {
    checkLength(claimed);
    const amount = amountOf(claimed.amount);
    const receiver = found(this.state.find('contributions', claimed.contributionContent?._id));
    // The claimed details are spread first, so the donor, the receiver and the gateway from the
    // records win over whatever the body says.
    const order: ContributionOrder = {
      _id: newId(),
      hrId: this.state.nextOrderNumber(),
      status: 'initial',
      yoxId: this.state.records.configuration._id,
      type: 'templeDonation',
      amount,
      currency,
      userId: donor._id,
      orderDetails: { ...claimed, donorId: donor._id, contributionContent: receiver, gateway: receiver.gateway },
      transaction: { payment: { orderId: `order_${randomBytes(8).toString('hex')}` } },
      createdAt: new Date().toISOString(),
    };
    // The newest order comes first, and the list is cut at `mostAdded`. An order that drops off
    // the end can no longer be found by its number.
    this.state.contributionOrders = [order, ...this.state.contributionOrders].slice(0, mostAdded);
    // The bill's key is the payment's `orderId`, so whoever has the order can find its bill at the
    // gateway.
    this.bill(order, 'Razorpay', {}, order.transaction!.payment!.orderId);
    return order;
  }

  /**
   * Searches both lists with a strict comparison: a number in a body does not match an order
   * number, which is text.
   */
  orderNumbered(hrId: unknown): OrderRecord | ContributionOrder | undefined {
    return [...this.state.records.orders, ...this.state.contributionOrders].find((order) => order.hrId === hrId);
  }

  /** Why nobody can pay it any more. */
  faultOf(order: OrderRecord | ContributionOrder | undefined): string | undefined {
    // An unknown order gives no fault here. Its money is taken, but `receive` finds nothing to
    // settle.
    if (order?.status === 'failed') return 'This order has ended';
    return this.isCouponSpent(order) ? 'The coupon of this order has been used meanwhile' : undefined;
  }

  /** A bank has said no, which ends an order: whoever tries again needs another. */
  refuse(hrId: string | undefined): void {
    const order = this.orderNumbered(hrId);
    // Only an unpaid order can fail; one that is already verified stays paid.
    if (order?.status === 'initial') order.status = 'failed';
  }

  /** Orders may be opened with a coupon again and again while none is paid; then only the first gets it. */
  isCouponSpent(order: OrderRecord | ContributionOrder | undefined): boolean {
    if (!order || !('coupon' in order) || !order.coupon) return false;
    // Looked up afresh, because the count on the order's own copy may be old. A coupon that is no
    // longer in the records counts as spent.
    const kept = this.state.find('coupons', order.coupon._id);
    // Orders whose money is taken but not yet reported. Settled ones are left out, since `settle`
    // has already counted them in `noOfTimesUsed`.
    const isUnderWay = (other: OrderRecord) =>
      other.coupon?._id === kept?._id && other.status !== 'payment_verified' && this.gateways.hasTaken(other.hrId);
    // With `noOfUse` 1, no use so far and one such order under way, the sum is 0 + 1, so a second
    // order is refused. `take` asks `hasTaken` first, so an order's own charge does not count
    // against it there.
    const noOfTimesUsed = (kept?.noOfTimesUsed ?? 0) + this.state.records.orders.filter(isUnderWay).length;
    return !(kept && isUsable({ ...kept, noOfTimesUsed }, order.type ? 'TVOD' : 'SVOD'));
  }

  /** Marks an order paid and opens what it bought. Paying twice opens nothing twice. */
  settle(order: OrderRecord | ContributionOrder, subscriptionId?: string): void {
    // A gateway's report and `verify` may both arrive here. Without this return the coupon would
    // be counted twice and the term lengthened twice.
    if (order.status === 'payment_verified') return;
    order.status = 'payment_verified';
    // A contribution opens nothing, and the cast below relies on it having left here.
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
    // A use is counted on payment, not on ordering, so abandoned orders don't use a coupon up.
    const coupon = this.state.find('coupons', paid.coupon?._id);
    if (coupon) coupon.noOfTimesUsed = (coupon.noOfTimesUsed ?? 0) + 1;
    // Rentals and donations carry a `type` and are merely marked as paid; a package order has
    // none.
    const item = paid.type ? undefined : this.state.find('packages', paid.products?.[0]?._id);
    const buyer = this.state.find('users', paid.senderId);
    if (item && buyer) this.grant(buyer, item, paid.products?.[0]?.geoRestrictedData?.regionId, subscriptionId);
  }

  /** The order that asks for just this payment. */
  private orderFor({ hrId, amount, currency }: Charge, bill?: Bill): OrderRecord | ContributionOrder | undefined {
    // The amount must be equal, while the currency may differ in case, as price rows do: 449 inr
    // pays an order of 449 INR, 499 does not.
    const order = this.orderNumbered(hrId);
    if (!order || amount !== order.amount || currency.toUpperCase() !== order.currency.toUpperCase()) return undefined;
    // A subscription must also be for the package that was ordered. A contribution has no
    // products, so it never matches one.
    const isOther = bill?.packageId && !('products' in order && order.products?.[0]?._id === bill.packageId);
    return isOther ? undefined : order;
  }

  /** Money for an order has come. Another sum than was asked for opens nothing. */
  private receive(charge: Charge, bill?: Bill & { key: string }): void {
    const order = this.orderFor(charge, bill);
    // The key is handed on for subscriptions alone. It is kept with the package, and is the id by
    // which `Gateways.cancel` finds the charge.
    if (order) this.settle(order, bill?.packageId && bill.key);
  }

  /** A gateway takes the money for an order, or a store for one of its products, to be claimed by an order. */
  charge(wanted: { hrId?: unknown; gateway?: string; productId?: unknown; currency?: string }): string {
    const { productId, gateway = 'Test' } = wanted;
    // A store sale has no order number yet, so it is booked without a report; `verify` ties it to
    // an order later.
    if (productId !== undefined) return this.gateways.sell(String(productId), this.product(String(productId), wanted.currency));
    // The sum is copied from the order, so `orderFor` will find it equal.
    const { hrId, amount, currency } = found(this.orderNumbered(wanted.hrId));
    return this.gateways.take({ hrId, gateway, amount, currency });
  }

  /** What a phone's store sells under an id, at the price of the buyer's country. */
  product(id: string, currency = 'INR'): { name: string; amount: number; currency: string } {
    const isIt = (sold: { productIdAndroid?: string; productIdIos?: string } | undefined) =>
      sold?.productIdAndroid === id || sold?.productIdIos === id;
    // Packages are searched before titles, so a package wins if both carry the id.
    const item = this.state.records.packages.find(isIt);
    if (item) return { name: item.name, ...packagePrice(item, currency)! };
    const title = found([...this.state.records.content, ...this.state.records.series].find(({ TVOD }) => isIt(TVOD)));
    return { name: title.title, ...rentalPrice(title, currency)! };
  }

  /** Whether an order is paid, after trying the payment that the caller names. */
  verify(hrId: unknown, paymentId?: unknown): boolean {
    const order = this.orderNumbered(hrId);
    if (!order) return false;
    const product = 'products' in order ? order.products?.[0] : undefined;
    const isUnpaid = order.status !== 'payment_verified';
    // `isUnpaid` has to be asked first: `claim` uses the purchase up, and a paid order must not
    // swallow one that another order needs. Within `confirmAfter` the claim throws 503 instead of
    // answering false, and the order stays as it was.
    if (isUnpaid && this.gateways.claim(paymentId, [product?.productIdAndroid, product?.productIdIos], order.hrId)) this.settle(order);
    return order.status === 'payment_verified';
  }

  /** Opens a gateway's side of an order, for the sum that the app named there. */
  bill(
    { hrId, amount, currency }: Pick<OrderRecord, 'hrId' | 'amount' | 'currency'>,
    gateway: string,
    asked: Claim = {},
    key?: string,
  ): string {
    // Text is turned into a number here; what is no number becomes NaN, which `open` of the
    // gateways refuses with 400. A sum other than the order's can be billed, but does not settle
    // the order.
    const sum = { amount: Number(asked.amount ?? amount), currency: String(asked.currency ?? currency) };
    return this.gateways.open({ hrId, gateway, ...sum }, key);
  }

  /**
   * With a region given, the same package held for another region does not count.
   */
  private holds(user: SeedUser, item: PackageRecord, regionId?: string): boolean {
    return this.state.packagesOf(user).some((held) => held.pkgId === item._id && (!regionId || held.regionId === regionId));
  }

  private grant(user: SeedUser, item: PackageRecord, regionId?: string, subscriptionId?: string): void {
    const validity = item.days ?? item.validity;
    // Each region of a package runs by itself, and a purchase without a region is a case of its
    // own.
    const same = (held: UserPackage) => held.pkgId === item._id && held.regionId === regionId;
    const running = this.state.packagesOf(user).find(same);
    // Days that are left are kept: with 10 to go, a purchase of 30 ends in 40 days.
    const from = running?.expiresAt ? Date.parse(running.expiresAt) : Date.now();
    const held: UserPackage = {
      pkgId: item._id,
      validity,
      regionId,
      rzp_subscription_id: subscriptionId,
      expiresAt: validUntil(from, validity).toISOString(),
    };
    // The new entry replaces the running one, so one package and region has a single entry with
    // the latest end.
    user.packages = [...(user.packages ?? []).filter((other) => !same(other)), held];
  }

  /** The buyer pays what was shown, if it was one of the two ways to round the tax. */
  private priceOfRegion(rows: PriceRow[] | undefined, geo: GeoRestrictedData, claimedCoupon: unknown): Price | undefined {
    const pincode = geo.billingAddress?.zipCode ?? geo.pincode ?? '';
    // The pin code decides the state and so the tax: 499 becomes 589 as a phone rounds it, or
    // 588.82 as a desktop does.
    const prices = regionPrices(rows ?? [], geo, memberOf(this.state.records.pincodes, pincode));
    const coupon = this.state.find('coupons', String(asRecord(claimedCoupon)._id));
    // The total shown already had the coupon taken off, so the same is done here, just to compare:
    // with ten percent off, 530 or 529.82. The price returned is still the one before the coupon.
    const wasShown = (price: Price) => geo.total === (coupon ? regionAfterCoupon(price, coupon) : price.amount);
    // A total that fits neither gets the phone's price, so the body can't set an amount of its
    // own.
    return prices.find(wasShown) ?? prices[0];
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
    // A bad coupon stops the order; it does not quietly fall back to the full price.
    if (!coupon || !isUsable(coupon, purchase)) throw new RequestError(400, 'Invalid coupon');
    // Regions keep their fractions: 588.82 less 59 stays 529.82, where `afterCoupon` would make it
    // 530.
    return { amount: (isRegion ? regionAfterCoupon : afterCoupon)(price, coupon), coupon };
  }

  /** Whoever orders the same again, on another device say, is given the order that is open: it can be paid once. */
  private open(buyer: SeedUser, claim: Claim, order: Partial<OrderRecord> & Price): OrderRecord {
    // Comes before the search, which turns the terms of stored orders into text to compare them.
    // The gateway is measured too, because `create` keeps it.
    checkLength([order, claim.gateway]);
    // Donations are left out: two equal gifts are two gifts.
    const isSame = (other: OrderRecord) =>
      other.status === 'initial' && other.senderId === buyer._id && other.type !== 'donation' && termsOf(other) === termsOf(order);
    const earlier = this.state.records.orders.find(isSame);
    if (earlier) return earlier;
    const opened = this.create(buyer, claim, order);
    this.state.add('orders', opened);
    // Billed once, when the order is new; an earlier order that is handed out again already has
    // its bill.
    this.bill(opened, 'Razorpay', {}, opened.transaction!.payment!.orderId);
    return opened;
  }

  /**
   * Only builds the record; storing and billing are left to `open`. The order is spread first, so
   * that its number, status and owner are set here in any case.
   */
  private create(buyer: SeedUser, claim: Claim, order: Partial<OrderRecord> & Price): OrderRecord {
    const now = new Date().toISOString();
    return {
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
  }
}

/** Whose order it is. */
export const buyerOf = (order: OrderRecord | ContributionOrder): string | undefined =>
  'userId' in order ? order.userId : 'senderId' in order ? order.senderId : undefined;

/** What is ordered, for how much and with which papers. */
function termsOf({ type, videoId, products, coupon, geoRestrictedData, amount, currency }: Partial<OrderRecord>): string {
  const item = products?.[0];
  // A rental keeps its region on the order, a package on its product. The amount is among the
  // terms, so a changed price leads to a new order; the gateway is not, so choosing another one
  // does not.
  return JSON.stringify([type, videoId, item?._id, geoRestrictedData ?? item?.geoRestrictedData, coupon?._id, amount, currency]);
}

function checkLength(order: object): void {
  if (JSON.stringify(order).length > longestOrder) throw new RequestError(400, 'This is too long for an order');
}

function amountOf(given: unknown): number {
  const amount = Number(given);
  // Written as a negated condition so that NaN, which fails both comparisons, is refused too. The
  // limit itself, 1,000,000, is allowed.
  if (!(amount > 0 && amount <= mostGiven)) throw new RequestError(400, 'This is no amount that can be given');
  return amount;
}

function asRecord(value: unknown): Record<string, unknown> {
  // `typeof null` is 'object' as well, hence the test of the value itself.
  return value && typeof value === 'object' && !Array.isArray(value) ? (value as Record<string, unknown>) : {};
}

function asList(value: unknown): unknown[] {
  // A single value counts as a list of one, so `undefined` becomes a list whose first entry is
  // `undefined`.
  return Array.isArray(value) ? value : [value];
}
