import { outbox } from '../outbox';
import type { ContentRecord } from '../records';
import { ViewerList } from './ViewerList';

/** What the user began, each item with the place where it was left. */
export class ContinueWatching extends ViewerList {
  constructor() {
    super('ott/continue-watching');
  }

  /**
   * Whether the back end knows the place now; if not, it will when there is a connection again. Nothing when nobody is
   * signed in.
   */
  async add(video: ContentRecord, seasonId = '', seriesId = ''): Promise<boolean | undefined> {
    const entry = await this.entryFor(video, { seasonId, seriesId });
    return entry && outbox.post(`place in ${video._id}`, this.xresource, entry);
  }

  deleteContinueWatching = (video: ContentRecord) => this.removeEntry(video, 'Single Video from continue-watching not deleted!');
  getContinueWatchingPlaylist = () => this.readList('playlist');
}
