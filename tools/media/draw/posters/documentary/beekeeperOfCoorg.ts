/*
 * Paints bees over a honeycomb that thins out raggedly towards the title. The grid loop calls cell
 * twice per kept place, once for wax and once for honey, and the three bee calls follow so the
 * insects lie on top. Both helpers work from a centre and a reach.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const beekeeperOfCoorg: Poster = {
  title: {
    lines: ['The Beekeeper', 'of Coorg'],
    font: 'Abril Fatface',
    colour: '#3a1905',
    leading: 0.8,
    tall: { y: 0.13, width: 0.82 },
    wide: { y: 0.5, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#ffd25e', '#ffb52e']);
    const g = p.g;
    const size = p.u * 5.6;
    const cell = (x: number, y: number, reach: number, fill: string | CanvasGradient) => {
      g.fillStyle = fill;
      g.beginPath();
      // The twelfth of a turn puts corners at the top and bottom, so the cell is about 1.73 reach
      // wide. That fits the 1.75 column step and the half-step shift of odd rows.
      for (let corner = 0; corner < 6; corner += 1) g.lineTo(x + reach * Math.cos((corner / 6 + 1 / 12) * Math.PI * 2), y + reach * Math.sin((corner / 6 + 1 / 12) * Math.PI * 2));
      g.fill();
    };
    for (let row = 0; row < 26; row += 1) {
      for (let column = 0; column < 24; column += 1) {
        const x = column * size * 1.75 + (row % 2) * size * 0.875;
        const y = row * size * 1.52;
        const near = p.tall ? (y / p.h - 0.26) * 2.2 : (x / p.w - 0.48) * 2.6;
        // The random term moves the edge by up to 0.175 either way. On a tall page cells are
        // missing above about 0.18 of the height and complete below about 0.34.
        if (near + (p.random() - 0.5) * 0.35 < 0) continue;
        cell(x, y, size * 0.97, '#d97a0a');
        const honey = g.createLinearGradient(x, y - size, x, y + size);
        const full = p.random();
        honey.addColorStop(0, full < 0.5 ? '#8f4306' : '#ffc53d');
        honey.addColorStop(1, full < 0.5 ? '#c66a0c' : '#f08c13');
        cell(x, y, size * 0.8, honey);
        // Glints fall only on bright cells, since full above 0.8 also passed the 0.5 test.
        if (full > 0.8) {
          g.fillStyle = '#fff0b888';
          g.beginPath();
          g.ellipse(x - size * 0.2, y - size * 0.35, size * 0.28, size * 0.13, -0.5, 0, Math.PI * 2);
          g.fill();
        }
      }
    }
    const bee = (x: number, y: number, reach: number, turn: number) => {
      layer(p, {}, () => {
        g.translate(x, y);
        g.rotate(turn);
        g.scale(reach, reach);
        // Canvas filter lengths ignore the transform, so the blur is multiplied by reach by hand.
        // The other measures here are in bee units, with the head towards positive x.
        layer(p, { filter: `blur(${reach * 0.12}px)`, globalAlpha: 0.35 }, () => disc(p, 0.15, 0.35, 0.8, '#5a2605'));
        g.fillStyle = '#ffffffcc';
        for (const [wx, wy, wt] of [[-0.05, -0.72, 0.5], [-0.05, 0.72, -0.5], [-0.4, -0.5, 0.9], [-0.4, 0.5, -0.9]] as const) {
          g.beginPath();
          g.ellipse(wx, wy, 0.28, 0.6, wt, 0, Math.PI * 2);
          g.fill();
        }
        g.save();
        g.beginPath();
        g.ellipse(-0.25, 0, 0.85, 0.46, 0, 0, Math.PI * 2);
        g.clip();
        g.fillStyle = '#ffb703';
        g.fillRect(-2, -1, 4, 2);
        g.fillStyle = '#2a1206';
        for (const stripe of [-1.1, -0.72, -0.34, 0.04]) g.fillRect(stripe, -1, 0.19, 2);
        // Drops the clip that trims the stripes to the abdomen; the head reaches beyond that
        // ellipse and would be cut off.
        g.restore();
        disc(p, 0.42, 0, 0.38, '#5a3410');
        disc(p, 0.82, 0, 0.24, '#2a1206');
        g.strokeStyle = '#2a1206';
        g.lineWidth = 0.06;
        g.stroke(new Path2D('M.95 -.12 Q1.2 -.3 1.3 -.2 M.95 .12 Q1.2 .3 1.3 .2'));
      });
    };
    bee(p.w * (p.tall ? 0.4 : 0.68), p.h * (p.tall ? 0.56 : 0.5), p.u * (p.tall ? 14 : 12), -0.5);
    bee(p.w * (p.tall ? 0.82 : 0.9), p.h * (p.tall ? 0.36 : 0.24), p.u * 5, -2.6);
    bee(p.w * (p.tall ? 0.16 : 0.9), p.h * 0.84, p.u * 4.4, 0.7);
    grain(p, 0.1);
  },
};
