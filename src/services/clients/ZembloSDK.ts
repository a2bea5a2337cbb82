import { SDK } from '../base/SDK';
import type { ChannelRecord, ConfigurationRecord } from '../records';
import { readChannel } from './Channel';
import { readContentDetails } from './readContentDetails';

/** The content service: a channel with all its rows, an item with all that its page shows. */
export class ZembloSDK extends SDK {
  constructor() {
    super('zemblo');
  }

  /** An empty record when the back end has no such channel. `_count` is what callers would show at once. */
  async getChannelById(
    id: string,
    delta = 0,
    _count?: number,
    configuration?: ConfigurationRecord | null,
  ): Promise<Partial<ChannelRecord>> {
    return (await readChannel(this, ['channels', id], delta, configuration)) ?? {};
  }

  getContentDetails = (key: string, userId = '', pageNumber = 0, pageSize = 30) =>
    readContentDetails(this, ['drives', 'videos'], key, userId, pageNumber, pageSize).catch((error) => {
      console.error('Error while getting Zemblo content details: ', error);
      throw error;
    });
}
