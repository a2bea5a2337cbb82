/*
 * Weaves a patterned cloth cell by cell and lays a shuttle along its unfinished edge. Bare
 * vertical threads go down first, so they show through wherever a cell is skipped. On a tall sheet
 * the cloth begins 30% of the way down; on a wide one it begins 42% of the way across.
 */
import { grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const lastHandloom: Poster = {
  title: {
    lines: ['The Last', 'Handloom'],
    font: 'DM Serif Display',
    colour: '#2a0f24',
    leading: 0.85,
    tall: { y: 0.165, width: 0.62 },
    wide: { y: 0.5, x: 0.08, width: 0.3 },
  },
  paint(p) {
    ground(p, '#f4e3c8');
    const g = p.g;
    const thread = p.u * 0.78;
    const colours = ['#b3123f', '#e4572e', '#f3a712', '#17767a', '#2b2d6e', '#7a1f5c'];
    // Rounding down to a whole column keeps the cloth aligned with the bare threads.
    const from = p.tall ? 0 : Math.floor((p.w * 0.42) / thread);
    const top = p.tall ? Math.floor((p.h * 0.3) / thread) : 0;
    for (let column = 0; column * thread < p.w; column += 1) {
      g.fillStyle = column % 2 ? '#e2c9a3' : '#d9bb90';
      if (column >= from || p.tall) g.fillRect(column * thread + thread * 0.2, 0, thread * 0.28, p.h);
    }
    for (let row = top; row * thread < p.h; row += 1) {
      const worn = p.tall ? Math.max(0, 5 - (row - top)) : 0;
      for (let column = from; column * thread < p.w; column += 1) {
        // Skipped cells fray the edge. On a tall sheet the chance falls by 0.2 per row, from 1 to
        // 0.2 over five rows; on a wide one it falls from 0.96 to 0.16 over six columns.
        if (p.random() < worn * 0.2 || (!p.tall && p.random() < Math.max(0, 6 - (column - from)) * 0.16)) continue;
        const [a, b] = [column % 28 - 14, row % 28 - 14];
        const diamond = Math.abs(a) + Math.abs(b);
        const wave = Math.abs(((column + row * 2) % 24) - 12);
        // Order matters: the test for 8 or 9 must precede the one for under 13. Distances of 13
        // and above 14 fall through to the diagonal wave.
        const colour = diamond < 3 ? colours[2]! : diamond < 6 ? colours[0]! : diamond === 8 || diamond === 9 ? colours[3]! : diamond < 13 ? colours[1]! : diamond === 14 ? '#f4e3c8' : wave < 3 ? colours[5]! : colours[4]!;
        g.fillStyle = colour;
        g.fillRect(column * thread, row * thread, thread * 0.94, thread * 0.94);
        g.fillStyle = (row + column) % 2 ? '#ffffff2e' : '#0000002e';
        g.fillRect(column * thread, row * thread, thread * 0.94, thread * 0.45);
      }
    }
    layer(p, {}, () => {
      g.translate(p.w * (p.tall ? 0.5 : 0.46), p.h * (p.tall ? 0.305 : 0.5));
      // The quarter turn lays the shuttle along the vertical edge of the wide layout.
      if (!p.tall) g.rotate(Math.PI / 2);
      g.fillStyle = '#3b140a66';
      g.fill(new Path2D(`M${-p.u * 24} ${p.u * 1.4} Q0 ${-p.u * 3} ${p.u * 24} ${p.u * 1.4} Q0 ${p.u * 6} ${-p.u * 24} ${p.u * 1.4}Z`));
      g.fillStyle = '#8a4a23';
      g.fill(new Path2D(`M${-p.u * 24} 0 Q0 ${-p.u * 5} ${p.u * 24} 0 Q0 ${p.u * 5} ${-p.u * 24} 0Z`));
      g.fillStyle = '#3b1a0d';
      g.beginPath();
      g.roundRect(-p.u * 10, -p.u * 1.2, p.u * 20, p.u * 2.4, p.u * 1.2);
      g.fill();
      g.fillStyle = '#f3a712';
      g.beginPath();
      g.roundRect(-p.u * 7, -p.u * 0.9, p.u * 14, p.u * 1.8, p.u * 0.9);
      g.fill();
    });
    grain(p, 0.1);
  },
};
