/*
 * Paints five kites above a city of layered rooftops, with two children on top. A local helper
 * draws each kite's string and then the kite itself. The skylines go down from far to near after
 * the kites, so they cover the lower ends of the strings.
 */
import { person } from '../../figures';
import { grain, ground, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { skyline } from '../../town';

export const kiteSeason: Poster = {
  title: {
    lines: ['Kite Season'],
    font: 'Yellowtail',
    colour: '#fff6dd',
    turn: -0.06,
    shadow: '#7b204066',
    tall: { y: 0.44, width: 0.82 },
    wide: { y: 0.42, width: 0.44 },
  },
  paint(p) {
    ground(p, ['#1c8fb0', '#6cc3bf', '#ffd98e', '#ff9e6b']);
    smoke(p, '#fff3da', { scale: 2.2, flat: 3, from: 0.5, to: 0.8, strength: 0.75, bottom: 0.7 });
    const g = p.g;
    const fly = (x: number, y: number, size: number, colours: [string, string], turn: number, tail: number) => {
      layer(p, { strokeStyle: '#3b2a4466', lineWidth: p.u * 0.12 }, () => {
        g.beginPath();
        g.moveTo(x, y);
        // Strings end at 0.9 of the sheet's height whatever the kite's own height; tail sets how
        // far sideways that end lies.
        g.quadraticCurveTo(x + tail * 0.5, y + p.h * 0.35, x + tail, p.h * 0.9);
        g.stroke();
      });
      layer(p, {}, () => {
        g.translate(x, y);
        g.rotate(turn);
        g.scale(size, size);
        // Shapes are in units of size: two halves meeting on the spine, a small tail, then a
        // translucent diamond on top.
        for (const [points, colour] of [['M0 -1 L.8 0 L0 1 Z', colours[0]], ['M0 -1 L-.8 0 L0 1 Z', colours[1]], ['M0 1 L.28 1.4 L-.28 1.4Z', colours[0]], ['M0 -.45 L.36 0 L0 .45 L-.36 0Z', '#ffffffcc']] as const) {
          g.fillStyle = colour;
          g.fill(new Path2D(points));
        }
      });
    };
    fly(p.w * (p.tall ? 0.66 : 0.74), p.h * 0.22, p.u * 11, ['#e63b4f', '#ff7a59'], 0.5, -p.u * 20);
    fly(p.w * (p.tall ? 0.25 : 0.53), p.h * 0.16, p.u * 6.5, ['#ffffff', '#ffd23f'], -0.3, p.u * 18);
    fly(p.w * (p.tall ? 0.84 : 0.92), p.h * (p.tall ? 0.5 : 0.42), p.u * 5.5, ['#6a2c91', '#b05bd0'], 0.25, -p.u * 8);
    fly(p.w * (p.tall ? 0.14 : 0.6), p.h * 0.56, p.u * 3.6, ['#0c7c59', '#3ac28f'], 0.3, p.u * 12);
    fly(p.w * (p.tall ? 0.45 : 0.4), p.h * 0.07, p.u * 2.6, ['#e63b4f', '#ffffff'], 0.8, p.u * 9);
    skyline(p, { base: 0.9, low: 0.06, high: 0.2, fill: ['#d9735f', '#e89a72'], wide: 9, domes: true });
    skyline(p, { base: 0.95, low: 0.05, high: 0.17, fill: ['#8f3b52', '#a34c55'], wide: 11, domes: true, windows: ['#ffd98e'], lit: 0.16 });
    // A base beyond 1 puts the nearest row's foot below the sheet, so no gap shows under it.
    skyline(p, { base: 1.02, low: 0.04, high: 0.13, fill: ['#43203f', '#2f1733'], wide: 14, windows: ['#ffcf7a'], lit: 0.12 });
    // The children share a colour with the nearest skyline, so they read as part of the same
    // silhouette.
    person(p, p.w * (p.tall ? 0.32 : 0.7), p.h * 0.915, p.u * 10, { fill: '#2f1733', dress: 'child' });
    person(p, p.w * (p.tall ? 0.4 : 0.745), p.h * 0.915, p.u * 8.5, { fill: '#2f1733', dress: 'child', facing: -1 });
    grain(p, 0.1);
  },
};
