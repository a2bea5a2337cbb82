import { notFound } from './reply';

/** A part of an address in plain letters. What can't be read as such is the name of nothing. */
export function readable(part: string): string {
  try {
    return decodeURIComponent(part);
  } catch {
    throw notFound();
  }
}
