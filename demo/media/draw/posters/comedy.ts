/*
 * Paints eight comedy film posters with canvas shapes and pairs each with the settings for its
 * title lettering. Each paint function works from back to front on the sheet it is given: the
 * ground comes first, the scene is built up over it, and the grain goes on last, so the order of
 * statements decides what hides what. Positions are taken as shares of the sheet's width and
 * height and sizes from its unit `p.u`, with `p.tall` choosing between two layouts. Three of the
 * posters also draw on the sheet's `random`, so adding or moving a call there changes the details
 * painted after it. The table at the end is the one export, and ties each poster to its key.
 */
import { outlines, stamp } from '../figures';
import { flakes } from '../land';
import { disc, faint, glow, grain, ground, ramp, shafts } from '../light';
import { layer, type Sheet } from '../sheet';
import { skyline } from '../town';
import type { Poster } from './poster';

/** Rays that fill the picture from one point, in turn dark and light. */
function sunburst(p: Sheet, x: number, y: number, rays: number, colour: string): void {
  p.g.fillStyle = colour;
  for (let at = 0; at < rays; at += 1) {
    // One ray and one gap share each step, and the ray takes half. With 18 rays a step is 20
    // degrees, so ray 1 runs from 20 to 30 degrees and the ground shows from 30 to 40.
    const from = (at / rays) * Math.PI * 2;
    const to = from + Math.PI / rays;
    p.g.beginPath();
    p.g.moveTo(x, y);
    // The far ends lie at twice the sheet's width from the centre, so they stay out of sight as
    // long as no corner is farther away than about that. The path needs no closing line, because a
    // fill closes it.
    p.g.lineTo(x + Math.cos(from) * p.w * 2, y + Math.sin(from) * p.w * 2);
    p.g.lineTo(x + Math.cos(to) * p.w * 2, y + Math.sin(to) * p.w * 2);
    p.g.fill();
  }
}

/** Printed dots that grow towards one corner. */
function dots(p: Sheet, colour: string, size: number, strength: (across: number, down: number) => number): void {
  p.g.fillStyle = colour;
  // The size must be above zero: with a gap of 0 neither loop would ever reach its limit.
  const gap = p.u * size;
  // Rows sit 0.86 of a gap apart and odd rows move half a gap sideways, which leaves each dot
  // about one gap from all its neighbours. The extra gap in both limits lets dots run over the
  // right and bottom edges.
  for (let row = 0; row * gap * 0.86 < p.h + gap; row += 1) {
    for (let column = 0; column * gap < p.w + gap; column += 1) {
      const x = column * gap + (row % 2) * gap * 0.5;
      const y = row * gap * 0.86;
      // The strength is held between 0 and 1, so callers may return values outside that range and
      // `arc` is not handed a negative radius. At full strength the radius is 0.62 of a gap,
      // enough for neighbouring dots to overlap into solid colour.
      const radius = gap * 0.62 * Math.min(1, Math.max(0, strength(x / p.w, y / p.h)));
      // Dots this small would be barely visible, so they are not drawn at all.
      if (radius < 0.4) continue;
      p.g.beginPath();
      p.g.arc(x, y, radius, 0, Math.PI * 2);
      p.g.fill();
    }
  }
}

const twoSpoons: Poster = {
  title: {
    lines: ['Two Spoons', 'of Sugar'],
    font: 'Grand Hotel',
    colour: '#fff4de',
    leading: 0.5,
    tall: { y: 0.16, width: 0.8 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#c6503a', '#a9382f']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.47 : 0.69);
    // The line where the table begins. The cup, saucer, steam and sugar are all placed from it, so
    // moving it moves the whole setting.
    const foot = p.h * (p.tall ? 0.83 : 0.86);
    const size = p.u * (p.tall ? 50 : 46);
    disc(p, x, foot - size * 0.36, size * 0.72, '#d96f4c');
    g.fillStyle = '#f2c59a';
    g.fillRect(0, foot, p.w, p.h);
    layer(p, { globalAlpha: 0.4 }, () => {
      g.fillStyle = '#e2a877';
      // The stripes start every 1/26 of the width and are 1/52 wide, so half of the table stays
      // bare between them.
      for (let at = 0; at < 26; at += 1) g.fillRect((at / 26) * p.w, foot, p.w / 52, p.h);
    });
    layer(p, { strokeStyle: '#fff4de', lineWidth: p.u * 1.5, lineCap: 'round', globalAlpha: 0.9 }, () => {
      const top = foot - size * 0.66;
      // Path numbers below are hundredths of the cup's size, measured from `x` and `top`.
      const s = size / 100;
      g.stroke(new Path2D(`M${x - 20 * s} ${top} C${x - 34 * s} ${top - 18 * s} ${x - 6 * s} ${top - 26 * s} ${x - 18 * s} ${top - 46 * s}`));
      g.stroke(new Path2D(`M${x + 8 * s} ${top} C${x + 22 * s} ${top - 18 * s} ${x - 6 * s} ${top - 26 * s} ${x + 6 * s} ${top - 46 * s}`));
      g.fillStyle = '#ffd98e';
      // The lowercase curves are relative, so only the starting point has to be placed. Their end
      // points, (-17, 8), (17, 16), (17, -16) and (-17, -8), add up to zero and bring the heart
      // back to its upper notch.
      g.fill(new Path2D(`M${x - 6 * s} ${top - 44 * s} c${-6 * s} ${-11 * s} ${-22 * s} ${-5 * s} ${-17 * s} ${8 * s} c${3 * s} ${7 * s} ${11 * s} ${11 * s} ${17 * s} ${16 * s} c${6 * s} ${-5 * s} ${14 * s} ${-9 * s} ${17 * s} ${-16 * s} c${5 * s} ${-13 * s} ${-11 * s} ${-19 * s} ${-17 * s} ${-8 * s}Z`));
    });
    g.fillStyle = '#7d211f';
    g.beginPath();
    // The dark ellipse is a little wider and lower than the pale one drawn over it, so only a thin
    // edge shows under the saucer. Both must come before the cup that stands on them.
    g.ellipse(x - size * 0.06, foot + size * 0.02, size * 0.56, size * 0.075, 0, 0, Math.PI * 2);
    g.fill();
    g.fillStyle = '#fff4de';
    g.beginPath();
    g.ellipse(x - size * 0.06, foot - size * 0.01, size * 0.54, size * 0.065, 0, 0, Math.PI * 2);
    g.fill();
    stamp(p, outlines.cup, x, foot + size * 0.055, size, { across: ['#ffffff', '#fffaf0', '#f5dfc4', '#e0b795'] });
    g.fillStyle = '#8a4a26';
    g.beginPath();
    // Painted after the cup so that the drink lies on top of it.
    g.ellipse(x - size * 0.06, foot - size * 0.545, size * 0.3, size * 0.04, 0, 0, Math.PI * 2);
    g.fill();
    // Eighteen dots in three rows of six. Dot 7 falls in column 1 of row 1, at 0.2 of the size
    // left of `x` and 0.33 above the foot. As a row has an even count, each column keeps one
    // colour.
    for (let petal = 0; petal < 18; petal += 1) disc(p, x - size * 0.3 + (petal % 6) * size * 0.1, foot - size * (0.42 - Math.floor(petal / 6) * 0.09), p.u * 0.8, petal % 2 ? '#d94f3a' : '#2c7a6b');
    for (const [dx, dy, turn] of [[0.48, -0.05, 0.5], [0.56, -0.1, 0.2]] as const) {
      layer(p, {}, () => {
        // The origin moves to the middle of the sugar cube before the turn, so the cube spins in
        // place. The darker strip ends at the same right edge, 0.045 of the size from the middle,
        // and turns with it.
        g.translate(x + size * dx, foot + size * (dy + 0.07));
        g.rotate(turn);
        g.fillStyle = '#ffffff';
        g.fillRect(-size * 0.045, -size * 0.045, size * 0.09, size * 0.09);
        g.fillStyle = '#ead3bb';
        g.fillRect(size * 0.01, -size * 0.045, size * 0.035, size * 0.09);
      });
    }
    grain(p, 0.12);
  },
};

const laughTrackBombay: Poster = {
  title: {
    lines: ['Laugh', 'Track', 'Bombay'],
    font: 'Bungee',
    colour: '#17120f',
    block: true,
    leading: 0.6,
    tall: { y: 0.24, width: 0.82, height: 0.36 },
    wide: { y: 0.5, width: 0.34, height: 0.62 },
  },
  paint(p) {
    ground(p, '#ffc928');
    const x = p.w * (p.tall ? 0.5 : 0.74);
    sunburst(p, x, p.h * (p.tall ? 0.72 : 0.46), 18, '#ffb81c');
    // The dots grow downwards on a tall sheet and to the right on a wide one, with a sine that
    // makes the front wavy. On a tall sheet, halfway down gives 0.675 - 0.42 = 0.255 before the
    // wave; above roughly a third of the way down the value is negative and no dots appear.
    dots(p, '#f0441f', 2.6, (across, down) => (p.tall ? down * 1.35 - 0.42 : across * 1.2 - 0.42) + 0.1 * Math.sin(across * 9));
    const size = p.u * (p.tall ? 50 : 60);
    const foot = p.h * (p.tall ? 1.03 : 1.02);
    layer(p, {}, () => {
      // The origin becomes the foot of the microphone, just below the sheet's bottom edge, and the
      // tilt turns everything about that point. What follows in this layer uses those tilted axes.
      p.g.translate(x + p.u, foot);
      p.g.rotate(0.22);
      // The dark copy is set off by 1.4 units both ways and goes first, leaving a hard shadow
      // beside the pale one.
      stamp(p, outlines.microphone, p.u * 1.4, p.u * 1.4, size, '#17120f');
      stamp(p, outlines.microphone, 0, 0, size, '#fff7e6');
      p.g.save();
      const head = new Path2D();
      // The head is drawn in a 100-unit box. The matrix puts x 50 on the centre line and y 0 at
      // the top, `-size`, so its lower edge at y 26 lands at -0.74 of the size, where the mesh
      // lines end. Scaling the path and not the context leaves the line width below untouched.
      head.addPath(new Path2D('M50 0 C66 0 76 12 76 26 L24 26 C24 12 34 0 50 0Z'), new DOMMatrix([size / 100, 0, 0, size / 100, -size / 2, -size]));
      p.g.fillStyle = '#17120f';
      p.g.fill(head);
      // The mesh is drawn wider than the head and cut to its outline. The matching restore lifts
      // this clip again.
      p.g.clip(head);
      p.g.strokeStyle = '#fff7e6';
      p.g.lineWidth = p.u * 0.34;
      // Each pass adds two strokes that slope opposite ways around the same centre, and together
      // the passes weave a diamond mesh.
      for (let line = -12; line < 14; line += 1) {
        p.g.beginPath();
        p.g.moveTo(line * p.u * 1.9 - size * 0.2, -size);
        p.g.lineTo(line * p.u * 1.9 + size * 0.06, -size * 0.74);
        p.g.moveTo(line * p.u * 1.9 + size * 0.2, -size);
        p.g.lineTo(line * p.u * 1.9 - size * 0.06, -size * 0.74);
        p.g.stroke();
      }
      p.g.restore();
    });
    grain(p, 0.16);
  },
};

const dilliDisco: Poster = {
  title: {
    lines: ['Dilli', 'Disco'],
    font: 'Monoton',
    colour: '#fff0c9',
    leading: 1,
    tall: { y: 0.82, width: 0.8 },
    wide: { y: 0.5, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#2a0a4a', '#7a1273', '#e0356f']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.37 : 0.44);
    const size = p.u * (p.tall ? 28 : 25);
    // Each beam is given a range 0.16 long, and the five do not overlap: 0.02 to 0.18, then 0.2 to
    // 0.36, and so on. They share the ball's centre, so the ball has to be painted after them, as
    // does the cord below.
    for (const [from, colour] of [[0.02, '#ff5fa2'], [0.2, '#ffd166'], [0.42, '#6ee7ff'], [0.6, '#ff8a5c'], [0.8, '#c77dff']] as const) shafts(p, x, y, from, from + 0.16, 3, colour, 0.65);
    g.fillStyle = '#170429';
    g.fillRect(x - p.u * 0.25, 0, p.u * 0.5, y);
    layer(p, {}, () => {
      g.beginPath();
      g.arc(x, y, size, 0, Math.PI * 2);
      g.clip();
      g.fillStyle = '#1c0936';
      // This dark base shows through the gaps between tiles and through the fainter tiles.
      g.fillRect(x - size, y - size, size * 2, size * 2);
      const rows = 17;
      for (let row = 0; row < rows; row += 1) {
        // Rows are bands of latitude from -90 to 90 degrees. Canvas y grows downwards, so the
        // negative end is the top of the ball.
        const top = -Math.PI / 2 + (row / rows) * Math.PI;
        const bottom = -Math.PI / 2 + ((row + 1) / rows) * Math.PI;
        // The tile count for a full turn shrinks with the band's girth, which keeps tiles of
        // similar width. The middle row gets 34, of which 17 face the viewer; the top row works
        // out at 3 and is raised to 5.
        const around = Math.max(5, Math.round(34 * Math.cos((top + bottom) / 2)));
        for (let tile = 0; tile < around / 2; tile += 1) {
          const from = -Math.PI / 2 + (tile / (around / 2)) * Math.PI;
          const to = -Math.PI / 2 + ((tile + 1) / (around / 2)) * Math.PI;
          // Projects a point on the sphere straight onto the sheet. The cosine narrows the rows
          // near the poles, and the sine crowds the tiles towards the rim, which makes the flat
          // disc look round.
          const point = (turn: number, rise: number): [number, number] => [x + size * Math.sin(turn) * Math.cos(rise), y + size * Math.sin(rise)];
          // Brightest where the turn is near -0.7 and the rise near -0.8, that is, up and to the
          // left. Values below zero are cut off, so the opacity two lines down stays between 0.22
          // and 1.
          const light = Math.max(0, Math.cos(from + 0.7) * 0.5 + Math.cos(top + 0.8) * 0.5);
          // A white tile uses one random number and a coloured one uses two, so changing the 0.16
          // also shifts the later picks. The index relies on `random` staying below 1.
          g.fillStyle = p.random() < 0.16 ? '#ffffff' : ['#ffd7ef', '#ff9fd0', '#ffe2a0', '#a6e9ff', '#c9a2ff', '#7e4fc2'][Math.floor(p.random() * 6)]!;
          g.globalAlpha = 0.22 + light * 0.78;
          g.beginPath();
          // Corners are pulled in by 0.02 radians on each side, which leaves the dark seams.
          g.moveTo(...point(from + 0.02, top + 0.02));
          g.lineTo(...point(to - 0.02, top + 0.02));
          g.lineTo(...point(to - 0.02, bottom - 0.02));
          g.lineTo(...point(from + 0.02, bottom - 0.02));
          g.fill();
        }
      }
      g.globalAlpha = 1;
    });
    for (const [dx, dy, reach] of [[-0.45, -0.5, 9], [0.35, -0.2, 5], [-0.1, 0.35, 4]] as const) {
      glow(p, x + dx * size, y + dy * size, reach * p.u, '#ffffff', 1);
      layer(p, { fillStyle: '#ffffff' }, () => {
        g.translate(x + dx * size, y + dy * size);
        const s = reach * p.u;
        // A four-pointed star: the tips reach out to `s`, while the points between them sit only
        // 0.06 of it from each axis, which makes the arms needle-thin.
        g.fill(new Path2D(`M0 ${-s} L${s * 0.06} ${-s * 0.06} L${s} 0 L${s * 0.06} ${s * 0.06} L0 ${s} L${-s * 0.06} ${s * 0.06} L${-s} 0 L${-s * 0.06} ${-s * 0.06}Z`));
      });
    }
    skyline(p, { base: 1.01, low: 0.05, high: 0.13, fill: '#1c0632', windows: ['#ffd166', '#ff8ac0'], lit: 0.22, wide: 7, domes: true });
    flakes(p, ['#ffd166', '#6ee7ff', '#ff8ac0', '#ffffff'], 80, 0.32);
    grain(p, 0.1);
  },
};

const weddingTailor: Poster = {
  title: {
    lines: ['The Wedding', 'Tailor'],
    font: 'Yeseva One',
    colour: '#ffe7b8',
    leading: 0.9,
    tall: { y: 0.2, width: 0.78 },
    wide: { y: 0.5, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#7b1033', '#a3173c']);
    const g = p.g;
    const paisley = (x: number, y: number, size: number, turn: number, flip: 1 | -1) => {
      layer(p, {}, () => {
        g.translate(x, y);
        g.rotate(turn);
        // The motif is drawn in a space about one unit high; a flip of -1 mirrors it left to
        // right.
        g.scale(size * flip, size);
        // The same shape is laid over itself at four scales, largest first, or the smaller ones
        // would be hidden. Each has its own layer so that the scales do not multiply.
        for (const [grow, colour] of [[1, '#c8393f'], [0.78, '#e8a13f'], [0.58, '#7b1033'], [0.36, '#f6d58a']] as const) {
          layer(p, { fillStyle: colour }, () => {
            g.scale(grow, grow);
            g.fill(new Path2D('M0 1 C-.75 1 -.95 .2 -.55 -.3 C-.2 -.75 .3 -.8 .45 -1.25 C.95 -.7 .95 .95 0 1Z'));
          });
        }
      });
    };
    layer(p, { globalAlpha: 0.42 }, () => {
      for (let row = 0; row < 9; row += 1) {
        // Odd rows shift by half a column, 7.5 units, and lean by 0.3 where even rows lean by
        // -0.3. Neighbouring columns mirror each other.
        for (let column = 0; column < 11; column += 1) paisley(column * p.u * 15 + (row % 2) * p.u * 7.5, row * p.u * 16, p.u * 4.6, (row % 2) * 0.6 - 0.3, column % 2 ? 1 : -1);
      }
    });
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.64 : 0.52);
    // A scale factor and not a length: on a tall sheet the outer disc has a radius of 33 * 1.02 =
    // 33.66 units. The thread uses the same scale and so keeps its place on the disc.
    const size = p.u * (p.tall ? 1.02 : 0.96);
    disc(p, x, y, size * 33, '#5d0a27');
    disc(p, x, y, size * 31.5, '#fbe8c6');
    layer(p, {}, () => {
      g.translate(x, y);
      g.rotate(0.6);
      g.scale(size * 0.55, size * 0.55);
      // Gradient coordinates follow the transform in force when the fill happens, so this one
      // gradient runs across each blade at that blade's own angle.
      const steel = g.createLinearGradient(-10, 0, 10, 0);
      steel.addColorStop(0, '#8fa2a8');
      steel.addColorStop(0.5, '#f3fbfc');
      steel.addColorStop(1, '#6d8087');
      for (const side of [-1, 1]) {
        layer(p, {}, () => {
          // Both halves turn about the origin, which is the pivot. For side 1 the blade leans
          // right and its handle swings left, and the handle's offset of `side * -3` spreads the
          // two loops further apart.
          g.rotate(side * 0.26);
          g.fillStyle = steel;
          g.fill(new Path2D('M-4 6 L4 6 L5 -6 L1 -48 L-4 -6Z'));
          g.strokeStyle = '#b5122f';
          g.lineWidth = 5.4;
          g.beginPath();
          g.ellipse(side * -3, 30, 9.5, 15, side * 0.12, 0, Math.PI * 2);
          g.stroke();
          g.fillStyle = '#b5122f';
          g.fillRect(-3.4, 4, 6.8, 13);
        });
      }
    });
    // Covers the crossing of the blades. It is placed in sheet coordinates, which works because
    // the scissors' origin was moved to this same `x` and `y`.
    disc(p, x, y, size * 1.5, '#e8a13f');
    layer(p, { strokeStyle: '#e8a13f', lineWidth: p.u * 0.5, lineCap: 'round' }, () => {
      const s = size;
      // The `S` mirrors the last control point, so the thread passes through the joint without a
      // kink. The short stroke after it starts at the same point, 24 left and 12 down, so the two
      // must be moved together.
      g.stroke(new Path2D(`M${x - 24 * s} ${y + 12 * s} C${x - 8 * s} ${y + 32 * s} ${x - 2 * s} ${y - 4 * s} ${x + 10 * s} ${y + 14 * s} S${x + 22 * s} ${y - 4 * s} ${x + 25 * s} ${y - 9 * s}`));
      g.stroke(new Path2D(`M${x - 24 * s} ${y + 12 * s} l${-5 * s} ${-9 * s}`));
    });
    grain(p, 0.13);
  },
};

const wrongNumber: Poster = {
  title: {
    lines: ['Wrong', 'Number,', 'Please'],
    font: 'Righteous',
    colour: '#10403c',
    leading: 0.8,
    tall: { y: 0.21, x: 0.1, align: 'left', width: 0.62 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, '#bfe3d0');
    const g = p.g;
    for (let stripe = 0; stripe < 5; stripe += 1) {
      g.strokeStyle = ['#f4a259', '#f4d35e', '#ee6352', '#10706a', '#0b4f4a'][stripe]!;
      g.lineWidth = p.u * 5;
      g.beginPath();
      // Each radius is 5 units less than the last, the same as the line width, so the bands touch
      // without a gap: 64, 59, 54, 49 and 44 on a tall sheet. The angles cover the quarter turn
      // from left to top.
      g.arc(p.w * (p.tall ? 1 : 0.98), p.h * (p.tall ? 1.02 : 1.05), p.u * ((p.tall ? 64 : 62) - stripe * 5), Math.PI, Math.PI * 1.5);
      g.stroke();
    }
    const x = p.w * (p.tall ? 0.55 : 0.72);
    const y = p.h * (p.tall ? 0.74 : 0.62);
    const s = p.u * (p.tall ? 0.56 : 0.48);
    layer(p, { lineJoin: 'round', lineCap: 'round' }, () => {
      g.translate(x, y);
      g.scale(s, s);
      // The shadow has a layer to itself so that its low opacity does not reach the telephone.
      layer(p, { globalAlpha: 0.25 }, () => {
        g.fillStyle = '#062b28';
        g.beginPath();
        g.ellipse(4, 43, 62, 8, 0, 0, Math.PI * 2);
        g.fill();
      });
      g.strokeStyle = '#0b4f4a';
      // Line widths are scaled too: 3 here comes to 3 * 0.56 = 1.68 units on a tall sheet. The
      // cord goes first so that the body and the handset cover its ends.
      g.lineWidth = 3;
      g.stroke(new Path2D('M-44 -34 C-78 -30 -80 0 -66 4 S-76 20 -62 22 S-70 36 -54 38'));
      g.fillStyle = '#e63f3f';
      g.fill(new Path2D('M-30 -28 L30 -28 C36 -28 38 -22 40 -16 L54 36 C56 42 52 44 48 44 L-48 44 C-52 44 -56 42 -54 36 L-40 -16 C-38 -22 -36 -28 -30 -28Z'));
      g.fillStyle = '#c62b33';
      // The shaded side repeats the right-hand curve of the body's path, so a change to one
      // outline must be made in the other.
      g.fill(new Path2D('M30 -28 C36 -28 38 -22 40 -16 L54 36 C56 42 52 44 48 44 L30 44Z'));
      g.fillStyle = '#a31f2b';
      g.fill(new Path2D('M-26 -38 L-16 -38 L-14 -26 L-28 -26Z M16 -38 L26 -38 L28 -26 L14 -26Z'));
      g.fillStyle = '#f2544e';
      g.fill(new Path2D('M-62 -30 C-66 -52 -46 -60 -36 -58 C-12 -62 12 -62 36 -58 C46 -60 66 -52 62 -30 C60 -24 40 -24 38 -32 C36 -40 30 -42 20 -42 L-20 -42 C-30 -42 -36 -40 -38 -32 C-40 -24 -60 -24 -62 -30Z'));
      disc(p, 0, 8, 27, '#fff6e3');
      disc(p, 0, 8, 24.5, '#f4d35e');
      for (let hole = 0; hole < 10; hole += 1) {
        // Ten holes 0.52 radians apart run from 0.9 to 5.58, leaving a wider gap at the right of
        // the dial. Their centres are about 9 apart and their radius is 4, so they do not touch.
        const turn = 0.9 + hole * 0.52;
        disc(p, Math.cos(turn) * 17.5, 8 + Math.sin(turn) * 17.5, 4, '#7a3b1c');
      }
      disc(p, 0, 8, 9, '#fff6e3');
      g.fillStyle = '#e63f3f';
      g.fill(new Path2D('M0 13.5 C-7 8.5 -6 3 -2.6 3 C-1 3 0 4.6 0 4.6 C0 4.6 1 3 2.6 3 C6 3 7 8.5 0 13.5Z'));
    });
    grain(p, 0.14);
  },
};

const pickleWar: Poster = {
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
    // The shelf's top edge is y 0 for both jars, and their own coordinates go up from it as
    // negative numbers.
    const shelf = p.h * (p.tall ? 0.84 : 0.87);
    g.fillStyle = '#8a4b22';
    g.fillRect(0, shelf, p.w, p.h);
    g.fillStyle = '#a9622f';
    g.fillRect(0, shelf, p.w, p.u * 2);
    // The jar is drawn in its own units and then scaled. `brine` holds the top and bottom colours
    // of the filling, `bits` must not be empty because its colours are used in rotation, and
    // `brow` moves the pupils sideways, not the eyebrows.
    const jar = (cx: number, size: number, brine: [string, string], bits: string[], lid: string, brow: number) => {
      layer(p, {}, () => {
        g.translate(cx, shelf);
        g.scale(size, size);
        g.fillStyle = '#ffffff55';
        g.fill(new Path2D('M-30 0 C-36 0 -38 -4 -38 -10 L-38 -62 C-38 -74 -28 -78 -28 -86 L28 -86 C28 -78 38 -74 38 -62 L38 -10 C38 -4 36 0 30 0Z'));
        const fill = g.createLinearGradient(0, -70, 0, 0);
        fill.addColorStop(0, brine[0]);
        fill.addColorStop(1, brine[1]);
        g.fillStyle = fill;
        const inside = new Path2D('M-28 -3 C-33 -3 -35 -6 -35 -11 L-35 -62 C-35 -66 -33 -69 -31 -72 L31 -72 C33 -69 35 -66 35 -62 L35 -11 C35 -6 33 -3 28 -3Z');
        g.fill(inside);
        g.save();
        // Pieces near the side of the jar would stick out through the glass, so they are cut to
        // the same path that was filled with brine.
        g.clip(inside);
        for (let bit = 0; bit < 30; bit += 1) {
          g.fillStyle = bits[bit % bits.length]!;
          g.beginPath();
          // Each piece takes five random numbers, 150 for a jar, so the second jar's contents
          // depend on the first having been drawn before it.
          g.ellipse((p.random() - 0.5) * 70, -6 - p.random() * 62, 4 + p.random() * 8, 3 + p.random() * 4, p.random() * 3, 0, Math.PI * 2);
          g.fill();
        }
        // The clip has to go before the lid, which lies wholly above the top of the brine at -72
        // and would not show.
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
          g.arc(side * 13 + brow * 4, -44, 5, 0, Math.PI * 2);
          g.fill();
          g.strokeStyle = '#21150c';
          g.lineWidth = 4.4;
          g.lineCap = 'round';
          // The inner end, at -58, is lower than the outer one at -66, which gives the frown.
          g.stroke(new Path2D(`M${side * 4} -58 L${side * 24} -66`));
        }
        g.lineWidth = 4;
        // The colour and round ends are still those set for the eyebrows in the loop above. The
        // curve rises in the middle, so the mouth turns down.
        g.stroke(new Path2D('M-11 -20 C-4 -27 4 -27 11 -20'));
        g.fillStyle = '#ffffff77';
        g.fillRect(-31, -62, 5, 44);
      });
    };
    const size = p.u * (p.tall ? 0.5 : 0.43);
    // A jar reaches 38 of its own units to each side, 19 sheet units at scale 0.5, so a distance
    // of 20 leaves a narrow space between the two. The pupil values 1 and -1 make the jars glare
    // at each other.
    const apart = p.u * (p.tall ? 20 : 17.5);
    jar(x - apart, size, ['#f7b32b', '#e0701c'], ['#e2511f', '#ffd166', '#c23b16', '#7b9a2e'], '#d7263d', 1);
    jar(x + apart, size, ['#b7d05c', '#6f9a2c'], ['#4d7a24', '#8cb23c', '#d4e78a', '#d7263d'], '#2a6fb0', -1);
    grain(p, 0.13);
  },
};

const sundayAunties: Poster = {
  title: {
    lines: ['Sunday', 'Aunties'],
    font: 'Modak',
    colour: '#fff3e4',
    leading: 0.4,
    tall: { y: 0.16, width: 0.84 },
    wide: { y: 0.5, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#ff7aa2', '#ff5d8f']);
    const g = p.g;
    const middle = p.w * (p.tall ? 0.5 : 0.72);
    disc(p, middle, p.h * (p.tall ? 0.66 : 0.6), p.u * (p.tall ? 43 : 40), '#ffc145');
    const aunt = (dx: number, size: number, skin: string, hair: string, cloth: string, glasses: string, border: string) => {
      layer(p, {}, () => {
        g.translate(middle + dx * p.u, p.h);
        // One unit is now `size` sheet units, with y 0 on the bottom edge and heights negative. At
        // size 27 the bun's top, at -2.17, is about 59 units above the edge.
        g.scale(size * p.u, size * p.u);
        const fill = (colour: string, path: string) => {
          g.fillStyle = colour;
          g.fill(new Path2D(path));
        };
        disc(p, 0, -1.93, 0.24, hair);
        // This is the hair behind the head, so it comes before the face; the later path in the
        // same colour lays the hairline over the forehead.
        fill(hair, 'M-.46 -1.2 C-.5 -1.72 -.26 -1.88 0 -1.88 C.26 -1.88 .5 -1.72 .46 -1.2Z');
        fill(cloth, 'M-.95 0 C-.95 -.6 -.62 -.82 -.2 -.86 L.2 -.86 C.62 -.82 .95 -.6 .95 0Z');
        fill(skin, 'M-.15 -1 L.15 -1 L.17 -.82 C.1 -.72 -.1 -.72 -.17 -.82Z M-.36 -1.42 C-.36 -1.7 -.2 -1.76 0 -1.76 C.2 -1.76 .36 -1.7 .36 -1.42 C.36 -1.12 .2 -.94 0 -.94 C-.2 -.94 -.36 -1.12 -.36 -1.42Z');
        fill(hair, 'M-.4 -1.4 C-.38 -1.7 -.2 -1.76 0 -1.82 C.2 -1.76 .38 -1.7 .4 -1.4 C.3 -1.5 .12 -1.62 0 -1.7 C-.12 -1.62 -.3 -1.5 -.4 -1.4Z');
        fill(border, 'M-.2 -.86 C.1 -.6 .6 -.3 .8 0 L.52 0 C.34 -.3 0 -.56 -.34 -.82Z');
        for (const side of [-1, 1]) {
          disc(p, side * 0.17, -1.38, 0.155, glasses);
          g.fillStyle = '#ffffff66';
          g.beginPath();
          // The glint is shifted left on both lenses and not mirrored by `side`, so the light
          // seems to come from one direction.
          g.ellipse(side * 0.17 - 0.05, -1.43, 0.05, 0.025, -0.6, 0, Math.PI * 2);
          g.fill();
          disc(p, side * 0.37, -1.2, 0.045, '#ffd166');
        }
        fill(glasses, 'M-.06 -1.42 L.06 -1.42 L.06 -1.37 L-.06 -1.37Z');
        disc(p, 0, -1.56, 0.036, '#d7263d');
        fill('#c9184a', 'M-.1 -1.12 C-.05 -1.15 0 -1.13 0 -1.13 C0 -1.13 .05 -1.15 .1 -1.12 C.06 -1.05 -.06 -1.05 -.1 -1.12Z');
      });
    };
    aunt(-24, 23, '#b9714a', '#33202b', '#1e8f8a', '#2a0f2e', '#ffd166');
    aunt(24, 23.5, '#8a4f33', '#e9e3e0', '#5b3db8', '#c4153f', '#ff9f1c');
    // The middle aunt is the largest and goes last, so she stands in front of the other two.
    aunt(0, 27, '#d08b5f', '#1d1218', '#e3263f', '#17324d', '#ffd98a');
    grain(p, 0.13);
  },
};

const lateShift: Poster = {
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
    // The fifth power keeps most stars tiny: a random 0.5 adds only about 0.009 to the base radius
    // of 0.08 units, and only values close to 1 approach 0.38.
    for (let at = 0; at < 200; at += 1) disc(p, p.random() * p.w, p.random() * p.h * 0.7, p.u * (0.08 + p.random() ** 5 * 0.3), '#fff6dc');
    g.fillStyle = ramp(p, ['#f0b56c', '#a3552f'], floor - size, floor);
    g.beginPath();
    // With y pointing down, going from pi to 0 in the default direction passes over the top. The
    // two lines then drop the walls from the dome's base, 0.18 of the size above the floor, to the
    // floor.
    g.arc(x, floor - size * 0.18, size, Math.PI, 0);
    g.lineTo(x + size, floor);
    g.lineTo(x - size, floor);
    g.fill();
    layer(p, {}, () => {
      g.beginPath();
      // The smaller radius leaves a rim 0.08 of the size thick. The clip ends in a straight line
      // at the dome's base, so the sky stays out of the wall below, even though the fill and the
      // stars reach down to the floor.
      g.arc(x, floor - size * 0.18, size * 0.92, Math.PI, 0);
      g.clip();
      g.fillStyle = ramp(p, ['#180f3d', '#4f2a6b', '#c0547a'], floor - size, floor);
      g.fillRect(x - size, floor - size * 1.3, size * 2, size * 1.3);
      for (let at = 0; at < 160; at += 1) disc(p, x + (p.random() - 0.5) * size * 2, floor - p.random() * size * 1.2, p.u * (0.08 + p.random() ** 4 * 0.35), '#ffffff');
      g.strokeStyle = '#ffe0a888';
      g.lineWidth = p.u * 0.14;
      // Pairs are shares of the dome's size, across from the centre and up from the floor. The
      // last repeats the third, so the line returns to that star and closes a loop.
      const places = [[-0.6, 0.5], [-0.4, 0.75], [-0.12, 0.68], [0.1, 0.86], [0.36, 0.74], [0.62, 0.52], [0.3, 0.5], [-0.12, 0.68]].map(([dx, dy]) => [x + dx! * size, floor - dy! * size] as const);
      g.beginPath();
      // On an empty path the first `lineTo` only sets the starting point, so no `moveTo` is
      // needed.
      places.forEach(([px, py]) => g.lineTo(px, py));
      g.stroke();
      places.forEach(([px, py]) => disc(p, px, py, p.u * 0.5, '#fff2c4'));
    });
    g.fillStyle = '#0a1428';
    g.fillRect(0, floor, p.w, p.h);
    for (const [dx, tall] of [[-5, 8], [5, 7.4]] as const) {
      layer(p, { fillStyle: '#0a1428' }, () => {
        g.beginPath();
        // The body goes 2 units below the floor line, where it meets the same dark colour, so its
        // lower rounded corners disappear.
        g.roundRect(x + dx * p.u - p.u * 3.4, floor - p.u * 6, p.u * 6.8, p.u * 8, p.u * 1.6);
        g.fill();
        // Each head is moved 1.3 units towards the other figure: the bodies are 10 units apart,
        // but the heads only 7.4.
        disc(p, x + dx * p.u + (dx < 0 ? p.u : -p.u) * 1.3, floor - p.u * tall, p.u * 1.9, '#0a1428');
      });
    }
    glow(p, x, floor - size * 0.5, size * 1.5, '#ff9a8a', 0.25);
    g.fillStyle = faint('#0a1428', 1);
    grain(p, 0.1);
  },
};

/**
 * Keys are the full titles in lower case with hyphens and without punctuation, not the names of
 * the constants. As any string is accepted as a key, the type check will not catch a misspelt one.
 */
export const comedy: Record<string, Poster> = {
  'two-spoons-of-sugar': twoSpoons,
  'laugh-track-bombay': laughTrackBombay,
  'dilli-disco': dilliDisco,
  'the-wedding-tailor': weddingTailor,
  'wrong-number-please': wrongNumber,
  'the-great-pickle-war': pickleWar,
  'sunday-aunties': sundayAunties,
  'late-shift-at-the-planetarium': lateShift,
};
