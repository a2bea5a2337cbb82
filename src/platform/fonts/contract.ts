/** A font that comes with the app, as `require` hands it out. */
export type FontFile = number;

export interface Fonts {
  /** Text can be drawn in this font once the promise is kept. */
  load(name: string, file: FontFile): Promise<void>;
  /** Where a page of HTML finds the file. */
  addressOf(file: FontFile): string;
}
