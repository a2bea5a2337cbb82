/*
 * Reads the programme guide, either one page with a total or the channels as a plain list. The
 * paged call throws on a refusal.
 */
import { confirmed, listOf } from '../base/reply';
import { SDK } from '../base/SDK';
import type { EpgChannelRecord, ResponseEnvelope } from '../records';
import { guideChannel } from '../records/playlists';
import { list, number } from '../records/readers';

/** The programme guide. */
export class EPG extends SDK {
  constructor() {
    super('epg');
  }

  /** One page of the guide, and how many channels there are in all. */
  async getEpgChannelsVideos(pageNumber = 0, pageSize = 20): Promise<{ data: EpgChannelRecord[]; count: number }> {
    const request = { path: 'program/all-videos', query: { pageSize, pageNumber } };
    // `request` rather than `read`, because the count stands beside the data in the envelope.
    const reply = confirmed(await this.request<ResponseEnvelope>(request));
    const data = list(guideChannel)(reply.data) ?? [];
    // Without a readable count the page's own length serves: 12 channels give 12.
    return { data, count: number(reply.count) ?? data.length };
  }

  getEpgChannels = async () => listOf(await this.read({ path: 'program' }, list(guideChannel)));
}
