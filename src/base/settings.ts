import { appConfiguration } from '../platform/appConfiguration';
import { inBrowser } from '../platform/target';

interface Settings {
  appId: string;
  demoOrigin: string;
  api: Record<'phone' | 'development' | 'qa' | 'staging' | 'feature' | 'production', string>;
  playerHost: Record<'development' | 'qa' | 'production', string>;
  countryUrl: string;
  cdnUrl: string;
  imageCdnUrl: string;
  defaultDomain: string;
  defaultHorizontalThumbnail: string;
  defaultVerticalThumbnail: string;
  appStoreThumbnail: string;
  playStoreThumbnail: string;
  seriesBadge: string;
  tvodBadge: string;
  sentryDsnAndroid: string;
  sentryDsnIos: string;
  googleClientId: string;
  /** Where the App Store tells the newest version of an app; by default its public address. */
  appStoreLookupUrl?: string;
  firebase: Record<
    | 'apiKey'
    | 'authDomain'
    | 'projectId'
    | 'storageBucket'
    | 'messagingSenderId'
    | 'appId'
    | 'measurementId',
    string
  >;
}

/** What `app.config.ts` took from the environment when this build was made. */
export const settings = appConfiguration?.extra?.settings as Settings;

const origin = inBrowser ? window.location.origin : settings.demoOrigin;

/** An address that starts with "/" lies on the host that serves the page; a phone takes the demo's. */
export const absoluteAddress = (address: string) =>
  address.startsWith('/') ? origin + address : address;
