/*
 * Collects the documentary posters into one record, keyed by slug. The keys are written by hand
 * and do not follow the export names, for example 'the-ocean-at-night' for oceanAtNight, so
 * renaming an export leaves its slug unchanged.
 */
import { beekeeperOfCoorg } from './beekeeperOfCoorg';
import { cityOfSteps } from './cityOfSteps';
import { craneCountry } from './craneCountry';
import { deepField } from './deepField';
import { fiftyMetres } from './fiftyMetres';
import { lastHandloom } from './lastHandloom';
import { oceanAtNight } from './oceanAtNight';
import { smallGreenWorlds } from './smallGreenWorlds';
import type { Poster } from '../poster';

export const documentary: Record<string, Poster> = {
  'the-beekeeper-of-coorg': beekeeperOfCoorg,
  'city-of-steps': cityOfSteps,
  'the-ocean-at-night': oceanAtNight,
  'the-last-handloom': lastHandloom,
  'deep-field': deepField,
  'fifty-metres': fiftyMetres,
  'small-green-worlds': smallGreenWorlds,
  'crane-country': craneCountry,
};
