/*
 * Gathers the science fiction posters under hyphenated keys, which the parent index spreads into
 * the full set, so they must be unique across groups.
 */
import { memoryMerchant } from './memoryMerchant';
import { quietOrbit } from './quietOrbit';
import { saturnReturn } from './saturnReturn';
import { secondSun } from './secondSun';
import { zeroKelvin } from './zeroKelvin';
import type { Poster } from '../poster';

export const scienceFiction: Record<string, Poster> = {
  'saturn-return': saturnReturn,
  'quiet-orbit': quietOrbit,
  'zero-kelvin': zeroKelvin,
  'the-memory-merchant': memoryMerchant,
  'second-sun': secondSun,
};
