import { content, date, name, priceRow, zero } from './content';
import type { BillingAddress } from './people';
import { anything, flag, list, loose, moment, number, orElse, record, text, type Read, type Reader } from './readers';

const PACKAGE = {
  _id: text,
  /** One benefit a line. */
  description: text,
  days: number,
  currency: text,
  /** 0 = opens everything. */
  contentAccessType: number,
  isGeoRestricted: flag,
  payments: list(priceRow),
  productIdAndroid: text,
  productIdIos: text,
  thumbnail: text,
  orderIndex: number,
  autoPayment: flag,
  maxDevices: number,
  appId: text,
};
export const packageRecord = record(
  {
    ...PACKAGE,
    name,
    /** Days; `days` goes before `validity` where both are read. */
    validity: zero,
    /** What it costs where it has no rows. */
    price: number,
    /** 1 = on sale. */
    status: zero,
  },
  '_id',
);
export type PackageRecord = Read<typeof packageRecord>;

/** A package that a user has bought. */
export const userPackage = record(
  {
    pkgId: text,
    expiresAt: moment,
    regionId: text,
    /** Days. */
    validity: number,
    rzp_subscription_id: text,
  },
  'pkgId',
);
export type UserPackage = Read<typeof userPackage>;

interface Discount {
  rupee?: number;
  dollar?: number;
  percent?: number;
}

export const coupon = record(
  {
    _id: text,
    /** Void from this moment on. */
    validity: date,
    /** A single entry restricts the coupon, to rentals ("TVOD") or to packages ("SVOD"). Without a list it is for nothing. */
    purchaseType: list(text),
    /** How often it can be used in all; 0 = without limit. */
    noOfUse: number,
    noOfTimesUsed: number,
    /** 1 = a flat discount, otherwise a percentage. */
    type: zero,
    discount: orElse<Discount>(record({ rupee: number, dollar: number, percent: number }), () => ({})),
    /** The price after the coupon, added by the checkout. */
    couponDiscount: text,
  },
  '_id',
  'purchaseType',
);
export type CouponRecord = Read<typeof coupon>;

/** Region, address and tax of a purchase whose price depends on where it will be watched. */
const geoRestrictedData = record({
  regionId: text,
  regionName: text,
  billingAddress: anything as Reader<BillingAddress>,
  subTotal: number,
  currency: text,
  total: number,
  pincode: text,
  cgstAmount: number,
  sgstAmount: number,
  cgstPercent: number,
  sgstPercent: number,
});
export type GeoRestrictedData = Read<typeof geoRestrictedData>;

/** A listed package order carries no type. */
export type OrderType = 'ppv' | 'ppv-credit' | 'svod' | 'donation' | 'templeDonation';

/** What the gateway has reported about an order. */
export const transaction = record({
  payment: record({ orderId: text }),
  callbackResponse: record({ amount: number }),
  webhooks: list(record({ webhookType: text, webhookData: record({ status: text, action: text }) }, 'webhookType', 'webhookData')),
});

/** What was ordered. A rental's entry has no `_id`. */
const product = record({
  ...PACKAGE,
  name: text,
  /** Days, or days, hours and minutes joined by dots. */
  validity: loose,
  price: number,
  status: number,
  locationCurrency: text,
  geoRestrictedData,
  coupon,
  afterCouponPrice: text,
});

const PAID = {
  _id: text,
  /** The id that people and gateways see. */
  hrId: text,
  /** "initial" until the back end has decided, then "payment_verified" or what went wrong. */
  status: name,
  amount: number,
  currency: orElse(text, () => 'INR'),
  createdAt: date,
  updatedAt: moment,
};

const ORDER = {
  ...PAID,
  senderId: text,
  receiverId: text,
  appId: text,
  gateway: text,
  type: text as Reader<OrderType>,
  products: list(product),
  videoId: text,
  contentType: text as Reader<'video' | 'series' | 'book' | 'album'>,
  contentUserId: text,
  coupon,
  geoRestrictedData,
  isGeoRestricted: flag,
  /** The rented title; missing once it has left the catalogue. */
  videoDetails: content,
  name: text,
  description: text,
  image: text,
  donationId: text,
  transaction,
};
/** What can be paid. */
export const order = record(ORDER, '_id', 'hrId', 'amount');
export type OrderRecord = Read<typeof order>;
/** The same in a history, where old ones lack this or that. */
export const listedOrder = record(ORDER, '_id');
export type ListedOrder = Read<typeof listedOrder>;

/** One donation that an item has received. */
export const donationEntry = record({ orderId: name, userName: name, amount: zero });
export type DonationEntry = Read<typeof donationEntry>;

export const receiver = record(
  {
    _id: text,
    name,
    logoUrl: text,
    city: text,
    address: text,
    showTimings: text,
    historyLinkUrl: text,
    /** "Stripe" or "Razorpay"; "PaymentTemplate" takes no payment in the app. */
    gateway: name,
    isEightyGCertificateChecked: flag,
    /** The public key only. */
    gatewayCredentials: record({ key: text }),
  },
  '_id',
);
export type ContributionReceiver = Read<typeof receiver>;

/** Whom the payment goes to, and what its giver has said about it. */
const contributionDetails = record({
  contributionContent: receiver,
  donorId: text,
  gateway: text,
  /** As it was typed. */
  amount: text,
  timeZone: text,
  /** Who claims the tax deduction. */
  certificateDetails: record({ name, email: name, PAN: name }),
});
export type ContributionDetails = Read<typeof contributionDetails>;

const CONTRIBUTION = {
  ...PAID,
  yoxId: text,
  /** "templeDonation"; another one once the receiver has left. */
  type: text,
  userId: text,
  orderDetails: contributionDetails,
  transaction,
};
export const contributionOrder = record(CONTRIBUTION, '_id', 'hrId', 'amount');
export type ContributionOrder = Read<typeof contributionOrder>;
/** In a history, and where only its status counts: the amount may stand in its details alone. */
export const listedContribution = record(CONTRIBUTION, '_id');
export type ListedContribution = Read<typeof listedContribution>;
