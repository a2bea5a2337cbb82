import { absoluteAddress, settings } from '../../base/settings';
import { NativeStorage } from '../store/NativeStorage';
import { http } from './http';

const ONE_HOUR = 3600000;
const UNKNOWN = 'none';
/** Every request names the country, but none waits longer for it than this. */
const PATIENCE = 800;
/** After a failure nobody asks again for so long. */
const REST = 300000;

/** The name of a country on the answer's first line. Whatever else came in its place goes into no header. */
const nameIn = (answer: unknown) =>
  typeof answer === 'string' ? /^[a-zà-ÿ][a-zà-ÿ .,'()&-]{1,59}$/i.exec(answer.split('\n')[0]!.trim())?.[0] : undefined;

let lookup: Promise<string> | undefined;
let failedAt = -Infinity;

async function lookUp(): Promise<string> {
  try {
    const reply = await http({ url: absoluteAddress(settings.countryUrl), retries: 0, timeout: 5000 });
    const country = reply.ok ? nameIn(reply.body) : undefined;
    if (!country) throw new Error(`HTTP ${reply.status} without the name of a country`);
    await NativeStorage.setItem('country-from-ip', country, true);
    return country;
  } catch (error) {
    failedAt = Date.now();
    console.error('Error fetching country from IP:', error);
    return UNKNOWN;
  }
}

/** The country that the device's address lies in; "none" when unknown. Requests that start together share one lookup. */
export async function getCountryFromIp(): Promise<string> {
  const known = nameIn(await NativeStorage.getItem<string>('country-from-ip', ONE_HOUR));
  if (known) return known;
  if (!settings.countryUrl || Date.now() - failedAt < REST) return UNKNOWN;
  lookup ??= lookUp().finally(() => (lookup = undefined));
  return Promise.race([lookup, new Promise<string>((resolve) => setTimeout(() => resolve(UNKNOWN), PATIENCE))]);
}
