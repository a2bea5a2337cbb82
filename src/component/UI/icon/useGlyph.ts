import { useEffect, useReducer, useState } from 'react';
import { iconFonts, type Glyph, type IconFamily, type IconSign } from '../../../platform/iconFonts';
import { whenBack } from '../whenBack';

const known = new Map<string, Glyph | undefined>();

async function load(key: string, family: IconFamily, sign: IconSign) {
  // The names of all icons are many, and a browser has those that it draws with their font.
  const glyphOf = async () => (await import('./glyphOf')).glyphOf(family, sign.name, sign.iconName);
  known.set(key, await iconFonts.load(family, sign, glyphOf));
}

const FIRST_PAUSE = 2000;

/** How to write an icon. Nothing until its font is there, or when no font has it. */
export function useGlyph(family: IconFamily, name: string, iconName: string): Glyph | undefined {
  const key = `${family} ${name} ${iconName}`;
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const [attempt, setAttempt] = useState(0);
  const drawn = known.get(key) ?? iconFonts.here(family, { name, iconName });
  const isKnown = Boolean(drawn) || known.has(key) || !(name || iconName);

  useEffect(() => {
    if (isKnown) return;
    let end = () => undefined as void;
    let shown = true;
    load(key, family, { name, iconName }).then(
      () => shown && redraw(),
      (error) => {
        console.warn(`The icons of ${family} could not be loaded:`, error);
        if (shown) end = whenBack(FIRST_PAUSE * 2 ** attempt, () => setAttempt(attempt + 1));
      },
    );
    return () => {
      shown = false;
      end();
    };
  }, [family, name, iconName, key, isKnown, attempt]);
  return drawn;
}
