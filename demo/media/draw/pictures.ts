import { encodeWithin, type Drawn } from './encode';
import { letter, loadFonts } from './lettering';
import { drawPerson, peopleNames } from './portraits';
import { covers, posters } from './posters';
import { makeSheet } from './sheet';
import { smallPictures } from './smallPictures';
import { drawStill, onlyWide, stills } from './stills';

/** Every picture of the catalogue by the file that holds it. */
export const pictures: Record<string, () => Promise<Drawn>> = {};

/** Drawn at twice the size, so that edges come out smooth. */
async function drawPoster(name: string, width: number, height: number): Promise<Drawn> {
  const { paint, title } = posters[name]!;
  await loadFonts(title);
  const p = makeSheet(name, width * 2, height * 2);
  paint(p);
  letter(p, title);
  return encodeWithin(25_000, p, width, height);
}

for (const name of Object.keys(posters)) {
  pictures[`posters/${name}-h.webp`] = () => drawPoster(name, 640, 360);
  pictures[`posters/${name}-v.webp`] = () => drawPoster(name, 424, 600);
}
for (const name of Object.keys(covers)) pictures[`covers/${name}.webp`] = () => drawPoster(name, 400, 400);

for (const name of Object.keys(stills)) {
  pictures[`stills/${name}-h.webp`] = () => encodeWithin(16_000, drawStill(name, 1280, 720), 480, 270);
  if (!onlyWide.has(name)) pictures[`stills/${name}-v.webp`] = () => encodeWithin(22_000, drawStill(name, 848, 1200), 424, 600);
}

for (const name of peopleNames) pictures[`people/${name}.webp`] = () => encodeWithin(9_000, drawPerson(name), 280, 280);

const smallFonts = new Set(['Outfit', 'Yellowtail', 'DM Serif Display', 'Righteous', 'Grand Hotel', 'Instrument Serif', 'Bebas Neue', 'Caveat']);

for (const [name, { draw, width, height, limit }] of Object.entries(smallPictures)) {
  pictures[name] = async () => {
    await Promise.all([...document.fonts].filter(({ family }) => smallFonts.has(family.replaceAll('"', ''))).map((face) => face.load()));
    return encodeWithin(limit, draw(), width, height, name.endsWith('.jpg') ? 'image/jpeg' : 'image/webp');
  };
}
