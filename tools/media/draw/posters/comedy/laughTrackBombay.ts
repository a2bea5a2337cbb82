/*
 * Paints a tilted microphone over a sunburst and a field of dots. The microphone is stamped twice
 * for a hard shadow, then its head is redrawn as a dark shape with a crossed mesh, which only
 * lines up because it reuses the stamp's size and origin.
 */
import { dots } from '../../dots';
import { outlines, stamp } from '../../figures';
import { grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { sunburst } from '../../sunburst';

export const laughTrackBombay: Poster = {
  title: {
    lines: ['Laugh', 'Track', 'Bombay'],
    font: 'Bungee',
    colour: '#17120f',
    block: true,
    leading: 0.6,
    tall: { y: 0.24, width: 0.82, height: 0.36 },
    wide: { y: 0.5, width: 0.34, height: 0.62 },
  },
  paint(p) {
    ground(p, '#ffc928');
    const x = p.w * (p.tall ? 0.5 : 0.74);
    sunburst(p, x, p.h * (p.tall ? 0.72 : 0.46), 18, '#ffb81c');
    // The value rises down a tall page and across a wide one, with a sine wave that makes the
    // boundary uneven. On a tall page it passes zero near down 0.31, before the wave.
    dots(p, '#f0441f', 2.6, (across, down) => (p.tall ? down * 1.35 - 0.42 : across * 1.2 - 0.42) + 0.1 * Math.sin(across * 9));
    const size = p.u * (p.tall ? 50 : 60);
    const foot = p.h * (p.tall ? 1.03 : 1.02);
    layer(p, {}, () => {
      p.g.translate(x + p.u, foot);
      p.g.rotate(0.22);
      stamp(p, outlines.microphone, p.u * 1.4, p.u * 1.4, size, '#17120f');
      stamp(p, outlines.microphone, 0, 0, size, '#fff7e6');
      p.g.save();
      const head = new Path2D();
      // Maps a 100-unit box to the current size with its bottom centre on the origin. The crown at
      // (50, 0) lands at (0, -size), and the head's base at y 26 lands at -0.74 of the size.
      head.addPath(new Path2D('M50 0 C66 0 76 12 76 26 L24 26 C24 12 34 0 50 0Z'), new DOMMatrix([size / 100, 0, 0, size / 100, -size / 2, -size]));
      p.g.fillStyle = '#17120f';
      p.g.fill(head);
      p.g.clip(head);
      p.g.strokeStyle = '#fff7e6';
      p.g.lineWidth = p.u * 0.34;
      // Two opposite slants per step make the mesh. Their ends match the head's top and base, and
      // the lines spread wider than the head so that the clip trims them.
      for (let line = -12; line < 14; line += 1) {
        p.g.beginPath();
        p.g.moveTo(line * p.u * 1.9 - size * 0.2, -size);
        p.g.lineTo(line * p.u * 1.9 + size * 0.06, -size * 0.74);
        p.g.moveTo(line * p.u * 1.9 + size * 0.2, -size);
        p.g.lineTo(line * p.u * 1.9 - size * 0.06, -size * 0.74);
        p.g.stroke();
      }
      // Lifts the clip set for the mesh.
      p.g.restore();
    });
    grain(p, 0.16);
  },
};
