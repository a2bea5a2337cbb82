import { AppConstants } from '../../base/AppConstants';
import { user as readUser } from '../../services/records/people';
import { SDKFactory } from '../../services/SDKFactory';
import { beginSignIn } from '../beginSignIn';
import { enterSession } from '../enterSession';
import type { SessionContext } from '../Navigator';

/** Signs in by a token of the hosting page's central authentication. It fails when that knows nobody by it. */
export async function loginUserUsingIframeToken(context: SessionContext | null, token: string): Promise<void> {
  const take = beginSignIn();
  const headers = { authorization: token, 'x-domain-app': AppConstants.defaultDomain };
  const user = await new SDKFactory().create('user').read({ path: 'cas/verify', headers }, readUser);
  if (!user) throw new Error('The token was not accepted.');
  const outcome = take({ kind: 'signedIn', user: { ...user, token } });
  if (outcome.kind === 'signedIn') await enterSession(outcome.user, context);
}
