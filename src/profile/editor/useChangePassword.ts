import { useEffect, useState } from 'react';
import { Toast } from '../../base/Toast';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { UserRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { NativeStorage } from '../../services/store/NativeStorage';
import { isOnline } from './isOnline';

/** The name that the account was proved by, where the back end tells it. */
const namesOf = ({ username, mobile, email }: UserRecord) => (username ? [username] : [mobile, email].filter((name) => name !== undefined));

/**
 * Sends a code to the account's owner, and resolves with where it went. A number or an address that was only written into the
 * profile may be anybody's, and would lead into another account.
 */
async function sendCode(user: UserRecord): Promise<string | undefined> {
  for (const name of namesOf(user)) {
    try {
      const { data } = await new SDKFactory().create('user').sendOTP(name, true);
      if (data._id === user._id) return name;
    } catch (error) {
      console.error('error while sending the code: ', error);
    }
  }
  return undefined;
}

/** Sends a code and leads to where it is typed. Nothing for those who have no password here. */
export function useChangePassword(user: UserRecord): { isBusy: boolean; start: () => void } | undefined {
  const navigation = useAppNavigation();
  const { loginMethod } = useThemeConfig();
  const [isSso, setIsSso] = useState(true);
  const [isBusy, setIsBusy] = useState(false);
  useEffect(() => {
    void NativeStorage.getItems(['ssoEnabled', 'ssoLogin']).then((flags) => setIsSso(flags.includes(true)));
  }, []);

  const change = async () => {
    if (!(await isOnline())) return;
    const emailOrPhone = await sendCode(user);
    if (!emailOrPhone) {
      Toast.showWarning('Something went wrong. Try again.');
      return;
    }
    await NativeStorage.setItem('emailOrPhone', emailOrPhone);
    if (navigation.isFocused()) navigation.navigate(RouteNames.OTP, { emailOrPhone, otpAlreadySent: true, changingPassword: true });
  };

  if (!namesOf(user).length || user.isSocialAuthVerified || isSso || loginMethod === 'loginWithOTP') return undefined;
  return {
    isBusy,
    start() {
      setIsBusy(true);
      void change().finally(() => setIsBusy(false));
    },
  };
}
