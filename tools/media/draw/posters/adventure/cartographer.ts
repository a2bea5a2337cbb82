/*
 * Paints an old map: an island in coloured height bands, a dashed route that ends in a cross, and
 * a compass rose. Heights are computed once on a grid of points, and each band is then traced
 * through the grid cell by cell, so that its edge runs smoothly between the points. `middle` ties
 * the island and the route together, while the rose has its own place for each layout. Vignette
 * and grain come last, over the whole sheet.
 */
import { faint, grain, ground, makeNoise, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const cartographer: Poster = {
  title: {
    lines: ['The', 'Cartographer'],
    font: 'Marcellus',
    colour: '#3b1f12',
    leading: 0.8,
    tall: { lines: ['The Cartographer'], y: 0.1, width: 0.68 },
    wide: { lines: ['The Cartographer'], y: 0.16, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#f1dfba', '#e4c893']);
    const g = p.g;
    const noise = makeNoise(p, 3);
    const cell = p.u * 0.85;
    // One point more than there are cells, so the last cell still reaches the edge of the sheet.
    const columns = Math.ceil(p.w / cell) + 1;
    const rows = Math.ceil(p.h / cell) + 1;
    const middle = [p.w * (p.tall ? 0.5 : 0.66), p.h * (p.tall ? 0.56 : 0.55)] as const;
    // Noise makes the hills and the distance from `middle` pulls them down, so the land ends
    // before the edge. In the middle the constant 0.28 alone passes the lowest level, 0.26; where
    // `far` is 1 the noise must exceed about 0.52 to do so.
    const land = (column: number, row: number) => {
      const [x, y] = [column * cell, row * cell];
      const far = Math.hypot((x - middle[0]) / (p.u * (p.tall ? 46 : 54)), (y - middle[1]) / (p.u * (p.tall ? 52 : 36)));
      return noise(x / p.u / 17, y / p.u / 17) * 1.15 - far * 0.62 + 0.28;
    };
    const heights = Array.from({ length: rows }, (_, row) => Array.from({ length: columns }, (__, column) => land(column, row)));
    // Must rise from low to high: each band fills everything at or above its level, and the next
    // one paints over the higher part.
    const bands: [number, string][] = [[0.26, '#9cc3b6'], [0.33, '#d9d6a0'], [0.42, '#d3b879'], [0.51, '#c08a55'], [0.6, '#9c5a3c'], [0.69, '#7a3a2f'], [0.78, '#f7efe0']];
    for (const [level, colour] of bands) {
      g.fillStyle = colour;
      g.strokeStyle = faint('#3b1f12', 0.5);
      g.lineWidth = p.u * 0.16;
      const fill = new Path2D();
      const line = new Path2D();
      for (let row = 0; row < rows - 1; row += 1) {
        for (let column = 0; column < columns - 1; column += 1) {
          const corners = [[column, row], [column + 1, row], [column + 1, row + 1], [column, row + 1]] as const;
          const values = corners.map(([c, r]) => heights[r]![c]! - level);
          // A cell wholly below the level adds nothing to this band.
          if (values.every((value) => value < 0)) continue;
          const crossings: [number, number][] = [];
          const shape: [number, number][] = [];
          // Walks round the four corners, collecting those at or above the level and the points
          // where a side crosses it. Taken in this order they form the outline of the cell's
          // filled part.
          corners.forEach(([c, r], at) => {
            const next = (at + 1) % 4;
            const [nc, nr] = corners[next]!;
            if (values[at]! >= 0) shape.push([c * cell, r * cell]);
            if (values[at]! >= 0 !== values[next]! >= 0) {
              // Linear interpolation along the side: with 0.1 here and -0.3 at the next corner,
              // the crossing lies a quarter of the way. The signs differ, so the divisor can't be
              // zero.
              const part = values[at]! / (values[at]! - values[next]!);
              const point: [number, number] = [(c + (nc - c) * part) * cell, (r + (nr - r) * part) * cell];
              crossings.push(point);
              shape.push(point);
            }
          });
          shape.forEach(([x, y], at) => (at === 0 ? fill.moveTo(x, y) : fill.lineTo(x, y)));
          fill.closePath();
          // A cell wholly above the level has no crossings and gets no contour line, only fill.
          if (crossings.length >= 2) {
            line.moveTo(...crossings[0]!);
            line.lineTo(...crossings[1]!);
          }
        }
      }
      g.fill(fill);
      g.stroke(line);
    }
    layer(p, { strokeStyle: '#c4242b', lineWidth: p.u * 0.6, lineCap: 'round' }, () => {
      g.setLineDash([p.u * 1.7, p.u * 1.7]);
      g.beginPath();
      g.moveTo(middle[0] - p.u * 34, middle[1] + p.u * (p.tall ? 46 : 26));
      g.bezierCurveTo(middle[0] - p.u * 10, middle[1] + p.u * 30, middle[0] - p.u * 24, middle[1] - p.u * 4, middle[0] + p.u * 5, middle[1] - p.u * 3);
      g.stroke();
      // Back to a solid line, or the cross would be dashed too.
      g.setLineDash([]);
      g.lineWidth = p.u * 1.1;
      g.stroke(new Path2D(`M${middle[0] + p.u * 4} ${middle[1] - p.u * 6} l${p.u * 5} ${p.u * 5} m0 ${-p.u * 5} l${-p.u * 5} ${p.u * 5}`));
    });
    const [cx, cy, r] = [p.w * (p.tall ? 0.81 : 0.12), p.h * (p.tall ? 0.87 : 0.72), p.u * (p.tall ? 11 : 12)];
    layer(p, { strokeStyle: '#3b1f12', lineWidth: p.u * 0.22 }, () => {
      for (const reach of [1, 0.9, 0.4]) {
        g.beginPath();
        g.arc(cx, cy, r * reach, 0, Math.PI * 2);
        g.stroke();
      }
    });
    for (let point = 0; point < 8; point += 1) {
      const long = point % 2 ? 0.68 : 1.22;
      // Each needle is two mirrored halves, dark on the left and light on the right, which makes
      // it look folded. Only the right half of the one pointing up is red.
      for (const side of [-1, 1]) {
        layer(p, { fillStyle: side < 0 ? '#3b1f12' : point === 0 ? '#c4242b' : '#f1dfba', strokeStyle: '#3b1f12', lineWidth: p.u * 0.1 }, () => {
          g.translate(cx, cy);
          g.rotate((point / 8) * Math.PI * 2);
          const needle = new Path2D(`M0 0 L${side * r * 0.16} ${-r * 0.2} L0 ${-r * long}Z`);
          g.fill(needle);
          g.stroke(needle);
        });
      }
    }
    vignette(p, 0.35, '#6b3a1a');
    grain(p, 0.16);
  },
};
