/*
 * Picks the call of expo-screen-capture that fits the boolean. Nobody waits for it, so a failure
 * ends as a warning.
 */
import { allowScreenCaptureAsync, preventScreenCaptureAsync } from 'expo-screen-capture';
import type { ScreenCapture } from './contract';

export const screenCapture = {
  setBlocked(blocked) {
    const change = blocked ? preventScreenCaptureAsync() : allowScreenCaptureAsync();
    change.catch((error) => console.warn('Screen capture could not be switched:', error));
  },
} satisfies ScreenCapture;
