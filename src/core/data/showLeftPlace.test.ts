/*
 * Fills the cache with a series and another record, leaves an item at second 40, and looks at
 * which records were marked. The key decides: "e-e2-s1-r" marks episode e2 and its series r,
 * "v-e2-x" names no series and marks e2 alone.
 */
import { expect, it } from 'vitest';
import { queryClient } from './client';
import { contentDetails, shownContent } from './contentDetails';
import { showLeftPlace } from './showLeftPlace';
import { readRecord } from './useRecord';

/**
 * Marks go into copies, so each case starts from this page unmarked.
 */
const page = {
  content: { _id: 'r', title: 'Two Rivers', episodeId: 'e1', seasons: [{ _id: 's1', content: [{ _id: 'e1' }, { _id: 'e2' }] }] },
};

it.each([
  [
    'a series goes on with the episode that was left, and that where it was',
    'e-e2-s1-r',
    { currentTime: 40, episodeId: 'e2', seasonId: 's1' },
    { _id: 'e2', currentTime: 40 },
  ],
  ['a film has no series', 'v-e2-x', { episodeId: 'e1' }, { _id: 'e2', currentTime: 40 }],
  ['somewhere else nothing changes', 'v-other-x', { episodeId: 'e1' }, { _id: 'e2' }],
])('%s', async (_what, key, series, episode) => {
  await readRecord({ ...contentDetails('s-r'), read: async () => page as never });
  // It has the id of the episode but does not ask to show places, so it must stay as it was.
  await readRecord({ key: ['likes', 'e2'], read: async () => ({ _id: 'e2' }) });
  showLeftPlace(key, 40);
  const { seasons, ...shown } = shownContent('s-r') as unknown as typeof page.content;
  expect(shown).toEqual({ _id: 'r', title: 'Two Rivers', ...series });
  expect(seasons[0]!.content).toEqual([{ _id: 'e1' }, episode]);
  expect(queryClient.getQueryData(['likes', 'e2'])).toEqual({ _id: 'e2' });
});
