/*
 * Paints three women in sunglasses against a large disc. One helper builds a figure from flat
 * shapes in units where she is a little over two high, standing on the bottom edge of the page.
 * Calls differ in position, size and colours, and the order of the calls decides who stands in
 * front.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const sundayAunties: Poster = {
  title: {
    lines: ['Sunday', 'Aunties'],
    font: 'Modak',
    colour: '#fff3e4',
    leading: 0.4,
    tall: { y: 0.16, width: 0.84 },
    wide: { y: 0.5, width: 0.36 },
  },
  paint(p) {
    ground(p, ['#ff7aa2', '#ff5d8f']);
    const g = p.g;
    const middle = p.w * (p.tall ? 0.5 : 0.72);
    disc(p, middle, p.h * (p.tall ? 0.66 : 0.6), p.u * (p.tall ? 43 : 40), '#ffc145');
    const aunt = (dx: number, size: number, skin: string, hair: string, cloth: string, glasses: string, border: string) => {
      layer(p, {}, () => {
        // The origin is the bottom edge of the page, so heights are negative and a larger size
        // grows upwards. At size 27 the top of the bun, at -2.17, is about 59u up.
        g.translate(middle + dx * p.u, p.h);
        g.scale(size * p.u, size * p.u);
        const fill = (colour: string, path: string) => {
          g.fillStyle = colour;
          g.fill(new Path2D(path));
        };
        // Bun and back hair go first so that the face and clothes cover their middle.
        disc(p, 0, -1.93, 0.24, hair);
        fill(hair, 'M-.46 -1.2 C-.5 -1.72 -.26 -1.88 0 -1.88 C.26 -1.88 .5 -1.72 .46 -1.2Z');
        fill(cloth, 'M-.95 0 C-.95 -.6 -.62 -.82 -.2 -.86 L.2 -.86 C.62 -.82 .95 -.6 .95 0Z');
        // Neck and face are two outlines in one fill and overlap at the chin. Both run clockwise;
        // under the default fill rule, opposite directions would leave a hole there.
        fill(skin, 'M-.15 -1 L.15 -1 L.17 -.82 C.1 -.72 -.1 -.72 -.17 -.82Z M-.36 -1.42 C-.36 -1.7 -.2 -1.76 0 -1.76 C.2 -1.76 .36 -1.7 .36 -1.42 C.36 -1.12 .2 -.94 0 -.94 C-.2 -.94 -.36 -1.12 -.36 -1.42Z');
        fill(hair, 'M-.4 -1.4 C-.38 -1.7 -.2 -1.76 0 -1.82 C.2 -1.76 .38 -1.7 .4 -1.4 C.3 -1.5 .12 -1.62 0 -1.7 C-.12 -1.62 -.3 -1.5 -.4 -1.4Z');
        // The border crosses the body from one shoulder to the far hem, so it has to follow the
        // cloth and is not mirrored.
        fill(border, 'M-.2 -.86 C.1 -.6 .6 -.3 .8 0 L.52 0 C.34 -.3 0 -.56 -.34 -.82Z');
        for (const side of [-1, 1]) {
          disc(p, side * 0.17, -1.38, 0.155, glasses);
          g.fillStyle = '#ffffff66';
          g.beginPath();
          // The glint is shifted left on both lenses instead of being mirrored, as if one light
          // caught them.
          g.ellipse(side * 0.17 - 0.05, -1.43, 0.05, 0.025, -0.6, 0, Math.PI * 2);
          g.fill();
          disc(p, side * 0.37, -1.2, 0.045, '#ffd166');
        }
        // The lenses end 0.015 short of the centre line, and this bar bridges the gap.
        fill(glasses, 'M-.06 -1.42 L.06 -1.42 L.06 -1.37 L-.06 -1.37Z');
        disc(p, 0, -1.56, 0.036, '#d7263d');
        fill('#c9184a', 'M-.1 -1.12 C-.05 -1.15 0 -1.13 0 -1.13 C0 -1.13 .05 -1.15 .1 -1.12 C.06 -1.05 -.06 -1.05 -.1 -1.12Z');
      });
    };
    aunt(-24, 23, '#b9714a', '#33202b', '#1e8f8a', '#2a0f2e', '#ffd166');
    aunt(24, 23.5, '#8a4f33', '#e9e3e0', '#5b3db8', '#c4153f', '#ff9f1c');
    // The largest figure comes last because her shoulders reach almost 26u to either side, well
    // over the inner halves of the other two.
    aunt(0, 27, '#d08b5f', '#1d1218', '#e3263f', '#17324d', '#ffd98a');
    grain(p, 0.13);
  },
};
