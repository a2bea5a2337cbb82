/*
 * Paints a night landscape seen through the shape of a face, with squares of colour breaking away
 * from it. The landscape is drawn on a separate canvas, cut to the face there, and then copied
 * onto the sheet, so the cut can't erase the background already painted.
 */
import { outlines, person, stamp } from '../../figures';
import { ridge, swell } from '../../land';
import { disc, glow, grain, ground, marble, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const memoryMerchant: Poster = {
  title: {
    lines: ['The Memory', 'Merchant'],
    font: 'Unbounded',
    weight: 500,
    colour: '#241338',
    leading: 1.1,
    tall: { y: 0.1, width: 0.82 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#f8e9e2', '#f1cfd0']);
    const x = p.w * (p.tall ? 0.5 : 0.76);
    const size = p.h * (p.tall ? 0.79 : 0.97);
    layer(p, { globalAlpha: 0.5 }, () => disc(p, x, p.h * (p.tall ? 0.5 : 0.45), size * 0.42, '#f6b6ae'));
    const art = document.createElement('canvas');
    art.width = p.w;
    art.height = p.h;
    // A copy of the sheet with only the context swapped, so the same helpers draw off-screen with
    // the same measures.
    const inside = { ...p, g: art.getContext('2d')! };
    marble(inside, ['#150c33', '#3a1d6e', '#c23b78', '#ff8a5c', '#ffd98a'], { scale: 2.6, swirl: 2.6 });
    stars(inside, 260, 1);
    glow(inside, x + size * 0.05, p.h * 0.42, size * 0.3, '#ffe2a8', 0.7);
    disc(inside, x - size * 0.06, p.h * (p.tall ? 0.44 : 0.34), size * 0.09, ['#fff6dc', '#ffc98a']);
    ridge(inside, { base: 0.74, height: 0.16, fill: ['#3b1a5a', '#1c0c36'], peaks: 4, rough: 6 });
    swell(inside, 0.92, 0.1, ['#1a0b33', '#0c0520'], 1.3);
    person(inside, x - size * 0.02, p.h * 0.84, p.u * 10, { fill: '#0c0520', dress: 'coat', hat: true, bag: true });
    // Keeps existing pixels only where the next shape is opaque, so it must follow all the art.
    // The stamp's alpha matters, not its black.
    inside.g.globalCompositeOperation = 'destination-in';
    stamp(inside, outlines.face, x, p.h + 2, size, '#000000');
    p.g.drawImage(art, 0, 0);
    for (let at = 0; at < 34; at += 1) {
      // The power below 1 pushes values up: 0.5 becomes about 0.62, so more squares lie farther
      // out, where they are smaller and fainter.
      const far = p.random() ** 0.7;
      const side = p.u * (0.5 + p.random() * 2.2) * (1 - far * 0.6);
      layer(p, { fillStyle: ['#3a1d6e', '#c23b78', '#ff8a5c', '#150c33'][at % 4]!, globalAlpha: 0.9 - far * 0.4 }, () => {
        p.g.translate(x - size * 0.36 - far * p.u * (p.tall ? 8 : 16), p.h * (p.tall ? 0.36 : 0.2) + (p.random() - 0.5) * size * 0.5);
        p.g.rotate(p.random() * 3);
        p.g.fillRect(-side / 2, -side / 2, side, side);
      });
    }
    grain(p, 0.12);
  },
};
