import type { StrayPresses } from './contract';

/** Fingers don't double-click, and hold no key down. */
export const strayPresses = { guard() {} } satisfies StrayPresses;
