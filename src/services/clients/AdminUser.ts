/*
 * Reads one creator together with a page of their videos; pages count from 0.
 */
import { SDK } from '../base/SDK';
import { creator } from '../records/playlists';

export class AdminUser extends SDK {
  constructor() {
    super('users');
  }

  getCreator = (id: string, page = 0, pageSize = 30) =>
    this.read({ path: ['creator', id], query: { videos: true, page, pageSize } }, creator);
}
