/** The browser's history, as far as the viewer's way back is concerned. */
export interface PageHistory {
  /** Once, before the router begins: from then on each entry knows how many of the app's own lie before it. */
  guard(): void;
  /** Steps back to the page that was shown before in this app, also before a reload; false when there is none. */
  back(): boolean;
  /** Leaves the app: to whatever page was shown before it, or by closing it. */
  leave(): void;
  /**
   * Something has opened over the page: `onBack` closes it, at the viewer's own way back. A `place` is named in the
   * address meanwhile. Returns what to call once it has closed.
   */
  cover(onBack: () => void, place?: readonly [name: string, value: string | number]): () => void;
  /** What lies over the page stays, and shows no frames any more: the viewer's way back does not lead through theirs. */
  framesGone(): void;
}
