import type { StyleProp, ViewStyle } from 'react-native';
import { ImageComponent } from '../component/UI/image/ImageComponent';
import type { ContentRecord } from '../services/records';

interface Props {
  item: Pick<ContentRecord, 'thumbnail' | 'blurHash'>;
  /** Points; without it the style says, and it is a large one. */
  size?: number;
  style?: StyleProp<ViewStyle>;
}

const LARGE = 440;

/** The square picture of a track, with its blurred colours until it is there. */
export function Cover({ item, size, style }: Props) {
  return (
    <ImageComponent
      source={{ uri: item.thumbnail }}
      shownWidth={size ?? LARGE}
      blurhash={item.blurHash?.thumbnail}
      borderRadius={size && size < 100 ? 6 : 12}
      style={[{ width: size, height: size, aspectRatio: 1 }, style]}
    />
  );
}
