/*
 * Paints a three-wheeler climbing towards the moon on a trail of puffs. The moon and trail come
 * first, then the vehicle in a shifted, tilted and scaled layer, and last the headlight glow and
 * the rooftops along the bottom edge. Trail, vehicle and glow are all placed from the same x and
 * y, so they move as one.
 */
import { disc, glow, grain, ground, stars } from '../../light';
import type { Poster } from '../poster';
import { puff } from '../../puff';
import { layer } from '../../sheet';
import { skyline } from '../../town';

export const tukTukToTheMoon: Poster = {
  title: {
    lines: ['Tuk-Tuk', 'to the Moon'],
    font: 'Chewy',
    colour: '#fff6d8',
    leading: 0.6,
    tall: { y: 0.85, width: 0.8 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#1b1244', '#4a2382', '#a03a94', '#ff7d7d']);
    stars(p, 280, 0.85, '#fff3d0');
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.7);
    disc(p, p.w * (p.tall ? 0.76 : 0.9), p.h * (p.tall ? 0.17 : 0.22), p.u * 16, ['#fffbe6', '#ffdf9e']);
    for (const [dx, dy, r] of [[-5, -3, 3], [4, 4, 4], [-2, 7, 2]] as const) disc(p, p.w * (p.tall ? 0.76 : 0.9) + dx * p.u, p.h * (p.tall ? 0.17 : 0.22) + dy * p.u, r * p.u, '#f0c987');
    const y = p.h * (p.tall ? 0.47 : 0.54);
    // Runs from the far end to the near one, so smaller, paler puffs lie on top. The farthest is
    // 55 units left and 41 down with size 8.4, the nearest 17 and 11 with size 1.4.
    for (let at = 15; at >= 0; at -= 1) {
      const part = at / 15;
      puff(p, x - p.u * (17 + part * 38), y + p.u * (11 + part * 30), p.u * (1.4 + part * 7), part > 0.66 ? '#e98bb0' : part > 0.33 ? '#ffc2c8' : '#fff0e0');
    }
    layer(p, { lineCap: 'round', lineJoin: 'round' }, () => {
      g.translate(x, y);
      // With y growing downwards, a negative angle lifts the right-hand end, where the headlight
      // is.
      g.rotate(-0.42);
      g.scale(p.u * 0.36, p.u * 0.36);
      const part = (colour: string, path: string) => {
        g.fillStyle = colour;
        g.fill(new Path2D(path));
      };
      part('#ff9f1c', 'M-58 18 L-84 10 L-74 22 L-92 28 L-72 32 L-82 44 L-56 34Z');
      part('#ffd23f', 'M-58 22 L-74 18 L-68 26 L-78 29 L-66 31 L-70 37 L-56 32Z');
      part('#1d8f5a', 'M-56 -6 L-56 36 L52 36 C60 36 62 28 58 20 L44 -6Z');
      part('#ffd23f', 'M-56 -6 C-56 -40 -48 -48 -36 -48 L14 -48 C26 -48 34 -30 44 -6Z');
      part('#2a1a4a', 'M-46 -6 C-46 -30 -42 -38 -34 -38 L-8 -38 L-8 -6Z M-2 -38 L12 -38 C20 -36 27 -22 33 -6 L-2 -6Z');
      part('#f7e8c8', 'M-56 6 L54 6 L57 12 L-56 12Z');
      // The riders follow the dark window shapes, or those would cover them.
      disc(p, 8, -18, 9, '#c98252');
      part('#2a1a2a', 'M-1 -20 C-2 -30 16 -32 17 -20 C12 -24 6 -24 -1 -20Z');
      disc(p, 12, -18, 1.4, '#1a1018');
      disc(p, -28, -17, 8, '#a8643e');
      part('#e0304f', 'M-37 -18 C-38 -30 -19 -30 -19 -18 C-24 -22 -32 -22 -37 -18Z');
      disc(p, 52, 16, 5, '#fff7cf');
      for (const wheel of [-34, 36]) {
        disc(p, wheel, 38, 12, '#1a1230');
        disc(p, wheel, 38, 6, '#d9d2e9');
      }
    });
    // Outside the layer, so in sheet units: the lamp at (52, 16), scaled by 0.36 and turned by
    // -0.42, lands at about (19.4, -2.4), near this centre.
    glow(p, x + p.u * 20, y - p.u * 4, p.u * 13, '#fff3b8', 0.9);
    skyline(p, { base: 1.01, low: 0.03, high: 0.09, fill: '#1b0f3d', windows: ['#ffd98a'], lit: 0.2, wide: 6, domes: true });
    grain(p, 0.09);
  },
};
