import type { ContentRecord, ContributionDetails, ContributionOrder, ContributionReceiver, PriceRow } from '../records';
import { content } from './catalogue';
import { anything, flag, list, number, record, text } from './readers';

/** What was ordered, as far as a history tells of it. */
export interface ListedProduct {
  _id?: string;
  name?: string;
  /** Days, hours and minutes joined by dots. */
  validity?: string;
  currency?: string;
  locationCurrency?: string;
  geoRestrictedData?: Pick<PriceRow, 'regionName'>;
}

/** An order in the list of those that a viewer has made. */
export interface ListedOrder {
  _id: string;
  hrId: string;
  status?: string;
  /** A package order carries none. */
  type?: string;
  amount?: number;
  currency?: string;
  contentType?: string;
  /** The rented title; missing once it has left the catalogue. */
  videoDetails?: ContentRecord;
  products?: ListedProduct[];
  transaction?: { callbackResponse?: { amount?: number } };
  createdAt: string;
  updatedAt?: string;
}

const product = record<ListedProduct>(() => ({
  _id: text,
  name: text,
  validity: text,
  currency: text,
  locationCurrency: text,
  geoRestrictedData: record(() => ({ regionName: text })),
}));

export const listedOrder = record<ListedOrder>(
  () => ({
    _id: text,
    hrId: text,
    status: text,
    type: text,
    amount: number,
    currency: text,
    contentType: text,
    videoDetails: content,
    products: list(product),
    transaction: record(() => ({ callbackResponse: record(() => ({ amount: number })) })),
    createdAt: text,
    updatedAt: text,
  }),
  '_id',
);

export const receiver = record<ContributionReceiver>(
  () => ({
    _id: text,
    name: text,
    logoUrl: text,
    city: text,
    address: text,
    showTimings: text,
    historyLinkUrl: text,
    gateway: text,
    isEightyGCertificateChecked: flag,
    gatewayCredentials: record(() => ({ key: text })),
  }),
  '_id',
);

const details = record<ContributionDetails>(() => ({
  contributionContent: receiver,
  donorId: text,
  gateway: text,
  amount: text,
  timeZone: text,
  certificateDetails: anything,
}));

export const contributionOrder = record<ContributionOrder>(
  () => ({
    _id: text,
    hrId: text,
    status: text,
    yoxId: text,
    type: text,
    amount: number,
    currency: text,
    userId: text,
    orderDetails: details,
    transaction: anything,
    createdAt: text,
  }),
  '_id',
);
