/*
 * Paints three owls on a bough in front of a full moon. A single local function draws each owl in
 * unit coordinates and is called with a place, size, colours and two switches for hat and closed
 * eyes. The bough goes down before the owls, and the leaves are scattered over it last.
 */
import { disc, grain, ground, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const owlSchool: Poster = {
  title: {
    lines: ['Owl School'],
    font: 'Fredoka',
    weight: 700,
    colour: '#fff4da',
    tall: { y: 0.13, width: 0.78 },
    wide: { y: 0.5, x: 0.06, width: 0.32, lines: ['Owl', 'School'], leading: 0.9 },
  },
  paint(p) {
    ground(p, ['#0f3d3e', '#14555a', '#1f7a6f']);
    const g = p.g;
    const middle = p.w * (p.tall ? 0.5 : 0.7);
    disc(p, middle, p.h * (p.tall ? 0.42 : 0.38), p.u * (p.tall ? 28 : 27), '#ffe7a6');
    smoke(p, '#0f3d3e', { scale: 2, flat: 4, from: 0.5, to: 0.75, strength: 0.35, top: 0.2, bottom: 0.8 });
    const bough = p.h * (p.tall ? 0.78 : 0.82);
    // A quadratic curve goes only halfway to its control point: mid-sheet the centre line is 1.25
    // - 2 + 1 = 0.25 units below bough, close to the owls' origin at bough + 1.
    layer(p, { strokeStyle: '#3a2218', lineWidth: p.u * 4, lineCap: 'round' }, () => g.stroke(new Path2D(`M${-p.u * 4} ${bough + p.u * 5} Q${p.w * 0.5} ${bough - p.u * 4} ${p.w + p.u * 4} ${bough + p.u * 4}`)));
    const owl = (dx: number, size: number, body: string, wing: string, belly: string, hat: boolean, sleepy: boolean) => {
      layer(p, {}, () => {
        g.translate(middle + dx * p.u, bough + p.u);
        // From here one unit is the owl's size, with the feet near y 0 and ear tips at -1.42, so
        // size 21 gives an owl about 30 sheet units tall.
        g.scale(size * p.u, size * p.u);
        const part = (colour: string, path: string) => {
          g.fillStyle = colour;
          g.fill(new Path2D(path));
        };
        part(body, 'M-.5 -.3 C-.56 -.9 -.5 -1.2 -.46 -1.42 C-.3 -1.32 -.2 -1.28 0 -1.28 C.2 -1.28 .3 -1.32 .46 -1.42 C.5 -1.2 .56 -.9 .5 -.3 C.4 .02 -.4 .02 -.5 -.3Z');
        part(belly, 'M-.3 -.3 C-.32 -.6 -.2 -.74 0 -.74 C.2 -.74 .32 -.6 .3 -.3 C.22 -.06 -.22 -.06 -.3 -.3Z');
        part(wing, 'M-.5 -.75 C-.66 -.5 -.6 -.2 -.42 -.1 C-.4 -.36 -.4 -.6 -.5 -.75Z M.5 -.75 C.66 -.5 .6 -.2 .42 -.1 C.4 -.36 .4 -.6 .5 -.75Z');
        for (const side of [-1, 1]) {
          disc(p, side * 0.21, -0.98, 0.22, '#fff4da');
          if (sleepy) {
            g.strokeStyle = '#2a1710';
            // Line width is scaled too: 0.04 at size 13 is about half a sheet unit.
            g.lineWidth = 0.04;
            // The lid starts 0.11 left of the eye's centre and spans 0.22, so it is centred on
            // either side.
            g.stroke(new Path2D(`M${side * 0.21 - 0.11} -.98 q.11 .1 .22 0`));
          } else {
            disc(p, side * 0.19, -0.97, 0.12, '#2a1710');
            // The glint moves right on both eyes instead of mirroring, as light from one direction
            // would.
            disc(p, side * 0.19 + 0.04, -1.01, 0.04, '#ffffff');
          }
        }
        // Beak and both feet share one path because they share a colour.
        part('#ff9f1c', 'M-.07 -.9 L.07 -.9 L0 -.74Z M-.24 -.06 h.12 v.1 h-.12Z M.12 -.06 h.12 v.1 h-.12Z');
        if (hat) {
          part('#1d2438', 'M0 -1.62 L.52 -1.42 L0 -1.24 L-.52 -1.42Z M-.26 -1.36 L.26 -1.36 L.24 -1.2 L-.24 -1.2Z');
          part('#ffd23f', 'M.44 -1.44 L.48 -1.44 L.48 -1.14 L.52 -1.08 L.4 -1.08 L.44 -1.14Z');
        }
      });
    };
    owl(-26, 12, '#b8583c', '#8f3f2c', '#f2b07c', false, false);
    owl(25, 13, '#5d6bb0', '#414c8c', '#b9c3ee', false, true);
    owl(0, 21, '#8a5a3b', '#6a4029', '#e9c08f', true, false);
    for (let leaf = 0; leaf < 26; leaf += 1) {
      const across = p.random();
      // The remainder stays within 0 to 2, which is what makes the non-null assertion hold.
      g.fillStyle = ['#2f9c6f', '#57c084', '#1f7a55'][leaf % 3]!;
      g.beginPath();
      g.ellipse(across * p.w, bough + p.u * (3 + p.random() * 5), p.u * 2.4, p.u * 1.1, p.random() * 3, 0, Math.PI * 2);
      g.fill();
    }
    grain(p, 0.1);
  },
};
