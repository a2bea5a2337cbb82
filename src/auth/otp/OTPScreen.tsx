import { useEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import { Toast } from '../../base/Toast';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useColorPalette } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form } from '../../platform/form';
import { smsCode } from '../../platform/smsCode';
import { useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { NativeStorage } from '../../services/store/NativeStorage';
import { currentUserId } from '../../services/store/session';
import { signDeviceOut, tellDevice } from '../../session/signDeviceOut';
import { AuthUtility } from '../AuthUtility';
import { BackgroundUI } from '../form/BackgroundUI';
import { FieldError } from '../form/FieldError';
import { StepTitle } from '../form/StepTitle';
import { SubmitButton } from '../form/SubmitButton';
import { useAccent } from '../form/useAccent';
import { useAccount } from '../form/useAccount';
import { useNavigator } from '../form/useNavigator';
import { LoginProcessHandler } from '../LoginProcessHandler';
import { OTPInputField } from './OTPInputField';
import { OtpResendCounter } from './OtpResendCounter';

const LENGTH = 4;
const EMPTY = Array<string>(LENGTH).fill('');

export default function OTPScreen() {
  const account = useAccount();
  return <BackgroundUI>{account && <CodeForm key={account} account={account} />}</BackgroundUI>;
}

function CodeForm({ account }: { account: string }) {
  const params = useRouteParams('otp');
  const navigator = useNavigator();
  const { textColor } = useColorPalette();
  const accent = useAccent();
  const [otp, setOtp] = useState(EMPTY);
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);

  const { handleResendOtp, isSent } = useCodeRequest(account, Boolean(params.otpAlreadySent), setOtp, setError);

  const loginWithOtp = async (code: string) => {
    const { deviceId } = params;
    const reply = await AuthUtility.loginWithOTPProcess(code, account, DataContext.get(), navigator, deviceId);
    if (!reply) return;
    if (deviceId) tellDevice((await currentUserId()) ?? '', deviceId);
    else DataContext.get().showHideSidebar(true);
    LoginProcessHandler.handleOTPLoginHandler(DataContext.get, reply, account);
  };

  const verify = async (code: string) => {
    const verified = await AuthUtility.verifyOtpV2(null, code, account);
    if (!verified) {
      Toast.showWarning('Wrong OTP');
      setOtp(EMPTY);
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
    navigator.replace(RouteNames.SET_PASSWORD, {
      token: verified.token,
      emailOrPhone: account,
      changingPassword,
      // Whoever forgot the password can't be asked for it.
      newUser: !verified.userAlreadyExisted || (changingPassword && Boolean(verified.token)),
    });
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
      if (!(await isSent())) setError('Something went wrong. Try again.');
      else if (params.loginWithOTP2) await loginWithOtp(code);
      else await verify(code);
    } catch (failure) {
      console.error('OTP verification failed:', (failure as Error).message);
      Toast.showWarning('OTP Verification Failed ');
    }
    setBusy(false);
  };

  return (
    <Form onSubmit={handleSubmit} account={account}>
      <StepTitle first="Verify Your" last="OTP" />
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
      <OtpResendCounter onResend={handleResendOtp} buttonColor={accent} textColor={textColor} />
      <FieldError text={error} />
      <SubmitButton busy={busy} onPress={handleSubmit} />
    </Form>
  );
}

/** Asks for a code when the screen opens, and for another when the viewer wants one. */
function useCodeRequest(
  account: string,
  alreadySent: boolean,
  setOtp: (otp: string[]) => void,
  setError: (error: string) => void,
) {
  const request = useRef<Promise<boolean>>(Promise.resolve(alreadySent));
  const here = useRef(true);

  const getAutoOTP = async () => {
    try {
      const code = await smsCode.getOtp();
      if (here.current && code?.length === LENGTH) setOtp([...code]);
    } catch (error) {
      console.error('OTP fetch error', error);
    }
  };

  const handleResendOtp = () => {
    setError('');
    request.current = AuthUtility.sendOtp(() => undefined, account, true).then(
      () => true,
      () => {
        if (here.current) setError('Something went wrong. Try again.');
        return false;
      },
    );
    void getAutoOTP();
  };

  const open = useRef(alreadySent ? getAutoOTP : handleResendOtp);
  useEffect(() => {
    here.current = true;
    void open.current();
    return () => {
      here.current = false;
    };
  }, []);

  return { handleResendOtp, isSent: () => request.current };
}

/** Signs out the device that the viewer chose on the list. The sign-in goes on without it, and is refused again. */
async function removeDeviceAfterOtp() {
  try {
    const [device, userId] = await Promise.all([NativeStorage.getItem<string>('deleted-device'), currentUserId()]);
    if (device && userId) await signDeviceOut(userId, device);
  } catch (error) {
    console.error('Error removing device after OTP verification:', error);
  }
}
