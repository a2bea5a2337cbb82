import { loadAsync } from 'expo-font';
import type { Fonts } from './contract';

export type { FontFile } from './contract';

export const fonts = {
  load: (name, file) => loadAsync(name, file),
} satisfies Fonts;
