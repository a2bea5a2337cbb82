import { SDKFactory } from '../services/SDKFactory';
import type { SignInNavigator } from './Navigator';
import type { SignInOutcome } from './readSignInReply';

let newest = 0;

/**
 * Begins an attempt to sign in. Of several the newest counts, and none whose screen was left meanwhile: an answer may come
 * after somebody else is in. What is returned reads the outcome once it is there; the login of an attempt that was given
 * up is given back.
 */
export function beginSignIn(navigator?: SignInNavigator | null): (outcome: SignInOutcome) => SignInOutcome {
  const own = ++newest;
  return (outcome) => {
    const counts = own === newest && (navigator?.isFocused?.() ?? true);
    if (counts) return outcome;
    if (outcome.kind === 'signedIn' && outcome.user.deviceId) {
      const { _id, deviceId, token } = outcome.user;
      void new SDKFactory().create('user').leaveDevice(_id, deviceId, token);
    }
    return { kind: 'givenUp' };
  };
}
