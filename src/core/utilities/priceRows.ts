import type { PriceRow } from '../../services/records';

/** Some rows carry their currency in small letters. */
const isFor = (currency: string) => (row: PriceRow) => row.currency === currency || row.currency === currency.toLowerCase();
const isForOthers = ({ country }: PriceRow) => country?.toLowerCase() === 'others';

/** What a package costs somebody who pays in `currency`. Of two rows the later one counts. */
export const packageRow = (rows: PriceRow[], currency: string): PriceRow | undefined =>
  rows.findLast(isFor(currency)) ?? rows.find(isForOthers);

/** The same of a rental. It has a price of its own in rupees, which needs no row. */
export const rentalRow = (rows: PriceRow[], currency: string): PriceRow | undefined =>
  rows.find(isFor(currency)) ?? (currency === 'INR' ? undefined : rows.find(isForOthers));
