/*
 * Draws the round-picture subjects of the catalogue, either a face put together from a `Look` or a
 * plain sign for a maker of clips. `drawPerson` looks a name up in `looks` first and falls back to
 * `signs`, and `peopleNames` joins the keys of both for the code that lists the pictures. A face
 * is built back to front from path strings that share one coordinate system, with 0, 0 in the
 * middle of the face and y growing downwards. Later shapes cover earlier ones, so the order of the
 * calls in `portrait` is part of the drawing.
 */
import { disc, grain, ground } from './light';
import { layer, makeSheet, type Sheet } from './sheet';

/**
 * A style is drawn from up to three sources: a shape in `backHair`, a shape in `frontHair`, and
 * discs placed in `portrait`. A new style needs at least one of them to show, and 'bald'
 * deliberately matches none.
 */
type Hair = 'bun' | 'long' | 'bob' | 'curls' | 'crop' | 'parted' | 'wave' | 'bald' | 'braid' | 'turban' | 'scarf' | 'afro' | 'topknot';

interface Look {
  wall: [string, string];
  skin: string;
  hair: Hair;
  /**
   * For 'scarf' and 'turban' this is the colour of the cloth, as these are drawn by the same code
   * as hair.
   */
  hairColour: string;
  cloth: string;
  collar?: string;
  /**
   * Each of the three values also gets the shape on the upper lip, and 'moustache' gets nothing
   * else.
   */
  beard?: 'full' | 'moustache' | 'stubble';
  /**
   * Falls back to `hairColour`, so a bearded face under a turban has to set it or the beard takes
   * the colour of the cloth. It must have the form #rrggbb, because stubble appends two digits of
   * opacity to it.
   */
  beardColour?: string;
  glasses?: string;
  earrings?: string;
  bindi?: boolean;
  /**
   * Greys the brows and adds creases by the eyes and mouth. The hair stays as `hairColour` says,
   * so grey hair has to be given there.
   */
  old?: boolean;
  /**
   * Draws the whole figure a little smaller and lower in the frame, with the same shapes.
   */
  young?: boolean;
}

/**
 * Hair that falls behind the neck and shoulders, painted before the body so that cloth, neck and
 * face cover its middle. Styles without an entry have nothing hanging behind them.
 */
const backHair: Partial<Record<Hair, string>> = {
  long: 'M-46 -20 C-52 -74 52 -74 46 -20 C46 10 54 40 50 66 L-50 66 C-54 40 -46 10 -46 -20Z',
  bob: 'M-47 -18 C-52 -74 52 -74 47 -18 C48 4 48 22 42 32 L-42 32 C-48 22 -48 4 -47 -18Z',
  wave: 'M-46 -18 C-54 -76 54 -76 46 -18 C56 2 44 16 54 36 C48 50 36 44 34 30 L-34 30 C-36 44 -48 50 -54 36 C-44 16 -56 2 -46 -18Z',
  braid: 'M-44 -18 C-50 -72 50 -72 44 -18 C46 0 44 10 40 18 L-40 18 C-44 10 -46 0 -44 -18Z',
  scarf: 'M-52 -14 C-58 -84 58 -84 52 -14 C56 20 60 44 70 70 L-70 70 C-60 44 -56 20 -52 -14Z',
};

/**
 * Hair over the forehead, painted after the face. The lower edge of each path is the hairline, so
 * it must stay above the brows at about y -17 wherever they should be seen. The scarf runs down
 * both sides to y 52 and so frames the whole face.
 */
const frontHair: Partial<Record<Hair, string>> = {
  bun: 'M-39 -8 C-44 -77 44 -77 39 -8 C36 -28 20 -42 0 -44 C-20 -42 -36 -28 -39 -8Z',
  long: 'M-39 0 C-46 -77 46 -77 39 0 C38 -24 14 -30 6 -46 C-4 -30 -34 -26 -39 0Z',
  bob: 'M-40 -4 C-46 -77 46 -77 40 -4 L37 -22 C10 -20 -20 -22 -37 -22Z',
  wave: 'M-39 -2 C-46 -77 46 -77 39 -2 C38 -26 4 -20 -14 -42 C-18 -28 -36 -22 -39 -2Z',
  crop: 'M-39 -8 C-46 -77 46 -77 39 -8 L36 -24 C24 -34 -24 -34 -36 -24Z',
  parted: 'M-39 -6 C-48 -77 -14 -70 8 -77 C38 -77 46 -40 39 -6 L36 -24 C20 -26 -2 -34 -12 -44 C-20 -34 -34 -28 -36 -22Z',
  braid: 'M-39 -4 C-44 -77 44 -77 39 -4 C34 -28 14 -36 0 -46 C-14 -36 -34 -28 -39 -4Z',
  topknot: 'M-39 -10 C-44 -77 44 -77 39 -10 C34 -34 18 -44 0 -44 C-18 -44 -34 -34 -39 -10Z',
  scarf: 'M-44 10 C-54 -82 54 -82 44 10 C44 30 30 46 22 52 C42 26 40 -38 0 -40 C-40 -38 -42 26 -22 52 C-30 46 -44 30 -44 10Z',
  turban: 'M-46 -20 C-58 -56 -30 -86 4 -82 C38 -84 58 -56 46 -20 C30 -36 12 -42 0 -46 C-12 -42 -30 -36 -46 -20Z',
};

/**
 * Paints the wall and a pale disc in sheet pixels, then moves to face coordinates for everything
 * else. On a sheet 560 wide one face unit is 560 / 184, about 3 pixels, so the head, which spans
 * 76 by 100 units, comes out at roughly 231 by 304.
 */
function portrait(p: Sheet, look: Look): void {
  const { g } = p;
  const { skin, hair, hairColour, cloth, beardColour = hairColour } = look;
  ground(p, look.wall);
  disc(p, p.w * 0.5, p.h * 0.47, p.w * 0.4, '#ffffff1c');
  layer(p, { lineCap: 'round', lineJoin: 'round' }, () => {
    g.translate(p.w / 2, p.h * (look.young ? 0.53 : 0.5));
    const size = p.w / (look.young ? 196 : 184);
    g.scale(size, size);
    const fill = (colour: string, path: string) => {
      g.fillStyle = colour;
      g.fill(new Path2D(path));
    };
    // Leaves its colour and width set on the context, and the rims of the glasses further down
    // rely on that.
    const line = (colour: string, width: number, path: string) => {
      g.strokeStyle = colour;
      g.lineWidth = width;
      g.stroke(new Path2D(path));
    };
    // These discs go in before the head, which then hides their lower part: the bun reaches from y
    // -83 to -49, while the head begins at -54.
    if (hair === 'bun') disc(p, 0, -66, 17, hairColour);
    if (hair === 'topknot') disc(p, 0, -62, 11, hairColour);
    if (hair === 'afro') disc(p, 0, -26, 60, hairColour);
    if (backHair[hair]) fill(hairColour, backHair[hair]);
    fill(cloth, 'M-92 110 C-92 74 -62 62 -24 56 L24 56 C62 62 92 74 92 110Z');
    // Darkens only the right half of the clothes. The face gets a similar shadow on its right, so
    // the light seems to come from the left in each portrait.
    fill('#00000016', 'M0 56 L24 56 C62 62 92 74 92 110 L0 110Z');
    fill(skin, 'M-16 30 L16 30 L18 58 C10 72 -10 72 -18 58Z');
    fill('#00000022', 'M-16 38 C-6 50 10 50 16 38 L17 50 C8 58 -8 58 -17 50Z');
    if (look.collar) fill(look.collar, 'M-24 55 L-8 66 L0 84 L8 66 L24 55 L32 60 L0 100 L-32 60Z');
    // Ears come before the head, so that only their outer part stands out at the sides. A scarf
    // covers them, hence the empty list.
    for (const side of hair === 'scarf' ? [] : [-1, 1]) {
      g.fillStyle = skin;
      g.beginPath();
      g.ellipse(side * 39, 2, 7, 10, 0, 0, Math.PI * 2);
      g.fill();
    }
    fill(skin, 'M-38 -12 C-38 -46 -20 -54 0 -54 C20 -54 38 -46 38 -12 C38 22 20 46 0 46 C-20 46 -38 22 -38 -12Z');
    fill('#00000012', 'M6 -54 C24 -52 38 -44 38 -12 C38 22 20 46 2 46 C14 30 22 10 18 -14 C16 -34 12 -46 6 -54Z');
    if (look.beard === 'full') fill(beardColour, 'M-38 -4 C-39 30 -22 54 0 54 C22 54 39 30 38 -4 C34 10 24 14 14 13 C6 9 -6 9 -14 13 C-24 14 -34 10 -38 -4Z');
    // The appended 55 is the opacity in hexadecimal, 85 of 255, so a third of the beard colour
    // lies over the skin.
    if (look.beard === 'stubble') fill(`${beardColour}55`, 'M-38 -2 C-38 28 -20 47 0 47 C20 47 38 28 38 -2 C34 10 22 14 13 13 C6 10 -6 10 -13 13 C-22 14 -34 10 -38 -2Z');
    fill('#c4525acc', 'M-11 23 C-5 20 0 22 0 22 C0 22 5 20 11 23 C6 30 -6 30 -11 23Z');
    // Comes after the lips because it overlaps their upper edge.
    if (look.beard) fill(beardColour, 'M-15 19 C-10 11 -3 12 0 15 C3 12 10 11 15 19 C8 18 -8 18 -15 19Z');
    line('#00000038', 2.4, 'M1 -6 C4 2 6 7 1 9');
    // Both halves of the face come from one set of numbers, mirrored by `side`. The glint in the
    // eye is the exception: it is shifted by +1.3 on both sides, as a single light would do it,
    // and mirroring it would make the eyes look crossed.
    for (const side of [-1, 1]) {
      g.fillStyle = '#ffffff';
      g.beginPath();
      g.ellipse(side * 16, -6, 6.4, 4.4, 0, 0, Math.PI * 2);
      g.fill();
      disc(p, side * 16, -6, 3.9, '#20151a');
      disc(p, side * 16 + 1.3, -7.4, 1.1, '#ffffff');
      line(look.old ? '#d9d2cc' : '#2a1a1c', look.beard ? 4 : 3, `M${side * 9} -17 Q${side * 17} -22 ${side * 25} -16`);
      line('#2a1a1c', 1.8, `M${side * 9} -9 Q${side * 16} -13 ${side * 23} -8`);
      // The lower-case path commands are relative, so only the starting points and the sideways
      // steps need `side`.
      if (look.old) line('#00000024', 1.6, `M${side * 26} -2 l${side * 5} 2 M${side * 13} 16 q${side * 5} 5 ${side * 3} 11`);
      if (look.earrings) disc(p, side * 40, 15, 4, look.earrings);
      g.fillStyle = '#e0605a22';
      g.beginPath();
      g.ellipse(side * 22, 9, 8, 5, 0, 0, Math.PI * 2);
      g.fill();
    }
    // Has to follow the face and brows, since it forms the hairline on top of them.
    if (frontHair[hair]) fill(hairColour, frontHair[hair]);
    if (hair === 'curls' || hair === 'afro') {
      for (let curl = 0; curl < 13; curl += 1) {
        // Spreads 13 discs over the upper half circle, from just past the left end to just before
        // the right one. Angles between one and two times pi have a negative sine, which is
        // upwards here: curl 6 has the angle 1.5 pi and sits at 0, -54, the top of the head.
        const turn = Math.PI * (1.02 + (curl / 12) * 0.96);
        disc(p, Math.cos(turn) * 38, -16 + Math.sin(turn) * 38, hair === 'afro' ? 10 : 13, hairColour);
      }
    }
    if (hair === 'turban') {
      line('#00000022', 3, 'M-44 -26 C-20 -66 10 -70 36 -56 M-38 -48 C-14 -74 20 -78 42 -42 M0 -46 C-16 -58 -26 -66 -24 -74');
    }
    // The plait hangs over the shoulder in front of the clothes. Its five discs are 12 units apart
    // and shrink from radius 9 to 6.2, so neighbours still overlap and no gap shows.
    if (hair === 'braid') for (let knot = 0; knot < 5; knot += 1) disc(p, 40 + Math.sin(knot) * 2, 28 + knot * 12, 9 - knot * 0.7, hairColour);
    if (look.bindi) disc(p, 0, -24, 3, '#c4153f');
    if (look.glasses) {
      // Bridge and side pieces. This call must stay ahead of the loop, whose `stroke` draws the
      // rims with the colour and width set here.
      line(look.glasses, 3, 'M-5 -6 L5 -6 M-28 -8 L-38 -10 M28 -8 L38 -10');
      for (const side of [-1, 1]) {
        g.beginPath();
        g.arc(side * 16.5, -5, 12, 0, Math.PI * 2);
        g.fillStyle = '#ffffff2a';
        g.fill();
        g.stroke();
      }
    }
  });
  // Grain goes on last and outside the scaled layer, so that it covers wall and figure alike.
  grain(p, 0.1);
}

const looks: Record<string, Look> = {
  'anaya-rathorne': { wall: ['#2a6f78', '#184a56'], skin: '#c98a5e', hair: 'wave', hairColour: '#24161a', cloth: '#f2c14e', earrings: '#ffe08a' },
  'ishaan-verrick': { wall: ['#5b4a78', '#382c54'], skin: '#a8683f', hair: 'parted', hairColour: '#1a1216', cloth: '#27364d', collar: '#e9e2d6', beard: 'stubble' },
  'noor-falaki': { wall: ['#e08a5c', '#c05f41'], skin: '#e0aa80', hair: 'scarf', hairColour: '#1f5f6b', cloth: '#1f5f6b' },
  'kabir-ennoor': { wall: ['#f0b84c', '#d98c2e'], skin: '#8f5836', hair: 'crop', hairColour: '#140e10', cloth: '#b3364a', beard: 'full' },
  'rukmini-dassar': { wall: ['#9c3a52', '#6b2340'], skin: '#b57a50', hair: 'bun', hairColour: '#d9d4d2', cloth: '#e9a23b', bindi: true, earrings: '#ffe08a', old: true, glasses: '#3a1c24' },
  'dev-marwen': { wall: ['#3f7d5a', '#265a45'], skin: '#c08458', hair: 'curls', hairColour: '#2a1810', cloth: '#f1e4cd', collar: '#c9a77c' },
  'mira-solanke': { wall: ['#f2a1a0', '#d9707a'], skin: '#a96a42', hair: 'bob', hairColour: '#1c1216', cloth: '#2f3f7a', earrings: '#ff6b6b' },
  'arvind-tolay': { wall: ['#7a8a90', '#4f626c'], skin: '#9c6440', hair: 'parted', hairColour: '#b9b4b2', cloth: '#5a3b2e', collar: '#efe6d6', beard: 'moustache', old: true },
  'pia-sunderan': { wall: ['#e6633f', '#b83c2b'], skin: '#8a5233', hair: 'topknot', hairColour: '#120c10', cloth: '#20303a' },
  'joaquim-pintal': { wall: ['#2f86a8', '#1b5f82'], skin: '#b87a52', hair: 'wave', hairColour: '#4a2a1a', cloth: '#fff1d8', beard: 'full' },
  'hana-okabey': { wall: ['#24305e', '#141c40'], skin: '#efc6a0', hair: 'bob', hairColour: '#16121c', cloth: '#e0567a', glasses: '#f2d492' },
  'tomas-verhoel': { wall: ['#5a6a5c', '#38473c'], skin: '#f0cdb0', hair: 'parted', hairColour: '#b88a52', cloth: '#2a2a34', collar: '#7a2f3c' },
  'amara-diallon': { wall: ['#f2b134', '#dd8a1f'], skin: '#6b3f2a', hair: 'afro', hairColour: '#181014', cloth: '#1f7a6b', earrings: '#ffe9a8' },
  'ewan-strathie': { wall: ['#8fb5b0', '#5c8a88'], skin: '#f2cfb4', hair: 'curls', hairColour: '#b5502a', cloth: '#35506b', beard: 'stubble', glasses: '#2a3440' },
  'gauri-phadkar': { wall: ['#7d4a8a', '#552e66'], skin: '#b97c54', hair: 'long', hairColour: '#22141a', cloth: '#e8c15a', bindi: true, earrings: '#fff0c0' },
  'omkar-jadhane': { wall: ['#c9573c', '#96372f'], skin: '#94583a', hair: 'bald', hairColour: '#1a1214', cloth: '#f0d9b0', beard: 'full', glasses: '#1a1214' },
  'devika-nambeer': { wall: ['#35604f', '#1f4338'], skin: '#8f5738', hair: 'braid', hairColour: '#150e12', cloth: '#c8375a', bindi: true },
  'farhan-qureem': { wall: ['#34404f', '#1f2833'], skin: '#b47850', hair: 'crop', hairColour: '#181012', cloth: '#d94a35', beard: 'stubble' },
  'lucia-farrante': { wall: ['#d9485f', '#a82a4a'], skin: '#edbf98', hair: 'long', hairColour: '#6b2f1e', cloth: '#221a2e', earrings: '#f5d27a' },
  'neel-chandrath': { wall: ['#6fc0cf', '#3f94b0'], skin: '#b0744a', hair: 'crop', hairColour: '#1a1014', cloth: '#f2784b', young: true },
  'sunita-bhargal': { wall: ['#e79a3c', '#c66f2a'], skin: '#a46a46', hair: 'bun', hairColour: '#efeae6', cloth: '#7a1f4a', old: true, bindi: true, glasses: '#7a1f4a' },
  'yusuf-karimbe': { wall: ['#4a3a7a', '#2b2258'], skin: '#5f3826', hair: 'crop', hairColour: '#100a0c', cloth: '#e6b34a', beard: 'full' },
  asha: { wall: ['#f0a04b', '#d86f3a'], skin: '#b87a50', hair: 'wave', hairColour: '#1d1216', cloth: '#1f6f73', earrings: '#ffe08a' },
  ravi: { wall: ['#3f6f9a', '#27507a'], skin: '#9a6040', hair: 'turban', hairColour: '#d9482f', cloth: '#e9dcc6', beard: 'full', beardColour: '#1a1014' },
  meera: { wall: ['#a84a6b', '#75304f'], skin: '#c58c62', hair: 'topknot', hairColour: '#241419', cloth: '#f0c75a', glasses: '#3a1c28' },
  full: { wall: ['#5c8a6b', '#3b664e'], skin: '#d9a27a', hair: 'curls', hairColour: '#3a2216', cloth: '#3b3560' },
};

/** Makers of clips have a sign instead of a face. */
const signs: Record<string, [wall: string, shape: string, draw: string]> = {
  'tin-roof-studio': ['#2f6f7a', '#ffd98a', 'M-46 6 L0 -38 L46 6 L36 6 L36 40 L-36 40 L-36 6Z'],
  'lila-makes-things': ['#e0567a', '#fff1d8', 'M-40 30 L20 -30 L32 -18 L-28 42 L-44 46Z M26 -36 L34 -44 L46 -32 L38 -24Z'],
  'the-night-walker': ['#1d2352', '#ffe3a3', 'M18 -44 C-20 -40 -40 -8 -28 22 C-16 46 20 50 40 28 C12 30 -8 12 -6 -12 C-4 -28 6 -38 18 -44Z'],
  'kitchen-of-ammini': ['#c9573c', '#fff1d8', 'M-44 -8 L44 -8 C44 26 24 42 0 42 C-24 42 -44 26 -44 -8Z M-20 -18 C-30 -28 -10 -34 -20 -46 L-14 -46 C-4 -34 -24 -28 -14 -18Z M8 -18 C-2 -28 18 -34 8 -46 L14 -46 C24 -34 4 -28 14 -18Z'],
  'paper-thread': ['#3f7d5a', '#ffe9b8', 'M-34 -42 L14 -42 L34 -22 L34 42 L-34 42Z M-20 -10 L20 -10 L20 -4 L-20 -4Z M-20 8 L20 8 L20 14 L-20 14Z M-20 26 L6 26 L6 32 L-20 32Z'],
  'small-orbit': ['#5a3ac0', '#ffd166', 'M-22 0 A22 22 0 1 0 22 0 A22 22 0 1 0 -22 0Z M-52 10 C-30 34 40 -2 52 -22 C46 14 -30 40 -52 10Z'],
};

/**
 * A name should stand in just one of the two tables: in both it would be listed twice here, and
 * `drawPerson` would draw the face each time.
 */
export const peopleNames = [...Object.keys(looks), ...Object.keys(signs)];

/**
 * Returns a sheet of 560 by 560, twice the width and height at which `pictures.ts` keeps it, so
 * that edges come out smooth. A name found in neither table throws when the sign is unpacked.
 */
export function drawPerson(name: string): Sheet {
  const p = makeSheet(name, 560, 560);
  const look = looks[name];
  if (look) {
    portrait(p, look);
    return p;
  }
  const [wall, shape, path] = signs[name]!;
  ground(p, wall);
  disc(p, 280, 280, 215, '#ffffff18');
  layer(p, { fillStyle: shape }, () => {
    p.g.translate(280, 280);
    // Sign paths are drawn around 0, 0. Their farthest points lie about 52 units to the side, or
    // 156 pixels, which keeps them well inside the disc of radius 215.
    p.g.scale(3, 3);
    // The even-odd rule turns a shape inside another into a hole. The three lines on the sheet of
    // 'paper-thread' run the same way round as its outline and would vanish under the default
    // rule.
    p.g.fill(new Path2D(path), 'evenodd');
  });
  grain(p, 0.1);
  return p;
}
