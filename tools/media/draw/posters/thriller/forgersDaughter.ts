/*
 * Paints a framed portrait on a patterned wall: a face in profile, half in shadow, against marbled
 * colour. The frame is a stack of ever smaller rectangles, and the picture inside is clipped to
 * what the last one leaves. All of it is measured from one centre and one height, so changing
 * those two moves or resizes the whole frame.
 */
import { outlines, stamp } from '../../figures';
import { disc, grain, ground, marble, shade, vignette } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const forgersDaughter: Poster = {
  title: {
    lines: ['The Forger’s', 'Daughter'],
    font: 'Playfair Display',
    weight: 600,
    colour: '#f8e6c4',
    leading: 0.95,
    tall: { y: 0.87, width: 0.8 },
    wide: { y: 0.5, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#1d3a33', '#10251f']);
    const g = p.g;
    layer(p, { globalAlpha: 0.12, strokeStyle: '#cfe3c0', lineWidth: p.u * 0.2 }, () => {
      for (let row = 0; row < 16; row += 1) {
        for (let column = 0; column < 22; column += 1) {
          // Odd rows shift by half a column. The grid has a fixed size, about 150u by 143u; a 16:9
          // picture is some 133u wide, so it is covered.
          const [cx, cy] = [column * p.u * 7 + (row % 2) * p.u * 3.5, row * p.u * 9];
          g.stroke(new Path2D(`M${cx} ${cy} q${p.u * 3} ${p.u * 4} 0 ${p.u * 8} q${-p.u * 3} ${-p.u * 4} 0 ${-p.u * 8}`));
        }
      }
    });
    const x = p.w * (p.tall ? 0.5 : 0.73);
    const y = p.h * (p.tall ? 0.4 : 0.5);
    const tall = p.h * (p.tall ? 0.62 : 0.84);
    // Width follows from height, so a tall picture narrower than about 0.47 of its height would
    // cut the frame off at the sides.
    const wide = tall * 0.76;
    layer(p, { filter: `blur(${p.u * 1.6}px)`, fillStyle: '#000000aa' }, () => g.fillRect(x - wide / 2 + p.u * 1.5, y - tall / 2 + p.u * 3, wide, tall));
    const gold = g.createLinearGradient(x - wide / 2, y - tall / 2, x + wide / 2, y + tall / 2);
    // Five colours give stops at 0, 0.25, 0.5, 0.75 and 1. A sixth would need another divisor,
    // since a stop above 1 throws.
    ['#f7dc94', '#a86f2a', '#ffeab0', '#8a5420', '#e8bd68'].forEach((colour, at) => gold.addColorStop(at / 4, colour));
    // Each rectangle covers the middle of the one before, so the insets must rise. Both gold bands
    // share one gradient, which carries the sheen across them.
    for (const [inset, fill] of [[0, gold], [1.1, '#6d431a'], [1.6, gold], [4.2, '#5a3412'], [4.8, '#e9c67c']] as const) {
      g.fillStyle = fill;
      g.fillRect(x - wide / 2 + inset * p.u, y - tall / 2 + inset * p.u, wide - inset * 2 * p.u, tall - inset * 2 * p.u);
    }
    const inner: [number, number, number, number] = [x - wide / 2 + p.u * 5.4, y - tall / 2 + p.u * 5.4, wide - p.u * 10.8, tall - p.u * 10.8];
    layer(p, {}, () => {
      g.beginPath();
      g.rect(...inner);
      g.clip();
      marble(p, ['#12343b', '#2c6e6f', '#e0a458', '#f6dfb3', '#c8553d'], { scale: 3.4, swirl: 3 });
      const size = tall * 0.78;
      stamp(p, outlines.face, x - wide * 0.04, y + tall / 2 - p.u * 5, size, '#1a0f14');
      // The same face is stamped again in a light colour, clipped to the right of a line near its
      // middle, so the dark one stays visible on the left. Both stamps need the same position and
      // size to line up.
      g.save();
      g.beginPath();
      g.rect(x - wide * 0.03, inner[1], wide, inner[3]);
      g.clip();
      stamp(p, outlines.face, x - wide * 0.04, y + tall / 2 - p.u * 5, size, '#f6e3c5');
      g.restore();
      disc(p, x + wide * 0.1, y + tall * 0.17, p.u * 0.8, '#c8553d');
    });
    shade(p, p.tall ? 'bottom' : 'left', '#0a1713', 0.7, 0.3);
    vignette(p, 0.5, '#04100c');
    grain(p, 0.1);
  },
};
