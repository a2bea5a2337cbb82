import { Asset } from 'expo-asset';
import { loadAsync } from 'expo-font';
import type { Fonts } from './contract';

export type { FontFile } from './contract';

export const fonts = {
  load: (name, file) => loadAsync(name, file),
  addressOf(file) {
    const { localUri, uri } = Asset.fromModule(file);
    return localUri ?? uri;
  },
} satisfies Fonts;
