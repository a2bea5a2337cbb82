/*
 * Collects the eight comedy posters in one lookup table, keyed by film slug.
 */
import { dilliDisco } from './dilliDisco';
import { lateShift } from './lateShift';
import { laughTrackBombay } from './laughTrackBombay';
import { pickleWar } from './pickleWar';
import { sundayAunties } from './sundayAunties';
import { twoSpoons } from './twoSpoons';
import { weddingTailor } from './weddingTailor';
import { wrongNumber } from './wrongNumber';
import type { Poster } from '../poster';

/**
 * Slugs differ from the module names, so both need checking when adding one. Keys are plain
 * strings: a mistyped slug compiles and finds undefined.
 */
export const comedy: Record<string, Poster> = {
  'two-spoons-of-sugar': twoSpoons,
  'laugh-track-bombay': laughTrackBombay,
  'dilli-disco': dilliDisco,
  'the-wedding-tailor': weddingTailor,
  'wrong-number-please': wrongNumber,
  'the-great-pickle-war': pickleWar,
  'sunday-aunties': sundayAunties,
  'late-shift-at-the-planetarium': lateShift,
};
