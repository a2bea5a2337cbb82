/*
 * Paints a strip of the sheet as side-by-side folds, each a dark base under a dark-light-dark
 * gradient whose highlight varies with p.random.
 */
import { faint } from './light';
import type { Sheet } from './sheet';

/** Heavy cloth that hangs in folds between two places across. */
export function curtain(p: Sheet, from: number, to: number, dark: string, light: string, gather = 0): void {
  const folds = Math.round(((to - from) * p.w) / (p.u * 5));
  for (let at = 0; at < folds; at += 1) {
    const left = p.w * (from + ((to - from) * at) / folds);
    // The extra pixel overlaps the next fold, which hides seams between them.
    const right = p.w * (from + ((to - from) * (at + 1)) / folds) + 1;
    const fill = p.g.createLinearGradient(left, 0, right, 0);
    const bright = 0.6 + p.random() * 0.4;
    fill.addColorStop(0, dark);
    fill.addColorStop(0.35 + p.random() * 0.2, faint(light, bright));
    fill.addColorStop(1, dark);
    p.g.fillStyle = dark;
    p.g.fillRect(left, 0, right - left, p.h);
    p.g.fillStyle = fill;
    // With gather 0.1 and 10 folds, the hems shift from -0.05 to 0.04 of p.w; the tops stay put.
    const drift = gather * p.w * (at / folds - 0.5);
    p.g.beginPath();
    p.g.moveTo(left, 0);
    p.g.bezierCurveTo(left, p.h * 0.4, left + drift, p.h * 0.6, left + drift, p.h);
    p.g.lineTo(right + drift, p.h);
    p.g.bezierCurveTo(right + drift, p.h * 0.6, right, p.h * 0.4, right, 0);
    p.g.fill();
  }
}
