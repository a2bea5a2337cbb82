/*
 * Checks the query that a film search sends, down to its exact set of keys.
 */
import { expect, it } from 'vitest';
import { answerWith } from '../../tests/unit/backEnd';
import { SearchService } from './SearchService';

/**
 * Numbers and flags are strings here, as a URL carries them; the blanks are gone and the brackets
 * escaped.
 */
const FILMS = { search: 'best of \\(2024\\)', consumer: 'app', videos: 'true', pageSize: '18', pageNum: '0', appId: 'app' };
it.each([
  ['what was typed, and no pattern', {}, FILMS],
  ['a page further on', { page: 2 }, { ...FILMS, pageNum: '2' }],
  ['only what belongs to a genre', { isGenre: true }, { ...FILMS, genres: FILMS.search }],
])('a search asks for %s', async (_what, options, query) => {
  const sent = await answerWith({ 'GET drives': [{ _id: 'f1', title: 'Rain' }] });
  expect(await SearchService.readPage(' best of (2024) ', 'videos', options)).toMatchObject([{ title: 'Rain' }]);
  // Without a word everything would be found.
  expect(await SearchService.readPage('  ', 'videos', options)).toEqual([]);
  // A single request in the list also proves that the blank text sent none.
  expect(sent).toMatchObject([{ name: 'GET drives', query }]);
  // `toMatchObject` lets extra keys pass, so a stray `genres` would only show here.
  expect(Object.keys(sent[0]!.query).sort()).toEqual(Object.keys(query).sort());
});
