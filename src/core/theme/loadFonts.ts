/*
 * Maps the theme's font family names to pairs of bundled font files and hands a pair to the
 * platform's font module. Both exported functions look up the same table: one loads the two faces
 * and resolves even when the loading fails, the other gives their addresses at once. The key is
 * the name that the theme speaks of, and the imported file is what gets drawn, so the two can
 * differ: Georgia is drawn with Gelasio, Calibri with Carlito.
 */
import arimoBold from '@expo-google-fonts/arimo/700Bold/Arimo_700Bold.ttf';
import arimoRegular from '@expo-google-fonts/arimo/400Regular/Arimo_400Regular.ttf';
import asapBold from '@expo-google-fonts/asap/700Bold/Asap_700Bold.ttf';
import asapRegular from '@expo-google-fonts/asap/400Regular/Asap_400Regular.ttf';
import cabinBold from '@expo-google-fonts/cabin/700Bold/Cabin_700Bold.ttf';
import cabinRegular from '@expo-google-fonts/cabin/400Regular/Cabin_400Regular.ttf';
import carlitoBold from '@expo-google-fonts/carlito/700Bold/Carlito_700Bold.ttf';
import carlitoRegular from '@expo-google-fonts/carlito/400Regular/Carlito_400Regular.ttf';
import dMSansBold from '@expo-google-fonts/dm-sans/700Bold/DMSans_700Bold.ttf';
import dMSansRegular from '@expo-google-fonts/dm-sans/400Regular/DMSans_400Regular.ttf';
import gelasioBold from '@expo-google-fonts/gelasio/700Bold/Gelasio_700Bold.ttf';
import gelasioRegular from '@expo-google-fonts/gelasio/400Regular/Gelasio_400Regular.ttf';
import interBold from '@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf';
import interRegular from '@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf';
import josefinSansBold from '@expo-google-fonts/josefin-sans/700Bold/JosefinSans_700Bold.ttf';
import josefinSansRegular from '@expo-google-fonts/josefin-sans/400Regular/JosefinSans_400Regular.ttf';
import montserratBold from '@expo-google-fonts/montserrat/700Bold/Montserrat_700Bold.ttf';
import montserratRegular from '@expo-google-fonts/montserrat/400Regular/Montserrat_400Regular.ttf';
import notoSansBold from '@expo-google-fonts/noto-sans/700Bold/NotoSans_700Bold.ttf';
import notoSansRegular from '@expo-google-fonts/noto-sans/400Regular/NotoSans_400Regular.ttf';
import openSansBold from '@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf';
import openSansRegular from '@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf';
import pTSansBold from '@expo-google-fonts/pt-sans/700Bold/PTSans_700Bold.ttf';
import pTSansRegular from '@expo-google-fonts/pt-sans/400Regular/PTSans_400Regular.ttf';
import playfairDisplayBold from '@expo-google-fonts/playfair-display/700Bold/PlayfairDisplay_700Bold.ttf';
import playfairDisplayRegular from '@expo-google-fonts/playfair-display/400Regular/PlayfairDisplay_400Regular.ttf';
import poppinsBold from '@expo-google-fonts/poppins/700Bold/Poppins_700Bold.ttf';
import poppinsRegular from '@expo-google-fonts/poppins/400Regular/Poppins_400Regular.ttf';
import quicksandBold from '@expo-google-fonts/quicksand/700Bold/Quicksand_700Bold.ttf';
import quicksandRegular from '@expo-google-fonts/quicksand/400Regular/Quicksand_400Regular.ttf';
import robotoBold from '@expo-google-fonts/roboto/700Bold/Roboto_700Bold.ttf';
import robotoRegular from '@expo-google-fonts/roboto/400Regular/Roboto_400Regular.ttf';
import sourceSans3Bold from '@expo-google-fonts/source-sans-3/700Bold/SourceSans3_700Bold.ttf';
import sourceSans3Regular from '@expo-google-fonts/source-sans-3/400Regular/SourceSans3_400Regular.ttf';
import workSansBold from '@expo-google-fonts/work-sans/700Bold/WorkSans_700Bold.ttf';
import workSansRegular from '@expo-google-fonts/work-sans/400Regular/WorkSans_400Regular.ttf';
import { fonts, type FontFile, type FontNames } from '../../platform/fonts';
import type { FontFamily } from './fontFamilies';

/**
 * One family in its two weights. The table below is a Record over FontFamily, so each member of
 * that type needs an entry with both files before the code compiles.
 */
interface Faces {
  /**
   * Weight 400 throughout the table, loaded under the plain family name.
   */
  regular: FontFile;
  /**
   * Weight 700 throughout the table, loaded with the whole names object and not the family name
   * alone.
   */
  bold: FontFile;
}

/**
 * The font files, each family fetched when a theme first names it. A family that is not free to ship is
 * stood in for by the nearest free one.
 */
const FONT_FILES: Record<FontFamily, Faces> = {
  OpenSans: { regular: openSansRegular, bold: openSansBold },
  JosefinSans: { regular: josefinSansRegular, bold: josefinSansBold },
  Georgia: { regular: gelasioRegular, bold: gelasioBold },
  Iwona: { regular: cabinRegular, bold: cabinBold },
  Montserrat: { regular: montserratRegular, bold: montserratBold },
  PlayfairDisplay: { regular: playfairDisplayRegular, bold: playfairDisplayBold },
  Quicksand: { regular: quicksandRegular, bold: quicksandBold },
  Roboto: { regular: robotoRegular, bold: robotoBold },
  Verdana: { regular: notoSansRegular, bold: notoSansBold },
  Inter: { regular: interRegular, bold: interBold },
  WorkSans: { regular: workSansRegular, bold: workSansBold },
  Calibri: { regular: carlitoRegular, bold: carlitoBold },
  DmSans: { regular: dMSansRegular, bold: dMSansBold },
  AbitareSans: { regular: asapRegular, bold: asapBold },
  AmazonEmber: { regular: sourceSans3Regular, bold: sourceSans3Bold },
  NeueHelvetica: { regular: arimoRegular, bold: arimoBold },
  Poppins: { regular: poppinsRegular, bold: poppinsBold },
  PTSans: { regular: pTSansRegular, bold: pTSansBold },
};

/** Readies a regular face and its bold one under the names that the theme gives them. */
export async function loadFonts(names: FontNames) {
  const { fontFamily } = names;
  // The family must be a key of the table; the cast checks nothing at run time. The lookup stands
  // before the try, so a name without an entry rejects the promise and does not end in the warning
  // below.
  const { regular, bold } = FONT_FILES[fontFamily as FontFamily];
  try {
    // The two loads run side by side, and the wait ends when both are done or at the first
    // failure. A failure does not cancel the other load, so one weight may still arrive after the
    // warning.
    await Promise.all([fonts.load(fontFamily, regular), fonts.loadBold(names, bold)]);
  } catch (error) {
    // The error goes no further than this line, so a caller that waits for the fonts before it
    // draws can go on either way.
    console.warn(`The font ${fontFamily} could not be loaded; the system's own stands in.`, error);
  }
}

/** Where pages of HTML that the app writes itself find the theme's font. */
export function fontAddresses(fontFamily: string) {
  // Needs no earlier call of loadFonts. The same rule holds for the name, but this function is not
  // async, so an unknown one throws straight at the caller.
  const { regular, bold } = FONT_FILES[fontFamily as FontFamily];
  // For Georgia these are the addresses of the two Gelasio files. The family name is not part of
  // the result, so the caller has to pair them with it.
  return { regular: fonts.addressOf(regular), bold: fonts.addressOf(bold) };
}
