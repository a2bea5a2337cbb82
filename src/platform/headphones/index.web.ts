import type { Headphones } from './contract';

/** A browser pauses what sounds in it by itself. */
export const headphones: Headphones = { onRemoved: () => undefined };
