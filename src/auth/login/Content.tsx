/*
 * Draws the first step of the sign-in: logo, title, the account form unless the theme hides it,
 * and the social logins. The form checks what was typed, has the name resolved, stores it, and
 * then moves on to the code screen or the password screen. Checks and failed requests share one
 * error text below the fields.
 */
import { useEffect, useRef, useState } from 'react';
import { View, type TextInput } from 'react-native';
import { FieldError } from '../../component/UI/input/FieldError';
import { Input } from '../../component/UI/input/Input';
import { useIsDesktop } from '../../core/form';
import { useIconText, useScreenEnabled, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form, onReturn } from '../../platform/form';
import { useRouteParams } from '../../routes/navigation';
import { RouteNames } from '../../routes/RouteNames';
import { NativeStorage } from '../../services/store/NativeStorage';
import { AuthUtility } from '../AuthUtility';
import { SubmitButton } from '../form/SubmitButton';
import { useNavigator } from '../form/useNavigator';
import { LogoHeader } from './LogoHeader';
import { MessageDivider } from './MessageDivider';
import { SocialLogins } from './SocialLogins';
import { TermsLine } from './TermsLine';

const ACCEPT_TERMS = 'Please accept terms and conditions.';
const LABEL = 'Enter Phone Number or Email ID';

export function Content() {
  const title = useIconText('login');
  const { hideLoginFields } = useThemeConfig().loginConfiguration;
  return (
    <>
      <LogoHeader />
      <MessageDivider isScreenTitle message={title} fontStyle={{ fontSize: 20 }} style={{ marginVertical: 8 }} />
      {!hideLoginFields && <AccountForm />}
      <SocialLogins />
    </>
  );
}

function AccountForm() {
  const { emailOrPhone = '', deviceId = '' } = useRouteParams('login');
  const navigator = useNavigator();
  const { loginMethod, signUpTandC } = useThemeConfig();
  const placeholder = useIconText('loginInputPlaceholder');
  // Terms are asked for only if the screen is enabled and there is a text to accept.
  const asksForTerms = useScreenEnabled('termsAndCondition') && Boolean(signUpTandC);

  const input = useRef<TextInput>(null);
  const isDesktop = useIsDesktop();
  // The route's name only fills the field at the start; later changes of the route do not
  // overwrite what is typed.
  const [typed, setTyped] = useState(emailOrPhone);
  const [accepted, setAccepted] = useState(false);
  const [busy, setBusy] = useState(false);
  const [error, setError] = useState('');

  // One of these steps is next.
  useEffect(() => {
    // Loads both screens ahead of time. A failure is swallowed, since nothing on this form depends
    // on it.
    Promise.all([import('../otp/OTPScreen'), import('../password/SetPasswordScreen')]).catch(() => undefined);
  }, []);

  const account = AuthUtility.accountNameOf(typed);

  // Gives the first problem found, or an empty string. A malformed address with the terms not
  // accepted is told about the terms first.
  const problem = () => {
    if (!typed) return 'Please fill in the field';
    if (asksForTerms && !accepted) return ACCEPT_TERMS;
    return AuthUtility.checkValidity(account) ? '' : 'Invalid email or phone number';
  };

  const handleSignUpLogin = async () => {
    // The return key gets here without the button, so disabling that is not enough.
    if (busy) return;
    const found = problem();
    setError(found);
    if (found) return;
    setBusy(true);
    try {
      // From here on the name that comes back counts, not the typed text: it is stored, sent to
      // and handed to the next step.
      const emailOrPhone = await AuthUtility.registeredName(AuthUtility.accountNamesOf(typed));
      // A reloaded code or password page has lost its route parameters and reads the name from
      // here.
      void NativeStorage.setItem('emailOrPhone', emailOrPhone);
      // With this method no code is requested here; the code screen opens at once.
      if (loginMethod === 'loginWithOTP') {
        navigator.replace(RouteNames.OTP, { emailOrPhone, loginWithOTP2: true });
        return;
      }
      await AuthUtility.sendOtp(({ loginWithOTP, showOtp }) => {
        const params = { emailOrPhone, deviceId, ...(loginWithOTP && { loginWithOTP2: true }) };
        // Either flag leads to the code screen, but only loginWithOTP adds loginWithOTP2. With
        // showOtp alone the code screen opens without it; with neither, the password screen does.
        navigator.replace(loginWithOTP || showOtp ? RouteNames.OTP : RouteNames.SET_PASSWORD, params);
      }, emailOrPhone);
    } catch {
      setError('Something went wrong. Try again.');
    }
    setBusy(false);
  };

  return (
    <Form onSubmit={handleSignUpLogin}>
      <View style={{ gap: 8 }}>
        <Text>{LABEL}</Text>
        <Input
          ref={input}
          accessibilityLabel={LABEL}
          placeholder={placeholder}
          value={typed}
          onChangeText={(text) => {
            // Pasted numbers often carry spaces: "98765 43210" becomes "9876543210".
            setTyped(text.replace(/\s/g, ''));
            setError('');
          }}
          onSubmitEditing={onReturn(handleSignUpLogin)}
          blurOnSubmit={false}
          autoCapitalize="none"
          autoCorrect={false}
          autoComplete="username"
          textContentType="username"
          returnKeyType="next"
          // On a phone the keyboard would hide the other ways in.
          autoFocus={isDesktop}
        />
      </View>
      {asksForTerms && (
        <TermsLine
          accepted={accepted}
          onChange={(now) => {
            setAccepted(now);
            // Accepting settles only the complaint about the terms; any other message stays until
            // the text changes or the form is sent again.
            if (now && error === ACCEPT_TERMS) setError('');
            // So that the next return key goes on, and does not take the answer back.
            if (isDesktop) input.current?.focus();
          }}
        />
      )}
      <FieldError text={error} />
      <SubmitButton busy={busy} onPress={handleSignUpLogin} />
    </Form>
  );
}
