import { useEffect, useRef, useState } from 'react';
import { useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import type { RouteParams } from '../../routes/RouteParams';
import { NativeStorage } from '../../services/store/NativeStorage';
import { storedUser } from '../../services/store/session';
import { pendingSignIn } from '../../session/pendingSignIn';
import { useNavigator } from './useNavigator';

/** A reloaded page has lost the name that the screen before handed over. What the page is for tells whose it was. */
async function accountInHand(code: RouteParams['otp']): Promise<string | null | undefined> {
  const user = await storedUser();
  if (code?.continueLogin) return pendingSignIn.username();
  // An address typed by somebody who is signed in asks for no code.
  if (code && user && !code.otpAlreadySent) return undefined;
  return NativeStorage.getItem<string>('emailOrPhone');
}

/**
 * The address or number that this step of the sign-in is for; nothing until it is known. Without one there is no such
 * step, and the viewer is led away. `code` is what a page that sends a code was opened with.
 */
export function useAccount(code?: RouteParams['otp']): string | undefined {
  const { emailOrPhone } = useRouteParams('login');
  const { replace } = useNavigator();
  const [kept, setKept] = useState<string>();
  const opened = useRef(code);
  useEffect(() => {
    if (emailOrPhone) return;
    void accountInHand(opened.current).then(async (account) => {
      if (account) setKept(account);
      else replace((await storedUser()) ? RouteNames.HOME : RouteNames.LOGIN);
    });
  }, [emailOrPhone, replace]);
  return emailOrPhone || kept;
}
