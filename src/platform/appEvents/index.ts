import { settings } from '../../base/settings';
import type { AppEvents } from './contract';

/**
 * In a build without Facebook's id and client token the library ends the app while it loads, and nothing catches that:
 * there it is never asked for.
 */
const library = async () => (settings.signIn.facebookOnPhones ? import('react-native-fbsdk-next') : undefined);

export const appEvents = {
  async start(appId) {
    const facebook = await library();
    // In this order: the library ends the app when it starts without an id.
    facebook?.Settings.setAppID(appId);
    facebook?.Settings.initializeSDK();
  },
  async log(name) {
    (await library())?.AppEventsLogger.logEvent(name);
  },
  async purchase(amount, currency) {
    // Anything else than "INR" ends the app.
    const code = currency.toUpperCase();
    if (/^[A-Z]{3}$/.test(code)) (await library())?.AppEventsLogger.logPurchase(amount, code);
  },
} satisfies AppEvents;
