/*
 * Takes a one-time code and acts on it in one of three ways. It signs the user in directly, hands
 * a token to onVerified so that a password can be chosen, or signs another device out and resumes
 * the pending sign-in. The props signsIn and deviceId, with the theme's login method, choose the
 * way in goOn. Errors from these ways come together there as a warning, and Resend runs beside
 * them with its own countdown.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { Toast } from '../../base/Toast';
import { FieldError } from '../../component/UI/input/FieldError';
import { Input } from '../../component/UI/input/Input';
import { DataContext } from '../../core/context/DataContext';
import { useAlias, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form, onReturn } from '../../platform/form';
import { smsCode } from '../../platform/smsCode';
import { codeUserId } from '../../services/store/session';
import { LoginProcessHandler } from '../../session/LoginProcessHandler';
import { sendOtp, SpentCode, verifyOtpV2 } from '../../session/oneTimeCode';
import { loginPendingUser } from '../../session/resumeSignIn';
import { signDeviceOut, tellDevice } from '../../session/signDeviceOut';
import { loginWithOTPProcess } from '../../session/signIn';
import { SubmitButton } from '../form/SubmitButton';
import { useCountdown } from '../form/useCountdown';
import { useNavigator } from '../form/useNavigator';
import { StepHeading } from './StepHeading';

/**
 * Longer input is cut to this many digits; a shorter code is still sent for checking.
 */
const LENGTH = 4;
/**
 * Seconds that have to pass before another code can be asked for.
 */
const WAIT = 59;

interface Props {
  account: string;
  /** The code signs in by itself. */
  signsIn: boolean;
  /** The device that has to go before this one may come in. */
  deviceId?: string;
  isConfirmation?: boolean;
  /** The account gets a new password with this token. */
  onVerified: (token: string) => void;
  onChangeAccount?: () => void;
  /** Stands over the field in place of its own title. */
  heading?: ReactNode;
  /** Asked before another code is offered. */
  question?: string;
}

/** One field for the whole code. */
export function OtpStep({
  account,
  signsIn,
  deviceId = '',
  isConfirmation = false,
  onVerified,
  onChangeAccount,
  heading,
  question,
}: Props) {
  const navigator = useNavigator();
  const alias = useAlias();
  const { loginMethod } = useThemeConfig();
  const [otp, setOtp] = useState('');
  const [warning, setWarning] = useState('');
  const [busy, setBusy] = useState(false);

  // Serves both the keyboard and a code read from a message. '12 34 56' becomes 1234, while '12a'
  // is ignored whole and the field keeps its digits.
  const type = (text: string) => {
    const typed = text.replace(/\s/g, '');
    if (!/^\d*$/.test(typed)) return;
    setOtp(typed.slice(0, LENGTH));
    setWarning('');
  };

  // Reading the message is a convenience, so a failure is passed over quietly and the code can
  // still be typed.
  useEffect(() => {
    smsCode.getOtp().then(
      (code) => code && type(code),
      () => undefined,
    );
  }, []);

  const signIn = async () => {
    const outcome = await loginWithOTPProcess(otp, account, { context: DataContext.get(), navigator, deviceId });
    if (outcome.kind !== 'signedIn') return;
    // The device that had to go is told just after this one is in, since the user's id comes with
    // that outcome.
    if (deviceId) tellDevice(outcome.user._id, deviceId);
    void LoginProcessHandler.sendLoginEvent(account);
  };

  const verify = async () => {
    const verified = await verifyOtpV2(null, otp, account, deviceId);
    if (!verified) {
      setWarning('Wrong OTP!');
      return;
    }
    Toast.showInfo('OTP Verified');
    // An empty deviceId ends the expression at once, so codeUserId is asked just when a device has
    // to make room.
    const userId = deviceId && (await codeUserId());
    if (!userId) {
      // Without a token the password step could not finish. The error is caught in goOn and shown
      // as the general warning.
      if (!verified.token) throw new Error('Nothing came that lets a password be chosen.');
      onVerified(verified.token);
      return;
    }
    // The other device has to be out first, because the limit would hold the pending sign-in up
    // again.
    await signDeviceOut(userId, deviceId);
    await loginPendingUser(navigator, DataContext.get());
  };

  const goOn = async () => {
    if (busy) return;
    if (!otp) {
      setWarning('OTP is required!');
      return;
    }
    setBusy(true);
    try {
      // A deviceId alone is not enough to sign in with the code: 'television' with the method
      // 'loginWithOTP' leads to signIn, and with another method to verify, which frees the device
      // and resumes the pending sign-in.
      await (signsIn || (deviceId && loginMethod === 'loginWithOTP') ? signIn() : verify());
    } catch (error) {
      console.error('Error while checking the code: ', (error as Error).message);
      // A spent code brings its own explanation; other errors are logged and shown in general
      // words.
      setWarning(error instanceof SpentCode ? error.message : 'Something went wrong. Try again.');
    }
    setBusy(false);
  };

  // A confirmation skips the configured title and uses the fixed one.
  const title = (!isConfirmation && alias('accountVerification')) || 'Account Verification';
  return (
    <Form onSubmit={() => void goOn()} account={account}>
      {heading ?? <StepHeading title={title} before="OTP sent to " account={account} onChange={onChangeAccount} />}
      <Input
        autoFocus
        placeholder={alias('enterOtp') || 'Enter OTP'}
        keyboardType="number-pad"
        autoComplete="one-time-code"
        textContentType="oneTimeCode"
        value={otp}
        onChangeText={type}
        onSubmitEditing={onReturn(() => void goOn())}
      />
      <FieldError text={warning} />
      {question && <Text>{question}</Text>}
      <Resend account={account} />
      <SubmitButton busy={busy} onPress={() => void goOn()} />
    </Form>
  );
}

/**
 * The countdown is kept in a component of its own, so its ticks do not draw the whole form again.
 */
function Resend({ account }: { account: string }) {
  const alias = useAlias();
  const [left, restart] = useCountdown(WAIT);
  if (left) return <Text>{`${alias('resendIn') || 'Resend OTP in'} ${left} ${alias('resendAfter') || 'seconds'}`}</Text>;
  const resend = () => {
    // The count starts before the request is sent, so the link gives way to the waiting text and
    // cannot be pressed twice in a row.
    restart();
    sendOtp(() => undefined, account, true).catch(() => Toast.showWarning('Something went wrong. Try again.'));
  };
  return (
    <Text accessibilityRole="button" onPress={resend} style={{ textDecorationLine: 'underline' }}>
      {alias('resendOtp') || 'Resend OTP'}
    </Text>
  );
}
