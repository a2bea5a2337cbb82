import { readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import type { Plugin } from 'vite';
import { glyphOf } from '../../src/component/UI/icon/glyphOf';
import { ICON_NAME_MAPS } from '../../src/component/UI/icon/ICON_NAME_MAPS';
import type { IconFamily } from '../../src/platform/iconFonts/contract';
import { subset } from './subset';

const NAME = /^virtual:icons\/(\w+)(\/whole)?$/;
const library = join(
  dirname(createRequire(import.meta.url).resolve('@expo/vector-icons/package.json')),
  'build/vendor/react-native-vector-icons',
);
const readMap = (name: string) => JSON.parse(readFileSync(join(library, 'glyphmaps', `${name}.json`), 'utf8'));

interface Font {
  name: string;
  file: string;
  codes: Record<string, number>;
}

/** The outlined form of Font Awesome 5 goes before the filled one. */
function fontsOf(family: IconFamily): Font[] {
  const fileOf = (name: string) => join(library, 'Fonts', `${name}.ttf`).replaceAll('\\', '/');
  if (family !== 'FontAwesome5') return [{ name: family, file: fileOf(family), codes: readMap(family) }];
  const codes = readMap('FontAwesome5Free');
  const names: Record<string, string[]> = readMap('FontAwesome5Free_meta');
  return ['Regular', 'Brands', 'Solid'].map((part) => ({
    name: `FontAwesome5${part}`,
    file: fileOf(`FontAwesome5_${part}`),
    codes: Object.fromEntries(names[part.toLowerCase()]!.filter((glyph) => codes[glyph]).map((glyph) => [glyph, codes[glyph]])),
  }));
}

/** What the app may draw of a family, as it writes it: whatever is quoted or a key where the family is named. */
function quotedWords(family: IconFamily, source: string): string[] {
  const texts = readdirSync(source, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.isFile() && /\.tsx?$/.test(entry.name) && !entry.name.includes('.test.'))
    .map((entry) => readFileSync(join(entry.parentPath, entry.name), 'utf8'))
    .filter((text) => new RegExp(`['"]${family}['"]`).test(text));
  return texts.flatMap((text) => [...text.matchAll(/['"]([\w-]+)['"]|\b(\w+)(?=:)/g)].map(([, word, key]) => (word ?? key)!));
}

/**
 * Whole icon fonts weigh up to 400 kB, and their lists of names up to 60. A browser gets a family's named glyphs and their
 * codes in one small file, and the whole font only for a glyph that nobody but the customer's theme names.
 */
export function iconFonts(source: string): Plugin {
  return {
    name: 'icon-fonts',
    resolveId: (id) => (NAME.test(id) ? `\0${id}` : undefined),
    async load(id) {
      const [, family, whole] = NAME.exec(id.replace('\0', '')) ?? [];
      if (!family) return undefined;
      const fonts = fontsOf(family as IconFamily);
      if (whole) {
        const imports = fonts.map(({ file }, index) => `import file${index} from ${JSON.stringify(`${file}?url`)};`);
        const list = fonts.map(({ name, codes }, index) => `{ name: '${name}Whole', file: file${index}, codes: ${JSON.stringify(codes)} }`);
        return `${imports.join('\n')}\nexport default [${list.join(', ')}];`;
      }
      const names = ICON_NAME_MAPS[family as IconFamily];
      const words = new Set([...Object.values(names), ...quotedWords(family as IconFamily, source)]);
      const named = await Promise.all(
        fonts.map(async ({ name, file, codes }) => {
          const own: Record<string, number> = {};
          for (const word of words) {
            const glyph = glyphOf(family as IconFamily, '', word);
            if (Object.hasOwn(codes, glyph)) own[word] = codes[glyph]!;
          }
          const font = await subset(readFileSync(file), String.fromCodePoint(...new Set(Object.values(own))));
          return { name, file: `data:font/woff2;base64,${font.toString('base64')}`, codes: own };
        }),
      );
      return [
        `export const named = ${JSON.stringify(named)};`,
        `export const names = ${JSON.stringify(names)};`,
        `export const whole = () => import('virtual:icons/${family}/whole');`,
      ].join('\n');
    },
  };
}
