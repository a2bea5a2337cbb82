/*
 * Checks how an answer of the back end becomes an audio page, and which track a key then opens.
 * Content that has tracks of its own is read as an album; otherwise the list around the track
 * makes the page. The builders below fill in the least that a record needs, and each case adds
 * what it is about.
 */
import { expect, it } from 'vitest';
import type { ContentRecord, PlaylistRecord } from '../services/records';
import { coverOf } from './coverOf';
import { previewOf, readAudio } from './queries';

const alias = { moreFromPlaylist: 'More from' };
const track = (id: string, rest: Partial<ContentRecord> = {}): ContentRecord => ({
  _id: id,
  title: id,
  type: 'video',
  isAudio: true,
  ...rest,
});
const list = (rest: Partial<PlaylistRecord>): { playlist: PlaylistRecord } => ({
  playlist: { _id: 'p1', name: 'More from Morning Ragas', content: [], ...rest },
});

it('reads an album with its tracks, and six others at most', async () => {
  // Eight albums, the open one among them: without A seven are left, and the limit of six drops H.
  const albums = [...'ABCDEFGH'].map((id) => track(id, { type: 'album' }));
  const album = track('A', { type: 'album', thumbnail: 'cover.webp', content: [track('t1', { thumbnail: 'own.webp' }), track('t2')] });
  const page = await readAudio('m-A-t2_ap', { content: album, recommendations: list({ albums }) }, alias);
  // Paid because the record has no playable.
  expect(page).toMatchObject({ title: 'A', isAlbum: true, isPaidAlbum: true });
  expect(page!.content.map(({ shareId, thumbnail }) => [shareId, thumbnail])).toEqual([
    ['m-A-t1_ap', 'cover.webp'],
    ['m-A-t2_ap', 'cover.webp'],
  ]);
  expect(page!.recommendations).toMatchObject({ name: 'You might also like' });
  expect(page!.recommendations!.content.map(({ _id }) => _id).join('')).toBe('BCDEFG');
  // The second key asks for a track p1, which the album doesn't hold, so the first is taken.
  expect([previewOf(page!, 'm-A-t2_ap'), previewOf(page!, 'm-A-p1_ap')]).toEqual([1, 0]);
});

it.each([
  ['its square picture', { thumbnail: 'square', horizontalThumbnail: 'wide' }, 'square'],
  ['the only one it has', { horizontalThumbnail: 'wide' }, 'wide'],
  ['nothing, and leaves them theirs', {}, 'own'],
])('an album gives its tracks %s', async (_what, pictures, shown) => {
  const content = track('A', { type: 'album', content: [track('t1', { thumbnail: 'own' })], ...pictures });
  const page = await readAudio('m-A-t1_ap', { content, recommendations: list({}) }, alias);
  expect(coverOf(page!.content[0]!).uri).toBe(shown);
});

// A list id that already ends in '_asp' gets no further '_ap'.
it.each([
  ['p1', 'a-t2-p1_ap'],
  ['t1_asp', 'a-t2-t1_asp'],
])('reads a track with the list %s around it', async (_id, shareId) => {
  const content = [track('t1'), track('t2', { SVOD: true, packageIds: ['gold'] })];
  const page = await readAudio('a-t2-x', { content: content[1], recommendations: list({ _id, content }) }, alias);
  // The alias and the space after it are taken off the list's name.
  expect(page).toMatchObject({ title: 'Morning Ragas', isAlbum: false, isPaidAlbum: false });
  expect(page!.content[1]).toMatchObject({ shareId, isContentPaid: true });
  expect([previewOf(page!, shareId), previewOf(page!, 'a-t99-p1_ap')]).toEqual([1, 0]);
});

it('tells what is not there from half an answer', async () => {
  // No content gives undefined, but content without its list throws.
  expect(await readAudio('a-t1-p1_ap', undefined, alias)).toBeUndefined();
  await expect(readAudio('a-t1-p1_ap', { content: track('t1') }, alias)).rejects.toThrow();
});
