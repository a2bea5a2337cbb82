/*
 * Paints a lit ferry on a night sea under a crescent moon. The ship's local origin lies on the
 * line sea, and smoke, glow and reflection are measured from that same line.
 */
import { reflect } from '../../land';
import { disc, faint, glow, grain, ground, smoke, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const nightFerry: Poster = {
  title: {
    lines: ['The Night Ferry'],
    font: 'Italiana',
    colour: '#f3efff',
    below: 'STORIES TO FALL ASLEEP TO',
    tall: { y: 0.16, width: 0.68 },
    wide: { y: 0.36, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#0c1238', '#2a2f6e', '#5f5aa0', '#b08ab8']);
    stars(p, 330, 0.65);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.68);
    const sea = p.h * 0.66;
    disc(p, x - p.u * 20, p.h * 0.36, p.u * 6, '#fff3d0');
    // A second disc in a sky-like colour covers most of the moon and leaves a crescent; its colour
    // has to follow any change to the sky.
    disc(p, x - p.u * 17.6, p.h * 0.35, p.u * 5.4, '#232861');
    layer(p, {}, () => {
      g.translate(x, sea);
      g.scale(p.u * 0.34, p.u * 0.34);
      g.fillStyle = '#121538';
      g.fill(new Path2D('M-96 -14 L92 -14 L78 12 L-84 12Z M-70 -32 L66 -32 L66 -14 L-70 -14Z M-46 -48 L44 -48 L44 -32 L-46 -32Z M10 -70 L24 -70 L24 -48 L10 -48Z'));
      g.fillStyle = '#ffd98a';
      for (let window = 0; window < 11; window += 1) g.fillRect(-63 + window * 11.6, -27, 6, 7);
      for (let window = 0; window < 7; window += 1) g.fillRect(-39 + window * 11.6, -44, 6, 6);
    });
    // Puffs start at the funnel top, about 24u above sea, then drift right and grow from 1u to
    // about 6.5u while opacity falls from 0.5 to 0.11.
    for (let puff = 0; puff < 14; puff += 1) disc(p, x + p.u * (6 + puff * 2.6), sea - p.u * (25 + puff * 1.6 + Math.sin(puff) * 1.5), p.u * (1 + puff * 0.42), faint('#cfc4f0', 0.5 - puff * 0.03));
    glow(p, x, sea - p.u * 8, p.u * 40, '#ffc46b', 0.5);
    reflect(p, (sea + p.u * 3) / p.h, '#0c1238', 0.35, 1.5);
    smoke(p, '#cbb8e8', { scale: 2, flat: 7, from: 0.5, to: 0.8, strength: 0.35, top: 0.45, bottom: 0.9 });
    grain(p, 0.08);
  },
};
