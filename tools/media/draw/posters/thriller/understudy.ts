/*
 * Paints an empty chair with a pale mask on it, in a spotlight before a red stage curtain. Curtain
 * and floor come first; then one layer darkens everything away from the chair and another adds the
 * beam. The chair is drawn after both, so it stays a dark outline against the light. Beam, pool
 * and chair all hang on the same horizontal position and floor line.
 */
import { curtain } from '../../curtain';
import { grain, ground, ramp, shade } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const understudy: Poster = {
  title: {
    lines: ['The', 'Understudy'],
    font: 'Bodoni Moda',
    weight: 600,
    colour: '#fff0dd',
    leading: 0.5,
    tall: { lines: ['The Understudy'], y: 0.16, width: 0.84 },
    wide: { lines: ['The Understudy'], y: 0.5, width: 0.42 },
  },
  paint(p) {
    ground(p, '#1d0306');
    curtain(p, 0, 1, '#3d060c', '#c2202b');
    const x = p.w * (p.tall ? 0.5 : 0.74);
    const floor = p.h * (p.tall ? 0.8 : 0.82);
    p.g.fillStyle = ramp(p, ['#2b0c08', '#120402'], floor, p.h);
    p.g.fillRect(0, floor, p.w, p.h);
    // Multiplying by white changes nothing, so the scene stays as it is within 12u of the centre
    // and sinks towards near black at 62u and beyond.
    layer(p, { globalCompositeOperation: 'multiply' }, () => {
      const dark = p.g.createRadialGradient(x, floor - p.u * 18, p.u * 12, x, floor - p.u * 18, p.u * 62);
      dark.addColorStop(0, '#ffffff');
      dark.addColorStop(1, '#1a0508');
      p.g.fillStyle = dark;
      p.g.fillRect(0, 0, p.w, p.h);
    });
    layer(p, { globalCompositeOperation: 'screen', filter: `blur(${p.u * 0.8}px)` }, () => {
      const beam = p.g.createLinearGradient(0, 0, 0, floor);
      beam.addColorStop(0, '#fff3d022');
      beam.addColorStop(1, '#fff3d070');
      p.g.fillStyle = beam;
      p.g.beginPath();
      // The beam starts above the picture, which keeps its top edge out of sight. It widens from
      // 6u to 40u, just the width of the pool of light it ends in.
      p.g.moveTo(x - p.u * 3, -10);
      p.g.lineTo(x + p.u * 3, -10);
      p.g.lineTo(x + p.u * 20, floor + p.u * 5);
      p.g.lineTo(x - p.u * 20, floor + p.u * 5);
      p.g.fill();
      p.g.fillStyle = '#ffe9bf';
      p.g.beginPath();
      p.g.ellipse(x, floor + p.u * 5, p.u * 20, p.u * 4.4, 0, 0, Math.PI * 2);
      p.g.fill();
    });
    layer(p, { strokeStyle: '#190405', lineWidth: p.u * 0.8, lineCap: 'round' }, () => {
      // The chair is measured in this 13u unit and stands 1u below the pool's centre; at 1.62
      // units its back is about 21u high.
      const s = p.u * 13;
      const foot = floor + p.u * 6;
      // The outer front-to-back strokes run from foot to seat to the top of the back, the inner
      // pair stops at the seat.
      p.g.stroke(new Path2D(`M${x - s * 0.4} ${foot} L${x - s * 0.34} ${foot - s * 0.72} L${x - s * 0.38} ${foot - s * 1.6} M${x + s * 0.4} ${foot} L${x + s * 0.34} ${foot - s * 0.72} M${x - s * 0.2} ${foot - s * 0.12} L${x - s * 0.16} ${foot - s * 0.74} M${x + s * 0.2} ${foot - s * 0.12} L${x + s * 0.16} ${foot - s * 0.74} M${x + s * 0.34} ${foot - s * 0.72} L${x + s * 0.38} ${foot - s * 1.6}`));
      p.g.fillStyle = '#190405';
      p.g.fillRect(x - s * 0.42, foot - s * 0.8, s * 0.84, s * 0.12);
      p.g.fillRect(x - s * 0.4, foot - s * 1.62, s * 0.8, s * 0.3);
      p.g.fillRect(x - s * 0.38, foot - s * 1.2, s * 0.76, s * 0.08);
      p.g.fillStyle = '#f5e3c6';
      p.g.beginPath();
      // The oval's lower end, at 0.77 units, dips just below the seat's top at 0.8, so the mask
      // seems to rest there.
      p.g.ellipse(x + s * 0.02, foot - s * 0.92, s * 0.18, s * 0.15, 0, 0, Math.PI * 2);
      p.g.fill();
      p.g.fillStyle = '#190405';
      for (const side of [-1, 1]) {
        p.g.beginPath();
        // The opposite tilts make the two eye holes mirror each other.
        p.g.ellipse(x + s * (0.02 + side * 0.07), foot - s * 0.94, s * 0.035, s * 0.022, side * 0.3, 0, Math.PI * 2);
        p.g.fill();
      }
    });
    shade(p, p.tall ? 'top' : 'left', '#14020499', 0.7, 0.5);
    grain(p, 0.1);
  },
};
