/*
 * Paints two suns over a desert with rows of domed towers and a lone walker. Depth comes from
 * alternating the layers: far towers, a dune, nearer and darker towers, another dune, then the
 * front dune that carries the figure. Each dune is painted after the towers behind it, so moving a
 * call changes what hides what.
 */
import { person } from '../../figures';
import { swell } from '../../land';
import { disc, grain, ground, ramp } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const secondSun: Poster = {
  title: {
    lines: ['Second Sun'],
    font: 'Righteous',
    colour: '#fff1cf',
    tall: { y: 0.12, width: 0.8 },
    wide: { y: 0.27, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#3a1255', '#b2306a', '#ff7b4f', '#ffc36b']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.4 : 0.66);
    disc(p, x, p.h * 0.46, p.u * 20, ['#fff2b8', '#ffb14a']);
    disc(p, x + p.u * 25, p.h * 0.34, p.u * 7.5, ['#ffe4e9', '#ff7d9a']);
    // The bars reuse a sky colour to cut slits in the lower half of the big sun. They start 2.8
    // units apart and thicken from 0.25 to 1.81 units, so the sun seems to dissolve downwards.
    layer(p, { fillStyle: '#ff7b4f' }, () => {
      for (let bar = 0; bar < 7; bar += 1) g.fillRect(x - p.u * 22, p.h * 0.46 + p.u * (2 + bar * 2.8), p.u * 44, p.u * (0.25 + bar * 0.26));
    });
    const towers = (colour: Parameters<typeof ramp>[1], base: number, count: number, tall: number) => {
      g.fillStyle = ramp(p, colour, p.h * (base - tall), p.h * base);
      for (let at = 0; at < count; at += 1) {
        // Each tower stays within the middle 60% of its own slot, which scatters the row without
        // letting centres bunch up.
        const cx = ((at + 0.2 + p.random() * 0.6) / count) * p.w;
        const height = p.h * tall * (0.4 + p.random() * 0.6);
        const wide = p.u * (1.6 + p.random() * 3);
        g.beginPath();
        g.moveTo(cx - wide, p.h * base + 4);
        g.quadraticCurveTo(cx - wide * 0.25, p.h * base - height * 0.4, cx - wide * 0.2, p.h * base - height);
        g.lineTo(cx + wide * 0.2, p.h * base - height);
        g.quadraticCurveTo(cx + wide * 0.25, p.h * base - height * 0.4, cx + wide, p.h * base + 4);
        g.fill();
        g.beginPath();
        g.ellipse(cx, p.h * base - height, wide * 1.5, wide * 0.42, 0, 0, Math.PI * 2);
        g.arc(cx, p.h * base - height, wide * 0.85, Math.PI, 0);
        g.fill();
      }
    };
    towers(['#d9486a', '#ff9360'], 0.7, p.tall ? 8 : 14, 0.3);
    swell(p, 0.73, 0.05, ['#c13a63', '#8a2257'], 1.2);
    towers(['#7a1c55', '#9c2b5a'], 0.76, p.tall ? 5 : 8, 0.26);
    swell(p, 0.84, 0.1, ['#7a1c55', '#4b1148'], 0.9);
    const dune = swell(p, 0.99, 0.14, ['#3b0e40', '#1c0626'], 0.7, 0.35);
    const stand = p.tall ? 0.66 : 0.62;
    // The dune function takes a fraction of the width and gives back a height in pixels, so the
    // figure follows the slope wherever stand is moved.
    person(p, stand * p.w, dune(stand) + p.u * 0.8, p.u * 12, { fill: '#140420', dress: 'coat', bag: true });
    grain(p, 0.12);
  },
};
