/*
 * Paints eight film posters, each a title setting paired with a paint function. A paint function
 * works from back to front: sky and distance first, then the subject, then shading and grain, so
 * moving a step changes what covers what. Places are shares of the sheet's width and height, while
 * most sizes are multiples of `p.u`, which lets one function serve several sizes. `p.tall` chooses
 * between the upright layout and the wide one, where the subject moves to the right to leave room
 * for the title.
 */
import { birds, outlines, person, stamp } from '../figures';
import { flakes, rain, ridge, swell } from '../land';
import { disc, faint, glow, grain, ground, makeNoise, ramp, shade, shafts, smoke, stars, vignette } from '../light';
import { layer } from '../sheet';
import { skyline } from '../town';
import type { Poster } from './poster';

/**
 * A rider on a winding mountain road. The title is lettered after paint has run, so paint only has
 * to keep the top of the tall sheet, or the left of the wide one, quiet enough to read on.
 */
const redlineLadakh: Poster = {
  title: {
    lines: ['Redline', 'Ladakh'],
    font: 'Barlow Condensed',
    weight: 800,
    italic: true,
    colour: '#ffffff',
    leading: 0.6,
    block: true,
    tall: { y: 0.16, width: 0.74, height: 0.24 },
    wide: { y: 0.38, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#1f7fa8', '#6fc0cf', '#ffe1b0']);
    ridge(p, { base: 0.56, height: 0.28, fill: ['#8d6f8a', '#d8a48c'], peaks: 2.6, rough: 6, lit: '#fff4e6aa', litFrom: 'right' });
    ridge(p, { base: 0.62, height: 0.14, fill: ['#a4513f', '#d98855'], peaks: 3, rough: 5, lit: '#f0a26a99', litFrom: 'right' });
    const g = p.g;
    g.fillStyle = ramp(p, ['#d07a45', '#7e3427'], p.h * 0.6, p.h);
    g.fillRect(0, p.h * 0.6, p.w, p.h);
    const x = p.w * (p.tall ? 0.5 : 0.66);
    // Each bend is a shift to the side as a share of the width, a height as a share of the sheet,
    // and half the road's width in `p.u`. The widths grow from 0.5 to 15 on the way down, which
    // gives the depth, and the last bend lies at 1.05, below the edge, so the road leaves the
    // picture without a visible end.
    const bends: [number, number, number][] = [[0.02, 0.605, 0.5], [0.16, 0.635, 0.9], [-0.12, 0.68, 1.7], [0.16, 0.745, 3.2], [-0.1, 0.85, 7], [0.06, 1.05, 15]];
    // The road is filled twice: first pale and 16 percent wider, then dark at its true width. What
    // still shows of the first is the verge, at the lowest bend 17.4 less 15, or 2.4 units on each
    // side.
    for (const [colour, grow] of [['#fff1d8', 1.16], ['#33262b', 1]] as const) {
      g.fillStyle = colour;
      const left: [number, number][] = [];
      const right: [number, number][] = [];
      for (let bend = 0; bend < bends.length - 1; bend += 1) {
        const [a, b] = [bends[bend]!, bends[bend + 1]!];
        for (let step = 0; step <= 16; step += 1) {
          const part = step / 16;
          // Only the sideways shift is eased; height and width go evenly. A quarter of the way
          // down, the road has made 0.16 of its shift. The easing is flat at both ends, so two
          // stretches meet at a bend without a corner.
          const ease = part * part * (3 - 2 * part);
          const wide = (a[2] + (b[2] - a[2]) * part) * p.u * grow;
          const cx = x + (a[0] + (b[0] - a[0]) * ease) * p.w * (p.tall ? 1.5 : 0.8);
          const cy = (a[1] + (b[1] - a[1]) * part) * p.h;
          left.push([cx - wide, cy]);
          // The right edge is collected backwards, so that the two lists joined run down the left
          // side and up the right as one outline. Pushed in the same order, the edges would cross
          // in the middle.
          right.unshift([cx + wide, cy]);
        }
      }
      g.beginPath();
      // On an empty path the first lineTo only sets the starting point, so no moveTo is needed.
      [...left, ...right].forEach(([px, py]) => g.lineTo(px, py));
      g.fill();
    }
    const bikeX = x + p.w * (p.tall ? -0.13 : -0.05);
    const bikeY = p.h * 0.885;
    for (let puffs = 0; puffs < 60; puffs += 1) {
      const part = p.random();
      // The further a puff has drifted, the fainter and larger it is: from 0.4 opaque and one unit
      // in radius at the wheel to 0.1 and 5.5 units at the far end. The trail runs to the right
      // because the bike heads left.
      g.globalAlpha = 0.3 * (1 - part) + 0.1;
      disc(p, bikeX + p.u * (3 + part * 30), bikeY - p.u * (1 + p.random() * 9 * part + 2 * part), p.u * (1 + part * 4.5), '#ffe3c2');
    }
    // Without this the bike and all that follows would keep the faintness of the last puff.
    g.globalAlpha = 1;
    layer(p, { lineCap: 'round', lineJoin: 'round' }, () => {
      g.translate(bikeX, bikeY);
      g.rotate(0.1);
      // The bike is drawn facing right in its own small units, with the ground near y 0, and the
      // negative width turns it to the left. As the turn of 0.1 is applied outside the mirroring,
      // it lifts the front wheel.
      g.scale(-p.u * 0.165, p.u * 0.165);
      g.strokeStyle = '#120c10';
      for (const wheel of [-42, 44]) {
        g.lineWidth = 9;
        g.beginPath();
        g.arc(wheel, -20, 19, 0, Math.PI * 2);
        g.stroke();
        disc(p, wheel, -20, 5, '#c9c2c8');
      }
      g.fillStyle = '#e01f2d';
      g.fill(new Path2D('M-56 -52 L-24 -58 L-6 -72 L22 -70 L32 -56 L22 -36 L-16 -34Z'));
      g.fillStyle = '#2a2026';
      g.fill(new Path2D('M-18 -36 L20 -38 L16 -14 L-12 -14Z'));
      g.lineWidth = 7;
      g.stroke(new Path2D('M44 -20 L28 -76 L20 -82 M-42 -20 L-10 -30'));
      g.fillStyle = '#f5a623';
      g.fill(new Path2D('M-30 -62 C-28 -92 -12 -112 6 -110 L14 -98 L-2 -68 L-10 -58Z'));
      g.strokeStyle = '#f5a623';
      g.lineWidth = 11;
      g.stroke(new Path2D('M6 -100 L14 -84 L26 -80'));
      g.strokeStyle = '#2a2026';
      g.lineWidth = 13;
      g.stroke(new Path2D('M-16 -62 L8 -52 L-2 -24'));
      disc(p, 12, -120, 14, '#ffffff');
      g.fillStyle = '#1a2a3a';
      g.fill(new Path2D('M14 -126 L27 -122 L26 -114 L14 -114Z'));
    });
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#1f6f98', 0.7, 0.42));
    grain(p, 0.12);
  },
};

/**
 * A map with coloured heights, a dotted route and a compass. The land is computed on a grid and
 * its contours are traced cell by cell, so the coast differs with the noise and not with any
 * stored outline.
 */
const cartographer: Poster = {
  title: {
    lines: ['The', 'Cartographer'],
    font: 'Marcellus',
    colour: '#3b1f12',
    leading: 0.8,
    tall: { lines: ['The Cartographer'], y: 0.1, width: 0.84 },
    wide: { lines: ['The Cartographer'], y: 0.16, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#f1dfba', '#e4c893']);
    const g = p.g;
    const noise = makeNoise(p, 3);
    const cell = p.u * 0.85;
    // One more point than there are cells, so that the last cell reaches the edge or passes it.
    const columns = Math.ceil(p.w / cell) + 1;
    const rows = Math.ceil(p.h / cell) + 1;
    const middle = [p.w * (p.tall ? 0.5 : 0.66), p.h * (p.tall ? 0.56 : 0.55)] as const;
    const land = (column: number, row: number) => {
      const [x, y] = [column * cell, row * cell];
      const far = Math.hypot((x - middle[0]) / (p.u * (p.tall ? 46 : 54)), (y - middle[1]) / (p.u * (p.tall ? 52 : 36)));
      // Noise makes the hills and the distance from the middle sinks them, so the land ends before
      // the edge of the sheet. In the middle a noise of 0 gives 0.28, just within the lowest band
      // of 0.26; where `far` is 1 the noise must reach about 0.52 for the same.
      return noise(x / p.u / 17, y / p.u / 17) * 1.15 - far * 0.62 + 0.28;
    };
    // Worked out once, by row and then column, because every band below reads the same heights.
    const heights = Array.from({ length: rows }, (_, row) => Array.from({ length: columns }, (__, column) => land(column, row)));
    // The levels must rise. Each band fills everything above its level and the next covers part of
    // it: a height of 0.55 is painted by the first four and ends as `#c08a55`.
    const bands: [number, string][] = [[0.26, '#9cc3b6'], [0.33, '#d9d6a0'], [0.42, '#d3b879'], [0.51, '#c08a55'], [0.6, '#9c5a3c'], [0.69, '#7a3a2f'], [0.78, '#f7efe0']];
    for (const [level, colour] of bands) {
      g.fillStyle = colour;
      g.strokeStyle = faint('#3b1f12', 0.5);
      g.lineWidth = p.u * 0.16;
      const fill = new Path2D();
      const line = new Path2D();
      for (let row = 0; row < rows - 1; row += 1) {
        for (let column = 0; column < columns - 1; column += 1) {
          // The corners go round the cell, so each shares an edge with the next and the points
          // gathered below are already in outline order.
          const corners = [[column, row], [column + 1, row], [column + 1, row + 1], [column, row + 1]] as const;
          const values = corners.map(([c, r]) => heights[r]![c]! - level);
          // A cell wholly below the level adds nothing. One wholly above goes on and is filled as
          // a full square, but has no crossings and so gets no line.
          if (values.every((value) => value < 0)) continue;
          const crossings: [number, number][] = [];
          const shape: [number, number][] = [];
          corners.forEach(([c, r], at) => {
            const next = (at + 1) % 4;
            const [nc, nr] = corners[next]!;
            if (values[at]! >= 0) shape.push([c * cell, r * cell]);
            if (values[at]! >= 0 !== values[next]! >= 0) {
              // Finds where the level cuts the edge, by straight proportion: with 0.03 at one
              // corner and -0.01 at the next, the cut is at 0.75 of the way. The divisor cannot be
              // 0, as exactly one of the two is negative here.
              const part = values[at]! / (values[at]! - values[next]!);
              const point: [number, number] = [(c + (nc - c) * part) * cell, (r + (nr - r) * part) * cell];
              crossings.push(point);
              shape.push(point);
            }
          });
          shape.forEach(([x, y], at) => (at === 0 ? fill.moveTo(x, y) : fill.lineTo(x, y)));
          fill.closePath();
          if (crossings.length >= 2) {
            line.moveTo(...crossings[0]!);
            line.lineTo(...crossings[1]!);
          }
        }
      }
      g.fill(fill);
      g.stroke(line);
    }
    layer(p, { strokeStyle: '#c4242b', lineWidth: p.u * 0.6, lineCap: 'round' }, () => {
      g.setLineDash([p.u * 1.7, p.u * 1.7]);
      g.beginPath();
      g.moveTo(middle[0] - p.u * 34, middle[1] + p.u * (p.tall ? 46 : 26));
      g.bezierCurveTo(middle[0] - p.u * 10, middle[1] + p.u * 30, middle[0] - p.u * 24, middle[1] - p.u * 4, middle[0] + p.u * 5, middle[1] - p.u * 3);
      g.stroke();
      // The dashes must be off before the cross that marks the goal, or its strokes would be
      // broken too.
      g.setLineDash([]);
      g.lineWidth = p.u * 1.1;
      g.stroke(new Path2D(`M${middle[0] + p.u * 4} ${middle[1] - p.u * 6} l${p.u * 5} ${p.u * 5} m0 ${-p.u * 5} l${-p.u * 5} ${p.u * 5}`));
    });
    const [cx, cy, r] = [p.w * (p.tall ? 0.81 : 0.12), p.h * (p.tall ? 0.87 : 0.72), p.u * (p.tall ? 11 : 12)];
    layer(p, { strokeStyle: '#3b1f12', lineWidth: p.u * 0.22 }, () => {
      for (const reach of [1, 0.9, 0.4]) {
        g.beginPath();
        g.arc(cx, cy, r * reach, 0, Math.PI * 2);
        g.stroke();
      }
    });
    for (let point = 0; point < 8; point += 1) {
      // Even points are the four main directions and reach beyond the outer ring at 1.22 of its
      // radius; the odd ones between them stop inside at 0.68.
      const long = point % 2 ? 0.68 : 1.22;
      for (const side of [-1, 1]) {
        // Each needle is two halves, one dark and one light, which makes it look folded. Point 0
        // is not turned and so looks up; its light half is red. Every half has a layer of its own,
        // so that the turns do not add up.
        layer(p, { fillStyle: side < 0 ? '#3b1f12' : point === 0 ? '#c4242b' : '#f1dfba', strokeStyle: '#3b1f12', lineWidth: p.u * 0.1 }, () => {
          g.translate(cx, cy);
          g.rotate((point / 8) * Math.PI * 2);
          const needle = new Path2D(`M0 0 L${side * r * 0.16} ${-r * 0.2} L0 ${-r * long}Z`);
          g.fill(needle);
          g.stroke(needle);
        });
      }
    }
    vignette(p, 0.35, '#6b3a1a');
    grain(p, 0.16);
  },
};

/**
 * A taxi on a curving sea road at dusk, with the sun half sunk behind the town.
 */
const marineDriveHeist: Poster = {
  title: {
    lines: ['Heist on', 'Marine Drive'],
    font: 'Shrikhand',
    colour: '#ffe9b8',
    leading: 0.7,
    tall: { y: 0.14, width: 0.84 },
    wide: { y: 0.25, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#221149', '#5b1f66', '#c2395f']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.66 : 0.74);
    const line = p.h * (p.tall ? 0.56 : 0.6);
    // The sun is centred on the horizon. Its lower half is painted over by the sea, which
    // therefore has to come after it.
    disc(p, x, line, p.u * (p.tall ? 26 : 22), ['#ffe27a', '#ff8a4c']);
    skyline(p, { base: line / p.h, low: 0.03, high: 0.14, fill: ['#3a1654', '#4d1a5c'], windows: ['#ffd98a', '#ff9ec0'], lit: 0.28, wide: 4 });
    g.fillStyle = ramp(p, ['#7d2a6c', '#2b1250'], line, p.h);
    g.fillRect(0, line, p.w, p.h);
    g.fillStyle = '#ffcf8a';
    for (let wave = 0; wave < 40; wave += 1) {
      const part = wave / 40;
      // The glints fade from 0.7 to nearly nothing as they come nearer, over 16 percent of the
      // height.
      g.globalAlpha = 0.7 * (1 - part);
      g.fillRect(x - p.u * 18 + p.random() * p.u * 30, line + part * p.h * 0.16, p.u * (2 + p.random() * 6), p.u * 0.24);
    }
    g.globalAlpha = 1;
    const bands = ['#ffd166', '#ff9f5a', '#f2607a', '#c43a83', '#2a1142'];
    const [cx, cy] = [p.w * (p.tall ? -0.3 : 0.1), p.h * (p.tall ? 1.32 : 1.52)];
    // Five ellipses, each three units smaller than the one before, have their centre below the
    // sheet, so only their upper arcs show. The first four leave coloured stripes, and the last is
    // the road itself, which begins 12 units in. The dashed line at 25 units thus runs 13 units
    // inside the road's edge.
    bands.forEach((colour, at) => {
      g.fillStyle = colour;
      g.beginPath();
      g.ellipse(cx, cy, p.w * (p.tall ? 1.5 : 0.98) - at * p.u * 3, p.h * (p.tall ? 0.68 : 0.86) - at * p.u * 3, 0, 0, Math.PI * 2);
      g.fill();
    });
    layer(p, { strokeStyle: '#fff0cf', lineWidth: p.u * 0.7 }, () => {
      g.setLineDash([p.u * 5, p.u * 4]);
      g.beginPath();
      g.ellipse(cx, cy, p.w * (p.tall ? 1.5 : 0.98) - p.u * 25, p.h * (p.tall ? 0.68 : 0.86) - p.u * 25, 0, 0, Math.PI * 2);
      g.stroke();
    });
    layer(p, {}, () => {
      g.translate(p.w * (p.tall ? 0.5 : 0.6), p.h * (p.tall ? 0.81 : 0.83));
      g.rotate(p.tall ? 0.2 : 0.14);
      // From here one step is 0.4 units, so the car from -64 to 64 comes out about 51 units long.
      // Its shadow is drawn first, to lie beneath the body and wheels.
      g.scale(p.u * 0.4, p.u * 0.4);
      g.fillStyle = '#0000005a';
      g.beginPath();
      g.ellipse(0, 24, 66, 7, 0, 0, Math.PI * 2);
      g.fill();
      g.fillStyle = '#ffd23f';
      g.fill(new Path2D('M-64 8 C-64 -6 -56 -10 -40 -12 C-30 -30 -20 -36 0 -36 C18 -36 28 -28 38 -12 C56 -10 64 -4 64 8 L62 18 L-62 18Z'));
      g.fillStyle = '#17203f';
      g.fill(new Path2D('M-32 -12 C-26 -26 -18 -30 -4 -30 L-4 -12Z M2 -30 C14 -30 22 -24 29 -12 L2 -12Z'));
      g.fillStyle = '#17120f';
      g.fillRect(-62, 4, 124, 5);
      for (const wheel of [-36, 38]) {
        disc(p, wheel, 17, 12, '#130a1c');
        disc(p, wheel, 17, 5.5, '#e9e2f0');
      }
      disc(p, 61, 3, 4, '#fff7d6');
      g.fillStyle = '#8b2a3d';
      g.fillRect(-30, -44, 46, 8);
      g.fillRect(-20, -50, 24, 8);
    });
    const lamp = (lx: number, ly: number, tall: number) => {
      g.fillStyle = '#180a2e';
      g.fillRect(lx, ly - tall, p.u * 0.5, tall);
      glow(p, lx, ly - tall, p.u * 8, '#ffd98a', 0.9);
      disc(p, lx + p.u * 0.2, ly - tall, p.u * 0.8, '#fff3cf');
    };
    // From left to right the lamps stand lower and grow from 8 to 13.6 units, as if the row came
    // towards the viewer.
    for (let at = 0; at < 5; at += 1) lamp(p.w * (0.1 + at * 0.19), line + p.u * (p.tall ? 5 + at * 1.6 : 6 + at * 2), p.u * (8 + at * 1.4));
    grain(p, 0.12);
  },
};

/**
 * A batter walks out in front of a huge cricket ball that hangs like a setting sun.
 */
const longBoundary: Poster = {
  title: {
    lines: ['The Long', 'Boundary'],
    font: 'Anton',
    colour: '#fff3da',
    leading: 0.5,
    block: true,
    tall: { y: 0.15, width: 0.7, height: 0.24 },
    wide: { y: 0.34, width: 0.3, height: 0.4 },
  },
  paint(p) {
    ground(p, ['#3b1430', '#9a2f3d', '#f08a4b', '#ffd27a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.52 : 0.71);
    const y = p.h * (p.tall ? 0.58 : 0.52);
    const size = p.u * (p.tall ? 29 : 27);
    glow(p, x, y, size * 2.2, '#ffe29a', 0.6);
    layer(p, {}, () => {
      g.beginPath();
      g.arc(x, y, size, 0, Math.PI * 2);
      // The clip keeps the leather and the seam within the ball. It has to stay inside this layer,
      // or the field and the figures would be cut to the circle as well.
      g.clip();
      const leather = g.createRadialGradient(x - size * 0.4, y - size * 0.45, size * 0.1, x, y, size * 1.15);
      leather.addColorStop(0, '#f2594b');
      leather.addColorStop(0.55, '#b81d2b');
      leather.addColorStop(1, '#5a0a1e');
      g.fillStyle = leather;
      g.fillRect(x - size, y - size, size * 2, size * 2);
      g.strokeStyle = '#ffe9c7';
      g.lineCap = 'round';
      for (const shift of [-0.14, -0.05, 0.05, 0.14]) {
        g.lineWidth = size * 0.016;
        g.setLineDash([size * 0.05, size * 0.045]);
        g.beginPath();
        // The seam's arcs belong to circles centred outside the ball, at the lower left, and run
        // longer than needed; the clip trims them to its rim.
        g.arc(x - size * 1.15, y + size * 0.7, size * (1.5 + shift), -1.3, 0.45);
        g.stroke();
      }
    });
    // The swell paints the field and also returns its height at any share of the width, so that
    // the batter and the crowd can stand on the curve. `foot` goes a little deeper, which hides
    // any gap beneath them.
    const field = swell(p, 0.84, 0.05, ['#3a5a2c', '#152a1b'], 0.6, 0.1);
    const foot = (across: number) => field(across) + p.u * 0.8;
    const batX = x - p.u * (p.tall ? 10 : 7);
    const fill = '#1c0a14';
    person(p, batX, foot(batX / p.w) + p.u, p.u * 19, { fill, dress: 'suit', walking: true });
    layer(p, { fillStyle: fill, strokeStyle: fill, lineCap: 'round' }, () => {
      g.translate(batX + p.u * 2.6, foot(batX / p.w) - p.u * 9);
      // The bat is described hanging down from the hand. Turned by -2.5, about 143 degrees, it
      // points up and to the right, over the shoulder.
      g.rotate(-2.5);
      g.beginPath();
      g.roundRect(-p.u * 0.75, p.u * 2.4, p.u * 1.5, p.u * 8.4, p.u * 0.5);
      g.fill();
      g.fillRect(-p.u * 0.22, 0, p.u * 0.44, p.u * 3);
    });
    // All three stumps use the ground height at the middle of the sheet, so their tops stay level.
    for (const at of [0, 1, 2]) p.g.fillRect(batX - p.u * (9 - at * 1), foot(0.5) - p.u * 6.5, p.u * 0.4, p.u * 8);
    for (let crowd = 0; crowd < 90; crowd += 1) {
      const cx = p.random() * p.w;
      // Heads that would fall in front of the ball are left out, so fewer than 90 may be drawn.
      if (Math.abs(cx - x) < size * 0.9) continue;
      disc(p, cx, foot(cx / p.w) - p.u * 0.5 - p.random() * p.u * 1.2, p.u * 0.8, '#241018');
    }
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#3b1430', 0.8, 0.4));
    grain(p, 0.12);
  },
};

/**
 * A jeep beside a tornado, lit by forked lightning.
 */
const stormChasers: Poster = {
  title: {
    lines: ['Stormchasers', 'of Kutch'],
    font: 'League Gothic',
    colour: '#f5fbff',
    leading: 0.5,
    block: true,
    tall: { y: 0.86, width: 0.74, height: 0.22 },
    wide: { y: 0.4, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#12182e', '#37406b', '#8b7a9a', '#f0b08a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.56 : 0.7);
    const floor = p.h * (p.tall ? 0.72 : 0.8);
    glow(p, x, p.h * 0.5, p.u * 50, '#c9b8ff', 0.5);
    smoke(p, '#0d1226', { scale: 2.6, flat: 2.4, swirl: 1.4, from: 0.34, to: 0.66, strength: 0.95, bottom: 0.5 });
    for (let band = 0; band < 120; band += 1) {
      const part = band / 120;
      // The funnel is a stack of 120 thin, faint ellipses. The power narrows it quickly: 26.4
      // units at the top, about 6 halfway and close to 1.4 at the ground. The sway grows with the
      // depth, so the top stays fixed under the cloud while the foot wanders.
      const wide = p.u * (1.4 + 25 * (1 - part) ** 2.4);
      const sway = Math.sin(part * 5) * p.u * 3.4 * part;
      g.globalAlpha = 0.3;
      g.fillStyle = band % 3 ? '#2c3154' : '#7d7ba6';
      g.beginPath();
      g.ellipse(x + sway + (p.random() - 0.5) * p.u, p.h * 0.2 + part * (floor - p.h * 0.2), wide, p.u * (0.9 + 2 * (1 - part)), (p.random() - 0.5) * 0.25, 0, Math.PI * 2);
      g.fill();
    }
    g.globalAlpha = 1;
    // Draws one jagged bolt downwards and calls itself for side branches, each 28 percent as long
    // and half as thick. `level` goes down by one each time and at 0 nothing branches, which ends
    // the recursion.
    const bolt = (bx: number, by: number, length: number, thick: number, level: number) => {
      let [px, py] = [bx, by];
      layer(p, { strokeStyle: '#f4efff', lineWidth: thick, lineCap: 'round', shadowColor: '#b9a4ff', shadowBlur: p.u * 3 }, () => {
        g.beginPath();
        g.moveTo(px, py);
        const steps = 14;
        for (let step = 0; step < steps; step += 1) {
          px += (p.random() - 0.5) * p.u * 5.4;
          py += length / steps;
          g.lineTo(px, py);
          if (level > 0 && p.random() < 0.3) {
            // What is drawn so far must be stroked before the branch starts, because the branch
            // begins a new path on the same canvas and the points would be lost. The two lines
            // after the call take up the main bolt where it stopped.
            g.stroke();
            bolt(px, py, length * 0.28, thick * 0.5, level - 1);
            g.beginPath();
            g.moveTo(px, py);
          }
        }
        g.stroke();
      });
    };
    bolt(x - p.u * (p.tall ? 26 : 22), p.h * 0.16, floor - p.h * 0.16, p.u * 0.5, 2);
    bolt(x + p.u * 25, p.h * 0.2, floor - p.h * 0.3, p.u * 0.3, 1);
    for (let dust = 0; dust < 70; dust += 1) {
      g.globalAlpha = 0.25;
      // Two random numbers added together fall near the middle more often than at the ends, so the
      // dust gathers at the foot of the funnel.
      disc(p, x + (p.random() + p.random() - 1) * p.u * 15, floor - p.random() * p.u * 5, p.u * (1 + p.random() * 3), '#d9b5a4');
    }
    g.globalAlpha = 1;
    g.fillStyle = ramp(p, ['#f3dccb', '#8a6a78', '#1d1a33'], floor, p.h);
    g.fillRect(0, floor, p.w, p.h);
    const jeep = p.u * 0.14;
    layer(p, {}, () => {
      g.translate(x - p.u * 15, floor + p.u * 5.5);
      g.scale(jeep, jeep);
      g.fillStyle = '#12101f';
      g.fill(new Path2D('M-60 -10 L-58 -42 L-40 -44 L-28 -70 L20 -70 L32 -42 L58 -38 L60 -10Z'));
      g.fillStyle = '#ffd98a';
      g.fill(new Path2D('M-34 -46 L-24 -64 L-6 -64 L-6 -46Z M0 -64 L16 -64 L24 -46 L0 -46Z'));
      disc(p, -34, -8, 13, '#12101f');
      disc(p, 34, -8, 13, '#12101f');
    });
    // The jeep's right end lies about 6.6 units left of the funnel's axis, so this light sits at
    // its front.
    glow(p, x - p.u * 6, floor + p.u * 1.5, p.u * 11, '#ffe6a8', 0.9);
    rain(p, '#dfe6ff', 160, 0.3);
    shade(p, p.tall ? 'bottom' : 'left', '#0e0f20', 0.85, 0.42);
    grain(p, 0.1);
  },
};

/**
 * A walled fortress on a crag, with a lone walker below it.
 */
const bellFortress: Poster = {
  title: {
    lines: ['Fortress of', 'Ninety Bells'],
    font: 'Cinzel',
    weight: 700,
    colour: '#ffe6b5',
    leading: 1.2,
    tall: { y: 0.87, width: 0.82 },
    wide: { y: 0.4, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#1a1038', '#4c1d4f', '#b5483f', '#ffb35c']);
    stars(p, 120, 0.35);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    glow(p, x, p.h * 0.55, p.u * 55, '#ffcf7a', 0.8);
    smoke(p, '#3a1640', { scale: 2.2, flat: 4, from: 0.5, to: 0.75, strength: 0.7, bottom: 0.5 });
    ridge(p, { base: 0.66, height: 0.12, fill: ['#8a3a4a', '#c9654a'], peaks: 3, rough: 5 });
    const top = p.h * (p.tall ? 0.56 : 0.6);
    const rock = g.createLinearGradient(x - p.u * 30, 0, x + p.u * 30, 0);
    rock.addColorStop(0, '#2a1030');
    rock.addColorStop(0.55, '#6d2d3e');
    rock.addColorStop(1, '#1c0a24');
    g.fillStyle = rock;
    g.beginPath();
    g.moveTo(x - p.u * 48, p.h);
    // Steps are counted in units from the middle of the plateau. The stretch from -24 to 24 at
    // height 0 is the flat top on which the towers stand.
    for (const [dx, dy] of [[-40, 24], [-33, 18], [-30, 8], [-25, 5], [-24, 0], [24, 0], [27, 6], [31, 10], [35, 20], [43, 27]] as const) g.lineTo(x + dx * p.u, top + dy * p.u);
    g.lineTo(x + p.u * 52, p.h);
    g.fill();
    const tower = (dx: number, wide: number, tall: number, dome: boolean) => {
      const left = x + (dx - wide / 2) * p.u;
      const wall = g.createLinearGradient(left, 0, left + wide * p.u, 0);
      wall.addColorStop(0, '#4a1c38');
      wall.addColorStop(0.6, '#b5583f');
      wall.addColorStop(1, '#35122e');
      g.fillStyle = wall;
      // The wall goes two units below the plateau, so that no seam shows between tower and rock.
      g.fillRect(left, top - tall * p.u, wide * p.u, tall * p.u + p.u * 2);
      // A tooth of 0.9 every 1.6 units leaves gaps of 0.7; a tower 9 wide gets six. Each dips a
      // little into the wall to join it.
      for (let tooth = 0; tooth < wide; tooth += 1.6) g.fillRect(left + tooth * p.u, top - (tall + 1) * p.u, p.u * 0.9, p.u * 1.2);
      if (dome) {
        g.beginPath();
        g.moveTo(left, top - tall * p.u);
        g.bezierCurveTo(left - wide * 0.1 * p.u, top - (tall + wide * 0.7) * p.u, x + dx * p.u, top - (tall + wide * 0.7) * p.u, x + dx * p.u, top - (tall + wide * 1.15) * p.u);
        g.bezierCurveTo(x + dx * p.u, top - (tall + wide * 0.7) * p.u, left + wide * 1.1 * p.u, top - (tall + wide * 0.7) * p.u, left + wide * p.u, top - tall * p.u);
        g.fill();
      }
      g.fillStyle = '#ffd98a';
      // One window for every five units of height, rounded up: a tower of 22 has places for five,
      // 4.4 apart, and about a quarter of them stay dark.
      for (let window = 0; window < tall / 5; window += 1) {
        if (p.random() < 0.25) continue;
        g.beginPath();
        g.arc(x + dx * p.u, top - (tall - 3.4 - window * 4.4) * p.u, p.u * 0.65, Math.PI, 0);
        // fillRect leaves the current path alone, so the arch begun above it is still there for
        // the fill that follows.
        g.fillRect(x + (dx - 0.65) * p.u, top - (tall - 3.4 - window * 4.4) * p.u, p.u * 1.3, p.u * 1.2);
        g.fill();
      }
    };
    // Later towers cover earlier ones, so the broad one in the middle comes last and stands in
    // front.
    for (const [dx, wide, tall, dome] of [[-13, 9, 11, false], [13, 9, 12, false], [-21, 6, 17, true], [21, 6, 16, true], [-7, 5, 22, true], [8, 5, 20, true], [0, 11, 17, true]] as const) tower(dx, wide, tall, dome);
    birds(p, x + p.u * 8, top - p.u * 34, 14, 3.4, '#2a0f2c', 18);
    for (const [at, colour] of [[0, '#3b1236'], [1, '#1c0a24']] as const) ridge(p, { base: 0.94 + at * 0.08, height: 0.09, fill: colour, peaks: 3, rough: 5 });
    person(p, x - p.u * 27, p.h * (p.tall ? 0.82 : 0.88), p.u * 8, { fill: '#12051a', dress: 'coat', bag: true });
    shade(p, p.tall ? 'bottom' : 'left', '#12051a', 0.75, 0.36);
    grain(p, 0.1);
  },
};

/**
 * Two boxing gloves meet inside a ring of chalk strokes.
 */
const ringOfChalk: Poster = {
  title: {
    lines: ['Ring', 'of Chalk'],
    font: 'Oswald',
    weight: 700,
    colour: '#f7f1e6',
    leading: 0.6,
    block: true,
    tall: { y: 0.86, width: 0.64, height: 0.24 },
    wide: { y: 0.5, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#14171c', '#23272e']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const y = p.h * (p.tall ? 0.4 : 0.5);
    smoke(p, '#ffffff', { scale: 4, swirl: 2, from: 0.5, to: 0.9, strength: 0.16 });
    for (let line = 0; line < 260; line += 1) {
      // The ring is 260 loose arcs. Adding two random numbers keeps most of them near the same
      // radius, with a few up to 2.4 units off, which looks like chalk and not like a clean
      // circle.
      const reach = p.u * ((p.tall ? 33 : 31) + (p.random() + p.random() - 1) * 2.4);
      const from = p.random() * Math.PI * 2;
      g.strokeStyle = faint('#f7f1e6', 0.1 + p.random() * 0.4);
      g.lineWidth = p.u * (0.06 + p.random() * 0.34);
      g.beginPath();
      g.arc(x + (p.random() - 0.5) * p.u, y + (p.random() - 0.5) * p.u, reach, from, from + 0.2 + p.random() * 1.2);
      g.stroke();
    }
    const glove = (side: 1 | -1, colour: string, dark: string) => {
      layer(p, {}, () => {
        g.translate(x + side * p.u * (p.tall ? 13.5 : 12.5), y);
        g.rotate(side * 0.12);
        // `side` mirrors the glove as well as placing it, so one set of outlines serves both
        // hands, and the tilt and the shading are mirrored with it.
        g.scale(side * p.u * 0.3, p.u * 0.3);
        const body = g.createLinearGradient(-40, -40, 30, 50);
        body.addColorStop(0, colour);
        body.addColorStop(1, dark);
        g.fillStyle = body;
        g.fill(new Path2D('M-40 -8 C-44 -40 -22 -54 4 -50 C34 -46 44 -26 38 4 C36 18 30 26 28 34 L-16 36 C-18 24 -38 16 -40 -8Z'));
        g.fillStyle = dark;
        // The thumb is drawn dark first and then again in the glove's colour, slightly shifted, so
        // that a dark rim sets it off from the fist.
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
    glove(-1, '#2f6fe0', '#15357f');
    flakes(p, ['#f7f1e6'], 190, 0.24);
    shafts(p, x, -p.u * 10, 0.17, 0.33, 4, '#fff7e0', 0.28);
    vignette(p, 0.6);
    grain(p, 0.14);
  },
};

/**
 * A dhow under sail before a low sun.
 */
const dhowCaptain: Poster = {
  title: {
    lines: ['The Last', 'Dhow Captain'],
    font: 'Instrument Serif',
    colour: '#fff4dc',
    leading: 0.9,
    tall: { y: 0.15, width: 0.8 },
    wide: { y: 0.4, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#123a5c', '#2f7f94', '#f2b66d', '#f58a4b']);
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const sea = p.h * 0.7;
    disc(p, x + p.u * 9, sea - p.u * 9, p.u * 17, ['#fff0b8', '#ffb35c']);
    smoke(p, '#ffe4b8', { scale: 2, flat: 6, from: 0.5, to: 0.75, strength: 0.7, top: 0.2, bottom: 0.7 });
    const size = p.u * (p.tall ? 54 : 50);
    // Two swells lie behind the boat and the three after it lie in front, at 0.81, 0.90 and 0.99
    // of the height. The boat has to be stamped between the two loops to sit in the water.
    for (const [at, colour] of [[0, '#1f6f85'], [1, '#185a74']] as const) swell(p, sea / p.h + 0.02 + at * 0.05, 0.025, colour, 2.4, at * 0.4);
    stamp(p, outlines.dhow, x, sea + p.u * 7, size, ['#fff8e8', '#fbe3bd', '#f0bd88', '#5a2417'], -0.04);
    for (const [at, colour] of [[0, '#14506a'], [1, '#0f3f58'], [2, '#0a2d42']] as const) swell(p, sea / p.h + 0.11 + at * 0.09, 0.04, colour, 1.9 - at * 0.3, 0.2 + at * 0.31);
    birds(p, x - p.u * 22, p.h * 0.4, 6, 4, '#123a5c', 10);
    // Multiplying can only darken, so the sky keeps its colours while the side with the pale title
    // gets the contrast it needs.
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#1c5370', 0.6, 0.4));
    grain(p, 0.12);
  },
};

/**
 * The keys are the titles in small letters with hyphens, and lead to the posters above.
 */
export const adventure: Record<string, Poster> = {
  'redline-ladakh': redlineLadakh,
  'the-cartographer': cartographer,
  'heist-on-marine-drive': marineDriveHeist,
  'the-long-boundary': longBoundary,
  'stormchasers-of-kutch': stormChasers,
  'fortress-of-ninety-bells': bellFortress,
  'ring-of-chalk': ringOfChalk,
  'the-last-dhow-captain': dhowCaptain,
};
