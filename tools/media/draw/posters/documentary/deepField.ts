/*
 * Paints a night sky with three spiral galaxies over violet and teal haze. The backdrop goes down
 * first, then a local helper builds the galaxies from random discs, and shading and grain close
 * the sheet. Positions are fractions of the sheet, while sizes are multiples of p.u.
 */
import { disc, glow, grain, ground, shade, smoke, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const deepField: Poster = {
  title: {
    lines: ['Deep Field'],
    font: 'Space Mono',
    weight: 700,
    colour: '#fff7e8',
    tall: { y: 0.87, width: 0.74 },
    wide: { y: 0.5, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#03040d', '#0a0a22']);
    const g = p.g;
    smoke(p, '#5a2f8f', { scale: 2, swirl: 2, from: 0.45, to: 0.9, strength: 0.45 });
    smoke(p, '#0e5a78', { scale: 2.6, swirl: 2, from: 0.5, to: 0.9, strength: 0.45 });
    stars(p, 700, 1);
    const galaxy = (x: number, y: number, size: number, flat: number, turn: number, count: number) => {
      glow(p, x, y, size * 0.8, '#ffd9a0', 0.75);
      layer(p, { globalCompositeOperation: 'screen' }, () => {
        g.translate(x, y);
        g.rotate(turn);
        g.scale(1, flat);
        for (let at = 0; at < count; at += 1) {
          // The power below 1 pushes dots outward: a draw of 0.5 lands at about 0.59 of the
          // radius.
          const far = p.random() ** 0.75;
          const arm = at % 2 ? Math.PI : 0;
          // Two arms start half a turn apart and wind by up to 5.4 radians. Summing two draws
          // clusters dots on the arm's centre line, with scatter narrowing from 0.8 at the core to
          // 0.5 at the rim.
          const angle = arm + far * 5.4 + (p.random() + p.random() - 1) * (0.5 + 0.3 * (1 - far));
          const [px, py] = [Math.cos(angle) * far * size, Math.sin(angle) * far * size];
          g.globalAlpha = (0.25 + p.random() * 0.6) * (1 - far * 0.5);
          const tint = p.random();
          disc(p, px, py, p.u * (0.08 + p.random() ** 3 * 0.42), far < 0.25 ? '#ffe6b8' : tint < 0.18 ? '#ff7fae' : tint < 0.7 ? '#9fc4ff' : '#ffffff');
        }
      });
      glow(p, x, y, size * 0.28, '#fff3d6', 1);
    };
    galaxy(p.w * (p.tall ? 0.5 : 0.7), p.h * (p.tall ? 0.4 : 0.48), p.u * (p.tall ? 40 : 39), 0.5, -0.5, 6500);
    galaxy(p.w * (p.tall ? 0.16 : 0.94), p.h * (p.tall ? 0.12 : 0.14), p.u * 6, 0.4, 0.9, 500);
    galaxy(p.w * (p.tall ? 0.87 : 0.45), p.h * (p.tall ? 0.7 : 0.88), p.u * 5, 0.7, 0.2, 400);
    shade(p, p.tall ? 'bottom' : 'left', '#03040d', 0.7, 0.35);
    grain(p, 0.06);
  },
};
