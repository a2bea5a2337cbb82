/** Files from outside that the app itself can't show. */
export interface Documents {
  /**
   * Hands the file to whatever shows files of its kind, under the given name. Answers false when its server
   * refuses it; fails when nothing can show it.
   */
  open(address: string, name: string): Promise<boolean>;
}
