import { useEffect, useState } from 'react';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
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

  const start = async () => {
    if (!(await isOnline())) return;
    // Some customers' codes go out by e-mail alone.
    const onlyByEmail = DataContext.get().configuration?.isTangerineSupported;
    const emailOrPhone = onlyByEmail ? user.email : user.mobile || user.email;
    if (!emailOrPhone) {
      Toast.showWarning('Email is not available. Please update your email first.');
      return;
    }
    try {
      await new SDKFactory().create('user').sendOTP(emailOrPhone, true);
    } catch (error) {
      console.error('error while sending the code: ', error);
      Toast.showWarning('Something went wrong. Try again.');
      return;
    }
    if (navigation.isFocused()) navigation.navigate(RouteNames.OTP, { emailOrPhone, otpAlreadySent: true, changingPassword: true });
  };

  if (user.isSocialAuthVerified || isSso || loginMethod === 'loginWithOTP') return undefined;
  return () => {
    if (isBusy) return;
    setIsBusy(true);
    void start().finally(() => setIsBusy(false));
  };
}
