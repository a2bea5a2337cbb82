/** A step of the browser's history for something that has opened over a page. */
export interface HistoryStep {
  /** Takes the step back, as the browser's own button does. Whoever goes on to another page waits for it. */
  close(): Promise<void>;
  /** The page itself goes: the step may stay behind, but means nothing any more. */
  forget(): void;
}

export interface PageHistory {
  /** Once, before the router begins: nobody stops at a step whose dialog is gone, and the way back closes one that has no step. */
  guard(): void;
  /** Steps back to the page that was shown before in this app, also before a reload; false when there is none. */
  back(): boolean;
  /** Leaves the app: to whatever page was shown before it, or by closing it. */
  leave(): void;
  /** Adds a step to the page that shows, named in its address. `onBack` hears of the viewer's own way back. */
  step(name: string, value: string | number, onBack: () => void): HistoryStep;
}
