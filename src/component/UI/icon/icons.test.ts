/*
 * Checks the app's icon names against the glyph maps of the installed icon package, after the same
 * renaming that the app applies. A glyph that an update of the package drops or renames thus fails
 * here by name.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import { ICON_FAMILIES, type IconFamily } from '../../../platform/iconFonts/contract';
import { currentGlyph } from './currentGlyph';
import { ICON_NAME_MAPS } from './ICON_NAME_MAPS';

/**
 * Resolving the package's own package.json finds its folder wherever the package manager has put
 * it.
 */
const fonts = join(
  dirname(createRequire(import.meta.url).resolve('@expo/vector-icons/package.json')),
  'build/vendor/react-native-vector-icons/glyphmaps',
);
/**
 * FontAwesome5 is the one family whose map has a file name other than the family's.
 */
const glyphsOf = (family: IconFamily): Record<string, unknown> =>
  JSON.parse(readFileSync(join(fonts, `${family === 'FontAwesome5' ? 'FontAwesome5Free' : family}.json`), 'utf8'));

test.each(ICON_FAMILIES)('%s has a glyph for every name', (family) => {
  const glyphs = glyphsOf(family);
  const names = Object.entries(ICON_NAME_MAPS[family]);
  // Keeps the entries without a glyph, so that a failure lists them.
  const blank = names.filter(([, glyph]) => !(currentGlyph(family, glyph) in glyphs));
  expect(blank).toEqual([]);
  // An empty map would pass the check above, hence a least number of names.
  expect(names.length).toBeGreaterThanOrEqual(39);
});

test('glyphs that screens name themselves are still there', () => {
  const named: [IconFamily, string[]][] = [
    ['AntDesign', ['star', 'caretleft', 'checkcircle', 'exclamationcircle', 'exclamationcircleo', 'aliwangwang-o1']],
    ['Ionicons', ['arrow-back', 'logo-whatsapp', 'ellipsis-horizontal-outline', 'radio']],
    ['MaterialCommunityIcons', ['account-edit', 'delete', 'help-circle', 'close', 'bell-outline']],
    ['MaterialIcons', ['close', 'delete', 'check', 'add']],
    ['Octicons', ['dot-fill']],
  ];
  for (const [family, glyphs] of named) {
    const known = glyphsOf(family);
    expect(glyphs.filter((glyph) => !(currentGlyph(family, glyph) in known))).toEqual([]);
  }
});
