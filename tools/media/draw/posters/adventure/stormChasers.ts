/*
 * Paints a tornado with lightning and a small jeep beneath it. Cloud, funnel, bolts and dust are
 * laid down first, then the ground is filled over whatever falls below the floor line, and the
 * jeep, its light, rain and shading follow. The floor height and the funnel's x tie the scene
 * together.
 */
import { rain } from '../../land';
import { disc, glow, grain, ground, ramp, shade, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const stormChasers: Poster = {
  title: {
    lines: ['Stormchasers', 'of Kutch'],
    font: 'League Gothic',
    colour: '#f5fbff',
    leading: 0.5,
    block: true,
    tall: { y: 0.86, width: 0.74, height: 0.22 },
    wide: { y: 0.4, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#12182e', '#37406b', '#8b7a9a', '#f0b08a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.56 : 0.7);
    const floor = p.h * (p.tall ? 0.72 : 0.8);
    glow(p, x, p.h * 0.5, p.u * 50, '#c9b8ff', 0.5);
    smoke(p, '#0d1226', { scale: 2.6, flat: 2.4, swirl: 1.4, from: 0.34, to: 0.66, strength: 0.95, bottom: 0.5 });
    for (let band = 0; band < 120; band += 1) {
      const part = band / 120;
      // The funnel narrows fast and then levels off: the horizontal radius is 26.4u at the top,
      // about 6.1u halfway and close to 1.4u at the ground. Sway is multiplied by part, so the top
      // stays fixed and the lower end wanders.
      const wide = p.u * (1.4 + 25 * (1 - part) ** 2.4);
      const sway = Math.sin(part * 5) * p.u * 3.4 * part;
      g.globalAlpha = 0.3;
      // One band in three is light. At alpha 0.3 the overlapping bands build up the body and the
      // streaks.
      g.fillStyle = band % 3 ? '#2c3154' : '#7d7ba6';
      g.beginPath();
      g.ellipse(x + sway + (p.random() - 0.5) * p.u, p.h * 0.2 + part * (floor - p.h * 0.2), wide, p.u * (0.9 + 2 * (1 - part)), (p.random() - 0.5) * 0.25, 0, Math.PI * 2);
      g.fill();
    }
    g.globalAlpha = 1;
    // Draws a jagged line downwards in 14 equal drops with up to 2.7u of sideways drift per step,
    // calling itself for branches. The level falls by one per call and stops the recursion at
    // zero.
    const bolt = (bx: number, by: number, length: number, thick: number, level: number) => {
      let [px, py] = [bx, by];
      layer(p, { strokeStyle: '#f4efff', lineWidth: thick, lineCap: 'round', shadowColor: '#b9a4ff', shadowBlur: p.u * 3 }, () => {
        g.beginPath();
        g.moveTo(px, py);
        const steps = 14;
        for (let step = 0; step < steps; step += 1) {
          px += (p.random() - 0.5) * p.u * 5.4;
          py += length / steps;
          g.lineTo(px, py);
          if (level > 0 && p.random() < 0.3) {
            // A canvas has one current path, which saving state does not preserve, and the branch
            // begins its own. The line so far must therefore be stroked first, and a new path
            // started from the same point afterwards.
            g.stroke();
            bolt(px, py, length * 0.28, thick * 0.5, level - 1);
            g.beginPath();
            g.moveTo(px, py);
          }
        }
        g.stroke();
      });
    };
    // Start plus length equals the floor, so the main bolt ends on it. Branches may run lower,
    // where the ground painted later covers them.
    bolt(x - p.u * (p.tall ? 26 : 22), p.h * 0.16, floor - p.h * 0.16, p.u * 0.5, 2);
    bolt(x + p.u * 25, p.h * 0.2, floor - p.h * 0.3, p.u * 0.3, 1);
    for (let dust = 0; dust < 70; dust += 1) {
      g.globalAlpha = 0.25;
      disc(p, x + (p.random() + p.random() - 1) * p.u * 15, floor - p.random() * p.u * 5, p.u * (1 + p.random() * 3), '#d9b5a4');
    }
    g.globalAlpha = 1;
    g.fillStyle = ramp(p, ['#f3dccb', '#8a6a78', '#1d1a33'], floor, p.h);
    g.fillRect(0, floor, p.w, p.h);
    const jeep = p.u * 0.14;
    // The jeep's units are 0.14u and its wheels reach y 5, just below the origin. Its nose at x 60
    // lands 8.4u right of the origin, which is where the page-space glow further down has to sit.
    layer(p, {}, () => {
      g.translate(x - p.u * 15, floor + p.u * 5.5);
      g.scale(jeep, jeep);
      g.fillStyle = '#12101f';
      g.fill(new Path2D('M-60 -10 L-58 -42 L-40 -44 L-28 -70 L20 -70 L32 -42 L58 -38 L60 -10Z'));
      g.fillStyle = '#ffd98a';
      g.fill(new Path2D('M-34 -46 L-24 -64 L-6 -64 L-6 -46Z M0 -64 L16 -64 L24 -46 L0 -46Z'));
      disc(p, -34, -8, 13, '#12101f');
      disc(p, 34, -8, 13, '#12101f');
    });
    glow(p, x - p.u * 6, floor + p.u * 1.5, p.u * 11, '#ffe6a8', 0.9);
    rain(p, '#dfe6ff', 160, 0.3);
    shade(p, p.tall ? 'bottom' : 'left', '#0e0f20', 0.85, 0.42);
    grain(p, 0.1);
  },
};
