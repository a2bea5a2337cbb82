export interface AudioSession {
  /** Lets sound go on with the screen locked and the silent switch on. */
  prepare(): Promise<void>;
}
