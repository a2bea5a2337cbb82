/*
 * Fills one table from file name to a function that draws the picture, so importing it paints
 * nothing. Each function paints a sheet larger than the result or takes a ready one, then has it
 * encoded with a byte limit and a final size.
 */
import { encodeWithin, type Drawn } from './encode';
import { letter, loadFonts } from './lettering';
import { drawPerson, peopleNames } from './portraits';
import { covers, posters } from './posters';
import { makeSheet } from './sheet';
import { smallPictures } from './smallPictures';
import { drawStill, onlyWide, stills } from './stills';

/** Every picture of the catalogue by the file that holds it. */
export const pictures: Record<string, () => Promise<Drawn>> = {};

/** Drawn larger than it is kept, so that edges come out smooth. */
async function drawPoster(name: string, width: number, height: number): Promise<Drawn> {
  const { paint, title } = posters[name]!;
  await loadFonts(title);
  // At 1.6 times the size, the wide poster of 800 by 450 is painted on 1280 by 720 and the tall
  // one of 530 by 750 on 848 by 1200.
  const p = makeSheet(name, width * 1.6, height * 1.6);
  paint(p);
  letter(p, title);
  return encodeWithin(25_000, p, width, height);
}

for (const name of Object.keys(posters)) {
  pictures[`posters/${name}-h.webp`] = () => drawPoster(name, 800, 450);
  pictures[`posters/${name}-v.webp`] = () => drawPoster(name, 530, 750);
}
for (const name of Object.keys(covers)) pictures[`covers/${name}.webp`] = () => drawPoster(name, 500, 500);

for (const name of Object.keys(stills)) {
  pictures[`stills/${name}-h.webp`] = () => encodeWithin(16_000, drawStill(name, 1280, 720), 480, 270);
  // Stills listed in onlyWide get no tall file, so their `-v` name is missing from the table.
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
