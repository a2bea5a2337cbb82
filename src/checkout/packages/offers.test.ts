import { expect, it } from 'vitest';
import type { PackageRecord, UserPackage } from '../../services/records';
import { isPurchased } from './offers';

const region = (regionId?: string) => ({ currency: 'INR', value: 1, regionId });
const plan: PackageRecord = { _id: 'p', name: '', validity: 30, price: 1, status: 1 };
const world = { ...plan, isGeoRestricted: true, payments: [region('in'), region('eu'), region('us')] };
const holds = (...regions: (string | undefined)[]): UserPackage[] => regions.map((regionId) => ({ pkgId: 'p', regionId }));

it.each([
  ['a package that nobody holds', plan, [], false],
  ["somebody's package", plan, holds(undefined), true],
  ['another package', plan, [{ pkgId: 'q' }], false],
  ['two of three regions', world, holds('in', 'eu'), false],
  ['all regions', world, holds('us', 'in', 'eu'), true],
])('%s', (_what, item, held, expected) => {
  expect(isPurchased(item, held)).toBe(expected);
});
