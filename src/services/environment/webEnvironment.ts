import { DEFAULT_HOST, hostEnvironment } from '../../base/hostEnvironment';
import { absoluteAddress, settings } from '../../base/settings';

/** What the web build knows of the page that it runs in. Filled before the app is first drawn. */
export const webEnvironment: { appId: string; videoAppId: string; apiBaseUrl: string; domain: string } = {
  appId: '',
  videoAppId: '',
  apiBaseUrl: '',
  domain: '',
};

/** By what domain the back end knows the app of a web host. It knows nobody's own computer. */
export const domainOf = (host: string) => (host === DEFAULT_HOST ? settings.defaultDomain : host);

/** The back end of a web host. */
export const getBaseAPIUrl = (host: string): string => absoluteAddress(settings.api[hostEnvironment(host)]);

export function getEnviorment(host: string): 'dev' | 'qa' | 'stag' | 'prod' {
  const names = { development: 'dev', qa: 'qa', staging: 'stag', feature: 'prod', production: 'prod' } as const;
  return names[hostEnvironment(host)];
}

/** The hosted player page for a web host; nothing when the customer has none. */
export function getPlayerUrl(host = webEnvironment.domain): string | undefined {
  const { development, qa, production } = settings.playerHost;
  const playerHost = { development, qa, staging: production, feature: production, production }[hostEnvironment(host)];
  return playerHost && `${absoluteAddress(playerHost).replace(/\/$/, '')}/embed6`;
}

/** The web build talks to its environment's own address: regional hosts serve phones. */
export const setMultiRegionalDomain = (address: string) => address;
