export interface AppSignature {
  /** The hashes by which the phone recognises the app's text messages; none where it needs none. */
  read(): Promise<string[]>;
}
