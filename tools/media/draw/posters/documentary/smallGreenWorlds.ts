/*
 * Paints a cluster of curling ferns against a light green glow, with dew drops scattered in front.
 * A local helper grows each frond in short steps from its base. Dark fronds go down first, then
 * three brighter ones, so depth comes from drawing order.
 */
import { disc, glow, grain, ground, shade, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const smallGreenWorlds: Poster = {
  title: {
    lines: ['Small Green', 'Worlds'],
    font: 'Fredoka',
    weight: 500,
    colour: '#f4ffe3',
    leading: 0.95,
    tall: { y: 0.85, width: 0.76 },
    wide: { y: 0.5, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#0c2a1c', '#164a2e']);
    const g = p.g;
    const fern = (x: number, y: number, long: number, turn: number, colour: string, curl: number) => {
      layer(p, { strokeStyle: colour, fillStyle: colour, lineCap: 'round' }, () => {
        g.translate(x, y);
        g.rotate(turn);
        // Canvas y grows downward, so minus a quarter turn starts the stem pointing up.
        let [px, py, angle] = [0, 0, -Math.PI / 2];
        const steps = 42;
        for (let at = 0; at < steps; at += 1) {
          const part = at / steps;
          // Steps shrink toward the tip, so the stem's traced length is only about 0.83 of long.
          const step = (long / steps) * (1 - part * 0.35);
          // The fifth power keeps the stem nearly straight, then coils the end: the bend per step
          // grows from 0.012 to about 0.455 radians.
          angle += curl * (0.012 + part ** 5 * 0.5);
          const [nx, ny] = [px + Math.cos(angle) * step, py + Math.sin(angle) * step];
          g.lineWidth = Math.max(1, long * 0.012 * (1 - part * 0.7));
          g.beginPath();
          g.moveTo(px, py);
          g.lineTo(nx, ny);
          g.stroke();
          // Leaflets are longest a little before halfway and almost vanish at the tip. The cap
          // stops the sine going negative, which the fractional power would turn into NaN.
          const leaf = long * 0.24 * Math.sin(Math.PI * Math.min(1, part * 0.92 + 0.1)) ** 0.8;
          for (const side of [-1, 1]) {
            layer(p, {}, () => {
              g.translate(nx, ny);
              g.rotate(angle + side * 1.15);
              g.beginPath();
              g.ellipse(leaf * 0.5, 0, leaf * 0.5, long * 0.0125, 0, 0, Math.PI * 2);
              g.fill();
            });
          }
          [px, py] = [nx, ny];
        }
      });
    };
    const x = p.w * (p.tall ? 0.5 : 0.7);
    glow(p, x, p.h * 0.36, p.u * 50, '#d6ff8a', 0.55);
    for (let at = 0; at < 7; at += 1) fern(x + (at - 3) * p.u * 15, p.h * 1.02, p.u * (66 + p.random() * 22), (at - 3) * 0.13, '#123d28', at < 3 ? -1 : 1);
    layer(p, { filter: 'none' }, () => {
      // The tallest, upright frond comes last so that it overlaps the two leaning ones.
      for (const [dx, long, turn, colour, curl] of [[-15, 92, -0.24, '#2f8f4e', -1], [15, 84, 0.28, '#3fa85c', 1], [0, 100, 0.02, '#7ccf5f', 1]] as const) fern(x + dx * p.u, p.h * 1.0, p.u * long * (p.tall ? 0.98 : 0.82), turn, colour, curl);
    });
    for (let drop = 0; drop < 46; drop += 1) {
      const [dx, dy, r] = [p.random() * p.w, p.random() * p.h * 0.9, p.u * (0.25 + p.random() ** 3 * 1.5)];
      disc(p, dx, dy, r, ['#e9ffd0aa', '#7fd08855']);
      disc(p, dx - r * 0.3, dy - r * 0.3, r * 0.25, '#ffffff');
    }
    shade(p, p.tall ? 'bottom' : 'left', '#071a10', 0.9, 0.45);
    vignette(p, 0.45, '#04140b');
    grain(p, 0.08);
  },
};
