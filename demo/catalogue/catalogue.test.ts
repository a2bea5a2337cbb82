/*
 * Builds the seed once and checks it as a whole: ids must differ across kinds, references must
 * lead to a record, and media addresses must have a file on disk.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { describe, expect, it } from 'vitest';
import { seed } from '.';

const records = seed();

describe('the catalogue', () => {
  it('names only records that exist, each under an id of its own', () => {
    const { content, series, creators, casts, packages, playlists, channels } = records;
    const titles = [...content, ...series];
    const ids = [...titles, ...creators, ...casts, ...packages, ...playlists, ...channels].map(({ _id }) => _id);
    expect(new Set(ids).size).toBe(ids.length);
    // Chapters of a book are objects with their own ids, so the filter on strings leaves them out
    // and keeps the references.
    const named = [
      ...channels.flatMap((channel) => channel.playlists),
      ...playlists.flatMap((playlist) => playlist.content),
      ...series.flatMap(({ seasons }) => seasons.flatMap((season) => season.content)),
      ...titles.flatMap((title) => [...(title.casts ?? []), ...(title.packageIds ?? []), ...(title.creatorId ? [title.creatorId] : [])]),
      ...content.flatMap((item) => (item.content ?? []).filter((part) => typeof part === 'string')),
      ...records.users.flatMap(({ watchLater = [], continueWatching = [] }) => [...watchLater, ...continueWatching.map(({ videoId }) => videoId)]),
      ...records.mostSearched,
    ];
    // Comparing with an empty list makes a failure print the lost ids themselves.
    expect(named.filter((id) => !ids.includes(id))).toEqual([]);
  });

  // Searching the serialised seed finds addresses at any depth. The count guards against a pattern
  // that matches nothing and so passes.
  it('has a file for each picture, film and song that it mentions', () => {
    const addresses = new Set(Array.from(JSON.stringify(records).matchAll(/"\/media\/([^"?]+)"/g), ([, file]) => file!));
    expect(addresses.size).toBeGreaterThan(100);
    expect([...addresses].filter((file) => !existsSync(join(__dirname, '../media/files', file)))).toEqual([]);
  });
});
