import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';

export interface PictureProps extends AccessibilityProps {
  /** An address, or a picture that comes with the app. */
  uri: string | number | undefined;
  /** "fill" takes the box's shape, "cover" cuts what doesn't fit, "contain" leaves room. */
  fit?: 'fill' | 'cover' | 'contain' | 'scale-down';
  /** Drawn until the picture has arrived. */
  blurhash?: string | null;
  /** Fills the picture's shape with one colour. */
  tint?: string;
  onError?: () => void;
  onLoad?: () => void;
  style?: StyleProp<ViewStyle>;
}
