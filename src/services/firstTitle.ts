import { createAhead } from './ahead';
import { SDK } from './base/SDK';
import { ZembloSDK } from './clients/ZembloSDK';
import type { ContentDetailsReply } from './records';
import { storedToken, storedUser } from './store/session';

const ahead = createAhead<Partial<ContentDetailsReply> | undefined>();

/** A title's details as the start has asked for them, for the page that its visitor has come for. */
export const takeFirstTitle = ahead.take;

/** Most people come by the link of a title: its details are asked for at once when the page's address has its key. */
export async function loadFirstTitle(path: string) {
  const [, key] = /^\/content\/[^/]+\/([\w-]+)\/?$/.exec(path) ?? [];
  if (!key) return;
  // The app may not have come to it yet. The answer belongs to the stay that begins here.
  const [user, token] = await Promise.all([storedUser(), storedToken()]);
  if (user) SDK.setAuthorization(token);
  const answer = new ZembloSDK().getContentDetails(key, user?._id ?? '');
  // Its page says so.
  answer.catch(() => undefined);
  ahead.keep(key, answer);
}
