export interface DoubleClick {
  /** Keeps the second click of a double click from whatever the first one has brought under the mouse. */
  guard(): void;
}
