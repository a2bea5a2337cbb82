import type { Title } from '../lettering';
import type { Sheet } from '../sheet';

/** One title's key art; drawn once wide and once tall. */
export interface Poster {
  paint: (p: Sheet) => void;
  title: Title;
}
