export interface Headphones {
  /** Calls when they are pulled out or out of reach, and the sound would go on from the loudspeaker. */
  onRemoved(listener: () => void): void;
}
