/*
 * Checks which item follows an ended one, for films in a list and for episodes of a series, and
 * how the key of the next episode is built. Plain records are passed in and the ids of the results
 * compared.
 */
import { expect, it } from 'vitest';
import type { ContentRecord } from '../../services/records';
import { nextEpisodeKey, nextItem } from './nextItem';

/**
 * The title repeats the id, so a failed comparison is easy to read.
 */
const item = (_id: string, more: Partial<ContentRecord> = {}) => ({ _id, title: _id, ...more }) as ContentRecord;
const listOf = (...content: ContentRecord[]) => ({ playlist: { _id: 'p', name: 'List', content } });
const series = { _id: 'S', title: 'Series', seasons: ['S1', 'S2'].map((_id) => ({ _id, content: [item(`first of ${_id}`)] })) };

/**
 * Here the first season itself names its second episode, which the series above does not.
 */
const longer = { ...series, seasons: [{ _id: 'S1', content: [item('first of S1'), item('second of S1')] }, series.seasons[1]] };

// For a film, the position found plus one is the answer: the last of two gives index 2 and so
// nothing, while a film not found gives -1 + 1 = 0, the first entry.
it.each([
  ['the next film', 'v-a-p', 'a', listOf(item('a'), item('b')), undefined, 'b'],
  ['nothing after the last', 'v-b-p', 'b', listOf(item('a'), item('b')), undefined, undefined],
  ['the first, for a film that is not in the list', 'v-x-p', 'x', listOf(item('a'), item('b')), undefined, 'a'],
  ['what stands after the series of the film', 'v-x-p', 'x', listOf(item('s', { videos: ['w', 'x'] }), item('b')), undefined, 'b'],
  ['the same of a series that names them', 'v-x-p', 'x', listOf(item('s', { videos: [item('w'), item('x')] }), item('b')), undefined, 'b'],
  ['the next episode', 'e-E1-S1-S-p', 'E1', listOf(item('E1'), item('E2')), series, 'E2'],
  ['the next season', 'e-E2-S1-S-p', 'E2', listOf(item('E1'), item('E2')), series, 'first of S2'],
  ['nothing after the last season', 'e-E2-S2-S-p', 'E2', listOf(item('E1'), item('E2')), series, undefined],
  ['nothing after a season that the series does not show', 'e-E2-S9-S-p', 'E2', listOf(item('E1'), item('E2')), series, undefined],
  ['nothing without a list', 'v-a-p', 'a', undefined, undefined, undefined],
  ['no other season where only that list is missing', 'e-E1-S1-S-p', 'E1', undefined, series, undefined],
  ['the next episode that only the series knows', 'e-first of S1-S1-S-p', 'first of S1', undefined, longer, 'second of S1'],
] as const)('offers %s', async (_name, key, id, recommendations, series, expected) => {
  const next = await nextItem({ key, content: item(id), recommendations, series } as unknown as Parameters<typeof nextItem>[0]);
  expect(next?.item._id).toBe(expected);
});

it('keeps the rest of the key', () => {
  // Without a season id just the second field changes; with one, the third does too.
  expect(nextEpisodeKey('e-E1-S1-P-Q', { item: item('E2') })).toBe('e-E2-S1-P-Q');
  expect(nextEpisodeKey('e-E1-S1-P-Q', { item: item('E7'), seasonId: 'S2' })).toBe('e-E7-S2-P-Q');
});
