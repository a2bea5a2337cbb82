/*
 * Reads what a customer has set for an app: its look, sign-in, adverts, links and texts. Small
 * readers for colours, numbers, switches and groups of settings are composed into THEME, and
 * `configuration` takes that in beside the customer's other settings. Some of them promise more in
 * their type than they check: `choiceNumber` and `loose` let a text through as it came, and casts
 * narrow texts to known words without a test. Lists that a customer adjusts go through the
 * catalogue's `playlist`, stripped of their content by `listSettings`.
 */
import type {
  AdMobUnit,
  ConfigurationRecord,
  FooterLink,
  GradientConfig,
  IframeScreenConfig,
  KeycloakConfig,
  LoginConfiguration,
  LogoConfig,
  PlaylistRecord,
  SeoEntry,
  SsoLoginConfig,
  ThemeConfig,
  UsefulLinks,
} from '../records';
import { playlist, reelActions } from './catalogue';
import { anything, either, flag, list, number, places, record, table, text, type Members, type Reader } from './readers';

/** Customers' numbers also come as texts, and some looks tell the two apart. */
const choiceNumber = either<number>((given) => (typeof given === 'number' || typeof given === 'string' ? (given as number) : undefined));
/** Some switches were a number before they were a switch. */
const loose = either<never>((given) => (['boolean', 'number', 'string'].includes(typeof given) ? (given as never) : undefined));

/** A colour as people write it. Anything else is told apart by its place in a list, so that gap stays a gap. */
const colour: Reader<string> = (given) =>
  typeof given === 'string' && /^(#([0-9a-f]{3,4}|[0-9a-f]{6}|[0-9a-f]{8})|(rgb|hsl)a?\([\d\s.,%/]+\)|[a-z]+)$/i.test(given.trim()) ? given.trim() : undefined;
/**
 * ' #FFF ' is taken as '#FFF', and so are 'rgb(1, 2, 3)' and any single word of letters, whether
 * or not it names a colour. '#12345' has a wrong number of digits and 'url(x)' is none of the
 * forms, so both are refused. The cast hides the gaps from the type: ['#111', 7, '#333'] keeps
 * three places with undefined in the middle, and whoever reads the list must fill it.
 */
const colours = places(colour) as Reader<string[]>;

/**
 * A `direction` of '2' stays a text although its type says number, so comparing it with === 2
 * fails.
 */
const gradient = record<GradientConfig>(() => ({ type: text, direction: choiceNumber }));
/**
 * `hideSsoLogin` and `hideSSOLogin` are two members. Each is read under its own spelling and
 * neither is copied to the other, so code that asks has to look at both.
 */
const login = record<LoginConfiguration>(() => ({
  loginHeaderButton: flag,
  directSsoLogin: flag,
  hideLoginFields: flag,
  hideSocialLogin: flag,
  hideSsoLogin: flag,
  hideSSOLogin: flag,
}));
const iframeScreen = record<IframeScreenConfig>(() => ({
  iframeLoginRequired: flag,
  iframeUrlAlias: text,
  iframeKeycloakTokenRequired: flag,
  iframeModel: flag,
  iframeWebKeycloakTokenRequired: flag,
  iframeWebModel: flag,
}));
const logos = record<LogoConfig>(() => ({
  logoType: choiceNumber,
  logo1: text,
  logo2: text,
  logo3: text,
  isShowInsideWebAppOnly: flag,
  insideWebAppCustomLogo: text,
}));
/**
 * A link without a title is none, whatever its key or alias. `status` keeps the form it came in,
 * so true, 1 and '1' stay different values. The cast to FooterLink tests nothing: `key` may be any
 * text.
 */
const footerLink = record<Pick<FooterLink, 'title' | 'status' | 'alias'> & { key?: string }>(
  () => ({ title: text, status: loose, alias: text, key: text }),
  'title',
) as Reader<FooterLink>;
/**
 * `status` occurs twice, for the whole block and for each link. A link needs both its title and
 * its url.
 */
const usefulLinks = record<UsefulLinks>(() => ({
  status: loose,
  links: list(record<NonNullable<UsefulLinks['links']>[number]>(() => ({ title: text, url: text, status: loose }), 'title', 'url')),
}));

/**
 * THEME is declared after this line, so it can be named only inside a function.
 */
export const theme = record<ThemeConfig>(() => THEME);
/**
 * A switch read by `flag` comes out as a boolean, while one read by `loose` keeps its number or
 * text, so test the latter with care: '0' is truthy. Members read by `table` have names of the
 * customer's own, and a cast such as that of `screens` doesn't check them. `showDownloadButton`
 * takes either one switch for everything or a record with `top` and `bottom`. `backgroundColor` is
 * read as a plain text, unlike `bottomPanelColor`, which has to pass `colour`.
 */
const THEME: Members<ThemeConfig> = {
  palette: colours,
  gradient: colours,
  bgGradient: colours,
  btnConfig: gradient,
  bgConfig: gradient,
  buttonShape: choiceNumber,
  inputBoxStyle: choiceNumber,
  icons: choiceNumber,
  font: choiceNumber,
  loadingSpinner: choiceNumber,
  message: record<NonNullable<ThemeConfig['message']>>(() => ({ design: choiceNumber, position: text })),
  playlistConfiguration: record<NonNullable<ThemeConfig['playlistConfiguration']>>(() => ({
    fontSize: text,
    textTransform: text,
    titleTextColor: colour,
    title: text,
    seeMore: text,
  })),

  contentComponents: record<NonNullable<ThemeConfig['contentComponents']>>(() => ({ videoCard: choiceNumber, hoverEffect: loose })),
  cardType: choiceNumber,
  badges: table(text),
  subscriptionCard: choiceNumber,
  playerPage: choiceNumber,
  playerPageForWeb: choiceNumber,

  mobileTabs: choiceNumber,
  webTabs: choiceNumber,
  controlBar: choiceNumber,
  bottomPanelColor: colour,
  bottomNavigation: flag,
  mobileHeader: choiceNumber,
  webHeader: choiceNumber,
  velunorHeader: flag,
  sidebar: flag,
  leftSideGap: loose,
  autoHideHeader: flag,
  transparentStatusBar: flag,
  showDownloadButton: either<NonNullable<ThemeConfig['showDownloadButton']>>(flag, record<{ top?: boolean; bottom?: boolean }>(() => ({ top: flag, bottom: flag }))),
  logoConfig: logos,
  footer: choiceNumber,
  footerLinks: list(footerLink),
  usefullLinks: usefulLinks,
  urls: table(text),

  screens: table(flag) as Reader<NonNullable<ThemeConfig['screens']>>,
  searchTabs: table(flag),
  alias: table(text),
  iconText: table(text),

  loginMethod: text as Reader<NonNullable<ThemeConfig['loginMethod']>>,
  loginConfiguration: login,
  signUpTandC: flag,
  userDevicesScreenBg: text,
  sso: record<NonNullable<ThemeConfig['sso']>>(() => ({ thirdPartyProfileUpdate: flag, thirdPartyProfileURL: text })),
  iframeScreenConfig: iframeScreen,
  backgroundColor: text,

  multiBannerAds: flag,
  genrePlaylist: flag,
  creatorMode: flag,
  creatorType: loose,
  creatorPlaylist: flag,
  trailerCarousel: flag,
  trailerCarouselForApp: flag,
  videoCards: record<{ playContentOnHome?: boolean }>(() => ({ playContentOnHome: flag })),
  switchers: flag,
  citiesSelection: flag,

  likes: flag,
  rating: flag,
  feedback: flag,
  commentSection: flag,
  interaction: flag,
  shareOnlyUrl: flag,
  reelsConfig: reelActions,
  newPodcastUI: flag,
  contentUploadButton: flag,
  contributions: flag,

  autoplay: flag,
  portraitPlay: flag,
  screenShots: flag,
  adultAppConfig: record<NonNullable<ThemeConfig['adultAppConfig']>>(() => ({ enabled: flag, globalMessage: text, contentMessage: text })),
  inAppUpdate: flag,
  inAppForceUpdate: flag,
};

/**
 * Entries are kept under the customer's own names, and none of the four texts is needed.
 */
const seo = table(record<SeoEntry>(() => ({ title: text, description: text, keywords: text, imageUrl: text })));
const keycloak = record<KeycloakConfig>(() => ({ clientId: text, realmName: text, serverUrl: text, redirectUrl: text }));
/**
 * The outer `status` and that of `keycloak` are read apart; one being on says nothing of the
 * other.
 */
const sso = record<SsoLoginConfig>(() => ({
  status: flag,
  keycloak: record<NonNullable<SsoLoginConfig['keycloak']>>(() => ({ status: flag, config: keycloak })),
}));
/**
 * An advert lacking one of the three is none. The cast on `platform` is for the type alone: any
 * text passes.
 */
const advert = record<AdMobUnit>(
  () => ({ type: text, platform: text as Reader<AdMobUnit['platform']>, adUnitId: text }),
  'type',
  'platform',
  'adUnitId',
);
/** Laid over a list: what it doesn't say must stay what the list says. */
const listSettings: Reader<Partial<PlaylistRecord>> = (given) => {
  // `playlist` puts in an empty `content` where there is none, and spread over a list that would
  // empty it. So { name: 'Mine' } is read as { name: 'Mine', content: [] } and leaves here as {
  // name: 'Mine' }. For an entry that is no record `playlist` gives undefined; the {} lets the
  // destructuring go on and yields no settings.
  const { content: _items, ...settings } = playlist(given) ?? {};
  return settings;
};

/** What one customer's app looks like and offers. Without an id it is nobody's. */
export const configuration = record<ConfigurationRecord>(
  () => ({
    _id: text,
    videoAppId: text,
    orgId: text,
    userId: text,
    appName: text,
    displayAppName: text,
    appUrl: text,
    logoUrl: text,
    insideAppLogo: text,
    insideWebAppLogo: text,
    backgroundImage: text,
    theme,
    adMobs: list(advert),
    adMobAdInterval: number,
    seoConfig: seo,
    ssoLogin: sso,
    social: record<NonNullable<ConfigurationRecord['social']>>(() => ({ google: flag, facebook: flag })),
    socialCreds: anything,
    appHash: text,
    defaultPlaylists: table(listSettings),
    isTangerineSupported: flag,
    qr: anything,
    gatewayName: text,
    internationalGatewayName: text,
    chromeCast: flag,
    androidApp: text,
    androidAppVersion: text,
    appPlayStoreUrl: text,
    appStoreUrl: text,
    appComId: text,
    oneSignalId: text,
    firebaseConfig: anything,
    termsAndConditions: text,
    aboutUs: text,
    help: text,
    contentPolicy: text,
    refundPolicy: text,
    faqs: text,
    grievanceManagement: text,
    support: text,
  }),
  '_id',
);
