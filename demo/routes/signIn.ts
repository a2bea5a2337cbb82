/*
 * Signs people in by code, password, provider token, login ticket or single sign-on, and resets
 * passwords. For a code, the auth route starts the account and sends the code, and the otp route
 * checks it and uses it up. Whatever the proof, a sign-in ends in `signInReply`, which registers
 * the device or refuses. A reset takes a proved code first, which earns a token, and then that
 * token with the new password. Codes, tokens and devices are all kept by `call.accounts`.
 */
import type { Device } from '../accounts/accounts';
import type { Call } from '../http/call';
import { bare, done, found, refused, Reply } from '../http/reply';
import type { Routes } from '../http/router';
import type { SeedUser } from '../seed';

/** No e-mail address is longer. */
const longestName = 254;

/**
 * Empty texts become undefined, so the device has no blank name or type. A header may be missing
 * or a list, so only a string counts as the platform.
 */
function deviceOf(call: Call): Device {
  const platform = call.headers['x-platform'];
  return {
    deviceName: call.text('deviceName') || undefined,
    deviceType: call.text('deviceType') || undefined,
    platform: typeof platform === 'string' ? platform : undefined,
  };
}

/** Signs a proved account in. At its device limit the reply says so, and this place may free a device. */
function signInReply(call: Call, user: SeedUser, code = 200): Reply {
  // This comes before `signIn`, so an inactive account does not get as far as registering a
  // device.
  if (user.status === 0) return refused('This account is not active');
  const result = call.accounts.signIn(user, deviceOf(call), call.text('deviceId'));
  // `signIn` gives back either a `user` or a `refused` text, and the key that is there tells
  // which.
  if ('user' in result) return done(code, result.user);
  call.accounts.trust(user, call.address);
  // The refusal names the account because the device routes need its id in their path.
  return refused(result.refused, { userId: user._id, username: user.username });
}

/**
 * Puts a new refresh token beside the body of the sign-in reply. The refreshToken route takes that
 * token at the next sign-in.
 */
function ssoReply(call: Call, user: SeedUser): unknown {
  return { refresh_token: call.accounts.makeSsoToken(user), user: signInReply(call, user).body };
}

export const signIn: Routes = {
  'POST ott/users/v2/auth ?newPass ?confirm ?type *': (call) => {
    const type = call.query.get('type');
    if (type) {
      // The provider's word counts, and not what the app says beside it.
      const token = type === 'google' ? Object(call.body.authentication).idToken : call.body.token;
      const account = call.accounts.providers.ownerOf(type, token);
      if (!account) return refused(`This ${type} account could not be confirmed`);
      const user = call.accounts.startWith(account.email);
      return signInReply(call, user, 201);
    }
    const username = call.text('username');
    // Blank or overlong names are turned away before `startWith` is reached.
    if (!username.trim() || username.length > longestName) return refused('Enter an e-mail address or a phone number');
    const user = call.accounts.startWith(username);
    // The flag is kept with the code: `verifyOtp` reads it back as `sent.newPassword`.
    call.accounts.sendCode(user, call.query.get('newPass') === 'true');
    const passwordAvailable = call.accounts.hasPassword(user);
    // The configured method wins. Otherwise a verified account without a password goes by code,
    // and an account not yet verified is told to use a password.
    const byCode = call.state.records.configuration.theme?.loginMethod === 'loginWithOTP' || (user.verified && !passwordAvailable);
    return { _id: user._id, loginMethod: byCode ? 'loginWithOTP' : 'loginWithPassword', passwordAvailable };
  },
  'POST ott/users/:userId/otp/login deviceName deviceType code deviceId': (call) => {
    const user = found(call.state.find('users', call.params.userId));
    if (!call.accounts.checkCode(user, call.body.code, call.address)) return refused('Wrong OTP');
    // Using the code up before the reply keeps it from signing in a second time.
    call.accounts.useUpCode(user);
    return signInReply(call, user);
  },
  'POST ott/users/:userId/verifyOtp code deviceId': (call) => {
    const user = found(call.state.find('users', call.params.userId));
    // The code is checked here but not used up, so a route that follows can still take it.
    const sent = call.accounts.checkCode(user, call.body.code, call.address);
    if (!sent) return refused('Wrong OTP', {});
    call.accounts.trust(user, call.address);
    // Someone who asked for a new password goes on to choose one, whether or not the account is new.
    if (!user.verified || sent.newPassword) return { _id: user._id, verified: true };
    // Without an id from the app, the last device in the user's list stands in. With neither there
    // is no reset token, only the confirmation.
    const deviceId = call.text('deviceId') || user.devices?.at(-1)?._id;
    return deviceId ? { deviceId, token: call.accounts.makeResetToken(user) } : { _id: user._id, verified: true };
  },
  'POST ott/users/resetPswd ?verifyCode ?resetPassword code username token password': (call) => {
    const user = call.accounts.named(call.text('username'));
    // One route serves both steps of a reset. With `resetPassword=true` it takes the token and the
    // new password; otherwise it trades a code for that token.
    if (call.query.get('resetPassword') === 'true') {
      const password = call.text('password');
      if (!user || !password) return refused('Enter a password', { verified: false });
      // `setPassword` gives back a text only when it refuses, so an empty result means success.
      const refusal = call.accounts.setPassword(user, call.text('token'), password);
      return refusal ? refused(refusal, { verified: false }) : { verified: true };
    }
    if (!user || !call.accounts.checkCode(user, call.body.code, call.address)) return refused('Wrong OTP');
    call.accounts.useUpCode(user);
    return { token: call.accounts.makeResetToken(user) };
  },
  'POST ott/users/login username password deviceName deviceType': (call) => {
    const user = call.accounts.ownerOfPassword(call.text('username'), call.text('password'), call.address);
    return user ? signInReply(call, user) : refused('Invalid username or password');
  },
  'POST ott/users/login/v2 username ticket deviceName deviceType': (call) => {
    const username = call.text('username');
    const user = call.accounts.named(username);
    // The ticket is checked against the name as it was sent, not against the account found for it.
    if (!user || !call.checkLoginTicket(username, call.body.ticket)) return refused('This page may not sign anybody in');
    return signInReply(call, user);
  },
  'POST ott/users/user-exists phoneNumber': (call) =>
    call.accounts.named(call.text('phoneNumber'))?.verified ? { exists: true } : refused('There is no such user'),

  'POST ott/users/sso/keycloak/codec/login codec deviceName deviceType codeVerifier': (call) => {
    const user = call.accounts.ownerOfCode(call.text('codec'), call.text('codeVerifier'));
    return user ? ssoReply(call, user) : refused('This sign-in has expired');
  },
  'POST ott/users/sso/keycloak/refreshToken/login refreshToken deviceName deviceType': (call) => {
    const user = call.accounts.ownerOfSsoToken(call.text('refreshToken'));
    return user ? ssoReply(call, user) : refused('This sign-in has expired');
  },
  'POST ott/users/sso/keycloak/logout refreshToken': (call) => ({ loggedOut: call.accounts.endSso(call.text('refreshToken')) }),
  'POST ott/users/sso/isAuth refreshToken': (call) => {
    const refreshToken = call.text('refreshToken');
    const user = call.accounts.ownerOfSsoToken(refreshToken);
    // An ended or unknown token is an ordinary answer here, with status false, and not a refusal.
    if (!user) return bare({ status: false });
    // The caller's own authorization header is echoed only when `access-token` is the text "true".
    const access = call.headers['access-token'] === 'true' ? { access_token: call.headers.authorization } : {};
    return bare({ status: true, refresh_token: refreshToken, ...access });
  },
  'GET ott/users/cas/verify': (call) => call.accounts.profile(call.user),
};
