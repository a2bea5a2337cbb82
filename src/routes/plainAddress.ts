import { variableParts } from './addressParams';
import { RouteNames } from './RouteNames';
import { ROUTES } from './routes';

const FORMS = Object.values(ROUTES).flatMap(({ path }) => (path && !path.startsWith(':') ? [path] : []));
/** Some of them are written with capitals. */
const WORDS = new Map(FORMS.map((form) => form.split('/')[0]!).map((word) => [word.toLowerCase(), word]));
/** Home has the bare domain for its address. */
const HOME = /^(home|index\.\w+)$/i;
/** "v-64b0-64b1": what a content key looks like. */
const KEY = /^[a-z]-\w/i;

/**
 * An address as the app itself writes it. People type capitals and a slash too many, and links that were shared before
 * carry in their query what is a part of the path today: "/content?title=a&id=b" is "/content/a/b".
 */
export function plainAddress(address: string): string {
  const [, path = '', query = ''] = /^([^?]*)\??(.*)$/s.exec(address)!;
  const [first = '', ...rest] = path.split('/').filter(Boolean);
  if (!rest.length && HOME.test(first)) return query ? `/?${query}` : '/';

  const word = WORDS.get(first.toLowerCase()) ?? first;
  const given = new URLSearchParams(query);
  const form = FORMS.find((form) => form.startsWith(`${word}/:`)) ?? '';
  // Of a title without Latin letters, such links have nothing: "/content//v-1-2".
  const isUntitled = rest.length === 1 && KEY.test(rest[0]!) && form.includes('/:title/:id');
  const words = isUntitled ? [word, '-', ...rest] : [word, ...rest];
  const parts = rest.length ? [] : variableParts(form);
  // A title alone names nothing.
  if (parts.some(({ name }) => name !== 'title' && given.get(name))) {
    words.push(...parts.map(({ name }) => encodeURIComponent(given.get(name) || '-')));
    for (const { name } of parts) given.delete(name);
  }
  // What people try who know other search pages.
  const sought = word === RouteNames.SEARCH && given.get('q');
  if (sought) {
    given.delete('q');
    given.set('SearchedText', sought);
  }
  return [`/${words.join('/')}`, given.toString()].filter(Boolean).join('?');
}
