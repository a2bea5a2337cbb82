/*
 * Paints a whale at the surface with three houses on its back. Whale, houses and spout share a
 * layer whose origin is the sea line, so they rise and fall with it. Four bands of water are
 * painted afterwards and cover the whale's lower part.
 */
import { swell } from '../../land';
import { disc, grain, ground } from '../../light';
import type { Poster } from '../poster';
import { puff } from '../../puff';
import { layer } from '../../sheet';

export const whaleNextDoor: Poster = {
  title: {
    lines: ['The Whale', 'Next Door'],
    font: 'Baloo 2',
    weight: 700,
    colour: '#114a68',
    leading: 0.8,
    tall: { y: 0.13, width: 0.74 },
    wide: { y: 0.28, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#ffe7c4', '#ffcfb0', '#f9a8a0']);
    const g = p.g;
    const sea = p.h * (p.tall ? 0.62 : 0.66);
    puff(p, p.w * 0.12, p.h * 0.42, p.u * 5, '#fff6e8');
    puff(p, p.w * 0.9, p.h * (p.tall ? 0.33 : 0.2), p.u * 6, '#fff6e8');
    const x = p.w * (p.tall ? 0.5 : 0.64);
    const s = p.u * 0.4;
    layer(p, {}, () => {
      g.translate(x, sea);
      g.scale(s, s);
      // Gradient stops are in the layer's scaled units, so they follow the whale's size.
      const back = g.createLinearGradient(0, -80, 0, 40);
      back.addColorStop(0, '#2f8fb8');
      back.addColorStop(1, '#135a7f');
      g.fillStyle = back;
      g.fill(new Path2D('M-96 30 C-104 -30 -60 -74 0 -74 C50 -74 74 -40 86 0 C92 -14 92 -30 84 -44 C100 -46 108 -38 110 -28 C116 -40 128 -42 138 -36 C134 -14 116 10 104 36Z'));
      g.fillStyle = '#d9f0f2';
      g.fill(new Path2D('M-98 8 C-70 24 -30 24 0 20 C-10 34 -40 44 -90 44Z'));
      disc(p, -62, -8, 5, '#0a2c42');
      disc(p, -60.5, -10, 1.8, '#ffffff');
      g.strokeStyle = '#0a2c42';
      g.lineWidth = 2.6;
      g.lineCap = 'round';
      g.stroke(new Path2D('M-94 12 C-84 20 -74 18 -68 12'));
      const house = (left: number, base: number, wide: number, high: number, wall: string, roof: string) => {
        g.fillStyle = wall;
        // The wall goes 6 units below base, sinking into the curved back so that no gap shows
        // under a corner.
        g.fillRect(left, base - high, wide, high + 6);
        g.fillStyle = roof;
        // Eaves overhang by 4 and the ridge rises 0.7 of the width: the first house has its wall
        // top at -68 - 26 = -94 and its peak at -110.8.
        g.fill(new Path2D(`M${left - 4} ${base - high} L${left + wide / 2} ${base - high - wide * 0.7} L${left + wide + 4} ${base - high}Z`));
        g.fillStyle = '#ffe08a';
        g.fillRect(left + wide * 0.2, base - high * 0.75, wide * 0.24, high * 0.26);
        g.fillRect(left + wide * 0.58, base - high * 0.75, wide * 0.24, high * 0.26);
        g.fillStyle = '#6b3a2e';
        g.fillRect(left + wide * 0.38, base - high * 0.34, wide * 0.24, high * 0.36);
      };
      // Bases differ because the back curves; a house moved sideways needs a new one.
      house(-30, -68, 24, 26, '#fff3df', '#e8505b');
      house(-2, -70, 20, 38, '#ffc96b', '#2f7f86');
      house(22, -64, 22, 22, '#f7a08a', '#7a3d5c');
      g.strokeStyle = '#8fd8ea';
      g.lineWidth = 5;
      g.stroke(new Path2D('M-52 -60 C-54 -84 -66 -94 -78 -86 M-52 -60 C-52 -88 -40 -98 -32 -90'));
    });
    // Sea is turned back into a fraction of the height. On a tall sheet the bands sit at 0.68,
    // 0.775, 0.87 and 0.965, each nearer one painted over the last.
    for (const [at, colour] of [[0, '#57b7c6'], [1, '#2f95ae'], [2, '#1d7392'], [3, '#114f6f']] as const) swell(p, (sea / p.h) + 0.06 + at * 0.095, 0.035, colour, 2.2 - at * 0.3, at * 0.37);
    grain(p, 0.1);
  },
};
