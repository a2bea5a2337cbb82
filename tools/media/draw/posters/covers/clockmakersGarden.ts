/*
 * Paints flowers whose heads are cog wheels, growing on leafy stems from one root below the page.
 * The places table drives two passes: stem runs for the whole table first, then gear, so the
 * wheels cover the stem ends. Both helpers close over g and the root position x, which differs
 * between tall and wide pages.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const clockmakersGarden: Poster = {
  title: {
    lines: ['The', 'Clockmaker’s', 'Garden'],
    font: 'Cormorant Garamond',
    weight: 700,
    colour: '#f6e2b0',
    leading: 0.6,
    below: 'A NOVEL BY LEELA ARDEN',
    tall: { y: 0.48, width: 0.6, height: 0.3 },
    wide: { y: 0.47, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#123b38', '#0c2a2c']);
    const g = p.g;
    const gear = (x: number, y: number, size: number, teeth: number, colour: string, middle: string) => {
      g.fillStyle = colour;
      g.beginPath();
      for (let tooth = 0; tooth < teeth * 4; tooth += 1) {
        const turn = (tooth / (teeth * 4)) * Math.PI * 2;
        // Four points make one tooth: two at full size, then two at 0.84. With 12 teeth that is 48
        // points, 7.5 degrees apart.
        const reach = size * (tooth % 4 < 2 ? 1 : 0.84);
        g.lineTo(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach);
      }
      g.fill();
      disc(p, x, y, size * 0.62, '#0f3332');
      for (let petal = 0; petal < 8; petal += 1) {
        layer(p, { fillStyle: middle }, () => {
          g.translate(x, y);
          g.rotate((petal / 8) * Math.PI * 2);
          g.beginPath();
          // The petal spans 0.05 to 0.59 of size from the centre, so it stays inside the 0.62 disc
          // behind it.
          g.ellipse(0, -size * 0.32, size * 0.13, size * 0.27, 0, 0, Math.PI * 2);
          g.fill();
        });
      }
      disc(p, x, y, size * 0.14, '#f6e2b0');
    };
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const stem = (toX: number, toY: number, bend: number) => {
      layer(p, { strokeStyle: '#5c9a6a', lineWidth: p.u * 0.7, lineCap: 'round' }, () => {
        g.beginPath();
        g.moveTo(x, p.h * 1.02);
        g.quadraticCurveTo(x + bend, p.h * 0.7, toX, toY);
        g.stroke();
      });
      for (let leaf = 1; leaf < 7; leaf += 1) {
        const part = leaf / 7;
        // Evaluates the same quadratic curve that was stroked above, at sevenths of its length
        // parameter. The start, control and end points must match those in the stroke, or the
        // leaves drift off the stem.
        const lx = (1 - part) ** 2 * x + 2 * (1 - part) * part * (x + bend) + part * part * toX;
        const ly = (1 - part) ** 2 * p.h * 1.02 + 2 * (1 - part) * part * p.h * 0.7 + part * part * toY;
        layer(p, { fillStyle: leaf % 2 ? '#3f7d5a' : '#76b37f' }, () => {
          g.translate(lx, ly);
          g.rotate(leaf % 2 ? 0.9 : -0.9);
          g.beginPath();
          g.ellipse(0, -p.u * 2.4, p.u * 0.9, p.u * 2.6, 0, 0, Math.PI * 2);
          g.fill();
        });
      }
    };
    // Fields are x offset in units of p.u, y as a fraction of page height, size in p.u, tooth
    // count, rim colour and petal colour.
    const places: [number, number, number, number, string, string][] = p.tall
      ? [[-27, 0.13, 10, 12, '#d9a441', '#e2604a'], [4, 0.09, 7, 10, '#b8783a', '#f2b5a0'], [29, 0.17, 11, 14, '#e8c06a', '#8a4a7a'], [-32, 0.83, 9, 12, '#b8783a', '#f2b5a0'], [-8, 0.9, 7.5, 10, '#e8c06a', '#e2604a'], [16, 0.85, 10, 13, '#d9a441', '#f6e2b0'], [36, 0.76, 7, 10, '#b8783a', '#e2604a']]
      : [[-17, 0.28, 11, 12, '#d9a441', '#e2604a'], [12, 0.2, 9, 10, '#b8783a', '#f2b5a0'], [26, 0.55, 12, 14, '#e8c06a', '#8a4a7a'], [-2, 0.58, 9, 11, '#b8783a', '#f6e2b0'], [-22, 0.78, 7, 10, '#e8c06a', '#f2b5a0']];
    for (const [dx, y] of places) stem(x + dx * p.u, y * p.h, dx * p.u * 0.5);
    // The band runs from 0.27 to 0.71 of the height and hides the stems there, giving the title a
    // plain ground. It has to come after the stems and before the gears.
    if (p.tall) {
      g.fillStyle = '#0f3332';
      g.fillRect(0, p.h * 0.27, p.w, p.h * 0.44);
    }
    for (const [dx, y, size, teeth, colour, middle] of places) gear(x + dx * p.u, y * p.h, size * p.u, teeth, colour, middle);
    layer(p, { strokeStyle: '#d9a441', lineWidth: p.u * 0.35 }, () => g.strokeRect(p.u * 2.4, p.u * 2.4, p.w - p.u * 4.8, p.h - p.u * 4.8));
    grain(p, 0.13);
  },
};
