export interface Splash {
  /** Keeps the picture that the system shows at launch until `hide`. */
  keep(): void;
  hide(): void;
}
