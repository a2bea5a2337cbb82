/*
 * Builds the table of small pictures by file name, each with a function that draws it and the size
 * it is wanted in. Most of the drawing starts from a crop of a painted poster scene, which is then
 * coloured, shaded and lettered; plans and signs are drawn from colours and a glyph instead. The
 * loops at the end fill the table when the module loads, but nothing is painted until an entry's
 * draw function is called. Drawing does not wait for anything, so the fonts must be loaded before
 * that call.
 */
import { letter } from './lettering';
import { disc, faint, grain, ground, marble, shade, vignette } from './light';
import { drawMark } from './mark';
import { posters } from './posters';
import { layer, makeSheet, type Sheet } from './sheet';

/**
 * Paints the scene at its full 1280 by 720 and copies a crop of it into a sheet of the wanted
 * size. `right` says where the crop lies: 1 keeps the right edge, 0 the left. At zoom 1.4 and 960
 * by 540 the crop is about 914 by 514 and starts at 366 from the left.
 */
function scene(name: string, width: number, height: number, zoom = 1.4, right = 1): Sheet {
  const whole = makeSheet(name, 1280, 720);
  posters[name]!.paint(whole);
  const p = makeSheet(name, width, height);
  const wide = 1280 / zoom;
  // The cap keeps the crop inside the scene, but once it takes effect the picture is stretched,
  // because the width does not shrink with it. A square therefore needs a zoom of at least 1.78.
  const tall = Math.min(720, (wide * height) / width);
  p.g.drawImage(whole.g.canvas, (1280 - wide) * right, (720 - tall) * 0.5, wide, tall, 0, 0, width, height);
  return p;
}

/** One scene in two inks for each genre; its name is written over it by the app. */
const genres: Record<string, [scene: string, dark: string, light: string]> = {
  drama: ['the-keeper-of-pamban', '#0d2a3a', '#7fd0d8'],
  comedy: ['sunday-aunties', '#6b1f45', '#ffc46b'],
  thriller: ['tiger-hour', '#160b12', '#ff6a4a'],
  mystery: ['the-ninth-platform', '#10202b', '#d9b37a'],
  romance: ['blue-hour', '#4a1440', '#ff9aa8'],
  'science-fiction': ['saturn-return', '#14103a', '#8fa8ff'],
  adventure: ['the-last-dhow-captain', '#0f3a4a', '#ffd08a'],
  family: ['tuk-tuk-to-the-moon', '#3a1a6b', '#ffb86b'],
  documentary: ['small-green-worlds', '#0b2a1c', '#a8e07a'],
  crime: ['heist-on-marine-drive', '#2a1042', '#ff8aa0'],
  fantasy: ['the-glass-forest', '#1f2450', '#c8b8ff'],
  sport: ['the-long-boundary', '#3a0f1c', '#ffa25a'],
  action: ['redline-ladakh', '#2a1206', '#ffb03a'],
  animation: ['the-elephant-who-forgot', '#123a3f', '#ffe08a'],
  horror: ['black-water', '#0a1410', '#9ad6b0'],
  music: ['dilli-disco', '#2f0d3f', '#ff8ad8'],
};

function genre(name: string): Sheet {
  const [art, dark, light] = genres[name]!;
  const p = scene(art, 960, 540);
  // A grey source has no saturation, so this blend leaves only the light and dark of the scene for
  // the inks to work on.
  layer(p, { globalCompositeOperation: 'saturation' }, () => ground(p, '#808080'));
  // Multiplying turns white into the light ink and leaves black as it is; the lighten step after
  // it then raises black to the dark ink. In the other order the dark ink would be multiplied too
  // and come out darker than given.
  layer(p, { globalCompositeOperation: 'multiply' }, () => ground(p, light));
  layer(p, { globalCompositeOperation: 'lighten' }, () => ground(p, dark));
  shade(p, 'bottom', dark, 0.75, 0.6);
  return p;
}

const banners: Record<string, () => Sheet> = {
  festival: () => wideBanner('kite-season', ['Rooftop Film Festival'], 'SIXTY FILMS, NO ROOF · 9–15 JANUARY', '#4a1a3a', 'Yellowtail'),
  yearly: () => wideBanner('saturn-return', ['A year of evenings'], 'ALL FILMS, FOUR SCREENS · ₹1199', '#1a0f33', 'DM Serif Display'),
  quiz: () => wideBanner('dilli-disco', ['The Film Quiz'], 'FIVE QUESTIONS BEFORE THE LIGHTS GO DOWN', '#3a0d52', 'Righteous'),
  tea: () => card('two-spoons-of-sugar', ['Ammini’s Tea,', 'by post'], 'Grand Hotel', '#7d211f'),
  books: () => card('aakhri-panna', ['The Corner', 'Bookshop'], 'Instrument Serif', '#2b1b45'),
  trains: () => card('night-train-to-jaisalmer', ['Night trains,', 'booked slowly'], 'Bebas Neue', '#1f0f38'),
  lamps: () => card('lanterns-for-later', ['Lamps made', 'by hand'], 'Caveat', '#1c1a45'),
};

function wideBanner(art: string, lines: string[], below: string, colour: string, font: string): Sheet {
  const p = makeSheet(`banner ${art}`, 2560, 400);
  const picture = scene(art, 1400, 400, 1.05);
  // The picture is 1400 wide and so ends exactly at the right edge, 2560.
  p.g.drawImage(picture.g.canvas, 1160, 0);
  const fade = p.g.createLinearGradient(1100, 0, 2000, 0);
  // The colour stays solid up to the second stop, at 1235, which hides the left edge of the
  // picture at 1160. Left of 1100 the gradient goes on in its first colour, so one fill also
  // covers the ground of the lettering.
  fade.addColorStop(0, colour);
  fade.addColorStop(0.15, colour);
  fade.addColorStop(1, faint(colour, 0));
  p.g.fillStyle = fade;
  p.g.fillRect(0, 0, 2560, 400);
  letter(p, { lines, font, colour: '#fff3dc', x: 0.04, y: 0.43, width: 0.4, height: 0.36, below, smallColour: '#ffd9a0' });
  return p;
}

function card(art: string, lines: string[], font: string, colour: string): Sheet {
  const p = scene(art, 1280, 720, 1);
  shade(p, 'left', colour, 1, 0.75);
  letter(p, { lines, font, weight: font === 'Caveat' ? 700 : 400, colour: '#fff6e6', leading: 0.8, width: 0.42, y: 0.5 });
  return p;
}

const plans: Record<string, [inks: string[], glyph: string]> = {
  monthly: [['#2a0f24', '#7a2a4a', '#d9603f', '#ffc27a'], '30'],
  yearly: [['#0f1a3a', '#2f4f8a', '#8a6fc4', '#ffd0a8'], '365'],
  'weekend-pass': [['#0f3a38', '#2a8a78', '#f0b84c', '#fff0c4'], '3'],
  'family-world': [['#3a0f1c', '#a8323a', '#f08a4b', '#ffe3a8'], '∞'],
};

function plan(name: string): Sheet {
  const [inks, glyph] = plans[name]!;
  const p = makeSheet(name, 960, 540);
  marble(p, inks, { scale: 1.6, swirl: 3.2, contrast: 2 });
  shade(p, 'left', inks[0]!, 0.8, 0.8);
  layer(p, { fillStyle: '#ffffff', globalAlpha: 0.92, textBaseline: 'middle' }, () => {
    // Setting a canvas font does not load it; the glyph takes a fallback if this font is not
    // ready.
    p.g.font = '400 250px "DM Serif Display"';
    p.g.fillText(glyph, 70, 290);
  });
  grain(p, 0.08);
  return p;
}

const letters: Record<string, [sign: string, from: string, to: string]> = {
  english: ['Aa', '#2a6f78', '#184a56'],
  hindi: ['अ', '#d9603f', '#a83a35'],
  tamil: ['அ', '#8a3a5f', '#5c2145'],
  malayalam: ['അ', '#3f7d5a', '#245542'],
  bengali: ['অ', '#5b4a98', '#362b6b'],
  marathi: ['म', '#c98a2e', '#94591f'],
  'station-one': ['1', '#c4500f', '#7a2438'],
  'station-kids': ['☺', '#2f86a8', '#1b5f82'],
  'station-earth': ['◐', '#3f7d5a', '#1f4a3c'],
};

function sign(name: string): Sheet {
  const [text, from, to] = letters[name]!;
  // The app writes a language's name on the foot of its tile.
  const middle = name.startsWith('station') ? 0.53 : 0.45;
  const p = makeSheet(name, 640, 360);
  ground(p, [from, to]);
  disc(p, p.w * 0.8, p.h * 0.2, p.w * 0.45, '#ffffff14');
  layer(p, { fillStyle: '#ffffff', textAlign: 'center', textBaseline: 'middle' }, () => {
    // The browser takes each character from the first family in the list that has it, so one list
    // serves all the scripts and symbols. A sign in another script needs a font for it here.
    p.g.font = `600 ${p.h * 0.48}px Outfit, "Noto Sans Devanagari", "Noto Sans Tamil", "Noto Sans Malayalam", "Noto Sans Bengali", "Noto Sans Symbols2", "DejaVu Sans"`;
    // On a tile of 360 this is a height of 162 for a language and 190.8 for a station.
    p.g.fillText(text, p.w / 2, p.h * middle);
  });
  return p;
}

/** A wall of posters in lamplight, behind the sign-in form. */
function backdrop(): Sheet {
  const p = makeSheet('backdrop', 1440, 1440);
  ground(p, '#0b0708');
  const names = Object.keys(posters);
  layer(p, {}, () => {
    p.g.translate(720, 720);
    p.g.rotate(-0.16);
    // The grid is centred on the turned origin and reaches beyond 1000 on each side, while the
    // corners of the sheet lie at most about 825 along either turned axis, so no corner stays
    // bare.
    for (let column = -4; column <= 3; column += 1) {
      for (let row = -3; row <= 2; row += 1) {
        // Spreads the posters without chance: a step to the next column moves 35 names on and a
        // step down 55. Neighbours are alike only if the number of posters divides one of these.
        // Adding a poster changes the whole wall.
        const name = names[(((column + 4) * 7 + (row + 3) * 11) * 5) % names.length]!;
        const poster = makeSheet(name, 424, 600);
        posters[name]!.paint(poster);
        layer(p, {}, () => {
          p.g.beginPath();
          // Odd columns hang 120 lower. For negative ones the remainder is -1, which counts as
          // true as well.
          p.g.roundRect(column * 262, row * 372 + (column % 2 ? 120 : 0), 246, 348, 14);
          // A clip can only become narrower, so each poster needs a layer of its own; under a
          // shared one the second poster would be cut away.
          p.g.clip();
          p.g.drawImage(poster.g.canvas, column * 262, row * 372 + (column % 2 ? 120 : 0), 246, 348);
        });
      }
    }
  });
  layer(p, { globalAlpha: 0.18 }, () => ground(p, '#0b0708'));
  shade(p, 'bottom', '#0b0708', 0.8, 0.6);
  vignette(p, 0.45, '#0b0708');
  return p;
}

/** What a link to the service shows where it is shared. */
function cover(): Sheet {
  const p = scene('the-long-verandah', 1200, 630, 1);
  shade(p, 'left', '#2a1420', 1, 0.8);
  drawMark(p, 130, 250, 200);
  letter(p, { lines: ['verandah'], font: 'Outfit', weight: 500, colour: '#fff4e4', x: 0.06, y: 0.62, width: 0.38, below: 'STORIES FOR THE LONG EVENING' });
  return p;
}

/**
 * Width and height have the same proportions as the sheet that `draw` returns, though that is
 * often larger: a genre is drawn at 960 by 540 and listed at 480 by 270.
 */
interface SmallPicture {
  draw: () => Sheet;
  width: number;
  height: number;
  limit: number;
}

export const smallPictures: Record<string, SmallPicture> = {
  'backdrop.webp': { draw: backdrop, width: 1080, height: 1080, limit: 110_000 },
  'cover.jpg': { draw: cover, width: 1200, height: 630, limit: 90_000 },
};
for (const name of Object.keys(genres)) smallPictures[`genres/${name}.webp`] = { draw: () => genre(name), width: 480, height: 270, limit: 14_000 };
for (const [name, draw] of Object.entries(banners)) {
  // The three names are those drawn by `wideBanner`, at 2560 by 400. Another wide banner must be
  // added here too, or it is listed with the proportions of a card.
  const { width, height } = ['festival', 'yearly', 'quiz'].includes(name) ? { width: 1600, height: 250 } : { width: 640, height: 360 };
  smallPictures[`banners/${name}.webp`] = { draw, width, height, limit: 40_000 };
}
for (const name of Object.keys(plans)) smallPictures[`plans/${name}.webp`] = { draw: () => plan(name), width: 480, height: 270, limit: 14_000 };
for (const name of Object.keys(letters)) {
  smallPictures[`choices/${name}.webp`] = { draw: () => sign(name), width: 320, height: 180, limit: 8_000 };
}
// These share a folder with the signs above, so a name used in both would replace the earlier
// entry.
for (const [name, art] of [['receiver-cinema', 'the-understudy'], ['receiver-loom', 'the-last-handloom']] as const) {
  smallPictures[`choices/${name}.webp`] = { draw: () => scene(art, 400, 400, 1.8), width: 200, height: 200, limit: 10_000 };
}
