/*
 * Paints a sunset seen through three arches, with two chairs and a small table in silhouette on
 * the floor in front. The view is repainted inside each arch, and the furniture follows once the
 * floor is down.
 */
import { outlines, stamp } from '../../figures';
import { ridge } from '../../land';
import { disc, grain, ground, ramp } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { arch } from '../../town';

export const longVerandah: Poster = {
  title: {
    lines: ['The Long', 'Verandah'],
    font: 'DM Serif Display',
    colour: '#fff1d8',
    leading: 0.8,
    below: 'CONVERSATIONS AT DUSK',
    tall: { y: 0.17, width: 0.6 },
    wide: { y: 0.46, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#2a1420', '#4a1f28']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const floor = p.h * 0.84;
    for (const side of [-1, 0, 1]) {
      layer(p, {}, () => {
        arch(p, x + side * p.u * 34, floor, p.u * 29, p.h * (p.tall ? 0.56 : 0.72));
        // A canvas clip can only shrink, so each arch needs its own layer to end its clip before
        // the next. The gradient and sun ignore side, which makes the three openings look onto one
        // scene.
        g.clip();
        g.fillStyle = ramp(p, ['#7a3a5a', '#e0704a', '#ffc46b'], p.h * 0.3, floor);
        g.fillRect(0, 0, p.w, p.h);
        disc(p, x + p.u * 4, floor - p.u * 14, p.u * 10, '#fff0b8');
        ridge(p, { base: 0.82, height: 0.1, fill: ['#8a3a44', '#5a2434'], peaks: 3 });
      });
    }
    g.fillStyle = ramp(p, ['#7a3324', '#2a1014'], floor, p.h);
    g.fillRect(0, floor, p.w, p.h);
    layer(p, { fillStyle: '#1c0a10', strokeStyle: '#1c0a10', lineCap: 'round', lineJoin: 'round' }, () => {
      for (const side of [-1, 1]) {
        layer(p, {}, () => {
          g.translate(x + side * p.u * 13, floor + p.u * 6);
          // A negative x scale for side -1 mirrors the chair, so the backs point outwards and the
          // seats face the table between them.
          g.scale(side * p.u * 0.19, p.u * 0.19);
          g.lineWidth = 7;
          g.stroke(new Path2D('M30 -84 L16 -36 L-30 -34 M-26 -34 L-30 0 M16 -36 L26 0 M-30 -54 L20 -56 M-28 -54 L-28 -36'));
          g.fill(new Path2D('M24 -88 L36 -84 L20 -34 L10 -38Z M-34 -38 L20 -40 L20 -30 L-34 -28Z'));
        });
      }
      g.fillRect(x - p.u * 3.6, floor - p.u * 1.6, p.u * 7.2, p.u * 0.7);
      g.fillRect(x - p.u * 0.35, floor - p.u * 1.6, p.u * 0.7, p.u * 7.4);
    });
    stamp(p, outlines.cup, x + p.u * 0.3, floor - p.u * 1.2, p.u * 3.6, '#fff1d8');
    grain(p, 0.12);
  },
};
