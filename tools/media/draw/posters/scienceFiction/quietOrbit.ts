/*
 * Paints the upper edge of a huge planet with a small station in front of it. Painting runs back
 * to front: sky and stars, halo, planet surface, sun glow, station, then grain. The planet's
 * centre and radius are worked out once and shared by the halo, the clip and the surface colours,
 * so the three stay aligned.
 */
import { disc, faint, glow, grain, ground, ramp, smoke, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const quietOrbit: Poster = {
  title: {
    lines: ['Quiet Orbit'],
    font: 'Syncopate',
    weight: 400,
    colour: '#eaf8ff',
    tracking: 0.06,
    tall: { y: 0.17, width: 0.72, lines: ['Quiet', 'Orbit'], leading: 1.4 },
    wide: { y: 0.2, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#01030a', '#041022']);
    stars(p, 380, 1);
    const g = p.g;
    const reach = p.w * (p.tall ? 1.25 : 0.95);
    const x = p.w * (p.tall ? 0.62 : 0.56);
    // Adding the radius pushes the centre down until the circle's top edge sits at 0.62 of the
    // height on a tall page, or 0.58 on a wide one.
    const y = p.h * (p.tall ? 0.62 : 0.58) + reach;
    // Widest and faintest first, so the tighter, brighter discs land on top and the light gathers
    // at the planet's edge.
    for (const [grow, colour, strength] of [[1.06, '#1c6dd0', 0.22], [1.035, '#3fa2ff', 0.4], [1.014, '#a8e2ff', 0.75]] as const) {
      layer(p, { filter: `blur(${p.u * 1.3}px)` }, () => disc(p, x, y, reach * grow, faint(colour, strength)));
    }
    layer(p, {}, () => {
      g.beginPath();
      g.arc(x, y, reach, 0, Math.PI * 2);
      g.clip();
      g.fillStyle = ramp(p, ['#2a7fc4', '#0d3f7c', '#04142f'], y - reach, p.h);
      g.fillRect(0, 0, p.w, p.h);
      smoke(p, '#1f6b57', { scale: 3, swirl: 1.5, from: 0.55, to: 0.62, strength: 0.75 });
      smoke(p, '#ffffff', { scale: 5, flat: 2.5, swirl: 2, from: 0.48, to: 0.78, strength: 0.95 });
      const night = g.createLinearGradient(p.w, p.h * 0.5, p.w * 0.05, p.h);
      night.addColorStop(0, '#02081800');
      night.addColorStop(1, '#020818f2');
      g.fillStyle = night;
      g.fillRect(0, 0, p.w, p.h);
    });
    glow(p, p.w * 0.96, p.h * (p.tall ? 0.6 : 0.55), p.u * 42, '#fff3d4', 1);
    layer(p, {}, () => {
      g.translate(p.w * (p.tall ? 0.42 : 0.6), p.h * (p.tall ? 0.43 : 0.4));
      g.rotate(-0.28);
      g.scale(p.u * 0.25, p.u * 0.25);
      const metal = g.createLinearGradient(0, -30, 0, 30);
      metal.addColorStop(0, '#f7fbff');
      metal.addColorStop(1, '#5f7893');
      g.strokeStyle = metal;
      g.lineWidth = 6;
      g.beginPath();
      g.ellipse(0, 0, 52, 19, 0, 0, Math.PI * 2);
      g.stroke();
      g.lineWidth = 2.4;
      g.stroke(new Path2D('M-52 0 L52 0 M0 -19 L0 19 M-36 -14 L36 14 M36 -14 L-36 14'));
      g.fillStyle = metal;
      g.fillRect(-7, -42, 14, 84);
      g.fillStyle = '#d8a13a';
      for (const side of [-1, 1]) for (const row of [-1, 1]) g.fillRect(side * 34 - 22, row * 40 - 7, 44, 13);
      g.fillStyle = '#ffe9a8';
      // Steps of 1/1.9 radian end at 11/1.9, about 5.79, just short of a full turn of 6.28, so the
      // lamps circle the hoop without doubling up.
      for (let light = 0; light < 12; light += 1) g.fillRect(Math.cos(light / 1.9) * 52 - 1.2, Math.sin(light / 1.9) * 19 - 1, 2.4, 2);
    });
    grain(p, 0.07);
  },
};
