/*
 * Paints open scissors and a loose thread on a round cream panel over paisley cloth. The pattern
 * helper is repeated across the page at low opacity first, then the panel covers its middle.
 * Panel, scissors, screw and thread share one centre and size, although the scissors are drawn in
 * rotated units and the thread in page coordinates.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const weddingTailor: Poster = {
  title: {
    lines: ['The Wedding', 'Tailor'],
    font: 'Yeseva One',
    colour: '#ffe7b8',
    leading: 0.9,
    tall: { y: 0.2, width: 0.78 },
    wide: { y: 0.5, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#7b1033', '#a3173c']);
    const g = p.g;
    const paisley = (x: number, y: number, size: number, turn: number, flip: 1 | -1) => {
      layer(p, {}, () => {
        g.translate(x, y);
        g.rotate(turn);
        // A flip of -1 mirrors the shape without changing its turn, because the rotation is
        // applied outside the scale.
        g.scale(size * flip, size);
        // Sizes are relative to the whole paisley, not to the previous ring, which is why each has
        // its own layer. They must run from large to small or the inner colours would be buried.
        for (const [grow, colour] of [[1, '#c8393f'], [0.78, '#e8a13f'], [0.58, '#7b1033'], [0.36, '#f6d58a']] as const) {
          layer(p, { fillStyle: colour }, () => {
            g.scale(grow, grow);
            g.fill(new Path2D('M0 1 C-.75 1 -.95 .2 -.55 -.3 C-.2 -.75 .3 -.8 .45 -1.25 C.95 -.7 .95 .95 0 1Z'));
          });
        }
      });
    };
    layer(p, { globalAlpha: 0.42 }, () => {
      for (let row = 0; row < 9; row += 1) {
        // Odd rows move by 7.5u, half the column spacing, and lean 0.3 radians the other way from
        // even rows. Neighbouring columns are mirrored.
        for (let column = 0; column < 11; column += 1) paisley(column * p.u * 15 + (row % 2) * p.u * 7.5, row * p.u * 16, p.u * 4.6, (row % 2) * 0.6 - 0.3, column % 2 ? 1 : -1);
      }
    });
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.64 : 0.52);
    const size = p.u * (p.tall ? 1.02 : 0.96);
    disc(p, x, y, size * 33, '#5d0a27');
    // The second disc is 1.5 sizes smaller, leaving the dark one as a rim.
    disc(p, x, y, size * 31.5, '#fbe8c6');
    layer(p, {}, () => {
      g.translate(x, y);
      g.rotate(0.6);
      g.scale(size * 0.55, size * 0.55);
      // Canvas gradients follow the transform in force when the fill happens, so this one turns
      // with both blades and the bright line stays along their length.
      const steel = g.createLinearGradient(-10, 0, 10, 0);
      steel.addColorStop(0, '#8fa2a8');
      steel.addColorStop(0.5, '#f3fbfc');
      steel.addColorStop(1, '#6d8087');
      for (const side of [-1, 1]) {
        layer(p, {}, () => {
          // Both halves swing around the origin, so they cross exactly where the screw is drawn
          // later.
          g.rotate(side * 0.26);
          g.fillStyle = steel;
          g.fill(new Path2D('M-4 6 L4 6 L5 -6 L1 -48 L-4 -6Z'));
          g.strokeStyle = '#b5122f';
          g.lineWidth = 5.4;
          g.beginPath();
          // The swing already sends the handle to the side opposite the tip; the offset of 3
          // pushes the loops further apart.
          g.ellipse(side * -3, 30, 9.5, 15, side * 0.12, 0, Math.PI * 2);
          g.stroke();
          g.fillStyle = '#b5122f';
          g.fillRect(-3.4, 4, 6.8, 13);
        });
      }
    });
    disc(p, x, y, size * 1.5, '#e8a13f');
    layer(p, { strokeStyle: '#e8a13f', lineWidth: p.u * 0.5, lineCap: 'round' }, () => {
      const s = size;
      g.stroke(new Path2D(`M${x - 24 * s} ${y + 12 * s} C${x - 8 * s} ${y + 32 * s} ${x - 2 * s} ${y - 4 * s} ${x + 10 * s} ${y + 14 * s} S${x + 22 * s} ${y - 4 * s} ${x + 25 * s} ${y - 9 * s}`));
      // Starts at the same point as the long curve, so the round caps join the two strokes into
      // one thread.
      g.stroke(new Path2D(`M${x - 24 * s} ${y + 12 * s} l${-5 * s} ${-9 * s}`));
    });
    grain(p, 0.13);
  },
};
