import { AppConstants } from '../base/AppConstants';
import { outsideAddress } from '../base/outsideAddress';
import { PlatformUtility } from '../base/PlatformUtility';
import { absoluteAddress, settings } from '../base/settings';
import { environmentOf } from './environmentOf';

/**
 * The demo serves these pages beside the app. They get the machine's other name: then they are of another origin, as
 * everywhere else, and can't read what the app stores.
 */
const apart = (address: string) => absoluteAddress(address).replace(/^(http:\/\/)localhost(?=[:/])/, '$1127.0.0.1');

/** The book reader. In a browser the page's own host tells the environment. */
export function getBookReader(): string {
  const host = PlatformUtility.isWeb() ? window.location.hostname : AppConstants.apiBaseUrl;
  return apart(settings.readerHost[host === AppConstants.defaultHost ? 'development' : environmentOf(host)]);
}

export const getQuizAddress = (): string => apart(settings.quizHost[environmentOf(AppConstants.apiBaseUrl)]);

/** The page of the theme, or the one that came with the build. */
export function getHostedPage(given: string | undefined): string {
  const address = given || settings.hostedPageUrl;
  return address.startsWith('/') ? absoluteAddress(address) : (outsideAddress(address) ?? address);
}
