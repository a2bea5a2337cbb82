import { useState } from 'react';
import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';
import { AppConstants } from '../../../base/AppConstants';
import { sizedPicture } from '../../../base/sizedPicture';
import { Picture } from '../../../platform/picture';

interface Props extends AccessibilityProps {
  source?: { uri?: string | null };
  resizeMode?: 'stretch' | 'cover' | 'contain' | 'center';
  /** Drawn in the picture's place until it has arrived. */
  blurhash?: string | null;
  borderRadius?: number;
  /** About how wide it is drawn, in points: the picture service is asked for no more. */
  shownWidth?: number;
  /** Taller than wide: so is the picture that stands in for it. */
  upright?: boolean;
  onError?: () => void;
  onLoad?: () => void;
  style?: StyleProp<ViewStyle>;
}

const FITS = { stretch: 'fill', cover: 'cover', contain: 'contain', center: 'scale-down' } as const;

/** A picture that keeps its place: its blurhash first, the picture over it, the app's own one if it fails. */
export function ImageComponent({
  source,
  resizeMode = 'cover',
  blurhash,
  borderRadius,
  shownWidth = 0,
  upright,
  style,
  onError,
  ...rest
}: Props) {
  const [failed, setFailed] = useState<string>();
  const standIn = upright ? AppConstants.defaultVerticalThumbnail : AppConstants.defaultHorizontalThumbnail;
  const wanted = sizedPicture(source?.uri || undefined, shownWidth);
  const uri = wanted && wanted !== failed ? wanted : standIn;

  return (
    <Picture
      {...rest}
      uri={uri}
      blurhash={blurhash}
      fit={FITS[resizeMode]}
      onError={() => {
        // The app's own picture has nothing to stand in for it.
        if (uri === wanted) setFailed(uri);
        onError?.();
      }}
      style={[{ borderRadius }, style]}
    />
  );
}
