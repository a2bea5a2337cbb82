import type { ContentRecord } from '../records';
import { ViewerList } from './ViewerList';

/** What the user began, each item with the place where it was left. */
export class ContinueWatching extends ViewerList {
  constructor() {
    super('ott/continue-watching');
  }

  add = (video: ContentRecord, seasonId = '', seriesId = '') => this.addEntry(video, { seasonId, seriesId });
  deleteContinueWatching = (video: ContentRecord) =>
    this.removeEntry(video, 'Single Video from continue-watching not deleted!');
  getContinueWatchingPlaylist = () => this.readList('playlist');
}
