/*
 * Paints a stepwell seen from above, as 15 shrinking rectangles around a pool. Each level lays
 * down four shaded triangles, an outline and rows of small stairs, and the next level covers its
 * middle, so just a frame stays visible. The loop must therefore run from the outside in. The
 * pool, tint and grain finish the picture.
 */
import { faint, grain, ground, ramp, shade, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const cityOfSteps: Poster = {
  title: {
    lines: ['City of', 'Steps'],
    font: 'Playfair Display',
    weight: 700,
    colour: '#fff3da',
    leading: 0.7,
    shadow: '#2a0d0a99',
    tall: { y: 0.2, width: 0.66 },
    wide: { y: 0.5, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#f2b873', '#c4713e']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.6);
    const y = p.h * (p.tall ? 0.62 : 0.56);
    const levels = 15;
    for (let level = 0; level < levels; level += 1) {
      const part = 1 - level / levels;
      const half = p.u * (p.tall ? 78 : 92) * part ** 1.05;
      const rise = half * 0.8;
      // Blends two RGB colours by depth: the outermost level has part 1 and gets from unchanged,
      // while the innermost is 14/15 of the way to to.
      const mix = (from: number[], to: number[]) => `rgb(${from.map((value, at) => Math.round(value + (to[at]! - value) * (1 - part))).join(',')})`;
      const sides: [string, [number, number][]][] = [
        [mix([255, 196, 120], [176, 92, 62]), [[-1, -1], [1, -1], [0, 0]]],
        [mix([206, 108, 62], [96, 40, 48]), [[1, -1], [1, 1], [0, 0]]],
        [mix([236, 150, 84], [134, 62, 54]), [[1, 1], [-1, 1], [0, 0]]],
        [mix([255, 224, 160], [206, 118, 72]), [[-1, 1], [-1, -1], [0, 0]]],
      ];
      for (const [colour, points] of sides) {
        g.fillStyle = colour;
        g.beginPath();
        points.forEach(([px, py]) => g.lineTo(x + px * half, y + py * rise));
        g.fill();
      }
      g.strokeStyle = faint('#fff0cc', 0.7);
      g.lineWidth = Math.max(1, p.u * 0.3 * part);
      g.strokeRect(x - half, y - rise, half * 2, rise * 2);
      // The count falls from 11 on the outer level to a minimum of 2 near the pool.
      const flights = Math.max(2, Math.round(part * 11));
      // Slightly deeper than the visible frame: on a tall page the outer level gives about 6u
      // against a 5.5u gap. The next level trims the tips.
      const depth = (half / levels) * 1.15;
      for (let flight = 0; flight < flights; flight += 1) {
        // Centres each flight in its share of the edge, from -1 to 1: with 11 flights the first is
        // at about -0.91.
        const along = ((flight + 0.5) / flights) * 2 - 1;
        const wide = half / flights * 0.42;
        const stair = (cx: number, cy: number, across: boolean, dark: string) => {
          g.fillStyle = dark;
          g.beginPath();
          if (across) {
            g.moveTo(cx - wide, cy);
            g.lineTo(cx + wide, cy);
            // Comparing with the centre turns the tip inwards, so one helper serves opposite
            // edges.
            g.lineTo(cx, cy + (cy < y ? depth : -depth));
          } else {
            g.moveTo(cx, cy - wide * 0.8);
            g.lineTo(cx, cy + wide * 0.8);
            g.lineTo(cx + (cx < x ? depth : -depth), cy);
          }
          g.fill();
        };
        stair(x + along * half * 0.92, y - rise, true, faint('#5a2418', 0.55));
        stair(x + along * half * 0.92, y + rise, true, faint('#5a2418', 0.4));
        stair(x - half, y + along * rise * 0.92, false, faint('#7a3a1e', 0.5));
        stair(x + half, y + along * rise * 0.92, false, faint('#32101a', 0.55));
      }
    }
    const pool = p.u * 7;
    g.fillStyle = ramp(p, ['#2f9c95', '#0d4f5c'], y - pool, y + pool);
    // The pool is 7u by 5.6u from its centre, enough to hide the innermost level, which is about
    // 4.5u wide from the centre when tall.
    g.fillRect(x - pool, y - pool * 0.8, pool * 2, pool * 1.6);
    g.fillStyle = '#bff3ea66';
    g.fillRect(x - pool * 0.7, y - pool * 0.4, pool * 0.9, p.u * 0.3);
    g.fillRect(x - pool * 0.1, y + pool * 0.1, pool * 0.8, p.u * 0.25);
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#7a2f1c', 0.9, 0.5));
    vignette(p, 0.4, '#2a0a10');
    grain(p, 0.1);
  },
};
