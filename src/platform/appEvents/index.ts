import type { AppEvents } from './contract';

export const appEvents = {
  async start(appId) {
    const { Settings } = await import('react-native-fbsdk-next');
    // In this order: the library ends the app when it starts without an id.
    Settings.setAppID(appId);
    Settings.initializeSDK();
  },
  async log(name) {
    const { AppEventsLogger } = await import('react-native-fbsdk-next');
    AppEventsLogger.logEvent(name);
  },
  async purchase(amount, currency) {
    const { AppEventsLogger } = await import('react-native-fbsdk-next');
    AppEventsLogger.logPurchase(amount, currency);
  },
} satisfies AppEvents;
