/*
 * Draws the catalogue's pictures in a browser page and hands each back as base64 text with a
 * blurhash. Loops fill one table from file name to a function, so nothing is drawn until
 * drawPicture asks for that name. A painter makes a large sheet, which is then scaled down and
 * encoded to fit a byte limit. Brand pictures and splash frames skip that path and are encoded at
 * one fixed quality.
 */
import { encode as blurhashOf } from 'blurhash';
import { brand, splashFrame } from './brand';
import { letter, loadFonts } from './lettering';
import { covers, posters } from './posters';
import { drawPerson, peopleNames } from './portraits';
import { makeSheet, type Sheet } from './sheet';
import { smallPictures } from './smallPictures';
import { drawStill, onlyWide, stills } from './stills';

export interface Drawn {
  /** The file, as base64 text. */
  data: string;
  blurhash: string;
}

async function encode(canvas: HTMLCanvasElement, type: string, quality?: number): Promise<string> {
  const blob = await new Promise<Blob>((done) => canvas.toBlob((made) => done(made!), type, quality));
  const bytes = new Uint8Array(await blob.arrayBuffer());
  let text = '';
  // The bytes go over in slices of 32768, because a call takes only so many arguments and a whole
  // picture could exceed that.
  for (let at = 0; at < bytes.length; at += 32768) text += String.fromCharCode(...bytes.subarray(at, at + 32768));
  return btoa(text);
}

function scaled(p: Sheet, width: number, height: number): HTMLCanvasElement {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = height;
  const g = canvas.getContext('2d', { willReadFrequently: true })!;
  g.imageSmoothingQuality = 'high';
  g.drawImage(p.g.canvas, 0, 0, width, height);
  return canvas;
}

/** The best quality at which the file stays below `limit` bytes. */
async function save(p: Sheet, width: number, height: number, limit: number, type = 'image/webp'): Promise<Drawn> {
  const canvas = scaled(p, width, height);
  let data = '';
  // Goes from best to worst and stops at the first that fits. If none does, the file made at 0.24
  // is kept, though it is over the limit.
  for (const quality of [0.86, 0.8, 0.74, 0.66, 0.56, 0.45, 0.34, 0.24]) {
    data = await encode(canvas, type, quality);
    // Base64 spends four characters on three bytes, so a limit of 25,000 bytes allows about 33,333
    // characters.
    if (data.length * 0.75 <= limit) break;
  }
  // A blurhash holds only a few broad waves of colour, so 32 pixels across are plenty: 640 by 360
  // becomes 32 by 18.
  const tiny = scaled(p, 32, Math.round((32 * height) / width));
  const pixels = tiny.getContext('2d')!.getImageData(0, 0, tiny.width, tiny.height);
  const [across, down] = width > height ? [4, 3] : width < height ? [3, 4] : [4, 4];
  return { data, blurhash: blurhashOf(pixels.data, tiny.width, tiny.height, across, down) };
}

export const brandNames = Object.keys(brand);

export async function drawBrand(name: string): Promise<string> {
  await document.fonts.load('500 10px Outfit');
  return encode(brand[name]!().g.canvas, name.endsWith('.webp') ? 'image/webp' : 'image/png', 0.9);
}

export const drawSplashFrame = (time: number) => encode(splashFrame(time).g.canvas, 'image/jpeg', 0.95);

type Shape = 'wide' | 'tall' | 'square';

const sizes: Record<Shape, [number, number]> = { wide: [640, 360], tall: [424, 600], square: [400, 400] };

async function drawPoster(name: string, shape: Shape): Promise<Drawn> {
  const { paint, title } = posters[name]!;
  await loadFonts(title);
  const [width, height] = sizes[shape];
  // Painted at twice the final size, so that scaling down smooths the edges.
  const p = makeSheet(name, width * 2, height * 2);
  paint(p);
  letter(p, title);
  return save(p, width, height, 25_000);
}

const bannerFonts = new Set(['Outfit', 'Yellowtail', 'DM Serif Display', 'Righteous', 'Grand Hotel', 'Instrument Serif', 'Bebas Neue', 'Caveat']);

/** Every picture of the catalogue by the file that holds it. */
const pictures: Record<string, () => Promise<Drawn>> = {};
for (const name of Object.keys(posters)) {
  pictures[`posters/${name}-h.webp`] = () => drawPoster(name, 'wide');
  pictures[`posters/${name}-v.webp`] = () => drawPoster(name, 'tall');
}
for (const name of Object.keys(covers)) pictures[`covers/${name}.webp`] = () => drawPoster(name, 'square');

for (const name of Object.keys(stills)) {
  pictures[`stills/${name}-h.webp`] = () => save(drawStill(name, 1280, 720), 480, 270, 16_000);
  if (!onlyWide.has(name)) pictures[`stills/${name}-v.webp`] = () => save(drawStill(name, 848, 1200), 424, 600, 22_000);
}
for (const name of peopleNames) pictures[`people/${name}.webp`] = () => save(drawPerson(name), 280, 280, 9_000);
for (const [name, { draw, width, height, limit }] of Object.entries(smallPictures)) {
  pictures[name] = async () => {
    // Canvas text does not wait for a font and would be drawn in a fallback. The quotes go because
    // a family name may be reported with them.
    await Promise.all([...document.fonts].filter(({ family }) => bannerFonts.has(family.replaceAll('"', ''))).map((face) => face.load()));
    return save(draw(), width, height, limit, name.endsWith('.jpg') ? 'image/jpeg' : 'image/webp');
  };
}

export const pictureNames = Object.keys(pictures);
export const drawPicture = (name: string) => pictures[name]!();

export { shoot } from './shots';

declare global {
  interface Window {
    studio: typeof import('./index');
  }
}
