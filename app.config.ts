import type { ExpoConfig } from 'expo/config';

/**
 * Everything that differs between builds comes from the environment (`.env` is read too; `.env.example`
 * names every variable). The defaults point at the demo back end: an address that starts with "/" is taken
 * on the host that serves the page, or on `demoOrigin` when the app runs on a phone.
 */
const env = (name: string, fallback = '') => process.env[name] || fallback;

const api = env('VANTOR_API_URL', '/api/');
const playerHost = env('VANTOR_PLAYER_HOST', '');

const readerHost = env('VANTOR_READER_HOST', '/hosted/reader/');
const quizHost = env('VANTOR_QUIZ_HOST', '/hosted/quiz');
const googleClientId = env('VANTOR_GOOGLE_CLIENT_ID');
const facebookAppId = env('VANTOR_FACEBOOK_APP_ID');

const settings = {
  appId: env('VANTOR_APP_ID', '64b000000000000000000001'),
  demoOrigin: env('VANTOR_DEMO_ORIGIN', 'http://10.0.2.2:4000'),
  api: {
    phone: api,
    development: env('VANTOR_API_URL_DEVELOPMENT', api),
    qa: env('VANTOR_API_URL_QA', api),
    staging: env('VANTOR_API_URL_STAGING', api),
    feature: env('VANTOR_API_URL_FEATURE', api),
    production: env('VANTOR_API_URL_PRODUCTION', api),
  },
  playerHost: {
    development: env('VANTOR_PLAYER_HOST_DEVELOPMENT', playerHost),
    qa: env('VANTOR_PLAYER_HOST_QA', playerHost),
    production: env('VANTOR_PLAYER_HOST_PRODUCTION', playerHost),
  },
  readerHost: {
    development: env('VANTOR_READER_HOST_DEVELOPMENT', readerHost),
    qa: env('VANTOR_READER_HOST_QA', readerHost),
    staging: env('VANTOR_READER_HOST_STAGING', readerHost),
    production: env('VANTOR_READER_HOST_PRODUCTION', readerHost),
  },
  quizHost: {
    development: env('VANTOR_QUIZ_HOST_DEVELOPMENT', quizHost),
    qa: env('VANTOR_QUIZ_HOST_QA', quizHost),
    staging: env('VANTOR_QUIZ_HOST_STAGING', quizHost),
    production: env('VANTOR_QUIZ_HOST_PRODUCTION', quizHost),
  },
  hostedPageUrl: env('VANTOR_HOSTED_PAGE_URL', '/hosted/quiz'),
  countryUrl: env('VANTOR_COUNTRY_URL', '/country'),
  cdnUrl: env('VANTOR_CDN_URL', '/'),
  imageCdnUrl: env('VANTOR_IMAGE_CDN_URL', '/'),
  appStoreLookupUrl: env('VANTOR_APP_STORE_LOOKUP_URL'),
  defaultDomain: env('VANTOR_DEFAULT_DOMAIN', 'localhost'),
  defaultHorizontalThumbnail: env('VANTOR_HORIZONTAL_THUMBNAIL', '/media/placeholder-horizontal.webp'),
  defaultVerticalThumbnail: env('VANTOR_VERTICAL_THUMBNAIL', '/media/placeholder-vertical.webp'),
  profilePicture: env('VANTOR_PROFILE_PICTURE', '/media/placeholder-person.svg'),
  appStoreThumbnail: env('VANTOR_APP_STORE_BADGE', '/media/badge-app-store.svg'),
  playStoreThumbnail: env('VANTOR_PLAY_STORE_BADGE', '/media/badge-play-store.svg'),
  seriesBadge: env('VANTOR_SERIES_BADGE', '/media/badge-series.svg'),
  tvodBadge: env('VANTOR_TVOD_BADGE', '/media/badge-tvod.svg'),
  sentryDsnAndroid: env('VANTOR_SENTRY_DSN_ANDROID'),
  sentryDsnIos: env('VANTOR_SENTRY_DSN_IOS'),
  googleClientId,
  // Without ids of one's own, the demo's provider offers its accounts.
  signIn: {
    googlePage: googleClientId ? 'https://accounts.google.com/o/oauth2/v2/auth' : '/hosted/provider/google',
    facebookAppId,
    facebookPage: facebookAppId ? 'https://www.facebook.com/dialog/oauth' : '/hosted/provider/facebook',
    facebookProfileUrl: facebookAppId ? 'https://graph.facebook.com/me' : '/hosted/provider/profile',
    embeddingOrigin: env('VANTOR_EMBEDDING_ORIGIN'),
  },
  payment: {
    razorpayScriptUrl: env('VANTOR_RAZORPAY_SCRIPT_URL', '/hosted/gateways.js'),
    ownAddressUrl: env('VANTOR_OWN_ADDRESS_URL', '/ip'),
    isTest: env('VANTOR_PAYMENT_TEST') === 'true',
    phone: env('VANTOR_PAYMENT_PHONE', '9876543210'),
    email: env('VANTOR_PAYMENT_EMAIL', 'customer@example.com'),
  },
  firebase: {
    apiKey: env('VANTOR_FIREBASE_API_KEY'),
    authDomain: env('VANTOR_FIREBASE_AUTH_DOMAIN'),
    projectId: env('VANTOR_FIREBASE_PROJECT_ID'),
    storageBucket: env('VANTOR_FIREBASE_STORAGE_BUCKET'),
    messagingSenderId: env('VANTOR_FIREBASE_SENDER_ID'),
    appId: env('VANTOR_FIREBASE_APP_ID'),
    measurementId: env('VANTOR_FIREBASE_MEASUREMENT_ID'),
  },
};

// The advert service's published sample ids: they show test adverts and earn nothing.
const adverts = {
  androidAppId: env('VANTOR_ADMOB_ANDROID_APP_ID', 'ca-app-pub-3940256099942544~3347511713'),
  iosAppId: env('VANTOR_ADMOB_IOS_APP_ID', 'ca-app-pub-3940256099942544~1458002511'),
};

const phoneId = env('VANTOR_PACKAGE', 'app.vantor.demo');
const googleServicesAndroid = env('VANTOR_GOOGLE_SERVICES_ANDROID');
const googleServicesIos = env('VANTOR_GOOGLE_SERVICES_IOS');
const hasFirebase = Boolean(googleServicesAndroid || googleServicesIos);

const plugins: ExpoConfig['plugins'] = [
  ['expo-splash-screen', { image: './src/assets/images/splash.png', imageWidth: 200, backgroundColor: '#000000' }],
  'expo-font',
  'expo-asset',
  'expo-secure-store',
  ['expo-video', { supportsPictureInPicture: true, supportsBackgroundPlayback: true }],
  'expo-audio',
  ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
  ['expo-build-properties', { ios: { useFrameworks: 'static' }, android: { usesCleartextTraffic: api.startsWith('/') } }],
  ['react-native-google-mobile-ads', adverts],
  ['@stripe/stripe-react-native', { merchantIdentifier: `merchant.${phoneId}`, enableGooglePay: false }],
  'expo-iap',
  ['react-native-google-cast', { iosStartDiscoveryAfterFirstTapOnCastButton: false }],
  ['react-native-file-viewer-turbo', { mimeTypes: ['*/*'] }],
];
// These prepare the native projects from a person's own service files, so they run only when there are any.
if (hasFirebase) plugins.push('@react-native-firebase/app', '@react-native-firebase/crashlytics', '@react-native-google-signin/google-signin');
if (facebookAppId) {
  plugins.push([
    'react-native-fbsdk-next',
    {
      appID: facebookAppId,
      clientToken: env('VANTOR_FACEBOOK_CLIENT_TOKEN'),
      displayName: 'Vantor',
      scheme: `fb${facebookAppId}`,
    },
  ]);
}

const config: ExpoConfig = {
  name: 'Vantor',
  slug: 'vantor',
  version: '1.0.0',
  scheme: 'vantor',
  orientation: 'default',
  icon: './src/assets/images/icon.png',
  backgroundColor: '#000000',
  userInterfaceStyle: 'automatic',
  android: {
    package: phoneId,
    adaptiveIcon: { foregroundImage: './src/assets/images/adaptive-icon.png', backgroundColor: '#000000' },
    ...(googleServicesAndroid && { googleServicesFile: googleServicesAndroid }),
  },
  ios: {
    bundleIdentifier: phoneId,
    supportsTablet: true,
    ...(googleServicesIos && { googleServicesFile: googleServicesIos }),
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/images/favicon.png' },
  plugins,
  extra: { settings },
};

export default config;
