import { SDK } from '../services/base/SDK';
import { SDKFactory } from '../services/SDKFactory';
import type { SignInNavigator } from './Navigator';
import type { SignInOutcome } from './readSignInReply';

let newest = 0;

/**
 * Begins an attempt to sign in. Of several the newest counts, and none whose screen was left or during which another tab
 * has signed in: an answer may come after somebody else is in. What is returned reads the outcome once it is there; the
 * login of an attempt that was given up is given back.
 */
export function beginSignIn(navigator?: SignInNavigator | null): (outcome: SignInOutcome) => SignInOutcome {
  const own = ++newest;
  const before = SDK.headers.authorization;
  return (outcome) => {
    const { authorization } = SDK.headers;
    const isOtherIn = authorization !== undefined && authorization !== before;
    if (own === newest && !isOtherIn && (navigator?.isFocused?.() ?? true)) return outcome;
    if (outcome.kind === 'signedIn' && outcome.user.deviceId) {
      const { _id, deviceId, token } = outcome.user;
      void new SDKFactory().create('user').leaveDevice(_id, deviceId, token);
    }
    return { kind: 'givenUp' };
  };
}
