/*
 * Paints three children in space suits standing on a small green planet under a starry purple sky.
 * One function draws a child from position, size, colours and lean, and is called three times. The
 * planet and the children are placed from the same x and floor, so they keep together on tall and
 * wide pages.
 */
import { disc, grain, ground, ramp, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const orbitSchool: Poster = {
  title: {
    lines: ['Orbit', 'School'],
    font: 'Titan One',
    colour: '#fff8e0',
    leading: 0.6,
    block: true,
    tall: { y: 0.16, width: 0.6, height: 0.22 },
    wide: { y: 0.5, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#271a63', '#4b2a9a', '#a04bc4']);
    stars(p, 260, 1, '#fff3c9');
    const g = p.g;
    disc(p, p.w * (p.tall ? 0.12 : 0.97), p.h * (p.tall ? 0.42 : 0.16), p.u * 9, ['#ffd166', '#f78154']);
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const floor = p.h * (p.tall ? 0.9 : 0.95);
    g.fillStyle = ramp(p, ['#7ce0c3', '#2a9d8f'], floor - p.u * 20, p.h);
    g.beginPath();
    // The centre is 24 units below floor and the half height 34, so the ground peaks 10 units
    // above floor, and the children's feet land on the slope, not on its rim.
    g.ellipse(x, floor + p.u * 24, p.u * 75, p.u * 34, 0, 0, Math.PI * 2);
    g.fill();
    for (const [dx, dy, r] of [[-30, 2, 5], [26, 1, 6], [2, 6, 4]] as const) {
      g.fillStyle = '#1f7f74';
      g.beginPath();
      g.ellipse(x + dx * p.u, floor + dy * p.u, r * p.u, r * p.u * 0.4, 0, 0, Math.PI * 2);
      g.fill();
    }
    // One local unit is size times p.u, and the origin is just below the boots, so the turn tips
    // the child about the feet. Parts overlap in drawing order: pack, limbs, then the body over
    // their joints, then the helmet.
    const pupil = (dx: number, dy: number, size: number, suit: string, dark: string, skin: string, hair: string, turn: number) => {
      layer(p, { lineCap: 'round' }, () => {
        g.translate(x + dx * p.u, floor + dy * p.u);
        g.rotate(turn);
        g.scale(size * p.u, size * p.u);
        g.fillStyle = dark;
        g.beginPath();
        g.roundRect(-0.36, -0.78, 0.72, 0.5, 0.1);
        g.fill();
        g.strokeStyle = suit;
        g.lineWidth = 0.2;
        g.stroke(new Path2D('M-.13 -.3 L-.15 -.08 M.13 -.3 L.15 -.08 M-.2 -.66 L-.42 -.5 M.2 -.66 L.44 -.86'));
        g.fillStyle = suit;
        g.beginPath();
        g.roundRect(-0.27, -0.78, 0.54, 0.56, 0.16);
        g.fill();
        g.fillStyle = '#fff8e0';
        g.beginPath();
        g.roundRect(-0.12, -0.62, 0.24, 0.15, 0.03);
        g.fill();
        disc(p, -0.05, -0.545, 0.032, '#ff6b6b');
        disc(p, 0.05, -0.545, 0.032, '#4ecdc4');
        disc(p, 0, -1.08, 0.41, '#fff8e0');
        disc(p, 0, -1.07, 0.33, '#27305e');
        // The face sits slightly lower than the visor behind it, leaving a wider dark band above,
        // about 0.11 against 0.05 below.
        disc(p, 0, -1.04, 0.25, skin);
        g.fillStyle = hair;
        g.fill(new Path2D('M-.26 -1.04 C-.26 -1.34 .26 -1.34 .26 -1.04 C.18 -1.18 .04 -1.18 -.04 -1.18 C-.14 -1.16 -.2 -1.12 -.26 -1.04Z'));
        for (const side of [-1, 1]) disc(p, side * 0.1, -1.02, 0.034, '#1d1430');
        g.strokeStyle = '#1d1430';
        g.lineWidth = 0.024;
        g.stroke(new Path2D('M-.06 -.93 q.06 .06 .12 0'));
        g.fillStyle = '#ffffff55';
        g.beginPath();
        g.ellipse(-0.17, -1.22, 0.1, 0.04, -0.7, 0, Math.PI * 2);
        g.fill();
      });
    };
    pupil(-23, 3, 19, '#ff7d6b', '#c9504a', '#d99a6c', '#2a1710', -0.12);
    pupil(23, 3, 20, '#4fc3f7', '#2a86b8', '#f2c39a', '#b5542a', 0.12);
    // The biggest child goes last, to stand in front of the other two.
    pupil(0, -2, 27, '#ffc145', '#d9932a', '#a8643e', '#1a1016', 0);
    grain(p, 0.1);
  },
};
