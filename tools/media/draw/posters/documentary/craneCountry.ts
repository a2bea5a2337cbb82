/*
 * Paints three cranes flying across a red sun, above pale ridges and a fringe of reeds. The crane
 * helper draws a bird in units where size equals 100, and its arguments vary scale, tilt and wing
 * lift. Sun and ridges come first, then birds, then reeds, so the reeds stand in front.
 */
import { outlines, stamp } from '../../figures';
import { ridge } from '../../land';
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const craneCountry: Poster = {
  title: {
    lines: ['Crane Country'],
    font: 'Cormorant Garamond',
    weight: 600,
    italic: true,
    colour: '#17324d',
    tall: { y: 0.12, width: 0.8 },
    wide: { y: 0.34, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#f7f1e1', '#f3ddc4', '#eab7a0']);
    const x = p.w * (p.tall ? 0.55 : 0.72);
    disc(p, x, p.h * 0.4, p.u * 19, '#e5533d');
    ridge(p, { base: 0.72, height: 0.16, fill: ['#b8c4c4', '#ecd9c6'], peaks: 2.4, rough: 4 });
    ridge(p, { base: 0.8, height: 0.1, fill: ['#7d99a0', '#d8c8b8'], peaks: 3, rough: 4 });
    const g = p.g;
    const crane = (cx: number, cy: number, size: number, turn: number, flap: number) => {
      layer(p, {}, () => {
        g.translate(cx, cy);
        g.rotate(turn);
        g.scale(size / 100, size / 100);
        g.fillStyle = '#1c2b3a';
        // flap multiplies only the heights of the wing points near the tip, so the wing rises or
        // flattens without changing its length along the body. The near wing's tip is at -72 for
        // flap 1 and about -50 for 0.7. This dark wing goes first so the white body covers its
        // root.
        g.fill(new Path2D(`M-6 2 C-30 ${-20 * flap} -66 ${-46 * flap} -96 ${-38 * flap} C-80 ${-30 * flap} -70 ${-20 * flap} -60 ${-8 * flap} C-40 4 -20 10 0 10Z`));
        g.fill(new Path2D('M-24 6 L-74 18 L-76 14 L-26 0Z'));
        g.fillStyle = '#ffffff';
        g.fill(new Path2D(`M-20 6 C-14 -6 6 -8 20 -6 C36 -4 52 -14 66 -16 L68 -12 C54 -8 40 4 24 8 C8 14 -10 14 -20 6Z`));
        g.fill(new Path2D(`M10 0 C-6 ${-30 * flap} -30 ${-64 * flap} -54 ${-72 * flap} C-40 ${-52 * flap} -34 ${-34 * flap} -26 ${-18 * flap} C-18 -2 -4 8 10 6Z`));
        disc(p, 67, -15, 4, '#ffffff');
        disc(p, 67, -17, 2.6, '#e5533d');
        g.fillStyle = '#1c2b3a';
        g.fill(new Path2D('M70 -17 L88 -14 L70 -12Z'));
      });
    };
    crane(x - p.u * 6, p.h * (p.tall ? 0.42 : 0.44), p.u * 31, -0.2, 1);
    crane(x + p.u * (p.tall ? 16 : 18), p.h * 0.27, p.u * 15, -0.3, 0.7);
    crane(x - p.u * 25, p.h * (p.tall ? 0.27 : 0.24), p.u * 12, -0.1, 1.1);
    for (let reed = 0; reed < 70; reed += 1) {
      const [rx, long] = [p.random() * p.w, p.h * (0.06 + p.random() * 0.16)];
      g.strokeStyle = ['#3f5b57', '#26413f', '#6d7f6a'][reed % 3]!;
      g.lineWidth = p.u * 0.25;
      g.beginPath();
      g.moveTo(rx, p.h);
      // The control point is straight above the root, so a reed starts upright and bends 3u to the
      // right at its tip.
      g.quadraticCurveTo(rx, p.h - long * 0.7, rx + p.u * 3, p.h - long);
      g.stroke();
      // Every third reed carries a bird near its tip, 24 out of 70.
      if (reed % 3 === 0) stamp(p, outlines.bird, rx + p.u * 3, p.h - long + p.u, p.u * 1.8, '#26413f', 1.2);
    }
    grain(p, 0.13);
  },
};
