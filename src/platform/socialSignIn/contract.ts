export interface Provider {
  name: 'google' | 'facebook';
  /** The app's id with the provider. */
  clientId: string;
  /** The provider's page on which a browser's visitor chooses an account. */
  page: string;
}

export interface SocialSignIn {
  /** What this device can do. */
  offers: readonly Provider['name'][];
  /**
   * Lets the viewer choose an account, also where one was chosen before. Resolves with the provider's token for it,
   * with nothing when they think better of it, and fails when the provider does.
   */
  chooseAccount(provider: Provider): Promise<string | undefined>;
}
