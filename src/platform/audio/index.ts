/*
 * Sets the audio mode of the whole app, not of one player, through one call to expo-audio.
 */
import { setAudioModeAsync } from 'expo-audio';
import type { AudioSession } from './contract';

export const audioSession = {
  prepare: () =>
    setAudioModeAsync({
      playsInSilentMode: true,
      shouldPlayInBackground: true,
      interruptionMode: 'doNotMix',
    }),
} satisfies AudioSession;
