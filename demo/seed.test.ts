/*
 * Checks both seeds, the first records and the large customer's, with the same three tests. Ids
 * must be unique and well formed, references must lead to a record, and media paths must lead to a
 * file.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, it } from 'vitest';
import { seed as makeSeed } from './catalogue';
import { large } from './large';

describe.each([
  ['the first records', makeSeed],
  ['those of a large customer', large.seed],
])('%s', (_name, make) => {
  const seed = make();
  // Only lists whose first record has an `_id` take part. Plain texts, single records and empty
  // lists fall out.
  const collections = Object.entries(seed).filter(([, records]) => Array.isArray(records) && records[0]?._id);
  // All ids go into one set, so the test below proves that a named record exists, not that it is
  // of the right kind.
  const known = new Set(collections.flatMap(([, records]) => (records as { _id: string }[]).map(({ _id }) => _id)));

  it('have ids of their own', () => {
    for (const [name, records] of collections) {
      const ids = (records as { _id: string }[]).map(({ _id }) => _id);
      // A set drops repeats, so a smaller size means that an id occurs twice in this collection.
      expect(new Set(ids).size, name).toBe(ids.length);
      expect(
        ids.filter((id) => !/^[0-9a-f]{24}(_cw)?$/.test(id)),
        name,
      ).toEqual([]);
    }
  });

  it('name only records that are there', () => {
    const named = [
      ...seed.channels.flatMap((channel) => [
        ...channel.playlists,
        ...(channel.languages ?? []),
        ...(channel.switchers ?? []),
        ...(channel.cities ?? []),
      ]),
      ...seed.playlists.flatMap(({ content }) => content),
      ...seed.series.flatMap(({ seasons, casts = [] }) => [...seasons.flatMap(({ content }) => content), ...casts]),
      ...seed.content.flatMap(({ casts = [], content = [], packageIds = [], creatorId = [] }) => [
        ...casts,
        ...packageIds,
        ...content.filter((part) => typeof part === 'string'),
        ...[creatorId].flat(),
      ]),
      ...seed.users.flatMap(({ packages = [], watchLater = [], continueWatching = [] }) => [
        ...packages.map(({ pkgId }) => pkgId),
        ...watchLater,
        ...continueWatching.map(({ videoId }) => videoId),
      ]),
      ...seed.mostSearched,
    ];
    // Comparing with an empty list makes a failure print the ids that lead nowhere.
    expect(named.filter((id) => !known.has(id))).toEqual([]);
  });

  it('show only pictures and clips that are there', () => {
    // Searching the JSON finds paths at any depth. "/w:300/plain/media/a.webp?x=1" yields
    // "/media/a.webp": the resizing prefix and the query are left off.
    const paths = Array.from(JSON.stringify(seed).matchAll(/"(?:\/w:\d+\/plain)?(\/media\/[^"?\\]+)/g), ([, path]) => path!);
    expect([...new Set(paths)].filter((path) => !existsSync(join(__dirname, 'media/files', path.slice('/media/'.length))))).toEqual([]);
  });
});
