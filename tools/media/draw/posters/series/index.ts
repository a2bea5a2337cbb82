/*
 * Gathers the series posters into one lookup from title slug to poster.
 */
import { chaiAtFour } from './chaiAtFour';
import { harbourUnit } from './harbourUnit';
import { ninthPlatform } from './ninthPlatform';
import { orangery } from './orangery';
import { orbitSchool } from './orbitSchool';
import { smallGods } from './smallGods';
import { tenFloorsUp } from './tenFloorsUp';
import { thunderAndJasmine } from './thunderAndJasmine';
import { varkala } from './varkala';
import type { Poster } from '../poster';

/**
 * Keys are full slugs and can differ from the variable names, as with sunrise-from-varkala and
 * varkala. An unlisted key gives undefined at run time.
 */
export const series: Record<string, Poster> = {
  'the-ninth-platform': ninthPlatform,
  'thunder-and-jasmine': thunderAndJasmine,
  'harbour-unit': harbourUnit,
  'small-gods-of-the-metro': smallGods,
  'orbit-school': orbitSchool,
  'the-orangery': orangery,
  'ten-floors-up': tenFloorsUp,
  'chai-at-four': chaiAtFour,
  'sunrise-from-varkala': varkala,
};
