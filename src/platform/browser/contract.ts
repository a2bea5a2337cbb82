/** What lies outside the app. */
export interface Browser {
  /** Opens a checked address: a page beside the app, or another app that the address belongs to. */
  open(address: string): Promise<unknown>;
}
