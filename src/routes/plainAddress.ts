import { variableParts } from './addressParams';
import { RouteNames } from './RouteNames';
import { ROUTES } from './routes';

const FORMS = Object.values(ROUTES).flatMap(({ path }) => (path && !path.startsWith(':') ? [path] : []));
/** Some of them are written with capitals. */
const WORDS = new Map(FORMS.map((form) => form.split('/')[0]!).map((word) => [word.toLowerCase(), word]));
/** Home has the bare domain for its address. */
const HOME = /^(home|index\.\w+)$/i;

/**
 * An address as the app itself writes it. People type capitals and a slash too many, and links that were shared before
 * carry in their query what is a part of the path today: "/content?title=a&id=b" is "/content/a/b".
 */
export function plainAddress(address: string): string {
  const [, path = '', query = ''] = /^([^?]*)\??(.*)$/s.exec(address)!;
  const [first = '', ...rest] = path.split('/').filter(Boolean);
  if (!rest.length && HOME.test(first)) return query ? `/?${query}` : '/';

  const word = WORDS.get(first.toLowerCase()) ?? first;
  const words = [word, ...rest];
  const given = new URLSearchParams(query);
  const parts = rest.length ? [] : variableParts(FORMS.find((form) => form.startsWith(`${word}/:`)) ?? '');
  if (parts.some(({ name }) => name === 'id') && given.get('id')) {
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
