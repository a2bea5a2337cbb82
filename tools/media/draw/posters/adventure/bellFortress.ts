/*
 * Paints a fortress on a rock against a sunset, working from back to front: sky, haze and far
 * ridge, then rock and towers, then birds, dark near ridges and a lone figure. Positions hang on
 * `x` and `top`, the middle and the upper edge of the rock, and sizes are multiples of `p.u`.
 * `p.tall` picks between a centred layout and one that leaves the left side to the title.
 */
import { birds, person } from '../../figures';
import { ridge } from '../../land';
import { glow, grain, ground, shade, smoke, stars } from '../../light';
import type { Poster } from '../poster';

export const bellFortress: Poster = {
  title: {
    lines: ['Fortress of', 'Ninety Bells'],
    font: 'Cinzel',
    weight: 700,
    colour: '#ffe6b5',
    leading: 1.2,
    tall: { y: 0.87, width: 0.82 },
    wide: { y: 0.4, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#1a1038', '#4c1d4f', '#b5483f', '#ffb35c']);
    stars(p, 120, 0.35);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    glow(p, x, p.h * 0.55, p.u * 55, '#ffcf7a', 0.8);
    smoke(p, '#3a1640', { scale: 2.2, flat: 4, from: 0.5, to: 0.75, strength: 0.7, bottom: 0.5 });
    ridge(p, { base: 0.66, height: 0.12, fill: ['#8a3a4a', '#c9654a'], peaks: 3, rough: 5 });
    const top = p.h * (p.tall ? 0.56 : 0.6);
    const rock = g.createLinearGradient(x - p.u * 30, 0, x + p.u * 30, 0);
    rock.addColorStop(0, '#2a1030');
    rock.addColorStop(0.55, '#6d2d3e');
    rock.addColorStop(1, '#1c0a24');
    g.fillStyle = rock;
    g.beginPath();
    g.moveTo(x - p.u * 48, p.h);
    for (const [dx, dy] of [[-40, 24], [-33, 18], [-30, 8], [-25, 5], [-24, 0], [24, 0], [27, 6], [31, 10], [35, 20], [43, 27]] as const) g.lineTo(x + dx * p.u, top + dy * p.u);
    g.lineTo(x + p.u * 52, p.h);
    g.fill();
    // Takes its place, width and height in `p.u`, measured from the middle of the rock's top. The
    // wall goes 2 units below that edge, so no gap opens between tower and rock.
    const tower = (dx: number, wide: number, tall: number, dome: boolean) => {
      const left = x + (dx - wide / 2) * p.u;
      const wall = g.createLinearGradient(left, 0, left + wide * p.u, 0);
      wall.addColorStop(0, '#4a1c38');
      wall.addColorStop(0.6, '#b5583f');
      wall.addColorStop(1, '#35122e');
      g.fillStyle = wall;
      g.fillRect(left, top - tall * p.u, wide * p.u, tall * p.u + p.u * 2);
      // The teeth are 0.9 wide and start every 1.6, so a wall 9 wide gets six. They dip 0.2 into
      // the wall, which hides the seam.
      for (let tooth = 0; tooth < wide; tooth += 1.6) g.fillRect(left + tooth * p.u, top - (tall + 1) * p.u, p.u * 0.9, p.u * 1.2);
      if (dome) {
        g.beginPath();
        g.moveTo(left, top - tall * p.u);
        // Two mirrored curves bulge a tenth of the width past each wall and meet in a tip at 1.15
        // widths above it.
        g.bezierCurveTo(left - wide * 0.1 * p.u, top - (tall + wide * 0.7) * p.u, x + dx * p.u, top - (tall + wide * 0.7) * p.u, x + dx * p.u, top - (tall + wide * 1.15) * p.u);
        g.bezierCurveTo(x + dx * p.u, top - (tall + wide * 0.7) * p.u, left + wide * 1.1 * p.u, top - (tall + wide * 0.7) * p.u, left + wide * p.u, top - tall * p.u);
        g.fill();
      }
      g.fillStyle = '#ffd98a';
      for (let window = 0; window < tall / 5; window += 1) {
        // Leaves about a quarter of the windows dark. Each window takes one random number, so
        // changing a tower also changes which later windows are lit.
        if (p.random() < 0.25) continue;
        g.beginPath();
        g.arc(x + dx * p.u, top - (tall - 3.4 - window * 4.4) * p.u, p.u * 0.65, Math.PI, 0);
        // `fillRect` leaves the current path alone, so the arch begun above is still there for the
        // `fill` below.
        g.fillRect(x + (dx - 0.65) * p.u, top - (tall - 3.4 - window * 4.4) * p.u, p.u * 1.3, p.u * 1.2);
        g.fill();
      }
    };
    // Later towers cover earlier ones, which puts the broad middle one in front.
    for (const [dx, wide, tall, dome] of [[-13, 9, 11, false], [13, 9, 12, false], [-21, 6, 17, true], [21, 6, 16, true], [-7, 5, 22, true], [8, 5, 20, true], [0, 11, 17, true]] as const) tower(dx, wide, tall, dome);
    birds(p, x + p.u * 8, top - p.u * 34, 14, 3.4, '#2a0f2c', 18);
    for (const [at, colour] of [[0, '#3b1236'], [1, '#1c0a24']] as const) ridge(p, { base: 0.94 + at * 0.08, height: 0.09, fill: colour, peaks: 3, rough: 5 });
    person(p, x - p.u * 27, p.h * (p.tall ? 0.82 : 0.88), p.u * 8, { fill: '#12051a', dress: 'coat', bag: true });
    shade(p, p.tall ? 'bottom' : 'left', '#12051a', 0.75, 0.36);
    grain(p, 0.1);
  },
};
