/*
 * Paints a glowing lightning bolt over a bank of leaves and white flowers. The smoke and glow come
 * first, then the bolt, the leaves, the flowers on top of them and the loose flakes last. The
 * flower and leaf helpers draw around their own origin inside a layer, so their moves and turns do
 * not pile up from one call to the next. Positions come from the sheet's seeded random source, so
 * adding or reordering a draw changes all that follows it.
 */
import { flakes } from '../../land';
import { disc, glow, grain, ground, shade, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const thunderAndJasmine: Poster = {
  title: {
    lines: ['Thunder', '& Jasmine'],
    font: 'Yeseva One',
    colour: '#fffaf0',
    leading: 0.75,
    shadow: '#1a081a99',
    tall: { y: 0.5, width: 0.76 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#1b1036', '#47205c', '#8c2f5c']);
    const g = p.g;
    smoke(p, '#0e0822', { scale: 2.2, flat: 2, swirl: 1.6, from: 0.4, to: 0.75, strength: 0.9, bottom: 0.6 });
    const x = p.w * (p.tall ? 0.5 : 0.7);
    // The path is centred on the origin and 120 units high, so at 0.42u per unit the bolt stands
    // about 50u tall.
    const bolt = new Path2D('M14 -60 L-22 6 L-2 2 L-16 60 L26 -14 L4 -10Z');
    const boltY = p.h * (p.tall ? 0.26 : 0.38);
    glow(p, x, boltY, p.u * 42, '#ffcf5a', 0.75);
    layer(p, { shadowColor: '#ffb52e', shadowBlur: p.u * 4 }, () => {
      g.translate(x, boltY);
      g.scale(p.u * (p.tall ? 0.42 : 0.5), p.u * (p.tall ? 0.42 : 0.5));
      g.fillStyle = '#ffd95a';
      g.fill(bolt);
    });
    const flower = (fx: number, fy: number, size: number, turn: number) => {
      layer(p, {}, () => {
        g.translate(fx, fy);
        g.rotate(turn);
        for (let petal = 0; petal < 6; petal += 1) {
          // The turns add up: six steps of a sixth of a circle spread the petals evenly.
          g.rotate(Math.PI / 3);
          // The gradient lives in the turned coordinates, so it runs from the flower's centre to
          // the tip of this petal.
          const white = g.createLinearGradient(0, 0, 0, -size);
          white.addColorStop(0, '#ffe1d6');
          white.addColorStop(0.4, '#ffffff');
          white.addColorStop(1, '#f3e6f2');
          g.fillStyle = white;
          g.fill(new Path2D(`M0 0 C${size * 0.34} ${-size * 0.3} ${size * 0.34} ${-size * 0.8} 0 ${-size} C${-size * 0.34} ${-size * 0.8} ${-size * 0.34} ${-size * 0.3} 0 0Z`));
          g.strokeStyle = '#d9b8cf77';
          g.lineWidth = size * 0.02;
          g.stroke(new Path2D(`M0 ${-size * 0.15} L0 ${-size * 0.8}`));
        }
        // Drawn after the petals to cover the point where they meet.
        disc(p, 0, 0, size * 0.13, '#ffd166');
      });
    };
    const leaf = (lx: number, ly: number, size: number, turn: number, colour: string) => {
      layer(p, {}, () => {
        g.translate(lx, ly);
        g.rotate(turn);
        g.fillStyle = colour;
        g.fill(new Path2D(`M0 0 C${size * 0.4} ${-size * 0.3} ${size * 0.36} ${-size * 0.85} 0 ${-size * 1.2} C${-size * 0.36} ${-size * 0.85} ${-size * 0.4} ${-size * 0.3} 0 0Z`));
        g.strokeStyle = '#ffffff33';
        g.lineWidth = size * 0.03;
        g.stroke(new Path2D(`M0 0 L0 ${-size}`));
      });
    };
    const level = p.tall ? 0.78 : 0.86;
    // In a tall picture the leaves are rooted between 0.78 and 1.06 of the height, so some start
    // below the edge. The colour goes by index and uses up no random number.
    for (let at = 0; at < 70; at += 1) leaf(p.random() * p.w, p.h * (level + p.random() * 0.28), p.u * (5 + p.random() * 6), (p.random() - 0.5) * 3, ['#0f4a3c', '#1a6b52', '#0b3530', '#2a8a66'][at % 4]!);
    for (let at = 0; at < (p.tall ? 30 : 34); at += 1) {
      const across = p.random();
      flower(across * p.w, p.h * (level + 0.04 + p.random() * 0.2), p.u * (3.4 + p.random() * 4.4), p.random() * 3);
    }
    flakes(p, ['#ffffff', '#ffe9f2'], 40, 0.3);
    if (!p.tall) shade(p, 'left', '#1b0f30', 0.75, 0.5);
    grain(p, 0.1);
  },
};
