import { encodeWithin, type Drawn } from './encode';
import { letter, loadFonts } from './lettering';
import { drawPerson, peopleNames } from './portraits';
import { covers, posters } from './posters';
import { makeSheet, type Sheet } from './sheet';
import { smallPictures } from './smallPictures';
import { drawStill, onlyWide, stills } from './stills';

/** Every picture of the catalogue by the file that holds it. */
export const pictures: Record<string, () => Promise<Drawn>> = {};

/** Widths that the picture service of the demo has of a title's key art, besides the whole one. */
const SMALLER = [960, 480, 240];

/** Key art fills a large window as well as a card: it is kept in several widths, each with its share of bytes. */
async function encodeSizes(p: Sheet, width: number, height: number): Promise<Drawn> {
  const bytesFor = (wide: number) => 12_000 + wide * 45;
  const whole = await encodeWithin(bytesFor(width), p, width, height);
  const smaller: Record<number, string> = {};
  for (const wide of SMALLER.filter((wide) => wide < width * 0.6)) {
    smaller[wide] = (await encodeWithin(bytesFor(wide), p, wide, Math.round((wide / width) * height))).data;
  }
  return { ...whole, smaller };
}

/** Drawn larger than it is kept, so that edges come out smooth. */
async function drawPoster(name: string, width: number, height: number): Promise<Drawn> {
  const { paint, title } = posters[name]!;
  await loadFonts(title);
  const p = makeSheet(name, width * 1.5, height * 1.5);
  paint(p);
  letter(p, title);
  return encodeSizes(p, width, height);
}

/**
 * The lying picture has no title, since the app writes one beside or below it. What the scene keeps free for a title,
 * as films and banners have it, is cut off.
 */
async function drawLying(name: string): Promise<Drawn> {
  // One scene has a label to read.
  await loadFonts(posters[name]!.title);
  const [width, height, zoom] = [2400, 1350, 1.18];
  const whole = makeSheet(name, width, height);
  posters[name]!.paint(whole);
  const p = makeSheet(name, width, height);
  const [wide, high] = [width / zoom, height / zoom];
  p.g.drawImage(whole.g.canvas, width - wide, (height - high) / 2, wide, high, 0, 0, width, height);
  return encodeSizes(p, 1920, 1080);
}

for (const name of Object.keys(posters)) {
  pictures[`posters/${name}-h.webp`] = () => drawLying(name);
  pictures[`posters/${name}-v.webp`] = () => drawPoster(name, 960, 1358);
}
for (const name of Object.keys(covers)) pictures[`covers/${name}.webp`] = () => drawPoster(name, 500, 500);

for (const name of Object.keys(stills)) {
  pictures[`stills/${name}-h.webp`] = () => encodeWithin(16_000, drawStill(name, 1280, 720), 480, 270);
  if (!onlyWide.has(name)) pictures[`stills/${name}-v.webp`] = () => encodeWithin(22_000, drawStill(name, 848, 1200), 424, 600);
}

for (const name of peopleNames) pictures[`people/${name}.webp`] = () => encodeWithin(9_000, drawPerson(name), 280, 280);

for (const [name, { draw, width, height, limit }] of Object.entries(smallPictures)) {
  pictures[name] = async () => {
    // Some of these show many titles at once.
    await Promise.all([...document.fonts].map((face) => face.load()));
    return encodeWithin(limit, draw(), width, height, name.endsWith('.jpg') ? 'image/jpeg' : 'image/webp');
  };
}
