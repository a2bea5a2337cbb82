/*
 * Paints a metro train's front as a smiling deity, with a sunburst halo, a flower garland and oil
 * lamps. The rays, the halo discs, the face and the lamps are all placed from one centre. The
 * order matters: the discs cover the inner ends of the rays, and the garland goes over the
 * finished face.
 */
import { disc, glow, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const smallGods: Poster = {
  title: {
    lines: ['Small Gods', 'of the Metro'],
    font: 'Baloo 2',
    weight: 800,
    colour: '#fff0cf',
    leading: 0.9,
    tall: { y: 0.14, width: 0.8 },
    wide: { y: 0.46, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#0d5c63', '#0b3a4a', '#151f38']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const y = p.h * (p.tall ? 0.56 : 0.5);
    for (let ray = 0; ray < 44; ray += 1) {
      layer(p, { fillStyle: ray % 2 ? '#f5b942' : '#f2784b' }, () => {
        g.translate(x, y);
        g.rotate((ray / 44) * Math.PI * 2);
        const long = p.u * (ray % 2 ? 40 : 34);
        // Rays start 22 units out, under the disc of radius 27 painted later, so their flat bases
        // never show and just the tips stick out, by 13 or 7 units in turn.
        g.fill(new Path2D(`M${-p.u * 1.3} ${-p.u * 22} L${p.u * 1.3} ${-p.u * 22} L0 ${-long}Z`));
      });
    }
    disc(p, x, y, p.u * 27, '#f5b942');
    disc(p, x, y, p.u * 25.4, '#c4334f');
    disc(p, x, y, p.u * 23, '#16324a');
    layer(p, { lineJoin: 'round' }, () => {
      g.translate(x, y + p.u * 2);
      g.scale(p.u * 0.34, p.u * 0.34);
      g.fillStyle = '#dfe9ec';
      g.fill(new Path2D('M-44 44 L-44 -26 C-44 -46 -30 -54 0 -54 C30 -54 44 -46 44 -26 L44 44Z'));
      g.fillStyle = '#e8413f';
      // The second part repeats the upper curve of the body above, so the red roof fits its
      // outline. Change both together.
      g.fill(new Path2D('M-44 14 L44 14 L44 30 L-44 30Z M-44 -26 C-44 -46 -30 -54 0 -54 C30 -54 44 -46 44 -26 L44 -22 L-44 -22Z'));
      g.fillStyle = '#14283c';
      g.beginPath();
      g.roundRect(-35, -18, 32, 28, 5);
      g.roundRect(3, -18, 32, 28, 5);
      g.fill();
      // Mirrors one eye, pupil, headlamp and brow about the middle. The pupils sit 2 units below
      // the eye centres, which turns the gaze down.
      for (const side of [-1, 1]) {
        disc(p, side * 19, -4, 8.4, '#fff8e2');
        disc(p, side * 19, -2, 4.4, '#14283c');
        disc(p, side * 32, 37, 5, '#fff3b0');
        g.strokeStyle = '#fff8e2';
        g.lineWidth = 2.6;
        g.stroke(new Path2D(`M${side * 19 - 9} -12.5 q9 -4 18 0`));
      }
      g.fillStyle = '#f5b942';
      g.fill(new Path2D('M0 -46 C4 -40 4 -34 0 -30 C-4 -34 -4 -40 0 -46Z'));
      g.strokeStyle = '#14283c';
      g.lineWidth = 3;
      g.lineCap = 'round';
      g.stroke(new Path2D('M-10 37 Q0 44 10 37'));
      for (let bead = 0; bead < 15; bead += 1) {
        // Runs from 0.06 to 0.94 of a half turn, so the beads hang in a curve from right to left.
        // Bead 7 falls at a quarter turn, the lowest point, at 0, 56.
        const turn = Math.PI * (0.06 + (bead / 14) * 0.88);
        disc(p, Math.cos(turn) * 46, 12 + Math.sin(turn) * 44, 6.4, bead % 2 ? '#ff9f1c' : '#ffd23f');
      }
    });
    for (const side of [-1, 1]) {
      for (let lamp = 0; lamp < (p.tall ? 2 : 1); lamp += 1) {
        // The second lamp, drawn on tall pages only, moves 17 units inwards and 4 down, so the row
        // curves beneath the halo.
        const [lx, ly] = [x + side * p.u * (31 - lamp * 17), y + p.u * (33 + lamp * 4)];
        glow(p, lx, ly - p.u * 3, p.u * 9, '#ffb347', 0.9);
        g.fillStyle = '#b5622a';
        g.fill(new Path2D(`M${lx - p.u * 4} ${ly} Q${lx} ${ly + p.u * 5} ${lx + p.u * 4} ${ly}Z`));
        g.fillStyle = '#ffe08a';
        g.fill(new Path2D(`M${lx} ${ly - p.u * 5} C${lx + p.u * 2} ${ly - p.u * 2} ${lx + p.u * 1.4} ${ly} ${lx} ${ly} C${lx - p.u * 1.4} ${ly} ${lx - p.u * 2} ${ly - p.u * 2} ${lx} ${ly - p.u * 5}Z`));
      }
    }
    grain(p, 0.13);
  },
};
