import { expect, it } from 'vitest';
import type { ContentRecord } from '../../services/records';
import { episodesOf } from './episodePages';
import { watchedShare } from './watchedShare';

const episodes = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_none, index) => ({ _id: `E${from + index}` }) as ContentRecord);

it.each([
  ['five of twelve', 5, 12, [], undefined, [5, true, false, 1]],
  ['ten', 5, 12, episodes(6, 10), undefined, [10, true, false, 2]],
  ['all', 5, 12, episodes(6, 12), undefined, [12, false, true, 2]],
  ['five again, with the rest still here', 5, 12, episodes(6, 12), 5, [5, true, false, undefined]],
  ['a page that overlaps what was delivered', 7, 12, episodes(6, 10), undefined, [10, true, false, 2]],
  ['a short season', 5, 5, [], undefined, [5, false, false, 1]],
  ['a season that came whole', 7, 7, [], undefined, [7, false, true, 1]],
  ['a season of unknown length', 3, undefined, [], undefined, [3, false, false, 0]],
])('%s', (_name, delivered, totalEpisodes, more, limit, expected) => {
  const seen = episodesOf({ content: episodes(1, delivered), totalEpisodes }, { more, limit });
  expect([seen.episodes.length, seen.hasMore, seen.hasLess, seen.nextPage]).toEqual(expected);
});

it.each([
  [{ currentTime: 29, videoMetadata: { duration: 60 } }, undefined],
  [{ currentTime: 30, videoMetadata: { duration: 60 } }, 0.5],
  [{ currentTime: 90, videoMetadata: { duration: 60 } }, 1],
  [{ currentTime: 90 }, undefined],
])('%j has a progress of %d', (episode, share) => expect(watchedShare(episode)).toBe(share));
