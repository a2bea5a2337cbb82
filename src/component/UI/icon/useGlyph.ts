import { isLoaded } from 'expo-font';
import { useEffect, useReducer } from 'react';
import { iconFamily, type GlyphSet } from './iconFamilies';

const loaded = new Map<unknown, GlyphSet>();

function find(family: number, glyph: string): GlyphSet | undefined {
  const sets = loaded.get(iconFamily(family).load);
  return sets?.StyledIconSet?.('regular', glyph) ?? sets;
}

async function load(family: number, glyph: string) {
  const { load: fetchSets } = iconFamily(family);
  if (!loaded.has(fetchSets)) loaded.set(fetchSets, (await fetchSets()).default as GlyphSet);
  await find(family, glyph)!.loadFont();
}

/** How to write a glyph: the character and its font. Nothing until the font is there, or when it lacks the glyph. */
export function useGlyph(family: number, glyph: string): { fontFamily: string; character: string } | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const set = find(family, glyph);
  const fontFamily = set?.getFontFamily();
  const ready = fontFamily !== undefined && isLoaded(fontFamily);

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

  const code = ready ? set!.glyphMap[glyph] : undefined;
  return code === undefined ? undefined : { fontFamily: fontFamily!, character: String.fromCodePoint(code) };
}
