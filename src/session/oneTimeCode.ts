import { clock } from '../services/base/clock';
import { codeOf, dataOf } from '../services/base/reply';
import type { SignInStart } from '../services/records';
import { device as readDevice } from '../services/records/people';
import { SDKFactory } from '../services/SDKFactory';
import { User } from '../services/clients/User';
import { TOO_OFTEN } from './readSignInReply';

/** What a sign-in screen learns of the next step. */
export interface SignInStep {
  showOtp?: boolean;
  showPass?: boolean;
  loading?: boolean;
  loginWithOTP?: boolean;
  alreadyRegistered?: boolean;
  token?: string;
}

type UpdateStep = (step: SignInStep) => void;

interface VerifiedCode {
  userAlreadyExisted: boolean;
  /** With it the account gets a new password; empty where none came. The code was right all the same. */
  token: string;
}

/** The back end takes no more answers to the code that it sent, not even the right one. */
export class SpentCode extends Error {
  override message = 'This code can no longer be used. Ask for another one.';
}

const userClient = () => new SDKFactory().create('user');

/** How the account goes on after its name: with a code that signs in, its password, or a code to set one. */
function stepAfterName({ loginMethod, passwordAvailable }: SignInStart): SignInStep {
  if (loginMethod === 'loginWithOTP') return { showOtp: true, loading: false, loginWithOTP: true };
  if (passwordAvailable) return { alreadyRegistered: true, showPass: true, loading: false };
  return { showOtp: true, loading: false };
}

export async function sendOtp(update: UpdateStep, username: string, newPassword = false): Promise<void> {
  try {
    const { data } = await userClient().sendOTP(username.toLowerCase(), newPassword);
    update(stepAfterName(data));
  } catch (error) {
    console.error('err in send otp utility', error);
    throw error;
  }
}

/**
 * The one of these names that has an account, the first where the back end knows of none. Asking for a code would be no
 * way to find out: whoever is new would get one for each name, and as many accounts.
 */
export async function registeredName(names: string[]): Promise<string> {
  for (const name of names.length > 1 ? names : []) {
    if (await getUserRegistered(() => undefined, name)) return name;
  }
  return names[0]!;
}

export async function getUserRegistered(_update: UpdateStep, username: string): Promise<boolean> {
  try {
    return await userClient().userExists(username.toLowerCase());
  } catch (error) {
    console.error('err in send otp utility', error);
    throw error;
  }
}

const MINUTE = 60_000;

/**
 * Some back ends sign in whoever proves a code. Nobody goes on with that login, and it would take the place that a device
 * has just made. One that was there before is somebody's.
 */
async function giveBack(userId: string | null, deviceId: string, token: string) {
  try {
    const made = await userClient().read({ path: ['devices', deviceId], headers: { authorization: token } }, readDevice);
    const age = clock.now() - Date.parse(made?.createdAt ?? '');
    if (userId && age < MINUTE) await userClient().leaveDevice(userId, deviceId, token);
  } catch (error) {
    console.error('error while giving a login back: ', (error as Error).message);
  }
}

/** Nothing when the code is not the one that was sent. */
export async function verifyOtpV2(
  update: UpdateStep | null | undefined,
  code: string,
  username: string,
  deviceId = '',
): Promise<VerifiedCode | undefined> {
  try {
    const reply = await userClient().verifyOTP(code, deviceId);
    const answer = codeOf(reply) ?? 500;
    if (answer === TOO_OFTEN) throw new SpentCode();
    const account = dataOf(reply);
    // Nobody looked at the code: calling it wrong would send the viewer after another one.
    if (!account && answer >= 500) throw new Error('No answer to the code.');
    if (!account?.deviceId && !account?._id) {
      update?.({ loading: false });
      return undefined;
    }
    const { deviceId: login, token: own } = account;
    const proof = await userClient().resetPassword(code, username.toLowerCase());
    const reset = dataOf(proof)?.token;
    // The answer's own may be that of a login, with which no password can be chosen: it counts where there is no other.
    const token = reset || ((codeOf(proof) ?? 500) < 500 && own) || '';
    if (reset && login && own) await giveBack(User.userId, login, own);
    if (!login) update?.({ alreadyRegistered: false, showPass: true, showOtp: false, token, loading: false });
    return { userAlreadyExisted: Boolean(login), token };
  } catch (error) {
    console.error('err in verify otp utility45', (error as Error).message);
    update?.({ loading: false });
    throw error;
  }
}
