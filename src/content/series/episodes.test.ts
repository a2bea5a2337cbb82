/*
 * Checks the plain arithmetic behind the episode list: how many show with which offers, and what
 * share of one was watched.
 */
import { expect, it, vi } from 'vitest';
import { shownEpisodes } from './useEpisodes';
import { watchedShare } from './watchedShare';

// The same operations without the container, which needs a device.
vi.mock('@react-navigation/native', () => import('@react-navigation/core'));

// The numbers are the episodes here, the season's total and the limit; expected holds shown,
// hasMore and hasLess.
it.each([
  ['five of twelve', 5, 12, undefined, [5, true, false]],
  ['all', 12, 12, undefined, [12, false, true]],
  ['five again, with the rest still here', 12, 12, 5, [5, true, false]],
  ['a short season', 5, 5, undefined, [5, false, false]],
  ['a season that came whole', 7, 7, undefined, [7, false, true]],
  ['a season of unknown length', 3, undefined, undefined, [3, false, false]],
])('%s', (_name, here, total, limit, expected) => {
  const { shown, hasMore, hasLess } = shownEpisodes(here, total, limit);
  expect([shown, hasMore, hasLess]).toEqual(expected);
});

// The share begins at 30 seconds, is held at 1 when 90 of 60 were seen, and needs a duration.
it.each([
  [{ currentTime: 29, videoMetadata: { duration: 60 } }, undefined],
  [{ currentTime: 30, videoMetadata: { duration: 60 } }, 0.5],
  [{ currentTime: 90, videoMetadata: { duration: 60 } }, 1],
  [{ currentTime: 90 }, undefined],
])('%j has a progress of %d', (episode, share) => expect(watchedShare(episode)).toBe(share));
