/*
 * Loads a font through a faked FontFace and document, first offline and then twice at once. The
 * order matters: the failed attempt has to be forgotten before the next can succeed.
 */
import { expect, it, vi } from 'vitest';
import { fonts } from '.';

/** The faces that the page has, and what was fetched at once. */
const page = { faces: [] as Face[], isReachable: true };
class Face {
  isLoaded = false;
  constructor(
    readonly name: string,
    readonly source: string,
    readonly look: { weight: string; unicodeRange?: string },
  ) {}
  /**
   * Marks only the faces that the code itself loads; the others are left to the browser.
   */
  async load() {
    if (!page.isReachable) throw new Error('offline');
    this.isLoaded = true;
  }
}
vi.stubGlobal('FontFace', Face);
vi.stubGlobal('document', { fonts: { add: (face: Face) => page.faces.push(face) } });

it('a text begins with its Latin letters, gets the others when it has some, and asks again after an outage', async () => {
  const file = '/assets/Poppins.woff2' as never;
  page.isReachable = false;
  await expect(fonts.load('Poppins', file)).rejects.toThrow('offline');
  page.isReachable = true;
  // The failed attempt has added its faces too.
  page.faces = [];
  // Both calls share one loading, so there are two faces and not four.
  await Promise.all([fonts.load('Poppins', file), fonts.load('Poppins', file)]);
  const [others, latin] = page.faces;
  expect(page.faces).toHaveLength(2);
  expect([latin!.isLoaded, latin!.source, others!.isLoaded, others!.source]).toEqual([
    true,
    'url("/assets/Poppins.woff2")',
    false,
    'url("/assets/Poppins.ttf")',
  ]);
  // Poppins is among the fonts that also write Devanagari.
  expect(others!.look.unicodeRange).toContain('U+900-97f');
  await fonts.loadBold({ fontFamily: 'Poppins' } as never, file);
  expect(page.faces.at(-1)!.look.weight).toBe('bold');
});
