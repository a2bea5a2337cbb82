/*
 * Decides whether the viewer may change a password here and, if so, hands out a start function
 * with a busy flag. Starting checks the connection, has a code sent, stores the name it went to
 * and opens the page where it is typed. An exception on the way ends in a warning.
 */
import { useEffect, useState } from 'react';
import { Toast } from '../../base/Toast';
import { DataContext } from '../../core/context/DataContext';
import { useThemeConfig } from '../../core/hooks/ThemeHooks';
import { useAppNavigation } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { UserRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { isOnline } from './isOnline';
import { namesOf, sendPasswordCode } from './sendPasswordCode';

const NO_ADDRESS = 'Email is not available. Please update your email first.';
const FAILED = 'Something went wrong. Try again.';

/** Sends a code and leads to where it is typed. Nothing for those who have no password here. */
export function useChangePassword(user: UserRecord): { isBusy: boolean; start: () => void } | undefined {
  const navigation = useAppNavigation();
  const { loginMethod } = useThemeConfig();
  // Starts as true so that the offer doesn't flash up before the flags are read; one stored true
  // is enough to withhold it.
  const [isSso, setIsSso] = useState(true);
  const [isBusy, setIsBusy] = useState(false);
  useEffect(() => {
    void NativeStorage.getItems(['ssoEnabled', 'ssoLogin']).then((flags) => setIsSso(flags.includes(true)));
  }, []);

  const change = async () => {
    if (!(await isOnline())) return;
    const isByMail = Boolean(DataContext.get().configuration?.isTangerineSupported);
    const emailOrPhone = await sendPasswordCode(user, isByMail);
    if (!emailOrPhone) {
      Toast.showWarning(isByMail ? NO_ADDRESS : FAILED);
      return;
    }
    await NativeStorage.setItem('emailOrPhone', emailOrPhone);
    // Sending takes a while, and a viewer who has left the screen meanwhile must not be pulled to
    // another page.
    if (navigation.isFocused()) navigation.navigate(RouteNames.OTP, { emailOrPhone, otpAlreadySent: true, changingPassword: true });
  };

  // Stands below the hooks, because React needs them to run in the same order on every drawing.
  if (!namesOf(user).length || user.isSocialAuthVerified || isSso || loginMethod === 'loginWithOTP') return undefined;
  return {
    isBusy,
    start() {
      setIsBusy(true);
      void change()
        .catch((error) => {
          console.error('error while sending the code: ', error);
          Toast.showWarning(FAILED);
        })
        .finally(() => setIsBusy(false));
    },
  };
}
