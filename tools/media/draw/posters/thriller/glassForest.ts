/*
 * Paints a small red figure in a misty wood under a red moon. Depth comes from three ranks of
 * trunks, each thicker than the last, with smoke between the first two and the ground and figure
 * before the third. The trunks helper takes its places from the sheet's random source, so changing
 * a count or a draw alters the ranks after it too.
 */
import { person } from '../../figures';
import { flakes, ridge } from '../../land';
import { disc, glow, grain, ground, shade, smoke } from '../../light';
import type { Poster } from '../poster';

export const glassForest: Poster = {
  title: {
    lines: ['The Glass', 'Forest'],
    font: 'Cinzel',
    weight: 500,
    colour: '#f1fbff',
    leading: 1.3,
    tall: { y: 0.15, width: 0.74 },
    wide: { y: 0.5, x: 0.06, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#16263f', '#49688a', '#b9cbd6']);
    const x = p.w * (p.tall ? 0.5 : 0.68);
    const moon = p.h * (p.tall ? 0.42 : 0.4);
    glow(p, x, moon, p.u * 50, '#ff6a5c', 0.45);
    disc(p, x, moon, p.u * 17, ['#ff7a66', '#c92f3d']);
    smoke(p, '#dfeaf0', { scale: 2.4, flat: 3, from: 0.4, to: 0.75, strength: 0.7, top: 0.3, bottom: 1 });
    const g = p.g;
    const trunks = (count: number, wide: number, light: string, dark: string) => {
      for (let at = 0; at < count; at += 1) {
        // Every trunk has its own slot and lands between 0.15 and 0.85 of it, which spreads them
        // without a visible grid.
        const across = (at + 0.15 + p.random() * 0.7) / count;
        const middle = across * p.w;
        // Thicker ranks leave a gap around the moon and figure: 5.1u either side at width 3.2,
        // 11.2u at width 7. The thin rank at 1.5 is let through.
        if (Math.abs(middle - x) < p.u * wide * 1.6 && wide > 2) continue;
        const thick = p.u * wide * (0.7 + p.random() * 0.6);
        const lean = (p.random() - 0.5) * p.u * 5;
        const fill = g.createLinearGradient(middle - thick / 2, 0, middle + thick / 2, 0);
        fill.addColorStop(0, light);
        fill.addColorStop(0.6, light);
        fill.addColorStop(1, dark);
        g.fillStyle = fill;
        g.beginPath();
        g.moveTo(middle - thick / 2 + lean, 0);
        g.lineTo(middle + thick / 2 + lean, 0);
        g.lineTo(middle + thick * 0.62, p.h);
        g.lineTo(middle - thick * 0.62, p.h);
        g.fill();
        g.fillStyle = '#1d2c40';
        for (let mark = 0; mark < 22; mark += 1) {
          const part = p.random();
          g.globalAlpha = 0.75;
          // The lean fades from full at the top to nothing at the foot, so the marks follow the
          // slanting trunk. Their right end stays within 0.45 of the thickness from the middle,
          // short of the edge.
          g.fillRect(middle + lean * (1 - part) - thick * 0.5 + p.random() * thick * 0.3, part * p.h, thick * (0.15 + p.random() * 0.5), p.u * (0.15 + p.random() * 0.4));
        }
        // No layer wraps this helper, so without the reset the next trunk would be painted at
        // 0.75.
        g.globalAlpha = 1;
      }
    };
    trunks(p.tall ? 12 : 20, 1.5, '#8fa7b8', '#6a8499');
    smoke(p, '#cfdde5', { scale: 2, flat: 3, from: 0.4, to: 0.8, strength: 0.75, top: 0.45, bottom: 1 });
    trunks(p.tall ? 7 : 12, 3.2, '#dfe9ee', '#7d95a8');
    const floor = p.h * 0.88;
    ridge(p, { base: 0.93, height: 0.05, fill: ['#f3f8fa', '#c2d2dc'], peaks: 2, rough: 3 });
    person(p, x, floor + p.u * 2, p.u * 15, { fill: '#c4202c', dress: 'sari' });
    // The nearest rank may stand in front of the figure's ground, but a trunk reaches at most
    // about 7u from its middle, so the 11.2u gap keeps the centre open.
    trunks(p.tall ? 3 : 4, 7, '#f4f8fa', '#5d7488');
    flakes(p, ['#ffffff'], 150, 0.22);
    shade(p, p.tall ? 'top' : 'left', '#14233a', 0.85, 0.5);
    grain(p, 0.08);
  },
};
