/*
 * Reads the playlist of trending videos for one app; a failed read is logged and gives undefined,
 * so callers need no catch of their own.
 */
import { SDK } from '../base/SDK';
import type { PlaylistRecord } from '../records';
import { playlist } from '../records/playlists';

export class Trending extends SDK {
  constructor() {
    super('kesp/trendings');
  }

  getTrendingVideosPlaylist = (videoAppId: string): Promise<PlaylistRecord | undefined> =>
    this.read({ path: 'playlist/', query: { videoAppId } }, playlist).catch((error) => {
      console.error('error while getting the trending playlist: ', error);
      return undefined;
    });
}
