/*
 * Paints a scored mango half on a pale plate with one leaf. A single outline in unit coordinates
 * serves as shadow, skin, flesh and clip, so one edit to it changes them together. Canvas scaling
 * turns those units into pixels.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const halfAMango: Poster = {
  title: {
    lines: ['half a', 'mango'],
    font: 'Shrikhand',
    colour: '#d42d4b',
    leading: 0.9,
    tall: { y: 0.17, width: 0.8 },
    wide: { y: 0.5, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#ffd9d0', '#ffc1b8']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.63 : 0.52);
    const size = p.u * (p.tall ? 34 : 29);
    disc(p, x, y, size * 1.12, '#fff3ea');
    disc(p, x, y, size * 1.02, '#ffb199');
    const half = 'M-.75 .1 C-.8 -.5 -.25 -.82 .2 -.74 C.7 -.66 .86 -.2 .72 .22 C.55 .7 .05 .86 -.32 .7 C-.6 .58 -.73 .36 -.75 .1Z';
    layer(p, { filter: `blur(${p.u * 1.4}px)`, globalAlpha: 0.4 }, () => {
      g.translate(x + p.u * 3, y + p.u * 4);
      g.scale(size, size);
      g.fillStyle = '#8c2b2b';
      g.fill(new Path2D(half));
    });
    layer(p, {}, () => {
      g.translate(x, y);
      g.rotate(-0.25);
      g.scale(size, size);
      // Gradient points and line widths here are in outline units, because the scale is already
      // applied.
      const skin = g.createLinearGradient(-0.8, -0.6, 0.7, 0.7);
      skin.addColorStop(0, '#3fa34d');
      skin.addColorStop(0.35, '#ffb703');
      skin.addColorStop(1, '#e63946');
      g.fillStyle = skin;
      g.fill(new Path2D(half));
      // Shrinking to 0.92 before drawing the flesh leaves a thin rim of skin around it.
      g.scale(0.92, 0.92);
      const flesh = g.createRadialGradient(-0.05, -0.05, 0.05, 0, 0, 0.85);
      flesh.addColorStop(0, '#ffdf6b');
      flesh.addColorStop(1, '#ff9f1c');
      g.fillStyle = flesh;
      g.fill(new Path2D(half));
      // The clip is taken at the shrunken scale, so the cuts stop at the flesh and never cross the
      // skin.
      g.clip(new Path2D(half));
      g.strokeStyle = '#fff0b055';
      g.lineWidth = 0.022;
      for (let line = -8; line <= 8; line += 1) {
        g.beginPath();
        g.moveTo(line * 0.16 - 0.6, -1);
        g.lineTo(line * 0.16 + 0.5, 1);
        g.moveTo(-1, line * 0.16 - 0.35);
        g.lineTo(1, line * 0.16 + 0.1);
        g.stroke();
      }
      g.strokeStyle = '#e0851455';
      // These darker lines repeat the first slanted set, shifted right by 0.02, so each cut gets a
      // shaded side.
      for (let line = -8; line <= 8; line += 1) {
        g.beginPath();
        g.moveTo(line * 0.16 - 0.58, -1);
        g.lineTo(line * 0.16 + 0.52, 1);
        g.stroke();
      }
    });
    layer(p, {}, () => {
      g.translate(x + size * 0.02, y - size * 0.86);
      g.rotate(0.35);
      g.fillStyle = '#2f8f4e';
      // No scale is applied in this layer, so the leaf's points are multiplied by size directly.
      g.fill(new Path2D(`M0 0 C${size * 0.12} ${-size * 0.34} ${size * 0.5} ${-size * 0.42} ${size * 0.72} ${-size * 0.22} C${size * 0.5} ${-size * 0.02} ${size * 0.2} ${size * 0.04} 0 0Z`));
    });
    grain(p, 0.12);
  },
};
