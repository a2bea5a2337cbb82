import { useEffect, useState } from 'react';
import { Toast } from '../../base/Toast';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { UserRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import { isOnline } from './isOnline';

/** Sends a code and leads to where it is typed. Nothing for those who have no password here. */
export function useChangePassword(user: UserRecord): (() => void) | undefined {
  const navigation = useAppNavigation();
  const { loginMethod } = useThemeConfig();
  const [isSso, setIsSso] = useState(true);
  const [isBusy, setIsBusy] = useState(false);
  useEffect(() => {
    void NativeStorage.getItems(['ssoEnabled', 'ssoLogin']).then((flags) => setIsSso(flags.includes(true)));
  }, []);

  const start = async (emailOrPhone: string) => {
    if (!(await isOnline())) return;
    try {
      await new SDKFactory().create('user').sendOTP(emailOrPhone, true);
    } catch (error) {
      console.error('error while sending the code: ', error);
      Toast.showWarning('Something went wrong. Try again.');
      return;
    }
    if (navigation.isFocused()) navigation.navigate(RouteNames.OTP, { emailOrPhone, otpAlreadySent: true, changingPassword: true });
  };

  // The one name that the account was proved by. An address or a number that was only written into the profile may be
  // anybody's, and would lead into another account.
  const { username } = user;
  if (!username || user.isSocialAuthVerified || isSso || loginMethod === 'loginWithOTP') return undefined;
  return () => {
    if (isBusy) return;
    setIsBusy(true);
    void start(username).finally(() => setIsBusy(false));
  };
}
