import { Toast } from '../base/Toast';
import { openDevices, type SessionContext, type SignInNavigator } from './Navigator';
import { pendingSignIn } from './pendingSignIn';
import { HELD_UP, type SignInOutcome } from './readSignInReply';

export interface SignInAttempt {
  /** Without one the viewer is told why, and stays. */
  navigator?: SignInNavigator | null;
  context?: SessionContext | null;
  /** What was typed. */
  username?: string;
  password?: string | null;
  /** Of the customer's single sign-on. */
  signOnToken?: string;
  /** The form says by itself why the account was refused. */
  isToldInForm?: boolean;
}

/**
 * Tells why a sign-in was refused. One that only the devices hold up is kept, and leads to their list, where
 * the viewer makes room for it.
 */
export async function refuseSignIn(outcome: Exclude<SignInOutcome, { kind: 'signedIn' }>, attempt: SignInAttempt) {
  if (outcome.kind === 'givenUp' || (outcome.kind === 'refused' && attempt.isToldInForm)) return undefined;
  if (outcome.kind !== 'heldUp') return Toast.showWarning(outcome.message);
  Toast.showWarning(HELD_UP[outcome.reason]);
  const { navigator, context, username = '', password, signOnToken } = attempt;
  if (!navigator) return undefined;
  await saveAuthPendingUser({ ...outcome.account, reason: outcome.reason, signOnToken }, password, username, context);
  // Going back from the list, the viewer finds the film that they came from, or the password that was right.
  return openDevices(navigator, outcome.reason === 'DEVICES_LIMIT_REACHED');
}

export async function saveAuthPendingUser(
  account: Parameters<typeof pendingSignIn.keep>[0],
  password?: string | null,
  username = '',
  context?: SessionContext | null,
) {
  await pendingSignIn.keep(account, username, password);
  // This device hears of the account's devices while it waits.
  void context?.initializeSocket(account.userId);
}
