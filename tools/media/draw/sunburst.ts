import type { Sheet } from './sheet';

/** Rays that fill the picture from one point, in turn dark and light. */
export function sunburst(p: Sheet, x: number, y: number, rays: number, colour: string): void {
  p.g.fillStyle = colour;
  for (let at = 0; at < rays; at += 1) {
    const from = (at / rays) * Math.PI * 2;
    const to = from + Math.PI / rays;
    p.g.beginPath();
    p.g.moveTo(x, y);
    p.g.lineTo(x + Math.cos(from) * p.w * 2, y + Math.sin(from) * p.w * 2);
    p.g.lineTo(x + Math.cos(to) * p.w * 2, y + Math.sin(to) * p.w * 2);
    p.g.fill();
  }
}
