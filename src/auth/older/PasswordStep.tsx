/*
 * Takes a password and uses it either to sign in or to set a new one. The flag alreadyRegistered
 * in the shared form state decides between signIn and choose, and also the title, the placeholder
 * and the kind of field. Refusals appear under the field and successes as a toast. Asking for a
 * forgotten password sends a code and changes the flags, so that this step later comes back to
 * choose a new one.
 */
import { useState } from 'react';
import { PlatformUtility } from '../../base/PlatformUtility';
import { Toast } from '../../base/Toast';
import { FieldError } from '../../component/UI/input/FieldError';
import { DataContext } from '../../core/context/DataContext';
import { useAlias, useIconText } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { analytics } from '../../platform/analytics';
import { Form } from '../../platform/form';
import { dataOf } from '../../services/base/reply';
import { LoginProcessHandler } from '../../session/LoginProcessHandler';
import { sendOtp } from '../../session/oneTimeCode';
import { setPassword, whyNotTaken } from '../../session/setPassword';
import { loginUser } from '../../session/signIn';
import { PasswordField } from '../form/PasswordField';
import { refusalText } from '../form/refusalText';
import { SubmitButton } from '../form/SubmitButton';
import { useNavigator } from '../form/useNavigator';
import { checkForUserNameOrNavigateToPrevious } from '../password/checkForUserNameOrNavigateToPrevious';
import type { LoginFormState, UpdateState } from './formState';
import { StepHeading } from './StepHeading';

/**
 * Holds for signing in as well as for a new password, since goOn checks it before the two ways
 * part.
 */
const SHORTEST = 4;

interface Props {
  state: LoginFormState;
  updateState: UpdateState;
  /** Whoever is signed in changes their password, and no other account's. */
  isChange?: boolean;
  /** They are in. */
  onDone: () => void;
}

/** One field that takes the account's password, or gives it a new one. */
export function PasswordStep({ state, updateState, isChange = false, onDone }: Props) {
  const { alreadyRegistered, changingPassword, emailOrMobile, isInternationalNumberSupported, token } = state;
  const navigator = useNavigator();
  const alias = useAlias();
  // These texts are read through hooks, so they are fetched in both modes even where one goes
  // unused.
  const texts = {
    title: useIconText('passwordTitle') || 'Password',
    placeholder: useIconText('passwordPlaceholder'),
    forgot: useIconText('forgotPassword'),
  };
  const [password, setTyped] = useState('');
  const [warning, setWarning] = useState('');
  const [busy, setBusy] = useState(false);

  // The user name check gets the first say on the way out, and onDone is handed to it.
  const leave = () => checkForUserNameOrNavigateToPrevious(navigator, onDone);

  const signIn = async () => {
    // loginUser receives leave, so this method does not call it again after a success. With
    // isToldInForm set, the refusal is put into words here.
    const outcome = await loginUser(emailOrMobile, password, { navigator, context: DataContext.get(), isToldInForm: true, leave });
    if (outcome.kind === 'refused') setWarning(refusalText(outcome.message, 'Wrong Password!'));
    else if (outcome.kind === 'failed') setWarning('Something went wrong. Try again.');
    // Outcomes other than 'refused' and 'failed' end here without a warning from this form.
    if (outcome.kind !== 'signedIn') return;
    Toast.showInfo('Login successful!');
    await LoginProcessHandler.sendLoginEvent(emailOrMobile);
  };

  // The token is the one that OtpStep handed over after the code was verified; LoginScreen put it
  // into the state.
  const choose = async () => {
    const reply = await setPassword(token, emailOrMobile, password, navigator, DataContext.get());
    // A plain false ends the attempt with no message from here, unlike a reply that is not
    // verified, which is explained below.
    if (reply === false) return;
    if (!dataOf(reply)?.verified) {
      const usual = alias('samePasswordError') || 'New and Old password cannot be same !';
      // whyNotTaken may find no reason in the reply, and then the general sentence is shown.
      setWarning(whyNotTaken(reply, usual) ?? 'Something went wrong. Try again.');
      return;
    }
    Toast.showInfo(changingPassword || isChange ? 'Password updated successfully!' : 'Signup successfully!');
    if (!PlatformUtility.isIOS())
      void analytics.log('sign_up', { method: LoginProcessHandler.checkNumberOrEmail(emailOrMobile) }).catch(console.error);
    // Does not wait for the analytics call above, whose failure is merely printed.
    leave();
  };

  const goOn = async () => {
    if (busy) return;
    // An empty field asks for a password and 'abc' is called too short, both without a request;
    // four characters go through.
    if (password.length < SHORTEST) {
      setWarning(password ? 'Password must be minimum 4 letters long!' : 'Password is required!');
      return;
    }
    setBusy(true);
    await (alreadyRegistered ? signIn() : choose());
    setBusy(false);
  };

  // The screen moves on without waiting for the code to be sent; a failure shows as a toast.
  // Clearing alreadyRegistered makes the next visit here set a password, and changingPassword
  // selects the 'updated' message afterwards.
  const forgot = () => {
    sendOtp(() => undefined, emailOrMobile, true).catch(() => Toast.showWarning('Something went wrong. Try again.'));
    updateState({ showPass: false, alreadyRegistered: false, showOtp: true, changingPassword: true });
  };

  // The configured title and its fallback belong to the new-password case; signing in uses
  // texts.title.
  const title = alreadyRegistered ? texts.title : alias('setPassword') || 'Set a Password';
  return (
    <Form onSubmit={() => void goOn()} account={emailOrMobile}>
      <StepHeading title={title} account={isChange ? undefined : emailOrMobile} onChange={() => updateState({ showPass: false })} />
      <PasswordField
        autoFocus
        isNew={!alreadyRegistered}
        label={title}
        placeholder={alreadyRegistered ? texts.placeholder : alias('newPassword') || 'New Password'}
        value={password}
        onChangeText={(text) => {
          // Spaces are removed while typing, so 'ab cd' is held and sent as 'abcd'.
          setTyped(text.replace(/\s/g, ''));
          setWarning('');
        }}
        onSubmit={() => void goOn()}
      />
      <FieldError text={warning} />
      <SubmitButton busy={busy} onPress={() => void goOn()} />
      {alreadyRegistered && !isInternationalNumberSupported && (
        <Text accessibilityRole="button" onPress={forgot} style={{ textAlign: 'center', paddingVertical: 12 }}>
          {texts.forgot || 'Forgot Password'}
        </Text>
      )}
    </Form>
  );
}
