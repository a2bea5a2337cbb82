/*
 * Paints two glasses of milky tea on a green ground with two biscuits in front and steam above.
 * Glasses and biscuits are drawn in small local units, then moved, turned and scaled by s about a
 * shared centre, so the whole group can be resized through that one value. The steam is drawn
 * straight on the page and has to apply s by itself.
 */
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { layer } from '../../sheet';

export const chaiAtFour: Poster = {
  title: {
    lines: ['Chai at', 'Four'],
    font: 'Caveat',
    weight: 700,
    colour: '#fff6e0',
    leading: 0.5,
    tall: { y: 0.15, width: 0.6 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#3f7d6e', '#2b5f57']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.71);
    const y = p.h * (p.tall ? 0.63 : 0.52);
    const s = p.u * (p.tall ? 0.62 : 0.56);
    disc(p, x, y, s * 62, '#357064');
    // Works from back to front within the glass: shadow, pale body, tea, surface, grooves, rim.
    // The surface ellipse is 20.6 wide each side to meet the top corners of the tea shape, so the
    // two must change together.
    const glass = (dx: number, dy: number, turn: number, tea: string) => {
      layer(p, {}, () => {
        g.translate(x + dx * s, y + dy * s);
        g.rotate(turn);
        g.scale(s, s);
        g.fillStyle = '#0000002a';
        g.beginPath();
        g.ellipse(6, 40, 26, 6, 0, 0, Math.PI * 2);
        g.fill();
        g.fillStyle = '#ffffff44';
        g.fill(new Path2D('M-24 -40 L24 -40 L17 40 L-17 40Z'));
        g.fillStyle = tea;
        g.fill(new Path2D('M-20.6 -24 L20.6 -24 L15 36 L-15 36Z'));
        g.fillStyle = '#f3c99a';
        g.beginPath();
        g.ellipse(0, -24, 20.6, 4.4, 0, 0, Math.PI * 2);
        g.fill();
        g.fillStyle = '#ffffff33';
        // Grooves sit 8 apart at the top but 5.8 at the bottom, so they close in with the taper of
        // the glass.
        for (let groove = -2; groove <= 2; groove += 1) g.fill(new Path2D(`M${groove * 8 - 1.6} -22 L${groove * 8 + 1.6} -22 L${groove * 5.8 + 1} 36 L${groove * 5.8 - 1} 36Z`));
        g.strokeStyle = '#ffffffaa';
        g.lineWidth = 1.6;
        g.beginPath();
        g.ellipse(0, -40, 24, 5, 0, 0, Math.PI * 2);
        g.stroke();
      });
    };
    glass(-25, -2, -0.06, '#c07a45');
    glass(27, 6, 0.05, '#b56c38');
    for (const [dx, dy, turn] of [[0, 50, 0.3], [10, 54, -0.5]] as const) {
      layer(p, {}, () => {
        g.translate(x + dx * s, y + dy * s);
        g.rotate(turn);
        g.scale(s, s);
        g.fillStyle = '#e8b06a';
        g.beginPath();
        g.roundRect(-16, -9, 32, 18, 4);
        g.fill();
        g.fillStyle = '#b5743a';
        // Remainder picks the column and division the row: hole 5 is column 1, row 1, at -3.5,
        // 3.6.
        for (let hole = 0; hole < 8; hole += 1) disc(p, -10.5 + (hole % 4) * 7, -3.4 + Math.floor(hole / 4) * 7, 1.1, '#a8642c');
      });
    }
    layer(p, { strokeStyle: '#ffffff77', lineWidth: p.u * 0.9, lineCap: 'round' }, () => {
      for (const [dx, sway] of [[-30, 8], [-20, -8], [22, 8], [32, -8]] as const) g.stroke(new Path2D(`M${x + dx * s} ${y - 46 * s} q${sway * s} ${-12 * s} 0 ${-22 * s}`));
    });
    grain(p, 0.14);
  },
};
