/*
 * Paints a dhow at sea in front of a low sun. The horizon `sea` sets the height of sun, boat and
 * waves, and `x` their place across, moved to the right when the sheet isn't tall so that the
 * title has room. The boat is stamped between two groups of swells, which seats it in the water.
 */
import { birds, outlines, stamp } from '../../figures';
import { swell } from '../../land';
import { disc, grain, ground, shade, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const dhowCaptain: Poster = {
  title: {
    lines: ['The Last', 'Dhow Captain'],
    font: 'Instrument Serif',
    colour: '#fff4dc',
    leading: 0.9,
    tall: { y: 0.15, width: 0.8 },
    wide: { y: 0.4, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#123a5c', '#2f7f94', '#f2b66d', '#f58a4b']);
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const sea = p.h * 0.7;
    disc(p, x + p.u * 9, sea - p.u * 9, p.u * 17, ['#fff0b8', '#ffb35c']);
    smoke(p, '#ffe4b8', { scale: 2, flat: 6, from: 0.5, to: 0.75, strength: 0.7, top: 0.2, bottom: 0.7 });
    const size = p.u * (p.tall ? 54 : 50);
    for (const [at, colour] of [[0, '#1f6f85'], [1, '#185a74']] as const) swell(p, sea / p.h + 0.02 + at * 0.05, 0.025, colour, 2.4, at * 0.4);
    stamp(p, outlines.dhow, x, sea + p.u * 7, size, ['#fff8e8', '#fbe3bd', '#f0bd88', '#5a2417'], -0.04);
    // These nearer waves must follow the boat, so that they pass in front of it. They get darker
    // towards the viewer.
    for (const [at, colour] of [[0, '#14506a'], [1, '#0f3f58'], [2, '#0a2d42']] as const) swell(p, sea / p.h + 0.11 + at * 0.09, 0.04, colour, 1.9 - at * 0.3, 0.2 + at * 0.31);
    birds(p, x - p.u * 22, p.h * 0.4, 6, 4, '#123a5c', 10);
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#1c5370', 0.6, 0.4));
    grain(p, 0.12);
  },
};
