import type { View } from 'react-native';

export interface PageLayer {
  /**
   * While a layer lies over what stands beside it, neither the keyboard nor a screen reader gets there. Returns the
   * operation that lets them again.
   */
  cover(layer: View | null): () => void;
}
