/*
 * Puts the sign-in and sign-out functions of several modules into one object, mostly by passing
 * them on unchanged. Single sign-on is the exception: its modules are imported as types, which
 * leave nothing behind at run time, and are loaded when one of its methods is called.
 */
import { generateRandomString } from '../core/utilities/generateRandomString';
import { logout, logoutKeycloakUser, removeExternalId } from '../services/session/signOut';
import { currentUserId } from '../services/store/session';
import * as accountName from '../session/accountName';
import { savePlatformAndCountry, setExternalId } from '../session/enterSession';
import { getUserRegistered, registeredName, sendOtp, verifyOtpV2 } from '../session/oneTimeCode';
import { saveAuthPendingUser } from '../session/refuseSignIn';
import { loginAfterPackagePurchased, loginPendingUser, logOutAnotherDevice } from '../session/resumeSignIn';
import { setPassword } from '../session/setPassword';
import { loginUser, loginWithOTPProcess, navigateToPrevious, socialAuthLoginHandler } from '../session/signIn';
import type { loginUserUsingIframeToken } from '../session/sso/loginUserUsingIframeToken';
import type { loginViaRefreshToken } from '../session/sso/loginViaRefreshToken';
import type { ssoLogin } from '../session/sso/ssoLogin';

/** Few people come by single sign-on: its code is fetched for them alone. */
const singleSignOn = {
  // A plain import of `ssoLogin` would pull its module into the first load. The module system
  // keeps what it has fetched, so later calls don't load it again. If loading fails, the caller
  // gets a rejected promise, just as when the sign-in itself fails.
  ssoLogin: async (...given: Parameters<typeof ssoLogin>) => (await import('../session/sso/ssoLogin')).ssoLogin(...given),
  // Callers know this by another name than the module does, so a search for either name finds half
  // of the uses.
  loginSSoLoginViaRefreshToken: async (...given: Parameters<typeof loginViaRefreshToken>) =>
    (await import('../session/sso/loginViaRefreshToken')).loginViaRefreshToken(...given),
  loginUserUsingIframeToken: async (...given: Parameters<typeof loginUserUsingIframeToken>) =>
    (await import('../session/sso/loginUserUsingIframeToken')).loginUserUsingIframeToken(...given),
};

/** The ways to sign somebody in and out under one name. They live in `src/session`, where other rooms find them too. */
export const AuthUtility = {
  ...accountName,

  sendOtp,
  getUserRegistered,
  registeredName,
  verifyOtpV2,

  loginUser,
  loginWithOTPProcess,
  socialAuthLoginHandler,
  setPassword,

  saveAuthPendingUser,
  loginPendingUser,
  logOutAnotherDevice,
  loginAfterPackagePurchased,

  ...singleSignOn,

  logout,
  logoutKeycloakUser,
  setExternalId,
  removeExternalId,
  savePlatformAndCountry,

  getCurrentUserId: currentUserId,
  // Wrapped so that a call without a length gives 24.
  getRandomID: (length = 24) => generateRandomString(length),
  navigateToPrevious,
};
