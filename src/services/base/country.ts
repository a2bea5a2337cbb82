import { absoluteAddress, settings } from '../../base/settings';
import { NativeStorage } from '../store/NativeStorage';
import { http } from './http';

const ONE_HOUR = 3600000;
const UNKNOWN = 'none';

let lookup: Promise<string> | undefined;

async function lookUp(): Promise<string> {
  try {
    // Every request waits for this answer, so a slow service must not hold the app back.
    const reply = await http({ url: absoluteAddress(settings.countryUrl), retries: 0, timeout: 3000 });
    if (!reply.ok) throw new Error(`HTTP ${reply.status}`);
    const country = typeof reply.body === 'string' && reply.body ? reply.body : UNKNOWN;
    await NativeStorage.setItem('country-from-ip', country, true);
    return country;
  } catch (error) {
    console.error('Error fetching country from IP:', error);
    return UNKNOWN;
  }
}

/**
 * The country that the device's address lies in, as text whose first line is its name; "none" when
 * unknown. Requests that start together share one lookup.
 */
export async function getCountryFromIp(): Promise<string> {
  const known = await NativeStorage.getItem<string>('country-from-ip', ONE_HOUR);
  if (known) return known;
  lookup ??= lookUp().finally(() => (lookup = undefined));
  return lookup;
}
