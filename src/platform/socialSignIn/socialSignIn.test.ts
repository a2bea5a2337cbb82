/*
 * Checks the phone's sign-in against two fake libraries that share one hoisted object. An account
 * remembered there is handed out again without a choice, so a chooser sees `chosen` only if it
 * signs out first. Platform and settings are read once, while the module loads, so a test that
 * varies them has to do so before it imports the module.
 */
import { beforeEach, expect, it, vi } from 'vitest';

/** A phone that remembers who has signed in, and offers a choice only when nobody is. */
const phone = vi.hoisted(() => ({
  platformName: 'android',
  settings: { signIn: { facebookOnPhones: true, googleOnIphones: true } },
  google: 'earlier' as string | undefined,
  facebook: 'earlier' as string | undefined,
  chosen: undefined as string | undefined,
}));
vi.mock('../target', () => phone);
vi.mock('../../base/settings', () => phone);
vi.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: {
    configure: () => undefined,
    hasPlayServices: async () => true,
    signOut: async () => void (phone.google = undefined),
    async signIn() {
      // Assigns only when signing out has left nothing. With "earlier" still there, the viewer's
      // choice would be passed over.
      phone.google ??= phone.chosen;
      return phone.google === undefined ? { type: 'cancelled', data: null } : { type: 'success', data: { idToken: phone.google } };
    },
  },
}));
vi.mock('react-native-fbsdk-next', () => ({
  Settings: { setAppID: () => undefined, initializeSDK: () => undefined },
  LoginManager: {
    logOut: () => void (phone.facebook = undefined),
    async logInWithPermissions() {
      phone.facebook ??= phone.chosen;
      return { isCancelled: phone.facebook === undefined };
    },
  },
  AccessToken: { getCurrentAccessToken: async () => (phone.facebook ? { accessToken: phone.facebook } : null) },
}));

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';
/**
 * The import runs anew in each test, after the reset. Its path is a plain string to the compiler,
 * so the type has to be stated.
 */
const load = async () => ((await import(PHONE)) as typeof import('./index')).socialSignIn;
const provider = (name: 'google' | 'facebook', clientId = 'app') => ({ name, clientId, page: '' });

beforeEach(() => void vi.resetModules());

it.each(['google', 'facebook'] as const)(
  '%s gives the token of the account that is chosen now, and none to whoever thinks better of it',
  async (name) => {
    const { chooseAccount } = await load();
    // Each round must forget the one before: without signing out, the round that chooses nothing
    // would still return an earlier account.
    for (const chosen of ['asha', undefined, 'ravi']) {
      phone.chosen = chosen;
      // The phone's choosers never read the second argument, so nothing needs to be given for it.
      expect(await chooseAccount(provider(name), undefined as never)).toBe(chosen);
    }
    // An account without a token is a failure, and not a change of mind.
    phone.chosen = '';
    await expect(chooseAccount(provider(name), undefined as never)).rejects.toThrow('no token');
  },
);

it.each([
  ['android', true, [true, true]],
  // Asked for in a build without their settings, the libraries end the app.
  ['android', false, [true, false]],
  ['ios', true, [true, false]],
  ['ios', false, [false, false]],
])('%s, in a build that is made for them: %s', async (platformName, isMade, offered) => {
  // Replaces the whole `settings` object. `load` has to follow, since the table of what is offered
  // is worked out during the import.
  Object.assign(phone, { platformName, settings: { signIn: { facebookOnPhones: isMade, googleOnIphones: isMade } } });
  const { offers } = await load();
  expect([offers(provider('google')), offers(provider('facebook'))]).toEqual(offered);
  expect([offers(provider('google', '')), offers(provider('facebook', ''))]).toEqual([false, false]);
});
