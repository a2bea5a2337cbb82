/*
 * Passes both steps to Expo's splash screen and ignores a failed `keep`.
 */
import * as SplashScreen from 'expo-splash-screen';
import type { Splash } from './contract';

export const splash = {
  keep: () => void SplashScreen.preventAutoHideAsync().catch(() => undefined),
  hide: () => SplashScreen.hide(),
} satisfies Splash;
