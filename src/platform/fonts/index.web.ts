import type { Fonts } from './contract';

export type { FontFile } from './contract';

const loading = new Map<string, Promise<void>>();

/** In a browser the bundler gives a font file as its address. */
async function load(name: string, address: string) {
  const face = new FontFace(name, `url(${JSON.stringify(address)})`);
  document.fonts.add(face);
  await face.load();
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
  addressOf: (file) => new URL(String(file), window.location.href).href,
} satisfies Fonts;
