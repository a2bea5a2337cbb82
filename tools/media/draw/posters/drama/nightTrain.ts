/*
 * Paints a train crossing in front of a large low moon. The moon, the rail and the cars are drawn
 * first, and the two nearer hills come after them, so the land closes over the foot of the bridge.
 * Every part of the train is measured upwards from the rail line, which therefore carries cars,
 * windows and wheels with it.
 */
import { swell } from '../../land';
import { disc, glow, grain, ground, shade, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const nightTrain: Poster = {
  title: {
    lines: ['Night Train', 'to Jaisalmer'],
    font: 'Bebas Neue',
    colour: '#ffe7c2',
    block: true,
    leading: 0.7,
    tracking: 0.02,
    tall: { y: 0.86, width: 0.8 },
    wide: { y: 0.26, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#120c2b', '#3a1d52', '#8f3b5e', '#e8825a']);
    stars(p, 220, 0.6);
    const moonX = p.w * (p.tall ? 0.5 : 0.68);
    const moonY = p.h * (p.tall ? 0.34 : 0.42);
    const size = p.u * (p.tall ? 30 : 27);
    glow(p, moonX, moonY, size * 2.6, '#ffb37a', 0.75);
    disc(p, moonX, moonY, size, ['#fff1cf', '#ffb27d']);
    layer(p, { globalAlpha: 0.12 }, () => {
      // Offsets and radii are fractions of the moon's radius, so the marks keep their place when
      // the tall and wide sizes differ.
      for (const [dx, dy, r] of [[-0.3, -0.2, 0.25], [0.25, 0.1, 0.3], [-0.1, 0.4, 0.18], [0.4, -0.4, 0.12]] as const) disc(p, moonX + dx * size, moonY + dy * size, r * size, '#8d3a4c');
    });
    swell(p, 0.66, 0.08, ['#7d2f57', '#55224f'], 1.1, 0.1);
    const g = p.g;
    const rail = p.h * 0.655;
    g.fillStyle = '#1a0d2c';
    g.fillRect(0, rail, p.w, p.u * 0.9);
    for (let x = p.u * 2; x < p.w; x += p.u * 9) g.fillRect(x, rail, p.u * 1, p.u * 9);
    const car = p.u * 22;
    for (let at = -1; at < 6; at += 1) {
      // Cars repeat every 22.9 units. The first starts at -22.9 + 6 = -16.9, so it is cut by the
      // left edge and the train seems to enter from outside.
      const x = at * (car + p.u * 0.9) + p.u * 6;
      g.fillStyle = '#150a26';
      g.beginPath();
      g.roundRect(x, rail - p.u * 7.2, car, p.u * 6.4, p.u * 0.9);
      g.fill();
      g.fillStyle = '#7a2547';
      g.fillRect(x, rail - p.u * 2.6, car, p.u * 0.5);
      for (let window = 0; window < 7; window += 1) {
        // With seven windows, only index 3 leaves remainder 3, so one window per car is dim.
        g.fillStyle = window % 5 === 3 ? '#6d3a3a' : '#ffd07a';
        g.fillRect(x + p.u * (1.4 + window * 2.85), rail - p.u * 5.8, p.u * 1.9, p.u * 2.3);
      }
      for (const wheel of [3, 6, 16, 19]) disc(p, x + wheel * p.u, rail - p.u * 0.4, p.u * 0.85, '#0c0618');
    }
    layer(p, { globalAlpha: 0.5 }, () => glow(p, p.w * 0.5, rail - p.u * 4, p.w * 0.5, '#ff9a4a', 0.35));
    swell(p, 0.82, 0.11, ['#43194a', '#1a0d2c'], 0.9, 0.55);
    swell(p, 0.97, 0.13, ['#241036', '#0b0617'], 0.7, 0.2);
    shade(p, p.tall ? 'bottom' : 'left', '#0b0617', 0.6, 0.45);
    grain(p, 0.09);
  },
};
