/*
 * Changes the letters of short texts; an empty, null or undefined text passes through `capitalize`
 * unchanged.
 */
import { capitalize } from './letterCase';

export const StringUtility = {
  capitalize: <Text extends string | null | undefined>(text: Text) => (text ? capitalize(text) : text),
  /** Leaves ASCII letters and digits. */
  removeSpecialChars: (text: string) => text.replace(/[^a-zA-Z0-9]/g, ''),
};
