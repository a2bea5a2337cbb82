/*
 * Paints two people standing in an open lift, placed centrally in a tall picture and to the right
 * in a wide one. Shapes go down back to front: surround, lit interior, lamp panel, people, doors,
 * floor strip, grain. The door edges follow the people so that they cover whatever reaches that
 * far out.
 */
import { person } from '../../figures';
import { disc, grain, ground, ramp } from '../../light';
import type { Poster } from '../poster';

export const tenFloorsUp: Poster = {
  title: {
    lines: ['Ten', 'Floors Up'],
    font: 'Outfit',
    weight: 800,
    colour: '#ffffff',
    leading: 0.6,
    tall: { y: 0.86, width: 0.72 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#ff5d5d', '#ff8a5c']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const wide = p.u * (p.tall ? 46 : 42);
    const top = p.h * (p.tall ? 0.1 : 0.1);
    const tall = p.h * (p.tall ? 0.6 : 0.9);
    g.fillStyle = '#b32d45';
    // The surround is 4u wider at the top and sides; starting 4u higher and being 4u taller, it
    // ends level with the interior's floor.
    g.fillRect(x - wide / 2 - p.u * 4, top - p.u * 4, wide + p.u * 8, tall + p.u * 4);
    g.fillStyle = ramp(p, ['#ffe3a8', '#ffc46b'], top, top + tall);
    g.fillRect(x - wide / 2, top, wide, tall);
    g.fillStyle = '#3a1430';
    g.fillRect(x - p.u * 8, top - p.u * 3.4, p.u * 16, p.u * 2.6);
    // Ten lamps run from -6.8u to +6.7u, inside the 16u panel; the first seven are lit.
    for (let light = 0; light < 10; light += 1) disc(p, x - p.u * 6.8 + light * p.u * 1.5, top - p.u * 2.1, p.u * 0.5, light < 7 ? '#ffd166' : '#7a3a58');
    const floor = top + tall;
    person(p, x - p.u * 9, floor, p.u * 33, { fill: '#2b2d6e', dress: 'suit', bag: true });
    person(p, x + p.u * 9.5, floor, p.u * 31, { fill: '#c2185b', dress: 'sari', facing: -1 });
    for (const side of [-1, 1]) {
      g.fillStyle = side < 0 ? '#d7dde6' : '#c3cbd8';
      const edge = wide * 0.16;
      g.fillRect(side < 0 ? x - wide / 2 : x + wide / 2 - edge, top, edge, tall);
      g.fillStyle = '#8f9bb0';
      g.fillRect(side < 0 ? x - wide / 2 + edge - p.u * 0.5 : x + wide / 2 - edge, top, p.u * 0.5, tall);
    }
    g.fillStyle = '#7d1f38';
    g.fillRect(0, floor, p.w, p.h);
    grain(p, 0.12);
  },
};
