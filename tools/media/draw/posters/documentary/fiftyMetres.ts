/*
 * Paints a pool from above, with a swimmer in one of its tilted lanes. Everything between the
 * water and the final tint is drawn inside one translated and rotated layer, so lanes, splashes
 * and swimmer share a single tilt. The swimmer's paths use their own small coordinate system, set
 * by a later scale.
 */
import { disc, grain, ground, shade, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const fiftyMetres: Poster = {
  title: {
    lines: ['Fifty', 'Metres'],
    font: 'Big Shoulders Display',
    weight: 900,
    colour: '#ffffff',
    block: true,
    leading: 0.5,
    tall: { y: 0.2, x: 0.1, align: 'left', width: 0.5 },
    wide: { y: 0.5, width: 0.26 },
  },
  paint(p) {
    ground(p, ['#19b5d8', '#0a86bb']);
    const g = p.g;
    smoke(p, '#0b76a8', { scale: 9, swirl: 1.4, from: 0.45, to: 0.8, strength: 0.4 });
    smoke(p, '#bff4ff', { scale: 12, swirl: 1.6, from: 0.52, to: 0.8, strength: 0.5 });
    layer(p, {}, () => {
      g.translate(p.w * 0.5, p.h * 0.5);
      g.rotate(p.tall ? -0.32 : -0.42);
      const lane = p.u * 21;
      for (let at = -6; at < 7; at += 1) {
        for (let float = -60; float < 60; float += 1) {
          // Floats change colour in runs of five: numbers -60 to -56 give 0 and are red, -55 to
          // -51 give 1 and are white.
          g.fillStyle = Math.floor((float + 60) / 5) % 2 ? '#ffffff' : '#ff4d4d';
          g.beginPath();
          g.roundRect(at * lane - p.u * 0.65, float * p.u * 2.6, p.u * 1.3, p.u * 2.1, p.u * 0.5);
          g.fill();
        }
        g.fillStyle = '#0a3f6e55';
        // The strip spans 0.42 to 0.58 of a lane, which centres it between two ropes.
        g.fillRect(at * lane + lane * 0.42, -p.h * 2, lane * 0.16, p.h * 4);
      }
      // Ropes sit at whole multiples of the lane width, so the extra half puts the swimmer
      // mid-lane.
      const middle = lane * (p.tall ? 0.5 : 1.5);
      g.translate(middle, p.u * (p.tall ? 12 : 4));
      for (let splash = 0; splash < 90; splash += 1) {
        g.globalAlpha = 0.35 + p.random() * 0.6;
        disc(p, (p.random() + p.random() - 1) * p.u * 6, p.u * (8 + p.random() ** 1.5 * 25), p.u * (0.2 + p.random() * 0.9), '#ffffff');
      }
      // The splash loop leaves its last random alpha behind; without this reset the body would be
      // see-through.
      g.globalAlpha = 1;
      const s = p.u * 0.24;
      g.scale(s, s);
      layer(p, { globalAlpha: 0.3, filter: 'blur(3px)' }, () => {
        g.fillStyle = '#04344f';
        g.fill(new Path2D('M10 -50 C34 -50 36 0 30 50 L14 110 L-2 50 C-8 0 -8 -50 10 -50Z'));
      });
      g.strokeStyle = '#b5744d';
      g.lineCap = 'round';
      g.lineWidth = 10;
      // Limbs are stroked before the torso is filled, so the torso covers their inner ends.
      g.stroke(new Path2D('M-18 -28 C-34 -48 -26 -78 -12 -96 M18 -26 C36 -12 38 14 32 36'));
      g.lineWidth = 11;
      g.stroke(new Path2D('M-8 52 L-10 98 M8 52 L12 104'));
      g.fillStyle = '#b5744d';
      g.fill(new Path2D('M-22 -30 C-18 -42 18 -42 22 -30 C20 0 16 20 14 40 L-14 40 C-16 20 -20 0 -22 -30Z'));
      g.fillStyle = '#1c2d5a';
      g.fill(new Path2D('M-16 14 C-6 20 6 20 16 14 L14 58 L-14 58Z'));
      disc(p, 0, -52, 14, '#ffd23f');
      g.fillStyle = '#ffffff88';
      g.fillRect(-2, -66, 4, 28);
    });
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#0a6fa8', 0.7, 0.5));
    grain(p, 0.09);
  },
};
