/*
 * Paints a dusk sky full of floating paper lanterns, then a ridge and a reflection below them. The
 * local lantern helper draws one lantern in page coordinates, glow first so that the paper covers
 * its middle.
 */
import { reflect, ridge } from '../../land';
import { glow, grain, ground, shade, stars } from '../../light';
import type { Poster } from '../poster';

export const lanternsForLater: Poster = {
  title: {
    lines: ['lanterns', 'for later'],
    font: 'Caveat',
    weight: 700,
    colour: '#fff3dc',
    leading: 0.4,
    below: 'MOTH & MAPLE',
    tall: { y: 0.8, width: 0.5 },
    wide: { y: 0.48, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#1a1f4a', '#3f3a78', '#8a5a8a', '#e89a80']);
    stars(p, 130, 0.6);
    const g = p.g;
    const lantern = (x: number, y: number, size: number) => {
      glow(p, x, y, size * 3, '#ffb04a', 0.65);
      // The gradient starts half a size below the centre, so the paper is brightest near its open
      // base.
      const paper = g.createRadialGradient(x, y + size * 0.5, 0, x, y, size * 1.3);
      paper.addColorStop(0, '#fff6c8');
      paper.addColorStop(0.5, '#ffc25e');
      paper.addColorStop(1, '#e8642f');
      g.fillStyle = paper;
      g.fill(new Path2D(`M${x - size * 0.62} ${y + size * 0.9} C${x - size * 0.95} ${y} ${x - size * 0.8} ${y - size} ${x} ${y - size} C${x + size * 0.8} ${y - size} ${x + size * 0.95} ${y} ${x + size * 0.62} ${y + size * 0.9}Z`));
      g.fillStyle = '#7a2f1c';
      g.fillRect(x - size * 0.62, y + size * 0.86, size * 1.24, size * 0.09);
    };
    const x = p.w * (p.tall ? 0.5 : 0.7);
    for (let at = 0; at < 26; at += 1) {
      const far = 1 - at / 26;
      // Size grows with the square of progress: 1u for the first, about 2.6u halfway and 7u for
      // the last. Small, distant lanterns are painted first and large ones overlap them.
      lantern(x + (p.random() - 0.5) * p.u * 95, p.h * (0.05 + p.random() * 0.55), p.u * (1 + (1 - far) ** 2 * 6.5));
    }
    ridge(p, { base: 0.76, height: 0.1, fill: ['#4a2f5c', '#2a1f48'], peaks: 3 });
    reflect(p, 0.74, '#1a1738', 0.45, 1.2);
    shade(p, p.tall ? 'bottom' : 'left', '#14112e', 0.7, 0.4);
    grain(p, 0.09);
  },
};
