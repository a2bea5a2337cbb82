import { useRef, useState } from 'react';
import { View } from 'react-native';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { FieldError } from '../../component/UI/input/FieldError';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { NavigationUtility } from '../../core/utilities/NavigationUtility';
import { Form } from '../../platform/form';
import { useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { NativeStorage } from '../../services/store/NativeStorage';
import { codeUserId } from '../../services/store/session';
import { LoginProcessHandler } from '../../session/LoginProcessHandler';
import { SpentCode } from '../../session/oneTimeCode';
import { pendingSignIn } from '../../session/pendingSignIn';
import { signDeviceOut, tellDevice } from '../../session/signDeviceOut';
import { AuthUtility } from '../AuthUtility';
import { BackgroundUI } from '../form/BackgroundUI';
import { StepTitle } from '../form/StepTitle';
import { SubmitButton } from '../form/SubmitButton';
import { useAccent } from '../form/useAccent';
import { useAccount } from '../form/useAccount';
import { useNavigator } from '../form/useNavigator';
import { OTPInputField } from './OTPInputField';
import { OtpResendCounter } from './OtpResendCounter';
import { useCodeRequest } from './useCodeRequest';

const LENGTH = 4;
const noDigits = () => Array<string>(LENGTH).fill('');
/** Back ends take so many answers to a code, and then not even the right one. */
const MOST_TRIES = 5;

export default function OTPScreen() {
  const account = useAccount(useRouteParams('otp'));
  return <BackgroundUI>{account && <CodeForm key={account} account={account} />}</BackgroundUI>;
}

function CodeForm({ account }: { account: string }) {
  const params = useRouteParams('otp');
  const navigator = useNavigator();
  const { textColor } = useColorPalette();
  const accent = useAccent();
  const [otp, setOtp] = useState(noDigits);
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);
  const tries = useRef(0);
  /** No answer came: the code may have signed somebody in, which it does once. */
  const isMaybeSpent = useRef(false);

  const begin = () => {
    tries.current = 0;
    isMaybeSpent.current = false;
    setOtp(noDigits());
    setError('');
  };
  const request = useCodeRequest(account, {
    isSent: Boolean(params.otpAlreadySent),
    onAsk: begin,
    onCode: (code) => code.length === LENGTH && setOtp([...code]),
    onFailure: () => setError('Something went wrong. Try again.'),
  });

  /** The next digits begin at the first box again. */
  const refuse = (isSpent = false) => {
    tries.current += 1;
    setOtp(noDigits());
    if (isSpent || tries.current >= MOST_TRIES) setError(new SpentCode().message);
  };

  const loginWithOtp = async (code: string, deviceId: string | null | undefined) => {
    // Where a device had to go first, the page below is the list of devices.
    const leave = deviceId ? NavigationUtility.navigateToHome : undefined;
    const outcome = await AuthUtility.loginWithOTPProcess(code, account, { context: DataContext.get(), navigator, deviceId, leave });
    if (outcome.kind === 'refused') refuse(isMaybeSpent.current);
    else if (outcome.kind === 'failed' && outcome.isTooOften) refuse(true);
    isMaybeSpent.current ||= outcome.kind === 'failed';
    if (outcome.kind !== 'signedIn') return;
    if (deviceId) {
      tellDevice(outcome.user._id, deviceId);
      await NativeStorage.removeItem('deleted-device');
    } else DataContext.get().showHideSidebar(true);
    void LoginProcessHandler.sendLoginEvent(account);
  };

  const verify = async (code: string) => {
    const verified = await AuthUtility.verifyOtpV2(null, code, account);
    if (!verified) {
      Toast.showWarning('Wrong OTP');
      refuse();
      return;
    }
    Toast.showInfo(' OTP Verified');
    if (params.continueLogin) {
      await removeDeviceAfterOtp();
      await AuthUtility.loginPendingUser(navigator, DataContext.get());
      navigator.goBack();
      return;
    }
    const changingPassword = Boolean(params.changingPassword || params.isForgetPassword);
    const choosesPassword = changingPassword || !verified.userAlreadyExisted;
    // Without it none can be chosen: the viewer would be asked for a code again and again.
    if (choosesPassword && !verified.token) throw new Error('Nothing came that lets a password be chosen.');
    navigator.replace(RouteNames.SET_PASSWORD, {
      token: verified.token,
      emailOrPhone: account,
      changingPassword,
      // Whoever forgot the password can't be asked for it.
      newUser: choosesPassword,
    });
  };

  const answer = async (code: string) => {
    if (params.loginWithOTP2) return loginWithOtp(code, params.deviceId);
    // Loaded anew, as phones do while a code is read elsewhere, the page has lost what the sign-in was to go on with.
    // The code itself signs in then, and the chosen device out.
    const isLost = params.continueLogin && !(await pendingSignIn.canResume());
    return isLost ? loginWithOtp(code, await NativeStorage.getItem<string>('deleted-device')) : verify(code);
  };

  const handleSubmit = async () => {
    if (busy) return;
    const code = otp.join('');
    if (!params.loginWithOTP2 && code.length !== LENGTH) {
      setError('Please enter a valid 4-digit OTP');
      return;
    }
    setBusy(true);
    try {
      // Without it the back end would take the code for that of whoever was here before.
      if (await request.isSent()) await answer(code);
      else setError('Something went wrong. Try again.');
    } catch (failure) {
      console.error('OTP verification failed:', (failure as Error).message);
      if (failure instanceof SpentCode) refuse(true);
      else Toast.showWarning('OTP Verification Failed ');
    }
    setBusy(false);
  };

  return (
    <Form onSubmit={handleSubmit} account={account}>
      {/* Every other platform has a way back of its own. */}
      <StepTitle first="Verify Your" last="OTP" onBack={PlatformUtility.isIOS() ? () => NavigationUtility.goBack(navigator) : undefined} />
      <View>
        <Text style={{ fontSize: 20 }}>Your OTP was sent to</Text>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 16 }}>
          <Text bold style={{ flex: 1, fontSize: 16, color: accent }}>
            {account}
          </Text>
          <Touchable small onPress={() => navigator.replace(RouteNames.LOGIN, { emailOrPhone: account })}>
            <Text bold style={{ fontSize: 18 }}>
              Change
            </Text>
          </Touchable>
        </View>
      </View>
      <OTPInputField otp={otp} onChange={setOtp} onTyping={() => setError('')} onSubmit={handleSubmit} />
      <OtpResendCounter onResend={request.send} buttonColor={accent} textColor={textColor} />
      <FieldError text={error} />
      <SubmitButton busy={busy} onPress={handleSubmit} />
    </Form>
  );
}

/** Signs out the device that the viewer chose on the list. The sign-in goes on without it, and is refused again. */
async function removeDeviceAfterOtp() {
  try {
    const [device, userId] = await Promise.all([NativeStorage.getItem<string>('deleted-device'), codeUserId()]);
    if (device && userId) await signDeviceOut(userId, device);
  } catch (error) {
    console.error('Error removing device after OTP verification:', error);
  }
}
