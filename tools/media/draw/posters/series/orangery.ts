/*
 * Paints a glowing arched glasshouse with two fruit trees and a figure in a sari, framed by dark
 * leaves. The arch is used twice, first as a clip for everything indoors and then as an outline.
 * Its width comes from its height, and the indoor pieces are placed as fractions of both, so the
 * scene scales with the arch. The leaves come last and overlap the frame.
 */
import { person } from '../../figures';
import { disc, glow, grain, ground, ramp } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { arch } from '../../town';

export const orangery: Poster = {
  title: {
    lines: ['The', 'Orangery'],
    font: 'Cormorant Garamond',
    weight: 600,
    colour: '#fff2d2',
    leading: 0.5,
    tall: { lines: ['The Orangery'], y: 0.12, width: 0.68 },
    wide: { lines: ['The Orangery'], y: 0.5, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#0f2f2c', '#1d5246', '#3f7d5a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const foot = p.h * (p.tall ? 0.88 : 0.92);
    const tall = p.h * (p.tall ? 0.66 : 0.82);
    const wide = tall * (p.tall ? 0.84 : 0.86);
    glow(p, x, foot - tall * 0.5, p.u * 55, '#ffd98a', 0.6);
    layer(p, {}, () => {
      arch(p, x, foot, wide, tall);
      g.clip();
      g.fillStyle = ramp(p, ['#ffe9b0', '#f7b267', '#d9694a'], foot - tall, foot);
      g.fillRect(0, 0, p.w, p.h);
      disc(p, x + wide * 0.16, foot - tall * 0.52, p.u * 8, '#fff8dc');
      // Builds a tree from trunk, leaves, fruit and pot, in that order, so the pot hides the foot
      // of the trunk.
      const bush = (bx: number, by: number, size: number, count: number) => {
        g.fillStyle = '#4a2a1c';
        g.fillRect(bx - p.u * 0.6, by, p.u * 1.2, foot - by);
        for (let at = 0; at < 190; at += 1) {
          // A plain random radius would crowd the centre. The power 0.55 pushes leaves outwards,
          // for example 0.25 becomes about 0.47, for a nearly even spread.
          const [turn, far] = [p.random() * Math.PI * 2, p.random() ** 0.55 * size];
          g.fillStyle = ['#0f4a3a', '#1f6b4a', '#2f8a55', '#0b3830'][at % 4]!;
          g.beginPath();
          g.ellipse(bx + Math.cos(turn) * far, by + Math.sin(turn) * far * 0.85, p.u * 1.9, p.u * 0.8, p.random() * 3, 0, Math.PI * 2);
          g.fill();
        }
        for (let fruit = 0; fruit < count; fruit += 1) {
          const [turn, far] = [p.random() * Math.PI * 2, p.random() ** 0.6 * size * 0.9];
          disc(p, bx + Math.cos(turn) * far, by + Math.sin(turn) * far * 0.85, p.u * 1.25, ['#ffb52e', '#e8641a']);
        }
        g.fillStyle = '#b3523a';
        g.fill(new Path2D(`M${bx - p.u * 5} ${foot - p.u * 8} L${bx + p.u * 5} ${foot - p.u * 8} L${bx + p.u * 3.8} ${foot} L${bx - p.u * 3.8} ${foot}Z`));
      };
      bush(x - wide * 0.27, foot - tall * 0.36, p.u * 11, 20);
      bush(x + wide * 0.29, foot - tall * 0.3, p.u * 9.5, 16);
      person(p, x, foot, p.u * 20, { fill: '#2a1020', dress: 'sari' });
      g.fillStyle = '#173a33';
      // The bars go over the trees and figure, as if seen through the glass. The middle one stops
      // after 40% of the height, leaving the space below it open for the figure.
      for (const at of [-0.25, 0, 0.25]) g.fillRect(x + at * wide - p.u * 0.35, foot - tall, p.u * 0.7, tall * (at === 0 ? 0.4 : 1));
      for (const at of [0.45, 0.62, 0.78]) g.fillRect(x - wide, foot - tall * at, wide * 2, p.u * 0.6);
    });
    layer(p, { strokeStyle: '#f0d9a0', lineWidth: p.u * 1.3 }, () => {
      // The path has to be built again because the shapes drawn indoors replaced it. Stroking
      // outside the clip also keeps the full line width, where the clip would cut off the outer
      // half.
      arch(p, x, foot, wide, tall);
      g.stroke();
    });
    g.fillStyle = '#0b2421';
    g.fillRect(0, foot, p.w, p.h);
    for (let leaf = 0; leaf < 46; leaf += 1) {
      const side = leaf % 2 ? 0 : p.w;
      layer(p, {}, () => {
        g.translate(side + (p.random() - 0.5) * p.u * 8, p.h * (0.45 + p.random() * 0.6));
        // Odd leaves grow from the left edge and turn clockwise, even ones from the right and turn
        // the other way, so both sides lean inwards.
        g.rotate((leaf % 2 ? 1 : -1) * (0.4 + p.random() * 1.2));
        g.fillStyle = ['#0b2a26', '#123f36', '#1a5445'][leaf % 3]!;
        const long = p.u * (12 + p.random() * 12);
        g.fill(new Path2D(`M0 0 C${long * 0.2} ${-long * 0.3} ${long * 0.16} ${-long * 0.8} 0 ${-long} C${-long * 0.16} ${-long * 0.8} ${-long * 0.2} ${-long * 0.3} 0 0Z`));
      });
    }
    grain(p, 0.11);
  },
};
