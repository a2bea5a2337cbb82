/*
 * Paints a croissant as a crescent moon above a small lit shop. The croissant is drawn in its own
 * scaled and turned layer, while the shop is built in sheet coordinates from the same x, so the
 * two stay aligned. The skyline comes before the ground and shop that stand in front of it, and a
 * warm glow goes over the finished shop front.
 */
import { disc, glow, grain, ground, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { skyline } from '../../town';

export const moonlightBakery: Poster = {
  title: {
    lines: ['Moonlight', 'Bakery'],
    font: 'Baloo 2',
    weight: 800,
    colour: '#fff0cf',
    leading: 0.8,
    tall: { y: 0.86, width: 0.74 },
    wide: { y: 0.42, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#141c4a', '#2d3f8a', '#6c6fc0']);
    stars(p, 220, 0.7, '#fff2c9');
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.25 : 0.25);
    glow(p, x, y, p.u * 50, '#ffcf7a', 0.7);
    layer(p, { lineCap: 'round' }, () => {
      g.translate(x, y);
      g.rotate(0.5);
      g.scale(p.u * (p.tall ? 0.3 : 0.21), p.u * (p.tall ? 0.3 : 0.21));
      const crescent = new Path2D('M-22 -66 C-52 -50 -72 -14 -62 24 C-50 62 0 82 40 62 C54 55 64 44 68 34 C72 26 62 20 54 24 C24 36 -8 22 -16 -6 C-20 -24 -14 -40 -4 -54 C2 -64 -12 -72 -22 -66Z');
      const crust = g.createLinearGradient(-60, 60, 20, -20);
      crust.addColorStop(0, '#b5622a');
      crust.addColorStop(0.45, '#eda24a');
      crust.addColorStop(1, '#ffdf94');
      g.fillStyle = crust;
      g.fill(crescent);
      // Must follow the fill and stay inside this layer: the fold lines run out to radius 88, past
      // the pastry, and the clip trims them to its outline.
      g.clip(crescent);
      // Dark creases come first, then light ones turned by 5 * 0.014 = 0.07 radians, which sets a
      // highlight beside each crease.
      for (const [colour, wide, shift] of [['#9c4d1d', 3.4, 0], ['#ffeab4aa', 3, 5]] as const) {
        g.strokeStyle = colour;
        g.lineWidth = wide;
        for (let fold = 0; fold < 8; fold += 1) {
          const turn = 4.3 - fold * 0.5 + shift * 0.014;
          const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
          g.beginPath();
          g.moveTo(6 + cos * 20, -2 + sin * 20);
          // The control point is 0.22 radians ahead of both ends, which bends the crease.
          g.quadraticCurveTo(6 + Math.cos(turn + 0.22) * 52, -2 + Math.sin(turn + 0.22) * 52, 6 + cos * 88, -2 + sin * 88);
          g.stroke();
        }
      }
    });
    const floor = p.h * (p.tall ? 0.72 : 0.84);
    // Floor is in pixels but base is a fraction of the height, hence the division.
    skyline(p, { base: floor / p.h, low: 0.08, high: 0.19, fill: ['#3b4a9a', '#2b3680'], wide: 8, windows: ['#ffd98a'], lit: 0.12 });
    const shop = p.u * (p.tall ? 32 : 30);
    g.fillStyle = '#1a2152';
    g.fillRect(0, floor, p.w, p.h);
    g.fillStyle = '#7a3d5c';
    g.fillRect(x - shop / 2, floor - shop * 0.78, shop, shop * 0.78);
    g.fillStyle = '#ffdf94';
    g.fillRect(x - shop * 0.43, floor - shop * 0.4, shop * 0.5, shop * 0.32);
    g.fillRect(x + shop * 0.15, floor - shop * 0.42, shop * 0.25, shop * 0.42);
    for (let stripe = 0; stripe < 8; stripe += 1) {
      g.fillStyle = stripe % 2 ? '#fff3df' : '#e8505b';
      g.beginPath();
      // Stripes step by 0.135 but are 0.136 wide; the small overlap closes the seams. Eight of
      // them run from -0.54 to about +0.54 of the shop's width, overhanging both walls.
      g.roundRect(x - shop * 0.54 + stripe * shop * 0.135, floor - shop * 0.58, shop * 0.136, shop * 0.16, [0, 0, shop * 0.06, shop * 0.06]);
      g.fill();
    }
    // Buns run from -0.37 to +0.01, within the window's -0.43 to +0.07, and their undersides at
    // 0.082 rest just above its lower edge at 0.08.
    for (let bun = 0; bun < 5; bun += 1) disc(p, x - shop * (0.37 - bun * 0.095), floor - shop * 0.12, shop * 0.038, '#b5622a');
    glow(p, x, floor - shop * 0.2, shop * 1.1, '#ffb84a', 0.6);
    grain(p, 0.09);
  },
};
