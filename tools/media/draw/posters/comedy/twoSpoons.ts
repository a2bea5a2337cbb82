/*
 * Paints a steaming teacup on a striped table with two sugar cubes beside it. Nearly everything is
 * measured from the table line and the cup size, so the group scales as one. The disc is drawn
 * before the table, which cuts off its lower part, and the saucer before the cup that stands on
 * it.
 */
import { outlines, stamp } from '../../figures';
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const twoSpoons: Poster = {
  title: {
    lines: ['Two Spoons', 'of Sugar'],
    font: 'Grand Hotel',
    colour: '#fff4de',
    leading: 0.5,
    tall: { y: 0.16, width: 0.8 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#c6503a', '#a9382f']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.47 : 0.69);
    const foot = p.h * (p.tall ? 0.83 : 0.86);
    const size = p.u * (p.tall ? 50 : 46);
    disc(p, x, foot - size * 0.36, size * 0.72, '#d96f4c');
    g.fillStyle = '#f2c59a';
    g.fillRect(0, foot, p.w, p.h);
    layer(p, { globalAlpha: 0.4 }, () => {
      g.fillStyle = '#e2a877';
      // Stripes are half as wide as their spacing, so 26 of them leave equal gaps and fill the
      // width.
      for (let at = 0; at < 26; at += 1) g.fillRect((at / 26) * p.w, foot, p.w / 52, p.h);
    });
    layer(p, { strokeStyle: '#fff4de', lineWidth: p.u * 1.5, lineCap: 'round', globalAlpha: 0.9 }, () => {
      const top = foot - size * 0.66;
      // One step is a hundredth of the cup size, applied inside the path text because the canvas
      // itself is not scaled here.
      const s = size / 100;
      g.stroke(new Path2D(`M${x - 20 * s} ${top} C${x - 34 * s} ${top - 18 * s} ${x - 6 * s} ${top - 26 * s} ${x - 18 * s} ${top - 46 * s}`));
      g.stroke(new Path2D(`M${x + 8 * s} ${top} C${x + 22 * s} ${top - 18 * s} ${x - 6 * s} ${top - 26 * s} ${x + 6 * s} ${top - 46 * s}`));
      g.fillStyle = '#ffd98e';
      // The heart uses relative curves, so its start point alone places it. Their end offsets add
      // up to zero, which brings the outline back to the start, midway between the tips of the two
      // steam lines.
      g.fill(new Path2D(`M${x - 6 * s} ${top - 44 * s} c${-6 * s} ${-11 * s} ${-22 * s} ${-5 * s} ${-17 * s} ${8 * s} c${3 * s} ${7 * s} ${11 * s} ${11 * s} ${17 * s} ${16 * s} c${6 * s} ${-5 * s} ${14 * s} ${-9 * s} ${17 * s} ${-16 * s} c${5 * s} ${-13 * s} ${-11 * s} ${-19 * s} ${-17 * s} ${-8 * s}Z`));
    });
    g.fillStyle = '#7d211f';
    g.beginPath();
    // The dark ellipse is slightly larger and lower than the pale one that follows, and shows as
    // the saucer's underside.
    g.ellipse(x - size * 0.06, foot + size * 0.02, size * 0.56, size * 0.075, 0, 0, Math.PI * 2);
    g.fill();
    g.fillStyle = '#fff4de';
    g.beginPath();
    g.ellipse(x - size * 0.06, foot - size * 0.01, size * 0.54, size * 0.065, 0, 0, Math.PI * 2);
    g.fill();
    stamp(p, outlines.cup, x, foot + size * 0.055, size, { across: ['#ffffff', '#fffaf0', '#f5dfc4', '#e0b795'] });
    g.fillStyle = '#8a4a26';
    g.beginPath();
    // The tea is drawn over the stamped cup. It shares the saucer's shift of 0.06 to the left, so
    // the two must move together.
    g.ellipse(x - size * 0.06, foot - size * 0.545, size * 0.3, size * 0.04, 0, 0, Math.PI * 2);
    g.fill();
    // Eighteen dots in three rows of six, at 0.42, 0.33 and 0.24 of the size above the table line.
    // Six is even, so the colours alternate across but repeat down a column.
    for (let petal = 0; petal < 18; petal += 1) disc(p, x - size * 0.3 + (petal % 6) * size * 0.1, foot - size * (0.42 - Math.floor(petal / 6) * 0.09), p.u * 0.8, petal % 2 ? '#d94f3a' : '#2c7a6b');
    for (const [dx, dy, turn] of [[0.48, -0.05, 0.5], [0.56, -0.1, 0.2]] as const) {
      layer(p, {}, () => {
        g.translate(x + size * dx, foot + size * (dy + 0.07));
        g.rotate(turn);
        g.fillStyle = '#ffffff';
        g.fillRect(-size * 0.045, -size * 0.045, size * 0.09, size * 0.09);
        g.fillStyle = '#ead3bb';
        // A darker strip along the right edge gives the square a shaded side and turns with it.
        g.fillRect(size * 0.01, -size * 0.045, size * 0.035, size * 0.09);
      });
    }
    grain(p, 0.12);
  },
};
