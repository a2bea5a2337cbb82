import { bodyOf } from '../base/reply';
import { SDK, type SDKRequest } from '../base/SDK';
import type { ContentRecord, PlaylistRecord } from '../records';
import { playlist } from '../records/playlists';
import { storedUser } from '../store/session';

/**
 * A list that the signed-in user fills. Its service answers without an envelope. Nothing is sent while
 * nobody is signed in.
 */
export class ViewerList extends SDK {
  /** The request that puts an item into somebody's list. */
  protected entry = (userId: string, video: ContentRecord, more: object): SDKRequest => ({
    verb: 'post',
    body: { userId, video, appId: video.appId, videoId: video._id, status: 1, ...more },
  });

  protected async removeEntry(video: ContentRecord, failure: string): Promise<unknown> {
    const user = await storedUser();
    if (!user) return undefined;
    const reply = bodyOf(await this.request({ verb: 'delete', path: [user._id, 'video', video._id] }));
    if (reply === undefined) throw new Error(failure);
    return reply;
  }

  /** Nothing when the back end refused, so that a reader can tell this from an empty list. */
  async readList(name: string): Promise<PlaylistRecord | undefined> {
    const user = await storedUser();
    return user ? playlist(bodyOf(await this.request({ path: [user._id, name] }))) : undefined;
  }
}
