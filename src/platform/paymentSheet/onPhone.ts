import type { SheetEnd } from './contract';
import { none } from './none';

/** The checkout of a gateway that has one for phones alone: a browser shows it only where it stands for a phone. */
export const payOnPhone: (key: string) => Promise<SheetEnd> = process.env.EXPO_PUBLIC_DEVICE
  ? (key) => require('./standIn').payOnSheet(key)
  : none;
