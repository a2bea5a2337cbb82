/*
 * Paints nine further posters, mostly dark scenes, and pairs each with the settings for its title.
 * As data, title describes the lettering for a tall and a wide layout, while paint draws the
 * picture without the words. Each paint starts with the ground, builds the scene from back to
 * front and closes with the grain; many darken one side or the rim just before that. Sizes hang on
 * p.u and places on p.w and p.h, so a scene follows the sheet it is given. Apart from the curtain
 * helper the posters are independent, and the record at the end is the way in.
 */
import { outlines, person, stamp } from '../figures';
import { flakes, reflect, ridge } from '../land';
import { disc, faint, glow, grain, ground, makeNoise, marble, ramp, shade, shafts, smoke, vignette } from '../light';
import { layer, type Sheet } from '../sheet';
import type { Poster } from './poster';

/** Heavy cloth that hangs in folds between two places across. */
function curtain(p: Sheet, from: number, to: number, dark: string, light: string, gather = 0): void {
  // from and to are fractions of the width, and a fold is about 5 units wide. A span under half a
  // fold rounds to 0, so the loop is skipped and nothing is drawn.
  const folds = Math.round(((to - from) * p.w) / (p.u * 5));
  for (let at = 0; at < folds; at += 1) {
    const left = p.w * (from + ((to - from) * at) / folds);
    // The extra pixel makes neighbouring folds overlap, so no hairline shows between them.
    const right = p.w * (from + ((to - from) * (at + 1)) / folds) + 1;
    const fill = p.g.createLinearGradient(left, 0, right, 0);
    const bright = 0.6 + p.random() * 0.4;
    fill.addColorStop(0, dark);
    fill.addColorStop(0.35 + p.random() * 0.2, faint(light, bright));
    fill.addColorStop(1, dark);
    // The plain dark strip goes down first, because a fold that drifts sideways would otherwise
    // uncover what lies behind it.
    p.g.fillStyle = dark;
    p.g.fillRect(left, 0, right - left, p.h);
    p.g.fillStyle = fill;
    // Folds left of the middle drift left and those right of it drift right, so the cloth spreads
    // towards the bottom. With gather 0.1 the first fold moves by -0.05 of the width and the
    // middle one stays put. At the default of 0 the folds hang straight.
    const drift = gather * p.w * (at / folds - 0.5);
    p.g.beginPath();
    p.g.moveTo(left, 0);
    p.g.bezierCurveTo(left, p.h * 0.4, left + drift, p.h * 0.6, left + drift, p.h);
    p.g.lineTo(right + drift, p.h);
    p.g.bezierCurveTo(right + drift, p.h * 0.6, right, p.h * 0.4, right, 0);
    p.g.fill();
  }
}

const understudy: Poster = {
  title: {
    lines: ['The', 'Understudy'],
    font: 'Bodoni Moda',
    weight: 600,
    colour: '#fff0dd',
    leading: 0.5,
    tall: { lines: ['The Understudy'], y: 0.16, width: 0.84 },
    wide: { lines: ['The Understudy'], y: 0.5, width: 0.42 },
  },
  paint(p) {
    ground(p, '#1d0306');
    // The cloth fills the whole sheet, and the floor is then painted over its lower part.
    curtain(p, 0, 1, '#3d060c', '#c2202b');
    const x = p.w * (p.tall ? 0.5 : 0.74);
    const floor = p.h * (p.tall ? 0.8 : 0.82);
    p.g.fillStyle = ramp(p, ['#2b0c08', '#120402'], floor, p.h);
    p.g.fillRect(0, floor, p.w, p.h);
    // Multiplying by white changes nothing, so the cloth keeps its colour within 12 units of the
    // centre. From there it darkens until 62 units, and beyond that the last colour holds.
    layer(p, { globalCompositeOperation: 'multiply' }, () => {
      const dark = p.g.createRadialGradient(x, floor - p.u * 18, p.u * 12, x, floor - p.u * 18, p.u * 62);
      dark.addColorStop(0, '#ffffff');
      dark.addColorStop(1, '#1a0508');
      p.g.fillStyle = dark;
      p.g.fillRect(0, 0, p.w, p.h);
    });
    // The beam starts 10 pixels above the sheet so that its blurred top edge stays out of sight.
    // It widens from 6 to 40 units and ends at the middle of the pool of light, whose half width
    // is the same 20 units.
    layer(p, { globalCompositeOperation: 'screen', filter: `blur(${p.u * 0.8}px)` }, () => {
      const beam = p.g.createLinearGradient(0, 0, 0, floor);
      beam.addColorStop(0, '#fff3d022');
      beam.addColorStop(1, '#fff3d070');
      p.g.fillStyle = beam;
      p.g.beginPath();
      p.g.moveTo(x - p.u * 3, -10);
      p.g.lineTo(x + p.u * 3, -10);
      p.g.lineTo(x + p.u * 20, floor + p.u * 5);
      p.g.lineTo(x - p.u * 20, floor + p.u * 5);
      p.g.fill();
      p.g.fillStyle = '#ffe9bf';
      p.g.beginPath();
      p.g.ellipse(x, floor + p.u * 5, p.u * 20, p.u * 4.4, 0, 0, Math.PI * 2);
      p.g.fill();
    });
    // The chair is measured in s from its foot, 6 units below the floor line, and is drawn after
    // the beam so that it stands dark against the light. The mask on the seat has eyes turned by
    // side * 0.3, which makes their outer ends droop.
    layer(p, { strokeStyle: '#190405', lineWidth: p.u * 0.8, lineCap: 'round' }, () => {
      const s = p.u * 13;
      const foot = floor + p.u * 6;
      p.g.stroke(new Path2D(`M${x - s * 0.4} ${foot} L${x - s * 0.34} ${foot - s * 0.72} L${x - s * 0.38} ${foot - s * 1.6} M${x + s * 0.4} ${foot} L${x + s * 0.34} ${foot - s * 0.72} M${x - s * 0.2} ${foot - s * 0.12} L${x - s * 0.16} ${foot - s * 0.74} M${x + s * 0.2} ${foot - s * 0.12} L${x + s * 0.16} ${foot - s * 0.74} M${x + s * 0.34} ${foot - s * 0.72} L${x + s * 0.38} ${foot - s * 1.6}`));
      p.g.fillStyle = '#190405';
      p.g.fillRect(x - s * 0.42, foot - s * 0.8, s * 0.84, s * 0.12);
      p.g.fillRect(x - s * 0.4, foot - s * 1.62, s * 0.8, s * 0.3);
      p.g.fillRect(x - s * 0.38, foot - s * 1.2, s * 0.76, s * 0.08);
      p.g.fillStyle = '#f5e3c6';
      p.g.beginPath();
      p.g.ellipse(x + s * 0.02, foot - s * 0.92, s * 0.18, s * 0.15, 0, 0, Math.PI * 2);
      p.g.fill();
      p.g.fillStyle = '#190405';
      for (const side of [-1, 1]) {
        p.g.beginPath();
        p.g.ellipse(x + s * (0.02 + side * 0.07), foot - s * 0.94, s * 0.035, s * 0.022, side * 0.3, 0, Math.PI * 2);
        p.g.fill();
      }
    });
    shade(p, p.tall ? 'top' : 'left', '#14020499', 0.7, 0.5);
    grain(p, 0.1);
  },
};

const blackWater: Poster = {
  title: {
    lines: ['Black', 'Water'],
    font: 'Big Shoulders Display',
    weight: 800,
    colour: '#f2fbfa',
    block: true,
    leading: 0.6,
    tall: { y: 0.2, width: 0.66, height: 0.26 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#0d3b44', '#07222c', '#03121a']);
    const x = p.w * (p.tall ? 0.5 : 0.68);
    const y = p.h * (p.tall ? 0.6 : 0.5);
    glow(p, x, y, p.u * 52, '#2d8f8f', 0.85);
    smoke(p, '#7fd0c8', { scale: 5, flat: 2.2, swirl: 1, from: 0.55, to: 0.85, strength: 0.28 });
    // The shape is about 90 units long, since its outline spans 146 steps of 0.62 units. It turns
    // by about 60 degrees in the tall layout and 18 in the wide one to lie along the longer side.
    // Blur and the slightly lowered alpha keep it beneath the sharp details that follow.
    layer(p, { filter: `blur(${p.u * 0.7}px)`, fillStyle: '#020c12' }, () => {
      p.g.translate(x + p.u * 4, y + p.u * 6);
      p.g.rotate(p.tall ? -1.05 : -0.32);
      p.g.scale(p.u * 0.62, p.u * 0.62);
      p.g.globalAlpha = 0.92;
      p.g.fill(new Path2D('M-62 0 C-50 -20 -20 -25 12 -18 C32 -14 46 -6 56 -2 C64 -8 72 -18 84 -22 C80 -12 76 -4 74 0 C76 6 80 14 84 24 C72 18 64 8 56 2 C46 8 32 14 12 18 C-20 25 -50 18 -62 0Z M-14 -20 C-14 -34 -2 -46 12 -50 C10 -38 10 -28 12 -18Z M-14 20 C-14 34 -2 46 12 50 C10 38 10 28 12 18Z'));
    });
    // Each ring is larger and fainter than the one before. Strength falls from 0.285 to 0.065 over
    // five rings, and a seventh would bring it below zero.
    for (let ring = 1; ring < 6; ring += 1) {
      layer(p, { strokeStyle: faint('#bdf2ea', 0.34 - ring * 0.055), lineWidth: p.u * 0.18 }, () => {
        p.g.beginPath();
        p.g.ellipse(x, y, p.u * (3.5 + ring * 3.6), p.u * (2.6 + ring * 3), 0.3, 0, Math.PI * 2);
        p.g.stroke();
      });
    }
    glow(p, x, y, p.u * 15, '#ffbe5c', 0.95);
    // At 0.075 units a step this shape is only about 9 units long, a tenth of the dark one beneath
    // it. That contrast carries the picture, so the two scales should be changed together.
    layer(p, {}, () => {
      p.g.translate(x, y);
      p.g.rotate(-0.9);
      p.g.scale(p.u * 0.075, p.u * 0.075);
      p.g.fillStyle = '#8c4a23';
      p.g.fill(new Path2D('M-60 0 C-40 -24 40 -24 62 0 C40 24 -40 24 -60 0Z'));
      p.g.fillStyle = '#3b1a0d';
      p.g.fill(new Path2D('M-46 0 C-32 -16 32 -16 48 0 C32 16 -32 16 -46 0Z'));
      p.g.fillStyle = '#c87a3e';
      p.g.fillRect(-20, -15, 7, 30);
      p.g.fillRect(16, -14, 7, 28);
      p.g.fillStyle = '#e9d6b0';
      p.g.fillRect(-6, -48, 4, 96);
    });
    disc(p, x, y, p.u * 1.1, '#22100a');
    disc(p, x + p.u * 1.8, y - p.u * 2, p.u * 0.6, '#fff2c4');
    vignette(p, 0.75, '#010609');
    grain(p, 0.1);
  },
};

const forgersDaughter: Poster = {
  title: {
    lines: ['The Forger’s', 'Daughter'],
    font: 'Playfair Display',
    weight: 600,
    colour: '#f8e6c4',
    leading: 0.95,
    tall: { y: 0.87, width: 0.8 },
    wide: { y: 0.5, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#1d3a33', '#10251f']);
    const g = p.g;
    layer(p, { globalAlpha: 0.12, strokeStyle: '#cfe3c0', lineWidth: p.u * 0.2 }, () => {
      for (let row = 0; row < 16; row += 1) {
        for (let column = 0; column < 22; column += 1) {
          // Odd rows shift by 3.5 units, half the column step, so the motifs are staggered. Each
          // path bows out to one side and returns on the other, closing a slim leaf 8 units long.
          const [cx, cy] = [column * p.u * 7 + (row % 2) * p.u * 3.5, row * p.u * 9];
          g.stroke(new Path2D(`M${cx} ${cy} q${p.u * 3} ${p.u * 4} 0 ${p.u * 8} q${-p.u * 3} ${-p.u * 4} 0 ${-p.u * 8}`));
        }
      }
    });
    const x = p.w * (p.tall ? 0.5 : 0.73);
    const y = p.h * (p.tall ? 0.4 : 0.5);
    const tall = p.h * (p.tall ? 0.62 : 0.84);
    const wide = tall * 0.76;
    layer(p, { filter: `blur(${p.u * 1.6}px)`, fillStyle: '#000000aa' }, () => g.fillRect(x - wide / 2 + p.u * 1.5, y - tall / 2 + p.u * 3, wide, tall));
    const gold = g.createLinearGradient(x - wide / 2, y - tall / 2, x + wide / 2, y + tall / 2);
    // Five colours make four gaps, hence at / 4. A sixth colour would need a divisor of 5, because
    // a stop above 1 makes addColorStop throw.
    ['#f7dc94', '#a86f2a', '#ffeab0', '#8a5420', '#e8bd68'].forEach((colour, at) => gold.addColorStop(at / 4, colour));
    // Each rectangle covers all but a border of the one before, so the differences between insets
    // are the widths of the mouldings: 1.1 units of gold, 0.5 of brown, 2.6 of gold and so on. The
    // size shrinks by twice the inset because both sides move in. Both gold bands use one gradient
    // and so share the same light.
    for (const [inset, fill] of [[0, gold], [1.1, '#6d431a'], [1.6, gold], [4.2, '#5a3412'], [4.8, '#e9c67c']] as const) {
      g.fillStyle = fill;
      g.fillRect(x - wide / 2 + inset * p.u, y - tall / 2 + inset * p.u, wide - inset * 2 * p.u, tall - inset * 2 * p.u);
    }
    // The picture starts 5.4 units in, which leaves 0.6 of the last pale rectangle showing. 10.8
    // is twice that inset and must follow it.
    const inner: [number, number, number, number] = [x - wide / 2 + p.u * 5.4, y - tall / 2 + p.u * 5.4, wide - p.u * 10.8, tall - p.u * 10.8];
    layer(p, {}, () => {
      g.beginPath();
      g.rect(...inner);
      g.clip();
      marble(p, ['#12343b', '#2c6e6f', '#e0a458', '#f6dfb3', '#c8553d'], { scale: 3.4, swirl: 3 });
      const size = tall * 0.78;
      // The face is stamped twice in the same place, dark first and then light. The second stamp
      // is clipped to start just right of the face's centre line, so one side stays in shadow.
      // save and restore end that narrower clip before the last dot is drawn.
      stamp(p, outlines.face, x - wide * 0.04, y + tall / 2 - p.u * 5, size, '#1a0f14');
      g.save();
      g.beginPath();
      g.rect(x - wide * 0.03, inner[1], wide, inner[3]);
      g.clip();
      stamp(p, outlines.face, x - wide * 0.04, y + tall / 2 - p.u * 5, size, '#f6e3c5');
      g.restore();
      disc(p, x + wide * 0.1, y + tall * 0.17, p.u * 0.8, '#c8553d');
    });
    shade(p, p.tall ? 'bottom' : 'left', '#0a1713', 0.7, 0.3);
    vignette(p, 0.5, '#04100c');
    grain(p, 0.1);
  },
};

const room309: Poster = {
  title: {
    lines: ['Room 309'],
    font: 'Special Elite',
    colour: '#ffe9b8',
    tall: { y: 0.12, width: 0.72 },
    wide: { y: 0.3, width: 0.34 },
  },
  paint(p) {
    ground(p, '#0c1412');
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.62);
    const y = p.h * 0.5;
    const frames = 9;
    // Frames are painted from the nearest to the farthest, each smaller one covering the middle of
    // the last. near falls from 1.35, which overfills the sheet, to about 0.11. In the first frame
    // light is -0.35, so its red comes to 20 - 31.5 = -11.5, which CSS clamps to 0.
    for (let at = 0; at < frames; at += 1) {
      const near = (1 - at / frames) ** 2.1 * 1.25 + 0.1;
      const [half, rise] = [p.w * near * (p.tall ? 0.75 : 0.66), p.h * near * 0.72];
      const light = 1 - near;
      g.fillStyle = `rgb(${20 + light * 90},${44 + light * 74},${38 + light * 46})`;
      g.fillRect(x - half, y - rise, half * 2, rise * 2);
      g.fillStyle = `rgb(${70 + light * 80},${18 + light * 20},${20 + light * 16})`;
      g.beginPath();
      g.moveTo(x - half, y + rise);
      g.lineTo(x + half, y + rise);
      g.lineTo(x + half * 0.4, y + rise * 0.3);
      g.lineTo(x - half * 0.4, y + rise * 0.3);
      g.fill();
      // The first frame lies mostly off the sheet and the last is the end wall, so neither gets
      // doors. A door takes the outer 0.16 of its half width, and the next frame is narrow enough
      // to leave it in view: frame 2 reaches 0.78 of frame 1, short of the door's inner edge at
      // 0.84.
      if (at > 0 && at < frames - 1) {
        for (const side of [-1, 1]) {
          const door = half * 0.16;
          g.fillStyle = `rgb(${46 + light * 60},${24 + light * 30},${14 + light * 20})`;
          g.beginPath();
          g.moveTo(x + side * half, y - rise * 0.42);
          g.lineTo(x + side * (half - door), y - rise * 0.36);
          g.lineTo(x + side * (half - door), y + rise * 0.86);
          g.lineTo(x + side * half, y + rise);
          g.fill();
        }
      }
    }
    // The doorway, the figure, the light and the shadow all use end as their measure and meet at
    // the sill, about 0.85 of it below the middle. The shadow follows the light and is narrower,
    // so a lit strip remains on both sides of it.
    const end = p.h * 0.105;
    glow(p, x, y, p.u * 40, '#ffb84a', 0.85);
    g.fillStyle = '#ffe6a3';
    g.fillRect(x - end * 0.42, y - end * 0.75, end * 0.84, end * 1.6);
    person(p, x, y + end * 0.84, end * 1.35, { fill: '#130a06', dress: 'coat', hat: true });
    layer(p, { globalCompositeOperation: 'screen', filter: `blur(${p.u}px)`, fillStyle: '#ffb84a55' }, () => {
      g.beginPath();
      g.moveTo(x - end * 0.4, y + end * 0.85);
      g.lineTo(x + end * 0.4, y + end * 0.85);
      g.lineTo(x + p.w * 0.17, p.h);
      g.lineTo(x - p.w * 0.17, p.h);
      g.fill();
    });
    layer(p, { filter: `blur(${p.u * 0.4}px)`, fillStyle: '#1a0806aa' }, () => {
      g.beginPath();
      g.moveTo(x - end * 0.1, y + end * 0.85);
      g.lineTo(x + end * 0.1, y + end * 0.85);
      g.lineTo(x + p.u * 7, p.h);
      g.lineTo(x - p.u * 7, p.h);
      g.fill();
    });
    shade(p, p.tall ? 'top' : 'left', '#060b0a', 0.85, 0.45);
    vignette(p, 0.75);
    grain(p, 0.13);
  },
};

const sleepwalkers: Poster = {
  title: {
    lines: ['Sleep', 'walkers'],
    font: 'Syne',
    weight: 700,
    colour: '#fdf3ff',
    leading: 0.9,
    tall: { y: 0.86, width: 0.72 },
    wide: { y: 0.5, width: 0.27 },
  },
  paint(p) {
    ground(p, ['#2d1b54', '#140b2c']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.4 : 0.5);
    const steps = 74;
    // The spiral winds 3.1 times while its radius shrinks from 65 to about 3 units. A step spans
    // about 0.26 radians, and the extra 0.03 tucks its end under the next one to hide the seam.
    // Later steps lie further in and cover earlier ones.
    for (let at = 0; at < steps; at += 1) {
      const part = at / steps;
      const turn = part * Math.PI * 2 * 3.1;
      const far = p.u * (p.tall ? 62 : 62) * (1 - part) ** 1.25 + p.u * 3;
      const wide = far * 0.46;
      const next = turn + (Math.PI * 2 * 3.1) / steps + 0.03;
      const bright = at % 2 === 0 ? 0 : 0.1;
      // Odd steps are a tenth brighter, which sets the treads apart. Near the centre part + bright
      // passes 1 and red exceeds 255, which CSS clamps. Blue has equal ends and stays at 150.
      const tone = (from: number, to: number) => Math.round(from + (to - from) * (part + bright));
      g.fillStyle = `rgb(${tone(88, 255)},${tone(56, 190)},${tone(150, 150)})`;
      g.beginPath();
      // The outer arc runs forwards and the inner one backwards, so the outline closes as a slice
      // of a ring. The narrow dark slice after it marks the edge of the step.
      g.arc(x, y, far, turn, next);
      g.arc(x, y, far - wide, next, turn, true);
      g.fill();
      g.fillStyle = '#0d06203a';
      g.beginPath();
      g.arc(x, y, far, turn, turn + 0.045);
      g.arc(x, y, far - wide, turn + 0.045, turn, true);
      g.fill();
    }
    glow(p, x, y, p.u * 20, '#ffe0a8', 1);
    disc(p, x, y, p.u * 4.6, '#fff2cf');
    // Each entry gives an angle, a distance and a size, and the size drops with the distance so
    // that the figures seem to go deeper. Turning by turn - PI / 2 points their heads at the
    // centre and their feet outwards.
    for (const [turn, far, size] of [[0.9, 37, 13], [2.4, 27, 9], [4.3, 17, 6]] as const) {
      layer(p, {}, () => {
        g.translate(x + Math.cos(turn) * far * p.u, y + Math.sin(turn) * far * p.u);
        g.rotate(turn - Math.PI / 2);
        person(p, 0, 0, size * p.u, { fill: '#150a2e', dress: 'sari' });
      });
    }
    shade(p, p.tall ? 'bottom' : 'left', '#120828', 0.95, 0.45);
    vignette(p, 0.5, '#0a0418');
    grain(p, 0.1);
  },
};

const bishopsMove: Poster = {
  title: {
    lines: ['The', 'Bishop’s', 'Move'],
    font: 'Abril Fatface',
    colour: '#1a1213',
    leading: 0.8,
    tall: { y: 0.2, x: 0.09, align: 'left', width: 0.62 },
    wide: { lines: ['The Bishop’s Move'], y: 0.22, width: 0.46 },
  },
  paint(p) {
    ground(p, '#e8452f');
    const g = p.g;
    const horizon = p.h * (p.tall ? 0.5 : 0.42);
    const x = p.w * (p.tall ? 0.64 : 0.7);
    layer(p, {}, () => {
      g.beginPath();
      g.rect(0, horizon, p.w, p.h);
      g.clip();
      g.fillStyle = '#f7ead2';
      g.fillRect(0, horizon, p.w, p.h);
      g.fillStyle = '#1a1213';
      const rows = 7;
      // Row heights follow one over depth, with depth going from 1.9 at the horizon to 0.6 at the
      // front. The formula gives 0 for row 0 and 1 for row 7, which lies at 1.05 of the height.
      // The first row takes about 5 percent of the span and the last about 35, as a floor seen at
      // a slant does.
      const level = (row: number) => horizon + (p.h * 1.05 - horizon) * ((1 / (1.9 - (row / rows) * 1.3) - 1 / 1.9) / (1 / 0.6 - 1 / 1.9));
      for (let row = 0; row < rows; row += 1) {
        for (let column = -14; column < 14; column += 1) {
          // An odd sum of a negative column gives -1 here, not 1, so the test compares with 0 and
          // the pattern runs unbroken across the middle.
          if ((row + column) % 2 === 0) continue;
          // Spacing grows evenly with the distance below the horizon, so the column edges are
          // straight lines. They would meet 10 units above the horizon, where 3.4 - 0.34 * 10 is
          // 0.
          const place = (across: number, at: number) => x + across * (p.u * 3.4 + (level(at) - horizon) * 0.34);
          g.beginPath();
          g.moveTo(place(column, row), level(row));
          g.lineTo(place(column + 1, row), level(row));
          g.lineTo(place(column + 1, row + 1), level(row + 1));
          g.lineTo(place(column, row + 1), level(row + 1));
          g.fill();
        }
      }
    });
    const foot = p.h * (p.tall ? 0.83 : 0.86);
    const size = p.u * (p.tall ? 52 : 58);
    layer(p, { globalAlpha: 0.55, filter: `blur(${p.u * 0.5}px)` }, () => {
      g.fillStyle = '#5a0f0a';
      g.beginPath();
      g.moveTo(x - size * 0.16, foot);
      g.lineTo(x + size * 0.16, foot - p.u);
      g.lineTo(x - size * 0.9, foot + p.u * 20);
      g.lineTo(x - size * 1.3, foot + p.u * 16);
      g.fill();
    });
    // The outline fills a box 100 high. The slit is a second path that winds the other way round,
    // so it stays a hole under either fill rule.
    const piece = 'M50 0 C53 0 55 2 55 5 C55 7 54 8.5 52.5 9.5 C60 16 65 23 65 31 C65 39 61 44 57 46 L62 48 L62 51 L57 51 C57 64 60 74 66 82 L66 86 L70 90 L70 100 L30 100 L30 90 L34 86 L34 82 C40 74 43 64 43 51 L38 51 L38 48 L43 46 C39 44 35 39 35 31 C35 23 40 16 47.5 9.5 C46 8.5 45 7 45 5 C45 2 47 0 50 0Z M57 18 L47 33 L50 35 L60 21Z';
    stamp(p, piece, x, foot, size, { across: ['#4a2e2e', '#4a2e2e', '#1d1213', '#0d0809', '#0d0809'] });
    grain(p, 0.14);
  },
};

const glassForest: Poster = {
  title: {
    lines: ['The Glass', 'Forest'],
    font: 'Cinzel',
    weight: 500,
    colour: '#f1fbff',
    leading: 1.3,
    tall: { y: 0.15, width: 0.74 },
    wide: { y: 0.5, x: 0.06, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#16263f', '#49688a', '#b9cbd6']);
    const x = p.w * (p.tall ? 0.5 : 0.68);
    const moon = p.h * (p.tall ? 0.42 : 0.4);
    glow(p, x, moon, p.u * 50, '#ff6a5c', 0.45);
    disc(p, x, moon, p.u * 17, ['#ff7a66', '#c92f3d']);
    smoke(p, '#dfeaf0', { scale: 2.4, flat: 3, from: 0.4, to: 0.75, strength: 0.7, top: 0.3, bottom: 1 });
    const g = p.g;
    // Draws one row of trunks and is called from the thinnest and farthest to the thickest, with
    // mist, snow and the figure laid in between. The 0.15 and 0.7 keep each trunk in the middle of
    // its own slot, so the spacing is uneven but never bunched.
    const trunks = (count: number, wide: number, light: string, dark: string) => {
      for (let at = 0; at < count; at += 1) {
        const across = (at + 0.15 + p.random() * 0.7) / count;
        const middle = across * p.w;
        // Thicker rows leave the figure's place free, and a skipped slot stays empty. At width 7
        // the gap is 11.2 units either side of x. The thin far row, at 1.5, may pass behind.
        if (Math.abs(middle - x) < p.u * wide * 1.6 && wide > 2) continue;
        const thick = p.u * wide * (0.7 + p.random() * 0.6);
        const lean = (p.random() - 0.5) * p.u * 5;
        const fill = g.createLinearGradient(middle - thick / 2, 0, middle + thick / 2, 0);
        fill.addColorStop(0, light);
        fill.addColorStop(0.6, light);
        fill.addColorStop(1, dark);
        g.fillStyle = fill;
        g.beginPath();
        g.moveTo(middle - thick / 2 + lean, 0);
        g.lineTo(middle + thick / 2 + lean, 0);
        g.lineTo(middle + thick * 0.62, p.h);
        g.lineTo(middle - thick * 0.62, p.h);
        g.fill();
        g.fillStyle = '#1d2c40';
        for (let mark = 0; mark < 22; mark += 1) {
          // The lean shifts the top of the trunk by its full amount and the foot not at all, so a
          // mark at part moves by lean * (1 - part) to stay on the bark.
          const part = p.random();
          g.globalAlpha = 0.75;
          g.fillRect(middle + lean * (1 - part) - thick * 0.5 + p.random() * thick * 0.3, part * p.h, thick * (0.15 + p.random() * 0.5), p.u * (0.15 + p.random() * 0.4));
        }
        // The trunks are not drawn inside a layer, so alpha has to be put back by hand. Otherwise
        // the next trunk and all that follows would be see-through.
        g.globalAlpha = 1;
      }
    };
    trunks(p.tall ? 12 : 20, 1.5, '#8fa7b8', '#6a8499');
    smoke(p, '#cfdde5', { scale: 2, flat: 3, from: 0.4, to: 0.8, strength: 0.75, top: 0.45, bottom: 1 });
    trunks(p.tall ? 7 : 12, 3.2, '#dfe9ee', '#7d95a8');
    const floor = p.h * 0.88;
    ridge(p, { base: 0.93, height: 0.05, fill: ['#f3f8fa', '#c2d2dc'], peaks: 2, rough: 3 });
    person(p, x, floor + p.u * 2, p.u * 15, { fill: '#c4202c', dress: 'sari' });
    trunks(p.tall ? 3 : 4, 7, '#f4f8fa', '#5d7488');
    flakes(p, ['#ffffff'], 150, 0.22);
    shade(p, p.tall ? 'top' : 'left', '#14233a', 0.85, 0.5);
    grain(p, 0.08);
  },
};

const tigerHour: Poster = {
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
    // Runs the drawing twice, the second time mirrored, so the paths describe half a face. They
    // start at x = -1 instead of 0, and the two halves overlap along the middle without a seam.
    const both = (draw: () => void) => {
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
    // The order builds the face up: fur, ears, pale patches and stripes, then the eye as a dark
    // rim, the iris and the slit. Coordinates and the whisker width are in face steps of size.
    both(() => {
      part('#d9641a', 'M-1 -62 C20 -64 34 -60 44 -52 C52 -66 68 -70 78 -62 C86 -52 80 -36 70 -28 C80 -8 80 14 72 30 C62 50 40 72 -1 78Z');
      part('#f28a2e', 'M-1 -62 C16 -63 28 -60 36 -50 C30 -30 20 -10 18 14 L-1 20Z');
      part('#2a120a', 'M52 -52 C58 -58 68 -58 70 -52 C72 -44 66 -38 62 -36 C60 -42 56 -48 52 -52Z');
      part('#fff1d6', 'M10 28 C26 22 40 28 46 38 C38 58 20 72 -1 76 L-1 34Z M24 -26 C36 -34 52 -32 58 -24 C48 -22 36 -20 28 -16Z M74 2 C84 8 84 22 76 30 C72 36 64 42 58 44 C66 32 72 18 74 2Z');
      part('#180b08', 'M-1 -56 L7 -50 L-1 -38Z M10 -58 C18 -54 22 -48 22 -42 C16 -46 8 -48 -1 -30 L-1 -34 C6 -46 12 -50 10 -58Z M26 -58 C36 -52 38 -44 34 -38 C32 -46 30 -52 26 -58Z M80 -22 C68 -18 60 -20 54 -14 C64 -12 74 -12 80 -14Z M81 0 C68 0 60 2 54 8 C64 8 74 10 80 8Z M76 22 C66 18 58 20 52 24 C60 26 68 30 72 30Z M62 44 C54 38 48 38 44 42 C50 46 54 50 56 52Z');
      part('#180b08', 'M8 -8 C18 -20 36 -20 44 -10 C36 -2 20 2 10 4Z');
      part('#ffd23f', 'M14 -6 C22 -14 32 -14 39 -9 C32 -4 22 -2 14 -6Z');
      part('#180b08', 'M25 -12.5 C29 -13 30 -4 26 -3.5 C23 -5 23 -11 25 -12.5Z');
      part('#b3472f', 'M-1 20 L15 20 C14 28 8 32 -1 36Z');
      part('#180b08', 'M-1 35 L2 35 L2 46 C10 52 22 50 28 44 C24 56 10 58 -1 50Z');
      g.strokeStyle = '#fff8e8';
      g.lineWidth = 0.7;
      for (const [fromY, toX, toY] of [[40, 96, 26], [44, 98, 42], [48, 92, 58]] as const) g.stroke(new Path2D(`M26 ${fromY} Q60 ${fromY - 6} ${toX} ${toY}`));
    });
    const noise = makeNoise(p, 3);
    // Adding a random part to blade before dividing gives each blade its own slot, so the grass
    // covers the full width. noise is made once and read at nearby points for neighbouring blades,
    // and it scales their length on top of the random height. The tip leans up to 13 units either
    // way.
    for (let blade = 0; blade < (p.tall ? 34 : 46); blade += 1) {
      const across = (blade + p.random()) / (p.tall ? 34 : 46);
      const near = p.random();
      const from = across * p.w;
      const long = p.h * (0.22 + near * 0.34) * (0.6 + noise(across * 5, 1));
      const lean = (p.random() - 0.5) * p.u * 26;
      g.fillStyle = ['#0a1c15', '#12352a', '#1c4d3a', '#071310'][blade % 4]!;
      g.beginPath();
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

const whatTheRiverKept: Poster = {
  title: {
    lines: ['What the', 'River Kept'],
    font: 'Instrument Serif',
    colour: '#fbf6e6',
    leading: 0.95,
    tall: { y: 0.16, width: 0.74 },
    wide: { y: 0.46, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#20352f', '#50705a', '#aab689', '#e5d9a4']);
    const x = p.w * (p.tall ? 0.54 : 0.7);
    glow(p, x, p.h * 0.5, p.u * 45, '#fff3c4', 0.7);
    ridge(p, { base: 0.58, height: 0.2, fill: ['#5f7f66', '#9aac86'], peaks: 3 });
    smoke(p, '#e9e6c2', { scale: 2, flat: 5, from: 0.4, to: 0.7, strength: 0.8, top: 0.34, bottom: 0.66 });
    ridge(p, { base: 0.6, height: 0.1, fill: ['#30513f', '#56735a'], peaks: 5, rough: 6 });
    const g = p.g;
    g.fillStyle = '#152720';
    g.fillRect(0, p.h * 0.522, p.w, p.u * 0.9);
    // Piers stand every eighth of the width, and the ninth falls on the right edge. They reach
    // 0.622 of the height, just past the waterline at 0.62, so none ends in the air.
    for (let span = 0; span < 9; span += 1) {
      const left = span * p.w * 0.125;
      g.fillRect(left, p.h * 0.522, p.u * 1.1, p.h * 0.1);
      layer(p, { strokeStyle: '#152720', lineWidth: p.u * 0.45 }, () => {
        g.beginPath();
        // Each arch is centred between two piers, with a radius slightly under half the span.
        // Centre and radius both depend on p.w, which keeps the crown right under the deck on a
        // sheet of any shape.
        g.arc(left + p.w * 0.0625, p.h * 0.53 + p.w * 0.06, p.w * 0.058, Math.PI, 0);
        g.stroke();
      });
    }
    // The feet are set 0.002 of the height below the top of the deck, so no light shows between
    // them.
    person(p, x, p.h * 0.524, p.u * 10, { fill: '#c8372d', dress: 'coat' });
    reflect(p, 0.62, '#15302a', 0.42, 1);
    shafts(p, x, p.h * 0.4, 0.1, 0.4, 5, '#fff6cf', 0.18);
    // The boat is added after the water and the shafts, so it lies over both, slightly blurred.
    layer(p, { filter: `blur(${p.u * 0.3}px)` }, () => stamp(p, outlines.boat, p.w * (p.tall ? 0.3 : 0.56), p.h * 0.84, p.u * 16, '#0e1f1a'));
    vignette(p, 0.5, '#0c1713');
    grain(p, 0.1);
  },
};

/**
 * The key is the name to look a poster up by, and it is separate from the constant's name. An
 * unlisted key gives undefined.
 */
export const thriller: Record<string, Poster> = {
  'the-understudy': understudy,
  'black-water': blackWater,
  'the-forgers-daughter': forgersDaughter,
  'room-309': room309,
  'sleepwalkers': sleepwalkers,
  'the-bishops-move': bishopsMove,
  'the-glass-forest': glassForest,
  'tiger-hour': tigerHour,
  'what-the-river-kept': whatTheRiverKept,
};
