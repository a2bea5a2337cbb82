/*
 * Builds the packages on sale and the coupons. plan() fills in what packages have in common and
 * derives the id, the store products and the picture from the name, so renaming a package changes
 * all of these at once. Coupons are written out in full.
 */
import type { PackageRecord } from '../../src/services/records';
import type { SeedCoupon } from '../seed';
import { idOf } from './idOf';

/**
 * Hashes whatever it is given: a misspelt name yields an id that belongs to no package, without an
 * error.
 */
export const packageId = (name: string) => idOf(`package ${name}`);

/**
 * The members of more are spread last and replace whole values, they are not merged. Payments
 * given there supersede both default rows, and the undefined product ids of notInStores overwrite
 * the derived ones. 'Weekend Pass' would otherwise become verandah.weekend_pass; its picture is
 * weekend-pass.webp.
 */
function plan(name: string, days: number, rupees: number, dollars: number, benefits: string[], more: Partial<PackageRecord> = {}): PackageRecord {
  return {
    _id: packageId(name),
    name,
    description: benefits.join('\n'),
    validity: days,
    days,
    price: rupees,
    currency: 'INR',
    status: 1,
    contentAccessType: 1,
    isGeoRestricted: false,
    // A row may name its amount by either of two names.
    payments: [
      { currency: 'INR', value: rupees, country: 'India' },
      { currency: 'USD', price: dollars, country: 'others' },
    ],
    productIdAndroid: `verandah.${name.toLowerCase().replace(/\W+/g, '_')}`,
    productIdIos: `verandah.${name.toLowerCase().replace(/\W+/g, '_')}`,
    thumbnail: `/media/plans/${name.toLowerCase().replace(/\W+/g, '-')}.webp`,
    autoPayment: false,
    ...more,
  };
}

/** Sold by the app itself, also on phones. */
const notInStores = { productIdAndroid: undefined, productIdIos: undefined };

/**
 * Family World brings its own payments, so its 39 dollars reach the record only as usdValue.
 * withGaps later takes days, orderIndex and thumbnail from the Weekend Pass, which keeps its
 * validity.
 */
export const packages: PackageRecord[] = [
  plan('Monthly', 30, 149, 3, ['Every premium film and series', 'Two screens at once', 'Downloads on your phone'], {
    orderIndex: 1,
    maxDevices: 2,
    autoPayment: true,
  }),
  plan('Yearly', 365, 1199, 24, ['Everything in Monthly', 'New cinema releases included', 'Four screens at once', 'Two months free'], {
    orderIndex: 2,
    maxDevices: 4,
    contentAccessType: 0,
  }),
  plan('Weekend Pass', 3, 49, 1, ['Every premium film from Friday to Sunday', 'One screen'], { orderIndex: 3, maxDevices: 1, ...notInStores }),
  plan('Family World', 365, 1799, 39, ['Films from far away, and nowhere else', 'Six screens, own lists for each', 'Plays wherever you travel'], {
    orderIndex: 4,
    maxDevices: 6,
    ...notInStores,
    isGeoRestricted: true,
    payments: [
      { currency: 'INR', value: 1799, country: 'India', regionId: 'india', regionName: 'India', regionType: 'country', countries: ['India'], usdValue: 22 },
      { currency: 'INR', price: 3299, country: 'others', regionId: 'global', regionName: 'Worldwide', regionType: 'global', countries: [], usdValue: 39 },
    ],
  }),
];

/**
 * The shape of a discount goes with the type: a percent for type 2, an amount in each currency for
 * type 1. Validity is a fixed moment and does not follow the clock.
 */
export const coupons: SeedCoupon[] = [
  { _id: idOf('coupon MONSOON'), code: 'MONSOON', validity: '2035-09-30T00:00:00.000Z', purchaseType: ['SVOD', 'TVOD'], noOfUse: 0, noOfTimesUsed: 0, type: 2, discount: { percent: 20 } },
  { _id: idOf('coupon CHAI50'), code: 'CHAI50', validity: '2035-12-31T00:00:00.000Z', purchaseType: ['SVOD'], noOfUse: 500, noOfTimesUsed: 41, type: 1, discount: { rupee: 50, dollar: 1 } },
  { _id: idOf('coupon FIRSTFILM'), code: 'FIRSTFILM', validity: '2035-12-31T00:00:00.000Z', purchaseType: ['TVOD'], noOfUse: 0, noOfTimesUsed: 0, type: 2, discount: { percent: 100 } },
  { _id: idOf('coupon DIWALI25'), code: 'DIWALI25', validity: '2025-11-02T00:00:00.000Z', purchaseType: ['SVOD'], noOfUse: 0, noOfTimesUsed: 0, type: 2, discount: { percent: 25 } },
];
