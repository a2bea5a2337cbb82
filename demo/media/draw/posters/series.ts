/*
 * Pairs the title settings of nine posters with the code that paints their pictures on a canvas.
 * In each poster, title is plain data and paint draws the picture beneath it without drawing the
 * words. The paint methods place things by fractions of p.w and p.h, size them mostly in p.u, and
 * let p.tall choose between an upright and a broad layout. They lay the ground first and the grain
 * last, and work from back to front in between, because later shapes cover earlier ones. The
 * posters share no state, and the record at the end ties each one to its key.
 */
import { outlines, person, stamp } from '../figures';
import { flakes, reflect, ridge } from '../land';
import { disc, faint, glow, grain, ground, ramp, shade, shafts, smoke, stars, vignette } from '../light';
import { layer } from '../sheet';
import { arch } from '../town';
import type { Poster } from './poster';

/**
 * The arches, spokes, platform and rails are all measured from one vanishing point at x and end,
 * so shifting that point moves the whole hall together. The broad layout puts it at 0.7 of the
 * width and darkens the left instead of the bottom.
 */
const ninthPlatform: Poster = {
  title: {
    lines: ['The Ninth', 'Platform'],
    font: 'Playfair Display',
    weight: 600,
    colour: '#ffeccb',
    leading: 0.9,
    tall: { y: 0.87, width: 0.76 },
    wide: { y: 0.5, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#10202b', '#27424d', '#6d7f74', '#e0b071']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const end = p.h * (p.tall ? 0.52 : 0.56);
    glow(p, x, end, p.u * 50, '#ffd692', 0.95);
    // The power curve crowds the arches together as they recede. The first has near 1 and a reach
    // of 70 units; the last has near 1/9 and a reach of about 9, because 62 * 0.111 ** 1.9 is
    // close to 1. Line width and strength fall with near too, so distant arches look thin and
    // pale.
    for (let rib = 0; rib < 9; rib += 1) {
      const near = 1 - rib / 9;
      const reach = p.u * (8 + 62 * near ** 1.9);
      g.strokeStyle = faint('#0c1820', 0.35 + near * 0.65);
      g.lineWidth = p.u * (0.3 + 2.2 * near ** 1.6);
      g.beginPath();
      // Going clockwise from PI to 0 traces the upper half, since y grows downwards. The two
      // strokes that follow start at the ends of this half and carry the arch down as posts.
      g.ellipse(x, end + p.u * 4 * near, reach, reach * 0.92, 0, Math.PI, 0);
      g.stroke();
      for (const side of [-1, 1]) {
        g.beginPath();
        g.moveTo(x + side * reach, end + p.u * 4 * near);
        g.lineTo(x + side * reach, end + reach * 0.62);
        g.stroke();
      }
    }
    // Counting from 1 to 11 leaves out the two level spokes at either end of the half circle.
    // Spoke 6 has a turn of 1.5 * PI and runs straight up, from 8 units above the vanishing point
    // to 70 units above it.
    for (let spoke = 1; spoke < 12; spoke += 1) {
      const turn = Math.PI + (spoke / 12) * Math.PI;
      g.strokeStyle = '#0c182088';
      g.lineWidth = p.u * 0.25;
      g.beginPath();
      g.moveTo(x + Math.cos(turn) * p.u * 9, end + Math.sin(turn) * p.u * 8);
      g.lineTo(x + Math.cos(turn) * p.u * 75, end + Math.sin(turn) * p.u * 70);
      g.stroke();
    }
    // Two four-sided shapes meet along one slanting edge, from x + 2 units at this height to x +
    // 12 units at the bottom. The bright strip drawn later ends on the same edge, so its numbers
    // must change with theirs.
    const floor = end + p.u * 5;
    g.fillStyle = ramp(p, ['#d3a873', '#3f4d4c', '#111d24'], floor, p.h);
    g.beginPath();
    g.moveTo(x - p.u * 9, floor);
    g.lineTo(x + p.u * 2, floor);
    g.lineTo(x + p.u * 12, p.h);
    g.lineTo(x - p.u * 95, p.h);
    g.fill();
    g.fillStyle = '#0b151b';
    g.beginPath();
    g.moveTo(x + p.u * 2, floor);
    g.lineTo(x + p.u * 9, floor);
    g.lineTo(x + p.u * 95, p.h);
    g.lineTo(x + p.u * 12, p.h);
    g.fill();
    g.strokeStyle = '#ffd692';
    // Each pair holds the offset at the bottom of the sheet first and the one at the far end
    // second. Both rails stay inside the dark bed, which spans 2 to 9 units at the far end and 12
    // to 95 at the bottom.
    for (const [near, far] of [[30, 4], [62, 7]] as const) {
      g.lineWidth = p.u * 0.5;
      g.beginPath();
      g.moveTo(x + p.u * far, floor);
      g.lineTo(x + p.u * near, p.h);
      g.stroke();
    }
    g.fillStyle = '#ffe3a8';
    g.beginPath();
    g.moveTo(x + p.u * 1.3, floor);
    g.lineTo(x + p.u * 2, floor);
    g.lineTo(x + p.u * 12, p.h);
    g.lineTo(x + p.u * 8, p.h);
    g.fill();
    const clock = p.h * (p.tall ? 0.2 : 0.23);
    const face = p.u * (p.tall ? 11.5 : 10);
    g.fillStyle = '#0c1820';
    // The rod runs down to the middle of the clock, and the discs drawn afterwards hide its lower
    // end.
    g.fillRect(x - p.u * 0.35, 0, p.u * 0.7, clock);
    glow(p, x, clock, face * 2.4, '#ffe3a8', 0.55);
    disc(p, x, clock, face, '#0c1820');
    disc(p, x, clock, face * 0.87, ['#fff8e2', '#ffdd9c']);
    // Marks start at 0.8 of the face radius and point inwards. Hours 0, 3, 6 and 9 leave no
    // remainder and get the longer, thicker mark, 0.17 of the radius against 0.1.
    for (let hour = 0; hour < 12; hour += 1) {
      layer(p, { fillStyle: '#1b2a33' }, () => {
        g.translate(x, clock);
        g.rotate((hour / 12) * Math.PI * 2);
        g.fillRect(-face * 0.025, -face * 0.8, face * (hour % 3 ? 0.04 : 0.08), face * (hour % 3 ? 0.1 : 0.17));
      });
    }
    // A turn of 0 points to twelve. So -1.57, a quarter turn back, sends the short hand to nine,
    // while 0.02 leaves the long hand almost upright. The factor 1.15 carries each hand slightly
    // past the centre.
    for (const [turn, long, thick] of [[-1.57, 0.5, 0.09], [0.02, 0.7, 0.055]] as const) {
      layer(p, { fillStyle: '#1b2a33' }, () => {
        g.translate(x, clock);
        g.rotate(turn);
        g.fillRect(-face * thick * 0.5, -face * long, face * thick, face * long * 1.15);
      });
    }
    smoke(p, '#f3d3a0', { scale: 2.6, flat: 3, swirl: 1, from: 0.45, to: 0.85, strength: 0.5, top: 0.42, bottom: 0.95 });
    person(p, x - p.u * (p.tall ? 11 : 13), floor + p.u * 14, p.u * 21, { fill: '#0a1217', dress: 'coat', hat: true, bag: true });
    shade(p, p.tall ? 'bottom' : 'left', '#0b141a', 0.92, 0.42);
    vignette(p, 0.45);
    grain(p, 0.1);
  },
};

const thunderAndJasmine: Poster = {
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
    // The bolt is drawn around its own origin, from -60 to 60, so translate places its middle and
    // scale sets its size. At 0.42 units a step it stands about 50 units tall, and at 0.5 it
    // stands 60. Canvas shadows ignore the transform, which is why the blur is given in p.u
    // outside the scale.
    const bolt = new Path2D('M14 -60 L-22 6 L-2 2 L-16 60 L26 -14 L4 -10Z');
    const boltY = p.h * (p.tall ? 0.26 : 0.38);
    glow(p, x, boltY, p.u * 42, '#ffcf5a', 0.75);
    layer(p, { shadowColor: '#ffb52e', shadowBlur: p.u * 4 }, () => {
      g.translate(x, boltY);
      g.scale(p.u * (p.tall ? 0.42 : 0.5), p.u * (p.tall ? 0.42 : 0.5));
      g.fillStyle = '#ffd95a';
      g.fill(bolt);
    });
    // The turns add up: six steps of PI / 3 bring the petals full circle. The gradient is laid out
    // in the turned space, so its colours run from base to tip on each petal. The centre disc goes
    // on last to cover the point where the petals meet.
    const flower = (fx: number, fy: number, size: number, turn: number) => {
      layer(p, {}, () => {
        g.translate(fx, fy);
        g.rotate(turn);
        for (let petal = 0; petal < 6; petal += 1) {
          g.rotate(Math.PI / 3);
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
        disc(p, 0, 0, size * 0.13, '#ffd166');
      });
    };
    // The blade reaches 1.2 times size while its rib stops at size, which keeps the line short of
    // the tip.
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
    // Leaves start between level and level + 0.28 of the height, so in the tall layout they run
    // from 0.78 to 1.06 and some begin below the edge, leaving no bare strip there. The flowers
    // come afterwards and lie on top. The index at % 4 stays within the four colours, which is
    // what the exclamation mark relies on.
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

const harbourUnit: Poster = {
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
    // The crane is drawn 100 steps high with its feet at 0, so size is its height in p.u. A flip
    // of -1 mirrors it and sends the jib left. Line widths are scaled too: 3.4 becomes about 2.1
    // units on the crane of size 62.
    const crane = (cx: number, size: number, colour: string, flip: 1 | -1) => {
      layer(p, { strokeStyle: colour, fillStyle: colour, lineCap: 'round' }, () => {
        g.translate(cx, quay);
        g.scale((size * p.u * flip) / 100, (size * p.u) / 100);
        g.lineWidth = 3.4;
        g.stroke(new Path2D('M-24 0 L-16 -62 M20 0 L14 -62 M-21 -22 L18 -22 M-24 0 L18 -22 M20 0 L-21 -22 M-30 -64 L96 -64 M-30 -58 L96 -58'));
        g.lineWidth = 1.6;
        // Each brace is a V that is 9 wide and 6 deep, linking the two beams at -64 and -58. The
        // fourteenth starts at 87 and ends at 96, exactly where the beams end, so the count, the
        // step and the beam length belong together.
        for (let brace = 0; brace < 14; brace += 1) g.stroke(new Path2D(`M${-30 + brace * 9} -64 l4.5 6 l4.5 -6`));
        g.lineWidth = 2.4;
        g.stroke(new Path2D('M0 -64 L4 -100 M4 -100 L90 -64 M4 -100 L50 -64 M4 -100 L-28 -64'));
        g.fillRect(-12, -60, 22, 13);
        g.lineWidth = 1.2;
        g.stroke(new Path2D('M64 -58 L64 -36 M72 -58 L72 -36'));
        g.fillRect(58, -36, 20, 9);
      });
    };
    // The palest and smallest crane goes first and the darkest and largest last, so the nearest
    // one covers the others.
    crane(x - p.u * (p.tall ? 22 : 26), 36, '#5a5560', 1);
    crane(x + p.u * 33, 42, '#3d4350', -1);
    crane(x - p.u * 5, 62, '#151d2a', 1);
    const boxes = ['#c23b3b', '#d98a2b', '#2f7f86', '#3b4a78', '#7a3d5c', '#c9b08a'];
    for (let column = 0; column < 22; column += 1) {
      // With p.random() between 0 and 1, a stack has one to four boxes. Four is the rare case,
      // since it needs a draw of at least 3 / 3.4, or about 0.88.
      const stack = 1 + Math.floor(p.random() * 3.4);
      for (let row = 0; row < stack; row += 1) {
        const left = column * p.u * 8.4 - p.u * 2;
        g.fillStyle = boxes[Math.floor(p.random() * boxes.length)]!;
        // Boxes are 8 by 3 units on a grid of 8.4 by 3.1, which leaves thin gaps. The bottom row
        // ends 2.9 units below quay, just above the dark band that starts at 3.
        g.fillRect(left, quay - (row + 1) * p.u * 3.1 + p.u * 3, p.u * 8, p.u * 3);
        g.fillStyle = '#00000040';
        for (let rib = 0; rib < 9; rib += 1) g.fillRect(left + rib * p.u * 0.9, quay - (row + 1) * p.u * 3.1 + p.u * 3, p.u * 0.24, p.u * 3);
      }
    }
    g.fillStyle = '#0e1722';
    g.fillRect(0, quay + p.u * 3, p.w, p.u * 1.5);
    // The line is passed as a fraction of the height, hence the division by p.h. It lies 0.1 units
    // above the lower edge of the band, so no gap can open between quay and water.
    reflect(p, (quay + p.u * 4.4) / p.h, '#0e1a28', 0.45, 1.3);
    // The red and blue glows sit 6 units to either side of the boat's middle at x - 10 units.
    // Their order, red on the left and blue on the right, matches the two lamps on its roof.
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

const smallGods: Poster = {
  title: {
    lines: ['Small Gods', 'of the Metro'],
    font: 'Baloo 2',
    weight: 800,
    colour: '#fff0cf',
    leading: 0.9,
    tall: { y: 0.14, width: 0.8 },
    wide: { y: 0.46, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#0d5c63', '#0b3a4a', '#151f38']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const y = p.h * (p.tall ? 0.56 : 0.5);
    // Rays alternate between 40 and 34 units long. Their flat bases lie 22 units out, under the 27
    // unit disc drawn next, so just the tips show. At 44 rays the bases stand about 3.1 units
    // apart and are 2.6 wide, so neighbours do not overlap.
    for (let ray = 0; ray < 44; ray += 1) {
      layer(p, { fillStyle: ray % 2 ? '#f5b942' : '#f2784b' }, () => {
        g.translate(x, y);
        g.rotate((ray / 44) * Math.PI * 2);
        const long = p.u * (ray % 2 ? 40 : 34);
        g.fill(new Path2D(`M${-p.u * 1.3} ${-p.u * 22} L${p.u * 1.3} ${-p.u * 22} L0 ${-long}Z`));
      });
    }
    disc(p, x, y, p.u * 27, '#f5b942');
    disc(p, x, y, p.u * 25.4, '#c4334f');
    disc(p, x, y, p.u * 23, '#16324a');
    // From here on the numbers are steps of 0.34 units around the face's own origin, and that
    // includes the disc radii and line widths. The lower corners come within about 22.6 units of
    // the middle of the 23 unit disc, so a larger scale would push them over its rim.
    layer(p, { lineJoin: 'round' }, () => {
      g.translate(x, y + p.u * 2);
      g.scale(p.u * 0.34, p.u * 0.34);
      g.fillStyle = '#dfe9ec';
      g.fill(new Path2D('M-44 44 L-44 -26 C-44 -46 -30 -54 0 -54 C30 -54 44 -46 44 -26 L44 44Z'));
      g.fillStyle = '#e8413f';
      g.fill(new Path2D('M-44 14 L44 14 L44 30 L-44 30Z M-44 -26 C-44 -46 -30 -54 0 -54 C30 -54 44 -46 44 -26 L44 -22 L-44 -22Z'));
      g.fillStyle = '#14283c';
      g.beginPath();
      g.roundRect(-35, -18, 32, 28, 5);
      g.roundRect(3, -18, 32, 28, 5);
      g.fill();
      for (const side of [-1, 1]) {
        disc(p, side * 19, -4, 8.4, '#fff8e2');
        disc(p, side * 19, -2, 4.4, '#14283c');
        disc(p, side * 32, 37, 5, '#fff3b0');
        g.strokeStyle = '#fff8e2';
        g.lineWidth = 2.6;
        g.stroke(new Path2D(`M${side * 19 - 9} -12.5 q9 -4 18 0`));
      }
      g.fillStyle = '#f5b942';
      g.fill(new Path2D('M0 -46 C4 -40 4 -34 0 -30 C-4 -34 -4 -40 0 -46Z'));
      g.strokeStyle = '#14283c';
      g.lineWidth = 3;
      g.lineCap = 'round';
      g.stroke(new Path2D('M-10 37 Q0 44 10 37'));
      // Dividing by 14 lets the fifteenth bead land on the far end of the arc. The angles run from
      // 0.06 to 0.94 of PI, where the sine is positive, so the string hangs downwards. Bead 7 is
      // the lowest, at 12 + 44 = 56, below the front's edge at 44.
      for (let bead = 0; bead < 15; bead += 1) {
        const turn = Math.PI * (0.06 + (bead / 14) * 0.88);
        disc(p, Math.cos(turn) * 46, 12 + Math.sin(turn) * 44, 6.4, bead % 2 ? '#ff9f1c' : '#ffd23f');
      }
    });
    for (const side of [-1, 1]) {
      // The broad layout keeps one lamp on each side, 31 units out. The tall one adds a second
      // pair at 14 units, set 4 units lower.
      for (let lamp = 0; lamp < (p.tall ? 2 : 1); lamp += 1) {
        const [lx, ly] = [x + side * p.u * (31 - lamp * 17), y + p.u * (33 + lamp * 4)];
        glow(p, lx, ly - p.u * 3, p.u * 9, '#ffb347', 0.9);
        g.fillStyle = '#b5622a';
        g.fill(new Path2D(`M${lx - p.u * 4} ${ly} Q${lx} ${ly + p.u * 5} ${lx + p.u * 4} ${ly}Z`));
        g.fillStyle = '#ffe08a';
        g.fill(new Path2D(`M${lx} ${ly - p.u * 5} C${lx + p.u * 2} ${ly - p.u * 2} ${lx + p.u * 1.4} ${ly} ${lx} ${ly} C${lx - p.u * 1.4} ${ly} ${lx - p.u * 2} ${ly - p.u * 2} ${lx} ${ly - p.u * 5}Z`));
      }
    }
    grain(p, 0.13);
  },
};

const orbitSchool: Poster = {
  title: {
    lines: ['Orbit', 'School'],
    font: 'Titan One',
    colour: '#fff8e0',
    leading: 0.6,
    block: true,
    tall: { y: 0.16, width: 0.6, height: 0.22 },
    wide: { y: 0.5, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#271a63', '#4b2a9a', '#a04bc4']);
    stars(p, 260, 1, '#fff3c9');
    const g = p.g;
    disc(p, p.w * (p.tall ? 0.12 : 0.97), p.h * (p.tall ? 0.42 : 0.16), p.u * 9, ['#ffd166', '#f78154']);
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const floor = p.h * (p.tall ? 0.9 : 0.95);
    g.fillStyle = ramp(p, ['#7ce0c3', '#2a9d8f'], floor - p.u * 20, p.h);
    g.beginPath();
    g.ellipse(x, floor + p.u * 24, p.u * 75, p.u * 34, 0, 0, Math.PI * 2);
    g.fill();
    for (const [dx, dy, r] of [[-30, 2, 5], [26, 1, 6], [2, 6, 4]] as const) {
      g.fillStyle = '#1f7f74';
      g.beginPath();
      g.ellipse(x + dx * p.u, floor + dy * p.u, r * p.u, r * p.u * 0.4, 0, 0, Math.PI * 2);
      g.fill();
    }
    // A pupil is drawn with the feet near 0 and the helmet top at -1.49, then scaled by size, so
    // size 27 stands about 40 units high. dx and dy are offsets in p.u from the ground point. The
    // pack comes first and is wider than the suit, 0.72 against 0.54, so a strip of it shows on
    // each side.
    const pupil = (dx: number, dy: number, size: number, suit: string, dark: string, skin: string, hair: string, turn: number) => {
      layer(p, { lineCap: 'round' }, () => {
        g.translate(x + dx * p.u, floor + dy * p.u);
        g.rotate(turn);
        g.scale(size * p.u, size * p.u);
        g.fillStyle = dark;
        g.beginPath();
        g.roundRect(-0.36, -0.78, 0.72, 0.5, 0.1);
        g.fill();
        g.strokeStyle = suit;
        g.lineWidth = 0.2;
        g.stroke(new Path2D('M-.13 -.3 L-.15 -.08 M.13 -.3 L.15 -.08 M-.2 -.66 L-.42 -.5 M.2 -.66 L.44 -.86'));
        g.fillStyle = suit;
        g.beginPath();
        g.roundRect(-0.27, -0.78, 0.54, 0.56, 0.16);
        g.fill();
        g.fillStyle = '#fff8e0';
        g.beginPath();
        g.roundRect(-0.12, -0.62, 0.24, 0.15, 0.03);
        g.fill();
        disc(p, -0.05, -0.545, 0.032, '#ff6b6b');
        disc(p, 0.05, -0.545, 0.032, '#4ecdc4');
        disc(p, 0, -1.08, 0.41, '#fff8e0');
        disc(p, 0, -1.07, 0.33, '#27305e');
        disc(p, 0, -1.04, 0.25, skin);
        g.fillStyle = hair;
        g.fill(new Path2D('M-.26 -1.04 C-.26 -1.34 .26 -1.34 .26 -1.04 C.18 -1.18 .04 -1.18 -.04 -1.18 C-.14 -1.16 -.2 -1.12 -.26 -1.04Z'));
        for (const side of [-1, 1]) disc(p, side * 0.1, -1.02, 0.034, '#1d1430');
        g.strokeStyle = '#1d1430';
        g.lineWidth = 0.024;
        g.stroke(new Path2D('M-.06 -.93 q.06 .06 .12 0'));
        g.fillStyle = '#ffffff55';
        g.beginPath();
        g.ellipse(-0.17, -1.22, 0.1, 0.04, -0.7, 0, Math.PI * 2);
        g.fill();
      });
    };
    // The outer two lean away from the middle, since a negative turn tips left and a positive one
    // right. The largest comes last and stands in front.
    pupil(-23, 3, 19, '#ff7d6b', '#c9504a', '#d99a6c', '#2a1710', -0.12);
    pupil(23, 3, 20, '#4fc3f7', '#2a86b8', '#f2c39a', '#b5542a', 0.12);
    pupil(0, -2, 27, '#ffc145', '#d9932a', '#a8643e', '#1a1016', 0);
    grain(p, 0.1);
  },
};

const orangery: Poster = {
  title: {
    lines: ['The', 'Orangery'],
    font: 'Cormorant Garamond',
    weight: 600,
    colour: '#fff2d2',
    leading: 0.5,
    tall: { lines: ['The Orangery'], y: 0.12, width: 0.78 },
    wide: { lines: ['The Orangery'], y: 0.5, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#0f2f2c', '#1d5246', '#3f7d5a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const foot = p.h * (p.tall ? 0.88 : 0.92);
    const tall = p.h * (p.tall ? 0.66 : 0.82);
    const wide = tall * (p.tall ? 0.84 : 0.86);
    glow(p, x, foot - tall * 0.5, p.u * 55, '#ffd98a', 0.6);
    layer(p, {}, () => {
      // arch leaves its outline as the current path, which clip takes up, so nothing may begin a
      // new path between the two calls. The bushes, the person and the glazing bars can then
      // overshoot the opening and still be cut to it.
      arch(p, x, foot, wide, tall);
      g.clip();
      g.fillStyle = ramp(p, ['#ffe9b0', '#f7b267', '#d9694a'], foot - tall, foot);
      g.fillRect(0, 0, p.w, p.h);
      disc(p, x + wide * 0.16, foot - tall * 0.52, p.u * 8, '#fff8dc');
      // Leaves scatter at a random angle and distance. The power 0.55 pushes them outwards: a draw
      // of 0.5 gives 0.68 of size, where a plain product would crowd the middle. Fruit stays
      // within 0.9 of size, and the pot comes last to cover the foot of the trunk.
      const bush = (bx: number, by: number, size: number, count: number) => {
        g.fillStyle = '#4a2a1c';
        g.fillRect(bx - p.u * 0.6, by, p.u * 1.2, foot - by);
        for (let at = 0; at < 190; at += 1) {
          const [turn, far] = [p.random() * Math.PI * 2, p.random() ** 0.55 * size];
          g.fillStyle = ['#0f4a3a', '#1f6b4a', '#2f8a55', '#0b3830'][at % 4]!;
          g.beginPath();
          g.ellipse(bx + Math.cos(turn) * far, by + Math.sin(turn) * far * 0.85, p.u * 1.9, p.u * 0.8, p.random() * 3, 0, Math.PI * 2);
          g.fill();
        }
        for (let fruit = 0; fruit < count; fruit += 1) {
          const [turn, far] = [p.random() * Math.PI * 2, p.random() ** 0.6 * size * 0.9];
          disc(p, bx + Math.cos(turn) * far, by + Math.sin(turn) * far * 0.85, p.u * 1.25, ['#ffb52e', '#e8641a']);
        }
        g.fillStyle = '#b3523a';
        g.fill(new Path2D(`M${bx - p.u * 5} ${foot - p.u * 8} L${bx + p.u * 5} ${foot - p.u * 8} L${bx + p.u * 3.8} ${foot} L${bx - p.u * 3.8} ${foot}Z`));
      };
      bush(x - wide * 0.27, foot - tall * 0.36, p.u * 11, 20);
      bush(x + wide * 0.29, foot - tall * 0.3, p.u * 9.5, 16);
      person(p, x, foot, p.u * 20, { fill: '#2a1020', dress: 'sari' });
      g.fillStyle = '#173a33';
      // The bars are drawn after the plants and the person, which places those behind the glass.
      // The middle bar stops after 0.4 of the height, leaving the space above the person open.
      for (const at of [-0.25, 0, 0.25]) g.fillRect(x + at * wide - p.u * 0.35, foot - tall, p.u * 0.7, tall * (at === 0 ? 0.4 : 1));
      for (const at of [0.45, 0.62, 0.78]) g.fillRect(x - wide, foot - tall * at, wide * 2, p.u * 0.6);
    });
    // The frame is stroked outside the clipped layer. Inside it, the outer half of the line would
    // be cut away.
    layer(p, { strokeStyle: '#f0d9a0', lineWidth: p.u * 1.3 }, () => {
      arch(p, x, foot, wide, tall);
      g.stroke();
    });
    g.fillStyle = '#0b2421';
    g.fillRect(0, foot, p.w, p.h);
    for (let leaf = 0; leaf < 46; leaf += 1) {
      // Odd leaves grow from the left edge and turn clockwise, even ones from the right and turn
      // the other way, so both sides point inwards.
      const side = leaf % 2 ? 0 : p.w;
      layer(p, {}, () => {
        g.translate(side + (p.random() - 0.5) * p.u * 8, p.h * (0.45 + p.random() * 0.6));
        g.rotate((leaf % 2 ? 1 : -1) * (0.4 + p.random() * 1.2));
        g.fillStyle = ['#0b2a26', '#123f36', '#1a5445'][leaf % 3]!;
        const long = p.u * (12 + p.random() * 12);
        g.fill(new Path2D(`M0 0 C${long * 0.2} ${-long * 0.3} ${long * 0.16} ${-long * 0.8} 0 ${-long} C${-long * 0.16} ${-long * 0.8} ${-long * 0.2} ${-long * 0.3} 0 0Z`));
      });
    }
    grain(p, 0.11);
  },
};

const tenFloorsUp: Poster = {
  title: {
    lines: ['Ten', 'Floors Up'],
    font: 'Outfit',
    weight: 800,
    colour: '#ffffff',
    leading: 0.6,
    tall: { y: 0.86, width: 0.72 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#ff5d5d', '#ff8a5c']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const wide = p.u * (p.tall ? 46 : 42);
    const top = p.h * (p.tall ? 0.1 : 0.1);
    // In the tall layout the cabin ends at 0.7 of the height and leaves a band below for the
    // title. In the broad one 0.1 + 0.9 reaches the bottom edge, so the floor fill further down
    // falls outside the sheet.
    const tall = p.h * (p.tall ? 0.6 : 0.9);
    g.fillStyle = '#b32d45';
    g.fillRect(x - wide / 2 - p.u * 4, top - p.u * 4, wide + p.u * 8, tall + p.u * 4);
    g.fillStyle = ramp(p, ['#ffe3a8', '#ffc46b'], top, top + tall);
    g.fillRect(x - wide / 2, top, wide, tall);
    g.fillStyle = '#3a1430';
    g.fillRect(x - p.u * 8, top - p.u * 3.4, p.u * 16, p.u * 2.6);
    for (let light = 0; light < 10; light += 1) disc(p, x - p.u * 6.8 + light * p.u * 1.5, top - p.u * 2.1, p.u * 0.5, light < 7 ? '#ffd166' : '#7a3a58');
    const floor = top + tall;
    person(p, x - p.u * 9, floor, p.u * 33, { fill: '#2b2d6e', dress: 'suit', bag: true });
    person(p, x + p.u * 9.5, floor, p.u * 31, { fill: '#c2185b', dress: 'sari', facing: -1 });
    // The doors go over the two people, who therefore stand inside. Each door covers 0.16 of the
    // width, which leaves 0.68 open, and a thin line marks its inner edge.
    for (const side of [-1, 1]) {
      g.fillStyle = side < 0 ? '#d7dde6' : '#c3cbd8';
      const edge = wide * 0.16;
      g.fillRect(side < 0 ? x - wide / 2 : x + wide / 2 - edge, top, edge, tall);
      g.fillStyle = '#8f9bb0';
      g.fillRect(side < 0 ? x - wide / 2 + edge - p.u * 0.5 : x + wide / 2 - edge, top, p.u * 0.5, tall);
    }
    g.fillStyle = '#7d1f38';
    g.fillRect(0, floor, p.w, p.h);
    grain(p, 0.12);
  },
};

const chaiAtFour: Poster = {
  title: {
    lines: ['Chai at', 'Four'],
    font: 'Caveat',
    weight: 700,
    colour: '#fff6e0',
    leading: 0.5,
    tall: { y: 0.16, width: 0.7 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#3f7d6e', '#2b5f57']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const y = p.h * (p.tall ? 0.63 : 0.52);
    const s = p.u * (p.tall ? 0.62 : 0.56);
    disc(p, x, y, s * 62, '#357064');
    // The glass is 80 steps high around its own origin. The tea is inset by about 2 steps on each
    // side so that a rim of glass shows, and the ellipse on top has the same half width of 20.6 as
    // the tea. The grooves narrow from 8 to 5.8 steps apart, in the same proportion as the tea.
    const glass = (dx: number, dy: number, turn: number, tea: string) => {
      layer(p, {}, () => {
        g.translate(x + dx * s, y + dy * s);
        g.rotate(turn);
        g.scale(s, s);
        g.fillStyle = '#0000002a';
        g.beginPath();
        g.ellipse(6, 40, 26, 6, 0, 0, Math.PI * 2);
        g.fill();
        g.fillStyle = '#ffffff44';
        g.fill(new Path2D('M-24 -40 L24 -40 L17 40 L-17 40Z'));
        g.fillStyle = tea;
        g.fill(new Path2D('M-20.6 -24 L20.6 -24 L15 36 L-15 36Z'));
        g.fillStyle = '#f3c99a';
        g.beginPath();
        g.ellipse(0, -24, 20.6, 4.4, 0, 0, Math.PI * 2);
        g.fill();
        g.fillStyle = '#ffffff33';
        for (let groove = -2; groove <= 2; groove += 1) g.fill(new Path2D(`M${groove * 8 - 1.6} -22 L${groove * 8 + 1.6} -22 L${groove * 5.8 + 1} 36 L${groove * 5.8 - 1} 36Z`));
        g.strokeStyle = '#ffffffaa';
        g.lineWidth = 1.6;
        g.beginPath();
        g.ellipse(0, -40, 24, 5, 0, 0, Math.PI * 2);
        g.stroke();
      });
    };
    glass(-25, -2, -0.06, '#c07a45');
    glass(27, 6, 0.05, '#b56c38');
    for (const [dx, dy, turn] of [[0, 50, 0.3], [10, 54, -0.5]] as const) {
      layer(p, {}, () => {
        g.translate(x + dx * s, y + dy * s);
        g.rotate(turn);
        g.scale(s, s);
        g.fillStyle = '#e8b06a';
        g.beginPath();
        g.roundRect(-16, -9, 32, 18, 4);
        g.fill();
        g.fillStyle = '#b5743a';
        for (let hole = 0; hole < 8; hole += 1) disc(p, -10.5 + (hole % 4) * 7, -3.4 + Math.floor(hole / 4) * 7, 1.1, '#a8642c');
      });
    }
    layer(p, { strokeStyle: '#ffffff77', lineWidth: p.u * 0.9, lineCap: 'round' }, () => {
      // These paths are written in sheet positions, so s is multiplied in by hand and the line
      // width stays in p.u. Each wisp ends right above its start, and the pairs stand 5 steps to
      // either side of their glass and bend towards each other.
      for (const [dx, sway] of [[-30, 8], [-20, -8], [22, 8], [32, -8]] as const) g.stroke(new Path2D(`M${x + dx * s} ${y - 46 * s} q${sway * s} ${-12 * s} 0 ${-22 * s}`));
    });
    grain(p, 0.14);
  },
};

const varkala: Poster = {
  title: {
    lines: ['Sunrise from', 'Varkala'],
    font: 'Josefin Sans',
    weight: 600,
    colour: '#fff7e8',
    leading: 0.9,
    tall: { y: 0.17, width: 0.72 },
    wide: { y: 0.4, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#355c8a', '#c98aa0', '#ffb27a', '#ffe0a0']);
    const x = p.w * (p.tall ? 0.5 : 0.66);
    const line = 0.62;
    // The sun's centre is 4 units above the waterline and its radius is 10, so 6 units of it fall
    // below the line before reflect is called there.
    disc(p, x, p.h * line - p.u * 4, p.u * 10, '#fff6d0');
    glow(p, x, p.h * line - p.u * 4, p.u * 55, '#ffe6a8', 0.9);
    smoke(p, '#fff0dc', { scale: 2.4, flat: 5, from: 0.5, to: 0.8, strength: 0.6, bottom: 0.6 });
    reflect(p, line, '#3a6a90', 0.25, 1.3);
    shafts(p, x, p.h * 0.58, 0.55, 0.95, 9, '#fff1c0', 0.25);
    const g = p.g;
    g.fillStyle = ramp(p, ['#a8452c', '#4a1f24'], p.h * 0.4, p.h);
    g.beginPath();
    g.moveTo(p.w, p.h * 0.42);
    // The power 1.7 makes the cliff steep at the top and lets it spread further down. Halfway its
    // edge is near 0.91 of the width, and at step 20 it reaches 0.7. The random shift of up to one
    // unit either way roughens the rock.
    for (let step = 0; step <= 20; step += 1) {
      const part = step / 20;
      g.lineTo(p.w * (1 - 0.3 * part ** 1.7) + (p.random() - 0.5) * p.u * 2, p.h * (0.42 + part * 0.5));
    }
    g.lineTo(p.w * 0.6, p.h);
    g.lineTo(p.w, p.h);
    g.fill();
    stamp(p, outlines.boat, p.w * 0.34, p.h * 0.76, p.u * 14, '#2a2438');
    person(p, p.w * 0.335, p.h * 0.735, p.u * 9, { fill: '#2a2438', dress: 'suit', hat: true });
    ridge(p, { base: 1.06, height: 0.08, fill: ['#2a2438', '#1a1626'], peaks: 2 });
    grain(p, 0.1);
  },
};

/**
 * Keys are written by hand and need not match the constant names, as the last entry shows. Looking
 * up a key that is not listed gives undefined.
 */
export const series: Record<string, Poster> = {
  'the-ninth-platform': ninthPlatform,
  'thunder-and-jasmine': thunderAndJasmine,
  'harbour-unit': harbourUnit,
  'small-gods-of-the-metro': smallGods,
  'orbit-school': orbitSchool,
  'the-orangery': orangery,
  'ten-floors-up': tenFloorsUp,
  'chai-at-four': chaiAtFour,
  'sunrise-from-varkala': varkala,
};
