/*
 * Takes an email address or mobile number and decides what comes next. The typed name lives in the
 * shared form state, while the warning is local. Submitting normalises the name and has readName
 * judge it; a registered account may go straight to the password step, and otherwise a valid name
 * gets a code. Social sign-in stands below the field, even when the configuration hides the field.
 */
import { useState } from 'react';
import { FieldError } from '../../component/UI/input/FieldError';
import { Input } from '../../component/UI/input/Input';
import { useAlias, useIconText, useScreenEnabled, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form, onReturn } from '../../platform/form';
import { RouteNames } from '../../routes/RouteNames';
import { accountNameOf } from '../../session/accountName';
import { getUserRegistered, sendOtp } from '../../session/oneTimeCode';
import { SubmitButton } from '../form/SubmitButton';
import { useAccent } from '../form/useAccent';
import { useNavigator } from '../form/useNavigator';
import { readName, type LoginFormState, type UpdateState } from './formState';
import { SocialAuth } from './SocialAuth';
import { StepHeading } from './StepHeading';

/**
 * Counted after spaces are taken out.
 */
const LONGEST = 50;

export function NameStep({ state, updateState }: { state: LoginFormState; updateState: UpdateState }) {
  const { emailOrMobile, loading, showOnlyEmail } = state;
  const { loginConfiguration, signUpTandC } = useThemeConfig();
  const hasTerms = useScreenEnabled('termsAndCondition') && Boolean(signUpTandC);
  const [title, placeholder] = [useIconText('login'), useIconText('loginInputPlaceholder')];
  const [warning, setWarning] = useState('');

  const goOn = async () => {
    // The form, the return key and the button all end here, so a second call during a running one
    // has to be dropped.
    if (loading) return;
    const wanted = showOnlyEmail ? 'Email' : 'Email/Mobile';
    const account = accountNameOf(emailOrMobile);
    let how = readName(account, state);
    // The normalised name replaces the typed one, so the later steps work with the same account
    // that was checked here.
    updateState({ emailOrMobile: account, loading: true });
    try {
      // The name alone does not settle this case, so the service is asked whether such an account
      // exists. If it does, the password step opens and no code is sent.
      if (how === 'ask') {
        if (await getUserRegistered(() => undefined, account)) {
          updateState({ alreadyRegistered: true, showPass: true, loading: false });
          return;
        }
        // Nobody is registered under the name, so it is judged again without international
        // numbers. What is not valid by that measure ends in a warning and gets no code.
        how = readName(account, { ...state, isInternationalNumberSupported: false });
      }
      // Nothing here opens the next step after sending; sendOtp is handed updateState for its own
      // changes.
      if (how === 'valid') await sendOtp(updateState, account);
      else setWarning(account ? `Wrong ${wanted}` : `Provide ${wanted}`);
    } catch {
      setWarning('Something went wrong. Try again.');
    }
    // Reached after a sent code, a warning and an error alike, or the form would stay locked.
    updateState({ loading: false });
  };

  return (
    <>
      <StepHeading title={title} />
      {!loginConfiguration.hideLoginFields && (
        <Form onSubmit={() => void goOn()}>
          <Input
            placeholder={showOnlyEmail ? 'Enter your email address' : placeholder}
            autoCapitalize="none"
            autoFocusOnlayout={!hasTerms}
            value={emailOrMobile}
            onChangeText={(text) => {
              const typed = text.replace(/\s/g, '');
              // Text that is too long is refused whole, not cut: pasting 60 characters leaves the
              // field as it was, while 52 with three spaces among them become 49 and are taken.
              if (typed.length <= LONGEST) updateState({ emailOrMobile: typed });
              setWarning('');
            }}
            onSubmitEditing={onReturn(() => void goOn())}
          />
          <FieldError text={warning} />
          <SubmitButton busy={loading} onPress={() => void goOn()} />
        </Form>
      )}
      <SocialAuth />
      {hasTerms && <Terms />}
    </>
  );
}

/**
 * Shown when the screen is enabled and the theme carries terms; the link opens them as a page and
 * records no consent.
 */
function Terms() {
  const words = useAlias()('signUpTandCString') || 'By continuing, you are agreeing to our';
  const color = useAccent();
  const { navigate } = useNavigator();
  const open = () => navigate(RouteNames.PAGES, { key: 'terms-and-conditions', title: 'Terms and conditions' });
  return (
    <Text>
      {words}{' '}
      <Text bold accessibilityRole="link" onPress={open} style={{ color }}>
        Terms & Conditons
      </Text>
    </Text>
  );
}
