/*
 * Paints nested glowing arches with a leaning guitar in front. The arches share one foot line and
 * go from largest to smallest, so each leaves a rim of the one before. The guitar then uses local
 * units around its body.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { arch } from '../../town';

export const courtyardSessions: Poster = {
  title: {
    lines: ['Courtyard', 'Sessions'],
    font: 'Yeseva One',
    colour: '#ffe9c2',
    leading: 0.8,
    below: 'ROHAN VELA & THE EVENING BAND',
    tall: { y: 0.16, width: 0.62 },
    wide: { y: 0.46, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#7a2a2e', '#a8453a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.73);
    const foot = p.h * 0.97;
    for (const [grow, colour] of [[1, '#c9603f'], [0.84, '#e58a4e'], [0.68, '#f7b866'], [0.52, '#ffe0a0']] as const) {
      // arch leaves a path that the fill below uses. Height shrinks more slowly than width: at
      // grow 0.52 the width is 52% but the height about 71%.
      arch(p, x, foot, p.u * 74 * grow, p.h * 0.76 * (0.4 + grow * 0.6));
      g.fillStyle = colour;
      g.fill();
    }
    layer(p, { lineCap: 'round' }, () => {
      g.translate(x, foot - p.u * 19);
      g.rotate(0.5);
      g.scale(p.u * 0.36, p.u * 0.36);
      g.fillStyle = '#5a1f1a';
      g.fill(new Path2D('M-6 -112 L6 -112 L5 -16 L-5 -16Z M-9 -134 L9 -134 L7 -110 L-7 -110Z'));
      const wood = g.createLinearGradient(-40, 0, 40, 0);
      wood.addColorStop(0, '#d9743a');
      wood.addColorStop(1, '#8a3220');
      g.fillStyle = wood;
      g.fill(new Path2D('M0 -34 C22 -38 30 -24 25 -8 C22 4 42 8 42 30 C42 54 22 62 0 62 C-22 62 -42 54 -42 30 C-42 8 -22 4 -25 -8 C-30 -24 -22 -38 0 -34Z'));
      disc(p, 0, 8, 11, '#2a0d0c');
      g.fillStyle = '#2a0d0c';
      g.fillRect(-14, 38, 28, 5);
      g.strokeStyle = '#ffe9c2';
      g.lineWidth = 0.8;
      // Strings fan out from 1.8 apart at the head to 2.6 at the bridge, so the outer ones go from
      // ±3.6 to ±5.2.
      for (let string = -2; string <= 2; string += 1) g.stroke(new Path2D(`M${string * 1.8} -128 L${string * 2.6} 40`));
      for (let peg = 0; peg < 3; peg += 1) for (const side of [-1, 1]) disc(p, side * 11, -130 + peg * 7, 2.4, '#ffe0a0');
    });
    grain(p, 0.13);
  },
};
