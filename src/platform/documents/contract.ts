/** Files from outside that the app itself can't show. */
export interface Documents {
  /**
   * Hands the file to whatever shows files of its kind, under the given name. Answers false when its server
   * refuses it; fails when nothing can show it. `onHere` closes what the file would lie on: an iPhone can't do so later.
   */
  open(address: string, name: string, onHere?: () => void): Promise<boolean>;
}
