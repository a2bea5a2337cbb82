/*
 * Offers the pictures and brand drawings by name, and returns brand drawings and splash frames as
 * base64 text.
 */
import { brand, splashFrame } from './brand';
import { encode } from './encode';
import { pictures } from './pictures';

export { shoot } from './shots';

export const pictureNames = Object.keys(pictures);
export const drawPicture = (name: string) => pictures[name]!();

export const brandNames = Object.keys(brand);

export async function drawBrand(name: string): Promise<string> {
  // Has to finish before the drawing starts, as a canvas does not wait for fonts.
  await document.fonts.load('500 10px Outfit');
  return encode(brand[name]!().g.canvas, name.endsWith('.webp') ? 'image/webp' : 'image/png', 0.9);
}

export const drawSplashFrame = (time: number) => encode(splashFrame(time).g.canvas, 'image/jpeg', 0.95);

declare global {
  interface Window {
    /** What the script calls in the browser that draws. */
    studio: typeof import('./index');
  }
}
