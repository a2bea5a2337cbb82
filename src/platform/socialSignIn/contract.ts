export interface Provider {
  name: 'google' | 'facebook';
  /** The app's id with the provider. */
  clientId: string;
  /** The provider's page on which a browser's visitor chooses an account. */
  page: string;
}

/** Somebody who waits for the answer. */
export interface Waiting {
  /** Ends the waiting. Until then an answer counts, however late. */
  signal: AbortSignal;
  /** Whether the viewer looks at the app again while the provider's window may still be open: they may want to try anew. */
  onLook(isBack: boolean): void;
}

export interface SocialSignIn {
  /** A phone asks the provider itself, which wants to know the app. */
  offers(provider: Provider): boolean;
  /**
   * Lets the viewer choose an account, also where one was chosen before. Resolves with the provider's token for it,
   * with nothing when they think better of it, and fails when the provider does.
   */
  chooseAccount(provider: Provider, waiting: Waiting): Promise<string | undefined>;
}
