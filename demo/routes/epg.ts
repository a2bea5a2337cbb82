/*
 * Serves the programme guide as an endless loop. The stored programmes keep their times; each
 * request works out moved copies from the current time, so nothing has to run in between. Both
 * routes build the channels the same way, and the second returns one page of them with the total.
 */
import type { EpgChannelRecord, EpgProgramme } from '../../src/services/records';
import { wallClock } from '../catalogue/guide';
import type { Call } from '../http/call';
import { counted } from '../http/reply';
import type { Routes } from '../http/router';

const SHOWN_AFTERWARDS = 6 * 3_600_000;

/** What is long over comes again after the last one: a demo may run for weeks, and something is always on. */
function programmesOf({ videos, timezone = 'UTC' }: EpgChannelRecord): EpgProgramme[] {
  // A round lasts from the start of the first programme to the end of the last, which relies on
  // videos being stored in order of time.
  const round = Date.parse(videos?.at(-1)?.endAt ?? '') - Date.parse(videos?.[0]?.startAt ?? '');
  // Written as a negation so that NaN, which an empty list or an unreadable date gives, also
  // leaves the list as it is.
  if (!(round > 0)) return videos;
  const oldest = wallClock(timezone) - SHOWN_AFTERWARDS;
  const moved = videos.map((programme) => {
    // Rounds up to the first repeat that ends no earlier than oldest. With a round of 24 hours, a
    // programme that ended 30 hours before oldest moves by 2 rounds and ends 18 hours after it;
    // one that ended later than oldest gives a negative number and stays.
    const rounds = Math.max(0, Math.ceil((oldest - Date.parse(programme.endAt)) / round));
    const later = (time: string) => new Date(Date.parse(time) + rounds * round).toISOString();
    return rounds ? { ...programme, startAt: later(programme.startAt), endAt: later(programme.endAt) } : programme;
  });
  // The early programmes move first and then lie behind the later ones, so the order has to be
  // restored. The sort works on the new array, not on the record.
  return moved.sort((one, other) => Date.parse(one.startAt) - Date.parse(other.startAt));
}

function guide({ state }: Call): EpgChannelRecord[] {
  // The channel is spread after playerUrl, so an address of its own wins over the default; videos
  // come last and replace the stored ones.
  return state.records.epg.map((channel) => ({
    playerUrl: `/embed6?channel=${channel._id}`,
    ...channel,
    videos: programmesOf(channel),
  }));
}

export const epg: Routes = {
  'GET epg/program': guide,
  'GET epg/program/all-videos ?pageSize ?pageNumber': (call) => {
    const channels = guide(call);
    return counted(call.page(channels, 'pageNumber', 'pageSize', 20), channels.length);
  },
};
