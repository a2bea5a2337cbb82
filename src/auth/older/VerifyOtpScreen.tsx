import { RouteNames } from '../../routes/RouteNames';
import { BackgroundUI } from '../form/BackgroundUI';
import { useAccount } from '../form/useAccount';
import { useNavigator } from '../form/useNavigator';
import { OtpStep } from './OtpStep';

/** The code on a screen of its own. Whoever proves the account goes on to a new password. */
export default function VerifyOtpScreen() {
  const account = useAccount();
  const { replace } = useNavigator();
  return (
    <BackgroundUI>
      {account && (
        <OtpStep
          account={account}
          signsIn={false}
          onVerified={(token) => replace(RouteNames.SET_PASSWORD, { emailOrPhone: account, token, newUser: true })}
        />
      )}
    </BackgroundUI>
  );
}
