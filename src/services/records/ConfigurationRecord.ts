import type { PlaylistRecord } from './PlaylistRecord';
import type { ThemeConfig } from './ThemeConfig';

export interface AdMobUnit {
  type: 'appopen' | 'banner' | 'interstitial' | 'rewarded' | (string & {});
  platform: 'android' | 'ios' | 'web';
  adUnitId: string;
}

export interface SeoEntry {
  title?: string;
  description?: string;
  keywords?: string;
  imageUrl?: string;
}

export interface KeycloakConfig {
  clientId?: string;
  realmName?: string;
  serverUrl?: string;
  redirectUrl?: string;
}

export interface SsoLoginConfig {
  status?: boolean;
  keycloak?: { status?: boolean; config?: KeycloakConfig };
}

export type DefaultPlaylistKey =
  | 'watchHistory'
  | 'watchLater'
  | 'continueWatching'
  | 'trending'
  | 'moreLikeThis'
  | 'moreFrom';

/** Pages written by the customer; each key holds the page as HTML. */
export type StaticPageKey =
  | 'termsAndConditions'
  | 'aboutUs'
  | 'help'
  | 'contentPolicy'
  | 'refundPolicy'
  | 'faqs'
  | 'grievanceManagement'
  | 'support';

/** What one customer's app is called, looks like and offers. Its `_id` is the app id. */
export interface ConfigurationRecord extends Partial<Record<StaticPageKey, string>> {
  _id: string;
  videoAppId?: string;
  orgId?: string;
  userId?: string;
  appName?: string;
  displayAppName?: string;
  appUrl?: string;
  logoUrl?: string;
  insideAppLogo?: string;
  insideWebAppLogo?: string;
  backgroundImage?: string;
  theme?: ThemeConfig;
  adMobs?: AdMobUnit[];
  /** Seconds between adverts in the player. */
  adMobAdInterval?: number;
  seoConfig?: Partial<Record<'home' | 'myList' | 'packages' | 'updateProfile', SeoEntry>>;
  ssoLogin?: SsoLoginConfig;
  social?: { google?: boolean; facebook?: boolean };
  socialCreds?: { facebookAuthCreds?: { appEventsAndroidId?: string } };
  appHash?: string;
  /** Laid over the special lists that the app builds itself. */
  defaultPlaylists?: Partial<Record<DefaultPlaylistKey, Partial<PlaylistRecord>>>;
  isTangerineSupported?: boolean;
  qr?: { enable?: boolean; appearance?: unknown; delay?: number };
  /** The gateway for rupees, and the one for every other currency. */
  gatewayName?: string;
  internationalGatewayName?: string;
  chromeCast?: boolean;
  androidApp?: string;
  androidAppVersion?: string;
  appPlayStoreUrl?: string;
  appStoreUrl?: string;
  appComId?: string;
  oneSignalId?: string;
  firebaseConfig?: { measurementId?: string };
}
