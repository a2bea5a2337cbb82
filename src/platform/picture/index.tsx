import { Image, type ImageStyle } from 'expo-image';
import type { PictureProps } from './contract';

export type { PictureProps } from './contract';

export function Picture({ uri, fit = 'cover', blurhash, onError, onLoad, style, ...rest }: PictureProps) {
  return (
    <Image
      {...rest}
      source={uri}
      recyclingKey={uri}
      placeholder={blurhash ? { blurhash } : undefined}
      placeholderContentFit="fill"
      contentFit={fit}
      transition={150}
      onError={onError}
      onLoad={onLoad}
      style={style as ImageStyle}
    />
  );
}
