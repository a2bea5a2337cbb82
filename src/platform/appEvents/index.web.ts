import type { AppEvents } from './contract';

/** Only a phone's app is installed from an advert; a page tells of purchases alone. */
export const appEvents: AppEvents = {
  start: async () => undefined,
  log: async () => undefined,
  async purchase(value, currency) {
    (window as { fbq?: (...command: unknown[]) => void }).fbq?.('track', 'Purchase', { value, currency });
  },
};
