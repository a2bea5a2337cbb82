/*
 * Draws a picture through expo-image by turning the app's own props into that library's.
 */
import { Image, type ImageStyle } from 'expo-image';
import type { PictureProps } from './contract';

export type { PictureProps } from './contract';

/**
 * A text address is also the recycling key, so a reused view drops its old picture when the
 * address changes. A bundled picture is a number and gets no key.
 */
export function Picture({ uri, fit = 'cover', blurhash, tint, onError, onLoad, style, ...rest }: PictureProps) {
  return (
    <Image
      {...rest}
      source={uri}
      recyclingKey={typeof uri === 'string' ? uri : undefined}
      placeholder={blurhash ? { blurhash } : undefined}
      placeholderContentFit="fill"
      contentFit={fit}
      tintColor={tint}
      transition={150}
      onError={onError}
      onLoad={onLoad}
      style={style as ImageStyle}
    />
  );
}
