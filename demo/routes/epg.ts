import type { EpgChannelRecord } from '../../src/services/records';
import type { Call } from '../http/call';
import { counted } from '../http/reply';
import type { Routes } from '../http/router';

function guide({ state }: Call): EpgChannelRecord[] {
  return state.records.epg.map((channel) => ({ playerUrl: `/embed6?channel=${channel._id}`, ...channel }));
}

export const epg: Routes = {
  'GET epg/program': guide,
  'GET epg/program/all-videos': (call) => {
    const channels = guide(call);
    return counted(call.page(channels, 'pageNumber', 'pageSize', 20), channels.length);
  },
};
