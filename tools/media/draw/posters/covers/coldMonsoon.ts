/*
 * Paints a tilted cassette with its tape spilling out below. The cassette is built in local units
 * around its centre, from shadow to shell to label to hubs, while the loose tape is drawn
 * afterwards in page coordinates from the same x and y.
 */
import { disc, grain, ground, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const coldMonsoon: Poster = {
  title: {
    lines: ['Cold', 'Monsoon'],
    font: 'Special Elite',
    colour: '#1d2b30',
    leading: 0.7,
    below: 'A TRUE CRIME PODCAST',
    smallFont: 'Space Mono',
    tall: { y: 0.17, width: 0.58 },
    wide: { y: 0.46, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#d9dccb', '#b7bfae']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.64 : 0.5);
    layer(p, {}, () => {
      g.translate(x, y);
      g.rotate(-0.09);
      g.scale(p.u * 0.36, p.u * 0.36);
      layer(p, { filter: 'blur(5px)' }, () => {
        g.fillStyle = '#1d2b3066';
        g.beginPath();
        // The shadow has the shell's size but sits 4 right and 8 down of it, so a soft edge shows
        // on those sides.
        g.roundRect(-94, -54, 196, 124, 9);
        g.fill();
      });
      g.fillStyle = '#27383f';
      g.beginPath();
      g.roundRect(-98, -62, 196, 124, 9);
      g.fill();
      g.fillStyle = '#f4efdd';
      g.beginPath();
      g.roundRect(-86, -52, 172, 80, 5);
      g.fill();
      g.fillStyle = '#c23b2e';
      g.fillRect(-86, -26, 172, 9);
      g.fillStyle = '#e0a23a';
      g.fillRect(-86, -15, 172, 5);
      g.fillStyle = '#1d2b30';
      g.beginPath();
      g.roundRect(-54, -8, 108, 30, 14);
      g.fill();
      for (const side of [-1, 1]) {
        disc(p, side * 36, 7, 12, '#f4efdd');
        // The step 1.047 is close to π/3, which spreads six teeth round the hub.
        for (let tooth = 0; tooth < 6; tooth += 1) disc(p, side * 36 + Math.cos(tooth * 1.047) * 8, 7 + Math.sin(tooth * 1.047) * 8, 2.4, '#1d2b30');
      }
      g.fillStyle = '#1d2b30';
      g.font = '13px "Special Elite"';
      g.fillText('TAPE 07 — DO NOT ERASE', -78, -35);
      g.fillStyle = '#1b282d';
      g.fill(new Path2D('M-62 62 L-54 36 L54 36 L62 62Z'));
    });
    layer(p, { strokeStyle: '#27383f', lineWidth: p.u * 0.34, lineCap: 'round' }, () => {
      g.beginPath();
      g.moveTo(x - p.u * 14, y + p.u * 22);
      // Each end point lies 6u right of the last, while the first control point lies to its left
      // and the second to its right. The line therefore doubles back and forms loops.
      for (let loop = 0; loop < 9; loop += 1) g.bezierCurveTo(x + (loop - 6) * p.u * 7, y + p.u * 42, x + (loop - 2) * p.u * 6.4, y + p.u * 16, x + (loop - 3.4) * p.u * 6, y + p.u * (27 + (loop % 3) * 2));
      g.stroke();
    });
    vignette(p, 0.3, '#37464a');
    grain(p, 0.2);
  },
};
