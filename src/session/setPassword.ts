import { eventBus } from '../base/eventBus';
import { RouteNames } from '../routes/RouteNames';
import { codeOf, dataOf, isFailedReply, messageOf, type Reply } from '../services/base/reply';
import { SDKFactory } from '../services/SDKFactory';
import { endSession } from '../services/session/signOut';
import { beginSignIn } from './beginSignIn';
import { enterSession } from './enterSession';
import { openRoute, type SessionContext, type SignInNavigator } from './Navigator';
import { readSignInReply } from './readSignInReply';
import { refuseSignIn } from './refuseSignIn';

type Result = Reply<{ verified: boolean }> | false;

const TAKEN: Result = { status: { code: 200, message: '' }, data: { verified: true } };

/** No answer, or that of a back end in trouble: the password may have been taken all the same. */
const isUndecided = (reply: Result) => !reply || (codeOf(reply) ?? 0) >= 500;

/** Why a new password was not taken, `usual` when the back end doesn't say; nothing when it has decided nothing. */
export function whyNotTaken(reply: Result, usual: string): string | undefined {
  if (isUndecided(reply)) return undefined;
  return (isFailedReply(reply) && messageOf(reply)) || usual;
}

/**
 * Gives the account its new password and signs in with it. The reply's `verified` says whether the password
 * was taken; false means that it was, and the sign-in after it was refused, of which the viewer has been told.
 */
export async function setPassword(
  token: string,
  username: string,
  password: string,
  navigator?: SignInNavigator | null,
  context?: SessionContext | null,
): Promise<Result> {
  const client = new SDKFactory().create('user');
  const name = username.toLowerCase();
  const signIn = async () => beginSignIn(navigator)(readSignInReply(await client.login(name, password), [200, 201]));
  try {
    const reply = await client.setPassword(token, name, password);
    if (isUndecided(reply)) {
      // Sent again, its proof would be spent, and the same password be refused as the old one.
      const outcome = await signIn();
      if (outcome.kind !== 'signedIn') return reply;
      await enterSession(outcome.user, context);
      return TAKEN;
    }
    if (!dataOf(reply)?.verified) return reply;

    // No "LOGOUT" yet: its listeners delete what the user keeps on the device, and the same user comes back.
    const { told } = await endSession();
    await told;
    const outcome = await signIn();
    if (outcome.kind === 'signedIn') {
      await enterSession(outcome.user, context);
      return reply;
    }
    await context?.checkAuthStatus();
    eventBus.emit('LOGOUT');
    await refuseSignIn(outcome, { navigator, context, username: name, password });
    if (outcome.kind === 'refused' || outcome.kind === 'failed')
      openRoute(navigator, { name: RouteNames.LOGIN, params: { emailOrPhone: username } }, true);
    return false;
  } catch (error) {
    console.error('error in set password', (error as Error).message);
    return undefined;
  }
}
