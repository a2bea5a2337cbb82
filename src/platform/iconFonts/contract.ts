/** The icon fonts. A theme's `icons` is an index into this list. */
export const ICON_FAMILIES = [
  'FontAwesome',
  'FontAwesome5',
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
] as const;

export type IconFamily = (typeof ICON_FAMILIES)[number];

/** How to write an icon. */
export interface Glyph {
  fontFamily: string;
  character: string;
}

/** An icon as the app asks for it: by its glyph or, without one, by what it stands for. */
export interface IconSign {
  name: string;
  iconName: string;
}

export interface IconFonts {
  /** Readies what the app draws of a family. */
  ready(family: IconFamily): Promise<unknown>;
  /** The icon, if it can be drawn at once. */
  here(family: IconFamily, sign: IconSign): Glyph | undefined;
  /** Readies the font that holds the icon. Nothing when the family lacks it. `glyphOf` tells how that font names it. */
  load(family: IconFamily, sign: IconSign, glyphOf: () => Promise<string>): Promise<Glyph | undefined>;
}

/** A font with the codes of its glyphs. */
export interface IconFont<File> {
  name: string;
  file: File;
  codes: Record<string, number>;
}

export function glyphIn<File>(fonts: IconFont<File>[], glyph: string) {
  const font = fonts.find(({ codes }) => Object.hasOwn(codes, glyph));
  return font && { font, character: String.fromCodePoint(font.codes[glyph]!) };
}
