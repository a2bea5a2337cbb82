import { confirmed } from '../base/reply';
import type { ContentRecord } from '../records';
import { ViewerList } from './ViewerList';

/** What the user saved for later, reels in a list of their own. */
export class WatchLater extends ViewerList {
  constructor() {
    super('ott/watch-later');
  }

  async add(video: ContentRecord): Promise<unknown> {
    const entry = await this.entryFor(video, { isSavedReel: Boolean(video.isReel) });
    return entry && confirmed(await this.request(entry));
  }

  deleteWatchLater = (video: ContentRecord) => this.removeEntry(video, 'Single Video from watchlater not deleted!');
  getWatchLaterPlaylist = () => this.readList('playlist');
  getSavedReels = () => this.readList('saved-reels');
}
