/*
 * Paints a pale sun half sunk in marbled water, using one marble pass as background and another as
 * sea.
 */
import { disc, grain, marble, shade } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const slowTide: Poster = {
  title: {
    lines: ['slow tide'],
    font: 'Outfit',
    weight: 300,
    colour: '#ffffff',
    tracking: 0.12,
    below: 'INEZ MARLOW',
    tall: { y: 0.84, width: 0.56 },
    wide: { y: 0.5, width: 0.32 },
  },
  paint(p) {
    marble(p, ['#04202f', '#0c5068', '#2f97a0', '#cfe9dc', '#f7ecd2', '#e9a77e'], { scale: 2, swirl: 3.4, contrast: 2.4 });
    const x = p.w * (p.tall ? 0.5 : 0.72);
    disc(p, x, p.h * 0.42, p.u * 19, ['#fff9ea', '#ffd9b0']);
    layer(p, {}, () => {
      p.g.beginPath();
      // The clip starts at the sun's centre height, 0.42, so the second marble hides its lower
      // half. Both values must change together.
      p.g.rect(0, p.h * 0.42, p.w, p.h);
      p.g.clip();
      marble(p, ['#04202f', '#0a4259', '#1f7f8c', '#9fd3cb'], { scale: 2.2, flat: 2.4, swirl: 3, contrast: 2.2 });
    });
    shade(p, p.tall ? 'bottom' : 'left', '#04202f', 0.75, 0.5);
    grain(p, 0.08);
  },
};
