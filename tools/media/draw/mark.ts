/*
 * Paints the app's mark from three filled shapes laid out in a 100 by 100 square, which is scaled
 * to `size` and centred on x, y. `arrived` drives the opening movement: each shape slides in from
 * its own `from` offset while it fades in, and at 1 they all stand in place.
 */
import { layer, type Sheet } from './sheet';

const folds: { points: [number, number][]; from: [number, number]; colours: [string, string] }[] = [
  { points: [[16, 24], [32, 24], [50, 56], [50, 84]], from: [-46, -18], colours: ['#d8364a', '#8f1c3c'] },
  { points: [[84, 24], [68, 24], [50, 56], [50, 84]], from: [46, -18], colours: ['#ff7a3d', '#d93a35'] },
  { points: [[38.5, 24], [61.5, 24], [50, 45]], from: [0, -40], colours: ['#ffe0a3', '#ffb347'] },
];

/** The app's mark: two folds that make a V, and the play sign between them. At `arrived` 0 the pieces are still apart. */
export function drawMark(p: Sheet, x: number, y: number, size: number, arrived = 1): void {
  folds.forEach(({ points, from, colours }, index) => {
    // The shapes start one after another: at `arrived` 0.5 they stand at 0.75, 0.5 and 0.25, and
    // they finish at two thirds, five sixths and 1.
    const own = Math.min(1, Math.max(0, arrived * 1.5 - index * 0.25));
    if (own === 0) return;
    const left = 1 - (1 - own) ** 3;
    layer(p, { globalAlpha: Math.min(1, own * 1.6) }, () => {
      p.g.translate(x - size / 2, y - size / 2);
      p.g.scale(size / 100, size / 100);
      p.g.translate(from[0] * (1 - left), from[1] * (1 - left));
      const fill = p.g.createLinearGradient(50, 20, 50, 84);
      fill.addColorStop(0, colours[0]);
      fill.addColorStop(1, colours[1]);
      p.g.fillStyle = fill;
      p.g.strokeStyle = fill;
      p.g.lineWidth = 2.4;
      p.g.lineJoin = 'round';
      p.g.beginPath();
      points.forEach(([px, py]) => p.g.lineTo(px, py));
      p.g.closePath();
      p.g.fill();
      p.g.stroke();
    });
  });
}
