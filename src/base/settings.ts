import { appConfiguration } from '../platform/appConfiguration';
import { inBrowser, platformName } from '../platform/target';
import type { HostEnvironment } from './hostEnvironment';

/** Empty is what the customer does not have: the app does without it. */
export interface Settings {
  appId: string;
  /** Where a phone finds addresses that begin with "/". Empty for the demo on the developer's own computer. */
  demoOrigin: string;
  api: Record<'phone' | HostEnvironment, string>;
  playerHost: Record<'development' | 'qa' | 'production', string>;
  /** The book reader and the quiz: pages of their own, one an environment. */
  readerHost: Record<'development' | 'qa' | 'staging' | 'production', string>;
  quizHost: Record<'development' | 'qa' | 'staging' | 'production', string>;
  /** Shown where the theme asks for a page and names none. */
  hostedPageUrl: string;
  countryUrl: string;
  cdnUrl: string;
  imageCdnUrl: string;
  defaultDomain: string;
  defaultHorizontalThumbnail: string;
  defaultVerticalThumbnail: string;
  profilePicture: string;
  appStoreThumbnail: string;
  playStoreThumbnail: string;
  seriesBadge: string;
  tvodBadge: string;
  sentryDsnAndroid: string;
  sentryDsnIos: string;
  googleClientId: string;
  signIn: {
    /** The iPhone app has been built with Google's service file. */
    googleOnIphones: boolean;
    googlePage: string;
    facebookAppId: string;
    /** The phone app has been built with all that Facebook's library needs. */
    facebookOnPhones: boolean;
    facebookPage: string;
    /** Tells whose access token it is given. */
    facebookProfileUrl: string;
    /** The page that may hand over its own user; the app's own origin when empty. */
    embeddingOrigin: string;
  };
  /** Where the App Store tells the newest version of an app; by default its public address. */
  appStoreLookupUrl?: string;
  payment: {
    /** Razorpay's checkout for web pages. */
    razorpayScriptUrl: string;
    /** Answers `{ip}`: the address that the device has on the internet. */
    ownAddressUrl: string;
    /** Gateways run in their test environments. */
    isTest: boolean;
    /** Easebuzz's page; the key of a payment follows. */
    easebuzzPage: string;
    /** Takes a payment that the back end has signed for PhonePe, and tells its page. */
    phonepeUrl: string;
    /** Sent to gateways that insist, for a buyer who has none. */
    phone: string;
    email: string;
  };
}

/** What `app.config.ts` took from the environment. */
export const settings = appConfiguration?.extra?.settings as Settings;

/** Android's emulator has a computer of its own around it; the iOS simulator is the developer's. */
const ownComputer = platformName === 'android' ? 'http://10.0.2.2:4000' : 'http://localhost:4000';

const origin = inBrowser ? window.location.origin : settings.demoOrigin || ownComputer;

/** An address that starts with "/" lies on the host that serves the page; a phone takes the demo's, or the web app's own. */
export const absoluteAddress = (address: string) => (address.startsWith('/') ? origin + address : address);
