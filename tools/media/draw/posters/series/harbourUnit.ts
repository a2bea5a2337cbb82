/*
 * Paints a harbour at dusk: a low sun, three cranes, stacked containers, a quay edge and a boat
 * with red and blue lamps on the water. Nearly everything is placed from the quay height and a
 * horizontal centre, so those two values move the scene. What stands on the quay is painted before
 * the reflection is made, and the boat and its lights after it.
 */
import { reflect } from '../../land';
import { disc, glow, grain, ground, shade, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const harbourUnit: Poster = {
  title: {
    lines: ['Harbour', 'Unit'],
    font: 'Big Shoulders Display',
    weight: 800,
    colour: '#fff4e2',
    leading: 0.6,
    block: true,
    tall: { y: 0.85, width: 0.62, height: 0.26 },
    wide: { y: 0.45, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#14202f', '#314a60', '#a36a5a', '#f5a35c']);
    const g = p.g;
    const quay = p.h * (p.tall ? 0.6 : 0.72);
    const x = p.w * (p.tall ? 0.5 : 0.7);
    disc(p, x + p.u * 12, quay - p.u * 13, p.u * 9, '#ffd59a');
    glow(p, x + p.u * 12, quay - p.u * 13, p.u * 40, '#ffb66e', 0.6);
    smoke(p, '#f2b184', { scale: 2, flat: 6, from: 0.5, to: 0.75, strength: 0.5, top: 0.2, bottom: 0.7 });
    // Draws in a local space where 100 units equal size times p.u, with the feet at the quay line.
    // A flip of -1 mirrors the crane so that its jib points left.
    const crane = (cx: number, size: number, colour: string, flip: 1 | -1) => {
      layer(p, { strokeStyle: colour, fillStyle: colour, lineCap: 'round' }, () => {
        g.translate(cx, quay);
        g.scale((size * p.u * flip) / 100, (size * p.u) / 100);
        g.lineWidth = 3.4;
        g.stroke(new Path2D('M-24 0 L-16 -62 M20 0 L14 -62 M-21 -22 L18 -22 M-24 0 L18 -22 M20 0 L-21 -22 M-30 -64 L96 -64 M-30 -58 L96 -58'));
        g.lineWidth = 1.6;
        // Fourteen braces of 9 units fill the beam exactly, from -30 to 96.
        for (let brace = 0; brace < 14; brace += 1) g.stroke(new Path2D(`M${-30 + brace * 9} -64 l4.5 6 l4.5 -6`));
        g.lineWidth = 2.4;
        g.stroke(new Path2D('M0 -64 L4 -100 M4 -100 L90 -64 M4 -100 L50 -64 M4 -100 L-28 -64'));
        g.fillRect(-12, -60, 22, 13);
        g.lineWidth = 1.2;
        g.stroke(new Path2D('M64 -58 L64 -36 M72 -58 L72 -36'));
        g.fillRect(58, -36, 20, 9);
      });
    };
    // Cranes go from small and pale to large and dark, which makes the last one look nearest.
    crane(x - p.u * (p.tall ? 22 : 26), 36, '#5a5560', 1);
    crane(x + p.u * 33, 42, '#3d4350', -1);
    crane(x - p.u * 5, 62, '#151d2a', 1);
    const boxes = ['#c23b3b', '#d98a2b', '#2f7f86', '#3b4a78', '#7a3d5c', '#c9b08a'];
    for (let column = 0; column < 22; column += 1) {
      // Gives one to four boxes, and four only when the random value is above about 0.88.
      const stack = 1 + Math.floor(p.random() * 3.4);
      for (let row = 0; row < stack; row += 1) {
        const left = column * p.u * 8.4 - p.u * 2;
        g.fillStyle = boxes[Math.floor(p.random() * boxes.length)]!;
        g.fillRect(left, quay - (row + 1) * p.u * 3.1 + p.u * 3, p.u * 8, p.u * 3);
        g.fillStyle = '#00000040';
        for (let rib = 0; rib < 9; rib += 1) g.fillRect(left + rib * p.u * 0.9, quay - (row + 1) * p.u * 3.1 + p.u * 3, p.u * 0.24, p.u * 3);
      }
    }
    g.fillStyle = '#0e1722';
    g.fillRect(0, quay + p.u * 3, p.w, p.u * 1.5);
    // The waterline is passed as a fraction of the page height. It falls at 4.4 units below the
    // quay, just inside the dark edge strip that ends at 4.5, so no gap shows between them.
    reflect(p, (quay + p.u * 4.4) / p.h, '#0e1a28', 0.45, 1.3);
    // The colours sit 6 units either side of the boat's centre, matching the red lamp on the left
    // and the blue on the right.
    layer(p, { globalCompositeOperation: 'screen' }, () => {
      glow(p, x - p.u * 16, quay + p.u * 8, p.u * 16, '#ff3b4a', 0.85);
      glow(p, x - p.u * 4, quay + p.u * 8, p.u * 16, '#3b7bff', 0.95);
    });
    layer(p, { fillStyle: '#0a111a' }, () => {
      g.translate(x - p.u * 10, quay + p.u * 11);
      g.scale(p.u * 0.2, p.u * 0.2);
      g.fill(new Path2D('M-70 -8 L-58 12 L58 12 L76 -10 L30 -8 L22 -24 L-22 -24 L-28 -8Z'));
      g.fillStyle = '#ffd59a';
      g.fillRect(-16, -20, 12, 8);
      g.fillRect(2, -20, 12, 8);
      g.fillStyle = '#ff5a66';
      g.fillRect(-9, -30, 8, 6);
      g.fillStyle = '#5a9bff';
      g.fillRect(1, -30, 8, 6);
    });
    shade(p, p.tall ? 'bottom' : 'left', '#0b121c', 0.9, 0.42);
    grain(p, 0.11);
  },
};
