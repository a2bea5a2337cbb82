/*
 * Paints a red rotary telephone in front of a quarter-circle rainbow. The title is plain data that
 * paint never draws. Page size, the unit p.u and the p.tall flag place the scene, while the phone
 * is drawn in small local coordinates scaled once by s. Later shapes cover earlier ones, so the
 * order of calls is the depth order.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const wrongNumber: Poster = {
  title: {
    lines: ['Wrong', 'Number,', 'Please'],
    font: 'Righteous',
    colour: '#10403c',
    leading: 0.8,
    tall: { y: 0.21, x: 0.1, align: 'left', width: 0.62 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, '#bfe3d0');
    const g = p.g;
    for (let stripe = 0; stripe < 5; stripe += 1) {
      g.strokeStyle = ['#f4a259', '#f4d35e', '#ee6352', '#10706a', '#0b4f4a'][stripe]!;
      g.lineWidth = p.u * 5;
      g.beginPath();
      // The radius falls by 5u per stripe, the same as the line width, so the bands touch without
      // gaps: 64u, 59u, 54u, 49u and 44u when tall. Angles from π to 1.5π give the upper-left
      // quarter.
      g.arc(p.w * (p.tall ? 1 : 0.98), p.h * (p.tall ? 1.02 : 1.05), p.u * ((p.tall ? 64 : 62) - stripe * 5), Math.PI, Math.PI * 1.5);
      g.stroke();
    }
    const x = p.w * (p.tall ? 0.55 : 0.72);
    const y = p.h * (p.tall ? 0.74 : 0.62);
    const s = p.u * (p.tall ? 0.56 : 0.48);
    layer(p, { lineJoin: 'round', lineCap: 'round' }, () => {
      g.translate(x, y);
      g.scale(s, s);
      layer(p, { globalAlpha: 0.25 }, () => {
        g.fillStyle = '#062b28';
        g.beginPath();
        g.ellipse(4, 43, 62, 8, 0, 0, Math.PI * 2);
        g.fill();
      });
      g.strokeStyle = '#0b4f4a';
      g.lineWidth = 3;
      g.stroke(new Path2D('M-44 -34 C-78 -30 -80 0 -66 4 S-76 20 -62 22 S-70 36 -54 38'));
      g.fillStyle = '#e63f3f';
      g.fill(new Path2D('M-30 -28 L30 -28 C36 -28 38 -22 40 -16 L54 36 C56 42 52 44 48 44 L-48 44 C-52 44 -56 42 -54 36 L-40 -16 C-38 -22 -36 -28 -30 -28Z'));
      g.fillStyle = '#c62b33';
      g.fill(new Path2D('M30 -28 C36 -28 38 -22 40 -16 L54 36 C56 42 52 44 48 44 L30 44Z'));
      g.fillStyle = '#a31f2b';
      g.fill(new Path2D('M-26 -38 L-16 -38 L-14 -26 L-28 -26Z M16 -38 L26 -38 L28 -26 L14 -26Z'));
      g.fillStyle = '#f2544e';
      g.fill(new Path2D('M-62 -30 C-66 -52 -46 -60 -36 -58 C-12 -62 12 -62 36 -58 C46 -60 66 -52 62 -30 C60 -24 40 -24 38 -32 C36 -40 30 -42 20 -42 L-20 -42 C-30 -42 -36 -40 -38 -32 C-40 -24 -60 -24 -62 -30Z'));
      disc(p, 0, 8, 27, '#fff6e3');
      disc(p, 0, 8, 24.5, '#f4d35e');
      for (let hole = 0; hole < 10; hole += 1) {
        // Ten holes at steps of 0.52 run from 0.9 to 5.58 radians, leaving a gap of about 1.6 on
        // the right of the dial.
        const turn = 0.9 + hole * 0.52;
        disc(p, Math.cos(turn) * 17.5, 8 + Math.sin(turn) * 17.5, 4, '#7a3b1c');
      }
      disc(p, 0, 8, 9, '#fff6e3');
      g.fillStyle = '#e63f3f';
      g.fill(new Path2D('M0 13.5 C-7 8.5 -6 3 -2.6 3 C-1 3 0 4.6 0 4.6 C0 4.6 1 3 2.6 3 C6 3 7 8.5 0 13.5Z'));
    });
    grain(p, 0.14);
  },
};
