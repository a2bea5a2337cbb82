import type { TextStyle } from 'react-native';

/** A font that comes with the app, as `require` hands it out. */
export type FontFile = number;

/** A family's two faces. The bold one has a name of its own on a phone. */
export interface FontNames {
  fontFamily: string;
  fontFamilyBold: string;
}

export interface Fonts {
  /** Text can be drawn in this font once the promise is kept. */
  load(name: string, file: FontFile): Promise<void>;
  /** The same for a family's bold face. */
  loadBold(names: FontNames, file: FontFile): Promise<void>;
  /** Asks for the usual face. */
  regular(names: Partial<FontNames>): Pick<TextStyle, 'fontFamily'>;
  /** Asks for the bold face. */
  bold(names: Partial<FontNames>): Pick<TextStyle, 'fontFamily' | 'fontWeight'>;
  /** Where a page of HTML finds the file. */
  addressOf(file: FontFile): string;
}
