/*
 * Follows the search for the next episode from the lists at hand to the next page of the season
 * and then to the next season, with one page answered by the mocked back end.
 */
import { expect, it } from 'vitest';
import { answerWith } from '../../../tests/unit/backEnd';
import type { ContentRecord, SeriesRecord } from '../../services/records';
import { nextEpisode } from './nextEpisode';

const episodes = (...ids: string[]) => ids.map((_id) => ({ _id }) as ContentRecord);
const season = (_id: string, totalEpisodes: number, ...ids: string[]) => ({ _id, totalEpisodes, content: episodes(...ids) });
/**
 * The first season counts four episodes but holds two, so after "b" a further page is asked for.
 * The last one is empty, so nothing follows "e".
 */
const series = { _id: 'series', seasons: [season('s1', 4, 'a', 'b'), season('s2', 1, 'e'), season('s3', 0)] } as unknown as SeriesRecord;

// With "d" at hand in fourth place the count equals the season's total of 4, so the search moves
// on to "e" in "s2". An id found in neither list ends it at once.
it.each([
  ['in its season', 'a', 's1', [], series, ['b', 's1']],
  ['on the next page of its season', 'b', 's1', [], series, ['c', 's1']],
  ['among those that were loaded beside it', 'c', 's1', episodes('b', 'c', 'd'), series, ['d', 's1']],
  ['in the next season', 'd', 's1', episodes('a', 'b', 'c', 'd'), series, ['e', 's2']],
  ['nowhere, before a season without any', 'e', 's2', [], series, undefined],
  ['nowhere, where its place is not known', 'x', 's1', [], series, undefined],
  ['among those at hand without a series', 'a', 's1', episodes('a', 'b'), undefined, ['b', 's1']],
  ['nowhere at their end', 'b', 's1', episodes('a', 'b'), undefined, undefined],
])('the next episode is found %s', async (_where, id, seasonId, atHand, of, expected) => {
  await answerWith({ 'GET series/v2/series/seasons/s1': { content: episodes('c') } });
  const next = await nextEpisode({ id, seasonId }, atHand, of);
  expect(next && [next.item._id, next.seasonId]).toEqual(expected);
});
