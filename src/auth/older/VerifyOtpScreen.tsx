/*
 * Wraps OtpStep in a full page with its own heading, texts and way on. OtpStep is told not to sign
 * in; it hands back a token, which goes with the account to the page that sets a password. That
 * page replaces this one, so going back doesn't return to a used code.
 */
import { View } from 'react-native';
import { useAlias } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { BackgroundUI } from '../form/BackgroundUI';
import { useNavigator } from '../form/useNavigator';
import { OtpStep } from './OtpStep';

/** The code on a screen of its own. Whoever proves the account goes on to a new password. */
export default function VerifyOtpScreen() {
  // Opened without an account, the page shows and hands on the word Unknown.
  const { emailOrPhone: account = 'Unknown' } = useRouteParams('login');
  const { replace } = useNavigator();
  const alias = useAlias();
  const sentTo = alias('otpSentTo');
  return (
    <BackgroundUI>
      <OtpStep
        account={account}
        signsIn={false}
        question={alias('notRecievedOtp') || 'Did not recieved OTP?'}
        heading={
          <View accessibilityLabel="OTP verification page" style={{ gap: 8 }}>
            <Text bold isScreenTitle style={{ fontSize: 35, lineHeight: 44 }}>
              {alias('accountVerification') || 'Account Verification'}
            </Text>
            <Text>{sentTo ? `${sentTo} ${account}` : `OTP sent to : ${account}`}</Text>
          </View>
        }
        onVerified={(token) => replace(RouteNames.SET_PASSWORD, { emailOrPhone: account, token, newUser: true })}
      />
    </BackgroundUI>
  );
}
