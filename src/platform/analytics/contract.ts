export interface Analytics {
  /** Counts something that a viewer did. It does nothing for an app without an analytics account. */
  log(name: string, details?: Record<string, unknown>): Promise<void>;
}
