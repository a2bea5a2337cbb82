/*
 * Reads the signed-in user's watched videos as a playlist and adds videos to them. The two
 * directions fail differently: reading throws when there is nothing to show, while adding logs its
 * errors and resolves.
 */
import { bodyOf, confirmed } from '../base/reply';
import { SDK } from '../base/SDK';
import type { ContentRecord, PlaylistRecord } from '../records';
import { content } from '../records/content';
import { list, record } from '../records/readers';
import { storedUser } from '../store/session';
import { YOX } from './YOX';

const entry = record({ video: content }, 'video');

/** Everything that the user watched. The service answers without an envelope. */
export class WatchHistory extends SDK {
  constructor() {
    super('ott/watch-history');
  }

  async getWatchHistoryPlaylist(): Promise<PlaylistRecord> {
    const [user, configuration] = await Promise.all([storedUser(), new YOX().getYoxConfig()]);
    // An unreadable reply becomes an empty list here, so it ends in the same error as a history
    // without entries.
    const entries = list(entry)(bodyOf(await this.request({ path: [user?._id] }))) ?? [];
    if (!entries.length) {
      const error = new Error('No Watch history videos found');
      console.error(error.message);
      throw error;
    }
    // The configured playlist is spread first, so the name, `_id` and content given below replace
    // its own.
    return {
      ...configuration?.defaultPlaylists?.watchHistory,
      name: 'Continue watching',
      _id: 'continue_watching',
      content: entries.map(({ video }) => video),
    };
  }

  /** Never fails: a history with a gap must not disturb who is watching. */
  async addToWatchHistory(video: ContentRecord): Promise<void> {
    try {
      const user = await storedUser();
      if (!user) return;
      // `confirmed` runs inside the `try`, so what it throws about a reply is logged too and
      // doesn't reach the caller.
      confirmed(await this.request({ verb: 'put', path: [user._id, 'video', video._id], body: { video, status: 1 } }));
    } catch (error) {
      console.error('error while adding video to watch history', error);
    }
  }
}
