/*
 * Paints a portable radio in front of concentric rings. The set is drawn in local units about its
 * centre, back to front: aerial, case, face, speaker, tuning scale and knobs.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const radio: Poster = {
  title: {
    lines: ['Verandah', 'Radio'],
    font: 'Righteous',
    colour: '#fff0d2',
    leading: 0.7,
    below: 'LIVE, ALL EVENING',
    tall: { y: 0.16, width: 0.6 },
    wide: { y: 0.46, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#8f1f3f', '#c8412f']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.67 : 0.55);
    // Counting down paints the 63u disc first and the 9u one last; the reverse order would leave
    // just the largest visible.
    for (let ring = 7; ring > 0; ring -= 1) disc(p, x, y - p.u * 18, p.u * ring * 9, ring % 2 ? '#d9553a' : '#c8412f');
    layer(p, {}, () => {
      g.translate(x, y);
      g.scale(p.u * 0.34, p.u * 0.34);
      g.strokeStyle = '#ffe0a0';
      g.lineWidth = 4;
      g.stroke(new Path2D('M52 -58 L86 -122'));
      disc(p, 86, -122, 5, '#ffe0a0');
      g.fillStyle = '#4a1420';
      g.beginPath();
      g.roundRect(-96, -58, 192, 122, 22);
      g.fill();
      g.fillStyle = '#ffc46b';
      g.beginPath();
      g.roundRect(-88, -50, 176, 106, 16);
      g.fill();
      disc(p, -42, 4, 40, '#4a1420');
      disc(p, -42, 4, 35, '#7a2430');
      // Rings hold 6, 12, 18 and 24 holes at radii 7, 15, 23 and 31, which keeps the spacing
      // nearly even. The outermost holes reach 33, inside the 35 disc.
      for (let ring = 0; ring < 4; ring += 1) for (let hole = 0; hole < 6 + ring * 6; hole += 1) disc(p, -42 + Math.cos((hole / (6 + ring * 6)) * Math.PI * 2) * (7 + ring * 8), 4 + Math.sin((hole / (6 + ring * 6)) * Math.PI * 2) * (7 + ring * 8), 2, '#ffc46b');
      g.fillStyle = '#fff7e2';
      g.beginPath();
      g.roundRect(10, -36, 66, 28, 6);
      g.fill();
      g.fillStyle = '#4a1420';
      // Every third mark, starting with the first, is 11 tall instead of 6.
      for (let mark = 0; mark < 12; mark += 1) g.fillRect(16 + mark * 4.8, -28, 1.2, mark % 3 ? 6 : 11);
      g.fillStyle = '#e02f3f';
      g.fillRect(46, -34, 2.4, 24);
      disc(p, 26, 26, 15, '#4a1420');
      disc(p, 62, 26, 15, '#4a1420');
      g.fillStyle = '#ffe0a0';
      g.fillRect(25, 14, 2.6, 11);
      g.fillRect(68, 24, 9, 2.6);
    });
    grain(p, 0.13);
  },
};
