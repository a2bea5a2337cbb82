/*
 * Signs a viewer in with the password of a known account, or sends them to a code when they have
 * forgotten it. Each change of the text checks the upper length at once, while the lower one waits
 * for the submit. What the sign-in reports comes back as an outcome that is turned into a message
 * beside the field; moving on is left to the function handed over with the request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldError } from '../../component/UI/input/FieldError';
import { Touchable } from '../../component/UI/Touchable';
import { DataContext } from '../../core/context/DataContext';
import { useIconText } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form } from '../../platform/form';
import { RouteNames } from '../../routes/RouteNames';
import { AuthUtility } from '../AuthUtility';
import { PasswordField } from '../form/PasswordField';
import { refusalText } from '../form/refusalText';
import { StepTitle } from '../form/StepTitle';
import { SubmitButton } from '../form/SubmitButton';
import { useAccent } from '../form/useAccent';
import { useNavigator } from '../form/useNavigator';
import { checkForUserNameOrNavigateToPrevious } from './checkForUserNameOrNavigateToPrevious';

/**
 * Kept as a constant because the change handler compares the shown message with it to know its
 * own.
 */
const TOO_LONG = 'Password cannot exceed 50 characters';

export function EnterPassword({ account }: { account: string }) {
  const navigator = useNavigator();
  const accent = useAccent();
  const placeholder = useIconText('passwordPlaceholder');
  const [password, setPassword] = useState('');
  const [error, setError] = useState('');
  const [busy, setBusy] = useState(false);

  const handlePasswordChange = (text: string) => {
    setPassword(text);
    // Only the message about length goes away by typing. At 51 characters it appears, at 50 it is
    // cleared, but "Invalid credentials" stays until the next submit.
    setError((shown) => (text.length > 50 ? TOO_LONG : shown === TOO_LONG ? '' : shown));
  };

  const handleSubmit = async () => {
    if (busy) return;
    // Checked before busy is set: three characters end here without a request, and the form stays
    // ready.
    if (password.length < 4) {
      setError('Password must be at least 4 characters');
      return;
    }
    setBusy(true);
    setError('');
    try {
      // A refusal and a failure arrive as values, not as exceptions; the catch below is for
      // whatever is thrown on the way.
      const outcome = await AuthUtility.loginUser(account, password, {
        navigator,
        context: DataContext.get(),
        isToldInForm: true,
        leave: checkForUserNameOrNavigateToPrevious,
      });
      // The second text stands in where the message is not one to show: a 401 with "Invalid
      // password" reads "Invalid credentials", while "This account is closed." is shown as it
      // came.
      if (outcome.kind === 'refused') setError(refusalText(outcome.message, 'Invalid credentials'));
      // Nobody has looked at the password: it may well be right.
      if (outcome.kind === 'failed') setError('Login failed. Try again.');
    } catch (failure) {
      console.error('Login error:', (failure as Error).message);
      setError('Login failed. Try again.');
    }
    setBusy(false);
  };

  return (
    <Form onSubmit={handleSubmit} account={account}>
      <StepTitle first="Enter" last="Password" onBack={() => navigator.replace(RouteNames.LOGIN, { emailOrPhone: account })} />
      <PasswordField
        autoFocus
        label="Enter Password"
        placeholder={placeholder}
        value={password}
        onChangeText={handlePasswordChange}
        onSubmit={handleSubmit}
      />
      <View style={styles.row}>
        <Touchable small onPress={() => navigator.replace(RouteNames.OTP, { emailOrPhone: account, isForgetPassword: true })}>
          <Text style={{ fontSize: 14, color: accent }}>Forget Password?</Text>
        </Touchable>
        <View style={styles.error}>
          <FieldError text={error} />
        </View>
      </View>
      <SubmitButton busy={busy} onPress={handleSubmit} />
    </Form>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center', minHeight: 24 },
  error: { maxWidth: '60%' },
});
