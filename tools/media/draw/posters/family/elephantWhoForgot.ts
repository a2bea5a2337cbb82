/*
 * Paints an elephant with four balloons on a hill in front of the moon. The hill is drawn first
 * because its call returns the height function used to find where the feet go; ear, eye and
 * balloons are then placed from that foot point and the elephant's size. A nearer hill and the
 * flakes go over the finished figure.
 */
import { outlines, stamp } from '../../figures';
import { flakes, swell } from '../../land';
import { disc, glow, grain, ground, stars } from '../../light';
import type { Poster } from '../poster';
import { puff } from '../../puff';
import { layer } from '../../sheet';

export const elephantWhoForgot: Poster = {
  title: {
    lines: ['The Elephant', 'Who Forgot'],
    font: 'Fredoka',
    weight: 600,
    colour: '#fffbe8',
    leading: 1,
    tall: { y: 0.15, width: 0.8 },
    wide: { y: 0.36, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#2f3c7e', '#7a5ba8', '#f2a6b0', '#ffd9a0']);
    stars(p, 130, 0.5, '#fff6d0');
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const moon = p.h * (p.tall ? 0.5 : 0.48);
    glow(p, x, moon, p.u * 60, '#ffe9b0', 0.6);
    disc(p, x, moon, p.u * (p.tall ? 30 : 27), ['#fffbe3', '#ffe3a3']);
    puff(p, p.w * (p.tall ? 0.1 : 0.46), p.h * 0.66, p.u * (p.tall ? 9 : 5), '#ffd5cf');
    puff(p, p.w * 0.93, p.h * 0.57, p.u * 8, '#ffe2cf');
    const hill = swell(p, 0.8, 0.09, ['#7c8fd1', '#5a6bb5'], 0.8, 0.02);
    // The hill function takes a fraction of the width, not a position in pixels.
    const across = x / p.w;
    // Feet go 1.8 units below the hill's line so that they don't seem to float.
    const foot = hill(across) + p.u * 1.8;
    const size = p.u * (p.tall ? 46 : 42);
    stamp(p, outlines.elephant, x, foot, size, ['#7d8fca', '#6d7fb8', '#3e4b86']);
    p.g.fillStyle = '#8797cb';
    p.g.beginPath();
    p.g.ellipse(x - size * 0.13, foot - size * 0.56, size * 0.11, size * 0.15, -0.2, 0, Math.PI * 2);
    p.g.fill();
    disc(p, x - size * 0.29, foot - size * 0.6, size * 0.018, '#1d2450');
    const strings: [number, number, string][] = [[-14, -34, '#ff6b6b'], [-5, -40, '#ffd93d'], [5, -36, '#4ecdc4'], [13, -31, '#ff9f68']];
    for (const [dx, dy, colour] of strings) {
      // On a tall sheet size is 46 units, so the first balloon is at x + 19.32 - 8.4 = 10.92 units
      // right and 20.7 + 25.5 = 46.2 above the feet.
      const [bx, by] = [x + size * 0.42 + dx * p.u * 0.6, foot - size * 0.45 + dy * p.u * 0.75];
      layer(p, { strokeStyle: '#ffffffaa', lineWidth: p.u * 0.16 }, () => {
        p.g.beginPath();
        p.g.moveTo(bx, by);
        // All strings end at this one point. Each starts at its balloon's centre, and the balloon
        // painted next hides that end.
        p.g.quadraticCurveTo(bx, foot - size * 0.4, x + size * 0.46, foot - size * 0.28);
        p.g.stroke();
      });
      p.g.fillStyle = colour;
      p.g.beginPath();
      p.g.ellipse(bx, by, p.u * 3.4, p.u * 4.2, 0, 0, Math.PI * 2);
      p.g.fill();
      p.g.fillStyle = '#ffffff66';
      p.g.beginPath();
      p.g.ellipse(bx - p.u * 1.2, by - p.u * 1.5, p.u * 0.7, p.u * 1.1, 0.5, 0, Math.PI * 2);
      p.g.fill();
    }
    swell(p, 0.95, 0.12, ['#43549e', '#2b3778'], 0.7, 0.6);
    flakes(p, ['#ffffff', '#ffe9a8'], 40, 0.28, 0.9);
    grain(p, 0.09);
  },
};
