/*
 * Paints a robot with a tear and a flower in front of a pale disc. The figure is built in a layer
 * scaled to its own small coordinate system, centred on the robot's middle line, and parts are
 * stacked by paint order: arms, body, neck, head, face, then flower. The dark mound is drawn
 * afterwards in sheet coordinates.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const robotsDontCry: Poster = {
  title: {
    lines: ['Robots', 'Don’t Cry'],
    font: 'Titan One',
    colour: '#fff3df',
    leading: 0.7,
    tall: { y: 0.15, width: 0.76 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#ff8f6b', '#ff6f61']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.62 : 0.56);
    disc(p, x, y, p.u * (p.tall ? 41 : 38), '#ffb18c');
    layer(p, { lineCap: 'round' }, () => {
      g.translate(x, y + p.u * (p.tall ? 6 : 5));
      g.scale(p.u * 0.56, p.u * 0.56);
      const box = (left: number, top: number, wide: number, high: number, round: number, colour: string) => {
        g.fillStyle = colour;
        g.beginPath();
        g.roundRect(left, top, wide, high, round);
        g.fill();
      };
      g.strokeStyle = '#2f7f86';
      g.lineWidth = 7;
      // Stroked before the body so that the box covers the shoulder ends.
      g.stroke(new Path2D('M-36 34 C-58 40 -58 62 -46 70 M36 34 C58 30 60 4 48 -4'));
      box(-36, 22, 72, 80, 16, '#46aab0');
      // The right half is painted again in a darker tone for shading; the head does the same.
      box(0, 22, 36, 80, 16, '#3a949b');
      box(-22, 36, 44, 26, 6, '#1d4f57');
      for (const [at, colour] of [[-12, '#ffd23f'], [0, '#ff6f61'], [12, '#b8f2c8']] as const) disc(p, at, 49, 4, colour);
      // Spans y 12 to 26, joining the body's top at 22 to the head's bottom at 16, and the head
      // then covers its upper end.
      box(-10, 12, 20, 14, 3, '#2f7f86');
      box(-46, -52, 92, 68, 22, '#6fd0cf');
      box(0, -52, 46, 68, 22, '#5bbcbd');
      box(-56, -30, 12, 24, 5, '#2f7f86');
      box(44, -30, 12, 24, 5, '#2f7f86');
      box(-36, -40, 72, 42, 15, '#173c48');
      for (const side of [-1, 1]) {
        disc(p, side * 15, -20, 9, '#fff8e0');
        // Pupils shift by +3 on both sides, so the eyes look the same way.
        disc(p, side * 15 + 3, -18, 4.6, '#173c48');
        disc(p, side * 15 + 1, -21, 1.9, '#ffffff');
      }
      g.strokeStyle = '#fff8e0';
      g.lineWidth = 3;
      g.stroke(new Path2D('M-7 -6 C-3 -2.5 3 -2.5 7 -6'));
      g.fillStyle = '#8fe4ff';
      g.fill(new Path2D('M-17 -6 C-23 4 -22 10 -17 10 C-12 10 -11 4 -17 -6Z'));
      g.strokeStyle = '#2f7f86';
      g.lineWidth = 5;
      g.stroke(new Path2D('M0 -52 L0 -68'));
      disc(p, 0, -72, 6, '#ffd23f');
      g.strokeStyle = '#2f8f4e';
      g.lineWidth = 4;
      g.stroke(new Path2D('M47 2 C50 -12 48 -26 52 -40'));
      g.fillStyle = '#2f8f4e';
      g.fill(new Path2D('M50 -16 C58 -24 68 -22 70 -14 C62 -8 54 -8 50 -16Z'));
      // Seven steps of 0.9 make 6.3 radians, almost a full turn of 6.28, so the petals space
      // evenly.
      for (let petal = 0; petal < 7; petal += 1) disc(p, 52 + Math.cos(petal * 0.9) * 8.5, -46 + Math.sin(petal * 0.9) * 8.5, 6.4, '#fff3df');
      disc(p, 52, -46, 6, '#ffb703');
    });
    g.fillStyle = '#e3524f';
    g.beginPath();
    // The centre is below the sheet; on a tall one the top shows at 1.02 - 0.1 = 0.92 of the
    // height.
    g.ellipse(x, p.h * 1.02, p.w * 0.8, p.h * (p.tall ? 0.1 : 0.14), 0, 0, Math.PI * 2);
    g.fill();
    grain(p, 0.12);
  },
};
