import { AppConstants } from '../../base/AppConstants';
import { absoluteAddress, settings } from '../../base/settings';

/** What the web build knows of the page that it runs in. Filled before the app is first drawn. */
export const webEnvironment: { appId: string; videoAppId: string; apiBaseUrl: string; domain: string } = {
  appId: '',
  videoAppId: '',
  apiBaseUrl: '',
  domain: '',
};

const isDevelopment = (host: string) => host.includes('.dev.') || host === AppConstants.defaultHost;

/** The back end of a web host. */
export function getBaseAPIUrl(host: string): string {
  const { development, qa, staging, feature, production } = settings.api;
  if (isDevelopment(host)) return absoluteAddress(development);
  if (host.includes('.qa.')) return absoluteAddress(qa);
  if (host.includes('.stag.')) return absoluteAddress(staging);
  if (host.includes('.feature.')) return absoluteAddress(feature);
  return absoluteAddress(production);
}

export function getEnviorment(host: string): 'dev' | 'qa' | 'stag' | 'prod' {
  if (isDevelopment(host)) return 'dev';
  if (host.includes('.qa.')) return 'qa';
  if (host.includes('.stag.')) return 'stag';
  return 'prod';
}

/** The hosted player page for a web host. A player host may carry a scheme of its own; else it is https. */
export function getPlayerUrl(host: string): string {
  const { development, qa, production } = settings.playerHost;
  const playerHost = isDevelopment(host) ? development : host.includes('.qa.') ? qa : production;
  if (!playerHost) return absoluteAddress('/embed6');
  return `${/^https?:/.test(playerHost) ? playerHost : `https://${playerHost}`}/embed6`;
}

/** The web build talks to its environment's own address: regional hosts serve phones. */
export const setMultiRegionalDomain = (address: string) => address;
