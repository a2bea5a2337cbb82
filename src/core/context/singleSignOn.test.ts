/*
 * Checks the encoding against a published pair of verifier and challenge, and the three stored
 * values that mark a kept provider session.
 */
import { expect, it } from 'vitest';
import { sha256 } from '../../platform/digest';
import { NativeStorage } from '../../services/store/NativeStorage';
import { base64URLEncode, setKeycloakValues } from './singleSignOn';

it('makes the challenge that a provider expects for a code verifier', async () => {
  // The example of RFC 7636, appendix B.
  const challenge = base64URLEncode(await sha256('dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk'));
  // The hyphen near the end would be a plus sign in ordinary Base64, and a padding sign would
  // follow.
  expect(challenge).toBe('E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM');
});

it("the provider's session is kept for the next visit", async () => {
  await setKeycloakValues('refresh');
  const kept = await NativeStorage.getItems(['kc_refresh_token', 'ssoProvider', 'ssoEnabled']);
  expect(kept).toEqual(['refresh', 'keycloak', true]);
});
