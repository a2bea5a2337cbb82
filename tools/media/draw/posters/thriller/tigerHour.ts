/*
 * Paints a tiger's face looking out through tall grass. The face is described once as a right half
 * and painted twice, the second time mirrored, in units of its own that are scaled to the picture.
 * Within a half the parts are stacked from fur to markings, eye, mouth and whiskers, so their
 * order matters. The grass comes after the face and hides its lower part where blades reach it.
 */
import { glow, grain, ground, makeNoise, shade, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const tigerHour: Poster = {
  title: {
    lines: ['Tiger', 'Hour'],
    font: 'Anton',
    colour: '#fff1d6',
    block: true,
    leading: 0.55,
    tall: { y: 0.83, width: 0.5, height: 0.26 },
    wide: { y: 0.5, width: 0.26 },
  },
  paint(p) {
    ground(p, ['#0b0f10', '#10201a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const y = p.h * (p.tall ? 0.4 : 0.5);
    const size = p.u * (p.tall ? 0.47 : 0.44);
    glow(p, x, y, p.u * 60, '#c8581a', 0.4);
    const both = (draw: () => void) => {
      // A negative horizontal scale mirrors the second half. Each pass has its own layer, so the
      // shift and scale start afresh.
      for (const side of [1, -1]) {
        layer(p, {}, () => {
          g.translate(x, y);
          g.scale(size * side, size);
          draw();
        });
      }
    };
    const part = (colour: string, path: string) => {
      g.fillStyle = colour;
      g.fill(new Path2D(path));
    };
    both(() => {
      // Shapes at the middle start at -1 rather than 0, so the halves overlap and no seam shows.
      // The second pass repaints that strip, which is why nose and mouth reach -1 as well.
      part('#d9641a', 'M-1 -62 C20 -64 34 -60 44 -52 C52 -66 68 -70 78 -62 C86 -52 80 -36 70 -28 C80 -8 80 14 72 30 C62 50 40 72 -1 78Z');
      part('#f28a2e', 'M-1 -62 C16 -63 28 -60 36 -50 C30 -30 20 -10 18 14 L-1 20Z');
      part('#2a120a', 'M52 -52 C58 -58 68 -58 70 -52 C72 -44 66 -38 62 -36 C60 -42 56 -48 52 -52Z');
      part('#fff1d6', 'M10 28 C26 22 40 28 46 38 C38 58 20 72 -1 76 L-1 34Z M24 -26 C36 -34 52 -32 58 -24 C48 -22 36 -20 28 -16Z M74 2 C84 8 84 22 76 30 C72 36 64 42 58 44 C66 32 72 18 74 2Z');
      part('#180b08', 'M-1 -56 L7 -50 L-1 -38Z M10 -58 C18 -54 22 -48 22 -42 C16 -46 8 -48 -1 -30 L-1 -34 C6 -46 12 -50 10 -58Z M26 -58 C36 -52 38 -44 34 -38 C32 -46 30 -52 26 -58Z M80 -22 C68 -18 60 -20 54 -14 C64 -12 74 -12 80 -14Z M81 0 C68 0 60 2 54 8 C64 8 74 10 80 8Z M76 22 C66 18 58 20 52 24 C60 26 68 30 72 30Z M62 44 C54 38 48 38 44 42 C50 46 54 50 56 52Z');
      // The eye is three shapes, dark rim, yellow iris and pupil, each lying on the one before.
      part('#180b08', 'M8 -8 C18 -20 36 -20 44 -10 C36 -2 20 2 10 4Z');
      part('#ffd23f', 'M14 -6 C22 -14 32 -14 39 -9 C32 -4 22 -2 14 -6Z');
      part('#180b08', 'M25 -12.5 C29 -13 30 -4 26 -3.5 C23 -5 23 -11 25 -12.5Z');
      part('#b3472f', 'M-1 20 L15 20 C14 28 8 32 -1 36Z');
      part('#180b08', 'M-1 35 L2 35 L2 46 C10 52 22 50 28 44 C24 56 10 58 -1 50Z');
      g.strokeStyle = '#fff8e8';
      // Line width is scaled too: 0.7 units at 0.47u is about 0.33u.
      g.lineWidth = 0.7;
      for (const [fromY, toX, toY] of [[40, 96, 26], [44, 98, 42], [48, 92, 58]] as const) g.stroke(new Path2D(`M26 ${fromY} Q60 ${fromY - 6} ${toX} ${toY}`));
    });
    const noise = makeNoise(p, 3);
    for (let blade = 0; blade < (p.tall ? 34 : 46); blade += 1) {
      // One blade falls in each equal slice of the width, at a random point within it, so there
      // are no large bare gaps between the roots.
      const across = (blade + p.random()) / (p.tall ? 34 : 46);
      const near = p.random();
      const from = across * p.w;
      // Before the noise factor, a blade is between 0.22 and 0.56 of the picture's height.
      const long = p.h * (0.22 + near * 0.34) * (0.6 + noise(across * 5, 1));
      const lean = (p.random() - 0.5) * p.u * 26;
      g.fillStyle = ['#0a1c15', '#12352a', '#1c4d3a', '#071310'][blade % 4]!;
      g.beginPath();
      // The base spans 4.5u, while the tip may lean up to 13u to either side; two curves join them
      // into a bent, tapering blade.
      g.moveTo(from - p.u * 2, p.h);
      g.quadraticCurveTo(from - p.u, p.h - long * 0.6, from + lean, p.h - long);
      g.quadraticCurveTo(from + p.u * 2.4, p.h - long * 0.5, from + p.u * 2.5, p.h);
      g.fill();
    }
    shade(p, p.tall ? 'bottom' : 'left', '#060d0b', 0.9, 0.42);
    vignette(p, 0.6);
    grain(p, 0.1);
  },
};
