/** The screen's brightness, from 0 to 1. */
export interface Brightness {
  /** Some phones count to 10. */
  get(): Promise<number>;
  set(level: number): Promise<void>;
}
