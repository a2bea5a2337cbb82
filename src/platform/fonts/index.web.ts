import type { Fonts } from './contract';
import { LATIN } from './latin';

export type { FontFile } from './contract';

const toRange = (ranges: [number, number][]) => ranges.map(([first, last]) => `U+${first.toString(16)}-${last.toString(16)}`).join();

/** Further Latin letters, Greek, Cyrillic and Hebrew. The system writes what no text font has, and nothing is fetched in vain. */
const OTHERS: [number, number][] = [
  [0x180, 0x52f],
  [0x590, 0x5ff],
  [0x1e00, 0x1fff],
];
const DEVANAGARI: [number, number] = [0x900, 0x97f];
const WRITE_DEVANAGARI = /NotoSans|Poppins/;

const loading = new Map<string, Promise<void>>();

/** The build puts the Latin letters of a text font into a file of their own, beside the whole font. */
const wholeOf = (address: string) => address.replace(/\.woff2$/, '.ttf');

function addFace(name: string, address: string, unicodeRange?: string) {
  const face = new FontFace(name, `url(${JSON.stringify(address)})`, unicodeRange ? { unicodeRange } : {});
  document.fonts.add(face);
  return face;
}

async function load(name: string, address: string) {
  const whole = wholeOf(address);
  if (whole === address) return void (await addFace(name, address).load());
  // The browser fetches this one by itself when a text needs it.
  addFace(name, whole, toRange(WRITE_DEVANAGARI.test(whole) ? [...OTHERS, DEVANAGARI] : OTHERS));
  await addFace(name, address, toRange(LATIN)).load();
}

export const fonts = {
  load(name, file) {
    const known = loading.get(name);
    if (known) return known;
    const promise = load(name, String(file));
    loading.set(name, promise);
    // One that failed is asked for again by the next user.
    promise.catch(() => loading.delete(name));
    return promise;
  },
  addressOf: (file) => new URL(wholeOf(String(file)), window.location.href).href,
} satisfies Fonts;
