/*
 * Paints an aurora over snowy ridges, with three domes, a lit doorway and a walker in red. The sky
 * is built first from blurred curtains of thin strips, then the land is stacked from far to near.
 * The domes, door, glow and walker are all placed from one floor line, itself tied to the snow
 * level, so they move together when that level changes.
 */
import { person } from '../../figures';
import { ridge } from '../../land';
import { faint, glow, grain, ground, ramp, shade, stars } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const zeroKelvin: Poster = {
  title: {
    lines: ['Zero', 'Kelvin'],
    font: 'Krona One',
    colour: '#f4ffff',
    leading: 1,
    block: true,
    tall: { y: 0.86, width: 0.56, height: 0.18 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#03101f', '#0a3145', '#2a7f86']);
    stars(p, 260, 0.6);
    const g = p.g;
    for (const [colour, base, high, strength] of [['#4bffc0', 0.42, 0.34, 0.5], ['#4fd0ff', 0.5, 0.26, 0.4], ['#b98bff', 0.36, 0.3, 0.35]] as const) {
      layer(p, { globalCompositeOperation: 'screen', filter: `blur(${p.u * 0.8}px)` }, () => {
        // One phase for the whole curtain keeps neighbouring strips on the same wave, while the
        // random part of the height, drawn afresh for each strip, gives the ragged top.
        const phase = p.random() * 9;
        for (let x = 0; x < p.w; x += p.u * 0.7) {
          const across = x / p.w;
          const foot = p.h * (base + 0.06 * Math.sin(across * 7 + phase) + 0.03 * Math.sin(across * 17 + phase));
          const tall = p.h * high * (0.45 + 0.4 * Math.sin(across * 11 + phase * 2) ** 2 + p.random() * 0.25);
          const fill = g.createLinearGradient(0, foot - tall, 0, foot);
          fill.addColorStop(0, faint(colour, 0));
          fill.addColorStop(0.75, faint(colour, strength * 0.55));
          fill.addColorStop(1, faint(colour, 0));
          g.fillStyle = fill;
          // Strips are 0.8 units wide but only 0.7 apart, and the overlap stops seams from showing
          // between them.
          g.fillRect(x, foot - tall, p.u * 0.8, tall);
        }
      });
    }
    const x = p.w * (p.tall ? 0.56 : 0.7);
    const snow = p.tall ? 0.66 : 0.74;
    ridge(p, { base: snow - 0.06, height: 0.2, fill: ['#2a6a80', '#14455a'], peaks: 3.5, rough: 6, lit: '#c8f4f266', litFrom: 'right' });
    ridge(p, { base: snow, height: 0.05, fill: ['#d7f2f2', '#7db8c4'], peaks: 1.4, rough: 4 });
    const floor = p.h * (snow + 0.005);
    // The large dome comes first, so the two side domes overlap its edges: the right one begins at
    // 13 - 6 = 7 units, inside its radius of 9.
    for (const [dx, size] of [[0, 9], [-14, 5.5], [13, 6]] as const) {
      layer(p, { fillStyle: ramp(p, ['#eefcff', '#4a7f93'], floor - size * p.u, floor) }, () => {
        g.beginPath();
        g.arc(x + dx * p.u, floor, size * p.u, Math.PI, 0);
        g.fill();
      });
      layer(p, { strokeStyle: '#1c4d6255', lineWidth: p.u * 0.16 }, () => {
        for (let rib = 1; rib < 5; rib += 1) {
          g.beginPath();
          // Equal height with widths of 1/5 to 4/5 makes the half ellipses read as seams curving
          // round the dome.
          g.ellipse(x + dx * p.u, floor, (size * p.u * rib) / 5, size * p.u, 0, Math.PI, 0);
          g.stroke();
        }
      });
    }
    glow(p, x, floor - p.u * 2, p.u * 15, '#ffb45c', 0.95);
    g.fillStyle = '#ffe2a4';
    g.fillRect(x - p.u * 1.3, floor - p.u * 4.4, p.u * 2.6, p.u * 4.4);
    person(p, x - p.u * 20, floor + p.u * 8, p.u * 9, { fill: '#d94a2b', dress: 'coat', walking: true });
    ridge(p, { base: 1.02, height: 0.15, fill: ['#a5d6dc', '#1d5468'], peaks: 1, rough: 3 });
    shade(p, p.tall ? 'bottom' : 'left', '#042033', 0.85, 0.4);
    grain(p, 0.08);
  },
};
