import { platformName } from '../target';
import type { LaunchAddress } from './contract';

/** Every page has an address. Only an app that runs as on a phone can have been opened by one: not by "/". */
const byLink = platformName !== 'web' && window.location.pathname !== '/';

export const launchAddress = {
  read: async () => (byLink ? window.location.href : null),
} satisfies LaunchAddress;
