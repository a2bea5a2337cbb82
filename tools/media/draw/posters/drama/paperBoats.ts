/*
 * Paints four paper boats on dark water ringed with ripples. The large boat and the ripples share
 * one centre, and the three small boats are offset from it in sheet units, so the group moves
 * together between formats. Ripples must come first, because they are filled shapes rather than
 * outlines.
 */
import { flakes } from '../../land';
import { grain, ground, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const paperBoats: Poster = {
  title: {
    lines: ['paper boats'],
    font: 'Josefin Sans',
    weight: 600,
    colour: '#ffffff',
    tall: { y: 0.14, width: 0.76 },
    wide: { y: 0.5, x: 0.07, width: 0.38, lines: ['paper', 'boats'], leading: 1 },
  },
  paint(p) {
    ground(p, ['#0f7c86', '#0a5a73', '#083d5c']);
    const x = p.w * (p.tall ? 0.52 : 0.7);
    const y = p.h * (p.tall ? 0.58 : 0.52);
    const g = p.g;
    // Rings run from largest to smallest and each is a translucent fill, so tints build up towards
    // the centre, where all thirteen overlap.
    for (let ring = 13; ring > 0; ring -= 1) {
      g.fillStyle = ring % 2 === 0 ? '#ffffff14' : '#00283e18';
      g.beginPath();
      for (let step = 0; step <= 120; step += 1) {
        const turn = (step / 120) * Math.PI * 2;
        // Ring 13 has a base reach of 13 * 6.4 + 2 = 85.2 units, varied by at most 3.5%. The whole
        // factors 5 and 9 make the wobble meet itself after a full turn.
        const reach = p.u * (ring * 6.4 + 2) * (1 + 0.02 * Math.sin(turn * 5 + ring) + 0.015 * Math.sin(turn * 9 - ring * 2));
        g.lineTo(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach * 0.92);
      }
      g.fill();
    }
    const boat = (atX: number, atY: number, size: number, turn: number, colours: [string, string, string, string]) => {
      const part = (points: [number, number][], colour: string) => {
        g.fillStyle = colour;
        g.beginPath();
        // On an empty path the first lineTo acts as a moveTo, so no separate start is needed.
        points.forEach(([px, py]) => g.lineTo(px * size, py * size));
        g.fill();
      };
      layer(p, {}, () => {
        // Boats are placed in sheet coordinates, so this shift and turn must not outlast the
        // layer.
        g.translate(atX, atY);
        g.rotate(turn);
        layer(p, { filter: `blur(${size * 0.07}px)`, globalAlpha: 0.55 }, () => part([[-0.8, 0.42], [0.95, 0.42], [0.6, 0.72], [-0.45, 0.72]], '#00202f'));
        part([[-0.42, 0], [0, -0.78], [0, 0.2]], colours[0]);
        part([[0.42, 0], [0, -0.78], [0, 0.2]], colours[1]);
        part([[-1, -0.16], [0, 0.14], [0, 0.5], [-0.56, 0.5]], colours[2]);
        part([[1, -0.16], [0, 0.14], [0, 0.5], [0.56, 0.5]], colours[3]);
      });
    };
    boat(x, y, p.u * 19, -0.08, ['#fff8e6', '#e9dcc2', '#fffdf6', '#d3c6ae']);
    boat(x - p.u * 27, y + p.u * 29, p.u * 7, 0.12, ['#ff8a5c', '#e0673a', '#ffa27c', '#d95f33']);
    boat(x + p.u * 25, y - p.u * 24, p.u * 5.4, -0.1, ['#ffd166', '#e8b23d', '#ffe08f', '#dba530']);
    boat(x + p.u * 29, y + p.u * 25, p.u * 4.4, 0.1, ['#ff5d73', '#d93a52', '#ff8595', '#cf3149']);
    flakes(p, ['#ffffff'], 26, 0.2);
    vignette(p, 0.4, '#02273c');
    grain(p, 0.08);
  },
};
