export interface UpdateProgress {
  /** Per cent of the download. */
  downloaded?: number;
  installed?: boolean;
}

export interface AppUpdate {
  /** Whether the store has a newer version. Fails when it can't tell. */
  isAvailable(): Promise<boolean>;
  /** Begins the system's own update, or opens the app's page in the store. */
  start(onProgress: (progress: UpdateProgress) => void): Promise<void>;
}
