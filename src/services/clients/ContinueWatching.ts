import { outbox } from '../outbox';
import type { ContentRecord } from '../records';
import { storedUser } from '../store/session';
import { ViewerList } from './ViewerList';

/** What the user began, each item with the place where it was left. */
export class ContinueWatching extends ViewerList {
  constructor() {
    super('ott/continue-watching');
  }

  /**
   * Whether the back end knows the place now; if not, it will when there is a connection again, or when a viewer whose
   * session has ended is back: `awaitedId` names them. Nothing when nobody is signed in.
   */
  async add(video: ContentRecord, seasonId = '', seriesId = '', awaitedId?: string): Promise<boolean | undefined> {
    const ownerId = (await storedUser())?._id ?? awaitedId;
    if (!ownerId) return undefined;
    return outbox.postFor(ownerId, `place in ${video._id}`, this.xresource, this.entry(ownerId, video, { seasonId, seriesId }));
  }

  deleteContinueWatching = (video: ContentRecord) => this.removeEntry(video, 'Single Video from continue-watching not deleted!');
  getContinueWatchingPlaylist = () => this.readList('playlist');
}
