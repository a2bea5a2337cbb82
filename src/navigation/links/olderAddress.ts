import type { Route } from '../routes';
import { variableParts } from './addressParams';

type Row = Pick<Route, 'name' | 'path'>;

/**
 * Links that were shared before carry in their query what is a part of the path today: "/content?title=a&id=b"
 * is "/content/a/b". Any other address comes back as it is.
 */
export function olderAddress(address: string, rows: readonly Row[]): string {
  const [path = '', query = ''] = address.split('?');
  const name = path.replace(/^\/|\/$/g, '');
  const parts = variableParts(rows.find((row) => row.path?.startsWith(`${name}/:`))?.path ?? '');
  const given = new URLSearchParams(query);
  if (!name || !parts.some((part) => part.name === 'id') || !given.get('id')) return address;

  const filled = parts.map((part) => encodeURIComponent(given.get(part.name) || '-'));
  for (const part of parts) given.delete(part.name);
  return [`/${[name, ...filled].join('/')}`, given.toString()].filter(Boolean).join('?');
}
