export interface Clipboard {
  /** Done once the text can be pasted; fails where the device doesn't let the app copy. */
  copy(text: string): Promise<void>;
}
