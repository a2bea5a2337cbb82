import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';
import type { Fonts } from './contract';

export type { FontFile, FontNames } from './contract';

export const fonts = {
  load: (name, file) => loadAsync(name, file),
  loadBold: ({ fontFamilyBold }, file) => loadAsync(fontFamilyBold, file),
  regular: ({ fontFamily }) => ({ fontFamily }),
  // With a weight as well, Android would look for a bolder face of this one.
  bold: ({ fontFamilyBold }) => ({ fontFamily: fontFamilyBold }),
  addressOf(file) {
    const { localUri, uri } = Asset.fromModule(file);
    return localUri ?? uri;
  },
} satisfies Fonts;
