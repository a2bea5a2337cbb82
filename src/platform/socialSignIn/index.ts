import { settings } from '../../base/settings';
import { platformName } from '../target';
import type { Provider, SocialSignIn } from './contract';

type Choose = (clientId: string) => Promise<string | undefined>;

/** Both forget their last account first: whoever presses again wants to choose. */
const CHOOSERS: Record<Provider['name'], Choose> = {
  async google(clientId) {
    const { GoogleSignin } = await import('@react-native-google-signin/google-signin');
    GoogleSignin.configure({ webClientId: clientId });
    await GoogleSignin.hasPlayServices();
    await GoogleSignin.signOut();
    const answer = await GoogleSignin.signIn();
    if (answer.type === 'cancelled') return undefined;
    if (!answer.data.idToken) throw new Error('Google gave no token.');
    return answer.data.idToken;
  },
  async facebook(clientId) {
    const { AccessToken, LoginManager, Settings } = await import('react-native-fbsdk-next');
    Settings.setAppID(clientId);
    Settings.initializeSDK();
    LoginManager.logOut();
    const { isCancelled } = await LoginManager.logInWithPermissions(['public_profile', 'email']);
    if (isCancelled) return undefined;
    const token = await AccessToken.getCurrentAccessToken();
    if (!token) throw new Error('Facebook gave no token.');
    return token.accessToken;
  },
};

const { facebookOnPhones, googleOnIphones } = settings.signIn;

const OFFERED: Record<Provider['name'], boolean> = {
  // An iPhone's library reads in the build's service file which app it is.
  google: platformName !== 'ios' || googleOnIphones,
  // Without what the build needs for it, Facebook's library would end the app. iPhones get a limited login from it, for the
  // app may not track anybody, and the back end can't exchange that one's token.
  facebook: platformName !== 'ios' && facebookOnPhones,
};

export const socialSignIn: SocialSignIn = {
  offers: ({ name, clientId }) => Boolean(clientId) && OFFERED[name],
  chooseAccount: ({ name, clientId }) => CHOOSERS[name](clientId),
};
