import { bodyOf, confirmed } from '../base/reply';
import { SDK } from '../base/SDK';
import type { ContentRecord, PlaylistRecord } from '../records';
import { storedUser } from '../store/session';

/**
 * A list that the signed-in user fills. Its service answers without an envelope. Nothing is sent while
 * nobody is signed in.
 */
export class ViewerList extends SDK {
  protected async addEntry(video: ContentRecord, more: object): Promise<unknown> {
    const user = await storedUser();
    if (!user) return undefined;
    const body = { userId: user._id, video, appId: video.appId, videoId: video._id, status: 1, ...more };
    return confirmed(await this.request({ verb: 'post', body }));
  }

  protected async removeEntry(video: ContentRecord, failure: string): Promise<unknown> {
    const user = await storedUser();
    if (!user) return undefined;
    const reply = bodyOf(await this.request({ verb: 'delete', path: [user._id, 'video', video._id] }));
    if (reply === undefined) throw new Error(failure);
    return reply;
  }

  /** Nothing when the back end refused, so that a reader can tell this from an empty list. */
  protected async readList(name: string): Promise<PlaylistRecord | undefined> {
    const user = await storedUser();
    return user ? bodyOf(await this.request<PlaylistRecord>({ path: [user._id, name] })) : undefined;
  }
}
