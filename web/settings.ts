import appConfig from '../app.config';
import { DEFAULT_HOST } from '../src/base/hostEnvironment';
import type { Settings } from '../src/base/settings';

/** The same that the build has taken in. */
export const settings = appConfig.extra!.settings as Settings;

/** Without a back end in the settings the demo serves. */
export const isDemo = settings.api.phone.startsWith('/');

/** The domain by which the back end knows the app, when it is set. The demo takes any. */
export const defaultDomain = isDemo || settings.defaultDomain === DEFAULT_HOST ? undefined : settings.defaultDomain;

/** What the customer goes without, with the setting that would bring it. */
export function leftOut({ playerHost, readerHost, quizHost, countryUrl, signIn, googleClientId }: Settings): string[] {
  const offers = {
    'the app on this computer (VANTOR_DEFAULT_DOMAIN)': defaultDomain,
    'trailers without a page of their own (VANTOR_PLAYER_HOST)': playerHost.production,
    'books (VANTOR_READER_HOST)': readerHost.production,
    'the quiz (VANTOR_QUIZ_HOST)': quizHost.production,
    "prices by the visitor's country (VANTOR_COUNTRY_URL)": countryUrl,
    'sign-in with Google (VANTOR_GOOGLE_CLIENT_ID)': googleClientId || signIn.googlePage,
    'sign-in with Facebook (VANTOR_FACEBOOK_APP_ID)': signIn.facebookPage,
  };
  return Object.entries(offers).flatMap(([name, given]) => (given ? [] : [name]));
}
