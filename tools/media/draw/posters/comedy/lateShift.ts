/*
 * Paints a planetarium cut open to show a starry show inside, with two people in silhouette in
 * front. The dome's size and the floor line place the building, the inner sky and the figures.
 * Outer stars come before the dome, which hides those behind it, and the inner scene is clipped to
 * a smaller arch.
 */
import { disc, faint, glow, grain, ground, ramp } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const lateShift: Poster = {
  title: {
    lines: ['Late Shift at', 'the Planetarium'],
    font: 'Poiret One',
    colour: '#fff3d6',
    leading: 1.1,
    tall: { y: 0.14, width: 0.84 },
    wide: { y: 0.45, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#0b1d3a', '#1a3f63', '#2f6a78']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.73);
    const floor = p.h * 0.86;
    const size = p.u * (p.tall ? 37 : 38);
    // The fifth power keeps most stars tiny: a draw of 0.5 adds about 0.01u to the 0.08u minimum,
    // while one near 1 adds almost 0.3u.
    for (let at = 0; at < 200; at += 1) disc(p, p.random() * p.w, p.random() * p.h * 0.7, p.u * (0.08 + p.random() ** 5 * 0.3), '#fff6dc');
    g.fillStyle = ramp(p, ['#f0b56c', '#a3552f'], floor - size, floor);
    g.beginPath();
    // The arc runs over the top from left to right, and its centre lies 0.18 of the size above the
    // floor. The two lines then add straight walls of that height.
    g.arc(x, floor - size * 0.18, size, Math.PI, 0);
    g.lineTo(x + size, floor);
    g.lineTo(x - size, floor);
    g.fill();
    layer(p, {}, () => {
      g.beginPath();
      // Clipping closes the arch along its base, leaving a shell 0.08 of the size thick and the
      // wall below it uncovered. Stars and sky may therefore be scattered past the edge.
      g.arc(x, floor - size * 0.18, size * 0.92, Math.PI, 0);
      g.clip();
      g.fillStyle = ramp(p, ['#180f3d', '#4f2a6b', '#c0547a'], floor - size, floor);
      g.fillRect(x - size, floor - size * 1.3, size * 2, size * 1.3);
      for (let at = 0; at < 160; at += 1) disc(p, x + (p.random() - 0.5) * size * 2, floor - p.random() * size * 1.2, p.u * (0.08 + p.random() ** 4 * 0.35), '#ffffff');
      g.strokeStyle = '#ffe0a888';
      g.lineWidth = p.u * 0.14;
      // Offsets are in dome sizes, with height measured up from the floor. The last point repeats
      // the third, which closes the loop and leaves the first two as a tail.
      const places = [[-0.6, 0.5], [-0.4, 0.75], [-0.12, 0.68], [0.1, 0.86], [0.36, 0.74], [0.62, 0.52], [0.3, 0.5], [-0.12, 0.68]].map(([dx, dy]) => [x + dx! * size, floor - dy! * size] as const);
      g.beginPath();
      places.forEach(([px, py]) => g.lineTo(px, py));
      g.stroke();
      places.forEach(([px, py]) => disc(p, px, py, p.u * 0.5, '#fff2c4'));
    });
    g.fillStyle = '#0a1428';
    g.fillRect(0, floor, p.w, p.h);
    for (const [dx, tall] of [[-5, 8], [5, 7.4]] as const) {
      layer(p, { fillStyle: '#0a1428' }, () => {
        g.beginPath();
        // The body reaches 2u below the floor line in the same colour, so figure and floor merge
        // without a seam.
        g.roundRect(x + dx * p.u - p.u * 3.4, floor - p.u * 6, p.u * 6.8, p.u * 8, p.u * 1.6);
        g.fill();
        // The head moves 1.3u towards the other figure, to 3.7u from the middle on both sides, so
        // the pair lean together.
        disc(p, x + dx * p.u + (dx < 0 ? p.u : -p.u) * 1.3, floor - p.u * tall, p.u * 1.9, '#0a1428');
      });
    }
    glow(p, x, floor - size * 0.5, size * 1.5, '#ff9a8a', 0.25);
    g.fillStyle = faint('#0a1428', 1);
    grain(p, 0.1);
  },
};
