import { useEffect, useReducer } from 'react';
import { fonts } from '../../../platform/fonts';
import { iconFamily, type GlyphSet } from './iconFamilies';

const loaded = new Map<unknown, GlyphSet>();
const readyFonts = new Set<string>();

const find = (family: number) => loaded.get(iconFamily(family).load);

async function load(family: number, glyph: string) {
  const { load: fetchSet } = iconFamily(family);
  if (!loaded.has(fetchSet)) loaded.set(fetchSet, await fetchSet());
  const { name, file } = loaded.get(fetchSet)!.fontOf(glyph);
  await fonts.load(name, file);
  readyFonts.add(name);
}

/** How to write a glyph: the character and its font. Nothing until the font is there, or when it lacks the glyph. */
export function useGlyph(family: number, glyph: string): { fontFamily: string; character: string } | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const set = find(family);
  const fontFamily = set?.fontOf(glyph).name;
  const ready = fontFamily !== undefined && readyFonts.has(fontFamily);

  useEffect(() => {
    if (ready || !glyph) return;
    let shown = true;
    load(family, glyph).then(
      () => shown && redraw(),
      (error) => console.warn(`The icons of family ${family} could not be loaded:`, error),
    );
    return () => {
      shown = false;
    };
  }, [family, glyph, ready]);

  const code = ready ? set!.codes[glyph] : undefined;
  return code === undefined ? undefined : { fontFamily: fontFamily!, character: String.fromCodePoint(code) };
}
