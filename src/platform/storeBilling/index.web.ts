import type { StoreBilling } from './contract';

const unavailable = async () => {
  throw new Error('A browser has no store.');
};

export const storeBilling: StoreBilling = process.env.EXPO_PUBLIC_DEVICE
  ? require('./standIn').storeBilling
  : { buy: unavailable, unfinished: async () => [], finish: unavailable };
