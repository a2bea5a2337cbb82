import type { ViewStyle } from 'react-native';
import { inBrowser } from '../../../platform/target';

/**
 * Lets a view run out towards one side, over whatever ground it lies on. Only browsers can; where they can't, a
 * gradient into the ground's colour has to do.
 */
export const fading = (...masks: string[]): ViewStyle =>
  (inBrowser ? { maskImage: masks.join(','), maskComposite: 'intersect' } : {}) as ViewStyle;
