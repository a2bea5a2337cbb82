/*
 * Paints a cat in a sailing boat among scalloped waves. One wave goes behind the boat and three in
 * front, so the hull looks set in the water. The boat, sail and cat are drawn in a layer whose
 * origin sits just below the sea line, with almost all measures given as multiples of size, so the
 * group scales as one.
 */
import { outlines, stamp } from '../../figures';
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { puff } from '../../puff';
import { layer } from '../../sheet';

export const captainMarmalade: Poster = {
  title: {
    lines: ['Captain', 'Marmalade'],
    font: 'Chewy',
    colour: '#ffffff',
    leading: 0.6,
    shadow: '#0a4a5a66',
    turn: -0.04,
    tall: { y: 0.16, width: 0.82 },
    wide: { y: 0.42, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#37c2c9', '#8ee3d6', '#fff1b8']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.52 : 0.71);
    disc(p, p.w * (p.tall ? 0.2 : 0.5), p.h * (p.tall ? 0.4 : 0.2), p.u * 9, '#fff7cf');
    puff(p, p.w * 0.84, p.h * (p.tall ? 0.36 : 0.2), p.u * 6, '#ffffff');
    puff(p, p.w * (p.tall ? 0.08 : 0.56), p.h * 0.52, p.u * 5, '#ffffffcc');
    const sea = p.h * 0.76;
    const size = p.u * (p.tall ? 62 : 56);
    const wave = (level: number, high: number, colour: string, shift: number) => {
      g.fillStyle = colour;
      g.beginPath();
      g.moveTo(-p.u * 10, p.h);
      // The first scallop starts at (shift - 1) * 12 units, so a shift from 0 to 1 keeps the left
      // edge covered. Above 1 the slanted line from the bottom corner would show.
      for (let at = -1; at < 14; at += 1) {
        const from = (at + shift) * p.u * 12;
        g.lineTo(from, level);
        // The control point lies below the level, since y grows downwards, and the curve reaches
        // half that depth: a high of 4 dips 2 units and leaves a crest at each joint.
        g.quadraticCurveTo(from + p.u * 6, level + high * p.u, from + p.u * 12, level);
      }
      g.lineTo(p.w + p.u * 10, p.h);
      g.fill();
    };
    wave(sea - p.u * 5, 4, '#1f9fb5', 0.4);
    layer(p, {}, () => {
      g.translate(x, sea + p.u * 3);
      g.rotate(-0.06);
      g.fillStyle = '#fff8e8';
      // Size is multiplied into the path text instead of scaling the context, so stroke widths and
      // discs in this layer need the same factor.
      g.fill(new Path2D(`M${-size * 0.02} ${-size * 0.3} L${-size * 0.02} ${-size * 0.92} C${size * 0.25} ${-size * 0.75} ${size * 0.36} ${-size * 0.5} ${size * 0.38} ${-size * 0.32}Z`));
      g.fillStyle = '#ff6b4a';
      g.fill(new Path2D(`M${-size * 0.02} ${-size * 0.72} C${size * 0.14} ${-size * 0.66} ${size * 0.24} ${-size * 0.6} ${size * 0.3} ${-size * 0.54} C${size * 0.34} ${-size * 0.48} ${size * 0.36} ${-size * 0.43} ${size * 0.37} ${-size * 0.4} C${size * 0.2} ${-size * 0.48} ${size * 0.08} ${-size * 0.52} ${-size * 0.02} ${-size * 0.54}Z`));
      g.fillStyle = '#7a4424';
      g.fillRect(-size * 0.035, -size * 0.96, size * 0.025, size * 0.8);
      stamp(p, outlines.cat, -size * 0.22, -size * 0.13, size * 0.46, '#ff9a2e');
      // The centre for the face, on the cat's own x and 0.28 of size above its stamp point.
      // Whiskers of ink, eyes, muzzle and cap all hang from it, so move it together with the cat.
      const [cx, cy] = [-size * 0.22, -size * 0.41];
      g.strokeStyle = '#d96a12';
      g.lineWidth = size * 0.014;
      g.lineCap = 'round';
      g.stroke(new Path2D(`M${cx} ${cy - size * 0.05} l0 ${size * 0.035} M${cx - size * 0.03} ${cy - size * 0.045} l${size * 0.008} ${size * 0.03} M${cx + size * 0.03} ${cy - size * 0.045} l${-size * 0.008} ${size * 0.03}`));
      for (const side of [-1, 1]) {
        disc(p, cx + side * size * 0.04, cy + size * 0.015, size * 0.02, '#ffffff');
        // Pupils sit 0.036 out against 0.04 for the whites, which turns both slightly inwards.
        disc(p, cx + side * size * 0.036, cy + size * 0.017, size * 0.012, '#23170e');
      }
      g.fillStyle = '#ffe9d0';
      g.beginPath();
      g.ellipse(cx, cy + size * 0.055, size * 0.036, size * 0.024, 0, 0, Math.PI * 2);
      g.fill();
      disc(p, cx, cy + size * 0.042, size * 0.01, '#e0506a');
      g.fillStyle = '#1d3f72';
      g.fill(new Path2D(`M${cx - size * 0.1} ${cy - size * 0.055} C${cx - size * 0.12} ${cy - size * 0.15} ${cx + size * 0.12} ${cy - size * 0.15} ${cx + size * 0.1} ${cy - size * 0.055}Z`));
      g.fillStyle = '#ffffff';
      g.fillRect(cx - size * 0.1, cy - size * 0.07, size * 0.2, size * 0.02);
      disc(p, cx, cy - size * 0.1, size * 0.016, '#ffd23f');
      // Drawn after the cat, so the hull covers whatever part of the animal it overlaps.
      stamp(p, outlines.boat, 0, size * 0.08, size, ['#e2463a', '#e2463a', '#e2463a', '#a82430']);
      g.fillStyle = '#fff8e8';
      g.fill(new Path2D(`M${-size * 0.46} ${-size * 0.27} C${-size * 0.28} ${-size * 0.2} ${size * 0.28} ${-size * 0.2} ${size * 0.46} ${-size * 0.29} L${size * 0.45} ${-size * 0.25} C${size * 0.28} ${-size * 0.16} ${-size * 0.28} ${-size * 0.16} ${-size * 0.45} ${-size * 0.23}Z`));
    });
    // This wave starts 2 units above the boat's origin at sea + 3, hiding the hull below it.
    wave(sea + p.u * 1, 4.6, '#178aa5', 0);
    wave(sea + p.u * 8, 5, '#0f6f8d', 0.5);
    wave(sea + p.u * 15, 5, '#0b5674', 0.2);
    grain(p, 0.1);
  },
};
