import { alarm } from './alarm';

/** Resolves after so many milliseconds. */
export const pause = (time: number) => new Promise<void>((resolve) => void alarm.set(time, resolve));
