/*
 * Hands the listener to React Native as it is, so its answer decides whether older ones are asked.
 */
import { BackHandler } from 'react-native';
import type { BackKey } from './contract';

export const backKey = {
  listen(listener) {
    const subscription = BackHandler.addEventListener('hardwareBackPress', listener);
    return () => subscription.remove();
  },
} satisfies BackKey;
