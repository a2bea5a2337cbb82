import type { SystemBars } from './contract';

/** The browser's own bars are not ours to hide. */
export const systemBars = { setImmersive: (_on: boolean) => undefined } satisfies SystemBars;
