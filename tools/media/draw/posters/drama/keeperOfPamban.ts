/*
 * Paints a lit lighthouse on a rock above evening water. The rock's top, the tower's size and the
 * lamp's height are computed first, so beams, tower and glow line up in both layouts. Beams go
 * down before the ridge and tower, and the lamp's glow comes after them.
 */
import { birds, outlines, stamp } from '../../figures';
import { reflect, ridge, sparkle } from '../../land';
import { disc, glow, grain, ground, ramp, shafts, smoke, stars, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const keeperOfPamban: Poster = {
  title: {
    lines: ['The Keeper', 'of Pamban'],
    font: 'Cormorant Garamond',
    weight: 600,
    colour: '#fff3d6',
    leading: 1.1,
    tall: { y: 0.17, width: 0.8 },
    wide: { y: 0.42, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#071a2c', '#0f3a4d', '#2c6a6f', '#e0a468']);
    stars(p, 160, 0.5);
    smoke(p, '#f3c48a', { scale: 3, flat: 4, from: 0.45, to: 0.85, strength: 0.55, top: 0.35, bottom: 0.85 });
    smoke(p, '#06202f', { scale: 2.4, flat: 3, from: 0.5, to: 0.8, strength: 0.75, top: 0, bottom: 0.6 });
    const x = p.w * (p.tall ? 0.62 : 0.76);
    const rock = p.h * (p.tall ? 0.78 : 0.72);
    const size = p.u * (p.tall ? 48 : 46);
    // The lamp sits at 0.89 of the tower's height, so it follows when size or rock changes.
    const lamp = rock - size * 0.89;
    shafts(p, x, lamp, 0.44, 0.485, 1, '#ffe9b0', 1);
    shafts(p, x, lamp, 0.445, 0.48, 2, '#ffe9b0', 0.9);
    shafts(p, x, lamp, -0.04, -0.01, 1, '#ffe9b0', 0.8);
    ridge(p, { base: 0.78, height: 0.05, fill: ['#2e5c63', '#17404e'], peaks: 2 });
    reflect(p, 0.77, '#06202f', 0.4);
    sparkle(p, x, 0.8, '#ffdf9e', 0.08, 90);
    const g = p.g;
    g.fillStyle = ramp(p, ['#153645', '#04121c'], rock, p.h * 0.95);
    g.beginPath();
    g.moveTo(x - p.u * 34, rock + p.u * 15);
    // Offsets are in units from the tower's foot, with positive values lower. The two points at
    // height 0 make the flat top the tower stands on.
    for (const [dx, dy] of [[-24, 8], [-18, 9], [-13, 2.5], [-8, 1.5], [-6, 0], [7, 0], [9, 2], [15, 4], [19, 8], [27, 10], [38, 13]] as const) g.lineTo(x + dx * p.u, rock + dy * p.u * 0.9);
    g.lineTo(x + p.u * 40, rock + p.u * 18);
    g.quadraticCurveTo(x, rock + p.u * 21, x - p.u * 34, rock + p.u * 15);
    g.fill();
    stamp(p, outlines.lighthouse, x, rock + 2, size, { across: ['#fff0d2', '#f3dcb8', '#d9a883', '#6b4a45', '#43302f'] });
    layer(p, { fillStyle: '#a5322f', globalCompositeOperation: 'multiply' }, () => {
      // Bands widen downward with the tower and stay centred: at 0.4 the left edge is 0.105 of
      // size from x and the width is 0.21.
      for (const at of [0.4, 0.62, 0.84]) g.fillRect(x - size * (0.085 + at * 0.05), rock - size * (1 - at), size * (0.17 + at * 0.1), size * 0.1);
    });
    glow(p, x, lamp, p.u * 26, '#ffdf9a', 1);
    disc(p, x, lamp, size * 0.028, '#fffbe8');
    birds(p, x - p.u * 18, lamp + p.u * 12, 7, 3, '#08202c', 10);
    vignette(p, 0.45, '#020a12');
    grain(p, 0.09);
  },
};
