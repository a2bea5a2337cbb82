/*
 * Paints a red-coated figure on an arched bridge over a misty river, with a boat in front. Hills,
 * mist, bridge and figure are in place before reflect is called at the 0.62 line; the light shafts
 * and the boat come after it.
 */
import { outlines, person, stamp } from '../../figures';
import { reflect, ridge } from '../../land';
import { glow, grain, ground, shafts, smoke, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const whatTheRiverKept: Poster = {
  title: {
    lines: ['What the', 'River Kept'],
    font: 'Instrument Serif',
    colour: '#fbf6e6',
    leading: 0.95,
    tall: { y: 0.16, width: 0.74 },
    wide: { y: 0.46, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#20352f', '#50705a', '#aab689', '#e5d9a4']);
    const x = p.w * (p.tall ? 0.54 : 0.7);
    glow(p, x, p.h * 0.5, p.u * 45, '#fff3c4', 0.7);
    ridge(p, { base: 0.58, height: 0.2, fill: ['#5f7f66', '#9aac86'], peaks: 3 });
    smoke(p, '#e9e6c2', { scale: 2, flat: 5, from: 0.4, to: 0.7, strength: 0.8, top: 0.34, bottom: 0.66 });
    ridge(p, { base: 0.6, height: 0.1, fill: ['#30513f', '#56735a'], peaks: 5, rough: 6 });
    const g = p.g;
    g.fillStyle = '#152720';
    g.fillRect(0, p.h * 0.522, p.w, p.u * 0.9);
    for (let span = 0; span < 9; span += 1) {
      const left = span * p.w * 0.125;
      // The piers stand an eighth of the width apart and end at 0.622, just past the water line,
      // so no gap shows beneath them.
      g.fillRect(left, p.h * 0.522, p.u * 1.1, p.h * 0.1);
      layer(p, { strokeStyle: '#152720', lineWidth: p.u * 0.45 }, () => {
        g.beginPath();
        // The arch is centred midway between two piers; going from pi to 0 draws its upper half.
        g.arc(left + p.w * 0.0625, p.h * 0.53 + p.w * 0.06, p.w * 0.058, Math.PI, 0);
        g.stroke();
      });
    }
    // The feet are set slightly below the deck's top edge, within its 0.9u thickness, so the
    // figure does not float.
    person(p, x, p.h * 0.524, p.u * 10, { fill: '#c8372d', dress: 'coat' });
    reflect(p, 0.62, '#15302a', 0.42, 1);
    shafts(p, x, p.h * 0.4, 0.1, 0.4, 5, '#fff6cf', 0.18);
    layer(p, { filter: `blur(${p.u * 0.3}px)` }, () => stamp(p, outlines.boat, p.w * (p.tall ? 0.3 : 0.56), p.h * 0.84, p.u * 16, '#0e1f1a'));
    vignette(p, 0.5, '#0c1713');
    grain(p, 0.1);
  },
};
