export interface StrayPresses {
  /** From then on only what somebody means to press is pressed, by mouse and by keyboard. */
  guard(): void;
}
