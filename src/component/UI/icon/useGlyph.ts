import { useEffect, useReducer } from 'react';
import { iconFamily, type GlyphSet } from './iconFamilies';

const loaded = new Map<unknown, GlyphSet>();
/** Fonts on their way and fonts that are here. The browser's own list names a font before it can be drawn. */
const fonts = new Map<string, Promise<void>>();
const readyFonts = new Set<string>();

function loadFont(set: GlyphSet): Promise<void> {
  const name = set.getFontFamily();
  const loading = fonts.get(name) ?? set.loadFont().then(() => void readyFonts.add(name));
  fonts.set(name, loading);
  // One that failed is asked for again by the next icon.
  loading.catch(() => fonts.delete(name));
  return loading;
}

function find(family: number, glyph: string): GlyphSet | undefined {
  const sets = loaded.get(iconFamily(family).load);
  return sets?.StyledIconSet?.('regular', glyph) ?? sets;
}

async function load(family: number, glyph: string) {
  const { load: fetchSets } = iconFamily(family);
  if (!loaded.has(fetchSets)) loaded.set(fetchSets, (await fetchSets()).default as GlyphSet);
  await loadFont(find(family, glyph)!);
}

/** How to write a glyph: the character and its font. Nothing until the font is there, or when it lacks the glyph. */
export function useGlyph(family: number, glyph: string): { fontFamily: string; character: string } | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const set = find(family, glyph);
  const fontFamily = set?.getFontFamily();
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

  const code = ready ? set!.glyphMap[glyph] : undefined;
  return code === undefined ? undefined : { fontFamily: fontFamily!, character: String.fromCodePoint(code) };
}
