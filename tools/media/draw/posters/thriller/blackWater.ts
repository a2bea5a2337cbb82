/*
 * Paints a small boat seen from above, lit by a lamp, with the dark shape of a huge fish beneath
 * it. The fish, the ripples and the boat share one centre point. They are stacked from the depths
 * upwards, and the warm glow falls between the ripples and the hull, so it tints the water without
 * washing over the boat.
 */
import { disc, faint, glow, grain, ground, smoke, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const blackWater: Poster = {
  title: {
    lines: ['Black', 'Water'],
    font: 'Big Shoulders Display',
    weight: 800,
    colour: '#f2fbfa',
    block: true,
    leading: 0.6,
    tall: { y: 0.2, width: 0.66, height: 0.26 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#0d3b44', '#07222c', '#03121a']);
    const x = p.w * (p.tall ? 0.5 : 0.68);
    const y = p.h * (p.tall ? 0.6 : 0.5);
    glow(p, x, y, p.u * 52, '#2d8f8f', 0.85);
    smoke(p, '#7fd0c8', { scale: 5, flat: 2.2, swirl: 1, from: 0.55, to: 0.85, strength: 0.28 });
    layer(p, { filter: `blur(${p.u * 0.7}px)`, fillStyle: '#020c12' }, () => {
      p.g.translate(x + p.u * 4, y + p.u * 6);
      p.g.rotate(p.tall ? -1.05 : -0.32);
      // The fish is 146 units long, so at 0.62u per unit it measures about 90u; the hull below,
      // 122 units at 0.075u, comes to about 9u, a tenth of that.
      p.g.scale(p.u * 0.62, p.u * 0.62);
      p.g.globalAlpha = 0.92;
      p.g.fill(new Path2D('M-62 0 C-50 -20 -20 -25 12 -18 C32 -14 46 -6 56 -2 C64 -8 72 -18 84 -22 C80 -12 76 -4 74 0 C76 6 80 14 84 24 C72 18 64 8 56 2 C46 8 32 14 12 18 C-20 25 -50 18 -62 0Z M-14 -20 C-14 -34 -2 -46 12 -50 C10 -38 10 -28 12 -18Z M-14 20 C-14 34 -2 46 12 50 C10 38 10 28 12 18Z'));
    });
    for (let ring = 1; ring < 6; ring += 1) {
      // Ripples fade outwards as the second argument falls from 0.285 to 0.065. With this step a
      // seventh ring would take it below zero.
      layer(p, { strokeStyle: faint('#bdf2ea', 0.34 - ring * 0.055), lineWidth: p.u * 0.18 }, () => {
        p.g.beginPath();
        p.g.ellipse(x, y, p.u * (3.5 + ring * 3.6), p.u * (2.6 + ring * 3), 0.3, 0, Math.PI * 2);
        p.g.stroke();
      });
    }
    glow(p, x, y, p.u * 15, '#ffbe5c', 0.95);
    layer(p, {}, () => {
      p.g.translate(x, y);
      p.g.rotate(-0.9);
      p.g.scale(p.u * 0.075, p.u * 0.075);
      p.g.fillStyle = '#8c4a23';
      p.g.fill(new Path2D('M-60 0 C-40 -24 40 -24 62 0 C40 24 -40 24 -60 0Z'));
      // A smaller, darker hull shape inside the first leaves a rim showing; the crosspieces and
      // the long thin bar then lie on top.
      p.g.fillStyle = '#3b1a0d';
      p.g.fill(new Path2D('M-46 0 C-32 -16 32 -16 48 0 C32 16 -32 16 -46 0Z'));
      p.g.fillStyle = '#c87a3e';
      p.g.fillRect(-20, -15, 7, 30);
      p.g.fillRect(16, -14, 7, 28);
      p.g.fillStyle = '#e9d6b0';
      p.g.fillRect(-6, -48, 4, 96);
    });
    // These discs are back in picture coordinates, since the layer has undone the boat's turn and
    // scale.
    disc(p, x, y, p.u * 1.1, '#22100a');
    disc(p, x + p.u * 1.8, y - p.u * 2, p.u * 0.6, '#fff2c4');
    vignette(p, 0.75, '#010609');
    grain(p, 0.1);
  },
};
