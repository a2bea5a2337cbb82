import type { StyleProp, ViewStyle } from 'react-native';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import { coverOf } from './coverOf';

interface Props {
  item: Parameters<typeof coverOf>[0];
  /** Points; without it the style says, and it is a large one. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

const LARGE = 440;

/** The square picture of a track, with its blurred colours until it is there. */
export function Cover({ item, size, style }: Props) {
  const { uri, blurhash, ratio } = coverOf(item);
  return (
    <ImageComponent
      source={{ uri }}
      shownWidth={(size ?? LARGE) * ratio}
      blurhash={blurhash}
      borderRadius={size && size < 100 ? 6 : 12}
      style={[{ width: size, height: size, aspectRatio: 1 }, style]}
    />
  );
}
