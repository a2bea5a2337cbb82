import { Image, type ImageProps } from 'expo-image';
import { useState } from 'react';
import type { DimensionValue } from 'react-native';
import { AppConstants } from '../../../base/AppConstants';

interface Props extends Omit<ImageProps, 'source' | 'placeholder' | 'contentFit' | 'resizeMode'> {
  source?: { uri?: string | null };
  resizeMode?: 'stretch' | 'cover' | 'contain' | 'center';
  /** Drawn in the picture's place until it has arrived. */
  blurhash?: string | null;
  borderRadius?: number;
  itemWidth?: DimensionValue;
  itemHeight?: DimensionValue;
  /** Taken for its callers' sake: cards hand all their picture's properties on. */
  moreFrom?: unknown;
}

const FITS = { stretch: 'fill', cover: 'cover', contain: 'contain', center: 'scale-down' } as const;

/** A picture that keeps its place: its blurhash first, the picture over it, the app's own one if it fails. */
export function ImageComponent({
  source,
  resizeMode = 'cover',
  blurhash,
  borderRadius,
  itemWidth,
  itemHeight,
  moreFrom,
  style,
  onError,
  ...rest
}: Props) {
  const [failed, setFailed] = useState<string>();
  const upright = typeof itemWidth === 'number' && typeof itemHeight === 'number' && itemHeight > itemWidth;
  const standIn = upright ? AppConstants.defaultVerticalThumbnail : AppConstants.defaultHorizontalThumbnail;
  const uri = source?.uri && source.uri !== failed ? source.uri : standIn;

  return (
    <Image
      {...rest}
      source={{ uri }}
      placeholder={blurhash ? { blurhash } : undefined}
      placeholderContentFit="fill"
      contentFit={FITS[resizeMode]}
      transition={150}
      onError={(event) => {
        setFailed(uri);
        onError?.(event);
      }}
      style={[{ width: itemWidth, height: itemHeight, borderRadius }, style]}
    />
  );
}
