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
  const p = makeSheet(name, width * 1.6, height * 1.6);
  paint(p);
  letter(p, title);
  return encodeWithin(25_000, p, width, height);
}

/**
 * The lying picture has no title, since the app writes one beside or below it. What the scene keeps free for a title,
 * as films and banners have it, is cut off.
 */
async function drawLying(name: string): Promise<Drawn> {
  // One scene has a label to read.
  await loadFonts(posters[name]!.title);
  const whole = makeSheet(name, 1280, 720);
  posters[name]!.paint(whole);
  const p = makeSheet(name, 1280, 720);
  const zoom = 1.18;
  p.g.drawImage(whole.g.canvas, 1280 - 1280 / zoom, (720 - 720 / zoom) / 2, 1280 / zoom, 720 / zoom, 0, 0, 1280, 720);
  return encodeWithin(25_000, p, 800, 450);
}

for (const name of Object.keys(posters)) {
  pictures[`posters/${name}-h.webp`] = () => drawLying(name);
  pictures[`posters/${name}-v.webp`] = () => drawPoster(name, 530, 750);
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
