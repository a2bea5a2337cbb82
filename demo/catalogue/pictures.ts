import type { BlurHashes } from '../../src/services/records';
import blurhashes from './blurhashes.json';

const hashOf = (file: string) => (blurhashes as Record<string, string>)[file];

interface Pictures {
  horizontalThumbnail: string;
  verticalThumbnail: string;
  thumbnail?: string;
  blurHash: BlurHashes;
}

/** The key art of a title, by the name of its drawing. */
export function posterOf(name: string): Pictures {
  const [wide, tall] = [`posters/${name}-h.webp`, `posters/${name}-v.webp`];
  return {
    horizontalThumbnail: `/media/${wide}`,
    verticalThumbnail: `/media/${tall}`,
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
