export interface ScreenCapture {
  /** Whether screenshots and recordings of the app come out empty. */
  setBlocked(blocked: boolean): void;
}
