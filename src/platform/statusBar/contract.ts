export interface SystemBars {
  /** Hides the system's bars at the top and bottom while a video fills the screen. */
  setImmersive(on: boolean): void;
}
