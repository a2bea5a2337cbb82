/*
 * Turns a canvas into base64 text. encodeWithin redraws the sheet at the wanted size, encodes it
 * at falling quality against a byte limit, and takes the blurhash from a second copy 32 pixels
 * wide.
 */
import { encode as blurhashOf } from 'blurhash';
import type { Sheet } from './sheet';

/** A picture on its way out of the browser. */
export interface Drawn {
  /** The file, as base64 text. */
  data: string;
  blurhash: string;
  /** The same by its smaller widths. */
  smaller?: Record<number, string>;
}

export async function encode(canvas: HTMLCanvasElement, type: string, quality?: number): Promise<string> {
  const blob = await new Promise<Blob>((done) => canvas.toBlob((made) => done(made!), type, quality));
  const bytes = new Uint8Array(await blob.arrayBuffer());
  let text = '';
  // Spreading a large file into one call can exceed the engine's argument limit, so the bytes go
  // through in chunks of 32768.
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
export async function encodeWithin(limit: number, p: Sheet, width: number, height: number, type = 'image/webp'): Promise<Drawn> {
  const canvas = scaled(p, width, height);
  let data = '';
  for (let quality = 0.82; quality > 0.2; quality -= 0.06) {
    data = await encode(canvas, type, quality);
    // Base64 spends four characters on three bytes: 40000 characters count as 30000 bytes.
    if (data.length * 0.75 <= limit) break;
  }
  const tiny = scaled(p, 32, Math.round((32 * height) / width));
  const pixels = tiny.getContext('2d')!.getImageData(0, 0, tiny.width, tiny.height);
  // The longer side gets more blurhash components; a square gets four each way.
  const [across, down] = width > height ? [4, 3] : width < height ? [3, 4] : [4, 4];
  return { data, blurhash: blurhashOf(pixels.data, tiny.width, tiny.height, across, down) };
}
