/*
 * Paints two boxing gloves meeting inside a rough chalk ring on a smoky dark ground. One centre
 * point places the ring, the gloves and the light shafts, so they move together between tall and
 * wide sheets. Flakes, shafts, vignette and grain come last because they lie over the gloves as
 * well as the ring.
 */
import { flakes } from '../../land';
import { faint, grain, ground, shafts, smoke, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const ringOfChalk: Poster = {
  title: {
    lines: ['Ring', 'of Chalk'],
    font: 'Oswald',
    weight: 700,
    colour: '#f7f1e6',
    leading: 0.6,
    block: true,
    tall: { y: 0.83, width: 0.6, height: 0.22 },
    wide: { y: 0.5, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#14171c', '#23272e']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const y = p.h * (p.tall ? 0.4 : 0.5);
    smoke(p, '#ffffff', { scale: 4, swirl: 2, from: 0.5, to: 0.9, strength: 0.16 });
    // The ring is 260 loose arcs. Adding two random numbers makes middle values likelier than
    // extremes, so strokes crowd around 33u (31u on wide sheets) and thin out towards 2.4u either
    // side. Arcs span 0.2 to 1.4 radians.
    for (let line = 0; line < 260; line += 1) {
      const reach = p.u * ((p.tall ? 33 : 31) + (p.random() + p.random() - 1) * 2.4);
      const from = p.random() * Math.PI * 2;
      g.strokeStyle = faint('#f7f1e6', 0.1 + p.random() * 0.4);
      g.lineWidth = p.u * (0.06 + p.random() * 0.34);
      // A fresh path per arc keeps its own alpha and width; otherwise earlier arcs would be
      // stroked again and joined to the new one.
      g.beginPath();
      g.arc(x + (p.random() - 0.5) * p.u, y + (p.random() - 0.5) * p.u, reach, from, from + 0.2 + p.random() * 1.2);
      g.stroke();
    }
    const glove = (side: 1 | -1, colour: string, dark: string) => {
      layer(p, {}, () => {
        g.translate(x + side * p.u * (p.tall ? 13.5 : 12.5), y);
        g.rotate(side * 0.12);
        // Multiplying x by side mirrors the drawing, so one set of paths serves both gloves and
        // the thumb points to the centre either way. The gradient is mirrored with it.
        g.scale(side * p.u * 0.3, p.u * 0.3);
        const body = g.createLinearGradient(-40, -40, 30, 50);
        body.addColorStop(0, colour);
        body.addColorStop(1, dark);
        g.fillStyle = body;
        g.fill(new Path2D('M-40 -8 C-44 -40 -22 -54 4 -50 C34 -46 44 -26 38 4 C36 18 30 26 28 34 L-16 36 C-18 24 -38 16 -40 -8Z'));
        g.fillStyle = dark;
        // The dark thumb sits slightly lower and further in than the coloured one drawn next,
        // which leaves a shadow edge between thumb and glove.
        g.fill(new Path2D('M-48 -6 C-50 -28 -34 -36 -24 -28 C-14 -18 -16 8 -10 26 L-18 30 C-30 24 -46 14 -48 -6Z'));
        g.fillStyle = colour;
        g.fill(new Path2D('M-48 -8 C-50 -28 -36 -34 -28 -26 C-20 -16 -22 6 -16 24 L-20 26 C-32 20 -46 12 -48 -8Z'));
        g.fillStyle = '#f7f1e6';
        g.fill(new Path2D('M-16 36 L28 34 L30 56 L-16 58Z'));
        g.fillStyle = dark;
        g.fillRect(-16, 44, 46, 4);
        g.fillStyle = '#ffffff44';
        g.beginPath();
        g.ellipse(10, -36, 16, 6, 0.3, 0, Math.PI * 2);
        g.fill();
      });
    };
    glove(1, '#e4352f', '#8c1420');
    // Drawn second, so the blue glove lies on top where the two meet at the centre.
    glove(-1, '#2f6fe0', '#15357f');
    flakes(p, ['#f7f1e6'], 190, 0.24);
    shafts(p, x, -p.u * 10, 0.17, 0.33, 4, '#fff7e0', 0.28);
    vignette(p, 0.6);
    grain(p, 0.14);
  },
};
