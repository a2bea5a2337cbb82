import type { FontFile, Fonts } from './contract';
import { LATIN } from './latin';

export type { FontFile, FontNames } from './contract';

const toRange = (ranges: [number, number][]) => ranges.map(([first, last]) => `U+${first.toString(16)}-${last.toString(16)}`).join();

/** Further Latin letters, Greek, Cyrillic and Hebrew. The system writes what no text font has, and nothing is fetched in vain. */
const OTHERS: [number, number][] = [
  [0x180, 0x52f],
  [0x590, 0x5ff],
  [0x1e00, 0x1fff],
];
const DEVANAGARI: [number, number] = [0x900, 0x97f];
const WRITE_DEVANAGARI = /NotoSans|Poppins/;

/** Their lines end so high that a browser cuts off the foot of a "g" where words may be too long for their place. */
const SHORT_LINES = /Asap|Arimo/;

const loading = new Map<string, Promise<void>>();

/** The build puts the Latin letters of a text font into a file of their own, beside the whole font. */
const wholeOf = (address: string) => address.replace(/\.woff2$/, '.ttf');

function addFace(name: string, address: string, descriptors: FontFaceDescriptors) {
  const foot = SHORT_LINES.test(address) && { descentOverride: '27%' };
  const face = new FontFace(name, `url(${JSON.stringify(address)})`, { ...descriptors, ...foot });
  document.fonts.add(face);
  return face;
}

async function loadFace(name: string, address: string, weight: string) {
  const whole = wholeOf(address);
  if (whole === address) return void (await addFace(name, address, { weight }).load());
  // The browser fetches this one by itself when a text needs it.
  addFace(name, whole, { weight, unicodeRange: toRange(WRITE_DEVANAGARI.test(whole) ? [...OTHERS, DEVANAGARI] : OTHERS) });
  await addFace(name, address, { weight, unicodeRange: toRange(LATIN) }).load();
}

function load(name: string, file: FontFile, weight = 'normal') {
  const key = `${name} ${weight}`;
  const known = loading.get(key);
  if (known) return known;
  const promise = loadFace(name, String(file), weight);
  loading.set(key, promise);
  // One that failed is asked for again by the next user.
  promise.catch(() => loading.delete(key));
  return promise;
}

/** What the font lacks would be written in the browser's own, which has serifs. */
const stack = (name: string | undefined) => name && `${name}, sans-serif`;

export const fonts = {
  load: (name, file) => load(name, file),
  loadBold: ({ fontFamily }, file) => load(fontFamily, file, 'bold'),
  regular: ({ fontFamily }) => ({ fontFamily: stack(fontFamily) }),
  // By its weight, so that letters which the font lacks are bold too.
  bold: ({ fontFamily }) => ({ fontFamily: stack(fontFamily), fontWeight: 'bold' }),
  addressOf: (file) => new URL(wholeOf(String(file)), window.location.href).href,
} satisfies Fonts;
