/*
 * Paints a couple under a street lamp on a waterside promenade at dusk. The sky, far ridge and
 * water are finished before the dark foreground goes over them. The floor line and the lamp's x
 * position anchor most of that foreground.
 */
import { person } from '../../figures';
import { reflect, ridge } from '../../land';
import { disc, glow, grain, ground, ramp, smoke, stars, vignette } from '../../light';
import type { Poster } from '../poster';

export const blueHour: Poster = {
  title: {
    lines: ['Blue Hour'],
    font: 'Italiana',
    colour: '#ffe8cf',
    tracking: 0.02,
    tall: { y: 0.13, width: 0.76 },
    wide: { y: 0.3, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#0c1747', '#27408b', '#7d6fb4', '#f0a59a']);
    stars(p, 90, 0.35);
    smoke(p, '#ffc0a8', { scale: 2, flat: 7, from: 0.48, to: 0.75, strength: 0.6, top: 0.35, bottom: 0.72 });
    ridge(p, { base: 0.63, height: 0.05, fill: ['#4e4a90', '#6a5fa3'], peaks: 2, rough: 3 });
    const x = p.w * (p.tall ? 0.5 : 0.67);
    reflect(p, 0.62, '#13205a', 0.3);
    const g = p.g;
    const floor = p.h * 0.84;
    // This fill stays set for the railing, posts and lamp post below, so a new colour set between
    // them would change those too.
    g.fillStyle = ramp(p, ['#0c1440', '#060a24'], floor, p.h);
    g.fillRect(0, floor, p.w, p.h);
    g.fillRect(0, floor - p.u * 4.4, p.w, p.u * 0.5);
    // Posts start at the rail and run 0.6 units past the floor line, so they join the ground.
    for (let post = 0; post < p.w; post += p.u * 6) g.fillRect(post, floor - p.u * 4.4, p.u * 0.5, p.u * 5);
    const lamp = x + p.u * 15;
    g.fillRect(lamp - p.u * 0.35, floor - p.u * 38, p.u * 0.7, p.u * 38);
    g.fillRect(lamp - p.u * 3, floor - p.u * 38, p.u * 3, p.u * 0.5);
    glow(p, lamp - p.u * 3, floor - p.u * 37, p.u * 40, '#ffc77a', 0.95);
    disc(p, lamp - p.u * 3, floor - p.u * 37, p.u * 1.3, '#fff0cd');
    person(p, x - p.u * 3.4, floor + p.u * 5, p.u * 28, { fill: '#060a24', dress: 'suit' });
    person(p, x + p.u * 4.2, floor + p.u * 5, p.u * 26, { fill: '#060a24', dress: 'sari', facing: -1 });
    vignette(p, 0.4, '#050a2a');
    grain(p, 0.09);
  },
};
