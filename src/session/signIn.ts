import { Toast } from '../base/Toast';
import type { Target } from '../routes/navigation';
import { RouteNames } from '../routes/RouteNames';
import type { UserRecord } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
import { LAST_TEMP_URL_KEYS, LAST_TEMP_URL_ROUTES } from '../services/store/lastTempUrls';
import { NativeStorage } from '../services/store/NativeStorage';
import { resetLastTempUrls } from '../services/store/resetLastTempUrls';
import { beginSignIn } from './beginSignIn';
import { enterSession } from './enterSession';
import { openDevices, type SessionContext, type SignInNavigator } from './Navigator';
import { SpentCode } from './oneTimeCode';
import { pendingSignIn } from './pendingSignIn';
import { HELD_UP, readSignInReply, type SignInOutcome } from './readSignInReply';
import { refuseSignIn, type SignInAttempt } from './refuseSignIn';

const readParams = (text: unknown): object | null => {
  try {
    return typeof text === 'string' ? JSON.parse(text) : null;
  } catch {
    return null;
  }
};

/** Home, and over it the page on which the viewer was asked to sign in, where one was noted. */
async function sendToPreviousPage(navigator: SignInNavigator): Promise<void> {
  const kept = await NativeStorage.getItems(LAST_TEMP_URL_KEYS);
  const routes: Target[] = [{ name: RouteNames.HOME }];
  const index = kept.findIndex(readParams);
  if (index >= 0) {
    routes.push({ name: LAST_TEMP_URL_ROUTES[LAST_TEMP_URL_KEYS[index]!], params: readParams(kept[index])! } as Target);
    await resetLastTempUrls();
  }
  navigator.reset?.({ index: routes.length - 1, routes });
}

type Context = SessionContext | null;

const userClient = () => new SDKFactory().create('user');

interface Attempt extends SignInAttempt {
  username: string;
  /** Where a success leads: to where the viewer came from, unless said otherwise. */
  leave?: (navigator: SignInNavigator) => void;
}

/** Carries out what the back end decided about a sign-in, and tells the caller what it was. */
async function handleLoginCases(outcome: SignInOutcome, attempt: Attempt): Promise<SignInOutcome> {
  const { navigator, context, leave = navigateToPrevious } = attempt;
  if (outcome.kind !== 'signedIn') {
    await refuseSignIn(outcome, attempt);
    return outcome;
  }
  if (!(await enterSession(outcome.user, context))) return { kind: 'givenUp' };
  if (navigator) leave(navigator);
  Toast.showInfo('Login Successfully');
  return outcome;
}

let sending: Promise<void> | undefined;

/** Goes back to what the viewer was doing. A reloaded page has nothing behind it, but may remember: once. */
export function navigateToPrevious(navigator: SignInNavigator | null | undefined) {
  if (navigator?.canGoBack?.()) navigator.goBack?.();
  else if (navigator) sending ??= sendToPreviousPage(navigator).finally(() => (sending = undefined));
}

/** Signs in with a password. */
export async function loginUser(username: string, password: string, attempt: Omit<Attempt, 'username' | 'password'>) {
  const name = username.toLowerCase();
  const take = beginSignIn(attempt.navigator);
  return handleLoginCases(take(readSignInReply(await userClient().login(name, password))), { ...attempt, username: name, password });
}

/**
 * Signs in with a code. `deviceId` names a device of the same user that has to go: many back ends sign it out in the same
 * step, others leave that to the app. By then the code has been taken for right.
 */
export async function loginWithOTPProcess(
  code: string,
  username: string,
  { deviceId, ...attempt }: Omit<Attempt, 'username' | 'password'> & { deviceId?: string | null },
): Promise<SignInOutcome> {
  const take = beginSignIn(attempt.navigator);
  const client = userClient();
  let outcome = take(readSignInReply(await client.loginWithOTP(code, deviceId || null)));
  if (deviceId && outcome.kind === 'heldUp' && outcome.reason === 'DEVICES_LIMIT_REACHED') {
    await client
      .logoutUserDevice(outcome.account.userId, deviceId)
      .catch((error) => console.error('The device could not be signed out: ', error));
    outcome = take(readSignInReply(await client.loginWithOTP(code)));
    // Some take a code only once.
    if (outcome.kind === 'refused') outcome = { kind: 'failed', message: new SpentCode().message, isTooOften: true };
  }
  return handleLoginCases(outcome, { ...attempt, username: username.toLowerCase() });
}

/** What a provider told of the viewer; the back end checks it there. */
export interface SocialRecord {
  authType: 'google' | 'facebook';
  [field: string]: unknown;
}

/** The user when the back end accepts the provider's word; false when the devices hold the sign-in up. */
export async function socialAuthLoginHandler(
  record: SocialRecord,
  navigator?: SignInNavigator | null,
  context?: Context,
): Promise<{ user: UserRecord } | false | undefined> {
  const take = beginSignIn(navigator);
  const outcome = take(readSignInReply(await userClient().verifySocialAuth(record.authType, record), [201]));
  if (outcome.kind === 'signedIn') {
    // Such a user has no password to change.
    const user = { ...outcome.user, isSocialAuthVerified: true };
    return (await enterSession(user, context)) ? { user } : undefined;
  }
  if (outcome.kind === 'givenUp') return undefined;
  Toast.showWarning(outcome.kind === 'heldUp' ? HELD_UP[outcome.reason] : outcome.message);
  if (outcome.kind !== 'heldUp' || outcome.reason !== 'DEVICES_LIMIT_REACHED') return undefined;
  if (navigator) {
    await pendingSignIn.keepSocial(outcome.account, record);
    openDevices(navigator);
  }
  return false;
}
