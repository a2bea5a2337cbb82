/*
 * Paints a caravan walking along a dune in front of a red sun. The back dune is drawn first
 * because its call returns the function that gives the ground height under each walker, and the
 * two nearer dunes follow.
 */
import { outlines, person, stamp } from '../../figures';
import { swell } from '../../land';
import { disc, grain, ground, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const saltRoad: Poster = {
  title: {
    lines: ['The', 'Salt Road'],
    font: 'League Gothic',
    colour: '#3b1520',
    block: false,
    leading: 0.5,
    tall: { y: 0.15, width: 0.68, lines: ['The Salt Road'] },
    wide: { lines: ['The Salt Road'], y: 0.2, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#f6d9b5', '#f2b98f', '#e98368']);
    const sun = p.w * (p.tall ? 0.5 : 0.7);
    disc(p, sun, p.h * (p.tall ? 0.51 : 0.47), p.u * (p.tall ? 31 : 27), ['#e23f2f', '#f2764a']);
    layer(p, { globalAlpha: 0.5 }, () => smoke(p, '#f9dcbc', { scale: 2, flat: 8, from: 0.5, to: 0.75, top: 0.35, bottom: 0.7 }));
    const back = swell(p, 0.66, 0.07, ['#e8a488', '#f3d3b8'], 1.2, 0.7);
    for (let at = 0; at < 5; at += 1) {
      // Fractions of the width, as back expects. Camels run from 0.16 to 0.78 on a tall sheet and
      // from 0.5 to 0.84 on a wide one.
      const across = (p.tall ? 0.16 : 0.5) + at * (p.tall ? 0.155 : 0.085);
      const size = p.u * (p.tall ? 12 : 11);
      stamp(p, outlines.camel, across * p.w, back(across) + p.u * 0.8, size, '#4a1a26', 0, 1);
      // Indexes 0, 2 and 4 get a person, who needs a separate height look-up 0.05 further along
      // the slope.
      if (at % 2 === 0) person(p, (across + 0.05) * p.w, back(across + 0.05) + p.u * 0.6, size * 0.72, { fill: '#4a1a26', dress: 'coat', walking: true, facing: -1 });
    }
    swell(p, 0.8, 0.09, ['#fbe9d6', '#f0c3a4'], 0.9, 0.3);
    swell(p, 0.95, 0.13, ['#fffaf0', '#f6d7bb'], 0.7, 0.85);
    grain(p, 0.12);
  },
};
