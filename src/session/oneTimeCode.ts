import { codeOf, dataOf } from '../services/base/reply';
import type { SignInStart } from '../services/records';
import { SDKFactory } from '../services/SDKFactory';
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
  /** With it the account gets a new password. */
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
 * The one of these names that has an account, or all of them where the back end knows of none. Where codes sign in, it
 * begins a sign-in alike for a name that nobody has.
 */
export async function registeredNames(names: string[]): Promise<string[]> {
  for (const name of names.length > 1 ? names : []) {
    if (await getUserRegistered(() => undefined, name)) return [name];
  }
  return names;
}

/**
 * The first of these names that has an account, and how that goes on; the first of all where none has. Whoever is new
 * goes on with a code, to choose a password.
 */
export async function findAccount(names: string[]): Promise<SignInStep & { account: string }> {
  const found: (SignInStep & { account: string })[] = [];
  for (const account of names) {
    await sendOtp((step) => found.push({ ...step, account }), account);
    const { showOtp, loginWithOTP } = found.at(-1)!;
    if (!showOtp || loginWithOTP) return found.at(-1)!;
  }
  return found[0]!;
}

export async function getUserRegistered(_update: UpdateStep, username: string): Promise<boolean> {
  try {
    return await userClient().userExists(username.toLowerCase());
  } catch (error) {
    console.error('err in send otp utility', error);
    throw error;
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
    if (account?.deviceId) return { userAlreadyExisted: true, token: account.token ?? '' };
    if (!account?._id) {
      update?.({ loading: false });
      return undefined;
    }
    const token = dataOf(await userClient().resetPassword(code, username.toLowerCase()))?.token;
    // Without it no password can be chosen: the viewer would be asked for a code again and again.
    if (!token) throw new Error('Nothing came that lets a password be chosen.');
    update?.({ alreadyRegistered: false, showPass: true, showOtp: false, token, loading: false });
    return { userAlreadyExisted: false, token };
  } catch (error) {
    console.error('err in verify otp utility45', (error as Error).message);
    update?.({ loading: false });
    throw error;
  }
}
