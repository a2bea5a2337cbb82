export interface LaunchAddress {
  /** The link that opened the app; null when the viewer opened it by hand. */
  read(): Promise<string | null>;
}
