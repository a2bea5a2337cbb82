/*
 * Paints two walkers between palms in hazy light after rain. Layers run from far to near: sky,
 * light, mist, two ridges, then palms and figures. The later effects go over that finished scene.
 */
import { person } from '../../figures';
import { flakes, palm, reflect, ridge } from '../../land';
import { glow, grain, ground, shafts, smoke, vignette } from '../../light';
import type { Poster } from '../poster';

export const afterTheRain: Poster = {
  title: {
    lines: ['बारिश', 'के बाद'],
    font: 'Khand',
    weight: 600,
    colour: '#fffbe9',
    leading: 1.2,
    tall: { y: 0.2, width: 0.52, height: 0.26 },
    wide: { y: 0.46, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#1b4d4a', '#3f8f78', '#b8d49a', '#ffe3a0']);
    const x = p.w * (p.tall ? 0.56 : 0.7);
    glow(p, x, p.h * 0.5, p.u * 60, '#fff3bf', 0.85);
    shafts(p, x, p.h * 0.4, 0.05, 0.45, 7, '#fff6cf', 0.35);
    smoke(p, '#123a3a', { scale: 2.2, flat: 3.5, from: 0.45, to: 0.75, strength: 0.8, bottom: 0.42 });
    ridge(p, { base: 0.66, height: 0.13, fill: ['#5f9f80', '#a9cf98'], peaks: 2 });
    ridge(p, { base: 0.7, height: 0.08, fill: ['#2f7562', '#5a9a76'], peaks: 3 });
    // Offsets are in units from the light's centre, leaving the span from -36 to 34 open for the
    // figures.
    for (const [dx, size, lean] of [[-44, 34, 0.12], [-36, 46, -0.08], [34, 42, -0.14], [42, 30, 0.1]] as const) palm(p, x + dx * p.u, p.h * 0.73, size * p.u, '#0e3a35', lean);
    person(p, x - p.u * 2, p.h * 0.73, p.u * 13, { fill: '#0c302e', dress: 'child', walking: true });
    person(p, x + p.u * 6, p.h * 0.73, p.u * 17, { fill: '#0c302e', dress: 'sari', facing: -1 });
    // The 0.73 matches the height at which the palms and people are placed, so move them together.
    reflect(p, 0.73, '#0f3f3c', 0.3, 0.7);
    flakes(p, ['#ffffff'], 36, 0.16, 0.7);
    vignette(p, 0.4, '#06201f');
    grain(p, 0.09);
  },
};
