import { createRequire } from 'node:module';
import { basename } from 'node:path';
import { expect, it, vi } from 'vitest';
import { ICON_FAMILIES } from './contract';

const loaded = vi.hoisted((): string[] => []);
vi.mock('../fonts', () => ({ fonts: { load: async (_name: string, file: string) => void loaded.push(file) } }));
// As the phone's bundler has it: what is asked for is where the file lies.
const { extensions } = createRequire(import.meta.url);
// Node's require takes an unknown ending for JavaScript and would fail on a font, so this must be
// set before index.ts is imported.
extensions['.ttf'] = (module, path) => void (module.exports = path);

/** Without its ending it would be the browser's. */
const PHONE = './index.ts';

async function draw(family: (typeof ICON_FAMILIES)[number], name: string) {
  const { iconFonts } = (await import(PHONE)) as typeof import('./index');
  const glyph = await iconFonts.load(family, { name, iconName: name }, async () => name);
  return glyph && [basename(loaded.pop()!, '.ttf'), glyph.character.codePointAt(0)];
}

it('every family draws with its own font', async () => {
  const require = createRequire(import.meta.url);
  // FontAwesome5 is left out, as none of its three font files bears the family's plain name.
  for (const family of ICON_FAMILIES.filter((each) => each !== 'FontAwesome5')) {
    const codes = require(`@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/${family}.json`) as Record<string, number>;
    const [name, code] = Object.entries(codes).at(-1)!;
    expect(await draw(family, name)).toEqual([family, code]);
    expect(await draw(family, 'no such icon')).toBeUndefined();
  }
});

it.each([
  // It has an outline besides.
  ['heart', 'FontAwesome5_Regular'],
  ['facebook', 'FontAwesome5_Brands'],
  ['search', 'FontAwesome5_Solid'],
])('%s is drawn with %s', async (name, font) => expect((await draw('FontAwesome5', name))?.[0]).toBe(font));
