/*
 * Draws icons in a browser while fetching as little as it can. ready() imports a family's small
 * fonts and loads them, here() looks an icon up in them without waiting, and load() tries here()
 * first and fetches the whole family only when that finds nothing. All three rely on `readied`,
 * which holds a family once its small fonts have loaded.
 */
import { memberOf } from '../../base/memberOf';
import { fonts, type FontFile } from '../fonts';
import { glyphIn, type IconFamily, type IconFont, type IconFonts, type IconSign } from './contract';

export * from './contract';

interface IconFiles {
  /** The icons that the app draws, in fonts of their own. The codes go by the app's own names for them. */
  named: IconFont<string>[];
  /** The glyphs that stand for logical names. */
  names: Record<string, string>;
  /** All others: only a customer's theme asks for one of these. */
  whole(): Promise<{ default: IconFont<string>[] }>;
}

/** Made by the build: `web/build/iconFonts.ts`. */
const FAMILIES: Record<IconFamily, () => Promise<IconFiles>> = {
  // Paths written out let the bundler split off each family, to be fetched when first asked for.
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

const readied = new Map<IconFamily, IconFiles>();

async function ready(family: IconFamily) {
  const files = readied.get(family) ?? (await FAMILIES[family]());
  if (!readied.has(family)) await Promise.all(files.named.map(({ name, file }) => fonts.load(name, file as unknown as FontFile)));
  // Set only after the loads: until then here() must find nothing, and a failed load leaves the
  // family to be tried anew.
  readied.set(family, files);
  return files;
}

function here(family: IconFamily, { name, iconName }: IconSign) {
  const files = readied.get(family);
  // iconName wins over name, which has to be turned into a glyph first.
  const found = files && glyphIn(files.named, iconName || (memberOf(files.names, name) ?? ''));
  return found && { fontFamily: found.font.name, character: found.character };
}

export const iconFonts = {
  ready,
  here,
  async load(family, sign, glyphOf) {
    const { whole } = await ready(family);
    const drawn = here(family, sign);
    if (drawn) return drawn;
    const found = glyphIn((await whole()).default, await glyphOf());
    if (!found) return undefined;
    await fonts.load(found.font.name, found.font.file as unknown as FontFile);
    return { fontFamily: found.font.name, character: found.character };
  },
} satisfies IconFonts;
