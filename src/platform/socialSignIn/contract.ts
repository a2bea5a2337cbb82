export interface Provider {
  name: 'google' | 'facebook';
  /** The app's id with the provider. */
  clientId: string;
  /** The provider's page on which a browser's visitor chooses an account. */
  page: string;
}

export interface SocialSignIn {
  /** A phone asks the provider itself, which wants to know the app. */
  offers(provider: Provider): boolean;
  /**
   * Lets the viewer choose an account, also where one was chosen before. Resolves with the provider's token for it,
   * with nothing when they think better of it, and fails when the provider does.
   */
  chooseAccount(provider: Provider): Promise<string | undefined>;
}
