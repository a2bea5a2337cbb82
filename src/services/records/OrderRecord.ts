import type { ContentRecord } from './ContentRecord';
import type { CouponRecord } from './CouponRecord';
import type { GeoRestrictedData } from './GeoRestrictedData';
import type { PackageRecord } from './PackageRecord';

/** A listed package order carries no type. */
export type OrderType = 'ppv' | 'ppv-credit' | 'svod' | 'donation' | 'templeDonation';

export type OrderStatus = 'initial' | 'payment_verified' | (string & {});

export interface OrderedPackage extends PackageRecord {
  geoRestrictedData?: GeoRestrictedData;
  locationCurrency?: string;
  coupon?: CouponRecord;
  afterCouponPrice?: string;
}

export interface OrderTransaction {
  payment?: { orderId?: string };
  callbackResponse?: { amount?: number };
  webhooks?: {
    webhookType: 'CHARGE' | 'ACTIVATE';
    webhookData: { status?: string; action?: string };
  }[];
}

export interface OrderRecord {
  _id: string;
  /** The id that people and gateways see. */
  hrId: string;
  status: OrderStatus;
  amount: number;
  currency: string;
  senderId: string;
  receiverId?: string;
  appId?: string;
  gateway?: string;
  type?: OrderType;
  /** What was ordered; never empty in the history. A rental's entry has no `_id`. */
  products?: Partial<OrderedPackage>[];
  videoId?: string;
  contentType?: 'video' | 'series' | 'book' | 'album';
  contentUserId?: string;
  coupon?: CouponRecord;
  geoRestrictedData?: GeoRestrictedData;
  isGeoRestricted?: boolean;
  /** The rented title; missing once it has left the catalogue. */
  videoDetails?: ContentRecord;
  name?: string;
  description?: string;
  image?: string;
  donationId?: string;
  transaction?: OrderTransaction;
  createdAt: string;
  updatedAt: string;
}
