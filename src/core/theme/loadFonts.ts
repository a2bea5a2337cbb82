import { fonts, type FontFile } from '../../platform/fonts';
import type { FontFamily } from './fontFamilies';

type Faces = () => { regular: FontFile; bold: FontFile };

/**
 * The font files, each family fetched when a theme first names it. A family that is not free to ship is
 * stood in for by the nearest free one.
 */
const FONT_FILES: Record<FontFamily, Faces> = {
  OpenSans: () => ({
    regular: require('@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf'),
    bold: require('@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf'),
  }),
  JosefinSans: () => ({
    regular: require('@expo-google-fonts/josefin-sans/400Regular/JosefinSans_400Regular.ttf'),
    bold: require('@expo-google-fonts/josefin-sans/700Bold/JosefinSans_700Bold.ttf'),
  }),
  Georgia: () => ({
    regular: require('@expo-google-fonts/gelasio/400Regular/Gelasio_400Regular.ttf'),
    bold: require('@expo-google-fonts/gelasio/700Bold/Gelasio_700Bold.ttf'),
  }),
  Iwona: () => ({
    regular: require('@expo-google-fonts/cabin/400Regular/Cabin_400Regular.ttf'),
    bold: require('@expo-google-fonts/cabin/700Bold/Cabin_700Bold.ttf'),
  }),
  Montserrat: () => ({
    regular: require('@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf'),
    bold: require('@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf'),
  }),
  PlayfairDisplay: () => ({
    regular: require('@expo-google-fonts/playfair-display/400Regular/PlayfairDisplay_400Regular.ttf'),
    bold: require('@expo-google-fonts/playfair-display/700Bold/PlayfairDisplay_700Bold.ttf'),
  }),
  Quicksand: () => ({
    regular: require('@expo-google-fonts/quicksand/400Regular/Quicksand_400Regular.ttf'),
    bold: require('@expo-google-fonts/quicksand/700Bold/Quicksand_700Bold.ttf'),
  }),
  Roboto: () => ({
    regular: require('@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf'),
    bold: require('@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf'),
  }),
  Verdana: () => ({
    regular: require('@expo-google-fonts/noto-sans/400Regular/NotoSans_400Regular.ttf'),
    bold: require('@expo-google-fonts/noto-sans/700Bold/NotoSans_700Bold.ttf'),
  }),
  Inter: () => ({
    regular: require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
    bold: require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
  }),
  WorkSans: () => ({
    regular: require('@expo-google-fonts/work-sans/400Regular/WorkSans_400Regular.ttf'),
    bold: require('@expo-google-fonts/work-sans/700Bold/WorkSans_700Bold.ttf'),
  }),
  Calibri: () => ({
    regular: require('@expo-google-fonts/carlito/400Regular/Carlito_400Regular.ttf'),
    bold: require('@expo-google-fonts/carlito/700Bold/Carlito_700Bold.ttf'),
  }),
  DmSans: () => ({
    regular: require('@expo-google-fonts/dm-sans/400Regular/DMSans_400Regular.ttf'),
    bold: require('@expo-google-fonts/dm-sans/700Bold/DMSans_700Bold.ttf'),
  }),
  AbitareSans: () => ({
    regular: require('@expo-google-fonts/asap/400Regular/Asap_400Regular.ttf'),
    bold: require('@expo-google-fonts/asap/700Bold/Asap_700Bold.ttf'),
  }),
  AmazonEmber: () => ({
    regular: require('@expo-google-fonts/source-sans-3/400Regular/SourceSans3_400Regular.ttf'),
    bold: require('@expo-google-fonts/source-sans-3/700Bold/SourceSans3_700Bold.ttf'),
  }),
  NeueHelvetica: () => ({
    regular: require('@expo-google-fonts/arimo/400Regular/Arimo_400Regular.ttf'),
    bold: require('@expo-google-fonts/arimo/700Bold/Arimo_700Bold.ttf'),
  }),
  Poppins: () => ({
    regular: require('@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf'),
    bold: require('@expo-google-fonts/poppins/700Bold/Poppins_700Bold.ttf'),
  }),
  PTSans: () => ({
    regular: require('@expo-google-fonts/pt-sans/400Regular/PTSans_400Regular.ttf'),
    bold: require('@expo-google-fonts/pt-sans/700Bold/PTSans_700Bold.ttf'),
  }),
};

/** Readies a regular face and its bold one under the names that the theme gives them. */
export async function loadFonts({ fontFamily, fontFamilyBold }: { fontFamily: string; fontFamilyBold: string }) {
  const { regular, bold } = FONT_FILES[fontFamily as FontFamily]();
  try {
    await Promise.all([fonts.load(fontFamily, regular), fonts.load(fontFamilyBold, bold)]);
  } catch (error) {
    console.warn(`The font ${fontFamily} could not be loaded; the system's own stands in.`, error);
  }
}

/** Where pages of HTML that the app writes itself find the theme's font. */
export const fontAddress = (fontFamily: string) => fonts.addressOf(FONT_FILES[fontFamily as FontFamily]().regular);
