import { SDKFactory } from '../../services/SDKFactory';
import { validateEmail, validateInternationalMobile, checkValidity } from '../../session/accountName';
import type { SignInStep } from '../../session/oneTimeCode';

/** What the screen may be opened with. */
export interface OlderLoginParams {
  /** Opens on the code that confirms an account. */
  verify?: boolean;
  username?: string;
  deviceId?: string;
  changingPassword?: boolean;
  /** Where the sign-in leads: back to this page, or on to that one, with its item. */
  prevRoute?: string;
  nextRoute?: string;
  id?: string;
  title?: string;
  /** The item is a live stream. */
  isLiveScreen?: boolean;
  /** Whoever pays waits for the sign-in. */
  comeBack?: boolean;
}

/** The whole sign-in is one screen; flags say which of its steps shows. */
export interface LoginFormState extends SignInStep {
  showPass: boolean;
  showOtp: boolean;
  showOptions: boolean;
  loginWithOTP: boolean;
  /** The account has a password; else the typed one becomes it. */
  alreadyRegistered: boolean;
  changingPassword: boolean;
  showOnlyEmail: boolean;
  isInternationalNumberSupported: boolean;
  emailOrMobile: string;
  token: string;
  loading: boolean;
}

export type UpdateState = (change: Partial<LoginFormState>) => void;

export function stateInitializer(params: OlderLoginParams): LoginFormState {
  const { changingPassword, username = '', verify } = params;
  return {
    showPass: false,
    showOtp: getInitialShowOtpState(params),
    showOptions: false,
    loginWithOTP: false,
    alreadyRegistered: false,
    changingPassword: false,
    showOnlyEmail: false,
    isInternationalNumberSupported: false,
    emailOrMobile: changingPassword || verify ? username : '',
    token: '',
    loading: false,
  };
}

function getInitialShowOtpState({ changingPassword, deviceId = '', username, verify }: OlderLoginParams): boolean {
  if (changingPassword !== undefined) return changingPassword;
  if (verify && username) {
    new SDKFactory()
      .create('user')
      .sendVerificationCode(username, deviceId)
      .catch((error) => console.error('error while sending verification code: ', error));
  }
  return Boolean(verify);
}

export type Step = 'options' | 'otp' | 'password' | 'name';

export function stepOf({ showOptions, showOtp, loginWithOTP, showPass }: LoginFormState, verify = false): Step {
  if (showOptions) return 'options';
  if (showOtp || verify || loginWithOTP) return 'otp';
  return showPass ? 'password' : 'name';
}

type Accepts = Pick<LoginFormState, 'showOnlyEmail' | 'isInternationalNumberSupported'>;

/** How a typed name can go on: to the back end, after a look whether the number is known, or not at all. */
export function readName(name: string, { showOnlyEmail, isInternationalNumberSupported }: Accepts): 'valid' | 'ask' | 'wrong' {
  if (showOnlyEmail) return validateEmail(name) ? 'valid' : 'wrong';
  if (isInternationalNumberSupported && validateInternationalMobile(name)) return 'ask';
  return checkValidity(name) ? 'valid' : 'wrong';
}

/** Enough of an address to know it again. A number, or a short address, is shown as it is. */
export function emailOrMobileChecker(address: string): string {
  const at = address.indexOf('@');
  if (at < 0 || address.length <= 10) return address;
  const local = address.slice(0, Math.min(at, 10));
  return `${local}${local.length > 3 ? '....' : ''}${address.slice(at)}`;
}
