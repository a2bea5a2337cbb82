/** The screen's brightness. */
export interface Brightness {
  /** From 0 to 1, for as long as it is not given back. */
  set(level: number): Promise<void>;
  /** Leaves it to the phone again. */
  restore(): Promise<void>;
}
