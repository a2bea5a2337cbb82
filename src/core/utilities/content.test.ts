/*
 * Pins the texts that stand for an item: the key, built and read back, and the title in an
 * address.
 */
import { expect, it } from 'vitest';
import { ContentUtility } from './ContentUtility';

it('makes a key that tells what it was made of', () => {
  const { decodeContentId, getContentId, getEpisodeContentId } = ContentUtility;
  expect(getContentId('abc', 'series', 'p1')).toBe('s-abc-p1');
  expect(getContentId('abc', 'album', 'p1')).toBe('m-abc-p1');
  expect(getEpisodeContentId('e1', 's1', 'r1', 'p1')).toBe('e-e1-s1-r1-p1');
  // Of an episode a screen asks for the season.
  expect(decodeContentId('e-e1-s1-r1-p1')).toEqual({ contentType: 'episode', contentId: 'e1', playlistId: 's1' });
  // Reading loses the album: `m` is not among the decoded letters, so the kind falls back to
  // video.
  expect(decodeContentId('m-abc-p1')).toEqual({ contentType: 'video', contentId: 'abc', playlistId: 'p1' });
});

// Each space turns into its own hyphen, so three Hindi words leave two hyphens and one word leaves
// nothing. The cut to 30 characters comes last.
it.each([
  ['The Harbour: Part 2 (2024)', 'the-harbour-part-2-2024'],
  ['Two  spaces', 'two--spaces'],
  ['रात की रेल', '--'],
  ['समय', ''],
  ['A title that goes on well beyond the limit', 'a-title-that-goes-on-well-beyo'],
  [undefined, undefined],
])('calls %j in an address %j', (title, expected) => {
  expect(ContentUtility.getUrlTitle(title)).toBe(expected);
});
