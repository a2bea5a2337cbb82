/*
 * Paints ten cover pictures on a canvas, each an object that pairs title settings for a tall and a
 * wide layout with a paint function. Each paint function works back to front, so the order of its
 * calls is the stacking order: backdrop, then subject, then washes over the title's side where
 * used, with grain last. Positions and sizes come from p.w, p.h and p.u, and p.tall picks between
 * the two layouts, so one function serves both. Helpers and direct drawing on p.g share one
 * context, which is why clips, transforms and filters are kept inside layer callbacks. The record
 * at the end is the way in, by text key.
 */
import { outlines, stamp } from '../figures';
import { reflect, ridge, tree } from '../land';
import { disc, faint, glow, grain, ground, marble, ramp, shade, smoke, stars, vignette } from '../light';
import { layer } from '../sheet';
import { arch } from '../town';
import type { Poster } from './poster';

const slowTide: Poster = {
  title: {
    lines: ['slow tide'],
    font: 'Outfit',
    weight: 300,
    colour: '#ffffff',
    tracking: 0.12,
    below: 'INEZ MARLOW',
    tall: { y: 0.84, width: 0.56 },
    wide: { y: 0.5, width: 0.32 },
  },
  paint(p) {
    marble(p, ['#04202f', '#0c5068', '#2f97a0', '#cfe9dc', '#f7ecd2', '#e9a77e'], { scale: 2, swirl: 3.4, contrast: 2.4 });
    // Centred when tall; when wide the disc moves right to 0.72 of the width, away from the left
    // side that is shaded below.
    const x = p.w * (p.tall ? 0.5 : 0.72);
    disc(p, x, p.h * 0.42, p.u * 19, ['#fff9ea', '#ffd9b0']);
    // The second marble pass is clipped to start at 0.42 of the height, the same height as the
    // disc's centre, so it hides the lower half of the disc and forms a horizon. The clip must
    // stay inside this layer, because the shade and grain that follow have to reach the whole
    // page.
    layer(p, {}, () => {
      p.g.beginPath();
      p.g.rect(0, p.h * 0.42, p.w, p.h);
      p.g.clip();
      marble(p, ['#04202f', '#0a4259', '#1f7f8c', '#9fd3cb'], { scale: 2.2, flat: 2.4, swirl: 3, contrast: 2.2 });
    });
    // The dark wash follows the title: bottom for the tall title at 0.84 of the height, left for
    // the wide one.
    shade(p, p.tall ? 'bottom' : 'left', '#04202f', 0.75, 0.5);
    grain(p, 0.08);
  },
};

const courtyardSessions: Poster = {
  title: {
    lines: ['Courtyard', 'Sessions'],
    font: 'Yeseva One',
    colour: '#ffe9c2',
    leading: 0.8,
    below: 'ROHAN VELA & THE EVENING BAND',
    tall: { y: 0.16, width: 0.62 },
    wide: { y: 0.46, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#7a2a2e', '#a8453a']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.73);
    const foot = p.h * 0.97;
    // Largest first, since each arch is painted over the one before. The fourth argument shrinks
    // in step with grow, but the fifth shrinks less: at 0.52 the factor is 0.4 + 0.52 * 0.6 =
    // 0.712, so the innermost arch keeps about 71% of that measure and its outline stays tall.
    for (const [grow, colour] of [[1, '#c9603f'], [0.84, '#e58a4e'], [0.68, '#f7b866'], [0.52, '#ffe0a0']] as const) {
      arch(p, x, foot, p.u * 74 * grow, p.h * 0.76 * (0.4 + grow * 0.6));
      // No beginPath here: arch has just left its outline as the current path, and fill uses it.
      g.fillStyle = colour;
      g.fill();
    }
    layer(p, { lineCap: 'round' }, () => {
      // Move, turn, then scale, in that order, so the instrument tilts about its own origin, 19
      // units above the arch foot. From here on the numbers, including gradient ends, disc radii
      // and line widths, are in local units of 0.36 * p.u.
      g.translate(x, foot - p.u * 19);
      g.rotate(0.5);
      g.scale(p.u * 0.36, p.u * 0.36);
      g.fillStyle = '#5a1f1a';
      g.fill(new Path2D('M-6 -112 L6 -112 L5 -16 L-5 -16Z M-9 -134 L9 -134 L7 -110 L-7 -110Z'));
      const wood = g.createLinearGradient(-40, 0, 40, 0);
      wood.addColorStop(0, '#d9743a');
      wood.addColorStop(1, '#8a3220');
      g.fillStyle = wood;
      g.fill(new Path2D('M0 -34 C22 -38 30 -24 25 -8 C22 4 42 8 42 30 C42 54 22 62 0 62 C-22 62 -42 54 -42 30 C-42 8 -22 4 -25 -8 C-30 -24 -22 -38 0 -34Z'));
      disc(p, 0, 8, 11, '#2a0d0c');
      g.fillStyle = '#2a0d0c';
      g.fillRect(-14, 38, 28, 5);
      g.strokeStyle = '#ffe9c2';
      g.lineWidth = 0.8;
      // The five strings fan out towards the body: the outer pair starts 3.6 from the centre line
      // at the top, inside the neck's half-width of 6, and ends 5.2 from it.
      for (let string = -2; string <= 2; string += 1) g.stroke(new Path2D(`M${string * 1.8} -128 L${string * 2.6} 40`));
      for (let peg = 0; peg < 3; peg += 1) for (const side of [-1, 1]) disc(p, side * 11, -130 + peg * 7, 2.4, '#ffe0a0');
    });
    grain(p, 0.13);
  },
};

const neonRaga: Poster = {
  title: {
    lines: ['NEON', 'RAGA'],
    font: 'Unbounded',
    weight: 800,
    colour: '#f6f0ff',
    leading: 0.7,
    block: true,
    below: 'KAVI ORO',
    tall: { y: 0.8, width: 0.6, height: 0.24 },
    wide: { y: 0.48, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#0b0320', '#1c0742', '#3a0a55']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const y = p.h * (p.tall ? 0.38 : 0.5);
    glow(p, x, y, p.u * 46, '#ff2f92', 0.55);
    for (let line = 0; line < 46; line += 1) {
      // Dividing by 45, not 46, makes the last ring land exactly on 1, so hue runs the full way
      // from 320 down to 180 and the base radius from 7 to 36 units.
      const part = line / 45;
      const hue = 320 - part * 140;
      g.strokeStyle = `hsla(${hue},100%,${62 + 14 * Math.sin(part * 9)}%,.85)`;
      g.lineWidth = p.u * 0.34;
      g.beginPath();
      for (let step = 0; step <= 200; step += 1) {
        const turn = (step / 200) * Math.PI * 2;
        const petals = 6;
        // The two waves together change the radius by at most 26%, so it stays positive. The
        // slower wave makes six petals, and the part * 5 shift turns them a little from ring to
        // ring, which gives the twist. petals must stay a whole number, or the ring's ends would
        // not meet.
        const reach = p.u * (7 + part * 29) * (1 + 0.2 * Math.sin(turn * petals + part * 5) + 0.06 * Math.sin(turn * petals * 2 - part * 9));
        g.lineTo(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach);
      }
      g.closePath();
      g.stroke();
    }
    // Painted after the rings because the innermost one dips to less than 6 units from the centre;
    // the disc covers those dips and the glow then softens its edge.
    disc(p, x, y, p.u * 6, '#fff3b8');
    glow(p, x, y, p.u * 16, '#ffd166', 1);
    shade(p, p.tall ? 'bottom' : 'left', '#0b0320', 0.8, 0.45);
    grain(p, 0.08);
  },
};

const lanternsForLater: Poster = {
  title: {
    lines: ['lanterns', 'for later'],
    font: 'Caveat',
    weight: 700,
    colour: '#fff3dc',
    leading: 0.4,
    below: 'MOTH & MAPLE',
    tall: { y: 0.8, width: 0.5 },
    wide: { y: 0.48, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#1a1f4a', '#3f3a78', '#8a5a8a', '#e89a80']);
    stars(p, 130, 0.6);
    const g = p.g;
    // Everything is measured in size around (x, y), so one number scales the whole lantern. The
    // bright centre of the gradient sits half a size below the middle, as if the flame were near
    // the opening.
    const lantern = (x: number, y: number, size: number) => {
      glow(p, x, y, size * 3, '#ffb04a', 0.65);
      const paper = g.createRadialGradient(x, y + size * 0.5, 0, x, y, size * 1.3);
      paper.addColorStop(0, '#fff6c8');
      paper.addColorStop(0.5, '#ffc25e');
      paper.addColorStop(1, '#e8642f');
      g.fillStyle = paper;
      g.fill(new Path2D(`M${x - size * 0.62} ${y + size * 0.9} C${x - size * 0.95} ${y} ${x - size * 0.8} ${y - size} ${x} ${y - size} C${x + size * 0.8} ${y - size} ${x + size * 0.95} ${y} ${x + size * 0.62} ${y + size * 0.9}Z`));
      g.fillStyle = '#7a2f1c';
      // As wide as the paper's lower edge (twice 0.62) and running from 0.86 to 0.95, so it covers
      // that edge at 0.9.
      g.fillRect(x - size * 0.62, y + size * 0.86, size * 1.24, size * 0.09);
    };
    const x = p.w * (p.tall ? 0.5 : 0.7);
    // Small lanterns come first and large ones last, so near ones overlap far ones. Squaring keeps
    // the early ones small: the first is 1 unit, the fourteenth about 2.6 and the last about 7.
    for (let at = 0; at < 26; at += 1) {
      const far = 1 - at / 26;
      lantern(x + (p.random() - 0.5) * p.u * 95, p.h * (0.05 + p.random() * 0.55), p.u * (1 + (1 - far) ** 2 * 6.5));
    }
    // Has to follow the lanterns, some of which hang as low as 0.6 of the height, so that the
    // hills stand in front of them.
    ridge(p, { base: 0.76, height: 0.1, fill: ['#4a2f5c', '#2a1f48'], peaks: 3 });
    reflect(p, 0.74, '#1a1738', 0.45, 1.2);
    shade(p, p.tall ? 'bottom' : 'left', '#14112e', 0.7, 0.4);
    grain(p, 0.09);
  },
};

const longVerandah: Poster = {
  title: {
    lines: ['The Long', 'Verandah'],
    font: 'DM Serif Display',
    colour: '#fff1d8',
    leading: 0.8,
    below: 'CONVERSATIONS AT DUSK',
    tall: { y: 0.17, width: 0.6 },
    wide: { y: 0.46, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#2a1420', '#4a1f28']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const floor = p.h * 0.84;
    // Each opening needs its own layer because clips intersect: a second arch clipped inside the
    // first would leave little or nothing to paint. The sky, sun and hills use the same page
    // coordinates in all three passes, so the openings look out on one continuous scene.
    for (const side of [-1, 0, 1]) {
      layer(p, {}, () => {
        arch(p, x + side * p.u * 34, floor, p.u * 29, p.h * (p.tall ? 0.56 : 0.72));
        g.clip();
        g.fillStyle = ramp(p, ['#7a3a5a', '#e0704a', '#ffc46b'], p.h * 0.3, floor);
        g.fillRect(0, 0, p.w, p.h);
        disc(p, x + p.u * 4, floor - p.u * 14, p.u * 10, '#fff0b8');
        ridge(p, { base: 0.82, height: 0.1, fill: ['#8a3a44', '#5a2434'], peaks: 3 });
      });
    }
    g.fillStyle = ramp(p, ['#7a3324', '#2a1014'], floor, p.h);
    g.fillRect(0, floor, p.w, p.h);
    layer(p, { fillStyle: '#1c0a10', strokeStyle: '#1c0a10', lineCap: 'round', lineJoin: 'round' }, () => {
      // A negative x scale mirrors the chair for the left side, so the two face each other across
      // the table. The path's y = 0 is where the feet stand, 6 units below the floor line.
      for (const side of [-1, 1]) {
        layer(p, {}, () => {
          g.translate(x + side * p.u * 13, floor + p.u * 6);
          g.scale(side * p.u * 0.19, p.u * 0.19);
          g.lineWidth = 7;
          g.stroke(new Path2D('M30 -84 L16 -36 L-30 -34 M-26 -34 L-30 0 M16 -36 L26 0 M-30 -54 L20 -56 M-28 -54 L-28 -36'));
          g.fill(new Path2D('M24 -88 L36 -84 L20 -34 L10 -38Z M-34 -38 L20 -40 L20 -30 L-34 -28Z'));
        });
      }
      g.fillRect(x - p.u * 3.6, floor - p.u * 1.6, p.u * 7.2, p.u * 0.7);
      // The table leg ends 5.8 units below the floor line (7.4 - 1.6), nearly level with the chair
      // feet at 6. Move one and the other must follow.
      g.fillRect(x - p.u * 0.35, floor - p.u * 1.6, p.u * 0.7, p.u * 7.4);
    });
    stamp(p, outlines.cup, x + p.u * 0.3, floor - p.u * 1.2, p.u * 3.6, '#fff1d8');
    grain(p, 0.12);
  },
};

const coldMonsoon: Poster = {
  title: {
    lines: ['Cold', 'Monsoon'],
    font: 'Special Elite',
    colour: '#1d2b30',
    leading: 0.7,
    below: 'A TRUE CRIME PODCAST',
    smallFont: 'Space Mono',
    tall: { y: 0.17, width: 0.58 },
    wide: { y: 0.46, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#d9dccb', '#b7bfae']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.64 : 0.5);
    layer(p, {}, () => {
      g.translate(x, y);
      g.rotate(-0.09);
      g.scale(p.u * 0.36, p.u * 0.36);
      // An inner layer keeps the blur to the shadow alone. The shadow has the size of the body
      // drawn next, shifted 4 right and 8 down, so just a soft rim shows.
      layer(p, { filter: 'blur(5px)' }, () => {
        g.fillStyle = '#1d2b3066';
        g.beginPath();
        g.roundRect(-94, -54, 196, 124, 9);
        g.fill();
      });
      g.fillStyle = '#27383f';
      g.beginPath();
      g.roundRect(-98, -62, 196, 124, 9);
      g.fill();
      g.fillStyle = '#f4efdd';
      g.beginPath();
      g.roundRect(-86, -52, 172, 80, 5);
      g.fill();
      g.fillStyle = '#c23b2e';
      g.fillRect(-86, -26, 172, 9);
      g.fillStyle = '#e0a23a';
      g.fillRect(-86, -15, 172, 5);
      g.fillStyle = '#1d2b30';
      g.beginPath();
      g.roundRect(-54, -8, 108, 30, 14);
      g.fill();
      for (const side of [-1, 1]) {
        disc(p, side * 36, 7, 12, '#f4efdd');
        // Six teeth at steps of 1.047 radians, about a sixth of a turn, on a circle of radius 8
        // inside the reel's 12.
        for (let tooth = 0; tooth < 6; tooth += 1) disc(p, side * 36 + Math.cos(tooth * 1.047) * 8, 7 + Math.sin(tooth * 1.047) * 8, 2.4, '#1d2b30');
      }
      g.fillStyle = '#1d2b30';
      // The size is in local units and grows with the layer's scale. The face must be loaded
      // before painting, since a canvas does not redraw text when a font arrives later.
      g.font = '13px "Special Elite"';
      g.fillText('TAPE 07 — DO NOT ERASE', -78, -35);
      g.fillStyle = '#1b282d';
      g.fill(new Path2D('M-62 62 L-54 36 L54 36 L62 62Z'));
    });
    // The loose tape is drawn in page coordinates, outside the tilted layer. It starts 22 units
    // below the centre, about where the body ends (62 * 0.36). In each curve the first control
    // point lies left of the end point and the second right of it, which makes the strand double
    // back on itself.
    layer(p, { strokeStyle: '#27383f', lineWidth: p.u * 0.34, lineCap: 'round' }, () => {
      g.beginPath();
      g.moveTo(x - p.u * 14, y + p.u * 22);
      for (let loop = 0; loop < 9; loop += 1) g.bezierCurveTo(x + (loop - 6) * p.u * 7, y + p.u * 42, x + (loop - 2) * p.u * 6.4, y + p.u * 16, x + (loop - 3.4) * p.u * 6, y + p.u * (27 + (loop % 3) * 2));
      g.stroke();
    });
    vignette(p, 0.3, '#37464a');
    grain(p, 0.2);
  },
};

const nightFerry: Poster = {
  title: {
    lines: ['The Night Ferry'],
    font: 'Italiana',
    colour: '#f3efff',
    below: 'STORIES TO FALL ASLEEP TO',
    tall: { y: 0.16, width: 0.74 },
    wide: { y: 0.36, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#0c1238', '#2a2f6e', '#5f5aa0', '#b08ab8']);
    stars(p, 330, 0.65);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.68);
    const sea = p.h * 0.66;
    disc(p, x - p.u * 20, p.h * 0.36, p.u * 6, '#fff3d0');
    // A slightly smaller disc in a sky colour, shifted right and up, covers most of the moon and
    // leaves a crescent on its left. If the sky gradient changes, this colour has to be matched
    // again.
    disc(p, x - p.u * 17.6, p.h * 0.35, p.u * 5.4, '#232861');
    layer(p, {}, () => {
      g.translate(x, sea);
      g.scale(p.u * 0.34, p.u * 0.34);
      g.fillStyle = '#121538';
      g.fill(new Path2D('M-96 -14 L92 -14 L78 12 L-84 12Z M-70 -32 L66 -32 L66 -14 L-70 -14Z M-46 -48 L44 -48 L44 -32 L-46 -32Z M10 -70 L24 -70 L24 -48 L10 -48Z'));
      g.fillStyle = '#ffd98a';
      // Spacing is fitted to the decks: eleven windows end at 59 on a deck that reaches 66, and
      // the seven above end at 36.6 on one that reaches 44.
      for (let window = 0; window < 11; window += 1) g.fillRect(-63 + window * 11.6, -27, 6, 7);
      for (let window = 0; window < 7; window += 1) g.fillRect(-39 + window * 11.6, -44, 6, 6);
    });
    // The puffs leave just above the funnel, then drift right, rise, grow and fade. Opacity falls
    // by 0.03 a step, reaching 0.11 at the last of 14; from an eighteenth puff on it would go
    // below zero.
    for (let puff = 0; puff < 14; puff += 1) disc(p, x + p.u * (6 + puff * 2.6), sea - p.u * (25 + puff * 1.6 + Math.sin(puff) * 1.5), p.u * (1 + puff * 0.42), faint('#cfc4f0', 0.5 - puff * 0.03));
    glow(p, x, sea - p.u * 8, p.u * 40, '#ffc46b', 0.5);
    // reflect takes its line as a share of the height, hence the division. The line lies 3 units
    // below sea, just inside the hull, which reaches about 4 units down.
    reflect(p, (sea + p.u * 3) / p.h, '#0c1238', 0.35, 1.5);
    smoke(p, '#cbb8e8', { scale: 2, flat: 7, from: 0.5, to: 0.8, strength: 0.35, top: 0.45, bottom: 0.9 });
    grain(p, 0.08);
  },
};

const clockmakersGarden: Poster = {
  title: {
    lines: ['The', 'Clockmaker’s', 'Garden'],
    font: 'Cormorant Garamond',
    weight: 700,
    colour: '#f6e2b0',
    leading: 0.6,
    below: 'A NOVEL BY LEELA ARDEN',
    tall: { y: 0.48, width: 0.6, height: 0.3 },
    wide: { y: 0.47, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#123b38', '#0c2a2c']);
    const g = p.g;
    const gear = (x: number, y: number, size: number, teeth: number, colour: string, middle: string) => {
      g.fillStyle = colour;
      g.beginPath();
      // Four points per tooth: two at full radius, then two at 0.84, so 12 teeth take 48 points.
      // The first lineTo on an empty path acts as a moveTo, and fill closes the outline.
      for (let tooth = 0; tooth < teeth * 4; tooth += 1) {
        const turn = (tooth / (teeth * 4)) * Math.PI * 2;
        const reach = size * (tooth % 4 < 2 ? 1 : 0.84);
        g.lineTo(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach);
      }
      g.fill();
      disc(p, x, y, size * 0.62, '#0f3332');
      for (let petal = 0; petal < 8; petal += 1) {
        layer(p, { fillStyle: middle }, () => {
          g.translate(x, y);
          g.rotate((petal / 8) * Math.PI * 2);
          g.beginPath();
          // The petal reaches from 0.05 to 0.59 of size, so it stays within the dark disc of 0.62
          // and its inner end is hidden by the hub drawn last.
          g.ellipse(0, -size * 0.32, size * 0.13, size * 0.27, 0, 0, Math.PI * 2);
          g.fill();
        });
      }
      disc(p, x, y, size * 0.14, '#f6e2b0');
    };
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const stem = (toX: number, toY: number, bend: number) => {
      layer(p, { strokeStyle: '#5c9a6a', lineWidth: p.u * 0.7, lineCap: 'round' }, () => {
        g.beginPath();
        g.moveTo(x, p.h * 1.02);
        g.quadraticCurveTo(x + bend, p.h * 0.7, toX, toY);
        g.stroke();
      });
      for (let leaf = 1; leaf < 7; leaf += 1) {
        const part = leaf / 7;
        // Places leaves along the stem by working out the quadratic curve at sevenths of its
        // length parameter. At leaf 3 the weights are 16/49 for the start, 24/49 for the control
        // point and 9/49 for the end. The three points must match those given to quadraticCurveTo
        // above, or the leaves float off the stem.
        const lx = (1 - part) ** 2 * x + 2 * (1 - part) * part * (x + bend) + part * part * toX;
        const ly = (1 - part) ** 2 * p.h * 1.02 + 2 * (1 - part) * part * p.h * 0.7 + part * part * toY;
        layer(p, { fillStyle: leaf % 2 ? '#3f7d5a' : '#76b37f' }, () => {
          g.translate(lx, ly);
          g.rotate(leaf % 2 ? 0.9 : -0.9);
          g.beginPath();
          g.ellipse(0, -p.u * 2.4, p.u * 0.9, p.u * 2.6, 0, 0, Math.PI * 2);
          g.fill();
        });
      }
    };
    // Each row holds the offset from x in units, the height as a share of the page, the radius in
    // units, the tooth count, the wheel colour and the petal colour. The tall set leaves the
    // middle band empty for the title.
    const places: [number, number, number, number, string, string][] = p.tall
      ? [[-27, 0.13, 10, 12, '#d9a441', '#e2604a'], [4, 0.09, 7, 10, '#b8783a', '#f2b5a0'], [29, 0.17, 11, 14, '#e8c06a', '#8a4a7a'], [-32, 0.83, 9, 12, '#b8783a', '#f2b5a0'], [-8, 0.9, 7.5, 10, '#e8c06a', '#e2604a'], [16, 0.85, 10, 13, '#d9a441', '#f6e2b0'], [36, 0.76, 7, 10, '#b8783a', '#e2604a']]
      : [[-17, 0.28, 11, 12, '#d9a441', '#e2604a'], [12, 0.2, 9, 10, '#b8783a', '#f2b5a0'], [26, 0.55, 12, 14, '#e8c06a', '#8a4a7a'], [-2, 0.58, 9, 11, '#b8783a', '#f6e2b0'], [-22, 0.78, 7, 10, '#e8c06a', '#f2b5a0']];
    for (const [dx, y] of places) stem(x + dx * p.u, y * p.h, dx * p.u * 0.5);
    // Hides the stems that cross the title band, from 0.27 to 0.71 of the height. It must come
    // after the stems and before the gears, or it would leave stems behind the words or cut into
    // flowers.
    if (p.tall) {
      g.fillStyle = '#0f3332';
      g.fillRect(0, p.h * 0.27, p.w, p.h * 0.44);
    }
    for (const [dx, y, size, teeth, colour, middle] of places) gear(x + dx * p.u, y * p.h, size * p.u, teeth, colour, middle);
    layer(p, { strokeStyle: '#d9a441', lineWidth: p.u * 0.35 }, () => g.strokeRect(p.u * 2.4, p.u * 2.4, p.w - p.u * 4.8, p.h - p.u * 4.8));
    grain(p, 0.13);
  },
};

const fieldGuide: Poster = {
  title: {
    lines: ['A Field Guide', 'to Evenings'],
    font: 'Instrument Serif',
    colour: '#2a2440',
    leading: 0.9,
    below: 'ESSAYS · TARA WINDLE',
    tall: { y: 0.15, width: 0.74 },
    wide: { y: 0.45, width: 0.34 },
  },
  paint(p) {
    ground(p, '#f6ecd9');
    const g = p.g;
    const colours = ['#f7c873', '#f2a05c', '#e4755a', '#bb5470', '#7d4682', '#4a3b7c', '#2a2b60'];
    const wide = p.w * (p.tall ? 0.8 : 0.42);
    const left = p.tall ? p.w * 0.1 : p.w * 0.51;
    const top = p.h * (p.tall ? 0.31 : 0.1);
    const tall = p.h * (p.tall ? 0.6 : 0.8);
    // The division by 7 is tied to the number of colours: a longer list would run past the bottom
    // of the block. Each band gives up 0.7 units as a gap, which is why the tree's foot is raised
    // by the same amount to stand on the last band's lower edge.
    colours.forEach((colour, at) => {
      g.fillStyle = colour;
      g.fillRect(left, top + (tall * at) / 7, wide, tall / 7 - p.u * 0.7);
    });
    disc(p, left + wide * 0.68, top + tall * 0.36, p.u * 8, '#fff6df');
    tree(p, left + wide * 0.3, top + tall - p.u * 0.7, tall * 0.74, '#17142e', undefined, 9);
    grain(p, 0.14);
  },
};

const radio: Poster = {
  title: {
    lines: ['Verandah', 'Radio'],
    font: 'Righteous',
    colour: '#fff0d2',
    leading: 0.7,
    below: 'LIVE, ALL EVENING',
    tall: { y: 0.16, width: 0.6 },
    wide: { y: 0.46, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#8f1f3f', '#c8412f']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.67 : 0.55);
    // Counts down so that smaller discs land on larger ones. Even rings reuse the lower colour of
    // the backdrop and so read as gaps between the odd ones.
    for (let ring = 7; ring > 0; ring -= 1) disc(p, x, y - p.u * 18, p.u * ring * 9, ring % 2 ? '#d9553a' : '#c8412f');
    layer(p, {}, () => {
      g.translate(x, y);
      g.scale(p.u * 0.34, p.u * 0.34);
      g.strokeStyle = '#ffe0a0';
      g.lineWidth = 4;
      g.stroke(new Path2D('M52 -58 L86 -122'));
      disc(p, 86, -122, 5, '#ffe0a0');
      g.fillStyle = '#4a1420';
      g.beginPath();
      g.roundRect(-96, -58, 192, 122, 22);
      g.fill();
      g.fillStyle = '#ffc46b';
      g.beginPath();
      g.roundRect(-88, -50, 176, 106, 16);
      g.fill();
      disc(p, -42, 4, 40, '#4a1420');
      disc(p, -42, 4, 35, '#7a2430');
      // Rings of 6, 12, 18 and 24 holes at radii 7, 15, 23 and 31. Hole count grows with radius,
      // so spacing stays near 8 throughout, and the outermost holes end at 33, inside the
      // speaker's 35.
      for (let ring = 0; ring < 4; ring += 1) for (let hole = 0; hole < 6 + ring * 6; hole += 1) disc(p, -42 + Math.cos((hole / (6 + ring * 6)) * Math.PI * 2) * (7 + ring * 8), 4 + Math.sin((hole / (6 + ring * 6)) * Math.PI * 2) * (7 + ring * 8), 2, '#ffc46b');
      g.fillStyle = '#fff7e2';
      g.beginPath();
      g.roundRect(10, -36, 66, 28, 6);
      g.fill();
      g.fillStyle = '#4a1420';
      // Each third mark, starting with the first, is 11 long instead of 6, like the main divisions
      // on a tuning scale.
      for (let mark = 0; mark < 12; mark += 1) g.fillRect(16 + mark * 4.8, -28, 1.2, mark % 3 ? 6 : 11);
      g.fillStyle = '#e02f3f';
      g.fillRect(46, -34, 2.4, 24);
      disc(p, 26, 26, 15, '#4a1420');
      disc(p, 62, 26, 15, '#4a1420');
      g.fillStyle = '#ffe0a0';
      g.fillRect(25, 14, 2.6, 11);
      g.fillRect(68, 24, 9, 2.6);
    });
    grain(p, 0.13);
  },
};

/** Albums, podcasts, books and the radio: these are drawn square as well. */
export const covers: Record<string, Poster> = {
  'slow-tide': slowTide,
  'courtyard-sessions': courtyardSessions,
  'neon-raga': neonRaga,
  'lanterns-for-later': lanternsForLater,
  'the-long-verandah': longVerandah,
  'cold-monsoon': coldMonsoon,
  'the-night-ferry': nightFerry,
  'the-clockmakers-garden': clockmakersGarden,
  'a-field-guide-to-evenings': fieldGuide,
  'verandah-radio': radio,
};
