import { useEffect, useReducer } from 'react';
import { fonts } from '../../../platform/fonts';
import { iconFamily, type GlyphSet } from './iconFamilies';

const loaded = new Map<unknown, GlyphSet>();
/** Comes with the first font: no first screen waits for the names of all its icons. */
let glyphOf: typeof import('./glyphOf').glyphOf | undefined;
const readyFonts = new Set<string>();

const find = (family: number) => loaded.get(iconFamily(family).load);

async function load(family: number, name: string, iconName: string) {
  const { load: fetchSet } = iconFamily(family);
  const [names, set] = await Promise.all([import('./glyphOf'), loaded.get(fetchSet) ?? fetchSet()]);
  glyphOf = names.glyphOf;
  loaded.set(fetchSet, set);
  const font = set.fontOf(glyphOf(family, name, iconName));
  await fonts.load(font.name, font.file);
  readyFonts.add(font.name);
}

/** How to write an icon: the character and its font. Nothing until the font is there, or when it lacks the glyph. */
export function useGlyph(family: number, name: string, iconName: string): { fontFamily: string; character: string } | undefined {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const set = find(family);
  const glyph = glyphOf?.(family, name, iconName) ?? '';
  const fontFamily = set?.fontOf(glyph).name;
  const ready = fontFamily !== undefined && readyFonts.has(fontFamily);

  useEffect(() => {
    if (ready || !(name || iconName)) return;
    let shown = true;
    load(family, name, iconName).then(
      () => shown && redraw(),
      (error) => console.warn(`The icons of family ${family} could not be loaded:`, error),
    );
    return () => {
      shown = false;
    };
  }, [family, name, iconName, ready]);

  const code = ready ? set!.codes[glyph] : undefined;
  return code === undefined ? undefined : { fontFamily: fontFamily!, character: String.fromCodePoint(code) };
}
