/*
 * Checks whether a user owns an item and until when, from the packages they hold and the rental.
 * The mocked back end reads its answers from the shared `back` and notes each question in `asked`,
 * so the tests also pin which questions are left out.
 */
import { expect, it, vi } from 'vitest';
import { getPurchaseStatusAndExpiry } from './purchaseStatus';

const back = vi.hoisted(() => ({
  packages: [] as object[],
  rental: { isPurchased: false } as object,
  asked: [] as string[],
  user: { _id: 'u1' } as object | null,
}));
vi.mock('../../services/store/session', () => ({ storedUser: async () => back.user }));
vi.mock('../../services/SDKFactory', () => ({
  SDKFactory: class {
    create = () => ({
      getUserPackages: async () => (back.asked.push('packages'), back.packages),
      isAlreadyPurchasedVideo: async () => (back.asked.push('rental'), back.rental),
    });
  },
}));

const pack = (pkgId: string, expiresAt: string) => ({ pkgId, expiresAt });
/**
 * There is no `SVOD` flag here: package ids alone are enough for the user's packages to be asked
 * for.
 */
const film = { _id: 'c1', packageIds: ['p1', 'p2'], TVOD: { price: 9 } };

// Only the ways in which an item is sold are asked about, packages before the rental. A package
// counts if its id is among the item's, so "p9" opens nothing. When both count, the later end
// wins, whichever side it is on: 2031 from the rental, then 2032 from the package. A rental may
// name its end `expiresAt` or `expiration`.
it.each([
  ['for nothing', { _id: 'c1' }, [], {}, { purchased: false }, []],
  [
    'by a package',
    { ...film, TVOD: undefined },
    [pack('p2', '2030-01-01')],
    {},
    { purchased: true, expiration: '2030-01-01' },
    ['packages'],
  ],
  ['by another package', film, [pack('p9', '2030-01-01')], { isPurchased: false }, { purchased: false }, ['packages', 'rental']],
  [
    'by a rental',
    { ...film, packageIds: [] },
    [],
    { isPurchased: true, expiresAt: '2029-01-01' },
    { purchased: true, expiration: '2029-01-01' },
    ['rental'],
  ],
  [
    'by both',
    film,
    [pack('p1', '2030-01-01')],
    { isPurchased: true, expiration: '2031-01-01' },
    { purchased: true, expiration: '2031-01-01' },
    ['packages', 'rental'],
  ],
  [
    'by both, of which the package runs longer',
    film,
    [pack('p1', '2032-01-01')],
    { isPurchased: true, expiration: '2031-01-01' },
    { purchased: true, expiration: '2032-01-01' },
    ['packages', 'rental'],
  ],
  ['by one that has ended', film, [], { isPurchased: false, expiresAt: '2020-01-01' }, { purchased: false }, ['packages', 'rental']],
])('%s', async (_name, content, packages, rental, status, asked) => {
  // `asked` is emptied for each case, or the calls of earlier cases would be counted too.
  Object.assign(back, { packages, rental, asked: [], user: { _id: 'u1' } });
  expect(await getPurchaseStatusAndExpiry(content)).toEqual(status);
  expect(back.asked).toEqual(asked);
});

it('asks nothing for a guest', async () => {
  Object.assign(back, { user: null, asked: [] });
  expect(await getPurchaseStatusAndExpiry(film)).toEqual({ purchased: false });
  expect(back.asked).toEqual([]);
});
