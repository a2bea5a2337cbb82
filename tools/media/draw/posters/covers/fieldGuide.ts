/*
 * Paints a sunset as seven flat bands with a pale sun and a dark tree on top. Sun and tree are
 * placed relative to the panel, so they move with it between layouts.
 */
import { tree } from '../../land';
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';

export const fieldGuide: Poster = {
  title: {
    lines: ['A Field Guide', 'to Evenings'],
    font: 'Instrument Serif',
    colour: '#2a2440',
    leading: 0.9,
    below: 'ESSAYS · TARA WINDLE',
    tall: { y: 0.13, width: 0.6 },
    wide: { y: 0.45, width: 0.34 },
  },
  paint(p) {
    ground(p, '#f6ecd9');
    const g = p.g;
    const colours = ['#f7c873', '#f2a05c', '#e4755a', '#bb5470', '#7d4682', '#4a3b7c', '#2a2b60'];
    const wide = p.w * (p.tall ? 0.8 : 0.42);
    const left = p.tall ? p.w * 0.1 : p.w * 0.51;
    const top = p.h * (p.tall ? 0.31 : 0.1);
    const tall = p.h * (p.tall ? 0.6 : 0.8);
    colours.forEach((colour, at) => {
      g.fillStyle = colour;
      // The 7 must equal the number of colours; the 0.7u taken off leaves a paper-coloured gap
      // under each band.
      g.fillRect(left, top + (tall * at) / 7, wide, tall / 7 - p.u * 0.7);
    });
    disc(p, left + wide * 0.68, top + tall * 0.36, p.u * 8, '#fff6df');
    tree(p, left + wide * 0.3, top + tall - p.u * 0.7, tall * 0.74, '#17142e', undefined, 9);
    grain(p, 0.14);
  },
};
