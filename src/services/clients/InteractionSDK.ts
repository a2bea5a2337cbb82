import type { Reply } from '../base/reply';
import { SDK } from '../base/SDK';
import type { InteractionRecord } from '../records';

/** Each user's like, rating and comment on an item, together. */
export class InteractionSDK extends SDK {
  constructor() {
    super('zemblo');
  }

  async getInteraction(videoId: string): Promise<Reply<InteractionRecord[]>> {
    if (!videoId) throw new Error('videoId is required but not provided');
    return this.request({ path: ['content', 'interaction', videoId] });
  }
}
