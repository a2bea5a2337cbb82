import { use, useState } from 'react';
import { RowPlaces } from './LazyRows';

/** A row that is built anew starts at the card where it stood. */
export function useRowPlace(id: string) {
  const places = use(RowPlaces);
  const [first] = useState(() => places.get(id) ?? 0);
  return { first, keep: (index: number) => void places.set(id, index) };
}
