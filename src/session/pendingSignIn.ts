import type { RefusedUser } from '../services/records';
import { NativeStorage } from '../services/store/NativeStorage';
import { storedUser } from '../services/store/session';
import type { StorageKey } from '../services/store/storageKeys';
import type { HoldUp } from './readSignInReply';

interface PendingUser extends RefusedUser {
  /** What the viewer typed. */
  emailInput: string;
  /** Why it waits; by default for a device to go. */
  reason?: HoldUp;
}

const SOCIAL: StorageKey[] = ['tempSocialUser', 'username', 'emailInput'];
const SINGLE_SIGN_ON: StorageKey[] = ['ssoLogin', 'ssoProvider', 'kc_refresh_token'];
const forget = (keys: StorageKey[]) => Promise.all(keys.map(NativeStorage.removeItem));

/** Lives as long as the app runs: a typed password belongs into no store. */
let held: { username: string; password: string } | null = null;

/**
 * The sign-in that waits until its owner has signed another device out. There is one at a time: the latest
 * refusal replaces whatever waited before, or the viewer would prove to be one person and come in as another.
 */
export const pendingSignIn = {
  async keep({ userId, username, reason }: RefusedUser & Pick<PendingUser, 'reason'>, emailInput: string, password?: string | null) {
    held = password ? { username, password } : null;
    const pending: PendingUser = { userId, username, emailInput, reason };
    await Promise.all([
      NativeStorage.setItem('pendingUser', pending),
      NativeStorage.setItem('userId', userId),
      forget(SOCIAL),
      // With somebody signed in, these belong to that session.
      storedUser().then((user) => (user ? undefined : forget(SINGLE_SIGN_ON))),
    ]);
  },

  /** The social record itself lies in "tempSocialUser" already. */
  async keepSocial({ userId, username }: RefusedUser) {
    held = null;
    const pending: PendingUser = { userId, username, emailInput: username };
    await Promise.all([
      NativeStorage.setItem('pendingUser', pending),
      NativeStorage.setItem('emailInput', username),
      NativeStorage.setItem('username', username),
      NativeStorage.setItem('userId', userId),
    ]);
  },

  read: () => NativeStorage.getItem<PendingUser>('pendingUser'),

  /** The name to which a code goes that ends the wait. */
  async username(): Promise<string> {
    const social = await NativeStorage.getItem<string>('username');
    return social || (await pendingSignIn.read())?.username || '';
  },

  /** The password that was typed for this account, once. */
  takePassword(username: string): string | undefined {
    const password = held?.username === username ? held.password : undefined;
    held = null;
    return password;
  },

  /** Whether a code is all that is missing. A password is gone once the app was closed. */
  async canResume(): Promise<boolean> {
    return Boolean(held || (await NativeStorage.getItem('tempSocialUser')) || (await pendingSignIn.cameBySignOn()));
  },

  /** Nothing was typed then. The sign-on that is stored may also be that of whoever is signed in meanwhile. */
  async cameBySignOn(): Promise<boolean> {
    const [pending, ssoLogin] = await NativeStorage.getItems<[PendingUser | null, boolean | null]>(['pendingUser', 'ssoLogin']);
    return Boolean(ssoLogin && pending && !pending.emailInput);
  },

  async drop() {
    held = null;
    await forget(['pendingUser', ...SOCIAL]);
  },
};
