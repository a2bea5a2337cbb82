/*
 * Paints a long corridor ending in a bright doorway with a figure in it. The corridor is a series
 * of shrinking rectangles around one vanishing point, each painted over the middle of the last, so
 * the loop must run from near to far. The doorway, the figure and the light and shadow on the
 * floor are then measured from a single length.
 */
import { person } from '../../figures';
import { glow, grain, ground, shade, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const room309: Poster = {
  title: {
    lines: ['Room 309'],
    font: 'Special Elite',
    colour: '#ffe9b8',
    tall: { y: 0.12, width: 0.72 },
    wide: { y: 0.3, width: 0.34 },
  },
  paint(p) {
    ground(p, '#0c1412');
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.62);
    const y = p.h * 0.5;
    const frames = 9;
    for (let at = 0; at < frames; at += 1) {
      // The scale falls from 1.35, which overflows the picture, to about 0.11 at the ninth frame;
      // the power makes the near frames shrink in bigger steps.
      const near = (1 - at / frames) ** 2.1 * 1.25 + 0.1;
      const [half, rise] = [p.w * near * (p.tall ? 0.75 : 0.66), p.h * near * 0.72];
      // Farther frames are lighter. The first gives -0.35, and CSS clamps the colour channels that
      // fall below 0.
      const light = 1 - near;
      g.fillStyle = `rgb(${20 + light * 90},${44 + light * 74},${38 + light * 46})`;
      g.fillRect(x - half, y - rise, half * 2, rise * 2);
      g.fillStyle = `rgb(${70 + light * 80},${18 + light * 20},${20 + light * 16})`;
      g.beginPath();
      // The carpet reaches well inwards, but the next frame covers all except a strip along the
      // bottom.
      g.moveTo(x - half, y + rise);
      g.lineTo(x + half, y + rise);
      g.lineTo(x + half * 0.4, y + rise * 0.3);
      g.lineTo(x - half * 0.4, y + rise * 0.3);
      g.fill();
      // The nearest frame and the last one, behind the doorway, get no side doors. The doors take
      // up the outer 0.16 of the half width, which the next frame leaves uncovered.
      if (at > 0 && at < frames - 1) {
        for (const side of [-1, 1]) {
          const door = half * 0.16;
          g.fillStyle = `rgb(${46 + light * 60},${24 + light * 30},${14 + light * 20})`;
          g.beginPath();
          g.moveTo(x + side * half, y - rise * 0.42);
          g.lineTo(x + side * (half - door), y - rise * 0.36);
          g.lineTo(x + side * (half - door), y + rise * 0.86);
          g.lineTo(x + side * half, y + rise);
          g.fill();
        }
      }
    }
    const end = p.h * 0.105;
    glow(p, x, y, p.u * 40, '#ffb84a', 0.85);
    g.fillStyle = '#ffe6a3';
    g.fillRect(x - end * 0.42, y - end * 0.75, end * 0.84, end * 1.6);
    // The feet sit just above the doorway's lower edge at 0.85, and a size of 1.35 fits under its
    // 1.6 height.
    person(p, x, y + end * 0.84, end * 1.35, { fill: '#130a06', dress: 'coat', hat: true });
    layer(p, { globalCompositeOperation: 'screen', filter: `blur(${p.u}px)`, fillStyle: '#ffb84a55' }, () => {
      g.beginPath();
      g.moveTo(x - end * 0.4, y + end * 0.85);
      g.lineTo(x + end * 0.4, y + end * 0.85);
      g.lineTo(x + p.w * 0.17, p.h);
      g.lineTo(x - p.w * 0.17, p.h);
      g.fill();
    });
    // The shadow starts at the feet and widens to 7u either side, inside the wider wedge of light
    // painted before it.
    layer(p, { filter: `blur(${p.u * 0.4}px)`, fillStyle: '#1a0806aa' }, () => {
      g.beginPath();
      g.moveTo(x - end * 0.1, y + end * 0.85);
      g.lineTo(x + end * 0.1, y + end * 0.85);
      g.lineTo(x + p.u * 7, p.h);
      g.lineTo(x - p.u * 7, p.h);
      g.fill();
    });
    shade(p, p.tall ? 'top' : 'left', '#060b0a', 0.85, 0.45);
    vignette(p, 0.75);
    grain(p, 0.13);
  },
};
