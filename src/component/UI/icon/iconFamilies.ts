/** A font of icons, as its library hands it out. */
export interface GlyphSet {
  glyphMap: Record<string, number>;
  getFontFamily(): string;
  loadFont(): Promise<void>;
  /** Font Awesome 5 spreads its glyphs over three fonts; this is the one that has the glyph. */
  StyledIconSet?(style: string, glyph: string): GlyphSet;
}

interface IconFamily {
  /** The size of a glyph whose caller gives none. */
  size: number;
  load(): Promise<{ default: unknown }>;
}

/** The theme's `icons` is an index into this list. A family's names and font are fetched when first used. */
const ICON_FAMILIES: [IconFamily, ...IconFamily[]] = [
  { size: 20, load: () => import('@expo/vector-icons/FontAwesome') },
  { size: 20, load: () => import('@expo/vector-icons/FontAwesome5') },
  { size: 21, load: () => import('@expo/vector-icons/Ionicons') },
  { size: 23, load: () => import('@expo/vector-icons/MaterialCommunityIcons') },
  { size: 21, load: () => import('@expo/vector-icons/AntDesign') },
  { size: 26, load: () => import('@expo/vector-icons/Entypo') },
  { size: 26, load: () => import('@expo/vector-icons/EvilIcons') },
  { size: 21, load: () => import('@expo/vector-icons/Feather') },
  { size: 19, load: () => import('@expo/vector-icons/Fontisto') },
  { size: 25, load: () => import('@expo/vector-icons/MaterialIcons') },
  { size: 20, load: () => import('@expo/vector-icons/Octicons') },
  { size: 19, load: () => import('@expo/vector-icons/SimpleLineIcons') },
  { size: 17, load: () => import('@expo/vector-icons/Zocial') },
];

const OTHER_FAMILY: IconFamily = { ...ICON_FAMILIES[0], size: 22 };

export const iconFamily = (number: number): IconFamily => ICON_FAMILIES[number] ?? OTHER_FAMILY;
