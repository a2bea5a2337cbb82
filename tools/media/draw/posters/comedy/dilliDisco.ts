/*
 * Paints a mirror ball over a city skyline. Coloured shafts and the hanging cord go down first,
 * then the ball is tiled by projecting a sphere onto the page, and sparkles, skyline, flakes and
 * grain are added on top. Ball centre and radius drive the shafts, tiles and sparkles alike.
 */
import { flakes } from '../../land';
import { glow, grain, ground, shafts } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { skyline } from '../../town';

export const dilliDisco: Poster = {
  title: {
    lines: ['Dilli', 'Disco'],
    font: 'Monoton',
    colour: '#fff0c9',
    leading: 1,
    tall: { y: 0.82, width: 0.68 },
    wide: { y: 0.5, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#2a0a4a', '#7a1273', '#e0356f']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.37 : 0.44);
    const size = p.u * (p.tall ? 28 : 25);
    for (const [from, colour] of [[0.02, '#ff5fa2'], [0.2, '#ffd166'], [0.42, '#6ee7ff'], [0.6, '#ff8a5c'], [0.8, '#c77dff']] as const) shafts(p, x, y, from, from + 0.16, 3, colour, 0.65);
    g.fillStyle = '#170429';
    // The cord runs right to the centre because the ball hides its lower end.
    g.fillRect(x - p.u * 0.25, 0, p.u * 0.5, y);
    layer(p, {}, () => {
      g.beginPath();
      g.arc(x, y, size, 0, Math.PI * 2);
      g.clip();
      // This dark base shows through the gaps between tiles as the joints.
      g.fillStyle = '#1c0936';
      g.fillRect(x - size, y - size, size * 2, size * 2);
      const rows = 17;
      for (let row = 0; row < rows; row += 1) {
        const top = -Math.PI / 2 + (row / rows) * Math.PI;
        const bottom = -Math.PI / 2 + ((row + 1) / rows) * Math.PI;
        // Rows near the poles are shorter, so they get fewer tiles. The middle row gets 34 around
        // the sphere, 17 of them in front; the top row would round to 3 and is held at 5.
        const around = Math.max(5, Math.round(34 * Math.cos((top + bottom) / 2)));
        for (let tile = 0; tile < around / 2; tile += 1) {
          const from = -Math.PI / 2 + (tile / (around / 2)) * Math.PI;
          const to = -Math.PI / 2 + ((tile + 1) / (around / 2)) * Math.PI;
          // Turn is the angle around the ball and rise the angle up or down, seen straight on
          // without perspective. Cos(rise) narrows the rows towards the poles, and negative rise
          // is the upper half because y grows downwards.
          const point = (turn: number, rise: number): [number, number] => [x + size * Math.sin(turn) * Math.cos(rise), y + size * Math.sin(rise)];
          // Brightest at turn -0.7 and rise -0.8, towards the upper left. Negative values are cut
          // to 0, so tile alpha never drops below 0.22.
          const light = Math.max(0, Math.cos(from + 0.7) * 0.5 + Math.cos(top + 0.8) * 0.5);
          g.fillStyle = p.random() < 0.16 ? '#ffffff' : ['#ffd7ef', '#ff9fd0', '#ffe2a0', '#a6e9ff', '#c9a2ff', '#7e4fc2'][Math.floor(p.random() * 6)]!;
          g.globalAlpha = 0.22 + light * 0.78;
          g.beginPath();
          // Insetting the corners by 0.02 radians leaves a joint of 0.04 between neighbours.
          g.moveTo(...point(from + 0.02, top + 0.02));
          g.lineTo(...point(to - 0.02, top + 0.02));
          g.lineTo(...point(to - 0.02, bottom - 0.02));
          g.lineTo(...point(from + 0.02, bottom - 0.02));
          g.fill();
        }
      }
      g.globalAlpha = 1;
    });
    // Offsets are fractions of the ball's radius and reach is in u. The largest sparkle sits on
    // the lit upper left.
    for (const [dx, dy, reach] of [[-0.45, -0.5, 9], [0.35, -0.2, 5], [-0.1, 0.35, 4]] as const) {
      glow(p, x + dx * size, y + dy * size, reach * p.u, '#ffffff', 1);
      layer(p, { fillStyle: '#ffffff' }, () => {
        g.translate(x + dx * size, y + dy * size);
        const s = reach * p.u;
        // A four-pointed star: the tips are at distance s and the inner corners at 0.06 of it,
        // which keeps the rays thin.
        g.fill(new Path2D(`M0 ${-s} L${s * 0.06} ${-s * 0.06} L${s} 0 L${s * 0.06} ${s * 0.06} L0 ${s} L${-s * 0.06} ${s * 0.06} L${-s} 0 L${-s * 0.06} ${-s * 0.06}Z`));
      });
    }
    skyline(p, { base: 1.01, low: 0.05, high: 0.13, fill: '#1c0632', windows: ['#ffd166', '#ff8ac0'], lit: 0.22, wide: 7, domes: true });
    flakes(p, ['#ffd166', '#6ee7ff', '#ff8ac0', '#ffffff'], 80, 0.32);
    grain(p, 0.1);
  },
};
