/*
 * Paints three glowing jellyfish in deep blue water. A local helper draws each one from the bottom
 * up: halo, trailing arms, stacked bells, then ribs. Drifting flakes follow, and the title side is
 * shaded before the grain.
 */
import { flakes } from '../../land';
import { faint, glow, grain, ground, shade, smoke } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const oceanAtNight: Poster = {
  title: {
    lines: ['The Ocean', 'at Night'],
    font: 'Italiana',
    colour: '#e9fbff',
    leading: 1.1,
    tall: { y: 0.85, width: 0.74 },
    wide: { y: 0.5, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#0a2a5e', '#06153a', '#020616']);
    const g = p.g;
    smoke(p, '#2a6fd0', { scale: 2, swirl: 1.5, from: 0.45, to: 0.9, strength: 0.4 });
    // x and y mark a point just above the hem of the bell, and lengths scale with size. Screen
    // blending makes overlapping parts add light instead of covering one another.
    const jelly = (x: number, y: number, size: number, colour: string, lean: number) => {
      glow(p, x, y, size * 2.6, colour, 0.5);
      layer(p, { globalCompositeOperation: 'screen', lineCap: 'round' }, () => {
        g.translate(x, y);
        g.rotate(lean);
        for (let arm = 0; arm < 26; arm += 1) {
          // Spreads 26 roots evenly from -0.85 to 0.85 of size; dividing by 25 puts the last one
          // exactly on the far end.
          const start = (arm / 25 - 0.5) * size * 1.7;
          const long = size * (1.4 + p.random() * 2.6);
          const sway = size * 0.35;
          // The gradient is as long as this arm, so it reaches full transparency at the tip
          // whatever length was drawn.
          const fade = g.createLinearGradient(0, 0, 0, long);
          fade.addColorStop(0, faint(colour, 0.7));
          fade.addColorStop(1, faint(colour, 0));
          g.strokeStyle = fade;
          g.lineWidth = size * (arm % 4 === 0 ? 0.05 : 0.016);
          g.beginPath();
          g.moveTo(start, size * 0.1);
          // Sines of the arm's index give neighbouring arms different bends without using up
          // random draws.
          g.bezierCurveTo(start + sway * Math.sin(arm), long * 0.35, start * 0.6 - sway * Math.sin(arm * 1.7), long * 0.65, start * 0.8 + sway * Math.cos(arm), long);
          g.stroke();
        }
        // Four bells shrink inside one another, so the overlap is brightest near the middle. The
        // hem height is not multiplied by grow, which keeps their edges hanging at the same level.
        for (const [grow, strength] of [[1, 0.4], [0.8, 0.35], [0.55, 0.4], [0.3, 0.5]] as const) {
          const bell = g.createRadialGradient(0, -size * 0.5 * grow, 0, 0, -size * 0.2 * grow, size * grow * 1.1);
          bell.addColorStop(0, faint('#ffffff', strength));
          bell.addColorStop(0.6, faint(colour, strength));
          bell.addColorStop(1, faint(colour, strength * 1.4));
          g.fillStyle = bell;
          g.fill(new Path2D(`M${-size * grow} ${size * 0.12} C${-size * grow * 1.05} ${-size * grow} ${size * grow * 1.05} ${-size * grow} ${size * grow} ${size * 0.12} C${size * grow * 0.7} ${size * 0.28} ${size * grow * 0.4} ${size * 0.02} 0 ${size * 0.2} C${-size * grow * 0.4} ${size * 0.02} ${-size * grow * 0.7} ${size * 0.28} ${-size * grow} ${size * 0.12}Z`));
        }
        g.strokeStyle = '#ffffff55';
        g.lineWidth = size * 0.012;
        // Nine ribs fan out from the crown, the outermost ending at 0.92 of size, just inside the
        // widest bell.
        for (let rib = -4; rib <= 4; rib += 1) g.stroke(new Path2D(`M0 ${-size * 0.66} Q${rib * size * 0.26} ${-size * 0.5} ${rib * size * 0.23} ${size * 0.1}`));
      });
    };
    const x = p.w * (p.tall ? 0.52 : 0.7);
    jelly(x, p.h * (p.tall ? 0.3 : 0.36), p.u * 17, '#ff7ac0', 0.16);
    jelly(x - p.u * (p.tall ? 26 : 24), p.h * (p.tall ? 0.55 : 0.62), p.u * 6.5, '#6ad7ff', -0.25);
    jelly(x + p.u * 27, p.h * (p.tall ? 0.62 : 0.56), p.u * 8, '#a58bff', 0.3);
    flakes(p, ['#9fe8ff', '#ffffff', '#ffb5dc'], 120, 0.18);
    shade(p, p.tall ? 'bottom' : 'left', '#020616', 0.8, 0.35);
    grain(p, 0.07);
  },
};
