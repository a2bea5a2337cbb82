import type { ViewStyle } from 'react-native';
import { inBrowser } from '../../../platform/target';

/**
 * Lets a view run out towards one side, over whatever ground it lies on. Only browsers can; where they can't, a
 * gradient into the ground's colour has to do.
 */
export const fading = (...masks: string[]): ViewStyle =>
  (inBrowser ? { maskImage: masks.join(','), maskComposite: 'intersect' } : {}) as ViewStyle;

/** So much of a picture shows at equal steps of its way out. */
const STEPS = [0, 0.04, 0.16, 0.35, 0.57, 0.78, 0.93, 1];

/** A way out without an edge at either end: a straight one lies over a pale picture as a dirty band. `length` in per cent. */
export const softly = (side: 'top' | 'right', length: number) =>
  `linear-gradient(to ${side}, ${STEPS.map((share, step) => `rgb(0 0 0 / ${share}) ${(length * step) / (STEPS.length - 1)}%`).join(', ')})`;
