import { browser } from '../platform/browser';
import { outsideAddress } from './outsideAddress';

/** The only way out of the app. An address that would run a script is refused; a failure is logged. */
export async function openExternal(given: string | null | undefined): Promise<void> {
  const address = outsideAddress(given);
  try {
    if (address) await browser.open(address);
    else console.warn('Not an address to open outside the app:', given);
  } catch (error) {
    console.warn('The address could not be opened:', error);
  }
}
