/*
 * Paints eight documentary posters on a canvas, each an object with title settings and a paint
 * function for a tall and a wide layout. The pictures are mostly built from small local functions
 * or loops that repeat one shape (a cell, a stair, a tentacle, a star, a leaf) with sizes and
 * angles worked out per copy. Later calls cover or tint earlier ones, so their order matters, and
 * grain comes last in each. Scatter is drawn from p.random, so adding or removing a draw shifts
 * the values that all later shapes receive. The record at the end maps text keys to the posters.
 */
import { outlines, stamp } from '../figures';
import { flakes, ridge } from '../land';
import { disc, faint, glow, grain, ground, ramp, shade, smoke, stars, vignette } from '../light';
import { layer } from '../sheet';
import type { Poster } from './poster';

const beekeeperOfCoorg: Poster = {
  title: {
    lines: ['The Beekeeper', 'of Coorg'],
    font: 'Abril Fatface',
    colour: '#3a1905',
    leading: 0.8,
    tall: { y: 0.13, width: 0.82 },
    wide: { y: 0.5, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#ffd25e', '#ffb52e']);
    const g = p.g;
    const size = p.u * 5.6;
    const cell = (x: number, y: number, reach: number, fill: string | CanvasGradient) => {
      g.fillStyle = fill;
      g.beginPath();
      // The twelfth of a turn added to each corner stands the hexagon on a point, which the row
      // layout below relies on. Such a cell is about 1.73 times its reach wide.
      for (let corner = 0; corner < 6; corner += 1) g.lineTo(x + reach * Math.cos((corner / 6 + 1 / 12) * Math.PI * 2), y + reach * Math.sin((corner / 6 + 1 / 12) * Math.PI * 2));
      g.fill();
    };
    for (let row = 0; row < 26; row += 1) {
      for (let column = 0; column < 24; column += 1) {
        // Odd rows shift by half a column (0.875 of 1.75) so the cells interlock. The steps of
        // 1.75 and 1.52 are a little over the exact 1.73 and 1.5 of a honeycomb, which leaves thin
        // gaps.
        const x = column * size * 1.75 + (row % 2) * size * 0.875;
        const y = row * size * 1.52;
        // Negative on the title's side, so the comb stays clear of the words. The random term
        // moves the limit by up to 0.175 either way: when tall, cells are absent above about 0.18
        // of the height, certain below about 0.34, and ragged in between.
        const near = p.tall ? (y / p.h - 0.26) * 2.2 : (x / p.w - 0.48) * 2.6;
        if (near + (p.random() - 0.5) * 0.35 < 0) continue;
        cell(x, y, size * 0.97, '#d97a0a');
        const honey = g.createLinearGradient(x, y - size, x, y + size);
        // One draw decides two things: under 0.5 the cell is dark, otherwise bright, and above 0.8
        // it also gets a highlight. Highlights therefore appear on bright cells alone.
        const full = p.random();
        honey.addColorStop(0, full < 0.5 ? '#8f4306' : '#ffc53d');
        honey.addColorStop(1, full < 0.5 ? '#c66a0c' : '#f08c13');
        cell(x, y, size * 0.8, honey);
        if (full > 0.8) {
          g.fillStyle = '#fff0b888';
          g.beginPath();
          g.ellipse(x - size * 0.2, y - size * 0.35, size * 0.28, size * 0.13, -0.5, 0, Math.PI * 2);
          g.fill();
        }
      }
    }
    // Drawn in a space where 1 equals reach, with the head towards positive x, so turn is the
    // heading. Line widths inside are fractions of reach for the same reason.
    const bee = (x: number, y: number, reach: number, turn: number) => {
      layer(p, {}, () => {
        g.translate(x, y);
        g.rotate(turn);
        g.scale(reach, reach);
        // The blur is computed from reach because a canvas filter length is not enlarged by the
        // current scale, unlike the disc it softens.
        layer(p, { filter: `blur(${reach * 0.12}px)`, globalAlpha: 0.35 }, () => disc(p, 0.15, 0.35, 0.8, '#5a2605'));
        g.fillStyle = '#ffffffcc';
        // Wings come before the body so that the abdomen and thorax hide where they join.
        for (const [wx, wy, wt] of [[-0.05, -0.72, 0.5], [-0.05, 0.72, -0.5], [-0.4, -0.5, 0.9], [-0.4, 0.5, -0.9]] as const) {
          g.beginPath();
          g.ellipse(wx, wy, 0.28, 0.6, wt, 0, Math.PI * 2);
          g.fill();
        }
        // The clip trims the plain rectangles of colour and stripes to the abdomen's oval. It is
        // undone before the thorax, head and feelers, which lie partly or wholly outside that
        // oval.
        g.save();
        g.beginPath();
        g.ellipse(-0.25, 0, 0.85, 0.46, 0, 0, Math.PI * 2);
        g.clip();
        g.fillStyle = '#ffb703';
        g.fillRect(-2, -1, 4, 2);
        g.fillStyle = '#2a1206';
        for (const stripe of [-1.1, -0.72, -0.34, 0.04]) g.fillRect(stripe, -1, 0.19, 2);
        g.restore();
        disc(p, 0.42, 0, 0.38, '#5a3410');
        disc(p, 0.82, 0, 0.24, '#2a1206');
        g.strokeStyle = '#2a1206';
        g.lineWidth = 0.06;
        g.stroke(new Path2D('M.95 -.12 Q1.2 -.3 1.3 -.2 M.95 .12 Q1.2 .3 1.3 .2'));
      });
    };
    bee(p.w * (p.tall ? 0.4 : 0.68), p.h * (p.tall ? 0.56 : 0.5), p.u * (p.tall ? 14 : 12), -0.5);
    bee(p.w * (p.tall ? 0.82 : 0.9), p.h * (p.tall ? 0.36 : 0.24), p.u * 5, -2.6);
    bee(p.w * (p.tall ? 0.16 : 0.9), p.h * 0.84, p.u * 4.4, 0.7);
    grain(p, 0.1);
  },
};

const cityOfSteps: Poster = {
  title: {
    lines: ['City of', 'Steps'],
    font: 'Playfair Display',
    weight: 700,
    colour: '#fff3da',
    leading: 0.7,
    shadow: '#2a0d0a99',
    tall: { y: 0.2, width: 0.66 },
    wide: { y: 0.5, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#f2b873', '#c4713e']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.6);
    const y = p.h * (p.tall ? 0.62 : 0.56);
    const levels = 15;
    // Works from the rim inwards, each level painting over the middle of the one before. part
    // falls from 1 to 1/15, which takes the tall half-width from 78 units down to about 4.5, small
    // enough for the 7-unit pool to cover the last level.
    for (let level = 0; level < levels; level += 1) {
      const part = 1 - level / levels;
      const half = p.u * (p.tall ? 78 : 92) * part ** 1.05;
      const rise = half * 0.8;
      // Blends towards the second colour with depth. At level 14 the blend is 14/15, so a channel
      // going from 255 to 176 gives 181. Both lists need the same length, as they are read by the
      // same index.
      const mix = (from: number[], to: number[]) => `rgb(${from.map((value, at) => Math.round(value + (to[at]! - value) * (1 - part))).join(',')})`;
      // Four triangles that meet at the centre, one per side of the pit. The left side is lightest
      // and the right darkest, which makes the light seem to come from one direction.
      const sides: [string, [number, number][]][] = [
        [mix([255, 196, 120], [176, 92, 62]), [[-1, -1], [1, -1], [0, 0]]],
        [mix([206, 108, 62], [96, 40, 48]), [[1, -1], [1, 1], [0, 0]]],
        [mix([236, 150, 84], [134, 62, 54]), [[1, 1], [-1, 1], [0, 0]]],
        [mix([255, 224, 160], [206, 118, 72]), [[-1, 1], [-1, -1], [0, 0]]],
      ];
      for (const [colour, points] of sides) {
        g.fillStyle = colour;
        g.beginPath();
        points.forEach(([px, py]) => g.lineTo(x + px * half, y + py * rise));
        g.fill();
      }
      g.strokeStyle = faint('#fff0cc', 0.7);
      g.lineWidth = Math.max(1, p.u * 0.3 * part);
      g.strokeRect(x - half, y - rise, half * 2, rise * 2);
      // Eleven flights at the rim, fewer as the levels shrink, with a floor of 2 because rounding
      // alone would give 1 at the innermost level.
      const flights = Math.max(2, Math.round(part * 11));
      const depth = (half / levels) * 1.15;
      for (let flight = 0; flight < flights; flight += 1) {
        // The centre of each flight on a scale from -1 to 1. With 11 flights the ends are at about
        // -0.91 and 0.91, and the 0.92 used below pulls them further from the corners.
        const along = ((flight + 0.5) / flights) * 2 - 1;
        const wide = half / flights * 0.42;
        // A triangle with its base on the level's edge and its tip towards the pool; comparing
        // with the centre picks the inward direction. At the rim the tip goes in about 6 units
        // while the next level begins after about 5.5, so the excess is covered when that level is
        // painted.
        const stair = (cx: number, cy: number, across: boolean, dark: string) => {
          g.fillStyle = dark;
          g.beginPath();
          if (across) {
            g.moveTo(cx - wide, cy);
            g.lineTo(cx + wide, cy);
            g.lineTo(cx, cy + (cy < y ? depth : -depth));
          } else {
            g.moveTo(cx, cy - wide * 0.8);
            g.lineTo(cx, cy + wide * 0.8);
            g.lineTo(cx + (cx < x ? depth : -depth), cy);
          }
          g.fill();
        };
        stair(x + along * half * 0.92, y - rise, true, faint('#5a2418', 0.55));
        stair(x + along * half * 0.92, y + rise, true, faint('#5a2418', 0.4));
        stair(x - half, y + along * rise * 0.92, false, faint('#7a3a1e', 0.5));
        stair(x + half, y + along * rise * 0.92, false, faint('#32101a', 0.55));
      }
    }
    // Painted after the last level so that it hides the smallest steps and the point where the
    // four sides meet.
    const pool = p.u * 7;
    g.fillStyle = ramp(p, ['#2f9c95', '#0d4f5c'], y - pool, y + pool);
    g.fillRect(x - pool, y - pool * 0.8, pool * 2, pool * 1.6);
    g.fillStyle = '#bff3ea66';
    g.fillRect(x - pool * 0.7, y - pool * 0.4, pool * 0.9, p.u * 0.3);
    g.fillRect(x - pool * 0.1, y + pool * 0.1, pool * 0.8, p.u * 0.25);
    // Multiply darkens the stonework under the title without flattening its detail. The layer
    // keeps that mode away from the vignette and grain.
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#7a2f1c', 0.9, 0.5));
    vignette(p, 0.4, '#2a0a10');
    grain(p, 0.1);
  },
};

const oceanAtNight: Poster = {
  title: {
    lines: ['The Ocean', 'at Night'],
    font: 'Italiana',
    colour: '#e9fbff',
    leading: 1.1,
    tall: { y: 0.85, width: 0.74 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#0a2a5e', '#06153a', '#020616']);
    const g = p.g;
    smoke(p, '#2a6fd0', { scale: 2, swirl: 1.5, from: 0.45, to: 0.9, strength: 0.4 });
    const jelly = (x: number, y: number, size: number, colour: string, lean: number) => {
      glow(p, x, y, size * 2.6, colour, 0.5);
      // Under screen, overlapping parts add light and never darken, so arms and bell glow through
      // one another.
      layer(p, { globalCompositeOperation: 'screen', lineCap: 'round' }, () => {
        g.translate(x, y);
        g.rotate(lean);
        for (let arm = 0; arm < 26; arm += 1) {
          // Dividing by 25 spreads the 26 arms evenly from -0.85 to 0.85 of size, just inside the
          // bell's rim. Sines of the arm number vary the sway, while length is drawn at random
          // between 1.4 and 4 sizes.
          const start = (arm / 25 - 0.5) * size * 1.7;
          const long = size * (1.4 + p.random() * 2.6);
          const sway = size * 0.35;
          // Built anew for each arm, since the fade has to reach zero exactly at that arm's own
          // length.
          const fade = g.createLinearGradient(0, 0, 0, long);
          fade.addColorStop(0, faint(colour, 0.7));
          fade.addColorStop(1, faint(colour, 0));
          g.strokeStyle = fade;
          g.lineWidth = size * (arm % 4 === 0 ? 0.05 : 0.016);
          g.beginPath();
          g.moveTo(start, size * 0.1);
          g.bezierCurveTo(start + sway * Math.sin(arm), long * 0.35, start * 0.6 - sway * Math.sin(arm * 1.7), long * 0.65, start * 0.8 + sway * Math.cos(arm), long);
          g.stroke();
        }
        // Four bells of shrinking width lie on one another to brighten the middle. Their lower
        // edge uses size without grow, so all four share one rim height. The strongest edge
        // opacity is 0.5 * 1.4 = 0.7, still below 1.
        for (const [grow, strength] of [[1, 0.4], [0.8, 0.35], [0.55, 0.4], [0.3, 0.5]] as const) {
          const bell = g.createRadialGradient(0, -size * 0.5 * grow, 0, 0, -size * 0.2 * grow, size * grow * 1.1);
          bell.addColorStop(0, faint('#ffffff', strength));
          bell.addColorStop(0.6, faint(colour, strength));
          bell.addColorStop(1, faint(colour, strength * 1.4));
          g.fillStyle = bell;
          g.fill(new Path2D(`M${-size * grow} ${size * 0.12} C${-size * grow * 1.05} ${-size * grow} ${size * grow * 1.05} ${-size * grow} ${size * grow} ${size * 0.12} C${size * grow * 0.7} ${size * 0.28} ${size * grow * 0.4} ${size * 0.02} 0 ${size * 0.2} C${-size * grow * 0.4} ${size * 0.02} ${-size * grow * 0.7} ${size * 0.28} ${-size * grow} ${size * 0.12}Z`));
        }
        g.strokeStyle = '#ffffff55';
        g.lineWidth = size * 0.012;
        for (let rib = -4; rib <= 4; rib += 1) g.stroke(new Path2D(`M0 ${-size * 0.66} Q${rib * size * 0.26} ${-size * 0.5} ${rib * size * 0.23} ${size * 0.1}`));
      });
    };
    const x = p.w * (p.tall ? 0.52 : 0.7);
    jelly(x, p.h * (p.tall ? 0.3 : 0.36), p.u * 17, '#ff7ac0', 0.16);
    jelly(x - p.u * (p.tall ? 26 : 24), p.h * (p.tall ? 0.55 : 0.62), p.u * 6.5, '#6ad7ff', -0.25);
    jelly(x + p.u * 27, p.h * (p.tall ? 0.62 : 0.56), p.u * 8, '#a58bff', 0.3);
    flakes(p, ['#9fe8ff', '#ffffff', '#ffb5dc'], 120, 0.18);
    shade(p, p.tall ? 'bottom' : 'left', '#020616', 0.8, 0.35);
    grain(p, 0.07);
  },
};

const lastHandloom: Poster = {
  title: {
    lines: ['The Last', 'Handloom'],
    font: 'DM Serif Display',
    colour: '#2a0f24',
    leading: 0.85,
    tall: { y: 0.165, width: 0.62 },
    wide: { y: 0.5, x: 0.08, width: 0.3 },
  },
  paint(p) {
    ground(p, '#f4e3c8');
    const g = p.g;
    const thread = p.u * 0.78;
    const colours = ['#b3123f', '#e4572e', '#f3a712', '#17767a', '#2b2d6e', '#7a1f5c'];
    // The cloth starts at a whole number of threads: at a column when wide, at a row when tall.
    // The area before it is left to the title, with bare warp showing there in the tall layout.
    const from = p.tall ? 0 : Math.floor((p.w * 0.42) / thread);
    const top = p.tall ? Math.floor((p.h * 0.3) / thread) : 0;
    for (let column = 0; column * thread < p.w; column += 1) {
      g.fillStyle = column % 2 ? '#e2c9a3' : '#d9bb90';
      if (column >= from || p.tall) g.fillRect(column * thread + thread * 0.2, 0, thread * 0.28, p.h);
    }
    for (let row = top; row * thread < p.h; row += 1) {
      // Frays the top edge of the tall cloth. The chance of a missing stitch is worn * 0.2:
      // certain in the first row, 0.8 in the second and none from the sixth on.
      const worn = p.tall ? Math.max(0, 5 - (row - top)) : 0;
      for (let column = from; column * thread < p.w; column += 1) {
        // The wide cloth frays along its left edge instead, from a 0.96 chance in the first column
        // down to none at the seventh. Short-circuiting means a tall stitch takes one random draw
        // and a wide one takes two.
        if (p.random() < worn * 0.2 || (!p.tall && p.random() < Math.max(0, 6 - (column - from)) * 0.16)) continue;
        // Coordinates inside a repeating tile of 28 threads, running from -14 to 13. The sum of
        // their absolute values is constant along diamond outlines, so each range of it paints a
        // ring.
        const [a, b] = [column % 28 - 14, row % 28 - 14];
        const diamond = Math.abs(a) + Math.abs(b);
        const wave = Math.abs(((column + row * 2) % 24) - 12);
        // The order of tests matters: 8 and 9 must be caught before the wider test below 13.
        // Counting outwards, 0 to 2 is gold, 3 to 5 red, 8 and 9 teal, the rest up to 12 orange,
        // and 14 the pale ground. The remaining threads fall to the diagonal wave, which shifts
        // two columns per row.
        const colour = diamond < 3 ? colours[2]! : diamond < 6 ? colours[0]! : diamond === 8 || diamond === 9 ? colours[3]! : diamond < 13 ? colours[1]! : diamond === 14 ? '#f4e3c8' : wave < 3 ? colours[5]! : colours[4]!;
        g.fillStyle = colour;
        g.fillRect(column * thread, row * thread, thread * 0.94, thread * 0.94);
        // Lightens or darkens the upper half of alternate stitches like a checkerboard, which
        // suggests threads passing over and under.
        g.fillStyle = (row + column) % 2 ? '#ffffff2e' : '#0000002e';
        g.fillRect(column * thread, row * thread, thread * 0.94, thread * 0.45);
      }
    }
    layer(p, {}, () => {
      // Places the shuttle on the cloth's starting edge: across it when tall, and given a quarter
      // turn when wide because that edge is vertical.
      g.translate(p.w * (p.tall ? 0.5 : 0.46), p.h * (p.tall ? 0.305 : 0.5));
      if (!p.tall) g.rotate(Math.PI / 2);
      g.fillStyle = '#3b140a66';
      g.fill(new Path2D(`M${-p.u * 24} ${p.u * 1.4} Q0 ${-p.u * 3} ${p.u * 24} ${p.u * 1.4} Q0 ${p.u * 6} ${-p.u * 24} ${p.u * 1.4}Z`));
      g.fillStyle = '#8a4a23';
      g.fill(new Path2D(`M${-p.u * 24} 0 Q0 ${-p.u * 5} ${p.u * 24} 0 Q0 ${p.u * 5} ${-p.u * 24} 0Z`));
      g.fillStyle = '#3b1a0d';
      g.beginPath();
      g.roundRect(-p.u * 10, -p.u * 1.2, p.u * 20, p.u * 2.4, p.u * 1.2);
      g.fill();
      g.fillStyle = '#f3a712';
      g.beginPath();
      g.roundRect(-p.u * 7, -p.u * 0.9, p.u * 14, p.u * 1.8, p.u * 0.9);
      g.fill();
    });
    grain(p, 0.1);
  },
};

const deepField: Poster = {
  title: {
    lines: ['Deep Field'],
    font: 'Space Mono',
    weight: 700,
    colour: '#fff7e8',
    tall: { y: 0.87, width: 0.74 },
    wide: { y: 0.5, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#03040d', '#0a0a22']);
    const g = p.g;
    smoke(p, '#5a2f8f', { scale: 2, swirl: 2, from: 0.45, to: 0.9, strength: 0.45 });
    smoke(p, '#0e5a78', { scale: 2.6, swirl: 2, from: 0.5, to: 0.9, strength: 0.45 });
    stars(p, 700, 1);
    const galaxy = (x: number, y: number, size: number, flat: number, turn: number, count: number) => {
      glow(p, x, y, size * 0.8, '#ffd9a0', 0.75);
      layer(p, { globalCompositeOperation: 'screen' }, () => {
        g.translate(x, y);
        g.rotate(turn);
        // Squashing after the turn flattens the disc along its own tilted axis. The stars are
        // flattened as well, since they are drawn in the same space.
        g.scale(1, flat);
        for (let at = 0; at < count; at += 1) {
          // A power below 1 pushes stars outwards: a draw of 0.5 lands at about 0.59 of the
          // radius. Without it more of them would crowd the core, which the two glows already
          // light.
          const far = p.random() ** 0.75;
          const arm = at % 2 ? Math.PI : 0;
          // Alternate stars take opposite arms, and the angle grows by up to 5.4 radians towards
          // the rim, which winds the spiral. Two draws minus 1 cluster around zero, so each arm is
          // dense along its middle; the spread narrows from 0.8 near the core to 0.5 at the rim.
          const angle = arm + far * 5.4 + (p.random() + p.random() - 1) * (0.5 + 0.3 * (1 - far));
          const [px, py] = [Math.cos(angle) * far * size, Math.sin(angle) * far * size];
          g.globalAlpha = (0.25 + p.random() * 0.6) * (1 - far * 0.5);
          const tint = p.random();
          // Cubing the draw keeps most stars tiny: 0.5 gives about 0.13 units against a possible
          // 0.5. Inside a quarter of the radius all are warm; beyond it the limits 0.18 and 0.7
          // split them into pink, blue and white.
          disc(p, px, py, p.u * (0.08 + p.random() ** 3 * 0.42), far < 0.25 ? '#ffe6b8' : tint < 0.18 ? '#ff7fae' : tint < 0.7 ? '#9fc4ff' : '#ffffff');
        }
      });
      glow(p, x, y, size * 0.28, '#fff3d6', 1);
    };
    galaxy(p.w * (p.tall ? 0.5 : 0.7), p.h * (p.tall ? 0.4 : 0.48), p.u * (p.tall ? 40 : 39), 0.5, -0.5, 6500);
    galaxy(p.w * (p.tall ? 0.16 : 0.94), p.h * (p.tall ? 0.12 : 0.14), p.u * 6, 0.4, 0.9, 500);
    galaxy(p.w * (p.tall ? 0.87 : 0.45), p.h * (p.tall ? 0.7 : 0.88), p.u * 5, 0.7, 0.2, 400);
    shade(p, p.tall ? 'bottom' : 'left', '#03040d', 0.7, 0.35);
    grain(p, 0.06);
  },
};

const fiftyMetres: Poster = {
  title: {
    lines: ['Fifty', 'Metres'],
    font: 'Big Shoulders Display',
    weight: 900,
    colour: '#ffffff',
    block: true,
    leading: 0.5,
    tall: { y: 0.2, x: 0.1, align: 'left', width: 0.5 },
    wide: { y: 0.5, width: 0.26 },
  },
  paint(p) {
    ground(p, ['#19b5d8', '#0a86bb']);
    const g = p.g;
    smoke(p, '#0b76a8', { scale: 9, swirl: 1.4, from: 0.45, to: 0.8, strength: 0.4 });
    smoke(p, '#bff4ff', { scale: 12, swirl: 1.6, from: 0.52, to: 0.8, strength: 0.5 });
    layer(p, {}, () => {
      g.translate(p.w * 0.5, p.h * 0.5);
      g.rotate(p.tall ? -0.32 : -0.42);
      const lane = p.u * 21;
      for (let at = -6; at < 7; at += 1) {
        for (let float = -60; float < 60; float += 1) {
          // Adding 60 keeps the number from going negative, where the remainder would be negative
          // too. Floats then change colour in runs of five, starting with red.
          g.fillStyle = Math.floor((float + 60) / 5) % 2 ? '#ffffff' : '#ff4d4d';
          g.beginPath();
          g.roundRect(at * lane - p.u * 0.65, float * p.u * 2.6, p.u * 1.3, p.u * 2.1, p.u * 0.5);
          g.fill();
        }
        g.fillStyle = '#0a3f6e55';
        // Centred between two ropes, as 0.42 plus half of 0.16 is 0.5 of a lane. It is twice the
        // page height each way so that its ends stay out of view after the turn.
        g.fillRect(at * lane + lane * 0.42, -p.h * 2, lane * 0.16, p.h * 4);
      }
      // Half a lane, or one and a half, puts the swimmer midway between ropes. The move happens in
      // the already turned space, so the body lines up with the lanes.
      const middle = lane * (p.tall ? 0.5 : 1.5);
      g.translate(middle, p.u * (p.tall ? 12 : 4));
      for (let splash = 0; splash < 90; splash += 1) {
        g.globalAlpha = 0.35 + p.random() * 0.6;
        disc(p, (p.random() + p.random() - 1) * p.u * 6, p.u * (8 + p.random() ** 1.5 * 25), p.u * (0.2 + p.random() * 0.9), '#ffffff');
      }
      // The spray set a random opacity on this same layer, so it must be reset here or the swimmer
      // would take on the last drop's value.
      g.globalAlpha = 1;
      const s = p.u * 0.24;
      g.scale(s, s);
      layer(p, { globalAlpha: 0.3, filter: 'blur(3px)' }, () => {
        g.fillStyle = '#04344f';
        g.fill(new Path2D('M10 -50 C34 -50 36 0 30 50 L14 110 L-2 50 C-8 0 -8 -50 10 -50Z'));
      });
      g.strokeStyle = '#b5744d';
      g.lineCap = 'round';
      g.lineWidth = 10;
      g.stroke(new Path2D('M-18 -28 C-34 -48 -26 -78 -12 -96 M18 -26 C36 -12 38 14 32 36'));
      g.lineWidth = 11;
      g.stroke(new Path2D('M-8 52 L-10 98 M8 52 L12 104'));
      g.fillStyle = '#b5744d';
      g.fill(new Path2D('M-22 -30 C-18 -42 18 -42 22 -30 C20 0 16 20 14 40 L-14 40 C-16 20 -20 0 -22 -30Z'));
      g.fillStyle = '#1c2d5a';
      g.fill(new Path2D('M-16 14 C-6 20 6 20 16 14 L14 58 L-14 58Z'));
      disc(p, 0, -52, 14, '#ffd23f');
      g.fillStyle = '#ffffff88';
      g.fillRect(-2, -66, 4, 28);
    });
    layer(p, { globalCompositeOperation: 'multiply' }, () => shade(p, p.tall ? 'top' : 'left', '#0a6fa8', 0.7, 0.5));
    grain(p, 0.09);
  },
};

const smallGreenWorlds: Poster = {
  title: {
    lines: ['Small Green', 'Worlds'],
    font: 'Fredoka',
    weight: 500,
    colour: '#f4ffe3',
    leading: 0.95,
    tall: { y: 0.85, width: 0.76 },
    wide: { y: 0.5, width: 0.28 },
  },
  paint(p) {
    ground(p, ['#0c2a1c', '#164a2e']);
    const g = p.g;
    const fern = (x: number, y: number, long: number, turn: number, colour: string, curl: number) => {
      layer(p, { strokeStyle: colour, fillStyle: colour, lineCap: 'round' }, () => {
        g.translate(x, y);
        g.rotate(turn);
        // Starts pointing straight up, since y grows downwards on a canvas. The point and angle
        // are carried from step to step, so each piece of stem begins where the last one ended.
        let [px, py, angle] = [0, 0, -Math.PI / 2];
        const steps = 42;
        for (let at = 0; at < steps; at += 1) {
          const part = at / steps;
          const step = (long / steps) * (1 - part * 0.35);
          // The fifth power keeps the stem nearly straight and then rolls up the tip: the turn is
          // 0.012 radians at the start, about 0.03 halfway and about 0.46 at the last step. The
          // sign of curl picks the side.
          angle += curl * (0.012 + part ** 5 * 0.5);
          const [nx, ny] = [px + Math.cos(angle) * step, py + Math.sin(angle) * step];
          g.lineWidth = Math.max(1, long * 0.012 * (1 - part * 0.7));
          g.beginPath();
          g.moveTo(px, py);
          g.lineTo(nx, ny);
          g.stroke();
          // Leaves swell and taper along the stem, longest a little before the middle. Capping at
          // 1 keeps the sine from going negative, which under a fractional power would give NaN
          // and break the ellipse.
          const leaf = long * 0.24 * Math.sin(Math.PI * Math.min(1, part * 0.92 + 0.1)) ** 0.8;
          for (const side of [-1, 1]) {
            layer(p, {}, () => {
              g.translate(nx, ny);
              g.rotate(angle + side * 1.15);
              g.beginPath();
              g.ellipse(leaf * 0.5, 0, leaf * 0.5, long * 0.0125, 0, 0, Math.PI * 2);
              g.fill();
            });
          }
          [px, py] = [nx, ny];
        }
      });
    };
    const x = p.w * (p.tall ? 0.5 : 0.7);
    glow(p, x, p.h * 0.36, p.u * 50, '#d6ff8a', 0.55);
    // Dark ferns go in first as a backdrop, fanned by 0.13 radians per place. Those left of the
    // middle curl left and the others right.
    for (let at = 0; at < 7; at += 1) fern(x + (at - 3) * p.u * 15, p.h * 1.02, p.u * (66 + p.random() * 22), (at - 3) * 0.13, '#123d28', at < 3 ? -1 : 1);
    layer(p, { filter: 'none' }, () => {
      // The straight middle fern is last in the list so that it stands in front of the other two.
      // The wide layout shortens all three to 0.82.
      for (const [dx, long, turn, colour, curl] of [[-15, 92, -0.24, '#2f8f4e', -1], [15, 84, 0.28, '#3fa85c', 1], [0, 100, 0.02, '#7ccf5f', 1]] as const) fern(x + dx * p.u, p.h * 1.0, p.u * long * (p.tall ? 0.98 : 0.82), turn, colour, curl);
    });
    for (let drop = 0; drop < 46; drop += 1) {
      // The cubed draw makes most drops small, between 0.25 and 1.75 units, with few large ones.
      // The highlight below is placed and sized by the same radius.
      const [dx, dy, r] = [p.random() * p.w, p.random() * p.h * 0.9, p.u * (0.25 + p.random() ** 3 * 1.5)];
      disc(p, dx, dy, r, ['#e9ffd0aa', '#7fd08855']);
      disc(p, dx - r * 0.3, dy - r * 0.3, r * 0.25, '#ffffff');
    }
    shade(p, p.tall ? 'bottom' : 'left', '#071a10', 0.9, 0.45);
    vignette(p, 0.45, '#04140b');
    grain(p, 0.08);
  },
};

const craneCountry: Poster = {
  title: {
    lines: ['Crane Country'],
    font: 'Cormorant Garamond',
    weight: 600,
    italic: true,
    colour: '#17324d',
    tall: { y: 0.12, width: 0.8 },
    wide: { y: 0.34, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#f7f1e1', '#f3ddc4', '#eab7a0']);
    const x = p.w * (p.tall ? 0.55 : 0.72);
    disc(p, x, p.h * 0.4, p.u * 19, '#e5533d');
    // The paler range is painted first and the darker, lower one over it, which gives distance.
    ridge(p, { base: 0.72, height: 0.16, fill: ['#b8c4c4', '#ecd9c6'], peaks: 2.4, rough: 4 });
    ridge(p, { base: 0.8, height: 0.1, fill: ['#7d99a0', '#d8c8b8'], peaks: 3, rough: 4 });
    const g = p.g;
    // The shapes are drawn about 100 units long and scaled by size / 100. flap multiplies the
    // heights of the wing curves but not their reach, so 0.7 flattens a wingbeat and 1.1 lifts it.
    // Dark far wing and legs come first, so the white body and near wing overlap them.
    const crane = (cx: number, cy: number, size: number, turn: number, flap: number) => {
      layer(p, {}, () => {
        g.translate(cx, cy);
        g.rotate(turn);
        g.scale(size / 100, size / 100);
        g.fillStyle = '#1c2b3a';
        g.fill(new Path2D(`M-6 2 C-30 ${-20 * flap} -66 ${-46 * flap} -96 ${-38 * flap} C-80 ${-30 * flap} -70 ${-20 * flap} -60 ${-8 * flap} C-40 4 -20 10 0 10Z`));
        g.fill(new Path2D('M-24 6 L-74 18 L-76 14 L-26 0Z'));
        g.fillStyle = '#ffffff';
        g.fill(new Path2D(`M-20 6 C-14 -6 6 -8 20 -6 C36 -4 52 -14 66 -16 L68 -12 C54 -8 40 4 24 8 C8 14 -10 14 -20 6Z`));
        g.fill(new Path2D(`M10 0 C-6 ${-30 * flap} -30 ${-64 * flap} -54 ${-72 * flap} C-40 ${-52 * flap} -34 ${-34 * flap} -26 ${-18 * flap} C-18 -2 -4 8 10 6Z`));
        disc(p, 67, -15, 4, '#ffffff');
        disc(p, 67, -17, 2.6, '#e5533d');
        g.fillStyle = '#1c2b3a';
        g.fill(new Path2D('M70 -17 L88 -14 L70 -12Z'));
      });
    };
    crane(x - p.u * 6, p.h * (p.tall ? 0.42 : 0.44), p.u * 31, -0.2, 1);
    crane(x + p.u * (p.tall ? 16 : 18), p.h * 0.27, p.u * 15, -0.3, 0.7);
    crane(x - p.u * 25, p.h * (p.tall ? 0.27 : 0.24), p.u * 12, -0.1, 1.1);
    for (let reed = 0; reed < 70; reed += 1) {
      const [rx, long] = [p.random() * p.w, p.h * (0.06 + p.random() * 0.16)];
      g.strokeStyle = ['#3f5b57', '#26413f', '#6d7f6a'][reed % 3]!;
      g.lineWidth = p.u * 0.25;
      g.beginPath();
      g.moveTo(rx, p.h);
      g.quadraticCurveTo(rx, p.h - long * 0.7, rx + p.u * 3, p.h - long);
      g.stroke();
      // Each third reed, 24 of the 70, carries an outline at its tip. The offset of 3 units
      // repeats the lean of the curve above, so the two must change together.
      if (reed % 3 === 0) stamp(p, outlines.bird, rx + p.u * 3, p.h - long + p.u, p.u * 1.8, '#26413f', 1.2);
    }
    grain(p, 0.13);
  },
};

export const documentary: Record<string, Poster> = {
  'the-beekeeper-of-coorg': beekeeperOfCoorg,
  'city-of-steps': cityOfSteps,
  'the-ocean-at-night': oceanAtNight,
  'the-last-handloom': lastHandloom,
  'deep-field': deepField,
  'fifty-metres': fiftyMetres,
  'small-green-worlds': smallGreenWorlds,
  'crane-country': craneCountry,
};
