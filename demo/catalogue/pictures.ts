import type { BlurHashes } from '../../src/services/records';
import blurhashes from './blurhashes.json';

const hashOf = (file: string) => (blurhashes as Record<string, string>)[file];

interface Pictures {
  horizontalThumbnail: string;
  verticalThumbnail: string;
  thumbnail?: string;
  blurHash: BlurHashes;
}

/** The picture service stands before the address, with the width that most places show. */
const served = (file: string) => `/w:480/plain/media/${file}`;

/** The key art of a title, by the name of its drawing. */
export function posterOf(name: string): Pictures {
  const [wide, tall] = [`posters/${name}-h.webp`, `posters/${name}-v.webp`];
  return {
    horizontalThumbnail: served(wide),
    verticalThumbnail: served(tall),
    blurHash: { horizontal: hashOf(wide), vertical: hashOf(tall) },
  };
}

/** Albums, podcasts and books have a square picture too. */
export function coverOf(name: string): Pictures {
  const poster = posterOf(name);
  const square = `covers/${name}.webp`;
  return { ...poster, thumbnail: `/media/${square}`, blurHash: { ...poster.blurHash, thumbnail: hashOf(square) } };
}

/** A picture without words, for episodes, news and clips. */
export function stillOf(name: string): Pictures {
  const [wide, tall] = [`stills/${name}-h.webp`, `stills/${name}-v.webp`];
  return {
    horizontalThumbnail: `/media/${wide}`,
    verticalThumbnail: `/media/${tall}`,
    blurHash: { horizontal: hashOf(wide), vertical: hashOf(tall) },
  };
}

const previews = {
  night: ['reel-last-metro', 'reel-birch-snow', 'reel-saturn-tonight', 'reel-jelly-lunch', 'ten-floors-up-1-2'],
  dusk: ['reel-lantern-night', 'reel-rain-on-tin', 'ten-floors-up-1-4', 'reel-loom-close', 'reel-last-metro'],
  bright: ['reel-kites-at-five', 'reel-chai-high', 'reel-paper-boat', 'reel-loom-close', 'chai-at-four-1-3'],
};

/** Pictures from a film of this mood. */
export const previewsOf = (mood: keyof typeof previews) => ({
  horizontalPreviewThumbnails: previews[mood].map((name) => stillOf(name).horizontalThumbnail),
  verticalPreviewThumbnails: previews[mood].map((name) => stillOf(name).verticalThumbnail),
});
