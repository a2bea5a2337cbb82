import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';

export interface PictureProps extends AccessibilityProps {
  uri: string | undefined;
  /** "fill" takes the box's shape, "cover" cuts what doesn't fit, "contain" leaves room. */
  fit?: 'fill' | 'cover' | 'contain' | 'scale-down';
  /** Drawn until the picture has arrived. */
  blurhash?: string | null;
  onError?: () => void;
  onLoad?: () => void;
  style?: StyleProp<ViewStyle>;
}
