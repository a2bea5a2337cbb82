/*
 * Paints a vaulted station hall seen down its length, with a hanging clock and a waiting figure.
 * The ribs, spokes, platform, track bed and rails all close in on a bright point near x and end,
 * so these two values set the perspective. The hall is painted first, the clock over it, then
 * steam, and the figure last so that the steam does not veil it.
 */
import { person } from '../../figures';
import { disc, faint, glow, grain, ground, ramp, shade, smoke, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const ninthPlatform: Poster = {
  title: {
    lines: ['The Ninth', 'Platform'],
    font: 'Playfair Display',
    weight: 600,
    colour: '#ffeccb',
    leading: 0.9,
    tall: { y: 0.13, width: 0.76 },
    wide: { y: 0.5, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#10202b', '#27424d', '#6d7f74', '#e0b071']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const end = p.h * (p.tall ? 0.63 : 0.56);
    glow(p, x, end, p.u * 50, '#ffd692', 0.95);
    for (let rib = 0; rib < 9; rib += 1) {
      const near = 1 - rib / 9;
      // The power makes the ribs crowd together with distance: the radius is 70 units for the
      // first, about 28 for the fifth and about 9 for the last.
      const reach = p.u * (8 + 62 * near ** 1.9);
      g.strokeStyle = faint('#0c1820', 0.35 + near * 0.65);
      g.lineWidth = p.u * (0.3 + 2.2 * near ** 1.6);
      g.beginPath();
      g.ellipse(x, end + p.u * 4 * near, reach, reach * 0.92, 0, Math.PI, 0);
      g.stroke();
      for (const side of [-1, 1]) {
        g.beginPath();
        g.moveTo(x + side * reach, end + p.u * 4 * near);
        g.lineTo(x + side * reach, end + reach * 0.62);
        g.stroke();
      }
    }
    // Starts at 1 and stops before 12, because the end values would lie flat along the horizon.
    for (let spoke = 1; spoke < 12; spoke += 1) {
      const turn = Math.PI + (spoke / 12) * Math.PI;
      g.strokeStyle = '#0c182088';
      g.lineWidth = p.u * 0.25;
      g.beginPath();
      g.moveTo(x + Math.cos(turn) * p.u * 9, end + Math.sin(turn) * p.u * 8);
      g.lineTo(x + Math.cos(turn) * p.u * 75, end + Math.sin(turn) * p.u * 70);
      g.stroke();
    }
    const floor = end + p.u * 5;
    g.fillStyle = ramp(p, ['#d3a873', '#3f4d4c', '#111d24'], floor, p.h);
    g.beginPath();
    g.moveTo(x - p.u * 9, floor);
    // This edge, from 2 units at the far end to 12 at the page bottom, is shared with the track
    // bed and the bright platform strip. Change it in all three or a gap opens.
    g.lineTo(x + p.u * 2, floor);
    g.lineTo(x + p.u * 12, p.h);
    g.lineTo(x - p.u * 95, p.h);
    g.fill();
    g.fillStyle = '#0b151b';
    g.beginPath();
    g.moveTo(x + p.u * 2, floor);
    g.lineTo(x + p.u * 9, floor);
    g.lineTo(x + p.u * 95, p.h);
    g.lineTo(x + p.u * 12, p.h);
    g.fill();
    g.strokeStyle = '#ffd692';
    for (const [near, far] of [[30, 4], [62, 7]] as const) {
      g.lineWidth = p.u * 0.5;
      g.beginPath();
      g.moveTo(x + p.u * far, floor);
      g.lineTo(x + p.u * near, p.h);
      g.stroke();
    }
    g.fillStyle = '#ffe3a8';
    g.beginPath();
    g.moveTo(x + p.u * 1.3, floor);
    g.lineTo(x + p.u * 2, floor);
    g.lineTo(x + p.u * 12, p.h);
    g.lineTo(x + p.u * 8, p.h);
    g.fill();
    const clock = p.h * (p.tall ? 0.37 : 0.23);
    const face = p.u * (p.tall ? 11.5 : 10);
    g.fillStyle = '#0c1820';
    // The rod runs right to the clock's centre, and the discs painted next cover its lower end.
    g.fillRect(x - p.u * 0.35, 0, p.u * 0.7, clock);
    glow(p, x, clock, face * 2.4, '#ffe3a8', 0.55);
    disc(p, x, clock, face, '#0c1820');
    disc(p, x, clock, face * 0.87, ['#fff8e2', '#ffdd9c']);
    for (let hour = 0; hour < 12; hour += 1) {
      layer(p, { fillStyle: '#1b2a33' }, () => {
        g.translate(x, clock);
        g.rotate((hour / 12) * Math.PI * 2);
        // Every third mark is thicker and longer, so 12, 3, 6 and 9 stand out.
        g.fillRect(-face * 0.025, -face * 0.8, face * (hour % 3 ? 0.04 : 0.08), face * (hour % 3 ? 0.1 : 0.17));
      });
    }
    // Turns are measured clockwise from twelve: -1.57 is a quarter turn back, so the short hand
    // points at nine and the long one just past twelve.
    for (const [turn, long, thick] of [[-1.57, 0.5, 0.09], [0.02, 0.7, 0.055]] as const) {
      layer(p, { fillStyle: '#1b2a33' }, () => {
        g.translate(x, clock);
        g.rotate(turn);
        // The extra 15% of length carries each hand past the pivot as a short tail.
        g.fillRect(-face * thick * 0.5, -face * long, face * thick, face * long * 1.15);
      });
    }
    smoke(p, '#f3d3a0', { scale: 2.6, flat: 3, swirl: 1, from: 0.45, to: 0.85, strength: 0.5, top: 0.42, bottom: 0.95 });
    person(p, x - p.u * (p.tall ? 11 : 13), floor + p.u * 14, p.u * 21, { fill: '#0a1217', dress: 'coat', hat: true, bag: true });
    shade(p, p.tall ? 'top' : 'left', '#0b141a', 0.92, 0.42);
    vignette(p, 0.45);
    grain(p, 0.1);
  },
};
