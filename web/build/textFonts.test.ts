/*
 * Checks the fonts that both kinds of device get: the plugin's `load` gives the browsers' files,
 * Metro's resolver those of phones. Each file is cut down to a single sign, and the result shows
 * whether the font can draw it.
 */
import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import subsetFont from 'subset-font';
import { expect, test } from 'vitest';
import { textFonts } from './textFonts';

const require = createRequire(import.meta.url);
const FACES = ['400Regular/PTSans_400Regular.ttf', '700Bold/PTSans_700Bold.ttf'].map((face) => `@expo-google-fonts/pt-sans/${face}`);

async function ofBrowsers(face: string) {
  const files: Buffer[] = [];
  // `load` needs only `emitFile` from its `this`, so a bare object collects what it emits: two
  // files for each face, the Latin one and the whole one.
  const { load } = textFonts() as unknown as { load: (this: object, id: string) => Promise<unknown> };
  await load.call({ emitFile: ({ source }: { source: Buffer }) => files.push(source) }, require.resolve(face));
  return files;
}

async function ofPhones(face: string) {
  type Resolve = (context: object, name: string, platform: string) => { filePaths: string[] };
  const { resolver } = require('../../metro.config.js') as { resolver: { resolveRequest: Resolve } };
  return resolver.resolveRequest({}, face, 'android').filePaths.map((file) => readFileSync(file));
}

test.each([
  ['browsers', ofBrowsers],
  ['phones', ofPhones],
])(
  'no price in rupees is read as one in roubles, in what %s get',
  async (_who, filesOf) => {
    const files = (await Promise.all(FACES.map(filesOf))).flat();
    // Without this an empty list would pass, as the loop would check nothing.
    expect(files.length).toBeGreaterThan(1);
    for (const file of files) {
      const [rupee, rouble, nothing] = await Promise.all(
        ['₹', '₽', ''].map((text) => subsetFont(file, text, { targetFormat: 'truetype' })),
      );
      // A sign that the font lacks adds no glyph, so its subset equals `nothing`. The rouble has
      // to differ, which also shows that the comparison can tell.
      expect(rupee).toEqual(nothing);
      expect(rouble).not.toEqual(nothing);
    }
  },
  30000,
);
