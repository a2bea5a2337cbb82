import { codeOf, messageOf } from '../services/base/reply';
import type { FailedReply, RefusedUser, SignInEnvelope, SignInReply, UserRecord } from '../services/records';
import { user as readUser } from '../services/records/people';

/** Why somebody who has proved to be the account's owner may still not come in here. */
export const HELD_UP = {
  DEVICES_LIMIT_REACHED: 'Maximum device limit reached. Logout one of your devices',
  DEVICE_NOT_SUPPORTED: 'Device not supported. Please upgrade to a compatible package.',
} as const;

const UNKNOWN = 'Unknown Error';

export type HoldUp = keyof typeof HELD_UP;

export type SignInOutcome =
  | { kind: 'signedIn'; user: UserRecord }
  | { kind: 'heldUp'; reason: HoldUp; account: RefusedUser }
  | { kind: 'refused'; message: string }
  /** Nothing was decided: no answer came, or that of a back end in trouble. */
  | { kind: 'failed'; message: string; isTooOften?: boolean }
  /** Whoever asked has gone on to something else, and hears nothing of it. */
  | { kind: 'givenUp' };

export const TOO_OFTEN = 429;

/** Who is forbidden to ask, too slow or too eager has not been told whether the password was right. */
const TURNED_AWAY = new Set([403, 408, TOO_OFTEN]);

const isHoldUp = (message: string | undefined): message is HoldUp => Boolean(message && Object.hasOwn(HELD_UP, message));

/** What a sign-in came to. `accepted` are the codes that mean success for this kind of sign-in. */
export function readSignInReply(reply: SignInReply, accepted: readonly number[] = [200]): SignInOutcome {
  const isHttpFailure = typeof reply?.status === 'number';
  // A refusal may also come with an HTTP status of its own; its body is the same.
  const envelope = (isHttpFailure ? (reply as FailedReply).data : reply) as SignInEnvelope | undefined;
  const data = envelope?.data;
  const code = codeOf(reply);
  const message = messageOf(reply);

  if (!isHttpFailure && code !== undefined && accepted.includes(code)) {
    const user = readUser(data);
    return user?._id ? { kind: 'signedIn', user } : { kind: 'failed', message: UNKNOWN };
  }
  if (code === 400 && isHoldUp(message)) {
    return { kind: 'heldUp', reason: message, account: { userId: data?.userId ?? '', username: data?.username ?? '' } };
  }
  const decided = message && code !== undefined && code < 500 && !TURNED_AWAY.has(code);
  if (decided) return { kind: 'refused', message };
  return { kind: 'failed', message: message ?? UNKNOWN, ...(code === TOO_OFTEN && { isTooOften: true }) };
}
