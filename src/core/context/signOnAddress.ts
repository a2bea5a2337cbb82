/*
 * Builds the address that opens the customer's sign-on page, and keeps in the device's storage the
 * verifier and state that belong to it. Only the verifier's SHA-256 hash goes into the address,
 * not the verifier itself. An incomplete configuration, or a failure in storage or hashing, is
 * logged and gives null, so callers need not catch.
 */
import { sha256 } from '../../platform/digest';
import { randomBytes } from '../../platform/random';
import type { ConfigurationRecord } from '../../services/records';
import { NativeStorage } from '../../services/store/NativeStorage';
import { generateRandomString } from '../utilities/generateRandomString';
import { base64URLEncode } from './singleSignOn';

/**
 * The address of the customer's single sign-on (authorisation code with PKCE). What is stored already, to know the answer
 * by, is used again: the sign-on that it began may still be open.
 */
export async function signOnAddress(ssoLogin: ConfigurationRecord['ssoLogin']): Promise<string | null> {
  const { clientId, realmName, serverUrl, redirectUrl } = ssoLogin?.keycloak?.config ?? {};
  if (!clientId || !realmName || !serverUrl || !redirectUrl) {
    console.error('SSO configuration is incomplete');
    return null;
  }
  try {
    const [before, stateBefore] = await NativeStorage.getItems<[string | null, string | null]>(['code_verifier', 'sign_on_state']);
    const verifier = before || base64URLEncode(randomBytes(32));
    const state = stateBefore || generateRandomString(12);
    // Both are stored before the address exists, so nobody can leave for the sign-on page with a
    // verifier that was not kept.
    await Promise.all([NativeStorage.setItem('code_verifier', verifier), NativeStorage.setItem('sign_on_state', state)]);
    const challenge = base64URLEncode(await sha256(verifier));
    const query = [
      `client_id=${clientId}`,
      `redirect_uri=${redirectUrl}`,
      'response_type=code',
      'scope=openid',
      `code_challenge=${challenge}`,
      'code_challenge_method=S256',
      `state=${state}`,
      `nonce=${generateRandomString(12)}`,
    ];
    // `serverUrl` has to end in a slash, since none is put before `realms`.
    return `${serverUrl}realms/${realmName}/protocol/openid-connect/auth?${query.join('&')}`;
  } catch (error) {
    console.error('error in getting SSO auth URL', error);
    return null;
  }
}
