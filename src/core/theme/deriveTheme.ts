import { readableOn, SMALL_TEXT_CONTRAST } from '../../base/colours';
import { absoluteAddress, settings } from '../../base/settings';
import type { PlatformName } from '../../platform/target';
import type { ConfigurationRecord, ThemeConfig } from '../../services/records';
import type { ColorPalette, CompleteTheme, DerivedConfiguration } from '../context/dataStore';
import { DEFAULT_STRING } from './DEFAULT_STRING';
import { DEFAULT_THEME } from './DEFAULT_THEME';
import { DEFAULT_FONT, FONT_FAMILIES } from './fontFamilies';
import { ICON_TEXT } from './ICON_TEXT';
import { solidColour } from './solidColour';

const DEFAULT_AD_INTERVAL = 20;
const IMAGE_CDN = settings.imageCdnUrl && `${absoluteAddress(settings.imageCdnUrl).replace(/\/$/, '')}/q100-efalse-ptrue-fauto/`;

/** The picture as the image service serves it, in the best form for the device. */
export function getCdnImageUrl(address: string | undefined): string | undefined {
  return !address || address.includes(IMAGE_CDN) ? address || undefined : IMAGE_CDN + address;
}

/** The table's own texts, and the default for every key that it lacks or leaves empty. */
const fillTexts = (given: Record<string, string> = {}, defaults: Record<string, string>) => {
  const missing = Object.entries(defaults).filter(([key]) => !given[key]);
  return { ...given, ...Object.fromEntries(missing) };
};

const fillDownloadButtons = (given: ThemeConfig['showDownloadButton']) => ({
  top: true,
  bottom: true,
  ...(typeof given === 'object' ? given : undefined),
});

export const completeTheme = (theme: ThemeConfig = structuredClone(DEFAULT_THEME)): CompleteTheme => ({
  ...theme,
  cardType: theme.contentComponents?.videoCard ?? 0,
  mobileTabs: theme.mobileTabs ?? 0,
  btnConfig: theme.btnConfig ?? { type: 'linear', direction: 3 },
  bgConfig: theme.bgConfig ?? { type: 'linear', direction: 0 },
  contributions: theme.contributions ?? false,
  loginConfiguration: theme.loginConfiguration ?? { ...DEFAULT_THEME.loginConfiguration },
  alias: fillTexts(theme.alias, DEFAULT_STRING),
  iconText: fillTexts(theme.iconText, ICON_TEXT),
  sidebar: theme.sidebar ?? true,
  showDownloadButton: fillDownloadButtons(theme.showDownloadButton),
});

/** The places of text and icons in a palette. */
const WORDS = [2, 3];

/** A colour that the customer left out, or that is none, is the built-in one: for words, as it can be read on the customer's ground. */
export function toPalette(colours: readonly (string | undefined)[] = []): ColorPalette {
  const ground = solidColour(colours[1]);
  const complete = DEFAULT_THEME.palette.map((builtIn, place) => {
    const standIn = WORDS.includes(place) ? readableOn(ground, builtIn, SMALL_TEXT_CONTRAST) : builtIn;
    return solidColour(colours[place], ground) ?? standIn;
  });
  const [primaryColor, backgroundColor, textColor, iconColor, buttonColor, buttonTextColor] = complete as [
    string,
    string,
    string,
    string,
    string,
    string,
  ];
  return { primaryColor, backgroundColor, textColor, iconColor, buttonColor, buttonTextColor };
}

/** A gradient counts only with exactly five colours. */
function fiveColours(given: (string | undefined)[] | undefined, colour: string, ground: string): string[] {
  const colours = given?.map((each) => solidColour(each, ground)) ?? [];
  return colours.length === 5 && colours.every((each) => each !== undefined) ? colours : Array<string>(5).fill(colour);
}

function toFonts(font: number | undefined, platform: PlatformName) {
  const fontFamily = FONT_FAMILIES[font ?? -1] ?? DEFAULT_FONT;
  return { fontFamily, fontFamilyBold: `${fontFamily}${platform === 'ios' ? '-Bold' : 'Bold'}` };
}

/** The colours that the theme has beside its palette, which other colours are chosen for. */
function solidColours(theme: CompleteTheme, ground: string): CompleteTheme {
  const { backgroundColor, bottomPanelColor, playlistConfiguration } = theme;
  const solid = (colour: string | undefined) => solidColour(colour, ground);
  return {
    ...theme,
    ...(backgroundColor && { backgroundColor: solid(backgroundColor) }),
    ...(bottomPanelColor && { bottomPanelColor: solid(bottomPanelColor) }),
    ...(playlistConfiguration && {
      playlistConfiguration: { ...playlistConfiguration, titleTextColor: solid(playlistConfiguration.titleTextColor) },
    }),
  };
}

type DerivedLook = Omit<DerivedConfiguration, 'user' | 'isUserAuthorized' | 'keycloakSSOAuthUrl'>;

/** The whole look of the app from one record. Deriving a derived record again changes nothing. */
export function deriveLook(record: ConfigurationRecord, platform: PlatformName): DerivedLook {
  const colorPallete = toPalette(record.theme?.palette ?? DEFAULT_THEME.palette);
  const { backgroundColor } = colorPallete;
  const themeConfig = solidColours(completeTheme(record.theme), backgroundColor);
  return {
    configuration: {
      ...record,
      ...(record.backgroundImage && { backgroundImage: getCdnImageUrl(record.backgroundImage) }),
      ...(record.theme && { theme: themeConfig }),
    },
    themeConfig,
    colorPallete,
    gradient: fiveColours(themeConfig.gradient, colorPallete.buttonColor, backgroundColor),
    bgGradient: fiveColours(themeConfig.bgGradient, backgroundColor, backgroundColor),
    ...toFonts(themeConfig.font, platform),
    logoUri: getCdnImageUrl(record.insideAppLogo || record.logoUrl),
    adMobAdInterval: record.adMobAdInterval || DEFAULT_AD_INTERVAL,
    interaction: record.theme?.interaction ?? false,
  };
}
