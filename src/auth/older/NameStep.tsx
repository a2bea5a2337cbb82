import { useState } from 'react';
import { FieldError } from '../../component/UI/input/FieldError';
import { Input } from '../../component/UI/input/Input';
import { useAlias, useIconText, useScreenEnabled, useThemeConfig } from '../../core/hooks/ThemeHooks';
import { Text } from '../../core/text/Text';
import { Form, onReturn } from '../../platform/form';
import { RouteNames } from '../../routes/RouteNames';
import { getUserRegistered, sendOtp } from '../../session/oneTimeCode';
import { SubmitButton } from '../form/SubmitButton';
import { useAccent } from '../form/useAccent';
import { useNavigator } from '../form/useNavigator';
import { readName, type LoginFormState, type UpdateState } from './formState';
import { SocialAuth } from './SocialAuth';
import { StepHeading } from './StepHeading';

const LONGEST = 50;

export function NameStep({ state, updateState }: { state: LoginFormState; updateState: UpdateState }) {
  const { emailOrMobile, loading, showOnlyEmail } = state;
  const { hideLoginFields } = useThemeConfig().loginConfiguration;
  const [title, placeholder] = [useIconText('login'), useIconText('loginInputPlaceholder')];
  const [warning, setWarning] = useState('');

  const goOn = async () => {
    if (loading) return;
    const wanted = showOnlyEmail ? 'Email' : 'Email/Mobile';
    let how = readName(emailOrMobile, state);
    updateState({ loading: true });
    try {
      if (how === 'ask') {
        if (await getUserRegistered(() => undefined, emailOrMobile)) {
          updateState({ alreadyRegistered: true, showPass: true, loading: false });
          return;
        }
        how = readName(emailOrMobile, { ...state, isInternationalNumberSupported: false });
      }
      if (how === 'valid') await sendOtp(updateState, emailOrMobile);
      else setWarning(emailOrMobile ? `Wrong ${wanted}` : `Provide ${wanted}`);
    } catch {
      setWarning('Something went wrong. Try again.');
    }
    updateState({ loading: false });
  };

  return (
    <>
      <StepHeading title={title} />
      {!hideLoginFields && (
        <Form onSubmit={() => void goOn()}>
          <Input
            placeholder={showOnlyEmail ? 'Enter your email address' : placeholder}
            autoCapitalize="none"
            value={emailOrMobile}
            onChangeText={(text) => {
              const typed = text.replace(/\s/g, '');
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
      <Terms />
    </>
  );
}

function Terms() {
  const { signUpTandC } = useThemeConfig();
  const isOffered = useScreenEnabled('termsAndCondition') && Boolean(signUpTandC);
  const words = useAlias()('signUpTandCString') || 'By continuing, you are agreeing to our';
  const color = useAccent();
  const { navigate } = useNavigator();
  if (!isOffered) return null;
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
