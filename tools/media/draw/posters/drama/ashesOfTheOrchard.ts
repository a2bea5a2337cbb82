/*
 * Paints a burning-coloured orchard with one large tree, small ones behind and a lone figure. The
 * ridge call returns a function giving ground height, and later calls use it to plant things, so
 * the ridge must come first.
 */
import { birds, person } from '../../figures';
import { flakes, grass, ridge, tree } from '../../land';
import { glow, grain, ground, shade, smoke } from '../../light';
import type { Poster } from '../poster';

export const ashesOfTheOrchard: Poster = {
  title: {
    lines: ['Ashes of', 'the Orchard'],
    font: 'Cinzel',
    weight: 600,
    colour: '#ffe9d2',
    leading: 1.3,
    tall: { y: 0.87, width: 0.68 },
    wide: { y: 0.5, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#26080c', '#7c1b17', '#e2562a', '#ffb45c']);
    const x = p.w * (p.tall ? 0.5 : 0.73);
    glow(p, x, p.h * 0.62, p.u * 58, '#ffd27a', 0.8);
    smoke(p, '#1c0608', { scale: 2.2, flat: 1.5, swirl: 1.2, from: 0.42, to: 0.8, strength: 0.75, bottom: 0.75 });
    const line = ridge(p, { base: 0.76, height: 0.04, fill: ['#2b0a0c', '#120406'], peaks: 1.5, rough: 5 });
    // The ground function takes a fraction of the sheet's width, hence the division.
    tree(p, x, line(x / p.w) + p.u, p.u * (p.tall ? 62 : 56), '#120406', ['#ff8a3a', '#ffb45c', '#c93a1e', '#5a1410'], 10);
    // These trees share the mid-sheet height instead of looking up their own; the extra two units
    // push their bases lower to hide the difference.
    for (const [dx, size] of [[-36, 12], [-27, 14], [28, 13], [38, 10]] as const) tree(p, x + dx * p.u, line(0.5) + p.u * 2, p.u * size, '#1d0709', undefined, 7);
    person(p, x - p.u * 11, line(0.4) + p.u * 1.6, p.u * 9, { fill: '#0c0304', dress: 'coat', hat: true });
    grass(p, line, 2.2, '#120406', 340);
    flakes(p, ['#ffcf8a', '#ff7a3a', '#fff1d0'], 130, 0.22);
    birds(p, x + p.u * 15, p.h * 0.2, 12, 4, '#160507', 14);
    shade(p, p.tall ? 'bottom' : 'left', '#120406', 0.8, 0.42);
    grain(p, 0.1);
  },
};
