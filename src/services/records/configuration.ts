import { reelActions } from './content';
import { playlist, type PlaylistRecord } from './playlists';
import { anything, either, flag, list, number, orElse, places, record, table, text, word, type Read, type Reader } from './readers';

/** Customers' numbers also come as texts, and some looks tell the two apart. */
const choiceNumber: Reader<number> = (given) => (typeof given === 'number' || typeof given === 'string' ? (given as number) : undefined);
/** Some switches were a number before they were a switch. */
const looseFlag: Reader<boolean | number> = (given) =>
  ['boolean', 'number', 'string'].includes(typeof given) ? (given as boolean) : undefined;

/** A colour as people write it. Anything else is told apart by its place in a list, so that gap stays a gap. */
const colour: Reader<string> = (given) =>
  typeof given === 'string' && /^(#([0-9a-f]{3,4}|[0-9a-f]{6}|[0-9a-f]{8})|(rgb|hsl)a?\([\d\s.,%/]+\)|[a-z]+)$/i.test(given.trim())
    ? given.trim()
    : undefined;
const colours = places(colour) as Reader<string[]>;

/** Some write their domain alone. Shared, that would be a page of the page it is shared from. */
const site: Reader<string> = (given) => {
  const address = text(given);
  return address && !/^(https?:|\/)/i.test(address) ? `https://${address}` : address;
};

const gradient = record({
  /** "linear" or "radial". */
  type: orElse(text, () => 'linear'),
  /** Index of a linear gradient's direction, 0 to 3. */
  direction: choiceNumber,
});

const loginConfiguration = record({
  loginHeaderButton: flag,
  directSsoLogin: flag,
  hideLoginFields: flag,
  hideSocialLogin: flag,
  hideSsoLogin: flag,
  hideSSOLogin: flag,
});

const iframeScreenConfig = record({
  iframeLoginRequired: flag,
  iframeUrlAlias: text,
  iframeKeycloakTokenRequired: flag,
  iframeModel: flag,
  iframeWebKeycloakTokenRequired: flag,
  iframeWebModel: flag,
});

const logoConfig = record({
  /** 0 to 3; picks one of the logos below. */
  logoType: choiceNumber,
  logo1: text,
  logo2: text,
  logo3: text,
  isShowInsideWebAppOnly: flag,
  insideWebAppCustomLogo: text,
});
export type LogoConfig = Read<typeof logoConfig>;

/** Its `alias` is what it is called, where it has one. */
const footerLink = record({ title: orElse(text, () => ''), status: looseFlag, alias: text, key: text });
export type FooterLink = Read<typeof footerLink> & { [key: string]: unknown };

const usefulLinks = record({ status: looseFlag, links: list(record({ title: text, url: text, status: looseFlag }, 'title', 'url')) });
export type UsefulLinks = Read<typeof usefulLinks>;

export type SearchTab = 'videos' | 'series' | 'channels' | 'playlists' | 'audios' | 'reels' | 'casts' | 'news' | 'books' | 'shortReel';

/** Switches of screens, tabs, menu entries and features. A missing one is off. */
type ScreenSwitch =
  | 'menuBar'
  | 'iframe'
  | 'aboutUs'
  | 'transaction'
  | 'subscriptions'
  | 'myTransaction'
  | 'watchHistory'
  | 'profile'
  | 'help'
  | 'termsAndCondition'
  | 'privacyPolicy'
  | 'refundPolicy'
  | 'loginAndLogout'
  | 'home'
  | 'search'
  | 'reels'
  | 'myList'
  | 'more'
  | 'languages'
  | 'support'
  | 'tellUsMore'
  | 'admobAds'
  | 'notifications'
  | 'epg'
  | 'quiz'
  | 'multiIframes'
  | 'thirdPartyLinks'
  | 'downloadScreen'
  | 'coupons'
  | 'faqs'
  | 'grievanceManagement';

/**
 * The theme section of a configuration record: how one customer's app looks and what it offers.
 * Every key may be missing; the context fills in what the app cannot do without.
 */
export const theme = record({
  /** Primary, background, text, icon, button and button text colour. */
  palette: colours,
  /** Counts only with exactly five colours. */
  gradient: colours,
  /** Counts only with exactly five colours. */
  bgGradient: colours,
  btnConfig: gradient,
  bgConfig: gradient,
  buttonShape: choiceNumber,
  inputBoxStyle: choiceNumber,
  icons: choiceNumber,
  font: choiceNumber,
  loadingSpinner: choiceNumber,
  message: record({
    design: choiceNumber,
    /** "top", "middle" or "bottom". */
    position: text,
  }),
  playlistConfiguration: record({
    /** "small" or "large". */
    fontSize: text,
    /** "uppercase" or "capitalize". */
    textTransform: text,
    titleTextColor: colour,
    /** Where the title stands over its cards: "bottom" or "normal". */
    title: text,
    /** Where "See more" stands beside the title: "top", "center" or "bottom". */
    seeMore: text,
  }),

  contentComponents: record({ videoCard: choiceNumber, hoverEffect: looseFlag }),
  /** Always replaced by `contentComponents.videoCard`. */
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
  /** A field to search from in a desktop's top bar. */
  headerSearch: flag,
  leftSideGap: looseFlag,
  autoHideHeader: flag,
  transparentStatusBar: flag,
  showDownloadButton: either<boolean | { top?: boolean; bottom?: boolean }>(flag, record({ top: flag, bottom: flag })),
  logoConfig,
  footer: choiceNumber,
  footerLinks: list(footerLink as Reader<FooterLink>),
  usefullLinks: usefulLinks,
  /** Outside addresses by name: instagram, twitter, facebook, linkedin, youtube, iframe... */
  urls: table(text),

  screens: table(flag) as Reader<Partial<Record<ScreenSwitch, boolean>> & Record<string, boolean | undefined>>,
  searchTabs: table(flag) as Reader<Partial<Record<SearchTab, boolean>>>,
  alias: table(text),
  iconText: table(text),

  loginMethod: word('loginWithOTP', 'loginWithPassword'),
  loginConfiguration,
  signUpTandC: flag,
  userDevicesScreenBg: text,
  sso: record({ thirdPartyProfileUpdate: flag, thirdPartyProfileURL: text }),
  iframeScreenConfig,
  /** Lies under pages from outside. */
  backgroundColor: text,

  multiBannerAds: flag,
  genrePlaylist: flag,
  creatorMode: flag,
  creatorType: choiceNumber as Reader<number | string>,
  creatorPlaylist: flag,
  trailerCarousel: flag,
  trailerCarouselForApp: flag,
  videoCards: record({ playContentOnHome: flag }),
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
  adultAppConfig: record({ enabled: flag, globalMessage: text, contentMessage: text }),
  inAppUpdate: flag,
  inAppForceUpdate: flag,
});
export type ThemeConfig = Read<typeof theme>;

const advertUnit = record(
  {
    /** "appopen", "banner", "interstitial" or "rewarded". */
    type: text,
    platform: word('android', 'ios', 'web'),
    adUnitId: text,
  },
  'type',
  'platform',
  'adUnitId',
);
export type AdMobUnit = Read<typeof advertUnit>;

const seoEntry = record({ title: text, description: text, keywords: text, imageUrl: text });
export type SeoEntry = Read<typeof seoEntry>;

const ssoLogin = record({
  status: flag,
  keycloak: record({ status: flag, config: record({ clientId: text, realmName: text, serverUrl: text, redirectUrl: text }) }),
});

export type DefaultPlaylistKey = 'watchHistory' | 'watchLater' | 'continueWatching' | 'trending' | 'moreLikeThis' | 'moreFrom';

/** Laid over a list: what it doesn't say must stay what the list says. */
const listSettings: Reader<Partial<PlaylistRecord>> = (given) => {
  const settings = playlist(given);
  return (
    settings &&
    (Object.fromEntries(
      Object.entries(settings).filter(([name]) => name !== 'content' && name in (given as object)),
    ) as Partial<PlaylistRecord>)
  );
};

/** HTML; `true` in a browser, whose page comes without these long texts and fetches each when it is opened. */
const pageText: Reader<string | true> = (given) => given === true || text(given);

/** Pages written by the customer. */
export const PAGES = {
  termsAndConditions: pageText,
  aboutUs: pageText,
  help: pageText,
  contentPolicy: pageText,
  refundPolicy: pageText,
  faqs: pageText,
  grievanceManagement: pageText,
  support: pageText,
};
export type StaticPageKey = keyof typeof PAGES;

/** Customers' records hold more, which the app has no use for. */
export const MEMBERS = {
  _id: text,
  videoAppId: text,
  orgId: text,
  userId: text,
  appName: text,
  displayAppName: text,
  appUrl: site,
  logoUrl: text,
  insideAppLogo: text,
  insideWebAppLogo: text,
  backgroundImage: text,
  theme,
  adMobs: list(advertUnit),
  /** Seconds between adverts in the player. */
  adMobAdInterval: number,
  seoConfig: table(seoEntry) as Reader<Partial<Record<'home' | 'myList' | 'packages' | 'updateProfile', SeoEntry>>>,
  ssoLogin,
  social: record({ google: flag, facebook: flag }),
  socialCreds: record({ facebookAuthCreds: record({ appEventsAndroidId: text }) }),
  appHash: text,
  /** Laid over the special lists that the app builds itself. */
  defaultPlaylists: table(listSettings) as Reader<Partial<Record<DefaultPlaylistKey, Partial<PlaylistRecord>>>>,
  isTangerineSupported: flag,
  qr: record({ enable: flag, appearance: anything, delay: number }),
  /** The gateway for rupees, and the one for every other currency. */
  gatewayName: text,
  internationalGatewayName: text,
  chromeCast: flag,
  androidApp: text,
  androidAppVersion: text,
  appPlayStoreUrl: text,
  appStoreUrl: text,
  appComId: text,
  oneSignalId: text,
  firebaseConfig: record({ measurementId: text }),
  ...PAGES,
};

/** What one customer's app is called, looks like and offers. Its `_id` is the app id: without one it is nobody's. */
export const configuration = record(MEMBERS, '_id');
export type ConfigurationRecord = Read<typeof configuration>;
