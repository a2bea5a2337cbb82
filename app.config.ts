// Expo reads this file by itself, and would not find others that are written like it.
import 'tsx/cjs';
import type { ExpoConfig } from 'expo/config';
import { tidySettings } from './scripts/tidySettings.mjs';
import type { Settings } from './src/base/settings';
import { linkWords } from './src/routes/linkWords';

/**
 * Everything that differs between builds comes from the environment (`.env` is read too; `.env.example`
 * names every variable). Without a back end in it the app has the demo's: an address that starts with "/" is taken
 * on the host that serves the page. A phone takes it on the demo's host, or with a real back end on the web app's.
 */
const env = (name: string, fallback = '') => process.env[name] || fallback;
const faults = tidySettings(process.env);
if (faults.length) throw new Error(faults.join('\n'));

const api = env('VANTOR_API_URL', '/api/');
const isDemo = api.startsWith('/');
/** What only the demo has at this address. A real back end brings its own, the public one, or none. */
const demoOr = (demo: string, real = '') => (isDemo ? demo : real);
const DEMO_APP = '64b000000000000000000001';
const appId = env('VANTOR_APP_ID', DEMO_APP);
const NO_DOMAIN = 'localhost';
const domain = env('VANTOR_DEFAULT_DOMAIN', NO_DOMAIN);
const hasDomain = domain !== NO_DOMAIN;
const playerHost = env('VANTOR_PLAYER_HOST', demoOr('/'));

const readerHost = env('VANTOR_READER_HOST', demoOr('/hosted/reader/'));
const quizHost = env('VANTOR_QUIZ_HOST', demoOr('/hosted/quiz'));
const isPaymentTest = env('VANTOR_PAYMENT_TEST') === 'true';
const googleClientId = env('VANTOR_GOOGLE_CLIENT_ID');
const googleServicesAndroid = env('VANTOR_GOOGLE_SERVICES_ANDROID');
const googleServicesIos = env('VANTOR_GOOGLE_SERVICES_IOS');
const facebookAppId = env('VANTOR_FACEBOOK_APP_ID');
const facebookClientToken = env('VANTOR_FACEBOOK_CLIENT_TOKEN');
const facebookOnPhones = Boolean(facebookAppId && facebookClientToken);
const hasErrorReports = Boolean(env('VANTOR_SENTRY_DSN_ANDROID') || env('VANTOR_SENTRY_DSN_IOS'));

const settings: Settings = {
  appId,
  demoOrigin: isDemo ? env('VANTOR_DEMO_ORIGIN') : `https://${domain}`,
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
  hostedPageUrl: env('VANTOR_HOSTED_PAGE_URL', demoOr('/hosted/quiz')),
  countryUrl: env('VANTOR_COUNTRY_URL', demoOr('/country')),
  cdnUrl: env('VANTOR_CDN_URL', demoOr('/')),
  imageCdnUrl: env('VANTOR_IMAGE_CDN_URL', demoOr('/')),
  appStoreLookupUrl: env('VANTOR_APP_STORE_LOOKUP_URL'),
  defaultDomain: domain,
  defaultHorizontalThumbnail: env('VANTOR_HORIZONTAL_THUMBNAIL', '/pictures/placeholder-horizontal.webp'),
  defaultVerticalThumbnail: env('VANTOR_VERTICAL_THUMBNAIL', '/pictures/placeholder-vertical.webp'),
  profilePicture: env('VANTOR_PROFILE_PICTURE', '/pictures/placeholder-person.svg'),
  appStoreThumbnail: env('VANTOR_APP_STORE_BADGE', '/pictures/badge-app-store.svg'),
  playStoreThumbnail: env('VANTOR_PLAY_STORE_BADGE', '/pictures/badge-play-store.svg'),
  seriesBadge: env('VANTOR_SERIES_BADGE', '/pictures/badge-series.svg'),
  tvodBadge: env('VANTOR_TVOD_BADGE', '/pictures/badge-tvod.svg'),
  sentryDsnAndroid: env('VANTOR_SENTRY_DSN_ANDROID'),
  sentryDsnIos: env('VANTOR_SENTRY_DSN_IOS'),
  googleClientId,
  // Without ids of one's own, the demo's provider offers its accounts.
  signIn: {
    googleOnIphones: Boolean(googleServicesIos),
    googlePage: googleClientId ? 'https://accounts.google.com/o/oauth2/v2/auth' : demoOr('/hosted/provider/google'),
    facebookAppId,
    facebookOnPhones,
    facebookPage: facebookAppId ? 'https://www.facebook.com/dialog/oauth' : demoOr('/hosted/provider/facebook'),
    facebookProfileUrl: facebookAppId ? 'https://graph.facebook.com/me' : demoOr('/hosted/provider/profile'),
    embeddingOrigin: env('VANTOR_EMBEDDING_ORIGIN'),
  },
  payment: {
    razorpayScriptUrl: env('VANTOR_RAZORPAY_SCRIPT_URL', demoOr('/hosted/gateways.js', 'https://checkout.razorpay.com/v1/checkout.js')),
    ownAddressUrl: env('VANTOR_OWN_ADDRESS_URL', demoOr('/ip')),
    isTest: isPaymentTest,
    easebuzzPage: demoOr('/hosted/checkout/', `https://${isPaymentTest ? 'testpay' : 'pay'}.easebuzz.in/pay/`),
    phonepeUrl: demoOr(
      '/gateway/phonepe',
      isPaymentTest ? 'https://api-preprod.phonepe.com/apis/pg-sandbox/pg/v1/pay' : 'https://api.phonepe.com/apis/hermes/pg/v1/pay',
    ),
    phone: env('VANTOR_PAYMENT_PHONE', '9876543210'),
    email: env('VANTOR_PAYMENT_EMAIL', 'customer@example.com'),
  },
};

// The advert service's published sample ids: they show test adverts and earn nothing.
const adverts = {
  androidAppId: env('VANTOR_ADMOB_ANDROID_APP_ID', 'ca-app-pub-3940256099942544~3347511713'),
  iosAppId: env('VANTOR_ADMOB_IOS_APP_ID', 'ca-app-pub-3940256099942544~1458002511'),
};

/** Of the phone app. The stores take each one once. */
const version = '1.0.0';
/** They, and the app's own offer to update, go by a number that grows with it: 1.2.3 is 1002003. */
const [major = 0, minor = 0, patch = 0] = version.split('.').map(Number);
const build = major * 1_000_000 + minor * 1000 + patch;

const phoneId = env('VANTOR_PACKAGE', 'app.vantor.demo');
const name = env('VANTOR_APP_NAME', 'Vantor');
const hasPush = env('VANTOR_PUSH') === 'true';
const hasFirebase = Boolean(googleServicesAndroid || googleServicesIos);

/** What each phone lacks. A browser asks the host that its page came from; a phone has none, and would not even say why. */
const unset = (given: Record<string, unknown>) => Object.keys(given).filter((name) => !given[name]);
const common = isDemo
  ? []
  : unset({
      VANTOR_APP_ID: appId !== DEMO_APP,
      VANTOR_DEFAULT_DOMAIN: hasDomain,
      VANTOR_PLAYER_HOST: settings.playerHost.production,
    });
const missing = {
  android: [...common, ...unset({ VANTOR_GOOGLE_SERVICES_ANDROID: !hasFirebase || googleServicesAndroid })],
  ios: [...common, ...unset({ VANTOR_GOOGLE_SERVICES_IOS: !hasFirebase || googleServicesIos })],
};

const plugins: ExpoConfig['plugins'] = [
  ['./modules/phoneProjects', { missing, signing: env('VANTOR_ANDROID_SIGNING') }],
  ['expo-splash-screen', { image: './src/assets/images/splash.png', imageWidth: 200, backgroundColor: '#000000' }],
  'expo-font',
  'expo-asset',
  ['expo-secure-store', { faceIDPermission: false }],
  ['expo-video', { supportsPictureInPicture: true, supportsBackgroundPlayback: true }],
  ['expo-audio', { microphonePermission: 'To record the sound of a video that you send.', recordAudioAndroid: false }],
  ['expo-screen-orientation', { initialOrientation: 'PORTRAIT_UP' }],
  [
    'expo-build-properties',
    {
      ios: {
        // An iPhone ends an app without a scene at launch if today's Xcode has built it.
        enableSceneSupport: true,
        useFrameworks: 'static',
        // As a framework, Firebase's libraries can't include the toolkit's headers.
        forceStaticLinking: ['RNFBApp', 'RNFBAnalytics', 'RNFBCrashlytics'],
      },
      android: { usesCleartextTraffic: isDemo },
    },
  ],
  ['react-native-google-mobile-ads', adverts],
  // A merchant's name would ask for Apple Pay, which the app does not offer, and which not everybody may sign for.
  ['@stripe/stripe-react-native', { merchantIdentifier: [], enableGooglePay: false }],
  'expo-iap',
  // The app looks for televisions when a page can be cast. At the start nobody would know why it asks for the local network.
  [
    'react-native-google-cast',
    {
      iosDisableDiscoveryAutostart: true,
      iosStartDiscoveryAfterFirstTapOnCastButton: false,
      androidPlayServicesCastFrameworkVersion: '22.1.0',
    },
  ],
  ['react-native-file-viewer-turbo', { mimeTypes: ['*/*'] }],
];
// These prepare the native projects from a person's own service files, so they run only when there are any.
if (hasFirebase)
  plugins.push('@react-native-firebase/app', '@react-native-firebase/crashlytics', '@react-native-google-signin/google-signin');
if (hasErrorReports && env('SENTRY_ORG') && env('SENTRY_PROJECT')) {
  // Each release build then uploads its source maps, so that reports name lines of the sources.
  plugins.push(['@sentry/react-native/expo', { organization: env('SENTRY_ORG'), project: env('SENTRY_PROJECT') }]);
}
if (facebookOnPhones) {
  plugins.push([
    'react-native-fbsdk-next',
    {
      appID: facebookAppId,
      clientToken: facebookClientToken,
      displayName: name,
      scheme: `fb${facebookAppId}`,
    },
  ]);
}

const config: ExpoConfig = {
  name,
  slug: 'vantor',
  // Browsers get theirs from Vite.
  platforms: ['android', 'ios'],
  version,
  scheme: 'vantor',
  orientation: 'default',
  icon: './src/assets/images/icon.png',
  backgroundColor: '#000000',
  userInterfaceStyle: 'automatic',
  android: {
    package: phoneId,
    versionCode: build,
    // Films that were taken along are too much for it, and a list of them without the films would come back.
    allowBackup: false,
    adaptiveIcon: { foregroundImage: './src/assets/images/adaptive-icon.png', backgroundColor: '#000000' },
    ...(googleServicesAndroid && { googleServicesFile: googleServicesAndroid }),
    // Libraries bring these for what the app never does.
    blockedPermissions: ['WRITE_SETTINGS', 'RECORD_AUDIO', 'CAMERA', 'SYSTEM_ALERT_WINDOW', 'READ_MEDIA_IMAGES'].map(
      (name) => `android.permission.${name}`,
    ),
    ...(hasDomain && {
      intentFilters: [
        {
          action: 'VIEW',
          autoVerify: true,
          category: ['BROWSABLE', 'DEFAULT'],
          data: [{ scheme: 'https', host: domain }, { path: '/' }, ...linkWords.map((word) => ({ pathPrefix: `/${word}` }))],
        },
      ],
    }),
  },
  ios: {
    bundleIdentifier: phoneId,
    buildNumber: String(build),
    appleTeamId: env('VANTOR_APPLE_TEAM') || undefined,
    supportsTablet: true,
    // Apple asks at each upload. The app encrypts nothing itself: the system does, for its connections.
    config: { usesNonExemptEncryption: false },
    ...(googleServicesIos && { googleServicesFile: googleServicesIos }),
    ...(hasDomain && { associatedDomains: [`applinks:${domain}`] }),
    infoPlist: {
      // Apple takes no app that could ask for these without a reason. Hosted pages and the gateways' libraries can.
      NSPhotoLibraryUsageDescription: 'To choose a picture or a video that you send.',
      NSCameraUsageDescription: 'To take a picture or a video that you send, and to read a payment card.',
      // Pages, documents and the share sheet offer to save a picture. Without a reason that ends the app.
      NSPhotoLibraryAddUsageDescription: 'To keep a picture that you save.',
      // A notification's link belongs to the app. The service would open it in the browser besides.
      OneSignal_suppress_launch_urls: true,
      // The payment apps that the gateways offer where they are installed.
      LSApplicationQueriesSchemes: ['tez', 'phonepe', 'paytm', 'paytmmp', 'bhim'],
      ...(hasPush && { UIBackgroundModes: ['remote-notification'] }),
    },
    // Apple lets only those sign it who have set up a push service. In a release the signing makes "production" of it.
    ...(hasPush && { entitlements: { 'aps-environment': 'development' } }),
  },
  plugins,
  extra: { settings },
};

export default config;
