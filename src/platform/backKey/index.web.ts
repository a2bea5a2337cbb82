import type { BackKey } from './contract';

/** A browser goes back through its history, and that by itself. */
export const backKey: BackKey = { listen: () => () => undefined };
