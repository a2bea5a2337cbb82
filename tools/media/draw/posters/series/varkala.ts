/*
 * Paints a low sun over water, with a cliff on the right and a figure above a boat in front. Sky,
 * sun, glow and haze are laid down before reflect is called at the water line; the cliff, boat and
 * figure come afterwards.
 */
import { outlines, person, stamp } from '../../figures';
import { reflect, ridge } from '../../land';
import { disc, glow, grain, ground, ramp, shafts, smoke } from '../../light';
import type { Poster } from '../poster';

export const varkala: Poster = {
  title: {
    lines: ['Sunrise from', 'Varkala'],
    font: 'Josefin Sans',
    weight: 600,
    colour: '#fff7e8',
    leading: 0.9,
    tall: { y: 0.17, width: 0.72 },
    wide: { y: 0.4, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#355c8a', '#c98aa0', '#ffb27a', '#ffe0a0']);
    const x = p.w * (p.tall ? 0.5 : 0.66);
    const line = 0.62;
    disc(p, x, p.h * line - p.u * 4, p.u * 10, '#fff6d0');
    glow(p, x, p.h * line - p.u * 4, p.u * 55, '#ffe6a8', 0.9);
    smoke(p, '#fff0dc', { scale: 2.4, flat: 5, from: 0.5, to: 0.8, strength: 0.6, bottom: 0.6 });
    reflect(p, line, '#3a6a90', 0.25, 1.3);
    shafts(p, x, p.h * 0.58, 0.55, 0.95, 9, '#fff1c0', 0.25);
    const g = p.g;
    g.fillStyle = ramp(p, ['#a8452c', '#4a1f24'], p.h * 0.4, p.h);
    g.beginPath();
    g.moveTo(p.w, p.h * 0.42);
    for (let step = 0; step <= 20; step += 1) {
      const part = step / 20;
      // The cliff edge falls from 0.42 to 0.92 of the height while moving inwards. The power keeps
      // it steep at first: halfway down it has come in about 0.09 of the width, at the foot 0.3.
      // The jitter is at most 1u either way.
      g.lineTo(p.w * (1 - 0.3 * part ** 1.7) + (p.random() - 0.5) * p.u * 2, p.h * (0.42 + part * 0.5));
    }
    g.lineTo(p.w * 0.6, p.h);
    g.lineTo(p.w, p.h);
    g.fill();
    stamp(p, outlines.boat, p.w * 0.34, p.h * 0.76, p.u * 14, '#2a2438');
    person(p, p.w * 0.335, p.h * 0.735, p.u * 9, { fill: '#2a2438', dress: 'suit', hat: true });
    ridge(p, { base: 1.06, height: 0.08, fill: ['#2a2438', '#1a1626'], peaks: 2 });
    grain(p, 0.1);
  },
};
