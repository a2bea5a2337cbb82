/*
 * Checks the two questions asked before a sale: whether the back end allows a purchase, and
 * whether the buyer already has what is wanted. Both run as the signed-in user asha, whose name is
 * part of the scripted paths, so another user would miss the answers.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { answerWith, beSignedIn } from '../../tests/unit/backEnd';
import type { PurchaseOption } from '../payments/PurchaseOption';
import { content } from '../services/records/content';
import { packageRecord } from '../services/records/orders';
import { canPurchase, isHeld } from './eligibility';

/**
 * One day ahead in milliseconds, reckoned from now so that the packages do not run out as the
 * calendar moves on.
 */
const tomorrow = new Date(Date.now() + 86400000).toISOString();
const option = (record: object) => packageRecord({ _id: 'gold', ...record }) as PurchaseOption;
const gold = option({});
/**
 * Sold by region: holding 'in' answers for 'in' alone, neither for 'us' nor for the plan as a
 * whole.
 */
const world = option({ isGeoRestricted: true, payments: [{ regionId: 'in' }, { regionId: 'us' }] });
const rental = { _id: 'tvod', videoDetails: { _id: 'film', title: '' } } as PurchaseOption;
const holding = (packages: object[]) => answerWith({ 'GET ott/users/asha/packages': [{ packages }] });

beforeEach(() => beSignedIn('asha'));

// The 404 beside the rental would show if a request were made. A refusal gives undefined, while an
// answer without canPurchase counts as false.
it.each<[string, PurchaseOption, unknown, boolean | undefined]>([
  ['a film, which nobody is asked about', rental, 404, true],
  ['a package', gold, { canPurchase: true }, true],
  ['one below what the buyer holds', gold, { canPurchase: false }, false],
  ['one that the back end refuses to speak of', gold, 403, undefined],
  ['one that it says nothing of', gold, {}, false],
])('whether %s may be bought', async (_what, wanted, answer, expected) => {
  await answerWith({ 'POST ott/users/asha/packages/allowed-to-purchase': answer });
  expect(await canPurchase(wanted)).toBe(expected);
});

// The middle column is what the back end says is held, the next one the arguments of isHeld:
// option, content, region.
it.each<[string, object[], Parameters<typeof isHeld>, boolean]>([
  ['a title that plays', [], [undefined, content({ _id: 'film', playable: 1 })], true],
  ['a title that does not', [], [undefined, content({ _id: 'film', playable: null })], false],
  ['a film beside a package', [{ pkgId: 'gold', expiresAt: tomorrow }], [rental], false],
  ['a package', [{ pkgId: 'gold', expiresAt: tomorrow }], [gold], true],
  ['one that has ended', [{ pkgId: 'gold', expiresAt: '2020-01-01T00:00:00.000Z' }], [gold], false],
  ['one region of a plan', [{ pkgId: 'gold', regionId: 'in', expiresAt: tomorrow }], [world, undefined, 'in'], true],
  [
    'one region beside all else that they have',
    [
      { pkgId: 'gold', regionId: 'in', expiresAt: tomorrow },
      { pkgId: 'silver', expiresAt: tomorrow },
    ],
    [world, undefined, 'in'],
    true,
  ],
  ['its other region', [{ pkgId: 'gold', regionId: 'in', expiresAt: tomorrow }], [world, undefined, 'us'], false],
  ['the same region of another plan', [{ pkgId: 'silver', regionId: 'in', expiresAt: tomorrow }], [world, undefined, 'in'], false],
  ['the plan by one region', [{ pkgId: 'gold', regionId: 'in', expiresAt: tomorrow }], [world], false],
])('whether the buyer has %s', async (_what, packages, wanted, expected) => {
  await holding(packages);
  expect(await isHeld(...wanted)).toBe(expected);
});

it('fails when the back end does not answer: nobody buys what they may have', async () => {
  vi.useFakeTimers();
  await answerWith({ 'GET ott/users/asha/packages': 503 });
  // The expectation is attached before the timers run; a rejection during them would otherwise
  // have no handler and fail the run.
  const asked = expect(isHeld(gold)).rejects.toThrow();
  await vi.runAllTimersAsync();
  await asked;
  vi.useRealTimers();
});
