import { SDK } from './base/SDK';
import { ViewerList } from './clients/ViewerList';
import type { PlaylistRecord } from './records';
import { storedToken, storedUser } from './store/session';

type Service = 'ott/continue-watching' | 'ott/watch-later';
const first = new Map<Service, Promise<PlaylistRecord | undefined>>();

async function load(service: Service) {
  // The app may not have come to it yet.
  const [user, token] = await Promise.all([storedUser(), storedToken()]);
  if (!user) return undefined;
  SDK.setAuthorization(token);
  return new ViewerList(service).readList('playlist');
}

/** Fetches a list of the signed-in viewer's own once, for the start: home has a place for it above its other rows. */
export function loadFirstList(service: Service) {
  const loading = first.get(service) ?? load(service);
  first.set(service, loading);
  return loading;
}
