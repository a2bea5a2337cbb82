import { generateRandomString } from '../core/utilities/generateRandomString';
import { logout, logoutKeycloakUser, removeExternalId } from '../services/session/signOut';
import { currentUserId } from '../services/store/session';
import * as accountName from '../session/accountName';
import { savePlatformAndCountry, setExternalId } from '../session/enterSession';
import { getUserRegistered, sendOtp, verifyOtpV2 } from '../session/oneTimeCode';
import { saveAuthPendingUser } from '../session/refuseSignIn';
import { loginAfterPackagePurchased, loginPendingUser, logOutAnotherDevice } from '../session/resumeSignIn';
import { setPassword } from '../session/setPassword';
import { handleLoginCases, loginUser, loginWithOTPProcess, navigateToPrevious, socialAuthLoginHandler } from '../session/signIn';

/** Everything that signs somebody in or out goes through here. */
export const AuthUtility = {
  ...accountName,

  sendOtp,
  getUserRegistered,
  verifyOtpV2,

  loginUser,
  loginWithOTPProcess,
  handleLoginCases,
  socialAuthLoginHandler,
  setPassword,

  saveAuthPendingUser,
  loginPendingUser,
  logOutAnotherDevice,
  loginAfterPackagePurchased,

  logout,
  logoutKeycloakUser,
  setExternalId,
  removeExternalId,
  savePlatformAndCountry,

  getCurrentUserId: currentUserId,
  getRandomID: (length = 24) => generateRandomString(length),
  navigateToPrevious,
};
