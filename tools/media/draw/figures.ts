/*
 * Draws silhouettes in two ways. A person is put together from ellipses, filled paths and thick
 * strokes, in a space where the feet stand at 0 and the top of the head lies near -1. A ready
 * outline from a box of 100 by 100 goes through stamp, which scales, turns and moves it into
 * place; birds scatters one such outline by calling stamp with random sizes and offsets. In both
 * spaces y grows downwards.
 */
import { layer, type Sheet } from './sheet';

interface Person {
  fill: string;
  dress?: 'coat' | 'sari' | 'suit' | 'child';
  walking?: boolean;
  umbrella?: string;
  hat?: boolean;
  bag?: boolean;
  /** -1 looks to the left. */
  facing?: 1 | -1;
}

/** Somebody seen from afar, standing at a point. */
export function person(p: Sheet, x: number, y: number, height: number, look: Person): void {
  const { fill, dress = 'suit', walking, umbrella, hat, bag, facing = 1 } = look;
  layer(p, { fillStyle: fill, strokeStyle: fill, lineCap: 'round', lineJoin: 'round' }, () => {
    const g = p.g;
    g.translate(x, y);
    // Everything after this is in parts of the height, stroke widths included: at height 200 a
    // limb of 0.05 is 10 pixels wide. A facing of -1 mirrors the figure about its standing point.
    g.scale(height * facing, height);
    const head = dress === 'child' ? 0.085 : 0.062;
    const shape = (points: string) => g.fill(new Path2D(points));
    const limb = (wide: number, points: string) => {
      g.lineWidth = wide;
      g.stroke(new Path2D(points));
    };
    g.beginPath();
    // The centre moves down as the head grows, so the crown stays close to -1 for a child and an
    // adult alike.
    g.ellipse(0.005, -1 + head * 1.15, head * 0.88, head * 1.12, 0, 0, Math.PI * 2);
    g.fill();
    limb(0.05, 'M0 -.88 L0 -.8');
    // The skirt reaches the ground, so there are no legs here and walking changes nothing; the arm
    // is drawn in this branch too.
    if (dress === 'sari') {
      g.beginPath();
      g.arc(-0.06, -0.935, 0.036, 0, Math.PI * 2);
      g.fill();
      shape('M-.1 -.8 C-.05 -.84 .06 -.84 .095 -.79 C.1 -.7 .075 -.62 .075 -.56 C.1 -.4 .12 -.15 .13 0 L-.14 0 C-.14 -.2 -.1 -.42 -.085 -.56 C-.08 -.64 -.11 -.72 -.1 -.8Z');
      shape('M-.09 -.8 C-.17 -.62 -.19 -.34 -.2 -.2 L-.1 -.24 L-.04 -.7Z');
      limb(0.035, 'M.085 -.77 C.13 -.68 .12 -.58 .06 -.52');
    } else {
      // The coat flares out and ends lower. At height 100 its hem is 26 pixels above the ground,
      // that of the other figures 46, where the legs begin at 48 and so overlap it.
      const hem = dress === 'coat' ? -0.26 : -0.46;
      const wide = dress === 'coat' ? 0.135 : 0.085;
      shape(`M-.105 -.8 C-.05 -.845 .055 -.845 .105 -.8 C.115 -.7 .085 -.62 .085 -.56 L${wide} ${hem} L${-wide} ${hem} L-.085 -.56 C-.085 -.62 -.115 -.7 -.105 -.8Z`);
      if (walking) {
        limb(0.062, 'M.02 -.48 L.1 -.25 L.13 -.01 M-.02 -.48 L-.05 -.25 L-.16 -.03');
        limb(0.04, 'M.13 -.012 L.175 -.012 M-.16 -.035 L-.13 -.012');
      } else {
        limb(0.066, 'M.042 -.48 L.048 -.02 M-.042 -.48 L-.046 -.02');
        limb(0.036, 'M.05 -.015 L.085 -.015 M-.046 -.015 L-.012 -.015');
      }
      // An umbrella takes precedence over walking: one arm bends up to the handle, and the other
      // is not drawn.
      const arm = umbrella ? 'M.09 -.77 L.14 -.64 L.085 -.6' : walking ? 'M.085 -.77 L.13 -.6 L.175 -.48 M-.085 -.77 L-.14 -.62 L-.13 -.46' : 'M.098 -.77 L.125 -.6 L.118 -.45 M-.098 -.77 L-.125 -.6 L-.118 -.45';
      limb(0.042, arm);
    }
    if (hat) {
      limb(0.02, 'M-.12 -.955 L.125 -.955');
      shape('M-.065 -.955 C-.065 -1.05 .065 -1.05 .065 -.955Z');
    }
    if (bag) {
      g.fillRect(-0.2, -0.46, 0.12, 0.11);
      limb(0.012, 'M-.18 -.46 L-.14 -.5 L-.1 -.46');
    }
    // Comes last, because the fill colour changes here and anything filled afterwards would take
    // the umbrella's colour. The handle still uses the stroke colour of the figure.
    if (umbrella) {
      limb(0.012, 'M.09 -.56 L.09 -1.2');
      g.fillStyle = umbrella;
      shape('M-.28 -1.06 C-.24 -1.32 .4 -1.32 .46 -1.06 C.41 -1.1 .34 -1.1 .29 -1.06 C.22 -1.1 .14 -1.1 .09 -1.06 C.03 -1.1 -.06 -1.1 -.1 -1.06 C-.15 -1.1 -.23 -1.1 -.28 -1.06Z');
    }
  });
}

/**
 * Draws a path that was made in a box of 100 by 100; `x` and `y` are the middle of its bottom edge. Several colours
 * run down the shape, or across it.
 */
export function stamp(p: Sheet, path: string, x: number, y: number, size: number, paint: string | string[] | { across: string[] }, turn = 0, flip: 1 | -1 = 1): void {
  layer(p, {}, () => {
    p.g.translate(x, y);
    p.g.rotate(turn);
    p.g.scale((size / 100) * flip, size / 100);
    // The canvas applies these steps to the path in reverse: this one first puts the bottom
    // middle, 50 and 100, on the origin. Scaling and turning then keep that point fixed on x and
    // y.
    p.g.translate(-50, -100);
    if (typeof paint === 'string') {
      p.g.fillStyle = paint;
    } else {
      const down = Array.isArray(paint);
      const colours = down ? paint : paint.across;
      // The gradient is laid out in box units, so it is scaled and turned with the shape. Across,
      // it runs from 20 to 80, and the end colours fill the rest.
      const fill = down ? p.g.createLinearGradient(0, 0, 0, 100) : p.g.createLinearGradient(20, 0, 80, 0);
      // A list needs two colours or more, as one would divide 0 by 0; three land at 0, 0.5 and 1.
      colours.forEach((colour, at) => fill.addColorStop(at / (colours.length - 1), colour));
      p.g.fillStyle = fill;
    }
    // With evenodd, a loop inside an outline becomes a hole, such as the opening in the cup's
    // handle or the door of the temple.
    p.g.fill(new Path2D(path), 'evenodd');
  });
}

/** Silhouettes in a box of 100 by 100, standing on its bottom edge. */
export const outlines = {
  face: 'M30 100 C32 90 29 80 22 71 C10 57 8 34 18 19 C29 3 54 0 70 10 C79 17 81 27 80 34 C80 37 78 39 79 41 C82 46 86 50 89 54 C90 57 87 59 84 59 C83 61 83 62 84 63 C87 65 87 67 84 68 C87 70 86 73 83 74 C81 75 82 77 83 79 C83 85 76 89 68 87 C63 87 60 89 60 93 L62 100Z',
  camel: 'M5 46 C4 42 9 39 13 41 C16 42 18 45 18 49 C19 57 22 62 27 58 C31 53 33 46 38 42 C41 36 45 34 48 37 C51 40 52 46 55 46 C58 42 61 35 65 36 C70 37 71 46 75 51 C79 56 81 60 81 66 L84 72 L82 73 L79 68 L78 78 L80 99 L76.5 99 L73 80 L71 70 L68 78 L70 99 L66.5 99 L64 78 L63 68 C57 70 48 70 42 68 L41 80 L43 99 L39.5 99 L37 81 L36 70 L33 80 L32 99 L28.5 99 L29 79 L29 68 C23 68 16 66 14 57 C13 52 11 50 8 50 C6 50 5 48 5 46Z',
  elephant: 'M97 52 C96 36 84 27 66 27 C58 27 52 30 47 30 C42 22 30 19 22 26 C15 31 14 40 14 48 C14 60 12 70 9 78 C7 84 3 85 2 81 L0 83 C1 90 9 91 13 84 C17 77 19 69 20 62 C23 66 27 67 31 66 C33 75 33 86 32 99 L44 99 C44 90 45 82 47 77 C54 80 64 80 70 77 C72 84 72 92 71 99 L83 99 C84 90 85 80 88 74 C90 70 91 66 92 62 L95 74 L97 73Z',
  bird: 'M0 44 C14 34 30 36 46 52 C60 34 78 28 100 36 C82 38 66 48 56 62 C52 68 46 68 42 62 C32 50 16 44 0 44Z',
  cat: 'M28 99 C22 84 24 66 34 55 C30 48 29 38 31 26 L41 34 C46 32 54 32 59 34 L69 26 C71 38 70 48 66 55 C76 66 78 84 72 99 C84 97 88 86 86 74 C84 66 90 64 92 70 C96 88 86 100 70 100 L30 100Z',
  boat: 'M2 62 C20 70 80 70 98 60 C92 82 82 92 74 92 L26 92 C16 92 8 80 2 62Z',
  dhow: 'M8 72 C30 79 74 79 95 68 C90 84 82 92 72 93 L30 93 C20 92 12 84 8 72Z M44 70 L46 4 C70 20 84 44 86 64 C72 69 58 71 48 71Z M42 68 L42 26 C32 38 22 54 18 66 C26 69 34 69 42 68Z',
  horse: 'M12 40 C8 36 10 30 16 27 L26 16 L28 22 C36 26 42 34 46 42 C56 46 66 44 74 42 C82 40 88 46 90 54 C94 60 96 70 94 80 C92 74 90 66 87 62 C86 70 88 78 86 84 L88 99 L84 99 L80 84 L76 74 L74 84 L76 99 L72 99 L69 84 L68 72 C60 74 52 74 46 71 L44 82 L46 99 L42 99 L39 84 L38 72 L34 82 L32 99 L28 99 L29 80 L30 66 C26 58 26 50 25 42 C22 44 17 44 12 40Z',
  kite: 'M50 0 L88 40 L50 96 L12 40Z',
  cup: 'M14 40 L74 40 C76 44 75 48 74 52 C88 48 96 58 90 68 C86 75 76 77 67 75 C62 86 54 92 44 92 C28 92 17 76 14 40Z M73 58 C72 63 71 67 69 70 C76 71 83 68 84 63 C85 58 80 56 73 58Z',
  plane: 'M2 58 L38 50 L58 12 L66 12 L58 48 L82 46 L92 32 L97 32 L94 50 L97 68 L92 68 L82 56 L58 54 L66 90 L58 90 L38 58 L2 62 C0 61 0 59 2 58Z',
  microphone: 'M50 0 C66 0 76 12 76 26 L24 26 C24 12 34 0 50 0Z M23 30 L77 30 L76 36 L24 36Z M27 40 L73 40 L58 98 C54 101 46 101 42 98Z',
  lighthouse: 'M42 12 L42 8 C44 3 47 1 50 0 C53 1 56 3 58 8 L58 12 L60 12 L60 15 L58 15 L58 24 L61 24 L61 28 L58 28 L63 100 L37 100 L42 28 L39 28 L39 24 L42 24 L42 15 L40 15 L40 12Z',
  temple: 'M50 0 L51.5 8 C56 12 58 16 58 20 L60 20 C64 32 66 42 67 52 L74 52 L74 46 L76 42 L78 46 L78 52 L86 52 L88 60 L92 60 L92 66 L88 66 L88 94 L94 94 L94 100 L6 100 L6 94 L12 94 L12 66 L8 66 L8 60 L12 60 L14 52 L22 52 L22 46 L24 42 L26 46 L26 52 L33 52 C34 42 36 32 40 20 L42 20 C42 16 44 12 48.5 8Z M44 100 L56 100 L56 76 C54 70 46 70 44 76Z',
} as const;

export function birds(p: Sheet, x: number, y: number, count: number, size: number, fill: string, spread = 14): void {
  for (let at = 0; at < count; at += 1) {
    const own = size * p.u * (0.5 + p.random() * 0.8);
    // With a spread of 14, birds land up to 14 times p.u to either side and 7 times p.u above or
    // below.
    stamp(p, outlines.bird, x + (p.random() - 0.5) * spread * p.u * 2, y + (p.random() - 0.5) * spread * p.u, own, fill, (p.random() - 0.5) * 0.5, p.random() < 0.5 ? 1 : -1);
  }
}
