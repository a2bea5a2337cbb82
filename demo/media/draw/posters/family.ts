/*
 * Paints seven posters in code, each pairing title settings with a paint function that draws on a
 * sheet's canvas context. Painting runs back to front: a ground colour first, then sky, figures
 * and foreground, and grain last, so the order of calls decides what hides what. Positions are
 * fractions of p.w and p.h and sizes are multiples of p.u, with p.tall choosing between an upright
 * and a wide composition. Detailed figures are drawn inside a layer callback that moves the
 * origin, and the code after each layer counts on the old transform and styles being back. The
 * record at the end publishes the posters by slug.
 */
import { outlines, stamp } from '../figures';
import { flakes, swell } from '../land';
import { disc, glow, grain, ground, smoke, stars } from '../light';
import { layer, type Sheet } from '../sheet';
import { skyline } from '../town';
import type { Poster } from './poster';

/**
 * Builds a cloud from five overlapping discs placed in multiples of size. They reach from -1.55 to
 * 1.5 sizes across and from 1.3 above y to 0.8 below it, so a size of 10 gives a cloud about 30
 * wide and 21 high, with y nearer its underside.
 */
function puff(p: Sheet, x: number, y: number, size: number, colour: string): void {
  for (const [dx, dy, r] of [[-1, 0, 0.55], [-0.45, -0.35, 0.65], [0.25, -0.5, 0.8], [0.9, -0.1, 0.6], [0.1, 0.1, 0.7]] as const) disc(p, x + dx * size, y + dy * size, r * size, colour);
}

const elephantWhoForgot: Poster = {
  title: {
    lines: ['The Elephant', 'Who Forgot'],
    font: 'Fredoka',
    weight: 600,
    colour: '#fffbe8',
    leading: 1,
    tall: { y: 0.15, width: 0.8 },
    wide: { y: 0.36, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#2f3c7e', '#7a5ba8', '#f2a6b0', '#ffd9a0']);
    stars(p, 130, 0.5, '#fff6d0');
    // On a wide sheet the whole scene shifts right to 0.7 of the width, leaving the left side
    // free. Moon, elephant and balloons all hang on this x, so they move together.
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const moon = p.h * (p.tall ? 0.5 : 0.48);
    glow(p, x, moon, p.u * 60, '#ffe9b0', 0.6);
    disc(p, x, moon, p.u * (p.tall ? 30 : 27), ['#fffbe3', '#ffe3a3']);
    puff(p, p.w * (p.tall ? 0.1 : 0.46), p.h * 0.66, p.u * (p.tall ? 9 : 5), '#ffd5cf');
    puff(p, p.w * 0.93, p.h * 0.57, p.u * 8, '#ffe2cf');
    // Besides painting the hill, swell returns a function that gives the hill's height in pixels
    // for a position across the sheet, and the elephant's footing needs it.
    const hill = swell(p, 0.8, 0.09, ['#7c8fd1', '#5a6bb5'], 0.8, 0.02);
    // The hill function takes a fraction of the width rather than pixels, so x is divided back
    // down to 0.5 or 0.7.
    const across = x / p.w;
    // Sinking the feet 1.8 units below the hill line keeps the elephant from seeming to hover
    // where the ground curves away under it.
    const foot = hill(across) + p.u * 1.8;
    const size = p.u * (p.tall ? 46 : 42);
    stamp(p, outlines.elephant, x, foot, size, ['#7d8fca', '#6d7fb8', '#3e4b86']);
    p.g.fillStyle = '#8797cb';
    p.g.beginPath();
    // The ear and the eye are placed in fractions of size from x and foot, the same anchor the
    // outline is stamped with. They stay on the head when the size changes between 46 and 42
    // units, but a different outline would need new fractions.
    p.g.ellipse(x - size * 0.13, foot - size * 0.56, size * 0.11, size * 0.15, -0.2, 0, Math.PI * 2);
    p.g.fill();
    disc(p, x - size * 0.29, foot - size * 0.6, size * 0.018, '#1d2450');
    // Each entry is a sideways offset, an upward offset and a colour, in units that are scaled
    // again below. On a tall sheet the first balloon lands at 0.42 * 46 - 14 * 0.6 = 10.92 units
    // right of x and 0.45 * 46 + 34 * 0.75 = 46.2 units above foot.
    const strings: [number, number, string][] = [[-14, -34, '#ff6b6b'], [-5, -40, '#ffd93d'], [5, -36, '#4ecdc4'], [13, -31, '#ff9f68']];
    for (const [dx, dy, colour] of strings) {
      const [bx, by] = [x + size * 0.42 + dx * p.u * 0.6, foot - size * 0.45 + dy * p.u * 0.75];
      // The string starts at the balloon's centre, so it has to be drawn before the balloon, which
      // then covers its upper end. All four strings finish at the same point beside the elephant.
      layer(p, { strokeStyle: '#ffffffaa', lineWidth: p.u * 0.16 }, () => {
        p.g.beginPath();
        p.g.moveTo(bx, by);
        p.g.quadraticCurveTo(bx, foot - size * 0.4, x + size * 0.46, foot - size * 0.28);
        p.g.stroke();
      });
      p.g.fillStyle = colour;
      p.g.beginPath();
      p.g.ellipse(bx, by, p.u * 3.4, p.u * 4.2, 0, 0, Math.PI * 2);
      p.g.fill();
      p.g.fillStyle = '#ffffff66';
      p.g.beginPath();
      p.g.ellipse(bx - p.u * 1.2, by - p.u * 1.5, p.u * 0.7, p.u * 1.1, 0.5, 0, Math.PI * 2);
      p.g.fill();
    }
    // Painted after the elephant, so this nearer slope lies in front of it wherever the two
    // overlap.
    swell(p, 0.95, 0.12, ['#43549e', '#2b3778'], 0.7, 0.6);
    flakes(p, ['#ffffff', '#ffe9a8'], 40, 0.28, 0.9);
    grain(p, 0.09);
  },
};

const captainMarmalade: Poster = {
  title: {
    lines: ['Captain', 'Marmalade'],
    font: 'Chewy',
    colour: '#ffffff',
    leading: 0.6,
    shadow: '#0a4a5a66',
    turn: -0.04,
    tall: { y: 0.16, width: 0.82 },
    wide: { y: 0.42, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#37c2c9', '#8ee3d6', '#fff1b8']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.52 : 0.71);
    disc(p, p.w * (p.tall ? 0.2 : 0.5), p.h * (p.tall ? 0.4 : 0.2), p.u * 9, '#fff7cf');
    puff(p, p.w * 0.84, p.h * (p.tall ? 0.36 : 0.2), p.u * 6, '#ffffff');
    puff(p, p.w * (p.tall ? 0.08 : 0.56), p.h * 0.52, p.u * 5, '#ffffffcc');
    // The waterline shared by the boat and all four waves; changing it moves them as one.
    const sea = p.h * 0.76;
    const size = p.u * (p.tall ? 62 : 56);
    // Fills from a scalloped edge down to the bottom of the sheet. Canvas y grows downwards, so a
    // positive high pulls each 12-unit arc below level and leaves crests at the joins; a curve
    // gets halfway to its control point, so high 4 dips 2 units. With shift 0 the arcs run from
    // -12 to 168 units. A shift above 1 would start the edge inside the sheet and leave the left
    // side bare.
    const wave = (level: number, high: number, colour: string, shift: number) => {
      g.fillStyle = colour;
      g.beginPath();
      g.moveTo(-p.u * 10, p.h);
      for (let at = -1; at < 14; at += 1) {
        const from = (at + shift) * p.u * 12;
        g.lineTo(from, level);
        g.quadraticCurveTo(from + p.u * 6, level + high * p.u, from + p.u * 12, level);
      }
      g.lineTo(p.w + p.u * 10, p.h);
      g.fill();
    };
    // This wave goes in before the boat and so lies behind it. The three after the layer sit
    // lower, get darker and cover the bottom of the hull, which puts the boat in the water.
    wave(sea - p.u * 5, 4, '#1f9fb5', 0.4);
    // Inside this layer the origin is the boat's own centre line near the water, tipped slightly
    // anticlockwise. Every measure is a fraction of size, so sail, cat and hull lean and scale as
    // one piece.
    layer(p, {}, () => {
      g.translate(x, sea + p.u * 3);
      g.rotate(-0.06);
      g.fillStyle = '#fff8e8';
      g.fill(new Path2D(`M${-size * 0.02} ${-size * 0.3} L${-size * 0.02} ${-size * 0.92} C${size * 0.25} ${-size * 0.75} ${size * 0.36} ${-size * 0.5} ${size * 0.38} ${-size * 0.32}Z`));
      g.fillStyle = '#ff6b4a';
      g.fill(new Path2D(`M${-size * 0.02} ${-size * 0.72} C${size * 0.14} ${-size * 0.66} ${size * 0.24} ${-size * 0.6} ${size * 0.3} ${-size * 0.54} C${size * 0.34} ${-size * 0.48} ${size * 0.36} ${-size * 0.43} ${size * 0.37} ${-size * 0.4} C${size * 0.2} ${-size * 0.48} ${size * 0.08} ${-size * 0.52} ${-size * 0.02} ${-size * 0.54}Z`));
      g.fillStyle = '#7a4424';
      // The mast spans -0.035 to -0.01 of size, which covers the straight edge of both sail shapes
      // at -0.02. Drawn earlier, it would be half hidden by them.
      g.fillRect(-size * 0.035, -size * 0.96, size * 0.025, size * 0.8);
      stamp(p, outlines.cat, -size * 0.22, -size * 0.13, size * 0.46, '#ff9a2e');
      // Anchor for the cat's face and cap. It repeats the x of the stamp above and sits 0.28 of
      // size over its foot, so moving the cat means changing both places.
      const [cx, cy] = [-size * 0.22, -size * 0.41];
      g.strokeStyle = '#d96a12';
      g.lineWidth = size * 0.014;
      g.lineCap = 'round';
      g.stroke(new Path2D(`M${cx} ${cy - size * 0.05} l0 ${size * 0.035} M${cx - size * 0.03} ${cy - size * 0.045} l${size * 0.008} ${size * 0.03} M${cx + size * 0.03} ${cy - size * 0.045} l${-size * 0.008} ${size * 0.03}`));
      for (const side of [-1, 1]) {
        disc(p, cx + side * size * 0.04, cy + size * 0.015, size * 0.02, '#ffffff');
        // Pupils sit at 0.036 against 0.04 for the whites, drawing the gaze slightly inwards on
        // both sides.
        disc(p, cx + side * size * 0.036, cy + size * 0.017, size * 0.012, '#23170e');
      }
      g.fillStyle = '#ffe9d0';
      g.beginPath();
      g.ellipse(cx, cy + size * 0.055, size * 0.036, size * 0.024, 0, 0, Math.PI * 2);
      g.fill();
      disc(p, cx, cy + size * 0.042, size * 0.01, '#e0506a');
      g.fillStyle = '#1d3f72';
      g.fill(new Path2D(`M${cx - size * 0.1} ${cy - size * 0.055} C${cx - size * 0.12} ${cy - size * 0.15} ${cx + size * 0.12} ${cy - size * 0.15} ${cx + size * 0.1} ${cy - size * 0.055}Z`));
      g.fillStyle = '#ffffff';
      g.fillRect(cx - size * 0.1, cy - size * 0.07, size * 0.2, size * 0.02);
      disc(p, cx, cy - size * 0.1, size * 0.016, '#ffd23f');
      // The hull comes after cat and mast so that it stands in front of them, and the pale band
      // below must follow it to show on its side.
      stamp(p, outlines.boat, 0, size * 0.08, size, ['#e2463a', '#e2463a', '#e2463a', '#a82430']);
      g.fillStyle = '#fff8e8';
      g.fill(new Path2D(`M${-size * 0.46} ${-size * 0.27} C${-size * 0.28} ${-size * 0.2} ${size * 0.28} ${-size * 0.2} ${size * 0.46} ${-size * 0.29} L${size * 0.45} ${-size * 0.25} C${size * 0.28} ${-size * 0.16} ${-size * 0.28} ${-size * 0.16} ${-size * 0.45} ${-size * 0.23}Z`));
    });
    wave(sea + p.u * 1, 4.6, '#178aa5', 0);
    wave(sea + p.u * 8, 5, '#0f6f8d', 0.5);
    wave(sea + p.u * 15, 5, '#0b5674', 0.2);
    grain(p, 0.1);
  },
};

const robotsDontCry: Poster = {
  title: {
    lines: ['Robots', 'Don’t Cry'],
    font: 'Titan One',
    colour: '#fff3df',
    leading: 0.7,
    tall: { y: 0.15, width: 0.76 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#ff8f6b', '#ff6f61']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.62 : 0.56);
    disc(p, x, y, p.u * (p.tall ? 41 : 38), '#ffb18c');
    layer(p, { lineCap: 'round' }, () => {
      g.translate(x, y + p.u * (p.tall ? 6 : 5));
      // From here one number is 0.56 of a sheet unit, which lets the robot be drawn with plain
      // fixed coordinates. The 72-wide body comes out about 40 units wide, and line widths shrink
      // by the same factor.
      g.scale(p.u * 0.56, p.u * 0.56);
      const box = (left: number, top: number, wide: number, high: number, round: number, colour: string) => {
        g.fillStyle = colour;
        g.beginPath();
        g.roundRect(left, top, wide, high, round);
        g.fill();
      };
      g.strokeStyle = '#2f7f86';
      g.lineWidth = 7;
      // Arms go first because their round ends at x -36 and 36 poke into the body, which then
      // covers them. The right arm ends at 48, -4, where the flower stem begins later on.
      g.stroke(new Path2D('M-36 34 C-58 40 -58 62 -46 70 M36 34 C58 30 60 4 48 -4'));
      box(-36, 22, 72, 80, 16, '#46aab0');
      // A darker box over the right half gives the body its shading. It shares the body's right
      // edge, since 0 + 36 equals -36 + 72, and its corner radius, so no shade spills past the
      // outline. The head is shaded the same way.
      box(0, 22, 36, 80, 16, '#3a949b');
      box(-22, 36, 44, 26, 6, '#1d4f57');
      for (const [at, colour] of [[-12, '#ffd23f'], [0, '#ff6f61'], [12, '#b8f2c8']] as const) disc(p, at, 49, 4, colour);
      // The neck overlaps the body from 22 to 26, and the head painted next reaches down to 16,
      // which leaves 16 to 26 in view.
      box(-10, 12, 20, 14, 3, '#2f7f86');
      box(-46, -52, 92, 68, 22, '#6fd0cf');
      box(0, -52, 46, 68, 22, '#5bbcbd');
      box(-56, -30, 12, 24, 5, '#2f7f86');
      box(44, -30, 12, 24, 5, '#2f7f86');
      box(-36, -40, 72, 42, 15, '#173c48');
      for (const side of [-1, 1]) {
        disc(p, side * 15, -20, 9, '#fff8e0');
        // Only the eye centre is mirrored by side; the pupil shift of 3 is to the right for both,
        // so the robot looks towards the flower instead of going cross-eyed.
        disc(p, side * 15 + 3, -18, 4.6, '#173c48');
        disc(p, side * 15 + 1, -21, 1.9, '#ffffff');
      }
      g.strokeStyle = '#fff8e0';
      g.lineWidth = 3;
      g.stroke(new Path2D('M-7 -6 C-3 -2.5 3 -2.5 7 -6'));
      g.fillStyle = '#8fe4ff';
      g.fill(new Path2D('M-17 -6 C-23 4 -22 10 -17 10 C-12 10 -11 4 -17 -6Z'));
      g.strokeStyle = '#2f7f86';
      g.lineWidth = 5;
      g.stroke(new Path2D('M0 -52 L0 -68'));
      disc(p, 0, -72, 6, '#ffd23f');
      g.strokeStyle = '#2f8f4e';
      g.lineWidth = 4;
      g.stroke(new Path2D('M47 2 C50 -12 48 -26 52 -40'));
      g.fillStyle = '#2f8f4e';
      g.fill(new Path2D('M50 -16 C58 -24 68 -22 70 -14 C62 -8 54 -8 50 -16Z'));
      // Seven petals at steps of 0.9 radians add up to 6.3, close to a full turn of 6.28, so the
      // ring closes without a visible gap. Another petal count needs another step. The yellow
      // centre goes on afterwards to cover the inner overlaps.
      for (let petal = 0; petal < 7; petal += 1) disc(p, 52 + Math.cos(petal * 0.9) * 8.5, -46 + Math.sin(petal * 0.9) * 8.5, 6.4, '#fff3df');
      disc(p, 52, -46, 6, '#ffb703');
    });
    g.fillStyle = '#e3524f';
    g.beginPath();
    // The centre lies just below the sheet, so only the top of the ellipse shows, rising to 0.92
    // of the height when tall and 0.88 when wide. Its half-width of 0.8 of the sheet reaches past
    // both sides, and it covers any part of the robot below that curve.
    g.ellipse(x, p.h * 1.02, p.w * 0.8, p.h * (p.tall ? 0.1 : 0.14), 0, 0, Math.PI * 2);
    g.fill();
    grain(p, 0.12);
  },
};

const moonlightBakery: Poster = {
  title: {
    lines: ['Moonlight', 'Bakery'],
    font: 'Baloo 2',
    weight: 800,
    colour: '#fff0cf',
    leading: 0.8,
    tall: { y: 0.86, width: 0.74 },
    wide: { y: 0.42, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#141c4a', '#2d3f8a', '#6c6fc0']);
    stars(p, 220, 0.7, '#fff2c9');
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.25 : 0.25);
    glow(p, x, y, p.u * 50, '#ffcf7a', 0.7);
    layer(p, { lineCap: 'round' }, () => {
      g.translate(x, y);
      g.rotate(0.5);
      g.scale(p.u * (p.tall ? 0.3 : 0.21), p.u * (p.tall ? 0.3 : 0.21));
      const crescent = new Path2D('M-22 -66 C-52 -50 -72 -14 -62 24 C-50 62 0 82 40 62 C54 55 64 44 68 34 C72 26 62 20 54 24 C24 36 -8 22 -16 -6 C-20 -24 -14 -40 -4 -54 C2 -64 -12 -72 -22 -66Z');
      const crust = g.createLinearGradient(-60, 60, 20, -20);
      crust.addColorStop(0, '#b5622a');
      crust.addColorStop(0.45, '#eda24a');
      crust.addColorStop(1, '#ffdf94');
      g.fillStyle = crust;
      g.fill(crescent);
      // The crescent is filled before it becomes the clip. The fold lines run out to a radius of
      // 88, well beyond the crust, and the clip trims them to its outline. It must end with this
      // layer, or the town and shop would be cut to the same shape.
      g.clip(crescent);
      // Two passes over the same eight folds: dark creases first, then pale lines turned by 5 *
      // 0.014 = 0.07 radians, so each crease gets a lit edge beside it.
      for (const [colour, wide, shift] of [['#9c4d1d', 3.4, 0], ['#ffeab4aa', 3, 5]] as const) {
        g.strokeStyle = colour;
        g.lineWidth = wide;
        for (let fold = 0; fold < 8; fold += 1) {
          // Folds fan out around 6, -2 from 4.3 radians down to 0.8. The control point is turned a
          // further 0.22 radians, which bends each line like rolled dough.
          const turn = 4.3 - fold * 0.5 + shift * 0.014;
          const [cos, sin] = [Math.cos(turn), Math.sin(turn)];
          g.beginPath();
          g.moveTo(6 + cos * 20, -2 + sin * 20);
          g.quadraticCurveTo(6 + Math.cos(turn + 0.22) * 52, -2 + Math.sin(turn + 0.22) * 52, 6 + cos * 88, -2 + sin * 88);
          g.stroke();
        }
      }
    });
    const floor = p.h * (p.tall ? 0.72 : 0.84);
    // The skyline takes its base as a fraction, so the pixel value is divided by the height again.
    // The street rectangle that follows starts at the same level and covers everything below it.
    skyline(p, { base: floor / p.h, low: 0.08, high: 0.19, fill: ['#3b4a9a', '#2b3680'], wide: 8, windows: ['#ffd98a'], lit: 0.12 });
    const shop = p.u * (p.tall ? 32 : 30);
    g.fillStyle = '#1a2152';
    g.fillRect(0, floor, p.w, p.h);
    g.fillStyle = '#7a3d5c';
    g.fillRect(x - shop / 2, floor - shop * 0.78, shop, shop * 0.78);
    g.fillStyle = '#ffdf94';
    g.fillRect(x - shop * 0.43, floor - shop * 0.4, shop * 0.5, shop * 0.32);
    g.fillRect(x + shop * 0.15, floor - shop * 0.42, shop * 0.25, shop * 0.42);
    for (let stripe = 0; stripe < 8; stripe += 1) {
      g.fillStyle = stripe % 2 ? '#fff3df' : '#e8505b';
      g.beginPath();
      // Stripes advance by 0.135 of the shop but are 0.136 wide, and that sliver of overlap
      // prevents hairline gaps. Eight of them span -0.54 to 0.54, slightly wider than the wall,
      // with just the lower corners rounded for a scalloped awning.
      g.roundRect(x - shop * 0.54 + stripe * shop * 0.135, floor - shop * 0.58, shop * 0.136, shop * 0.16, [0, 0, shop * 0.06, shop * 0.06]);
      g.fill();
    }
    // Five buns run from -0.37 to 0.01 of the shop's width, inside the window's -0.43 to 0.07, and
    // their undersides at 0.082 above the floor rest almost on its lower edge at 0.08.
    for (let bun = 0; bun < 5; bun += 1) disc(p, x - shop * (0.37 - bun * 0.095), floor - shop * 0.12, shop * 0.038, '#b5622a');
    // Added after the shop so that the warm light spreads over the front and the street instead of
    // being hidden behind the wall.
    glow(p, x, floor - shop * 0.2, shop * 1.1, '#ffb84a', 0.6);
    grain(p, 0.09);
  },
};

const tukTukToTheMoon: Poster = {
  title: {
    lines: ['Tuk-Tuk', 'to the Moon'],
    font: 'Chewy',
    colour: '#fff6d8',
    leading: 0.6,
    tall: { y: 0.85, width: 0.8 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#1b1244', '#4a2382', '#a03a94', '#ff7d7d']);
    stars(p, 280, 0.85, '#fff3d0');
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.7);
    disc(p, p.w * (p.tall ? 0.76 : 0.9), p.h * (p.tall ? 0.17 : 0.22), p.u * 16, ['#fffbe6', '#ffdf9e']);
    // Craters repeat the moon's centre expressions from the line above, so both lines must change
    // together. The farthest crater edge is about 9.7 units out, inside the radius of 16.
    for (const [dx, dy, r] of [[-5, -3, 3], [4, 4, 4], [-2, 7, 2]] as const) disc(p, p.w * (p.tall ? 0.76 : 0.9) + dx * p.u, p.h * (p.tall ? 0.17 : 0.22) + dy * p.u, r * p.u, '#f0c987');
    const y = p.h * (p.tall ? 0.47 : 0.54);
    // Counts down so that the far, large puffs are painted first and the small, bright ones near
    // the vehicle end up on top. At 15 a puff sits 55 units left and 41 down with size 8.4; at 0
    // it is 17 left, 11 down and size 1.4. Steps 10 to 15 are pink, 5 to 9 paler and 0 to 4 cream.
    for (let at = 15; at >= 0; at -= 1) {
      const part = at / 15;
      puff(p, x - p.u * (17 + part * 38), y + p.u * (11 + part * 30), p.u * (1.4 + part * 7), part > 0.66 ? '#e98bb0' : part > 0.33 ? '#ffc2c8' : '#fff0e0');
    }
    layer(p, { lineCap: 'round', lineJoin: 'round' }, () => {
      g.translate(x, y);
      g.rotate(-0.42);
      g.scale(p.u * 0.36, p.u * 0.36);
      const part = (colour: string, path: string) => {
        g.fillStyle = colour;
        g.fill(new Path2D(path));
      };
      // Flames come before the bodywork so that it overlaps their roots, the larger orange one
      // first and the yellow core over it.
      part('#ff9f1c', 'M-58 18 L-84 10 L-74 22 L-92 28 L-72 32 L-82 44 L-56 34Z');
      part('#ffd23f', 'M-58 22 L-74 18 L-68 26 L-78 29 L-66 31 L-70 37 L-56 32Z');
      part('#1d8f5a', 'M-56 -6 L-56 36 L52 36 C60 36 62 28 58 20 L44 -6Z');
      part('#ffd23f', 'M-56 -6 C-56 -40 -48 -48 -36 -48 L14 -48 C26 -48 34 -30 44 -6Z');
      // Two separate openings leave a strip from -8 to -2 that reads as the roof post. The heads
      // are drawn later and therefore show inside the windows.
      part('#2a1a4a', 'M-46 -6 C-46 -30 -42 -38 -34 -38 L-8 -38 L-8 -6Z M-2 -38 L12 -38 C20 -36 27 -22 33 -6 L-2 -6Z');
      part('#f7e8c8', 'M-56 6 L54 6 L57 12 L-56 12Z');
      disc(p, 8, -18, 9, '#c98252');
      part('#2a1a2a', 'M-1 -20 C-2 -30 16 -32 17 -20 C12 -24 6 -24 -1 -20Z');
      disc(p, 12, -18, 1.4, '#1a1018');
      disc(p, -28, -17, 8, '#a8643e');
      part('#e0304f', 'M-37 -18 C-38 -30 -19 -30 -19 -18 C-24 -22 -32 -22 -37 -18Z');
      disc(p, 52, 16, 5, '#fff7cf');
      for (const wheel of [-34, 36]) {
        disc(p, wheel, 38, 12, '#1a1230');
        disc(p, wheel, 38, 6, '#d9d2e9');
      }
    });
    // The lamp at 52, 16 inside the layer, scaled by 0.36 and turned by -0.42, lands about 19
    // units right of x and 2 above y. This glow is placed near there by hand, outside the layer,
    // so a new tilt or scale needs new offsets here too.
    glow(p, x + p.u * 20, y - p.u * 4, p.u * 13, '#fff3b8', 0.9);
    skyline(p, { base: 1.01, low: 0.03, high: 0.09, fill: '#1b0f3d', windows: ['#ffd98a'], lit: 0.2, wide: 6, domes: true });
    grain(p, 0.09);
  },
};

/**
 * The wide layout brings its own two-line split and leading, while the tall one keeps the title on
 * one line.
 */
const owlSchool: Poster = {
  title: {
    lines: ['Owl School'],
    font: 'Fredoka',
    weight: 700,
    colour: '#fff4da',
    tall: { y: 0.13, width: 0.78 },
    wide: { y: 0.5, x: 0.06, width: 0.32, lines: ['Owl', 'School'], leading: 0.9 },
  },
  paint(p) {
    ground(p, ['#0f3d3e', '#14555a', '#1f7a6f']);
    const g = p.g;
    const middle = p.w * (p.tall ? 0.5 : 0.7);
    disc(p, middle, p.h * (p.tall ? 0.42 : 0.38), p.u * (p.tall ? 28 : 27), '#ffe7a6');
    smoke(p, '#0f3d3e', { scale: 2, flat: 4, from: 0.5, to: 0.75, strength: 0.35, top: 0.2, bottom: 0.8 });
    const bough = p.h * (p.tall ? 0.78 : 0.82);
    // Both ends lie 4 units outside the sheet so the round caps never show. The control point
    // lifts the middle, where the curve passes 0.25 units below bough, close to where the owls are
    // placed.
    layer(p, { strokeStyle: '#3a2218', lineWidth: p.u * 4, lineCap: 'round' }, () => g.stroke(new Path2D(`M${-p.u * 4} ${bough + p.u * 5} Q${p.w * 0.5} ${bough - p.u * 4} ${p.w + p.u * 4} ${bough + p.u * 4}`)));
    // Draws one owl with its feet near the origin and size as its unit of length. The ear tips are
    // at -1.42, so size 21 makes a bird about 30 units high. Stroke widths use the same scale,
    // which is why the eyelid line is as thin as 0.04.
    const owl = (dx: number, size: number, body: string, wing: string, belly: string, hat: boolean, sleepy: boolean) => {
      layer(p, {}, () => {
        g.translate(middle + dx * p.u, bough + p.u);
        g.scale(size * p.u, size * p.u);
        const part = (colour: string, path: string) => {
          g.fillStyle = colour;
          g.fill(new Path2D(path));
        };
        part(body, 'M-.5 -.3 C-.56 -.9 -.5 -1.2 -.46 -1.42 C-.3 -1.32 -.2 -1.28 0 -1.28 C.2 -1.28 .3 -1.32 .46 -1.42 C.5 -1.2 .56 -.9 .5 -.3 C.4 .02 -.4 .02 -.5 -.3Z');
        part(belly, 'M-.3 -.3 C-.32 -.6 -.2 -.74 0 -.74 C.2 -.74 .32 -.6 .3 -.3 C.22 -.06 -.22 -.06 -.3 -.3Z');
        part(wing, 'M-.5 -.75 C-.66 -.5 -.6 -.2 -.42 -.1 C-.4 -.36 -.4 -.6 -.5 -.75Z M.5 -.75 C.66 -.5 .6 -.2 .42 -.1 C.4 -.36 .4 -.6 .5 -.75Z');
        for (const side of [-1, 1]) {
          disc(p, side * 0.21, -0.98, 0.22, '#fff4da');
          if (sleepy) {
            g.strokeStyle = '#2a1710';
            g.lineWidth = 0.04;
            g.stroke(new Path2D(`M${side * 0.21 - 0.11} -.98 q.11 .1 .22 0`));
          } else {
            disc(p, side * 0.19, -0.97, 0.12, '#2a1710');
            disc(p, side * 0.19 + 0.04, -1.01, 0.04, '#ffffff');
          }
        }
        part('#ff9f1c', 'M-.07 -.9 L.07 -.9 L0 -.74Z M-.24 -.06 h.12 v.1 h-.12Z M.12 -.06 h.12 v.1 h-.12Z');
        if (hat) {
          part('#1d2438', 'M0 -1.62 L.52 -1.42 L0 -1.24 L-.52 -1.42Z M-.26 -1.36 L.26 -1.36 L.24 -1.2 L-.24 -1.2Z');
          part('#ffd23f', 'M.44 -1.44 L.48 -1.44 L.48 -1.14 L.52 -1.08 L.4 -1.08 L.44 -1.14Z');
        }
      });
    };
    owl(-26, 12, '#b8583c', '#8f3f2c', '#f2b07c', false, false);
    owl(25, 13, '#5d6bb0', '#414c8c', '#b9c3ee', false, true);
    owl(0, 21, '#8a5a3b', '#6a4029', '#e9c08f', true, false);
    for (let leaf = 0; leaf < 26; leaf += 1) {
      const across = p.random();
      // The remainder stays between 0 and 2, so the lookup cannot miss and the exclamation mark
      // just tells the type checker so.
      g.fillStyle = ['#2f9c6f', '#57c084', '#1f7a55'][leaf % 3]!;
      g.beginPath();
      g.ellipse(across * p.w, bough + p.u * (3 + p.random() * 5), p.u * 2.4, p.u * 1.1, p.random() * 3, 0, Math.PI * 2);
      g.fill();
    }
    grain(p, 0.1);
  },
};

const whaleNextDoor: Poster = {
  title: {
    lines: ['The Whale', 'Next Door'],
    font: 'Baloo 2',
    weight: 700,
    colour: '#114a68',
    leading: 0.8,
    tall: { y: 0.13, width: 0.74 },
    wide: { y: 0.28, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#ffe7c4', '#ffcfb0', '#f9a8a0']);
    const g = p.g;
    const sea = p.h * (p.tall ? 0.62 : 0.66);
    puff(p, p.w * 0.12, p.h * 0.42, p.u * 5, '#fff6e8');
    puff(p, p.w * 0.9, p.h * (p.tall ? 0.33 : 0.2), p.u * 6, '#fff6e8');
    const x = p.w * (p.tall ? 0.5 : 0.64);
    const s = p.u * 0.4;
    layer(p, {}, () => {
      // The origin sits on the sea level, so negative y is above water. The body reaches down to
      // 36, and that lower edge is left for the waves to cover.
      g.translate(x, sea);
      g.scale(s, s);
      const back = g.createLinearGradient(0, -80, 0, 40);
      back.addColorStop(0, '#2f8fb8');
      back.addColorStop(1, '#135a7f');
      g.fillStyle = back;
      g.fill(new Path2D('M-96 30 C-104 -30 -60 -74 0 -74 C50 -74 74 -40 86 0 C92 -14 92 -30 84 -44 C100 -46 108 -38 110 -28 C116 -40 128 -42 138 -36 C134 -14 116 10 104 36Z'));
      g.fillStyle = '#d9f0f2';
      g.fill(new Path2D('M-98 8 C-70 24 -30 24 0 20 C-10 34 -40 44 -90 44Z'));
      disc(p, -62, -8, 5, '#0a2c42');
      disc(p, -60.5, -10, 1.8, '#ffffff');
      g.strokeStyle = '#0a2c42';
      g.lineWidth = 2.6;
      g.lineCap = 'round';
      g.stroke(new Path2D('M-94 12 C-84 20 -74 18 -68 12'));
      // The wall continues 6 below base so that it stays joined to the curved back. For the first
      // house the wall top is at -68 - 26 = -94 and the roof peak 24 * 0.7 = 16.8 higher, with
      // eaves 4 past each wall.
      const house = (left: number, base: number, wide: number, high: number, wall: string, roof: string) => {
        g.fillStyle = wall;
        g.fillRect(left, base - high, wide, high + 6);
        g.fillStyle = roof;
        g.fill(new Path2D(`M${left - 4} ${base - high} L${left + wide / 2} ${base - high - wide * 0.7} L${left + wide + 4} ${base - high}Z`));
        g.fillStyle = '#ffe08a';
        g.fillRect(left + wide * 0.2, base - high * 0.75, wide * 0.24, high * 0.26);
        g.fillRect(left + wide * 0.58, base - high * 0.75, wide * 0.24, high * 0.26);
        g.fillStyle = '#6b3a2e';
        g.fillRect(left + wide * 0.38, base - high * 0.34, wide * 0.24, high * 0.36);
      };
      house(-30, -68, 24, 26, '#fff3df', '#e8505b');
      house(-2, -70, 20, 38, '#ffc96b', '#2f7f86');
      house(22, -64, 22, 22, '#f7a08a', '#7a3d5c');
      g.strokeStyle = '#8fd8ea';
      g.lineWidth = 5;
      g.stroke(new Path2D('M-52 -60 C-54 -84 -66 -94 -78 -86 M-52 -60 C-52 -88 -40 -98 -32 -90'));
    });
    // Four bands of water go over the whale from far to near, each darker than the last. On a tall
    // sheet their bases are 0.68, 0.775, 0.87 and 0.965 of the height; drawing them in reverse
    // would bury the near ones.
    for (const [at, colour] of [[0, '#57b7c6'], [1, '#2f95ae'], [2, '#1d7392'], [3, '#114f6f']] as const) swell(p, (sea / p.h) + 0.06 + at * 0.095, 0.035, colour, 2.2 - at * 0.3, at * 0.37);
    grain(p, 0.1);
  },
};

/**
 * The posters are private to the module, so a new one can be reached from outside only after it
 * gets an entry here. Keys are the titles in lower case with hyphens and no apostrophe.
 */
export const family: Record<string, Poster> = {
  'the-elephant-who-forgot': elephantWhoForgot,
  'captain-marmalade': captainMarmalade,
  'robots-dont-cry': robotsDontCry,
  'moonlight-bakery': moonlightBakery,
  'tuk-tuk-to-the-moon': tukTukToTheMoon,
  'owl-school': owlSchool,
  'the-whale-next-door': whaleNextDoor,
};
