/** Orders that are not settled yet. Its spelling is on every device. */
export const PAYMENTS_KEY = 'check_iap_statsu';

/**
 * Entries that hold a credential. They lie in the device's secure store, so that no token and no typed
 * password lies in the plain one.
 */
export const CREDENTIAL_KEYS: ReadonlySet<string> = new Set([
  'authorization',
  'user',
  'pendingUser',
  'tempSocialUser',
  // For whom a sign-in has begun.
  'emailOrPhone',
  'userId',
  'kc_refresh_token',
  'kc_access_token',
  'code_verifier',
  // What proves a payment that is under way.
  PAYMENTS_KEY,
  // Each change goes out in the name of whoever made it.
  'outbox',
]);

/** Every key that the app keeps on the device, besides the ids of channels. */
export type StorageKey =
  | 'user'
  | 'userId'
  | 'authorization'
  | 'deviceId'
  | 'pendingUser'
  | 'tempSocialUser'
  | 'deleted-device'
  | 'username'
  | 'emailInput'
  | 'passInput'
  | 'emailOrPhone'
  | 'kc_refresh_token'
  | 'kc_access_token'
  | 'code_verifier'
  | 'sign_on_state'
  | 'outbox'
  | 'ssoLogin'
  | 'ssoProvider'
  | 'ssoEnabled'
  | 'deviceName'
  | 'deviceType'
  | 'appHash'
  | 'configuration'
  | 'videoAppId'
  | 'yox'
  | 'channels'
  | 'trending'
  | 'multiBannerAds'
  | 'country-from-ip'
  | 'regional_domain'
  | 'appId'
  | 'apiBaseUrl'
  | 'languages'
  | 'switchers'
  | 'cities'
  | 'languagePageShown'
  | 'switcherPageShown'
  | 'agePopUp'
  | 'downloadsData'
  | 'totalSize'
  | 'reels'
  | 'search'
  | 'searchedText'
  | 'poll'
  | 'lastTempUrl'
  | 'lastTempUrlNews'
  | 'lastTempUrlAudio'
  | 'lastTempUrlReels'
  | 'lastTempUrlPackage'
  | 'lastTempUrlCreator'
  | 'lastTempUrlLive'
  | 'lastTempUrlBook'
  | typeof PAYMENTS_KEY
  | 'lastUpdatePopupShown'
  // How high the rows of the viewer's own lists are.
  | 'continue_watching'
  | 'watch_later';

/** A channel's 24 hex digits are a key too. */
const CHANNEL_KEY_LENGTH = 24;
const CACHED: ReadonlySet<string> = new Set(['videoAppId', 'yox', 'channels', 'trending', 'multiBannerAds', 'configuration']);

/** Whether a pull-to-refresh drops the entry, so that everything shown is asked for afresh. */
export const isCacheKey = (key: string) => CACHED.has(key) || key.length === CHANNEL_KEY_LENGTH;
