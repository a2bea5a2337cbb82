import { StyleSheet } from 'react-native';
import { unstable_createElement as createElement } from 'react-native-web';
import { blurhashAddress } from './blurhashAddress';
import type { PictureProps } from './contract';
import { tintFilter } from './tintFilter';

export type { PictureProps } from './contract';

/** What has arrived once is there at once the next time: its blur would only cost the row that it comes back with. */
const arrived = new Set<string>();

/** The browser's own picture, with its blur behind it. A page of rows holds hundreds, so each is one element. */
export function Picture({ uri, fit = 'cover', blurhash, tint, onError, onLoad, style, accessibilityLabel }: PictureProps) {
  // The bundler hands out a picture of the app's own as an object that reads as its address.
  const address = uri?.toString();
  const blur = blurhash && !(address && arrived.has(address)) ? blurhashAddress(blurhash) : undefined;
  return createElement('img', {
    // An element that is given another address shows the old picture until the new one is there.
    key: address,
    // Without a picture the blur is the picture: the browser frames an element that has none.
    src: address ?? blur,
    alt: accessibilityLabel ?? '',
    decoding: 'async',
    draggable: false,
    onError({ currentTarget }: { currentTarget: HTMLImageElement }) {
      // Else the browser draws its sign for a broken one.
      if (!blur) currentTarget.style.visibility = 'hidden';
      onError?.();
    },
    onLoad({ currentTarget }: { currentTarget: HTMLImageElement }) {
      if (address) arrived.add(address);
      // Under the picture nobody sees it, but the browser would go on drawing it. A large one has yet to be unpacked: till then
      // its place would be empty.
      const dropBlur = () => void (currentTarget.style.backgroundImage = 'none');
      if (blur) currentTarget.decode().then(dropBlur, dropBlur);
      onLoad?.();
    },
    style: [
      LOOK[fit],
      fillsParent(style) && FULL,
      blur && { backgroundImage: `url(${blur})`, backgroundSize: '100% 100%' },
      tint && { filter: tintFilter(tint) },
      style,
    ],
  });
}

/** A picture keeps its own size between two edges, where any other element would stretch. */
function fillsParent(style: PictureProps['style']) {
  const { position, width, height } = StyleSheet.flatten(style) ?? {};
  return position === 'absolute' && width === undefined && height === undefined;
}
const FULL = { width: '100%', height: '100%' };

/** Some browsers write the picture's name in its place while it loads. */
const look = (objectFit: string) => ({ objectFit, color: 'transparent', pointerEvents: 'none' });
const LOOK = { fill: look('fill'), cover: look('cover'), contain: look('contain'), 'scale-down': look('scale-down') };
