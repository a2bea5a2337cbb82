import { SDK } from './base/SDK';
import { ViewerList } from './clients/ViewerList';
import { WatchLater } from './clients/WatchLater';
import type { PlaylistRecord } from './records';
import { storedToken, storedUser } from './store/session';

const LISTS = {
  continue_watching: () => new ViewerList('ott/continue-watching').readList('playlist'),
  watch_later: () => new WatchLater().getNewest(),
};
type Name = keyof typeof LISTS;
const first = new Map<Name, Promise<PlaylistRecord | undefined>>();

async function load(name: Name) {
  // The app may not have come to it yet.
  const [user, token] = await Promise.all([storedUser(), storedToken()]);
  if (user) SDK.setAuthorization(token);
  return LISTS[name]();
}

/** Fetches what home shows of a list of the signed-in viewer's own, once, for the start: it has a place above the other rows. */
export function loadFirstList(name: Name) {
  const loading = first.get(name) ?? load(name);
  first.set(name, loading);
  return loading;
}
