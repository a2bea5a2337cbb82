/*
 * Paints twelve posters on a canvas from shared drawing helpers and exports them in one lookup by
 * name. Each entry pairs title settings, with separate tall and wide layouts, with a paint
 * function that lays ground first, works from far to near, and ends with grain over everything.
 * Helpers and raw path code draw on the same context, p.g, so call order decides what covers what,
 * and a style or transform left behind would reach later steps. Positions come from p.w and p.h,
 * sizes mostly from p.u, and p.tall picks between two compositions.
 */
import { birds, outlines, person, stamp } from '../figures';
import { flakes, grass, palm, rain, reflect, ridge, sparkle, swell, tree } from '../land';
import { disc, faint, glow, grain, ground, ramp, shade, shafts, smoke, stars, vignette } from '../light';
import { layer } from '../sheet';
import { arch, skyline } from '../town';
import type { Poster } from './poster';

const keeperOfPamban: Poster = {
  title: {
    lines: ['The Keeper', 'of Pamban'],
    font: 'Cormorant Garamond',
    weight: 600,
    colour: '#fff3d6',
    leading: 1.1,
    tall: { y: 0.17, width: 0.8 },
    wide: { y: 0.42, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#071a2c', '#0f3a4d', '#2c6a6f', '#e0a468']);
    stars(p, 160, 0.5);
    smoke(p, '#f3c48a', { scale: 3, flat: 4, from: 0.45, to: 0.85, strength: 0.55, top: 0.35, bottom: 0.85 });
    smoke(p, '#06202f', { scale: 2.4, flat: 3, from: 0.5, to: 0.8, strength: 0.75, top: 0, bottom: 0.6 });
    // x, rock and lamp anchor the whole scene: the beams, sparkle, rock, tower, glow and birds are
    // all placed from them. Moving the lighthouse means changing these values, not the calls
    // below.
    const x = p.w * (p.tall ? 0.62 : 0.76);
    const rock = p.h * (p.tall ? 0.78 : 0.72);
    const size = p.u * (p.tall ? 48 : 46);
    // The lamp sits 0.89 of the tower's height above the rock. On a tall poster size is 48 units,
    // so the lamp is 42.72 units up. Beams, glow and lamp disc share this point and would drift
    // off the lantern if it changed in only one of them.
    const lamp = rock - size * 0.89;
    shafts(p, x, lamp, 0.44, 0.485, 1, '#ffe9b0', 1);
    shafts(p, x, lamp, 0.445, 0.48, 2, '#ffe9b0', 0.9);
    shafts(p, x, lamp, -0.04, -0.01, 1, '#ffe9b0', 0.8);
    ridge(p, { base: 0.78, height: 0.05, fill: ['#2e5c63', '#17404e'], peaks: 2 });
    // The rock and tower are painted after this call, so nothing it does can include them.
    reflect(p, 0.77, '#06202f', 0.4);
    sparkle(p, x, 0.8, '#ffdf9e', 0.08, 90);
    const g = p.g;
    g.fillStyle = ramp(p, ['#153645', '#04121c'], rock, p.h * 0.95);
    g.beginPath();
    g.moveTo(x - p.u * 34, rock + p.u * 15);
    // Offsets in units from the tower's foot, running left to right over the top of the rock, with
    // the drop squeezed by 0.9. The point [-24, 8] lands 24 units left and 7.2 units below rock.
    // The level stretch from -6 to 7 is the ledge under the tower. The list must stay in this
    // order, because the curve after it closes the underside from right to left.
    for (const [dx, dy] of [[-24, 8], [-18, 9], [-13, 2.5], [-8, 1.5], [-6, 0], [7, 0], [9, 2], [15, 4], [19, 8], [27, 10], [38, 13]] as const) g.lineTo(x + dx * p.u, rock + dy * p.u * 0.9);
    g.lineTo(x + p.u * 40, rock + p.u * 18);
    g.quadraticCurveTo(x, rock + p.u * 21, x - p.u * 34, rock + p.u * 15);
    g.fill();
    // The extra 2 is in plain canvas units, not p.u, so this small overlap with the rock does not
    // grow with the poster.
    stamp(p, outlines.lighthouse, x, rock + 2, size, { across: ['#fff0d2', '#f3dcb8', '#d9a883', '#6b4a45', '#43302f'] });
    // Multiplying the red into what is already there keeps the tower's left-to-right shading
    // visible in the bands. It therefore has to follow the stamp.
    layer(p, { fillStyle: '#a5322f', globalCompositeOperation: 'multiply' }, () => {
      // Each band is centred on x and widens lower down, following the taper. At 0.4 it starts 0.6
      // of the height above the rock and is 0.21 of size wide; at 0.84 it starts 0.16 up and is
      // 0.254 wide. The width's factors are double those of the left offset, which is what keeps
      // it centred.
      for (const at of [0.4, 0.62, 0.84]) g.fillRect(x - size * (0.085 + at * 0.05), rock - size * (1 - at), size * (0.17 + at * 0.1), size * 0.1);
    });
    glow(p, x, lamp, p.u * 26, '#ffdf9a', 1);
    disc(p, x, lamp, size * 0.028, '#fffbe8');
    birds(p, x - p.u * 18, lamp + p.u * 12, 7, 3, '#08202c', 10);
    vignette(p, 0.45, '#020a12');
    grain(p, 0.09);
  },
};

const monsoonLetters: Poster = {
  title: {
    lines: ['Monsoon', 'Letters'],
    font: 'Playfair Display',
    weight: 500,
    italic: true,
    colour: '#fdf1e4',
    leading: 0.9,
    tall: { y: 0.19, width: 0.78 },
    wide: { y: 0.5, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#16323b', '#2f6068', '#7da39b', '#d9c7a1']);
    const g = p.g;
    const floor = 0.72;
    // Rows go from pale and far to dark and near, so nearer houses overlap farther ones. Nearer
    // rows also start farther from the middle, which leaves the street open: on a wide poster the
    // first house is centred 0.2 of the width from the middle at depth 0 and 0.46 at depth 2.
    for (const [depth, colour] of [[0, '#4f8083'], [1, '#2b575e'], [2, '#153840']] as const) {
      for (const side of [-1, 1]) {
        for (let house = 0; house < 3; house += 1) {
          const wide = p.w * (0.13 - house * 0.005);
          const middle = p.w * 0.5 + side * p.w * ((p.tall ? 0.24 : 0.2) + depth * 0.13 + house * 0.1);
          // Heights run from 0.28 of the sheet at depth 0 to just under 0.67 at depth 2, which
          // still fits above the floor at 0.72. Every house takes one random number here and eight
          // for its windows, so an extra draw shifts the values all later houses receive.
          const height = p.h * (0.28 + depth * 0.13 + p.random() * 0.13);
          // The ramp's ends are fixed on the sheet, not on the house, so houses of different
          // heights in one row still match in tone at the same level.
          g.fillStyle = ramp(p, [colour, faint(colour, 0.75)], p.h * 0.2, p.h * floor);
          g.fillRect(middle - wide / 2, p.h * floor - height, wide, height);
          for (let row = 1; row < 5; row += 1) {
            for (const column of [-0.25, 0.25]) {
              g.fillStyle = p.random() < 0.45 ? '#ffcf87' : '#0f2c33';
              g.globalAlpha = 0.85;
              g.fillRect(middle + column * wide - p.u, p.h * floor - height + row * p.u * 7, p.u * 2, p.u * 3.4);
              // The opacity is set by hand, not through layer, so it has to be put back here or
              // the next house would be painted translucent.
              g.globalAlpha = 1;
            }
          }
        }
      }
    }
    for (const side of [-1, 1]) {
      const x = p.w * 0.5 + side * p.u * (p.tall ? 25 : 36);
      g.fillStyle = '#0d2a31';
      g.fillRect(x, p.h * floor - p.u * 30, p.u * 0.7, p.u * 30);
      glow(p, x, p.h * floor - p.u * 30, p.u * 20, '#ffcf7d', 1);
      disc(p, x, p.h * floor - p.u * 30, p.u * 1.3, '#fff3cf');
    }
    glow(p, p.w / 2, p.h * 0.56, p.u * 44, '#ffdca0', 0.6);
    const x = p.w * (p.tall ? 0.5 : 0.66);
    person(p, x, p.h * floor + p.u * 4, p.u * 27, { fill: '#0b2026', dress: 'coat', umbrella: '#d8342c', walking: true, facing: -1 });
    // Houses, lamps and figure are all on the sheet before this call, and the rain comes after it.
    // It starts at 0.755 of the height, a little below the street line.
    reflect(p, floor + 0.035, '#0f2e36', 0.42, 1.2);
    rain(p, '#e9fbff', 300);
    shade(p, p.tall ? 'top' : 'left', '#0c252c', 0.75, 0.5);
    vignette(p, 0.5, '#06171c');
    grain(p, 0.08);
  },
};

const nightTrain: Poster = {
  title: {
    lines: ['Night Train', 'to Jaisalmer'],
    font: 'Bebas Neue',
    colour: '#ffe7c2',
    block: true,
    leading: 0.7,
    tracking: 0.02,
    tall: { y: 0.86, width: 0.8 },
    wide: { y: 0.26, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#120c2b', '#3a1d52', '#8f3b5e', '#e8825a']);
    stars(p, 220, 0.6);
    const moonX = p.w * (p.tall ? 0.5 : 0.68);
    const moonY = p.h * (p.tall ? 0.34 : 0.42);
    const size = p.u * (p.tall ? 30 : 27);
    glow(p, moonX, moonY, size * 2.6, '#ffb37a', 0.75);
    disc(p, moonX, moonY, size, ['#fff1cf', '#ffb27d']);
    layer(p, { globalAlpha: 0.12 }, () => {
      // Offsets and radii are fractions of the moon's radius. The farthest mark, at [0.4, -0.4]
      // with radius 0.12, reaches about 0.69 from the centre, so no mark spills over the edge.
      // Keep distance plus radius below 1 when adding one.
      for (const [dx, dy, r] of [[-0.3, -0.2, 0.25], [0.25, 0.1, 0.3], [-0.1, 0.4, 0.18], [0.4, -0.4, 0.12]] as const) disc(p, moonX + dx * size, moonY + dy * size, r * size, '#8d3a4c');
    });
    swell(p, 0.66, 0.08, ['#7d2f57', '#55224f'], 1.1, 0.1);
    const g = p.g;
    // Everything on the bridge is measured from rail: the piers hang 9 units below it and the
    // carriages stand above it. The two later swells are painted over this part of the picture, in
    // front of the bridge.
    const rail = p.h * 0.655;
    g.fillStyle = '#1a0d2c';
    g.fillRect(0, rail, p.w, p.u * 0.9);
    for (let x = p.u * 2; x < p.w; x += p.u * 9) g.fillRect(x, rail, p.u * 1, p.u * 9);
    const car = p.u * 22;
    // Carriages repeat every 22.9 units. Starting at -1 puts the first at -16.9 units, so the left
    // edge cuts through it and the train seems to come from outside the picture.
    for (let at = -1; at < 6; at += 1) {
      const x = at * (car + p.u * 0.9) + p.u * 6;
      g.fillStyle = '#150a26';
      g.beginPath();
      // The body ends 0.8 units above the rail. The wheels are centred 0.4 above it with a radius
      // of 0.85, so they overlap the underside and leave no gap.
      g.roundRect(x, rail - p.u * 7.2, car, p.u * 6.4, p.u * 0.9);
      g.fill();
      g.fillStyle = '#7a2547';
      g.fillRect(x, rail - p.u * 2.6, car, p.u * 0.5);
      // Inside this loop window is the counter and hides the browser global of that name. Seven
      // panes 2.85 units apart end at 20.4 of the carriage's 22 units; an eighth would run past
      // the end.
      for (let window = 0; window < 7; window += 1) {
        // Among the numbers 0 to 6 only 3 meets this test, so the middle pane of each carriage is
        // the dim one.
        g.fillStyle = window % 5 === 3 ? '#6d3a3a' : '#ffd07a';
        g.fillRect(x + p.u * (1.4 + window * 2.85), rail - p.u * 5.8, p.u * 1.9, p.u * 2.3);
      }
      for (const wheel of [3, 6, 16, 19]) disc(p, x + wheel * p.u, rail - p.u * 0.4, p.u * 0.85, '#0c0618');
    }
    layer(p, { globalAlpha: 0.5 }, () => glow(p, p.w * 0.5, rail - p.u * 4, p.w * 0.5, '#ff9a4a', 0.35));
    swell(p, 0.82, 0.11, ['#43194a', '#1a0d2c'], 0.9, 0.55);
    swell(p, 0.97, 0.13, ['#241036', '#0b0617'], 0.7, 0.2);
    shade(p, p.tall ? 'bottom' : 'left', '#0b0617', 0.6, 0.45);
    grain(p, 0.09);
  },
};

const saltRoad: Poster = {
  title: {
    lines: ['The', 'Salt Road'],
    font: 'League Gothic',
    colour: '#3b1520',
    block: false,
    leading: 0.5,
    tall: { y: 0.15, width: 0.8, lines: ['The Salt Road'] },
    wide: { lines: ['The Salt Road'], y: 0.2, width: 0.34 },
  },
  paint(p) {
    ground(p, ['#f6d9b5', '#f2b98f', '#e98368']);
    const sun = p.w * (p.tall ? 0.5 : 0.7);
    disc(p, sun, p.h * (p.tall ? 0.51 : 0.47), p.u * (p.tall ? 31 : 27), ['#e23f2f', '#f2764a']);
    layer(p, { globalAlpha: 0.5 }, () => smoke(p, '#f9dcbc', { scale: 2, flat: 8, from: 0.5, to: 0.75, top: 0.35, bottom: 0.7 }));
    // swell also hands back its crest as a function: give it a fraction of the width and it
    // returns a canvas y. The caravan uses it to stay on the dune whatever the curve does.
    const back = swell(p, 0.66, 0.07, ['#e8a488', '#f3d3b8'], 1.2, 0.7);
    for (let at = 0; at < 5; at += 1) {
      // Tall posters spread the five camels from 0.16 to 0.78 of the width, wide ones from 0.5 to
      // 0.84.
      const across = (p.tall ? 0.16 : 0.5) + at * (p.tall ? 0.155 : 0.085);
      const size = p.u * (p.tall ? 12 : 11);
      stamp(p, outlines.camel, across * p.w, back(across) + p.u * 0.8, size, '#4a1a26', 0, 1);
      // Camels 0, 2 and 4 get a walker 0.05 of the width to their right. The crest is read again
      // at that spot, because the slope there differs from the one under the camel.
      if (at % 2 === 0) person(p, (across + 0.05) * p.w, back(across + 0.05) + p.u * 0.6, size * 0.72, { fill: '#4a1a26', dress: 'coat', walking: true, facing: -1 });
    }
    swell(p, 0.8, 0.09, ['#fbe9d6', '#f0c3a4'], 0.9, 0.3);
    swell(p, 0.95, 0.13, ['#fffaf0', '#f6d7bb'], 0.7, 0.85);
    grain(p, 0.12);
  },
};

const paperBoats: Poster = {
  title: {
    lines: ['paper boats'],
    font: 'Josefin Sans',
    weight: 600,
    colour: '#ffffff',
    tall: { y: 0.14, width: 0.76 },
    wide: { y: 0.5, x: 0.07, width: 0.38, lines: ['paper', 'boats'], leading: 1 },
  },
  paint(p) {
    ground(p, ['#0f7c86', '#0a5a73', '#083d5c']);
    const x = p.w * (p.tall ? 0.52 : 0.7);
    const y = p.h * (p.tall ? 0.58 : 0.52);
    const g = p.g;
    // The fills are translucent and stacked, so the tone builds up towards the middle, where all
    // thirteen overlap. Even rings lighten and odd rings darken. Before the wobble, radii run from
    // 85.2 units for ring 13 down to 8.4 for ring 1.
    for (let ring = 13; ring > 0; ring -= 1) {
      g.fillStyle = ring % 2 === 0 ? '#ffffff14' : '#00283e18';
      g.beginPath();
      for (let step = 0; step <= 120; step += 1) {
        const turn = (step / 120) * Math.PI * 2;
        // The two sines move the edge by at most 3.5 percent, and their phase depends on the ring,
        // so neighbouring outlines are not copies. The multipliers 5 and 9 must stay whole
        // numbers, or the last point would miss the first and leave a notch.
        const reach = p.u * (ring * 6.4 + 2) * (1 + 0.02 * Math.sin(turn * 5 + ring) + 0.015 * Math.sin(turn * 9 - ring * 2));
        // No moveTo is needed: on an empty path the first lineTo only sets the starting point.
        g.lineTo(x + Math.cos(turn) * reach, y + Math.sin(turn) * reach * 0.92);
      }
      g.fill();
    }
    // Boat shapes are written for a size of 1 around the boat's own centre, and part multiplies
    // them up. The colours go left sail, right sail, left hull, right hull. Callers pass sheet
    // positions, so each boat relies on layer undoing the move and rotation of the one before.
    const boat = (atX: number, atY: number, size: number, turn: number, colours: [string, string, string, string]) => {
      const part = (points: [number, number][], colour: string) => {
        g.fillStyle = colour;
        g.beginPath();
        points.forEach(([px, py]) => g.lineTo(px * size, py * size));
        g.fill();
      };
      layer(p, {}, () => {
        g.translate(atX, atY);
        g.rotate(turn);
        // The blur is worked out from size because a canvas filter length ignores the current
        // transform. The shadow goes first so the paper covers its upper part.
        layer(p, { filter: `blur(${size * 0.07}px)`, globalAlpha: 0.55 }, () => part([[-0.8, 0.42], [0.95, 0.42], [0.6, 0.72], [-0.45, 0.72]], '#00202f'));
        part([[-0.42, 0], [0, -0.78], [0, 0.2]], colours[0]);
        part([[0.42, 0], [0, -0.78], [0, 0.2]], colours[1]);
        // The hull follows the sails so that it hides their lower tip, which reaches 0.2 while the
        // hull's edge at the middle is at 0.14.
        part([[-1, -0.16], [0, 0.14], [0, 0.5], [-0.56, 0.5]], colours[2]);
        part([[1, -0.16], [0, 0.14], [0, 0.5], [0.56, 0.5]], colours[3]);
      });
    };
    boat(x, y, p.u * 19, -0.08, ['#fff8e6', '#e9dcc2', '#fffdf6', '#d3c6ae']);
    boat(x - p.u * 27, y + p.u * 29, p.u * 7, 0.12, ['#ff8a5c', '#e0673a', '#ffa27c', '#d95f33']);
    boat(x + p.u * 25, y - p.u * 24, p.u * 5.4, -0.1, ['#ffd166', '#e8b23d', '#ffe08f', '#dba530']);
    boat(x + p.u * 29, y + p.u * 25, p.u * 4.4, 0.1, ['#ff5d73', '#d93a52', '#ff8595', '#cf3149']);
    flakes(p, ['#ffffff'], 26, 0.2);
    vignette(p, 0.4, '#02273c');
    grain(p, 0.08);
  },
};

const blueDoors: Poster = {
  title: {
    lines: ['A House with', 'Blue Doors'],
    font: 'DM Serif Display',
    colour: '#1f3f77',
    leading: 0.9,
    tall: { y: 0.14, width: 0.78 },
    wide: { y: 0.46, x: 0.06, width: 0.38 },
  },
  paint(p) {
    ground(p, ['#fbe9cf', '#f6d3a8']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const floor = p.h * 0.88;
    // Here tall and wide are the doorway's height and width in canvas units, while p.tall is the
    // flag for the poster's format.
    const tall = p.h * (p.tall ? 0.56 : 0.74);
    const wide = tall * (p.tall ? 0.62 : 0.56);
    g.fillStyle = '#e9b98a';
    g.fillRect(0, floor, p.w, p.h);
    for (let stair = 0; stair < 3; stair += 1) {
      g.fillStyle = ['#f9dfbd', '#f2cda1', '#dba877'][stair]!;
      // Steps are 2.6 units high but set 2.4 apart, so each overlaps the one above by 0.2 and no
      // seam shows. Each is 0.1 of the door's width wider on both sides.
      g.fillRect(x - wide * (0.62 + stair * 0.1), floor + stair * p.u * 2.4, wide * (1.24 + stair * 0.2), p.u * 2.6);
    }
    layer(p, { globalAlpha: 0.35, filter: `blur(${p.u * 0.8}px)` }, () => {
      arch(p, x + p.u * 3, floor + p.u, wide * 1.16, tall * 1.1);
      g.fillStyle = '#a0643f';
      g.fill();
    });
    // arch only lays down a path, which the caller then fills or clips. The arches run from
    // largest to smallest, each leaving a border of the one before. Height grows at 0.7 of the
    // rate of width: 1.2 gives 1.14 times the height. The last, dark one is the backing seen
    // around and between the doors.
    for (const [grow, colour] of [[1.2, '#fff6e6'], [1.1, '#e77f5b'], [1, '#173566']] as const) {
      arch(p, x, floor, wide * grow, tall * (1 + (grow - 1) * 0.7));
      g.fillStyle = colour;
      g.fill();
    }
    layer(p, {}, () => {
      arch(p, x, floor, wide * 0.97, tall * 0.985);
      // The leaves are plain rectangles, and this clip gives them their curved top. It is slightly
      // smaller than the dark arch, which leaves a thin rim. The clip must end with this layer,
      // since the blossoms are painted outside the doorway.
      g.clip();
      for (const side of [-1, 1]) {
        g.fillStyle = side < 0 ? '#2f6fc4' : '#2459a6';
        g.fillRect(x + (side < 0 ? -wide / 2 : p.u * 0.25), floor - tall, wide / 2 - p.u * 0.25, tall);
        for (let panel = 0; panel < 4; panel += 1) {
          const left = x + (side < 0 ? -wide * 0.43 : wide * 0.09);
          // Panels stack upwards from the floor: the first spans 0.04 to 0.2 of the door's height
          // and the fourth 0.64 to 0.8, with gaps of 0.04.
          const top = floor - tall * (0.2 + panel * 0.2);
          g.fillStyle = side < 0 ? '#225aa8' : '#1b478a';
          g.fillRect(left, top, wide * 0.34, tall * 0.16);
          g.fillStyle = side < 0 ? '#4b8ce0' : '#3a76c6';
          g.fillRect(left, top, wide * 0.34, p.u * 0.5);
        }
        disc(p, x + side * wide * 0.05, floor - tall * 0.42, p.u * 0.9, '#f4c95d');
      }
    });
    const leaves = (fromX: number, fromY: number, count: number, reach: number) => {
      for (let at = 0; at < count; at += 1) {
        const turn = p.random() * Math.PI * 2;
        // A power of 0.5 would spread the leaves evenly over the disc; 0.6 gathers them slightly
        // towards the centre. A draw of 0.5 lands at about 0.66 of reach.
        const far = p.random() ** 0.6 * reach;
        const colour = ['#e0337a', '#f0609a', '#c21f63', '#3d7a4b', '#2f6140'][Math.floor(p.random() * 5)]!;
        g.fillStyle = colour;
        g.beginPath();
        g.ellipse(fromX + Math.cos(turn) * far, fromY + Math.sin(turn) * far * 0.7, p.u * 1.1, p.u * 0.75, p.random() * 3, 0, Math.PI * 2);
        g.fill();
      }
    };
    leaves(x + wide * 0.66, floor - tall * 0.98, 420, p.u * (p.tall ? 20 : 17));
    leaves(x + wide * 0.8, floor - tall * 0.7, 200, p.u * 9);
    leaves(x - wide * 0.72, floor - p.u * 3, 90, p.u * 7);
    layer(p, { globalCompositeOperation: 'multiply', globalAlpha: 0.28 }, () => {
      g.fillStyle = '#b0703f';
      g.beginPath();
      g.moveTo(0, 0);
      g.lineTo(p.w * 0.3, 0);
      g.lineTo(0, p.h * 0.4);
      g.fill();
    });
    grain(p, 0.12);
  },
};

const ashesOfTheOrchard: Poster = {
  title: {
    lines: ['Ashes of', 'the Orchard'],
    font: 'Cinzel',
    weight: 600,
    colour: '#ffe9d2',
    leading: 1.3,
    tall: { y: 0.87, width: 0.8 },
    wide: { y: 0.5, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#26080c', '#7c1b17', '#e2562a', '#ffb45c']);
    const x = p.w * (p.tall ? 0.5 : 0.73);
    glow(p, x, p.h * 0.62, p.u * 58, '#ffd27a', 0.8);
    smoke(p, '#1c0608', { scale: 2.2, flat: 1.5, swirl: 1.2, from: 0.42, to: 0.8, strength: 0.75, bottom: 0.75 });
    const line = ridge(p, { base: 0.76, height: 0.04, fill: ['#2b0a0c', '#120406'], peaks: 1.5, rough: 5 });
    // line takes a fraction of the width, hence the division. The big tree reads the ground at its
    // own x, while the four small ones share the height at the centre and are set 2 units lower.
    tree(p, x, line(x / p.w) + p.u, p.u * (p.tall ? 62 : 56), '#120406', ['#ff8a3a', '#ffb45c', '#c93a1e', '#5a1410'], 10);
    for (const [dx, size] of [[-36, 12], [-27, 14], [28, 13], [38, 10]] as const) tree(p, x + dx * p.u, line(0.5) + p.u * 2, p.u * size, '#1d0709', undefined, 7);
    person(p, x - p.u * 11, line(0.4) + p.u * 1.6, p.u * 9, { fill: '#0c0304', dress: 'coat', hat: true });
    // Grass follows the same ridge function and comes after the trees and the figure, so it can
    // cover where they meet the ground.
    grass(p, line, 2.2, '#120406', 340);
    flakes(p, ['#ffcf8a', '#ff7a3a', '#fff1d0'], 130, 0.22);
    birds(p, x + p.u * 15, p.h * 0.2, 12, 4, '#160507', 14);
    shade(p, p.tall ? 'bottom' : 'left', '#120406', 0.8, 0.42);
    grain(p, 0.1);
  },
};

const blueHour: Poster = {
  title: {
    lines: ['Blue Hour'],
    font: 'Italiana',
    colour: '#ffe8cf',
    tracking: 0.02,
    tall: { y: 0.13, width: 0.76 },
    wide: { y: 0.3, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#0c1747', '#27408b', '#7d6fb4', '#f0a59a']);
    stars(p, 90, 0.35);
    smoke(p, '#ffc0a8', { scale: 2, flat: 7, from: 0.48, to: 0.75, strength: 0.6, top: 0.35, bottom: 0.72 });
    ridge(p, { base: 0.63, height: 0.05, fill: ['#4e4a90', '#6a5fa3'], peaks: 2, rough: 3 });
    const x = p.w * (p.tall ? 0.5 : 0.67);
    reflect(p, 0.62, '#13205a', 0.3);
    const g = p.g;
    const floor = p.h * 0.84;
    // This one fill serves the platform, railing, posts and lamp post below. A call that changed
    // fillStyle between them would recolour the rest.
    g.fillStyle = ramp(p, ['#0c1440', '#060a24'], floor, p.h);
    g.fillRect(0, floor, p.w, p.h);
    g.fillRect(0, floor - p.u * 4.4, p.w, p.u * 0.5);
    for (let post = 0; post < p.w; post += p.u * 6) g.fillRect(post, floor - p.u * 4.4, p.u * 0.5, p.u * 5);
    // The lamp's arm reaches 3 units left from the post, and both the glow and the bulb are
    // centred at its end. The couple is painted after the light, so they stand dark against it.
    const lamp = x + p.u * 15;
    g.fillRect(lamp - p.u * 0.35, floor - p.u * 38, p.u * 0.7, p.u * 38);
    g.fillRect(lamp - p.u * 3, floor - p.u * 38, p.u * 3, p.u * 0.5);
    glow(p, lamp - p.u * 3, floor - p.u * 37, p.u * 40, '#ffc77a', 0.95);
    disc(p, lamp - p.u * 3, floor - p.u * 37, p.u * 1.3, '#fff0cd');
    person(p, x - p.u * 3.4, floor + p.u * 5, p.u * 28, { fill: '#060a24', dress: 'suit' });
    person(p, x + p.u * 4.2, floor + p.u * 5, p.u * 26, { fill: '#060a24', dress: 'sari', facing: -1 });
    vignette(p, 0.4, '#050a2a');
    grain(p, 0.09);
  },
};

const lastPage: Poster = {
  title: {
    lines: ['आख़िरी', 'पन्ना'],
    font: 'Baloo 2',
    weight: 700,
    colour: '#fff5e3',
    leading: 1.6,
    tall: { y: 0.82, width: 0.5, height: 0.24 },
    wide: { y: 0.5, width: 0.3 },
  },
  paint(p) {
    ground(p, ['#1c1b45', '#5a2d6b', '#d3576a', '#ffb36b']);
    const x = p.w * (p.tall ? 0.5 : 0.7);
    const y = p.h * (p.tall ? 0.62 : 0.8);
    glow(p, x, y - p.u * 8, p.u * 55, '#ffe2a8', 0.9);
    const g = p.g;
    for (let at = 0; at < 46; at += 1) {
      // part runs from 0 at the book to about 0.98 for the last bird. As it grows, birds rise,
      // circle wider, shrink and change colour: the first 17 are near white, the next 16 tan and
      // the last 13 dark.
      const part = at / 46;
      const turn = part * 9 + p.random();
      const reach = p.u * (2 + part * 26) * (0.5 + p.random() * 0.7);
      const size = p.u * (9 - part * 5.5) * (0.6 + p.random() * 0.5);
      // bind evaluates its arguments at once, so the random height is drawn here, before the tilt
      // and the left or right facing on the next line. Each bird uses six draws in this order.
      const fly = stamp.bind(null, p, outlines.bird, x + Math.cos(turn) * reach, y - p.u * 9 - part * p.u * (p.tall ? 62 : 62) + p.random() * p.u * 8, size);
      fly(part < 0.35 ? '#fffaf0' : part < 0.7 ? '#fbe0c0' : '#5a3450', (p.random() - 0.5) * 0.8, p.random() < 0.5 ? 1 : -1);
    }
    for (const side of [-1, 1]) {
      // The lowest page goes first and the white top page last. Each deeper page has its outer
      // edge 0.8 units lower, so a strip of it stays visible, while all of them meet at the spine.
      // side mirrors the same curve for the other half.
      for (let sheet = 5; sheet >= 0; sheet -= 1) {
        g.fillStyle = sheet === 0 ? '#fffaf0' : sheet % 2 ? '#e4c9a8' : '#f7e6cd';
        g.beginPath();
        g.moveTo(x, y);
        g.bezierCurveTo(x + side * p.u * 7, y - p.u * (7 - sheet * 0.5), x + side * p.u * 16, y - p.u * (6 - sheet * 0.7), x + side * p.u * 25, y - p.u * (1.2 - sheet * 0.8));
        g.lineTo(x + side * p.u * 25, y + p.u * (1.4 + sheet * 0.8));
        g.bezierCurveTo(x + side * p.u * 16, y - p.u * (3.4 - sheet * 0.7), x + side * p.u * 7, y - p.u * (4 - sheet * 0.5), x, y + p.u * 3.4);
        g.fill();
      }
    }
    shade(p, p.tall ? 'bottom' : 'left', '#2b1b33', 0.85, 0.45);
    grain(p, 0.1);
  },
};

const kiteSeason: Poster = {
  title: {
    lines: ['Kite Season'],
    font: 'Yellowtail',
    colour: '#fff6dd',
    turn: -0.06,
    shadow: '#7b204066',
    tall: { y: 0.44, width: 0.82 },
    wide: { y: 0.42, width: 0.44 },
  },
  paint(p) {
    ground(p, ['#1c8fb0', '#6cc3bf', '#ffd98e', '#ff9e6b']);
    smoke(p, '#fff3da', { scale: 2.2, flat: 3, from: 0.5, to: 0.8, strength: 0.75, bottom: 0.7 });
    const g = p.g;
    // tail is how far sideways the string ends from the kite, negative meaning left, and every
    // string ends at 0.9 of the height. It is drawn in sheet coordinates, so it needs a layer of
    // its own, apart from the kite's move, rotation and scale. The kite then covers the string's
    // upper end.
    const fly = (x: number, y: number, size: number, colours: [string, string], turn: number, tail: number) => {
      layer(p, { strokeStyle: '#3b2a4466', lineWidth: p.u * 0.12 }, () => {
        g.beginPath();
        g.moveTo(x, y);
        g.quadraticCurveTo(x + tail * 0.5, y + p.h * 0.35, x + tail, p.h * 0.9);
        g.stroke();
      });
      layer(p, {}, () => {
        g.translate(x, y);
        g.rotate(turn);
        g.scale(size, size);
        for (const [points, colour] of [['M0 -1 L.8 0 L0 1 Z', colours[0]], ['M0 -1 L-.8 0 L0 1 Z', colours[1]], ['M0 1 L.28 1.4 L-.28 1.4Z', colours[0]], ['M0 -.45 L.36 0 L0 .45 L-.36 0Z', '#ffffffcc']] as const) {
          g.fillStyle = colour;
          g.fill(new Path2D(points));
        }
      });
    };
    fly(p.w * (p.tall ? 0.66 : 0.74), p.h * 0.22, p.u * 11, ['#e63b4f', '#ff7a59'], 0.5, -p.u * 20);
    fly(p.w * (p.tall ? 0.25 : 0.53), p.h * 0.16, p.u * 6.5, ['#ffffff', '#ffd23f'], -0.3, p.u * 18);
    fly(p.w * (p.tall ? 0.84 : 0.92), p.h * (p.tall ? 0.5 : 0.42), p.u * 5.5, ['#6a2c91', '#b05bd0'], 0.25, -p.u * 8);
    fly(p.w * (p.tall ? 0.14 : 0.6), p.h * 0.56, p.u * 3.6, ['#0c7c59', '#3ac28f'], 0.3, p.u * 12);
    fly(p.w * (p.tall ? 0.45 : 0.4), p.h * 0.07, p.u * 2.6, ['#e63b4f', '#ffffff'], 0.8, p.u * 9);
    // The skylines run from back to front, each darker, lower and with its base farther down. They
    // come after the kites so that rooftops cover the strings' lower ends.
    skyline(p, { base: 0.9, low: 0.06, high: 0.2, fill: ['#d9735f', '#e89a72'], wide: 9, domes: true });
    skyline(p, { base: 0.95, low: 0.05, high: 0.17, fill: ['#8f3b52', '#a34c55'], wide: 11, domes: true, windows: ['#ffd98e'], lit: 0.16 });
    skyline(p, { base: 1.02, low: 0.04, high: 0.13, fill: ['#43203f', '#2f1733'], wide: 14, windows: ['#ffcf7a'], lit: 0.12 });
    person(p, p.w * (p.tall ? 0.32 : 0.7), p.h * 0.915, p.u * 10, { fill: '#2f1733', dress: 'child' });
    person(p, p.w * (p.tall ? 0.4 : 0.745), p.h * 0.915, p.u * 8.5, { fill: '#2f1733', dress: 'child', facing: -1 });
    grain(p, 0.1);
  },
};

const halfAMango: Poster = {
  title: {
    lines: ['half a', 'mango'],
    font: 'Shrikhand',
    colour: '#d42d4b',
    leading: 0.9,
    tall: { y: 0.17, width: 0.8 },
    wide: { y: 0.5, width: 0.4 },
  },
  paint(p) {
    ground(p, ['#ffd9d0', '#ffc1b8']);
    const g = p.g;
    const x = p.w * (p.tall ? 0.5 : 0.72);
    const y = p.h * (p.tall ? 0.63 : 0.52);
    const size = p.u * (p.tall ? 34 : 29);
    disc(p, x, y, size * 1.12, '#fff3ea');
    disc(p, x, y, size * 1.02, '#ffb199');
    // One outline in units of size serves the shadow, skin, flesh and clip, so a change to it
    // reshapes all four together.
    const half = 'M-.75 .1 C-.8 -.5 -.25 -.82 .2 -.74 C.7 -.66 .86 -.2 .72 .22 C.55 .7 .05 .86 -.32 .7 C-.6 .58 -.73 .36 -.75 .1Z';
    layer(p, { filter: `blur(${p.u * 1.4}px)`, globalAlpha: 0.4 }, () => {
      g.translate(x + p.u * 3, y + p.u * 4);
      g.scale(size, size);
      g.fillStyle = '#8c2b2b';
      g.fill(new Path2D(half));
    });
    layer(p, {}, () => {
      g.translate(x, y);
      g.rotate(-0.25);
      g.scale(size, size);
      // The gradient's points are in the fruit's own coordinates, because canvas gradients follow
      // the transform in force when they are painted. They would need other numbers without the
      // scale above.
      const skin = g.createLinearGradient(-0.8, -0.6, 0.7, 0.7);
      skin.addColorStop(0, '#3fa34d');
      skin.addColorStop(0.35, '#ffb703');
      skin.addColorStop(1, '#e63946');
      g.fillStyle = skin;
      g.fill(new Path2D(half));
      // This multiplies the earlier scale, so the flesh is 0.92 of the fruit and the skin shows as
      // a rim around it. The clip and fibres below are shrunk with it, line width included: 0.022
      // comes out near 0.69 units on a tall poster.
      g.scale(0.92, 0.92);
      const flesh = g.createRadialGradient(-0.05, -0.05, 0.05, 0, 0, 0.85);
      flesh.addColorStop(0, '#ffdf6b');
      flesh.addColorStop(1, '#ff9f1c');
      g.fillStyle = flesh;
      g.fill(new Path2D(half));
      g.clip(new Path2D(half));
      g.strokeStyle = '#fff0b055';
      g.lineWidth = 0.022;
      for (let line = -8; line <= 8; line += 1) {
        g.beginPath();
        g.moveTo(line * 0.16 - 0.6, -1);
        g.lineTo(line * 0.16 + 0.5, 1);
        g.moveTo(-1, line * 0.16 - 0.35);
        g.lineTo(1, line * 0.16 + 0.1);
        g.stroke();
      }
      g.strokeStyle = '#e0851455';
      // The darker strokes repeat the steep fibres moved 0.02 to the right, about one line width,
      // so each lies beside its light partner and not on top of it.
      for (let line = -8; line <= 8; line += 1) {
        g.beginPath();
        g.moveTo(line * 0.16 - 0.58, -1);
        g.lineTo(line * 0.16 + 0.52, 1);
        g.stroke();
      }
    });
    layer(p, {}, () => {
      g.translate(x + size * 0.02, y - size * 0.86);
      g.rotate(0.35);
      g.fillStyle = '#2f8f4e';
      g.fill(new Path2D(`M0 0 C${size * 0.12} ${-size * 0.34} ${size * 0.5} ${-size * 0.42} ${size * 0.72} ${-size * 0.22} C${size * 0.5} ${-size * 0.02} ${size * 0.2} ${size * 0.04} 0 0Z`));
    });
    grain(p, 0.12);
  },
};

const afterTheRain: Poster = {
  title: {
    lines: ['बारिश', 'के बाद'],
    font: 'Khand',
    weight: 600,
    colour: '#fffbe9',
    leading: 1.2,
    tall: { y: 0.2, width: 0.52, height: 0.26 },
    wide: { y: 0.46, width: 0.32 },
  },
  paint(p) {
    ground(p, ['#1b4d4a', '#3f8f78', '#b8d49a', '#ffe3a0']);
    const x = p.w * (p.tall ? 0.56 : 0.7);
    glow(p, x, p.h * 0.5, p.u * 60, '#fff3bf', 0.85);
    shafts(p, x, p.h * 0.4, 0.05, 0.45, 7, '#fff6cf', 0.35);
    smoke(p, '#123a3a', { scale: 2.2, flat: 3.5, from: 0.45, to: 0.75, strength: 0.8, bottom: 0.42 });
    ridge(p, { base: 0.66, height: 0.13, fill: ['#5f9f80', '#a9cf98'], peaks: 2 });
    ridge(p, { base: 0.7, height: 0.08, fill: ['#2f7562', '#5a9a76'], peaks: 3 });
    // Palms, figures and the start of the reflection share the height 0.73, so they need to move
    // together. The reflection comes after them so that they are already on the sheet.
    for (const [dx, size, lean] of [[-44, 34, 0.12], [-36, 46, -0.08], [34, 42, -0.14], [42, 30, 0.1]] as const) palm(p, x + dx * p.u, p.h * 0.73, size * p.u, '#0e3a35', lean);
    person(p, x - p.u * 2, p.h * 0.73, p.u * 13, { fill: '#0c302e', dress: 'child', walking: true });
    person(p, x + p.u * 6, p.h * 0.73, p.u * 17, { fill: '#0c302e', dress: 'sari', facing: -1 });
    reflect(p, 0.73, '#0f3f3c', 0.3, 0.7);
    flakes(p, ['#ffffff'], 36, 0.16, 0.7);
    vignette(p, 0.4, '#06201f');
    grain(p, 0.09);
  },
};

/**
 * The keys follow the titles, not the constants: lastPage and afterTheRain are listed under their
 * Hindi titles in Latin letters. Because the type accepts any string as a key, a misspelt name is
 * not reported as an error and finds nothing at run time.
 */
export const drama: Record<string, Poster> = {
  'the-keeper-of-pamban': keeperOfPamban,
  'monsoon-letters': monsoonLetters,
  'night-train-to-jaisalmer': nightTrain,
  'the-salt-road': saltRoad,
  'paper-boats': paperBoats,
  'a-house-with-blue-doors': blueDoors,
  'ashes-of-the-orchard': ashesOfTheOrchard,
  'blue-hour': blueHour,
  'aakhri-panna': lastPage,
  'kite-season': kiteSeason,
  'half-a-mango': halfAMango,
  'baarish-ke-baad': afterTheRain,
};
