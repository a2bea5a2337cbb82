/*
 * Paints a spiral staircase seen from above, winding in to a glowing centre, with three figures on
 * it. Steps are drawn from the outside in, each smaller and lighter than the one two before it.
 * The figures follow the steps and the glow, placed by angle and distance around the same centre.
 */
import { person } from '../../figures';
import { disc, glow, grain, ground, shade, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const sleepwalkers: Poster = {
  title: {
    lines: ['Sleep', 'walkers'],
    font: 'Syne',
    weight: 700,
    colour: '#fdf3ff',
    leading: 0.9,
    tall: { y: 0.86, width: 0.72 },
    wide: { y: 0.5, width: 0.27 },
  },
  paint(p) {
    ground(p, ['#2d1b54', '#140b2c']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.4 : 0.5);
    const steps = 74;
    for (let at = 0; at < steps; at += 1) {
      const part = at / steps;
      // The stairs make 3.1 turns in 74 steps, about 15 degrees each.
      const turn = part * Math.PI * 2 * 3.1;
      const far = p.u * (p.tall ? 62 : 62) * (1 - part) ** 1.25 + p.u * 3;
      const wide = far * 0.46;
      // The extra 0.03 overlaps the next step, so no background shows through the joins.
      const next = turn + (Math.PI * 2 * 3.1) / steps + 0.03;
      const bright = at % 2 === 0 ? 0 : 0.1;
      const tone = (from: number, to: number) => Math.round(from + (to - from) * (part + bright));
      g.fillStyle = `rgb(${tone(88, 255)},${tone(56, 190)},${tone(150, 150)})`;
      g.beginPath();
      g.arc(x, y, far, turn, next);
      // Running the inner arc backwards closes the outline into a piece of a ring; the thin dark
      // sliver after it marks the step's edge.
      g.arc(x, y, far - wide, next, turn, true);
      g.fill();
      g.fillStyle = '#0d06203a';
      g.beginPath();
      g.arc(x, y, far, turn, turn + 0.045);
      g.arc(x, y, far - wide, turn + 0.045, turn, true);
      g.fill();
    }
    glow(p, x, y, p.u * 20, '#ffe0a8', 1);
    disc(p, x, y, p.u * 4.6, '#fff2cf');
    for (const [turn, far, size] of [[0.9, 37, 13], [2.4, 27, 9], [4.3, 17, 6]] as const) {
      layer(p, {}, () => {
        g.translate(x + Math.cos(turn) * far * p.u, y + Math.sin(turn) * far * p.u);
        // This turn points the heads at the centre and the feet outwards.
        g.rotate(turn - Math.PI / 2);
        person(p, 0, 0, size * p.u, { fill: '#150a2e', dress: 'sari' });
      });
    }
    shade(p, p.tall ? 'bottom' : 'left', '#120828', 0.95, 0.45);
    vignette(p, 0.5, '#0a0418');
    grain(p, 0.1);
  },
};
