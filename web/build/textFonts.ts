import { createHash } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { basename } from 'node:path';
import type { Plugin } from 'vite';
import { LATIN } from '../../src/platform/fonts/latin';
import { mendFont } from './mendFont.cjs';
import { subset } from './subset';

const TEXT_FONT = /@expo-google-fonts\/.*\.ttf$/;

const latinLetters = LATIN.flatMap(([first, last]) =>
  Array.from({ length: last - first + 1 }, (_, index) => String.fromCodePoint(first + index)),
).join('');

/**
 * Most pages are written in Latin letters, which take a quarter of a font. They get a file of their own; the whole font
 * lies beside it under the same name, for texts that need more.
 */
export function textFonts(): Plugin {
  return {
    name: 'text-fonts',
    apply: 'build',
    enforce: 'pre',
    async load(id) {
      if (!TEXT_FONT.test(id)) return undefined;
      const given = readFileSync(id);
      const font = id.includes('PTSans') ? mendFont(given) : given;
      const latin = await subset(font, latinLetters);
      const hash = createHash('sha256').update(font).update(latin).digest('base64url').slice(0, 8);
      const name = `assets/${basename(id, '.ttf')}-${hash}`;
      this.emitFile({ type: 'asset', fileName: `${name}.woff2`, source: latin });
      this.emitFile({ type: 'asset', fileName: `${name}.ttf`, source: font });
      return `export default "/${name}.woff2";`;
    },
  };
}
