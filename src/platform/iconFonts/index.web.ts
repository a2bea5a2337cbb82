import { fonts, type FontFile } from '../fonts';
import { glyphIn, type IconFamily, type IconFont, type IconFonts } from './contract';

export * from './contract';

interface IconFiles {
  /** The glyphs that the app names, in a font of their own that comes with their codes. */
  named: IconFont<string>[];
  /** All others: only a customer's theme asks for one of these. */
  whole(): Promise<{ default: IconFont<string>[] }>;
}

/** Made by the build: `web/build/iconFonts.ts`. */
const FAMILIES: Record<IconFamily, () => Promise<IconFiles>> = {
  FontAwesome: () => import('virtual:icons/FontAwesome'),
  FontAwesome5: () => import('virtual:icons/FontAwesome5'),
  Ionicons: () => import('virtual:icons/Ionicons'),
  MaterialCommunityIcons: () => import('virtual:icons/MaterialCommunityIcons'),
  AntDesign: () => import('virtual:icons/AntDesign'),
  Entypo: () => import('virtual:icons/Entypo'),
  EvilIcons: () => import('virtual:icons/EvilIcons'),
  Feather: () => import('virtual:icons/Feather'),
  Fontisto: () => import('virtual:icons/Fontisto'),
  MaterialIcons: () => import('virtual:icons/MaterialIcons'),
  Octicons: () => import('virtual:icons/Octicons'),
  SimpleLineIcons: () => import('virtual:icons/SimpleLineIcons'),
  Zocial: () => import('virtual:icons/Zocial'),
};

export const iconFonts = {
  async load(family, glyph) {
    const { named, whole } = await FAMILIES[family]();
    const found = glyphIn(named, glyph) ?? glyphIn((await whole()).default, glyph);
    if (!found) return undefined;
    await fonts.load(found.font.name, found.font.file as unknown as FontFile);
    return { fontFamily: found.font.name, character: found.character };
  },
} satisfies IconFonts;
