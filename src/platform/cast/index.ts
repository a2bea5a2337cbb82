import type { Cast } from './contract';
import { none } from './none';

/** The sender's library is not part of the app yet, so a phone finds no receivers. */
export const cast: Cast = none;
