/*
 * Turns the theme's icon number into a default glyph size and a loader for the matching characters
 * and font. iconFamily picks an entry of the list, and the entry's load gives a GlyphSet, in which
 * a glyph name leads to its character code and to the font to draw it with. Families with a single
 * font share one loader builder, while the one spread over several fonts has its own loader, which
 * also reads which glyph belongs to which font. The glyph maps wait for load, and nothing here
 * keeps the resulting GlyphSet, so a second call builds a new one.
 */
import type { FontFile } from '../../../platform/fonts';

interface IconFont {
  name: string;
  file: FontFile;
}

/** The characters by glyph name, and the font that has them. */
export interface GlyphSet {
  /**
   * A name that the map lacks gives undefined at run time, although the type promises a number.
   */
  codes: Record<string, number>;
  /**
   * Gives a font for unknown names too, so an answer from here is no proof that the glyph exists;
   * codes tells that.
   */
  fontOf(glyph: string): IconFont;
}

/**
 * Private to this module, and not the type of the same name in platform/iconFonts/contract, whose
 * values are names such as 'Ionicons' and not objects.
 */
interface IconFamily {
  /** The size of a glyph whose caller gives none. */
  size: number;
  load(): Promise<GlyphSet>;
}

/**
 * Works in two steps: the list calls it at once with the font, and the function it returns becomes
 * the family's load, which runs fetchCodes when called. A failed fetch rejects that load.
 */
const oneFont = (font: IconFont, fetchCodes: () => Promise<{ default: Record<string, number> }>) => async () => {
  // A JSON module that is imported this way has its content under default.
  const { default: codes } = await fetchCodes();
  return { codes, fontOf: () => font };
};

/** Its glyphs are spread over three fonts. The outlined form goes before the filled one. */
async function fontAwesome5(): Promise<GlyphSet> {
  // Both files are fetched side by side, and load rejects if either fails. The names on the left
  // follow the order of the imports below: first the codes, then the lists of glyph names by font.
  const [{ default: codes }, { default: names }] = await Promise.all([
    import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome5Free.json'),
    import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome5Free_meta.json'),
  ]);
  const regular = { name: 'FontAwesome5Free-Regular', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Regular.ttf') };
  const solid = { name: 'FontAwesome5Free-Solid', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Solid.ttf') };
  const brands = { name: 'FontAwesome5Free-Brand', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Brands.ttf') };
  return {
    codes,
    // The order of the checks decides for a glyph that is in several lists: one listed under both
    // regular and solid gets the regular font, and one listed under solid alone passes the first
    // two checks and gets the solid font.
    fontOf(glyph) {
      if (names.regular.includes(glyph)) return regular;
      if (names.brands.includes(glyph)) return brands;
      // A name in none of the lists ends with the regular font, so that the result is always a
      // font.
      return names.solid.includes(glyph) ? solid : regular;
    },
  };
}

/** The theme's `icons` is an index into this list. A family's names and font are fetched when first used. */
const ICON_FAMILIES: [IconFamily, ...IconFamily[]] = [
  {
    size: 20,
    load: oneFont(
      { name: 'FontAwesome', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome.json'),
    ),
  },
  { size: 20, load: fontAwesome5 },
  {
    size: 21,
    load: oneFont(
      { name: 'ionicons', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json'),
    ),
  },
  {
    size: 23,
    load: oneFont(
      { name: 'material-community', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json'),
    ),
  },
  {
    size: 21,
    load: oneFont(
      { name: 'anticon', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/AntDesign.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/AntDesign.json'),
    ),
  },
  {
    size: 26,
    load: oneFont(
      { name: 'entypo', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Entypo.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Entypo.json'),
    ),
  },
  {
    size: 26,
    load: oneFont(
      { name: 'evilicons', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/EvilIcons.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/EvilIcons.json'),
    ),
  },
  {
    size: 21,
    load: oneFont(
      { name: 'feather', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Feather.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Feather.json'),
    ),
  },
  {
    size: 19,
    load: oneFont(
      { name: 'Fontisto', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Fontisto.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Fontisto.json'),
    ),
  },
  {
    size: 25,
    load: oneFont(
      { name: 'material', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json'),
    ),
  },
  {
    size: 20,
    load: oneFont(
      { name: 'octicons', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Octicons.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Octicons.json'),
    ),
  },
  {
    size: 19,
    load: oneFont(
      { name: 'simple-line-icons', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/SimpleLineIcons.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/SimpleLineIcons.json'),
    ),
  },
  {
    size: 17,
    load: oneFont(
      { name: 'zocial', file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Zocial.ttf') },
      () => import('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Zocial.json'),
    ),
  },
];

/**
 * Shares the first family's loader, and so its font and names, but has a size of its own: number 0
 * gives glyphs of 20, a number outside the list gives 22.
 */
const OTHER_FAMILY: IconFamily = { ...ICON_FAMILIES[0], size: 22 };

/**
 * The list runs from 0 to 12, so 4 gives the AntDesign entry with size 21, while 13, -1 or NaN
 * finds nothing and gets the other family. A new entry belongs at the end, since one put in
 * between would shift the numbers that themes already use.
 */
export const iconFamily = (number: number): IconFamily => ICON_FAMILIES[number] ?? OTHER_FAMILY;
