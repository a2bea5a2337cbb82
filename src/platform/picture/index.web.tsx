import { useCallback, type CSSProperties } from 'react';
import { View, type ViewStyle } from 'react-native';
import { blurhashAddress } from './blurhashAddress';
import type { PictureProps } from './contract';

export type { PictureProps } from './contract';

const IMG: CSSProperties = {
  position: 'absolute',
  width: '100%',
  height: '100%',
  opacity: 0,
  transition: 'opacity 0.15s',
  // Dragging belongs to the row that the picture lies in.
  pointerEvents: 'none',
};

const show = (image: HTMLImageElement) => {
  image.style.opacity = '1';
};

/** The browser's own picture: a page of rows holds hundreds, so nothing is drawn anew when one arrives. */
export function Picture({ uri, fit = 'cover', blurhash, onError, onLoad, style, accessibilityLabel, ...rest }: PictureProps) {
  // One from the browser's memory is there at once and must not fade in.
  const ready = useCallback((image: HTMLImageElement | null) => {
    if (image?.complete && image.naturalWidth) {
      image.style.transition = 'none';
      show(image);
    }
  }, []);
  const placeholder = blurhash ? blurhashAddress(blurhash) : undefined;
  return (
    <View {...rest} style={[CLIPPED, placeholder && ({ backgroundImage: `url(${placeholder})`, backgroundSize: '100% 100%' } as ViewStyle), style]}>
      {uri && (
        <img
          key={uri}
          ref={ready}
          src={uri}
          alt={accessibilityLabel ?? ''}
          decoding="async"
          draggable={false}
          onLoad={({ currentTarget }) => {
            show(currentTarget);
            onLoad?.();
          }}
          onError={onError}
          style={{ ...IMG, objectFit: fit }}
        />
      )}
    </View>
  );
}

const CLIPPED: ViewStyle = { overflow: 'hidden' };
