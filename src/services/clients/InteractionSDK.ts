/*
 * Reads what users have left on one item and hands it back as a list.
 */
import { listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import type { InteractionRecord } from '../records';
import { interaction } from '../records/people';
import { list } from '../records/readers';

/** Each user's like, rating and comment on an item, together. */
export class InteractionSDK extends SDK {
  constructor() {
    super('zemblo');
  }

  async getInteraction(videoId: string): Promise<InteractionRecord[]> {
    // The id ends the path, so an empty one is refused before a request is made.
    if (!videoId) throw new Error('videoId is required but not provided');
    return listOf(await this.read({ path: ['content', 'interaction', videoId] }, list(interaction)));
  }
}
