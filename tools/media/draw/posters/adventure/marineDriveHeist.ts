/*
 * Paints a sunset sea front with a car on a curving road, working from back to front so that later
 * shapes hide parts of earlier ones. Sun, skyline, sea, glitter and lamps hang on the horizon
 * height, while the road and the car are placed by page fractions of their own. Lengths are mostly
 * multiples of p.u, and tall and wide sheets get separate numbers.
 */
import { disc, glow, grain, ground, ramp } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';
import { skyline } from '../../town';

export const marineDriveHeist: Poster = {
  title: {
    lines: ['Heist on', 'Marine Drive'],
    font: 'Shrikhand',
    colour: '#ffe9b8',
    leading: 0.7,
    tall: { y: 0.14, width: 0.84 },
    wide: { y: 0.25, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#221149', '#5b1f66', '#c2395f']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.66 : 0.74);
    const line = p.h * (p.tall ? 0.56 : 0.6);
    disc(p, x, line, p.u * (p.tall ? 26 : 22), ['#ffe27a', '#ff8a4c']);
    skyline(p, { base: line / p.h, low: 0.03, high: 0.14, fill: ['#3a1654', '#4d1a5c'], windows: ['#ffd98a', '#ff9ec0'], lit: 0.28, wide: 4 });
    // The sun is centred on the horizon, so the sea has to come after it to hide its lower half.
    g.fillStyle = ramp(p, ['#7d2a6c', '#2b1250'], line, p.h);
    g.fillRect(0, line, p.w, p.h);
    g.fillStyle = '#ffcf8a';
    // Glitter thins out towards the viewer: alpha falls from 0.7 to about 0.02 while the strips
    // step down 0.16 of the page height. Left ends lie from 18u left to 12u right of the sun and
    // strips are 2u to 8u long, so the patch stays roughly under it.
    for (let wave = 0; wave < 40; wave += 1) {
      const part = wave / 40;
      g.globalAlpha = 0.7 * (1 - part);
      g.fillRect(x - p.u * 18 + p.random() * p.u * 30, line + part * p.h * 0.16, p.u * (2 + p.random() * 6), p.u * 0.24);
    }
    // Without this reset the lamps and road would be drawn at the last strip's alpha, almost
    // invisible.
    g.globalAlpha = 1;
    const lamp = (lx: number, ly: number, tall: number) => {
      g.fillStyle = '#180a2e';
      g.fillRect(lx, ly - tall, p.u * 0.5, tall);
      glow(p, lx, ly - tall, p.u * 8, '#ffd98a', 0.9);
      disc(p, lx + p.u * 0.2, ly - tall, p.u * 0.8, '#fff3cf');
    };
    // Posts get taller and stand lower towards the right, which reads as coming nearer. On a tall
    // sheet the first is 8u high with its foot 5u below the horizon, the fifth 13.6u high with its
    // foot 11.4u below.
    for (let at = 0; at < 5; at += 1) lamp(p.w * (0.1 + at * 0.19), line + p.u * (p.tall ? 5 + at * 1.6 : 6 + at * 2), p.u * (8 + at * 1.4));
    const bands = ['#ffd166', '#ff9f5a', '#f2607a', '#c43a83', '#2a1142'];
    const [cx, cy] = [p.w * (p.tall ? -0.3 : 0.1), p.h * (p.tall ? 1.32 : 1.52)];
    // Later ellipses are 3u smaller in both radii, so a 3u rim of the previous colour stays
    // visible and the last, dark one becomes the road surface.
    bands.forEach((colour, at) => {
      g.fillStyle = colour;
      g.beginPath();
      g.ellipse(cx, cy, p.w * (p.tall ? 1.5 : 0.98) - at * p.u * 3, p.h * (p.tall ? 0.68 : 0.86) - at * p.u * 3, 0, 0, Math.PI * 2);
      g.fill();
    });
    // The radii repeat the band formula with a 25u inset, which puts the dashes 13u inside the
    // dark band's edge. Change both together or the lane marking leaves the curve.
    layer(p, { strokeStyle: '#fff0cf', lineWidth: p.u * 0.7 }, () => {
      g.setLineDash([p.u * 5, p.u * 4]);
      g.beginPath();
      g.ellipse(cx, cy, p.w * (p.tall ? 1.5 : 0.98) - p.u * 25, p.h * (p.tall ? 0.68 : 0.86) - p.u * 25, 0, 0, Math.PI * 2);
      g.stroke();
    });
    layer(p, {}, () => {
      // From here the car is drawn in its own small units around this point, and the rotation tips
      // its right-hand nose down along the falling road.
      g.translate(p.w * (p.tall ? 0.5 : 0.6), p.h * (p.tall ? 0.81 : 0.76));
      g.rotate(p.tall ? 0.2 : 0.14);
      g.scale(p.u * 0.4, p.u * 0.4);
      g.fillStyle = '#0000005a';
      g.beginPath();
      g.ellipse(0, 24, 66, 7, 0, 0, Math.PI * 2);
      g.fill();
      g.fillStyle = '#ffd23f';
      g.fill(new Path2D('M-64 8 C-64 -6 -56 -10 -40 -12 C-30 -30 -20 -36 0 -36 C18 -36 28 -28 38 -12 C56 -10 64 -4 64 8 L62 18 L-62 18Z'));
      g.fillStyle = '#17203f';
      g.fill(new Path2D('M-32 -12 C-26 -26 -18 -30 -4 -30 L-4 -12Z M2 -30 C14 -30 22 -24 29 -12 L2 -12Z'));
      g.fillStyle = '#17120f';
      g.fillRect(-62, 4, 124, 5);
      for (const wheel of [-36, 38]) {
        disc(p, wheel, 17, 12, '#130a1c');
        disc(p, wheel, 17, 5.5, '#e9e2f0');
      }
      disc(p, 61, 3, 4, '#fff7d6');
      g.fillStyle = '#8b2a3d';
      g.fillRect(-30, -44, 46, 8);
      g.fillRect(-20, -50, 24, 8);
    });
    grain(p, 0.12);
  },
};
