/*
 * Builds a cloudlike tuft from five overlapping discs of one colour, with offsets and radii scaled
 * by size.
 */
import { disc } from './light';
import type { Sheet } from './sheet';

export function puff(p: Sheet, x: number, y: number, size: number, colour: string): void {
  for (const [dx, dy, r] of [[-1, 0, 0.55], [-0.45, -0.35, 0.65], [0.25, -0.5, 0.8], [0.9, -0.1, 0.6], [0.1, 0.1, 0.7]] as const) disc(p, x + dx * size, y + dy * size, r * size, colour);
}
