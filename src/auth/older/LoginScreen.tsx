/*
 * Runs the older sign-in on one screen. The form state lives here and is shared with the steps,
 * which change it through updateState; stepOf then picks the step to draw from that state. On
 * opening, the country and a pending sign-in are read to adjust the form. Once a password step is
 * done, leave takes the user onwards.
 */
import { useCallback, useEffect, useState } from 'react';
import { eventBus } from '../../base/eventBus';
import { DataContext } from '../../core/context/DataContext';
import { useRouteParams } from '../../routes/navigation';
import { BannerAds } from '../../rows/banners/BannerAds';
import { SDKFactory } from '../../services/SDKFactory';
import { openRoute } from '../../session/Navigator';
import { pendingSignIn } from '../../session/pendingSignIn';
import { navigateToPrevious } from '../../session/signIn';
import { BackgroundUI } from '../form/BackgroundUI';
import { useNavigator } from '../form/useNavigator';
import { asksForName } from '../password/checkForUserNameOrNavigateToPrevious';
import { stateInitializer, stepOf, type OlderLoginParams, type UpdateState } from './formState';
import { NameStep } from './NameStep';
import { OptionsModalComponent } from './OptionsModal';
import { OtpStep } from './OtpStep';
import { PasswordStep } from './PasswordStep';
import { returnRoute } from './returnRoute';
import { WelcomeInfo } from './WelcomeInfo';

/** Outside India a mobile number is taken in its international form, or not at all. */
async function checkForCountryIsNotIndia(updateState: UpdateState) {
  const country = await new SDKFactory().create('location-currency').getCountryName();
  // A country that could not be determined is not equal to 'india' either, so it is handled like
  // any place abroad.
  if (country?.toLowerCase() === 'india') return;
  const isInternational = Boolean(DataContext.get().configuration?.isTangerineSupported);
  // Just one of the two flags is set: with the configuration switch on, international numbers are
  // taken, otherwise the form asks for an email address.
  updateState(isInternational ? { isInternationalNumberSupported: true } : { showOnlyEmail: true });
}

/** The sign-in as it was: one screen that changes its steps. */
export default function LoginScreen() {
  const params = useRouteParams('login') as OlderLoginParams;
  const navigator = useNavigator();
  // The initializer is passed as a function, so the route parameters shape the state at the first
  // render and later renders keep what the steps have changed.
  const [state, setState] = useState(() => stateInitializer(params));
  // Changes are merged into the latest state, so callers name just the fields they alter and late
  // answers do not undo other fields. The empty dependency list keeps the function's identity
  // stable; otherwise the effect below would run again at each render.
  const updateState = useCallback<UpdateState>((change) => setState((before) => ({ ...before, ...change })), []);

  useEffect(() => {
    checkForCountryIsNotIndia(updateState).catch((error) => console.error('error in checkCountryIsIndia', error));
    // A remembered username fills the field when the read finishes; without one the state is left
    // alone.
    void pendingSignIn.read().then((pending) => pending?.username && updateState({ emailOrMobile: pending.username }));
  }, [updateState]);

  // Only whoever was signed in before has nothing to do here; the steps lead on by themselves.
  const [isDone] = useState(() => DataContext.get().isUserAuthorized && !params.changingPassword && !asksForName());
  useEffect(() => {
    if (isDone) navigateToPrevious(navigator);
  }, [isDone, navigator]);

  // The event goes out before the screen is left. A route given by returnRoute comes first, and
  // the previous screen is the fallback.
  const leave = () => {
    if (params.comeBack) eventBus.emit('PAYMENTLOGIN');
    const target = returnRoute(params);
    if (target) openRoute(navigator, target, true);
    else navigateToPrevious(navigator);
  };
  // The account stays in the state, so the name field still shows it and it can be corrected.
  const backToName = () => updateState({ showPass: false, showOtp: false, loginWithOTP: false });
  // The step is not stored but worked out at each render, so moving on means changing flags
  // through updateState.
  const step = stepOf(state, params.verify);
  return (
    <BackgroundUI>
      <WelcomeInfo />
      {step === 'options' && <OptionsModalComponent onClose={() => updateState({ showOptions: false })} />}
      {step === 'otp' && (
        <OtpStep
          account={state.emailOrMobile}
          signsIn={state.loginWithOTP}
          deviceId={params.deviceId}
          isConfirmation={params.verify}
          onVerified={(token) => updateState({ token, showOtp: false, showPass: true, alreadyRegistered: false })}
          onChangeAccount={params.verify || params.changingPassword ? undefined : backToName}
        />
      )}
      {step === 'password' && <PasswordStep state={state} updateState={updateState} isChange={params.changingPassword} onDone={leave} />}
      {step === 'name' && <NameStep state={state} updateState={updateState} />}
      <BannerAds />
    </BackgroundUI>
  );
}
