/*
 * Moves a faked clock forward and checks that each channel with videos has a programme running at
 * that moment, by the channel's own time zone.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { clockAt, statusOf } from '../../src/media/guide/guideTime';
import type { EpgChannelRecord } from '../../src/services/records';
import { guide } from '../catalogue/guide';
import type { Call } from '../http/call';
import { epg } from './epg';

afterEach(() => void vi.useRealTimers());

it('has something on everywhere, however long the demo has been running', async () => {
  // The guide is built once, before the clock moves, so later passes see the same records grown
  // older.
  const call = { state: { records: { epg: guide() } } } as unknown as Call;
  for (const days of [0, 0.7, 20]) {
    // The steps add up, since Date.now() is already faked on later passes: the clock stands at 0,
    // 0.7 and then 20.7 days.
    vi.useFakeTimers({ toFake: ['Date'], now: Date.now() + days * 86400000 });
    const channels = (await epg['GET epg/program']!(call)) as EpgChannelRecord[];
    const silent = channels.filter(
      ({ videos, timezone }) => videos.length && !videos.some((each) => statusOf(each, clockAt(Date.now(), timezone)) === 'NOW'),
    );
    expect(silent.map(({ title }) => title)).toEqual([]);
  }
});
