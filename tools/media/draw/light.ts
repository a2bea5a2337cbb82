/*
 * Paints light, sky and texture onto a sheet, and supplies the colour and noise helpers behind
 * those effects. Soft edges come from gradient stops made by faint, which needs colours as
 * #rrggbb. Clouds and marble sample the noise into a small canvas and stretch that over the sheet.
 * Effects are painted over what is already there, so the order of calls decides what a glow, a
 * shade or the grain acts on.
 */
import { layer, type Sheet } from './sheet';

/** A colour, or the colours of an even ramp from top to bottom. */
export type Paint = string | string[];

/**
 * A plain string comes back as it is. Stops are spread evenly, so a list needs two colours or
 * more: with three, the second sits halfway.
 */
export function ramp(p: Sheet, paint: Paint, top = 0, bottom = p.h): string | CanvasGradient {
  if (typeof paint === 'string') return paint;
  const fill = p.g.createLinearGradient(0, top, 0, bottom);
  paint.forEach((colour, at) => fill.addColorStop(at / (paint.length - 1), colour));
  return fill;
}

export function ground(p: Sheet, paint: Paint): void {
  p.g.fillStyle = ramp(p, paint);
  p.g.fillRect(0, 0, p.w, p.h);
}

/** The colour with another alpha; `colour` is "#rrggbb". */
export function faint(colour: string, alpha: number): string {
  // Keeps only #rrggbb, so an alpha already there is replaced. '#336699' at 0.5 gives round(127.5)
  // = 128 and so '#33669980'.
  return colour.slice(0, 7) + Math.round(Math.min(1, Math.max(0, alpha)) * 255).toString(16).padStart(2, '0');
}

export function disc(p: Sheet, x: number, y: number, radius: number, paint: Paint): void {
  p.g.fillStyle = ramp(p, paint, y - radius, y + radius);
  p.g.beginPath();
  p.g.arc(x, y, radius, 0, Math.PI * 2);
  p.g.fill();
}

/** Light that spreads from a point. */
export function glow(p: Sheet, x: number, y: number, radius: number, colour: string, strength = 1): void {
  layer(p, { globalCompositeOperation: 'screen' }, () => {
    const fill = p.g.createRadialGradient(x, y, 0, x, y, radius);
    fill.addColorStop(0, faint(colour, strength));
    // Falls faster than a straight line, from 0.55 at a quarter of the radius to 0 at the edge, so
    // the square filled below shows no border.
    fill.addColorStop(0.25, faint(colour, strength * 0.55));
    fill.addColorStop(0.55, faint(colour, strength * 0.18));
    fill.addColorStop(1, faint(colour, 0));
    p.g.fillStyle = fill;
    p.g.fillRect(x - radius, y - radius, radius * 2, radius * 2);
  });
}

export function stars(p: Sheet, count: number, bottom = 0.7, colour = '#ffffff'): void {
  for (let at = 0; at < count; at += 1) {
    const size = 0.08 + p.random() ** 6 * 0.28;
    p.g.globalAlpha = 0.25 + p.random() * 0.75;
    disc(p, p.random() * p.w, p.random() ** 1.2 * p.h * bottom, size * p.u, colour);
  }
  p.g.globalAlpha = 1;
}

/** Shafts of light that leave a point between two angles (in turns, 0 = right, 0.25 = down). */
export function shafts(p: Sheet, x: number, y: number, from: number, to: number, count: number, colour: string, strength = 0.2): void {
  layer(p, { globalCompositeOperation: 'screen', filter: `blur(${p.u * 0.5}px)` }, () => {
    const reach = p.w + p.h;
    const fill = p.g.createRadialGradient(x, y, 0, x, y, reach * 0.6);
    fill.addColorStop(0, faint(colour, strength));
    fill.addColorStop(1, faint(colour, 0));
    p.g.fillStyle = fill;
    const step = (to - from) / count;
    for (let at = 0; at < count; at += 1) {
      const start = (from + step * (at + p.random() * 0.4)) * Math.PI * 2;
      // A shaft fills a quarter to three quarters of its step. Five shafts from 0.2 to 0.3 have
      // steps of 0.02 turns, or 7.2 degrees, and are 1.8 to 5.4 degrees wide.
      const end = start + step * (0.25 + p.random() * 0.5) * Math.PI * 2;
      p.g.beginPath();
      p.g.moveTo(x, y);
      p.g.lineTo(x + Math.cos(start) * reach, y + Math.sin(start) * reach);
      p.g.lineTo(x + Math.cos(end) * reach, y + Math.sin(end) * reach);
      p.g.fill();
    }
  });
}

type Noise = (x: number, y: number) => number;

/** Smooth noise from 0 to 1 with finer noise on top of it. */
export function makeNoise(p: Sheet, octaves = 5): Noise {
  const size = 64;
  // One lattice for each makeNoise call, filled once, so the returned function gives the same
  // value for the same place.
  const lattice = Float32Array.from({ length: size * size }, () => p.random());
  // The double remainder wraps negative places too: column -1 becomes 63. The pattern thus repeats
  // every 64 cells.
  const value = (column: number, row: number) => lattice[((row % size) + size) % size * size + (((column % size) + size) % size)]!;
  const smooth = (part: number) => part * part * (3 - 2 * part);
  const single = (x: number, y: number) => {
    const column = Math.floor(x);
    const row = Math.floor(y);
    const across = smooth(x - column);
    const down = smooth(y - row);
    const top = value(column, row) + (value(column + 1, row) - value(column, row)) * across;
    const bottom = value(column, row + 1) + (value(column + 1, row + 1) - value(column, row + 1)) * across;
    return top + (bottom - top) * down;
  };
  return (x, y) => {
    let sum = 0;
    let total = 0;
    for (let octave = 0, loud = 1; octave < octaves; octave += 1, loud *= 0.5) {
      sum += single(x * 2 ** octave + octave * 17.3, y * 2 ** octave + octave * 9.1) * loud;
      total += loud;
    }
    // Each octave is half as loud as the one before; five add up to 1.9375, and dividing by that
    // brings the sum back to the lattice's range.
    return sum / total;
  };
}

interface Cloudy {
  /** How many large shapes fit across the picture. */
  scale?: number;
  /** Above 1 the shapes lie flat, as clouds do. */
  flat?: number;
  /** How much the shapes are drawn into each other. */
  swirl?: number;
}

function eachNoisePixel(p: Sheet, { scale = 3, flat = 1, swirl = 0 }: Cloudy, colour: (value: number, x: number, y: number) => [number, number, number, number]): HTMLCanvasElement {
  const noise = makeNoise(p);
  const small = document.createElement('canvas');
  // A quarter of the size each way means a sixteenth of the pixels; the callers stretch the
  // result, which also softens it.
  small.width = Math.ceil(p.w / 4);
  small.height = Math.ceil(p.h / 4);
  const g = small.getContext('2d')!;
  const pixels = g.createImageData(small.width, small.height);
  for (let row = 0, at = 0; row < small.height; row += 1) {
    for (let column = 0; column < small.width; column += 1, at += 4) {
      const x = (column / small.width) * scale * (p.w / p.u / 100);
      const y = (row / small.height) * scale * flat * (p.h / p.u / 100);
      // Swirl moves the place that is looked up by noise from two other spots, which bends the
      // shapes. At 0 both extra lookups are skipped.
      const drift = swirl === 0 ? 0 : noise(x + 5.2, y + 1.3) * swirl;
      const lift = swirl === 0 ? 0 : noise(x + 9.7, y + 8.1) * swirl;
      pixels.data.set(colour(noise(x + drift, y + lift), column / small.width, row / small.height), at);
    }
  }
  g.putImageData(pixels, 0, 0);
  return small;
}

const channels = (colour: string): [number, number, number] => [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16)) as [number, number, number];

/** Cloud, fog, smoke or a nebula: only noise above `from` shows, fully at `to`. */
export function smoke(
  p: Sheet,
  colour: string,
  options: Cloudy & { from?: number; to?: number; strength?: number; top?: number; bottom?: number; blend?: GlobalCompositeOperation },
): void {
  const { from = 0.45, to = 0.8, strength = 0.8, top = 0, bottom = 1, blend = 'source-over' } = options;
  const [red, green, blue] = channels(colour);
  const picture = eachNoisePixel(p, options, (value, _x, y) => {
    const seen = Math.min(1, Math.max(0, (value - from) / (to - from)));
    const place = (y - top) / (bottom - top);
    const edge = place < 0 || place > 1 ? 0 : Math.min(1, Math.min(place, 1 - place) * 4);
    // A band that touches the picture's top or bottom is not faded on that side, or the cloud
    // would thin out at the border.
    const soft = top === 0 && place < 0.25 && place >= 0 ? 1 : bottom === 1 && place > 0.75 && place <= 1 ? 1 : edge;
    // With the default limits and strength, a value of 0.625 is halfway, so alpha is 0.5 * 0.8 *
    // 255 = 102 where the band is not faded.
    return [red, green, blue, seen * seen * (3 - 2 * seen) * soft * strength * 255];
  });
  layer(p, { globalCompositeOperation: blend }, () => p.g.drawImage(picture, 0, 0, p.w, p.h));
}

/** Colours that run into each other like ink in water. */
export function marble(p: Sheet, colours: string[], options: Cloudy & { contrast?: number } = {}): void {
  const inks = colours.map(channels);
  const contrast = options.contrast ?? 1.9;
  const picture = eachNoisePixel(p, { swirl: 2.5, ...options }, (value) => {
    // With three inks and contrast 1.9, a value of 0.65 becomes 0.785, so place 1.57 mixes the
    // second and third. The cap below 1 keeps the second index inside the list.
    const place = Math.min(0.9999, Math.max(0, (value - 0.5) * contrast + 0.5)) * (inks.length - 1);
    const [first, second] = [inks[Math.floor(place)]!, inks[Math.floor(place) + 1]!];
    const part = place % 1;
    return [0, 1, 2].map((at) => first[at]! + (second[at]! - first[at]!) * part).concat(255) as [number, number, number, number];
  });
  p.g.drawImage(picture, 0, 0, p.w, p.h);
}

/** Darkens the corners. */
export function vignette(p: Sheet, strength = 0.5, colour = '#000000'): void {
  // Half the diagonal, so the full strength lies exactly in the corners.
  const reach = Math.hypot(p.w, p.h) / 2;
  const fill = p.g.createRadialGradient(p.w / 2, p.h / 2, reach * 0.45, p.w / 2, p.h / 2, reach);
  fill.addColorStop(0, faint(colour, 0));
  fill.addColorStop(1, faint(colour, strength));
  p.g.fillStyle = fill;
  p.g.fillRect(0, 0, p.w, p.h);
}

/** Lays a colour over one side of the picture, so that a title can be read there. */
export function shade(p: Sheet, side: 'top' | 'bottom' | 'left' | 'right', colour: string, strength = 0.8, reach = 0.5): void {
  const [x0, y0, x1, y1] = {
    top: [0, 0, 0, p.h * reach],
    bottom: [0, p.h, 0, p.h * (1 - reach)],
    left: [0, 0, p.w * reach, 0],
    right: [p.w, 0, p.w * (1 - reach), 0],
  }[side] as [number, number, number, number];
  const fill = p.g.createLinearGradient(x0, y0, x1, y1);
  fill.addColorStop(0, faint(colour, strength));
  fill.addColorStop(0.5, faint(colour, strength * 0.55));
  // Beyond reach this last stop holds, so filling the whole sheet leaves the rest untouched.
  fill.addColorStop(1, faint(colour, 0));
  p.g.fillStyle = fill;
  p.g.fillRect(0, 0, p.w, p.h);
}

/** The tooth of printed paper. Coarse, since finer grain only makes the files larger. */
export function grain(p: Sheet, strength = 0.08): void {
  const speck = document.createElement('canvas');
  speck.width = Math.ceil(p.w / 3);
  speck.height = Math.ceil(p.h / 3);
  const g = speck.getContext('2d')!;
  const pixels = g.createImageData(speck.width, speck.height);
  for (let at = 0; at < pixels.data.length; at += 4) {
    // With overlay, middle grey leaves the picture as it is; lighter specks brighten and darker
    // ones darken it.
    const light = p.random() * 255;
    pixels.data.set([light, light, light, 255], at);
  }
  g.putImageData(pixels, 0, 0);
  layer(p, { globalCompositeOperation: 'overlay', globalAlpha: strength }, () => p.g.drawImage(speck, 0, 0, p.w, p.h));
}
