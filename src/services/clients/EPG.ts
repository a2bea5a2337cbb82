import { confirmed, listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import type { EpgChannelRecord, ResponseEnvelope } from '../records';

/** The programme guide. */
export class EPG extends SDK {
  constructor() {
    super('epg');
  }

  /** One page of the guide, and how many channels there are in all. */
  async getEpgChannelsVideos(pageNumber = 0, pageSize = 20): Promise<{ data: EpgChannelRecord[]; count: number }> {
    const request = { path: 'program/all-videos', query: { pageSize, pageNumber } };
    const { data, count } = confirmed(await this.request<ResponseEnvelope<EpgChannelRecord[]>>(request));
    return data ? { data, count: count ?? data.length } : { data: [], count: 0 };
  }

  getEpgChannels = async () => listOf(await this.read<EpgChannelRecord[]>({ path: 'program' }));
}
