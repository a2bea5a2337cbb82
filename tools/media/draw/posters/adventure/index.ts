/*
 * Gathers the adventure posters in one table, from which a poster is picked by its hyphenated
 * name. The key needn't match the constant, as with 'heist-on-marine-drive' and
 * `marineDriveHeist`, so renaming a constant leaves the keys as they are.
 */
import { bellFortress } from './bellFortress';
import { cartographer } from './cartographer';
import { dhowCaptain } from './dhowCaptain';
import { longBoundary } from './longBoundary';
import { marineDriveHeist } from './marineDriveHeist';
import { redlineLadakh } from './redlineLadakh';
import { ringOfChalk } from './ringOfChalk';
import { stormChasers } from './stormChasers';
import type { Poster } from '../poster';

export const adventure: Record<string, Poster> = {
  'redline-ladakh': redlineLadakh,
  'the-cartographer': cartographer,
  'heist-on-marine-drive': marineDriveHeist,
  'the-long-boundary': longBoundary,
  'stormchasers-of-kutch': stormChasers,
  'fortress-of-ninety-bells': bellFortress,
  'ring-of-chalk': ringOfChalk,
  'the-last-dhow-captain': dhowCaptain,
};
