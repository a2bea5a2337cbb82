import type { PageHistory } from './contract';

/** A phone's app begins afresh at every start. */
export const pageHistory = { back: () => false } satisfies PageHistory;
