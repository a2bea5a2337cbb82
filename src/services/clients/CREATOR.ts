import type { Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import { playlist } from '../records/playlists';

/** Whom the signed-in user follows. The back end knows the user by the request's token. */
export class CREATOR extends SDK {
  constructor() {
    super('creator');
  }

  subscribeCreator = (id: string) => this.request<Reply>({ verb: 'put', path: ['subscribe', id], body: {} });
  unsubscribeCreator = (id: string) => this.request<Reply>({ verb: 'put', path: ['unsubscribe', id], body: {} });
  getTrendingCreatorPlaylist = () => this.read({ path: 'trending/getTrendingSubscribers' }, playlist);
}
