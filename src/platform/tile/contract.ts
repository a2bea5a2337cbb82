import type { ReactNode } from 'react';
import type { StyleProp, ViewProps, ViewStyle } from 'react-native';

/** A view that lays out what it holds. It tells of no gestures and no layout. */
export type TileBoxProps = Pick<ViewProps, 'style' | 'children'>;

/** A picture that can be pressed. It dims while it is. */
export interface TileButtonProps {
  label: string;
  /** Read out after the label, where the platform knows such a thing of buttons. */
  value?: string;
  onPress: () => void;
  onLongPress?: () => void;
  /** Grows a little under the mouse. */
  lifts?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}
