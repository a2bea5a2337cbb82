import type { FocusWalk } from './contract';

export const focusWalk = { row: {}, step: {} } satisfies FocusWalk;
