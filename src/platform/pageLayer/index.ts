import type { PageLayer } from './contract';

/** A phone is told by the layer itself: "accessibilityViewIsModal". */
export const pageLayer: PageLayer = { cover: () => () => undefined };
