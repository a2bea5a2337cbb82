import type { AppEvents } from './contract';

/** Only a phone's app is installed from an advert. A browser test reads here what would have been sent. */
const told: string[][] = [];
if (process.env.EXPO_PUBLIC_DEVICE) Object.assign(window, { vantorAppEvents: told });

export const appEvents = {
  start: async (appId) => void told.push(['start', appId]),
  log: async (name) => void told.push(['log', name]),
  async purchase(value, currency) {
    told.push(['purchase', `${currency} ${value}`]);
    (window as { fbq?: (...command: unknown[]) => void }).fbq?.('track', 'Purchase', { value, currency });
  },
} satisfies AppEvents;
