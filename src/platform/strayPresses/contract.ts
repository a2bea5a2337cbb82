export interface StrayPresses {
  /** From then on only what somebody means to press is pressed, by finger, mouse and keyboard. */
  guard(): void;
}
