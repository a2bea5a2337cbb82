/*
 * Paints a wet street at night from back to front: sky gradient, three depths of houses on both
 * sides, a pair of lamps, a walking figure, then reflection, rain and the finishing passes.
 * Houses, lamps and figure all stand on one floor line at 72% of the height, so moving it moves
 * the whole street. Later calls paint over earlier ones, which makes the call order the depth
 * order.
 */
import { person } from '../../figures';
import { rain, reflect } from '../../land';
import { disc, faint, glow, grain, ground, ramp, shade, vignette } from '../../light';
import type { Poster } from '../poster';

export const monsoonLetters: Poster = {
  title: {
    lines: ['Monsoon', 'Letters'],
    font: 'Playfair Display',
    weight: 500,
    italic: true,
    colour: '#fdf1e4',
    leading: 0.9,
    tall: { y: 0.19, width: 0.78 },
    wide: { y: 0.5, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#16323b', '#2f6068', '#7da39b', '#d9c7a1']);
    const g = p.g;
    const floor = 0.72;
    for (const [depth, colour] of [[0, '#4f8083'], [1, '#2b575e'], [2, '#153840']] as const) {
      for (const side of [-1, 1]) {
        for (let house = 0; house < 3; house += 1) {
          const wide = p.w * (0.13 - house * 0.005);
          // A higher depth moves houses outwards as well as making them darker and taller. On a
          // tall sheet the first is centred 0.24 of the width from the middle, the last 0.24 +
          // 0.26 + 0.2 = 0.70, beyond the edge.
          const middle = p.w * 0.5 + side * p.w * ((p.tall ? 0.24 : 0.2) + depth * 0.13 + house * 0.1);
          const height = p.h * (0.28 + depth * 0.13 + p.random() * 0.13);
          g.fillStyle = ramp(p, [colour, faint(colour, 0.75)], p.h * 0.2, p.h * floor);
          g.fillRect(middle - wide / 2, p.h * floor - height, wide, height);
          for (let row = 1; row < 5; row += 1) {
            for (const column of [-0.25, 0.25]) {
              g.fillStyle = p.random() < 0.45 ? '#ffcf87' : '#0f2c33';
              g.globalAlpha = 0.85;
              g.fillRect(middle + column * wide - p.u, p.h * floor - height + row * p.u * 7, p.u * 2, p.u * 3.4);
              // Without this reset the next house wall would be filled at 0.85.
              g.globalAlpha = 1;
            }
          }
        }
      }
    }
    for (const side of [-1, 1]) {
      const x = p.w * 0.5 + side * p.u * (p.tall ? 25 : 36);
      g.fillStyle = '#0d2a31';
      g.fillRect(x, p.h * floor - p.u * 30, p.u * 0.7, p.u * 30);
      glow(p, x, p.h * floor - p.u * 30, p.u * 20, '#ffcf7d', 1);
      disc(p, x, p.h * floor - p.u * 30, p.u * 1.3, '#fff3cf');
    }
    glow(p, p.w / 2, p.h * 0.56, p.u * 44, '#ffdca0', 0.6);
    const x = p.w * (p.tall ? 0.5 : 0.66);
    person(p, x, p.h * floor + p.u * 4, p.u * 27, { fill: '#0b2026', dress: 'coat', umbrella: '#d8342c', walking: true, facing: -1 });
    reflect(p, floor + 0.035, '#0f2e36', 0.42, 1.2);
    rain(p, '#e9fbff', 300);
    shade(p, p.tall ? 'top' : 'left', '#0c252c', 0.75, 0.5);
    vignette(p, 0.5, '#06171c');
    grain(p, 0.08);
  },
};
