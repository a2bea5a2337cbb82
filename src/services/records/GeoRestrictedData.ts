import type { BillingAddress } from './UserRecord';

/** Region, address and tax of a purchase whose price depends on where it will be watched. */
export interface GeoRestrictedData {
  regionId?: string;
  regionName?: string;
  billingAddress?: BillingAddress;
  subTotal?: number;
  currency?: string;
  total?: number;
  pincode?: string;
  cgstAmount?: number;
  sgstAmount?: number;
  cgstPercent?: number;
  sgstPercent?: number;
}
