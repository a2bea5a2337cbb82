import { confirmed } from '../base/reply';
import type { ContentRecord, PlaylistRecord } from '../records';
import { storedUser } from '../store/session';
import { knownConfiguration } from './Channel';
import { ViewerList } from './ViewerList';
import { ZembloSDK } from './ZembloSDK';

const ID = 'watch_later';
/** What fills a row and more. */
export const NEWEST = 30;

/** What the user saved for later, reels in a list of their own. */
export class WatchLater extends ViewerList {
  constructor() {
    super('ott/watch-later');
  }

  async add(video: ContentRecord): Promise<unknown> {
    const user = await storedUser();
    if (!user) return undefined;
    return confirmed(await this.request(this.entry(user._id, video, { isSavedReel: Boolean(video.isReel) })));
  }

  deleteWatchLater = (video: ContentRecord) => this.removeEntry(video, 'Single Video from watchlater not deleted!');

  /** The first titles of the list. This service tells all of it at once; the content service has pages, as of every list. */
  async getNewest(): Promise<PlaylistRecord | undefined> {
    const user = await storedUser();
    if (!user) return undefined;
    const details = await new ZembloSDK().getContentDetails(`v-${this.appId}-${ID}`, user._id, 0, NEWEST);
    const playlist = details?.recommendations?.playlist;
    // A service that doesn't know the list may answer with any other, even under this name: each title has to say that it is kept.
    if (playlist?._id !== ID || !playlist.content.every(({ isAddedToWatchLater }) => isAddedToWatchLater)) return undefined;
    // From here on the list itself tells, and a title that leaves it must not say otherwise.
    const content = playlist.content.map(({ isAddedToWatchLater: _told, ...title }) => title);
    return { ...(await knownConfiguration())?.defaultPlaylists?.watchLater, ...playlist, content };
  }

  getWatchLaterPlaylist = () => this.readList('playlist');
  getSavedReels = () => this.readList('saved-reels');
}
