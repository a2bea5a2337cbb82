/*
 * Gives rows and steps no props, and never reports a step as reached.
 */
import type { FocusWalk } from './contract';

export const focusWalk: FocusWalk = { row: {}, step: {}, reached: () => undefined };
