import type { RefusedUser } from '../services/records';
import { NativeStorage } from '../services/store/NativeStorage';
import type { HoldUp } from './readSignInReply';

interface PendingUser extends RefusedUser {
  /** What the viewer typed. */
  emailInput: string;
  /** Why it waits; by default for a device to go. */
  reason?: HoldUp;
  /** With this the customer's single sign-on goes on. */
  signOnToken?: string;
}

/** Lives as long as the app runs: a typed password belongs into no store. */
let held: { username: string; password: string } | null = null;

/**
 * The sign-in that waits until its owner has signed another device out. There is one at a time: the latest
 * refusal replaces whatever waited before, or the viewer would prove to be one person and come in as another. In a browser
 * all of it goes with its tab: whoever comes next finds nothing.
 */
export const pendingSignIn = {
  async keep(account: Omit<PendingUser, 'emailInput'>, emailInput: string, password?: string | null) {
    const { userId, username, reason, signOnToken } = account;
    held = password ? { username, password } : null;
    const pending: PendingUser = { userId, username, emailInput, reason, signOnToken };
    await Promise.all([
      NativeStorage.setItem('pendingUser', pending),
      NativeStorage.setItem('userId', userId),
      NativeStorage.removeItem('tempSocialUser'),
    ]);
  },

  /** `record` is what another service told of the viewer. */
  async keepSocial(account: RefusedUser, record: object) {
    await pendingSignIn.keep(account, account.username);
    await NativeStorage.setItem('tempSocialUser', record);
  },

  read: () => NativeStorage.getItem<PendingUser>('pendingUser'),

  /** The name to which a code goes that ends the wait. */
  username: async (): Promise<string> => (await pendingSignIn.read())?.username ?? '',

  /** The password that was typed for this account, once. */
  takePassword(username: string): string | undefined {
    const password = held?.username === username ? held.password : undefined;
    held = null;
    return password;
  },

  /** Whether a code is all that is missing. A password is gone once the app was closed. */
  async canResume(): Promise<boolean> {
    return Boolean(held || (await NativeStorage.getItem('tempSocialUser')) || (await pendingSignIn.read())?.signOnToken);
  },

  async drop() {
    held = null;
    await Promise.all([NativeStorage.removeItem('pendingUser'), NativeStorage.removeItem('tempSocialUser')]);
  },
};
