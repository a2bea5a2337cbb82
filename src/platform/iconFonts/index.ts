/*
 * Finds an icon's character and loads its font on a phone. A family's fonts and codes are required
 * at the first load() and kept in `known`; glyphIn then picks the first font that has the glyph,
 * and fonts.load readies it before the glyph is handed out. The name given to fonts.load and the
 * fontFamily returned are the same string, and must stay so. Since here() finds nothing, callers
 * get their glyphs from load() alone.
 */
import { fonts, type FontFile } from '../fonts';
import { glyphIn, type Glyph, type IconFamily, type IconFont, type IconFonts, type IconSign } from './contract';

export * from './contract';

type Codes = Record<string, number>;

/** Its glyphs are spread over three fonts. The outlined form goes before the filled one. */
function fontAwesome5(): IconFont<FontFile>[] {
  const codes: Codes = require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome5Free.json');
  const names = require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome5Free_meta.json');
  // Cuts the shared code map down to the glyphs that one font holds. Without this glyphIn would
  // stop at the first font for every glyph, also for those it can't draw. A name without a code is
  // dropped, so String.fromCodePoint never gets undefined.
  const only = (glyphs: string[]) => Object.fromEntries(glyphs.flatMap((glyph) => (codes[glyph] ? [[glyph, codes[glyph]]] : [])));
  // The order decides: "heart" is found in the regular font and the search ends there, while
  // "search" falls through to the solid one.
  return [
    {
      name: 'FontAwesome5Free-Regular',
      file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Regular.ttf'),
      codes: only(names.regular),
    },
    {
      name: 'FontAwesome5Free-Brand',
      file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Brands.ttf'),
      codes: only(names.brands),
    },
    {
      name: 'FontAwesome5Free-Solid',
      file: require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome5_Solid.ttf'),
      codes: only(names.solid),
    },
  ];
}

/**
 * Wraps a single font in a list, so that glyphIn can search these families and FontAwesome5 alike.
 */
const one = (name: string, file: FontFile, codes: Codes) => [{ name, file, codes }];

/** Read when first used: some have thousands of names. */
const FAMILIES: Record<IconFamily, () => IconFont<FontFile>[]> = {
  // Each path is written out in full because the phone's bundler resolves require() at build time
  // and can't follow a path put together from the family's name.
  FontAwesome: () =>
    one(
      'FontAwesome',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/FontAwesome.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/FontAwesome.json'),
    ),
  FontAwesome5: fontAwesome5,
  // The font's name needn't be the family's: here it is "ionicons", and that is what load()
  // returns as fontFamily.
  Ionicons: () =>
    one(
      'ionicons',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Ionicons.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Ionicons.json'),
    ),
  MaterialCommunityIcons: () =>
    one(
      'material-community',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialCommunityIcons.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialCommunityIcons.json'),
    ),
  AntDesign: () =>
    one(
      'anticon',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/AntDesign.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/AntDesign.json'),
    ),
  Entypo: () =>
    one(
      'entypo',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Entypo.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Entypo.json'),
    ),
  EvilIcons: () =>
    one(
      'evilicons',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/EvilIcons.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/EvilIcons.json'),
    ),
  Feather: () =>
    one(
      'feather',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Feather.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Feather.json'),
    ),
  Fontisto: () =>
    one(
      'Fontisto',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Fontisto.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Fontisto.json'),
    ),
  MaterialIcons: () =>
    one(
      'material',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/MaterialIcons.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/MaterialIcons.json'),
    ),
  Octicons: () =>
    one(
      'octicons',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Octicons.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Octicons.json'),
    ),
  SimpleLineIcons: () =>
    one(
      'simple-line-icons',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/SimpleLineIcons.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/SimpleLineIcons.json'),
    ),
  Zocial: () =>
    one(
      'zocial',
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/Fonts/Zocial.ttf'),
      require('@expo/vector-icons/build/vendor/react-native-vector-icons/glyphmaps/Zocial.json'),
    ),
};

/**
 * Filled by load() and never emptied, so a family's list is built once.
 */
const known: Partial<Record<IconFamily, IconFont<FontFile>[]>> = {};

export const iconFonts = {
  // A phone has its fonts with the app.
  ready: async (_family: IconFamily) => undefined,
  here: (_family: IconFamily, _sign: IconSign): Glyph | undefined => undefined,
  async load(family, _sign, glyphOf) {
    // The family is read before glyphOf is awaited. If glyphOf fails, load() fails with it, but
    // the family stays in `known`.
    const found = glyphIn((known[family] ??= FAMILIES[family]()), await glyphOf());
    if (!found) return undefined;
    // Awaited so that nobody gets a character whose font isn't there yet; a failed load rejects
    // instead of giving a glyph.
    await fonts.load(found.font.name, found.font.file);
    return { fontFamily: found.font.name, character: found.character };
  },
} satisfies IconFonts;
