import type { PageTurns } from './contract';

/** A phone has the finger. */
export const pageTurns: PageTurns = { listen: () => () => undefined, rollAcross: () => () => undefined };
