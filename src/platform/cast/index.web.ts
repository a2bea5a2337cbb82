import type { Cast } from './contract';
import { none } from './none';

/** A browser casts its own tabs, and tells no page of it. */
export const cast: Cast = process.env.EXPO_PUBLIC_DEVICE ? require('./standIn').cast : none;
