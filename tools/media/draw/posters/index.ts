/*
 * Merges nine groups into one look-up by key; where two groups share a key the later spread wins,
 * so covers overrides the rest. It is also exported by itself.
 */
import { adventure } from './adventure';
import { comedy } from './comedy';
import { covers } from './covers';
import { documentary } from './documentary';
import { drama } from './drama';
import { family } from './family';
import type { Poster } from './poster';
import { scienceFiction } from './scienceFiction';
import { series } from './series';
import { thriller } from './thriller';

export { covers };

export const posters: Record<string, Poster> = {
  ...drama,
  ...thriller,
  ...scienceFiction,
  ...comedy,
  ...family,
  ...documentary,
  ...adventure,
  ...series,
  ...covers,
};
