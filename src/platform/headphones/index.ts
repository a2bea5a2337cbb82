import { requireOptionalNativeModule } from 'expo';
import type { Headphones } from './contract';

interface HeadphonesModule {
  addListener(event: 'onRemoved', listener: () => void): unknown;
}

export const headphones = {
  // An iPhone pauses by itself whatever sounds, and has no such module.
  onRemoved: (listener) => void requireOptionalNativeModule<HeadphonesModule>('Headphones')?.addListener('onRemoved', listener),
} satisfies Headphones;
