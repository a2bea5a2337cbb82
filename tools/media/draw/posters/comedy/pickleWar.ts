/*
 * Paints two jars of pickle glaring at each other from a shelf. One helper draws a jar in its own
 * units, standing on the shelf line, and is called twice with different brine, contents, lid and
 * gaze. Inside it the order matters: glass, brine, clipped contents, lid, then the face and
 * highlight on top.
 */
import { grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { sunburst } from '../../sunburst';

export const pickleWar: Poster = {
  title: {
    lines: ['The Great', 'Pickle War'],
    font: 'Titan One',
    colour: '#fff8dc',
    leading: 0.7,
    shadow: '#3f2a0a55',
    tall: { y: 0.15, width: 0.82 },
    wide: { y: 0.46, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#2f8f5b', '#1f6f49']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.73);
    sunburst(p, x, p.h * 0.62, 20, '#37a068');
    const shelf = p.h * (p.tall ? 0.84 : 0.87);
    g.fillStyle = '#8a4b22';
    g.fillRect(0, shelf, p.w, p.h);
    g.fillStyle = '#a9622f';
    // A lighter strip over the first 2u gives the shelf a front edge.
    g.fillRect(0, shelf, p.w, p.u * 2);
    const jar = (cx: number, size: number, brine: [string, string], bits: string[], lid: string, brow: number) => {
      layer(p, {}, () => {
        g.translate(cx, shelf);
        // After this the origin is the middle of the jar's base and upward is negative y.
        g.scale(size, size);
        g.fillStyle = '#ffffff55';
        g.fill(new Path2D('M-30 0 C-36 0 -38 -4 -38 -10 L-38 -62 C-38 -74 -28 -78 -28 -86 L28 -86 C28 -78 38 -74 38 -62 L38 -10 C38 -4 36 0 30 0Z'));
        const fill = g.createLinearGradient(0, -70, 0, 0);
        fill.addColorStop(0, brine[0]);
        fill.addColorStop(1, brine[1]);
        g.fillStyle = fill;
        // The brine outline stays 3 units inside the glass at the sides and stops at y -72, below
        // the neck. It is kept as one path because it is both filled and used as the clip.
        const inside = new Path2D('M-28 -3 C-33 -3 -35 -6 -35 -11 L-35 -62 C-35 -66 -33 -69 -31 -72 L31 -72 C33 -69 35 -66 35 -62 L35 -11 C35 -6 33 -3 28 -3Z');
        g.fill(inside);
        g.save();
        g.clip(inside);
        for (let bit = 0; bit < 30; bit += 1) {
          g.fillStyle = bits[bit % bits.length]!;
          g.beginPath();
          // Pieces are centred up to 35 units from the middle, right at the brine's edge, so many
          // would stick out without the clip.
          g.ellipse((p.random() - 0.5) * 70, -6 - p.random() * 62, 4 + p.random() * 8, 3 + p.random() * 4, p.random() * 3, 0, Math.PI * 2);
          g.fill();
        }
        // The lid lies above the brine, so the clip must be gone before it is drawn.
        g.restore();
        g.fillStyle = lid;
        g.beginPath();
        g.roundRect(-33, -100, 66, 17, 5);
        g.fill();
        g.fillStyle = '#00000022';
        g.fillRect(-33, -90, 66, 3);
        for (const side of [-1, 1]) {
          g.fillStyle = '#ffffff';
          g.beginPath();
          g.ellipse(side * 13, -46, 10, 12, 0, 0, Math.PI * 2);
          g.fill();
          g.fillStyle = '#21150c';
          g.beginPath();
          // Despite its name, brow moves the pupils: 1 shifts them 4 units right and -1 left, so
          // the two jars look at each other.
          g.arc(side * 13 + brow * 4, -44, 5, 0, Math.PI * 2);
          g.fill();
          g.strokeStyle = '#21150c';
          g.lineWidth = 4.4;
          g.lineCap = 'round';
          // The inner end is 8 units lower than the outer one, which gives the scowl.
          g.stroke(new Path2D(`M${side * 4} -58 L${side * 24} -66`));
        }
        g.lineWidth = 4;
        // The mouth uses the stroke colour and round cap left by the eye loop. Its middle is
        // higher than its ends, so it frowns.
        g.stroke(new Path2D('M-11 -20 C-4 -27 4 -27 11 -20'));
        g.fillStyle = '#ffffff77';
        g.fillRect(-31, -62, 5, 44);
      });
    };
    const size = p.u * (p.tall ? 0.5 : 0.43);
    // A jar is 76 units wide. On a tall sheet that is 38u with centres 40u apart, leaving a 2u
    // gap; change size and spacing together.
    const apart = p.u * (p.tall ? 20 : 17.5);
    jar(x - apart, size, ['#f7b32b', '#e0701c'], ['#e2511f', '#ffd166', '#c23b16', '#7b9a2e'], '#d7263d', 1);
    jar(x + apart, size, ['#b7d05c', '#6f9a2c'], ['#4d7a24', '#8cb23c', '#d4e78a', '#d7263d'], '#2a6fb0', -1);
    grain(p, 0.13);
  },
};
