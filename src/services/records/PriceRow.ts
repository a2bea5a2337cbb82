/** One price of a package or a rental. The row whose `country` is "others" prices every currency without a row. */
export interface PriceRow {
  currency: string;
  value: number;
  /** Stands in for `value` in some rows. */
  price?: number;
  country?: string;
  gateway?: string;
  planName?: string;
  regionId?: string;
  regionName?: string;
  /** "global" plays everywhere. */
  regionType?: string;
  countries?: string[];
  usdValue?: number;
}
