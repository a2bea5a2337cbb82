/*
 * Each row gives a route and perhaps a title of the catalogue, and names the three tags that show
 * which source `metaTags` chose: the route's own entry, the item or home's entry.
 */
import { expect, it } from 'vitest';
import type { ContentRecord } from '../services/records';
import { metaTags } from './metaTags';

/**
 * The empty entry for packages counts as found. It keeps home's words out, and the title falls
 * back to the app's name.
 */
const configuration = {
  appName: 'Lumen',
  seoConfig: { home: { title: 'Films', description: 'All of them' }, myList: { description: 'Kept' }, packages: {} },
};
const film = { _id: 'x', title: 'Rain', description: 'It rains.', horizontalThumbnail: '/rain' } as ContentRecord;

it.each([
  ['home', undefined, ['Films', 'All of them', undefined]],
  ['search', undefined, ['Films', 'All of them', undefined]],
  ['my-list', undefined, ['Lumen', 'Kept', undefined]],
  ['packages', undefined, ['Lumen', undefined, undefined]],
  ['content', film, ['Rain', 'It rains.', '/rain']],
  ['content', { ...film, isNews: true, newsSummary: 'Wet.' }, ['Rain', 'Wet.', '/rain']],
])('the head of the page %s', (route, item, expected) => {
  const tags = metaTags(route, configuration, item);
  const said = (wanted: string) => tags.find(({ name }) => name === wanted)?.content;
  expect(['og:title', 'og:description', 'og:image'].map(said)).toEqual(expected);
  // The set drops repeated names, so ten tags with one name twice would give nine.
  expect(new Set(tags.map(({ name }) => name)).size).toBe(10);
});
