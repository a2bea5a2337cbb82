import type { Text } from 'react-native';

/** For those who hear the app in place of seeing it. */
export interface Announce {
  /** Reads out what has appeared beside the place where somebody is: a toast, a field's error. */
  message(words: string): void;
  /** Another screen shows, under this title. */
  screen(title: Text | null, words: string): void;
}
