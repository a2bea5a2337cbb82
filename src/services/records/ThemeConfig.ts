import type { ReelActions } from './ContentRecord';

export interface GradientConfig {
  type: 'linear' | 'radial' | (string & {});
  /** Index of a linear gradient's direction, 0 to 3. */
  direction?: number;
}

export interface LoginConfiguration {
  loginHeaderButton?: boolean;
  directSsoLogin?: boolean;
  hideLoginFields?: boolean;
  hideSocialLogin?: boolean;
  hideSsoLogin?: boolean;
  hideSSOLogin?: boolean;
}

export interface IframeScreenConfig {
  iframeLoginRequired?: boolean;
  iframeUrlAlias?: string;
  iframeKeycloakTokenRequired?: boolean;
  iframeModel?: boolean;
  iframeWebKeycloakTokenRequired?: boolean;
  iframeWebModel?: boolean;
}

export interface LogoConfig {
  /** 0 to 3; picks one of the logos below. */
  logoType?: number;
  logo1?: string;
  logo2?: string;
  logo3?: string;
  isShowInsideWebAppOnly?: boolean;
  insideWebAppCustomLogo?: string;
}

export interface FooterLink {
  title: string;
  status?: boolean | number;
  alias?: string;
  [key: string]: unknown;
}

export interface UsefulLinks {
  status?: boolean | number;
  links?: { title: string; url: string; status?: boolean | number }[];
}

export type SearchTab =
  | 'videos'
  | 'series'
  | 'channels'
  | 'playlists'
  | 'audios'
  | 'reels'
  | 'casts'
  | 'news'
  | 'books'
  | 'shortReel';

/** Switches of screens, tabs, menu entries and features. A missing one is off. */
export type ScreenSwitch =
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
export interface ThemeConfig {
  /** Primary, background, text, icon, button and button text colour. */
  palette?: string[];
  /** Counts only with exactly five colours. */
  gradient?: string[];
  /** Counts only with exactly five colours. */
  bgGradient?: string[];
  btnConfig?: GradientConfig;
  bgConfig?: GradientConfig;
  buttonShape?: number;
  inputBoxStyle?: number;
  icons?: number;
  font?: number;
  loadingSpinner?: number;
  message?: { design?: number; position?: 'top' | 'middle' | 'bottom' | (string & {}) };
  playlistConfiguration?: {
    fontSize?: 'small' | 'large' | (string & {});
    textTransform?: 'uppercase' | 'capitalize' | (string & {});
    titleTextColor?: string;
    /** Where the title stands over its cards. */
    title?: 'bottom' | 'normal' | (string & {});
    /** Where "See more" stands beside the title. */
    seeMore?: 'top' | 'center' | 'bottom' | (string & {});
  };

  contentComponents?: { videoCard?: number; hoverEffect?: number | boolean };
  /** Always replaced by `contentComponents.videoCard`. */
  cardType?: number;
  badges?: Record<string, string>;
  subscriptionCard?: number;
  playerPage?: number;
  playerPageForWeb?: number;

  mobileTabs?: number;
  webTabs?: number;
  controlBar?: number;
  bottomPanelColor?: string;
  bottomNavigation?: boolean;
  mobileHeader?: number;
  webHeader?: number;
  velunorHeader?: boolean;
  sidebar?: boolean;
  leftSideGap?: boolean | number;
  autoHideHeader?: boolean;
  transparentStatusBar?: boolean;
  showDownloadButton?: boolean | { top?: boolean; bottom?: boolean };
  logoConfig?: LogoConfig;
  footer?: number;
  footerLinks?: FooterLink[];
  usefullLinks?: UsefulLinks;
  /** Outside addresses by name: instagram, twitter, facebook, linkedin, youtube, iframe... */
  urls?: Record<string, string>;

  screens?: Partial<Record<ScreenSwitch, boolean>> & Record<string, boolean | undefined>;
  searchTabs?: Partial<Record<SearchTab, boolean>>;
  alias?: Record<string, string>;
  iconText?: Record<string, string>;

  loginMethod?: 'loginWithOTP' | 'loginWithPassword';
  loginConfiguration?: LoginConfiguration;
  signUpTandC?: boolean;
  userDevicesScreenBg?: string;
  sso?: { thirdPartyProfileUpdate?: boolean; thirdPartyProfileURL?: string };
  iframeScreenConfig?: IframeScreenConfig;
  /** Lies under pages from outside. */
  backgroundColor?: string;

  multiBannerAds?: boolean;
  genrePlaylist?: boolean;
  creatorMode?: boolean;
  creatorType?: number | string;
  creatorPlaylist?: boolean;
  trailerCarousel?: boolean;
  trailerCarouselForApp?: boolean;
  videoCards?: { playContentOnHome?: boolean };
  switchers?: boolean;
  citiesSelection?: boolean;

  likes?: boolean;
  rating?: boolean;
  feedback?: boolean;
  commentSection?: boolean;
  interaction?: boolean;
  shareOnlyUrl?: boolean;
  reelsConfig?: ReelActions;
  newPodcastUI?: boolean;
  contentUploadButton?: boolean;
  contributions?: boolean;

  autoplay?: boolean;
  portraitPlay?: boolean;
  screenShots?: boolean;
  adultAppConfig?: { enabled?: boolean; globalMessage?: string; contentMessage?: string };
  inAppUpdate?: boolean;
  inAppForceUpdate?: boolean;
}
