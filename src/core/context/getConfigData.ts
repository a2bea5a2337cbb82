import { PlatformUtility } from '../../base/PlatformUtility';
import { platformName } from '../../platform/target';
import type { ConfigurationRecord } from '../../services/records';
import { SDKFactory } from '../../services/SDKFactory';
import { deriveLook } from '../theme/deriveTheme';
import { loadFonts } from '../theme/loadFonts';
import { generateAppHash } from './appHash';
import { dataStore, type DerivedConfiguration } from './dataStore';
import { getAuthData } from './session';

/** The look last derived, and the text of the record that it came from. */
let last: { text: string; look: ReturnType<typeof deriveLook> } | undefined;

/** The same record announced twice must not redraw the app: its look is then the very same objects. */
function lookOf(record: ConfigurationRecord) {
  const text = JSON.stringify(record);
  if (last?.text !== text) last = { text, look: deriveLook(record, platformName) };
  return last.look;
}

/** The single sign-on address, null when it is not set up. Few apps have one: its code is fetched for them alone. */
async function getKeycloakSSOAuthURL(ssoLogin: ConfigurationRecord['ssoLogin']): Promise<string | null> {
  if (!PlatformUtility.isWeb() || !ssoLogin?.keycloak?.status) return null;
  return (await import('./signOnAddress')).signOnAddress(ssoLogin);
}

/**
 * Makes the app's look and session out of a configuration record: the given one, else the device's copy or
 * the back end's. Resolves with nothing when there is none; what is shown then stays.
 */
export async function getConfigData(given?: ConfigurationRecord): Promise<DerivedConfiguration | undefined> {
  try {
    const record = given ?? (await new SDKFactory().create('yox').getYoxConfig());
    if (!record) throw new Error('There is no configuration.');
    void generateAppHash(record);
    const look = lookOf(record);
    const fonts = loadFonts(look);
    const [session, keycloakSSOAuthUrl] = await Promise.all([
      getAuthData(),
      getKeycloakSSOAuthURL(record.ssoLogin),
      // A phone never redraws text whose font came late; a browser does.
      PlatformUtility.isNative() ? fonts : undefined,
    ]);
    const derived = { ...look, ...session, keycloakSSOAuthUrl };
    dataStore.set(derived);
    return derived;
  } catch (error) {
    console.error('error in get config data', error);
    return undefined;
  }
}
