import type { FailedReply, ResponseEnvelope } from '../records';
import { number } from '../records/readers';

/**
 * What a call hands back: the reply's body (an envelope for most services), a `FailedReply` for an HTTP
 * failure, an empty list when nothing was sent, nothing when no reply came.
 */
export type Reply<Data = unknown> = ResponseEnvelope<Data> | FailedReply | undefined;

/** Some back ends write the code as a text. */
function succeeded(given: unknown): boolean {
  const code = number(given) ?? 0;
  return code >= 200 && code < 300;
}

/**
 * The one rule for refusals: true unless the back end said that it did what was asked. A refusal can also
 * come as HTTP 200 with a code of its own in the envelope.
 */
export function isFailedReply(reply: unknown): boolean {
  if (reply === undefined || reply === null) return true;
  if (Array.isArray(reply)) return reply.length === 0;
  if (typeof reply !== 'object') return false;
  const { status } = reply as { status?: unknown };
  if (typeof status === 'number' && 'statusText' in reply) return true;
  if (status && typeof status === 'object' && 'code' in status) return !succeeded(status.code);
  return false;
}

/** The payload of a reply that reports success; nothing for any other. */
export const dataOf = <Data>(reply: Reply<Data>): Data | undefined =>
  isFailedReply(reply) ? undefined : (reply as ResponseEnvelope<Data>).data;

/** The same for the services that answer without an envelope: the body itself is the payload. */
export const bodyOf = <Body>(reply: Body | FailedReply | undefined): Body | undefined =>
  isFailedReply(reply) ? undefined : (reply as Body);

/** The list in a payload. Whatever else came instead holds nothing to show. */
export const listOf = <Item>(data: Item[] | null | undefined): Item[] => (Array.isArray(data) ? data : []);

/** The back end's own code where it gave one, else that of HTTP; nothing when no reply came. */
export function codeOf(reply: unknown): number | undefined {
  const status = (reply as { status?: unknown } | undefined)?.status;
  if (typeof status === 'number') return 'statusText' in (reply as object) ? status : undefined;
  return number((status as { code?: unknown } | undefined)?.code);
}

/** The back end has understood the request and said no. The same request again would only hear the same. */
export class Refusal extends Error {}

/** Too late, too early or too often is no refusal of the thing itself, nor is a session that has to be renewed. */
const PASSING: readonly unknown[] = [401, 408, 425, 429];
export const isRefusal = (code: number | undefined) => code !== undefined && code >= 400 && code < 500 && !PASSING.includes(code);

/** The reply to a change. The change counts as made only when the back end says so; else this fails. */
export function confirmed<Body>(reply: Body | FailedReply | undefined): Body {
  if (isFailedReply(reply)) {
    const Failure = isRefusal(codeOf(reply)) ? Refusal : Error;
    throw new Failure(messageOf(reply) ?? 'The back end did not confirm it.');
  }
  return reply as Body;
}

/** What the back end says about a refusal, fit to be shown. */
export function messageOf(reply: unknown): string | undefined {
  const body = (reply as FailedReply | undefined)?.statusText !== undefined ? (reply as FailedReply).data : reply;
  const message = (body as Partial<ResponseEnvelope> | undefined)?.status?.message;
  return typeof message === 'string' && message ? message : undefined;
}
