import type { AppEvents } from './contract';

/** What a phone would have sent; browser tests read it here. */
const told: string[][] = [];
Object.assign(window, { vantorAppEvents: told });

export const appEvents = {
  start: async (appId) => void told.push(['start', appId]),
  log: async (name) => void told.push(['log', name]),
  purchase: async (value, currency) => void told.push(['purchase', `${currency} ${value}`]),
} satisfies AppEvents;
