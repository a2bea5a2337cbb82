import type { SpaceKey } from './contract';

/** A phone has none. */
export const spaceKey: SpaceKey = { listen: () => () => undefined };
