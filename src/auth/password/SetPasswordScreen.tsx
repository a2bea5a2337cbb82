import { useEffect, useState } from 'react';
import { useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { BackgroundUI } from '../form/BackgroundUI';
import { useAccount } from '../form/useAccount';
import { useNavigator } from '../form/useNavigator';
import { CreatePassword } from './CreatePassword';
import { EnterPassword } from './EnterPassword';

/** The account's password: a new one for whoever has proved the address by a code, else the one it has. */
export default function SetPasswordScreen() {
  const { newUser, token = '', changingPassword = false } = useRouteParams('set-password');
  // What the screen opened for stays, whatever its address says later.
  const [creates] = useState(newUser);
  const account = useAccount();
  const { replace } = useNavigator();
  // What proved the account has gone with a page that was loaded anew.
  const needsCode = Boolean(creates && !token);
  useEffect(() => {
    if (needsCode && account) replace(RouteNames.OTP, { emailOrPhone: account, isForgetPassword: changingPassword });
  }, [needsCode, account, changingPassword, replace]);
  return (
    <BackgroundUI>
      {account &&
        !needsCode &&
        (creates ? (
          <CreatePassword account={account} token={token} changingPassword={changingPassword} />
        ) : (
          <EnterPassword account={account} />
        ))}
    </BackgroundUI>
  );
}
