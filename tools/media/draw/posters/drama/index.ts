/*
 * Collects the drama posters into one record, keyed by slug. Keys cannot be derived from export
 * names: 'aakhri-panna' leads to lastPage and 'baarish-ke-baad' to afterTheRain. A slug that is
 * not listed gives undefined at run time, so a new poster needs both an import and an entry.
 */
import { afterTheRain } from './afterTheRain';
import { ashesOfTheOrchard } from './ashesOfTheOrchard';
import { blueDoors } from './blueDoors';
import { blueHour } from './blueHour';
import { halfAMango } from './halfAMango';
import { keeperOfPamban } from './keeperOfPamban';
import { kiteSeason } from './kiteSeason';
import { lastPage } from './lastPage';
import { monsoonLetters } from './monsoonLetters';
import { nightTrain } from './nightTrain';
import { paperBoats } from './paperBoats';
import { saltRoad } from './saltRoad';
import type { Poster } from '../poster';

export const drama: Record<string, Poster> = {
  'the-keeper-of-pamban': keeperOfPamban,
  'monsoon-letters': monsoonLetters,
  'night-train-to-jaisalmer': nightTrain,
  'the-salt-road': saltRoad,
  'paper-boats': paperBoats,
  'a-house-with-blue-doors': blueDoors,
  'ashes-of-the-orchard': ashesOfTheOrchard,
  'blue-hour': blueHour,
  'aakhri-panna': lastPage,
  'kite-season': kiteSeason,
  'half-a-mango': halfAMango,
  'baarish-ke-baad': afterTheRain,
};
