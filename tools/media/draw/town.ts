import { ramp, type Paint } from './light';
import type { Sheet } from './sheet';

interface Skyline {
  /** Where the houses stand, and the lowest and highest roof, as parts of the picture's height. */
  base: number;
  low: number;
  high: number;
  fill: Paint;
  /** Colours of the lit windows; without any the houses are dark. */
  windows?: string[];
  lit?: number;
  /** Width of a house in hundredths of the picture. */
  wide?: number;
  domes?: boolean;
}

export function skyline(p: Sheet, { base, low, high, fill, windows, lit = 0.3, wide = 6, domes }: Skyline): void {
  const g = p.g;
  const bottom = base * p.h;
  for (let x = -p.u * wide; x < p.w; ) {
    const width = p.u * wide * (0.55 + p.random() * 0.9);
    const height = (low + (high - low) * p.random() ** 1.6) * p.h;
    const top = bottom - height;
    g.fillStyle = ramp(p, fill, bottom - high * p.h, bottom);
    g.fillRect(x, top, width + 1, p.h - top);
    const crown = p.random();
    if (domes && crown < 0.3) {
      g.beginPath();
      g.moveTo(x + width * 0.15, top + 1);
      g.bezierCurveTo(x - width * 0.02, top - width * 0.5, x + width * 0.42, top - width * 0.55, x + width / 2, top - width * 0.95);
      g.bezierCurveTo(x + width * 0.58, top - width * 0.55, x + width * 1.02, top - width * 0.5, x + width * 0.85, top + 1);
      g.fill();
    } else if (crown < 0.5) {
      g.fillRect(x + width * 0.3, top - p.u * 1.4, width * 0.35, p.u * 1.5);
    } else if (crown < 0.65) {
      g.fillRect(x + width * 0.48, top - p.u * 4, p.u * 0.16, p.u * 4);
    }
    if (windows) {
      const gap = p.u * 1.05;
      for (let row = top + gap; row < bottom - gap; row += gap * 1.35) {
        for (let column = x + gap * 0.6; column < x + width - gap * 0.7; column += gap) {
          if (p.random() > lit) continue;
          g.globalAlpha = 0.45 + p.random() * 0.55;
          g.fillStyle = windows[Math.floor(p.random() * windows.length)]!;
          g.fillRect(column, row, gap * 0.45, gap * 0.62);
        }
      }
      g.globalAlpha = 1;
    }
    x += width;
  }
}

/** An arch as in an old courtyard: straight sides and a pointed, waved top. `y` is its foot. */
export function arch(p: Sheet, x: number, y: number, width: number, height: number): void {
  const g = p.g;
  const [left, right, spring] = [x - width / 2, x + width / 2, y - height + width * 0.62];
  g.beginPath();
  g.moveTo(left, y);
  g.lineTo(left, spring);
  g.bezierCurveTo(left, spring - width * 0.24, left + width * 0.16, spring - width * 0.3, left + width * 0.24, spring - width * 0.34);
  g.bezierCurveTo(left + width * 0.3, spring - width * 0.48, left + width * 0.44, spring - width * 0.46, x, y - height);
  g.bezierCurveTo(right - width * 0.44, spring - width * 0.46, right - width * 0.3, spring - width * 0.48, right - width * 0.24, spring - width * 0.34);
  g.bezierCurveTo(right - width * 0.16, spring - width * 0.3, right, spring - width * 0.24, right, spring);
  g.lineTo(right, y);
  g.closePath();
}
