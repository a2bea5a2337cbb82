import { SDK } from '../base/SDK';
import type { PlaylistRecord } from '../records';

export class Trending extends SDK {
  constructor() {
    super('kesp/trendings');
  }

  getTrendingVideosPlaylist = (videoAppId: string): Promise<PlaylistRecord | undefined> =>
    this.read<PlaylistRecord>({ path: 'playlist/', query: { videoAppId } }).catch((error) => {
      console.error('error while getting the trending playlist: ', error);
      return undefined;
    });
}
