import type { SocialSignIn } from './contract';

export const socialSignIn = {
  offers: ['facebook'],
  async chooseAccount({ clientId }) {
    const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
    Settings.setAppID(clientId);
    Settings.initializeSDK();
    LoginManager.logOut();
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (isCancelled) return undefined;
    const token = await AccessToken.getCurrentAccessToken();
    if (!token) throw new Error('The provider gave no token.');
    return token.accessToken;
  },
} satisfies SocialSignIn;
