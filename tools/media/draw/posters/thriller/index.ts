/*
 * Gathers the nine thriller posters into one record, looked up by hyphenated slug rather than by
 * constant name. The keys are typed as plain strings, so a mistyped slug compiles and yields
 * undefined when it is read.
 */
import { bishopsMove } from './bishopsMove';
import { blackWater } from './blackWater';
import { forgersDaughter } from './forgersDaughter';
import { glassForest } from './glassForest';
import { room309 } from './room309';
import { sleepwalkers } from './sleepwalkers';
import { tigerHour } from './tigerHour';
import { understudy } from './understudy';
import { whatTheRiverKept } from './whatTheRiverKept';
import type { Poster } from '../poster';

export const thriller: Record<string, Poster> = {
  'the-understudy': understudy,
  'black-water': blackWater,
  'the-forgers-daughter': forgersDaughter,
  'room-309': room309,
  'sleepwalkers': sleepwalkers,
  'the-bishops-move': bishopsMove,
  'the-glass-forest': glassForest,
  'tiger-hour': tigerHour,
  'what-the-river-kept': whatTheRiverKept,
};
