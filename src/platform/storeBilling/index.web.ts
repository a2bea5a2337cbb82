/*
 * Rejects buying and finishing in a browser, and finds nothing unfinished.
 */
import type { StoreBilling } from './contract';

const unavailable = async () => {
  throw new Error('A browser has no store.');
};

export const storeBilling: StoreBilling = { buy: unavailable, unfinished: async () => [], finish: unavailable };
