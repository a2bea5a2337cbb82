import type { FailedReply } from './FailedReply';
import type { ResponseEnvelope } from './ResponseEnvelope';
import type { UserRecord } from './UserRecord';

/** Who was refused: code 400 with "DEVICES_LIMIT_REACHED" or "DEVICE_NOT_SUPPORTED" as its message. */
export interface RefusedUser {
  userId: string;
  username: string;
}

/** The answer to every sign-in. Code 200, or 201 of a social one, carries the user. */
export type SignInEnvelope = ResponseEnvelope<UserRecord & Partial<RefusedUser>>;
export type SignInReply = SignInEnvelope | FailedReply | undefined;

/** Single sign-on wraps it, beside the token for the next time. */
export type SsoReply = ResponseEnvelope<{ refresh_token: string; user: SignInEnvelope }> | FailedReply | undefined;

/** How an account is to be entered, told when its name was typed. */
export interface SignInStart {
  _id: string;
  loginMethod: 'loginWithOTP' | 'loginWithPassword';
  passwordAvailable: boolean;
}
