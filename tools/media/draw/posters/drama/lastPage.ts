/*
 * Paints an open book whose pages rise as a spiral of birds. The birds are drawn first and the
 * book afterwards, so the pages cover the lowest ones. Both are placed from the same point, the
 * foot of the book's spine.
 */
import { outlines, stamp } from '../../figures';
import { glow, grain, ground, shade } from '../../light';
import type { Poster } from '../poster';

export const lastPage: Poster = {
  title: {
    lines: ['आख़िरी', 'पन्ना'],
    font: 'Baloo 2',
    weight: 700,
    colour: '#fff5e3',
    leading: 1.6,
    tall: { y: 0.82, width: 0.5, height: 0.24 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#1c1b45', '#5a2d6b', '#d3576a', '#ffb36b']);
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const y = p.h * (p.tall ? 0.62 : 0.8);
    glow(p, x, y - p.u * 8, p.u * 55, '#ffe2a8', 0.9);
    const g = p.g;
    for (let at = 0; at < 46; at += 1) {
      // The fraction drives the whole spiral: as it grows, birds climb, spread wider, shrink and
      // darken. White ends after bird 16, since 17/46 is above 0.35.
      const part = at / 46;
      const turn = part * 9 + p.random();
      const reach = p.u * (2 + part * 26) * (0.5 + p.random() * 0.7);
      const size = p.u * (9 - part * 5.5) * (0.6 + p.random() * 0.5);
      // Binding fixes position and size, leaving colour, tilt and facing for the next line.
      const fly = stamp.bind(null, p, outlines.bird, x + Math.cos(turn) * reach, y - p.u * 9 - part * p.u * (p.tall ? 62 : 62) + p.random() * p.u * 8, size);
      fly(part < 0.35 ? '#fffaf0' : part < 0.7 ? '#fbe0c0' : '#5a3450', (p.random() - 0.5) * 0.8, p.random() < 0.5 ? 1 : -1);
    }
    for (const side of [-1, 1]) {
      // Counting down draws the bottom sheet first. Each lower sheet's outer edge sits 0.8 units
      // further down, so it peeks out beneath the one above.
      for (let sheet = 5; sheet >= 0; sheet -= 1) {
        g.fillStyle = sheet === 0 ? '#fffaf0' : sheet % 2 ? '#e4c9a8' : '#f7e6cd';
        g.beginPath();
        g.moveTo(x, y);
        g.bezierCurveTo(x + side * p.u * 7, y - p.u * (7 - sheet * 0.5), x + side * p.u * 16, y - p.u * (6 - sheet * 0.7), x + side * p.u * 25, y - p.u * (1.2 - sheet * 0.8));
        g.lineTo(x + side * p.u * 25, y + p.u * (1.4 + sheet * 0.8));
        g.bezierCurveTo(x + side * p.u * 16, y - p.u * (3.4 - sheet * 0.7), x + side * p.u * 7, y - p.u * (4 - sheet * 0.5), x, y + p.u * 3.4);
        g.fill();
      }
    }
    shade(p, p.tall ? 'bottom' : 'left', '#2b1b33', 0.85, 0.45);
    grain(p, 0.1);
  },
};
