/*
 * Paints a motorbike on a winding desert road, from sky and two ridges down to road, dust, bike
 * and a final tint. The road is built by interpolating a short table of bends into one outline,
 * which is filled twice to get a pale verge. The bike is placed relative to the same x that
 * centres the road, so moving the road carries the rider and dust along.
 */
import { ridge } from '../../land';
import { disc, grain, ground, ramp, shade } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const redlineLadakh: Poster = {
  title: {
    lines: ['Redline', 'Ladakh'],
    font: 'Barlow Condensed',
    weight: 800,
    italic: true,
    colour: '#ffffff',
    leading: 0.6,
    block: true,
    tall: { y: 0.16, width: 0.74, height: 0.24 },
    wide: { y: 0.38, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#1f7fa8', '#6fc0cf', '#ffe1b0']);
    ridge(p, { base: 0.56, height: 0.28, fill: ['#8d6f8a', '#d8a48c'], peaks: 2.6, rough: 6, lit: '#fff4e6aa', litFrom: 'right' });
    ridge(p, { base: 0.62, height: 0.14, fill: ['#a4513f', '#d98855'], peaks: 3, rough: 5, lit: '#f0a26a99', litFrom: 'right' });
    const g = p.g;
    g.fillStyle = ramp(p, ['#d07a45', '#7e3427'], p.h * 0.6, p.h);
    g.fillRect(0, p.h * 0.6, p.w, p.h);
    const x = p.w * (p.tall ? 0.5 : 0.66);
    // Entries hold a sideways offset, a height as a fraction of the page, and a half-width in u.
    // Heights must increase down the list; the last lies at 1.05, so the road runs off the bottom
    // edge.
    const bends: [number, number, number][] = [[0.02, 0.605, 0.5], [0.16, 0.635, 0.9], [-0.12, 0.68, 1.7], [0.16, 0.745, 3.2], [-0.1, 0.85, 7], [0.06, 1.05, 15]];
    // The wider pale shape goes first and the dark one covers its middle. At the last bend the
    // half-width is 17.4u against 15u, leaving a 2.4u verge on either side.
    for (const [colour, grow] of [['#fff1d8', 1.16], ['#33262b', 1]] as const) {
      g.fillStyle = colour;
      const left: [number, number][] = [];
      const right: [number, number][] = [];
      for (let bend = 0; bend < bends.length - 1; bend += 1) {
        const [a, b] = [bends[bend]!, bends[bend + 1]!];
        for (let step = 0; step <= 16; step += 1) {
          const part = step / 16;
          // Smoothstep flattens at both ends, so the road turns through a bend without a corner: a
          // quarter of the way along, the sideways move is only about 0.16 done. Height and width
          // stay linear.
          const ease = part * part * (3 - 2 * part);
          const wide = (a[2] + (b[2] - a[2]) * part) * p.u * grow;
          const cx = x + (a[0] + (b[0] - a[0]) * ease) * p.w * (p.tall ? 1.5 : 0.8);
          const cy = (a[1] + (b[1] - a[1]) * part) * p.h;
          left.push([cx - wide, cy]);
          // Right-hand points are stored in reverse, so the joined list runs down the left side
          // and back up the right. In the same order the outline would cross itself.
          right.unshift([cx + wide, cy]);
        }
      }
      g.beginPath();
      // On an empty path the first lineTo acts as a moveTo, so no separate start is needed, and
      // fill closes the shape.
      [...left, ...right].forEach(([px, py]) => g.lineTo(px, py));
      g.fill();
    }
    const bikeX = x + p.w * (p.tall ? -0.13 : -0.05);
    const bikeY = p.h * 0.885;
    // Dust trails to the right, behind the bike. As part goes from 0 to 1 a puff moves from 3u to
    // 33u away, grows from 1u to 5.5u and fades from 0.4 to 0.1.
    for (let puffs = 0; puffs < 60; puffs += 1) {
      const part = p.random();
      g.globalAlpha = 0.3 * (1 - part) + 0.1;
      disc(p, bikeX + p.u * (3 + part * 30), bikeY - p.u * (1 + p.random() * 9 * part + 2 * part), p.u * (1 + part * 4.5), '#ffe3c2');
    }
    g.globalAlpha = 1;
    layer(p, { lineCap: 'round', lineJoin: 'round' }, () => {
      g.translate(bikeX, bikeY);
      g.rotate(0.1);
      // The negative x scale mirrors the drawing, whose front wheel is at x 44, so the bike heads
      // left. Because the rotation is applied outside the mirror, it lifts the front end.
      g.scale(-p.u * 0.165, p.u * 0.165);
      g.strokeStyle = '#120c10';
      for (const wheel of [-42, 44]) {
        g.lineWidth = 9;
        g.beginPath();
        g.arc(wheel, -20, 19, 0, Math.PI * 2);
        g.stroke();
        disc(p, wheel, -20, 5, '#c9c2c8');
      }
      g.fillStyle = '#e01f2d';
      g.fill(new Path2D('M-56 -52 L-24 -58 L-6 -72 L22 -70 L32 -56 L22 -36 L-16 -34Z'));
      g.fillStyle = '#2a2026';
      g.fill(new Path2D('M-18 -36 L20 -38 L16 -14 L-12 -14Z'));
      g.lineWidth = 7;
      // Fork and swing arm still use the near-black stroke set before the wheels, since the fills
      // in between leave strokeStyle alone.
      g.stroke(new Path2D('M44 -20 L28 -76 L20 -82 M-42 -20 L-10 -30'));
      g.fillStyle = '#f5a623';
      g.fill(new Path2D('M-30 -62 C-28 -92 -12 -112 6 -110 L14 -98 L-2 -68 L-10 -58Z'));
      g.strokeStyle = '#f5a623';
      g.lineWidth = 11;
      g.stroke(new Path2D('M6 -100 L14 -84 L26 -80'));
      g.strokeStyle = '#2a2026';
      g.lineWidth = 13;
      g.stroke(new Path2D('M-16 -62 L8 -52 L-2 -24'));
      disc(p, 12, -120, 14, '#ffffff');
      g.fillStyle = '#1a2a3a';
      g.fill(new Path2D('M14 -126 L27 -122 L26 -114 L14 -114Z'));
    });
    // Multiply can darken what is below but not lighten it, so the ridges and road keep their
    // detail under the tint. The side follows the sheet shape.
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#1f6f98', 0.7, 0.42));
    grain(p, 0.12);
  },
};
