import type { DoubleClick } from './contract';

/** Fingers don't double-click. */
export const doubleClick = { guard() {} } satisfies DoubleClick;
