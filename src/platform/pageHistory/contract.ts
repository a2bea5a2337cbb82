export interface PageHistory {
  /** Steps back to the page that was shown before in this app, also before a reload; false when there is none. */
  back(): boolean;
}
