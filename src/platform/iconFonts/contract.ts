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

export interface IconFonts {
  /** Readies the font that holds the glyph. Nothing when the family lacks it. */
  load(family: IconFamily, glyph: string): Promise<Glyph | undefined>;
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
