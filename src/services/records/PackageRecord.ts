import type { PriceRow } from './PriceRow';

export interface PackageRecord {
  _id: string;
  name: string;
  /** One benefit a line. */
  description?: string;
  /** Days; `days` goes before `validity` where both are read. */
  validity: number;
  days?: number;
  price: number;
  currency?: string;
  /** 1 = on sale. */
  status: number;
  /** 0 = opens everything. */
  contentAccessType?: number;
  isGeoRestricted?: boolean;
  payments?: PriceRow[];
  productIdAndroid?: string;
  productIdIos?: string;
  thumbnail?: string;
  orderIndex?: number;
  autoPayment?: boolean;
  maxDevices?: number;
  appId?: string;
}
