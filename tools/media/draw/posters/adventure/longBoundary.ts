/*
 * Paints a huge cricket ball as a setting sun behind a field, with a batter and a row of
 * spectators in silhouette. The ball's centre and radius also decide where the crowd leaves a gap.
 * The field gives back its own height at any point across, and the figures use that to stand on
 * the curved ground.
 */
import { person } from '../../figures';
import { swell } from '../../land';
import { disc, glow, grain, ground, shade } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const longBoundary: Poster = {
  title: {
    lines: ['The Long', 'Boundary'],
    font: 'Anton',
    colour: '#fff3da',
    leading: 0.5,
    block: true,
    tall: { y: 0.15, width: 0.7, height: 0.24 },
    wide: { y: 0.34, width: 0.3, height: 0.4 },
  },
  paint(p) {
    ground(p, ['#3b1430', '#9a2f3d', '#f08a4b', '#ffd27a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.52 : 0.71);
    const y = p.h * (p.tall ? 0.58 : 0.52);
    const size = p.u * (p.tall ? 29 : 27);
    glow(p, x, y, size * 2.2, '#ffe29a', 0.6);
    layer(p, {}, () => {
      g.beginPath();
      g.arc(x, y, size, 0, Math.PI * 2);
      // Keeps leather and stitches within the circle; the seam's arcs run on past the edge of the
      // ball.
      g.clip();
      const leather = g.createRadialGradient(x - size * 0.4, y - size * 0.45, size * 0.1, x, y, size * 1.15);
      leather.addColorStop(0, '#f2594b');
      leather.addColorStop(0.55, '#b81d2b');
      leather.addColorStop(1, '#5a0a1e');
      g.fillStyle = leather;
      g.fillRect(x - size, y - size, size * 2, size * 2);
      g.strokeStyle = '#ffe9c7';
      g.lineCap = 'round';
      for (const shift of [-0.14, -0.05, 0.05, 0.14]) {
        g.lineWidth = size * 0.016;
        g.setLineDash([size * 0.05, size * 0.045]);
        g.beginPath();
        g.arc(x - size * 1.15, y + size * 0.7, size * (1.5 + shift), -1.3, 0.45);
        g.stroke();
      }
    });
    const field = swell(p, 0.84, 0.05, ['#3a5a2c', '#152a1b'], 0.6, 0.1);
    // Takes a fraction of the width, not pixels, hence the divisions by `p.w`. The added 0.8 sinks
    // the feet slightly into the ground.
    const foot = (across: number) => field(across) + p.u * 0.8;
    const batX = x - p.u * (p.tall ? 10 : 7);
    const fill = '#1c0a14';
    person(p, batX, foot(batX / p.w) + p.u, p.u * 19, { fill, dress: 'suit', walking: true });
    layer(p, { fillStyle: fill, strokeStyle: fill, lineCap: 'round' }, () => {
      g.translate(batX + p.u * 2.6, foot(batX / p.w) - p.u * 9);
      // The bat is built pointing down from the hands, and this turn of about -143 degrees swings
      // it up and to the right. Blade and handle overlap by 0.6 units, so they join without a gap.
      g.rotate(-2.5);
      g.beginPath();
      g.roundRect(-p.u * 0.75, p.u * 2.4, p.u * 1.5, p.u * 8.4, p.u * 0.5);
      g.fill();
      g.fillRect(-p.u * 0.22, 0, p.u * 0.44, p.u * 3);
    });
    for (const at of [0, 1, 2]) p.g.fillRect(batX - p.u * (9 - at * 1), foot(0.5) - p.u * 6.5, p.u * 0.4, p.u * 8);
    for (let crowd = 0; crowd < 90; crowd += 1) {
      const cx = p.random() * p.w;
      // Nobody stands in front of the ball, where the batter needs a clear outline, so fewer than
      // 90 heads may be drawn.
      if (Math.abs(cx - x) < size * 0.9) continue;
      disc(p, cx, foot(cx / p.w) - p.u * 0.5 - p.random() * p.u * 1.2, p.u * 0.8, '#241018');
    }
    // Multiplying can only darken, so the sky's colours still show through behind the title.
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#3b1430', 0.8, 0.4));
    grain(p, 0.12);
  },
};
