/*
 * Checks two rules against a faked back end and hand-made records: when a package counts as
 * bought, and which packages are on offer to somebody who came from the device limit. The first
 * rule is a plain function, so a table of cases is enough. The second reads the stored session and
 * three replies, so the order in which the test fills the store matters.
 */
import { expect, it } from 'vitest';
import { answerWith, beSignedIn } from '../../../tests/unit/backEnd';
import type { PackageRecord, UserPackage } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { isPurchased, packagesOnOffer } from './offers';

const region = (regionId?: string) => ({ currency: 'INR', value: 1, regionId });
const plan: PackageRecord = { _id: 'p', name: '', validity: 30, price: 1, status: 1 };
const world = { ...plan, isGeoRestricted: true, payments: [region('in'), region('eu'), region('us')] };
/**
 * One holding of package p per region; undefined stands for a holding that names no region.
 */
const holds = (...regions: (string | undefined)[]): UserPackage[] => regions.map((regionId) => ({ pkgId: 'p', regionId }));

// World is sold in three regions, so two holdings leave us to buy and the answer is false. The
// order of the holdings plays no part.
it.each([
  ['a package that nobody holds', plan, [], false],
  ["somebody's package", plan, holds(undefined), true],
  ['another package', plan, [{ pkgId: 'q' }], false],
  ['two of three regions', world, holds('in', 'eu'), false],
  ['all regions', world, holds('us', 'in', 'eu'), true],
])('%s', (_what, item, held, expected) => {
  expect(isPurchased(item, held)).toBe(expected);
});

it('whoever needs room for a device is sold no package that gives none', async () => {
  // The limit in the reply below is 2, and a package must give more than that: 1 and 2 fall out, 3
  // stays, and a missing maxDevices counts as Infinity.
  const sold = [1, 2, 3, undefined].map((maxDevices) => ({ _id: `for ${maxDevices}`, status: 1, maxDevices }));
  await answerWith({
    'GET packages': [...sold, { _id: 'old', status: 0 }],
    'GET payment/currency/get-local-currency': { currency: 'INR' },
    'GET ott/users/asha/packages/max-device-quality': { maxDevices: 2 },
  });
  const offered = async (forDevices = true) => (await packagesOnOffer(forDevices).read())?.map(({ _id }) => _id);
  await NativeStorage.setItem('pendingUser', { userId: 'asha' });
  expect(await offered()).toEqual(['for 3', 'for undefined']);
  // Somebody else, perhaps, who has not come from the device limit.
  expect(await offered(false)).toHaveLength(4);
  // With a stored user the limit is taken as 0, so the same question now brings back the four
  // active packages; old stays out because of its status.
  await beSignedIn('asha');
  expect(await offered()).toHaveLength(4);
});
