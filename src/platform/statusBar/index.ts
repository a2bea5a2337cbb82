/*
 * Hides or shows the status bar with a fade, and on Android the navigation bar as well.
 */
import { NavigationBar } from 'expo-navigation-bar';
import { Platform, StatusBar } from 'react-native';
import type { SystemBars } from './contract';

export const systemBars = {
  setImmersive(on) {
    StatusBar.setHidden(on, 'fade');
    if (Platform.OS === 'android') NavigationBar.setHidden(on);
  },
} satisfies SystemBars;
