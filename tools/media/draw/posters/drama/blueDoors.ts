/*
 * Paints a blue double door in an arched frame, with steps below and flowering leaves around it.
 * Height, width and floor are worked out first, and nearly everything else is a proportion of
 * them. The arch helper traces a path, which the caller then fills or clips.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { arch } from '../../town';

export const blueDoors: Poster = {
  title: {
    lines: ['A House with', 'Blue Doors'],
    font: 'DM Serif Display',
    colour: '#1f3f77',
    leading: 0.9,
    tall: { y: 0.14, width: 0.78 },
    wide: { y: 0.46, x: 0.06, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#fbe9cf', '#f6d3a8']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const floor = p.h * 0.88;
    const tall = p.h * (p.tall ? 0.56 : 0.74);
    const wide = tall * (p.tall ? 0.62 : 0.56);
    g.fillStyle = '#e9b98a';
    g.fillRect(0, floor, p.w, p.h);
    for (let stair = 0; stair < 3; stair += 1) {
      g.fillStyle = ['#f9dfbd', '#f2cda1', '#dba877'][stair]!;
      // Steps drop by 2.4 units but are 2.6 high, so the small overlap leaves no gap between them.
      g.fillRect(x - wide * (0.62 + stair * 0.1), floor + stair * p.u * 2.4, wide * (1.24 + stair * 0.2), p.u * 2.6);
    }
    layer(p, { globalAlpha: 0.35, filter: `blur(${p.u * 0.8}px)` }, () => {
      arch(p, x + p.u * 3, floor + p.u, wide * 1.16, tall * 1.1);
      g.fillStyle = '#a0643f';
      g.fill();
    });
    for (const [grow, colour] of [[1.2, '#fff6e6'], [1.1, '#e77f5b'], [1, '#173566']] as const) {
      // Height grows at 0.7 of the width's rate: 1.2 times the width gives 1.14 times the height.
      // Larger arches go first so their rims stay visible.
      arch(p, x, floor, wide * grow, tall * (1 + (grow - 1) * 0.7));
      g.fillStyle = colour;
      g.fill();
    }
    layer(p, {}, () => {
      arch(p, x, floor, wide * 0.97, tall * 0.985);
      // The door leaves are plain rectangles; this clip rounds their tops to the arch.
      g.clip();
      for (const side of [-1, 1]) {
        g.fillStyle = side < 0 ? '#2f6fc4' : '#2459a6';
        // Each leaf stops a quarter unit short of the middle, so half a unit of the dark arch
        // shows as the seam.
        g.fillRect(x + (side < 0 ? -wide / 2 : p.u * 0.25), floor - tall, wide / 2 - p.u * 0.25, tall);
        for (let panel = 0; panel < 4; panel += 1) {
          const left = x + (side < 0 ? -wide * 0.43 : wide * 0.09);
          // Panels rise in steps of 0.2 of the height and are 0.16 high, leaving 0.04 between
          // them.
          const top = floor - tall * (0.2 + panel * 0.2);
          g.fillStyle = side < 0 ? '#225aa8' : '#1b478a';
          g.fillRect(left, top, wide * 0.34, tall * 0.16);
          g.fillStyle = side < 0 ? '#4b8ce0' : '#3a76c6';
          g.fillRect(left, top, wide * 0.34, p.u * 0.5);
        }
        disc(p, x + side * wide * 0.05, floor - tall * 0.42, p.u * 0.9, '#f4c95d');
      }
    });
    const leaves = (fromX: number, fromY: number, count: number, reach: number) => {
      for (let at = 0; at < count; at += 1) {
        const turn = p.random() * Math.PI * 2;
        // A power of 0.5 would spread leaves evenly over the area; 0.6 gathers them slightly
        // toward the centre.
        const far = p.random() ** 0.6 * reach;
        const colour = ['#e0337a', '#f0609a', '#c21f63', '#3d7a4b', '#2f6140'][Math.floor(p.random() * 5)]!;
        g.fillStyle = colour;
        g.beginPath();
        g.ellipse(fromX + Math.cos(turn) * far, fromY + Math.sin(turn) * far * 0.7, p.u * 1.1, p.u * 0.75, p.random() * 3, 0, Math.PI * 2);
        g.fill();
      }
    };
    leaves(x + wide * 0.66, floor - tall * 0.98, 420, p.u * (p.tall ? 20 : 17));
    leaves(x + wide * 0.8, floor - tall * 0.7, 200, p.u * 9);
    leaves(x - wide * 0.72, floor - p.u * 3, 90, p.u * 7);
    layer(p, { globalCompositeOperation: 'multiply', globalAlpha: 0.28 }, () => {
      g.fillStyle = '#b0703f';
      g.beginPath();
      g.moveTo(0, 0);
      g.lineTo(p.w * 0.3, 0);
      g.lineTo(0, p.h * 0.4);
      g.fill();
    });
    grain(p, 0.12);
  },
};
