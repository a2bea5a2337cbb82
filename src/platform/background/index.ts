/*
 * Answers to "background" alone, so an iPhone's passing "inactive", as under its notification
 * panel, does not count.
 */
import { AppState } from 'react-native';
import type { Background } from './contract';

export const background = {
  watch(listener) {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') listener();
    });
    return () => subscription.remove();
  },
} satisfies Background;
