/*
 * Draws landscape parts onto a sheet: ground, water, plants and weather. ridge and swell fill the
 * picture down to its bottom edge and return a function that gives the y of their surface at a
 * place across, from 0 to 1; grass takes such a function to root its blades. reflect copies what
 * has been painted so far, so whatever should be mirrored has to be drawn before it. Shapes vary
 * through p.random, and the noise and colour ramps come from light.ts.
 */
import { faint, makeNoise, ramp, type Paint } from './light';
import { layer, type Sheet } from './sheet';

interface Ridge {
  /** Where it meets the ground and how high it rises, as parts of the picture's height. */
  base: number;
  height: number;
  fill: Paint;
  /** How many rises fit across the picture. */
  peaks?: number;
  /** 1 = soft hills, 6 = bare rock. */
  rough?: number;
  /** Light on the slopes that face it. */
  lit?: string;
  litFrom?: 'left' | 'right';
  /** Lifts the ground towards a point across the picture (0 to 1). */
  summit?: number;
}

/** A range of hills or mountains, filled down to the bottom of the picture. Gives the height at a place across. */
export function ridge(p: Sheet, { base, height, fill, peaks = 3, rough = 4, lit, litFrom = 'left', summit }: Ridge): (across: number) => number {
  const noise = makeNoise(p, rough);
  const start = p.random() * 40;
  const rise = (across: number) => {
    // With a summit at 0.5 the reach is 1 there and 0.15 at either edge; the floor of 0.12 keeps
    // some ground further away.
    const reach = summit === undefined ? 1 : Math.max(0.12, 1 - Math.abs(across - summit) * 1.7);
    // Noise below 0.2 gives flat ground at 0.15 of the height. With base 0.7, height 0.3, full
    // reach and noise 0.5, the factor is 0.54 and the surface lies at 0.538 of p.h.
    return (base - height * reach * (0.15 + 1.3 * Math.max(0, noise(start + across * peaks, start) - 0.2))) * p.h;
  };
  const outline = () => {
    p.g.beginPath();
    p.g.moveTo(0, p.h);
    for (let x = 0; x <= p.w; x += 2) p.g.lineTo(x, rise(x / p.w));
    p.g.lineTo(p.w, p.h);
    p.g.closePath();
  };
  outline();
  p.g.fillStyle = ramp(p, fill, (base - height) * p.h, Math.min(1, base + 0.12) * p.h);
  p.g.fill();
  if (lit) {
    layer(p, {}, () => {
      outline();
      // Keeps the streaks inside the hill, since they start above its surface and may run long.
      p.g.clip();
      p.g.fillStyle = lit;
      const side = litFrom === 'left' ? 1 : -1;
      const step = p.u * 0.9;
      for (let x = 0; x < p.w; x += step) {
        // y grows downwards, so ground that climbs to the right gives a positive difference: that
        // slope faces left. side flips the sign for light from the right.
        const slope = (rise((x - step) / p.w) - rise((x + step) / p.w)) * side;
        if (slope <= 0) continue;
        const top = rise(x / p.w);
        const long = Math.min(slope * 7, p.h * height * 0.9) * (0.5 + p.random() * 0.5);
        p.g.beginPath();
        p.g.moveTo(x - step, rise((x - step) / p.w) - 2);
        p.g.lineTo(x + step, rise((x + step) / p.w) - 2);
        p.g.lineTo(x + side * long * 0.3, top + long);
        p.g.fill();
      }
    });
  }
  return (across) => rise(across);
}

/** Smooth dunes or waves: a few sines instead of noise. */
export function swell(p: Sheet, base: number, height: number, fill: Paint, waves = 1.5, shift = p.random()): (across: number) => number {
  // The weights 0.5, 0.4 and 0.1 keep the surface between base and base - height. The second sine,
  // 2.3 times as quick, breaks the regular rhythm.
  const rise = (across: number) =>
    (base - height * (0.5 + 0.4 * Math.sin((across * waves + shift) * Math.PI * 2) + 0.1 * Math.sin((across * waves * 2.3 + shift * 3) * Math.PI * 2))) * p.h;
  p.g.fillStyle = ramp(p, fill, (base - height) * p.h, p.h);
  p.g.beginPath();
  p.g.moveTo(0, p.h);
  for (let x = 0; x <= p.w; x += 4) p.g.lineTo(x, rise(x / p.w));
  p.g.lineTo(p.w, p.h);
  p.g.fill();
  return rise;
}

/** Turns what is above the line into its own reflection below it, broken by ripples. */
export function reflect(p: Sheet, line: number, tint: string, strength = 0.45, ripple = 1): void {
  const copy = document.createElement('canvas');
  copy.width = p.w;
  copy.height = p.h;
  copy.getContext('2d')!.drawImage(p.g.canvas, 0, 0);
  const top = line * p.h;
  for (let y = top; y < p.h; y += 2) {
    const depth = (y - top) / (p.h - top);
    // Squeezes the part above the line into the space below. With the line at 600 of 1000 pixels,
    // y 800 reads from 322 and the bottom from about 46.
    const source = Math.max(0, top - (y - top) * (top / (p.h - top)) * 0.92 - 2);
    const sway = Math.sin(y * 0.35 + depth * 14) * ripple * p.u * (0.15 + depth * 0.9) + Math.sin(y * 0.11) * ripple * p.u * 0.3;
    // Each strip is 2.5 high for a step of 2, so no gaps show, and reaches 2 times p.u past both
    // sides. At ripple 1 the sway stays under 1.35 times p.u, so the edges remain covered.
    p.g.drawImage(copy, 0, source, p.w, 2, sway - p.u * 2, y, p.w + p.u * 4, 2.5);
  }
  const veil = p.g.createLinearGradient(0, top, 0, p.h);
  veil.addColorStop(0, faint(tint, strength * 0.6));
  veil.addColorStop(1, faint(tint, Math.min(1, strength * 1.8)));
  p.g.fillStyle = veil;
  p.g.fillRect(0, top, p.w, p.h - top);
}

/** Light that dances on water below a sun or moon. */
export function sparkle(p: Sheet, x: number, line: number, colour: string, spread = 0.12, count = 130): void {
  p.g.fillStyle = colour;
  for (let at = 0; at < count; at += 1) {
    // The power crowds the glints near the line: halfway through the count, depth is only 0.38.
    const depth = (at / count) ** 1.4;
    const y = (line + (1 - line) * depth) * p.h;
    const reach = p.w * spread * (0.25 + depth * 1.1);
    const wide = p.u * (0.8 + depth * 7) * (0.3 + p.random());
    p.g.globalAlpha = (1 - depth * 0.75) * (0.35 + p.random() * 0.6);
    p.g.beginPath();
    p.g.ellipse(x + (p.random() + p.random() - 1) * reach, y, wide, p.u * (0.09 + depth * 0.28), 0, 0, Math.PI * 2);
    p.g.fill();
  }
  // The alpha was set on the sheet itself, so it has to go back to 1 or later drawing stays
  // see-through.
  p.g.globalAlpha = 1;
}

/**
 * The outline goes from the top down the right side and back up the left; y is the foot. Both
 * sides draw their own random widths, so the tree is not symmetric.
 */
export function pine(p: Sheet, x: number, y: number, height: number, fill: string): void {
  p.g.fillStyle = fill;
  p.g.beginPath();
  p.g.moveTo(x, y - height);
  const rows = 9;
  const side = (direction: 1 | -1, row: number) => {
    const wide = height * 0.19 * ((row + 1) / rows) * (0.8 + p.random() * 0.4) * direction;
    const level = y - height + (height * 0.94 * (row + 1)) / rows;
    return [wide, level] as const;
  };
  for (let row = 0; row < rows; row += 1) {
    const [wide, level] = side(1, row);
    p.g.lineTo(x + wide, level);
    p.g.lineTo(x + wide * 0.45, level - height * 0.015);
  }
  for (let row = rows - 1; row >= 0; row -= 1) {
    const [wide, level] = side(-1, row);
    p.g.lineTo(x + wide * 0.45, level - height * 0.015);
    p.g.lineTo(x + wide, level);
  }
  p.g.fill();
  p.g.fillRect(x - height * 0.012, y - height * 0.08, height * 0.024, height * 0.1);
}

export function palm(p: Sheet, x: number, y: number, height: number, fill: string, lean = 0.15): void {
  const crownX = x + height * lean;
  const crownY = y - height;
  layer(p, { strokeStyle: fill, fillStyle: fill, lineCap: 'round' }, () => {
    p.g.beginPath();
    p.g.moveTo(x - height * 0.022, y);
    p.g.quadraticCurveTo(x + height * lean * 0.1, y - height * 0.5, crownX - height * 0.008, crownY);
    p.g.lineTo(crownX + height * 0.008, crownY);
    p.g.quadraticCurveTo(x + height * lean * 0.1 + height * 0.03, y - height * 0.5, x + height * 0.026, y);
    p.g.fill();
    for (let leaf = 0; leaf < 11; leaf += 1) {
      const angle = -Math.PI * (0.02 + (leaf / 10) * 0.96) + (p.random() - 0.5) * 0.2;
      const long = height * (0.3 + p.random() * 0.1);
      const endX = crownX + Math.cos(angle) * long;
      // The added 0.42 makes the leaves droop: one that points straight up ends only 0.13 of its
      // length above the crown.
      const endY = crownY + Math.sin(angle) * long * 0.55 + long * 0.42;
      const bendX = crownX + Math.cos(angle) * long * 0.6;
      const bendY = crownY + Math.sin(angle) * long * 0.75;
      p.g.lineWidth = height * 0.006;
      for (let blade = 0; blade <= 16; blade += 1) {
        const part = 0.12 + (blade / 16) * 0.88;
        // A point on the same curve that is stroked as the midrib below, so the blades hang from
        // it.
        const px = (1 - part) ** 2 * crownX + 2 * (1 - part) * part * bendX + part * part * endX;
        const py = (1 - part) ** 2 * crownY + 2 * (1 - part) * part * bendY + part * part * endY;
        // Blades are longest a little before the middle of the leaf and shrink to nothing at the
        // tip.
        const drop = height * 0.1 * Math.sin(Math.PI * Math.min(1, part * 0.9 + 0.12));
        p.g.beginPath();
        p.g.moveTo(px, py);
        p.g.lineTo(px + Math.cos(angle) * height * 0.035, py + drop);
        p.g.stroke();
      }
      p.g.lineWidth = height * 0.01;
      p.g.beginPath();
      p.g.moveTo(crownX, crownY);
      p.g.quadraticCurveTo(bendX, bendY, endX, endY);
      p.g.stroke();
    }
  });
}

/** A tree without leaves, or with them when a leaf colour is given. */
export function tree(p: Sheet, x: number, y: number, height: number, fill: string, leaves?: string[], depth = 8): void {
  layer(p, { strokeStyle: fill, lineCap: 'round' }, () => {
    const tips: [number, number][] = [];
    const branch = (fromX: number, fromY: number, angle: number, long: number, level: number) => {
      const toX = fromX + Math.cos(angle) * long;
      const toY = fromY + Math.sin(angle) * long;
      p.g.lineWidth = Math.max(0.8, height * 0.045 * (level / depth) ** 1.7);
      p.g.beginPath();
      p.g.moveTo(fromX, fromY);
      p.g.quadraticCurveTo(fromX + Math.cos(angle + 0.25) * long * 0.5, fromY + Math.sin(angle + 0.25) * long * 0.5, toX, toY);
      p.g.stroke();
      // Level counts down from depth to 1. Only the three outermost levels carry leaves; at depth
      // 8 that is at least 32 + 64 + 128 = 224 tips.
      if (level <= 3) tips.push([toX, toY]);
      // The only end of the recursion, so depth has to be a whole number from 1 up.
      if (level === 1) return;
      const count = p.random() < 0.25 && level > 3 ? 3 : 2;
      for (let at = 0; at < count; at += 1) {
        const side = count === 3 ? at - 1 : at * 2 - 1;
        branch(toX, toY, angle + side * (0.28 + p.random() * 0.34), long * (0.7 + p.random() * 0.14), level - 1);
      }
    };
    branch(x, y, -Math.PI / 2 + (p.random() - 0.5) * 0.15, height * 0.27, depth);
    for (const [tipX, tipY] of leaves ? tips : []) {
      p.g.fillStyle = leaves![Math.floor(p.random() * leaves!.length)]!;
      p.g.globalAlpha = 0.85;
      p.g.beginPath();
      p.g.ellipse(tipX, tipY, height * 0.022 * (0.6 + p.random()), height * 0.016 * (0.6 + p.random()), p.random() * 3, 0, Math.PI * 2);
      p.g.fill();
    }
  });
}

/**
 * Here height is in multiples of p.u, unlike the pixel heights of the trees, and line gives y in
 * pixels.
 */
export function grass(p: Sheet, line: (across: number) => number, height: number, fill: string, count = 260): void {
  layer(p, { strokeStyle: fill, lineCap: 'round', lineWidth: Math.max(1, p.u * 0.14) }, () => {
    for (let at = 0; at < count; at += 1) {
      const across = p.random();
      const x = across * p.w;
      const y = line(across) + p.u * 0.4;
      const long = height * p.u * (0.4 + p.random() * 0.9);
      const lean = (p.random() - 0.35) * long * 0.7;
      p.g.beginPath();
      p.g.moveTo(x, y);
      p.g.quadraticCurveTo(x, y - long * 0.6, x + lean, y - long);
      p.g.stroke();
    }
  });
}

export function rain(p: Sheet, colour: string, count = 240, slant = 0.18): void {
  layer(p, { strokeStyle: colour, lineCap: 'round' }, () => {
    for (let at = 0; at < count; at += 1) {
      const near = p.random();
      const long = p.u * (2 + near * 6);
      // Starts reach beyond the right edge because the drops move left as they fall.
      const x = p.random() * p.w * 1.2;
      const y = p.random() * p.h;
      p.g.globalAlpha = 0.12 + near * 0.3;
      p.g.lineWidth = p.u * (0.05 + near * 0.1);
      p.g.beginPath();
      p.g.moveTo(x, y);
      p.g.lineTo(x - long * slant, y + long);
      p.g.stroke();
    }
  });
}

/** Snow, dust, sparks or petals in the air. */
export function flakes(p: Sheet, colours: string[], count = 120, size = 0.3, bottom = 1): void {
  for (let at = 0; at < count; at += 1) {
    // The cube keeps most flakes small: 0.5 becomes 0.125.
    const near = p.random() ** 3;
    p.g.globalAlpha = 0.25 + p.random() * 0.65;
    p.g.fillStyle = colours[at % colours.length]!;
    p.g.beginPath();
    p.g.ellipse(p.random() * p.w, p.random() * p.h * bottom, p.u * size * (0.35 + near * 2.2), p.u * size * (0.3 + near * 1.7), p.random() * 3, 0, Math.PI * 2);
    p.g.fill();
  }
  p.g.globalAlpha = 1;
}
