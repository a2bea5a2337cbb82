import type { AppConfiguration } from './contract';

declare global {
  interface Window {
    /** The settings, written into the page by the page server: one build serves every customer. */
    __SETTINGS__?: unknown;
  }
}

export const appConfiguration: AppConfiguration = { extra: { settings: window.__SETTINGS__ } };
