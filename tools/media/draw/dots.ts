/*
 * Covers the sheet with staggered rows of dots, each sized by what strength returns for its place.
 */
import type { Sheet } from './sheet';

/** Printed dots that grow towards one corner. */
export function dots(p: Sheet, colour: string, size: number, strength: (across: number, down: number) => number): void {
  p.g.fillStyle = colour;
  const gap = p.u * size;
  for (let row = 0; row * gap * 0.86 < p.h + gap; row += 1) {
    for (let column = 0; column * gap < p.w + gap; column += 1) {
      const x = column * gap + (row % 2) * gap * 0.5;
      const y = row * gap * 0.86;
      // At full strength the radius passes half the gap, so neighbouring dots run together.
      const radius = gap * 0.62 * Math.min(1, Math.max(0, strength(x / p.w, y / p.h)));
      if (radius < 0.4) continue;
      p.g.beginPath();
      p.g.arc(x, y, radius, 0, Math.PI * 2);
      p.g.fill();
    }
  }
}
