/*
 * Paints a single chess piece on a checkered floor that runs back to a horizon under a flat red
 * sky. The floor is built in perspective from a function for row depth and one for column
 * position. The blurred shadow and then the piece stand on the same foot point, so the two must
 * move together.
 */
import { stamp } from '../../figures';
import { grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const bishopsMove: Poster = {
  title: {
    lines: ['The', 'Bishop’s', 'Move'],
    font: 'Abril Fatface',
    colour: '#1a1213',
    leading: 0.8,
    tall: { y: 0.2, x: 0.09, align: 'left', width: 0.62 },
    wide: { lines: ['The Bishop’s Move'], y: 0.22, width: 0.46 },
  },
  paint(p) {
    ground(p, '#e8452f');
    const g = p.g;
    const horizon = p.h * (p.tall ? 0.5 : 0.42);
    const x = p.w * (p.tall ? 0.64 : 0.7);
    // The clip keeps the squares below the horizon, and the layer lifts it again before the shadow
    // and piece are drawn.
    layer(p, {}, () => {
      g.beginPath();
      g.rect(0, horizon, p.w, p.h);
      g.clip();
      g.fillStyle = '#f7ead2';
      g.fillRect(0, horizon, p.w, p.h);
      g.fillStyle = '#1a1213';
      const rows = 7;
      // Depth goes by a reciprocal, so rows grow towards the viewer. Row 0 lies on the horizon and
      // row 7 at 1.05 of the height; the first row takes 5% of that span, the last about 35%.
      const level = (row: number) => horizon + (p.h * 1.05 - horizon) * ((1 / (1.9 - (row / rows) * 1.3) - 1 / 1.9) / (1 / 0.6 - 1 / 1.9));
      for (let row = 0; row < rows; row += 1) {
        for (let column = -14; column < 14; column += 1) {
          // Negative odd sums give -1 as remainder, so the test is against 0, not 1.
          if ((row + column) % 2 === 0) continue;
          // Column width grows in step with depth, which keeps the edges straight; they would meet
          // 10u above the horizon.
          const place = (across: number, at: number) => x + across * (p.u * 3.4 + (level(at) - horizon) * 0.34);
          g.beginPath();
          g.moveTo(place(column, row), level(row));
          g.lineTo(place(column + 1, row), level(row));
          g.lineTo(place(column + 1, row + 1), level(row + 1));
          g.lineTo(place(column, row + 1), level(row + 1));
          g.fill();
        }
      }
    });
    const foot = p.h * (p.tall ? 0.83 : 0.86);
    const size = p.u * (p.tall ? 52 : 58);
    layer(p, { globalAlpha: 0.55, filter: `blur(${p.u * 0.5}px)` }, () => {
      g.fillStyle = '#5a0f0a';
      g.beginPath();
      g.moveTo(x - size * 0.16, foot);
      g.lineTo(x + size * 0.16, foot - p.u);
      g.lineTo(x - size * 0.9, foot + p.u * 20);
      g.lineTo(x - size * 1.3, foot + p.u * 16);
      g.fill();
    });
    // The last subpath runs against the outline's direction, so filling cuts it out as the
    // slanting notch.
    const piece = 'M50 0 C53 0 55 2 55 5 C55 7 54 8.5 52.5 9.5 C60 16 65 23 65 31 C65 39 61 44 57 46 L62 48 L62 51 L57 51 C57 64 60 74 66 82 L66 86 L70 90 L70 100 L30 100 L30 90 L34 86 L34 82 C40 74 43 64 43 51 L38 51 L38 48 L43 46 C39 44 35 39 35 31 C35 23 40 16 47.5 9.5 C46 8.5 45 7 45 5 C45 2 47 0 50 0Z M57 18 L47 33 L50 35 L60 21Z';
    stamp(p, piece, x, foot, size, { across: ['#4a2e2e', '#4a2e2e', '#1d1213', '#0d0809', '#0d0809'] });
    grain(p, 0.14);
  },
};
