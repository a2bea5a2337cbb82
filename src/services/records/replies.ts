import type { UserRecord } from './people';

/** The body of nearly every reply. A refusal may come with HTTP 200 and `status.code` 400. */
export interface ResponseEnvelope<Data = unknown> {
  status: { code: number; message: string };
  data: Data;
  /** Some lists tell how many entries there are in all. */
  count?: number;
}

/** What a client hands back for a reply outside HTTP 200–299: `data` is the whole error body. */
export interface FailedReply {
  status: number;
  statusText: string;
  data: unknown;
  headers: Record<string, string>;
}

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
