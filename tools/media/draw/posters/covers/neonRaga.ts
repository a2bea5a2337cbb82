/*
 * Paints a neon flower from 46 nested closed outlines over a pink glow, then a bright centre. Hue
 * runs from 320 down to 180 as the outlines grow.
 */
import { disc, glow, grain, ground, shade } from '../../light';
import type { Poster } from '../poster';

export const neonRaga: Poster = {
  title: {
    lines: ['NEON', 'RAGA'],
    font: 'Unbounded',
    weight: 800,
    colour: '#f6f0ff',
    leading: 0.7,
    block: true,
    below: 'KAVI ORO',
    tall: { y: 0.8, width: 0.6, height: 0.24 },
    wide: { y: 0.48, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#0b0320', '#1c0742', '#3a0a55']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const y = p.h * (p.tall ? 0.38 : 0.5);
    glow(p, x, y, p.u * 46, '#ff2f92', 0.55);
    for (let line = 0; line < 46; line += 1) {
      const part = line / 45;
      const hue = 320 - part * 140;
      g.strokeStyle = `hsla(${hue},100%,${62 + 14 * Math.sin(part * 9)}%,.85)`;
      g.lineWidth = p.u * 0.34;
      g.beginPath();
      for (let step = 0; step <= 200; step += 1) {
        const turn = (step / 200) * Math.PI * 2;
        const petals = 6;
        // The base radius goes from 7u to 36u, rippled by up to 26%. The two waves shift in
        // opposite directions as part grows, which twists the petals. petals must stay whole, or
        // step 200 would not meet step 0.
        const reach = p.u * (7 + part * 29) * (1 + 0.2 * Math.sin(turn * petals + part * 5) + 0.06 * Math.sin(turn * petals * 2 - part * 9));
        g.lineTo(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach);
      }
      g.closePath();
      g.stroke();
    }
    disc(p, x, y, p.u * 6, '#fff3b8');
    glow(p, x, y, p.u * 16, '#ffd166', 1);
    shade(p, p.tall ? 'bottom' : 'left', '#0b0320', 0.8, 0.45);
    grain(p, 0.08);
  },
};
