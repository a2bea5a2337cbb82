/*
 * Lets a viewer choose a password twice, sends it with the proof of the account, and moves them on
 * once it is taken. Typing clears the shown problem; a submit from the button, a field or the form
 * checks both entries, then saves. A reply that refuses becomes a reason under the fields and
 * brings up the way to another code, while a thrown failure gets a general message only. The busy
 * flag spans the whole request, so a second submit in that time does nothing.
 */
import { useState } from 'react';
import { Toast } from '../../base/Toast';
import { FieldError } from '../../component/UI/input/FieldError';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useAlias } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form } from '../../platform/form';
import { RouteNames } from '../../routes/RouteNames';
import { dataOf } from '../../services/base/reply';
import { whyNotTaken } from '../../session/setPassword';
import { AuthUtility } from '../AuthUtility';
import { PasswordField } from '../form/PasswordField';
import { StepTitle } from '../form/StepTitle';
import { SubmitButton } from '../form/SubmitButton';
import { useAccent } from '../form/useAccent';
import { useNavigator } from '../form/useNavigator';
import { checkForUserNameOrNavigateToPrevious } from './checkForUserNameOrNavigateToPrevious';

interface NewPassword {
  /** From the code that proved the account. */
  token: string;
  /** The account had a password before. */
  changingPassword: boolean;
}

/**
 * Tells one problem at a time and returns an empty text when there is none. Emptiness comes before
 * length, and length before equality: "abc" twice is too short, "secret" and "Secret" do not
 * match.
 */
function problemOf(password: string, confirmation: string): string {
  if (!password || !confirmation) return 'Please enter both fields';
  if (password.length < 4) return 'Password is too short';
  return password === confirmation ? '' : 'Passwords do not match';
}

export function CreatePassword({ account, token, changingPassword }: NewPassword & { account: string }) {
  const navigator = useNavigator();
  const accent = useAccent();
  const placeholder = useAlias()('newPassword') || 'New Password';
  const [password, setPassword] = useState('');
  const [confirmation, setConfirmation] = useState('');
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);
  const [isRefused, setIsRefused] = useState(false);

  // Wraps the setter of either field, so that a change in one also clears a message that concerned
  // both.
  const typeInto = (set: (text: string) => void) => (text: string) => {
    set(text);
    setError('');
  };

  const save = async () => {
    const reply = await AuthUtility.setPassword(token, account, password, navigator, DataContext.get());
    // The new password stands; the viewer is on the way to sign in with it.
    if (reply === false) return;
    if (!dataOf(reply)?.verified) {
      const reason = whyNotTaken(reply, 'Password may be same as old one.');
      // A reply without a reason is no refusal. The throw ends in the catch of handleSubmit, which
      // shows the general message and leaves the way to another code hidden.
      if (!reason) throw new Error('No answer to the new password.');
      setError(reason);
      // Nothing sets this back, so the way to another code stays while the viewer tries further
      // passwords.
      setIsRefused(true);
      return;
    }
    checkForUserNameOrNavigateToPrevious(navigator);
    Toast.showInfo(changingPassword ? 'Password Changed Successfully' : 'Signup Successful');
  };

  const handleSubmit = async () => {
    if (busy) return;
    const problem = problemOf(password, confirmation);
    // An empty problem is set as well, which removes the message of the attempt before.
    setError(problem);
    if (problem) return;
    setBusy(true);
    try {
      await save();
    } catch (failure) {
      console.error('Set password error:', (failure as Error).message);
      setError('Something went wrong');
    }
    // Reached after a refusal, a failure and a success alike, since the catch above lets nothing
    // through.
    setBusy(false);
  };

  // The flag travels along under its other name, so that the code page knows a changed password
  // from a first one.
  const askAnew = () => navigator.replace(RouteNames.OTP, { emailOrPhone: account, isForgetPassword: changingPassword });

  return (
    <Form onSubmit={handleSubmit} account={account}>
      <StepTitle first="Create" last="Password" onBack={() => navigator.replace(RouteNames.LOGIN, { emailOrPhone: account })} />
      <PasswordField
        isNew
        autoFocus
        label="Enter Password"
        placeholder={placeholder}
        value={password}
        onChangeText={typeInto(setPassword)}
        onSubmit={handleSubmit}
      />
      <PasswordField
        isNew
        label="Confirm Password"
        placeholder="Confirm Password"
        value={confirmation}
        onChangeText={typeInto(setConfirmation)}
        onSubmit={handleSubmit}
      />
      <FieldError text={error} />
      {/* What proved the account may be too old by now. */}
      {isRefused && (
        <Touchable small onPress={askAnew}>
          <Text style={{ fontSize: 14, color: accent }}>Get another code</Text>
        </Touchable>
      )}
      <SubmitButton busy={busy} onPress={handleSubmit} />
    </Form>
  );
}
