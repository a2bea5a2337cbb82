/*
 * Paints a ringed planet with a small ship below it, over a dusky sky. The planet has to pass
 * through its rings, so the rings are drawn in two halves with the globe painted between them.
 * Both halves and the globe share one centre, size and tilt, which keeps the ring ends joined and
 * the cloud bands parallel to them.
 */
import { faint, glow, grain, ground, shade, smoke, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const saturnReturn: Poster = {
  title: {
    lines: ['Saturn', 'Return'],
    font: 'Michroma',
    colour: '#fff0da',
    block: true,
    leading: 1.2,
    tall: { y: 0.15, width: 0.72 },
    wide: { y: 0.42, width: 0.27 },
  },
  paint(p) {
    ground(p, ['#05060f', '#14122b', '#40224a']);
    smoke(p, '#8a3d6b', { scale: 2.2, swirl: 1.6, from: 0.45, to: 0.85, strength: 0.5 });
    stars(p, 420, 1);
    const g = p.g;
    const x = p.w * (p.tall ? 0.52 : 0.72);
    const y = p.h * (p.tall ? 0.56 : 0.44);
    const size = p.u * (p.tall ? 25 : 24);
    const tilt = -0.35;
    glow(p, x, y, size * 2.4, '#ff9e5e', 0.45);
    // Canvas angles run clockwise from the right, so 0 to PI is the lower half, which goes in
    // front, and PI to 2 PI the upper half, which goes behind.
    const rings = (front: boolean) => {
      layer(p, {}, () => {
        g.translate(x, y);
        g.rotate(tilt);
        for (let ring = 0; ring < 46; ring += 1) {
          // Leaves a dark gap in the rings, from about 1.91 to 1.96 times the planet's size.
          if (ring === 27 || ring === 28 || ring === 29) continue;
          const far = size * (1.32 + ring * 0.022);
          g.strokeStyle = faint(ring % 7 < 2 ? '#8a5a55' : ring % 3 ? '#f3c99a' : '#d9976e', 0.55 + 0.35 * Math.sin(ring * 1.7));
          g.lineWidth = size * 0.021;
          g.beginPath();
          g.ellipse(0, 0, far, far * 0.25, 0, front ? 0 : Math.PI, front ? Math.PI : Math.PI * 2);
          g.stroke();
        }
      });
    };
    rings(false);
    layer(p, {}, () => {
      g.beginPath();
      g.arc(x, y, size, 0, Math.PI * 2);
      g.clip();
      g.translate(x, y);
      g.rotate(tilt);
      for (let band = -20; band <= 20; band += 1) {
        // Adding 6 before the second remainder keeps the index from going negative: band -20 gives
        // -140 % 6 = -2, which becomes 4.
        g.fillStyle = ['#f6d3a0', '#e9b37d', '#f2c38f', '#d89468', '#efbd86', '#c77d5a'][((band * 7) % 6 + 6) % 6]!;
        g.fillRect(-size * 1.2, band * size * 0.055 + Math.sin(band) * size * 0.01, size * 2.4, size * 0.06);
      }
      // Undoes the tilt so that the shadow falls by the page's directions, lit from the upper
      // left, and does not lean with the bands.
      g.rotate(-tilt);
      const night = g.createRadialGradient(-size * 0.45, -size * 0.45, size * 0.35, -size * 0.3, -size * 0.3, size * 1.45);
      night.addColorStop(0, '#1a0a1a00');
      night.addColorStop(0.6, '#2a0f2a88');
      night.addColorStop(1, '#0a0412f5');
      g.fillStyle = night;
      g.fillRect(-size, -size, size * 2, size * 2);
    });
    rings(true);
    const ship = p.u * 2.4;
    layer(p, {}, () => {
      g.translate(x - size * (p.tall ? 1.1 : 1.5), y + size * 1.35);
      g.rotate(-0.5);
      glow(p, -ship * 1.2, 0, ship * 2.2, '#7fd8ff', 0.9);
      g.fillStyle = '#f6f1ea';
      g.fill(new Path2D(`M${-ship} ${-ship * 0.22} L${ship} ${-ship * 0.1} L${ship * 1.5} 0 L${ship} ${ship * 0.1} L${-ship} ${ship * 0.22}Z M${-ship * 0.8} ${-ship * 0.2} L${-ship * 0.2} ${-ship * 0.75} L${ship * 0.2} ${-ship * 0.15}Z M${-ship * 0.8} ${ship * 0.2} L${-ship * 0.2} ${ship * 0.75} L${ship * 0.2} ${ship * 0.15}Z`));
    });
    shade(p, p.tall ? 'top' : 'left', '#080611', 0.75, 0.4);
    grain(p, 0.08);
  },
};
