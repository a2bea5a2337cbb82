import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { expect, test } from 'vitest';
import { currentGlyph } from './currentGlyph';
import { ICON_NAME_MAPS } from './ICON_NAME_MAPS';

const fonts = join(
  dirname(createRequire(import.meta.url).resolve('@expo/vector-icons/package.json')),
  'build/vendor/react-native-vector-icons/glyphmaps',
);
const FILES = [
  'FontAwesome',
  'FontAwesome5Free',
  'Ionicons',
  'MaterialCommunityIcons',
  'AntDesign',
  'Entypo',
  'EvilIcons',
  'Feather',
  'Fontisto',
  'MaterialIcons',
  'Octicons',
  'SimpleLineIcons',
  'Zocial',
];
const glyphsOf = (family: number): Record<string, unknown> =>
  JSON.parse(readFileSync(join(fonts, `${FILES[family]}.json`), 'utf8'));

test.each(FILES.map((file, family) => [file, family] as const))('%s has a glyph for every name', (_, family) => {
  const glyphs = glyphsOf(family);
  const names = Object.entries(ICON_NAME_MAPS[family]!);
  const blank = names.filter(([, glyph]) => !(currentGlyph(family, glyph) in glyphs));
  expect(blank).toEqual([]);
  expect(names.length).toBeGreaterThanOrEqual(39);
});

test('glyphs that screens name themselves are still there', () => {
  const named: [number, string[]][] = [
    [4, ['star', 'caretleft', 'checkcircle', 'exclamationcircle', 'exclamationcircleo', 'aliwangwang-o1']],
    [2, ['arrow-back', 'logo-whatsapp', 'ellipsis-horizontal-outline', 'radio']],
    [3, ['account-edit', 'delete', 'help-circle', 'close', 'bell-outline']],
    [9, ['close', 'delete', 'check', 'add']],
    [10, ['dot-fill']],
  ];
  for (const [family, glyphs] of named) {
    const known = glyphsOf(family);
    expect(glyphs.filter((glyph) => !(currentGlyph(family, glyph) in known))).toEqual([]);
  }
});
