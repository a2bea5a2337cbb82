/** A browser runs the app once in each tab, a phone once. */
export interface Tabs {
  /**
   * Does the task while no tab is at another of that name; after some seconds of waiting it is left, with nothing. An urgent
   * one begins at once, and only those that come later wait: a tab that is being closed gets nothing done after a wait.
   */
  inTurn<Result>(name: string, task: () => Promise<Result>, isUrgent?: boolean): Promise<Result | undefined>;

  /** The other tabs hear that the viewer has changed something. */
  tell(): void;
  hear(listener: () => void): void;
}
